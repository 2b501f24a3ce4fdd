/*
 * Checks that the made-up people of the town follow from their number and the day alone, and that
 * players stand beside them under the same functions. Worlds are opened at a chosen hour after a
 * fixed noon, so days and blocks can be worked out by hand. Only films of players are kept; those
 * of the others are made again when asked for.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../src/base/Clock';
import { loadTables } from '../test/support/tables';
import { filmsOf, near, personOf, starsOf, town } from './people';
import { tell } from './rules/hooks';
import { MemoryStorage } from './Storage';
import { TestGame } from '../test/support/TestGame';
import { World } from './World';

beforeAll(loadTables);

const HOUR = 3600;
const NOON = new Date(2024, 4, 1, 12).getTime();
/** The server that opened at noon, so many hours later. */
function open(hours = 0, storage = new MemoryStorage()): World {
  // This first world leaves its opening time in the storage, where the second finds it.
  if (hours) new World({ clock: new Clock(NOON), storage });
  return new World({ clock: new Clock(NOON + hours * HOUR * 1000), storage });
}

it('is the same town after a restart, with the films of yesterday', () => {
  const seen = (world: World): string =>
    JSON.stringify(town(world).map((person) => [person, starsOf(world, person).map(({ starId, starLv }) => [starId, starLv]), filmsOf(world, person)]));
  expect(seen(open(30))).toBe(seen(open(30)));
  const [then, now] = [open(), open(24)];
  for (const n of [1, 80, 150]) {
    const [before, after] = [then, now].map((world) => filmsOf(world, town(world)[n - 1], 0));
    // At noon only part of the day's films are out, and a day later all of them. The earlier list
    // has to be the beginning of the later one, even for somebody who has moved up a block since.
    expect(after.slice(0, before.length)).toEqual(before);
  }
});

it('has somebody at every block, on the first day and a year later', () => {
  for (const days of [0, 365]) {
    const world = open(24 * days);
    // On the first day numbers 146 to 150 live at block 1 and 1 to 5 at block 30, just five to a
    // block.
    expect(Array.from({ length: 30 }, (_, block) => near(world, block + 1, 5).filter((person) => person.block === block + 1).length)).toEqual(
      new Array(30).fill(5),
    );
    // Family names come back after 60 numbers, but by then the row of the given name has moved on
    // by one.
    expect(new Set(town(world).map(({ name }) => name)).size).toBe(150 + days);
  }
});

it('introduces others with every turn, and nobody twice', () => {
  const world = open();
  const [known] = near(world, 9, 1);
  const met = [0, 1, 2].flatMap((turn) => near(world, 9, 8, { turn, without: [known.guid] }).map(({ guid }) => guid));
  // Without the known one 149 are left. Turn 1000 begins at place 8000 % 149 = 103, so a high turn
  // goes round instead of running out.
  expect([new Set(met).size, met.includes(known.guid), near(world, 9, 8, { turn: 1000 }).length]).toEqual([24, false, 8]);
});

it('knows players and those who are made up, and nobody else', () => {
  const world = open();
  const { player } = new TestGame(world);
  expect(personOf(world, player.id)).toMatchObject({ name: 'v_1,Ada', block: 1, made: 0 });
  expect(personOf(world, 'D150_1')).toBe(town(world)[149]);
  // D01_1 finds number 1, whose guid is D1_1, and is refused for the difference; D151_1 comes only
  // the next day.
  expect(['', 'nobody', 'D0_1', 'D1', 'D01_1', 'D1_2', 'D151_1', 'd1_1', '__proto__'].filter((guid) => personOf(world, guid))).toEqual([]);
});

it("remembers a player's films of two days, but none that came too late for its day", () => {
  const world = open(72);
  const { player } = new TestGame(world);
  // At noon, 20:30, 21:00, and on each of the next days: the day of the game turns at 21:00.
  for (const hours of [0, 8.5, 8.8, 9, 24, 48, 56.9]) {
    world.act(() => tell('film', player, { at: NOON / 1000 + hours * HOUR, id: 1, name: '', genre: 1, type: 1, score: 5, ticket: 1, cast: [] }));
    if (hours === 8.8) expect(filmsOf(world, personOf(world, player.id)!, 0)).toHaveLength(2);
  }
  // The day closes for films at 20:45, so those of 20:48 and 20:54 are missing. Day 1 has the
  // films of 21:00 and the next noon, day 2 one; with it day 0 was dropped, as only two days are
  // kept.
  expect([0, 1, 2, 3].map((day) => filmsOf(world, personOf(world, player.id)!, day).length)).toEqual([0, 2, 1, 0]);
});
