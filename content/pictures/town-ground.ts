/*
 * Builds the town's surroundings as strings of SVG for a given hour. The distance is drawn
 * straight in screen numbers, while the land and what stands on it are given as ground spots that
 * onScreen hangs on ORIGIN. SVG paints later elements over earlier ones, so order stands in for
 * depth throughout: the distance belongs beneath the land and the land beneath the trees, and
 * grown sorts its own things by their spots. The rays use the fill town-ray by its id, which must
 * be defined in the same document.
 */
import { at, box, glow, gold, type Hour, lineTo, many, r, rand, shape, type Spot, star } from './town-draw';
import { fountain, lamp, type Leaf, tree } from './town-green';

/** How far the pictures of the town reach beyond a screen of 720 × 1280, above and below. */
export const BEYOND = 160;
/** Where the middle of the award hall's ground lies on the screen; the whole world hangs on it. */
const ORIGIN: [number, number] = [362, 492];
/** A point of the world on the screen. */
export const onScreen = (spot: Spot): [number, number] => { const [x, y] = at(spot); return [r(ORIGIN[0] + x), r(ORIGIN[1] + y)]; };
/**
 * Moves a drawing to its spot, so the drawing itself can be made around 0,0 without knowing where
 * it stands.
 */
export const on = (spot: Spot, inner: string) => `<g transform="translate(${onScreen(spot).join(' ')})">${inner}</g>`;

/**
 * Screen height where sky and sea meet. Towers, hills and rays stand on it too, so they move
 * together when it changes.
 */
const HORIZON = 452;

type Tower = [x: number, width: number, height: number, top: 'flat' | 'gable' | 'round'];
/**
 * The silhouette starts at the left foot, climbs to height h, follows the chosen top and drops
 * back to the horizon. The stroke has the fill's colour and only rounds and thickens the edges.
 */
const towers = (list: Tower[], colour: string, window: string, opacity: number) =>
  list.map(([x, w, h, top], i) => {
    // A gable rises 26 above h and a round top half the width above it, so h is the full height of
    // flat towers alone.
    const head = top === 'gable' ? `L${x + w / 2} ${HORIZON - h - 26}L${x + w} ${HORIZON - h}` : top === 'round' ? `A${w / 2} ${w / 2} 0 0 1 ${x + w} ${HORIZON - h}` : `H${x + w}`;
    const across = Math.floor(w / 14);
    // Windows are counted in one run: a is the row, b the column. The first far tower, 30 wide and
    // 118 high, has 2 columns and 6 rows, so 12 places. A remainder of 0 leaves a place empty; as
    // b * 3 is divisible by 3, whole rows stay dark, rows 0 and 3 in that tower. The index i
    // shifts the pattern from one tower to the next.
    return `<path d="M${x} ${HORIZON}V${HORIZON - h}${head}V${HORIZON}Z" fill="${colour}" stroke="${colour}" stroke-width="4" stroke-linejoin="round"/>${many(Math.floor(h / 18) * across, (n) => { const a = Math.floor(n / across), b = n % across; return (a * 5 + b * 3 + i) % 3 ? `<rect x="${x + 5 + b * 14}" y="${HORIZON - h + 8 + a * 18}" width="6" height="9" rx="1.5" fill="${window}" opacity="${opacity}"/>` : ''; })}`;
  }).join('');
/**
 * The spot x, y is the middle of the left puff, not of the cloud, which reaches from -22 to 82
 * before scaling. The bar gives the puffs a flat underside.
 */
const cloud = (x: number, y: number, s: number, o: number, c = '#ffffff') => `<g transform="translate(${x} ${y}) scale(${s})" opacity="${o}" fill="${c}"><circle r="22"/><circle cx="28" cy="-10" r="28"/><circle cx="60" cy="-2" r="22"/><rect x="-22" y="-2" width="104" height="24" rx="12"/></g>`;
const wave = (x: number, y: number, w: number, c: string, o: number) => `<path d="M${x} ${y}h${w}" stroke="${c}" stroke-width="3" stroke-linecap="round" opacity="${o}"/>`;

/**
 * Both rows leave the middle of the screen open, here from 208 to 498 and in the near row from 240
 * to 470, so the sun or moon around x 362 stays in view.
 */
const far: Tower[] = [[36, 30, 118, 'round'], [84, 26, 96, 'flat'], [132, 36, 122, 'gable'], [180, 28, 84, 'round'], [498, 30, 96, 'round'], [546, 28, 116, 'flat'], [598, 34, 150, 'gable'], [648, 30, 118, 'round'], [690, 30, 138, 'flat']];
const near: Tower[] = [[8, 44, 88, 'flat'], [58, 34, 128, 'gable'], [98, 50, 74, 'round'], [156, 32, 104, 'flat'], [196, 44, 60, 'flat'], [470, 42, 66, 'round'], [520, 34, 112, 'gable'], [560, 52, 82, 'flat'], [620, 38, 132, 'flat'], [664, 48, 94, 'round']];

/** Sky, bay and far town. */
export function distance({ night }: Hour): string {
  const [sky, sea] = night ? [['#170d44', '#2b1868', '#5c33a6', '#cb66b4', '#ffb38c'], ['#f29ab0', '#9458c4', '#3b2a8f']] : [['#2f86f2', '#4aa6ff', '#8bceff', '#d3efff', '#fff2d6'], ['#bff0ff', '#6fd3f5', '#2ea5e6']];
  // Here at is a list of stops that hides the imported function of that name. It needs one entry
  // for each colour: five for the sky, three for the sea.
  const run = (id: string, colours: string[], at: number[]) => `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${colours.map((c, i) => `<stop offset="${at[i]}" stop-color="${c}"/>`).join('')}</linearGradient>`;
  // Ids count for a whole document, so the hour in the gradient's name lets a day and a night
  // picture stand side by side.
  const hour = night ? 'night' : 'day';
  // The plus signs bind before the question mark: night gets small stars and five sparkles, day
  // gets three clouds. The places come from rand with the index, and the offset of 200 gives y
  // another input than x. Should rand run from 0 to 1, the power 1.3 crowds the stars towards the
  // top.
  const heaven = night
    ? many(150, (i) => `<circle cx="${r(rand(i) * 720)}" cy="${r(rand(i + 200) ** 1.3 * 520 - BEYOND)}" r="${r(0.9 + (i % 4) * 0.55)}" fill="#fff" opacity="${r(0.35 + (i % 5) * 0.13)}"/>`) +
      [[92, -76], [628, 30], [566, -108], [238, 44], [44, 118]].map(([x, y]) => `<path d="M${x} ${y - 9}Q${x} ${y} ${x + 9} ${y}Q${x} ${y} ${x} ${y + 9}Q${x} ${y} ${x - 9} ${y}Q${x} ${y} ${x} ${y - 9}Z" fill="#fff6d2"/>`).join('')
    : cloud(90, -70, 1.1, 0.9) + cloud(560, -20, 0.8, 0.85) + cloud(300, 70, 0.7, 0.7);
  const disc = night
    ? glow(362, 372, 190, 'warm', 0.6) + '<circle cx="362" cy="372" r="88" fill="#fff0c4"/><g fill="#f4d9a0"><circle cx="335" cy="345" r="13" opacity=".6"/><circle cx="395" cy="330" r="8" opacity=".6"/><circle cx="322" cy="392" r="9" opacity=".5"/></g>'
    : glow(362, 372, 200, 'warm', 0.8) + '<circle cx="362" cy="372" r="88" fill="#fff7d8"/>';
  // Each beam is a triangle with its tip at 0,0, so the rotation swings it about its foot on the
  // horizon.
  const rays = night ? [[210, -24], [300, -9], [424, 10], [520, 25]].map(([x, a]) => `<path d="M0 0L-52 -560H52Z" fill="url(#town-ray)" opacity=".5" transform="translate(${x} ${HORIZON}) rotate(${a})"/>`).join('') : '';
  // Painted from back to front: sky, stars or high clouds, disc, lower clouds, rays, hills, far
  // towers, near towers, sea. The sky starts at -BEYOND and is taller by the same amount, so it
  // still ends at the horizon. At night two waves in three are golden, as i % 3 is 0 for the
  // third.
  return (
    `<defs>${run(`town-sky-${hour}`, sky, [0, 0.2, 0.54, 0.86, 1])}${run(`town-sea-${hour}`, sea, [0, 0.25, 1])}</defs><rect y="${-BEYOND}" width="720" height="${HORIZON + BEYOND}" fill="url(#town-sky-${hour})"/>` + heaven + disc +
    (night ? cloud(96, 330, 0.9, 0.2, '#ffb8e0') + cloud(520, 316, 1.1, 0.22, '#ffb8e0') : cloud(150, 262, 0.9, 0.95) + cloud(500, 300, 1.15, 0.9) + cloud(40, 360, 0.8, 0.75) + cloud(610, 130, 0.9, 0.8)) + rays +
    `<path d="M0 ${HORIZON}V400Q90 352 190 392T380 396T560 380T720 398V${HORIZON}Z" fill="${night ? '#5b3aa8' : '#9fdcc0'}" opacity=".85"/><g opacity=".8">${towers(far, night ? '#7a46b4' : '#c6d3fb', '#ffffff', night ? 0.35 : 0.5)}</g>` + towers(near, night ? '#4b2f96' : '#a9b9f2', night ? '#ffdf8e' : '#ffffff', night ? 0.8 : 0.5) +
    `<rect y="${HORIZON}" width="720" height="260" fill="url(#town-sea-${hour})"/>` + many(38, (i) => wave(r(rand(i + 11) * 700), r(HORIZON + 12 + rand(i + 70) * 230), 18 + (i % 4) * 12, night && i % 3 ? '#ffdf8e' : '#ffffff', night ? 0.4 : 0.6))
  );
}

/** Streets lie at x or y 130 and 350; before them a park, and behind the last trees a place where films are shown under the sky. */
export function land(t: Hour): string {
  const F = 1500, edge = -72, lanes = [130, 350];
  const flat = (x: number, y: number, X: number, Y: number, c: string) => shape([[x, y], [X, y], [X, Y], [x, Y]], c);
  const pick = (bright: string, dark: string) => (t.night ? dark : bright);
  const grass = pick('#8ddb7c', '#3f8f8a');
  // Gives every lane two bands, one along each axis. The wide pavements are laid for both lanes
  // before the narrower roadways; street by street, the pavement of one would cut across the road
  // of another.
  const strip = (half: number, c: string) => lanes.map((l) => flat(l - half, edge, l + half, F, c) + flat(edge, l - half, F, l + half, c)).join('');
  // Dashes are 11 long and start 24 apart. One is dropped when its middle, about s + 6, is less
  // than 34 from a lane, which keeps the crossings free: around 130 the dashes at 104, 128 and 152
  // go, while 80 and 176 stay.
  const dashes = lanes.map((l) => many(62, (i) => { const s = edge + 8 + i * 24; return lanes.some((m) => Math.abs(m - s - 6) < 34) ? '' : lineTo([[l, s], [l, s + 11]], t.of('#fff3c4'), 2.6) + lineTo([[s, l], [s + 11, l]], t.of('#fff3c4'), 2.6); })).join('');
  const stripe = (a: Spot, b: Spot) => lineTo([a, b], '#fff', 3, 'opacity=".75"');
  // Four crossings with four sides of six stripes. The stripes lie between 23 and 32 from the
  // middle, just outside the roadway's half width of 21 and within the pavement's 32.
  const crossings = lanes.flatMap((l) => lanes.flatMap((m) => [-15, -9, -3, 3, 9, 15].map((d) => stripe([l + d, m - 32], [l + d, m - 23]) + stripe([l + d, m + 23], [l + d, m + 32]) + stripe([l - 32, m + d], [l - 23, m + d]) + stripe([l + 23, m + d], [l + 32, m + d])))).join('');
  // Tufts more than 380 to either side of the ground's middle are left out, since they would fall
  // outside the 720 wide screen. Those that land on a path or street are simply painted over
  // later.
  const tufts = many(420, (i) => { const [x, y] = at([rand(i) * 1060 - 66, rand(i + 300) * 1060 - 66]); return Math.abs(x) > 380 ? '' : `<path d="M${x - 5} ${y}q2 -7 4 -1q3 -9 5 0q3 -6 4 1z" fill="${pick('#6cc46a', '#5bb59c')}" opacity=".75"/>`; });
  const way = (points: Spot[]) => `<path d="M${points.map((p) => at(p).join(' ')).join('L')}" stroke="${t.of('#f3dfc0')}" stroke-width="22" fill="none" stroke-linejoin="round" stroke-linecap="round" opacity="${t.night ? 0.55 : 0.9}"/>`;
  const ways = way([[375, 520], [475, 520], [600, 640], [660, 760], [640, 830]]) + way([[600, 640], [760, 700], [1300, 720]]) + way([[520, 375], [520, 475], [600, 640]]);
  // The third number is a radius here, not a height, so it is taken off before the spot goes to
  // at. The ellipse is half as high as it is wide, to lie flat on the ground.
  const meadows = ([[560, 640, 120], [760, 620, 140], [640, 800, 130], [880, 800, 150]] as Spot[]).map(([x, y, q = 0]) => { const [a, b] = at([x, y]); return `<ellipse cx="${a}" cy="${b}" rx="${q}" ry="${q / 2}" fill="${pick('#a6ea8c', '#4da596')}" opacity=".6"/>`; }).join('');
  return on([0, 0],
    shape([[edge - 9, edge - 9, -6], [F, edge - 9, -6], [F, F], [edge - 9, F, -6]], t.night ? '#ffd0c0' : '#ffffff', 'opacity=".55"') + flat(edge - 5, edge - 5, F, F, t.of('#ffe3b0')) + flat(edge, edge, F, F, grass) + meadows + tufts + ways +
    strip(32, pick('#f3e6f6', '#8a74cc')) + strip(21, pick('#8a90b8', '#4a4191')) + dashes + crossings);
}

/** A pond with lilies and two ducks. */
function pond(t: Hour): string {
  // The scale s works on the width only. A negative one turns the duck round: 1 looks left, while
  // -0.8 looks right and is a little narrower.
  const water = t.night ? ['#4a3ba8', '#5a8fe0'] : ['#5fcdf0', '#9be6fb'], duck = (x: number, y: number, s: number) => `<g transform="translate(${x} ${y}) scale(${s} 1)"><path d="M-12 0Q-10 9 2 9T14 -2Q6 2 2 -3Q-6 -4 -12 0Z" fill="#fff8e0"/><circle cx="-9" cy="-7" r="6" fill="#fff8e0"/><path d="M-14 -7l-7 2l7 2z" fill="#ff9d2e"/><circle cx="-10.500" cy="-8.500" r="1.300" fill="#2a1a3a"/></g>`;
  return `<ellipse rx="104" ry="50" fill="${t.of('#f6e3c8')}"/><ellipse rx="95" ry="44" fill="${water[0]}"/><ellipse cx="-8" cy="-5" rx="80" ry="33" fill="${water[1]}" opacity=".6"/>${[[-50, 14], [44, 20], [62, -8]].map(([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="12" ry="6" fill="${t.of('#4fbf6a')}"/><circle cx="${x}" cy="${y - 4}" r="4.500" fill="${t.of('#ff9ac4', 0.2)}"/>`).join('')}${duck(-10, -6, 1)}${duck(26, 4, -0.8)}`;
}
/** Films under the sky: a screen on the lawn, blankets before it. */
function openAir(t: Hour): string {
  const screen = `<rect width="150" height="84" rx="5" fill="${gold}"/><rect x="5" y="5" width="140" height="74" rx="3" fill="#5a35c0"/><circle cx="104" cy="34" r="20" fill="#ffe9a0"/><path d="M5 66Q40 44 76 62T145 54V79H5Z" fill="#2a1a66"/><path d="M48 62C22 44 26 24 40 26Q46 27 48 34Q50 27 56 26C70 24 74 44 48 62Z" fill="#ff6f9c"/>`;
  const places: [number, number, string][] = [[-46, 70, '#ff6f8f'], [4, 66, '#ffc83d'], [48, 76, '#5ad1ff'], [-20, 112, '#b98cff'], [30, 116, '#7be08a'], [74, 112, '#ff9d5c']];
  // Two people sit on each blanket, at -6 and 7 from its middle; the sign of d picks their
  // colours.
  const blanket = ([x, y, c]: [number, number, string]) => shape([[x - 15, y - 12], [x + 15, y - 12], [x + 15, y + 12], [x - 15, y + 12]], t.of(c)) + [-6, 7].map((d) => { const [a, b] = at([x + d, y]); return `<circle cx="${a}" cy="${b - 9}" r="5.500" fill="${t.of(d > 0 ? '#ffd2b0' : '#a8704a')}"/><path d="M${a - 6} ${b + 1}a6 7 0 0 1 12 0z" fill="${t.of(d > 0 ? '#6a4be0' : '#f0436a')}"/><path d="M${a - 5.5} ${b - 10}a5.500 5.500 0 0 1 11 0z" fill="${t.of('#3a2030')}"/>`; }).join('');
  // The posts end at height 34 and the screen begins at 26, so the screen, painted after them,
  // hides their tops. The night glow also comes before it and shines from behind.
  return box(t, [-66, 0], [7, 7, 34], '#6b4bb0') + box(t, [66, 0], [7, 7, 34], '#6b4bb0') + (t.night ? glow(...at([0, 20, 70]), 130, 'warm', 0.6) : '') + box(t, [0, 0, 26], [150, 9, 84], '#7a4bc4', { left: screen, lit: true }) + places.map(blanket).join('') + star(...at([0, 0, 126]), 13);
}

/**
 * The size reaches trees only; the small places are drawn without it.
 */
type Growth = [x: number, y: number, what: Leaf | 'fountain' | 'pond' | 'openAir' | 'lamp', size?: number];
/** Trees and small places, only where no building stands before them. */
const park: Growth[] = [
  [-50, 84, 'pink', 0.9], [-58, 20, 'green', 0.8], [84, -50, 'green', 0.9], [20, -58, 'pink', 0.8], [-48, 182, 'green'], [-30, 250, 'pink', 0.95], [-52, 300, 'green', 1.1], [182, -48, 'pink'], [250, -30, 'green', 0.95], [300, -52, 'green', 1.1], [290, -8, 'pink', 0.8],
  [306, 176, 'green', 0.8], [176, 306, 'green', 0.8], [30, 400, 'green', 1.05], [60, 440, 'pink', 1.1], [90, 500, 'green', 1.1], [400, 30, 'green', 1.05], [440, 60, 'pink', 1.1], [500, 90, 'green', 1.1],
  [180, 540, 'pink', 1.1], [230, 560, 'green', 1.1], [300, 545, 'green'], [540, 180, 'pink', 1.1], [560, 230, 'green', 1.1], [545, 300, 'green'], [394, 470, 'pink', 0.9], [470, 394, 'lime', 0.9], [475, 475, 'fountain'],
  [392, 560, 'green', 1.1], [560, 392, 'pink', 1.1], [350, 640, 'lime', 1.2], [640, 350, 'green', 1.2], [250, 680, 'pink', 1.2], [680, 250, 'green', 1.2], [720, 330, 'pink', 1.2], [300, 740, 'green', 1.2],
  [690, 650, 'openAir'], [480, 650, 'green', 1.1], [430, 690, 'pink', 1.2], [560, 620, 'green', 1.1], [700, 470, 'green', 1.2], [740, 540, 'pink', 1.2], [800, 480, 'lime', 1.2],
  [590, 860, 'pond'], [480, 830, 'green', 1.2], [470, 900, 'pink', 1.3], [820, 640, 'pink', 1.3], [860, 600, 'green', 1.3], [850, 720, 'lime', 1.2], [760, 860, 'green', 1.3], [700, 880, 'pink', 1.3], [900, 800, 'pink', 1.3], [760, 940, 'green', 1.3], [880, 920, 'green', 1.3], [960, 700, 'green', 1.3], [640, 1000, 'lime', 1.3], [980, 860, 'lime', 1.3],
];
/** Lamps stand at the crossings and along the ways of the park. */
const lamps: Spot[] = [[176, 176], [94, 94], [306, 306], [78, 396], [396, 78], [384, 440], [440, 384], [440, 590], [590, 440], [570, 700], [700, 560], [730, 830], [860, 660], [930, 760]];
/** Their lights on the screen. */
export const lampLights = lamps.map((spot) => { const [x, y] = onScreen(spot); return [x, y - 48] as const; });
/**
 * The keys must match the names in Growth that are not leaves, because grown looks them up to tell
 * a place from a tree.
 */
const places = { fountain, pond, openAir, lamp };
/**
 * Lamps join the park before sorting, so trees can stand in front of them and behind them. A
 * larger x + y is nearer the viewer and is painted later: the tree at 182, -48 counts 134 and the
 * fountain 950. The spread makes a new array, which leaves park in its written order.
 */
export const grown = (t: Hour) =>
  [...park, ...lamps.map(([x, y]): Growth => [x, y, 'lamp'])]
    .sort((a, b) => a[0] + a[1] - b[0] - b[1])
    .map(([x, y, what, s]) => on([x, y], what in places ? places[what as keyof typeof places](t) : tree(t, 0, 0, s, what as Leaf)))
    .join('');
