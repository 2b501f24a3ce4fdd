import { Slots } from '../Slots';

/* Everything about a player that has no object of its own. Times are in seconds. */

export const slots = new Slots('PLAYERDATA');

/** Registration; seven-day targets and daily gifts count from it. */ export const PLAYERDATA_INT_REG_TIME = slots.u32(0);
/** Last login. */ export const PLAYERDATA_INT_LAST_LOGIN_TIME = slots.u32(1);
/** Seconds for which pocket money has come: one for a new player, and a day for each midnight since. */ export const PLAYERDATA_INT_ONLINE_TIME = slots.u32(2);
/** When counter i was last reset. */ export const PLAYERDATA_INT_PLAYER_RESET_TIME = slots.u32(3, 24);
/** Last mail number; unused. */ export const PLAYERDATA_INT_MAX_MAIL_ID = slots.u32(27);
export const PLAYERDATA_INT_BYTE0 = slots.bytes(28, [
  'Sex', // SEX_MAN, SEX_WOMAN or SEX_GAY
  'Vip', // VIP level
  'AoSiKaGroup', // award-night group; unused
]);
/** Level. */ export const PLAYERDATA_INT_LEVEL = slots.u32(29);
/** Fame above the level. */ export const PLAYERDATA_INT_EXP = slots.u32(30);
/** Diamonds. */ export const PLAYERDATA_INT_DIAMOND = slots.u32(31);
/** Dollars. */ export const PLAYERDATA_INT_DOLLAR = slots.f64(32);
export const PLAYERDATA_INT_UINT160 = slots.halves(34, [
  'ItemGrid', // places in the item bag
  'StarGrid', // star slots
]);
export const PLAYERDATA_INT_BYTE1 = slots.bytes(35, [
  'ItemGridBuyCount', // bag extensions bought; unused
  'StarGridBuyCount', // star slots bought
  'FilmCard', // film cards held
  'FilmState', // FILM_STATE_…; opens the page of the state
]);
export const PLAYERDATA_INT_BYTE2 = slots.bytes(36, [
  'FilmCardCount', // free film cards taken today, at most 3
  'FilmHelpMinCount', // unused
  'FilmMarketPro', // audience share in percent of the current film
  'FilmMarketId', // audience row of the current film
]);
/** Level of genre i, shown up to 30. */ export const PLAYERDATA_INT_SCENARIO_LIKE_LV = slots.u32(37, 8);
/** Experience of genre i, above its level. */ export const PLAYERDATA_INT_SCENARIO_LIKE_EXP = slots.u32(45, 8);
/** Film-card time. */ export const PLAYERDATA_INT_FILM_CARD_TIME = slots.u32(53);
export const PLAYERDATA_INT_UINT161 = slots.halves(54, [
  'CurExpectation', // anticipation of the current film
  'CurJieQu', // city block
]);
export const PLAYERDATA_INT_BYTE3 = slots.bytes(55, [
  'CurXingTanCount', // free scouting draws used; 0 = one left
  'CurFilmJuBenLike', // genre of the current film, from 1
  'JubenSearchCount', // script searches
  'SkillId', // highest director skill learned
]);
export const PLAYERDATA_INT_UINT162 = slots.halves(56, [
  'CurFilmJuBenId', // script of the current film
  'GiftCount', // friend gifts received
]);
export const PLAYERDATA_INT_UINT163 = slots.halves(57, [
  'CaiLiaoGrid', // places in the materials bag
  'HeTongGrid', // places in the contracts bag
]);
/** Inspiration. */ export const PLAYERDATA_INT_BOOK = slots.u32(58);
/** Director attribute i. */ export const PLAYERDATA_INT_DIRECTOR_ATTR = slots.u32(59, 5);
export const PLAYERDATA_INT_UINT164 = slots.halves(64, [
  'YueLiLevel', // director experience level
  'DirectorStage', // director grade
]);
/** Level of director book i; 100 = finished. */ export const PLAYERDATA_INT_SKILL_POS_LV = slots.bytes(65, 4);
/** Times a skill of type i was used. */ export const PLAYERDATA_INT_SKILL_USE_COUNT = slots.bytes(66, 32);
/** Script series collected: id − 1. */ export const PLAYERDATA_INT_JUBEN_COLLECT_BIT = slots.bits(74, 320);
/** Last script achievement in line i + 1; 0 = none. */ export const PLAYERDATA_INT_JUBENCHENGJIU = slots.u32(84, 10);
/** Director experience. */ export const PLAYERDATA_INT_YUE_LI_EXP = slots.u32(94);
/** Times shop good i + 1 was bought. */ export const PLAYERDATA_INT_BUY_LIMIT = slots.halves(95, 100);
export const PLAYERDATA_INT_BYTE4 = slots.bytes(145, [
  'SkillAddDay', // unused
  'SuperBreakPro', // unused
  'TodayTargetId', // today's target, from 0; 5 = all done
  'TodayFilmCount', // films shot today
]);
/** Unused. */ export const PLAYERDATA_INT_SKILL_ADD_SHOUYI = slots.u32(146);
/** Unused. */ export const PLAYERDATA_INT_SKILL_ADD_TICKET = slots.u32(147);
/** Points toward the next VIP level. */ export const PLAYERDATA_INT_VIP_JI_FEN = slots.u32(148);
/** Fund: bit 0 bought. */ export const PLAYERDATA_INT_JI_JIN_BIT = slots.bits(149, 32);
/** Cost of the current film; unused. */ export const PLAYERDATA_INT_FILM_COST = slots.f64(150);
/** Ink. */ export const PLAYERDATA_INT_MO_SHUI = slots.u32(152);
export const PLAYERDATA_INT_BYTE5 = slots.bytes(153, [
  'OldFilmJuBenLike', // former film's genre; unused
  'SameStarCount', // films in a row with one star; unused
  'SameLikeCount', // films in a row of one genre; unused
  'TodayDaMaiCount', // hits shot today
]);
export const PLAYERDATA_INT_UINT165 = slots.halves(154, [
  'SkillExtraStar', // own star added by a skill: slot + 1; 0 = none
  'RankNum', // ranking place; 0 = none
]);
/** VIP gift taken: level − 1. */ export const PLAYERDATA_INT_VIP_AWARD_BIT = slots.bits(155, 32);
/** Unused. */ export const PLAYERDATA_INT_TODAY_TARGET_VAL = slots.f64(156);
/** Unused. */ export const PLAYERDATA_INT_TODAY_TARGET_TIME = slots.u32(158);
/** Films shot of box-office grade i + 1. */ export const PLAYERDATA_INT_TICKET_TYPE_COUNT = slots.u32(159, 6);
/** Wins of award i + 1. */ export const PLAYERDATA_INT_WIN_AWARD_COUNT = slots.u32(165, 20);
/** Fame of the city block. */ export const PLAYERDATA_INT_MING_YU_VAL = slots.u32(185);
/** Points of the city block. */ export const PLAYERDATA_INT_JI_FEN_VAL = slots.u32(186);
/** Today's box office. */ export const PLAYERDATA_INT_TODAY_TICKET = slots.f64(187);
/** Flags BIT_… */ export const PLAYERDATA_INT_PLAYER_BIT = slots.bits(189, 320);
/** End of the cheer event. */ export const PLAYERDATA_INT_CALL_END_TIME = slots.u32(199);
/** Cheers for featured star i. */ export const PLAYERDATA_INT_CALL_COUNT = slots.halves(200, 2);
/** Likability earned with featured star i. */ export const PLAYERDATA_INT_CALL_HAO_GAN = slots.halves(201, 2);
export const PLAYERDATA_INT_BYTE6 = slots.bytes(202, [
  'CallAwardIndex', // cheer reward reached
  'WinAwardInfo', // unused
  'SeeWinAwardInfo', // last ceremony whose winners were seen
  'SeeAoSiKaAwardInfo', // award-night stage seen; below 10 the night pops up
]);
/** Gig of slot i; five used. */ export const PLAYERDATA_INT_TONG_GAO_ID = slots.bytes(203, 8);
/** TONGGAO_STATE_… of slot i; five used. */ export const PLAYERDATA_INT_TONG_GAO_STATE = slots.bytes(205, 8);
/** End of the gig in slot i. */ export const PLAYERDATA_INT_TONG_GAO_TIME = slots.u32(207, 5);
/** Unused. */ export const PLAYERDATA_INT_WIN_AWARD_TIME = slots.u32(212);
/** Films shot of genre i. */ export const PLAYERDATA_INT_SCENARIO_TYPE_COUNT = slots.u32(213, 8);
export const PLAYERDATA_INT_BYTE7 = slots.bytes(221, [
  'PzGroup', // group for award nominations
  'FreeDollarCount', // free dollars taken
  'InviteCount', // friends invited
  'InviteAwardId', // invitation reward taken
]);
/** First-recharge offer bought: offer id − 1. */ export const PLAYERDATA_INT_FIRST_RECHARGE_BIT = slots.bits(222, 64);
/** End of the month card. */ export const PLAYERDATA_INT_YUE_KA = slots.u32(224);
/** End of the supreme card. */ export const PLAYERDATA_INT_ZHI_ZUN_KA = slots.u32(225);
/** Unused. */ export const PLAYERDATA_INT_C_X_START_TIME = slots.u32(226);
/** End of the recharge event. */ export const PLAYERDATA_INT_C_X_END_TIME = slots.u32(227);
/** Recharged in the recharge event, in tens of diamonds. */ export const PLAYERDATA_INT_C_X_RMB = slots.u32(228);
/** Diamonds spent in the recharge event. */ export const PLAYERDATA_INT_C_X_DIAMOND = slots.u32(229);
/** Recharge event: rewards for recharging taken, by the row's bit. */ export const PLAYERDATA_INT_C_X_RMB_BIT = slots.bits(230, 32);
/** Recharge event: rewards for spending taken, by the row's bit. */ export const PLAYERDATA_INT_C_X_DIAMOND_BIT = slots.bits(231, 32);
/** Yuan spent in all; pocket money less this is left. */ export const PLAYERDATA_INT_TOTAL_RECHARGE = slots.u32(232);
/** Market campaign stage. */ export const PLAYERDATA_INT_MARKET_ID = slots.u32(233);
/** Unused. */ export const PLAYERDATA_INT_BRANCH_POS = slots.u32(234);
/** Unused. */ export const PLAYERDATA_INT_BRANCH_EXP = slots.u32(235);
/** Market campaign stage whose reward is shown; 0 = none. */ export const PLAYERDATA_INT_MARKET_AWARD_ID = slots.u32(236);
/** Seven-day progress of kind i. */ export const PLAYERDATA_INT_SEVEN_DAY_VAL = slots.u32(237, 30);
/** Seven-day target 1 to 96 taken: id − 1. */ export const PLAYERDATA_INT_SEVEN_DAY_BIT = slots.bits(267, 96);
export const PLAYERDATA_INT_BYTE8 = slots.bytes(270, [
  'TongGaoRefreshCount', // gig renewals
  'TongGaoBaoDi', // gig renewals in a row without a five-star gig
  'YinDaoId', // older tutorial; above 0 = over
  'SignId', // row of the sign-in table
]);
/** Main quest. */ export const PLAYERDATA_INT_ZHU_XIAN_ID = slots.u32(271);
/** Daily task progress of kind i. */ export const PLAYERDATA_INT_DAY_QUEST_VAL = slots.u32(272, 30);
/** Daily task taken: id − 1. */ export const PLAYERDATA_INT_DAY_QUEST_BIT = slots.bits(302, 96);
export const PLAYERDATA_INT_BYTE9 = slots.bytes(305, [
  'FilmStarZheKou', // discount in percent on the stars' fees
  'ZhuanPanIndex', // daily wheel position
  'ZhuanPanCount', // unused
  'ZhuanPanRefresh', // daily wheel renewals; the first is free
]);
/** Unused. */ export const PLAYERDATA_INT_TOTAL_FILM_COUNT = slots.u32(306);
export const PLAYERDATA_INT_UINT166 = slots.halves(307, [
  'PlayTargetQiDai', // unused
  'BuyDollarCount', // dollar purchases
]);
/** Inspiration bought under VIP tier i. */ export const PLAYERDATA_INT_BUY_LING_GAN_COUNT = slots.bytes(308, 16);
/** Main quest progress of kind i. */ export const PLAYERDATA_INT_ZHU_XIAN_VAL = slots.halves(312, 30);
/** Good of bargain offer i; three used. */ export const PLAYERDATA_INT_KAN_JIA_ID = slots.halves(327, 4);
/** Unused. */ export const PLAYERDATA_INT_TODAY_TARGET_MAX_VAL = slots.f64(329);
export const PLAYERDATA_INT_UINT167 = slots.halves(331, [
  'JiHuoJuBenCount', // scripts activated
  'JiHuoJuBenGoldCount', // gold count of the activated scripts
]);
/** Stars of the activated scripts. */ export const PLAYERDATA_INT_JI_HUO_JU_BEN_STARS_COUNT = slots.u32(332);
/** Unused. */ export const PLAYERDATA_INT_MARKET_BIT = slots.bits(333, 320);
/** Unused. */ export const PLAYERDATA_INT_MARKET_GET_BIT = slots.bits(343, 320);
export const PLAYERDATA_INT_BYTE10 = slots.bytes(353, [
  'MarketAddDay', // unused
  'FilmCardReplyCount', // unused
  'NotDaMaiCount', // unused
  'NotJuBenCount', // unused
]);
/** When the next film card comes. */ export const PLAYERDATA_INT_FILM_CARD_REPLY_TIME = slots.u32(354);
/** Best box office of a film. */ export const PLAYERDATA_INT_MAX_TICKET = slots.f64(355);
/** Script of the film with the best box office. */ export const PLAYERDATA_INT_MAX_MOVIE_ID = slots.u32(357);
/** Start of the sign-in cycle. */ export const PLAYERDATA_INT_SIGN_IN_BEGIN_TM = slots.u32(358);
/** Sign-in reward taken, by the day from 0. */ export const PLAYERDATA_INT_SIGN_IN_GET_BIT = slots.bits(359, 448);
export const PLAYERDATA_INT_UINT168 = slots.halves(373, [
  'YxzxScore', // score of the round
  'YxzxBullet', // bullets left
]);
export const PLAYERDATA_INT_BYTE11 = slots.bytes(374, [
  'YxzxGameType', // YXZX_TYPE_BASE or SENIOR
  'YxzxPause', // freezes used; each lengthens the round
  'YxzxBuyTickets', // unused
  'YxzxScoreID', // score target reached
]);
/** Shooting gallery: start of the round; 0 = none. */ export const PLAYERDATA_INT_YXZX_BEGIN_TM = slots.u32(375);
/** Shooting gallery: end of the freeze. */ export const PLAYERDATA_INT_YXZX_PAUSE_END_TM = slots.u32(376);
/** Shooting gallery: end of the shotgun. */ export const PLAYERDATA_INT_YXZX_SHOTGUN_END_TM = slots.u32(377);
/** Tutorial step. */ export const PLAYERDATA_INT_NEW_YIN_DAO_ID = slots.u32(378);
/** Unused. */ export const PLAYERDATA_INT_C_X_RMB_RECHARGE_BIT = slots.bits(379, 32);
/** Videos watched of kind i + 1. */ export const PLAYERDATA_INT_AD_LIMIT_COUNT = slots.bytes(380, 12);
/** When the next video reward may be taken. */ export const PLAYERDATA_INT_AD_LIMIT_TIME = slots.u32(383);
export const PLAYERDATA_INT_BYTE12 = slots.bytes(384, [
  'YxzxBuyBulletCount', // bullet purchases in the round
  'FilmThreeCount', // films toward the three-film gift
  'JiTuanGxCount', // group investments made
  'JiTuanTaskCount', // group tasks taken
]);
/** Server-ranking reward of category i taken. */ export const PLAYERDATA_INT_CB_RANK_AWARD = slots.bytes(385, 8);
/** Unused. */ export const PLAYERDATA_INT_INVITE_FRIEND_BIT = slots.bits(387, 32);
/** Unused. */ export const PLAYERDATA_INT_YXZX_MAX_JI_FEN = slots.u32(388);
/** Group science level of skill i; five used. */ export const PLAYERDATA_INT_JI_TUAN_SKILL_LV = slots.halves(389, 8);
export const PLAYERDATA_INT_BYTE13 = slots.bytes(393, [
  'ShowFundId0', // low fund on offer or running
  'ShowFundId1', // VIP fund on offer or running
  'JuBenSmallId', // unused
  'KouBeiLevel', // word-of-mouth level
]);
/** Low star fund: start. */ export const PLAYERDATA_INT_LOW_FUND_START_TIME = slots.u32(394);
/** Low star fund: end. */ export const PLAYERDATA_INT_LOW_FUND_END_TIME = slots.u32(395);
/** VIP star fund: start. */ export const PLAYERDATA_INT_VIP_FUND_START_TIME = slots.u32(396);
/** VIP star fund: end. */ export const PLAYERDATA_INT_VIP_FUND_END_TIME = slots.u32(397);
export const PLAYERDATA_INT_UINT169 = slots.halves(398, [
  'InvietJiFen', // invitation points
  'InvietAward', // invitation tier reached
]);
/** Recharged by invited players. */ export const PLAYERDATA_INT_TOTAL_INVITE_RECHARGE = slots.u32(399);
/** Rebate for what invited players recharged, not yet taken. */ export const PLAYERDATA_INT_REMAIN_INVITE_RECHARGE = slots.u32(400);
/** When the player may join a group again. */ export const PLAYERDATA_INT_JI_TUAN_JOIN_CD = slots.u32(401);
/** Dollars spent in the word-of-mouth season. */ export const PLAYERDATA_INT_KOU_BEI_SUB_DOLLAR = slots.f64(402);
/** Unused. */ export const PLAYERDATA_INT_K_K_K_K_K_K_K_K_K_K_K_K_K_K_K = slots.u32(404, 3);
export const PLAYERDATA_INT_UINT170 = slots.halves(407, [
  'KoBeiExp', // word-of-mouth experience
  'KouBeiCurJieQu', // city block that scales the dollar task; 0 = not counted
]);
/** Word-of-mouth season: task done, id − 1. */ export const PLAYERDATA_INT_KOU_BEI_COMPLETE_FLAG = slots.bits(408, 32);
/** Word-of-mouth season: basic reward taken, row − 1. */ export const PLAYERDATA_INT_KOU_BEI_BASE_FLAG = slots.bits(409, 128);
/** Word-of-mouth season: advanced reward taken, row − 1. */ export const PLAYERDATA_INT_KOU_BEI_VIP_FLAG = slots.bits(413, 128);
/** Word-of-mouth season: its start. */ export const PLAYERDATA_INT_KOU_BEI_START_TIME = slots.u32(417);
/** Word-of-mouth season: its end; 0 = none. */ export const PLAYERDATA_INT_KOU_BEI_END_TIME = slots.u32(418);
export const PLAYERDATA_INT_BYTE14 = slots.bytes(419, [
  'SubDifficulty', // times today's target was lowered
  'FreeSubDifficulty', // unused
  'JiFenRankDianZan', // liked place in the group battle ranking; 0 = none
  'PveId', // film-challenge stage
]);
/** Word-of-mouth season: progress of task kind i, KB_TYPE_… */ export const PLAYERDATA_INT_KOU_BEI_COUNT = slots.halves(420, 20);
/** Recharged today, in tens of diamonds. */ export const PLAYERDATA_INT_C_X_DAILY_RECHARGE = slots.u32(430);
/** Bit d: box of day d taken; d + 16: its recharge reached. */ export const PLAYERDATA_INT_C_X_DAILY_RECHARGE_REWARD = slots.bits(431, 32);
export const PLAYERDATA_INT_BYTE15 = slots.bytes(432, [
  'NotFiveStarCount', // draws since the last five-star star; 80 = one is sure
  'OpenSysZhuanPanCount', // unused
  'OpenSysZhuanPanId', // lottery stage
  'NotHdJuBenCount', // unused
]);
/** Lottery count reward taken: row − 1. */ export const PLAYERDATA_INT_OPEN_SYS_REWARD_FLAG = slots.bits(433, 32);
/** Unused. */ export const PLAYERDATA_INT_SYNC_MERGE_TIME = slots.u32(434);
/** Unused. */ export const PLAYERDATA_INT_MERGE_TOTAL_RECHARGE = slots.u32(435);
/** SYSTEM_HD_TYPE_OPEN or MERGE. */ export const PLAYERDATA_INT_SYSTEM_HUO_DONG_STATE = slots.u32(436);
/** Unused. */ export const PLAYERDATA_INT_C_D_KEY_FLAG = slots.bits(437, 256);
/** Film challenge: gift i bought. */ export const PLAYERDATA_INT_PVE_GIFT_BYTE = slots.bytes(445, 4);
export const PLAYERDATA_INT_BYTE16 = slots.bytes(446, [
  'KouBeiIssue', // season number − 1
  'KuaFuZhuanPanId', // unused
  'KuaFuDropCount', // unused
  'TourBuyCount', // tour attempts bought
]);
export const PLAYERDATA_INT_UINT171 = slots.halves(447, [
  'RechargeStarId', // unused
  'KuaFuZhuanPanCount', // unused
]);
/** Unused. */ export const PLAYERDATA_INT_KUA_FU_AWARD_FLAG = slots.bits(448, 32);
/** Car supply pack i + 1 bought. */ export const PLAYERDATA_INT_STAR_MOUNT_GIFT_BAG = slots.halves(449, 4);
/** Coatings. */ export const PLAYERDATA_INT_COATINGS = slots.u32(451);
export const PLAYERDATA_INT_UINT172 = slots.halves(452, [
  'PveFilmId', // script of the challenge film
  'TrumpCardFirstRankId', // unused
]);
/** Attribute i from star collections. */ export const PLAYERDATA_INT_GATHER_STAR_ATTR = slots.u32(453, 5);
/** Star collection activated: id − 1. */ export const PLAYERDATA_INT_GATHER_STAR_FLAG = slots.bits(458, 640);
/** Unused. */ export const PLAYERDATA_INT_ZHUAN_TI_ITEM_TIME = slots.u32(478);
/** Themed event: recharged. */ export const PLAYERDATA_INT_ZTHD_TOTAL_RECHARGE = slots.u32(479);
/** Themed event: rewards for all that was recharged taken, by the row's bit. */ export const PLAYERDATA_INT_ZTHD_TOTAL_RECHARGE_FLAG = slots.bits(480, 32);
/** Unused. */ export const PLAYERDATA_INT_ZTHD_SINGLE_RECHARGE_FLAG = slots.bits(481, 32);
export const PLAYERDATA_INT_UINT173 = slots.halves(482, [
  'ZthdDialCount', // unused
  'ZthdScriptCount', // unused
]);
/** Unused. */ export const PLAYERDATA_INT_ZTHD_DIAL_FLAG = slots.bits(483, 32);
/** Unused. */ export const PLAYERDATA_INT_ZTHD_SCRIPT_FLAG = slots.bits(484, 32);
/** Themed event: recharged today. */ export const PLAYERDATA_INT_ZTHD_DAILY_RECHARGE = slots.u32(485);
/** Themed event: rewards for the day's recharge taken, by the row's bit. */ export const PLAYERDATA_INT_ZTHD_DAILY_RECHARGE_FLAG = slots.bits(486, 32);
/** Unused. */ export const PLAYERDATA_INT_ZTHD_GIFT_BAG_COUNT = slots.bytes(487, 8);
/** Unused. */ export const PLAYERDATA_INT_ZTHD_START_TIME = slots.u32(489);
/** Unused. */ export const PLAYERDATA_INT_KUA_FU_TOTAL_RECHARGE = slots.u32(490);
/** Unused. */ export const PLAYERDATA_INT_KUA_FU_TOTAL_RECHARGE_FLAG = slots.bits(491, 32);
/** Unused. */ export const PLAYERDATA_INT_KING_CARD = slots.u32(492);
/** Duel points. */ export const PLAYERDATA_INT_TRUMP_CARD_SCORE = slots.u32(493);
export const PLAYERDATA_INT_BYTE17 = slots.bytes(494, [
  'TrumpCardLogIndex', // newest duel record
  'TrumpCardFirstId', // highest duel tier reached
  'TrumpCardCount', // duels fought, held against the VIP level's allowance
  'TourCount', // tours made
]);
/** Star at duel place i; five used. */ export const PLAYERDATA_INT_TRUMP_CARD_STAR_ID = slots.halves(495, 6);
/** Until then other rivals for a duel cost diamonds. */ export const PLAYERDATA_INT_TRUMP_CARD_FREE_TIME = slots.u32(498);
/** Duels fought in all. */ export const PLAYERDATA_INT_TRUMP_CARD_TOTAL_COUNT = slots.u32(499);
/** Unused. */ export const PLAYERDATA_INT_KUA_FU_END_TIME = slots.u32(500);
/** Recharge event, single recharges. Byte i: tier i reached; i + 12: its reward taken. */ export const PLAYERDATA_INT_C_X_RMB_RECHARGE = slots.bytes(501, 24);
/** Themed event, single recharges. Byte i: tier i reached; i + 12: its reward taken. */ export const PLAYERDATA_INT_ZTHD_SINGLE_RECHARGE = slots.bytes(507, 24);
/** Unused. */ export const PLAYERDATA_INT_MY_TRUMP_CARD_SEASON = slots.u32(513);
/** Unused. */ export const PLAYERDATA_INT_KUA_FU_DAILY_RECHARGE = slots.u32(514);
/** Unused. */ export const PLAYERDATA_INT_KUA_FU_DAILY_RECHARGE_FLAG = slots.bits(515, 32);
/** Unused. */ export const PLAYERDATA_INT_KUA_FU_SINGLE_RECHARGE = slots.bytes(516, 24);
/** Friendship points. */ export const PLAYERDATA_INT_FRIEND_SHIP = slots.u32(522);
/** Friendship-shop good i + 1 bought. */ export const PLAYERDATA_INT_FRIEND_SHIP_BUY_COUNT = slots.bytes(523, 20);
export const PLAYERDATA_INT_BYTE18 = slots.bytes(528, [
  'TrumpCardSeasonLogIndex', // unused
  'FriendGift', // friend gifts sent
  'XieZuoCount', // cooperations this week, at most 3
  'BadgePrestigeBuyCount', // prestige purchases
]);
/** Cooperation stage reward taken: row − 1. */ export const PLAYERDATA_INT_TEAM_TASK_J_D_BIT = slots.bits(529, 32);
/** Cooperation task reward taken: row − 1. */ export const PLAYERDATA_INT_TEAM_TASK_R_W_BIT = slots.bits(530, 32);
/** Bit 0: intimacy reward taken. */ export const PLAYERDATA_INT_TEAM_TASK_Q_M_BIT = slots.bits(531, 32);
/** Unused. */ export const PLAYERDATA_INT_MY_TRUMP_CARD_SEASON_TIME = slots.u32(532);
/** Cooperation: 0 its stage, 1 its experience. */ export const PLAYERDATA_INT_XIE_ZUO_REN_WU = slots.halves(533, 2);
/** When the next cooperation may begin. */ export const PLAYERDATA_INT_CAN_XIE_ZUO_TIME = slots.u32(534);
export const PLAYERDATA_INT_UINT174 = slots.halves(535, [
  'NewOpenSysZhuanPanCount', // lottery draws
  'ZthdZhaoMuCount', // unused
]);
/** Gigs done in all. */ export const PLAYERDATA_INT_TONG_GAO_TOTAL_COUNT = slots.u32(536);
/** When the cinema chain's income was last collected; due after 3600 s. */ export const PLAYERDATA_INT_XCB_YX_SHOU_YI_TIME = slots.u32(537);
/** Since when investments in the cinema chain recover. */ export const PLAYERDATA_INT_XCB_YX_TOU_ZI_TIME = slots.u32(538);
/** Invested in the cinema chain. */ export const PLAYERDATA_INT_XCB_YX_EXP = slots.u32(539);
/** When the last official letter came. */ export const PLAYERDATA_INT_XCB_GW_TIME = slots.u32(540);
export const PLAYERDATA_INT_BYTE19 = slots.bytes(541, [
  'XcbYxShouGouId', // cinema chains acquired; the current chain's row is this + 1
  'XcbYxTanPanCount', // negotiations made
  'XcbYxBuyTouZi', // investments bought
]);
export const PLAYERDATA_INT_BYTE20 = slots.bytes(542, [
  'XcbGwTypeId', // letter type
  'XcbGwIcon', // letter picture
  'XcbGwDesc', // letter text
  'XcbGwCount', // letters waiting
]);
/** Star at negotiation place i; five used, 0 = empty. */ export const PLAYERDATA_INT_XCB_TX_TAN_PAN_STAR_ID = slots.halves(543, 6);
/** Prestige. */ export const PLAYERDATA_INT_PRESTIGE = slots.u32(546);
export const PLAYERDATA_INT_UINT175 = slots.halves(547, [
  'OpenSysZhuanPanDayCount', // unused
  'ZhuanTiZhuanPanDayCount', // unused
]);
/** Unused. */ export const PLAYERDATA_INT_ZTHD_CHOU_KA_FLAG = slots.bits(548, 32);
export const PLAYERDATA_INT_UINT176 = slots.halves(549, [
  'XcbYxTouZi', // investments left
  'XieZuoJiFen', // cooperation score
]);
/** Seven-day target taken: id − 97. */ export const PLAYERDATA_INT_SEVEN_DAY_BIT2 = slots.bits(550, 96);
export const PLAYERDATA_INT_BYTE21 = slots.bytes(553, [
  'RandomFilmMarketId', // audience row of the offered films
  'QiYeHelpCount', // productions helped
  'QiYeShengChanId', // current production
  'QiYeCount', // productions run
]);
/** Free diamonds taken: 1 basic, 2 to 4 the time windows. */ export const PLAYERDATA_INT_WYZS_FLAGS = slots.bits(554, 32);
/** End of the quarter card. */ export const PLAYERDATA_INT_JI_KA = slots.u32(555);
/** Collectible at exhibition place i; 0 = empty. */ export const PLAYERDATA_INT_CANGPIN_INDEX = slots.halves(556, 10);
/** Collectible set activated: id − 1. */ export const PLAYERDATA_INT_CANGPIN_GROUP = slots.bits(561, 96);
/** Collectible owned: id − 1. */ export const PLAYERDATA_INT_HAS_CANGPIN = slots.bits(564, 96);
/** Level of building i; eight used. */ export const PLAYERDATA_INT_QI_YE_BUILD_LEVEL = slots.halves(567, 10);
/** Reward for a scale of the company taken: the row id itself. */ export const PLAYERDATA_INT_QI_YE_GUI_MO_FLAG = slots.bits(572, 32);
/** Experience of the company's production. */ export const PLAYERDATA_INT_QI_YE_SHENG_CHAN_EXP = slots.u32(573);
/** Experience towards the company's next scale. */ export const PLAYERDATA_INT_QI_YE_GUI_MO_EXP = slots.u32(574);
export const PLAYERDATA_INT_UINT177 = slots.halves(575, [
  'QiYeGuiMoId', // unused
]);

/** Name, URL-encoded. */ export const PLAYERDATA_STR_NAME = slots.text(0);
/** Head picture, URL-encoded. */ export const PLAYERDATA_STR_HEAD = slots.text(1);
/** Label|province|city. */ export const PLAYERDATA_STR_AREA = slots.text(2);
/** Public number, also the invitation code. */ export const PLAYERDATA_STR_PLAYER_ID = slots.text(3);
/** Unused. */ export const PLAYERDATA_STR_CREATE_I_P = slots.text(4);
/** Unused. */ export const PLAYERDATA_STR_LAST_RECHARGE = slots.text(5);
/** Strongest star as JSON: name, attr [type, value, …]. */ export const PLAYERDATA_STR_MAX_STRONG_STAR = slots.text(6);
/** Cast: JSON array of star ids by role. */ export const PLAYERDATA_STR_FILM_STAR_INFO = slots.text(7);
/** Offered scripts: JSON array of {id, name}. */ export const PLAYERDATA_STR_FILM_ALL_SCENARIO_INFO = slots.text(8);
/** Current film: JSON {id, name}. */ export const PLAYERDATA_STR_FILM_SCENARIO_INFO = slots.text(9);
/** Friends' stars: JSON array of {id, name, guid, own_name, attr}. */ export const PLAYERDATA_STR_FILM_ALL_HELP_INFO = slots.text(10);
/** Friend's star that was chosen: JSON {id, name, guid, own_name, attr}. */ export const PLAYERDATA_STR_FILM_HELP_INFO = slots.text(11);
/** Offered director skills: JSON array of ids. */ export const PLAYERDATA_STR_FILM_ALL_SKILL_INFO = slots.text(12);
/** Chosen director skills: JSON array of ids. */ export const PLAYERDATA_STR_FILM_SKILL_INFO = slots.text(13);
/** Last film: JSON {director_attr[5], star_attr[role][5], small_break_info[role], big_break_info[role], super_break, skill_super_break, total_attr[5], score, type, total_box_office, box_office, all_day, first_box_office, award}. */ export const PLAYERDATA_STR_FILM_RESULT_INFO = slots.text(14);
/** Running film i: JSON {id, name, type, shouyi, money, time, lv, exp, item}; empty = free. */ export const PLAYERDATA_STR_MOVIE_INFO = slots.text(15, 10);
/** Unused. */ export const PLAYERDATA_STR_RANK_GUID = slots.text(25);
/** Gains from taps while shooting: JSON of five pairs (attribute, gain). */ export const PLAYERDATA_STR_FILM_MANUAL_INFO = slots.text(26);
/** Unused. */ export const PLAYERDATA_STR_OLD_FILM_STAR_INFO = slots.text(27);
/** Daily ranking i: JSON {award, state, rank, ticket, name, count}. */ export const PLAYERDATA_STR_TODAY_RANK_INFO = slots.text(28, 5);
/** Unused. */ export const PLAYERDATA_STR_TODAY_WORLD_RANK_INFO = slots.text(33);
/** Stars on gig i, with commas between them. */ export const PLAYERDATA_STR_TONG_GAO_STAR = slots.text(34, 5);
/** Unused. */ export const PLAYERDATA_STR_AO_SI_KA_AWARD = slots.text(39);
/** Unused. */ export const PLAYERDATA_STR_BRANCH_STAR = slots.text(40);
/** Bargain helpers: JSON array of [guid, head]. */ export const PLAYERDATA_STR_KAN_JIA_INVITE = slots.text(41);
/** Who has invited the player. */ export const PLAYERDATA_STR_INVITE_GUID = slots.text(42);
/** Daily wheel: JSON of eight triples (item, count, state); state 0 = won. */ export const PLAYERDATA_STR_ZHUAN_PAN_AWARD = slots.text(43);
/** Unused. */ export const PLAYERDATA_STR_PHONE_MODEL = slots.text(44);
/** Best film's title. */ export const PLAYERDATA_STR_MAX_MOVIE_NAME = slots.text(45);
/** Unused. */ export const PLAYERDATA_STR_DATA_VERSION = slots.text(46);
/** Prizes of the round: item|count|item|count… */ export const PLAYERDATA_STR_YXZX_GET_REWARD = slots.text(47);
/** Gallery ranking reward: JSON {tm, is_get, reward}. */ export const PLAYERDATA_STR_YXZX_RANK_REWARD = slots.text(48);
/** Reward of the score target: JSON [item, count, …]. */ export const PLAYERDATA_STR_YXZX_JI_FEN_REWARD = slots.text(49);
/** Server-ranking result: JSON {season, rank: place by category}. */ export const PLAYERDATA_STR_CB_RANK_INFO = slots.text(50);
/** Best film in the sprint: JSON {season, movieName, ticket, movieId}. */ export const PLAYERDATA_STR_CB_MAX_TICKET_INFO = slots.text(51);
/** Unused. */ export const PLAYERDATA_STR_INVITE_FRIEND_GUID = slots.text(52);
/** Mystery shop: JSON {id, good_indexs, buy, prob}. */ export const PLAYERDATA_STR_MYSTERY_SHOP_INFO = slots.text(53);
/** Group; empty = none. */ export const PLAYERDATA_STR_JI_TUAN_GUID = slots.text(54);
/** Liked best film: JSON {guid, ticket}. */ export const PLAYERDATA_STR_SINGLE_GOOD_RECORD = slots.text(55);
/** Liked in the total ranking: JSON {guid}. */ export const PLAYERDATA_STR_ALL_GOOD_RECORD = slots.text(56);
/** Unused. */ export const PLAYERDATA_STR_AO_SI_KA_KEY = slots.text(57);
/** Today's target: JSON {name, juben_id, ticket, state}; state 1 accepted, 2 won. */ export const PLAYERDATA_STR_TARGET_INFO = slots.text(58);
/** Festival film i: JSON {info: {ticket, type, star_info}}; empty = not shot. */ export const PLAYERDATA_STR_FILM_FEST_INFO = slots.text(59, 10);
/** Unused. */ export const PLAYERDATA_STR_FILM_FEST_ROBOT = slots.text(69);
/** Films of festival rival i + 1 as JSON. */ export const PLAYERDATA_STR_FILM_FEST_ROBOT_MORE = slots.text(70, 4);
/** Unused. */ export const PLAYERDATA_STR_FILM_FEST_JU_BEN = slots.text(74);
/** Unused. */ export const PLAYERDATA_STR_FILM_FEST_ROBOT_STAR = slots.text(75, 4);
/** Film challenge passed last, by its row. */ export const PLAYERDATA_STR_PVE_FINISH_INFO = slots.text(79);
/** Tour place i: JSON {id, star_info, award_tm}; empty = free. */ export const PLAYERDATA_STR_TOUR_INFO = slots.text(80, 10);
/** Duel rival i: JSON {name, sex, jifen}. */ export const PLAYERDATA_STR_TRUMP_CARD_RIVAL_INFO = slots.text(90, 3);
/** Duel record i: JSON {attack, win, name, add_jifen, tm}. */ export const PLAYERDATA_STR_TRUMP_CARD_LOG = slots.text(93, 30);
/** Duel season i: JSON {season, jifen, rank, season_start, season_ent}. */ export const PLAYERDATA_STR_TRUMP_CARD_SEASON_LOG = slots.text(123, 10);
/** Star lent out: JSON {id, name, lv, attr}. */ export const PLAYERDATA_STR_GUEST_PLAYER_INFO = slots.text(133);
/** Current cooperation; empty = none. */ export const PLAYERDATA_STR_TEAM_TASK_GUID = slots.text(134);
/** Invitations: JSON array of {guid, head, level, name, vip, jqLevel, qmValue}. */ export const PLAYERDATA_STR_TEAM_TASK_INVITE_INFO = slots.text(135);
/** Sender of the letter. */ export const PLAYERDATA_STR_XCB_GW_NAME = slots.text(136);
/** Helper i of the production: JSON {name, head}; empty = none. */ export const PLAYERDATA_STR_QI_YE_XIE_ZHU_INFO = slots.text(137, 10);

/** Man. */ export const SEX_MAN = 1;
/** Woman. */ export const SEX_WOMAN = 2;
/** Third value. */ export const SEX_GAY = 3;

/** Highest level. */ export const PLAYER_MAX_LEVEL = 120;

/** Offline. */ export const ONLINE_STATUS_OFFLINE = 0;
/** Online. */ export const ONLINE_STATUS_ONLINE = 1;

/** Drama. */ export const SCENARIO_LIKE_XUSHI = 0;
/** Action. */ export const SCENARIO_LIKE_DONGZUO = 1;
/** Suspense. */ export const SCENARIO_LIKE_XUANYI = 2;
/** Romance. */ export const SCENARIO_LIKE_AIQING = 3;
/** Comedy. */ export const SCENARIO_LIKE_XIJU = 4;
/** Horror. */ export const SCENARIO_LIKE_KONGBU = 5;
/** Animation. */ export const SCENARIO_LIKE_DONGHUA = 6;
/** Musical. */ export const SCENARIO_LIKE_GEWU = 7;

/** No film. */ export const FILM_STATE_REST = 0;
/** Choose the script. */ export const FILM_STATE_SCENARIO = 1;
/** Cast. */ export const FILM_STATE_ADD_STAR = 2;
/** Friend's help. */ export const FILM_STATE_HELP = 3;
/** Director skills. */ export const FILM_STATE_SKILL = 4;
/** Extra star. */ export const FILM_STATE_EXTRA_STAR = 5;
/** Choose the genre. */ export const FILM_STATE_SCENARIO_LIKE = 6;
/** Shooting. */ export const FILM_STATE_START = 7;
/** Result. */ export const FILM_STATE_RESULT = 8;
/** Director skills. */ export const MAX_SKILL_COUNT = 30;

/** Bargain help. */ export const SHARE_TYPE_KANJIA = 1;
/** Invitation gift. */ export const SHARE_TYPE_FRIEND = 2;
/** Director upgrade. */ export const SHARE_SUBTYPE_DIRECT_UPGRADE = 3;
/** Film result. */ export const SHARE_SUBTYPE_FILM_RESULT = 4;
/** Award night. */ export const SHARE_SUBTYPE_OSCAR_AWARD = 5;
/** Award ceremony. */ export const SHARE_SUBTYPE_PJ_AWARD = 6;
/** Diamond share-out. */ export const SHARE_SUBTYPE_GUAFEN = 7;
/** Friend request from a ranking. */ export const SHARE_TYPE_ADD_FRIEND = 8;
/** First reward. */ export const SHARE_TYPE_FIRST_REWARD = 10;

/** Sponsorship taken. */ export const BIT_LINGQU_ZANZHU = 0;
/** Server named. */ export const BIT_CHANGE_SERVER_NAME = 1;
/** Free renaming used. */ export const BIT_CHANGE_NAME = 2;
/** Recharged once. */ export const BIT_FIRST_RECHARGE = 3;
/** First-recharge gift taken. */ export const BIT_FIRST_RECHARGE_AWARD = 4;
/** Bargain good bought. */ export const BIT_BUY_KANJIA = 5;
/** Month card taken today. */ export const BIT_YUEKA = 6;
/** Supreme card taken today. */ export const BIT_ZHIZUNKA = 7;
/** Diamond share-out taken. */ export const BIT_GUAFEN_AWARD = 8;
/** Unused. */ export const BIT_FIRST_STAR = 9;
/** Tutorial star signed. */ export const BIT_GUIDE_STAR = 10;
/** Unused. */ export const BIT_TODAY_PRIZE = 11;
/** Unused. */ export const BIT_FIRST_JUBEN = 12;
/** Film card of the first time window taken. */ export const BIT_1_FILM_CARD = 13;
/** Second. */ export const BIT_2_FILM_CARD = 14;
/** Third. */ export const BIT_3_FILM_CARD = 15;
/** Unused. */ export const BIT_FIRST_TEN_STAR = 16;
/** Unused. */ export const BIT_FIRST_GUAFEN = 17;
/** Three-film gift taken. */ export const BIT_LINGQU_3_FILM = 18;
/** Unused. */ export const BIT_IS_RESET_ID = 19;
/** Follow reward taken. */ export const BIT_IS_COLLECT_AWARD = 20;
/** Group box 0 taken. */ export const BIT_IS_JITUAN_AWARD_START = 21;
/** Group box 7 taken. */ export const BIT_IS_JITUAN_AWARD_END = 28;
/** Low star fund: day 0 taken. */ export const BIT_IS_FUND_LOW_START = 29;
/** Low star fund: day 6 taken. */ export const BIT_IS_FUND_LOW_END = 35;
/** VIP star fund: day 0 taken. */ export const BIT_IS_FUND_VIP_START = 36;
/** VIP star fund: day 6 taken. */ export const BIT_IS_FUND_VIP_END = 42;
/** Low star fund bought. */ export const BIT_IS_BUY_FUND_LOW = 43;
/** VIP star fund bought. */ export const BIT_IS_BUY_FUND_VIP = 44;
/** Invitation code bound. */ export const BIT_IS_BANGDING_INVITE = 45;
/** Word-of-mouth advanced track bought. */ export const BIT_IS_BUY_KOUBEI = 46;
/** Has recharged. */ export const BIT_IS_RECHARGE = 47;
/** Challenge gift 1 bought. */ export const BIT_IS_PVE_GIFT_1 = 48;
/** Challenge gift 2 bought. */ export const BIT_IS_PVE_GIFT_2 = 49;
/** Challenge gift 3 bought. */ export const BIT_IS_PVE_GIFT_3 = 50;
/** Challenge stage won. */ export const BIT_IS_PVE_WIN = 51;
/** Unused. */ export const BIT_IS_FIRST_PVE = 52;
/** Unused. */ export const BIT_IS_RESET_IOS_RECHARGE = 53;
/** Unused. */ export const BIT_IS_XTHD_CLEAR = 54;
/** Lottery guarantee reached. */ export const BIT_IS_KFZPBD = 55;
/** Unused. */ export const BIT_IS_VIP_JIJIN = 56;
/** Current film is a festival film. */ export const BIT_IS_FILMFEST_FILM = 57;
/** Unused. */ export const BIT_IS_KUAFU_ZPBD = 58;
/** Unused. */ export const BIT_FIRST_RECHARGE_FOUR = 59;
/** Unused. */ export const BIT_IS_MY_FILMFEST = 60;
/** Unused. */ export const BIT_IS_SHENZAO_FRIOM_HAOGAN = 61;
/** Unused. */ export const BIT_IS_NEW_MARKET = 62;
/** Unused. */ export const BIT_IS_INIT_TRUMP_CARD = 63;
/** Unused. */ export const BIT_IS_INIT_FIRST_JUBEN = 64;
/** Unused. */ export const BIT_IS_SEND_TRUMP_CARD = 65;
/** Unused. */ export const BIT_IS_FIRST_JUBEN_DAMAI = 66;
/** Quarter card taken today. */ export const BIT_IS_FIRST_JIKA = 67;
/** Product collected. */ export const BIT_IS_QIYE_GET_SHENGCHAN = 68;
/** Chairman greeted. */ export const BIT_IS_STOCK_WORSHIP = 69;
/** Flags. */ export const MAX_BIT = 320;

/** Free. */ export const TONGGAO_STATE_REST = 0;
/** Running. */ export const TONGGAO_STATE_START = 1;
/** Finished. */ export const TONGGAO_STATE_FINISH = 2;

/** One bullet. */ export const YXZX_BULLET_ONE = 1;
/** Ten bullets. */ export const YXZX_BULLET_TEN = 2;
/** Ordinary round. */ export const YXZX_TYPE_BASE = 1;
/** Advanced round. */ export const YXZX_TYPE_SENIOR = 2;

/** Server opening. */ export const SYSTEM_HD_TYPE_OPEN = 0;
/** Server merge. */ export const SYSTEM_HD_TYPE_MERGE = 1;

/** Investments. */ export const KB_TYPE_TOUZI = 0;
/** Dollars spent. */ export const KB_TYPE_MONEY = 1;
/** Diamonds spent. */ export const KB_TYPE_DIAMOND = 2;
/** Hits. */ export const KB_TYPE_DAMAI = 3;
/** Super hits. */ export const KB_TYPE_CAHOJIDAMAI = 4;
/** Anticipation. */ export const KB_TYPE_QIDAIZHI = 5;
/** Four stars. */ export const KB_TYPE_SIXING = 6;
/** Five stars. */ export const KB_TYPE_WUXING = 7;
/** Ninth kind. */ export const KB_TYPE_DAINLI = 8;
/** Last kind. */ export const KB_TYPE_MAX = 8;

/** Total recharge. */ export const ZTHD_TYPE_TOTAL_RECHARGE = 0;
/** Single recharge. */ export const ZTHD_TYPE_SINGLE_RECHARGE = 1;
/** Daily recharge. */ export const ZTHD_TYPE_DAILY_RECHARGE = 2;
/** Wheel. */ export const ZTHD_TYPE_DIAL = 3;
/** Script draws. */ export const ZTHD_TYPE_SCRIPT = 4;
/** Star draws. */ export const ZTHD_TYPE_CHOUKA = 5;
