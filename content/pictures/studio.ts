/*
 * Builds the recipes for the shooting and star pages: each is an SVG string with its size, and
 * where needed a room around it and a slice for stretching. Small makers turn colours, emblems,
 * words or star numbers into such recipes, and the table near the end calls them under short file
 * names. The export then turns those names into full picture paths. Nothing is shared between
 * recipes except the constant lists, whose order decides the numbers in the file names.
 */
import { STARS } from '../stars';
import { headIn } from './faces-icons';
import { filling } from './kit';
import { beams } from './light';
import { star } from './marks';
import { badge, paints, type Paint } from './props';

import type { Recipe, Recipes } from './recipe';
import { around, box, color, disc, glow, icon, lettering, line, mix, outline, path, put, run, starPath, times } from './shapes';

// Shooting a film: clock, expectation, audience, corner marks; and what a star's page shows.

/** A film reel, 76 × 76, that turns about its middle. */
function reel(light: string, dark: string): Recipe {
  // The helper gives two parts: definitions that must stand in the svg, and the fill that refers
  // to them.
  const [defs, fill] = glow([light, dark], 38, 28, 46);
  // Six holes, 60 degrees apart, on a circle of radius 20. The point comes as one text "x y", so
  // it is split and turned into numbers. With radius 7.5 the holes reach from 12.5 to 27.5 off the
  // middle, clear of both the hub (5) and the rim (34).
  const holes = times(6, (i) => { const [x, y] = around(38, 38, 20, i * 60).split(' '); return disc(+x, +y, 7.5, color.deep); });
  // Every disc shares the middle 38,38, the centre of the picture, so the reel does not wobble
  // when turned. The dark stroke reaches 35.5 and leaves 1.5 of the white disc showing around it.
  return { size: [76, 76], svg: `${defs}${disc(38, 38, 37, color.white)}${disc(38, 38, 34, fill, ` stroke="${color.deep}" stroke-width="3"`)}${holes}${disc(38, 38, 5, color.deep)}`, room: [2, 2, 2, 2] };
}

/** How much the audience looks forward to a film, from not at all to madly. */
const expectation: [Paint, string][] = [['silver', 'sleeping-face'], ['green', 'slightly-smiling-face'], ['blue', 'eyes'], ['violet', 'smiling-face-with-heart-eyes'], ['orange', 'star-struck'], ['red', 'heart-on-fire']];

/** A mark across the corner of a poster, 110 × 44. */
const corner = (emblem: string, word: string, paint: Paint): Recipe => ({
  size: [116, 46],
  svg: box(116, 46, 15, paints[paint], { edge: [3, color.white], drop: [4, 8, 0.35] }) + icon(emblem, 34, 8, 5) + lettering(word, 76, 33, 27, { edge: mix(paints[paint][1], '#1b0b3a', 0.4), weight: 0.14 }),
  room: [4, 8, 12, 8],
});

/** People of the audience, side by side: men, women, everybody. */
function crowd(stars: number[]): Recipe {
  // The first face takes 44, each further one 30, so neighbours overlap by 14: two faces give 74,
  // three give 104.
  const w = 44 + (stars.length - 1) * 30;
  // Star numbers start at 1, hence n - 1. The number also names the clip, so a star must not
  // appear twice in one crowd. The background colours go by place and there are three of them,
  // which makes three the longest crowd. Later faces lie over earlier ones.
  return { size: [w, 48], svg: stars.map((n, i) => { const x = 22 + i * 30; return `<clipPath id="fan-${n}"><circle cx="${x}" cy="24" r="19"/></clipPath>${disc(x, 24, 22, color.white)}${disc(x, 24, 19, ['#bfe3ff', '#ffd0e0', '#fff0b8'][i])}<g clip-path="url(#fan-${n})">${headIn(42, STARS[n - 1], undefined, x - 21, 4)}</g>`; }).join('') };
}

/** The ball to tap over a star while it swings through the picture. */
function ball(): Recipe {
  const [defs, fill] = glow(['#fffbe0', '#ffd45e', '#f08a1c'], 42, 34, 62);
  // Drawn on a square of 110 with its middle at 55,55; the star of 64 starts at 23 so that it is
  // centred across.
  const drawing = `${defs}${disc(55, 55, 52, '#fff6c4')}${disc(55, 55, 47, fill, ' stroke="#b0600a" stroke-width="3"')}${put(23, 21, star(64))}${line('M24 38Q30 24 44 20', '#ffffff', 6, ' opacity="0.8"')}`;
  // 110 times 1.4 is 154; change the scale and the size together.
  return { size: [154, 154], svg: put(0, 0, drawing, { scale: 1.4 }), room: [2, 2, 2, 2] };
}

/** A socket of the advance bar, 56 × 56: empty, or filled with a star. */
const socket = (full: boolean): Recipe => ({ size: [56, 56], svg: box(56, 56, 28, full ? ['#ffe98a', '#ff9d2e'] : ['#d9cdea', '#b9a8d6'], { edge: [4, color.white], drop: [3, 7, 0.3] }) + (full ? put(9, 8, star(38)) : path(starPath(28, 29, 14), '#ffffff', 0.55)), room: [6, 8, 12, 8] });

/** A label of a star; the better it knows the thing, the warmer the colour. Silver is darker here, for the white word on it. */
const label = (paint: Paint): Recipe => ({ size: [72, 38], svg: box(72, 38, 14, paint === 'silver' ? ['#c0c7de', '#8d97ba'] : [mix(paints[paint][0], '#ffffff', 0.35), mix(paints[paint][1], '#ffffff', 0.15)], { edge: [3, color.white], drop: [2, 5, 0.25] }), room: [4, 6, 8, 6], slice: [0, 24, 0, 24] });

/**
 * Keeps 16 at either end when stretched, which leaves 8 of the 40 in the middle to grow.
 */
const bar = (fill: [string, string]): Recipe => ({ size: [40, 28], svg: filling(40, 28, fill), slice: [0, 16, 0, 16] });

function column(): Recipe {
  const [defs, fill] = run(['#fff0a8', '#ffc23d', '#ff9d2e'], 0, 60);
  // The pale gloss lies between 6 and 14 from the top, inside the 22 that the slice keeps, so it
  // holds its shape when the column grows. Of the 60, 21 are left to stretch.
  return { size: [44, 60], svg: `${defs}${path(outline(44, 60, 12, 0), fill)}${path(outline(34, 8, 4), color.white, 0.5, ' transform="translate(5 6)"')}`, slice: [22, 0, 17, 0] };
}

/**
 * The order gives the file numbers 1 to 3.
 */
const flags: [Paint, string][] = [['red', '华'], ['blue', '欧'], ['pink', '日']];

/**
 * Keys leave out the folder "ui/" and the ending, which the export adds. Badges are drawn on a
 * square of 100, so the scale must match the size: 0.6 for 60, 0.44 for 44. A key that occurs
 * twice would silently keep the later recipe.
 */
const files: Record<string, Recipe> = {
  'paishe/progress_1': bar(['#ffd95a', '#ff9d2e']), 'paishe/progress_2': bar(['#ff9cc6', '#e0437f']),
  'paishe/tu_jdt1': reel('#fff0a8', '#f2a32e'), 'paishe/tu_jdt2': reel('#ffc9dd', '#e0437f'),
  ...Object.fromEntries(expectation.map(([paint, emblem], i) => [`paishe/qdd_${i + 1}`, { size: [60, 60], svg: put(0, 0, badge(paint, emblem, 72), { scale: 0.6 }), room: [2, 2, 2, 2] }])),
  ...Object.fromEntries(flags.map(([paint, word], i) => [`paishe/tu_guoqi${i + 1}`, { size: [34, 34], svg: box(34, 34, 10, paints[paint], { edge: [2, color.white] }) + lettering(word, 17, 25, 22, { edge: mix(paints[paint][1], '#1b0b3a', 0.4), weight: 0.1 }) }])),
  'paishe/tu_piaofang': column(),
  'paishe/tu_qiu2': ball(),
  'paishe/tu_sex0': crowd([3, 5, 26]), 'paishe/tu_sex1': crowd([3, 11]), 'paishe/tu_sex2': crowd([5, 14]), 'paishe/tu_sex3': crowd([3, 5, 26]),
  'paishe/tu_weixin': { size: [44, 44], svg: put(0, 0, badge('green', 'handshake', 66), { scale: 0.44 }) }, 'paishe/tu_weixin2': { size: [44, 44], svg: put(0, 0, badge('blue', 'globe-showing-asia-australia', 66), { scale: 0.44 }) },
  'paishe/tu_xb2': corner('fire', '热门', 'red'), 'paishe/tu_xb3': corner('handshake', '契合', 'green'),
  'paishe/tu_xing1': { size: [48, 48], svg: star(48) }, 'paishe/tu_xing2': { size: [48, 48], svg: star(48, 'dim') },
  'paishe/tu_yuan': { size: [44, 44], svg: disc(22, 22, 22, '#ff8fd8', ' opacity="0.16"') + disc(22, 22, 16, '#ffc4ec', ' opacity="0.4"') + disc(22, 22, 11, '#ffffff') },
  'daoyan/tu_baoji': { size: [200, 130], svg: `${beams(100, 65, 100, 12, '#ffd45e', 0.7)}${lettering('暴击', 100, 92, 72, { fill: ['#fffbe0', '#ffdc5e', '#ff7a2e'], edge: '#a3122a' })}`, room: [4, 4, 4, 4] },
  'mingxingxinxi/tu_jieji6_1': socket(false), 'mingxingxinxi/tu_jieji6_2': socket(true),
  ...Object.fromEntries((['silver', 'green', 'blue', 'violet', 'orange', 'red'] as Paint[]).map((paint, i) => [`mingxingxinxi/tu_sc${i + 1}`, label(paint)])),
  'xingtanzhongxin/tu_fenxiang': { size: [40, 40], svg: box(40, 40, 12, paints.blue, { edge: [2, color.white] }) + `<path d="M22 9.500L32 18L22 26.500V21.500Q12.500 21 8.500 29.500Q8.500 15 22 14.500Z" fill="#ffffff" stroke="#ffffff" stroke-width="2" stroke-linejoin="round"/>` },
};

export const pictures: Recipes = Object.fromEntries(Object.entries(files).map(([name, recipe]) => [`ui/${name}.png`, recipe]));
