/*
 * Sets up the recharge goals for the event's running total. The base class gets the kind, the
 * words and the parts of the view; what is added here is the sum so far and a poster that depends
 * on the player's event state.
 */
import type { activity } from '../../../../ui';
import { RECHARGED } from '../../../data/event/eventRules';
import { SYSTEM_HD_TYPE_MERGE } from '../../../object/PlayerDataField';
import { recharging, rechargedSoFar } from './goals';
import { RechargeGoals } from './GoalTab';

/** Rewards for all that was recharged during the event. */
export class ChargeRewardCZHL extends RechargeGoals<activity.ChongXiaoHaoLi_CZHLUI> {
  protected override readonly kind = RECHARGED;
  protected override readonly words = recharging;

  protected override get parts() {
    return { list: this._view.list_czhl, time: this._view.lab_remain_time };
  }

  override open(): void {
    super.open();
    // The merge event has picture 0, and all other states share picture 2.
    this._view.img_poster.skin = `ui/chongxiaohaoli/di_${this.player.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE ? 0 : 2}.jpg`;
  }

  protected override say(): void {
    this._view.lab_current.text = rechargedSoFar(this.player.GetCXRmb());
  }
}
