import { pairsOf } from './pairs';
/** Reads pairs of a number from which on something holds, and what holds then. */
export const stepOf = (pairs: readonly number[], at: number): number => pairsOf(pairs).findLast(([first]) => first <= at)?.[1] ?? 0;
