/*
 * These tests check that what saved games hold in older shapes still counts after rounds and days
 * have changed. Each one starts from a fresh world, rewrites the notes of its player inside
 * `game.change`, then moves the clock or calls `payOnce` directly. Moving the clock backwards
 * matters as much as moving it on, because a round or day that comes again must bring back what
 * the player had in it.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../src/base/Clock';
import { BIT_IS_BUY_KOUBEI, BIT_LINGQU_ZANZHU } from '../../src/game/object/slots/playerdata';
import { loadTables } from '../../test/support/tables';
import { TestGame } from '../../test/support/TestGame';
import { beginOfWeek, DAY } from '../calendar';
import { World } from '../World';
import { payOnce } from './periods';

const HOUR = 3600;
/**
 * Months count from 0, so 4 is May; the hour is local, and the result is in seconds.
 */
const at = (day: number, hour: number) => new Date(2030, 4, day, hour).getTime() / 1000;

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(1000 * at(1, 10)) }));
});

it('gives a season back that saved games have put aside by the second of another time zone', () => {
  const { id } = game.player;
  game.change(({ data }) => {
    data.SetPlayerBit(BIT_IS_BUY_KOUBEI, true);
    data.SetKouBeiLevel(21);
  });
  const end = game.player.data.GetKouBeiEndTime();
  const held = () => [game.player.data.GetKouBeiLevel(), game.player.data.GetPlayerBit(BIT_IS_BUY_KOUBEI)];
  const letters = () => [0, 1, 2, 3, 4].map((place) => game.player.mail.GetMailTitle(place)).filter((title) => title === '口碑赛季奖励').length;
  /** What versions did that knew a round only by its second. */
  const putAside = (by: number) =>
    game.change(({ data, world }) => {
      const { season } = world.note<{ [name: string]: { [time: number]: unknown } }>(`periods ${id}`, {});
      season[end + by] = season[end];
      delete season[end];
      data.SetKouBeiEndTime(end);
    });
  const sleepTo = (seconds: number) => game.sleepUntil(1000 * seconds);
  sleepTo(end + HOUR);
  expect([held(), letters()]).toEqual([[1, false], 1]);
  // The values now lie 3600 seconds beside `end`, so an exact lookup would miss them;
  // `isSameRound` accepts anything less than 1.5 days away.
  putAside(-HOUR);
  sleepTo(at(2, 10));
  expect(held()).toEqual([21, true]);
});

it('leaves to a day what saved games of earlier versions have marked on it, also when the clock is ahead then', () => {
  game.change(({ data, world, id }) => {
    data.SetPlayerBit(BIT_LINGQU_ZANZHU, true);
    const days = world.note<{ [kind: string]: unknown }>(`days ${id}`, {});
    // Without a note, `changeDay` takes the day on which it is next called as the one the marks
    // belong to, and clears nothing.
    for (const kind of Object.keys(days)) delete days[kind];
  });
  const marked = [24, -24, 24].map((hours) => {
    game.sleep(hours);
    return game.player.data.GetPlayerBit(BIT_LINGQU_ZANZHU);
  });
  expect(marked).toEqual([false, true, false]);
});

it.each<[what: string, note: string, value: (world: World) => object, time: (world: World) => number]>([
  ['arcade', 'arcade paid', () => ({ days: [3] }), () => 3 * DAY],
  ['ranking week', 'ranking paid', () => ({ weeks: [2] }), (world) => beginOfWeek(world, 2)],
  ['stock rankings', 'shares', () => ({ fridays: [at(3, 0)] }), () => at(3, 0)],
  ['duel season', 'duels', () => ({ early: [at(1, 0)] }), () => at(1, 0)],
  ['award 2', 'awarded', () => ({ seen: [at(2, 12)] }), () => DAY],
])('pays nothing again that saved games have noted: %s', (what, note, value, time) => {
  const paid: boolean[] = [];
  game.change((player) => {
    const { world, id } = player;
    // 48 hours exceed the 36 within which `payOnce` sees the same round, so `other` is paid once;
    // an hour later still counts as `other`.
    const other = time(world) + 48 * HOUR;
    Object.assign(world.note(`${note} ${id}`, {}), value(world));
    for (const when of [time(world), other, other, other + HOUR]) paid.push(payOnce(player, what, when));
  });
  expect(paid).toEqual([false, true, false, false]);
});
