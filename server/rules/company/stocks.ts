import { item } from '../../../src/game/data/item';
import { meets, stageOf } from '../../../src/game/data/company/stockRules';
import { Template, type Row } from '../../../src/game/data/Template';
import { since } from '../../calendar';
import { post } from '../people/letters';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { BOUGHT, ledgerOf, OWN_PART, quote, report, SHARES, showShares, SOLD, somebody, stir } from './prices';
import { claim } from '../claims';
import type { Hooks } from '../hooks';
import { pay } from '../items';
import { catchUp, TRADE } from './townTrading';

// A player's company on the market: it is listed, rises and falls by stages, and what its director does moves its price.

/** What the news says: rows of tb_qy_word. */
const news = { hit: 1, flop: 2, block: 6, risen: 12, fallen: 13 };

/** By how many percent a film of class 1, 2 … moves the price. */
const films = [-4, 0, 1, 3, 5, 8];
const NEW_BLOCK = 5;
/** A rise lifts it by so much, and pays as much of what the owner holds. */
const RISE = 5;
/** Seconds from one rise to the next. */
const REST = 6 * 3600;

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

/** That sum alone. */
const takeSettlement = claim<{ id: number }, Player>({
  row: (_request, player) => player,
  ready: () => true,
  mark: { has: ({ stock }) => !stock.GetStockDiffMoney(), set: () => {} },
  reward: settle,
});

/** A company that fulfils everything rises. What was not taken of the stage before comes by letter. */
function rise(player: Player): void {
  const { id, world, stock, data } = player;
  const shares = quote(world, id);
  const ledger = ledgerOf(world, id);
  const stage = stageOf(stock.GetStockId());
  if (!shares || !stage || !stageOf(stage.id + 1) || since(world, ledger.rose + REST, REST) < 0) return;
  const reached = { worth: shares.totalMoney, part: (100 * shares.hold) / shares.totalCount, block: data.GetCurJieQu(), rank: 0 };
  if (!stage.condition.every((kind, place) => meets(kind, stage.numerical[place], reached))) return;
  const due = [...settle(player), ...(stock.GetStockClassFlag(stage.id) ? [] : stage.reward)];
  if (due.length) post(player, { title: '进阶奖励', text: `${stage.name}${stage.star}阶的奖励还没有领取，已经为你送来。`, goods: due });
  stock.SetStockClassFlag(stage.id, true);
  stock.SetStockDiffMoney(Math.floor((shares.price * shares.hold * RISE) / 100));
  stock.SetStockOldPrice(shares.price);
  stock.SetStockId(stage.id + 1);
  ledger.rose = world.seconds;
  // Its chart begins anew, with whoever buys now.
  stir(world, id, RISE, BOUGHT, somebody(world, id, world.seconds));
  report(player, 'StockLog', { id: news.risen });
}

/** Who stands at the floor when the week ends falls a stage. */
export function relegate(player: Player, at: number): void {
  const { id, world, stock } = player;
  const shares = quote(world, id, at);
  const stage = stock.GetStockId();
  if (!shares || stage <= 1 || shares.price > stageOf(stage)!.min_price) return;
  stock.SetStockOldPrice(shares.price);
  stock.SetStockId(stage - 1);
  showShares(player);
  const price = stock.GetStockPrice();
  report(player, 'StockLog', { id: price < shares.price ? SOLD : BOUGHT, diff: price - shares.price, ...somebody(world, id, at) });
  report(player, 'StockLog', { id: news.fallen });
}

// ---- The rules --------------------------------------------------------------------------------------------------------------

export const stocks: Rules = {
  /** Lists the player's company. */
  stock_creation(player) {
    const { data, stock, world, id } = player;
    const {
      stock_factor: [building, block],
      stock_cost,
    } = Template.getConfigTempById(1);
    const needed = Template.getQy_jiansheTempById(building)!;
    if (stock.GetStockId() || data.GetQiYeBuildLevel(needed.type) < needed.level || data.GetCurJieQu() < block) throw new Refusal();
    pay(player, stock_cost);
    stock.SetStockId(1);
    stock.SetStockTotalCount(SHARES);
    stock.SetStockHold(SHARES * OWN_PART);
    stock.SetStockCirculate(SHARES * (1 - OWN_PART));
    const { price } = quote(world, id)!;
    stock.SetStockMoney(price * SHARES * OWN_PART);
    stock.SetStockTotal(SHARES * OWN_PART);
    stock.SetStockOldPrice(price);
    Object.assign(ledgerOf(world, id), { film: world.seconds, seen: world.seconds, friday: price });
    showShares(player);
    // The first point of the chart.
    const diff = price - quote(world, id, world.seconds - TRADE)!.price;
    report(player, 'StockLog', { id: diff < 0 ? SOLD : BOUGHT, diff, ...somebody(world, id, world.seconds) });
  },

  stock_reward: (player, request) => (request.typ ? takeReward : takeSettlement)(player, request),
};

export const stockHooks: Hooks = {
  enter(player) {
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
