/*
 * Holds the four tabs of the activity room under one tab bar, each drawn into the same view.
 * Choosing a button clears the guide effect and opens the tab of that place, and a check each
 * second keeps the red dots right. Buttons, tabs and checks are matched by place alone, so their
 * orders must agree.
 */
import type { activity } from '../../../../ui';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { popTab } from '../../component/popTab';
import { DailyTasks } from './DailyTasks';
import { FilmCardTab } from './FilmCardTab';
import { LuckyWheel } from './LuckyWheel';
import { SignIn } from './SignIn';

const TAB_WHEEL = 2;
const TABS = 4;
/** What a main quest asks for: the wheel. */
const QUEST_WHEEL = 42;

/** The activity room: daily tasks, sign-in, the wheel, free film cards. */
export class HuoDongShiPage extends TabPage<activity.HuoDongShiUI> {
  protected override scene = 'activity.HuoDongShiUI' as const;
  protected override _asset = [atlas('huodongshi')];
  protected override _isTweenOpen = false;

  /**
   * Read when the page opens, so setData has to be called before that.
   */
  private first = 0;
  private looks: (() => void)[] = [];

  /** Chooses the tab that shows first. */
  setData(tab: number): void {
    this.first = tab;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { activityMgr: waits, guideMgr } = app;
    this.setTabData(TABS, view.btn_tab);
    [new DailyTasks(app, view), new SignIn(app, view), new LuckyWheel(app, view), new FilmCardTab(app, view)].forEach((tab, place) =>
      this.addTabPage(place, tab),
    );
    scope.on(view.btn_tab, 'select', (tab: number) => {
      this.clearGuideEffect();
      popTab(scope, view.btn_tab.items[tab]);
      this.selectTab(tab);
    });
    // Set after the tabs are added and the listener is on, so that a selection it raises finds
    // both.
    view.btn_tab.selectedIndex = this.first;
    const checks = [() => waits.isdayTask(), () => waits.issevensign(), () => waits.isluckzhuan(), () => waits.istakeall()];
    // Each redDot gives back a function that looks again, which updataRedPoint calls.
    this.looks = checks.map((check, tab) => scope.redDot(view.btn_tab.items[tab], check, { y: 14 }));
    scope.every(1000, () => this.updataRedPoint());
    if (guideMgr.guide_sysopen_zp === QUEST_WHEEL) scope.after(300, () => this.addGuideEffect(view.btn_tab.items[TAB_WHEEL]));
    // The request of the guide is forgotten on closing, so the next visit does not point at the
    // wheel again.
    scope.add(() => (guideMgr.guide_sysopen_zp = 0));
  }

  updataRedPoint(): void {
    for (const look of this.looks) look();
  }
}
