import type { Recipe, Recipes, Sides } from './recipe';
import { blurred, box, color, idOf, line, mix, outline, path, qualityColors, run, starPath, times, type Run } from './shapes';

/*
 * The kit: what every screen is arranged from. All pictures lie in the atlas "tongyong", which is always loaded:
 * "kit_panel" below is "ui/tongyong/kit_panel.png". "any" means that it is stretched; a single number is the height at
 * which it is drawn, other heights scale it whole. Shadows reach beyond the size and need no room in a layout.
 * Small signs (ticks, arrows, stars, medals) are listed in marks.ts, light and grounds in light.ts,
 * and "ui/emoji/<name>.png" is any icon of the emoji set (emoji.ts).
 *
 * papers, any size from 88 × 88
 *   kit_panel                          cream paper with a gold edge: what a page or a pop-up stands on
 *   kit_row, kit_row_gold, kit_row_done   entry of a list: plain, ready to claim or the player's own, finished
 *   kit_tile                           small light tile on paper, with a soft shadow
 *   kit_inset                          hollow in the paper that holds a group
 *   kit_dark, kit_dark_gold            violet board on a dark ground: plain, important
 *   kit_bubble                         what somebody says; kit_bubble_tail (46 × 38) hangs from its lower edge, 6 up into it
 *   kit_field                          ground of a text input
 *   kit_shortcut                       violet tile with a gold edge that holds an icon over its name
 * titles and bars, any width
 *   kit_ribbon 84, kit_ribbon_pink 84  ground of a title; pink for events and wins
 *   kit_canopy 720 × 76                drapery over a full page, its title at y 13 to 55; its hem hangs 8 lower
 *   kit_nav 116                        bar at the foot of a full page
 *   kit_pill 46, kit_pill_light 46     ground of counters and notices: on pictures, on paper
 *   kit_price 42                       white ground of a price inside a button
 *   kit_toast 64                       dark strip that fades at both ends
 *   kit_tag_{red,green,blue,gold,violet,pink} 36   a short word: hot, new, free
 *   kit_stamp 58                       green ring for "taken"; turn it by -8 degrees
 * buttons, any width
 *   kit_button_{gold,green,blue,red,grey} 88   gold to go on, green done or free, blue a second way, red to leave or delete, grey not possible now
 *   kit_tab 76                         tab on the upper edge of a panel
 *   kit_tabs 84 a state                both as one picture of two states, for a tab bar
 * bars, any width
 *   kit_groove 22, kit_filling{,_green,_blue,_pink} 22   progress; kit_knob (44 × 44) for sliders
 * cells
 *   kit_cell 106 × 106                 ground of an item; pzk_0 … pzk_6 lies over the item
 *   kit_corner 32                      ground of a count in the lower right corner of an item, any width
 *   kit_frame_{0..6} 106 × 106         ground in the colour of a quality, for what is drawn by hand
 */

/** Gold to go on, green done or free, blue a second way, red to leave or delete, grey not possible now. */
export const buttonColors = { gold: ['#ffd95a', '#ff9d2e'], green: ['#9be15d', '#38b000'], blue: ['#8fd0ff', '#3a86ff'], red: ['#ff9a9e', '#e5383b'], grey: ['#dcd6e6', '#a79db8'] } satisfies Record<string, Run>;
export type ButtonKind = keyof typeof buttonColors;

// ---- Shapes of any size, also for pictures that are composed of them ----

const paper = (w: number, h: number, r: number, fill: string | Run, edge: string) => box(w, h, r, fill, { calm: Math.min(44, (h - 8) / 2), edge: [4, edge], drop: [10, 24, 0.45] });
/** Paper to put things on. */
export const panel = (w: number, h: number, r = 28) => paper(w, h, r, [color.cream, color.creamDeep], color.goldDeep);

const rowLooks = { plain: [[color.white, color.mist], color.lilac], gold: [['#fffdf0', '#ffe7a0'], color.goldDeep], done: [['#f3eefa', '#ece4f6'], '#d9cdea'] } satisfies Record<string, [Run, string]>;
/** Where the colours of a row begin to change, from both edges: low rows need room for that, too. */
export const CALM = 30;
/** One entry of a list. */
export const row = (w: number, h: number, look: keyof typeof rowLooks = 'plain') => box(w, h, 22, rowLooks[look][0], { calm: Math.min(CALM, (h - 8) / 2), edge: [4, rowLooks[look][1]], drop: [5, 12, 0.22] });
/** What somebody says. */
export const bubble = (w: number, h: number) => paper(w, h, 26, color.white, color.lilac);
/** The ground of a page's title. */
export const ribbon = (w: number, h = 84, fill: Run = [color.violetLight, color.violet]) => box(w, h, 20, fill, { edge: [4, color.gold], drop: [6, 12, 0.4] });
export const button = (kind: ButtonKind, w: number, h = 88) =>
  box(w, h, +(h / 2.4).toFixed(2), buttonColors[kind], { light: [3, 0.65, color.white], shade: [6, 0.25, '#501e00'], drop: [5, 10, 0.4] });
/** Dark ground of counters and short notices. */
export const pill = (w: number, h = 46, fill = color.dark, edge = color.gold) => box(w, h, h / 2, fill, { shade: [6, 0.18, '#000000'], edge: [3, edge], drop: [4, 8, 0.35] });
/** A shape with a shadow inside, as if it lay deeper than what is around it. */
function hollow(w: number, h: number, r: number, fill: string, deep = 0.35): string {
  const id = idOf('hollow', w, h, r);
  const all = outline(w, h, r);
  const rim = path(all + outline(w, h, r, r, 8), '#3c1478', deep, ' fill-rule="evenodd" transform="translate(0 2)"');
  return `${path(all, fill)}<clipPath id="${id}"><path d="${all}"/></clipPath><g clip-path="url(#${id})">${blurred(w, h, 4, rim)}</g>`;
}
/** The groove of a progress bar. */
export const groove = (w: number, h = 22) => hollow(w, h, h / 2, '#e4d6f7');
/** What fills the groove. */
export const filling = (w: number, h = 22, fill: Run = buttonColors.gold) => box(w, h, h / 2, fill) + path(outline(w - 12, 4, 2), color.white, 0.55, ' transform="translate(6 4)"');
/** A tab; the chosen one is 8 higher and starts 8 above the others. */
export const tab = (w: number, chosen: boolean) =>
  chosen ? box(w, 84, 22, color.cream, { foot: 0, edge: [4, color.goldDeep] }) : box(w, 76, 22, [color.violetLight, color.violet], { foot: 0, edge: [4, color.lilac] });
/** Holds a picture in the colour of its quality. */
export function frame(quality: number, w: number, r = +(w / 7).toFixed(2), h = w): string {
  const c = qualityColors[quality];
  return box(w, h, r, [mix(c, color.white, 0.62), c], { rings: [[7, mix(c, '#3a1c7a', 0.12)], [4, color.white]], drop: [6, 10, 0.35] });
}
/** The same as a ring that lies over a picture, its colour shining in from the edge. */
export function ring(quality: number, w: number, r = +(w / 7).toFixed(2), h = w): string {
  const c = qualityColors[quality];
  const all = outline(w, h, r);
  const id = idOf('ring', w, h, r);
  const shine = blurred(w, h, 18, path(outline(w, h, r, r, 14) + outline(w, h, r, r, -4), c, 0.66, ' fill-rule="evenodd"'));
  return `<clipPath id="${id}"><path d="${all}"/></clipPath><g clip-path="url(#${id})">${shine}</g>${path(outline(w, h, r, r, 7) + outline(w, h, r, r, 3), mix(c, '#3a1c7a', 0.12), 1, ' fill-rule="evenodd"')}${path(outline(w, h, r, r, 4) + outline(w, h, r, r, -1), color.white, 1, ' fill-rule="evenodd"')}`;
}
/** Something new waits here. */
export const dot = () => box(26, 26, 13, ['#ff6a6a', '#dd2a2e'], { rings: [[3, color.white]], drop: [2, 4, 0.4] });
/** The ground of an item. */
export const cell = (s = 106) => box(s, s, +(s / 7).toFixed(2), ['#ffffff', '#efe3ff'], { edge: [3, '#d9c6f5'], drop: [4, 8, 0.28] });

const rose = ['#e0578f', '#b83a7d', '#8c2a6e'];
/** The drapery over a full page. */
function canopy(h: number): string {
  const [defs, cloth] = run([rose[1], rose[0]], 0, h);
  const hem = `M-10 0H730V${h - 20}H720${times(5, (i) => `Q${648 - i * 144} ${h + 16} ${576 - i * 144} ${h - 20}`)}H-10Z`;
  const folds = times(4, (i) => line(`M${144 + i * 144} 8Q${136 + i * 144} ${h / 2} ${144 + i * 144} ${h - 24}`, rose[2], 5, ' opacity="0.35"'));
  const shine = times(5, (i) => line(`M${40 + i * 144} 16Q${34 + i * 144} ${h / 2} ${46 + i * 144} ${h - 16}`, color.white, 7, ' opacity="0.12"'));
  return `${defs}${blurred(720, h, 10, path(hem, color.shadow, 0.45, ' transform="translate(0 6)"'))}${path(hem, cloth, 1, ` stroke="${color.gold}" stroke-width="6"`)}${folds}${shine}<rect width="720" height="8" fill="${color.gold}"/>`;
}

/** The bar at the foot of a full page. */
const nav = (w: number) => `${blurred(w, 116, 12, `<rect y="-6" width="${w}" height="20" fill="${color.shadow}" opacity="0.3"/>`)}${box(w, 116, 0, [color.violet, color.deep])}<rect y="-4" width="${w}" height="4" fill="${color.gold}"/><rect width="${w}" height="3" fill="#ffffff" opacity="0.16"/>`;

/** A strip that is full in its middle and fades towards both ends. */
function toast(w: number, h: number): string {
  const paint = (id: string, c: string, opacity: number) =>
    `<linearGradient id="${id}"><stop stop-color="${c}" stop-opacity="0"/><stop offset="0.3" stop-color="${c}" stop-opacity="${opacity}"/><stop offset="0.7" stop-color="${c}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${c}" stop-opacity="0"/></linearGradient>`;
  return `${paint('strip', color.shadow, 0.82)}${paint('edge', color.gold, 0.9)}<rect width="${w}" height="${h}" fill="url(#strip)"/><rect width="${w}" height="3" fill="url(#edge)"/><rect y="${h - 3}" width="${w}" height="3" fill="url(#edge)"/>`;
}

export const tagColors = { red: ['#ff7a85', '#e5383b'], green: ['#7ddc6a', '#2f9e2a'], blue: ['#7cc4ff', '#2f78ee'], gold: ['#ffd76a', '#f0891c'], violet: ['#b184f2', '#6f3ccb'], pink: ['#ff9cc6', '#e0437f'] } satisfies Record<string, Run>;
/** The ground of a short word. */
export const tag = (kind: keyof typeof tagColors, w: number, h = 36) => box(w, h, 13, tagColors[kind], { rings: [[3, color.white]], light: [2, 0.4, color.white], drop: [4, 8, 0.35] });

const knob = () => box(44, 44, 22, ['#ffffff', '#f0e2ff'], { edge: [4, color.amber], drop: [4, 8, 0.4] }) + `<path d="${starPath(22, 22, 10)}" fill="${color.amber}"/>`;

// ---- Pictures ----

/** A picture to stretch: cut at x from its sides and, when y is given, at y from above and below. */
export const stretched = (w: number, h: number, svg: string, room: Sides, x: number, y = 0): Recipe => ({ size: [w, h], svg, room, slice: [y, x, y, x] });
/** Room that shadows take: reach is the blur or the ring, down how low they fall. */
export const roomFor = (reach: number, down = 0): Sides => [Math.max(0, reach - down), reach, reach + down, reach];
const none: Sides = [0, 0, 0, 0];
const papers = (svg: (w: number, h: number) => string, room: Sides = roomFor(29, 10), edge = 44) => stretched(96, 96, svg(96, 96), room, edge, edge);

const kit: Record<string, Recipe> = {
  panel: papers(panel),
  row: papers((w, h) => row(w, h), roomFor(16, 5), CALM),
  row_gold: papers((w, h) => row(w, h, 'gold'), roomFor(16, 5), CALM),
  row_done: papers((w, h) => row(w, h, 'done'), roomFor(16, 5), CALM),
  tile: papers((w, h) => box(w, h, 20, [color.white, color.mist], { calm: CALM, edge: [3, '#dcc8fa'], drop: [4, 8, 0.16] }), roomFor(12, 4), CALM),
  inset: papers((w, h) => hollow(w, h, 20, '#f6e6cd', 0.16), none),
  dark: papers((w, h) => box(w, h, 22, ['#3d2478', '#2f1a63'], { calm: CALM, edge: [4, '#a583e6'], drop: [6, 14, 0.35] }), roomFor(18, 6), CALM),
  dark_gold: papers((w, h) => box(w, h, 22, ['#4b2a94', '#341b70'], { calm: CALM, edge: [4, color.gold], drop: [6, 14, 0.4] }), roomFor(18, 6), CALM),
  bubble: papers(bubble),
  bubble_tail: { size: [46, 38], svg: `${path('M0 2H46L20 36Z', color.white)}${line('M3 5L20 35L43 5', color.lilac, 4)}${path('M1 0H45V4H1Z', color.white)}`, room: [0, 2, 4, 2] },
  field: papers((w, h) => hollow(w, h, 20, '#fffdf8', 0.28) + path(outline(w, h, 20) + outline(w, h, 20, 20, -3), color.lilac, 1, ' fill-rule="evenodd"'), none),
  shortcut: papers((w, h) => box(w, h, 26, [color.violetLight, color.violet], { calm: 40, edge: [4, color.gold], drop: [6, 10, 0.4] }), roomFor(14, 6)),
  ribbon: stretched(72, 84, ribbon(72), roomFor(15, 6), 32),
  ribbon_pink: stretched(72, 84, ribbon(72, 84, ['#f27bb0', '#b83a7d']), roomFor(15, 6), 32),
  canopy: { size: [720, 76], svg: canopy(76), room: [0, 0, 30, 0] },
  nav: stretched(32, 116, nav(32), [16, 0, 0, 0], 12),
  pill: stretched(64, 46, pill(64), roomFor(10, 4), 28),
  pill_light: stretched(64, 46, pill(64, 46, '#fff4dc', color.goldDeep), roomFor(10, 4), 28),
  price: stretched(60, 42, box(60, 42, 21, color.white, { shade: [3, 0.08, '#000000'], drop: [3, 6, 0.25] }), roomFor(8, 3), 26),
  toast: stretched(600, 64, toast(600, 64), none, 220),
  stamp: stretched(72, 58, box(72, 58, 14, '#ffffff', { edge: [5, '#38a05a'] }).replace('fill="#ffffff"', 'fill="#ffffff" fill-opacity="0.75"'), none, 24),
  groove: stretched(32, 22, groove(32), none, 12),
  filling: stretched(32, 22, filling(32), none, 12),
  filling_green: stretched(32, 22, filling(32, 22, buttonColors.green), none, 12),
  filling_blue: stretched(32, 22, filling(32, 22, buttonColors.blue), none, 12),
  filling_pink: stretched(32, 22, filling(32, 22, ['#ff9cc6', '#e0437f']), none, 12),
  knob: { size: [44, 44], svg: knob(), room: roomFor(10, 4) },
  tab: stretched(56, 76, tab(56, false), none, 24),
  tabs: { ...stretched(56, 168, `<g transform="translate(0 8)">${tab(56, false)}</g><g transform="translate(0 84)">${tab(56, true)}</g>`, none, 24), room: undefined, whole: true },
  dot: { size: [26, 26], svg: dot(), room: roomFor(6, 2) },
  cell: { size: [106, 106], svg: cell(), room: roomFor(10, 4) },
  corner: stretched(40, 32, path('M0 12A12 12 0 0 1 12 0H40V20A12 12 0 0 1 28 32H0Z', color.shadow, 0.78), none, 14),
};
for (const kind of Object.keys(buttonColors) as ButtonKind[]) kit[`button_${kind}`] = stretched(96, 88, button(kind, 96), roomFor(12, 5), 44);
for (const kind of Object.keys(tagColors) as (keyof typeof tagColors)[]) kit[`tag_${kind}`] = stretched(40, 36, tag(kind, 40), roomFor(12, 4), 17);
qualityColors.forEach((_, quality) => (kit[`frame_${quality}`] = stretched(106, 106, frame(quality, 106), roomFor(16, 6), 28, 28)));

export const pictures: Recipes = {
  ...Object.fromEntries(Object.entries(kit).map(([name, recipe]) => [`ui/tongyong/kit_${name}.png`, recipe])),
  ...Object.fromEntries(qualityColors.map((_, quality) => [`ui/tongyong/pzk_${quality}.png`, stretched(106, 106, ring(quality, 106), roomFor(8), 36, 36)])),
  'ui/tongyong/tishi_2.png': kit.dot,
};
