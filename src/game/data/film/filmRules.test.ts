/*
 * Checks prices, casting, targets, audience, expectation and city blocks against a small set of
 * tables. The tables go into the static data of Template before each test, and the functions look
 * up their rows there, so the expected numbers follow from the rows below. Scripts and performers
 * are passed in as arguments, and some tests spread the script into a variant.
 */
import { beforeEach, expect, it } from 'vitest';
import {
  activeBonds,
  castFee,
  castingFee,
  fitScore,
  fitsRole,
  labelBonus,
  matchCount,
  matchedRoles,
  matchingLabels,
  ownBonds,
  type Performer,
} from './filmCast';
import {
  boostersNeeded,
  canRise,
  expectationTier,
  expectationTop,
  filmTargets,
  genrePlace,
  marketShares,
  metShares,
  pointsRun,
  promotionPrice,
  reachesTargets,
  scriptFee,
  expectationWon,
} from './filmRules';
import { Template, type Row, type TableData } from '../Template';

const config = { id: 1, label_add: [5, 10, 15], film_quality_fee: [150, 100], play_target: [1, 50, 3, 80], target_award: [3, 70] };
/**
 * integral holds pairs of kind and amount: 9 is points, 8 is fame, and canRise has no value for
 * 77. The fraction in 1000.2 makes the rounding of scriptFee visible.
 */
const blocks = [
  { id: 1, screen_fee: 1000, base_target: 100, integral: [9, 200, 8, 0], integration: [40, 70] },
  { id: 2, screen_fee: 1000.2, base_target: 100, integral: [9, 300, 8, 5, 77, 99], integration: [40, 70] },
  { id: 3, integral: [], integration: [] },
];
/** Country, age, acting and sex of four stars; 6 is one of the greatest. */
const stars = [
  { id: 1, base: [1, 1, 1, 1], stars: 3, skill: 30, label: [], groups: [] },
  { id: 5, base: [1, 2, 1, 2], stars: 4, skill: 29, label: [7, 2, 9, 1], groups: [1, 99] },
  { id: 6, base: [2, 1, 2, 1], stars: 6, skill: 1, label: [9, 3], groups: [1, 2] },
  { id: 7, base: [1, 1, 2, 1], stars: 4, skill: 1, label: [4, 1], groups: [2] },
];
const groups = [
  { id: 1, lottery: [5, 6], attr: [2, 15] },
  { id: 2, lottery: [6, 7], attr: [2, 40] },
  { id: 29, lottery: [6, 5, 7], attr: [1, 20] },
];
// prettier-ignore
const script = {
  id: 3, stars: 1, sex: [0, 1, 2], age: [0, 0, 2], star_type: [0, 2, 0], country: [0, 0, 1], label: [9, 7, 8], attr: [1, 2, 1, 3, 2, 1], target: [1, 1, 3, 1], people_pro: [35, 30, 20], like: [3, 1, 2],
} as unknown as Row<'tb_juben'>;

beforeEach(() => {
  const fees = [{ id: 8, star4_fee: 99.9, star6_fee: 500 }];
  Template.setData({
    tb_config: [config],
    tb_jiequ: blocks,
    tb_star: stars,
    tb_group: groups,
    tb_star_fee: fees,
    tb_people: [{ id: 1, pro: [33, 30, 20] }],
    tb_vip: [
      { id: 1, promotion: 195 },
      { id: 2, promotion: 150 },
    ],
  } as unknown as TableData);
});

/**
 * Attribute 0 stays 0, because ?? replaces only null and undefined; types past the end of the list
 * give 7.
 */
const performer = (starId: number, starStage = 0): Performer => ({ starId, starLv: 8, starStage, starAttrByType: (type) => [0, 100, 100][type] ?? 7 });

it('rounds the price of a script up, but for the last cent', () => {
  // One star in block 2: 1000.2 * 1.5 + 0.99 = 1501.29, cut to 1501. Block 9 has no row, so only
  // 0.99 is left and is cut to 0.
  expect([scriptFee(script, 1), scriptFee(script, 2), scriptFee({ ...script, stars: 2 }, 2), scriptFee(script, 9)]).toEqual([1500, 1501, 1001, 0]);
});

it('pays stars by their level and grade, and nobody who plays for love', () => {
  expect([castingFee(performer(7)), castingFee(performer(6)), castingFee(performer(5, 2)), castingFee(performer(5, 3)), castingFee(performer(1))]).toEqual([
    99, 500, 99, 0, 0,
  ]);
  // The second argument is a discount in percent, and the result isn't rounded.
  expect([castFee([400, 600], 0), castFee([400, 600], 15), castFee([999], 10)]).toEqual([1000, 850, 899.1]);
});

it('knows who fits a role', () => {
  // A 0 in the script accepts everybody, so role 0 takes all four. Role 2 asks for sex 2, age 2
  // and country 1, which only star 5 has.
  expect(stars.map((star) => [0, 1, 2].map((role) => fitsRole(script, role, star as unknown as Row<'tb_star'>)))).toEqual([
    [true, false, false],
    [true, false, true],
    [true, true, false],
    [true, true, false],
  ]);
  // The pairs of label and level come in the script's order, not the star's. Levels 1 and 2 add 5
  // + 10 = 15.
  expect([matchingLabels(script, 5), matchCount(script, 5), matchCount(script, 7), labelBonus([9, 1, 7, 2])]).toEqual([[9, 1, 7, 2], 2, 0, 15]);
  // Star 5 is gone for the second script; two stars can't fill three roles.
  expect([matchedRoles([script, script], [5, 6, 7]), matchedRoles([script], [5, 6])]).toEqual([[2, 0], [0]]);
});

it('finds the bonds of a cast', () => {
  // Bond 1 needs both 5 and 6. Bond 29 counts beside star 6 even when its list isn't complete, but
  // not for star 6 alone. Group 99 of star 5 has no row and is left out.
  expect([activeBonds([5, 6], 5), activeBonds([5], 5), activeBonds([6], 6), activeBonds([6, 7], 6), activeBonds([5, 6], 99)]).toEqual([
    [1, 29],
    [],
    [],
    [2, 29],
    [],
  ]);
  // A super star lifts only those who belong to their bond.
  expect([activeBonds([1, 6], 1), ownBonds([1, 6], 1), ownBonds([1, 6], 6)]).toEqual([[29], [], [29]]);
});

it.each([
  ['plain', false, [], [], 200],
  ['a gold script and a label of level 2', true, [7, 2], [], 280],
  // The last bond of an attribute counts, and only for those who belong to it.
  ['bonds', false, [], [1, 2, 29], 100 * 1.2 + 100 * 1.4],
  ['a bond of others', false, [], [1], 200],
] as const)('adds up how a star fits a role: %s', (_what, gold, labels, bonds, score) => {
  // Role 0 uses attributes 1 and 2, 100 each, hence 200 for a plain fit.
  expect(fitScore({ script, role: 0, star: performer(7), gold, labels, bonds })).toBe(score);
});

it('cuts what binary numbers leave over', () => {
  const one = { ...script, attr: [1, 9] } as unknown as Row<'tb_juben'>;
  const star = { ...performer(5), starAttrByType: (type: number) => (type === 1 ? 200 : 0) };
  // In doubles 200 * 1.15 comes out just below 230, so cutting it gives 229.
  expect(fitScore({ script: one, role: 0, star, gold: false, labels: [7, 3], bonds: [] })).toBe(229);
});

it('asks more of attributes that many roles need', () => {
  // Three uses of attribute 1 among three roles: 100 * 3 * 5 / 3 * 0.5 = 250. Attribute 3 is used
  // once and counts 0.8, so 66.67 is cut to 66. Two stars have no entry in play_target, which
  // makes the percentage 0.
  expect([filmTargets(script, 1), filmTargets({ ...script, stars: 2 }, 1), filmTargets(script, 9), filmTargets(null, 1)]).toEqual([
    [1, 250, 3, 66],
    [1, 0, 3, 0],
    [],
    [],
  ]);
  const reached = (total: number[]) => reachesTargets([1, 250, 3, 66], total);
  // Totals are cut before they are compared, so 65.9 counts as 65 and misses 66.
  expect([reached([0, 250.9, 0, 66, 0]), reached([0, 250, 0, 65.9, 0]), reachesTargets([], [9, 9, 9, 9, 9])]).toEqual([true, false, false]);
  expect([expectationWon({ ...script, stars: 3 }), expectationWon(script)]).toEqual([70, 50]);
});

it('compares a script with its audience', () => {
  // At 110 percent, 33 becomes 36.3 and goes up to the next step of 5, which is 40.
  expect([marketShares(1, 100), marketShares(1, 110), marketShares(9, 100)]).toEqual([[35, 30, 20], [40, 35, 25], []]);
  expect([metShares(script, [35, 30, 20]), metShares(script, [30, 35, 20])]).toEqual([
    [true, true, true],
    [false, true, true],
  ]);
  expect([3, 2, 8].map((genre) => genrePlace(script, genre))).toEqual([0, 2, 0]);
});

it.each([
  [0, 1, 100, 20],
  [99, 1, 100, 1],
  [100, 2, 200, 20],
  [600, 5, 1000, 80],
  [999, 5, 1000, 1],
  [1000, 6, 1000, 0],
  [2500, 6, 1000, -300],
])('puts an expectation of %i into tier %i', (expectation, tier, top, boosters) => {
  // An expectation equal to a limit is already in the next tier. Tier 6 keeps 1000 as its top, so
  // the boosters turn negative: (1000 - 2500) / 5 = -300.
  expect([expectationTier(expectation), expectationTop(expectation), boostersNeeded(expectation)]).toEqual([tier, top, boosters]);
});

it.each([
  [1, 0, 200, true],
  [1, 0, 199, false],
  [2, 4, 999, false],
  [2, 5, 300, true],
  [3, 99, 999, false],
  [30, 99, 999, false],
])('lets players leave block %i with fame %i and %i points: %s', (block, fame, points, may) => {
  // Block 2 can be left although nobody has a value for kind 77, as unknown kinds count as met.
  // Block 3 asks for nothing, but there is no block 4.
  expect(canRise(block, { fame, points })).toBe(may);
});

it('shows what a film has given towards the next block', () => {
  // With 30 points and a gain of 40 the points before would be negative, so they are held at 0.
  expect([pointsRun(1, 2, 250), pointsRun(1, 1, 30), pointsRun(3, 1, 30)]).toEqual([
    { needed: 200, gained: 70, before: 180, missing: 0 },
    { needed: 200, gained: 40, before: 0, missing: 170 },
    undefined,
  ]);
  // The VIP level is held between 1 and the number of rows: 0 pays 195 percent, 9.75 cut to 9, and
  // 20 pays as level 2, 7.5 cut to 7.
  expect([promotionPrice(5, 0), promotionPrice(5, 1), promotionPrice(5, 20)]).toEqual([9, 9, 7]);
});
