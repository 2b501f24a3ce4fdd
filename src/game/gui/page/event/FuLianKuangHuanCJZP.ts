/*
 * Supplies PrizeWheel with the numbers of the current themed event, which activityMgr finds by the
 * event's place. Changes of the wheel and of its jackpot redraw the panel while it is open. Draws
 * and chests share one network call, told apart by its arguments, and their results come back
 * under two names.
 */
import { EVENT_PAID, WHEEL_COUNT_PAID } from '../../../../hanlder/results';
import { Template } from '../../../data/Template';
import { ActivityMgr } from '../../../managers/ActivityMgr';
import { ACT_BIT_IS_DIAL, ACTIVITY_TYPE_ZPCSJL } from '../../../object/ActivityField';
import { GLOBALOBJECT_INT_YUN_YING_ZP_JIANG_CHI } from '../../../object/GlobalObjectField';
import type { PageScope } from '../../base/PageScope';
import { PrizeWheel, type WheelChest } from './PrizeWheel';

/** The wheel of a themed event. */
export class FuLianKuangHuanCJZP extends PrizeWheel {
  readonly looks = [10, 11, 11, 12, 12, 13, 13];
  protected readonly folder = 'huodong';

  /** The place of the event among all, and that of its jackpot. */
  private get event(): number {
    return this._app.activityMgr.curActId;
  }

  /**
   * Picks this event's jackpot among several: with 2 here, open() listens to the base slot plus 2.
   */
  private get pot(): number {
    return this._app.activityMgr.GetActUseIndex(this.event);
  }

  /**
   * Without a row for the dial the list is empty.
   */
  get prizes(): readonly number[] {
    return Template.getHd_zpTempById(this._app.activityMgr.GetActDialId(this.event))?.reward ?? [];
  }

  get hasStar(): boolean {
    return this._app.activityMgr.GetActBit0(this.event, ACT_BIT_IS_DIAL);
  }

  get jackpot(): number {
    return this._app.globalMgr.globalObj.GetYunYingZpJiangChi(this.pot);
  }

  get draws(): number {
    return this._app.activityMgr.GetActDialCount(this.event);
  }

  get chests(): WheelChest[] {
    return Template.data.tb_hd_cjzp.filter(({ type }) => type === this._app.activityMgr.getCJZPSubtype());
  }

  override open(): void {
    super.open();
    const {
      scope,
      _app: { activityMgr, globalMgr, uiRoot },
    } = this;
    scope.on(activityMgr, ActivityMgr.ZUANPAN_CHANGE, () => this.refresh());
    // The slot is worked out once, on opening, whereas showing the jackpot reads the place again.
    scope.slot(globalMgr.globalObj, GLOBALOBJECT_INT_YUN_YING_ZP_JIANG_CHI + this.pot, () => this.showJackpot());
    // Goals of other panels are paid by the same name.
    scope.result(EVENT_PAID, (won) => void ('temp_award' in won && this.spin(won)));
    scope.result(WHEEL_COUNT_PAID, (got) => uiRoot.topUnder.showReward(got));
  }

  /**
   * Bits count from 0 and ids from 1, so chest 3 reads bit 2.
   */
  isTaken({ id }: WheelChest): boolean {
    return this._app.activityMgr.GetActDialBit(this.event, id - 1);
  }

  protected draw(): void {
    this._app.network.call_yunying_huodong_base(this.event, this.type, 0, 0);
  }

  /**
   * The chest's id goes along with ACTIVITY_TYPE_ZPCSJL, where draw() sends the panel's own type
   * and 0.
   */
  openChest({ id }: WheelChest, scope: PageScope): void {
    if (this.runs()) scope.take(() => this._app.network.call_yunying_huodong_base(this.event, ACTIVITY_TYPE_ZPCSJL, id, 0));
  }
}
