/*
 * Supplies PrizeWheel with the numbers of the recharge event, read anew from the player and the
 * shared global object at each access. While the panel is open, changed slots redraw it and
 * results start the spin or show the reward. Drawing and opening a chest send requests, and what
 * was won comes back through those results.
 */
import { OPENING_COUNT_PAID, OPENING_DRAWN } from '../../../../hanlder/results';
import { Template } from '../../../data/Template';
import { openingPrizes, sharesWorth } from '../../../data/event/wheelRules';
import { GLOBALOBJECT_INT_X_S_Z_P_JIANG_CHI } from '../../../object/GlobalObjectField';
import {
  BIT_IS_KFZPBD,
  PLAYERDATA_INT_BYTE15,
  PLAYERDATA_INT_OPEN_SYS_REWARD_FLAG,
  PLAYERDATA_INT_UINT174,
  SYSTEM_HD_TYPE_MERGE,
} from '../../../object/PlayerDataField';
import type { PageScope } from '../../base/PageScope';
import { PrizeWheel, type WheelChest } from './PrizeWheel';

/** The wheel of the recharge event. */
export class ChargeRewardQMCJ extends PrizeWheel {
  readonly looks = [10, 10, 11, 11, 12, 12, 13];
  protected readonly folder = 'chongxiaohaoli';

  get prizes(): readonly number[] {
    return openingPrizes(this.player.GetOpenSysZhuanPanId());
  }

  get hasStar(): boolean {
    return this.player.GetPlayerBit(BIT_IS_KFZPBD);
  }

  get jackpot(): number {
    return this._app.globalMgr.globalObj.GetXSZPJiangChi();
  }

  get draws(): number {
    return this.player.GetNewOpenSysZhuanPanCount();
  }

  /**
   * The state of the event picks the column: he_award for SYSTEM_HD_TYPE_MERGE, award otherwise.
   * The row's time serves as the goal.
   */
  get chests(): WheelChest[] {
    const second = this.player.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE;
    return Template.data.tb_kf_qmcj.map(({ id, time, award, he_award }) => ({ id, goal: time, reward: second ? he_award : award }));
  }

  override open(): void {
    super.open();
    const {
      scope,
      _app: { player, globalMgr, uiRoot },
    } = this;
    for (const slot of [PLAYERDATA_INT_BYTE15, PLAYERDATA_INT_UINT174, PLAYERDATA_INT_OPEN_SYS_REWARD_FLAG]) scope.slot(player, slot, () => this.refresh());
    // The jackpot lies in the global object, not in the player, so it needs a listener of its own.
    scope.slot(globalMgr.globalObj, GLOBALOBJECT_INT_X_S_Z_P_JIANG_CHI, () => this.showJackpot());
    scope.result(OPENING_DRAWN, (won) => this.spin(won));
    // Shares of the jackpot come as such.
    scope.result(OPENING_COUNT_PAID, (got) => uiRoot.topUnder.showReward(sharesWorth(got, this.jackpot), { raw: true }));
  }

  /**
   * Ids are one ahead of the flags: chest 1 reads flag 0.
   */
  isTaken({ id }: WheelChest): boolean {
    return this.player.GetOpenSysRewardFlag(id - 1);
  }

  protected draw(): void {
    this._app.network.call_open_sys_zhuanpan();
  }

  /**
   * Once the event is over, runs() shows a tip and no request goes out.
   */
  openChest({ id }: WheelChest, scope: PageScope): void {
    if (this.runs()) scope.take(() => this._app.network.call_open_sys_reward(id));
  }
}
