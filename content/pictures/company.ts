import { view } from './market';
import type { Recipes } from './recipe';
import { color, icon, run, times } from './shapes';

/*
 * What the company's buildings stand on and in, "ui/qiye/<name>".
 *
 * floor.png 720 × 270     two rooms of 340 × 250 stand in it, at 16,14 and 364,14
 * meadow.jpg 644 × 366    where a building shows itself, its foot at 322,346
 */

function floor(): string {
  const [defs, stone] = run(['#fffaf0', '#f0ddc4'], 0, 270);
  const [ledgeDefs, ledge] = run(['#ffffff', '#d9c2e8'], 256, 284);
  return `${defs}${ledgeDefs}<rect x="4" width="712" height="270" fill="${stone}"/><rect x="4" width="6" height="270" fill="${color.goldDeep}"/><rect x="710" width="6" height="270" fill="${color.goldDeep}"/><rect y="0" width="720" height="14" fill="${ledge}"/><rect y="12" width="720" height="3" fill="${color.goldDeep}" opacity="0.6"/>`;
}

export const pictures: Recipes = {
  'ui/qiye/floor.png': { size: [720, 270], svg: floor() },
  'ui/qiye/meadow.jpg': { size: [644, 366], svg: view(644, 366, ['meadow', ['#5fc46a', '#ffe08a', '#ff8fb0']], 60) + icon('deciduous-tree', 96, 40, 206) + icon('deciduous-tree', 76, 532, 226) + times(5, (i) => icon('tulip', 30, 24 + i * 142, 318)) },
};
