import type { GameApp } from '../../GameApp';
import { item } from '../data/item';
import { chainWaits, GIG_RUNS, GIGS, gigWaits, letterWaits } from '../data/publicity/publicityRules';
import { questKinds as kinds } from '../data/quest/questRules';
import { systems } from '../data/systemRules';
import { Template } from '../data/Template';
import { BAG_TYPE_CAILIAO, BAG_TYPE_PACK } from '../object/ItemField';
import { BIT_IS_QIYE_GET_SHENGCHAN } from '../object/PlayerDataField';

type Need = (app: GameApp) => boolean;

/** A scout can be sent: for a ticket, or for diamonds. */
const canDraw: Need = ({ itemMgr, player }) =>
  itemMgr.getItemCount(BAG_TYPE_PACK, item.drawTicket) > 0 || player!.GetDiamond() >= Template.getConfigTempById(1).lottery[0];
const canSearch: Need = ({ directorMgr }) => ['ticket', 'free'].includes(directorMgr.nextSearch().way);

/** A gig is done, or none runs and one can begin. */
const canPlay: Need = ({ player, sync, itemMgr }) => {
  const runs = Array.from({ length: GIGS }, (_, gig) => player!.GetTongGaoState(gig)).includes(GIG_RUNS);
  return gigWaits(player!, sync.serverTimeBys, runs ? 0 : itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigInvitation));
};

const building =
  (which: number): Need =>
  ({ player }) =>
    player!.checkBuildGradeUp(which);

/** Whether the player has what a quest needs now, by what it counts. What doesn't stand here can always be done. */
const needs: { readonly [kind: number]: Need | undefined } = {
  [kinds.TRAINING]: ({ starMgr }) => starMgr.starList.some((star) => starMgr.mayTrain(star)),
  [kinds.ADVANCEMENT]: ({ starMgr }) => starMgr.starList.some((star) => starMgr.starCanJinXiu(star)),
  [kinds.LIKABILITY]: ({ starMgr }) => starMgr.starList.some((star) => starMgr.starCanShenZao(star)),
  [kinds.DRAWS]: canDraw,
  [kinds.STARS]: canDraw,
  [kinds.EXPERIENCE]: ({ directorMgr }) => directorMgr.isCanYueLi(),
  [kinds.READING]: ({ directorMgr }) => (directorMgr.needsGrade ? directorMgr.isCanYueLi() : directorMgr.isCanXiuyang() || directorMgr.hasRead),
  [kinds.SEARCHES]: canSearch,
  [kinds.SCRIPTS]: canSearch,
  [kinds.OFFICE]: building(0),
  [kinds.ARTISTS]: building(1),
  [kinds.DIRECTORS]: building(2),
  [kinds.MARKET]: building(3),
  [kinds.PUBLICITY]: building(4),
  [kinds.WAVES]: ({ marketMgr }) => marketMgr.canFightWave,
  [kinds.GIGS]: canPlay,
  [kinds.CONTESTS]: ({ marketMgr, guideMgr }) => marketMgr.checkCanGrab() || guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_WPDJ),
  [kinds.LETTERS]: ({ player, sync }) => letterWaits(player!, sync.serverTimeBys),
  [kinds.INVESTMENTS]: ({ player, sync }) => chainWaits(player!, sync.serverTimeBys),
  [kinds.PRODUCTION]: ({ player }) => !player!.GetPlayerBit(BIT_IS_QIYE_GET_SHENGCHAN) && player!.GetQiYeCount() < player!.getMaxKSC(),
  [kinds.SPINS]: ({ activityMgr }) => activityMgr.isluckzhuan(),
};

/** Films bring none, but the tasks that they are part of do. */
const NO_TICKET = '星探券用完啦，拍电影、完成活动室的任务就能拿~';
/** What comes back with time. */
const later: { readonly [kind: number]: string | undefined } = {
  [kinds.DRAWS]: NO_TICKET,
  [kinds.STARS]: NO_TICKET,
  [kinds.GIGS]: '通告还在进行中，先拍部电影吧~',
  [kinds.CONTESTS]: '现在没有场馆可争，先拍部电影，晚点再来~',
  [kinds.LETTERS]: '公文都处理完啦，晚点再来~',
  [kinds.INVESTMENTS]: '现在还不能投资院线，先拍部电影，晚点再来~',
  [kinds.PRODUCTION]: '今天的订单完成啦，明天再来~',
};
/** What films bring. */
const FILM_FIRST = '还差一点材料或美金，先拍部电影吧~';

/** What a player hears who can't do now what quests of a kind count; nothing when they can. */
export const lackFor = (kind: number, app: GameApp): string | undefined => (needs[kind]?.(app) === false ? (later[kind] ?? FILM_FIRST) : undefined);
