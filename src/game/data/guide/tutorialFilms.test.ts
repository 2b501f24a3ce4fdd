/*
 * Checks that the tutorial's films keep their outcomes, in takings and in score, whatever chance
 * gives them.
 */
import { expect, it } from 'vitest';
import { duelTakings, RIVAL_TAKINGS, tutorialScore } from './tutorialFilms';

it.each([0, 5000, RIVAL_TAKINGS, 90_000])('decides the duels of the tutorial, whatever a film of %i takes', (takings) => {
  for (const step of [20, 31]) expect(duelTakings(step, takings)).toBeLessThan(RIVAL_TAKINGS);
  for (const step of [41, 42]) expect(duelTakings(step, takings)).toBeGreaterThan(RIVAL_TAKINGS);
  expect(duelTakings(52, takings)).toBe(takings);
});

it.each([0.3, 4.4, 6.9, 9.8])('lets a first film of %f please, and the one that wins a duel more so', (score) => {
  // Half the score, rounded, must give three stars: the least score of 5 makes 2.5, which rounds
  // up to 3.
  expect(Math.round(tutorialScore(20, score) / 2)).toBeGreaterThanOrEqual(3);
  expect(tutorialScore(42, score)).toBeGreaterThanOrEqual(7);
  expect([tutorialScore(31, score), tutorialScore(52, score)]).toEqual([score, score]);
});
