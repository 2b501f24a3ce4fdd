import type { Recipe, Recipes } from './recipe';
import { bulb } from './light';
import { around, color, disc, glow, idOf, line, mix, path, put, run, times } from './shapes';
import { BEYOND } from './town-ground';

// What grounds of whole pages are built of. They reach BEYOND a page of 720 × 1280 above and below, for tall screens.

export const TOP = -BEYOND, TALL = 1280 + 2 * BEYOND, FOOT = TOP + TALL;

/** Colours that run from one height to another, over a band of the page. */
export const sheet = (colours: string[], from = TOP, to = FOOT, y = TOP, height = FOOT - y) => {
  const [defs, paint] = run(colours, from, to);
  return `${defs}<rect y="${y}" width="720" height="${height}" fill="${paint}"/>`;
};
export const shine = (x: number, y: number, r: number, paint: string, opacity = 0.8) => {
  const [defs, light] = glow([`${paint}/${opacity}`, `${paint}/0`], x, y, r);
  return defs + disc(x, y, r, light);
};
/** Light on a floor. */
export const pool = (x: number, y: number, rx: number, ry: number, paint: string, opacity = 0.6) => put(x, y, `<g transform="scale(1 ${+(ry / rx).toFixed(3)})">${shine(0, 0, rx, paint, opacity)}</g>`);
/** The same on both sides of the page. */
export const mirrored = (svg: string) => `${svg}<g transform="translate(720 0) scale(-1 1)">${svg}</g>`;
/** Shapes laid over each other, ever smaller, look out of focus; a blur of a whole page takes a second. */
const STEPS = 6;
/** A line that shines. */
export const neon = (d: string, paint: string, width = 7) => times(STEPS, (i) => line(d, paint, width + (STEPS - i) * 5, ' opacity="0.11"')) + line(d, paint, width) + line(d, '#ffffff', +(width * 0.36).toFixed(1));

/** Beams without edges from a lamp: each turned from straight down by some degrees and so many degrees wide. */
export function rays(x: number, y: number, reach: number, beams: [turn: number, width: number][], paint = '#fff3c9', opacity = 0.4, blur = 9): string {
  const edge = ((blur / reach) * 180) / Math.PI * 2.6;
  const wedge = (turn: number, width: number) => `M${x} ${y}L${around(x, y, reach, 90 + turn - width / 2)}L${around(x, y, reach, 90 + turn + width / 2)}Z`;
  return times(STEPS, (i) => {
    // Each ends somewhere else: so faint a light has few shades, and their borders must not add up.
    const part = (opacity / STEPS) * (1.05 + i * 0.08);
    const [defs, light] = glow([`${paint}/${+part.toFixed(4)}`, `${paint}/${+(part * 0.55).toFixed(4)}`, `${paint}/0`], x, y, Math.round(reach * (1 - i * 0.043)));
    return defs + path(beams.map(([turn, width]) => wedge(turn, Math.max(0.3, width + edge * (1 - (2 * i) / (STEPS - 1))))).join(''), light);
  });
}
/** Beams all around a point. */
export const halo = (x: number, y: number, reach: number, n: number, paint: string, opacity: number, blur = 7) => rays(x, y, reach, Array.from({ length: n }, (_, i) => [(i * 360) / n, 180 / n]), paint, opacity, blur);

/** Light that falls from a lamp: w wide after h. */
export function cone(x: number, y: number, w: number, h: number, paint = '#fff3c9', opacity = 0.45, turn = 0): string {
  const [defs, light] = run(['#ffffff', '#000000'], 0, h), id = `fall-${h}`;
  return `${defs}<mask id="${id}" maskUnits="userSpaceOnUse" x="${-w * 2}" y="0" width="${w * 4}" height="${h}"><rect x="${-w * 2}" width="${w * 4}" height="${h}" fill="${light}"/></mask>${put(x, y, `<g mask="url(#${id})">${path(`M-14 0H14L${w / 2} ${h}H${-w / 2}Z`, paint, opacity)}</g>`, { turn })}`;
}
/** A lamp on a truss, its light open or closed. */
export const lamp = (x: number, y: number, turn: number, lit = true) => put(x, y, `<path d="M-7 -30H7V-8H-7Z" fill="#3a2a78"/><path d="M-34 0Q-34 -14 -20 -14H20Q34 -14 34 0L30 36Q0 52 -30 36Z" fill="#3f3080"/><path d="M-30 30Q0 46 30 30L29 38Q0 54 -29 38Z" fill="${lit ? '#fffbe0' : '#b79ce6'}"/>`, { turn });
export const truss = (y: number, paint: string) => line(`M-10 ${y}H730M-10 ${y + 32}H730`, paint, 9) + line(`M0 ${y}${times(18, (i) => `L${i * 40 + 20} ${y + 32}L${i * 40 + 40} ${y}`)}`, paint, 5);

/** Boards that run towards whoever looks. */
export const boards = (y: number, near: string, distant: string) => sheet([distant, near], y, FOOT, y) + times(17, (i) => line(`M${360 + (i - 8) * 56} ${y}L${360 + (i - 8) * 190} ${FOOT}`, mix(near, '#1b0b3a', 0.5), 3, ' opacity="0.45"') + line(`M${366 + (i - 8) * 56} ${y}L${368 + (i - 8) * 190} ${FOOT}`, '#ffffff', 2, ' opacity="0.06"'));

/** Cloth that hangs in straight folds: what to fill an area with. The lighter colour is where a fold comes forward. */
export function folds([light, deep]: [string, string], width: number, from = 0): [defs: string, fill: string] {
  const id = idOf('folds', light, deep, width, from);
  const stops = [[0, deep], [0.16, mix(deep, light, 0.45)], [0.4, light], [0.56, mix(light, deep, 0.25)], [0.86, mix(deep, '#12042e', 0.2)], [1, deep]];
  return [`<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${from}" x2="${from + width}" y1="0" y2="0" spreadMethod="repeat">${stops.map(([at, paint]) => `<stop offset="${at}" stop-color="${paint}"/>`).join('')}</linearGradient>`, `url(#${id})`];
}
/** Darkens a band from above or from below. */
export const dusk = (from: number, to: number, opacity = 0.6, paint = '#12042e') => {
  const id = idOf('dusk', from, to, opacity, paint);
  return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="${from}" y2="${to}"><stop stop-color="${paint}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${paint}" stop-opacity="0"/></linearGradient><rect y="${Math.min(from, to)}" width="720" height="${Math.abs(to - from)}" fill="url(#${id})"/>`;
};
/** A curtain that hangs from above to the floor at the left edge, w wide, with a golden hem. */
export function curtain(colours: [string, string], w: number, foot: number, width = 34): string {
  const [defs, cloth] = folds(colours, width, w % width);
  const n = Math.ceil(w / width);
  const hem = (y: number) => `${times(n, (i) => `Q${w - i * width - width / 2} ${y + 15} ${w - (i + 1) * width} ${y}`)}`;
  const shade = idOf('beside', w);
  // Its shadow lies softly on the wall, else its edge looks cut.
  const wall = `<linearGradient id="${shade}" gradientUnits="userSpaceOnUse" x1="${w}" x2="${w + 90}" y1="0" y2="0"><stop stop-color="#12042e" stop-opacity="0.62"/><stop offset="0.35" stop-color="#12042e" stop-opacity="0.26"/><stop offset="1" stop-color="#12042e" stop-opacity="0"/></linearGradient><rect x="${w}" y="${TOP}" width="90" height="${foot - 12 - TOP}" fill="url(#${shade})"/>`;
  return `${wall}<ellipse cx="${w / 2}" cy="${foot + 6}" rx="${w * 0.72}" ry="20" fill="#12042e" opacity="0.4"/>${defs}${path(`M-40 ${TOP}H${w}V${foot}${hem(foot)}Z`, cloth)}<path d="M${w} ${foot - 16}${hem(foot - 16)}" fill="none" stroke="${color.goldDeep}" stroke-width="9"/><path d="M${w} ${foot - 19}${hem(foot - 19)}" fill="none" stroke="#fff3c9" stroke-width="2" opacity="0.7"/>`;
}
/** A curtain at the left edge, drawn aside at a height with a golden cord. */
export function drape([light, deep]: [string, string], tied: number, { wide = 140, folds = 5, foot = FOOT }: { wide?: number; folds?: number; foot?: number } = {}): string {
  // From the inner edge to the wall: each strip covers what lies behind it, so that no seam shows.
  const strips = folds * 7;
  const cloth = times(strips, (i) => {
    const u = 1 - i / strips, fold = 0.5 - 0.5 * Math.cos(u * folds * Math.PI * 2 + 0.9);
    const [top, waist, out] = [wide * u, wide * 0.47 * u, wide * 0.72 * u].map((x) => +x.toFixed(1));
    return path(`M-4 ${TOP}H${top}C${top} ${tied - 200} ${(waist + 22 * u).toFixed(1)} ${tied - 60} ${waist} ${tied}C${(waist + 4 * u).toFixed(1)} ${tied + 80} ${out} ${tied + 160} ${out} ${Math.min(tied + 300, foot)}V${foot}H-4Z`, mix(deep, light, +fold.toFixed(2)));
  });
  return `${cloth}<rect x="-10" y="${tied - 13}" width="${wide * 0.47 + 18}" height="26" rx="13" fill="${color.goldDeep}"/><rect x="-10" y="${tied - 11}" width="${wide * 0.47 + 14}" height="9" rx="4.500" fill="#fff3c9" opacity="0.7"/>${path(`M${wide * 0.47 - 8} ${tied + 10}l-8 54h26l-8 -54Z`, color.goldDeep)}${disc(wide * 0.47 - 3, tied + 10, 9, color.gold)}`;
}
/** Cloth in bows across the top. */
export function valance([light, deep]: [string, string], y: number, n = 5, deepness = 66): string {
  const w = 720 / n, [defs, cloth] = run([deep, light], y - 40, y + deepness * 0.7);
  const bow = (i: number) => `M${i * w} ${TOP}H${(i + 1) * w}V${y}Q${(i + 0.5) * w} ${y + deepness * 2} ${i * w} ${y}Z`;
  return `${defs}${times(n, (i) => path(bow(i), cloth) + [0.28, 0.5, 0.72].map((at, k) => line(`M${(i + at) * w} ${y - 50}Q${(i + at + (k - 1) * 0.02) * w} ${y} ${(i + 0.5 + (at - 0.5) * 0.5) * w} ${y + deepness * 0.7}`, deep, 6, ' opacity="0.35"')).join('') + line(`M${i * w} ${y}Q${(i + 0.5) * w} ${y + deepness * 2} ${(i + 1) * w} ${y}`, color.goldDeep, 7))}${times(n + 1, (i) => disc(i * w, y - 2, 10, color.gold) + path(`M${i * w - 5} ${y + 4}h10l5 30h-20Z`, color.goldDeep))}`;
}

/** A row of people as dark shapes, and what lies below them. */
export const crowd = (y: number, r: number, paint: string, shift: number) => times(12, (i) => disc(i * 66 - shift, y + ((i * 13) % 18), r, paint) + path(`M${i * 66 - shift - r * 1.35} ${y + 90}Q${i * 66 - shift - r} ${y + r * 0.9} ${i * 66 - shift} ${y + r * 0.9}T${i * 66 - shift + r * 1.35} ${y + 90}Z`, paint)) + `<rect y="${y + 76}" width="720" height="200" fill="${paint}"/>`;
export const carpet = (y: number, half: number, paint = '#c9234f') => path(`M${360 - half} ${y}H${360 + half}L760 ${FOOT}H-40Z`, paint) + path(`M${360 - half} ${y}h12L4 ${FOOT}H-40ZM${360 + half} ${y}h-12L716 ${FOOT}H760Z`, color.gold);
export const stars = (n: number, h: number) => times(n, (i) => disc((i * 137) % 720, TOP + ((i * 71) % h), 1 + (i % 3) * 0.7, '#ffffff', ` opacity="${0.35 + (i % 5) * 0.12}"`));
/** Lights far away and out of focus. */
export const bokeh = (n: number, from: number, to: number, paints: string[], opacity = 0.2) =>
  paints.map((paint) => `<radialGradient id="${idOf('bokeh', paint)}"><stop offset="0.6" stop-color="${paint}"/><stop offset="1" stop-color="${paint}" stop-opacity="0"/></radialGradient>`).join('') +
  times(n, (i) => disc((i * 173 + 40) % 720, from + ((i * 97) % (to - from)), 9 + ((i * 5) % 4) * 7, `url(#${idOf('bokeh', paints[i % paints.length])})`, ` opacity="${+(opacity * (0.5 + (i % 3) * 0.25)).toFixed(2)}"`));
export const skyline = (y: number, paint: string, window: string) => times(10, (i) => {
  const x = i * 76 - 14, w = 60 + ((i * 17) % 24), h = 90 + ((i * 53) % 120);
  return `<rect x="${x}" y="${y - h}" width="${w}" height="${h + 20}" rx="7" fill="${paint}"/>` + times(Math.floor(h / 30) * 2, (j) => ((i + j * 3) % 4 ? `<rect x="${x + 12 + (j % 2) * (w / 2 - 4)}" y="${y - h + 16 + (j >> 1) * 30}" width="12" height="15" rx="2" fill="${window}" opacity="0.85"/>` : ''));
});
/** A cord with lamps between two walls, deepest in the middle. */
export const lights = (y: number, sag: number, n = 13, r = 5) => line(`M-10 ${y}Q360 ${y + sag * 2} 730 ${y}`, color.dark, 4) + times(n, (i) => bulb(+((i * 720) / (n - 1)).toFixed(1), +(y + sag - sag * ((2 * i) / (n - 1) - 1) ** 2 + 7).toFixed(1), r));
/** Pennants on a cord. */
export const bunting = (y: number, sag: number, paints: string[], n = 12) => line(`M-10 ${y}Q360 ${y + sag * 2} 730 ${y}`, '#ffffff', 3, ' opacity="0.7"') + times(n, (i) => { const x = ((i + 0.5) * 720) / n, at = +(y + sag - sag * ((2 * x) / 720 - 1) ** 2).toFixed(1); return path(`M${x - 23} ${at - 1}H${x + 23}L${x} ${at + 44}Z`, paints[i % paints.length]) + path(`M${x - 23} ${at - 1}H${x}V${at + 44}Z`, '#ffffff', 0.16); });

const archPath = (x: number, y: number, w: number, h: number) => `M${x} ${y + h}V${y + w / 2}A${w / 2} ${w / 2} 0 0 1 ${x + w} ${y + w / 2}V${y + h}Z`;
/** A tall window with a view, its frame in gold. */
export function windowed(x: number, y: number, w: number, h: number, view: string, panes = 1): string {
  const id = idOf('pane', x, y), cross = times(panes, (i) => `M${x + (w * (i + 1)) / (panes + 1)} ${y}V${y + h}`) + `M${x} ${y + w / 2}H${x + w}M${x} ${y + h * 0.62}H${x + w}`;
  return `${path(archPath(x - 16, y - 16, w + 32, h + 16), '#2b1660', 0.6)}${path(archPath(x - 10, y - 10, w + 20, h + 10), color.goldDeep)}<clipPath id="${id}"><path d="${archPath(x, y, w, h)}"/></clipPath><g clip-path="url(#${id})">${view}${path(`M${x} ${y + h}L${x + w * 0.7} ${y}H${x + w}L${x + w * 0.34} ${y + h}Z`, '#ffffff', 0.08)}</g><path d="${cross}" stroke="#f8d58a" stroke-width="6" fill="none"/><path d="${archPath(x, y, w, h)}" fill="none" stroke="#2b1660" stroke-opacity="0.35" stroke-width="4"/>`;
}
/** A floor of stone plates that run towards whoever looks. */
export const plates = (y: number, near: string, distant: string) =>
  sheet([distant, near], y, FOOT, y) + times(13, (i) => line(`M${360 + (i - 6) * 76} ${y}L${360 + (i - 6) * 230} ${FOOT}`, '#ffffff', 2.5, ' opacity="0.13"')) + times(6, (i) => line(`M0 ${(y + 16 * 1.75 ** (i + 1)).toFixed(0)}H720`, '#ffffff', 2.5, ' opacity="0.11"'));

const whole = (drawing: () => string): Recipe => ({ size: [720, TALL], svg: `<g transform="translate(0 ${BEYOND})">${drawing()}</g>` });
/** Grounds by their names. */
export const grounds = (all: Record<string, () => string>): Recipes => Object.fromEntries(Object.entries(all).map(([name, drawing]) => [`ui/backdrop/${name}.jpg`, whole(drawing)]));
