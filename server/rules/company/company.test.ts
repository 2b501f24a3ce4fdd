/*
 * Plays the company game through test clients and compares what they are told with what the
 * records hold. In each test `change` sets up a state directly in the records, while `ask` sends a
 * request as a client would. The clock starts at MONDAY and the tests move it on where days or
 * weeks matter. Only the first test hands a storage to its worlds, because it is about what
 * survives a restart.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import type { StockCelebrityInfo, StockRankAwardInfo } from '../../../src/game/data/company/companyRecords';
import { buildingRow } from '../../../src/game/data/company/companyRules';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { near, personFrom } from '../../people';
import { MemoryStorage } from '../../Storage';
import { companies } from './prices';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { allGroups, foundTown, join } from '../groups/membership';
import { countOf, give } from '../items';

beforeAll(loadTables);

const WEEK = 7 * 24 * 3_600_000;
/** A Monday at noon. */
const MONDAY = new Date(2026, 4, 4, 12).getTime();
const DOLLARS = 2;

it('builds, produces, goes public, buys and sells shares of others, and reads of it; the server dies after each step', () => {
  const storage = new MemoryStorage();
  const clock = new Clock(MONDAY);
  let game!: TestGame;
  // Each step gets a new world over the same storage and clock, so it sees only what earlier steps
  // have stored. Objects taken from `game` in one step belong to a world that the next has left
  // behind.
  const live = (step: () => void): void => {
    game = new TestGame(new World({ clock, storage }));
    step();
  };
  live(() => {
    game.change((owner) => {
      owner.data.SetCurJieQu(14);
      owner.data.SetNewYinDaoId(60);
      // This is exactly the price of levels 1 and 2, so a third request to build has nothing to
      // pay with.
      for (const level of [1, 2]) give(owner, buildingRow(0, level)!.add_cost);
    });
    expect(game.ask((network) => network.call_qiye_build(0))).toEqual(['BUILT 0|1']);
    expect(game.ask((network) => network.call_qiye_build(0))).toEqual(['BUILT 0|2']);
    // The finance room has followed; nobody builds it, and there is nothing left to build with.
    for (const type of [5, 0]) expect(game.ask((network) => network.call_qiye_build(type))).toEqual([]);
  });
  live(() => {
    const { data } = game.player;
    expect([0, 5].map((type) => data.GetQiYeBuildLevel(type))).toEqual([2, 1]);
    const {
      target,
      award: [product, count],
    } = Template.getQy_shengchanTempById(data.GetQiYeShengChanId())!;
    const before = countOf(game.player, product);
    for (let press = 0; press < 9; press++) game.ask((network) => network.call_qiye_shengchan());
    // Each press is worth 25, and nine are taken to be enough to use up getMaxKSC. With a maximum
    // of 3, a target of 75 is reached and one of 100 is not.
    const isDone = target <= 25 * game.app.player!.getMaxKSC();
    expect(data.GetQiYeShengChanExp() >= target).toBe(isDone);
    // The second claim must bring nothing, so the product is counted once, or not at all if the
    // order isn't done.
    for (let claim = 0; claim < 2; claim++) game.ask((network) => network.call_qiye_shengchan_award());
    expect(countOf(game.player, product) - before).toBe(isDone ? count : 0);
    game.change((owner) => give(owner, [DOLLARS, 1e10]));
    game.ask((network) => network.call_stock_creation());
  });
  // A function, because `game.world` is another one in each step. It has to find the same person
  // after a restart, which the next step checks.
  const target = (): string => companies(game.world).find(({ tempID }) => tempID === 8)!.person.guid;
  live(() => {
    game.change(({ stock }) => stock.SetStockId(9));
    // Here 0 buys and 1, in the next step, sells. How many of the million shares are really bought
    // is left open; the holding only has to be above 0.
    game.ask((network) => network.call_stock_operate_other(target(), 0, 1e6));
  });
  live(() => {
    const { stockMgr } = game.app;
    const [held] = stockMgr.getHoldStocks();
    expect([held.guid, held.count > 0, held.buyPrice > 0]).toEqual([target(), true, true]);
    // Whose company has fallen so far that the market is closed to them may still sell.
    game.change(({ stock }) => stock.SetStockId(2));
    game.ask((network) => network.call_stock_operate_other(held.guid, 1, 1e6));
    expect(stockMgr.getHoldStocks()).toEqual([]);
  });
  live(() => {
    // Both trades were made in worlds that are gone, so this news must come from storage.
    const news = game.app.stockMgr.getMyStockNotice().map((notice) => notice.getMessage(false));
    for (const word of ['买入', '卖出']) expect(news.some((line) => line.startsWith('你以') && line.includes(word))).toBe(true);
  });
});

it('friends help each other with their orders, once a day and no further than needed', () => {
  const world = new World({ clock: new Clock(MONDAY) });
  const [ada, bea] = ['Ada', 'Bea'].map((name) => new TestGame(world, name));
  const stranger = new TestGame(world, 'Cid');
  const [friend] = near(world, 6, 1);
  ada.change((player) => {
    // The friendship is entered on both sides, at different places: Bea is at 0 for Ada, and Ada
    // at 7 for Bea. The closeness expected below is read at these places.
    [bea.player.id, friend.guid].forEach((guid, place) => player.social.SetFriendGuid(place, guid));
    bea.player.social.SetFriendGuid(7, player.id);
    for (const { data } of [player, bea.player]) {
      data.SetQiYeBuildLevel(0, 1);
      data.SetNewYinDaoId(60);
    }
    bea.player.data.SetQiYeShengChanId(1);
  });
  const help = (game: TestGame, guid: string) => game.ask((network) => network.call_qiye_xiezhu_shengchan(guid));
  // Of three requests one counts. Ada's second falls on the same day and Cid is no friend, so the
  // order stands at 25 and not at 75.
  for (const game of [ada, ada, stranger]) help(game, bea.player.id);
  const { data, social } = ada.player;
  expect([
    bea.player.data.GetQiYeShengChanExp(),
    data.GetQiYeHelpCount(),
    data.GetQiYeGuiMoExp(),
    social.GetFriendQinMi(0),
    bea.player.social.GetFriendQinMi(7),
  ]).toEqual([25, 1, 5, 2, 2]);
  ada.change(() => bea.player.data.SetQiYeShengChanExp(100));
  // Ada's earlier help is wiped from the order, so that the refusal is about the full order and
  // not about helping twice.
  ada.change(() => bea.player.data.SetQiYeXieZhuInfo(0, ''));
  expect(help(ada, bea.player.id)).toEqual(['ORDER_FULL']);

  // A friend who is made up can be helped as well, and counts towards the same daily number.
  help(ada, friend.guid);
  expect(data.GetQiYeHelpCount()).toBe(2);
  // A request stands until the order needs nobody any more, or there is another one.
  const asks = (): boolean => ada.app.socialMgr.getQiYeHelpFriend().some(({ guid }) => guid === bea.player.id);
  // Tells whether Ada sees Bea's request after Bea has asked.
  const ask = (): boolean => {
    bea.ask((network) => network.call_qiye_request_xiezhu(1, ada.player.id));
    return asks();
  };
  // The order still stands at 100 and needs nobody, so the request doesn't show.
  expect(ask()).toBe(false);
  bea.change(({ data }) => data.SetQiYeShengChanExp(75));
  expect(ask()).toBe(true);
  // Bea's own press adds the last 25 to 75, which ends the request without Ada.
  bea.ask((network) => network.call_qiye_shengchan());
  expect(asks()).toBe(false);
  bea.change(({ data }) => data.SetQiYeShengChanExp(0));
  expect(ask()).toBe(true);
  // A day later the request is gone, though nobody has worked on the order since it was set to 0.
  ada.sleep(24);
  expect(asks()).toBe(false);

  // Most of those who are asked come within ten minutes.
  const came = Array.from({ length: 60 }, (_, day) => {
    ada.sleepUntil(MONDAY + (day + 1) * 24 * 3_600_000);
    ada.ask((network) => network.call_qiye_request_xiezhu(1, friend.guid));
    // A sixth of an hour, which is ten minutes.
    ada.sleep(1 / 6);
    return data.GetQiYeXieZhuInfo(0) !== '';
  });
  expect(came.filter((helped) => helped).length).toBeGreaterThan(30);
  expect(came).toContain(false);
});

// The number is the weeks between two visits: 1 gives 52 rounds in the year, 9 gives five, the
// last in week 45.
it.each([
  ['plays every week', 1],
  ['comes back every two months', 9],
])('a year of Fridays for somebody who %s: a full term, rankings that pay once, and one stage lost at most', (_who, weeks) => {
  const world = new World({ clock: new Clock(MONDAY) });
  let game = new TestGame(world);
  game.change(({ data }) => {
    data.SetCurJieQu(10);
    // The finance room can't be built by request, so its level is written directly.
    data.SetQiYeBuildLevel(5, 1);
    data.SetDollar(1e9);
  });
  game.ask((network) => network.call_stock_creation());
  game.change(({ stock }) => stock.SetStockId(12));
  for (let week = weeks; week <= 52; week += weeks) {
    const stage = game.player.stock.GetStockId();
    if (weeks > 1) {
      // Logging out before the time passes is what makes this player absent. Otherwise the Fridays
      // would be settled with the client still there, as in the weekly case.
      game.network.call_logout();
      world.clock.advance(100);
    }
    // Each visit falls on a Monday at noon, after the Friday of that week.
    game.sleepUntil(MONDAY + week * WEEK);
    if (weeks > 1) game = new TestGame(world);
    const { stock } = game.player;
    const seats = Array.from({ length: 7 }, (_, seat) => game.app.globalMgr.globalObj.GetStockCelebrity(seat));
    expect(JSON.parse(seats[0]) as StockCelebrityInfo).toMatchObject({ guid: expect.stringMatching(/_/) as string });
    // From 12 to 11 passes and from 12 to 10 fails, even if nine Fridays lie between. A rise makes
    // the difference negative and passes too.
    expect(stage - stock.GetStockId()).toBeLessThanOrEqual(1);
    expect(stock.GetStockId()).toBeGreaterThan(0);
    const award = JSON.parse(stock.GetStockRankAward()) as StockRankAwardInfo;
    const friday = new Date(award.time * 1000);
    // The time is in seconds and must be the coming Friday at midnight, local time like MONDAY:
    // ahead of now, but by less than a week.
    expect([friday.getDay(), friday.getHours(), award.time > world.seconds, award.time < world.seconds + 7 * 24 * 3600]).toEqual([5, 0, true, true]);
    const before = countOf(game.player, 1);
    // Each entry is the amount owned after a claim, not what the claim brought. Starting from 100,
    // the counts might be 150, 180, 180, 180: the second round of both types adds nothing.
    const claims = [1, 2, 1, 2].map((type) => {
      game.ask((network) => network.call_stock_rank_award(type));
      return countOf(game.player, 1);
    });
    expect(claims[3]).toBe(claims[1]);
    // Equal is allowed, since a place may bring nothing.
    expect(claims[1]).toBeGreaterThanOrEqual(before);
    expect([game.app.stockMgr.checkRankRed(), game.app.stockMgr.checkRankRed1()]).toEqual([false, false]);
  }
});

it('lets the chairman call friends and members of their group to free seats, and nobody else', () => {
  const game = new TestGame(new World({ clock: new Clock(MONDAY) }));
  const { world, player } = game;
  const seats = world.object('globalobject', 'global');
  game.change(() => foundTown(world));
  const [group, other] = allGroups(world);
  const [member, ...others] = group.places.map((place) => group.memberAt(place)!.guid);
  const [friend] = near(world, 1, 1);
  game.change(() => {
    join(group, personFrom(player));
    player.social.SetFriendGuid(0, friend.guid);
    // The player gets seat 0, the chairman's, and the calls below are for seats 1 to 4.
    for (let seat = 0; seat < 7; seat++) seats.SetStockCelebrity(seat, seat ? '' : JSON.stringify({ guid: player.id, name: '', head: '' }));
  });
  // Called are a member of the player's group, a friend, the chairman of another group, and a
  // second member. Only the third has no tie to the player, so seat 3 must not name them.
  const called = [member, friend.guid, other.chairman!.guid, others[0]].map((guid, place) => {
    game.ask((network) => network.call_stock_appoint(guid, place + 1));
    return seats.GetStockCelebrity(place + 1).includes(guid);
  });
  expect(called).toEqual([true, true, false, true]);
});

it('pays nobody for a place that brings nothing', () => {
  const game = new TestGame(new World({ clock: new Clock(MONDAY) }));
  // The time still lies ahead, so lateness can't be the reason why rank 0 is paid nothing.
  const place = JSON.stringify({ rank: 0, time: game.world.seconds + 1000, get_time: 0, grade: 0 } satisfies StockRankAwardInfo);
  game.change(({ stock }) => stock.SetStockRankAward(place));
  const before = game.player.data.GetDiamond();
  game.ask((network) => network.call_stock_rank_award(1));
  // The record must stay as it was, too: a refused claim isn't noted as fetched.
  expect([game.player.data.GetDiamond(), game.player.stock.GetStockRankAward()]).toEqual([before, place]);
});
