import { Slots } from '../Slots';

/* What all players of a server share: event windows, seasons and jackpots. Times are in seconds. */

export const slots = new Slots('GLOBALOBJECT');

/** Reset times; unused. */ export const GLOBALOBJECT_INT_RESET_TIME = slots.u32(0, 24);
/** Operator clock; unused. */ export const GLOBALOBJECT_INT_G_M_TIME = slots.u32(24);
/** Kind of the operator clock; unused. */ export const GLOBALOBJECT_INT_G_M_TIME_TYPE = slots.u32(25);
/** Ranking ids; unused. */ export const GLOBALOBJECT_INT_RANK_ID = slots.bytes(26, 60);
/** Market kinds; unused. */ export const GLOBALOBJECT_INT_MARKET_TYPE = slots.bytes(41, 4);
/** Market counts; unused. */ export const GLOBALOBJECT_INT_MARKET_COUNT = slots.bytes(42, 4);
/** Time of the operator notice. */ export const GLOBALOBJECT_INT_HT_NOTICE_TIME = slots.u32(43);
/** Current featured-star draw. */ export const GLOBALOBJECT_INT_HOT_STAR_PRO_ID = slots.u32(44);
/** Discarded. */ export const GLOBALOBJECT_INT_FEI_QI_INT = slots.named('__FeiQiInt', slots.u32(45));
export const GLOBALOBJECT_INT_BYTE0 = slots.bytes(46, [
  'ChongBangRankState', // ranking sprint: CHONGBANG_TYPE_CB or GS
  'JiTuanFightState', // group battle: JITUANFIGHT_TYPE_…
]);
/** End of the sprint's phase. */ export const GLOBALOBJECT_INT_CHONG_BANG_RANK_TIME = slots.u32(47);
/** Sprint season, from 1. */ export const GLOBALOBJECT_INT_CHONG_BANG_SEASON = slots.u32(48);
/** Discarded. */ export const GLOBALOBJECT_INT_FEI_QI_INT2 = slots.named('__FeiQiInt2', slots.u32(49));
/** Players. */ export const GLOBALOBJECT_INT_PLAYER_NUM = slots.u32(50);
/** Global text i removed. */ export const GLOBALOBJECT_INT_IS_REMOVE_GLOBAL_STR = slots.bits(51, 32);
/** Group number. */ export const GLOBALOBJECT_INT_JI_TUAN_I_D = slots.u32(52);
/** Changes when the group ranking is new. */ export const GLOBALOBJECT_INT_JI_TUAN_RANK_TM = slots.u32(53);
/** Ranking settlement. */ export const GLOBALOBJECT_INT_JIE_SUAN_RANK_TIME = slots.u32(54);
/** End of the group battle's phase. */ export const GLOBALOBJECT_INT_JI_TUAN_FIGHT_TIME = slots.u32(55);
/** Event openings; 2 the film challenge. */ export const GLOBALOBJECT_INT_HUO_DONG_OPEN_TIME = slots.u32(56, 50);
/** Cross-server event openings. */ export const GLOBALOBJECT_INT_KUA_FU_HD_OPEN_TIME = slots.u32(106, 5);
/** Cross-server event ends. */ export const GLOBALOBJECT_INT_KUA_FU_HD_END_TIME = slots.u32(111, 5);
/** Cross-server event flags. */ export const GLOBALOBJECT_INT_KUA_FU_HD_BIT = slots.bits(116, 32);
/** Themed event opening. */ export const GLOBALOBJECT_INT_ZTHD_OPEN_TIME = slots.u32(117);
/** Themed event end. */ export const GLOBALOBJECT_INT_ZTHD_END_TIME = slots.u32(118);
/** Duel theme. */ export const GLOBALOBJECT_INT_TRUMP_CARD_THEME = slots.u32(119);
/** When the theme changes, also the season's end. */ export const GLOBALOBJECT_INT_TRUMP_CARD_THEME_TIME = slots.u32(120);
/** Duel season; 0 = none. */ export const GLOBALOBJECT_INT_TRUMP_CARD_SEASON = slots.u32(121);
/** Duel season time. */ export const GLOBALOBJECT_INT_TRUMP_CARD_SEASON_TIME = slots.u32(122);
/** Jackpot of the lucky-draw event. */ export const GLOBALOBJECT_INT_X_S_Z_P_JIANG_CHI = slots.u32(123);
/** Draws in the lucky-draw event. */ export const GLOBALOBJECT_INT_X_S_Z_P_BUY_COUNT = slots.u32(124);
/** Jackpot of the cross-server wheel. */ export const GLOBALOBJECT_INT_K_F_Z_P_JIANG_CHI = slots.u32(125);
/** Draws on the cross-server wheel. */ export const GLOBALOBJECT_INT_K_F_Z_P_BUY_COUNT = slots.u32(126);
/** Duel ranking time. */ export const GLOBALOBJECT_INT_TRUMP_CARD_RANK_TIME = slots.u32(127);
/** Running event i: its id. */ export const GLOBALOBJECT_INT_YUN_YING_HD_OPENID = slots.u32(128, 10);
/** Running event i: its opening. */ export const GLOBALOBJECT_INT_YUN_YING_HD_OPEN_TIME = slots.u32(138, 10);
/** Running event i: jackpot of its wheel. */ export const GLOBALOBJECT_INT_YUN_YING_ZP_JIANG_CHI = slots.u32(148, 10);
/** Running event i: draws on its wheel. */ export const GLOBALOBJECT_INT_YUN_YING_ZP_BUY_COUNT = slots.u32(158, 10);
/** Running event i: its end. */ export const GLOBALOBJECT_INT_YUN_YING_HD_END_TIME = slots.u32(168, Infinity);

/** Discarded. */ export const GLOBALOBJECT_STR_FEI_QI_STR = slots.named('__FeiQiStr', slots.text(0, 660));
/** Operator notice. */ export const GLOBALOBJECT_STR_HT_NOTICE_MSG = slots.text(660);
/** Server title given by the ranking's winner. */ export const GLOBALOBJECT_STR_RANK_NAME = slots.text(661);
/** Data version. */ export const GLOBALOBJECT_STR_DATA_VERSION = slots.text(662);
/** Former ranking winner as JSON with name; empty = none. */ export const GLOBALOBJECT_STR_CHONG_BANG_OLD_INFO = slots.text(663);
/** Stock council seats as JSON with guid, name and head; 0 the chairman, 1 to 6 the others; empty = free. */ export const GLOBALOBJECT_STR_STOCK_CELEBRITY = slots.text(664, Infinity);

/** Prize groups; unused. */ export const MAX_PRIZE_GROUP = 100;
/** Prize kinds; unused. */ export const MAX_PRIZE_TYPE = 11;
