import type { SeasonRanking } from '../game/data/ranking/seasonRanking';
import type { FestFilmRecord, FestRivalEntry, PrizeNominee, RankInfoData } from '../game/data/career/careerRecords';
import type { QiYeShengChanInfo, StockFindRankInfo, StockQueryInfo, StockRankListInfo } from '../game/data/company/companyRecords';
import type { FilmTargetResult } from '../game/data/film/filmRecords';
import type { GroupFightData, GroupFightLogEntry, JiFenRankData } from '../game/data/groupBattle/groupBattleRecords';
import type { GroupApplyEntry, GroupListEntry } from '../game/data/groups/groupRecords';
import type { GroupOffers } from '../game/data/event/eventShops';
import type { ChartStar } from '../game/data/event/starChart';
import type { DuelResultInfo, TrumpCardRankInfo } from '../game/data/market/marketRecords';
import type { TourAttackResult, TourGymInfo } from '../game/data/market/tourRecords';
import type { Kind, RecordOf } from './kind';
import {
  CMSG_JITUAN_JI_FEN_RANK, MSG_JITUAN_FIGHT_DATA, MSG_JITUAN_FIGHT_LOG, MSG_JITUAN_GET_APPLY_LIST, MSG_JITUAN_GET_LIST, MSG_JITUAN_SEARCH, MSG_LOCAL_RANK, MSG_QUERY_TUANGOU_LIBAO, MSG_QIYE_QUERY_SHENGCHAN, MSG_QUERY_FILMFEST, MSG_QUERY_FILMFEST_MORE, MSG_QUERY_PRIZE, MSG_QUERY_STAR,
  MSG_STOCK_FIND_RANK, MSG_STOCK_QUERY, MSG_STOCK_RANK, MSG_TOUR_ATTACK, MSG_TOUR_QUERY_GYM, MSG_TRUMP_CARD_DUEL, SMSG_GET_RANK_INFO_RESULT, SMSG_OPERATION_FAILED,
} from './messages';
import { Operation_Fields as code } from './Operation_Fields';

/** How data travel as a text. */
interface Text<Data> {
  read(text: string): Data;
  write(data: Data): string;
}

const json: Text<unknown> = { read: (text) => (text ? JSON.parse(text) : undefined), write: (data) => (data === undefined ? '' : JSON.stringify(data)) };
const words: Text<string> = { read: (text) => text, write: (text) => text };
/** Numbers with "|" between them. */
const joined: Text<number[]> = { read: (text) => (text ? text.split('|').map(Number) : []), write: (numbers) => numbers.join('|') };

/** Something that rules can `tell`. */
export interface Telling<Data, K extends Kind = typeof SMSG_OPERATION_FAILED> extends Pick<Text<Data>, 'write'> {
  kind: K;
  /** The field with the data, and those by which it is known among others of its kind. */
  field: string;
  known: Partial<RecordOf<K>>;
}

/** Something that the server tells, and what it carries: rules write it with `tell`, pages hear it with `scope.result`. */
export interface Told<Data, K extends Kind = typeof SMSG_OPERATION_FAILED> extends Telling<Data, K>, Text<Data> {}

/** What comes along when something is told: its data, if it has any. An answer also repeats what was asked. */
export type Carried<Data, K extends Kind> = [Data] extends [void] ? [] : [data: Data, asked?: Partial<RecordOf<K>>];

/** A result that carries data, or nothing. */
export function result<Data = void>(type: number, reason: number, text: Text<Data> = json as Text<Data>): Told<Data> {
  return { ...text, kind: SMSG_OPERATION_FAILED, field: 'data', known: { type, reason } };
}

/** An answer that carries JSON in one of its fields: `answer(MSG_FIND_FRIEND, 'data').of<Friend[]>()`. */
export function answer<K extends Kind>(kind: K, field: string & keyof RecordOf<K>): { of<Data>(): Told<Data | undefined, K> } {
  return { of: <Data>() => ({ ...(json as Text<Data | undefined>), kind, field, known: {} }) };
}

/** Whether a message tells this. */
export function tells(message: object, { known }: { known: object }): boolean {
  return Object.entries(known).every(([name, value]) => (message as Record<string, unknown>)[name] === value);
}

/** Pairs of item and count, one after the other. */
type Goods = number[];
/** Totals by attribute. */
type Attributes = { [type: number]: number };

/** Something was not done, for no reason that the game knows a word for: the kind of the request. */
export const NOT_DONE = result<number>(0, 0);
/** Something was not done because the player has too little of an item. */
export const NOT_PAID = result<{ request: number; item: number }>(0, 1);

// ---- Stars --------------------------------------------------------------------------------------------------------------

/** One pair for each draw; the count of a star's card is 1 when the star is new. */
export const DRAWN = result<Goods>(code.OPRATE_STAR, code.OPRATE_STAR_ZHAOMU_SUCCESS);
/** Pairs of attribute and gain. */
export const TRAINED = result<number[]>(code.OPRATE_STAR, code.OPRATE_STAR_SHENGJI_SUCCESS);
/** The stage that was reached, and the star's skill with its level by now. */
export interface Advancement { id: number; stage: number; skill: number; skill_lv: number }
export const ADVANCED = result<Advancement>(code.OPRATE_STAR, code.OPRATE_STAR_JINXIU_SUCCESS);
export const STAR_NAME_REFUSED = result(code.OPRATE_STAR, code.OPRATE_STAR_NAME_FUCK_PINGBI);
/** A contract is complete, or somebody new has signed: the star. */
export const CONTRACT_SIGNED = result<number>(code.OPRATE_STAR, code.OPRATE_STAR_HECHENG_PINGBI);
export const STAR_SIGNED = result<number>(code.OPRATE_STAR, code.OPRATE_STAR_NEW_ADD_SUCCESS);
/** A set of stars was collected: its attribute and gain, and the point that came with the request. */
export interface Gathered { reward: readonly number[]; other: string }
export const GATHERED = result<Gathered>(code.OPRATE_STAR, code.OPRATE_STAR_GATHER_SUCCESS);
/** The star's new likability. */
export const LIKED_MORE = result<number>(code.OPRATE_STAR, code.OPRATE_STAR_HAOGAN_SUCCESS);
export const BADGE_IMPROVED = result<{ succeed: 0 | 1; cur_id: number }>(code.OPRATE_STAR, code.OPRATE_STAR_BADGE_UP);
export const BADGE_TAKEN_OFF = result<{ id: number; award: Goods }>(code.OPRATE_STAR, code.OPRATE_STAR_BADGE_RELIEVE);
export const PRESTIGE_BOUGHT = result(code.OPRATE_STAR, code.OPRATE_STAR_BADGE_BUY_ITEM);
export const GIG_PAID = result<Goods>(code.OPRATE_STAR_TONGGAO, code.OPRATE_STAR_TONGGAO_SUCCESS);
export const SUPPLIES_BOUGHT = result<Goods>(code.OPRATE_MOUNT, code.OPRATE_MOUNT_GIFT_BAG);
export const SKIN_BOUGHT = result<number>(code.OPRATE_MOUNT, code.OPRATE_MOUNT_BUY_SKIN);
/** The old skin and the new one. */
export const SKIN_CHANGED = result(code.OPRATE_MOUNT, code.OPRATE_MOUNT_USE_SKIN, joined);

// ---- The way in ---------------------------------------------------------------------------------------------------------

/** "1" for an account that has a character, "0" for one that makes it now. */
export const LOGIN_ACCEPTED = result(code.OPRATE_LOGIN, code.OPRATE_LOGIN_SUCCESS, words);
export const LOGIN_REFUSED = result(code.OPRATE_LOGIN, code.OPRATE_LOGIN_SIGN_ERR);
/** The account is open elsewhere: does the player want to go on here? */
export const ONLINE_ELSEWHERE = result(code.OPRATE_LOGIN, code.OPRATE_LOGIN_NOTICE_OTHER_LOGIN2);
/** It goes on elsewhere. */
export const TAKEN_OVER = result(code.OPRATE_LOGIN, code.OPRATE_LOGIN_NOTICE_OTHER_LOGIN1);

// ---- Films and the player -----------------------------------------------------------------------------------------------

export const TITLE_REFUSED = result(code.OPRATE_FILM, code.OPRATE_FILM_NAME_FUCK_PINGBI);
/** What the end of the shooting brought. */
export const TARGETS_TOLD = result<FilmTargetResult>(code.OPRATE_FILM, code.OPRATE_FILM_TARGET);
/** After a film: extra profit in percent, and total dollars. */
export const SHARE_PAID = result(code.OPRATE_SHARE, code.OPRATE_SHARE_SUCCESS, joined);
/** How the player's fame grew. */
export interface AddExpResult {
  old_lv: number;
  new_lv: number;
  /** Fame within the level. */
  old_exp: number;
  new_exp: number;
  add_exp: number;
  /** Inspiration that a new level brings. */
  money: number;
  is_lv: boolean;
  /** 1 after a film. */
  type?: number;
  award?: Goods;
}
export const FAME_GAINED = result<AddExpResult>(code.OPRATE_PLAYER, code.OPRATE_PLAYER_ADD_EXP);
/** Pairs of factor and experience; the new level and the attributes when it rose. */
export const DIRECTOR_LEARNED = result<{ exp: number[]; lv?: number; attr?: Attributes }>(code.OPRATE_DIRECTOR, code.OPRATE_DIRECTOR_YUELI_SUCCESS);
export const DIRECTOR_ROSE = result<{ lv: number; attr: Attributes }>(code.OPRATE_DIRECTOR, code.OPRATE_DIRECTOR_JINJIE_SUCCESS);
export const SCRIPT_FOUND = result<Goods>(code.OPRATE_DIRECTOR, code.OPRATE_DIRECTOR_FIND_JUBEN);
export const QUEST_PAID = result<Goods>(code.OPRATE_ZHUXIAN, code.OPRATE_ZHUXIAN_SUCCESS);

/** Whoever won the ranking week has named the server. */
export const SERVER_NAMED = result(code.OPRATE_DIRECTOR, code.OPRATE_DIRECTOR_RENAME_SUCCESS);

// ---- Things and shops ---------------------------------------------------------------------------------------------------

export const ITEM_USED = result<Goods>(code.OPRATE_ITEM, code.OPRATE_ITEM_USE_SUCCESS);
export const ITEM_SOLD = result(code.OPRATE_ITEM, code.OPRATE_ITEM_SELL_SUCCESS);
export const ITEM_EXCHANGED = result<Goods>(code.OPRATE_ITEM, code.OPRATE_ITEM_EXCHANGE);
export const BOUGHT = result(code.OPRATE_BUY, code.OPRATE_BUY_BUY_SUCCESS);
export const MYSTERY_BOUGHT = result<Goods | undefined>(code.OPRATE_MYSTERY_SHOP, code.OPRATE_MYSTERY_SHOP_SUCCESS);
export const MYSTERY_RESTOCKED = result(code.OPRATE_MYSTERY_SHOP, code.OPRATE_MYSTERY_SHOP_RESET);
export const BARGAIN_BOUGHT = result(code.OPRATE_HUODONG, code.OPRATE_HUODONG_KANJIA_SUCCESS);
export const INVITER_NAMED = result(code.OPRATE_INVITE, code.OPRATE_INVITE_BANGDING_SUCCESS);
export const CODE_REDEEMED = result<Goods | undefined>(code.OPRATE_CD_KEY, code.OPRATE_CD_KEY_SUCCESS);
/** The count of a star's card is 0 when the star was there already. */
export const FUND_PAID = result<Goods>(code.OPRATE_JIJIN, code.OPRATE_JIJIN_SUCCESS);
/** What a card brings on top. */
export const CARD_BOUGHT = result<Goods>(code.OPRATE_RECHARGE, code.OPRATE_RECHARGE_YUEKA_SUCCESS);
export const RECHARGED = result<{ id: number }>(code.OPRATE_RECHARGE, code.OPRATE_RECHARGE_SUCCESS_MIDASHI);

export const GALLERY_BEGUN = result(code.OPRATE_YXZX, code.OPRATE_YXZX_PLAY_SUCCESS);
export const GALLERY_FROZEN = result(code.OPRATE_YXZX, code.OPRATE_YXZX_BUY_BINGDONG_SUCCESS);
export const GALLERY_SHOTGUN = result(code.OPRATE_YXZX, code.OPRATE_YXZX_BUY_SANDAN_SUCCESS);
export const GALLERY_LEFT = result(code.OPRATE_YXZX, code.OPRATE_YXZX_OUT_SUCCESS);

// ---- People and groups --------------------------------------------------------------------------------------------------

/** The stored name of the other player. */
export const FRIEND_DELETED = result(code.OPRATE_SOCIAL, code.OPRATE_SOCIAL_DEL_FRIEND_SUSSESS, words);
export const FRIEND_ASKED = result(code.OPRATE_SOCIAL, code.OPRATE_SOCIAL_APPLY_FRIEND, words);
/** An invitation to work together is on its way to this friend. */
export const PARTNER_ASKED = result(code.OPRATE_SOCIAL, code.OPRATE_SOCIAL_SUCCEED, words);
export const MAIL_TAKEN = result(code.OPRATE_MAIL, code.OPRATE_MAIL_GET_MAIL_SUCCESS);
/** What the bag has no room for stays in its letter. */
export const BAG_FULL = result(code.OPRATE_MAIL, code.OPRATE_MAIL_PACK_FULL);
/** So does what belongs into a group, as long as the player has none. */
export const GROUP_NEEDED = result(code.OPRATE_MAIL, code.OPRATE_MAIL_NOT_JITUAN);
export const MAIL_DELETED = result(code.OPRATE_MAIL, code.OPRATE_MAIL_DEL_MAIL_SUCCESS);
export const ALL_MAIL_DELETED = result(code.OPRATE_MAIL, code.OPRATE_MAIL_DEL_ALL_MAIL_SUCCESS);
export const GIFT_GIVEN = result(code.OPRATE_SOCIAL, code.OPRATE_SOCIAL_GIVE_GIFT_SUCCESS);
/** The list of friends reads triples, whose third number is the place in the list. */
export const GIFTS_TAKEN = result<number[]>(code.OPRATE_SOCIAL, code.OPRATE_SOCIAL_GET_GIFT_SUCCESS);
export const GIFTS_EXCHANGED = result<number[]>(code.OPRATE_SOCIAL, code.OPRATE_SOCIAL_GIFT_SUCCESS);
/** Groups to join or by rank, and who would like to join the own one. */
export const GROUPS_LISTED = answer(MSG_JITUAN_GET_LIST, 'info').of<GroupListEntry[]>();
export const GROUPS_FOUND = answer(MSG_JITUAN_SEARCH, 'info').of<GroupListEntry[]>();
export const APPLICANTS_LISTED = answer(MSG_JITUAN_GET_APPLY_LIST, 'info').of<GroupApplyEntry[]>();
export const GROUP_FOUNDED = result(code.OPRATE_JITUAN_CREATE, code.OPRATE_JITUAN_CREATE_SUCCESS);
/** The guids of the groups that have it now, with | between them. */
export const APPLICATION_SENT = result(code.OPRATE_JITUAN_APPLY, code.OPRATE_JITUAN_APPLY_SUCCESS, words);
export const GROUP_LEFT = result(code.OPRATE_JITUAN_EXIT, code.OPRATE_JITUAN_EXIT_SUCCESS);
export const GROUP_RENAMED = result(code.OPRATE_JITUAN_RENAME, code.OPRATE_JITUAN_RENAME_SUCCESS);
export const GROUP_NOTICE_WRITTEN = result(code.OPRATE_JITUAN_NOTICE, code.OPRATE_JITUAN_NOTICE_SUCCESS);
export const MEMBER_DISMISSED = result(code.OPRATE_JITUAN_KICK, code.OPRATE_JITUAN_KICK_SUCCESS);
export const MEMBER_APPOINTED = result(code.OPRATE_JITUAN_ZHIWEI, code.OPRATE_JITUAN_ZHIWEI_SUCCESS);
export const SCIENCE_STUDIED = result(code.OPRATE_JITUAN_STUDY, code.OPRATE_JITUAN_STUDY_SUCCESS);
/** What became of an application, by reason less 1: the guid of whom it concerns. The first one is "done". */
export const APPLICATION_ANSWERED = [
  code.OPRATE_JITUAN_AGREE_APPLY_SUCCESS, code.OPRATE_JITUAN_AGREE_APPLY_NOT_JITUAN, code.OPRATE_JITUAN_AGREE_APPLY_NOT_MASTER, code.OPRATE_JITUAN_AGREE_APPLY_NOT_APPLY,
  code.OPRATE_JITUAN_AGREE_APPLY_MEMBER_FULL, code.OPRATE_JITUAN_AGREE_APPLY_HAS_JITUAN, code.OPRATE_JITUAN_AGREE_APPLY_JOIN_CD,
].map((reason) => result(code.OPRATE_JITUAN_AGREE_APPLY, reason, words));
/** The tier of the investment. */
export const DONATED = result<number>(code.OPRATE_JITUAN_DONATE, code.OPRATE_JITUAN_DONATE_SUCCESS);
export const GROUP_GOODS_BOUGHT = result<Goods>(code.OPRATE_JITUAN_BUY_SHOP, code.OPRATE_JITUAN_BUY_SHOP_SUCCESS);
export const GROUP_TASK_TAKEN = result(code.OPRATE_JITUAN_GET_TASK, code.OPRATE_JITUAN_GET_TASK_SUCCESS);
export const GROUP_TASK_DROPPED = result(code.OPRATE_JITUAN_WAIVE_TASK, code.OPRATE_JITUAN_WAIVE_TASK_SUCCESS);
export const GROUP_TASK_PAID = result<Goods>(code.OPRATE_JITUAN_GET_TASK_REWARD, code.OPRATE_JITUAN_GET_TASK_REWARD_SUCCESS);
export const GROUP_BOX_OPENED = result<{ id: number; award: Goods }>(code.OPRATE_JITUAN_TOTAL_TASK, code.OPRATE_JITUAN_TOTAL_TASK_SUCCESS);
export const GROUP_ITEM_GIVEN = result<Goods | undefined>(code.OPRATE_JITUAN_TOTAL_TASK, code.OPRATE_JITUAN_TOTAL_TASK_DONOR);
/** The last battle of the group, all of its battles, and the points of all groups. */
export const GROUP_FOUGHT = answer(MSG_JITUAN_FIGHT_DATA, 'info').of<GroupFightData>();
export const GROUP_FIGHTS_LISTED = answer(MSG_JITUAN_FIGHT_LOG, 'info').of<GroupFightLogEntry[]>();
export const GROUP_POINTS_LISTED = answer(CMSG_JITUAN_JI_FEN_RANK, 'info').of<JiFenRankData>();
export const BATTLE_LIKED = result<Goods>(code.OPRATE_DIANZAN, code.OPRATE_DIANZAN_SUCCESS);

// ---- Market, publicity, company, contests -------------------------------------------------------------------------------

export const DEAL_FOUGHT = result<{ id: number; flag: number; my_money: number; fight_money: number; rival_money: number; rival_fight_money: number }>(code.OPRATE_MARKET, code.OPRATE_MARKET_QIANYUE_SUCCESS);
/** A sponsor comes, before a film or after it: their row. */
export const SPONSOR_BEFORE = result<{ id: number }>(code.OPRATE_MARKET, code.OPRATE_MARKET_BEFORE_FILM_SUCCESS);
export const SPONSOR_AFTER = result<{ id: number }>(code.OPRATE_MARKET, code.OPRATE_MARKET_AFTER_FILM_SUCCESS);
export const INVESTED = result<{ award: Goods; crit: number; exp: number }>(code.OPRATE_XCB, code.OPRATE_XCB_TOUZI);
export const NEGOTIATED = result<{ succeed: number; reward: Goods; money: number; time: number; sub_exp: number }>(code.OPRATE_XCB, code.OPRATE_XCB_TANPAN);
export interface LetterAnswered { agree: number; old_type: number; cur_type: number; cur_icon: number; cur_desc: number; count: number; award: Goods }
export const LETTER_ANSWERED = result<LetterAnswered>(code.OPRATE_XCB, code.OPRATE_XCB_GONGWU);
export const INCOME_COLLECTED = result<{ award: Goods; time: number }>(code.OPRATE_XCB, code.OPRATE_XCB_GUAJI);
/** The kind of building, and its new level. */
export const BUILT = result(code.OPRATE_QIYE, code.OPRATE_QIYE_BUILD, joined);
/** A price was pushed, or stays where it is. */
export const PRICE_PUSHED = result(code.OPRATE_QIYE, code.OPRATE_QIYE_TRADER_SUCCEED);
export const PRICE_STAYS = result(code.OPRATE_QIYE, code.OPRATE_QIYE_TRADER_FAILED);
export const SHARES_SEEN = answer(MSG_STOCK_QUERY, 'info').of<StockQueryInfo>();
export const COMPANIES_RANKED = answer(MSG_STOCK_RANK, 'info').of<StockRankListInfo>();
export const COMPANIES_FOUND = answer(MSG_STOCK_FIND_RANK, 'data').of<StockFindRankInfo[]>();
export const NO_SHARES_LEFT = result(code.OPRATE_QIYE, code.OPRATE_QIYE_CIRCULATE);
/** The player holds too few to sell any. */
export const TOO_FEW_SHARES = result(code.OPRATE_QIYE, code.OPRATE_QIYE_OWN);
/** A friend has heard that the player wants their help. */
export const HELP_ASKED = result(code.OPRATE_QIYE, code.OPRATE_QIYE_ASKED);
/** Nobody can help: the order is complete. */
export const ORDER_FULL = result(code.OPRATE_QIYE, code.OPRATE_QIYE_SC_EXP_MAX);
export const PRODUCTION_SEEN = answer(MSG_QIYE_QUERY_SHENGCHAN, 'info').of<QiYeShengChanInfo>();
/** Who holds the venue. */
export const VENUE_READY = result<TourGymInfo>(code.OPRATE_TOUR, code.OPRATE_TOUR_READY_SUCCESS);
/** Another player is fighting for the venue. */
export const VENUE_BUSY = result(code.OPRATE_TOUR, code.OPRATE_TOUR_READY_FAILED);
export const VENUE_CONTESTED = answer(MSG_TOUR_ATTACK, 'data').of<TourAttackResult>();
export const VENUES_SEEN = answer(MSG_TOUR_QUERY_GYM, 'data').of<{ info: TourGymInfo[] }>();
/** 1 it is under attack, 3 another one has taken it. */
export const VENUE_KEPT = result<{ opt_type: number }>(code.OPRATE_TOUR, code.OPRATE_TOUR_GIVE_UP_FAILED);
export interface DuelSeason {
  season_info?: { old_jifen: number; jifen: number; reward: Goods };
  dan_info?: { old_jifen: number; jifen: number; rank_reward: Goods; my_cur_rank: number };
}
/** The rival is gone: the client asks for what is true now. */
export const RIVAL_GONE = result(code.OPRATE_TRUMP_CARD, code.OPRATE_TRUMP_CARD_INCONFORMITY);
export const DUEL_FOUGHT = answer(MSG_TRUMP_CARD_DUEL, 'data').of<DuelResultInfo>();
export const DUELLISTS_RANKED = { ...answer(MSG_LOCAL_RANK, 'info').of<TrumpCardRankInfo>(), known: { type: 2 } };
export const DUEL_SETTLED = result<DuelSeason>(code.OPRATE_TRUMP_CARD, code.OPRATE_TRUMP_CARD_SEASON_RESULT);

/** The nominees or winners of an award; for the award night the lists of its cups, as texts. */
export const NOMINEES = answer(MSG_QUERY_PRIZE, 'data').of<PrizeNominee[] | string[] | null>();
/** An award of the day was seen by its winner, or by somebody who applauds; a cup of the award night likewise. */
export const AWARD_TAKEN = result(code.OPRATE_RANK, code.OPRATE_RANK_PRIZE_SUCCESS);
export const AWARD_APPLAUDED = result(code.OPRATE_RANK, code.OPRATE_RANK_PRIZE_ZHUHE_SUCCESS);
/** It is over, or this player had seen it before. */
export const AWARD_OVER = result(code.OPRATE_RANK, code.OPRATE_RANK_PRIZE_OVER);
export const CUP_TAKEN = result(code.OPRATE_RANK, code.OPRATE_RANK_AOSIKA_SUCCESS);
export const CUP_APPLAUDED = result(code.OPRATE_RANK, code.OPRATE_RANK_AOSIKA_ZHUHE_SUCCESS);
/** Somebody in a ranking was liked. */
export const RANKING_LIKED = result(code.OPRATE_RANK, code.OPRATE_RANK_DIANZAN_SUCCESS);
/** The five of the film festival, and what a rival has shown there. */
export const FESTIVAL_RIVALS = answer(MSG_QUERY_FILMFEST, 'data').of<FestRivalEntry[]>();
export const FESTIVAL_FILMS = answer(MSG_QUERY_FILMFEST_MORE, 'data').of<FestFilmRecord[]>();
/** The entries of a ranking. */
export const RANKED = answer(SMSG_GET_RANK_INFO_RESULT, 'data').of<RankInfoData>();
/** A list of the ranking week. */
export const SEASON_RANKED = answer(SMSG_GET_RANK_INFO_RESULT, 'data').of<SeasonRanking>();

// ---- Events -------------------------------------------------------------------------------------------------------------

/** A turn of a wheel: where it stops, and what that brings. */
export interface WheelDraw { temp_award: Goods; result: Goods; is_wanneng: number }
/** Item 60 counts by the city block. */
export const RECHARGE_EVENT_PAID = result<Goods>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_CX_SUCCESS);
export const SEVEN_DAYS_PAID = result<{ id: number; reward: Goods }>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_SEVEN_DAY_SUCCESS);
export const DIAMONDS_SHARED = result<Goods>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_GUAFEN_SUCCESS);
export const DAILY_BOX_OPENED = result<Goods>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_CX_MRCZ_SUCCESS);
/** Item 60 counts by the city block. */
export const THEME_PAID = result<Goods>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_ZTHD_CX_SUCCESS);
export const THEME_BOUGHT = result<Goods>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_ZTHD_BUY_SUCCESS);
export const FREE_DIAMONDS = result<Goods>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_WYZS_SUCCESS);
/** All prizes of the daily wheel were taken. */
export const WHEEL_EMPTIED = result<Goods>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_ZHUANPAN_SUCCESS);
/** A claim, or a turn of the wheel. */
export const EVENT_PAID = result<Goods | WheelDraw>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_YUNYING_SUCCESS);
export const WHEEL_COUNT_PAID = result<Goods>(code.OPRATE_HUODONG, code.OPRATE_HUODONG_ZPCJ_SUCCESS);
export const SERVER_RANK_PAID = result<Goods>(code.OPRATE_CHONGBANG, code.OPRATE_CHONGBANG_SUCCESS);
export const SEASON_PAID = result<Goods | undefined>(code.OPRATE_KOUBEI, code.OPRATE_KOUBEI_SUCCESS);
export const OPENING_DRAWN = result<WheelDraw>(code.OPRATE_OPEN_SERVER, code.OPRATE_OPEN_SERVER_SUCCESS);
export const OPENING_COUNT_PAID = result<Goods>(code.OPRATE_OPEN_SERVER, code.OPRATE_OPEN_SERVER_REWARD);
export const CHALLENGE_PASSED = result<{ id: number }>(code.OPRATE_OPEN_SERVER, code.OPRATE_OPEN_SERVER_PVE_SUCCESS);
export const CHALLENGE_GIFT_BOUGHT = result<{ award: Goods }>(code.OPRATE_OPEN_SERVER, code.OPRATE_OPEN_SERVER_PVE_BUY_SUCCESS);
/** Who has recharged most in an event. The duels of the market answer by the same name. */
export interface RichList {
  /** 0 without a place. */
  my_rank: number;
  ranks: { name: string; head: string }[];
}
export const RICH_LISTED = { ...answer(MSG_LOCAL_RANK, 'info').of<RichList>(), known: { type: 1 } };
/** The stars of an event's chart, in any order. */
export const STARS_CHARTED = answer(MSG_QUERY_STAR, 'data').of<ChartStar[]>();
/** What can be bought together, and for how much at the moment. */
export const GROUP_OFFERED = answer(MSG_QUERY_TUANGOU_LIBAO, 'data').of<GroupOffers>();
export const SERVERS_EXCHANGED = result<Goods>(code.OPRATE_KUAFU_HD, code.OPRATE_KUAFU_HD_DUIHUAN);
export const SERVERS_BOUGHT = result<Goods>(code.OPRATE_KUAFU_HD, code.OPRATE_KUAFU_HD_BUY_SUCCESS);
