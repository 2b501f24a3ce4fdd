import { medal } from './hud';
import { roomFor, stretched } from './kit';
import type { Recipe, Recipes } from './recipe';
import { around, blurred, box, color, disc, glow, icon, lettering, line, outline, path, put, run, shadowed, times } from './shapes';

// What the buttons of the main screen lie on and what moves over them, "ui/hud/<name>.png".

/** The strip of film at the left: its title above, popcorn below, the middle as long as there are films. */
function strip(w: number, h: number): string {
  const all = outline(w + 20, h, 18, 18);
  const [defs, paint] = run(['#5a35ad', '#371f80', '#371f80', '#4b2a99'], 0, h);
  const at = (svg: string) => put(-20, 0, svg);
  return (
    at(blurred(w + 20, h, 14, path(all, color.shadow, 0.45, ' transform="translate(0 6)"')) + defs + path(all, paint) + path(all + outline(w + 20, h, 18, 18, -4), color.lilac, 1, ' fill-rule="evenodd"')) +
    lettering('放映中', w / 2 - 3, 48, 26, { fill: ['#fff6c4', '#ffc65a'], edge: color.deep, weight: 0.2 }) + shadowed(w, h, icon('popcorn', 48, w / 2 - 27, h - 64))
  );
}

/** A reel that turns: one of its holes is lit, so that the eye can follow it. */
const reel = disc(22, 22, 21, '#ffffff') + disc(22, 22, 18, '#ff5d9e') + times(5, (i) => { const [x, y] = around(22, 22, 10.5, i * 72 - 90).split(' ').map(Number); return disc(x, y, 4.6, i ? '#7a1c5c' : '#fff3a8'); }) + disc(22, 22, 3, '#ffffff');

/** A golden frame around the poster of a film that has earned all it will. */
const earned = path(outline(64, 92, 8, 8, 4) + outline(64, 92, 8, 8, -1), '#ffc23d', 1, ' fill-rule="evenodd"') + path(outline(64, 92, 8, 8, 2.5) + outline(64, 92, 8, 8, 1), '#fff6c4', 1, ' fill-rule="evenodd"') + shadowed(64, 92, icon('money-bag', 38, 34, 58));

/** A menu with a tail to the right; it is turned upright by the screen, which makes it as long as it has entries. */
function sideMenu(w: number, h: number): string {
  const paper = `M26 0H${w - 44}A26 26 0 0 1 ${w - 18} 26V80L${w} 98L${w - 18} 116V${h - 26}A26 26 0 0 1 ${w - 44} ${h}H26A26 26 0 0 1 0 ${h - 26}V26A26 26 0 0 1 26 0Z`;
  const [defs, paint] = run([color.cream, color.creamDeep], 0, h);
  return blurred(w, h, 18, path(paper, color.shadow, 0.4, ' transform="translate(0 8)"')) + defs + path(paper, paint) + line(paper, color.goldDeep, 4);
}

/** The ground of running notices, with a megaphone at its start. */
const notice = (w: number) =>
  box(w, 40, 14, ['#ff9b55', '#f0603f'], { rings: [[3, '#ffd86b']], light: [2, 0.5, color.white], drop: [4, 10, 0.4] });

/** The face of the big button while a film is being shot. */
function set(): string {
  const [defs, gold] = glow(['#fff6c4', '#ffc23d', '#f07f13'], 97, 60, 120);
  const body = '<rect x="44" y="62" width="84" height="58" rx="12" fill="#4a3f6b"/><rect x="44" y="62" width="84" height="16" rx="8" fill="#6a5c94"/><path d="M128 82l26 -14v48l-26 -14z" fill="#2f2750"/><rect x="56" y="90" width="34" height="16" rx="5" fill="#2f2750"/><circle cx="110" cy="98" r="9" fill="#8ad7ff"/><circle cx="107" cy="95" r="3" fill="#fff"/>';
  // Its foot is left out: the time to the next card stands there.
  return `${defs}<clipPath id="set"><rect x="-6" y="-6" width="206" height="177"/></clipPath><g clip-path="url(#set)">${disc(97, 97, 97, gold, ' stroke="#fff6d6" stroke-width="7"')}</g>${put(0, -6, shadowed(194, 194, body, { down: 5 }))}${lettering('拍摄中', 97, 151, 38, { edge: '#8a3208' })}`;
}
const spool = disc(23, 23, 22, '#2f2750') + disc(23, 23, 18, '#8f7fc0') + times(5, (i) => { const [x, y] = around(23, 23, 10.5, i * 72).split(' ').map(Number); return disc(x, y, 4.8, '#2f2750'); }) + disc(23, 23, 3.4, '#ffd86b');

const arrow = 'M2 24H30V8Q30 0 37 5L62 28Q66 33 62 38L37 61Q30 66 30 58V42H2Q-2 42 -2 38V28Q-2 24 2 24Z';
const bar = (w: number, h: number) => `${blurred(w, h, 16, `<rect y="-8" width="${w}" height="30" fill="${color.shadow}" opacity="0.4"/>`)}${box(w, h, 0, ['#6b3bb8', '#3a1c7a'])}<rect y="-3" width="${w}" height="4" fill="${color.gold}"/><rect y="1" width="${w}" height="3" fill="#ffffff" opacity="0.2"/>`;

const boxes: Record<string, Recipe> = {
  film_strip: { size: [132, 240], svg: strip(132, 240), room: [10, 18, 24, 0], slice: [66, 20, 78, 20] },
  film_hole: { size: [10, 14], svg: box(10, 14, 4, '#f6ecff') },
  film_reel: { size: [44, 44], svg: shadowed(44, 44, reel, { down: 2, blur: 4 }), room: [4, 6, 8, 6] },
  film_earned: { size: [64, 92], svg: earned, room: [8, 12, 14, 8] },
// Its lower end fades away, because the last entry is not always there.
  column: { size: [76, 400], svg: `<linearGradient id="column" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#2b1a66" stop-opacity=".62"/><stop offset=".7" stop-color="#2b1a66" stop-opacity=".5"/><stop offset="1" stop-color="#2b1a66" stop-opacity="0"/></linearGradient>${path(outline(76, 400, 26), 'url(#column)')}`, slice: [40, 0, 0, 0] },
  foot: { size: [32, 232], svg: bar(32, 232), room: [24, 0, 0, 0], slice: [0, 12, 0, 12] },
// It hangs on the right edge of the screen and reaches beyond it.
  btn_gd: { size: [80, 84], svg: box(124, 84, 24, [color.violetLight, color.violet], { edge: [4, color.gold], drop: [4, 10, 0.4] }) + shadowed(84, 84, icon('backpack', 46, 18, 5)) + lettering('更多', 41, 72, 21, { edge: color.deep, weight: 0.22 }), room: [8, 44, 16, 12] },
  notice: stretched(120, 40, notice(120), roomFor(14, 4), 50),
  notice_sign: { size: [52, 40], svg: box(52, 40, 14, [color.violetLight, color.violet], { rings: [[3, '#ffd86b']] }) + shadowed(52, 40, icon('megaphone', 34, 9, 3), { down: 2, blur: 4 }), room: [2, 4, 6, 4] },
  nominee: stretched(120, 38, box(120, 38, 12, ['#ff7a85', '#d92a3c'], { rings: [[3, '#ffd86b']], light: [2, 0.4, color.white], drop: [4, 8, 0.35] }), roomFor(12, 4), 40),
  vip: { size: [140, 44], svg: box(140, 44, 16, ['#ffe9a0', '#f5a52b'], { rings: [[3, color.white]], light: [3, 0.7, color.white], shade: [4, 0.2, '#7a3b00'], drop: [4, 10, 0.4] }) + lettering('VIP', 42, 33, 30, { edge: '#8a3a08', weight: 0.2 }), room: [10, 14, 18, 14] },
  glint: { size: [36, 40], svg: `<linearGradient id="glint"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff" stop-opacity=".95"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><path d="M14 0H36L22 40H0Z" fill="url(#glint)"/>` },
  prize: medal('trophy', 'violet'),
  clock: { size: [34, 34], svg: box(34, 34, 17, [color.white, '#e6d8fb'], { rings: [[2, color.violet]], drop: [2, 6, 0.4] }) + line('M17 9V17L23 21', color.violet, 4), room: [4, 8, 10, 8] },
  set: { size: [194, 194], svg: set(), room: [6, 6, 6, 6] },
  spool: { size: [46, 46], svg: spool },
  quest: stretched(120, 88, box(120, 88, 24, [color.white, '#fff0d0'], { edge: [4, color.goldDeep], drop: [6, 16, 0.4] }), roomFor(22, 6), 40),
  quest_glow: { size: [120, 100], svg: blurred(120, 100, 12, path(outline(108, 88, 24, 24, 5) + outline(108, 88, 24, 24, -2), '#ffe27a', 1, ' fill-rule="evenodd" transform="translate(6 6)"')) + path(outline(108, 88, 24, 24, 3) + outline(108, 88, 24, 24, -1), '#fff6c4', 1, ' fill-rule="evenodd" transform="translate(6 6)"'), room: [24, 24, 24, 24], slice: [48, 48, 48, 48] },
  next: { size: [64, 66], svg: (() => { const [defs, gold] = run(['#fff3a8', '#ffb02e', '#f58a1a'], 0, 66); return shadowed(64, 66, `${defs}${path(arrow, gold, 1, ' stroke="#fffdf0" stroke-width="4" stroke-linejoin="round"')}`); })(), room: [6, 10, 14, 10] },
  tail: { size: [40, 24], svg: path('M0 0H40L20 22Z', color.creamDeep) + line('M1 1L20 22L39 1', color.goldDeep, 4) + path('M2 -3H38V1H2Z', color.creamDeep), room: [3, 3, 4, 3] },
  // It lies on its side, because the screen turns it.
  side_menu: { size: [222, 148], svg: `<g transform="translate(0 148) rotate(-90)">${sideMenu(148, 222)}</g>`, room: [22, 28, 22, 14] },
  lamp: { size: [120, 120], svg: (() => { const [defs, light] = glow(['#fff6d2', '#ffd98a/0.75', '#ffb347/0.25', '#ff9d2e/0'], 60, 60, 60); return defs + disc(60, 60, 60, light); })() },
};

/** Small signs in front of numbers and words. */
const marks: Record<string, string> = { crown: 'crown', star: 'glowing-star', partner: 'handshake', chat: 'speech-balloon', card: 'ticket' };
for (const [name, emblem] of Object.entries(marks)) boxes[`mark_${name}`] = { size: [36, 36], svg: icon(emblem, 36) };

export const pictures: Recipes = Object.fromEntries(Object.entries(boxes).map(([name, recipe]) => [`ui/hud/${name}.png`, recipe]));
