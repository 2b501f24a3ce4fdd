import { guideSteps } from './guideSteps';

/** What the rival's film takes in both duels of the tutorial. */
export const RIVAL_TAKINGS = 28350;
/** By how much a duel is decided, at least, and how far that varies. */
const MARGIN = 800;
const SPREAD = 2000;

const { GUID_TYPE_NEW_31, GUID_TYPE_NEW_41, GUID_TYPE_NEW_42 } = guideSteps;

/** The first duel of the tutorial is lost and the second one won, whatever the film is like: its takings must say the same. */
export function duelTakings(step: number, takings: number): number {
  const margin = MARGIN + (takings % SPREAD);
  // Who leaves before the first film is released brings it to the first duel.
  if (step <= GUID_TYPE_NEW_31) return Math.min(takings, RIVAL_TAKINGS - margin);
  // The step ends with the shooting, a moment before the film does.
  if (step === GUID_TYPE_NEW_41 || step === GUID_TYPE_NEW_42) return Math.max(takings, RIVAL_TAKINGS + margin);
  return takings;
}
