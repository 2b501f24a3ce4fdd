/*
 * Checks that duelTakings keeps the first tutorial duel lost and the second won, for takings
 * below, at and above the rival's.
 */
import { expect, it } from 'vitest';
import { duelTakings, RIVAL_TAKINGS } from './tutorialDuel';

it.each([0, 5000, RIVAL_TAKINGS, 90_000])('decides the duels of the tutorial, whatever a film of %i takes', (takings) => {
  for (const step of [20, 31]) expect(duelTakings(step, takings)).toBeLessThan(RIVAL_TAKINGS);
  for (const step of [41, 42]) expect(duelTakings(step, takings)).toBeGreaterThan(RIVAL_TAKINGS);
  expect(duelTakings(52, takings)).toBe(takings);
});
