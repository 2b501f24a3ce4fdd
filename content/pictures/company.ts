import { beams } from './light';
import { view } from './market';
import type { Recipes } from './recipe';
import { color, disc, icon, path, run, times } from './shapes';

/*
 * What the company's buildings stand on and in, "ui/qiye/<name>".
 *
 * floor.png 720 × 270     two rooms of 340 × 250 stand in it, at 16,14 and 364,14
 * meadow.jpg 644 × 366    where a building shows itself, its foot at 322,346
 * up.png, down.png 36 × 36   a price that has risen, in red, or fallen, in green
 * exchange.jpg 644 × 236  beams behind shares that become money
 * workshop.jpg 644 × 366  a hall with a belt; what it makes lies at 402,172
 */

function floor(): string {
  const [defs, stone] = run(['#fffaf0', '#f0ddc4'], 0, 270);
  const [ledgeDefs, ledge] = run(['#ffffff', '#d9c2e8'], 256, 284);
  return `${defs}${ledgeDefs}<rect x="4" width="712" height="270" fill="${stone}"/><rect x="4" width="6" height="270" fill="${color.goldDeep}"/><rect x="710" width="6" height="270" fill="${color.goldDeep}"/><rect y="0" width="720" height="14" fill="${ledge}"/><rect y="12" width="720" height="3" fill="${color.goldDeep}" opacity="0.6"/>`;
}

/** Rollers under a belt that runs across the hall. */
function workshop(): string {
  const [wallDefs, wall] = run(['#8f62dc', '#6a3fc0'], 0, 300);
  const [beltDefs, belt] = run(['#5a3a9a', '#2b1668'], 262, 312);
  return `${wallDefs}${beltDefs}<rect width="644" height="366" fill="${wall}"/>${times(11, (i) => `<rect x="${i * 62}" width="30" height="300" fill="#ffffff" opacity="0.06"/>`)}<rect y="296" width="644" height="70" fill="#4a2488"/><rect x="170" y="262" width="490" height="44" rx="20" fill="${belt}"/>${times(8, (i) => disc(196 + i * 60, 284, 13, '#b49ae0'))}${icon('factory', 190, 8, 128)}${icon('gear', 74, 200, 30)}${icon('gear', 48, 262, 66)}${icon('construction-worker', 118, 522, 180)}`;
}

/** Prices rise in red and fall in green. */
const trend = (up: boolean): string => path(up ? 'M18 4L34 31H2Z' : 'M18 32L2 5H34Z', up ? '#e0353c' : '#1f9c5a', 1, ' stroke="#ffffff" stroke-width="3" stroke-linejoin="round"');

function exchange(): string {
  const [defs, wall] = run(['#8a5cdc', '#5a34b0'], 0, 236);
  return `${defs}<rect width="644" height="236" fill="${wall}"/>${beams(322, 130, 420, 16, '#ffe9b0', 0.35)}`;
}

export const pictures: Recipes = {
  'ui/qiye/exchange.jpg': { size: [644, 236], svg: exchange() },
  'ui/qiye/up.png': { size: [36, 36], svg: trend(true), room: [2, 2, 2, 2] },
  'ui/qiye/down.png': { size: [36, 36], svg: trend(false), room: [2, 2, 2, 2] },
  'ui/qiye/floor.png': { size: [720, 270], svg: floor() },
  'ui/qiye/workshop.jpg': { size: [644, 366], svg: workshop() },
  'ui/qiye/meadow.jpg': { size: [644, 366], svg: view(644, 366, ['meadow', ['#5fc46a', '#ffe08a', '#ff8fb0']], 60) + icon('deciduous-tree', 96, 40, 206) + icon('deciduous-tree', 76, 532, 226) + times(5, (i) => icon('tulip', 30, 24 + i * 142, 318)) },
};
