import type { activity } from '../../../../ui';
import { RECHARGE_EVENT_PAID } from '../../../../hanlder/results';
import {
  PLAYERDATA_INT_C_X_DAILY_RECHARGE,
  PLAYERDATA_INT_C_X_DIAMOND_BIT,
  PLAYERDATA_INT_C_X_END_TIME,
  PLAYERDATA_INT_C_X_RMB,
  PLAYERDATA_INT_C_X_RMB_RECHARGE,
  PLAYERDATA_INT_OPEN_SYS_REWARD_FLAG,
  SYSTEM_HD_TYPE_MERGE,
} from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { EventPage } from './EventPage';
import { rechargeTabs } from './rechargeTabs';

/** Slots, from the first to the last, that say what was reached and taken: in all, today and with the wheel, by single recharges. */
const COUNTS = [
  [PLAYERDATA_INT_C_X_RMB, PLAYERDATA_INT_C_X_DIAMOND_BIT],
  [PLAYERDATA_INT_C_X_DAILY_RECHARGE, PLAYERDATA_INT_OPEN_SYS_REWARD_FLAG],
  [PLAYERDATA_INT_C_X_RMB_RECHARGE, PLAYERDATA_INT_C_X_RMB_RECHARGE + 5],
];

/** The recharge event: rewards for recharging and spending, a wheel, and a challenge or the list of the rich. */
export class ChargeRewardPage extends EventPage<activity.ChongXiaoHaoLiUI> {
  protected override scene = 'activity.ChongXiaoHaoLiUI' as const;
  protected override _asset = [atlas('chongxiaohaoli')];

  get endTime(): number {
    return this._app.activityMgr.getChargeRewardEndTime();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { activityMgr, uiRoot } = app;
    const { player } = this;
    view.img_title.skin = `ui/chongxiaohaoli/bt_${player.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE ? 'hfhl' : 'kfyl'}.png`;
    this.showTabs(
      activityMgr.activityObj.map((type) => ({ type, subType: 0 })),
      rechargeTabs,
    );
    scope.result(RECHARGE_EVENT_PAID, (got) => uiRoot.topUnder.showReward(got));
    // The next event has other tabs.
    scope.slot(player, PLAYERDATA_INT_C_X_END_TIME, () => this.close());
    for (const [first, last] of COUNTS) scope.slots(player, first, last, () => this.updateRedPoint());
  }
}
