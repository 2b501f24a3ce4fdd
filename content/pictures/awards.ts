/*
 * Draws cups, seals, chart places, stamps, chests and gift steps as SVG strings, and exports them
 * as recipes keyed by picture path. The cup drawing is shared: one helper shows it bare, another
 * enlarges it above a ribbon with a word. Short names and recipes meet in one table, which the
 * export turns into full paths. That table is built while the module loads, so the arrow constants
 * it calls have to stand above it; the function declarations may stand anywhere.
 */
import { ribbon } from './kit';
import { beams, halo } from './light';
import { medal } from './marks';
import { chest, paints, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { box, color, disc, glow, icon, lettering, line, mix, outline, path, put, run, starPath } from './shapes';

// Cups, badges of places and results, marks of chests.

const cupPaints = { gold: ['#fff6b8', '#ffc93c', '#e8861c', '#8a4208'], silver: ['#ffffff', '#d5d9ee', '#9aa0c4', '#4c5178'], dark: ['#b9aed2', '#8f83ac', '#6a5f88', '#3c3456'] } as const;
/** A cup of 120 × 140 with a sign on it; no award that anybody knows. */
export function cup(emblem: string, kind: keyof typeof cupPaints = 'gold'): string {
  // The order of the four paints matters: the first three shade the bowl from top to bottom, main
  // also colours the handles and the plate on the base, and edge draws the contours.
  const [light, main, deep, edge] = cupPaints[kind];
  // The markup in defs has to go into the returned picture along with fill, since the bowl and the
  // foot are painted by way of it.
  const [defs, fill] = run([light, main, deep], 8, 100);
  const shape = (d: string) => path(d, fill, 1, ` stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"`);
  // Both handles are drawn twice, 13 wide in the edge colour and then 6.5 wide in the main one,
  // which leaves a rim of 3.25 on either side.
  const handles = line('M28 26Q4 24 8 44Q12 64 36 66M92 26Q116 24 112 44Q108 64 84 66', edge, 13) + line('M28 26Q4 24 8 44Q12 64 36 66M92 26Q116 24 112 44Q108 64 84 66', main, 6.5);
  // A dark cup ignores its emblem and shows a plain star. Otherwise the 36 wide icon starts at
  // 42,22, so its middle falls on 60,40, the centre of the disc.
  const sign = kind === 'dark' ? `<path d="${starPath(60, 42, 16)}" fill="${deep}"/>` : disc(60, 40, 25, '#6a3bc0', ` stroke="${edge}" stroke-width="3"`) + icon(emblem, 36, 42, 22);
  // Later parts cover earlier ones: the bowl hides the inner ends of the handles, and the sign
  // lies on the bowl. The stem ends at 100 where the foot starts at 98, and the foot ends at 112
  // where the base starts at 110, so no gap shows at the joints.
  return `${defs}${handles}${shape('M26 10H94Q96 66 72 80Q66 84 66 100H54Q54 84 48 80Q24 66 26 10Z')}${line('M36 22Q36 52 48 66', '#ffffff', 6, ' opacity="0.55"')}${sign}${shape('M40 98H80L86 112H34Z')}<rect x="24" y="110" width="72" height="24" rx="6" fill="${kind === 'dark' ? '#4a4066' : '#5a2fa6'}" stroke="${edge}" stroke-width="3.500"/><rect x="42" y="116" width="36" height="11" rx="3" fill="${main}"/>`;
}
/** What each award honours: the five of a day, the five cups of the night, and the film of the day. */
const honours = ['speech-balloon', 'grinning-squinting-face', 'collision', 'performing-arts', 'artist-palette', 'glowing-star', 'seedling', 'megaphone', 'clapper-board', 'red-heart', 'sun'];
/**
 * Without a kind, undefined is passed on and the default of the cup, gold, applies.
 */
const award = (emblem: string, kind?: keyof typeof cupPaints): Recipe => ({ size: [120, 140], svg: cup(emblem, kind), room: [4, 4, 4, 4] });

/** A cup with a ribbon under it: who has won it. */
function won(emblem: string, word: string, own: boolean): Recipe {
  // Halo and cup share the middle of the 260 wide picture: 30 + 200 / 2 and 58 + 60 × 1.2 both
  // give 130, where the word is placed too. The ribbon comes after the cup and so lies over the
  // lowest edge of its base.
  return { size: [260, 230], svg: put(30, -4, halo(200, own ? ['#fff4c4/1', '#ffd45e/0.5', '#ff9d2e/0'] : ['#e6dcff/0.8', '#b99be0/0.3', '#b99be0/0'])) + put(58, 4, cup(emblem, own ? 'gold' : 'silver'), { scale: 1.2 }) + put(10, 164, ribbon(240, 58, own ? ['#f27bb0', '#b83a7d'] : undefined)) + lettering(word, 130, 206, 36, { edge: own ? '#7d2460' : color.deep, weight: 0.16 }), room: [4, 14, 20, 14] };
}
/**
 * The position in this list becomes the number in the file names: 'seedling' at index 1 gives
 * tu_gxzh2 in gold and tu_ypdz2 in silver. Reordering the list swaps the pictures behind those
 * names.
 */
const cups: [string, string][] = [['glowing-star', '最佳主演'], ['seedling', '最佳新星'], ['clapper-board', '最佳影片'], ['megaphone', '最佳导演'], ['red-heart', '最受欢迎']];

/** A stage in the light, 240 × 216, where somebody stands who is named for a cup. */
function named(): Recipe {
  const [w, h] = [240, 216];
  const [light, air] = glow(['#fff1d6', '#ffb3cf', '#c86be0'], w / 2, 90, 170);
  // Both ellipses are centred at or just below the lower edge, so just their upper parts show as a
  // floor, the larger from y = 182. They are wider than the card in part, and the clip path below
  // cuts off what sticks out.
  const floor = `<ellipse cx="${w / 2}" cy="${h}" rx="150" ry="34" fill="#8f3fbf"/><ellipse cx="${w / 2}" cy="${h + 3}" rx="118" ry="24" fill="#f7a6cf"/>`;
  return { size: [w, h], svg: `${light}<clipPath id="card"><path d="${outline(w, h, 18)}"/></clipPath><g clip-path="url(#card)"><rect width="${w}" height="${h}" fill="${air}"/>${beams(w / 2, 90, 200, 16, '#ffffff', 0.4)}${floor}</g>` };
}

/** The result of a contest as a seal, 92 × 92. */
const seal = (word: string, paint: Paint): Recipe => ({
  size: [92, 92],
  svg: `<path d="${starBurst(46, 46, 44, 39, 18)}" fill="${mix(paints[paint][1], '#1b0b3a', 0.3)}"/>${put(8, 8, box(76, 76, 38, paints[paint], { edge: [4, color.white] }))}${lettering(word, 46, 62, 46, { edge: mix(paints[paint][1], '#1b0b3a', 0.4), weight: 0.16 })}`,
  room: [2, 2, 2, 2],
});
/** A disc with a jagged edge. */
function starBurst(x: number, y: number, far: number, near: number, points: number): string {
  // Corners alternate between far and near, half a point apart. With 18 points that makes 36
  // corners at steps of 10°; for the seal the first is 90.0 46.0 at radius 44, the second 84.4
  // 52.8 at radius 39.
  return `M${Array.from({ length: points * 2 }, (_, i) => { const a = (i * Math.PI) / points; const r = i % 2 ? near : far; return `${(x + r * Math.cos(a)).toFixed(1)} ${(y + r * Math.sin(a)).toFixed(1)}`; }).join('L')}Z`;
}

/** A place in a chart beyond the medals. */
const place = (n: number): Recipe => ({ size: [60, 66], svg: put(4, 8, box(52, 52, 26, ['#b184f2', '#6f3ccb'], { edge: [4, color.white], drop: [3, 6, 0.35] })) + lettering(String(n), 30, 45, n > 9 ? 26 : 32, { edge: color.deep, weight: 0.16 }), room: [4, 6, 8, 6] });

/** A stamp of ink, a little askew. */
const stamp = (word: string, ink: string): Recipe => ({ size: [190, 120], svg: `<g transform="rotate(-10 95 60)"><rect x="16" y="22" width="158" height="76" rx="14" fill="#ffffff" fill-opacity="0.55" stroke="${ink}" stroke-width="7"/><rect x="26" y="32" width="138" height="56" rx="8" fill="none" stroke="${ink}" stroke-width="2.500"/><text x="95" y="78" font-size="50" text-anchor="middle" font-family="'ZCOOL KuaiLe'" fill="${ink}">${word}</text></g>` });

/**
 * When lit, a halo of 128 is set at -14, so it is centred on 50 and reaches 14 beyond the picture
 * on every side, as much as the room given. The chest is then tilted by 6° as well.
 */
const box3 = (state: 'closed' | 'open' | 'empty', tier = 2, lit = false): Recipe => ({ size: [100, 100], svg: (lit ? put(-14, -14, halo(128, ['#fff4c4/1', '#ffd45e/0.6', '#ff9d2e/0'])) : '') + put(0, 2, `<g${lit ? ' transform="rotate(-6 50 50)"' : ''}>${chest(tier, state)}</g>`), room: [14, 14, 14, 14] });

/** A step of a row that fills: a gift, at the end a chest. */
const step = (last: boolean, reached: boolean): Recipe => ({ size: [92, 92], svg: `<g${reached ? '' : ' filter="grayscale(1)" opacity="0.75"'}>${put(4, 4, box(84, 84, 42, ['#fff6d6', '#ffc95a'], { edge: [4, reached ? '#f08a1c' : '#a79bc2'], drop: [4, 8, 0.3] }))}${last ? put(16, 18, chest(3, reached ? 'open' : 'closed'), { scale: 0.6 }) : icon('wrapped-gift', 54, 19, 17)}</g>`, room: [6, 8, 12, 8] });

/** A heart to tap, and below it the one that was given. */
const heart = 'M32 50Q6 33 12 20Q19 9 32 22Q45 9 52 20Q58 33 32 50Z';
/**
 * Two states of 64 × 64 are stacked in one picture. Both use the same heart path, the lower one
 * moved down by exactly 64, so the heart keeps its place within either half.
 */
const like: Recipe = { size: [64, 128], svg: disc(32, 32, 29, '#fffdf6', ' stroke="#d9c6f5" stroke-width="3"') + path(heart, '#ffffff', 1, ' stroke="#e5383b" stroke-width="5" stroke-linejoin="round"') + put(0, 64, disc(32, 32, 29, '#ffe1e6', ' stroke="#ff9fb0" stroke-width="3"') + path(heart, '#e5383b', 1, ' stroke="#b81f34" stroke-width="4" stroke-linejoin="round"')), whole: true };

/**
 * Numbers in the names start at 1 while indexes start at 0. The chart takes medals for top_1 to
 * top_3 and plain discs for top_4 to top_10. A key written twice would silently keep the later
 * recipe.
 */
const files: Record<string, Recipe> = {
  'duanwei/like': like,
  ...Object.fromEntries(honours.map((emblem, i) => [`pingjiang/tu_jiang${i + 1}`, award(emblem)])),
  'pingjiang/tu_jiangbei4_1': award('star', 'dark'), 'pingjiang/tu_jiangbei4_2': award('glowing-star'), 'pingjiang/tu_jiangbei4_3': award('glowing-star', 'silver'),
  'pingjiang/tu_star': named(),
  'tongyong/item_jiangbei2': award('sports-medal', 'silver'),
  ...Object.fromEntries(cups.flatMap(([emblem, word], i) => [[`pingjiang/tu_gxzh${i + 1}`, won(emblem, word, true)], [`pingjiang/tu_ypdz${i + 1}`, won(emblem, word, false)]])),
  ...Object.fromEntries(['jituan', 'shichangbu'].map((folder) => [`${folder}/hud_bai`, seal('败', 'blue')])),
  'jituan/hud_sheng': seal('胜', 'red'), 'jituan/hud_ping': seal('平', 'green'), 'shichangbu/tu_sheng2': seal('胜', 'red'),
  'shichangbu/tu_1': seal('守', 'teal'), 'shichangbu/tu_2': seal('攻', 'orange'),
  ...Object.fromEntries(Array.from({ length: 10 }, (_, i) => [`huodong/top_${i + 1}`, i < 3 ? { size: [60, 66], svg: medal(i + 1), room: [2, 2, 2, 2] } : place(i + 1)])),
  'xuanchuanbu/tu_jieshou1': stamp('接受', '#2c8c4a'), 'xuanchuanbu/tu_jieshou2': stamp('拒绝', '#c9283c'),
  'chongxiaohaoli/item_bx1': box3('closed'), 'chongxiaohaoli/item_bx2': box3('closed', 2, true), 'chongxiaohaoli/item_bx3': box3('empty'),
  'huodong/tu_jd1': step(false, false), 'huodong/tu_jd2': step(false, true), 'huodong/tu_jd3': step(true, false), 'huodong/tu_jd4': step(true, true),
};

/**
 * Adds the folder and the ending, so 'duanwei/like' becomes 'ui/duanwei/like.png'; keys in the
 * table must therefore carry neither.
 */
export const pictures: Recipes = Object.fromEntries(Object.entries(files).map(([name, recipe]) => [`ui/${name}.png`, recipe]));
