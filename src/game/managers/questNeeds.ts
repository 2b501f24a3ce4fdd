import type { GameApp } from '../../GameApp';
import { buildingRow, orderWaits } from '../data/company/companyRules';
import { item } from '../data/item';
import { pairsOf } from '../data/pairs';
import { fameMissing, MAX_FILM_NUM, pointsNeeded } from '../data/film/filmRules';
import { chainWaits, GIG_RUNS, GIGS, gigWaits, letterWaits, nextChain } from '../data/publicity/publicityRules';
import { questKinds as kinds } from '../data/quest/questRules';
import { adsLeft, FREE_DRAW } from '../data/shop/moneyRules';
import { levelCap } from '../data/star/starRules';
import { Template } from '../data/Template';
import { BAG_TYPE_CAILIAO, BAG_TYPE_PACK } from '../object/ItemField';

type Need = (app: GameApp) => boolean;

/** A scout can be sent for a ticket or for nothing: no quest asks for diamonds. */
const canDraw: Need = ({ itemMgr, player, isH5Platform }) =>
  itemMgr.getItemCount(BAG_TYPE_PACK, item.drawTicket) > 0 || (isH5Platform && adsLeft(FREE_DRAW, player!.GetAdLimitCount(FREE_DRAW - 1)) > 0);
const canSearch: Need = ({ directorMgr }) => ['ticket', 'free'].includes(directorMgr.nextSearch().way);

const isPlaying: Need = ({ player }) => Array.from({ length: GIGS }, (_, gig) => player!.GetTongGaoState(gig)).includes(GIG_RUNS);
/** A gig is done, or none runs and one can begin. */
const canPlay: Need = (app) =>
  gigWaits(app.player!, app.sync.serverTimeBys, isPlaying(app) ? 0 : app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigInvitation));

const building =
  (which: number): Need =>
  ({ player }) =>
    player!.checkBuildGradeUp(which);

/** Whether the player has what a quest needs now, by what it counts. What doesn't stand here can always be done. */
const needs: { readonly [kind: number]: Need | undefined } = {
  [kinds.TRAINING]: ({ starMgr }) => starMgr.starList.some((star) => starMgr.mayTrain(star)),
  [kinds.ADVANCEMENT]: ({ starMgr }) => starMgr.starList.some((star) => starMgr.starCanJinXiu(star) || starMgr.mayCatchUp(star)),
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
  [kinds.WAVES]: ({ marketMgr }) => marketMgr.canFightWave && marketMgr.winsWave(),
  [kinds.GIGS]: canPlay,
  [kinds.CONTESTS]: ({ marketMgr }) => marketMgr.checkCanGrab() || marketMgr.canDuel,
  [kinds.LETTERS]: ({ player, sync }) => letterWaits(player!, sync.serverTimeBys),
  [kinds.INVESTMENTS]: ({ player, sync }) => chainWaits(player!, sync.serverTimeBys),
  [kinds.PRODUCTION]: ({ player }) => orderWaits(player!) !== undefined,
  [kinds.TIER]: ({ filmMgr }) => filmMgr.isCanUp,
  [kinds.SPINS]: ({ activityMgr }) => activityMgr.isluckzhuan(),
  [kinds.DAILY_TASKS]: ({ activityMgr }) => activityMgr.isdayTask(),
};

/** What films bring, first of all. */
const MONEY_FIRST = '还差一点美金，';

/** Why not. Without a "~" at its end it goes on with what helps. */
type Reason = (app: GameApp) => string | undefined;

/** Something that the player lacks, and where it comes from. */
function wants(id: number): string {
  const { name, come } = Template.getItemTempById(id)!;
  return `还差${name}（${come.split('|').slice(0, 2).join('、')}）\n`;
}
const wantsBlock = ({ stageMgr }: GameApp, block: number): string => `要先升到${stageMgr.getBlockGearName(block)}，`;

const buildingLacks =
  (which: number): Reason =>
  (app) => {
    const next = buildingRow(which, app.player!.GetQiYeBuildLevel(which) + 1);
    if (!next) return undefined;
    if (next.dw_limt > app.player!.GetCurJieQu()) return wantsBlock(app, next.dw_limt);
    const lack = pairsOf(next.add_cost).find(([id, count]) => app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, id) < count);
    return lack && wants(lack[0]);
  };

/** What a director lacks to come further: ink, or else what the next grade asks for. */
const studyLacks: Reason = (app) => {
  const { player, directorMgr } = app;
  const grade = player!.GetDirectorStage();
  if (player!.GetYueLiLevel() !== directorMgr.getTotalLvInGrade(grade)) return wants(item.ink);
  const block = Template.data.tb_jiequ.find(({ direct_lv }) => direct_lv > grade)?.id ?? 0;
  return block > player!.GetCurJieQu() ? wantsBlock(app, block) : wants(item.letter);
};

/** Why nobody can be trained: the block allows no more, or the money is for the next film. */
const trainingLacks: Reason = (app) => {
  const { player, starMgr } = app;
  const block = player!.GetCurJieQu();
  if (starMgr.starList.some((star) => starMgr.starCanTrain(star))) return '留点钱拍下一部电影吧~';
  const isOver = starMgr.starList.every(({ starLv }) => starLv >= levelCap(block));
  return isOver && levelCap(block + 1) ? wantsBlock(app, block + 1) : undefined;
};

/** Why nobody can study who has the materials for it: the block allows no such level, or the lessons for it are too dear. */
const studiesLack: Reason = (app) => {
  const { player, starMgr } = app;
  const levels = starMgr.starList.map((star) => starMgr.levelForStudies(star)).filter(Boolean);
  if (!levels.length) return undefined;
  const block = Template.data.tb_jiequ.find(({ id }) => levelCap(id) >= Math.min(...levels))?.id ?? 0;
  return block > player!.GetCurJieQu() ? wantsBlock(app, block) : MONEY_FIRST;
};

/** Why no cinema chain takes money now. */
const investmentsLack: Reason = (app) => {
  const player = app.player!;
  const chain = nextChain(player.GetXcbYxShouGouId());
  if (!chain) return '所有院线都是你的啦~';
  if (chain.dw_limit > player.GetCurJieQu()) return wantsBlock(app, chain.dw_limit);
  if (player.GetXcbYxExp() >= chain.invest_limit) return '院线老板还想再谈谈，钻石够了再来~';
  return player.GetXcbYxTouZi() ? undefined : '投资次数用完啦，';
};

/** What the next block asks for: films bring both. */
const tierLacks: Reason = ({ player }) => {
  const block = player!.GetCurJieQu();
  const points = pointsNeeded(block) - player!.GetJiFenVal();
  return points > 0 ? `街区积分还差${points}，` : `名誉还差${fameMissing(block, player!.GetMingYuVal())}，拍出超卖的电影就会涨~`;
};

/** Films bring none, but the tasks that they are part of do. */
const NO_TICKET = '星探券用完啦，拍电影、完成活动室的任务就能拿~';
/** Why it can't be done now, where one thing is to blame. */
const reasons: { readonly [kind: number]: Reason | undefined } = {
  [kinds.TRAINING]: trainingLacks,
  [kinds.ADVANCEMENT]: studiesLack,
  [kinds.DRAWS]: () => NO_TICKET,
  [kinds.STARS]: () => NO_TICKET,
  [kinds.LIKABILITY]: () => '还差明星的合同，多请几次星探就有机会~',
  [kinds.EXPERIENCE]: studyLacks,
  [kinds.READING]: (app) => (app.directorMgr.needsGrade ? studyLacks(app) : wants(item.inspiration)),
  [kinds.SEARCHES]: () => wants(item.searchTicket),
  [kinds.SCRIPTS]: () => wants(item.searchTicket),
  [kinds.SPINS]: () => wants(item.luckyCoin),
  [kinds.OFFICE]: buildingLacks(0),
  [kinds.ARTISTS]: buildingLacks(1),
  [kinds.DIRECTORS]: buildingLacks(2),
  [kinds.MARKET]: buildingLacks(3),
  [kinds.PUBLICITY]: buildingLacks(4),
  [kinds.WAVES]: (app) => {
    const wave = Template.getGuanqiaTempById(app.player!.GetMarketId());
    const block = Template.getCityTempById(wave?.id_city ?? 0)?.limit ?? 0;
    if (block > app.player!.GetCurJieQu()) return wantsBlock(app, block);
    if (!app.marketMgr.canFightWave) return wants(item.marketTicket);
    return app.marketMgr.winsWave(Infinity) ? MONEY_FIRST : '明星还不够强，先拍电影攒钱训练吧~';
  },
  [kinds.GIGS]: (app) => (isPlaying(app) ? '明星们正在赶通告，' : wants(item.gigInvitation)),
  [kinds.DAILY_TASKS]: () => '还没有做完的每日任务，',
  [kinds.CONTESTS]: ({ marketMgr }) => (marketMgr.tickets ? '现在没有场馆可争，也不能对决，' : wants(item.marketTicket)),
  [kinds.LETTERS]: () => '公文都处理完啦，',
  [kinds.INVESTMENTS]: investmentsLack,
  [kinds.PRODUCTION]: () => '今天的订单完成啦，明天再来~',
  [kinds.TIER]: tierLacks,
};
/** What films bring. */
const FILM_FIRST = '还差一点材料或美金，';

/** Films help with nearly everything, as long as a cinema has room for another one. */
function help({ filmMgr, sync }: GameApp): string {
  const running = filmMgr.showFilmInfo.filter(({ info }) => info.time > sync.serverTimeBys).length;
  return running < MAX_FILM_NUM ? '去拍部电影吧~' : '晚点再来~';
}

/** What a player hears who can't do now what quests of a kind count; nothing when they can. */
export function lackFor(kind: number, app: GameApp): string | undefined {
  const canDo = needs[kind];
  if (!canDo || canDo(app)) return undefined;
  const why = reasons[kind]?.(app) ?? FILM_FIRST;
  return why.endsWith('~') ? why : why + help(app);
}
