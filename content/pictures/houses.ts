/*
 * Turns small plans into SVG buildings and hands them out as recipes keyed by picture path. A plan
 * goes through house, which builds by kind and returns loose markup; whole scales that into a
 * picture of a given size. Within house, order is depth: what is joined later covers what came
 * before, so parts run from back to front. World points are [x, y, height]; the left wall faces
 * larger y, the right wall larger x.
 */
import type { Recipe, Recipes } from './recipe';
import { icon } from './shapes';
import { at, awning, box, bulbs, chain, day, drum, glow, gold, lineTo, light, many, onLeft, pane, panes, r, shape, star, type Spot } from './town-draw';
import { bush, tree } from './town-green';

// Buildings in the manner of the town: departments of the company, venues of the tours, cinema chains.

const t = day;

/** How a building differs from the others. */
interface Plan {
  /** hall: a house with a gable; block: floors with windows; dome, arena: round; stage: open air. */
  kind: 'hall' | 'block' | 'dome' | 'arena' | 'stage';
  /**
   * Paints the walls, or on a stage just the wall at the back.
   */
  colour: string;
  /**
   * On a stage, which has no roof, this tints the big screen; in an arena, the ring of seats.
   */
  roof: string;
  /** What stands on its roof or stage. */
  sign: string;
  /**
   * Counts only for a block, where house falls back to 2. Leaving it out also tells grown to
   * enlarge the building instead of adding floors.
   */
  floors?: number;
  /** Lamps beside it, for great ones. */
  grand?: boolean;
  /** Without its shadow, for the cell of a list. */
  bare?: boolean;
}

/**
 * The outline follows the ground but slides to the right: for a = 106 its far corner is at x = 93,
 * while the ground ends at 56.
 */
const shadow = (a: number) => `<g filter="url(#town-soft)" opacity="0.34">${shape([[-a / 2 - 4, a / 2 + 8], [a / 2 + 8, a / 2 + 8], [a / 2 + 40, a / 2 - 28], [a / 2 + 40, -a / 2 - 28], [-a / 2, -a / 2]], '#1d0a4a')}</g>`;
/**
 * The slab is 5 high, which is why buildings start at height 5. The bushes come after the
 * building, so they overlap it at the left and right corners.
 */
const onGround = (size: number, inner: string) =>
  box(t, [0, 0], [size, size, 5], '#f6e3c8') + inner + bush(t, ...at([-size / 2 + 8, size / 2 - 2, 4]), 0.72) + bush(t, ...at([size / 2 - 2, -size / 2 + 8, 4]), 0.72);
/** An icon that stands on a point of the world. */
const standing = (name: string, size: number, spot: Spot) => { const [x, y] = at(spot); return `<ellipse cx="${x}" cy="${y}" rx="${r(size * 0.34)}" ry="${r(size * 0.12)}" fill="#1d0a4a" opacity="0.3"/>${icon(name, size, r(x - size / 2), r(y - size * 0.93))}`; };
/**
 * Foot and top are projected separately, but only the y of the top is kept, so the post stays
 * upright. A spot may lack its height; without the fallback to 0 the top would be NaN.
 */
const lampPost = (spot: Spot, h: number) => { const [x, y] = at(spot), [, top] = at([spot[0], spot[1], (spot[2] ?? 0) + h]); return `<path d="M${x} ${y}V${top}" stroke="#5a4a88" stroke-width="4"/>${glow(x, top, 16, 'warm', 0.8)}<rect x="${x - 11}" y="${top - 8}" width="22" height="13" rx="3" fill="#fff6c4" stroke="#5a4a88" stroke-width="2"/>`; };

/** A building around the middle of its ground. */
export function house({ kind, colour, roof, sign, floors = 2, grand = false, bare = false }: Plan): string {
  // A bare building loses only its shadow; ground and bushes stay.
  const plot = (size: number, inner: string) => (bare ? '' : shadow(size - 6)) + onGround(size, inner);
  const door = `<rect x="34" y="%" width="24" height="30" rx="4" fill="#8a4a6a"/><rect x="38" y="$" width="16" height="26" rx="2" fill="#ffe7b0"/>`;
  // Wall drawings count y downwards from the top. The door ends at y + 30, and so does its inner
  // panel (4 + 26), so callers pass the wall height less 30: the hall, 46 high, passes 16.
  const doorAt = (y: number) => door.replace('%', String(y)).replace('$', String(y + 4));
  // Two lamps at the left and right corners, or an empty string that can be joined without a test.
  // The stage does not use them and shows grand by a pink tree.
  const posts = grand ? ([[-52, 52], [52, -52]] as [number, number][]).map(([x, y]) => lampPost([x, y, 5], 74)).join('') : '';
  if (kind === 'block') {
    // 30 for the ground floor with its door and 24 for each floor of windows, a window of 14 and a
    // gap of 10. Three floors give 102; the windows end at 72, just where the door begins. Change
    // these numbers together with those in wall.
    const h = 30 + floors * 24;
    const wall = (seed: number) => panes(t, 10, 10, [4, floors], [12, 14], [8, 10], seed);
    return plot(112, box(t, [0, 0, 5], [92, 92, h], colour, { left: wall(1) + doorAt(h - 30), right: wall(3), roof: '#fff4dc', top: `<rect x="7" y="7" width="78" height="78" rx="5" fill="${t.of(roof)}"/>` }) + chain(t, 0, 0, 92, 92, h + 6) + standing(sign, 62, [0, 0, h + 5]) + awning(t, 'left', [-14, 46, 40], 42, roof, 14, 8) + posts);
  }
  if (kind === 'hall') {
    // Wall height, gable height and half the width of the roof. The walls reach only 44 from the
    // middle, so the roof juts out by 4; the ridge lies at 5 + 46 + 34 = 85.
    const h = 46, g = 34, e = 48;
    const front = `${pane(t, 10, 12, 14, 20, true, 7)}${pane(t, 68, 12, 14, 20, true, 7)}${doorAt(16)}`;
    // Both slopes come before the gable, which stands in front and hides their ends. The star is
    // placed from the upper left corner of the gable at ridge height, so x = e puts it right under
    // the ridge.
    return plot(112, box(t, [0, 0, 5], [88, 88, h], colour, { left: front, right: many(3, (i) => pane(t, 11 + i * 26, 12, 15, 22, true, 7)) }) +
      shape([[-e, -e, h + 5], [0, -e, h + 5 + g], [0, e, h + 5 + g], [-e, e, h + 5]], t.of(roof, 0.2)) + shape([[e, -e, h + 5], [0, -e, h + 5 + g], [0, e, h + 5 + g], [e, e, h + 5]], t.of(roof, -0.05)) +
      many(4, (i) => lineTo([[e, i * 22 - 34, h + 5], [0, i * 22 - 34, h + 5 + g]], '#ffffff', 1.5, 'opacity="0.25"')) + shape([[-e, e, h + 5], [e, e, h + 5], [0, e, h + 5 + g]], t.of('#fff4dc')) + lineTo([[-e, e, h + 5], [0, e, h + 5 + g], [e, e, h + 5], [-e, e, h + 5]], '#ffc83d', 4) + onLeft([-e, e, h + 5 + g], star(e, 21, 8)) + standing(sign, 50, [0, 4, h + g - 2]) + posts);
  }
  if (kind === 'dome') {
    // 62 is one below the top of the drum (17 + 46), so the dome overlaps it without a gap. The
    // half width 58 is the drum's radius 41 times the root of two, as the projection widens it;
    // change both together.
    const [x, y] = at([0, 0, 62]), w = 58;
    // The angles run from 0.35 to 2.79, evenly about a quarter turn, so windows appear only on the
    // front half. The dome's outline is drawn twice: first in its colour, then, over the ribs,
    // with a gradient that shades them too.
    return plot(120, box(t, [0, 0, 5], [100, 100, 12], '#fff4dc') + drum(t, [0, 0, 17], 41, 46, colour) + many(9, (i) => { const a = 0.35 + i * 0.305; return `<rect x="${r(x - 56 * Math.cos(a) - 4)}" y="${r(y + 6 + 27 * Math.sin(a))}" width="8" height="27" rx="4" fill="${t.glass}" stroke="#fff7e6" stroke-width="2"/>`; }) +
      `<path d="M${x - w} ${y}C${x - w} ${y - 88} ${x + w} ${y - 88} ${x + w} ${y}A${w} ${w / 2} 0 0 1 ${x - w} ${y}Z" fill="${t.of(roof)}"/>${[-0.55, -0.2, 0.2, 0.55].map((q) => `<path d="M${r(x + q * w)} ${r(y + 26 - Math.abs(q) * 14)}Q${r(x + q * w * 1.1)} ${y - 40} ${x} ${y - 66}" fill="none" stroke="#fff" stroke-width="2.5" opacity="0.4"/>`).join('')}<path d="M${x - w} ${y}C${x - w} ${y - 88} ${x + w} ${y - 88} ${x + w} ${y}A${w} ${w / 2} 0 0 1 ${x - w} ${y}Z" fill="url(#town-ball)"/>` + standing(sign, 42, [0, 0, 124]) + posts);
  }
  if (kind === 'arena') {
    // The upper rim of the drum: 5 for the ground and 45 for the wall, which is also the length of
    // the pillars.
    const [x, y] = at([0, 0, 50]);
    const seats = (rx: number, ry: number, fill: string, more = '') => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${more}/>`;
    // The ellipses shrink towards the field, each covering the middle of the one before. The crowd
    // sits in three rows at 0.66, 0.79 and 0.92 of the seats, one colour to a row; the innermost
    // is about 49 wide, outside the field's 40. Angles come from the index, so the picture is the
    // same each time.
    return plot(124, drum(t, [0, 0, 5], 56, 45, colour) + many(11, (i) => { const a = 0.2 + i * 0.274; return `<path d="M${r(x - 79 * Math.cos(a))} ${r(y + 39 * Math.sin(a))}v45" stroke="${t.of('#fff4dc')}" stroke-width="7"/>`; }) + seats(79, 40, t.of('#fff4dc')) + seats(74, 36, t.of(roof)) +
      many(60, (i) => { const a = i * 0.9, q = 0.66 + (i % 3) * 0.13; return `<circle cx="${r(x + 74 * q * Math.cos(a))}" cy="${r(y + 36 * q * Math.sin(a))}" r="2" fill="${['#ffffff', '#ffd86b', '#ff9cc6'][i % 3]}"/>`; }) + seats(40, 19, '#8fe08a') + standing(sign, 50, [6, 6, 50]) + posts);
  }
  // The stage is what remains when no kind above has returned. Its screen is as wide as the back
  // wall, 88, and, moved down by 4, ends at 60 of 74, clear of the platform that hides the lowest
  // 10.
  const screen = `<rect width="88" height="56" rx="5" fill="#5a2fa6"/><rect x="5" y="5" width="78" height="46" rx="3" fill="${t.of(roof, 0.2)}"/>${star(44, 28, 14)}${bulbs(t, 3, 3, 82, 50, 10)}`;
  return plot(118, box(t, [-34, 4, 5], [14, 88, 74], colour, { right: `<g transform="translate(0 4)">${screen}</g>`, roof: '#fff4dc' }) + box(t, [6, 4, 5], [62, 88, 10], '#ffd98a', { left: `<rect width="62" height="10" fill="${gold}"/>`, right: `<rect width="88" height="10" fill="${gold}"/>` }) + standing(sign, 52, [12, 4, 15]) + lampPost([50, -50, 5], 70) + tree(t, ...at([-44, 50, 5]), 0.7) + (grand ? tree(t, ...at([50, 48, 5]), 0.5, 'pink') : ''));
}

/**
 * The second number of room is the right side, where the shadow reaches out; it grows with the
 * scale, 37 at 0.74. The building's origin is placed from the bottom edge, so taller ones grow
 * upwards.
 */
const whole = (plan: Plan, w: number, h: number, scale = 1): Recipe => ({ size: [w, h], svg: `${light}<g transform="translate(${w / 2 - 6 * scale} ${h - 74 * scale}) scale(${scale})">${house(plan)}</g>`, room: [10, Math.ceil(50 * scale), 10, 10] });

/** Departments of the company at their best: head office, stars, director, market, publicity, finance, projection, exhibits. */
const departments: Plan[] = [
  { kind: 'block', floors: 5, colour: '#8f7bf0', roof: '#5a2fa6', sign: 'crown' }, { kind: 'block', floors: 3, colour: '#ff9cc0', roof: '#e0437f', sign: 'glowing-star' }, { kind: 'hall', colour: '#ffd9a0', roof: '#e5383b', sign: 'megaphone' }, { kind: 'block', floors: 3, colour: '#ffb866', roof: '#f0801c', sign: 'shopping-bags' },
  { kind: 'block', floors: 4, colour: '#7ccfe8', roof: '#2f78ee', sign: 'satellite-antenna' }, { kind: 'hall', colour: '#c9ecb0', roof: '#3f9e4a', sign: 'money-bag' }, { kind: 'block', floors: 3, colour: '#ff8fa0', roof: '#b3204d', sign: 'film-projector' }, { kind: 'dome', colour: '#f3e0ff', roof: '#f2b23c', sign: 'gem-stone' },
];
/**
 * The place in this array becomes the number in the file name, so a new entry belongs at the end;
 * the same holds for the two arrays below.
 */
const small: Plan[] = [
  { kind: 'stage', colour: '#7bcf8a', roof: '#8fe08a', sign: 'guitar' }, { kind: 'hall', colour: '#fff0d0', roof: '#e0703c', sign: 'microphone' }, { kind: 'stage', colour: '#b98a5a', roof: '#ffd98a', sign: 'deciduous-tree' },
  { kind: 'hall', colour: '#ffd0dc', roof: '#b3204d', sign: 'performing-arts' }, { kind: 'block', floors: 2, colour: '#8fd0ff', roof: '#2f78ee', sign: 'roller-skate' }, { kind: 'dome', colour: '#e9dcff', roof: '#7a4fd0', sign: 'books' },
];
const great: Plan[] = [
  { kind: 'stage', colour: '#5fc4a8', roof: '#ffd166', sign: 'saxophone', grand: true }, { kind: 'dome', colour: '#fff0d8', roof: '#f2a93b', sign: 'violin', grand: true }, { kind: 'arena', colour: '#4aa8ff', roof: '#2f60c0', sign: 'basketball' }, { kind: 'hall', colour: '#ffe0e8', roof: '#8c2a8e', sign: 'performing-arts', grand: true }, { kind: 'block', floors: 3, colour: '#a6e0d8', roof: '#1f9c94', sign: 'balloon', grand: true },
  { kind: 'stage', colour: '#4a9ae0', roof: '#8fe0ff', sign: 'dolphin', grand: true }, { kind: 'stage', colour: '#8a5fd8', roof: '#ff9ce0', sign: 'mirror-ball', grand: true }, { kind: 'dome', colour: '#ffe0c8', roof: '#e0608a', sign: 'artist-palette', grand: true }, { kind: 'arena', colour: '#8f5be0', roof: '#4a2a9a', sign: 'trophy', grand: true }, { kind: 'block', floors: 4, colour: '#8fe0a0', roof: '#2f9e5a', sign: 'hibiscus', grand: true },
];
const cinemas: Plan[] = [
  { kind: 'hall', colour: '#ffd98a', roof: '#e5383b', sign: 'popcorn' }, { kind: 'hall', colour: '#bfe3ff', roof: '#2f78ee', sign: 'cloud' }, { kind: 'dome', colour: '#d9ccff', roof: '#4a3a9a', sign: 'crescent-moon' }, { kind: 'block', floors: 2, colour: '#ffc0d8', roof: '#e0437f', sign: 'doughnut' },
  { kind: 'block', floors: 3, colour: '#a8ecc0', roof: '#2f9e5a', sign: 'kiwi-fruit' }, { kind: 'dome', colour: '#ffe0b0', roof: '#f0801c', sign: 'sun' }, { kind: 'arena', colour: '#8f7bf0', roof: '#4a2a9a', sign: 'ringed-planet' }, { kind: 'block', floors: 4, colour: '#ff9a8a', roof: '#b3204d', sign: 'crown' }, { kind: 'hall', colour: '#e6e0f2', roof: '#8f83ac', sign: 'film-projector' },
];

/**
 * Numbers start at 1, and only the first # of the name is replaced.
 */
const list = (name: string, recipes: Recipe[]): Recipes => Object.fromEntries(recipes.map((recipe, i) => [`ui/${name.replace('#', String(i + 1))}.png`, recipe]));
/** A department grows by floors, and has lamps before its door in the end; what has no floors is built larger. */
const grown = (plan: Plan, look: number): Recipe => whole({ ...plan, floors: plan.floors && plan.floors + look - 3, grand: look === 3 }, 260, 300, plan.floors ? 1 : 0.7 + look * 0.1);
/**
 * Departments count from 0 and their looks from 1 to 3. The table holds the final look: 5 floors
 * become 3, 4 and 5, and a hall is scaled 0.8, 0.9 and 1. A block listed with fewer than 3 floors
 * would start with none. Cinemas take only the svg from whole, so they carry no room of their own.
 */
export const pictures: Recipes = {
  ...Object.fromEntries(departments.flatMap((plan, building) => [1, 2, 3].map((look) => [`ui/qiye/jianzhu_${building}_${look}.png`, grown(plan, look)]))),
  ...list('shichangbu/cg_x#', small.map((plan) => whole(plan, 190, 190, 0.74))),
  ...list('shichangbu/cg_d#', great.map((plan) => whole(plan, 190, 190, 0.74))),
  ...list('icon/yuanxian_#', cinemas.map((plan): Recipe => ({ size: [100, 100], svg: whole({ ...plan, bare: true }, 100, 100, 0.38).svg, atlas: 'cinemas' }))),
};
