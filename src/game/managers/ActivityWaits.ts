import { Sync } from '../../utils/Sync';
import { dailyBox, eventDay, EVENT_DAYS, RECHARGED, rechargeGoals, SINGLE, SPENT } from '../data/event/eventRules';
import { item } from '../data/item';
import { readRecord } from '../data/readRecord';
import { SIGN_DAYS } from '../data/activity/roomRules';
import { ADVANCED_PASS, BASE, seasonTask } from '../data/activity/seasonRules';
import { Template, type Row } from '../data/Template';
import { ActivityField } from '../object/ActivityField';
import { BAG_TYPE_PACK } from '../object/ItemField';
import type { PlayerData } from '../object/PlayerData';
import {
  BIT_1_FILM_CARD,
  BIT_BUY_KANJIA,
  BIT_FIRST_RECHARGE,
  BIT_FIRST_RECHARGE_AWARD,
  BIT_GUAFEN_AWARD,
  BIT_IS_BUY_FUND_LOW,
  BIT_IS_BUY_FUND_VIP,
  BIT_IS_BUY_KOUBEI,
  BIT_IS_FIRST_JIKA,
  BIT_IS_FUND_LOW_START,
  BIT_IS_FUND_VIP_START,
  BIT_YUEKA,
  BIT_ZHIZUNKA,
} from '../object/PlayerDataField';
import { ClientDataRemoteMgr } from './ClientDataRemoteMgr';
import { managed } from './managed';

const DAY = Sync.DAY_SECONDS;
/** The free film cards of a day end at this time, and the next ones are tomorrow's from then on. */
const EVENING = 100 * Sync.EVENING;
const CARDS_A_DAY = 3;
const MOST_CARDS = 3;
/** Days on which a star fund pays. */
const FUND_DAYS = 7;
const WHEEL_PRIZES = 4;
/** Tasks of the day without progress. */
const AT_ONCE = 1;
/** Targets of the first week whose marks lie in a row of their own. */
const LATER_TARGETS = 97;

/** A level of the word-of-mouth season. */
export interface SeasonLevel {
  row: Row<'tb_kb'>;
  /** Whether the player may have the advanced rewards. */
  isBought: boolean;
  isTaken: Readonly<Record<number, boolean>>;
  /** How far the player has come, and which season it is, from 0 on. */
  level: number;
  season: number;
}

/** Where something waits for the player among the events, welfare and offers: what the red points ask. */
export class ActivityWaits extends managed(ActivityField) {
  /** Days of the star funds, from 0, as of the last look at them. */
  curDay1 = 0;
  curDay2 = 0;

  protected get player(): PlayerData | undefined {
    return this._app.player;
  }

  protected get now(): number {
    return this._app.sync.serverTimeBys;
  }

  /** Whether the player has a mark; without a player there is nothing to claim. */
  private has(bit: number): boolean {
    return this.player?.GetPlayerBit(bit) ?? true;
  }

  // ---- Offers and funds ---------------------------------------------------------------------------------------------------

  scredpoint(): boolean {
    return this.has(BIT_FIRST_RECHARGE) && !this.has(BIT_FIRST_RECHARGE_AWARD);
  }

  CanGetYeKa(): boolean {
    const { player, now } = this;
    if (!player) return false;
    return [
      [player.GetYueKa(), BIT_YUEKA],
      [player.GetZhiZunKa(), BIT_ZHIZUNKA],
      [player.GetJiKa(), BIT_IS_FIRST_JIKA],
    ].some(([end, taken]) => end > now && !this.has(taken));
  }

  isVipAward(): boolean {
    return Template.data.tb_vip.some(({ id }) => this.isVipAwardByLv(id));
  }

  /** The gift of one level. */
  isVipAwardByLv(level: number): boolean {
    const { player } = this;
    return !!player && player.GetVip() >= level && !player.GetVipAwardBit(level - 1);
  }

  checkLicai(): boolean {
    const { player } = this;
    return !!player?.GetJiJinBit(0) && Template.data.tb_jijin.some(({ level }, index) => player.GetLevel() >= level && !player.GetJiJinBit(index + 1));
  }

  /** Finds out which day it is for the star funds. */
  getCurDay(): void {
    const today = (begin = 0): number => Math.trunc((this.now - begin) / DAY);
    this.curDay1 = today(this.player?.GetLowFundStartTime());
    this.curDay2 = today(this.player?.GetVipFundStartTime());
  }

  checkLStar(): boolean {
    this.getCurDay();
    // On any other day the mark would be one of something else.
    const waits = (bought: number, first: number, day: number): boolean => day >= 0 && day < FUND_DAYS && this.has(bought) && !this.has(first + day);
    return (
      !!this.player && (waits(BIT_IS_BUY_FUND_LOW, BIT_IS_FUND_LOW_START, this.curDay1) || waits(BIT_IS_BUY_FUND_VIP, BIT_IS_FUND_VIP_START, this.curDay2))
    );
  }

  // ---- Welfare ------------------------------------------------------------------------------------------------------------

  checkGuafen(): boolean {
    return !(this.player?.GetTodayDaMaiCount() && this.has(BIT_GUAFEN_AWARD));
  }

  checkYaoqing(): boolean {
    const { player } = this;
    if (!player) return false;
    const gift = player.GetInviteAwardId();
    if (gift < 5 && Template.data.tb_yqhl.some(({ id, number }) => id > gift && player.GetInviteCount() >= number)) return true;
    const level = Template.getTglevelTempById(player.GetInvietAward() + 1);
    return (level !== null && level.id < 7 && player.GetInvietJiFen() >= level.jifen) || player.GetRemainInviteRecharge() > 0;
  }

  checkKanjia(): boolean {
    if (this.has(BIT_BUY_KANJIA)) return false;
    const visit = this._app.clientDataRemoteMgr.getIntFieldData(ClientDataRemoteMgr.CLIENTDATA_KANJIA_TIME);
    return !!this.player?.GetKanJiaInvite() || visit < Sync.getDayZeroTime(this.now) - 3 * 3600;
  }

  // ---- Events -------------------------------------------------------------------------------------------------------------

  /** Targets of the first week, of one day or of all. */
  updateSevenState(day = 0): boolean {
    const { player } = this;
    if (!player) return false;
    const taken = (id: number): boolean => (id < LATER_TARGETS ? player.GetSevenDayBit(id - 1) : player.GetSevenDayBit2(id - LATER_TARGETS));
    return Template.data.tb_qrmb.some((row) => (!day || row.day === day) && player.GetSevenDayVal(row.type) >= row.goal && !taken(row.id));
  }

  // ---- The recharge event -------------------------------------------------------------------------------------------------

  /** A daily box that was earned waits, also one of another day. */
  getMeiRiChongZhiState(): boolean {
    const { player, now } = this;
    const day = eventDay(player?.GetCXEndTime() ?? 0, now);
    return !!player && day >= 1 && day <= EVENT_DAYS && Template.data.tb_mrcz.some(({ id }) => dailyBox(player, id) === 'ready');
  }

  getDBCZrewardState(): boolean {
    return this.goalWaits(SINGLE);
  }

  getChargeRewardState(): boolean {
    return this.goalWaits(RECHARGED);
  }

  getCostRewardState(): boolean {
    return this.goalWaits(SPENT);
  }

  private goalWaits(kind: number): boolean {
    const { player } = this;
    return !!player && rechargeGoals(player, kind).some(({ state }) => state === 'ready');
  }

  getQMCJrewardState(): boolean {
    const { player } = this;
    return (
      !!player &&
      Template.data.tb_kf_qmcj
        .slice(0, WHEEL_PRIZES)
        .some(({ id, time }) => player.GetNewOpenSysZhuanPanCount() >= time && !player.GetOpenSysRewardFlag(id - 1))
    );
  }

  /** Nobody has looked at the rich list today. */
  getFHPHrewardState(): boolean {
    return this._app.clientDataRemoteMgr.getIntFieldData(ClientDataRemoteMgr.CLIENTDATA_OPEN_FHPH_TIMW) < Sync.getDayZeroTime(this.now);
  }

  /** What the main screen tells: boxes and the rich list would light it every day. */
  getChargeOrCostState(): boolean {
    return this.getChargeRewardState() || this.getCostRewardState() || this.getDBCZrewardState() || this.getQMCJrewardState();
  }

  // ---- The activity room --------------------------------------------------------------------------------------------------

  ishuodongshi(): boolean {
    return this.isdayTask() || this.issevensign() || this.isluckzhuan() || this.istakeall();
  }

  isdayTask(): boolean {
    const { player } = this;
    return (
      !!player &&
      Template.data.tb_mrrw.some(({ id, type, goal }) => !player.GetDayQuestBit(id - 1) && (type === AT_ONCE || player.GetDayQuestVal(type) >= goal))
    );
  }

  issevensign(): boolean {
    const day = this.getcurday();
    return day <= SIGN_DAYS && this.player?.GetSignInGetBit(day - 1) === false;
  }

  /** Day of the sign-in, from 1 on. */
  getcurday(): number {
    return Math.floor((this.now - (this.player?.GetSignInBeginTm() ?? 0)) / DAY) + 1;
  }

  isluckzhuan(): boolean {
    const prizes = readRecord<number[]>(this.player?.GetZhuanPanAward());
    if (!prizes) return false;
    const left = prizes.filter((state, place) => place % 3 === 2 && state === 0).length;
    return this._app.itemMgr.getItemCount(BAG_TYPE_PACK, item.luckyCoin) >= Template.getConfigTempById(1).rotary_cost[left];
  }

  /** Whether a free film card can be taken: nobody gets one who holds enough of them. */
  istakeall(): boolean {
    return (
      (this.player?.GetFilmCardCount() ?? CARDS_A_DAY) < CARDS_A_DAY &&
      (this.player?.GetFilmCard() ?? MOST_CARDS) < MOST_CARDS &&
      [0, 1, 2].some((window) => this.getlingqustate(window) === 1)
    );
  }

  /** A free film card of the day: 0 not there yet, 1 it waits, 2 missed, 3 taken. */
  getlingqustate(window: number): number {
    if (this.has(BIT_1_FILM_CARD + window)) return 3;
    const { now } = this;
    const times = [...Template.getConfigTempById(1).film_card, EVENING];
    const [begin, end, evening] = [times[window], times[window + 1], EVENING].map((time) => Sync.getDaySomeTimeString(`${time}`.padStart(4, '0'), now));
    if (now >= evening || now < begin) return 0;
    return now < end ? 1 : 2;
  }

  // ---- The word-of-mouth season -------------------------------------------------------------------------------------------

  isMaxLv(): boolean {
    const { player } = this;
    return (player?.GetKouBeiEndTime() ? player.GetKouBeiLevel() : 1) - 1 === Template.data.tb_kb.length;
  }

  KouBeiRewardIsGet(): boolean {
    const { player } = this;
    const advanced = this.has(BIT_IS_BUY_KOUBEI);
    return (
      !!player &&
      Template.data.tb_kb.some(
        ({ id, kb_level }) => kb_level <= player.GetKouBeiLevel() && (!player.GetKouBeiBaseFlag(id - 1) || (advanced && !player.GetKouBeiVipFlag(id - 1))),
      )
    );
  }

  KouBeiLevelIsGet(): boolean {
    const { player } = this;
    if (!player || this.isMaxLv()) return false;
    return Template.data.tb_kbrw.some((row) => {
      const task = seasonTask(player, row);
      return !!task && task.done >= task.goal && !player.GetKouBeiCompleteFlag(row.id - 1);
    });
  }

  /** What each level of the season brings, and what of it is taken. */
  getRewardData(): SeasonLevel[] {
    const { player } = this;
    const isBought = this.has(BIT_IS_BUY_KOUBEI);
    return Template.data.tb_kb.map((row) => ({
      row,
      isBought,
      level: player?.GetKouBeiLevel() ?? 1,
      season: player?.GetKouBeiIssue() ?? 0,
      isTaken: { [BASE]: player?.GetKouBeiBaseFlag(row.id - 1) ?? false, [ADVANCED_PASS]: player?.GetKouBeiVipFlag(row.id - 1) ?? false },
    }));
  }

  /** The level at which something waits, else the last one that was reached. */
  getIndexByKouBeiReward(): number {
    const rows = this.getRewardData();
    const index = rows.findIndex(({ row, level, isBought, isTaken }) => level < row.kb_level || !isTaken[BASE] || (isBought && !isTaken[ADVANCED_PASS]));
    return index >= 0 && rows[index].level < rows[index].row.kb_level ? index - 1 : Math.max(0, index);
  }
}
