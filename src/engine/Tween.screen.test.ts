/*
 * Checks tweens on a clock that moves only by advance, so each position can be worked out
 * beforehand. A tween takes runtime.clock when it is made, hence a fresh clock before each test. A
 * waiting() of 0 shows that ended tweens left nothing on it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Clock } from '../base/Clock';
import { Scope } from '../base/Scope';
import { runtime } from './runtime';
import { easings } from './easings';
import { Tween } from './Tween';

const errors: unknown[] = [];
let clock: Clock;
beforeEach(() => {
  clock = runtime.clock = new Clock(0, (error) => errors.push(error));
});

test('a tween starts from the values after its delay, and arrives exactly', () => {
  const box = { x: 0, scale: 0.1 };
  const end = vi.fn();
  Tween.to(box, { x: 100, scale: 0.7 }, 400, { ease: 'sineOut', delay: 200, end });
  clock.advance(100);
  // Falls within the delay, so the move starts from 50, not 0. At 400 ms, 200 of its 400 ms have
  // passed since it set out at 200: 50 + 50 * 0.707 is about 85.4.
  box.x = 50;
  clock.advance(300);
  expect(box.x).toBeCloseTo(50 + 50 * Math.sin(Math.PI / 4));
  expect(end).not.toHaveBeenCalled();
  clock.advance(5000);
  expect(box).toEqual({ x: 100, scale: 0.7 });
  expect(end).toHaveBeenCalledOnce();
  expect(clock.waiting()).toBe(0);
});

test('"from" sets the start at once and comes back', () => {
  const box = { x: 20 };
  Tween.from(box, { x: 720 }, 400);
  expect(box.x).toBe(720);
  clock.advance(200);
  expect(box.x).toBeCloseTo(370);
  clock.advance(200);
  expect(box.x).toBe(20);
});

test('tweens end with a stop, with their scope, and with a destroyed target; no end is told', () => {
  const end = vi.fn();
  const scope = new Scope(clock);
  const [stopped, owned, destroyed] = [{ x: 0 }, { x: 0 }, { x: 0, destroyed: false }];
  Tween.to(stopped, { x: 100 }, 100, { end });
  // Both tweens start from 0 and write x in the same frame. Halfway, the first writes 50 and the
  // second 100, which stays.
  Tween.to(stopped, { x: 200 }, 100, { end });
  Tween.to(owned, { x: 100 }, 100, { end, scope });
  Tween.to(destroyed, { x: 100 }, 100, { end });
  clock.advance(50);
  Tween.stop(stopped);
  scope.end();
  destroyed.destroyed = true;
  clock.advance(100);
  expect([stopped.x, owned.x, destroyed.x]).toEqual([expect.closeTo(100), expect.closeTo(50), expect.closeTo(50)]);
  expect(end).not.toHaveBeenCalled();
  // The scope has ended already, so this tween must not stay on the clock.
  Tween.to(owned, { x: 0 }, 100, { scope });
  expect(clock.waiting()).toBe(0);
});

test('an error in a callback is reported, and harms no other tween', () => {
  const [first, second] = [{ x: 0 }, { x: 0 }];
  const end = vi.fn();
  const step = () => {
    throw new Error('oops');
  };
  Tween.to(first, { x: 1 }, 10, { step, end });
  Tween.to(second, { x: 1 }, 10);
  // The frame at 20 is past the end: the goal is set, step throws, and end still runs in the
  // finally block.
  clock.advance(20);
  expect([second.x, end.mock.calls.length, errors.length]).toEqual([1, 1, 1]);
  expect(clock.waiting()).toBe(0);
});

test('what is no number is named', () => {
  expect(() => Tween.to({ x: 0 } as { x: number; y?: number }, { y: 5 }, 100)).toThrow('"y" can\'t go from undefined to 5');
  expect(() => Tween.to({ x: 0 }, { x: 5 }, 100, { ease: 'sineUp' as never })).toThrow('sineUp');
});

test('every curve runs from 0 to 1', () => {
  for (const [name, ease] of Object.entries(easings)) expect([name, ease(0), ease(1)]).toEqual([name, expect.closeTo(0), expect.closeTo(1)]);
});
