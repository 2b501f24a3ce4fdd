import type { activity } from '../../../../ui';
import { spending, spentSoFar } from './goals';
import { ThemedGoals } from './GoalTab';

/** Rewards for the diamonds that were spent during a themed event. */
export class ActivityXFHL extends ThemedGoals<activity.ChongXiaoHaoLi_XFHLUI> {
  protected override readonly words = spending;

  protected override get parts() {
    return { list: this._view.list_award, time: this._view.lb_time_xfhl };
  }

  protected override say(): void {
    this._view.lb_aim_xfhl.text = spentSoFar(this._app.activityMgr.GetActConsumeDiamond(this.event));
  }
}
