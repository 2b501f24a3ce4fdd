import { SCRIPTS } from '../scripts';
import { STARS } from '../stars';
import { upTo } from './curves';
import { contract, item, lesson, pack, scriptItem, starCard } from './ids';
import { exhibits } from './exhibits';
import { packs } from './items';
import type { Rows } from './rows';

const { dollarsByBlock: dollars, ink, inspiration, promotion, brick, steel, glass, marble, blueprint, expectationBooster, searchTicket, luckyCoin } = item;
const signable = STARS.filter((star) => star.id > 1 && star.id !== 41);

/** Pairs as sure triples: item, count, weight. */
const sure = (content: number[]) => content.flatMap((value, place) => (place % 2 ? [value, 100] : [value]));

/** The wheel of all players: for diamonds the count is a percentage of the jackpot. */
const wheel = (grand: number, star: number) => [
  item.diamonds, 20, 10, starCard(star), 1, 10, grand, 1, 10, item.tenDrawTicket, 1, 150, item.diamonds, 2, 800, item.cheque, 1, 2000, item.expectationBooster, 3, 3300, lesson(0, 4), 3, 3720,
];

/** Pieces for the collection room, by their marks: a weight for all of them together. */
const pieces = (weight: number) =>
  exhibits.flatMap(({ item: piece, star }) => {
    const alike = exhibits.filter((other) => other.star === star).length;
    return [piece, 1, Math.max(1, Math.round((weight * [40, 30, 18, 8, 3, 1][star - 1]) / 100 / alike))];
  });

/** Lessons of a film: most have the quality of its block, some are better, and plainer ones come in larger numbers, for stars who begin late. */
function lessonsFrom(quality: number, many: number, better: number): number[] {
  const plainer = upTo(quality - 2).map((step) => [quality - step, many * 2 ** step, 300 / (quality - 2)]);
  const kinds = [[quality, many, plainer.length ? 600 : 900], ...plainer, ...(quality < 5 ? [[quality + 1, Math.ceil(many / 3), better]] : [])];
  return [0, 1, 2, 3, 4].flatMap((attribute) => kinds.flatMap(([kind, count, weight]) => [lesson(attribute, kind), count, weight]));
}

/**
 * What a film brings besides money, by block and box-office class. The rows are 500 + 10 x block + class; a few different things are drawn
 * from one. Later blocks bring better lessons, better classes more of everything.
 */
const filmPrizes = upTo(6).flatMap((block) =>
  upTo(6).map((type) => {
    const quality = Math.min(5, 2 + Math.floor(block / 2));
    const many = 1 + Math.ceil(type / 2) + Math.floor(block / 3);
    const materials = [brick, 5 * many, 1200, steel, 2 * many, 700, ...(block > 1 ? [glass, many, 400, marble, Math.ceil(many / 2), 200] : []), ...(type > 3 ? [blueprint, 1, 60] : [])];
    return { id: 500 + 10 * block + type, round: [...lessonsFrom(quality, many, 150 + 50 * type), ...materials, ink, 10 * many, 900, inspiration, 4 * many, 700, promotion, 2 * many, 700, dollars, 2 * many, 800, expectationBooster, 1, 100 * type, searchTicket, 1, 20 * type, ...(block > 1 ? pieces(200 * type) : [])] };
  }),
);

/** Shares out a weight among all stars or scripts of a grade, so that a longer list makes none of the others rarer. */
const shared = <T extends { grade: number }>(list: readonly T[], weights: Record<number, number>, prize: (one: T) => number[]) =>
  list.flatMap((one) => [...prize(one), Math.round((weights[one.grade] * 100) / list.filter((other) => other.grade === one.grade).length)]);

/** Row 601: what a scout brings home. Row 602: what a search for scripts finds. */
const finds = [
  {
    id: 601,
    round: [
      ...shared(signable, { 3: 3000, 4: 1100, 5: 260, 6: 60 }, (star) => [starCard(star.id), 1]),
      ...shared(signable, { 3: 2000, 4: 1700, 5: 800, 6: 280 }, (star) => [contract(star.id), 3]),
      ...[lesson(0, 3), lesson(1, 3), lesson(2, 3), lesson(3, 3), lesson(4, 3)].flatMap((thing) => [thing, 3, 16000]),
    ],
  },
  {
    id: 602,
    round: [
      ...shared(SCRIPTS, { 1: 1200, 2: 2600, 3: 2400, 4: 1000, 5: 400, 6: 120 }, (script) => [scriptItem(script.id), 1]),
      ...[[inspiration, 20], [ink, 60], [promotion, 5], [luckyCoin, 1]].flatMap((thing) => [...thing, 57000]),
      ...pieces(100000),
    ],
  },
];

/** Things for a wheel, all as easily drawn. */
const equally = (pairs: readonly (readonly [number, number])[]) => pairs.flatMap(([thing, count]) => [thing, count, 100]);

export const tb_drop: Rows<'tb_drop'> = [
  // The wheel of the activity room: ordinary things, and great ones.
  {
    id: 603,
    round: equally([[item.diamonds, 30], [luckyCoin, 2], [lesson(0, 3), 5], [lesson(1, 3), 5], [lesson(2, 3), 5], [lesson(3, 4), 2], [lesson(4, 4), 2], [ink, 60], [item.searchTicket, 1], [promotion, 10]]),
  },
  { id: 604, round: equally([[item.drawTicket, 3], [item.filmCard, 3], [luckyCoin, 8], [item.cheque, 1], ...signable.filter(({ grade }) => grade === 5).map((star) => [contract(star.id), 10] as const)]) },
  ...filmPrizes,
  ...finds,
  { id: 10, round: sure([item.carPart, 10, item.coatings, 20]) },
  { id: 11, round: sure([item.carPart, 20, item.carEngine, 5, item.coatings, 60]) },
  { id: 12, round: sure([item.carEngine, 15, item.carWheel, 5, item.carLeather, 1, item.coatings, 150]) },
  { id: 13, round: sure([item.carWheel, 10, item.carLeather, 3, item.coatings, 300]) },
  // What players may win when diamonds are shared out: amounts with their weights.
  { id: 400, round: [item.diamonds, 18, 500, item.diamonds, 28, 300, item.diamonds, 58, 150, item.diamonds, 88, 40, item.diamonds, 188, 9, item.diamonds, 888, 1] },
  // The wheel of server n is row 417 + n.
  ...[6, 8, 44, 45, 49, 51].map((star, n) => ({ id: 417 + n, round: wheel(n % 2 ? item.carLeather : item.starVoucher, star) })),
  ...packs.map(([, , content], index) => ({ id: pack(index + 1), round: sure(content) })),
  // What gigs pay besides money: pages of a star's contract.
  ...signable.map((star) => ({ id: 1000 + star.id, round: [contract(star.id), 1, 100] })),
].sort((a, b) => a.id - b.id);
