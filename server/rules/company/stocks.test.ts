/*
 * Plays the stock market through whole games, sending requests as a client does and comparing the
 * quotes, money and holdings around them. One long random run checks that the number of shares and
 * the limits hold, and the shorter tests look at listings, pushes and prices at the edge of a
 * stage. Directors come from newGame, and two of them can meet by sharing a world. Several tests
 * write to the data directly to reach a state that play would take long to bring about.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { freePurchases, pushTo, SALE_FEE, stageOf } from '../../../src/game/data/company/stockRules';
import { loadTables } from '../../../test/support/tables';
import { Random } from '../../../src/utils/Random';
import { personFrom } from '../../people';
import { allGroups, foundTown, join } from '../groups/membership';
import { companies, ledgerOf, quote, stir } from './prices';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { chairmanOf } from './stockTrading';

beforeAll(loadTables);

/**
 * So much that no trade in these tests fails for want of money.
 */
const RICH = 1e12;

/** Somebody in the middle of their career, whose company is listed and may trade with others. */
function newGame(account = 'Ada', world = new World({ clock: new Clock(new Date(2026, 4, 4, 12).getTime()) }), block = 14): TestGame {
  const game = new TestGame(world, account);
  game.change(({ data }) => {
    data.SetCurJieQu(block);
    data.SetDollar(RICH);
    data.SetDiamond(1e9);
    data.SetVip(9);
    data.SetQiYeBuildLevel(0, 2);
    data.SetQiYeBuildLevel(5, 1);
  });
  // The company is listed last, when block, VIP level and buildings are already in place for it.
  game.ask((network) => network.call_stock_creation());
  return game;
}

it('a month of wild trading: no share is lost or made, money goes by price and fee, and every limit holds', () => {
  const random = new Random();
  const below = (count: number): number => random.randInt(0, count - 1);
  const game = newGame();
  const { world, player } = game;
  const { stock, data } = player;
  const other = newGame('Bea', world);
  const town = companies(world).map(({ person }) => person.guid);
  // Both players' companies, with made-up ones from either end of the list.
  const targets = [player.id, other.player.id, ...town.slice(0, 12), ...town.slice(-6)];

  // Adds up every place that names the company, so shares entered twice would show in the sums
  // below.
  const heldBy = ({ stock }: typeof player, guid: string): number =>
    Array.from({ length: 20 }, (_, place) => (stock.GetStockOtherGuid(place) === guid ? stock.GetStockOtherCount(place) : 0)).reduce(
      (sum, count) => sum + count,
    );
  let trades = 0;
  let pushes = 0;
  const issued = targets.map((guid) => quote(world, guid)!.totalCount);
  for (let step = 0; step < 700; step++) {
    const guid = targets[below(targets.length)];
    const before = quote(world, guid)!;
    // Taken before the trade, since requests may be refused or filled in part; what really
    // happened is read from the difference.
    const [dollars, held] = [data.GetDollar(), guid === player.id ? stock.GetStockHold() : heldBy(player, guid)];
    const typ = below(2);
    const count = below(80_000);
    // Which of two equals leads the council is a matter of their ids.
    const isFree = guid !== player.id && chairmanOf(world) === player.id && stock.GetStockBuyOtherCount() < freePurchases();
    if (guid === player.id) game.ask((network) => network.call_stock_operate_self(typ, count));
    else game.ask((network) => network.call_stock_operate_other(guid, typ, count));
    const change = (guid === player.id ? stock.GetStockHold() : heldBy(player, guid)) - held;
    // Buying costs the price rounded up, selling brings it less the fee, rounded down. 3 shares at
    // 10.5 cost 32, not 31.5.
    const money = change > 0 ? (isFree ? 0 : -Math.ceil(change * before.price)) : Math.floor(-change * before.price * (1 - SALE_FEE));
    if (change) trades++;
    // A refused trade has to leave the money alone. The case is split off because the formula
    // would give -0 for no change, which toBe tells apart from 0.
    expect(data.GetDollar() - dollars).toBe(change ? money : 0);
    data.SetDollar(RICH);
    // Read again after the trade, so that only a push counts as one below.
    const { price } = quote(world, guid)!;
    if (!below(3)) game.ask((network) => (guid === player.id ? network.call_stock_trader() : network.call_stock_trader_other(guid, below(2))));
    if (quote(world, guid)!.price !== price) pushes++;

    expect(targets.map((target) => quote(world, target)!.totalCount)).toEqual(issued);
    for (const target of targets) {
      const { tempID, price, totalCount, circulateCount, hold } = quote(world, target)!;
      const { min_price, max_price, myseself_place } = stageOf(tempID)!;
      // Each share is with the owner, on the market or with one of the two players, and together
      // they make up the total.
      expect(hold + circulateCount + heldBy(player, target) + heldBy(other.player, target)).toBe(totalCount);
      expect([price >= min_price, price <= max_price, circulateCount >= 0, hold <= (totalCount * myseself_place[1]) / 100 || hold <= 400_000]).toEqual([
        true,
        true,
        true,
        true,
      ]);
    }
    // Either a minute or one to three hours. That is about an hour on average, so 700 steps make
    // some 29 days and pass many daily turns.
    game.sleep(below(2) ? 1 / 60 : 1 + below(3));
  }
  // Without this the run could pass with nearly everything refused, as the checks above also hold
  // when nothing happens.
  expect([trades > 100, pushes > 50]).toEqual([true, true]);
  // Hundreds of trades must not pile up in the ledger.
  expect(ledgerOf(world, player.id).stirs.length).toBeLessThan(200);
  expect(stock.GetStockId()).toBeGreaterThan(1);
}, 120_000);

it('takes nothing for a push that a price at its ceiling does not feel', () => {
  const owner = newGame();
  const rival = newGame('Bea', owner.world);
  // Worth far more than the first stage allows.
  owner.change(({ data, stock }) => {
    // A high block makes the company worth much, while the first stage keeps the price that shows
    // at its ceiling.
    data.SetCurJieQu(25);
    stock.SetStockId(1);
  });
  const before = [rival.player.data.GetDiamond(), rival.player.data.GetDollar(), rival.player.stock.GetStockTraderOtherEmptyCount()];
  // A short leaves the price at that ceiling. The refusal comes after the cost was taken, so the
  // comparison below shows that it is given back.
  expect(rival.ask((network) => network.call_stock_trader_other(owner.player.id, 1))).toEqual(['PRICE_STAYS']);
  expect([rival.player.data.GetDiamond(), rival.player.data.GetDollar(), rival.player.stock.GetStockTraderOtherEmptyCount()]).toEqual(before);
});

it.each([6, 10, 14, 22, 30])('lists the company of a director of block %i for what it is worth', (block) => {
  const game = newGame('Ada', undefined, block);
  const { player, world } = game;
  const { stock, mail } = player;
  const { price, tempID } = quote(world, player.id)!;
  // Its own reward waits for the player; those of the stages below have come.
  const taken = Array.from({ length: tempID }, (_, stage) => stock.GetStockClassFlag(stage + 1));
  // Both ends have to agree that the flags are set up to the stage below and not at the stage
  // itself. For stage 3 they are true, true, false: the last true is at 1 and the first false at
  // 2, and both sums give 3.
  expect([taken.lastIndexOf(true) + 2, taken.indexOf(false) + 1]).toEqual([tempID, tempID]);
  expect([0, 1].some((letter) => mail.GetMailDetail(letter).includes('奖励'))).toBe(tempID > 1);
  // Friends who buy at once get no present: a week later it costs as much, but for what weeks bring.
  game.sleep(168);
  const later = quote(world, player.id)!.price / price;
  expect([later > 0.5, later < 2]).toEqual([true, true]);
});

it('pushes the company of somebody made up as far as the page says, also with the help of a chairman of the same group', () => {
  const game = newGame();
  const { world, app } = game;
  game.change((player) => {
    foundTown(world);
    const [group] = allGroups(world);
    join(group, personFrom(player));
    // Makes the leader of the player's group the chairman whom chairmanOf finds.
    world.object('globalobject', 'global').SetStockCelebrity(0, JSON.stringify({ guid: group.chairman!.guid, name: '', head: '' }));
  });
  expect(app.stockMgr.trader.withChairman).toBe(true);
  const pushed = companies(world).flatMap(({ person, price, tempID }) => {
    const { min_price, max_price } = stageOf(tempID)!;
    // Keeps a tenth away from both limits of the stage, so that no push is cut off there.
    return person.made && price > 1.1 * min_price && price < 0.9 * max_price ? person.guid : [];
  });
  // Odd places are pushed down and even ones up. Two of three are first stirred in the direction
  // of their push, which leaves the mood little room.
  for (const [place, guid] of pushed.slice(0, 12).entries()) {
    // People may think nearly as much of it as they can.
    if (place % 3) game.change(() => stir(world, guid, place % 2 ? -29 : 29));
    const before = quote(world, guid)!;
    const kind = place % 2 ? 'short' : 'long';
    // Reckoned with the trader the client knows, so the page and the server have to agree.
    const { price } = pushTo(app.stockMgr.trader, before, kind, before.person.vip);
    game.change(({ stock }) => {
      // Twelve pushes in a row would otherwise run into the limit for a day.
      stock.SetStockTraderOtherCount(0);
      stock.SetStockTraderOtherEmptyCount(0);
    });
    game.ask((network) => network.call_stock_trader_other(guid, place % 2));
    expect(quote(world, guid)!.price / before.price, guid).toBeCloseTo(price / before.price, 3);
  }
});

it.each<[what: string, away: number, trade: (rival: TestGame, guid: string) => unknown]>([
  ['a short at its ceiling', -2, (rival, guid) => rival.ask((network) => network.call_stock_trader_other(guid, 1))],
  ['a long at its floor', 2, (rival, guid) => rival.ask((network) => network.call_stock_trader_other(guid, 0))],
  ['many sales at its ceiling', -2, (rival, guid) => [1, 2, 3, 4, 5, 6].map(() => rival.ask((network) => network.call_stock_operate_other(guid, 1, 10_000)))],
])('what a company is worth beyond the limits of its stage moves no further than the price that shows: %s', (_, away, trade) => {
  const owner = newGame();
  const { world, player } = owner;
  const rival = newGame('Bea', world);
  rival.change(({ stock }) => {
    // Given directly, so that the rival has shares to sell.
    stock.SetStockOtherGuid(0, player.id);
    stock.SetStockOtherCount(0, 100_000);
  });
  const stage = player.stock.GetStockId();
  // Shows the same company under another stage: its own leaves the worth visible, while one two
  // lower or higher holds the price at a limit.
  const priceAt = (id: number): number => {
    owner.change(({ stock }) => stock.SetStockId(id));
    return quote(world, player.id)!.price;
  };
  // The order matters: the second call leaves the company in the shifted stage, and the trade has
  // to happen there.
  const [worth, shown] = [priceAt(stage), priceAt(stage + away)];
  trade(rival, player.id);
  const [moved, hidden] = [priceAt(stage + away) - shown, priceAt(stage) - worth];
  // The worth behind the limit has to move as far as the price that shows, to within half a
  // percent; otherwise trades at a limit would pile up unseen.
  expect([Math.abs(moved) > 1, hidden / moved]).toEqual([true, expect.closeTo(1, 2)]);
});
