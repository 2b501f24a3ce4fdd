/*
 * Starts listeners, a timer and a frame callback on a scope and its part, ends the whole, then
 * fires the event and moves the clock to see that nothing more is heard.
 */
import { expect, test } from 'vitest';
import { Clock } from './Clock';
import { EventDispatcher } from './EventDispatcher';
import { Scope } from './Scope';
import { causedErrors } from '../../test/support/errors';

test('whatever a scope has started ends with it, its parts too, and nothing starts afterwards', () => {
  const clock = new Clock(0);
  const source = new EventDispatcher();
  const scope = new Scope(clock);
  const heard: string[] = [];
  const listen = (where: Scope, name: string) => where.on(source, 'tick', () => heard.push(name));
  const part = scope.part();
  listen(scope, 'whole');
  listen(part, 'part');
  const stop = listen(scope, 'stopped');
  scope.every(10, () => heard.push('timer'));
  part.frame(() => heard.push('frame'));
  // Added last, so it is undone first: its error comes while the listener and the part still wait
  // to be undone.
  scope.add(() => {
    throw new Error('oops');
  });
  stop();
  source.event('tick');
  expect(heard).toEqual(['whole', 'part']);
  scope.end();
  listen(part, 'late');
  scope.after(10, () => heard.push('late'));
  source.event('tick');
  clock.advance(100);
  // The 2 are 'whole' and 'part', heard before the end.
  expect([heard.length, clock.waiting(), source.hasListener('tick')]).toEqual([2, 0, false]);
  expect(causedErrors()).toEqual(['oops']);
});
