/*
 * Composes pictures of rooms as strings of SVG and hands them out as one map from file path to
 * recipe. Small helpers place props at points of the picture, two tables join them to one set of
 * furniture per room and look, and the last lines turn each table row into a function of the look,
 * which goes through room for the offices and through showroom for the rest. All of it is drawn
 * once, while the module loads. SVG paints later parts over earlier ones, so the order of the
 * joined pieces decides what stands in front.
 */
import type { Recipe, Recipes } from './recipe';
import { at, board, chart, counter, night, room, shelf, showroom, star, thing, type Look } from './rooms-draw';
import { color, disc, icon, line, path, times } from './shapes';

/*
 * The company's rooms, "ui/qiye/fangjian_<building>_<1, 2 or 3>.jpg", 340 × 250: each begins with bare bricks, is furnished, and shines in the end.
 * In the finance room the left third stays free for the bell.
 */

/** Whoever works there came in everyday clothes at first. */
const early = (id: number) => ({ ...star(id), outfit: 'casual' as const, wears: undefined });

/**
 * A crate takes its x first, while thing wants the size first: crate(50) becomes thing('package',
 * 54, 50, 240). Whatever lies on a crate shares its x and has its foot slightly below 240 less the
 * crate's size, as the bottle at 184 on the crate of 62.
 */
const ladder = thing('ladder', 112, 296, 240), crate = (x: number, s = 54, foot = 240) => thing('package', s, x, foot);
/** Sheets that hang from tape. */
const sheets = (x: number, y: number, things: string[], s = 46) => things.map((what, i) => `<g transform="rotate(${(i % 2) * 7 - 4} ${x + i * (s + 12)} ${y})"><rect x="${x + i * (s + 12)}" y="${y}" width="${s}" height="${s + 6}" rx="2" fill="#fffaf0"/>${icon(what, s - 14, x + i * (s + 12) + 7, y + 11)}<rect x="${x + i * (s + 12) + s / 2 - 9}" y="${y - 4}" width="18" height="8" fill="#ffe08a" opacity="0.9"/></g>`).join('');
/** Something great on a golden stand. */
const stand = (what: string, s: number, x: number, foot = 240) => `<ellipse cx="${x}" cy="${foot + 2}" rx="32" ry="6" fill="#12042e" opacity="0.3"/><rect x="${x - 20}" y="${foot - 40}" width="40" height="40" fill="#fff3dc"/><rect x="${x - 26}" y="${foot - 8}" width="52" height="9" rx="3" fill="${color.goldDeep}"/><rect x="${x - 26}" y="${foot - 44}" width="52" height="9" rx="3" fill="${color.gold}"/>${thing(what, s, x, foot - 42)}`;
/**
 * The gold plate reaches 9 beyond the board on each side and must come first, or it would cover
 * the board. A board at 26 with a width of 92 thus takes the wall from 17 to 127. What lies inside
 * keeps the coordinates of the room, not of the board.
 */
const gilded = (x: number, y: number, w: number, h: number, inner: string, fill = '#2f1a6e') => `<rect x="${x - 9}" y="${y - 9}" width="${w + 18}" height="${h + 18}" rx="10" fill="#d98f2a"/>${board(x, y, w, h, fill, color.gold, inner)}`;

/**
 * The same three icons hang as taped sheets in the bare look of this room. Here they fill 132 to
 * 172, 180 to 216 and 222 to 262, all inside the board that runs from 124 to 270.
 */
const plans = board(124, 64, 146, 78, '#fffaf0', '#c9824a', icon('framed-picture', 40, 132, 82) + icon('red-heart', 36, 180, 84) + icon('racing-car', 40, 222, 82));
/**
 * The slanted half-clear band is the gleam on the glass, in parts of w and h so that it fits both
 * sizes. Five bulbs per side start 6 below the top and end 6 above the bottom: with y 66 and h 84
 * they sit at 72, 90, 108, 126 and 144.
 */
const mirror = (x: number, y: number, w: number, h: number, edge = '#ffe9b0') => board(x, y, w, h, '#d8efff', edge, path(`M${x + w * 0.15} ${y + h * 0.9}L${x + w * 0.62} ${y}H${x + w * 0.85}L${x + w * 0.38} ${y + h * 0.95}Z`, '#ffffff', 0.5) + times(5, (i) => disc(x, y + 6 + (i * (h - 12)) / 4, 4.5, '#fffbe0') + disc(x + w, y + 6 + (i * (h - 12)) / 4, 4.5, '#fffbe0')));
/**
 * The clothes share a span of 38 on the rail, later ones over earlier ones: two hang at 232 and
 * 270, three at 232, 251 and 270. The list needs at least two names, because with one the division
 * is 0 by 0 and the place becomes NaN.
 */
const wardrobe = (clothes: string[]) => line('M234 236V80H322V236', color.goldDeep, 6) + line('M234 80H322', color.gold, 6) + clothes.map((what, i) => icon(what, 58, 232 + (i * 38) / (clothes.length - 1), 82)).join('');

/**
 * The front holds the counter that the star stands behind, so it is kept apart from the back. Only
 * the first and the last office have one; the others leave it out and room receives undefined.
 */
type Furniture = [back: string, front?: string];
/** In the order of the company's buildings. */
const offices: [colours: [string, string, string], looks: Record<Look, Furniture>, lamp?: number][] = [
  [['#b08af0', '#8a5bd8', '#6a3a5e'], {
    bare: [ladder + sheets(20, 70, ['house'], 60) + crate(50) + at(early(3), 170, 262, 'stand', 0.2), counter(104, 132, '#c99a62', [['telephone', 36, 196], ['hot-beverage', 26, 136]], { high: 54, mark: false, foot: 258 })],
    furnished: [night(108, 50, 124, 92) + shelf(14, 120, 72, ['trophy']) + thing('potted-plant', 54, 296, 234) + at(star(3), 170, 262, 'stand', 0.2), counter(92, 156, '#b5623a', [['laptop', 46, 136], ['telephone', 36, 204]])],
    golden: [night(100, 46, 140, 100) + stand('trophy', 56, 38) + stand('ringed-planet', 56, 302) + at(star(3), 170, 262, 'stand', 0.2), counter(74, 192, '#8a2f4a', [['laptop', 46, 122], ['telephone', 36, 216]])],
  }],
  [['#ffd0e2', '#f79cc0', '#c9608a'], {
    bare: [sheets(24, 62, ['lipstick', 'dress'], 44) + crate(62, 62) + thing('lotion-bottle', 30, 62, 184) + line('M224 92Q280 104 340 88', '#7a5a6a', 3) + icon('t-shirt', 54, 250, 92) + at(early(5), 186, 240)],
    furnished: [mirror(30, 66, 96, 84) + counter(20, 118, '#ee7aa8', [['lipstick', 28, 50], ['lotion-bottle', 30, 100]], { high: 52, mark: false }) + wardrobe(['dress', 'kimono']) + thing('high-heeled-shoe', 34, 300, 240) + at(star(5), 186, 240)],
    golden: [mirror(24, 50, 104, 98, color.gold) + counter(14, 124, '#b3386e', [['bouquet', 44, 42], ['crown', 38, 102]], { high: 52, mark: false }) + wardrobe(['dress', 'sari', 'kimono']) + thing('high-heeled-shoe', 34, 276, 240) + thing('wrapped-gift', 36, 312, 240) + at(star(5), 186, 240)],
  }],
  [['#8ee6e0', '#4fbfc4', '#2f7a86'], {
    bare: [sheets(132, 72, ['framed-picture', 'red-heart', 'racing-car'], 48) + crate(250, 62) + thing('clapper-board', 46, 250, 186) + at(early(8), 70, 238)],
    furnished: [plans + thing('movie-camera', 84, 262, 240) + at(star(8), 70, 238)],
    golden: [gilded(132, 52, 138, 84, icon('sunrise-over-mountains', 58, 142, 66) + icon('clapper-board', 52, 208, 68)) + stand('trophy', 46, 176, 236) + thing('movie-camera', 104, 272, 244) + at(star(8), 70, 238)],
  }, 196],
  [['#ffe2a4', '#f8b868', '#a8623a'], {
    bare: [sheets(22, 66, ['chart-increasing'], 64) + crate(60, 60) + crate(286, 76) + thing('popcorn', 42, 286, 172) + at(early(31), 170, 238, 'talk', 0.2)],
    furnished: [chart + shelf(230, 116, 96, ['teddy-bear', 'popcorn']) + shelf(230, 172, 96, ['t-shirt', 'balloon']) + thing('package', 48, 60, 236) + at(star(31), 170, 238, 'talk', 0.2)],
    golden: [gilded(26, 60, 92, 74, chart) + shelf(228, 106, 100, ['teddy-bear', 'popcorn'], 44) + shelf(228, 166, 100, ['t-shirt', 'balloon'], 44) + stand('gem-stone', 46, 52) + thing('shopping-bags', 56, 288, 240) + at(star(31), 170, 238, 'talk', 0.2)],
  }],
  [['#b8dcff', '#74a8ee', '#3f5aa0'], {
    bare: [sheets(22, 62, ['world-map'], 70) + thing('megaphone', 56, 62, 238) + crate(272, 66) + thing('newspaper', 42, 272, 182) + at(early(14), 168, 238, 'talk', 0.5)],
    furnished: [board(18, 62, 108, 78, '#3f8fe8', '#fff6ea', icon('world-map', 84, 30, 58)) + thing('megaphone', 62, 238, 236) + shelf(222, 122, 100, ['newspaper', 'love-letter']) + thing('postbox', 62, 294, 238) + at(star(14), 168, 238, 'talk', 0.5)],
    golden: [gilded(22, 56, 100, 80, icon('world-map', 84, 30, 54), '#3f8fe8') + shelf(222, 112, 104, ['television', 'love-letter'], 46) + stand('megaphone', 58, 48) + stand('globe-showing-asia-australia', 52, 290) + at(star(14), 168, 238, 'talk', 0.5)],
  }],
  [['#c8f0b8', '#86c98a', '#4a7a52'], {
    bare: [sheets(248, 62, ['abacus'], 60) + crate(300, 60) + at(early(19), 196, 262, 'stand', 0.5), counter(132, 130, '#c99a62', [['ledger', 36, 164], ['coin', 26, 232]], { high: 54, mark: false, foot: 258 })],
    furnished: [shelf(246, 112, 84, ['bank', 'abacus']) + thing('potted-plant', 48, 306, 236) + at(star(19), 196, 262, 'stand', 0.5), counter(124, 146, '#4f8f5a', [['money-bag', 46, 246], ['ledger', 38, 154]])],
    golden: [shelf(246, 104, 84, ['bank', 'abacus'], 40) + stand('gem-stone', 48, 306) + at(star(19), 196, 262, 'stand', 0.5), counter(116, 158, '#23633f', [['money-bag', 52, 246], ['coin', 36, 150]])],
  }, 196],
];

/** Rooms of things that shine in the dark. */
const showrooms: [wall: string, looks: Record<Look, [string, number][]>][] = [
  ['#6a2f6e', { bare: [['ladder', 130], ['film-projector', 70], ['bucket', 46]], furnished: [['film-frames', 50], ['film-projector', 78], ['television', 54]], golden: [['film-frames', 62], ['film-projector', 96], ['television', 66]] }],
  ['#3f3a8c', { bare: [['toolbox', 62], ['amphora', 66], ['broom', 120]], furnished: [['amphora', 56], ['crown', 66], ['moai', 56]], golden: [['amphora', 70], ['crown', 90], ['moai', 70]] }],
];

/**
 * The order counts: the place in this list plus one is the last number of the file name, so bare
 * is 1, furnished 2 and golden 3.
 */
const looks: Look[] = ['bare', 'furnished', 'golden'];
/**
 * The place in this list is the number of the building: the six offices take 0 to 5, the showrooms
 * 6 and 7. One more office would push both showrooms up by one and so rename their files.
 */
const rooms: ((look: Look) => Recipe)[] = [
  ...offices.map(([colours, furniture, lamp]) => (look: Look) => {
    // The look picks one pair of strings here, and goes on to room as well, since walls and light
    // are not part of the furniture.
    const [back, front] = furniture[look];
    return room(colours, back, front, { lamp, look });
  }),
  ...showrooms.map(([wall, things]) => (look: Look) => showroom(wall, things[look], look)),
];
/**
 * Each building is crossed with each look. Building 0 in its bare look becomes
 * ui/qiye/fangjian_0_1.jpg, building 7 in gold ui/qiye/fangjian_7_3.jpg, 24 pictures in all.
 */
export const pictures: Recipes = Object.fromEntries(rooms.flatMap((draw, building) => looks.map((look, i) => [`ui/qiye/fangjian_${building}_${i + 1}.jpg`, draw(look)])));
