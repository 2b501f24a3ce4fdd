import type { GameApp } from '../../../../GameApp';
import type { Button, SceneView } from '../../../../engine';
import type { Views } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { createView } from '../../base/createView';
import { TabBox } from '../../base/TabBox';
import type { EventPage } from './EventPage';
import { Path } from '../../../PathConst';

const TIME_LEFT = 109;
/** Text of a tip: the event is over. */
const OVER = 715;

/** What a panel needs of the page around it. */
type Host = Pick<EventPage, 'view' | 'endTime' | 'close' | 'updateRedPoint' | 'openEnmouseable' | 'closeEnmouseable'>;

/** A panel of an event. Its view is its own, and lies in the page as long as its tab is open. */
export class EventTab<View extends SceneView = SceneView> extends TabBox<View, Host> {
  constructor(
    app: GameApp,
    view: View,
    /** What the event calls this panel, and the set of rows that it offers. */
    protected readonly type: number,
    protected readonly subType: number,
  ) {
    super(app, view);
  }

  override open(): void {
    super.open();
    this.page.view.box_tab.addChild(this._view);
    this.scope.add(() => this._view.removeSelf());
  }

  override destory(): void {
    super.destory();
    this._view.destroy();
  }

  /** Says how long the event still lasts. */
  protected showTimeLeft(label: { text: string }): void {
    // The last second counts too.
    this.scope.countDown(
      this.page.endTime + 1,
      (left) => (label.text = L.GetLang(TIME_LEFT) + HtmlFormat.addHtmlColor(Sync.getTimeShortStr10(left), TeaStyle.COLOR_GREEN)),
    );
  }

  /** Whether the event still runs; if not, it says so. */
  protected runs(): boolean {
    const runs = this._app.sync.serverTimeBys <= this.page.endTime;
    if (!runs) this._app.uiRoot.topUnder.showTip(L.GetLang(OVER));
    return runs;
  }
}

/** How a page shows one of its panels. */
export interface TabKind {
  button: Button['skin'];
  waits(app: GameApp): boolean;
  make(app: GameApp, type: number, subType: number): EventTab;
}

type TabClass<View extends SceneView> = new (...parts: ConstructorParameters<typeof EventTab<View>>) => EventTab<View>;

/** A row for the tables of tabs: the picture of the button, the scene and the class of the panel, and when something waits there. */
export const eventTab = <Scene extends keyof Views>(
  button: string,
  scene: Scene,
  Tab: TabClass<Views[Scene]>,
  waits: TabKind['waits'] = () => false,
): TabKind => ({
  button: `${Path.ui}${button}.png`,
  waits,
  make: (app, type, subType) => new Tab(app, createView(scene), type, subType),
});
