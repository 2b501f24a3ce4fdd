import type { activity } from '../../../../ui';
import { SINGLE } from '../../../data/event/eventRules';
import { singleRecharge } from './goals';
import { RechargeGoals } from './GoalTab';

/** Rewards for recharging just so much at once, a few times each. */
export class ChargeRewardDBCZ extends RechargeGoals<activity.ChongXiaoHaoLi_DBCZUI> {
  protected override readonly kind = SINGLE;
  protected override readonly words = singleRecharge;

  protected override get parts() {
    return { list: this._view.list_dbcz, time: this._view.lb_time_dbcz };
  }
}
