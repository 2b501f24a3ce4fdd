import { expect, it } from 'vitest';
import { TimeOfDay } from './TimeOfDay';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const NOON = new Date(2030, 4, 1, 12).getTime();

/** A machine whose clock can be set, and the time of a world on it. */
function start(now = NOON) {
  const clock = { day: now, on: 5 * DAY };
  const log: string[] = [];
  const time = new TimeOfDay(NOON, NOON - 30 * DAY, (line) => log.push(line), { day: () => clock.day, on: () => clock.on });
  /** Lets time pass, and sets the clock by so much. Returns by how much the world is off what it was. */
  const pass = (elapsed: number, set = 0): number => {
    clock.day += elapsed + set;
    clock.on += elapsed;
    return time.now - (NOON + clock.on - 5 * DAY);
  };
  return { log, pass };
}

it('goes by the clock of the machine, also when that is set right by a little or has slept', () => {
  const { log, pass } = start();
  expect([pass(MINUTE), pass(50, 900), pass(50, -2000), pass(8 * HOUR)]).toEqual([0, 900, -1100, -1100]);
  expect(log).toEqual([]);
});

it.each([DAY, 7 * DAY, 9 * 365 * DAY, -HOUR, -7 * DAY])('follows a jump by %i only once it has lasted', (jump) => {
  const { log, pass } = start();
  expect([pass(50, jump), pass(15_000), pass(50, -jump), pass(10 * MINUTE)]).toEqual([0, 0, 0, 0]);
  expect(log).toHaveLength(2);
  expect([pass(50, jump), pass(4 * MINUTE), pass(MINUTE), pass(MINUTE)]).toEqual([0, 0, jump, jump]);
  expect(log).toHaveLength(4);
});

it('never follows to a time before the world was opened, nor begins there', () => {
  const past = -20 * 365 * DAY;
  const running = start();
  expect([running.pass(50, past), running.pass(HOUR), running.pass(50, -past)]).toEqual([0, 0, 0]);
  const empty = start(NOON + past);
  expect([empty.pass(50), empty.pass(HOUR), empty.pass(50, -past)]).toEqual([0, 0, 0]);
});
