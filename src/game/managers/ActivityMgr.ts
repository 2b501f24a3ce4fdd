import { Sync } from '../../utils/Sync';
import { currentNotices } from '../data/notices';
import { Template } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import { BAG_TYPE_CAILIAO } from '../object/ItemField';
import { BIT_FIRST_RECHARGE_AWARD, SYSTEM_HD_TYPE_MERGE } from '../object/PlayerDataField';
import { ActivityWaits } from './ActivityWaits';

/** The first recharge, and the offers that follow it. */
const FIRST_OFFER = 6;
const OFFERS = [8, 9, 10, 11, 12];
const WEEK = 7 * Sync.DAY_SECONDS;
/** City block from which on there is the film challenge. */
const CHALLENGE_BLOCK = 3;

type Reward = { type: number; waits: boolean };
/** Rewards for getting so far with something, by a mark each. */
const reached = (rows: readonly { type: number; goal: number; bit: number }[], value: number, taken: (bit: number) => boolean): Reward[] => rows.map(({ type, goal, bit }) => ({ type, waits: value >= goal && !taken(bit) }));

/** The rewards of a themed event, by the key of their panel. Other panels have nothing that waits. */
const themedRewards: Record<number, (mgr: ActivityMgr, event: number) => Reward[]> = {
  0: (mgr, event) => reached(Template.data.tb_hd_ljcz, mgr.GetActTotalRecharge(event), (bit) => mgr.GetActTotalRechargeBit(event, bit)),
  1: (mgr, event) =>
    Template.data.tb_hd_dbcz.map(({ type, bit, time }) => {
      const taken = mgr.GetActSingleRechargeFlag(event, bit);
      return { type, waits: mgr.GetActSingleRecharge(event, bit) > taken && taken < time };
    }),
  2: (mgr, event) => reached(Template.data.tb_hd_mrlc, mgr.GetActDayRecharge(event), (bit) => mgr.GetActDayRechargeBit(event, bit)),
  5: (mgr) => Template.data.tb_hd_qmfl.map(({ type, need }) => ({ type, waits: need.length > 0 && mgr._app.itemMgr.checkItemCount(need, BAG_TYPE_CAILIAO) })),
  6: (mgr, event) => reached(Template.data.tb_hd_xyzp, mgr.GetActLuck(event), (bit) => mgr.GetActLuckBit(event, bit)),
  7: (mgr, event) => reached(Template.data.tb_hd_sljb, mgr.GetActJuBen(event), (bit) => mgr.GetActJuBenBit(event, bit)),
  8: (mgr, event) => reached(Template.data.tb_hd_txmx, mgr.GetActChouKa(event), (bit) => mgr.GetActChouKaBit(event, bit)),
  9: (mgr, event) => Template.data.tb_hd_qmlb.map(({ type, bit, time, price, rebate }) => ({ type, waits: mgr.GetActGiftBag(event, bit) < time && (mgr._app.player?.GetDiamond() ?? 0) >= (price * rebate) / 100 })),
  13: (mgr, event) => reached(Template.data.tb_hd_xfhl, mgr.GetActConsumeDiamond(event), (bit) => mgr.GetActConsumeDiamondFlag(event, bit)),
};

/** The events that run, and how far the player got in them. */
export class ActivityMgr extends ActivityWaits {
  /** The challenge with this number ends the challenges of a day. */
  static readonly MAX_TODAY_PVE_CHALLENGE_ID = 254;
  /** Whether a themed event runs; the main screen finds out. */
  static ACTIVITY_SUBJECT_STATE = false;

  /** The themed event that runs, by its place from 0 to 9; -1 without one. */
  curActId = -1;
  /** The panels of that event: their keys, each with the set of rewards that it offers. */
  private panels = new Map<number, number>();
  /** What the last card that was bought brings, as pairs of item and count. */
  yuekareward: number[] = [];

  /** Whether there are notices at present. */
  get isHaveNotice(): boolean {
    return currentNotices(this.now).length > 0;
  }

  /** The recharge that is offered next; 0 when nothing is left. */
  getCurZhongZhiId(): number {
    const { player } = this;
    if (!player?.GetPlayerBit(BIT_FIRST_RECHARGE_AWARD)) return FIRST_OFFER;
    return OFFERS.find((offer) => !player.GetFirstRechargeBit(offer - 1)) ?? 0;
  }

  /** Whether it is the player's first week. */
  getSevenActivity(): boolean {
    return this.now - (this.player?.GetRegTime() ?? 0) < WEEK;
  }

  /** When the rewards for recharging end. */
  getChargeRewardEndTime(): number {
    return this.player?.GetCXEndTime() ?? 0;
  }

  /** Whether there is a film challenge. */
  getPveOpen(): boolean {
    const { player } = this;
    if (!player || !this._app.passExamine || player.GetCurJieQu() < CHALLENGE_BLOCK || player.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE) return false;
    return player.GetPveId() <= (Template.data.tb_kf_pve.at(-1)?.id ?? 255) && this.now < this.getChargeRewardEndTime();
  }

  /** Takes in what the themed event that runs offers. */
  updateactivityHuoDonginfo(): void {
    const { hd_type: pairs = [] } = (this.curActId >= 0 && Template.getHd_typeTempById(this.GetActId(this.curActId))) || {};
    this.panels = new Map(pairs.flatMap((key, place) => (place % 2 ? [] : [[key, pairs[place + 1]] as const])));
  }

  /** Whether a reward of the themed event waits. */
  getFLLBPoint(): boolean {
    return this.curActId >= 0 && [...this.panels].some(([key, set]) => themedRewards[key]?.(this, this.curActId).some(({ type, waits }) => type === set && waits));
  }

  /** Celebrates a card that was just bought. */
  showYueKaJiHuo(recharge: number): void {
    if (Template.getRechargeTempById(recharge)) this._app.uiRoot.general.open(PageDef.YUEKAJIHUO_PAGE, (page) => page.setData(recharge));
  }
}
