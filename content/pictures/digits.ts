/*
 * Maps picture paths to recipes for number artwork, either ten cells in one strip or a single
 * sign. The list of marks ties three series together: place i in it gives the file number 11 + i
 * for a badge and for its small copy, and i for the trail. A change in the order of that list
 * therefore moves pictures to other numbers in all three series at once.
 */
import { badge, paints } from './props';
import type { Recipe, Recipes } from './recipe';
import { color, disc, glow, lettering, put, times, type LetteringLook, type Run } from './shapes';
import { attributes, gains } from './signs';

// Strips of the digits 0 to 9, side by side in cells of one width, and the glyphs of flying numbers.

const strip = (width: number, height: number, size: number, look: LetteringLook = {}): Recipe => ({
  size: [width * 10, height],
  svg: times(10, (digit) => lettering(String(digit), (digit + 0.5) * width, +(height * 0.5 + size * 0.33).toFixed(1), size, look)),
  whole: true,
});
const gold: LetteringLook = { fill: ['#fffbe0', '#ffd45e', '#ff9d2e'], edge: '#8a2f08' };
const white: LetteringLook = { fill: ['#ffffff', '#e9dcff'], edge: color.deep };

/**
 * w changes just the width of the picture; the x of the sign comes from the caller, so another w
 * does not move it.
 */
const glyph = (svg: string, w = 34): Recipe => ({ size: [w, 44], svg, room: [2, 4, 4, 4] });
const flying: LetteringLook = { fill: ['#ffffff', '#fff0a8'], edge: '#a8430a', weight: 0.2 };
/** What flies beside a number: the five attributes, and four further gains. */
const marks = [...attributes, ...gains];

/** What the trail of a mark is made of: a soft dot in its colour. */
const light = ([pale, full]: Run): Recipe => {
  // The run ends in the same full colour at opacity 0, so the edge fades without a shift in hue.
  // defs must go into the svg with the disc that is painted with shine.
  const [defs, shine] = glow([`${pale}/1`, `${full}/0.8`, `${full}/0`], 16, 16, 16);
  return { size: [32, 32], svg: defs + disc(16, 16, 16, shine) };
};

/**
 * In the strip with cells 47 wide, digit 3 stands at 3.5 × 47 = 164.5 of 470, at height 32 +
 * 19.14, rounded to 51.1.
 */
export const pictures: Recipes = {
  'ui/tongyong/clip_1.png': strip(47, 64, 58, gold),
  'ui/tongyong/clip_vip2.png': strip(23, 34, 29, { ...gold, weight: 0.17 }),
  'ui/duanwei/clip_1.png': strip(70, 92, 84, gold),
  'ui/paishe/clip_2.png': strip(100, 120, 110, gold),
  'ui/qipan/clip_1.png': strip(58, 76, 70, white),
  ...Object.fromEntries(Array.from({ length: 10 }, (_, digit) => [`scene/common/attri_${digit}.png`, glyph(lettering(String(digit), 17, 36, 42, flying), 30)])),
  'scene/common/attri_10.png': glyph(lettering('+', 17, 35, 42, flying)),
  ...Object.fromEntries(marks.map(([paint, emblem], i) => [`scene/common/attri_${11 + i}.png`, { size: [44, 44], svg: put(0, 0, badge(paint, emblem), { scale: 0.44 }), room: [2, 2, 2, 2] }])),
  ...Object.fromEntries(marks.map(([paint, emblem], i) => [`scene/common/lizi_attri${11 + i}.png`, { size: [28, 28], svg: put(0, 0, badge(paint, emblem), { scale: 0.28 }), room: [2, 2, 2, 2] }])),
  ...Object.fromEntries(marks.map(([paint], i) => [`scene/common/light_${i}.png`, light(paints[paint])])),
  'scene/common/tu_lizi.png': { size: [32, 32], svg: `<radialGradient id="spark"><stop stop-color="#ffffff"/><stop offset="0.35" stop-color="#fff0a0"/><stop offset="1" stop-color="#ffb02e" stop-opacity="0"/></radialGradient><circle cx="16" cy="16" r="16" fill="url(#spark)"/><path d="M16 2Q17 15 30 16Q17 17 16 30Q15 17 2 16Q15 15 16 2Z" fill="#ffffff"/>` },
};
