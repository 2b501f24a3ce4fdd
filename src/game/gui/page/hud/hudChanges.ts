/*
 * Binds data slots of the server's objects to the parts of the main screen that show them. Two
 * tables say which slots lead to which redraw: one for the player, one for other objects, whose
 * rows name their object themselves. followChanges joins both and subscribes each slot through the
 * scope of the screen. A slot may stand in several rows, and then each of these rows redraws its
 * part: a new PLAYERDATA_INT_LEVEL leads to updatePlayerInfo and also to the red points. To make a
 * part follow another slot, it is enough to add the slot to its row.
 */
import type { GameApp } from '../../../../GameApp';
import type { BinLogStru } from '../../../../core/obj/BinLogStru';
import type { GuidObject } from '../../../../core/obj/GuidObject';
import { GLOBALCONFIG_INT_MERGE_FINISH_TIME } from '../../../object/GlobalConfigField';
import { GLOBALOBJECT_INT_BYTE0, GLOBALOBJECT_STR_STOCK_CELEBRITY } from '../../../object/GlobalObjectField';
import * as P from '../../../object/PlayerDataField';
import { STOCK_STR_STOCK_GRADE_RANK_AWARD, STOCK_STR_STOCK_RANK_AWARD } from '../../../object/StockField';
import type { HudMainPage } from './HudMainPage';

/**
 * The change is handed on for those who want to know what happened; of the rows below, only the
 * one with updateTarget uses it. It is optional, so a redraw must also cope without it.
 */
type Redraw = (hud: HudMainPage, change?: BinLogStru) => void;
/** A slot, or the first and the last of several that are told of together. */
type Slots = number | [first: number, last: number];
/**
 * One row of a table. Numbers and texts are subscribed by different calls, so a slot has to stand
 * in the list of its kind. A row may have either list or both; a list left out counts as empty.
 */
interface Change {
  /**
   * Runs for a change in any slot of the row and is not told which one by the row itself, so it
   * should draw its whole part anew.
   */
  run: Redraw;
  /**
   * Single slots and ranges may be mixed in one list. Both ends of a range belong to it.
   */
  numbers?: readonly Slots[];
  /**
   * Single slots only; ranges are not understood here, which is why neighbouring texts are written
   * out with row.
   */
  texts?: readonly number[];
}

/**
 * Takes the length first, then the start: row(3, 40) gives 40, 41, 42. The texts of the tours and
 * of the films use it with ten slots each.
 */
const row = (length: number, first: number): number[] => Array.from({ length }, (_, index) => first + index);
/**
 * The second argument says how many slots follow the first, not how many there are: from(40, 4)
 * gives [40, 44], which is five slots. Mind the difference from row. Ranges written by hand end on
 * the last slot as well, hence the "- 1" where the constant names the slot after it.
 */
const from = (first: number, more: number): Slots => [first, first + more];
/**
 * Shared by the long row of the player and by two rows of the other objects. It asks for all red
 * points together, whichever slot changed.
 */
const redPoints: Redraw = (hud) => hud.updataRedPoint();

/** What the screen draws anew when something of the player changes. */
// prettier-ignore
const ofPlayer: readonly Change[] = [
  { numbers: [P.PLAYERDATA_INT_LEVEL, P.PLAYERDATA_INT_UINT165], run: (hud) => hud.who.updatePlayerInfo() },
  { numbers: [P.PLAYERDATA_INT_BYTE0], run: (hud) => (hud.who.updatePlayerInfo(), hud.updataRedPoint()) },
  { texts: [P.PLAYERDATA_STR_NAME], run: (hud) => hud.who.updateName() },
  { numbers: [P.PLAYERDATA_INT_DOLLAR, P.PLAYERDATA_INT_DIAMOND, P.PLAYERDATA_INT_PRESTIGE], run: (hud) => hud.who.updataMoney() },
  { numbers: [P.PLAYERDATA_INT_UINT161], run: (hud) => hud.who.updateBlock() },
  { numbers: [P.PLAYERDATA_INT_UINT161, P.PLAYERDATA_INT_JI_FEN_VAL, P.PLAYERDATA_INT_MING_YU_VAL], run: (hud) => hud.town.stageTip() },
  { numbers: [P.PLAYERDATA_INT_UINT164, from(P.PLAYERDATA_INT_GATHER_STAR_ATTR, 4), from(P.PLAYERDATA_INT_DIRECTOR_ATTR, 4)], run: (hud) => hud.who.updateStarAbility() },
  { numbers: [from(P.PLAYERDATA_INT_JUBEN_COLLECT_BIT, 9)], run: (hud) => (hud.updataRedPoint(), hud.who.updateStarAbility()) },
  { numbers: [P.PLAYERDATA_INT_BYTE1, P.PLAYERDATA_INT_BYTE2], run: (hud) => hud.who.updataPai() },
  { numbers: [from(P.PLAYERDATA_INT_AD_LIMIT_COUNT, 2)], run: (hud) => (hud.updataRedPoint(), hud.town.XingTanTiShi()) },
  { numbers: [P.PLAYERDATA_INT_UINT160], run: (hud) => hud.town.XingTanTiShi() },
  { texts: [P.PLAYERDATA_STR_YXZX_RANK_REWARD], run: (hud) => hud.town.YouXiZhongXinTiShi() },
  { texts: row(10, P.PLAYERDATA_STR_TOUR_INFO), numbers: [P.PLAYERDATA_INT_BYTE16, P.PLAYERDATA_INT_BYTE17, P.PLAYERDATA_INT_BRANCH_POS, P.PLAYERDATA_INT_MARKET_ID, P.PLAYERDATA_INT_MARKET_AWARD_ID, from(P.PLAYERDATA_INT_MARKET_GET_BIT, 9)], run: (hud) => hud.town.marketPoint() },
  { texts: row(10, P.PLAYERDATA_STR_MOVIE_INFO), run: (hud) => hud.films.updataFilmShow() },
  { numbers: [P.PLAYERDATA_INT_XIE_ZUO_REN_WU], run: (hud) => hud.partner.updateCooperationUI() },
  { texts: [P.PLAYERDATA_STR_TEAM_TASK_INVITE_INFO], run: (hud) => hud.partner.updateCooperationRed() },
  { texts: [P.PLAYERDATA_STR_TARGET_INFO], numbers: [P.PLAYERDATA_INT_BYTE4, P.PLAYERDATA_INT_BYTE14], run: (hud, change) => hud.updateTarget(change) },
  { numbers: [P.PLAYERDATA_INT_BYTE12, P.PLAYERDATA_INT_BYTE4], run: (hud) => hud.events.initHaoLiState() },
  { texts: [P.PLAYERDATA_STR_KAN_JIA_INVITE], run: (hud) => hud.events.onTips() },
  { numbers: [P.PLAYERDATA_INT_JI_JIN_BIT], run: (hud) => hud.events.updateRightBtnsShow() },
  { numbers: [P.PLAYERDATA_INT_ZHU_XIAN_ID, from(P.PLAYERDATA_INT_ZHU_XIAN_VAL, 15)], run: (hud) => hud.quest.updataQuest() },
  { numbers: [P.PLAYERDATA_INT_MAX_TICKET], run: (hud) => hud.quest.updateSpecialQuest() },
  { numbers: [from(P.PLAYERDATA_INT_PLAYER_BIT, 1)], run: (hud) => hud.onPlayerBit() },
  { numbers: [P.PLAYERDATA_INT_FIRST_RECHARGE_BIT], run: (hud) => hud.events.updaeShouhcongUi() },
  {
    run: redPoints,
    numbers: [
      P.PLAYERDATA_INT_BYTE7, P.PLAYERDATA_INT_UINT169, P.PLAYERDATA_INT_REMAIN_INVITE_RECHARGE, P.PLAYERDATA_INT_LEVEL, P.PLAYERDATA_INT_MO_SHUI, P.PLAYERDATA_INT_VIP_AWARD_BIT,
      P.PLAYERDATA_INT_INVITE_FRIEND_BIT, P.PLAYERDATA_INT_C_X_RMB, P.PLAYERDATA_INT_C_X_RMB_BIT, P.PLAYERDATA_INT_C_X_DIAMOND_BIT, P.PLAYERDATA_INT_C_X_RMB_RECHARGE_BIT,
      P.PLAYERDATA_INT_SKILL_POS_LV, P.PLAYERDATA_INT_BYTE3, P.PLAYERDATA_INT_BOOK, P.PLAYERDATA_INT_FILM_CARD_TIME, P.PLAYERDATA_INT_AD_LIMIT_COUNT,
      P.PLAYERDATA_INT_AD_LIMIT_TIME, P.PLAYERDATA_INT_COATINGS, P.PLAYERDATA_INT_ZTHD_TOTAL_RECHARGE, P.PLAYERDATA_INT_ZTHD_TOTAL_RECHARGE_FLAG, P.PLAYERDATA_INT_ZTHD_SINGLE_RECHARGE_FLAG,
      P.PLAYERDATA_INT_UINT173, P.PLAYERDATA_INT_ZTHD_DIAL_FLAG, P.PLAYERDATA_INT_ZTHD_SCRIPT_FLAG, P.PLAYERDATA_INT_ZTHD_DAILY_RECHARGE, P.PLAYERDATA_INT_ZTHD_DAILY_RECHARGE_FLAG,
      P.PLAYERDATA_INT_KUA_FU_TOTAL_RECHARGE, P.PLAYERDATA_INT_KUA_FU_TOTAL_RECHARGE_FLAG, P.PLAYERDATA_INT_WYZS_FLAGS, P.PLAYERDATA_INT_BYTE21, P.PLAYERDATA_INT_QI_YE_SHENG_CHAN_EXP,
      P.PLAYERDATA_INT_PLAYER_BIT,
      from(P.PLAYERDATA_INT_CANGPIN_GROUP, 2), from(P.PLAYERDATA_INT_HAS_CANGPIN, 2),
      from(P.PLAYERDATA_INT_SEVEN_DAY_VAL, 29), from(P.PLAYERDATA_INT_SEVEN_DAY_BIT, 2), [P.PLAYERDATA_INT_DAY_QUEST_VAL, P.PLAYERDATA_INT_BYTE9 - 1],
      [P.PLAYERDATA_INT_CB_RANK_AWARD, P.PLAYERDATA_INT_INVITE_FRIEND_BIT - 1], [P.PLAYERDATA_INT_UINT170, P.PLAYERDATA_INT_KOU_BEI_COUNT],
      [P.PLAYERDATA_INT_GATHER_STAR_FLAG, P.PLAYERDATA_INT_ZHUAN_TI_ITEM_TIME], [P.PLAYERDATA_INT_QI_YE_BUILD_LEVEL, P.PLAYERDATA_INT_QI_YE_GUI_MO_FLAG],
    ],
    texts: [P.PLAYERDATA_STR_TODAY_WORLD_RANK_INFO, P.PLAYERDATA_STR_JI_TUAN_GUID],
  },
];

/** The same for the other objects of the server. */
const others: readonly (Change & { of: (app: GameApp) => GuidObject })[] = [
  { of: (app) => app.globalMgr.globalConfigObj, numbers: [GLOBALCONFIG_INT_MERGE_FINISH_TIME], run: (hud) => hud.who.updateName() },
  { of: (app) => app.globalMgr.globalObj, numbers: [GLOBALOBJECT_INT_BYTE0], texts: [GLOBALOBJECT_STR_STOCK_CELEBRITY], run: redPoints },
  { of: (app) => app.stockMgr, texts: [STOCK_STR_STOCK_RANK_AWARD, STOCK_STR_STOCK_GRADE_RANK_AWARD], run: redPoints },
];

/** Lets every corner of the screen follow what it shows. */
export function followChanges(hud: HudMainPage, app: GameApp): void {
  const { scope } = hud;
  // Gives the player's rows the same shape as the others, in copies, so that one loop serves both.
  // The player must exist by now.
  for (const { of, numbers = [], texts = [], run } of [...ofPlayer.map((change) => ({ ...change, of: () => app.player! })), ...others]) {
    // Looked up once for each row. The subscriptions stay with the object found here; if
    // app.player were replaced by another object, they would not move to it.
    const object = of(app);
    // One function for all slots of the row, which binds the screen and passes the change through.
    const redraw = (change?: BinLogStru): void => run(hud, change);
    for (const slots of numbers) {
      // A plain number is one slot; a pair is spread into its first and last slot for the call
      // that takes ranges.
      if (typeof slots === 'number') scope.slot(object, slots, redraw);
      else scope.slots(object, ...slots, redraw);
    }
    for (const slot of texts) scope.text(object, slot, redraw);
  }
}
