/*
 * Draws rooms as layered SVG, from small helpers for furniture and people up to whole recipes. A
 * caller composes pieces with thing, shelf, board, counter and the like, then hands them to room,
 * which adds walls, light, floor and lamp around them in the chosen look; showroom builds a
 * display of its own instead. Everything shares one coordinate field of W × H with the floor
 * starting at FLOOR. Nothing is sorted by depth: what comes later in a string covers what came
 * before.
 */
import { still } from '../figures/still';
import type { Person } from '../people';
import { STARS } from '../stars';
import type { Recipe } from './recipe';
import { color, disc, glow, icon, line, mix, path, put, run, starPath, times } from './shapes';

// Pieces of rooms, 340 × 250, with whoever works there.

export const W = 340, H = 250, FLOOR = 196;
/**
 * The id must be one that STARS holds, as the ! checks nothing at run time.
 */
export const star = (id: number) => STARS.find((one) => one.id === id)!;
/** Somebody in the room, their feet at x, y. */
export const at = (who: Person, x: number, y: number, action = 'stand', share = 0, size = 0.41) => put(x, y, still(who, action, share), { scale: size });
/**
 * x is the middle and foot the line it stands on. The lowest 6% of the icon's square hangs below
 * that line: with s 100 and foot 180 it spans 86 to 186.
 */
export const thing = (what: string, s: number, x: number, foot: number) => icon(what, s, x - s / 2, foot - s * 0.94);
/**
 * x, y, w and h measure the inner field; the edge reaches 5 beyond it on each side. inner is drawn
 * in room coordinates and is not clipped, so it has to keep within the field itself.
 */
export const board = (x: number, y: number, w: number, h: number, fill: string, edge: string, inner = '') => `<rect x="${x - 3}" y="${y + 2}" width="${w + 10}" height="${h + 10}" rx="10" fill="#12042e" opacity="0.18"/><rect x="${x - 5}" y="${y - 5}" width="${w + 10}" height="${h + 10}" rx="10" fill="${edge}"/><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="6" fill="${fill}"/>${inner}`;
/**
 * Each thing stands in the middle of an equal share of the width: three on a shelf of 90 stand at
 * 15, 45 and 75. The plank comes after them and covers the bit that hangs below y.
 */
export const shelf = (x: number, y: number, w: number, things: string[], s = 34) => things.map((what, i) => thing(what, s, x + (w * (i + 0.5)) / things.length, y)).join('') + `<rect x="${x}" y="${y}" width="${w}" height="8" rx="4" fill="#fff3dc"/><rect x="${x + 4}" y="${y + 8}" width="${w - 8}" height="4" fill="#12042e" opacity="0.15"/>`;
/**
 * The houses are 26 and 43 high in turn, because i * 17 % 34 alternates between 0 and 17. board
 * has no place for gradient definitions, so they are slipped in before its first rect, the only
 * one that replace touches.
 */
export const night = (x: number, y: number, w: number, h: number) => { const [defs, sky] = run(['#2b1868', '#8a46a8', '#f7a08a'], y, y + h); return board(x, y, w, h, sky, '#fff6ea', `${times(5, (i) => `<rect x="${x + 6 + i * ((w - 10) / 5)}" y="${y + h - 26 - ((i * 17) % 34)}" width="${(w - 10) / 5 - 5}" height="${26 + ((i * 17) % 34)}" fill="#4b2f96"/><rect x="${x + 11 + i * ((w - 10) / 5)}" y="${y + h - 18 - ((i * 17) % 34)}" width="6" height="8" fill="#ffdf8e"/>`)}${disc(x + w * 0.76, y + h * 0.26, 9, '#fff0c4')}${line(`M${x + w / 2} ${y}V${y + h}`, '#fff6ea', 5)}`).replace('<rect', `${defs}<rect`); };
/** A table that hides what stands behind it. */
export function counter(x: number, w: number, wood: string, things: [string, number, number][], { high = 64, mark = true, foot = mark ? H + 8 : 236 }: { high?: number; mark?: boolean; foot?: number } = {}): string {
  // With a star on it the front runs to 258, past the lower edge of the picture; without one it
  // ends at 236. The default of foot reads mark, so mark must stay before it in the parameter
  // list.
  const top = 236 - high, [defs, front] = run([wood, mix(wood, '#12042e', 0.28)], top, 236);
  // The third value of a thing is its middle in room coordinates, not an offset from the counter's
  // own x.
  return `<ellipse cx="${x + w / 2}" cy="${foot + 1}" rx="${w * 0.55}" ry="7" fill="#12042e" opacity="0.3"/>${defs}<rect x="${x + 6}" y="${top}" width="${w - 12}" height="${foot - top}" rx="5" fill="${front}"/><rect x="${x}" y="${top - 6}" width="${w}" height="13" rx="6" fill="${mix(wood, '#ffffff', 0.28)}"/>${mark ? path(starPath(x + w / 2, top + high / 2 + 4, 14), color.gold) : ''}${things.map(([what, s, left]) => thing(what, s, left, top - 4)).join('')}`;
}

/** How far a room has come: it begins with bricks and a bulb, and ends with a chandelier. */
export type Look = 'bare' | 'furnished' | 'golden';
type Colours = [wall: string, deep: string, floor: string];

const ink = '#2a0f52';
/** Where plaster has come off, and how many bricks of each row show. */
const patches: [x: number, y: number, rows: number[]][][] = [
  [[-8, 10, [3, 2, 2]], [268, 26, [3, 4, 3, 2]], [-12, 150, [2, 3, 2, 3]]],
  [[-10, 34, [2, 3, 2]], [290, 8, [3, 2, 1]], [262, 140, [3, 4, 4, 3]]],
  [[40, 6, [3, 4, 2]], [300, 60, [2, 2, 2, 1]], [-14, 128, [1, 2, 3, 3, 2]]],
];
/** Every colour has its own. */
function plaster([wall, deep]: Colours): string {
  const [defs, paper] = run([mix(wall, '#efe4d8', 0.5), mix(deep, '#c9b8b0', 0.55)], 0, FLOOR);
  // Bricks of 19 × 9 are set 21 and 11 apart, which leaves joints of 2. Odd rows shift by 10,
  // about half a brick, as in a real bond.
  const bricks = (x: number, y: number, rows: number[]) => rows.map((n, row) => times(n, (i) => `<rect x="${x + i * 21 + (row % 2) * 10}" y="${y + row * 11}" width="19" height="9" rx="2" fill="${['#d9825f', '#c96f52', '#e0936c'][(i + row * 2) % 3]}"/>`)).join('');
  // The last two hex digits of deep pick the patches, so a colour gets the same ones each time:
  // "#2f78ee" gives 238, and 238 % 3 = 1, the second set. deep must therefore end in two hex
  // digits.
  return `${defs}<rect width="${W}" height="${FLOOR}" fill="${paper}"/>${patches[parseInt(deep.slice(-2), 16) % 3].map((patch) => bricks(...patch)).join('')}${line('M236 0L228 22L238 38L230 58', '#7a5a6a', 2, ' opacity="0.45"')}`;
}
const paper = ([wall, deep]: Colours): string => { const [defs, fill] = run([wall, deep], 0, FLOOR); return `${defs}<rect width="${W}" height="${FLOOR}" fill="${fill}"/>${times(9, (i) => `<rect x="${i * 40 + 8}" width="16" height="${FLOOR}" fill="#ffffff" opacity="0.09"/>`)}`; };
/** Panels in golden frames under a golden ledge. */
function panels([wall, deep]: Colours): string {
  const [defs, fill] = run([mix(wall, deep, 0.5), mix(deep, ink, 0.3)], 0, FLOOR), [edgeDefs, edge] = run(['#fff0b0', color.goldDeep, '#d98f2a'], 0, FLOOR);
  // Three panels of 96 with gaps of 16 leave 10 free at either side. The 12 stars in each fall
  // into three columns and four rows.
  return `${defs}${edgeDefs}<rect width="${W}" height="${FLOOR}" fill="${mix(deep, ink, 0.42)}"/>${[10, 122, 234].map((x) => `<rect x="${x}" y="24" width="96" height="156" rx="7" fill="${fill}" stroke="${edge}" stroke-width="4"/>${times(12, (i) => path(starPath(x + 16 + (i % 3) * 32, 44 + Math.floor(i / 3) * 38, 5), color.gold, 0.3))}`).join('')}<rect width="${W}" height="14" fill="${edge}"/><rect y="14" width="${W}" height="4" fill="${ink}" opacity="0.3"/>`;
}
const walls = { bare: plaster, furnished: paper, golden: panels };

/** Boards, a clean floor, or a carpet with a golden hem. */
function ground(floor: string, look: Look, lamp: number): string {
  // A bare room has boards of a fixed colour and ignores the floor colour it is given.
  const [defs, fill] = run(look === 'bare' ? ['#a98a72', '#7a5c50'] : [floor, mix(floor, '#12042e', 0.3)], FLOOR, H);
  // The gold shape is 8 wider than the red one on each side at the top and 10 at the bottom; drawn
  // first, it shows only as a hem. At the bottom it reaches 140 to either side, so the whole
  // carpet fits only with lamp between 140 and 200.
  const more = {
    bare: line('M0 214H340M0 233H340M60 196L48 214M190 196L196 214M120 214L108 233M262 214L276 233M40 233L26 250M214 233L222 250', '#5f463e', 2, ' opacity="0.6"'),
    furnished: '',
    golden: path(`M${lamp - 96} ${FLOOR}H${lamp + 96}L${lamp + 140} ${H}H${lamp - 140}Z`, color.gold) + path(`M${lamp - 88} ${FLOOR}H${lamp + 88}L${lamp + 130} ${H}H${lamp - 130}Z`, '#b3204d'),
  }[look];
  const skirting = { bare: '', furnished: `<rect y="${FLOOR - 8}" width="${W}" height="9" fill="#ffffff" opacity="0.6"/>`, golden: `<rect y="${FLOOR - 9}" width="${W}" height="10" fill="${color.goldDeep}"/><rect y="${FLOOR - 9}" width="${W}" height="3" fill="#fff0b0"/>` }[look];
  // The skirting goes before the floor, which covers its last pixel and leaves no gap between
  // them.
  return `${defs}${skirting}<rect y="${FLOOR}" width="${W}" height="${H - FLOOR}" fill="${fill}"/>${more}<ellipse cx="${lamp}" cy="${FLOOR + 24}" rx="120" ry="18" fill="#fff3c9" opacity="0.22"/>`;
}

/**
 * Each lamp hangs from the upper edge, centred on x. Its light must sit near y 38, where room
 * starts the cone and centres the shine.
 */
const lamps: Record<Look, (x: number) => string> = {
  bare: (x) => line(`M${x} 0V22`, '#4a3a52', 3) + `<rect x="${x - 6}" y="20" width="12" height="9" rx="2" fill="#4a3a52"/>${disc(x, 37, 10, '#fff6c4')}`,
  furnished: (x) => `${line(`M${x} 0V20`, '#4a2a78', 4)}${path(`M${x - 24} 38L${x - 15} 18H${x + 15}L${x + 24} 38Z`, color.goldDeep)}<rect x="${x - 24}" y="36" width="48" height="5" rx="2" fill="#fffbe0"/>`,
  golden: (x) =>
    line(`M${x} 0V30`, color.goldDeep, 4) + line(`M${x - 46} 22Q${x - 40} 40 ${x} 36Q${x + 40} 40 ${x + 46} 22M${x - 24} 20Q${x - 20} 34 ${x} 34Q${x + 20} 34 ${x + 24} 20`, color.gold, 4) +
    [-46, -24, 0, 24, 46].map((off) => `<rect x="${x + off - 3.5}" y="${off ? 14 : 20}" width="7" height="9" rx="2" fill="#fffaf0"/><ellipse cx="${x + off}" cy="${off ? 9 : 15}" rx="4" ry="6" fill="#ffe37a"/>`).join('') +
    [-34, -17, 0, 17, 34].map((off) => path(`M${x + off} 38L${x + off + 4} 45L${x + off} 53L${x + off - 4} 45Z`, '#d8f4ff')).join(''),
};

/** Walls, a floor, a lamp, and everything that makes the room. */
export function room(colours: Colours, back: string, front = '', { lamp = 170, look = 'furnished' }: { lamp?: number; look?: Look } = {}): Recipe {
  // The cone runs out into deep, the wall's lower colour, so that it melts into the wall towards
  // the floor.
  const [, deep, floor] = colours, [coneDefs, cone] = run(['#fff6d0', deep], 40, FLOOR + 20), [shineDefs, shine] = glow(['#fffbe0/0.9', '#fff3c9/0'], lamp, 40, 70);
  // The chandelier is wide and goes behind the things at the back, while the smaller lamps hang
  // before them. front comes last and covers even the shine.
  return {
    size: [W, H],
    svg: `${coneDefs}${shineDefs}${walls[look](colours)}${path(`M${lamp - 22} 38H${lamp + 22}L${lamp + 110} ${FLOOR}H${lamp - 110}Z`, cone, look === 'golden' ? 0.26 : 0.34)}${ground(floor, look, lamp)}${disc(lamp, 38, 70, shine)}${look === 'golden' ? lamps[look](lamp) + back : back + lamps[look](lamp)}${front}`,
  };
}

/**
 * Height grows by as much as y shrinks, so all four bars stand on 132, with tops at 114, 102, 90
 * and 78.
 */
export const chart = board(26, 66, 92, 74, '#2f1a6e', '#fff6ea', times(4, (i) => `<rect x="${36 + i * 19}" y="${126 - i * 12 - 12}" width="13" height="${12 + i * 12 + 6}" rx="3" fill="${color.gold}"/>`) + line('M38 104L60 94L78 98L106 76', '#7bd88f', 4));

/** Things that shine in the dark: one on a box among tools at first, at last all on gold. */
export function showroom(wall: string, things: [string, number][], look: Look): Recipe {
  const isGolden = look === 'golden';
  const [defs, paper] = look === 'bare' ? run(['#8a7a86', '#4a3f52'], 0, H) : run([mix(wall, '#ffffff', 0.1), mix(wall, '#12042e', 0.45)], 0, H), [edgeDefs, edge] = run(['#fff0b0', color.goldDeep, '#d98f2a'], 0, H);
  // The frames centre on 58, 170 and 282, the same places as the things below; change both
  // together.
  const frames = isGolden ? `${edgeDefs}${[10, 122, 234].map((x) => `<rect x="${x}" y="22" width="96" height="190" rx="8" fill="${mix(wall, '#ffffff', 0.12)}" stroke="${edge}" stroke-width="4"/>`).join('')}<rect width="${W}" height="12" fill="${edge}"/>` : '';
  const lights = things.map(([what, s], i) => {
    // Places are 112 apart, so there is room for three things: a fourth would stand at 394,
    // outside the width of 340.
    const x = 58 + i * 112, foot = i === 1 ? 180 : 188, [coneDefs, cone] = run(['#fff3c9', wall], 10, foot);
    // In a bare showroom only the middle thing gets a box and a light. The others stand on the
    // floor and return before any cone is written.
    if (look === 'bare' && i !== 1) return thing(what, s, x, 244);
    const base = look === 'bare' ? thing('package', 84, x, 246) : `<rect x="${x - 40}" y="${foot}" width="80" height="${H - foot}" fill="${isGolden ? edge : mix(wall, '#ffffff', 0.35)}"/><ellipse cx="${x}" cy="${foot}" rx="46" ry="10" fill="#fff3dc"/>`;
    // The thing comes after its base and stands 3 below the plinth's rim, so it seems to rest on
    // the top and not on its back edge.
    return `${coneDefs}${path(`M${x - 12} 8H${x + 12}L${x + 52} ${foot}H${x - 52}Z`, cone, 0.42)}<rect x="${x - 14}" y="0" width="28" height="14" rx="5" fill="${color.goldDeep}"/>${base}${thing(what, s, x, look === 'bare' ? 176 : foot + 3)}`;
  });
  return { size: [W, H], svg: `${defs}<rect width="${W}" height="${H}" fill="${paper}"/>${frames}${lights.join('')}` };
}
