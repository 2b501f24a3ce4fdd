import { OBJ_OPT_NEW } from '../../core/obj/SyncEvent';
import type { UpdateMask } from '../../core/obj/UpdateMask';
import { CARD_BOUGHT } from '../../hanlder/results';
import { WXTool } from '../../platform/WXTool';
import { L } from '../../utils/L';
import { LocalStorageMgr } from '../../utils/LocalStorageMgr';
import { MD5 } from '../../utils/MD5';
import { Sync } from '../../utils/Sync';
import { GOAL_PANELS, isHeldBack, panelsOf, runningEvent, themedGoals } from '../data/event/eventRules';
import { isChallengeOpen } from '../data/event/filmChallenge';
import { item } from '../data/item';
import { currentNotices } from '../data/notices';
import { nextOffer } from '../data/shop/offerRules';
import { Template, type Row } from '../data/Template';
import { PageDef } from '../gui/PageDef';
import {
  ACTIVITY_INT_ACT_UINT0,
  ACTIVITY_TYPE_CJZP,
  ACTIVITY_TYPE_FL,
  ACTIVITY_TYPE_QMFL,
  ACTIVITY_TYPE_QMLB,
  ACTIVITY_TYPE_ZPCSJL,
  MAX_ACTIVITY_COUNT,
  MAX_ACTIVITY_INI,
} from '../object/ActivityField';
import { BAG_TYPE_CAILIAO, ITEM_TYPE_STAR } from '../object/ItemField';
import { SYSTEM_HD_TYPE_MERGE } from '../object/PlayerDataField';
import { ActivityWaits } from './ActivityWaits';

const WEEK = 7 * Sync.DAY_SECONDS;
/** Milliseconds between the celebration of a card and the first star that came with it. */
const BREATH = 300;
/** Text: the challenge has to begin first. */
const BEGIN_FIRST = 970;
/** Slots of a record that the wheel changes: its draws, and the chests that were opened for them. */
const WHEEL = 2;
/** Kind of recharges: cards. */
const CARD = 3;

/** What tells a notice from others: one with new words is a new one. */
const markOf = ({ title, notice }: Row<'tb_version'>): string => MD5.hash(title + notice);

/** The events that run, and how far the player got in them. */
export class ActivityMgr extends ActivityWaits {
  /** The challenge with this number ends the challenges of a day. */
  static readonly MAX_TODAY_PVE_CHALLENGE_ID = 254;
  /** Event: the wheel of a themed event was turned, or one of its chests opened. */
  static readonly ZUANPAN_CHANGE = 'zhuanpan_change';
  /** Event: something changed in the themed events. */
  static readonly CHANGED = 'changed';

  // Tabs of the recharge event.
  static readonly ACTIVITY_MEIRI = 1;
  static readonly ACTIVITY_DANBI = 2;
  static readonly ACTIVITY_PVE = 3;
  static readonly ACTIVITY_ZHUANPAN = 4;
  static readonly ACTIVITY_CZHL = 5;
  static readonly ACTIVITY_XFHL = 6;
  static readonly ACTIVITY_FHPH = 7;

  /** The themed event that runs, by its place from 0 to 9, as of the last look; -1 without one. */
  curActId = -1;
  /** The panels of that event: their keys, each with the set of rewards that it offers. */
  private panels = new Map<number, number>();
  /** What the last card that was bought brings, as pairs of item and count: stars that the player has yet to see; then its diamonds. */
  yuekareward: number[] = [];
  yuekazuanshi = 0;

  override init(): void {
    super.init();
    const { scope } = this;
    scope.result(CARD_BOUGHT, (rewards) => void this.yuekareward.push(...(rewards ?? [])));
    scope.on(this._app.wxTool, WXTool.EVENT_RECHARGE_SUCCESS, (recharge: number) => {
      if (Template.getRechargeTempById(recharge)?.type === CARD) this.showYueKaJiHuo(recharge);
    });
  }

  /** Tells the pages of events. */
  override onUpdate(flags: number, ints: UpdateMask): void {
    if (flags & OBJ_OPT_NEW) return;
    for (let event = 0; event < MAX_ACTIVITY_COUNT; event++) {
      if (ints.GetBits(ACTIVITY_INT_ACT_UINT0 + MAX_ACTIVITY_INI * event, WHEEL)) this.event(ActivityMgr.ZUANPAN_CHANGE);
    }
    this.event(ActivityMgr.CHANGED);
  }

  /** Whether there are notices at present that the player hasn't read on this device. */
  get isHaveNotice(): boolean {
    const read = this._app.localStorageMgr.getJSON(LocalStorageMgr.READ_NOTICES, true);
    return currentNotices(this.now).some((notice) => !Array.isArray(read) || !read.includes(markOf(notice)));
  }

  /** The player has all of them before their eyes. */
  readNotices(): void {
    this._app.localStorageMgr.setJSON(LocalStorageMgr.READ_NOTICES, currentNotices(this.now).map(markOf), true);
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
    return !!player && this._app.passExamine && isChallengeOpen(player, this.now);
  }

  /** Opens the packs that help with the film challenge. */
  checkPveBuy(): boolean {
    const id = this.player?.GetPveId() ?? 0;
    if (!this.getPveOpen()) return false;
    if (!id) this._app.uiRoot.topUnder.showTip(L.GetLang(BEGIN_FIRST));
    return !!Template.getKf_pveTempById(id) && !!this._app.uiRoot.general.open(PageDef.CHARGE_REARD_PVE_BUY);
  }

  /** The tabs of the recharge event, in their order. */
  get activityObj(): readonly number[] {
    const { ACTIVITY_MEIRI, ACTIVITY_DANBI, ACTIVITY_PVE, ACTIVITY_ZHUANPAN, ACTIVITY_CZHL, ACTIVITY_XFHL, ACTIVITY_FHPH } = ActivityMgr;
    return this.player?.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE
      ? [ACTIVITY_MEIRI, ACTIVITY_DANBI, ACTIVITY_ZHUANPAN, ACTIVITY_FHPH, ACTIVITY_CZHL, ACTIVITY_XFHL]
      : [ACTIVITY_MEIRI, ACTIVITY_DANBI, ACTIVITY_PVE, ACTIVITY_ZHUANPAN, ACTIVITY_CZHL, ACTIVITY_XFHL];
  }

  // ---- The themed event ---------------------------------------------------------------------------------------------------

  /** Looks which themed event runs. Says whether it is another one than before. */
  updateactivityHuoDonginfo(): boolean {
    const running = runningEvent(this, this.now);
    if (running === this.curActId) return false;
    this.curActId = running;
    this.panels = panelsOf(running < 0 ? 0 : this.GetActId(running));
    return true;
  }

  /** The tabs of the themed event, in their order. Asked anew each time: the recharge event holds some of them back. */
  get activityHuoDongObj(): readonly { type: number; subType: number }[] {
    const { player, now } = this;
    return player
      ? [...this.panels].filter(([key]) => key !== ACTIVITY_TYPE_ZPCSJL && !isHeldBack(player, key, now)).map(([type, subType]) => ({ type, subType }))
      : [];
  }

  /** Whether scripts can be searched more often. */
  getJBKHOpen(): boolean {
    return this.panels.has(ACTIVITY_TYPE_FL);
  }

  /** The set of chests of the wheel. */
  getCJZPSubtype(): number {
    return this.panels.get(ACTIVITY_TYPE_ZPCSJL) ?? 1;
  }

  /** Whether a reward of the themed event waits. */
  getFLLBPoint(): boolean {
    return [...this.panels.keys()].some((key) => this.themeWaits(key));
  }

  /** Whether a reward waits in one panel of it. */
  themeWaits(key: number): boolean {
    const { player, curActId: event } = this;
    const set = this.panels.get(key);
    if (!player || event < 0 || set === undefined) return false;
    if (GOAL_PANELS.includes(key)) return themedGoals(this, event, key, set).some(({ state }) => state === 'ready');
    const { tb_hd_cjzp, tb_hd_qmfl, tb_hd_qmlb } = Template.data;
    switch (key) {
      case ACTIVITY_TYPE_CJZP:
        return tb_hd_cjzp.some(
          ({ id, type, goal }) => type === this.getCJZPSubtype() && this.GetActDialCount(event) >= goal && !this.GetActDialBit(event, id - 1),
        );
      case ACTIVITY_TYPE_QMFL:
        return tb_hd_qmfl.some(({ type, need }) => type === set && need.length > 0 && this._app.itemMgr.checkItemCount(need, BAG_TYPE_CAILIAO));
      case ACTIVITY_TYPE_QMLB:
        return tb_hd_qmlb.some(
          ({ type, bit, time, price, rebate }) => type === set && this.GetActGiftBag(event, bit) < time && player.GetDiamond() >= (price * rebate) / 100,
        );
      default:
        return false;
    }
  }

  /** Celebrates a card that was just bought. */
  showYueKaJiHuo(recharge: number): void {
    const row = Template.getRechargeTempById(recharge);
    if (!row) return;
    const { general } = this._app.uiRoot;
    this.yuekazuanshi = row.zizuan;
    general.open(PageDef.YUEKAJIHUO_PAGE, (page) => page.setData(recharge), {
      closed: () => {
        this.showYuekaReward();
        general.getPage(PageDef.YUEKA_PAGE)?.updateUI();
      },
    });
  }

  /** Shows the stars that came with a card, one after the other, and then its diamonds. */
  showYuekaReward(): void {
    const { general, topUnder } = this._app.uiRoot;
    const [id, count] = this.yuekareward.splice(0, 2);
    const row = id ? Template.getItemTempById(id) : null;
    if (row?.type === ITEM_TYPE_STAR) {
      this.scope.after(BREATH, () =>
        general.open(PageDef.STAR_LOOK_FIND_STAR, (page) => page.setData(row.pos, count === 1 ? 0 : 1, false), { closed: () => this.showYuekaReward() }),
      );
    } else if (this.yuekazuanshi) {
      topUnder.showReward([item.diamonds, this.yuekazuanshi], { raw: true });
      this.yuekazuanshi = 0;
    }
  }
}
