import { guideSteps } from './guideSteps';

/*
 * The story of the tutorial is told with three films: the first one delights, the second one loses a duel by a little, the third one wins it.
 * Chance decides what else becomes of them, but never that.
 */

/** What the rival's film takes in both duels of the tutorial. */
export const RIVAL_TAKINGS = 28350;
/** By how much a duel is decided, at least, and how far that varies. */
const MARGIN = 800;
const SPREAD = 2000;

const { GUID_TYPE_22: FRIEND, GUID_TYPE_NEW_31: LOST, GUID_TYPE_NEW_41, GUID_TYPE_NEW_42 } = guideSteps;
/** The step ends with the shooting, a moment before the film does. */
const isWon = (step: number): boolean => step === GUID_TYPE_NEW_41 || step === GUID_TYPE_NEW_42;
const isFirst = (step: number): boolean => step < FRIEND;

/** Whether a film that is shot at a step reaches its targets even if nobody taps. */
export const mustReachTargets = (step: number): boolean => isFirst(step) || isWon(step);

/** The score of a film that ends at a step: three stars for the first one, and praise for the one that wins. */
export function tutorialScore(step: number, score: number): number {
  const least = isFirst(step) ? 5 : isWon(step) ? 7 : 0;
  return score < least ? Math.round(10 * (least + (score % 1) / 2)) / 10 : score;
}

/** The first duel of the tutorial is lost and the second one won, whatever the film is like: its takings must say the same. */
export function duelTakings(step: number, takings: number): number {
  const margin = MARGIN + (takings % SPREAD);
  // Who leaves before the first film is released brings it to the first duel.
  if (step <= LOST) return Math.min(takings, RIVAL_TAKINGS - margin);
  if (isWon(step)) return Math.max(takings, RIVAL_TAKINGS + margin);
  return takings;
}
