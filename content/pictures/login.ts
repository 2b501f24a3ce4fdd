import { headIn } from './faces-icons';
import { PLAYERS } from './faces-people';
import { buttonColors } from './kit';
import { color, box, disc, glow, lettering, line, mix, outline, path, put, starPath } from './shapes';
import type { Recipe, Recipes } from './recipe';
import { car } from './town-moving';
import { day, light } from './town-draw';

/*
 * What the screens before the game have besides their backgrounds, all "ui/denglu/<name>.png".
 *
 * slogan 380 × 54            under the logo
 * groove, filling 588 × 38   bar of the loading screen; car 96 × 64 runs along it
 * glint 48 × 48              twinkles on gold
 * tabs 116 × 156 a state     tens of servers, one below the other; mine 116 × 76 a state
 * speaker 220 × 220          who speaks to somebody that is not in the game yet
 */

const LONG = 588, HIGH = 38;
const groove = box(LONG, HIGH, HIGH / 2, '#22104f', { edge: [4, color.gold], shade: [4, 0.3, '#000000'], drop: [4, 10, 0.45] });
const gold = box(60, 22, 11, ['#ffe98a', '#ff9d2e']) + path(outline(44, 5, 2.5), color.white, 0.6, ' transform="translate(8 4)"');

/** Two pictures one below the other: at rest and chosen. */
function states(w: number, h: number): Recipe {
  const rest = box(w - 8, h - 8, 24, [color.violetLight, color.violet], { edge: [4, color.lilac], drop: [3, 4, 0.3] });
  const chosen = box(w - 8, h - 8, 24, buttonColors.gold, { edge: [4, color.white], drop: [3, 4, 0.3] });
  return { size: [w, h * 2], svg: put(4, 2, rest) + put(4, h + 2, chosen), whole: true };
}

const slogan = box(380, 54, 27, ['#f27bb0', '#c03d82'], { edge: [4, '#ffd9a0'], drop: [5, 10, 0.4] }) + lettering('打造专属影视帝国', 190, 37, 28, { edge: '#7c1d52', weight: 0.18 });
const stars = (x: number) => path(starPath(x, 27, 9), '#ffe27a') + line(`M${x} 27h0`, mix(color.gold, color.white, 0.5), 3);

const [air, behind] = glow(['#efe4ff', '#a98be8'], 110, 90, 130);
const speaker = `${air}${disc(110, 110, 104, behind)}<clipPath id="round"><circle cx="110" cy="110" r="104"/></clipPath><g clip-path="url(#round)">${headIn(190, PLAYERS.man, undefined, 15, 26)}</g><circle cx="110" cy="110" r="104" fill="none" stroke="${color.gold}" stroke-width="10"/><circle cx="110" cy="110" r="97" fill="none" stroke="${color.white}" stroke-width="4"/>`;

export const pictures: Recipes = {
  'ui/denglu/slogan.png': { size: [380, 54], svg: slogan + stars(34) + stars(346), room: [6, 10, 16, 10] },
  'ui/denglu/groove.png': { size: [LONG, HIGH], svg: groove, room: [6, 10, 14, 10] },
  'ui/denglu/filling.png': { size: [60, 22], svg: gold, slice: [0, 24, 0, 24] },
  'ui/denglu/car.png': { size: [96, 64], svg: `${light}<g transform="translate(46 42)">${car(day, '#ff6fa5')}</g>`, room: [0, 20, 10, 0] },
  'ui/denglu/glint.png': { size: [48, 48], svg: path('M24 1Q26.500 21.500 47 24Q26.500 26.500 24 47Q21.500 26.500 1 24Q21.500 21.500 24 1Z', color.white) },
  'ui/denglu/speaker.png': { size: [220, 220], svg: speaker },
  'ui/denglu/tabs.png': states(116, 156),
  'ui/denglu/mine.png': states(116, 76),
};
