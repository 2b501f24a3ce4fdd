import { item } from '../../../src/game/data/item';
import { listingTerms, meets, stageOf } from '../../../src/game/data/company/stockRules';
import { Template, type Row } from '../../../src/game/data/Template';
import { sendGoods } from '../people/letters';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { isAtFloor, keepNews, ledgerOf, OWN_PART, quote, writeStockLog, SHARES, showShares, stir } from './prices';
import { claim } from '../claims';
import type { Hooks } from '../hooks';
import { pay } from '../items';
import { catchUp } from './townTrading';

// A player's company on the market: it is listed, rises and falls by stages, and what its director does moves its price.

/** What the news says: rows of tb_qy_word. */
const news = { hit: 1, flop: 2, block: 6, risen: 12, fallen: 13, opened: 20 };

/** By how many percent a film of class 1, 2 … moves the price. */
const films = [-4, 0, 1, 3, 5, 8];
const NEW_BLOCK = 5;
/** A rise lifts it by so much, and pays as much of what the owner holds. */
const RISE = 5;

// ---- Stages -----------------------------------------------------------------------------------------------------------------

/** The dollars that a change of stage has left for a player, as they are paid out. */
function settle({ stock }: Player): number[] {
  const sum = stock.GetStockDiffMoney();
  stock.SetStockDiffMoney(0);
  return sum ? [item.dollars, sum] : [];
}

/** What the present stage brings, once, with the sum that waits. */
const takeReward = claim<{ id: number }, Row<'tb_qy_jingjichang'>>({
  row: ({ id }, { stock }) => (id === stock.GetStockId() ? stageOf(id) : null),
  ready: () => true,
  mark: { has: ({ stock }, { id }) => stock.GetStockClassFlag(id), set: ({ stock }, { id }) => stock.SetStockClassFlag(id, true) },
  reward: (player, { reward }) => [...settle(player), ...reward],
});

/** Takes what is owed for a change of grade, without a reward. */
const takeSettlement = claim<{ id: number }, Player>({
  row: (_request, player) => player,
  ready: () => true,
  mark: { has: ({ stock }) => !stock.GetStockDiffMoney(), set: () => {} },
  reward: settle,
});

/** Whether a company fulfils everything for its next stage. */
function isReady({ id, world, stock, data }: Player): boolean {
  const { condition, numerical } = stageOf(stock.GetStockId())!;
  const { totalMoney: worth, hold, totalCount } = quote(world, id)!;
  const reached = { worth, part: (100 * hold) / totalCount, block: data.GetCurJieQu(), rank: 0 };
  return !!stageOf(stock.GetStockId() + 1) && condition.every((kind, place) => meets(kind, numerical[place], reached));
}

/** Brings a company to the stage where it belongs. What was not taken of those that it leaves comes by letter. Says whether it has risen. */
function climb(player: Player, leave: () => number[] = () => []): boolean {
  const { stock } = player;
  const before = stock.GetStockId();
  const due: number[] = [];
  while (isReady(player)) {
    const stage = stageOf(stock.GetStockId())!;
    due.push(...(stock.GetStockClassFlag(stage.id) ? [] : stage.reward), ...leave());
    stock.SetStockClassFlag(stage.id, true);
    stock.SetStockId(stage.id + 1);
  }
  const { name, star } = stageOf(stock.GetStockId())!;
  sendGoods(player, '进阶奖励', `公司来到${name}${star}阶，一路上没领的奖励都给你送来啦。`, due);
  return stock.GetStockId() > before;
}

/** The chart of a stage begins with its first price. */
function open(player: Player): void {
  showShares(player);
  writeStockLog(player, 'StockLog', { id: news.opened });
}

function rise(player: Player): void {
  const { id, world, stock } = player;
  if (!stock.GetStockId()) return;
  const hasRisen = climb(player, () => {
    const { price, hold } = quote(world, id)!;
    const due = settle(player);
    stock.SetStockDiffMoney(Math.floor((price * hold * RISE) / 100));
    stock.SetStockOldPrice(price);
    return due;
  });
  if (!hasRisen) return;
  stir(world, id, RISE);
  open(player);
  writeStockLog(player, 'StockLog', { id: news.risen });
}

/** Who stands at the floor when the week ends falls a stage, and gets what that one still had for them. */
export function relegate(player: Player, at: number): void {
  const { id, world, stock } = player;
  const shares = quote(world, id, at);
  const stage = stock.GetStockId();
  if (!shares || stage <= 1 || !isAtFloor(world, shares, at)) return;
  const { name, star, reward } = stageOf(stage)!;
  sendGoods(player, '进阶奖励', `公司离开了${name}${star}阶，没来得及领的奖励给你送来啦。`, stock.GetStockClassFlag(stage) ? [] : reward);
  stock.SetStockClassFlag(stage, true);
  stock.SetStockOldPrice(shares.price);
  stock.SetStockId(stage - 1);
  open(player);
  writeStockLog(player, 'StockLog', { id: news.fallen });
}

// ---- The rules --------------------------------------------------------------------------------------------------------------

export const stocks: Rules = {
  /** Lists the player's company. */
  stock_creation(player) {
    const { data, stock, world, id } = player;
    const { isBuilt, isFar } = listingTerms(data);
    if (stock.GetStockId() || !isBuilt || !isFar) throw new Refusal();
    pay(player, Template.getConfigTempById(1).stock_cost);
    stock.SetStockId(1);
    stock.SetStockTotalCount(SHARES);
    stock.SetStockHold(SHARES * OWN_PART);
    stock.SetStockCirculate(SHARES * (1 - OWN_PART));
    climb(player);
    const { price } = quote(world, id)!;
    stock.SetStockMoney(price * SHARES * OWN_PART);
    stock.SetStockTotal(SHARES * OWN_PART);
    stock.SetStockOldPrice(price);
    Object.assign(ledgerOf(world, id), { film: world.seconds, seen: world.seconds, friday: price });
    open(player);
  },

  stock_reward: (player, request) => (request.typ ? takeReward : takeSettlement)(player, request),
};

export const stockHooks: Hooks = {
  enter(player) {
    keepNews(player);
    catchUp(player);
    showShares(player);
  },
  film({ id, world, stock }, { type }) {
    if (!stock.GetStockId()) return;
    ledgerOf(world, id).film = world.seconds;
    stir(world, id, films[type - 1], films[type - 1] < 0 ? news.flop : films[type - 1] ? news.hit : 0);
  },
  counted({ id, world }, deed) {
    if (deed === 'block') stir(world, id, NEW_BLOCK, news.block);
  },
  rounds: [
    {
      every: 60,
      visit(player) {
        catchUp(player);
        rise(player);
        showShares(player);
      },
    },
  ],
};
