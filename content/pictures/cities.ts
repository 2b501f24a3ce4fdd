/*
 * Builds three city pictures from one fixed plan, varied by hour, seed and a choice of gardens or
 * canals. The ground is a grid of blocks seen at a slant; city() keeps the cells that fall on the
 * page, sorts them from back to front and fills each with a landmark, an open place or a house.
 * Streets and the way are painted first, then the cells, with the great hall slipped in between
 * them at its depth.
 */
import { house } from './houses';
import type { Recipe } from './recipe';
import { at, box, day, glow, type Hour, light, lineTo, many, night, panes, rand, shape, type Spot } from './town-draw';
import { boat } from './town-moving';
import { bush, tree } from './town-green';
import { BEYOND, distance } from './town-ground';

// The cities of a campaign: streets between houses, and a way through gardens or canals to the great hall.

const BLOCK = 150;
/** Where the ground's 0,0 lies on the page. */
const ORIGIN = [205, 1046];
/** Corners of the way, on street crossings. On the page: 205,1046 · 505,896 · 205,746 · 505,596 · 340,514. */
const way: [number, number][] = [[0, 0], [0, -2], [-2, -2], [-2, -4], [-3.1, -4]];
/**
 * Turns a place on the ground into one on the page. The corner 0,-2 is 0,-300 on the ground and
 * lands 300 to the right of the origin and 150 above it.
 */
const onPage = (x: number, y: number) => { const [a, b] = at([x, y]); return [ORIGIN[0] + a, ORIGIN[1] + b]; };
const on = (x: number, y: number, inner: string) => `<g transform="translate(${at([x, y]).join(' ')})">${inner}</g>`;
/**
 * A square of ground, a being half its side. With 56 a pavement is 112 wide in a block of 150,
 * which leaves 38 for the street.
 */
const flat = (a: number, fill: string) => shape([[-a, -a], [a, -a], [a, a], [-a, a]], fill);

/**
 * home() picks with a fixed 6, so that number has to follow the length of this list.
 */
const walls = ['#ffb9a0', '#a9c8ff', '#d9b8ff', '#ffd58a', '#a8e6d0', '#ffa9c8'];
/** An ordinary house; the seed picks its colours and what stands on its roof. */
function home(t: Hour, h: number, seed: number): string {
  // A floor takes 23 units after the first 4, and there is at least one: a height of 80 gives 3.
  const size = 86, wall = walls[Math.floor(rand(seed) * 6)], top = rand(seed + 9), floors = Math.max(1, Math.floor((h - 4) / 23));
  const windows = (n: number) => panes(t, 9, 8, [4, floors], [11, 14], [8, 9], n);
  return (
    box(t, [0, 0], [size, size, h], wall, { left: windows(seed), right: windows(seed + 3), top: `<rect x="7" y="7" width="${size - 14}" height="${size - 14}" rx="6" fill="${t.of(wall, -0.12)}"/>` }) +
    (top < 0.35 ? box(t, [-14, -14, h], [30, 30, 14], '#fff0dc') : top < 0.65 ? bush(t, ...at([10, 10, h]), 0.9) + bush(t, ...at([-20, 6, h]), 0.8) : '')
  );
}
/**
 * Four neighbouring numbers contain one or two multiples of three, so each garden gets one or two
 * pink trees.
 */
const garden = (t: Hour, n: number) => flat(52, t.night ? '#3f9a8a' : '#8ddb7c') + ([[-30, -22], [24, -32], [30, 26], [-18, 30]] as const).map(([x, y], i) => tree(t, ...at([x, y]), 0.6 + rand(n + i) * 0.24, (n + i) % 3 ? 'green' : 'pink')).join('');
/**
 * An odd n brings a boat. Since n changes between odd and even from a cell to the one beside it,
 * boats never lie in two cells that share a side.
 */
const canal = (t: Hour, n: number) =>
  flat(52, t.night ? '#4fb4e6' : '#6fd3f5') + many(5, (i) => { const [x, y] = at([rand(n + i) * 70 - 35, rand(n + i + 7) * 70 - 35]); return `<path d="M${x - 14} ${y}h28" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".5"/>`; }) + (n % 2 ? `<g transform="translate(0 6) scale(.72)">${boat(t)}</g>` : '');

/** What stands beside the first four stages, by the cell. */
const beside: Record<string, Parameters<typeof house>[0]> = {
  '-1,0': { kind: 'stage', colour: '#ff9cc0', roof: '#b98cff', sign: 'microphone' },
  '0,-3': { kind: 'hall', colour: '#ffd9b8', roof: '#38b0a0', sign: 'guitar' },
  '-3,-2': { kind: 'hall', colour: '#ffe0b8', roof: '#d6336c', sign: 'performing-arts' },
  '-2,-5': { kind: 'block', floors: 4, colour: '#8fb4ff', roof: '#4a86f0', sign: 'satellite-antenna' },
};
/**
 * These cells lie on the near side of the way. Cells are painted after it, so a house here would
 * cover it.
 */
const open = ['0,0', '0,-1', '0,-2', '-1,-2', '-2,-2', '-2,-3', '-2,-4', '-3,-4', '-4,-4'];

/** The way between two stages, from crossing to crossing. */
function path(): string {
  // The index i is already the corner before, because the list starts at the second one. Each leg
  // is widened by w at its ends too, which closes the corners; min and max are needed because the
  // way runs towards negative numbers.
  const strip = (w: number, fill: string) => way.slice(1).map(([bx, by], i) => { const [ax, ay] = way[i], [x, X] = [Math.min(ax, bx) * BLOCK, Math.max(ax, bx) * BLOCK], [y, Y] = [Math.min(ay, by) * BLOCK, Math.max(ay, by) * BLOCK]; return shape([[x - w, y - w], [X + w, y - w], [X + w, Y + w], [x - w, Y + w]], fill); }).join('');
  // Dots every 26 units, the first at 13: a leg of 300 gets 11 of them, the last at 273.
  const steps = way.slice(1).map(([bx, by], i) => { const [ax, ay] = way[i], far = Math.hypot(ax - bx, ay - by) * BLOCK; return many(Math.floor(far / 26), (k) => { const q = (k * 26 + 13) / far; const [x, y] = at([(ax + (bx - ax) * q) * BLOCK, (ay + (by - ay) * q) * BLOCK]); return `<ellipse cx="${x}" cy="${y}" rx="5" ry="2.600" fill="#fff" opacity=".6"/>`; }); }).join('');
  return strip(21, '#c9b0f2') + strip(16, '#7350b8') + steps;
}

/** A city by its hour; another seed is another city of the same plan. */
export function city(t: Hour, seed: number, harbour = false): Recipe {
  const [road, walk] = t.night ? ['#4a4191', '#8a74cc'] : ['#a4a8cc', '#f3e6f6'];
  // Cells run from -9 to 7 both ways. The one left out, -4,-5, is the site of the great hall.
  // Sorting by i + j paints the far cells first, so nearer houses overlap them.
  const cells = Array.from({ length: 17 * 17 }, (_, n) => [(n % 17) - 9, Math.floor(n / 17) - 9])
    .filter(([i, j]) => { const [x, y] = onPage((i + 0.5) * BLOCK, (j + 0.5) * BLOCK); return x > -150 && x < 870 && y > 330 && y < 1280 + BEYOND + 120 && `${i},${j}` !== '-4,-5'; })
    .sort((a, b) => a[0] + a[1] - b[0] - b[1]);
  // One test serves both dashes, because swapping the two ground numbers mirrors a place on the
  // page without changing its height.
  const dashes = many(17, (k) => { const l = (k - 9) * BLOCK; return many(66, (i) => { const d = (i - 38) * 36; return onPage(l, d)[1] < 402 ? '' : lineTo([[l, d], [l, d + 14]], '#fff3c4', 2.4) + lineTo([[d, l], [d + 14, l]], '#fff3c4', 2.4); }); });
  const filled = cells.map(([i, j]) => {
    // Beyond the row where i + j is -5, houses grow by 9 for each further row, so the far ones
    // still show over the near: cell -5,-3 gets 27 more.
    const n = Math.abs(i * 17 + j * 5) + seed, key = `${i},${j}`, far = Math.max(0, -(i + j) - 5);
    // A landmark goes before an open place, and that before an ordinary house.
    return on((i + 0.5) * BLOCK, (j + 0.5) * BLOCK, flat(56, walk) + (beside[key] ? house({ ...beside[key], bare: true }) : open.includes(key) ? (harbour ? canal : garden)(t, n) : home(t, 28 + rand(n) * 52 + far * 9, n)));
  });
  // The middle of the cell that was left out above.
  const finale: Spot = [-3.5 * BLOCK, -4.5 * BLOCK];
  const hall = on(finale[0], finale[1], `${t.night ? glow(0, -40, 170, 'warm', 0.7) : ''}<g transform="scale(1.16)">${house({ kind: 'arena', colour: '#8a4be0', roof: '#6a35c9', sign: 'trophy', grand: true, bare: true })}</g>`);
  // The great hall stands before the houses behind it and behind those before it.
  const behind = cells.findIndex(([i, j]) => i + j > -8);
  // Cutting the list at one index works only because it is sorted. Cells with a sum of -8 or less
  // come before the hall, all others after it.
  return {
    size: [720, 1280 + 2 * BEYOND],
    svg: `<g transform="translate(0 ${BEYOND})">${light}${distance(t)}<rect y="395" width="720" height="1100" fill="${road}"/><g transform="translate(${ORIGIN.join(' ')})"><g opacity=".7">${dashes}</g>${path()}${filled.slice(0, behind).join('')}${hall}${filled.slice(behind).join('')}</g></g>`,
  };
}
export const cities = [city(day, 1), city(night, 5, true), city(day, 23, true)];
