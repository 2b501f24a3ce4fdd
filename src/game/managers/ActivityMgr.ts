import { Sync } from '../../utils/Sync';
import { item } from '../data/item';
import { currentNotices } from '../data/notices';
import { nextOffer } from '../data/offerRules';
import { Template } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import { BAG_TYPE_CAILIAO, ITEM_TYPE_STAR } from '../object/ItemField';
import { SYSTEM_HD_TYPE_MERGE } from '../object/PlayerDataField';
import { ActivityWaits } from './ActivityWaits';

const WEEK = 7 * Sync.DAY_SECONDS;
/** Milliseconds between the celebration of a card and the first star that came with it. */
const BREATH = 300;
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
  /** What the last card that was bought brings, as pairs of item and count: stars that the player has yet to see; then its diamonds. */
  yuekareward: number[] = [];
  yuekazuanshi = 0;

  /** Whether there are notices at present. */
  get isHaveNotice(): boolean {
    return currentNotices(this.now).length > 0;
  }

  /** The recharge that is offered next; 0 when nothing is left. */
  getCurZhongZhiId(): number {
    return this.player ? nextOffer(this.player) : 0;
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
    const row = Template.getRechargeTempById(recharge);
    if (!row) return;
    const { general } = this._app.uiRoot;
    this.yuekazuanshi = row.zizuan;
    general.open(PageDef.YUEKAJIHUO_PAGE, (page) => page.setData(recharge), () => {
      this.showYuekaReward();
      general.getPage(PageDef.YUEKA_PAGE)?.updateUI();
    });
  }

  /** Shows the stars that came with a card, one after the other, and then its diamonds. */
  showYuekaReward(): void {
    const { general, topUnder } = this._app.uiRoot;
    const [id, count] = this.yuekareward.splice(0, 2);
    const row = id ? Template.getItemTempById(id) : null;
    if (row?.type === ITEM_TYPE_STAR) {
      this.scope.after(BREATH, () => general.open(PageDef.STAR_LOOK_FIND_STAR, (page) => page.setData(row.pos, count === 1 ? 0 : 1, false), () => this.showYuekaReward()));
    } else if (this.yuekazuanshi) {
      topUnder.showReward([item.diamonds, this.yuekazuanshi], { raw: true });
      this.yuekazuanshi = 0;
    }
  }
}
