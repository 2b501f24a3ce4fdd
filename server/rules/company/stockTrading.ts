/*
 * Lets directors trade shares and push prices, each time starting from a fresh quote of the
 * company. A trade first settles the money, then the holding, then the shares free on the market,
 * and last the price and the news. Shares thus only change places, and their total stays the same.
 * A push pays first and looks at the price afterwards, and is refused if the price did not move as
 * reckoned. Players keep their numbers in their own stock data, made-up people theirs in a ledger.
 * The daily counters start again with the turn at hour 21.
 */
import { BuildAttrKind, companyBonus } from '../../../src/game/data/company/companyRules';
import type { StockCelebrityInfo, StockNoticeInfo } from '../../../src/game/data/company/companyRecords';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import {
  extraPurchases,
  isAtLimit,
  isFreePurchase,
  isTooFew,
  purchase,
  purchases,
  pushTerms,
  pushTo,
  SALE_FEE,
  saleOf,
  stageOf,
  type PricePush,
  type Trader,
} from '../../../src/game/data/company/stockRules';
import { Template } from '../../../src/game/data/Template';
import { MAX_OTHEN_STOCK } from '../../../src/game/object/slots/stock';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { PRICE_PUSHED, SHARES_SEEN } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { BOUGHT_NEWS, bringTo, isMoodAtLimit, ledgerOf, newsOf, quote, writeStockLog, showShares, SOLD_NEWS, VISIBLE, type Quote } from './prices';
import type { World } from '../../World';
import { isWith } from '../groups/membership';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';

// How directors trade in companies, and push their prices up or down. What a company is worth follows from `../stocks`.

const { OPRATE_QIYE, OPRATE_QIYE_TRADER_FAILED, OPRATE_QIYE_CIRCULATE, OPRATE_QIYE_OWN } = Operation_Fields;
/**
 * As `typ` in a trade, 0 buys and whatever else arrives sells.
 */
const BUY = 0;
/**
 * The same for a push on somebody else's company: 0 pushes up, whatever else arrives pushes down.
 */
const LONG = 0;

/** What the news says: rows of tb_qy_word. */
const news = { pushedOwn: 9, longFrom: 10, shortFrom: 11, bought: 14, sold: 15, shareholder: 16, left: 17, pushedUp: 18, pushedDown: 19 };
/** Shares that change hands move a price by a part of what they are of all. */
const TRADED = 1 / 3;

// ---- Who trades -------------------------------------------------------------------------------------------------------------

export const chairmanOf = (world: World): string => readRecord<StockCelebrityInfo>(world.object('globalobject', 'global').GetStockCelebrity(0))?.guid ?? '';

function traderOf(player: Player): Trader {
  // The rules get the player's own stock object, not a copy, so counters raised during a trade
  // show through a trader made before it. That is why buy asks whether a purchase is free before
  // it counts that purchase.
  const { id, data, stock, world } = player;
  const chairman = chairmanOf(world);
  return {
    stock,
    vip: data.GetVip(),
    isChairman: chairman === id,
    withChairman: isWith(player, chairman),
    bonus: companyBonus(data, BuildAttrKind.POSITIONS),
  };
}

/** A company that the player may trade with. Whoever has shares of others may always sell them; for the rest the market has to be open to them. */
function companyFor(player: Player, guid: string, sells = false): Quote {
  const { stock, world, id } = player;
  const shares = quote(world, guid);
  const isOpen = sells || guid === id || stock.GetStockId() >= Template.getConfigTempById(1).stock_open;
  // Even a sale needs a listed company of one's own: a stock id of 0 is refused whatever `sells`
  // says. The stage that opens the market matters only for buying or pushing the company of
  // somebody else.
  if (!shares || !stock.GetStockId() || !isOpen) throw new Refusal();
  // The quote says nothing of what this player holds, so the count is added here. It is a snapshot
  // from before the trade, and change relies on that to tell new shareholders from old ones.
  return { ...shares, count: guid === id ? stock.GetStockHold() : heldOf(player, guid) };
}

// ---- What they hold ---------------------------------------------------------------------------------------------------------

const placeOf = ({ stock }: Player, guid: string): number =>
  Array.from({ length: MAX_OTHEN_STOCK }, (_, place) => place).findIndex((place) => stock.GetStockOtherGuid(place) === guid);

function heldOf(player: Player, guid: string): number {
  const place = placeOf(player, guid);
  // Having no place for a company means holding none of it, so callers need not tell the two
  // apart.
  return place < 0 ? 0 : player.stock.GetStockOtherCount(place);
}

/** Gives or takes shares of a company, at a price for each. What was paid for those that are left stays as it was on average. */
function hold(player: Player, { person: { guid } }: Quote, change: number, price: number): void {
  const { stock, id } = player;
  // Reckons the new count, the money paid and the number of shares it was paid for. After buying
  // 100 at 10 these are 100, 1000 and 100; selling 40 leaves 60, 600 and 60, so the average is
  // still 10. Where no purchase is on record the money stays 0.
  const after = (count: number, money: number, total: number): [count: number, money: number, total: number] => {
    const left = count + change;
    if (change > 0) return [left, money + change * price, total + change];
    return [left, total ? (money * left) / count : 0, total ? (total * left) / count : 0];
  };
  // One's own shares have fields of their own and take up none of the places for other companies.
  if (guid === id) {
    const [count, money, total] = after(stock.GetStockHold(), stock.GetStockMoney(), stock.GetStockTotal());
    stock.SetStockHold(count);
    stock.SetStockMoney(money);
    stock.SetStockTotal(total);
    return;
  }
  const known = placeOf(player, guid);
  // A company that is already held keeps its place, so that it never stands in two; a new one
  // takes the first place without a guid.
  const place = known < 0 ? placeOf(player, '') : known;
  if (place < 0) throw new Refusal();
  const [count, money, total] = after(stock.GetStockOtherCount(place), stock.GetStockOtherMoney(place), stock.GetStockOtherTotal(place));
  // Selling the last share clears the guid, which frees the place for another company.
  stock.SetStockOtherGuid(place, count ? guid : '');
  stock.SetStockOtherCount(place, count);
  stock.SetStockOtherMoney(place, money);
  stock.SetStockOtherTotal(place, total);
  if (!count) stock.SetStockOtherId(place, 0);
}

/** Brings shares to the market, or takes them from it. */
function release(world: World, { person: { guid, made } }: Quote, free: number): void {
  // `free` is signed: buy passes a negative count and sell a positive one, each the opposite of
  // what hold gets. Both calls belong together, or shares would appear or vanish.
  const stock = made ? undefined : world.find(guid)!.stock;
  if (stock) stock.SetStockCirculate(stock.GetStockCirculate() + free);
  else ledgerOf(world, guid).free += free;
}

// ---- Buying and selling -----------------------------------------------------------------------------------------------------

function buy(player: Player, guid: string, wanted: number): void {
  const { stock, world, id } = player;
  const shares = companyFor(player, guid);
  const trader = traderOf(player);
  const isOwn = guid === id;
  // companyFor has refused a stock id of 0 by now, so a stage can be looked up here.
  const own = stageOf(stock.GetStockId())!;
  if (!isOwn) {
    const holdings = Array.from({ length: MAX_OTHEN_STOCK }, (_, place) => stock.GetStockOtherGuid(place)).filter((held) => held).length;
    // Only a company not yet held counts against the limit on places. With a myseself_stock of 5,
    // somebody who holds 4 others is refused a fifth, since 4 + 1 reaches 5, but may still buy
    // more of those 4. The other company must also not stand in a higher grade than one's own.
    if ((!shares.count && holdings + 1 >= own.myseself_stock) || own.grade < stageOf(shares.tempID)!.grade) throw new Refusal();
  }
  const [used, allowed] = purchases(trader, isOwn);
  if (used >= allowed) throw new Refusal();
  // An empty market has its own answer, so this check comes before the count, which would end in a
  // plain refusal.
  if (!shares.circulateCount) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_CIRCULATE);
  // Whoever wants more than the rules allow gets the allowed part instead of a refusal, and pays
  // for that part alone.
  const count = Math.min(wanted, purchase(shares, isOwn));
  if (count < 1) throw new Refusal();
  // Rounded up here and down in sell, so that splitting a trade into small ones never gains a
  // dollar.
  if (!isFreePurchase(trader, isOwn)) pay(player, [item.dollars, Math.ceil(count * shares.price)]);
  // A free purchase is also entered at the full price, so the average shows the market price and
  // not 0.
  hold(player, shares, count, shares.price);
  release(world, shares, -count);
  if (isOwn) stock.SetStockBuyCount(used + 1);
  else stock.SetStockBuyOtherCount(used + 1);
  change(player, shares, count);
}

function sell(player: Player, guid: string, wanted: number): void {
  const { world, id } = player;
  const shares = companyFor(player, guid, true);
  const isOwn = guid === id;
  // Holding too few shares to sell has an answer of its own; other sales that come to nothing are
  // refused plainly below.
  if (isTooFew(shares)) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_OWN);
  const count = saleOf(shares, isOwn, wanted);
  if (!count) throw new Refusal();
  give(player, [item.dollars, Math.floor(count * shares.price * (1 - SALE_FEE))]);
  // The price is 0 because hold does not use one when shares go: the average paid stays, whatever
  // the sale brought.
  hold(player, shares, -count, 0);
  release(world, shares, count);
  change(player, shares, -count);
}

/** Shares have changed hands: the price goes after them, and both sides read of it. */
function change(player: Player, shares: Quote, change: number): void {
  const { price, totalCount, count: before } = shares;
  const { guid, made } = shares.person;
  const { id, world, data } = player;
  const count = Math.abs(change);
  const who = { p_name: data.GetName(), p_head: data.GetHead(), guid: id, count };
  const isOwn = guid === id;
  // The price moves by a third of the part that was traded: buying 30,000 of 1,000,000 shares is
  // 3%, so it rises by 1%, and selling as many lowers it by 1%. The start is the price before the
  // trade, the one that was paid or received.
  bringTo(world, shares, price * (1 + (change / totalCount) * TRADED), isOwn ? 0 : change > 0 ? BOUGHT_NEWS : SOLD_NEWS, who);
  const owner = isOwn || made ? undefined : world.find(guid);
  // The owner reads of a new shareholder when nothing was held before, and of one who left when
  // nothing remains. Made-up owners, and players trading in their own company, get no such line.
  if (owner && !before) writeStockLog(owner, 'StockLog', { id: news.shareholder, ...who });
  if (owner && before + change === 0) writeStockLog(owner, 'StockLog', { id: news.left, ...who });
  writeStockLog(player, 'StockLog', { id: change > 0 ? news.bought : news.sold, price, count });
  showShares(player);
}

// ---- Long and short ---------------------------------------------------------------------------------------------------------

function push(player: Player, guid: string, kind: PricePush): void {
  const { stock, world, id, data } = player;
  const shares = companyFor(player, guid);
  const trader = traderOf(player);
  const { isOver, cost } = pushTerms(trader, kind);
  const up = kind !== 'short';
  if (isOver) throw new Refusal();
  if (isAtLimit(shares, kind) || isMoodAtLimit(world, guid, up)) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_TRADER_FAILED);
  // Paid before it is known whether the price will feel the push. The refusal further down comes
  // after this and gives the cost back, as the tests expect.
  pay(player, cost);
  const { price, count } = pushTo(trader, shares, kind, shares.person.vip);
  bringTo(world, shares, price);
  // Quoted anew because the limits of the stage may cut off what bringTo was given. The push has
  // to show, and has to end close to the price that was reckoned.
  const reached = quote(world, guid)!.price;
  // A company may be worth far more than its stage allows: then its price does not feel the push, and nobody pays for it.
  if (Math.abs(reached - shares.price) < VISIBLE || Math.abs(reached - price) > VISIBLE) throw new Refusal(OPRATE_QIYE, OPRATE_QIYE_TRADER_FAILED);
  const line = { price: reached, diff: reached - shares.price, count };
  if (kind === 'own') {
    stock.SetStockTraderCount(stock.GetStockTraderCount() + 1);
    // This line brings its own id, which replaces the one that tellPush would choose.
    tellPush(player, up, { ...line, id: news.pushedOwn, guid: id, p_name: data.GetName(), p_head: data.GetHead() });
  } else {
    if (up) stock.SetStockTraderOtherCount(stock.GetStockTraderOtherCount() + 1);
    else stock.SetStockTraderOtherEmptyCount(stock.GetStockTraderOtherEmptyCount() + 1);
    const { made, name, head } = shares.person;
    // The two sides read mirrored lines: the player sees whose company it was, and the owner sees
    // who pushed it.
    writeStockLog(player, up ? 'StockGoingLong' : 'StockShortSelling', { ...line, id: up ? news.pushedUp : news.pushedDown, f_name: name, guid, p_head: head });
    if (!made) tellPush(world.find(guid)!, up, { ...line, guid: id, p_name: data.GetName(), p_head: data.GetHead() });
  }
  showShares(player);
}

/** Somebody has pushed the price of a player's company: it stands in the news, and among the longs or the shorts. */
export function tellPush(player: Player, up: boolean, line: Partial<StockNoticeInfo>): void {
  // The line is spread after the id, so an id within it wins. Each push is written twice, once to
  // the general log and once to the one for its direction.
  for (const log of ['StockLog', up ? 'StockGoingLong' : 'StockShortSelling'] as const)
    writeStockLog(player, log, { id: up ? news.longFrom : news.shortFrom, ...line });
}

/** Tells a player everything about a company. */
function answerQuery(player: Player, guid: string): void {
  const shares = quote(player.world, guid);
  if (!shares) throw new Refusal();
  const {
    person: { head, name, vip },
    tempID: id,
    price,
    circulateCount: circulate,
    hold,
    totalCount: total,
    totalMoney: market,
  } = shares;
  const logs = newsOf(player.world, shares);
  // The log need not be in order of time, so the newest line is searched for. Its place is sent
  // counting from 1: times 5, 9, 7 give 2. Of equal times the first wins, and an empty log gives
  // 1.
  const newest = logs.reduce((last, { time }, place) => (time > logs[last].time ? place : last), 0);
  player.tell(SHARES_SEEN, { guid, head, name, id, price, circulate, hold, total, market, vip, logs, log_index: newest + 1 }, { guid });
}

// ---- The rules --------------------------------------------------------------------------------------------------------------

export const stockTrading: Rules = {
  stock_operate_self(player, { typ, count }) {
    if (typ === BUY) buy(player, player.id, count);
    else sell(player, player.id, count);
  },

  stock_operate_other(player, { guid, typ, count }) {
    // One's own company has its own request, so this one refuses it.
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
    // The purchases already added today pick the price: after two of them the third price of the
    // list is due. Past its end there is no price, and the request is refused.
    const price = extraPurchases(data.GetVip(), isOwn)[bought];
    if (!price || !stock.GetStockId()) throw new Refusal();
    pay(player, [item.diamonds, price]);
    if (isOwn) stock.SetStockAddBuyCount(bought + 1);
    else stock.SetStockAddBuyOtherCount(bought + 1);
  },
};

export const stockTradingHooks: Hooks = {
  turns: [
    {
      hour: 21,
      begin({ stock }) {
        // Only what is counted by the day goes back to 0; holdings and what was paid for them
        // stay.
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
