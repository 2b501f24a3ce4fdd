/** Reads pairs of a number from which on something holds, and what holds then. */
export function stepOf(pairs: readonly number[], at: number): number {
  const place = pairs.findLastIndex((first, index) => index % 2 === 0 && first <= at);
  return place < 0 ? 0 : pairs[place + 1];
}
