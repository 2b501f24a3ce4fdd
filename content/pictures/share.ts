/*
 * Draws the picture cards for sharing: three designs are built once, when the module loads, and
 * the exported table hands them out under ten file names, so several names share one recipe.
 */
import { logo } from './backdrops-login';
import { headIn } from './faces-icons';
import { beams } from './light';
import type { Recipe, Recipes } from './recipe';
import { STARS } from '../stars';
import { color, disc, icon, run, times } from './shapes';

/** A card of 500 × 400 that friends see when somebody shares the game. */
function card(colours: string[], stars: number[], things: string[]): Recipe {
  const [defs, paint] = run(colours, 0, 400);
  // Star numbers count from 1, hence n - 1. Heads stand 140 apart around x 250, and 95 is half a
  // head; with three, the left edges are 15, 155 and 295, the outer two 16 lower.
  const heads = stars.map((n, i) => headIn(190, STARS[n - 1], undefined, 250 + (i - (stars.length - 1) / 2) * 140 - 95, 190 + Math.abs(i - (stars.length - 1) / 2) * 16)).join('');
  const lamps = times(20, (i) => disc(12 + i * 25, 12, 5, '#fff3c9') + disc(12 + i * 25, 388, 5, '#fff3c9'));
  return { size: [500, 400], svg: `${defs}<rect width="500" height="400" fill="${paint}"/>${beams(250, 170, 420, 20, '#ffffff', 0.35)}${things.map((name, i) => icon(name, 74, [14, 412][i], 216)).join('')}${heads}<rect width="500" height="24" fill="${color.deep}"/><rect y="376" width="500" height="24" fill="${color.deep}"/>${lamps}${logo(250, 168, 0.62)}` };
}
const cards = [
  card(['#3a1f7a', '#8f5be0', '#ff9cc0'], [3, 5, 8], ['movie-camera', 'popcorn']),
  card(['#b3204d', '#ff8fb0', '#ffd98a'], [14, 6, 10], ['clapper-board', 'trophy']),
  card(['#1f4fa8', '#6fb0f5', '#ffe0b0'], [28, 31, 11], ['megaphone', 'ticket']),
];

/**
 * The remainder picks the design: 1 gives cards[1], 3 gives cards[0].
 */
export const pictures: Recipes = {
  'share3.jpg': cards[0],
  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8, 9].map((n) => [`share/share${n}.jpg`, cards[n % cards.length]])),
};
