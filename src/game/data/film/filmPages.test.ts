/*
 * Checks what the film pages compute: script cards and their marks, the order of candidates, and
 * the figures of the release. Small tables are set before each test, and the script and star
 * helpers build rows on them, so expected values can be worked out by hand.
 */
import { beforeEach, expect, it } from 'vitest';
import { beforeSkill, candidatesFor, demandFor, genreOrder, levelFills, litStars, needsExtra, scriptCards } from './filmPages';
import { Template, type Row, type TableData } from '../Template';

/** Scripts for three actors of any kind who have label 7. */
const script = (id: number, stars: number, people_pro: number[], more = {}) => ({
  id,
  stars,
  people_pro,
  sex: [0, 0, 0],
  age: [],
  country: [],
  star_type: [],
  label: [7],
  attr: [1, 2, 1, 3, 1, 0],
  like: [3, 1, 2],
  ...more,
});
/**
 * Looks its row up when called, so it belongs inside a test, after the tables are set.
 */
const star = (id: number, starXing = 3, starStage = 0, starLv = 1, starCountry = 1) => ({
  starId: id,
  starTemp: Template.getStarTempById(id),
  starXing,
  starStage,
  starLv,
  starCountry,
});

beforeEach(() => {
  const tb_star = [2, 3, 4, 5, 6, 7].map((id) => ({ id, base: [1, 1, 1, id < 4 ? 2 : 1], label: [7, 1] }));
  const tb_juben = [script(1, 3, [30, 30, 30]), script(2, 5, [30, 30, 30]), script(3, 5, [90, 30, 30]), script(4, 1, [30, 30, 30], { label: [9] })];
  Template.setData({ tb_star, tb_juben, tb_move_style: [{ id: 1 }, { id: 2 }, { id: 3 }] } as unknown as TableData);
});

it('sorts the scripts on offer and marks two of them', () => {
  // No script has id 99, so that offer yields no card.
  const offers = [1, 2, 3, 4, 99].map((id) => ({ id, name: `片${id}` }));
  const cards = (stars: number[], challenge = 0) =>
    scriptCards(offers, { shares: [30, 35, 30], stars, challenge }).map(({ id, pos, hot_num, qihe_num, mark }) => [id, pos, hot_num, qihe_num, mark]);
  // The first two scripts take all six stars.
  expect(cards([2, 3, 4, 5, 6, 7])).toEqual([
    [3, 3, 2, 0, ''],
    [2, 2, 3, 3, 'match'],
    [1, 1, 3, 3, 'hot'],
    [4, 4, 3, 0, ''],
  ]);
  // Two stars are fewer than three roles, so no script counts a match; the challenge leads despite
  // its low grade and takes the hot mark first.
  expect(cards([2, 3], 4)).toEqual([
    [4, 4, 3, 0, 'hot'],
    [3, 3, 2, 0, ''],
    [2, 2, 3, 0, ''],
    [1, 1, 3, 0, ''],
  ]);
});

it('lists who may play a role', () => {
  const role = { ...Template.getJubenTempById(1)!, sex: [1, 0, 0] } as Row<'tb_juben'>;
  const stars = [star(2, 6), star(4, 3, 2, 9), star(5, 4), star(6, 3, 3, 1), star(7, 3, 3, 1, 0)];
  // Star 2 has the highest starXing but fails the role's sex. Stars 7 and 6 tie until starCountry,
  // where 0 precedes 1; star 4 has the highest level, but stage 2 loses to 3.
  expect(candidatesFor(role, 0, stars).map(({ starId }) => starId)).toEqual([5, 7, 6, 4]);
  expect(candidatesFor(role, 0, stars, (id) => id === 4)[0].starId).toBe(4);
  expect([needsExtra([], [], false), needsExtra([4, 5], [5, 4], true), needsExtra([4, 5], [5, 4], false), needsExtra([4, 5], [5], true)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(genreOrder(role).map(({ id }) => id)).toEqual([3, 1, 2]);
});

it('measures what is shown at the release', () => {
  const row = Template.getJubenTempById(1)!;
  // Type 4 is in no role and still counts once, hence 1/6.
  expect([1, 2, 4].map((type) => demandFor(row, type))).toEqual([3 / 6, 1 / 6, 1 / 6]);
  const needOf = (level: number) => (level < 31 ? level * 10 : 0);
  expect(levelFills(3, 5, 20, needOf)).toEqual([
    { level: 3, need: 30, part: 1 },
    { level: 4, need: 40, part: 1 },
    { level: 5, need: 50, part: 0.4 },
  ]);
  // A level that asks for nothing shows a full bar instead of dividing by 0.
  expect([levelFills(5, 5, 0, needOf)[0].part, levelFills(31, 31, 7, needOf)[0].part]).toEqual([0, 1]);
  expect([[4, 5, 7.5, 10].map(litStars), Math.floor(beforeSkill(120, 20))]).toEqual([[2, 3, 4, 5], 100]);
});
