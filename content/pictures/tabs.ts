import type { Recipe, Recipes } from './recipe';
import { box, color, icon, lettering, put, shadowed } from './shapes';

// Tabs in the bar at the foot of a full page, "<folder>/tab_<n>.png": at rest, and below it the chosen one, which rises over the bar.

const HIGH = 134;
/** How far the chosen one rises. */
const RISE = 18;

/** A tab with its emblem and its word. */
function tab(emblem: string, word: string, width: number): Recipe {
  const middle = width / 2;
  const sign = (size: number, y: number) => shadowed(width, HIGH, icon(emblem, size, middle - size / 2, y), { down: 3, blur: 5 });
  const rest = sign(56, RISE + 14) + lettering(word, middle, 116, 25, { edge: color.deep, weight: 0.2 });
  const paper = put(4, 0, box(width - 8, HIGH + 6, 26, [color.cream, color.creamDeep], { foot: 0, edge: [5, color.gold] }));
  const chosen = paper + sign(70, 14) + lettering(word, middle, 116, 26, { fill: color.ink, edge: color.cream, weight: 0.06 });
  const cut = `<clipPath id="chosen"><rect width="${width}" height="${HIGH}"/></clipPath>`;
  return { size: [width, 2 * HIGH], svg: `${rest}${cut}${put(0, HIGH, `<g clip-path="url(#chosen)">${chosen}</g>`)}`, whole: true };
}

const bars: Record<string, [width: number, ...tabs: [emblem: string, word: string][]]> = {
  mingxingxinxi: [146, ['identification-card', '资料'], ['flexed-biceps', '训练'], ['books', '进修'], ['red-heart', '好感']],
  mingxingliebiao: [194, ['glowing-star', '已签约'], ['card-file-box', '图鉴'], ['puzzle-piece', '收集']],
};

export const pictures: Recipes = Object.fromEntries(Object.entries(bars).flatMap(([folder, [width, ...tabs]]) => tabs.map(([emblem, word], place) => [`ui/${folder}/tab_${place}.png`, tab(emblem, word, width)])));
