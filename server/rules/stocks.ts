import { BuildAttrKind, companyBonus } from '../../src/game/data/companyRules';
import type { StockCelebrityInfo } from '../../src/game/data/companyRecords';
import { item } from '../../src/game/data/item';
import { readRecord } from '../../src/game/data/readRecord';
import {
  extraPurchases, isAtLimit, isFree, isTooFew, meets, purchase, purchases, pushTerms, pushTo, SALE_FEE, saleRange, stageOf, type Push, type Trader,
} from '../../src/game/data/stockRules';
import { Template, type Row } from '../../src/game/data/Template';
import { MAX_OTHEN_STOCK } from '../../src/game/object/slots/stock';
import { Operation_Fields } from '../../src/hanlder/Operation_Fields';
import { PRICE_PUSHED, SHARES_SEEN } from '../../src/hanlder/results';
import { lot } from '../../src/utils/lot';
import { beginOfDay, DAY, gameDay } from '../calendar';
import { post } from '../letters';
import type { Player } from '../Player';
import { Refusal } from '../Refusal';
import type { Rules } from '../Rules';
import { BOUGHT, isMoodAtLimit, ledgerOf, moodOf, newsOf, OWN_PART, quote, report, SHARES, showShares, SOLD, somebody, stir, VISIBLE, type Quote } from '../stocks';
import type { World } from '../World';
import { claim } from './claims';
import type { Hooks } from './hooks';
import { give, pay } from './items';

// How directors trade in companies, and push their prices. What a company is worth follows from `../stocks`.

const { OPRATE_QIYE, OPRATE_QIYE_TRADER_FAILED, OPRATE_QIYE_CIRCULATE, OPRATE_QIYE_OWN } = Operation_Fields;
const BUY = 0;
const LONG = 0;

/** What the news says: rows of tb_qy_word. */
const news = {
  hit: 1, flop: 2, block: 6, pushedOwn: 9, longFrom: 10, shortFrom: 11, risen: 12, fallen: 13, bought: 14, sold: 15, shareholder: 16, left: 17, pushedUp: 18, pushedDown: 19,
};

/** By how many percent a film of class 1, 2 … moves the price. */
const films = [-4, 0, 1, 3, 5, 8];
const NEW_BLOCK = 5;
/** Shares that change hands move it by a part of what they are of all. */
const TRADED = 1 / 3;
/** A rise lifts it by so much, and pays as much of what the owner holds. */
const RISE = 5;
/** Seconds from one rise to the next. */
const REST = 6 * 3600;

/** Somebody of the town trades in each span of time, a little earlier or later. */
const TRADE = 75 * 60;
const EARLIER = 0.2;
/** As many trades are told after an absence. */
const MISSED = 8;
/** A position that somebody takes moves a price by so many percent. */
const POSITION = 1.5;

// ---- Who trades -------------------------------------------------------------------------------------------------------------

export const chairmanOf = (world: World): string => readRecord<StockCelebrityInfo>(world.object('globalobject', 'global').GetStockCelebrity(0))?.guid ?? '';

function traderOf({ id, data, stock, world }: Player): Trader {
  const chairman = chairmanOf(world);
  const group = data.GetJiTuanGuid();
  return {
    stock,
    vip: data.GetVip(),
    isChairman: chairman === id,
    withChairman: !!group && !!chairman && world.find(chairman)?.data.GetJiTuanGuid() === group,
    bonus: companyBonus(data, BuildAttrKind.POSITIONS),
  };
}

/** A company that the player may trade with. */
function companyFor(player: Player, guid: string): Quote {
  const { stock, world, id } = player;
  const shares = quote(world, guid);
  if (!shares || !stock.GetStockId() || (guid !== id && stock.GetStockId() < Template.getConfigTempById(1).stock_open)) throw new Refusal();
  return { ...shares, count: guid === id ? stock.GetStockHold() : heldOf(player, guid) };
}

// ---- What they hold ---------------------------------------------------------------------------------------------------------

const placeOf = ({ stock }: Player, guid: string): number => Array.from({ length: MAX_OTHEN_STOCK }, (_, place) => place).findIndex((place) => stock.GetStockOtherGuid(place) === guid);

function heldOf(player: Player, guid: string): number {
  const place = placeOf(player, guid);
  return place < 0 ? 0 : player.stock.GetStockOtherCount(place);
}

/** Gives or takes shares of a company, at a price for each. What was paid for those that are left stays as it was on average. */
function hold(player: Player, { person: { guid } }: Quote, change: number, price: number): void {
  const { stock, id } = player;
  const after = (count: number, money: number, total: number): [count: number, money: number, total: number] => {
    const left = count + change;
    if (change > 0) return [left, money + change * price, total + change];
    return [left, total ? (money * left) / count : 0, total ? (total * left) / count : 0];
  };
  if (guid === id) {
    const [count, money, total] = after(stock.GetStockHold(), stock.GetStockMoney(), stock.GetStockTotal());
    stock.SetStockHold(count);
    stock.SetStockMoney(money);
    stock.SetStockTotal(total);
    return;
  }
  const known = placeOf(player, guid);
  const place = known < 0 ? placeOf(player, '') : known;
  if (place < 0) throw new Refusal();
  const [count, money, total] = after(stock.GetStockOtherCount(place), stock.GetStockOtherMoney(place), stock.GetStockOtherTotal(place));
  stock.SetStockOtherGuid(place, count ? guid : '');
  stock.SetStockOtherCount(place, count);
  stock.SetStockOtherMoney(place, money);
  stock.SetStockOtherTotal(place, total);
  if (!count) stock.SetStockOtherId(place, 0);
}

/** Brings shares to the market, or takes them from it; new ones are issued. */
function release(world: World, { person: { guid, made } }: Quote, free: number, issued = 0): void {
  if (made) {
    const ledger = ledgerOf(world, guid);
    ledger.free += free;
    ledger.total += issued;
    return;
  }
  const { stock } = world.find(guid)!;
  stock.SetStockCirculate(stock.GetStockCirculate() + free);
  stock.SetStockTotalCount(stock.GetStockTotalCount() + issued);
}

// ---- Buying and selling -----------------------------------------------------------------------------------------------------

function buy(player: Player, guid: string, wanted: number): void {
  const { stock, world, id } = player;
  const shares = companyFor(player, guid);
  const trader = traderOf(player);
  const isOwn = guid === id;
  const own = stageOf(stock.GetStockId())!;
  if (!isOwn) {
    const holdings = Array.from({ length: MAX_OTHEN_STOCK }, (_, place) => stock.GetStockOtherGuid(place)).filter((held) => held).length;
    if ((!shares.count && holdings + 1 >= own.myseself_stock) || own.grade < stageOf(shares.tempID)!.grade) throw new Refusal();
  }
  const [used, allowed] = purchases(trader, isOwn);
  if (used >= allowed) throw new Refusal();
  if (!shares.circulateCount) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_CIRCULATE);
  const count = Math.min(wanted, purchase(shares, isOwn));
  if (count < 1) throw new Refusal();
  if (!isFree(trader, isOwn)) pay(player, [item.dollars, Math.ceil(count * shares.price)]);
  hold(player, shares, count, shares.price);
  release(world, shares, -count);
  if (isOwn) stock.SetStockBuyCount(used + 1);
  else stock.SetStockBuyOtherCount(used + 1);
  change(player, shares, count);
}

function sell(player: Player, guid: string, wanted: number): void {
  const { world, id } = player;
  const shares = companyFor(player, guid);
  const isOwn = guid === id;
  if (isTooFew(shares)) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_OWN);
  const [least, most] = saleRange(shares, isOwn);
  if (!most) throw new Refusal();
  const some = Math.max(least, Math.min(wanted, most));
  // What would be left could never be sold, and would keep its place.
  const count = !isOwn && isTooFew({ ...shares, count: shares.count - some }) ? shares.count : some;
  give(player, [item.dollars, Math.floor(count * shares.price * (1 - SALE_FEE))]);
  hold(player, shares, -count, 0);
  release(world, shares, count);
  change(player, shares, -count);
}

/** Shares have changed hands: the price goes after them, and both sides read of it. */
function change(player: Player, { person: { guid, made }, price, totalCount, count: before }: Quote, change: number): void {
  const { id, world, data } = player;
  const count = Math.abs(change);
  const percent = ((100 * change) / totalCount) * TRADED;
  const who = { p_name: data.GetName(), p_head: data.GetHead(), guid: id, count };
  const isOwn = guid === id;
  stir(world, guid, percent, isOwn ? 0 : change > 0 ? BOUGHT : SOLD, who);
  const owner = isOwn || made ? undefined : world.find(guid);
  if (owner && !before) report(owner, 'StockLog', { id: news.shareholder, ...who });
  if (owner && before + change === 0) report(owner, 'StockLog', { id: news.left, ...who });
  report(player, 'StockLog', { id: change > 0 ? news.bought : news.sold, price, count });
  showShares(player);
}

// ---- Long and short ---------------------------------------------------------------------------------------------------------

function push(player: Player, guid: string, kind: Push): void {
  const { stock, world, id, data } = player;
  const shares = companyFor(player, guid);
  const trader = traderOf(player);
  const { isOver, cost } = pushTerms(trader, kind);
  const up = kind !== 'short';
  if (isOver) throw new Refusal();
  if (isAtLimit(shares, kind) || isMoodAtLimit(world, guid, up)) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_TRADER_FAILED);
  pay(player, cost);
  const { price, count } = pushTo(trader, shares, kind, shares.person.vip);
  release(world, shares, count, count);
  stir(world, guid, 100 * (price / shares.price - 1) * (1 + moodOf(ledgerOf(world, guid), world.seconds) / 100));
  const reached = quote(world, guid)!.price;
  // A company may be worth far more than its stage allows: then its price does not feel the push, and nobody pays for it.
  if (Math.abs(reached - shares.price) < VISIBLE) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_TRADER_FAILED);
  const line = { price: reached, diff: reached - shares.price, count };
  if (kind === 'own') {
    stock.SetStockTraderCount(stock.GetStockTraderCount() + 1);
    tellBoth(player, up, { ...line, id: news.pushedOwn, guid: id, p_name: data.GetName(), p_head: data.GetHead() });
  } else {
    if (up) stock.SetStockTraderOtherCount(stock.GetStockTraderOtherCount() + 1);
    else stock.SetStockTraderOtherEmptyCount(stock.GetStockTraderOtherEmptyCount() + 1);
    const { made, name, head } = shares.person;
    report(player, up ? 'StockGoingLong' : 'StockShortSelling', { ...line, id: up ? news.pushedUp : news.pushedDown, f_name: name, guid, p_head: head });
    if (!made) tellBoth(world.find(guid)!, up, { ...line, id: up ? news.longFrom : news.shortFrom, guid: id, p_name: data.GetName(), p_head: data.GetHead() });
  }
  showShares(player);
}

/** Somebody has pushed the price of a player's company: it stands in the news, and among the longs or the shorts. */
function tellBoth(player: Player, up: boolean, line: Parameters<typeof report>[2]): void {
  report(player, 'StockLog', line);
  report(player, up ? 'StockGoingLong' : 'StockShortSelling', line);
}

/** Tells a player everything about a company. */
function answerQuery(player: Player, guid: string): void {
  const shares = quote(player.world, guid);
  if (!shares) throw new Refusal();
  const { person: { head, name, vip }, tempID: id, price, circulateCount: circulate, hold, totalCount: total, totalMoney: market } = shares;
  const logs = newsOf(player.world, shares);
  const newest = logs.reduce((last, { time }, place) => (time > logs[last].time ? place : last), 0);
  player.tell(SHARES_SEEN, { guid, head, name, id, price, circulate, hold, total, market, vip, logs, log_index: newest + 1 }, { guid });
}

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
  if (!shares || !stage || !stageOf(stage.id + 1) || world.seconds < ledger.rose + REST) return;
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

// ---- The town trades --------------------------------------------------------------------------------------------------------

/** What the town has done with a player's shares since somebody last looked. */
function catchUp(player: Player): void {
  const { id, world, stock } = player;
  if (!stock.GetStockId()) return;
  const now = world.seconds;
  const ledger = ledgerOf(world, id);
  const from = Math.min(now, Math.max(ledger.seen, now - DAY));
  ledger.seen = now;
  const isDue = (at: number): boolean => at > from && at <= now;
  const positions = [gameDay(world, from), gameDay(world, now)]
    .filter((day, place, days) => days.indexOf(day) === place)
    .flatMap((day) => [0, 1].filter((place) => !place || lot('position', id, day) < 0.5).map((place) => Math.floor(beginOfDay(world, day) + lot('position', id, day, place) * DAY)))
    .filter(isDue)
    .map((at) => ({ at, run: () => position(player, at) }));
  const spans = Array.from({ length: Math.ceil(DAY / TRADE) + 1 }, (_, back) => Math.floor(now / TRADE) - back);
  const trades = spans
    .map((span) => Math.floor((span + EARLIER * lot('trade', id, span)) * TRADE))
    .filter(isDue)
    .slice(0, MISSED)
    .map((at) => ({ at, run: () => trade(player, at) }));
  for (const { run } of [...positions, ...trades].sort((one, other) => one.at - other.at)) run();
}

/** Somebody buys or sells: the line says what the price has done since the last one. */
function trade(player: Player, at: number): void {
  const { id, world } = player;
  const price = quote(world, id, at)!.price;
  const lines = newsOf(world, quote(world, id)!).filter((line) => Template.getQy_wordTempById(line.id)?.class === 0);
  const last = lines.sort((one, other) => one.time - other.time).at(-1);
  const diff = last ? price - last.price : 0;
  if (Math.abs(diff) < VISIBLE) return;
  report(player, 'StockLog', { id: diff < 0 ? SOLD : BOUGHT, diff, price, time: at, ...somebody(world, id, at) });
}

/** Somebody takes a position: two longs for a short. */
function position(player: Player, at: number): void {
  const { id, world } = player;
  const up = lot('side', id, at) < 2 / 3;
  const before = quote(world, id, at)!.price;
  stir(world, id, up ? POSITION : -POSITION, 0, {}, at);
  const { price } = quote(world, id, at)!;
  if (Math.abs(price - before) < VISIBLE) return;
  tellBoth(player, up, { id: up ? news.longFrom : news.shortFrom, diff: price - before, price, time: at, ...somebody(world, id, at) });
}

// ---- The rules --------------------------------------------------------------------------------------------------------------

export const stocks: Rules = {
  /** Lists the player's company. */
  stock_creation(player) {
    const { data, stock, world, id } = player;
    const { stock_factor: [building, block], stock_cost } = Template.getConfigTempById(1);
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

  stock_operate_self(player, { typ, count }) {
    if (typ === BUY) buy(player, player.id, count);
    else sell(player, player.id, count);
  },

  stock_operate_other(player, { guid, typ, count }) {
    if (guid === player.id) throw new Refusal();
    if (typ === BUY) buy(player, guid, count);
    else sell(player, guid, count);
  },

  stock_trader(player) {
    push(player, player.id, 'own');
    player.tell(PRICE_PUSHED);
  },

  /** The company's new state says that it was done. */
  stock_trader_other(player, { guid, typ }) {
    if (guid === player.id) throw new Refusal();
    push(player, guid, typ === LONG ? 'long' : 'short');
    answerQuery(player, guid);
  },

  stock_query(player, { guid }) {
    answerQuery(player, guid);
  },

  /** One more purchase for today: of others' shares (1), or of one's own (2). */
  stock_buy(player, { typ }) {
    const { data, stock } = player;
    if (typ !== 1 && typ !== 2) throw new Refusal();
    const isOwn = typ === 2;
    const bought = isOwn ? stock.GetStockAddBuyCount() : stock.GetStockAddBuyOtherCount();
    const price = extraPurchases(data.GetVip(), isOwn)[bought];
    if (!price || !stock.GetStockId()) throw new Refusal();
    pay(player, [item.diamonds, price]);
    if (isOwn) stock.SetStockAddBuyCount(bought + 1);
    else stock.SetStockAddBuyOtherCount(bought + 1);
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
  beats: [
    {
      every: 60,
      run(world) {
        for (const { player } of world.sessions) {
          if (!player) continue;
          catchUp(player);
          rise(player);
          showShares(player);
        }
      },
    },
  ],
  turns: [
    {
      hour: 21,
      begin({ stock }) {
        stock.SetStockBuyCount(0);
        stock.SetStockTraderCount(0);
        stock.SetStockTraderOtherCount(0);
        stock.SetStockTraderOtherEmptyCount(0);
        stock.SetStockBuyOtherCount(0);
        stock.SetStockAddBuyCount(0);
        stock.SetStockAddBuyOtherCount(0);
      },
    },
  ],
};
