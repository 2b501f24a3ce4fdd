/*
 * Visits one world at ten o'clock on each day of a year and notes which events a daily player has
 * on. What the server says is read through the player's own client, so an event counts by its end
 * time or its id. Every 23 days a newcomer enters the same world and must see exactly the same.
 * The noted days then become the longest pause of each event, and the rewards paid are added up.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { tell } from '../hooks';

/** Day 0 is the one on which the server opens. */
const at = (day: number, hour: number) => new Date(2030, 4, 1 + day, hour).getTime();
const YEAR = 365;

beforeAll(loadTables);

/** What is on for a player: each event with when it ends, or with what else tells one time from the next. */
function eventsOf({ app, player, world }: TestGame): { [event: string]: number } {
  const { globalObj } = app.globalMgr;
  const me = app.player!;
  const ends = {
    season: me.GetKouBeiEndTime(),
    cheering: me.GetCallEndTime(),
    recharge: me.GetCXEndTime(),
    rush: globalObj.GetChongBangRankState() === 1 ? globalObj.GetChongBangRankTime() : 0,
  };
  const themed = [0, 1, 2].map((record) => [`themed ${record + 1}`, player.activity.GetActId(record)]);
  // An end that has passed is dropped, so the keys that remain are just the events of the moment.
  return Object.fromEntries([...Object.entries(ends).filter(([, end]) => end > world.seconds), ...themed.filter(([, id]) => id)]);
}

it('has something on every day of a year, the same for who plays daily and who comes back, and gives nothing twice', () => {
  const world = new World({ clock: new Clock(at(0, 10)) });
  const game = new TestGame(world);
  const days: string[][] = [];
  let [levels, places] = [0, 0];
  for (let day = 0; day < YEAR; day++) {
    // Whatever looks every few seconds has its turn.
    world.clock.rate = 600;
    world.clock.advance(Clock.SLICE, at(day, 10));
    world.clock.rate = 1;
    game.change((player) => tell('film', player, { at: world.seconds, id: 1, name: '', genre: 1, type: 5, score: 9, ticket: 1e12, cast: [] }));
    const events = eventsOf(game);
    days.push(Object.keys(events));
    // 23 is no multiple of 7, so the fifteen visits, on days 22, 45 and so on, reach every
    // weekday.
    if (day % 23 === 22) {
      const guest = new TestGame(world, 'Bob');
      expect(eventsOf(guest), `day ${day}`).toEqual(events);
      guest.leave();
    }
    // Whoever asks twice gets it once.
    const paid = (ask: (network: TestGame['network']) => void, code: string): number =>
      [ask, ask].flatMap((ask) => game.ask(ask)).filter((told) => told.startsWith(code)).length;
    levels += paid((network) => network.call_koubei_level_reward(1, 1), 'SEASON_PAID');
    places += paid((network) => network.call_chongbang_reward(1), 'SERVER_RANK_PAID');
  }
  // Each comes back within two weeks.
  const pause = (event: string): number =>
    Math.max(
      ...days
        .map((events) => (events.includes(event) ? ',' : '.'))
        .join('')
        .split(',')
        .map((pause) => pause.length),
    );
  // On, off, off, on reads ',..,' and gives a pause of 2. Zero means that no day was without the
  // event.
  expect(Object.fromEntries([...new Set(days.flat())].map((event) => [event, pause(event)]))).toEqual({
    season: 0,
    recharge: 0,
    cheering: 4,
    rush: 2,
    'themed 1': 11,
    'themed 2': 11,
    'themed 3': 9,
  });
  // Two requests go out each day, so a reward paid for both would raise these sums.
  expect([levels, places]).toEqual([14, 52]);
});
