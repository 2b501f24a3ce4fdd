/*
 * Checks the events that run by the calendar: rewards for recharging, the list of the rich and the
 * tasks of a themed event. Every test starts at ten on the opening day and moves the clock with
 * goTo, because days and weeks decide what counts and what is paid. Requests go through the
 * client, while game.change does deeds directly on the server's player. The answers are mostly
 * compared by name, and an empty list means that a request brought nothing.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { item } from '../../../src/game/data/item';
import { loadTables } from '../../../test/support/tables';
import { RICH_LISTED, type RichList } from '../../../src/hanlder/results';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { give, pay } from '../items';
import { count } from '../quest/progress';

/** Day 0 is the one on which the server opens. */
const at = (day: number, hour: number) => new Date(2030, 4, 1 + day, hour).getTime();

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(at(0, 10)), developer: true }));
});
const me = () => game.app.player!;
const goTo = (day: number, hour: number): void => game.sleepUntil(at(day, hour));
/** 60 diamonds for 6 yuan. */
const recharge = (id = 1) => game.ask((network) => network.call_recharge(id, '', '', '', 0));
/**
 * Keeps the first word of a line, the name of the answer, so that the tests do not depend on the
 * goods in it.
 */
const code = (told: string[]) => told.map((line) => line.split(' ')[0]);

it('pays for recharging: in all, just so much, of the day; once each, and the next week anew', () => {
  const total = () => code(game.ask((network) => network.call_cx_hd(1)));
  const single = () => code(game.ask((network) => network.call_cx_hd(16)));
  const box = (day: number) => code(game.ask((network) => network.call_cx_mrcz(day)));
  expect([total(), single(), box(1), game.app.activityMgr.getChargeOrCostState()]).toEqual([[], [], [], false]);
  recharge();
  expect(game.app.activityMgr.getChargeOrCostState()).toBe(true);
  // The calls run in the order in which they stand: whatever pays is asked twice and gives nothing
  // the second time. The box of the second day stays shut on the first.
  expect([total(), total(), single(), single(), box(2), box(1), box(1)]).toEqual([
    ['RECHARGE_EVENT_PAID'],
    [],
    ['RECHARGE_EVENT_PAID'],
    [],
    [],
    ['DAILY_BOX_OPENED'],
    [],
  ]);
  goTo(1, 0);
  recharge();
  // The second day asks for more.
  expect([total(), single(), box(2), me().GetCXRmb(), me().GetCXDailyRecharge()]).toEqual([[], ['RECHARGE_EVENT_PAID'], [], 12, 6]);
  recharge();
  expect(box(2)).toEqual(['DAILY_BOX_OPENED']);
  goTo(7, 0);
  // A week after the opening the sum and its flags start anew, and the first box asks for a new
  // recharge.
  expect([me().GetCXRmb(), me().GetCXRmbBit(0), box(1)]).toEqual([0, false, []]);
});

it('lists the rich, and writes to them when the event is over, also after months', () => {
  const lists: RichList[] = [];
  // The list arrives as a message of its own, so it is caught here, and list returns the latest
  // one.
  game.network.addHanlder(RICH_LISTED.kind, null, (_kind: unknown, answer: unknown) => lists.push(RICH_LISTED.read((answer as { info: string }).info)!));
  const list = () => {
    game.ask((network) => network.call_local_rank(1, ''));
    return lists.at(-1);
  };
  goTo(13, 20);
  // Rank 0 means that the player is not listed, although the list is already full with twenty
  // others.
  expect(list()).toMatchObject({ my_rank: 0, ranks: { length: 20 } });
  for (let time = 0; time < 2; time++) recharge(6);
  expect(list()).toMatchObject({ my_rank: 1 });
  const second = new TestGame(game.world, 'Ben');
  second.ask((network) => network.call_recharge(6, '', '', '', 0));
  // Both leave before the event ends, so their letters must be written without them or when they
  // come back.
  game.leave();
  second.leave();
  goTo(90, 12);
  // Who comes first takes no place away from the others.
  const letters = (name: string) => {
    const { mail } = new TestGame(game.world, name).player;
    // Takes the place out of each letter's text. Letters without one, and empty places, add
    // nothing.
    return Array.from({ length: 10 }, (_, place) => mail.GetMailDetail(place)).flatMap((text) => /第(\d+)！/.exec(text)?.[1] ?? []);
  };
  const places = [letters('Ada'), letters('Ben')];
  expect(places[0]).toEqual(['1']);
  // Ben gets exactly one letter. His place is only known to be behind Ada's, since others of the
  // list may stand between them.
  expect(places[1]).toHaveLength(1);
  expect(Number(places[1][0])).toBeGreaterThan(1);
});

it('counts what a themed event asks for, from its first to its last day', () => {
  const claim = (type: number, id: number) => code(game.ask((network) => network.call_yunying_huodong_base(2, type, id, 0)));
  // Done a day before the event begins, so these three searches must not count.
  game.change((player) => count(player, 'searches', 3));
  goTo(1, 0);
  const rows = { searches: 11, spent: 13 };
  expect([game.player.activity.GetActId(2), claim(7, rows.searches)]).toEqual([3, []]);
  game.change((player) => {
    count(player, 'searches', 3);
    give(player, [item.diamonds, 100]);
    pay(player, [item.diamonds, 100]);
  });
  // Spending pays in the recharge event of that week.
  expect([claim(7, rows.searches), claim(7, rows.searches), claim(7, 1), claim(13, rows.spent), claim(8, 1)]).toEqual([['EVENT_PAID'], [], [], [], []]);
  goTo(6, 0);
  // On day 6 the record is empty, and the next row for searches can no longer be claimed.
  expect([game.player.activity.GetActId(2), claim(7, rows.searches + 1)]).toEqual([0, []]);
});
