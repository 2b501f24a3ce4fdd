import { Button, type Node, type Picture, type SceneView, type ScrollPanel } from '../../../../engine';
import { TabPage } from '../../base/TabPage';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import type { TabKind } from './EventTab';

/** Buttons of tabs, on their middle. */
const BUTTON = { width: 150, height: 116, step: 166, y: 65 };
/** So many show side by side, closer together; more of them scroll. */
const FITTING = 4;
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
/** Milliseconds for which a tab further on shows before the chosen one is back. */
const GLANCE = 1600;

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
    const fits = tabs.length <= FITTING;
    const step = fits ? view.panel_tab.width / FITTING : BUTTON.step;
    this.buttons = tabs.map(({ kind, content }, place) => {
      this.addTabPage(place, content);
      scope.add(() => content.destory());
      const button = Object.assign(new Button(), {
        skin: kind.button,
        states: 2,
        still: true,
        anchorX: 0.5,
        anchorY: 0.5,
        x: step * (place + 0.5),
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
    view.box_btn.width = step * tabs.length;
    softEdges(scope, view.panel_tab);
    scope.click(view.btn_leave, () => this.close());
    this.begin(Math.min(this.data, tabs.length - 1));
    appear(scope, view.img_title, { from: 0.5 });
    this.buttons.forEach((button, place) => appear(scope, button, { from: 0.5, delay: ONE_BY_ONE * place }));
    scope.after(ALL_SEEN, () => this.reveal(tabs.findIndex(({ kind }) => kind.waits(app))));
  }

  /** Lets the player glance at the first tab behind which something waits: its red point may have called them here. */
  private reveal(waiting: number): void {
    const { panel_tab } = this.view;
    const { value } = panel_tab.scrollBar;
    const end = waiting < 0 ? 0 : this.buttons[waiting].x + BUTTON.step * 0.6 - panel_tab.width;
    if (end <= value) return;
    panel_tab.scrollTo(end, 400);
    // The chosen tab comes back into view, unless the player has moved the strip meanwhile.
    this.scope.after(GLANCE, () => panel_tab.scrollBar.value >= end - 1 && panel_tab.scrollTo(value, 400));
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
