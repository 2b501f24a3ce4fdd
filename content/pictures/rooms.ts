import { still } from '../figures/still';
import { STARS } from '../stars';
import type { Person } from '../people';
import { GUIDES } from './faces-people';
import type { Recipe, Recipes } from './recipe';
import { color, disc, glow, icon, line, mix, path, put, run, starPath, times } from './shapes';

// Rooms of the company and of a group, 340 × 250, with whoever works there.

const W = 340, H = 250, FLOOR = 196;
const star = (id: number) => STARS.find((one) => one.id === id)!;
/** Somebody in the room, their feet at x, y. */
const at = (who: Person, x: number, y: number, action = 'stand', share = 0, size = 0.41) => put(x, y, still(who, action, share), { scale: size });
const thing = (what: string, s: number, x: number, foot: number) => icon(what, s, x - s / 2, foot - s * 0.94);
const board = (x: number, y: number, w: number, h: number, fill: string, edge: string, inner = '') => `<rect x="${x - 3}" y="${y + 2}" width="${w + 10}" height="${h + 10}" rx="10" fill="#12042e" opacity="0.18"/><rect x="${x - 5}" y="${y - 5}" width="${w + 10}" height="${h + 10}" rx="10" fill="${edge}"/><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="6" fill="${fill}"/>${inner}`;
const shelf = (x: number, y: number, w: number, things: string[], s = 34) => things.map((what, i) => thing(what, s, x + (w * (i + 0.5)) / things.length, y)).join('') + `<rect x="${x}" y="${y}" width="${w}" height="8" rx="4" fill="#fff3dc"/><rect x="${x + 4}" y="${y + 8}" width="${w - 8}" height="4" fill="#12042e" opacity="0.15"/>`;
const night = (x: number, y: number, w: number, h: number) => { const [defs, sky] = run(['#2b1868', '#8a46a8', '#f7a08a'], y, y + h); return board(x, y, w, h, sky, '#fff6ea', `${times(5, (i) => `<rect x="${x + 6 + i * ((w - 10) / 5)}" y="${y + h - 26 - ((i * 17) % 34)}" width="${(w - 10) / 5 - 5}" height="${26 + ((i * 17) % 34)}" fill="#4b2f96"/><rect x="${x + 11 + i * ((w - 10) / 5)}" y="${y + h - 18 - ((i * 17) % 34)}" width="6" height="8" fill="#ffdf8e"/>`)}${disc(x + w * 0.76, y + h * 0.26, 9, '#fff0c4')}${line(`M${x + w / 2} ${y}V${y + h}`, '#fff6ea', 5)}`).replace('<rect', `${defs}<rect`); };
/** A table that hides what stands behind it. */
function counter(x: number, w: number, wood: string, things: [string, number, number][], { high = 64, mark = true } = {}): string {
  const top = 236 - high, foot = mark ? H + 8 : 236, [defs, front] = run([wood, mix(wood, '#12042e', 0.28)], top, 236);
  return `<ellipse cx="${x + w / 2}" cy="${foot + 1}" rx="${w * 0.55}" ry="7" fill="#12042e" opacity="0.3"/>${defs}<rect x="${x + 6}" y="${top}" width="${w - 12}" height="${foot - top}" rx="5" fill="${front}"/><rect x="${x}" y="${top - 6}" width="${w}" height="13" rx="6" fill="${mix(wood, '#ffffff', 0.28)}"/>${mark ? path(starPath(x + w / 2, top + high / 2 + 4, 14), color.gold) : ''}${things.map(([what, s, left]) => thing(what, s, left, top - 4)).join('')}`;
}

/** Wallpaper, a lamp, the floor, and everything that makes the room. */
function room([wall, deep, floor]: [string, string, string], back: string, front = '', lamp = 170): Recipe {
  const [defs, paper] = run([wall, deep], 0, FLOOR), [floorDefs, ground] = run([floor, mix(floor, '#12042e', 0.3)], FLOOR, H), [coneDefs, cone] = run(['#fff6d0', deep], 40, FLOOR + 20), [shineDefs, shine] = glow(['#fffbe0/0.9', '#fff3c9/0'], lamp, 40, 70);
  return {
    size: [W, H],
    svg: `${defs}${floorDefs}${coneDefs}${shineDefs}<rect width="${W}" height="${H}" fill="${paper}"/>${times(9, (i) => `<rect x="${i * 40 + 8}" width="16" height="${FLOOR}" fill="#ffffff" opacity="0.09"/>`)}${path(`M${lamp - 22} 38H${lamp + 22}L${lamp + 110} ${FLOOR}H${lamp - 110}Z`, cone, 0.34)}<rect y="${FLOOR - 8}" width="${W}" height="9" fill="#ffffff" opacity="0.6"/><rect y="${FLOOR}" width="${W}" height="${H - FLOOR}" fill="${ground}"/><ellipse cx="${lamp}" cy="${FLOOR + 24}" rx="120" ry="18" fill="#fff3c9" opacity="0.22"/>${disc(lamp, 38, 70, shine)}${back}${line(`M${lamp} 0V20`, '#4a2a78', 4)}${path(`M${lamp - 24} 38L${lamp - 15} 18H${lamp + 15}L${lamp + 24} 38Z`, color.goldDeep)}<rect x="${lamp - 24}" y="36" width="48" height="5" rx="2" fill="#fffbe0"/>${front}`,
  };
}
/** A room of things that shine in the dark. */
const showroom = (wall: string, things: [string, number, number, number][]): Recipe => {
  const [defs, paper] = run([mix(wall, '#ffffff', 0.1), mix(wall, '#12042e', 0.45)], 0, H);
  return { size: [W, H], svg: `${defs}<rect width="${W}" height="${H}" fill="${paper}"/>${things.map(([what, s, x, foot]) => { const [coneDefs, cone] = run(['#fff3c9', wall], 10, foot); return `${coneDefs}${path(`M${x - 12} 8H${x + 12}L${x + 52} ${foot}H${x - 52}Z`, cone, 0.42)}<rect x="${x - 14}" y="0" width="28" height="14" rx="5" fill="${color.goldDeep}"/><rect x="${x - 40}" y="${foot}" width="80" height="${H - foot}" fill="${mix(wall, '#ffffff', 0.35)}"/><ellipse cx="${x}" cy="${foot}" rx="46" ry="10" fill="#fff3dc"/>${thing(what, s, x, foot + 3)}`; }).join('')}` };
};

const laptopDesk = counter(92, 156, '#b5623a', [['laptop', 46, 136], ['telephone', 36, 204]]);
const chart = board(26, 66, 92, 74, '#2f1a6e', '#fff6ea', times(4, (i) => `<rect x="${36 + i * 19}" y="${126 - i * 12 - 12}" width="13" height="${12 + i * 12 + 6}" rx="3" fill="${color.gold}"/>`) + line('M38 104L60 94L78 98L106 76', '#7bd88f', 4));
const notes = board(20, 58, 124, 90, '#d69c62', '#8a5a3a', times(6, (i) => put(32 + (i % 3) * 37, 70 + Math.floor(i / 3) * 38, `<rect width="28" height="28" rx="2" fill="${['#ffffff', '#ffe98a', '#bfe3ff', '#ffc2d6', '#d6f5c0', '#ffffff'][i]}"/>${line('M6 9H22M6 16H18', '#8a7ab0', 2.5)}`, { turn: (i % 3) * 5 - 5 })));
const plans = board(124, 64, 146, 78, '#fffaf0', '#c9824a', icon('framed-picture', 40, 132, 82) + icon('red-heart', 36, 180, 84) + icon('racing-car', 40, 222, 82));
const mirror = board(30, 66, 96, 84, '#d8efff', '#ffe9b0', path('M44 140L92 68H112L66 146Z', '#ffffff', 0.5) + times(5, (i) => disc(30, 72 + i * 18, 4.5, '#fffbe0') + disc(126, 72 + i * 18, 4.5, '#fffbe0')));
const wardrobe = line('M234 236V80H322V236', color.goldDeep, 6) + line('M234 80H322', color.gold, 6) + icon('dress', 58, 236, 82) + icon('kimono', 58, 272, 82);
const crowd = times(11, (i) => disc(i * 34, 222 + ((i * 13) % 9), 15, '#3f2488') + path(`M${i * 34 - 22} 252Q${i * 34 - 18} 234 ${i * 34} 234T${i * 34 + 22} 252Z`, '#3f2488'));

/** In the order of the company's buildings. */
const company: Recipe[] = [
  room(['#b08af0', '#8a5bd8', '#6a3a5e'], night(108, 50, 124, 92) + shelf(14, 120, 72, ['trophy']) + thing('potted-plant', 54, 296, 234) + at(star(3), 170, 262, 'stand', 0.2), laptopDesk),
  room(['#ffd0e2', '#f79cc0', '#c9608a'], mirror + counter(20, 118, '#ee7aa8', [['lipstick', 28, 50], ['lotion-bottle', 30, 100]], { high: 52, mark: false }) + wardrobe + thing('high-heeled-shoe', 34, 300, 240) + at(star(5), 186, 240)),
  room(['#8ee6e0', '#4fbfc4', '#2f7a86'], plans + at(star(8), 70, 238) + thing('movie-camera', 84, 262, 240), '', 196),
  room(['#ffe2a4', '#f8b868', '#a8623a'], chart + shelf(230, 116, 96, ['teddy-bear', 'popcorn']) + shelf(230, 172, 96, ['t-shirt', 'balloon']) + thing('package', 48, 60, 236) + at(star(31), 170, 238, 'talk', 0.2)),
  room(['#b8dcff', '#74a8ee', '#3f5aa0'], board(18, 62, 108, 78, '#3f8fe8', '#fff6ea', icon('world-map', 84, 30, 58)) + at(star(14), 168, 238, 'talk', 0.5) + thing('megaphone', 62, 238, 236) + shelf(222, 122, 100, ['newspaper', 'love-letter']) + thing('postbox', 62, 294, 238)),
  room(['#c8f0b8', '#86c98a', '#4a7a52'], chart + shelf(232, 118, 94, ['bank', 'abacus']) + at(star(19), 180, 262, 'stand', 0.5), counter(108, 146, '#4f8f5a', [['money-bag', 46, 232], ['ledger', 38, 132]])),
  showroom('#6a2f6e', [['film-frames', 50, 58, 188], ['film-projector', 78, 170, 180], ['television', 54, 282, 188]]),
  showroom('#3f3a8c', [['amphora', 56, 58, 188], ['crown', 66, 170, 180], ['moai', 56, 282, 188]]),
];

/** What a group does together. */
const group: Record<string, Recipe> = {
  tasks: room(['#ffe0b0', '#f2a866', '#a8653a'], notes + at(GUIDES.head_jingji, 206, 240, 'talk', 0.3) + thing('clipboard', 46, 296, 236)),
  research: room(['#c8f5ea', '#7ad8cc', '#3f8f8a'], shelf(190, 104, 134, ['robot', 'crystal-ball'], 46) + at(star(24), 92, 240), counter(176, 152, '#e8f6fa', [['alembic', 54, 214], ['test-tube', 46, 284]], { mark: false, high: 56 })),
  invest: room(['#fff0b8', '#f5c95a', '#a87a2f'], chart + at(star(51), 186, 240, 'talk', 0.6) + thing('money-bag', 62, 46, 240) + thing('coin', 34, 92, 240) + thing('potted-plant', 50, 300, 236)),
  shop: room(['#ffd6e8', '#f59cc4', '#c05a8a'], shelf(12, 110, 100, ['teddy-bear', 'balloon'], 42) + shelf(228, 110, 100, ['gem-stone', 'crown'], 42) + at(star(2), 170, 262, 'talk', 0.2), counter(64, 212, '#ee7aa8', [['wrapped-gift', 50, 98], ['shopping-bags', 50, 244]])),
  gifts: room(['#e0d0ff', '#a98af0', '#5f4aa8'], at(star(25), 102, 240, 'talk', 0.45) + `<g transform="translate(340 0) scale(-1 1)">${at(star(35), 102, 240, 'talk', 0.3)}</g>` + thing('scroll', 52, 170, 150) + thing('sparkles', 34, 204, 110)),
  battle: { size: [640, 246], svg: `<rect width="640" height="246" fill="#1c1048"/>${duel()}${put(0, 0, crowd)}${put(340, 0, crowd)}` },
};
/** A screen with two colours and lightning between them. */
function duel(): string {
  const [redDefs, red] = run(['#ff8f7a', '#d4375f'], 20, 200), [blueDefs, blue] = run(['#5aa9f8', '#2353c4'], 20, 200);
  const rays = (x: number) => times(12, (i) => { const a = (i * Math.PI) / 6, b = a + 0.26; return path(`M${x} 110L${(x + 400 * Math.cos(a)).toFixed(1)} ${(110 + 400 * Math.sin(a)).toFixed(1)}L${(x + 400 * Math.cos(b)).toFixed(1)} ${(110 + 400 * Math.sin(b)).toFixed(1)}Z`, '#ffffff', 0.12); });
  return `${redDefs}${blueDefs}<rect x="22" y="14" width="596" height="190" rx="16" fill="#0f0630"/><clipPath id="screen"><rect x="30" y="22" width="580" height="174" rx="10"/></clipPath><g clip-path="url(#screen)"><path d="M0 0H340L300 210H0Z" fill="${blue}"/><path d="M340 0H640V210H300Z" fill="${red}"/><clipPath id="left"><path d="M0 0H340L300 210H0Z"/></clipPath><clipPath id="right"><path d="M340 0H640V210H300Z"/></clipPath><g clip-path="url(#left)">${rays(150)}</g><g clip-path="url(#right)">${rays(490)}</g>${line('M342 10L326 84L346 92L300 208', '#ffffff', 7)}</g>`;
}

export const pictures: Recipes = {
  ...Object.fromEntries(company.map((recipe, type) => [`ui/qiye/fangjian_${type}.jpg`, recipe])),
  ...Object.fromEntries(Object.entries(group).map(([name, recipe]) => [`ui/jituan/room_${name}.jpg`, recipe])),
};
