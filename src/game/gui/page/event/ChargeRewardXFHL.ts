/*
 * Sets up RechargeGoals for spending: it hands over the kind and wording of the goals with the
 * view's list and time label, and say() writes the sum from GetCXDiamond.
 */
import type { activity } from '../../../../ui';
import { SPENT } from '../../../data/event/eventRules';
import { spending, spentSoFar } from './goals';
import { RechargeGoals } from './GoalTab';

/** Rewards for the diamonds that were spent during the event. */
export class ChargeRewardXFHL extends RechargeGoals<activity.ChongXiaoHaoLi_XFHLUI> {
  protected override readonly kind = SPENT;
  protected override readonly words = spending;

  protected override get parts() {
    return { list: this._view.list_award, time: this._view.lb_time_xfhl };
  }

  protected override say(): void {
    this._view.lb_aim_xfhl.text = spentSoFar(this.player.GetCXDiamond());
  }
}
