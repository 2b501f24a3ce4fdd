/*
 * Builds a table from file path to drawing recipe for items, one SVG string per id. Constants and
 * small builders first make bare drawings on a 100 × 100 field, keyed by name in one table and by
 * computed id for lessons and packs. The final export turns names into ids, shrinks most drawings
 * to leave a margin, and wraps each as a recipe with its atlas. Cards and contracts are derived
 * from the list of stars, so a new star gets both without an entry here. Everything is computed
 * once, when the module loads.
 */
import { STARS } from '../stars';
import { contract, item, lesson, pack, starCard } from '../tables/ids';
import { scatter } from './arcade';
import { carpet, note, spotlight, vinyl } from './exhibits';
import { headIn } from './faces-icons';
import { star } from './marks';
import { badge, book, bottle, chest, coin, crate, pair, sheet, shield, ticket, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { disc, icon, line, put, times } from './shapes';

// Pictures of items, "ui/icon/item_<id>.png", 100 × 100: as large as the cell that holds them, drawn small beside a price.
// All scripts look alike in a cell; where there is room for it they show their poster. Exhibits have pictures under other names.

/** An icon that fills the picture. */
const plain = (name: string) => icon(name, 90, 5, 4);
/** A steel beam. */
const girder = `<g transform="rotate(-24 50 50)"><path d="M4 34H96V44H84V58H96V68H4V58H16V44H4Z" fill="#9fb0cc" stroke="#4a5878" stroke-width="4" stroke-linejoin="round"/><path d="M4 34H96V44H4Z" fill="#d3deef" stroke="#4a5878" stroke-width="4" stroke-linejoin="round"/>${times(4, (i) => disc(26 + i * 16, 51, 3.5, '#4a5878'))}</g>`;
/** A piece of leather with its seam. */
const leather = `<path d="M14 16Q50 8 86 16Q94 50 86 84Q50 94 14 84Q6 50 14 16Z" fill="#b9693a" stroke="#6b3216" stroke-width="4" stroke-linejoin="round"/><path d="M22 24Q50 17 78 24Q84 50 78 76Q50 84 22 76Q16 50 22 24Z" fill="none" stroke="#ffdfa8" stroke-width="3" stroke-dasharray="7 6"/>${line('M28 34Q44 28 60 32', '#ffffff', 5, ' opacity="0.3"')}`;
/** A block of marble. */
const block = `<g stroke="#8d83a8" stroke-width="3.500" stroke-linejoin="round"><path d="M50 12L92 32L50 52L8 32Z" fill="#ffffff"/><path d="M8 32L50 52V92L8 72Z" fill="#e6e0f2"/><path d="M92 32L50 52V92L92 72Z" fill="#cbc2de"/></g>${line('M20 48Q32 52 30 64T44 76M62 62Q72 56 74 66T86 56M34 24Q48 26 56 38', '#a99cc9', 2.5, ' opacity="0.7"')}`;
/** A building plan, half unrolled. */
const plan = `<path d="M12 18H82V84H12Z" fill="#3f7fe0" stroke="#1d3f8c" stroke-width="3.500" stroke-linejoin="round"/>${line('M24 70V44L42 30L60 44V70ZM36 70V56H48V70M24 44H60', '#dcebff', 3)}${line('M68 32V70M64 32H72M64 70H72', '#dcebff', 2.5)}<rect x="76" y="12" width="15" height="78" rx="7.500" fill="#7fb2ff" stroke="#1d3f8c" stroke-width="3.500"/>`;

/**
 * The Record type ties this table to the item ids: a name added there without a drawing here, or a
 * drawing without an id, stops compilation. Drawings use the full 100 × 100 field and must not be
 * shrunk here, since the export does that once for all of them. Numbers after an icon's name are
 * its size, then x and y, so a centred icon of 52 starts at (100 - 52) / 2 = 24. In a sum of
 * strings the later part is painted on top: the three stars of starVoucher, at x 52, 66 and 80,
 * lie over the ticket.
 */
const things: Record<keyof typeof item, string> = {
  diamonds: plain('gem-stone'),
  dollars: plain('dollar-banknote'),
  experience: badge('blue', 'glowing-star', 68),
  filmCard: ticket('pink', 'clapper-board'),
  promotion: ticket('orange', 'megaphone'),
  loudspeaker: plain('loudspeaker'),
  searchTicket: ticket('teal', 'scroll'),
  fame: plain('crown'),
  points: badge('gold', 'cityscape', 64),
  chest1: chest(0),
  chest2: chest(1),
  chest3: chest(2),
  chest4: chest(3),
  inspiration: plain('light-bulb'),
  letter: plain('love-letter'),
  ink: bottle('violet', 'fountain-pen'),
  favour: plain('party-popper'),
  gigInvitation: ticket('violet', 'incoming-envelope'),
  activity: badge('violet', 'high-voltage', 68),
  luckyCoin: coin(icon('four-leaf-clover', 52, 24, 24)),
  marketTicket: ticket('green', 'department-store'),
  wheelCoin: coin(icon('ferris-wheel', 54, 23, 23), 'silver'),
  drawTicket: ticket('gold', 'telescope'),
  tenDrawTicket: ticket('red', 'telescope', { word: '×10' }),
  gigRefresh: badge('teal', 'counterclockwise-arrows-button', 60),
  expectation: plain('heart-on-fire'),
  dollarsByBlock: plain('money-bag'),
  popcorn: plain('popcorn'),
  filmStub: plain('film-frames'),
  balloon: plain('balloon'),
  cake: plain('birthday-cake'),
  brick: plain('brick'),
  steel: girder,
  glass: plain('window'),
  marble: block,
  blueprint: plan,
  arcadeTicket: ticket('violet', 'video-game'),
  freeze: badge('blue', 'snowflake', 66),
  shotgun: scatter,
  expectationBooster: pair('film-projector', 'play-button', 42),
  groupShares: sheet('chart-increasing', 'green'),
  renown: shield('blue', 'clapping-hands'),
  cheque: sheet('money-bag', 'green'),
  superRenown: shield('gold', 'clapping-hands'),
  hype: badge('violet', 'megaphone', 62),
  seats: badge('blue', 'seat', 62),
  veteran: badge('green', 'sports-medal', 66),
  carPart: plain('wrench'),
  carEngine: plain('gear'),
  carWheel: plain('wheel'),
  carLeather: leather,
  coatings: bottle('pink', 'artist-palette'),
  friendship: plain('handshake'),
  intimacy: plain('growing-heart'),
  cooperation: plain('puzzle-piece'),
  starVoucher: ticket('red', 'star-struck') + times(3, (i) => put(52 + i * 14, 70, star(24))),
  prestige: plain('military-medal'),
  luckyCharm: plain('nazar-amulet') + icon('sparkles', 38, 60, 2),
};

/** What stars learn from: for each of the five attributes four things, from plain to precious. */
const lessons = [
  [plain('sunglasses'), plain('coat'), carpet, spotlight],
  [note, plain('notebook'), plain('clipboard'), pair('scroll', 'fountain-pen', 48)],
  [plain('lotion-bottle'), plain('onion'), plain('mirror'), book('violet', 'performing-arts')],
  [plain('spiral-notepad'), vinyl, plain('film-frames'), book('orange', 'artist-palette')],
  [plain('banana'), plain('disguised-face'), book('blue', 'grinning-squinting-face'), plain('microphone')],
].flatMap((row, attribute) => row.map((svg, i) => [lesson(attribute, i + 2), svg] as const));

/** Packs that open into many things, numbered from 1. */
const packs = (
  [['green', 'seedling'], ['blue', 'books'], ['pink', 'performing-arts'], ['violet', 'graduation-cap'], ['gold', 'telescope'], ['teal', 'fountain-pen'],
    ['violet', 'megaphone'], ['red', 'racing-car'], ['orange', 'building-construction'], ['green', 'money-bag'], ['blue', 'sports-medal'], ['red', 'crown']] satisfies [Paint, string][]
).map(([paint, emblem], i) => [pack(i + 1), crate(paint, emblem)] as const);

/** Leaves room for the frame and the count that a cell lays over its item. */
const inCell = (svg: string) => put(7, 6, svg, { scale: 0.86 });

/**
 * Makes one path and recipe pair for Object.fromEntries. The declared tuple type matters: without
 * it the array would lose its fixed positions, and the recipes would no longer be checked against
 * Recipes. The drawing is taken as it is, so the caller decides whether it goes through inCell
 * first. That wrapper turns 100 into 86 and moves it to 7, 6, which leaves 7 free on both sides, 6
 * above and 8 below. The id becomes part of the path, so it has to be the number by which the item
 * is looked up.
 */
const picture = (id: number | 'script', svg: string, atlas: string): [string, Recipe] => [`ui/icon/item_${id}.png`, { size: [100, 100], svg, atlas }];

/** A star's card: the portrait fills the cell. */
const card = (head: string) => `<clipPath id="card"><rect width="100" height="100" rx="14"/></clipPath><g clip-path="url(#card)">${head}</g>`;
/** A page of a star's contract, with a photograph and a seal. */
const page = (head: string) =>
  `<g transform="rotate(5 50 50)"><path d="M20 10Q20 6 24 6H70L84 20V90Q84 94 80 94H24Q20 94 20 90Z" fill="#fffaf0" stroke="#b98a4a" stroke-width="3"/><path d="M70 6V20H84Z" fill="#ecd9b4" stroke="#b98a4a" stroke-width="2.500" stroke-linejoin="round"/><rect x="26" y="13" width="50" height="54" rx="6" fill="#cfe6ff"/><clipPath id="photo"><rect x="26" y="13" width="50" height="54" rx="6"/></clipPath><g clip-path="url(#photo)">${head}</g>${line('M29 75H58M29 84H52', '#d3bd95', 4)}${disc(71, 79, 10, '#e0353c', ' stroke="#8c1424" stroke-width="2"')}${put(63, 71, star(16))}</g>`;

/**
 * Ids must differ across all these groups, because a later pair silently replaces an earlier one
 * with the same path. Lessons get their ids from their position, so reordering a row changes which
 * item shows which picture: carpet, third in the first row, belongs to lesson(0, 4). Star cards
 * skip inCell because the portrait should reach the edges. On a contract the head is 58 wide from
 * 22, 11, so it spans 22 to 80 and 11 to 69, a little more than the photograph's window of 26 to
 * 76 and 13 to 67. That overlap leaves no gap at the clipped edge.
 */
export const pictures: Recipes = Object.fromEntries([
  ...Object.entries(things).map(([name, svg]) => picture(item[name as keyof typeof item], inCell(svg), 'items')),
  picture('script', inCell(plain('scroll')), 'items'),
  ...[...lessons, ...packs].map(([id, svg]) => picture(id, inCell(svg), 'items')),
  ...STARS.map((person) => picture(starCard(person.id), card(headIn(100, person)), 'star_cards')),
  ...STARS.map((person) => picture(contract(person.id), inCell(page(headIn(58, person, undefined, 22, 11))), 'contracts')),
]);
