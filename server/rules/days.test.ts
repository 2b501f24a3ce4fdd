/*
 * Runs a whole World on a Clock that the tests set by hand and checks what time does to players:
 * turns, planned deeds, beats, rounds and the opening day. Before each test a fresh world at NOON
 * gets one logged-in game and an empty hook, `own`, which the test fills in afterwards. Time then
 * moves through `wakeAt` or `world.clock.advance`, and the tests compare what the hooks recorded
 * with expected moments. Worlds built on the same storage stand for a restart.
 */
import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../src/base/Clock';
import { causedErrors } from '../../test/support/errors';
import { loadTables } from '../../test/support/tables';
import { dayOf, gameDay, turnOf } from '../calendar';
import { MemoryStorage } from '../Storage';
import { TestGame } from '../../test/support/TestGame';
import { World } from '../World';
import { later, renewDay } from './days';
import { useFilmCard } from './film/filmCards';
import { openInCinemas } from './film/filmIncome';
import { hooks, type Hooks } from './hooks';

const HOUR = 3600;
const DAY = 24 * HOUR;
/** A Sunday at noon. The clocks of many countries change within the month after it. */
const NOON = new Date(2026, 2, 1, 12).getTime() / 1000;
/**
 * Counts in local time, so the hour stays right across a change of the clocks, where adding DAY to
 * NOON may land an hour off. Days below 1 roll back into February: `on(0, 21)` is the 28th at
 * 21:00.
 */
const on = (day: number, hour: number, seconds = 0) => new Date(2026, 2, day, hour, 0, seconds).getTime() / 1000;

let heard: string[];
let own: Hooks;
let storage: MemoryStorage;
let world: World;
let game: TestGame;

beforeAll(loadTables);
beforeEach(() => {
  heard = [];
  own = {};
  hooks.push(own);
  storage = new MemoryStorage();
  world = new World({ clock: new Clock(NOON * 1000), storage, developer: true });
  game = new TestGame(world);
});
// `hooks` is shared by the module, so a hook left in it would act in the next test. It is looked
// up by identity because a test may have put others in front.
afterEach(() => void hooks.splice(hooks.indexOf(own), 1));

const wakeAt = (seconds: number): void => game.sleepUntil(seconds * 1000);
const leave = () => {
  game.network.call_logout();
  world.clock.advance(100);
};

it.each([
  [
    'plays all the time',
    () => {
      for (let hour = 3; hour <= 30 * 24; hour += 3) wakeAt(NOON + hour * HOUR);
    },
    30,
  ],
  [
    'comes back after it',
    () => {
      leave();
      wakeAt(NOON + 30 * DAY);
      new TestGame(world);
    },
    1,
  ],
  [
    'is away, while others have to do with them',
    () => {
      leave();
      for (let day = 1; day <= 30; day++) {
        wakeAt(NOON + day * DAY);
        // Settles the absent player's turns daily, which is why this case expects 30 separate
        // strikes, whereas the one before gets a single strike with `times` 30.
        world.act(() => renewDay(game.player));
      }
    },
    30,
  ],
])('a month of somebody who %s: every turn comes in its order, once, and settles what is cleared', (_, live, strikes) => {
  const { data } = game.player;
  const turns: { name: string; at: number; times: number; films: number }[] = [];
  const hear = (name: string) => (_player: unknown, at: number, times: number) => turns.push({ name, at, times, films: data.GetTodayFilmCount() });
  const evening = { hour: 21, settle: hear('settle'), begin: hear('begin') };
  own.turns = [{ hour: 5, begin: hear('dawn') }, { hour: 21, weekday: 0, settle: hear('week') }, { hour: 21, late: 3, begin: hear('late') }, evening];
  // This hook must stand before `own`, as turns of one moment run in hook order: the count is
  // already 0 when `begin` is heard. Ten seconds later it returns to 2, so each `settle` must see
  // 2 and each `begin` 0.
  hooks.unshift({
    turns: [
      { hour: 21, begin: () => data.SetTodayFilmCount(0) },
      { hour: 21, late: 10, begin: () => data.SetTodayFilmCount(2) },
    ],
  });
  game.change(() => data.SetTodayFilmCount(2));
  live();
  hooks.shift();

  const of = (name: string) => turns.filter((turn) => turn.name === name);
  const times = (name: string) => of(name).reduce((sum, turn) => sum + turn.times, 0);
  expect(turns.map(({ at }) => at)).toEqual(turns.map(({ at }) => at).sort((a, b) => a - b));
  // From noon on 1 March to the 31st, 21:00 passes on the 1st to the 30th and 5:00 on the 2nd to
  // the 31st, 30 times each. The Sundays are the 1st, 8th, 15th, 22nd and 29th, hence 5.
  expect(['dawn', 'settle', 'begin', 'late', 'week'].map(times)).toEqual([30, 30, 30, 30, 5]);
  expect([of('settle').length, of('settle').at(-1)!.at, of('late').at(-1)!.at]).toEqual([strikes, on(30, 21), on(30, 21, 3)]);
  expect(new Set(of('settle').map(({ films }) => films))).toEqual(new Set([2]));
  expect(new Set(of('begin').map(({ films }) => films))).toEqual(new Set([0]));
  expect(of('week').every(({ at }) => new Date(at * 1000).getDay() === 0)).toBe(true);
});

it('strikes once for hours that were never heeded, and again soon after a clock that was years ahead', () => {
  const times: number[] = [];
  own.turns = [{ hour: 21, begin: (_player, _at, count) => times.push(count) }];
  const { data } = game.player;
  // Zero means never heeded; `dueTurns` then counts one strike instead of all those since the
  // calendar began.
  game.change(() => data.SetPlayerResetTime(21, 0));
  world.clock.advance(1000);
  expect([times, data.GetPlayerResetTime(21)]).toEqual([[1], on(0, 21)]);
  wakeAt(NOON + 9 * 365 * DAY);
  wakeAt(NOON);
  times.length = 0;
  wakeAt(on(1, 21));
  // Set right by a few seconds, the clock passes the hour a second time.
  wakeAt(on(1, 21) - 2);
  wakeAt(on(1, 21, 5));
  expect(times).toEqual([1]);
});

it.each([
  ['hours', 8 * HOUR],
  ['years', 9 * 365 * DAY],
])('a clock that was %s ahead costs neither cards nor money', (_, ahead) => {
  wakeAt(NOON + ahead);
  game.change((player) => {
    useFilmCard(player);
    openInCinemas(player, { id: 1, name: 'Dawn', result: { total_box_office: 300_000, type: 3 } as never, more: 0 });
  });
  const { data } = game.player;
  const before = data.GetDollar();
  wakeAt(NOON);
  game.ask((network) => network.call_video_lingqu(0));
  expect([data.GetDollar(), data.GetFilmCard()]).toEqual([before, 3]);
  wakeAt(NOON + HOUR);
  game.ask((network) => network.call_video_lingqu(0));
  // Earnings run from the moment the clock was set back, not from the opening in the future: one
  // hour pays 60 times `shouyi`.
  expect(data.GetDollar()).toBe(before + 60 * JSON.parse(data.GetMovieInfo(0)).shouyi);
  wakeAt(NOON + 2 * HOUR + 60);
  game.ask((network) => network.call_video_lingqu(0));
  expect(data.GetMovieInfo(0)).toBe('');
});

it('does what was planned when its time comes, or when somebody is there again; what fails does not come back', () => {
  own.deeds = {
    say: (_world, { word }: { word: string }) => void heard.push(word),
    fail: () => {
      heard.push('tried');
      throw new Error('a mistake');
    },
  };
  world.act(() => {
    later(world, 600, 'say', { word: 'last' });
    later(world, 60, 'say', { word: 'first' });
    later(world, 300, 'fail', 0);
    later(world, 300, 'nobody knows', 0);
  });
  // The clock advances in milliseconds while `later` counts seconds, so the deed planned for 60 is
  // still waiting after 30 and runs at 61.
  world.clock.advance(30_000);
  expect(heard).toEqual([]);
  world.clock.advance(31_000);
  expect(heard).toEqual(['first']);
  leave();
  world.clock.advance(DAY * 10);
  world = new World({ clock: new Clock((NOON + DAY) * 1000), storage });
  wakeAt(NOON + DAY);
  expect(heard).toEqual(['first']);
  new TestGame(world);
  world.clock.advance(3000);
  // Overdue deeds run by planned time, not in the order they were added: both at 300 come before
  // the one at 600. 'tried' appears once because a failed plan is dropped, and the failure doesn't
  // hold up 'last'.
  expect(heard).toEqual(['first', 'tried', 'last']);
  expect(causedErrors()).toEqual(['a mistake', 'Nobody knows the deed nobody knows.']);
});

it('beats while somebody plays', () => {
  own.beats = [{ every: 60, run: () => void heard.push('beat') }];
  world.clock.advance(180_000);
  expect(heard.length).toBe(3);
  leave();
  world.clock.advance(180_000);
  expect(heard.length).toBe(3);
  new TestGame(world);
  // Three minutes passed unattended yet bring one beat, since `keepTime` only asks whether the
  // minute differs from that of its last look.
  expect(heard.length).toBe(4);
});

it('counts days from the opening on, and what comes back every so many of them', () => {
  // `dayOf` changes at midnight, `gameDay` at 21:00.
  expect([dayOf(world), dayOf(world, on(2, 0)), gameDay(world, on(1, 20)), gameDay(world, on(1, 21)), gameDay(world, on(31, 20))]).toEqual([0, 1, 0, 1, 30]);
  const rush = { every: 7, from: 3, days: 2 };
  // Days count from 0 on 1 March, so `from: 3` opens on the 4th and `days: 2` closes it at
  // midnight on the 6th. Round 0 lasts through the 10th, and round 1 begins on the 11th.
  const rounds = [1, 4, 5, 6, 10, 11].map((day) => turnOf(world, rush, on(day, 12)));
  expect(rounds.map(({ round, runs }) => `${round} ${runs}`)).toEqual(['0 false', '0 true', '0 true', '0 false', '0 false', '1 true']);
  expect([rounds[0].begin, rounds[0].end, rounds[5].end]).toEqual([on(4, 0), on(6, 0), on(13, 0)]);
  const mondays = { every: 7, from: { weekday: 1 }, days: 7 };
  // The opening falls on a Sunday, so round 0 began on the Monday before it, 23 February, written
  // as `on(-5, 0)`.
  expect([turnOf(world, mondays), turnOf(world, mondays, on(2, 0))]).toEqual([
    { round: 0, begin: on(-5, 0), end: on(2, 0), runs: true },
    { round: 1, begin: on(2, 0), end: on(9, 0), runs: true },
  ]);
});

it('keeps its opening day once somebody has played, and goes on from there when the clock says that was still to come', () => {
  leave();
  const day = (at: number): [number, number] => {
    const { config, seconds } = new World({ clock: new Clock(at * 1000), storage });
    return [config.GetOpenTime(), seconds];
  };
  const opened = world.config.GetOpenTime();
  // Somebody was there a day after it.
  new TestGame(new World({ clock: new Clock((NOON + DAY) * 1000), storage })).leave();
  // The time expected is 5001 whole days after the clock's, so the minute past noon is kept.
  expect(day(NOON + 60 - 5000 * DAY)).toEqual([opened, NOON + 60 + DAY]);
  expect(day(NOON + 3 * DAY)).toEqual([opened, NOON + 3 * DAY]);
  // Nobody has played in this one.
  const empty = new MemoryStorage();
  for (const at of [NOON, NOON - DAY]) expect(new World({ clock: new Clock(at * 1000), storage: empty }).config.GetOpenTime()).toBe(at);
});

it('lets developers skip days, and tells every client', () => {
  const { sync } = new TestGame(world, 'Bob').app;
  sync.init();
  game.ask((network) => network.call_gm_command('@day 3'));
  expect(Math.floor(sync.serverTimeBys / 60)).toBe((NOON + 3 * DAY) / 60);
  // The second world's clock still says NOON; the skipped days reach it through the storage.
  expect([dayOf(world), dayOf(new World({ clock: new Clock(NOON * 1000), storage }))]).toEqual([3, 3]);
  game.ask((network) => network.call_gm_command('@building 2 3'));
  expect(game.player.data.GetQiYeBuildLevel(2)).toBe(3);
});
