/*
 * Draws the scenery, cannon, targets and effects of a shooting gallery as SVG text and lists them
 * by file name. Small helpers return pieces of SVG, the builders wrap them into recipes with a
 * size, and the table near the end calls the builders once when the module loads. Gradients are
 * found by their id inside one picture, so whatever paints with gold, tube or lamp needs that
 * definition somewhere in the same picture.
 */
import { badge } from './props';
import type { Recipe, Recipes } from './recipe';
import { around, color, disc, line, path, starPath, times } from './shapes';

// The shooting gallery of the arcade: a toy theatre under an awning, prizes that ride on ropes, and a cannon that fires popcorn.
// The four backgrounds are 720 × 1600, 160 higher than a page above and below.

const at = (x: number, y: number, svg: string, more = '') => `<g transform="translate(${x} ${y})${more && ` ${more}`}">${svg}</g>`;
/**
 * Runs from top to bottom, or from left to right with across, as the flags turn into the 0 and 1
 * of the end point. A stop without an opacity is solid.
 */
const gradient = (id: string, stops: [number, string, number?][], across = false) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${+across}" y2="${+!across}">${stops.map(([offset, paint, opacity = 1]) => `<stop offset="${offset}" stop-color="${paint}" stop-opacity="${opacity}"/>`).join('')}</linearGradient>`;
const gold = gradient('gold', [[0, '#fff0a8'], [0.5, '#ffc83d'], [1, '#ee8418']]);
/**
 * Dark at both sides with a light streak at 28 percent, which makes a flat shape look round when
 * laid over it.
 */
const tube = gradient('tube', [[0, '#3a1070', 0.5], [0.28, '#ffffff', 0.35], [0.5, '#ffffff', 0], [1, '#3a1070', 0.55]], true);
const lamp = '<radialGradient id="lamp"><stop stop-color="#fff3c4" stop-opacity="0.95"/><stop offset="0.4" stop-color="#ffcf6a" stop-opacity="0.4"/><stop offset="1" stop-color="#ff9d2e" stop-opacity="0"/></radialGradient>';
/**
 * The outline in the colour of the star rounds its points and adds an eighth of the radius all
 * around: r 16 gets a stroke of 4, half of it outside.
 */
const star = (x: number, y: number, r: number, fill = color.gold) => path(starPath(x, y, r), fill, 1, ` stroke="${fill}" stroke-width="${+(r * 0.25).toFixed(1)}" stroke-linejoin="round"`);

/** Ordinary play at dusk, advanced play at midnight. */
const looks = [
  { sky: ['#2b1a66', '#5d2fa8', '#c552a8', '#ffab86'], far: '#8b45b8', hills: ['#7a3fc0', '#5f33a8', '#46278a'], edges: ['#b07be8', '#9568d8', '#7a52c4'], cloth: '#e0386a', sun: '#ffe2a0' },
  { sky: ['#120b45', '#2a3aa0', '#3f8fd8', '#ffe39a'], far: '#2f56b8', hills: ['#2d4fb8', '#243c98', '#1b2a78'], edges: ['#6f9cf0', '#577fe0', '#4160c4'], cloth: '#3b4fd0', sun: '#fff6d0' },
];
type Look = (typeof looks)[number];

/**
 * The string starts above the upper edge at -160 and ends behind the cloud, which is painted after
 * it. Its end is scaled by s as well, so it meets clouds of any size.
 */
const cloud = (x: number, y: number, s: number) => `<path d="M${x} -200V${y - 20 * s}" stroke="#ffffff" stroke-width="2.500" opacity="0.4"/>${at(x, y, '<g fill="#ffe3f0"><circle cx="-40" cy="6" r="24"/><circle cx="-14" cy="-12" r="30"/><circle cx="22" cy="-6" r="28"/><circle cx="46" cy="10" r="20"/><rect x="-62" y="6" width="128" height="24" rx="12"/></g>', `scale(${s})`)}`;
/**
 * The middle of the wheel is at x, y, and the legs reach 1.5 radii below it. around gives a point
 * as text, so it is split into numbers before a cabin is hung there. Cabins are placed but not
 * turned, so they stay upright all the way round.
 */
const wheel = (x: number, y: number, r: number, c: string) => at(x, y, `${line(`M0 0L${-r * 0.6} ${r * 1.5}M0 0L${r * 0.6} ${r * 1.5}`, c, 10)}${disc(0, 0, r, 'none', ` stroke="${c}" stroke-width="8"`)}${disc(0, 0, r * 0.72, 'none', ` stroke="${c}" stroke-width="5"`)}${times(8, (i) => { const [a, b] = around(0, 0, r, i * 45 + 11).split(' ').map(Number); return `${line(`M0 0L${a} ${b}`, c, 4)}<rect x="${a - 13}" y="${b}" width="26" height="22" rx="8" fill="${c}"/>`; })}`);
/**
 * x, y is the middle of the tent's foot, and h goes upwards from there. The second path is a pale
 * strip down the middle.
 */
const tent = (x: number, y: number, w: number, h: number, c: string) => at(x, y, path(`M0 ${-h}Q${w * 0.1} ${-h * 0.62} ${w / 2} ${-h * 0.5}L${w * 0.44} 0H${-w * 0.44}L${-w / 2} ${-h * 0.5}Q${-w * 0.1} ${-h * 0.62} 0 ${-h}Z`, c) + path(`M0 ${-h}L${w * 0.12} ${-h * 0.5}L${w * 0.1} 0H${-w * 0.1}L${-w * 0.12} ${-h * 0.5}Z`, '#ffffff', 0.16));
/** Scenery cut from board; its light upper edge shows how thick it is. */
const board = (y: number, w: number, h: number, shift: number, fill: string, edge: string) => {
  // Each repetition is one full wave of width w: q makes the crest and t mirrors it into the
  // trough, half of h up and down. With w 240 there are 5 waves, 1200 in all from -40 on, which
  // covers the 720 even after the shift. The foot at 1500 lies below the visible edge at 1440.
  const d = `M${-40 - shift} 1500V${y}${times(Math.ceil(900 / w) + 1, () => `q${w / 4} ${-h} ${w / 2} 0t${w / 2} 0`)}V1500Z`;
  // The same outline three times: a shadow 9 higher, the edge in place and the front 9 lower, so a
  // strip of the edge colour stays visible on top.
  return `<g transform="translate(0 -9)">${path(d, '#1d0a4a', 0.22)}</g>${path(d, edge)}<g transform="translate(0 9)">${path(d, fill)}</g>`;
};
/**
 * Painted from back to front: sky, rays, sun, distant fair, hanging clouds and stars, then three
 * boards, each lower and nearer than the last. The 16 rays are 11 of every 22.5 degrees wide. The
 * small stars are scattered by arithmetic, so the picture is the same each time: i 1 lands at 167,
 * 1041. The rest of i by 3 gives a star both the height and the edge colour of its board.
 */
const field = (look: Look) => `${lamp}${gradient('sky', [[0, look.sky[0]], [0.36, look.sky[1]], [0.6, look.sky[2]], [0.74, look.sky[3]]])}<rect y="-160" width="720" height="1600" fill="url(#sky)"/>${path(Array.from({ length: 16 }, (_, i) => `M360 760L${around(360, 760, 900, i * 22.5)}L${around(360, 760, 900, i * 22.5 + 11)}Z`).join(''), '#ffffff', 0.09)}${disc(360, 760, 330, 'url(#lamp)', ' opacity="0.75"')}${disc(360, 760, 150, look.sun)}<g opacity="0.75">${wheel(122, 700, 104, look.far)}${tent(618, 900, 180, 190, look.far)}${tent(716, 900, 130, 130, look.far)}</g>${cloud(64, 250, 0.8)}${cloud(642, 452, 0.9)}${cloud(250, 452, 0.7)}${[[190, 300, 13], [420, 226, 16], [520, 420, 12], [330, 520, 11], [96, 480, 12]].map(([x, y, r]) => `<path d="M${x} -200V${y - r}" stroke="#ffffff" stroke-width="2" opacity="0.3"/>${star(x, y, r)}`).join('')}${board(880, 240, 56, 0, look.hills[0], look.edges[0])}${board(960, 200, 44, 70, look.hills[1], look.edges[1])}${board(1044, 260, 50, 130, look.hills[2], look.edges[2])}${times(26, (i) => star((i * 137 + 30) % 720, [930, 1012, 1104][i % 3] + ((i * 29) % 30), 5 + (i % 3) * 2, look.edges[i % 3]))}`;

/** The cloth over the theatre, w wide stripes from the top of a tall screen down to its hem at y 162. */
const cloths = (look: Look) => times(21, (i) => {
  // Starts four stripes left of the hem's first one, because the top is narrower than the foot. An
  // even shift keeps the colours alternating in step with the scallops of the hem.
  const x = (i - 4) * 60 - 30;
  // Draws the upper ends towards the middle at 360. The outermost stripes run from -270 to 990 at
  // the foot and from -81 to 801 at the top, so the full width stays covered there too.
  const top = (v: number) => +(360 + (v - 360) * 0.7).toFixed(1);
  // Each stripe begins 1 further left and overlaps its neighbour, which leaves no gap between
  // them.
  return path(`M${top(x) - 1} -165H${top(x + 60)}L${x + 60} 142H${x - 1}Z`, i % 2 ? '#fff4dc' : look.cloth);
}) + `${gradient('shade', [[0, '#4a0a4a', 0.65], [1, '#c9489a', 0]])}<rect y="-165" width="720" height="307" fill="url(#shade)"/>`;
/** Gold and cream, which suits both theatres: the page has one strip for them. */
const hem = (y: number) => `${times(13, (i) => path(`M${i * 60 - 30} ${y}h60v22a30 30 0 0 1 -60 0Z`, i % 2 ? '#fff4dc' : '#ffb83d'))}${line(times(13, (i) => `M${i * 60 - 30} ${y + 22}a30 30 0 0 0 60 0`), '#f2a32e', 5)}${gold}<rect y="${y - 10}" width="720" height="16" fill="url(#gold)"/>${times(24, (i) => disc(15 + i * 30, y - 2, 12, 'url(#lamp)') + disc(15 + i * 30, y - 2, 5.5, '#fffbe0'))}`;

/**
 * Moves the drawing down by 160, so scenery can be placed in page coordinates, where the visible
 * part runs from -160 to 1440.
 */
const tall = (svg: string): Recipe => ({ size: [720, 1600], svg: `<g transform="translate(0 160)">${svg}</g>` });
/** Before a round the hem belongs to the picture; while it runs the page lays its own strip there. */
const theatre = (look: Look, closed: boolean) => tall(field(look) + cloths(look) + (closed ? hem(140) : ''));

/** One popped corn around 0,0, about 60 across. */
export function popcorn(toffee = false): string {
  // Popped corn has either the toffee colours or the plain ones; the shape is the same.
  const [light, shade, edge] = toffee ? ['#ffcf70', '#f0902a', '#9a420a'] : ['#fffbe8', '#ffdf8e', '#c9781f'];
  const puffs = [[-13, -9, 14], [10, -13, 15], [18, 5, 12], [2, 14, 14], [-16, 9, 12]];
  // The dark discs, 3 larger than the puffs, are all painted first, so the outline runs around the
  // whole corn and not between the puffs. The light discs sit a little up and to the left, which
  // leaves shade at the lower right.
  return `${puffs.map(([x, y, r]) => disc(x, y, r + 3, edge)).join('')}${puffs.map(([x, y, r]) => disc(x, y, r, shade) + disc(x - 2, y - 3, +(r * 0.78).toFixed(1), light)).join('')}<path d="M-6 2q6 -8 13 -1q-3 9 -13 1z" fill="${edge}" opacity="0.75"/>`;
}

/** The barrel, upright, 130 × 240; it turns about the middle of its foot. */
function barrel(golden: boolean): Recipe {
  const shape = 'M-50 20Q-54 -50 -40 -120L-56 -150H56L40 -120Q54 -50 50 20Q0 56 -50 20Z';
  const [ground, stripe] = golden ? ['#ffd24d', '#8f5be0'] : ['#fff8e8', '#f0324f'];
  // The corn is painted before the barrel, whose body hides the lower part of it. Turning each by
  // four times its x, here -120, 104 and -12 degrees, makes one drawing look like three.
  const corn = [[-30, -156, 0.9], [26, -158, 0.85], [-3, -166, 1]].map(([x, y, s]) => at(x, y, popcorn(golden), `rotate(${x * 4}) scale(${s})`)).join('');
  // Position, half the width, height: the first ring is 116 wide and sits on the muzzle at -150.
  const rings = [[-150, 58, 16], [-122, 43, 11], [-32, 51, 13]].map(([y, w, h]) => `<rect x="${-w}" y="${y - 3}" width="${2 * w}" height="${h}" rx="${h / 2}" fill="url(#gold)" stroke="#b8560a" stroke-width="2"/>`).join('');
  // The origin is moved to 65, 202, the point that the barrel turns about. Stripes and shading are
  // plain rectangles wider than the body, so the clip has to cut them to its shape; the rings come
  // after it and may stand out at the sides.
  return { size: [130, 240], svg: at(65, 202, `${gold}${tube}${corn}<clipPath id="barrel"><path d="${shape}"/></clipPath><g clip-path="url(#barrel)"><rect x="-60" y="-160" width="120" height="230" fill="${ground}"/>${[[-70, 42], [-10, 20], [28, 42]].map(([x, w]) => `<rect x="${x}" y="-160" width="${w}" height="230" fill="${stripe}"/>`).join('')}<rect x="-60" y="-160" width="120" height="230" fill="url(#tube)"/></g>${rings}${star(0, -74, 19, golden ? '#fffbe0' : color.gold)}`), room: [4, 4, 4, 4] };
}
/** What the barrel turns on, 264 × 116; the barrel sinks behind it. */
function carriage(golden: boolean): Recipe {
  // The wheels reach 92 + 37 = 129 from the middle, just inside half the width of 132.
  const wheels = [-92, 92].map((x) => `${disc(x, 46, 37, '#7a3b00')}${disc(x, 44, 35, 'url(#gold)')}${disc(x, 44, 23, color.cream)}${times(4, (i) => line(`M${x} 44L${around(x, 44, 21, i * 90 + 23)}`, '#ee8418', 6))}${disc(x, 44, 9, 'url(#gold)', ' stroke="#b8560a" stroke-width="2"')}`).join('');
  return { size: [264, 116], svg: at(132, 24, `${gold}<ellipse cy="74" rx="128" ry="16" fill="#1d0a4a" opacity="0.4"/><path d="M-104 82Q-104 -18 0 -18T104 82Z" fill="${golden ? '#7a3fe0' : '#e0386a'}" stroke="#ffd86b" stroke-width="6"/><path d="M-84 70Q-80 4 0 0Q-50 20 -56 70Z" fill="#ffffff" opacity="0.22"/>${wheels}${disc(0, 26, 27, 'url(#gold)', ' stroke="#b8560a" stroke-width="3"')}${star(0, 27, 13, '#fff8d8')}`), room: [2, 4, 2, 4] };
}

/** The target that carries a prize, 130 × 190, with its ring above and a pennant that trails to the right. */
function target(golden: boolean): Recipe {
  const [rim, light, band, heart] = golden ? ['#f2a93b', '#fff8ea', '#8f5be0', '#fff8ea'] : ['#e0386a', '#fff8ea', '#ff7d9c', '#fff8ea'];
  // From large to small, since each disc covers the middle of the one before. The first lies 4
  // lower and shows as a thick lower rim. Numbers and colours share a list, so both are converted
  // back to the type that disc is given.
  const rings = [[59, '#7a1238'], [57, color.gold], [52, rim], [43, light], [34, band], [25, heart]].map(([r, paint], i) => disc(60, i ? 124 : 128, +r, String(paint))).join('');
  // The target is centred at 60 and not at 65, which leaves room on the right for the pennant that
  // reaches 126.
  return { size: [130, 190], svg: `${line('M60 18L26 84M60 18L94 84', '#fff4dc', 5)}<path d="M92 52l34 -7l-8 13l12 10l-32 2z" fill="${color.gold}" stroke="#d9781a" stroke-width="2" stroke-linejoin="round"/>${disc(60, 10, 8, 'none', ' stroke="#d9781a" stroke-width="8"')}${disc(60, 10, 8, 'none', ' stroke="#ffd86b" stroke-width="5"')}${rings}<path d="M20 108A46 46 0 0 1 60 76" fill="none" stroke="#ffffff" stroke-width="6" stroke-linecap="round" opacity="0.5"/>`, room: [4, 4, 4, 4] };
}
/** A rope that falls by 60 over its length. */
function rope(golden: boolean): Recipe {
  const d = 'M0 8L810 66';
  const [dark, light] = golden ? ['#e08a1c', '#fff0a8'] : ['#c07a3e', '#ffd9a0'];
  // Light dashes over a wider dark line give the twist of the rope; the shadow runs 5 below.
  return { size: [810, 74], svg: `<path d="M0 13L810 71" stroke="#1d0a4a" stroke-width="8" opacity="0.28"/><path d="${d}" stroke="${dark}" stroke-width="11"/><path d="${d}" stroke="${light}" stroke-width="7" stroke-dasharray="9 7"/>` };
}

/** A bucket of popcorn, 270 × 300, on its foot. */
function bucket(): Recipe {
  const cup = 'M-110 -170L-78 -8Q0 18 78 -8L110 -170Z';
  // Place and scale of each corn, measured from the bucket's foot; the lower ones dip behind the
  // front.
  const heap = [[-84, -186, 0.95], [-46, -206, 1.05], [4, -214, 1.1], [52, -204, 1.05], [88, -184, 0.95], [-30, -236, 0.9], [26, -240, 0.92], [-62, -176, 1.1], [70, -168, 0.9], [-14, -184, 1.15], [36, -180, 1.1]];
  // Steps of 47 degrees give each of the eleven corns a turn of its own.
  const corn = heap.map(([x, y, s], i) => at(x, y, popcorn(), `rotate(${i * 47}) scale(${s})`)).join('');
  // The stripes narrow with the cup: the one at 96 is 24 wide above, and 18 wide around 69 at the
  // foot.
  const stripes = [-96, -48, 0, 48, 96].map((x) => path(`M${x - 12} -176H${x + 12}L${x * 0.72 + 9} 20H${x * 0.72 - 9}Z`, '#f0324f')).join('');
  const front = `<clipPath id="cup"><path d="${cup}"/></clipPath><g clip-path="url(#cup)"><rect x="-120" y="-180" width="240" height="200" fill="#fff8e8"/>${stripes}<rect x="-120" y="-180" width="240" height="200" fill="url(#tube)"/></g>`;
  // Inside this function the name hides the imported badge.
  const badge = `${disc(0, -80, 44, 'url(#gold)', ' stroke="#b8560a" stroke-width="3"')}${star(0, -79, 28, '#fff8d8')}`;
  const rim = '<path d="M-113 -172Q0 -140 113 -172" stroke="url(#gold)" stroke-width="14" fill="none" stroke-linecap="round"/>';
  // The corn goes first, then the front over its lower half, and the rim over the line where they
  // meet.
  return { size: [270, 300], svg: `${gold}${tube}${at(135, 282, `<ellipse cy="2" rx="112" ry="14" fill="#1d0a4a" opacity="0.4"/>${corn}${front}${rim}${badge}`)}` };
}

/** What a popped corn leaves behind: it begins at the middle of the upper edge. */
const trail = (toffee: boolean): Recipe => ({
  size: [52, 150], svg: times(9, (i) => disc(26, 24 + i * 14, 23 - i * 2.2, toffee ? '#ffb648' : '#fff3c4', ` opacity="${+(0.36 - i * 0.036).toFixed(3)}"`)),
});
/**
 * Enlarged by 1.08, a corn of about 60 nearly fills the 72 and still keeps a margin for its
 * outline.
 */
const shot = (toffee: boolean): Recipe => ({ size: [72, 72], svg: at(36, 36, popcorn(toffee), 'scale(1.08)') });
/**
 * Drawings are made for a field of 100 and scaled to the size asked for, so one sign serves at 100
 * and at 48.
 */
const prop = (svg: string, size: number): Recipe => ({ size: [size, size], svg: `<g transform="scale(${size / 100})">${svg}</g>`, room: [2, 2, 2, 2] });
/** The sign of the shotgun: three toffee corns at once. */
export const scatter = badge('orange', 'collision', 40) + [[34, 34], [66, 34], [50, 64]].map(([x, y]) => at(x, y, popcorn(true), 'scale(0.55)')).join('');

/** Ice around a prize, and over the whole field: paler towards its middle. */
const ice = (w: number, h: number): Recipe => ({
  size: [w, h],
  svg: `${gradient('ice', [[0, '#e8fbff', 0.85], [0.5, '#a8e6ff', 0.4], [1, '#6fc4f5', 0.8]])}<path d="M${w * 0.2} 2H${w * 0.8}L${w - 2} ${h * 0.16}V${h * 0.84}L${w * 0.8} ${h - 2}H${w * 0.2}L2 ${h * 0.84}V${h * 0.16}Z" fill="url(#ice)" stroke="#ffffff" stroke-width="3" stroke-opacity="0.9"/><path d="M${w * 0.24} ${h * 0.2}L${w * 0.5} ${h * 0.1}M${w * 0.16} ${h * 0.36}L${w * 0.36} ${h * 0.27}" stroke="#ffffff" stroke-width="5" stroke-linecap="round" opacity="0.8"/>`,
});
/**
 * Keeps the proportions of a 720 × 1280 page at a quarter of its size. The radius of 0.72 ends
 * just beyond the corners, which lie 0.707 from the middle, so they are almost white.
 */
const frost: Recipe = {
  size: [180, 320],
  svg: `<radialGradient id="frost" cx="0.5" cy="0.5" r="0.72"><stop offset="0.5" stop-color="#bfefff" stop-opacity="0.12"/><stop offset="0.8" stop-color="#c9f2ff" stop-opacity="0.5"/><stop offset="1" stop-color="#ffffff" stop-opacity="0.95"/></radialGradient><rect width="180" height="320" fill="url(#frost)"/>`,
};
/** What bursts behind a hit that counts more. */
const spikes = (r: number, inner: number, fill: string, edge: string) => {
  // Every 15 degrees the radius changes between r and inner, which makes 12 spikes around 90, 70.
  // The space within each point becomes a comma, so that spaces separate the points only.
  const points = Array.from({ length: 24 }, (_, i) => around(90, 70, i % 2 ? inner : r, i * 15)).map((point) => point.toString().replace(' ', ',')).join(' ');
  return `<polygon points="${points}" fill="${fill}" stroke="${edge}" stroke-width="4" stroke-linejoin="round"/>`;
};
/**
 * Flattened about its own middle: the outer spikes of 84 come down to about 66 and fit into the
 * half height of 70.
 */
const crit: Recipe = { size: [180, 140], svg: `<g transform="translate(90 70) scale(1 0.78) translate(-90 -70)">${spikes(84, 60, '#e5383b', '#7a1238')}${spikes(66, 48, '#ff9d2e', '#ffd86b')}</g>`, room: [4, 4, 4, 4] };
/** A film's leader counts the last seconds. */
const leader: Recipe = { size: [150, 150], svg: `${gold}${disc(75, 75, 73, 'url(#gold)')}${disc(75, 75, 65, '#f3ecd8')}<path d="M75 10V140M10 75H140" stroke="#4a3a5a" stroke-width="4"/>${disc(75, 75, 52, 'none', ' stroke="#4a3a5a" stroke-width="4"')}${disc(75, 75, 42, 'none', ' stroke="#4a3a5a" stroke-width="3"')}<path d="M75 75V10A65 65 0 0 1 140 75Z" fill="#4a3a5a" opacity="0.18"/>` };

/**
 * The first and third backgrounds share one look, the second and fourth the other; the later pair
 * has the hem painted in. The separate strip brings lamp along, because hem uses that gradient
 * without defining it.
 */
const files: Record<string, Recipe> = {
  'ice.png': ice(124, 140), 'frost.png': frost, 'crit.png': crit, 'leader.png': leader,
  'tu_di1.jpg': theatre(looks[0], false), 'tu_di2.jpg': theatre(looks[1], false), 'tu_di3.jpg': theatre(looks[0], true), 'tu_di4.jpg': theatre(looks[1], true),
  'tu_di4.png': { size: [720, 66], svg: lamp + hem(10), room: [4, 0, 4, 0] },
  'tu_di2_1.png': target(false), 'tu_di2_2.png': target(true),
  'tu_pao1.png': barrel(true), 'tu_pao2.png': carriage(true), 'tu_pao3.png': barrel(false), 'tu_pao4.png': carriage(false),
  'tu_shengzi.png': rope(false), 'tu_shengzi2.png': rope(true),
  'zidan_1.png': shot(false), 'zidan_2.png': shot(true), 'trail_1.png': trail(false), 'trail_2.png': trail(true), 'bucket.png': bucket(),
  'tu_daoju1.png': prop(badge('blue', 'snowflake', 66), 100), 'tu_daoju2.png': prop(scatter, 100), 'item_1.png': prop(badge('blue', 'snowflake', 66), 48), 'item_2.png': prop(scatter, 48),
};

/**
 * Adds the folder to each name; the short names above are for this table alone.
 */
export const pictures: Recipes = Object.fromEntries(Object.entries(files).map(([name, recipe]) => [`ui/youxizhongxin/${name}`, recipe]));
