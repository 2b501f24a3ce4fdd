import { STARS } from './stars';
import { headIn } from './pictures/faces-icons';
import { beams } from './pictures/light';
import { color, glow, path, starPath } from './pictures/shapes';

const HERO = 31;
const [defs, dusk] = glow(['#b45cf0', '#7a3bd0', '#3a1a8c'], 256, 230, 400);
const star = (fill: string, edge: string, width: number) => path(starPath(256, 264, 226, 0.57), fill, 1, ` stroke="${edge}" stroke-width="${width}" stroke-linejoin="round"`);

/** What stands for the game on a phone's home screen, 512 × 512 up to its edges: phones round the corners themselves. */
export const icon = `${defs}<rect width="512" height="512" fill="${dusk}"/>${beams(256, 250, 400, 16, '#ffffff', 0.3)}${star('#4a1f9a', '#4a1f9a', 74)}${star(color.gold, color.gold, 44)}${star('#ffdf6b', '#fff3c0', 8)}${headIn(452, STARS[HERO - 1], 'wink', 30, 70)}`;
