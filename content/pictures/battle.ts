import { crowd, FOOT, grounds, halo, neon, rays, sheet, shine, TOP } from './backdrops-draw';
import type { Recipe, Recipes } from './recipe';
import { color, disc, icon, path, put, run, type Run } from './shapes';

/*
 * Two groups against each other.
 *
 * ui/backdrop/arena.jpg                         the hall of a battle: the rival above, the own group below
 * jituanzhan/half_blue, half_red 400 × 620      the two sides of a page; the red one lies 320 further right
 * jituanzhan/bolt 120 × 620                     the lightning between them, at 300
 */

const HIGH = 620;
const points: [x: number, y: number][] = [[396, 0], [344, 236], [378, 224], [336, 442], [368, 430], [322, HIGH]];
const edge = points.map((point) => point.join(' ')).join('L');

function half(paint: [string, string], from: number, corner: number, lamp: number): Recipe {
  const [defs, fill] = run(paint, 0, HIGH);
  const d = `M${corner} 0L${edge}L${corner} ${HIGH}Z`;
  const svg = `${defs}<clipPath id="half"><path d="${d}"/></clipPath><g clip-path="url(#half)"><rect width="720" height="${HIGH}" fill="${fill}"/>${halo(lamp, 170, 640, 14, '#ffffff', 0.3, 2)}${shine(lamp, 170, 210, '#ffffff', 0.45)}</g>`;
  return { size: [400, HIGH], svg: put(-from, 0, svg), atlas: 'battle', density: 1 };
}

/** A slanting band that holds what belongs to the film on the stage. */
const lane = (y: number, slant: number, fill: string) =>
  `${path(`M0 ${y + slant}L720 ${y}V${y + 206}L0 ${y + 206 + slant}Z`, fill, 0.42)}<path d="M0 ${y + slant}L720 ${y}M0 ${y + 206 + slant}L720 ${y + 206}" stroke="#ffffff" stroke-width="4" opacity="0.3"/>`;

const arena = () => {
  const border = '0 698L216 646L194 614L446 653L418 608L720 563';
  const [defs, blue] = run(['#3f86f0', '#2a3fb8', '#141f66'], 600, 1280);
  return (
    sheet(['#5c0f34', '#a81e4c', '#f0554a', '#ff7a4d'], TOP, 680) + rays(0, TOP - 60, 1100, [[-34, 12]], '#ffd9b0', 0.35, 10) + rays(720, TOP - 60, 1100, [[34, 12]], '#ffd9b0', 0.35, 10) + lane(382, 20, '#5c0618') + shine(360, 480, 220, '#ffe0b0', 0.55) +
    `${defs}<clipPath id="own"><path d="M${border}V${FOOT}H0Z"/></clipPath><g clip-path="url(#own)"><rect y="560" width="720" height="${FOOT - 560}" fill="${blue}"/>${halo(360, 784, 640, 16, '#bfe0ff', 0.26, 4)}${lane(690, 20, '#142060')}${shine(360, 784, 220, '#dff0ff', 0.55)}</g>` +
    neon(`M-10 701L${border}L730 561`, color.gold, 12) + crowd(1204, 26, '#1c2470', 8) + crowd(1248, 30, '#121850', 40) + sheet(['#121850', '#0c1038'], 1290, FOOT, 1290)
  );
};

/** A thumb to like something with; below it, the one that was given. */
const thumb = (): Recipe => {
  const one = (paint: Run, edge: string) => { const [defs, fill] = run(paint, 0, 52); return `${defs}${disc(26, 26, 24, fill, ` stroke="${edge}" stroke-width="3"`)}${icon('thumbs-up', 32, 10, 9)}`; };
  return { size: [52, 104], svg: one(['#ffffff', '#e4d6f7'], '#b9a8d6') + put(0, 52, one(['#ffe98a', '#ff9d2e'], '#ffffff')), whole: true };
};

export const pictures: Recipes = {
  ...grounds({ arena }),
  'ui/jituanzhan/btn_zan.png': thumb(),
  'ui/jituanzhan/half_blue.png': half(['#5ab0ff', '#2a4fc4'], 0, 0, 176),
  'ui/jituanzhan/half_red.png': half(['#ff7a5a', '#c42350'], 320, 720, 544),
  'ui/jituanzhan/bolt.png': { size: [120, HIGH], svg: put(-300, 0, neon(`M${edge}`, color.gold, 11)), atlas: 'battle', density: 1 },
};
