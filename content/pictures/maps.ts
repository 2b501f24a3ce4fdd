/*
 * Draws big backgrounds as SVG strings and packs each into a Recipe with its size. The helpers
 * join their parts in painter's order, so whatever stands later in a string covers what came
 * before. Scattered things take their place from rand, called with a seed made of the loop index,
 * so the same seed can be asked again for the same place. The jpg table gathers the results under
 * short keys, and the export turns these keys into file paths and adds the bundles as png.
 */
import { cities } from './cities';
import { beams, bulb } from './light';
import { box, color, disc, icon, line, mix, outline, put, run, shadowed, times, type Run } from './shapes';
import { chest } from './props';
import type { Recipe, Recipes } from './recipe';
import { day, light, rand } from './town-draw';
import { tree, type Leaf } from './town-green';

// Grounds of the market department and of windows that sell something: the cities of a campaign, the lands of the tours, the hall of a duel.
// Those of whole pages are 720 × 1600, 160 higher than a page above and below.

const TALL = 1600;
/**
 * The gradient runs over the full height h, and its definition has to go into the same SVG as the
 * rect that refers to it.
 */
const ground = (colours: string[], w: number, h: number) => {
  const [defs, paint] = run(colours, 0, h);
  return `${defs}<rect width="${w}" height="${h}" fill="${paint}"/>`;
};

// ---- The lands of the tours ----

/** Grass, light patches, water, and what grows there. */
const lands: [grass: string, patch: string, water: string, plants: string[]][] = [
  ['#8ddb7c', '#b5ee98', '#6fd3f5', []], ['#a8dc6a', '#cdf08f', '#5fc4e8', ['sunflower']], ['#f5dc9a', '#fff0c0', '#5fd0ee', ['palm-tree']], ['#f0b070', '#ffd09a', '#6fb0d8', ['maple-leaf', 'jack-o-lantern']],
  ['#f7b8d0', '#ffdae6', '#8fc4f5', ['cherry-blossom']], ['#dcecfa', '#ffffff', '#8fc8f0', ['snowman', 'evergreen-tree']], ['#5a62b8', '#7a82d8', '#3a3a8a', ['mushroom', 'lotus']], ['#4a3a8a', '#6a58b8', '#8f5be0', ['rock', 'satellite-antenna']],
];
/** A land of 674 × 1280; its middle stays free for the venues. */
function land([grass, patch, water, plants]: (typeof lands)[number], n: number): Recipe {
  const h = 1280;
  // The seed i + n moves the row of patches up by one step of 84 from land to land, while their
  // sizes depend on i alone and so repeat in all lands.
  const patches = times(16, (i) => `<ellipse cx="${Math.round(rand(i + n) * 674)}" cy="${i * 84}" rx="${90 + Math.round(rand(i) * 70)}" ry="${36 + Math.round(rand(i + 4) * 24)}" fill="${patch}" opacity="0.7"/>`);
  // The river starts at x -30 and ends at 710, outside the 674 of the picture, so its ends stay
  // out of sight. Each land has it lower: it starts at y 330 in land 0 and at 414 in land 7.
  const bank = (w: number, paint: string) => line(`M-30 ${330 + n * 12}C160 ${270 + n * 8} 240 ${470 + n * 6} 420 ${420 + n * 9}S640 ${520 + n * 7} 710 ${470 + n * 10}`, paint, w);
  const kinds: Leaf[] = ['green', 'pink', 'lime'];
  // Thick at the edges, a few in the open; the lower ones stand before the upper ones.
  const grown = times(46, (i) => {
    // Of 46 places 12 are open, between x 130 and 544. The odd ones go to the right edge and the
    // remaining even ones to the left. Squaring reach pulls them outwards: 0.5 gives 33 on the
    // left or 642 on the right, not 65 or 609.
    const open = i % 4 === 0;
    const reach = rand(i + 9 * n);
    const x = Math.round(open ? 130 + reach * 414 : i % 2 ? 674 - reach ** 2 * 130 : reach ** 2 * 130);
    // Steps of 27 are larger than the scatter of 20, so y grows with i and the drawing order is
    // also the order of depth. A scatter above 27 could put a far tree before a near one.
    const y = 36 + i * 27 + Math.round(rand(i + 70) * 20);
    // Places 1, 4, 7 and so on take a plant, and two plants alternate there. An empty list leaves
    // all places to trees.
    const plant = plants.length && i % 3 === 1 ? plants[i % plants.length] : '';
    // Where a land has plants they use up one of the three leaf kinds, as the kind also repeats
    // after three places: in land 1 the places 1, 4, 7 would have been green, so its trees are
    // pink and lime.
    return plant ? put(x - 36, y - 64, icon(plant, 72)) : tree(day, x, y, 0.9 + rand(i) * 0.5, kinds[(i * 5 + n) % 3]);
  });
  // The three banks follow one curve, from wide to narrow: shore, water, gleam. Another order
  // would hide the narrower ones.
  return { size: [674, h], svg: `${light}${ground([patch, grass, grass], 674, h)}${patches}${bank(74, mix(patch, '#ffffff', 0.5))}${bank(58, water)}${bank(26, mix(water, '#ffffff', 0.35))}${grown}` };
}

// ---- The hall of a duel ----

/** A dark hall full of people who hold up lights: far away they are but a glitter, the nearest ones are black before the stage. */
function hall([top, middle, foot]: string[], beam: string): Recipe {
  const lights = ['#ffffff', '#ff9cc6', '#8fe0ff', '#ffe98a'];
  // A light is three bars around one middle, the widest and faintest first, which looks like a
  // glow. With w 4 they are 14.4, 8.8 and 4 wide.
  const stick = (x: number, y: number, w: number, h: number, i: number) => {
    const paint = lights[i % 4];
    const bar = (grown: number, opacity: number) => `<rect x="${-w / 2 - grown}" y="${-h / 2 - grown}" width="${w + 2 * grown}" height="${h + 2 * grown}" rx="${w / 2 + grown}" fill="${paint}" opacity="${opacity}"/>`;
    return put(+x.toFixed(0), +y.toFixed(0), bar(w * 1.3, 0.12) + bar(w * 0.6, 0.2) + bar(0, 0.95), { turn: Math.round(rand(i + 3) * 44 - 22) });
  };
  // One rand(i) sets both height on the page and size, so lower lights are also larger. The power
  // 0.7 crowds them towards the people: 0.5 gives y 393 instead of 355.
  const glitter = times(360, (i) => stick(rand(i + 50) * 720, 190 + rand(i) ** 0.7 * 330, 2.4 + rand(i) * 1.6, 9 + rand(i) * 6, i));
  const rows = times(14, (row) => {
    const near = row / 13;
    // The square term widens the steps towards the viewer, from about 53 between the first rows to
    // 115 between the last; y goes from 500 to about 1589.
    const y = 500 + row * 50 + row * row * 2.6;
    const r = 15 + near * 33;
    const shade = mix(mix(middle, '#ff9ce0', 0.2), '#0d0526', 0.2 + near * 0.7);
    const rim = mix(shade, '#ffc8f4', 0.2 - near * 0.1);
    // Odd rows are shifted by one radius, so their heads look through the gaps of the row behind.
    const at = (i: number) => i * r * 2.3 + (row % 2) * r;
    // The extra head closes the right side. In row 0 the step is 34.5 and n is 22, so the last
    // head sits at 724.5; with one fewer the row would end at 705.
    const n = Math.ceil(720 / (r * 2.3)) + 1;
    // The lighter disc lies 3 to 5 higher than the dark one of the same radius, so only a thin
    // bright crescent remains on top.
    const heads = times(n, (i) => disc(+at(i).toFixed(0), +(y - 2 - near * 2).toFixed(0), +r.toFixed(0), rim) + disc(+at(i).toFixed(0), +(y + 1).toFixed(0), +r.toFixed(0), shade));
    const held = times(n, (i) => (rand(i * 7 + row) < 0.5 ? '' : stick(at(i) + r * 0.7, y - r * (1.5 + rand(i + row)), 4 + near * 7, 20 + near * 38, i * 3 + row)));
    // Sticks come first so that heads cover their lower ends. The 170 of the rect is more than the
    // largest step between rows, so no background shows between them.
    return `${held}${heads}<rect y="${(y + r * 0.55).toFixed(0)}" width="720" height="170" fill="${shade}"/>`;
  });
  // The gradient uses the coordinates of the ray that refers to it, so one definition serves all
  // four and turns with each.
  const cone = `<linearGradient id="cone" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="0" y2="1060"><stop stop-color="${beam}" stop-opacity="0.6"/><stop offset="0.5" stop-color="${beam}" stop-opacity="0.2"/><stop offset="1" stop-color="${beam}" stop-opacity="0"/></linearGradient>`;
  const ray = (x: number, turn: number) => put(x, -40, '<path d="M-16 0H16L230 1060H-230Z" fill="url(#cone)"/>', { turn });
  return { size: [720, TALL], svg: `${ground([top, middle, foot], 720, TALL)}${glitter}${rows}${cone}${ray(30, -24)}${ray(260, 6)}${ray(470, -6)}${ray(690, 24)}` };
}

// ---- Windows ----

/** The board behind a price chart, its corners round. */
function trade(paint: Run, edge: string, arrow: string): Recipe {
  const [w, h] = [680, 920];
  const grid = times(9, (i) => line(`M30 ${120 + i * 88}H650`, '#ffffff', 2, ' opacity="0.07"')) + times(7, (i) => line(`M${70 + i * 90} 60V890`, '#ffffff', 2, ' opacity="0.07"'));
  return { size: [w, h], svg: `${box(w, h, 30, paint, { edge: [6, edge] })}${grid}<g opacity="0.12">${line(arrow, '#ffffff', 34)}</g>` };
}

/** A stage with rays and lamps around it: what is to be had stands there. */
function offer(w: number, h: number, [light1, dark]: Run, extra: string): Recipe {
  // Named light1 because light is already an import here.
  const [defs, paint] = run([light1, dark], 0, h);
  const lamps = (n: number, draw: (i: number) => string) => times(n, draw);
  // The lamps stand outside the clipped group, on the red frame. At 640 × 560 there are 24 along
  // the top and bottom and 20 on each side, which start at 39 because the top row already fills
  // the corners. Confetti repeats its rand terms in rotate to turn about its own corner, so both
  // places must change together.
  return {
    size: [w, h],
    svg: `${box(w, h, 30, '#c9224a', { edge: [5, color.gold] })}<clipPath id="stage"><rect x="26" y="26" width="${w - 52}" height="${h - 52}" rx="14"/></clipPath><g clip-path="url(#stage)">${defs}<rect width="${w}" height="${h}" fill="${paint}"/>${beams(w * 0.6, h * 0.5, Math.max(w, h) * 0.75, 18, '#ffffff', 0.5)}<path d="M0 ${h - 90}H${w}V${h}H0Z" fill="#b3204d"/><path d="M0 ${h - 90}H${w}V${h - 82}H0Z" fill="#ffffff" opacity="0.3"/>${times(22, (i) => `<rect x="${Math.round(rand(i) * w)}" y="${Math.round(rand(i + 30) * (h - 130))}" width="9" height="16" rx="2" fill="${['#ffd45e', '#ff6fa5', '#4aa8ff', '#7bd88f', '#c9a7ff'][i % 5]}" transform="rotate(${i * 47} ${Math.round(rand(i) * w)} ${Math.round(rand(i + 30) * (h - 130))})"/>`)}${extra}</g>${lamps(Math.floor(w / 26), (i) => bulb(13 + i * 26, 13, 4.5) + bulb(13 + i * 26, h - 13, 4.5))}${lamps(Math.floor(h / 26) - 1, (i) => bulb(13, 39 + i * 26, 4.5) + bulb(w - 13, 39 + i * 26, 4.5))}`,
  };
}
/**
 * Here x and y are the middle of the largest stone. The left one starts at x - 0.9 s: with x 60
 * and s 66 that is 0.6, barely inside the field.
 */
const gems = (x: number, y: number, s: number) => shadowed(400, 400, icon('gem-stone', s, x - s / 2, y - s / 2) + icon('gem-stone', s * 0.8, x + s * 0.4, y) + icon('gem-stone', s * 0.7, x - s * 0.9, y + s * 0.1));
/**
 * Unlike in gems, x and y are the upper left corner.
 */
const gift = (x: number, y: number, s: number) => shadowed(400, 400, icon('wrapped-gift', s, x, y));

/** A poster over a list, 624 × 170. */
const poster = (fill: Run, things: string): Recipe => ({ size: [624, 170], svg: `${box(624, 170, 24, fill, { edge: [4, color.gold] })}<clipPath id="in"><path d="${outline(616, 162, 20)}" transform="translate(4 4)"/></clipPath><g clip-path="url(#in)">${beams(490, 90, 420, 18, '#ffffff', 0.45)}${things}</g>` });

/** What a weekly offer holds, ever more, 260 × 240. */
const bundle = (n: number): Recipe => ({ size: [260, 240], svg: beams(130, 120, 118, 16, '#ffe07a', 0.8) + put(45, 70, shadowed(170, 170, put(0, 0, chest(n - 2 > 3 ? 4 : n - 2, 'open'), { scale: 1.7 }))) + times(n, (i) => icon(['gem-stone', 'ticket', 'scroll', 'light-bulb', 'crown', 'trophy'][i % 6], 62, 130 - 31 + (i - (n - 1) / 2) * 36, 36 + Math.abs(i - (n - 1) / 2) * 12)), room: [4, 4, 4, 4] });

const jpg: Record<string, Recipe> = {
  'shichangbu/tu_zhi': cities[0], 'shichangbu/tu_zhi2': cities[1], 'shichangbu/tu_zhi3': cities[2],
  ...Object.fromEntries(lands.map((one, i) => [`shichangbu/xunyan_${i + 1}`, land(one, i)])),
  'shichangbu/tu_di4': hall(['#24105c', '#5a2fa6', '#2b1a4a'], '#e3c8ff'), 'tongyong/tu_di4': hall(['#5a1048', '#a83070', '#3a1038'], '#ffd9ec'),
  'qiye/tu_gushidi': trade(['#4b2a94', '#2b1660'], color.gold, 'M90 760L250 600L360 690L590 400M470 400H590V520'), 'qiye/tu_gushidi2': trade(['#8a2a5e', '#3f1040'], '#ff9cc6', 'M90 420L250 560L360 470L590 740M470 740H590V620'),
  'shouchonghaoli/tu_chongzhi': offer(640, 560, ['#ff9cc0', '#ffd98a'], put(60, 330, gift(0, 0, 150)) + put(210, 400, gems(60, 40, 66))),
  'shouchonghaoli/di_1': offer(640, 560, ['#b78cff', '#ffb0d8'], ''),
  'chongxiaohaoli/di_2': poster(['#ff8fb0', '#d4437f'], put(380, 4, gems(140, 90, 120), { scale: 0.78 })), 'chongxiaohaoli/di_0': poster(['#8f7bf0', '#4a2a9a'], put(380, 4, gems(140, 90, 120), { scale: 0.78 })),
};

/**
 * Six things just fit a bundle: they span x 9 to 251 of 260, and a seventh would start at -9. The
 * numbers 2 to 6 also pick the chests 0 to 4.
 */
export const pictures: Recipes = {
  ...Object.fromEntries(Object.entries(jpg).map(([name, recipe]) => [`ui/${name}.jpg`, recipe])),
  ...Object.fromEntries([2, 3, 4, 5, 6].map((n) => [`ui/shouchonghaoli/tu_${n}.png`, bundle(n)])),
};
