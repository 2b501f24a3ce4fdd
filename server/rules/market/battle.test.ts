/*
 * Checks how talents change the scores of two sides and who wins then. Pairs of talent and score
 * become star records, fight with a fixed luck, and are compared as plain scores. The expected
 * numbers rest on the talent rows of the loaded tables.
 */
import { beforeAll, expect, it } from 'vitest';
import { Template } from '../../../src/game/data/Template';
import { loadTables } from '../../../test/support/tables';
import { battle } from './battle';

// The cases are listed before this runs, so they hold bare pairs, and stars are looked up only
// inside the tests.
beforeAll(loadTables);

/** Stars by talent and score. */
type Stars = [talent: number, score: number][];
/**
 * Takes a different star for each place, so the tables need as many of a talent as the longest
 * side that uses it.
 */
const line = (stars: Stars) =>
  stars.map(([talent, score], place) => ({ id: Template.data.tb_star.filter((star) => star.talent === talent)[place].id, lv: 1, name: '', star: 1, score }));
const scores = ({ star_info }: { star_info: { score: number }[] }) => star_info.map(({ score }) => score);

// Chances and percents: 1 its own +15, 2 +30 if the side is weaker, 3 all +6, 4 the strongest rival -12, 5 +10 for each weaker one, 6 +20 in the last place.
// prettier-ignore
it.each<[string, Stars, Stars, number, number[], number[], number, boolean]>([
  ['without luck the greater total wins', [[1, 100], [3, 50]], [[1, 149]], 1, [100, 50], [149], 0, true],
  ['a tie is lost', [[1, 100]], [[1, 100]], 1, [100], [100], 0, false],
  ['a star helps themselves', [[1, 100], [1, 50]], [[2, 10]], 0, [115, 57], [13], 2, true],
  ['who leads needs no counter', [[2, 100]], [[2, 90]], 0, [100], [117], 0, false],
  ['one inspires all, another daunts the strongest', [[3, 100], [4, 100]], [[6, 50], [6, 200]], 0, [106, 106], [50, 216], 2, false],
  ['a star grows with two weaker rivals at most', [[5, 100], [5, 20]], [[2, 30], [2, 30], [2, 30]], 0, [120, 20], [39, 39, 39], 1, true],
  ['the last one has a great entrance', [[6, 100], [6, 100]], [[2, 1]], 0, [100, 120], [1], 1, true],
  ['a third kind of talent is not heard', [[1, 100], [3, 100], [6, 100]], [[6, 1]], 0, [121, 106, 106], [1], 2, true],
])('%s', (_, mine, theirs, luck, own, others, helped, won) => {
  // Luck 0 lets each talent with a reason speak, luck 1 none: 1 * 100 is below no percentage.
  // Scores are rounded down, so 50 with +15 gives 57.
  const fought = battle(line(mine), line(theirs), { luck: () => luck });
  expect([scores(fought.mine), scores(fought.theirs), fought.mine.talent_list.length, fought.won]).toEqual([own, others, helped, won]);
  expect(fought.mine.score).toBe(own.reduce((sum, score) => sum + score, 0));
});

it('leaves the talents of a venue at home', () => {
  // Their own +15 would make 126 of 110 and beat 115.
  expect(battle(line([[1, 100]]), line([[1, 110]]), { luck: () => 0, defends: false })).toMatchObject({
    mine: { score: 115 },
    theirs: { score: 110, talent_list: [] },
    won: true,
  });
});
