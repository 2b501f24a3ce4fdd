/* Lists of pairs, as tables and rewards have them: items with their counts, attributes with their values. */

/** The pairs one by one: `for (const [id, count] of pairsOf(goods))`. */
export const pairsOf = (pairs: readonly number[]): [key: number, value: number][] =>
  Array.from({ length: Math.floor(pairs.length / 2) }, (_, place) => [pairs[2 * place], pairs[2 * place + 1]]);

/** The value that stands with a key. A value may look like a key, so nobody should search for it themselves. */
export const valueIn = (pairs: readonly number[], key: number, otherwise = 0): number => pairsOf(pairs).find(([present]) => present === key)?.[1] ?? otherwise;

/** All that stands with a key, added up. */
export const sumIn = (pairs: readonly number[], key: number): number =>
  pairsOf(pairs).reduce((sum, [present, value]) => sum + (present === key ? value : 0), 0);

/** All values so many times. */
export const multiplied = (pairs: readonly number[], times: number): number[] => pairs.map((value, place) => (place % 2 ? times * value : value));
