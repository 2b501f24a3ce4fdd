/* Lists of pairs, as tables and rewards have them: items with their counts, attributes with their values. */

/** The value that stands with a key. A value may look like a key, so nobody should search for it themselves. */
export const valueIn = (pairs: readonly number[], key: number, otherwise = 0): number =>
  pairs.find((_, place) => place % 2 === 1 && pairs[place - 1] === key) ?? otherwise;

/** All values so many times. */
export const multiplied = (pairs: readonly number[], times: number): number[] => pairs.map((value, place) => (place % 2 ? times * value : value));
