/*
 * Builds small signs from strokes, discs and boxes and collects them in two tables, kit and marks.
 * Plain drawing functions return SVG strings; single, flat and states wrap these into recipes with
 * a size and, for the first two, the room around it. Most signs are drawn in a fixed field and
 * scaled from there, so the numbers in a path belong to that field and not to the final size. A
 * loop adds the coloured round buttons to kit before the export reads both tables and turns their
 * keys into file paths.
 */
import { buttonColors, roomFor, tagColors } from './kit';
import type { Recipe, Recipes } from './recipe';
import { around, box, color, disc, glow, icon, lettering, line, mix, put, run, shadowed, starPath, times, type Run } from './shapes';

/*
 * Small signs of the kit, all "ui/tongyong/kit_<name>.png".
 *
 * round buttons            close 68, back 78, next 72 (mirror it for the previous one), round_{gold,green,blue,red,violet} 72 without a sign,
 *                          plus 36, minus 36, help 44, refresh 44
 * two states, one picture  check 44 × 88, radio 40 × 80, switch 84 × 92: off, on below
 * signs                    tick 44, cross 44, lock 44, arrow 22 × 34 (to the right), down 34 × 22, up_green 30, down_red 30, heart 44, hand 96, clock 34
 * stars                    star 36, star_big 76
 * pages                    page 16; spinner 88 (turns about its middle)
 */

export const starColors: Record<string, [light: string, main: string, edge: string]> = {
  white: ['#ffffff', '#dfe3f3', '#8f95b8'], green: ['#d4ffb0', '#5fcf4f', '#2b7a2e'], blue: ['#c9efff', '#3fa4ff', '#1a56a8'], violet: ['#f0d2ff', '#a865f5', '#5a2596'],
  gold: ['#fff6a8', '#ffb320', '#b0600a'], red: ['#ffd0b0', '#ff5a4d', '#9c1b2a'], dim: ['#e9e3f3', '#c9bfdb', '#9b8fb5'],
};
/** A plump star of s × s with an edge, light from above. */
export function star(s: number, kind: keyof typeof starColors = 'gold'): string {
  const [light, main, edge] = starColors[kind];
  // The last stop leans a quarter towards the edge colour, so the lower part of the star is
  // darker.
  const [defs, fill] = run([light, main, mix(main, edge, 0.25)], s * 0.08, s * 0.92);
  // The middle lies a little low, at 0.53 of s, and the path is smaller than the picture because
  // the strokes in round widen it.
  const body = starPath(s / 2, s * 0.53, s * 0.38, 0.54);
  // Stroking the shape in its own paint makes it plump and rounds its points. A stroke adds half
  // its width outside: 0.12 s for the edge and 0.065 s for the fill, so about 2 of edge remain
  // visible on a star of 36.
  const round = (paint: string, width: number, more = '') => `<path d="${body}" fill="${paint}" stroke="${paint}" stroke-width="${+(s * width).toFixed(2)}" stroke-linejoin="round"${more}/>`;
  // The shine is a smaller star set 0.05 s higher, so that it lies on the upper part; on a dim
  // star it is fainter.
  const shine = starPath(s / 2, s * 0.48, s * 0.25, 0.56);
  return `${defs}${round(edge, 0.24)}${round(fill, 0.13)}<path d="${shine}" fill="#ffffff" opacity="${kind === 'dim' ? 0.25 : 0.38}"/>`;
}

/** A round button of s × s; its sign is drawn in a field of 72 × 72. */
export const round = (s: number, fill: Run, sign = '') =>
  `${box(s, s, s / 2, fill, { rings: [[4, color.white]], light: [3, 0.6, color.white], shade: [5, 0.25, '#3c003c'], drop: [6, 12, 0.45] })}<g transform="scale(${+(s / 72).toFixed(3)})">${sign}</g>`;
/**
 * Coordinates and width count in the field of 72 that round scales. On the close button of 68 a
 * width of 9 comes out as about 8.5, and 36 36 is the middle at any size.
 */
const sign = (d: string, paint = color.white, width = 9) => line(d, paint, width);
const violet: Run = [color.lilac, color.violetLight];
/** A small flat round one, as beside a counter. */
const small = (s: number, fill: Run, d: string) => box(s, s, s / 2, fill, { shade: [3, 0.25, '#003c00'], rings: [[2, color.white]], drop: [2, 5, 0.35] }) + put(0, 0, line(d, color.white, 5), { scale: s / 36 });

/** A box to tick, 44 × 44. */
const check = (on: boolean) =>
  put(3, 3, box(38, 38, 11, on ? buttonColors.green : ['#ffffff', '#f3e9ff'], { edge: [4, on ? '#2b8a10' : color.lilac] })) + (on ? line('M13 23L20 30L33 15', color.white, 6.5) : '');
/**
 * The dot at 20 20 is the middle of the ring, which is 34 wide and starts at 3.
 */
const radio = (on: boolean) => put(3, 3, box(34, 34, 17, color.white, { edge: [4, on ? color.amber : color.lilac] })) + (on ? disc(20, 20, 8.5, color.amber) : '');
/**
 * The track reaches from x 2 to 82. The knob is 36 wide and stands at 4 or 44, which leaves 2 free
 * at the end it rests against.
 */
const toggle = (on: boolean) => put(2, 3, box(80, 40, 20, on ? ['#6fcf3a', '#4cae1c'] : ['#cfc4e2', '#b7aacf'], { light: [3, 0.15, '#000000'] })) + put(on ? 44 : 4, 5, box(36, 36, 18, ['#ffffff', '#efe6fb'], { drop: [2, 5, 0.35] }));
/**
 * The off state is on top and the on state exactly h below, so h must be the height of one state:
 * 46 for the switch makes a picture of 84 × 92.
 */
const states = (w: number, h: number, draw: (on: boolean) => string): Recipe => ({ size: [w, h * 2], svg: draw(false) + put(0, h, draw(true)), whole: true });

/** A tick on a green disc. */
export const tick = (s: number) => box(s, s, s / 2, buttonColors.green, { rings: [[3, color.white]], drop: [3, 6, 0.35] }) + put(0, 0, line('M13 23L20 30L32 16', color.white, 6), { scale: s / 44 });
/**
 * The strokes are laid out for 44 and scaled with s, but the white ring and the shadow of the box
 * keep their measures at any size.
 */
const cross = (s: number) => box(s, s, s / 2, buttonColors.red, { rings: [[3, color.white]], drop: [3, 6, 0.35] }) + put(0, 0, line('M15 15L29 29M29 15L15 29', color.white, 6), { scale: s / 44 });

/** A padlock, 44 × 44. */
export function lock(): string {
  // The gradient spans 18 to 42 to match the body, which lies between 19 and 42.
  const [defs, body] = run(['#ffe07a', '#f09a1c'], 18, 42);
  // The shackle is one path drawn twice, 9 wide and then 4.5, which leaves a dark border of 2.25
  // on both sides. The body comes after it and covers the ends of its legs at y 22.
  return `${defs}${line('M13 22V15A9 9 0 0 1 31 15V22', '#6d5a92', 9)}${line('M13 22V15A9 9 0 0 1 31 15V22', '#d8d0ea', 4.5)}<rect x="6" y="19" width="32" height="23" rx="6" fill="${body}" stroke="#a85a08" stroke-width="2.5"/>${disc(22, 28.5, 3.6, '#7a3b00')}<path d="M20.500 29h3l1.200 7.500h-5.400Z" fill="#7a3b00"/>`;
}
const heartPath = 'M22 39C2 25 5 8 14 8Q20 8 22 15Q24 8 30 8C39 8 42 25 22 39Z';
/**
 * A white heart gets no shine, since white on white would not show. The test compares the text, so
 * white written in another way would still get one.
 */
const heart = (fill: string) => `<path d="${heartPath}" fill="${fill}" stroke="#d42a5a" stroke-width="3.500" stroke-linejoin="round"/>${fill === '#ffffff' ? '' : line('M11 17Q11 13 15 13', color.white, 3)}`;
/**
 * The brown line is 5 wider than the yellow one above it, which gives a border of 2.5. It reaches
 * 6 beyond the path, so the arrow with its x from 6 to 16 just fills a width of 22.
 */
const chevron = (d: string) => line(d, color.brown, 12) + line(d, '#ffb83d', 7);
/**
 * Up is green and down is red here, the opposite of the price points in market.ts, where rising is
 * red.
 */
const trend = (up: boolean) => `<path d="${up ? 'M15 3L27 16H20V27H10V16H3Z' : 'M15 27L27 14H20V3H10V14H3Z'}" fill="${up ? '#4cc22a' : '#ef4a4a'}" stroke="#ffffff" stroke-width="3" stroke-linejoin="round"/>`;

/** A film reel that turns while the game waits. */
function reel(s: number): string {
  const m = s / 2;
  // The bright spot of the glow sits above the middle, at 0.7 of m.
  const [defs, fill] = glow(['#ffe9a0', '#ffb52e', '#f08a1c'], m, m * 0.7, m);
  // Discs shrink from white to violet to gold and so leave rings of 4 and 3. One of the five holes
  // is white: with five equal holes the reel would look the same after 72 degrees, and its turning
  // would be hard to see.
  return `${defs}${disc(m, m, m, color.white)}${disc(m, m, m - 4, color.violet)}${disc(m, m, m - 7, fill)}${times(5, (i) => {
    const [x, y] = around(m, m, s * 0.27, i * 72 - 90).split(' ').map(Number);
    return disc(x, y, s * 0.1, i ? color.violet : color.white);
  })}${disc(m, m, s * 0.055, color.violet)}`;
}

/**
 * The pair reach and down goes with the shadow of the sign. In kit, a drop of 6 and 12 takes the
 * default 16 and 6, one of 3 and 6 takes 9 and 3, and one of 2 and 5 takes 7 and 2. Change them
 * together with the drop.
 */
const single = (size: number, svg: string, reach = 16, down = 6): Recipe => ({ size: [size, size], svg, room: roomFor(reach, down) });
/**
 * For signs without a shadow of their own; 2 on each side are enough here.
 */
const flat = (w: number, h: number, svg: string): Recipe => ({ size: [w, h], svg, room: [2, 2, 2, 2] });

/**
 * Keys become part of the file name, so renaming one renames the picture. The entry round_violet
 * is written out because its colours come from the constant above and not from buttonColors.
 */
const kit: Record<string, Recipe> = {
  close: single(68, round(68, ['#ff9a9e', color.red], sign('M25 25L47 47M47 25L25 47'))),
  back: single(78, round(78, violet, sign('M30 18L18 30L30 42M20 30H42Q54 30 54 42T42 54H30'))),
  next: single(72, round(72, ['#ffe98a', '#ff9d2e'], sign('M30 20L46 36L30 52', color.brown))),
  round_violet: single(72, round(72, violet)),
  plus: single(36, small(36, buttonColors.green, 'M18 10V26M10 18H26'), 7, 2),
  minus: single(36, small(36, buttonColors.blue, 'M10 18H26'), 7, 2),
  help: single(44, box(44, 44, 22, violet, { rings: [[3, color.white]], drop: [3, 6, 0.35] }) + lettering('?', 22, 33, 32, { edge: color.violet, weight: 0.12 }), 9, 3),
  refresh: single(44, box(44, 44, 22, buttonColors.blue, { rings: [[3, color.white]], drop: [3, 6, 0.35] }) + line('M31.500 25.500A10.500 10.500 0 1 1 29.500 14.600M30.500 8.500V15.500H23.500', color.white, 4.5), 9, 3),
  check: states(44, 44, check),
  radio: states(40, 40, radio),
  switch: states(84, 46, toggle),
  tick: single(44, tick(44), 9, 3),
  cross: single(44, cross(44), 9, 3),
  lock: flat(44, 44, lock()),
  arrow: flat(22, 34, chevron('M6 7L16 17L6 27')),
  down: flat(34, 22, chevron('M7 6L17 16L27 6')),
  up_green: flat(30, 30, trend(true)),
  down_red: flat(30, 30, trend(false)),
  heart: flat(44, 44, heart('#ff4f7d')),
  hand: { size: [96, 96], svg: shadowed(96, 96, icon('backhand-index-pointing-up', 92, 2, 2), { down: 5, blur: 8 }), room: roomFor(14, 5) },
  clock: flat(34, 34, icon('alarm-clock', 34)),
  star: flat(36, 36, star(36)),
  star_big: flat(76, 76, star(76)),
  page: flat(16, 16, disc(8, 8, 6, '#cdb9ee')),
  spinner: flat(88, 88, reel(88)),
};
// This has to run before pictures is built, as the export copies the entries kit has at that
// moment. A kind that matches an existing round key would replace that entry.
for (const [kind, fill] of Object.entries(buttonColors)) if (kind !== 'grey') kit[`round_${kind}`] = single(72, round(72, fill));

// ---- Names that the game's code asks for ----

const medals: [ribbon: string, light: string, main: string, edge: string][] = [['#e5383b', '#fff3a8', '#ffb320', '#a85a08'], ['#3a86ff', '#ffffff', '#b9c2dc', '#5d6688'], ['#38a05a', '#ffd9b0', '#d98245', '#7c3a12']];
/** The medal of a place, 60 × 66. */
export function medal(place: number): string {
  // Places count from 1 to 3. Any other number finds no colours, and taking them apart throws.
  const [ribbon, light, main, edge] = medals[place - 1];
  // The gradient from 18 to 62 fits the inner disc, whose middle is 40 and radius 22.5.
  const [defs, fill] = run([light, main], 18, 62);
  // The ribbons come first, so the disc, which starts at y 15, hides their lower ends. The right
  // one is darkened to tell the two apart. Edge and fill differ by 2.5 in radius, which makes the
  // rim.
  return `${defs}<path d="M8 2H24L32 22L20 30Z" fill="${ribbon}"/><path d="M52 2H36L28 22L40 30Z" fill="${mix(ribbon, '#000000', 0.2)}"/>${disc(30, 40, 25, edge)}${disc(30, 40, 22.500, fill)}${disc(30, 40, 17, 'none', ` stroke="${edge}" stroke-opacity="0.35" stroke-width="2"`)}${lettering(String(place), 30, 51, 32, { edge, weight: 0.16 })}`;
}

/** A round mark with a sign of the sexes, 36 × 36. */
const sex = (fill: Run, d: string) => box(36, 36, 18, fill, { rings: [[3, color.white]], drop: [2, 5, 0.35] }) + line(d, color.white, 3.6);

/** Colours that say where somebody comes from; no country's own flag. */
const regions: [string, string, string][] = [['#ff7a5c', '#e0352f', '华人'], ['#7cc4ff', '#2f78ee', '欧美'], ['#ff9cc6', '#e0437f', '日韩']];
/** A pennant that hangs from the edge of a card, 56 × 40. */
const pennant = ([light, dark, name]: [string, string, string]) => {
  // The gradient covers the whole 40 of the height, slightly more than the cloth, which ends at 38
  // on the sides and at 30 in the notch.
  const [defs, fill] = run([light, dark], 0, 40);
  return `${defs}<path d="M2 0H54V38L28 30L2 38Z" fill="${fill}" stroke="#ffffff" stroke-width="3" stroke-linejoin="round"/>${lettering(name, 28, 23, 22, { edge: mix(dark, '#000000', 0.25), weight: 0.12 })}`;
};

/**
 * The position is the number in the file name, from tu_xing0 in white to tu_xing7, the dim one.
 * Gold stands at both 4 and 6, and removing either would shift the names after it. The tu_xing_jb
 * stars have their own list without green and count from 1.
 */
const pips = ['white', 'green', 'blue', 'violet', 'gold', 'red', 'gold', 'dim'];
/**
 * These keys carry their extension already, unlike those of kit. The names jt_2 and image42 hold
 * the same arrow, so a change to one needs the other as well.
 */
const marks: Recipes = {
  'tu_suo.png': flat(44, 44, lock()),
  'tu_gou.png': single(44, tick(44), 9, 3),
  'tu_gou2.png': single(44, box(44, 44, 22, ['#f3edfb', '#e2d8f0'], { edge: [3, '#c9bbdf'] }) + line('M13 23L20 30L32 16', '#c3b4dc', 6), 4),
  'tu_nan.png': single(36, sex(['#7cc4ff', '#2f78ee'], 'M20.500 15.500L26 10M20.500 10H26V15.500M21.500 20.500A6.500 6.500 0 1 1 21.490 20.400'), 8, 2),
  'tu_nv.png': single(36, sex(['#ff9cc6', '#e8437f'], 'M18 20V28.500M14 25H22M24.500 13.500A6.500 6.500 0 1 1 24.490 13.400'), 8, 2),
  'jt_2.png': flat(28, 28, `<path d="M14 3L25 15H19V25H9V15H3Z" fill="#4cc22a" stroke="#ffffff" stroke-width="2.500" stroke-linejoin="round"/>`),
  'image42.png': flat(28, 28, `<path d="M14 3L25 15H19V25H9V15H3Z" fill="#4cc22a" stroke="#ffffff" stroke-width="2.500" stroke-linejoin="round"/>`),
  'jia.png': flat(22, 22, line('M11 4V18M4 11H18', color.brown, 6) + line('M11 4V18M4 11H18', '#ffd86b', 3)),
  'tu_+.png': flat(50, 50, line('M25 8V42M8 25H42', color.white, 14) + line('M25 8V42M8 25H42', '#38b000', 8)),
  'zb_j.png': flat(28, 28, lettering('级', 14, 22, 22, { weight: 0.16 })),
  'tu_fenxiang1.png': flat(40, 40, box(40, 40, 12, tagColors.violet, { edge: [2, color.white] }) + `<path d="M15 11.500L29.500 20L15 28.500Z" fill="#ffffff" stroke="#ffffff" stroke-width="3" stroke-linejoin="round"/>`),
  'tu_fenxiang2.png': flat(40, 40, box(40, 40, 12, tagColors.blue, { edge: [2, color.white] }) + `<path d="M22 9.500L32 18L22 26.500V21.500Q12.500 21 8.500 29.500Q8.500 15 22 14.500Z" fill="#ffffff" stroke="#ffffff" stroke-width="2" stroke-linejoin="round"/>`),
  ...Object.fromEntries([1, 2, 3].map((place) => [`top_${place}.png`, flat(60, 66, medal(place))])),
  ...Object.fromEntries(pips.map((kind, i) => [`tu_xing${i}.png`, flat(36, 36, star(36, kind))])),
  ...Object.fromEntries(['white', 'blue', 'violet', 'gold', 'red'].map((kind, i) => [`tu_xing_jb${i + 1}.png`, flat(36, 36, star(36, kind))])),
  ...Object.fromEntries(regions.map((region, i) => [`tu_guoqi${i + 1}.png`, flat(56, 40, pennant(region))])),
};

/**
 * The prefix kit_ keeps the two tables apart in one folder. If two paths were equal, the entry
 * from marks would win, being spread last.
 */
export const pictures: Recipes = {
  ...Object.fromEntries(Object.entries(kit).map(([name, recipe]) => [`ui/tongyong/kit_${name}.png`, recipe])),
  ...Object.fromEntries(Object.entries(marks).map(([name, recipe]) => [`ui/tongyong/${name}`, recipe])),
};
