/*
 * Builds the recipes of the interface's grounds, frames, lamps and badges, each with a size, its
 * SVG and, where needed, the room around it and the borders kept when it is stretched. Small
 * builders make one kind of picture each from a few colours. The table files names the single
 * pictures first, and the loops after it add the numbered families by quality, colour or step. The
 * export at the end reads the finished table once, so an entry has to be in files before that line
 * runs.
 */
import { CALM, frame, ring, roomFor, row, stretched } from './kit';
import { beams, bulb } from './light';
import { tick } from './marks';
import { paints, type Paint } from './props';
import type { Recipe, Recipes, Sides } from './recipe';
import { box, color, disc, icon, line, mix, outline, path, put, run, starPath, times, type Run } from './shapes';

// Grounds and frames that the game's code chooses by name: rows, cards, cells and their highlighted twins.

const none: Sides = [0, 0, 0, 0];
/** A ground for any size: colours, edge, radius and depth of its shadow. */
function ground(fill: Run | string, edge: string, { r = 20, width = 4, drop = 0.22 } = {}): Recipe {
  // Grows with the corner, so that radius and edge together fit into it: the usual 20 and 4 need
  // at least 24, the grounds with 30 and 5 at least 35. The box and both directions of stretched
  // get the same number and have to agree.
  const calm = Math.max(CALM, r + width);
  return stretched(96, 96, box(96, 96, r, fill, { calm, edge: [width, edge], drop: [5, 12, drop] }), roomFor(16, 5), calm, calm);
}
/**
 * This recipe, like lit, done and violet below, is one object that stands under several names in
 * files; a change to it shows in all of those places.
 */
const plain: Recipe = stretched(96, 96, row(96, 96), roomFor(16, 5), CALM, CALM);
const lit: Recipe = stretched(96, 96, row(96, 96, 'gold'), roomFor(16, 5), CALM, CALM);
const done: Recipe = stretched(96, 96, row(96, 96, 'done'), roomFor(16, 5), CALM, CALM);
const violet = ground(['#4b2a94', '#341b70'], '#a583e6');
/** A card whose upper part shines in a colour. */
const card = (paint: Paint): Recipe => ground([mix(paints[paint][0], '#ffffff', 0.55), mix(paints[paint][1], '#ffffff', 0.25)], mix(paints[paint][1], '#1b0b3a', 0.1));

/** A dot of 32 × 32 with a light of its own. */
const lamp = (fill: Run, edge = color.white): Recipe => ({ size: [32, 32], svg: put(3, 3, box(26, 26, 13, fill, { edge: [3, edge], drop: [2, 5, 0.35] })) + disc(12, 11, 3.5, color.white, ' opacity="0.7"'), room: [4, 4, 8, 4] });
/**
 * Serves the lamps that are on and also, as a fill, two of the grounds; dull is its counterpart in
 * both uses.
 */
const glowing: Run = ['#fff0a0', '#ff9d2e'];
const dull: Run = ['#cfc4e2', '#a79bc2'];

/** The strip of a film: holes along both edges, gold for a precious one. Laid around a poster of any size. */
function filmFrame(gold: boolean): Recipe {
  // Light first and dark second, spread by run over the full height of 132.
  const edge: Run = gold ? ['#ffe98a', '#e8921c'] : ['#6a4fb0', '#3a2370'];
  // Two results that belong together: defs has to stand in the same SVG as the path filled with
  // paint, and is put in front of it.
  const [defs, paint] = run(edge, 0, 132);
  // Two outlines in one path. With the evenodd rule the inner one becomes a hole, so only the rim
  // is painted and the poster shows through the middle.
  const rim = `${outline(100, 132, 14, 14, 6)}${outline(100, 132, 10, 10, -3)}`;
  // Only the gold frame has stars. They are centred 2 from each corner, so their tips pass the
  // edge of 100 × 132 and use some of the room of 12 around it. Inwards they stay within the 18
  // that slice keeps, so stretching does not pull them out of shape.
  const corners = gold ? [[2, 2], [98, 2], [2, 130], [98, 130]].map(([x, y]) => path(starPath(x, y, 9), '#fff6c4', 1, ' stroke="#a85a08" stroke-width="2"')).join('') : '';
  return { size: [100, 132], svg: `${defs}${path(rim, paint, 1, ' fill-rule="evenodd"')}${path(`${outline(100, 132, 10, 10, -3)}${outline(100, 132, 9, 9, -5)}`, gold ? '#fff6c4' : color.lilac, 1, ' fill-rule="evenodd"')}${corners}`, room: [12, 12, 12, 12], slice: [18, 18, 18, 18] };
}
/** What a script's poster lies on. */
const posterBack = (gold: boolean): Recipe => stretched(100, 132, box(100, 132, 14, gold ? ['#fff3c0', '#f5b445'] : ['#f3e9ff', '#c9b2ee'], { calm: 40, edge: [4, gold ? '#c9781a' : '#8f6bd0'], drop: [5, 10, 0.35] }), roomFor(14, 5), 30, 42);

/** A frame around a round or square head, by the kind of its owner. */
const headFrame = (paint: Paint, crown = ''): Recipe => ({
  size: [106, 106],
  svg: `${path(outline(106, 106, 18, 18, 6) + outline(106, 106, 14, 14, -3), mix(paints[paint][1], '#1b0b3a', 0.1), 1, ' fill-rule="evenodd"')}${path(outline(106, 106, 17, 17, 3) + outline(106, 106, 15, 15, 0), mix(paints[paint][0], '#ffffff', 0.4), 1, ' fill-rule="evenodd"')}${crown ? icon(crown, 42, 32, -24) : ''}`,
  room: [26, 8, 8, 8],
});

/** Somebody whose picture is missing. */
const nobody = (w: number): string => `${box(w, w, w / 7, ['#e9dcfb', '#c4addf'], { edge: [3, color.white] })}${put(0, 0, `<g fill="#ffffff" fill-opacity="0.85"><circle cx="50" cy="42" r="19"/><path d="M16 97Q18 66 50 66T84 97Z"/></g>`, { scale: w / 100 })}`;

/** The scroll bar: 12 wide, any height. */
const bar = (fill: string): Recipe => ({ size: [12, 48], svg: put(2, 0, box(8, 48, 4, fill)), slice: [12, 0, 12, 0] });

/** Lamps of a theatre around a title; dark after a failure. */
function marquee(on: boolean): Recipe {
  const w = 420;
  // The lower row of lamps is reckoned from this height; the upper one lies 9 from the top.
  const h = 110;
  // Fourteen lamps, 28 apart, from x 28 to 28 + 13 * 28 = 392, which is again 28 from the right
  // edge. Another width needs another count or distance to stay even.
  const lamps = times(14, (i) => { const x = 28 + i * 28; return on ? bulb(x, 9, 5) + bulb(x, h - 9, 5) : disc(x, 9, 5, '#8d83a8') + disc(x, h - 9, 5, '#8d83a8'); });
  return { size: [w, h], svg: box(w, h, 24, on ? ['#f0508a', '#b3204d'] : ['#8d83a8', '#655b80'], { edge: [3, on ? color.gold : '#b9b0cc'], drop: [8, 16, 0.45] }) + put(18, 18, box(w - 36, h - 36, 14, on ? ['#fffaf0', '#ffe9b0'] : ['#efeaf6', '#d6cde4'])) + lamps, room: [10, 18, 28, 18] };
}

/** A pedestal of 360 × 92 on which a figure stands. */
function pedestal(top: string, side: string): Recipe {
  // Every ring of the pedestal shares the middle at x 180; only height, radii and paint differ.
  const oval = (y: number, rx: number, ry: number, fill: string, more = '') => `<ellipse cx="180" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${more}/>`;
  // Painted from the bottom up: dark foot, coloured side, bulbs, top and its gleam. The nine bulbs
  // stand at 10, 30 and so on to 170 degrees, which is the front half of the rim alone: the first
  // at 16.5,55.9, the middle one at 180,79. The plus before each bracket turns the rounded text
  // back into a number for bulb.
  return { size: [360, 92], svg: `${oval(56, 174, 34, mix(side, '#1b0b3a', 0.5))}${oval(48, 174, 34, side, ` stroke="${color.gold}" stroke-width="4"`)}${times(9, (i) => { const a = ((i + 0.5) / 9) * Math.PI; return bulb(+(180 - 166 * Math.cos(a)).toFixed(1), +(51 + 28 * Math.sin(a)).toFixed(1), 4); })}${oval(38, 158, 26, top, ' stroke="#ffffff" stroke-opacity="0.6" stroke-width="3"')}${oval(38, 100, 15, '#ffffff', ' opacity="0.45"')}` };
}

/** A glow behind a badge: 1 weak to 3 strong. */
const shine = (strength: number): Recipe => ({ size: [240, 240], svg: beams(120, 120, 120, 12 + strength * 2, ['#d9c2ff', '#ffe07a', '#ffb83d'][strength - 1], 0.4 + strength * 0.18) + `<radialGradient id="heart"><stop stop-color="#fff6c4" stop-opacity="${0.4 + strength * 0.18}"/><stop offset="1" stop-color="#ffd45e" stop-opacity="0"/></radialGradient>${disc(120, 120, 100, 'url(#heart)')}`, atlas: 'light' });

/**
 * Five pairs, light and dark. Their order gives the numbers 1 to 5 in the names, and the dark half
 * also yields the edge.
 */
const steps: Run[] = [['#cfe6ff', '#7fb6f2'], ['#c9f5c0', '#6fcb62'], ['#ead2ff', '#a97bea'], ['#ffe2a8', '#f5a83a'], ['#ffc2cf', '#ee5a7c']];

/**
 * Keys are folder and name, without the ui/ in front and the .png behind. The loops below write
 * into the same table, and a name used again there would silently replace the entry here.
 */
const files: Record<string, Recipe> = {
  'tongyong/kuang5_1': plain, 'tongyong/kuang5_2': ground(['#f7efff', '#eadcfb'], '#cdb2f2'), 'tongyong/kuang5_4': lit,
  'tongyong/kuang7': marquee(true), 'tongyong/kuang7_1': marquee(false),
  'tongyong/wpk_2': { size: [106, 106], svg: box(106, 106, 15, ['#ffffff', '#efe3ff'], { edge: [3, '#d9c6f5'], drop: [4, 8, 0.28] }), room: roomFor(10, 4) },
  'tongyong/wpk_3': { size: [100, 100], svg: nobody(100) },
  'tongyong/wpk_4': { size: [106, 106], svg: box(106, 106, 15, ['#5b3aa8', '#3a2370'], { edge: [3, color.gold], drop: [4, 8, 0.35] }), room: roomFor(10, 4) },
  'tongyong/tu_kuang': { size: [106, 106], svg: nobody(106) },
  'tongyong/tu_guang': { size: [100, 100], svg: nobody(100) },
  'huodong/tu_tx': { size: [100, 100], svg: nobody(100) },
  'tongyong/tu_jb1': filmFrame(false), 'tongyong/tu_jb1_2': filmFrame(true), 'tongyong/tu_jb2_1': posterBack(false), 'tongyong/tu_jb2_2': filmFrame(false), 'tongyong/tu_jb2_3': posterBack(true), 'tongyong/tu_jb2_4': filmFrame(true),
  'tongyong/vscrollbar_1': bar('#b995ee'), 'tongyong/vscrollbar_2': bar(color.goldDeep),
  'tongyong/tu_dian1': lamp(dull), 'tongyong/tu_dian2': lamp(glowing), 'chongxiaohaoli/tu_dian1': lamp(dull), 'woyaozuanshi/tu_dian_1': lamp(dull), 'woyaozuanshi/tu_dian_2': lamp(glowing),
  'tongyong/tu_baoxiang1': lit, 'tongyong/tu_baoxiang2': done, 'chongxiaohaoli/tu_baoxiang1': lit, 'chongxiaohaoli/tu_baoxiang2': done,
  'tongyong/tu_di8': ground(['#fff6d6', '#ffdc8a'], color.goldDeep), 'paishe/tu_psmbdc2': ground(['#ebe6f3', '#cfc6de'], '#a79bc2'),
  'denglu/tu_dian1': lamp(dull), 'denglu/tu_dian2': lamp(['#c9f58a', '#38b000']), 'denglu/tu_dian3': lamp(glowing), 'denglu/tu_dian4': lamp(['#ffb0a0', '#e5383b']),
  'daoyan/di_1': pedestal('#ffc9e0', '#d4588f'), 'daoyan/di_1_2': pedestal('#bfe3ff', '#4a7fd0'),
  'daoyan/tu_kuang': { size: [34, 34], svg: tick(34), room: [4, 6, 8, 6] }, 'daoyan/tu_kuang1': { size: [34, 34], svg: box(34, 34, 17, ['#f3edfb', '#ddd2ee'], { edge: [3, '#b9a8d6'] }) },
  'duanwei/tu_dangweidi2': ground(glowing, '#fffbe0', { r: 16 }), 'duanwei/tu_dangweidi4': ground(dull, '#e6def2', { r: 16 }), 'duanwei/tu_di2_1': plain, 'duanwei/tu_di2_2': done,
  'haoyou/di_1': card('blue'), 'haoyou/di_2': card('pink'), 'haoyou/di_5': ground(['#8fd0ff', '#3a86ff'], '#dff1ff'), 'haoyou/di_6': ground(['#ffa8c8', '#e0437f'], '#ffe3ee'),
  'huodong/tu_di3_1': plain, 'huodong/tu_di3_3': lit, 'huodong/tu_di8_1': plain, 'huodong/tu_di8_2': lit,
  'jituanzhan/tu_di8_1': ground(dull, '#f0eaf8', { r: 16 }), 'jituanzhan/tu_di8_2': ground(glowing, '#fffbe0', { r: 16 }),
  'yueka/di_1': ground(['#8fd0ff', '#3a6ff0'], '#1d3f9a', { r: 30, width: 5 }), 'yueka/di_2': ground(['#ffd95a', '#f07a1e'], '#9a4a08', { r: 30, width: 5 }), 'yueka/di_4': ground(['#ff9cc6', '#d8407e'], '#8c1c50', { r: 30, width: 5 }),
  'koubei/tu_di1': plain, 'koubei/tu_di2': lit, 'licaijijin/tu_di1': plain, 'licaijijin/tu_di2': lit,
  'liaotian/l_wbk_1': ground('#ffffff', color.lilac), 'liaotian/l_wbk_2': ground(['#fff3c4', '#ffdf8a'], color.goldDeep), 'liaotian/l_wbk_3': ground('#e6d6f9', '#d2b8f2', { r: 16, width: 2, drop: 0 }),
  'mingxingliebiao/wpk_1di': plain, 'mingxingliebiao/wpk_2di': lit, 'mingxingxinxi/tu_di2': card('violet'), 'mingxingxinxi/tu_di3': card('gold'),
  'paishe/tu_dyjnxz': violet, 'paishe/tu_dyjnxz2': ground(['#ffe98a', '#ffb02e'], color.white),
  'shichangbu/tu_di10_1': stretched(60, 40, box(60, 40, 14, '#dde9f2', { edge: [2, '#b3cad9'] }), none, 20), 'shichangbu/tu_di10_2': stretched(60, 40, box(60, 40, 14, ['#7ccf5a', '#3f9e2e'], { edge: [2, '#d8ffc8'] }), none, 20),
  'zhimingduzengjia/tu_di1': ground(['#5b3aa8', '#341b70'], color.gold), 'zuojia/tu_di1': violet, 'zuojia/tu_di2': lit,
};
// Both folders get the same two frames, drawn as for tongyong/wpk_yx5 and wpk_yx6.
for (const place of ['chongxiaohaoli', 'huodong']) {
  files[`${place}/q_wpk_5`] = { size: [106, 106], svg: frame(5, 106), room: roomFor(16, 6) };
  files[`${place}/q_wpk_6`] = { size: [106, 106], svg: frame(6, 106), room: roomFor(16, 6) };
}
// Counts from 1, since the number goes into the file names as well as to frame and ring.
for (let quality = 1; quality <= 6; quality++) {
  // A ring to lie over a picture, where the others are whole frames. With 36 kept on every side,
  // 106 - 72 = 34 in the middle is left to stretch.
  const over: Recipe = { size: [106, 106], svg: ring(quality, 106), room: roomFor(8), slice: [36, 36, 36, 36] };
  files[`xingtanzhongxin/pz_${quality}`] = { size: [100, 100], svg: frame(quality, 100), room: roomFor(16, 6) };
  files[`xuanchuanbu/pz_${quality}`] = over;
  files[`tongyong/wpk_yx${quality}`] = { size: [106, 106], svg: frame(quality, 106), room: roomFor(16, 6) };
  // The only one of the four with a card's upright shape, so it is kept by different amounts in
  // its two directions, 36 and 60.
  files[`zuojia/tu_ka${quality}`] = stretched(150, 190, frame(quality, 150, 20, 190), roomFor(16, 6), 36, 60);
}
// The place in the list gives the number in the name. Blue, green and violet have an empty icon
// name, for which headFrame draws nothing; orange gets the star and red the crown.
(['blue', 'green', 'violet', 'orange', 'red'] as Paint[]).forEach((paint, i) => (files[`tongyong/tu_dyjj${i + 1}`] = headFrame(paint, ['', '', '', 'star', 'crown'][i])));
// Only the first, red, wears the crown, because i is 0 there.
(['red', 'orange', 'violet'] as Paint[]).forEach((paint, i) => (files[`tongyong/tu_zhiwei${i + 1}`] = headFrame(paint, i ? '' : 'crown')));
// The strength picks one of three colours by n - 1, so it has to stay within 1 to 3. The middle of
// the glow gets an opacity of 0.58, 0.76 and 0.94.
for (const n of [1, 2, 3]) files[`tongyong/tu_guang${n}`] = shine(n);
steps.forEach((fill, i) => {
  const edge = mix(fill[1], '#1b0b3a', 0.3);
  // The white edge would be lost on a light ground, so a ring in the darkened colour of the step
  // goes with it.
  files[`shichangbu/tu_di1_${i + 1}`] = stretched(120, 76, box(120, 76, 18, fill, { edge: [4, color.white], rings: [[3, edge]], drop: [6, 12, 0.4] }), roomFor(16, 6), 40);
  // A radius of 32 on a box of 64 makes it round. The line is an arrowhead with its tip at 24,32,
  // so it points left, in the same dark colour as the ring.
  files[`shichangbu/tu_zuo${i + 1}`] = { size: [64, 64], svg: box(64, 64, 32, fill, { edge: [4, color.white], rings: [[3, edge]], light: [3, 0.5, color.white], drop: [5, 10, 0.4] }) + line('M37 19L24 32L37 45', edge, 8), room: roomFor(15, 5) };
});

/**
 * Turns tongyong/kuang7 into ui/tongyong/kuang7.png. The recipes themselves are passed on, not
 * copied.
 */
export const pictures: Recipes = Object.fromEntries(Object.entries(files).map(([name, recipe]) => [`ui/${name}.png`, recipe]));
