import type { activity } from '../../../../ui';
import { rechargeGoals, rechargeReward, SINGLE } from '../../../data/eventRules';
import { PLAYERDATA_INT_C_X_RMB_RECHARGE } from '../../../object/PlayerDataField';
import { GoalList } from '../../component/GoalRow';
import { EventTab } from './EventTab';
import { shown, singleRecharge } from './goals';

/** Rewards for recharging just so much at once, a few times each. */
export class ChargeRewardDBCZ extends EventTab<activity.ChongXiaoHaoLi_DBCZUI> {
  private goals!: GoalList;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const player = app.player!;
    const claim = (id: number): void => void (this.runs() && app.network.call_cx_hd(id));
    this.goals = new GoalList(app, scope, view.list_dbcz, () => rechargeGoals(player, SINGLE).map((goal) => shown(goal, singleRecharge, rechargeReward(player, goal.row), () => claim(goal.row.id))));
    scope.slots(player, PLAYERDATA_INT_C_X_RMB_RECHARGE, PLAYERDATA_INT_C_X_RMB_RECHARGE + 5, () => this.goals.refresh());
    this.showTimeLeft(view.lb_time_dbcz);
  }

  override onReconnect(): void {
    this.goals.refresh();
  }
}
