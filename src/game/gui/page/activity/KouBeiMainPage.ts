/*
 * Opens the season's two tabs over one shared view and keeps their red dots up to date. The tab
 * bar drives it: a selection runs through the handler in onOpen, which switches the tab box and
 * hides the bubble. Tab indices also number the tab items and the red-dot checks, so the three
 * have to stay in the same order.
 */
import type { activity } from '../../../../ui';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { SEASON_PAID } from '../../../../hanlder/results';
import { PLAYERDATA_INT_KOU_BEI_COUNT, PLAYERDATA_INT_UINT170 } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { popTab } from '../../component/popTab';
import { KouBeiLevel } from './KouBeiLevel';
import { KouBeiReward } from './KouBeiReward';

const { OPRATE_KOUBEI, OPRATE_KOUBEI_TEMP, OPRATE_KOUBEI_GET, OPRATE_KOUBEI_TIME, OPRATE_KOUBEI_RECHARGE, OPRATE_KOUBEI_LEVEL } = Operation_Fields;
/** Tip: it is not open to the player. */
const NOT_OPEN = 260;
const REFUSALS = {
  [OPRATE_KOUBEI_TEMP]: NOT_OPEN,
  [OPRATE_KOUBEI_GET]: NOT_OPEN,
  [OPRATE_KOUBEI_TIME]: NOT_OPEN,
  [OPRATE_KOUBEI_RECHARGE]: NOT_OPEN,
  [OPRATE_KOUBEI_LEVEL]: NOT_OPEN,
};
const TYPE_REWARD = 0;
const TYPE_LEVEL = 1;
/**
 * The count of tabs, not a tab itself; setTabData gets it, so it has to grow with a new tab.
 */
const MAX_TYPE = 2;
/** Milliseconds before the way back shows. */
const PAUSE = 1000;

/** The word-of-mouth season: what its levels bring, and the tasks that raise them. */
export class KouBeiMainPage extends TabPage<activity.KouBeiUI> {
  protected override scene = 'activity.KouBeiUI' as const;
  protected override _asset = [atlas('koubei')];
  protected override _isTweenOpen = false;

  static readonly TYPE_REWARD = TYPE_REWARD;
  static readonly TYPE_LEVEL = TYPE_LEVEL;
  static readonly MAX_TYPE = MAX_TYPE;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { activityMgr: waits, player, uiRoot } = app;
    this.setTabData(MAX_TYPE, view.tab_type);
    this.addTabPage(TYPE_REWARD, new KouBeiReward(app, view));
    this.addTabPage(TYPE_LEVEL, new KouBeiLevel(app, view));
    scope.on(view.tab_type, 'select', (tab: number) => {
      // selectIdx is read before selectTab changes it; while it is negative no tab was open yet,
      // and the first selection passes without the pop.
      if (this.selectIdx >= 0) popTab(scope, view.tab_type.items[tab]);
      this.selectTab(tab);
      view.box_bubble.visible = false;
    });
    view.tab_type.selectedIndex = TYPE_REWARD;
    // The place in this list is the tab: the first check belongs to TYPE_REWARD, the second to
    // TYPE_LEVEL. The functions that come back are kept to run the checks again.
    const looks = [() => waits.KouBeiRewardIsGet(), () => waits.KouBeiLevelIsGet()].map((check, tab) =>
      scope.redDot(view.tab_type.items[tab], check, { y: 14 }),
    );
    scope.slots(player, PLAYERDATA_INT_UINT170, PLAYERDATA_INT_KOU_BEI_COUNT, () => looks.forEach((look) => look()));
    scope.result(SEASON_PAID, (won) => uiRoot.topUnder.showReward(won));
    scope.refusalTips(OPRATE_KOUBEI, REFUSALS);
    view.btn_close.visible = false;
    scope.after(PAUSE, () => (view.btn_close.visible = true));
  }
}
