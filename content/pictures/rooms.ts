/*
 * Builds SVG strings for the backdrops of a group's rooms and exports them as recipes. Pieces are
 * joined as text, so whatever comes later in a string is painted over what comes earlier.
 * Everything is computed once, while the module loads: notes and crowd must exist before the table
 * of rooms is filled, whereas duel may stand below it because function declarations are hoisted.
 */
import { GUIDES } from './faces-people';
import type { Recipe, Recipes } from './recipe';
import { at, board, chart, counter, room, shelf, star, thing } from './rooms-draw';
import { disc, line, path, put, run, times } from './shapes';

// Rooms of a group, 340 × 250, with whoever works there.

const notes = board(20, 58, 124, 90, '#d69c62', '#8a5a3a', times(6, (i) => put(32 + (i % 3) * 37, 70 + Math.floor(i / 3) * 38, `<rect width="28" height="28" rx="2" fill="${['#ffffff', '#ffe98a', '#bfe3ff', '#ffc2d6', '#d6f5c0', '#ffffff'][i]}"/>${line('M6 9H22M6 16H18', '#8a7ab0', 2.5)}`, { turn: (i % 3) * 5 - 5 })));
/**
 * Heads stand 34 apart from 0 to 340, and the battle draws this twice, 340 apart, so the seam
 * falls on a head of the same flat colour and does not show. The remainder moves heads between 222
 * and 230 without chance: i = 1 gives 226.
 */
const crowd = times(11, (i) => disc(i * 34, 222 + ((i * 13) % 9), 15, '#3f2488') + path(`M${i * 34 - 22} 252Q${i * 34 - 18} 234 ${i * 34} 234T${i * 34 + 22} 252Z`, '#3f2488'));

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
  // Twelve wedges start 30 degrees apart and are 0.26 radians wide, about 15 degrees, so light and
  // gap are nearly equal. For x = 150 the first runs from 150,110 to 550.0,110.0 and 536.6,212.8.
  const rays = (x: number) => times(12, (i) => { const a = (i * Math.PI) / 6, b = a + 0.26; return path(`M${x} 110L${(x + 400 * Math.cos(a)).toFixed(1)} ${(110 + 400 * Math.sin(a)).toFixed(1)}L${(x + 400 * Math.cos(b)).toFixed(1)} ${(110 + 400 * Math.sin(b)).toFixed(1)}Z`, '#ffffff', 0.12); });
  // Both halves share the slanted edge from 340,0 to 300,210, and the lightning covers it. Rays
  // are 400 long and would cross into the other colour, hence a clip for each side inside the clip
  // of the screen.
  return `${redDefs}${blueDefs}<rect x="22" y="14" width="596" height="190" rx="16" fill="#0f0630"/><clipPath id="screen"><rect x="30" y="22" width="580" height="174" rx="10"/></clipPath><g clip-path="url(#screen)"><path d="M0 0H340L300 210H0Z" fill="${blue}"/><path d="M340 0H640V210H300Z" fill="${red}"/><clipPath id="left"><path d="M0 0H340L300 210H0Z"/></clipPath><clipPath id="right"><path d="M340 0H640V210H300Z"/></clipPath><g clip-path="url(#left)">${rays(150)}</g><g clip-path="url(#right)">${rays(490)}</g>${line('M342 10L326 84L346 92L300 208', '#ffffff', 7)}</g>`;
}

/**
 * The key becomes part of the path: tasks gives ui/jituan/room_tasks.jpg. A new entry in the table
 * is exported without further work here.
 */
export const pictures: Recipes = {
  ...Object.fromEntries(Object.entries(group).map(([name, recipe]) => [`ui/jituan/room_${name}.jpg`, recipe])),
};
