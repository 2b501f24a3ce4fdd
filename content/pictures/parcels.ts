/*
 * Builds recipes for small interface pictures, each a size with a string of SVG, and collects them
 * under their file names. Functions draw the families whose members differ by a number, a colour
 * or a flag, such as packs, cards, letters, shields and the machine; the seat is a plain constant.
 * The table of files calls them all while the module loads, and the export then adds folder and
 * ending to each name. Gradients come from run as a pair, and its first half has to go into the
 * same SVG as the paint that refers to it.
 */
import { tb_recharge } from '../tables/offers';
import { beams, halo } from './light';
import { star } from './marks';
import { chest, chestPieces, paints, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { box, color, disc, icon, lettering, line, mix, outline, put, rimmed, run, shadowed, starPath, times } from './shapes';

// What is bought, sent and shared: diamond packs, cards, letters, and the marks of groups.

const gem = (size: number, x: number, y: number, turn = 0) => put(x, y, icon('gem-stone', size, -size / 2, -size / 2), { turn });
/** A bag with an open top, its content lying on it. */
const sack = `<path d="M30 92Q90 116 150 92L158 138Q160 176 118 176H62Q20 176 22 138Z" fill="#7a44dd" stroke="#3a1c7a" stroke-width="4" stroke-linejoin="round"/><path d="M28 90Q90 114 152 90L154 104Q90 128 26 104Z" fill="${color.gold}" stroke="#a85a08" stroke-width="3" stroke-linejoin="round"/><path d="${starPath(90, 144, 18)}" fill="${color.gold}"/>`;
/** Diamonds from a handful to a chest that cannot close; middles and sizes, the rear ones first. */
const heaps = [
  [[54, 96, 74], [124, 92, 74], [90, 126, 84]],
  [[90, 60, 78], [42, 92, 70], [140, 92, 70], [62, 132, 76], [118, 132, 76]],
  [[62, 66, 62], [118, 62, 62], [90, 44, 66], [90, 82, 62]],
  [[62, 58, 58], [118, 58, 58], [90, 42, 62]],
  [[52, 52, 62], [128, 52, 62], [90, 30, 76]],
  [[40, 52, 64], [140, 52, 64], [90, 16, 84], [62, 34, 60], [118, 34, 60]],
];
/** The picture of a diamond pack, 180 × 180. */
function pack(n: number): Recipe {
  // Packs count from 1, the list from 0. The turn looks random but is fixed by the place in the
  // heap: the first five stones get -12, 5, -2, -9 and 8 degrees, and no result leaves the range
  // from -12 to 11.
  const gems = heaps[n - 1].map(([x, y, size], i) => gem(size, x, y, (i * 17) % 24 - 12)).join('');
  // Packs 1 and 2 lie free, 3 has the sack, and 4, 5 and 6 take the chests 0, 2 and 3. A seventh
  // heap would need a fourth number in that list. Scaled by 1.36, a drawing of 100 units reaches
  // from 22 to 158, the middle of the 180.
  const holder = n === 3 ? sack : n > 3 ? put(22, 54, chest([0, 2, 3][n - 4], 'open'), { scale: 1.36 }) : '';
  // A chest goes under its stones, so that they swell out of it. The sack goes over them instead
  // and hides their lower edges behind its rim. Without a holder the order makes no difference.
  return { size: [180, 180], svg: halo(180, n > 3 ? ['#fff4c4/1', '#ffd45e/0.6', '#ff9d2e/0'] : ['#ffffff/0.9', '#bfe3ff/0.5', '#bfe3ff/0']) + (n > 3 ? holder + gems : gems + holder), room: [14, 10, 6, 10] };
}
/**
 * The text is anchored by its middle at 65, half of the width, so short and long prices both stay
 * centred. The font size is fixed and does not shrink for more digits.
 */
const price = (yuan: number): Recipe => ({ size: [130, 40], svg: `<text x="65" y="31" font-size="33" text-anchor="middle" font-family="'Baloo 2','ZCOOL KuaiLe'" fill="${color.brown}">${yuan}元</text>` });

/** A card of 260 × 170 that gives something every day. */
function pass(word: string, paint: Paint, emblem: string): Recipe {
  // The gradient runs over the full height of the card, 0 to 170.
  const [defs, fill] = run([paints[paint][0], paints[paint][1]], 0, 170);
  const edge = mix(paints[paint][1], '#1b0b3a', 0.35);
  // The rays start at 196,104, which is the middle of the emblem drawn below: 144 and 52 plus half
  // of its 104. Whoever moves the emblem has to move the rays too.
  const rays = beams(196, 104, 230, 16, '#ffffff', 0.35);
  // The golden ring is 4 wide, so the clip begins 4 inside and its corners have a radius of 20
  // instead of 24. It keeps the long rays off the ring. Emblem, stone and word come after the
  // clipped group and may reach beyond it.
  return {
    size: [260, 170],
    svg: `${defs}${box(260, 170, 24, edge, { drop: [8, 18, 0.45], rings: [[4, color.gold]] })}<clipPath id="card"><rect x="4" y="4" width="252" height="162" rx="20"/></clipPath><g clip-path="url(#card)"><rect width="260" height="170" fill="${fill}"/>${rays}</g>${shadowed(260, 170, icon(emblem, 104, 144, 52))}${gem(54, 44, 126, -10)}${lettering(word, 100, 62, 46, { edge, fill: ['#ffffff', '#fff0b8'] })}`,
    room: [14, 22, 30, 22],
  };
}

/** Letters of the mailbox: closed or opened, with or without something in them. */
const letter = (open: boolean, gift: boolean): Recipe => ({
  size: [88, 76],
  svg: `<g${open ? ' opacity="0.85"' : ''}>${open
    ? `<path d="M8 34L44 6L80 34V68Q80 72 76 72H12Q8 72 8 68Z" fill="#d9c6f5" stroke="#7a5bb0" stroke-width="3.500" stroke-linejoin="round"/><path d="M16 22H72V56H16Z" fill="#ffffff" stroke="#b99be0" stroke-width="2.500"/>${line('M26 32H62M26 42H52', '#c9b6e6', 4)}<path d="M8 36L44 58L80 36V68Q80 72 76 72H12Q8 72 8 68Z" fill="#efe3ff" stroke="#7a5bb0" stroke-width="3.500" stroke-linejoin="round"/>`
    : `<rect x="8" y="14" width="72" height="56" rx="8" fill="#ffffff" stroke="#b0600a" stroke-width="3.500"/><path d="M10 20L44 48L78 20" fill="none" stroke="#b0600a" stroke-width="3.500" stroke-linejoin="round"/><path d="M11 17H77L44 44Z" fill="#ffe0a8" stroke="#b0600a" stroke-width="3.500" stroke-linejoin="round"/>${disc(44, 42, 9, '#e5383b', ' stroke="#8c1424" stroke-width="2.500"')}`}</g>${gift ? `<g${open ? ' filter="grayscale(1)" opacity="0.8"' : ''}>${icon('wrapped-gift', 40, 50, 38)}</g>` : ''}`,
  room: [2, 4, 4, 4],
});

// ---- Groups ----

type Halves = [string, string];
/** What a group stands for, and the halves of its shield. */
const emblems: [what: string, home: Halves][] = [
  ['rice-ball', ['#4f9df0', '#2a6fd0']], ['tangerine', ['#8a6af0', '#5f3fc8']], ['popcorn', ['#ffb43f', '#f08a1c']], ['panda', ['#86cf5a', '#4a9e35']],
  ['rocket', ['#b07af5', '#7a3fd0']], ['sunflower', ['#4fc7dc', '#1f8fb0']], ['dragon-face', ['#ff8a6a', '#d9453f']], ['unicorn', ['#f08ad8', '#c050a8']],
];
/** Visitors come in the night: no group has that at home. */
const away: Halves = ['#54439f', '#2b1a66'];
/**
 * Emblem and frame share this outline, so a frame laid over an emblem of the same size meets its
 * edge exactly.
 */
const shieldPath = 'M50 6Q68 16 88 16V50Q88 78 50 95Q12 78 12 50V16Q32 16 50 6Z';
/**
 * The whole shield is painted in the deep colour, then its left half in the light one. That half
 * repeats the left side of shieldPath by hand, closed along x 50, and has to change together with
 * it.
 */
const emblem = (what: string, [light, deep]: Halves): Recipe => ({ size: [100, 100], svg: `<path d="${shieldPath}" fill="${deep}"/><path d="M12 16Q32 16 50 6V95Q12 78 12 50Z" fill="${light}"/>${rimmed(icon(what, 54, 23, 20), '#ffffff', 3)}`, room: [2, 2, 2, 2] });
/** The frame around an emblem: the older the group, the richer. */
function emblemFrame(grade: number): Recipe {
  // Grades start at 1, which is silver. From 6 on everything stays red; a 0 would find no paint.
  const paint = (['silver', 'green', 'blue', 'violet', 'orange', 'red'] as Paint[])[Math.min(grade, 6) - 1];
  const edge = mix(paints[paint][1], '#1b0b3a', 0.35);
  // Leaves appear from grade 3, four pairs that climb from y 74 to 32. The right one mirrors the
  // left about x 50, with the opposite turn.
  const leaves = times(grade > 2 ? 4 : 0, (i) => `<ellipse cx="${2 - i * 1.5}" cy="${74 - i * 14}" rx="5" ry="10" transform="rotate(${24 - i * 14} ${2 - i * 1.5} ${74 - i * 14})" fill="#4cae5c" stroke="#1f6b3a" stroke-width="1.500"/><ellipse cx="${98 + i * 1.5}" cy="${74 - i * 14}" rx="5" ry="10" transform="rotate(${-24 + i * 14} ${98 + i * 1.5} ${74 - i * 14})" fill="#4cae5c" stroke="#1f6b3a" stroke-width="1.500"/>`);
  // One star per grade, five at most, each 18 wide in a row centred on 50. With five they begin at
  // x 5, 23, 41, 59 and 77 and at y -2, -7, -12, -7 and -2, an arc that rises above the picture's
  // own edge.
  const crown = times(Math.min(grade, 5), (i) => put(50 - Math.min(grade, 5) * 9 + i * 18, -12 + Math.abs(i - (Math.min(grade, 5) - 1) / 2) * 5, star(18)));
  // Three strokes on one path, 11, 6 and 2 wide, must go from broad to narrow so that each leaves
  // a rim of the one before. Nothing is filled, hence the emblem shows through. The leaves lie
  // behind the frame, the stars before it.
  return { size: [100, 100], svg: `${leaves}<path d="${shieldPath}" fill="none" stroke="${edge}" stroke-width="11" stroke-linejoin="round"/><path d="${shieldPath}" fill="none" stroke="${paints[paint][1]}" stroke-width="6" stroke-linejoin="round"/><path d="${shieldPath}" fill="none" stroke="${paints[paint][0]}" stroke-width="2" stroke-linejoin="round"/>${crown}`, room: [18, 14, 8, 14] };
}
/** What a task of a group is about, 88 × 88. */
const taskEmblem = (emblemName: string, paint: Paint): Recipe => ({ size: [88, 88], svg: `${disc(44, 44, 42, color.white)}${disc(44, 44, 37, mix(paints[paint][0], '#ffffff', 0.35))}${icon(emblemName, 60, 14, 14)}` });
/** A window of the group's house: the room behind it shows in its middle. */
const windowFrame = (): Recipe => {
  const pane = (d: number): string => outline(120 - 2 * d, 120 - 2 * d, 22);
  // An outline starts at 0,0 whatever its size, so a smaller one must be moved in by d to stay
  // centred.
  const at = (d: number, inner: string): string => `<g transform="translate(${d} ${d})">${inner}</g>`;
  // Square and rounded pane share one path with the even-odd rule, which fills only the four
  // corners outside the rounding and leaves the middle clear. The gold line is 6 wide around a
  // path 3 inside, so it covers exactly 0 to 6. The rounding of 22 fits within the slices of 40.
  return { size: [120, 120], slice: [40, 40, 40, 40], svg: `<path d="M0 0H120V120H0Z ${pane(0)}" fill="#3a2278" fill-rule="evenodd"/>${at(3, `<path d="${pane(3)}" fill="none" stroke="${color.gold}" stroke-width="6"/>`)}` };
};
/**
 * The words say that the place still waits for someone. The chair ends at y 70 to leave room for
 * them.
 */
const seat: Recipe = { size: [100, 100], svg: box(100, 100, 16, ['#efe6fb', '#d9cbee'], { edge: [3, '#b9a8d6'] }) + `<g opacity="0.75">${icon('chair', 58, 21, 12)}</g>` + `<text x="50" y="92" font-size="20" text-anchor="middle" font-family="'ZCOOL KuaiLe'" fill="${color.inkSoft}">虚位以待</text>` };

/** The machine that prints a film card while one waits, 260 × 300. */
function machine(printing: boolean): Recipe {
  const [defs, body] = run(['#ff9cc6', '#d4437f'], 20, 290);
  // Both states keep the same screen and centre their sign on x 130, so only the content changes
  // between the two pictures.
  const screen = printing ? `<rect x="50" y="66" width="160" height="84" rx="14" fill="#2a6a5a"/>${icon('film-frames', 70, 95, 72)}` : `<rect x="50" y="66" width="160" height="84" rx="14" fill="#3a2370"/>${put(98, 74, star(64))}`;
  // The ticket starts at 214, inside the slot that spans 204 to 220. It hangs out 54 while
  // printing and 18, still blank, at rest.
  const ticket = `<path d="M78 214H182V${printing ? 268 : 232}H78Z" fill="#fff3d6" stroke="#b0600a" stroke-width="3"/>${printing ? icon('clapper-board', 40, 110, 220) : ''}`;
  // Seven lamps from x 48 to 211.8. While printing they alternate between two yellows; at rest all
  // are the same pale pink.
  const lamps = times(7, (i) => disc(48 + i * 27.3, 38, 6, printing ? ['#fff6c4', '#ffd45e'][i % 2] : '#ffd9ea'));
  // The ticket is drawn last, otherwise the slot would cover its upper end.
  return { size: [260, 300], svg: `${defs}${box(260, 284, 34, '#8c2a5e', { drop: [10, 20, 0.45] })}<rect x="6" y="6" width="248" height="264" rx="30" fill="${body}"/><rect x="26" y="24" width="208" height="28" rx="14" fill="#8c2a5e"/>${lamps}<rect x="42" y="58" width="176" height="100" rx="20" fill="#fff3d6"/>${screen}${disc(76, 184, 13, '#7be08a', ' stroke="#ffffff" stroke-width="4"')}${disc(114, 184, 13, '#ffd45e', ' stroke="#ffffff" stroke-width="4"')}<rect x="140" y="174" width="78" height="20" rx="10" fill="#8c2a5e"/><rect x="62" y="204" width="136" height="16" rx="8" fill="#4a1238"/>${ticket}`, room: [12, 24, 34, 24] };
}

/**
 * The length of heaps sets both the number of packs and how many offers get a price. Price files
 * carry the id of the offer, pack files only count from 1, and an offer without a cost shows 0.
 * Group emblems count from 0, their frames from 1. If two entries share a name, the later one
 * wins.
 */
const files: Record<string, Recipe> = {
  ...Object.fromEntries(heaps.map((_, i) => [`vip/tu_zs${i + 1}`, pack(i + 1)])),
  ...Object.fromEntries(tb_recharge.slice(0, heaps.length).map(({ id, cost = 0 }) => [`vip/tu_qian${id}`, price(cost)])),
  'yueka/tu_yueka1': pass('月卡', 'blue', 'spiral-calendar'), 'yueka/tu_yueka2': pass('至尊卡', 'violet', 'crown'), 'yueka/tu_yueka3': pass('季卡', 'orange', 'sun'),
  'youjian/tu_youjian1': letter(false, false), 'youjian/tu_youjian2': letter(true, false), 'youjian/tu_youjian3': letter(false, true), 'youjian/tu_youjian4': letter(true, true),
  ...Object.fromEntries(emblems.flatMap(([what, home], i) => [[`jituan/item_jt${i}`, emblem(what, home)], [`jituan/item_jt${i}_away`, emblem(what, away)]])),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((grade) => [`jituan/item_jt_pz${grade}`, emblemFrame(grade)])),
  'jituan/tu_1mxsz': taskEmblem('clipboard', 'gold'), 'jituan/tu_1psrw': taskEmblem('movie-camera', 'violet'), 'jituan/tu_1jxrw': taskEmblem('money-bag', 'green'), 'jituan/tu_1_gmrw': taskEmblem('shopping-cart', 'orange'), 'jituan/btn_xx': taskEmblem('flexed-biceps', 'blue'),
  // The most precious chest of a group, in pieces that move.
  ...Object.fromEntries(Object.entries(chestPieces(3)).map(([piece, svg]) => [`jituan/chest_${piece}`, { size: [260, 260], svg: put(0, 0, svg, { scale: 2.6 }) }])),
  'jituan/window': windowFrame(),
  'jituan/tu_zhiwei_w': seat,
  'huodongshi/tu_jiqi_0': machine(false), 'huodongshi/tu_jiqi_2': machine(true),
};

/**
 * Names above stay short and get their folder and ending here: yueka/tu_yueka1 becomes
 * ui/yueka/tu_yueka1.png.
 */
export const pictures: Recipes = Object.fromEntries(Object.entries(files).map(([name, recipe]) => [`ui/${name}.png`, recipe]));
