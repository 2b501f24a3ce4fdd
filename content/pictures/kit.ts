import type { Recipe, Recipes, Sides } from './recipe';
import { blurred, box, color, idOf, mix, outline, path, qualityColors, type Run } from './shapes';

/** Gold to go on, green done or free, blue a second way, red to leave or delete, grey not possible now. */
export const buttonColors = { gold: ['#ffd95a', '#ff9d2e'], green: ['#9be15d', '#38b000'], blue: ['#8fd0ff', '#3a86ff'], red: ['#ff9a9e', '#e5383b'], grey: ['#dcd6e6', '#a79db8'] } satisfies Record<string, Run>;

// ---- Shapes of any size, also for pictures that are composed of them ----

const paper = (w: number, h: number, r: number, fill: string | Run, edge: string) => box(w, h, r, fill, { calm: Math.min(44, (h - 8) / 2), edge: [4, edge], drop: [10, 24, 0.45] });
/** Paper to put things on. */
export const panel = (w: number, h: number, r = 28) => paper(w, h, r, [color.cream, color.creamDeep], color.goldDeep);
/** One entry of a list. */
export const row = (w: number, h: number) => paper(w, h, 22, [color.white, color.mist], color.lilac);
/** What somebody says. */
export const bubble = (w: number, h: number) => paper(w, h, 26, color.white, color.lilac);
/** The ground of a page's title. */
export const ribbon = (w: number, h = 84) => box(w, h, 20, [color.violetLight, color.violet], { edge: [4, color.gold], drop: [6, 12, 0.4] });
export const button = (kind: keyof typeof buttonColors, w: number, h = 88) =>
  box(w, h, +(h / 2.4).toFixed(2), buttonColors[kind], { light: [3, 0.65, color.white], shade: [6, 0.25, '#501e00'], drop: [5, 10, 0.4] });
/** Dark ground of counters and short notices. */
export const pill = (w: number, h = 46, fill = color.dark, edge = color.gold) => box(w, h, h / 2, fill, { shade: [6, 0.18, '#000000'], edge: [3, edge], drop: [4, 8, 0.35] });
/** The groove of a progress bar. */
export function groove(w: number, h = 22): string {
  const id = idOf('groove', w, h);
  const all = outline(w, h, h / 2);
  const hollow = path(all + outline(w, h, h / 2, h / 2, 8), '#3c1478', 0.35, ' fill-rule="evenodd" transform="translate(0 2)"');
  return `${path(all, '#e4d6f7')}<clipPath id="${id}"><path d="${all}"/></clipPath><g clip-path="url(#${id})">${blurred(w, h, 4, hollow)}</g>`;
}
/** What fills the groove. */
export const filling = (w: number, h = 22, fill: Run = buttonColors.gold) => box(w, h, h / 2, fill);
/** A tab; the chosen one is 8 higher and starts 8 above the others. */
export const tab = (w: number, chosen: boolean) =>
  chosen ? box(w, 84, 22, color.cream, { foot: 0, edge: [4, color.goldDeep] }) : box(w, 76, 22, [color.violetLight, color.violet], { foot: 0, edge: [4, color.lilac] });
/** Holds a picture in the colour of its quality. */
export function frame(quality: number, s: number, r = +(s / 7).toFixed(2)): string {
  const c = qualityColors[quality];
  return box(s, s, r, [mix(c, color.white, 0.533), c], { rings: [[7, c], [4, color.white]], drop: [6, 10, 0.35] });
}
/** Something new waits here. */
export const dot = () => box(26, 26, 13, color.red, { rings: [[3, color.white]], drop: [2, 4, 0.4] });

// ---- Pictures ----

/** A picture to stretch: cut at x from its sides and, when y is given, at y from above and below. */
const stretched = (w: number, h: number, svg: string, room: Sides, x: number, y = 0): Recipe => ({ size: [w, h], svg, room, slice: [y, x, y, x] });
const deep: Sides = [19, 29, 39, 29];
const none: Sides = [0, 0, 0, 0];

export const pictures: Recipes = {
  'ui/tongyong/kit_panel.png': stretched(96, 96, panel(96, 96), deep, 44, 44),
  'ui/tongyong/kit_row.png': stretched(96, 96, row(96, 96), deep, 44, 44),
  'ui/tongyong/kit_bubble.png': stretched(96, 96, bubble(96, 96), deep, 44, 44),
  'ui/tongyong/kit_ribbon.png': stretched(72, 84, ribbon(72), [9, 15, 21, 15], 32),
  'ui/tongyong/kit_pill.png': stretched(64, 46, pill(64), [6, 10, 14, 10], 28),
  'ui/tongyong/kit_groove.png': stretched(32, 22, groove(32), none, 12),
  'ui/tongyong/kit_filling.png': stretched(32, 22, filling(32), none, 12),
  'ui/tongyong/kit_tab.png': stretched(56, 76, tab(56, false), none, 24),
  'ui/tongyong/kit_tab_chosen.png': stretched(56, 84, tab(56, true), none, 24),
  'ui/tongyong/kit_dot.png': { size: [26, 26], svg: dot(), room: [4, 6, 8, 6] },
};
for (const kind of Object.keys(buttonColors) as (keyof typeof buttonColors)[]) pictures[`ui/tongyong/kit_button_${kind}.png`] = stretched(96, 88, button(kind, 96), [7, 12, 17, 12], 44);
