/*
 * Moves a clock by hand and compares the list that its callbacks, and in the second test its error
 * handler, write to, so one comparison checks order as well as count.
 */
import { beforeEach, expect, test } from 'vitest';
import { Clock } from './Clock';

let clock: Clock;
let heard: unknown[];
const owner = {};
const say = (word: unknown) => () => void heard.push(word);
beforeEach(() => {
  heard = [];
  clock = new Clock(1000, (error) => heard.push((error as Error).message));
});

test('timers run in the order of their times, in one long step as in many short ones', () => {
  const pass = (steps: number[]) => {
    clock = new Clock(1000);
    heard = [];
    clock.loop(owner, 40, () => heard.push(clock.now));
    clock.once(owner, 100, () => clock.once(owner, 50, say('chained')));
    clock.once(owner, 30, say('first'));
    steps.forEach((step) => clock.advance(step));
    return heard;
  };
  const long = pass([208]);
  // 208 ms make 13 slices of 16, and a timer runs in the first slice that reaches its due time: 40
  // gives 48, 120 gives 128. The chained one is armed at 112, is due at 162 and runs at 176.
  expect(long).toEqual(['first', 48, 80, 128, 160, 'chained', 208]);
  expect(pass(Array(13).fill(16))).toEqual(long);
  expect(clock.time).toBe(1208);
});

test('arming again replaces, clearing ends, also from within a callback; an error harms nobody else', () => {
  const again = say('again');
  clock.once(owner, 10, again);
  clock.once(owner, 30, again);
  clock.advance(16);
  expect(heard).toEqual([]);
  clock.frame(owner, () => {
    heard.push('frame');
    clock.clear(owner);
    throw new Error('oops');
  });
  clock.frame(owner, say('never'));
  clock.frame({}, say('other'));
  clock.later(owner, again);
  clock.advance(16);
  // The one callback left is the frame step of the other owner.
  expect([heard, clock.waiting(owner), clock.waiting()]).toEqual([['again', 'frame', 'oops', 'other'], 0, 1]);
});
