import { Button, type Node, type Picture, type SceneView, type ScrollPanel } from '../../../../engine';
import { TabPage } from '../../base/TabPage';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import type { TabKind } from './EventTab';

/** Buttons of tabs, on their middle. */
const BUTTON = { width: 150, height: 116, first: 88, step: 166, y: 65 };
/** How much of the strip lies before a button that was scrolled to: one more, and a bit of the next. */
const BEFORE = 168;
/** Milliseconds for which a page that opened by itself can't be closed by mistake. */
const PAUSE = 1200;
/** After so many milliseconds a lock opens by itself. */
const LOCKED = 4000;
/** Milliseconds from one tab that appears to the next. */
const ONE_BY_ONE = 50;
/** Milliseconds until all of them can be seen. */
const ALL_SEEN = 700;

interface EventView extends SceneView {
  /** Everything beside the page, and the cross at its corner. */
  btn_close: Node;
  btn_leave: Node;
  img_title: Picture;
  /** The strip of tabs. */
  panel_tab: ScrollPanel;
  box_btn: Node;
  /** Where panels lie. */
  box_tab: Node;
}

/** A page with a strip of tabs, one for each panel of an event. */
export abstract class EventPage<View extends EventView = EventView> extends TabPage<View> {
  protected override _isTweenOpen = false;

  /** The tab that shows first. */
  data = 0;
  private buttons: Button[] = [];
  private looks: (() => void)[] = [];

  /** When the event ends, in seconds. */
  abstract readonly endTime: number;

  /** Builds the tabs, and selects the first one to show. Panels without a row in the table have none. */
  protected showTabs(panels: readonly { type: number; subType: number }[], kinds: { readonly [type: number]: TabKind | undefined }): void {
    const { scope, view, _app: app } = this;
    const tabs = panels.flatMap(({ type, subType }) => {
      const kind = kinds[type];
      return kind ? [{ kind, content: kind.make(app, type, subType) }] : [];
    });
    this.setTabData(tabs.length);
    this.buttons = tabs.map(({ kind, content }, place) => {
      this.addTabPage(place, content);
      scope.add(() => content.destory());
      const button = Object.assign(new Button(), {
        skin: kind.button,
        states: 2,
        still: true,
        anchorX: 0.5,
        anchorY: 0.5,
        x: BUTTON.first + BUTTON.step * place,
        y: BUTTON.y,
      });
      button.setSize(BUTTON.width, BUTTON.height);
      view.box_btn.addChild(button);
      scope.pick(button, () => {
        if (place !== this.selectIdx) TweenBtnEff.BtnTween(button);
        this.choose(place);
      });
      return button;
    });
    this.looks = tabs.map(({ kind }, place) => scope.redDot(this.buttons[place], () => kind.waits(app), { x: BUTTON.width - 38, y: -6 }));
    view.box_btn.width = BUTTON.step * tabs.length;
    softEdges(scope, view.panel_tab);
    scope.click(view.btn_leave, () => this.close());
    this.begin(Math.min(this.data, tabs.length - 1));
    appear(scope, view.img_title, { from: 0.5 });
    this.buttons.forEach((button, place) => appear(scope, button, { from: 0.5, delay: ONE_BY_ONE * place }));
    scope.after(ALL_SEEN, () => this.reveal(tabs.findIndex(({ kind }) => kind.waits(app))));
  }

  /** Moves the strip until the first tab shows behind which something waits: its red point may have called the player here. */
  private reveal(waiting: number): void {
    const { panel_tab } = this.view;
    const end = BUTTON.first + BUTTON.step * (waiting + 0.6) - panel_tab.width;
    if (waiting >= 0 && end > panel_tab.scrollBar.value) panel_tab.scrollTo(end, 400);
  }

  private begin(first: number): void {
    const { scope, view, buttons } = this;
    if (first < 0) return;
    buttons[first].selected = true;
    view.panel_tab.scrollTo(Math.max(0, buttons[first].x - BEFORE));
    this.selectTab(first);
    this.updateRedPoint();
    if (!first) return;
    view.btn_close.visible = false;
    scope.after(PAUSE, () => (view.btn_close.visible = true));
  }

  override onTabSelect(place: number): void {
    this.choose(place);
  }

  private choose(place: number): void {
    const { view, buttons } = this;
    if (place === this.selectIdx || !buttons[place]) return;
    buttons.forEach((button, other) => (button.selected = other === place));
    view.panel_tab.scrollTo(buttons[place].x - BEFORE, 200);
    this.selectTab(place);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateRedPoint();
  }

  /** Looks anew where something waits. */
  updateRedPoint(): void {
    for (const look of this.looks) look();
  }

  /** Keeps the player on a tab, 4 seconds at most. */
  closeEnmouseable(): void {
    this.view.panel_tab.noInput = true;
    this.scope.after(LOCKED, this.openEnmouseable);
  }

  /** Lets them go again. */
  readonly openEnmouseable = (): void => {
    this.scope.clear(this.openEnmouseable);
    this.view.panel_tab.noInput = false;
  };
}
