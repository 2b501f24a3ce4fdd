import { scenes, type Palette, type SceneName } from './posters-scenes';
import { paints, ticket, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { box as plainBox, color, icon, lettering, line, mix, outline, path, put, rimmed, run, starPath, times, type Run } from './shapes';

// The market department and the company: stages of a campaign, judges, venues, charts.

/** A view into one of the poster scenes: w × h of it, with things in front. */
export function view(w: number, h: number, [scene, palette, things = '']: [SceneName, Palette, string?], top = 84): string {
  const high = (240 * h) / w;
  return `<svg width="${w}" height="${h}" viewBox="0 ${top} 240 ${+high.toFixed(2)}" preserveAspectRatio="xMidYMid slice">${scenes[scene](palette)}${things}</svg>`;
}
/** A thing by its middle, in the measures of a poster scene (240 wide). */
export const thing = (name: string, size: number, x: number, y: number, turn = 0): string => put(x, y, icon(name, size, -size / 2, -size / 2), { turn });

/** A picture with round corners and a white frame. */
const framedView = (w: number, h: number, ...what: Parameters<typeof view>[2]): Recipe => ({
  size: [w, h],
  svg: `${plainBox(w, h, 22, color.white, { drop: [5, 12, 0.35] })}<clipPath id="in"><rect x="5" y="5" width="${w - 10}" height="${h - 10}" rx="18"/></clipPath><g clip-path="url(#in)">${view(w, h, what)}</g>`,
  room: [12, 16, 22, 16],
});

/** A round one, to stand in a wreath. */
const roundView = (size: number, what: Parameters<typeof view>[2]): Recipe => ({
  size: [size, size],
  svg: `<clipPath id="in"><circle cx="${size / 2}" cy="${size / 2}" r="${size / 2 - 2}"/></clipPath><g clip-path="url(#in)">${view(size, size, what, 34)}</g>`,
});

/** A stage of the campaign on its map, 96 × 96. */
function node(fill: Run, sign: string, big = false): Recipe {
  const s = big ? 120 : 96;
  return { size: [s, s], svg: put(0, 0, `${plainBox(96, 96, 48, fill, { rings: [[5, color.white]], light: [4, 0.5, color.white], shade: [7, 0.22, '#1b0b3a'], drop: [6, 14, 0.45] })}${sign}`, { scale: s / 96 }), room: [12, 20, 28, 20] };
}
const flag = (paint: string) => `${line('M38 26V72', '#6b3a16', 6)}<path d="M40 26H68L60 36L68 46H40Z" fill="${paint}" stroke="#ffffff" stroke-width="3" stroke-linejoin="round"/>`;
const tickSign = line('M28 49L43 64L69 33', color.white, 12);

/** A dotted way between two stages; it is stretched and turned. */
const way = (paint: string, edge: string): Recipe => ({ size: [120, 22], svg: times(5, (i) => `<rect x="${4 + i * 24}" y="5" width="16" height="12" rx="6" fill="${paint}" stroke="${edge}" stroke-width="2.500"/>`) });

/** What a judge holds up. */
const verdict = (yes: boolean): Recipe => ({
  size: [84, 110],
  svg: `${line('M42 70V104', '#a8642c', 12)}${line('M42 70V104', '#e0a05c', 6)}${put(4, 2, plainBox(76, 76, 38, yes ? ['#9be15d', '#38b000'] : ['#ff9a9e', '#e5383b'], { rings: [[4, color.white]], light: [3, 0.5, color.white], drop: [4, 10, 0.4] }))}${line(yes ? 'M24 41L37 54L60 27' : 'M28 27L56 55M56 27L28 55', color.white, 11)}`,
  room: [10, 12, 8, 12],
});

const hard = (word: string, paint: Paint): Recipe => ({ size: [92, 42], svg: plainBox(92, 42, 14, paints[paint], { edge: [3, color.white], drop: [3, 7, 0.3] }) + lettering(word, 46, 31, 27, { edge: mix(paints[paint][1], '#1b0b3a', 0.4), weight: 0.14 }), room: [4, 8, 10, 8] });

/** A header band with stars, stretched over a card. */
function band(paint: Paint, stars: number): Recipe {
  const [defs, fill] = run([paints[paint][0], paints[paint][1]], 0, 72);
  return { size: [300, 72], svg: `${defs}<path d="M0 20Q0 0 20 0H280Q300 0 300 20V72H0Z" fill="${fill}"/><path d="M0 66H300V72H0Z" fill="${color.gold}"/>${times(stars, (i) => path(starPath(276 - i * 26, 20, 10), '#ffffff', 0.4))}<path d="M20 8H200" stroke="#ffffff" stroke-opacity="0.35" stroke-width="5" stroke-linecap="round"/>`, slice: [0, 160, 0, 60] };
}
const bands: Paint[] = ['green', 'blue', 'violet', 'orange', 'red'];

/** The levels of the tour, from a street corner to the stars. */
const tour: [SceneName, Palette, string][] = [
  ['bricks', ['#8a4a6a', '#ffb45a', '#ffd166'], thing('convenience-store', 92, 120, 162)],
  ['meadow', ['#4aa86a', '#ffd166', '#ff8fb0'], thing('circus-tent', 104, 120, 158)],
  ['town', ['#3a4a9a', '#ffb45a', '#ff8fb0'], thing('department-store', 104, 120, 160)],
  ['hills', ['#e0708a', '#ffd166', '#ffd166'], thing('ferris-wheel', 110, 120, 156)],
  ['hills', ['#4a7ac8', '#ffd166', '#8fe08a'], thing('classical-building', 108, 120, 162)],
  ['fireworks', ['#4a2a8a', '#ff8fb0', '#ffd166'], thing('stadium', 122, 120, 164)],
  ['space', ['#2a2a6a', '#b98cff', '#ffd166'], thing('rocket', 92, 104, 156) + thing('ringed-planet', 62, 180, 120)],
];

/** A golden rim around a map, its corners round. What it frames reaches 9 under it. */
const rim: Recipe = {
  size: [96, 96],
  svg: `${path(outline(96, 96, 30) + outline(96, 96, 30, 30, -12), '#ffd86b', 1, ' fill-rule="evenodd"')}${path(outline(96, 96, 30, 30, -8) + outline(96, 96, 30, 30, -12), '#b97a1c', 1, ' fill-rule="evenodd"')}${path(outline(96, 96, 30) + outline(96, 96, 30, 30, -3), '#fff3c9', 1, ' fill-rule="evenodd"')}`,
  slice: [40, 40, 40, 40],
};

/** A road between two venues. */
const road: Recipe = {
  size: [340, 36],
  svg: `<rect y="3" width="340" height="33" rx="16" fill="#7a5a2a" opacity="0.25"/><rect width="340" height="32" rx="16" fill="#fff0cf"/>${times(13, (i) => `<rect x="${14 + i * 25}" y="13" width="13" height="6" rx="3" fill="#ff6f91"/>`)}`,
};

/** What is stamped on a side when all have judged. */
const seal = (fill: Run): Recipe => ({
  size: [420, 150],
  svg: plainBox(420, 150, 26, fill, { edge: [6, color.white], light: [5, 0.35, color.white], shade: [8, 0.25, '#1b0b3a'], drop: [10, 22, 0.5] }) + path(outline(392, 122, 18) + outline(392, 122, 18, 18, -4), '#ffffff', 0.7, ' fill-rule="evenodd" transform="translate(14 14)"'),
  room: [16, 28, 36, 28],
});

const point = (fill: Run, chosen: boolean): Recipe => ({ size: [28, 28], svg: plainBox(28, 28, 14, fill, { edge: [chosen ? 5 : 3, color.white], rings: chosen ? [[3, fill[1]]] : [], drop: [2, 4, 0.3] }), room: [4, 6, 8, 6] });
const falling: Run = ['#7be08a', '#1f9c5a'];
const rising: Run = ['#ff8f8f', '#e0353c'];
const extreme = (word: string, fill: Run): Recipe => ({ size: [58, 32], svg: plainBox(58, 32, 11, fill, { edge: [2, color.white] }) + lettering(word, 29, 24, 21, { edge: mix(fill[1], '#1b0b3a', 0.4), weight: 0.12 }) });

/** A plot on which nothing stands yet. */
const site = put(0, 0, `<ellipse cx="110" cy="150" rx="104" ry="34" fill="#1b0b3a" opacity="0.25"/><path d="M110 104L204 148L110 192L16 148Z" fill="#d9b27a" stroke="#9c7440" stroke-width="4" stroke-linejoin="round"/>${icon('building-construction', 132, 44, 22)}${icon('construction', 50, 132, 122)}`);

const files: Record<string, Recipe> = {
  // An attempt at a venue; golden, as it hangs before a pink curtain beside green tickets.
  'tongyong/tu_xunyan': { size: [120, 120], svg: rimmed(put(4, 4, ticket('gold', 'microphone'), { scale: 1.12 }), '#ffffff', 4), room: [2, 2, 2, 2] },
  'shichangbu/tu_biao3': node(['#ffd76a', '#f0891c'], icon('trophy', 60, 18, 15), true), 'shichangbu/tu_biao4': node(['#9be15d', '#38b000'], tickSign, true),
  'shichangbu/tu_biao5': node(['#cfc4e2', '#9a8bbd'], flag('#8f83ac')), 'shichangbu/tu_biao6': node(['#9be15d', '#38b000'], tickSign), 'shichangbu/tu_biao7': node(['#ffe98a', '#ff9d2e'], flag('#e5383b')),
  'shichangbu/tu_xian': way('#ffd45e', '#b0600a'), 'shichangbu/tu_xian2': way('#d6cde6', '#8f83ac'), 'shichangbu/tu_xian5': way('#8fe05a', '#2b8a10'),
  'shichangbu/seal_red': seal(['#ff6f7d', '#c9184a']), 'shichangbu/seal_blue': seal(['#6fa8ff', '#2a5bd0']),
  'shichangbu/rim': rim, 'shichangbu/road': road,
  'shichangbu/tu_gou': verdict(true), 'shichangbu/tu_cha': verdict(false),
  'shichangbu/tu_haosun1': hard('轻松', 'green'), 'shichangbu/tu_haosun2': hard('相当', 'orange'), 'shichangbu/tu_haosun3': hard('艰难', 'red'),
  ...Object.fromEntries(tour.map((what, i) => [`shichangbu/cg_${i + 10}`, roundView(176, what)])),
  ...Object.fromEntries(bands.map((paint, i) => [`shichangbu/ht_${i + 1}`, band(paint, i + 1)])),
  ...Object.fromEntries(bands.slice(0, 4).map((paint, i) => [`tonggao/ht_${i + 1}`, band(paint, i + 1)])),
  // Prices rise in red and fall in green.
  'qiye/tu_dian1': point(falling, false), 'qiye/tu_dian2': point(falling, true), 'qiye/tu_dian3': point(rising, false), 'qiye/tu_dian4': point(rising, true),
  'qiye/tu_max': extreme('最高', rising), 'qiye/tu_min': extreme('最低', falling),
  'qiye/tu_xian': { size: [40, 6], svg: `<rect width="40" height="6" rx="3" fill="#ffd86b"/>`, slice: [0, 4, 0, 4] },
  'qiye/tu_1syp': { size: [220, 200], svg: site },
  'qiye/tu_syp1': framedView(320, 200, 'room', ['#8a7ab8', '#e8d8ff', '#ffd166'], thing('hammer-and-wrench', 78, 120, 168)),
};

export const pictures: Recipes = Object.fromEntries(Object.entries(files).map(([name, recipe]) => [`ui/${name}.png`, recipe]));
