/*
 * Builds one picture for each row of the exhibits table, out of single icons, paired icons and
 * shapes drawn by hand as SVG strings. Table and drawings are joined by position alone, so a row
 * inserted or moved in one needs the same change in the other. The strings are made once, when the
 * module loads, and a shortage of drawings stops the load. Some drawings are exported as bare SVG
 * strings; of these only the chair is also an exhibit here.
 */
import { exhibits } from '../tables/exhibits';
import { pair } from './props';
import type { Recipes } from './recipe';
import { around, color, disc, icon, line, path, put, run, rimmed, starPath, times } from './shapes';

// What stands in the collection room, and other things that no icon set has; each in a field of 100 × 100.

const plain = (name: string) => icon(name, 92, 4, 4);
const ink = '#4a2a18';
/**
 * Fill and outline share one path, so half of the 3.5 wide stroke lies outside the given points.
 */
const solid = (d: string, fill: string, edge = ink) => path(d, fill, 1, ` stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"`);
/**
 * The definitions and the paint that refers to them are separate strings, so a drawing that fills
 * with gold must also contain goldDefs.
 */
const [goldDefs, gold] = run(['#fff0a8', '#f2a32e'], 4, 96);

/**
 * Each bar is drawn twice, 8 wide in dark and then 4 wide in light, which leaves a dark edge of 2
 * on both sides.
 */
export const directorsChair = `${line('M22 46L74 92M78 46L26 92', '#a8642c', 8)}${line('M22 46L74 92M78 46L26 92', '#e0a05c', 4)}${line('M20 14V54M80 14V54', '#a8642c', 8)}${line('M20 14V54M80 14V54', '#e0a05c', 4)}${solid('M14 12H86V32H14Z', '#e5383b', '#8c1424')}${solid('M14 48H86V58H14Z', '#e5383b', '#8c1424')}<path d="${starPath(50, 22, 8)}" fill="${color.gold}"/>`;
const chalk = `<g transform="rotate(38 50 50)">${solid('M36 18Q36 12 50 12T64 18V74L58 84L52 78L44 86L36 76Z', '#ffffff', '#9a93b5')}${line('M44 24V66', '#dcd6ea', 4)}</g>${line('M12 84Q30 74 40 86T70 88', '#cfc8e0', 4)}`;
/**
 * Drawn upright from y -4 to about 108, longer than the field; turned by 45 degrees it lies along
 * the diagonal and fits, the tip landing near 88, 12.
 */
const sword = `<g transform="rotate(45 50 50)">${solid('M44 4L50 -4L56 4V66H44Z', '#e8b26c', '#8a5420')}${line('M50 6V60', '#c98a44', 2.5)}${solid('M28 66H72V75H28Z', '#b9743f', '#6b3a16')}${solid('M45 75H55V100H45Z', '#8a5420', '#5a3010')}${disc(50, 102, 6, '#b9743f', ' stroke="#6b3a16" stroke-width="3"')}</g>`;
const pipe = `${solid('M8 44H36Q38 66 62 54L88 26L94 32L70 64Q50 88 30 86Q8 84 8 60Z', '#9a5a2c')}${solid('M5 38H39V47H5Z', '#6b3a16')}${line('M84 30L92 22', '#2b1a12', 9)}${line('M16 54Q16 72 28 77', '#ffffff', 4, ' opacity="0.35"')}${line('M22 30Q14 22 22 16T22 4', '#d9d2e8', 4.5)}`;
const cape = `${solid('M34 10H66L92 86Q80 96 70 86Q60 96 50 86Q40 96 30 86Q20 96 8 86Z', '#c9224a', '#6d0f2a')}${path('M50 14L58 90Q50 84 42 90Z', '#8c1434')}${line('M36 24L22 80M64 24L78 80', '#ffffff', 3, ' opacity="0.25"')}${goldDefs}${solid('M32 6H68V18H32Z', gold, '#a85a08')}${disc(50, 14, 6, '#4aa8ff', ' stroke="#a85a08" stroke-width="2.500"')}`;
const moustache = `${solid('M50 44Q42 28 28 36Q20 42 8 36Q8 64 32 66Q46 66 50 54Q54 66 68 66Q92 64 92 36Q80 42 72 36Q58 28 50 44Z', '#5a3420', '#2e180c')}${line('M22 48Q32 54 42 46M78 48Q68 54 58 46', '#8a5a3a', 3)}`;
/**
 * The panels' top corners alternate between y 16 and 8, which makes the screen look folded.
 */
const screen = `${goldDefs}${solid('M6 16L34 8V84L6 92ZM34 8L66 16V92L34 84ZM66 16L94 8V84L66 92Z', gold, '#8a4a08')}${put(10, 34, icon('cherry-blossom', 20))}${put(38, 30, icon('pine-decoration', 26))}${put(70, 34, icon('mount-fuji', 20))}`;
const gramophone = `${goldDefs}${solid('M12 70H74V92H12Z', '#a8642c')}${solid('M8 64H78V72H8Z', '#c98a44')}<ellipse cx="40" cy="63" rx="26" ry="6" fill="#2b1a3a"/>${disc(40, 62, 3, '#e5383b')}${solid('M46 62Q60 60 58 40L36 8Q70 -4 96 26Q92 50 66 44Q68 66 50 67Z', gold, '#a85a08')}<ellipse cx="66" cy="18" rx="33" ry="13" transform="rotate(22 66 18)" fill="#8a4a08"/><ellipse cx="66" cy="18" rx="26" ry="8" transform="rotate(22 66 18)" fill="#5a2a04"/>`;
/**
 * The second pass maps x to 100 - x, so the edge at 50 stays put and both halves meet there. The
 * gold top comes last to cover their upper ends.
 */
const curtain = `${times(2, (side) => `<g${side ? ' transform="translate(100 0) scale(-1 1)"' : ''}>${solid('M8 14H50Q50 50 26 62Q22 80 28 92H8Z', '#d42a56', '#6d0f2a')}${line('M20 18Q20 50 16 88M34 18Q34 44 20 58', '#8c1434', 3.5)}<path d="M6 58H28V66H6Z" fill="${color.gold}"/></g>`)}${goldDefs}${solid('M4 6H96V18Q84 28 73 18Q62 28 50 18Q38 28 27 18Q16 28 4 18Z', gold, '#a85a08')}`;
/**
 * The two gleams are wedges from the centre, half a turn apart; the label discs follow them to
 * hide their points.
 */
export const vinyl = `${disc(50, 50, 45, '#2b2340', ' stroke="#140e24" stroke-width="3"')}${[38, 32, 26].map((r) => disc(50, 50, r, 'none', ' stroke="#ffffff" stroke-opacity="0.16" stroke-width="1.500"')).join('')}<path d="M50 50L${around(50, 50, 42, -60)}A42 42 0 0 1 ${around(50, 50, 42, -30)}ZM50 50L${around(50, 50, 42, 120)}A42 42 0 0 1 ${around(50, 50, 42, 150)}Z" fill="#ffffff" opacity="0.14"/>${disc(50, 50, 17, '#ff6f6a')}${disc(50, 50, 11, '#ffd86b')}${disc(50, 50, 3.5, '#2b2340')}`;
export const note = `<g transform="rotate(-5 50 50)">${solid('M14 12H86V70L68 88H14Z', '#ffe066', '#c9961a')}${solid('M86 70H68V88Z', '#f5c93a', '#c9961a')}${line('M26 32H72M26 46H72M26 60H54', '#b98a1a', 4.5)}</g>`;
export const carpet = `${solid('M34 30H92V92H10Q34 70 34 30Z', '#d42a4a', '#6d0f2a')}${line('M44 32Q44 68 24 86M86 32V88', '#ffb0c0', 3)}${solid('M8 12H92V36H8Z', '#f0506a', '#6d0f2a')}${disc(14, 24, 12, '#ff8fa0', ' stroke="#6d0f2a" stroke-width="3"')}${disc(14, 24, 5, '#d42a4a')}`;
/**
 * The beam goes first, so that the lamp covers its tip.
 */
export const spotlight = `<linearGradient id="beam" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffd84a" stop-opacity="0.95"/><stop offset="1" stop-color="#ffe98a" stop-opacity="0.25"/></linearGradient><path d="M46 54L98 60L66 98Z" fill="url(#beam)"/><g transform="rotate(45 36 36)">${solid('M6 20H44L58 12V60L44 52H6Q0 36 6 20Z', '#5a4f8c', '#2b2350')}${solid('M56 10H64V62H56Z', '#ffe98a', '#a85a08')}${line('M14 28H36', '#ffffff', 4, ' opacity="0.4"')}</g>`;

/** In the order of the exhibits. */
const drawings = [
  plain('admission-tickets'), plain('clapper-board'), directorsChair, chalk, plain('banana'),
  plain('film-projector'), plain('notebook-with-decorative-cover'), pair('top-hat', 'dashing-away', 42), plain('trumpet'), sword,
  plain('optical-disk'), plain('high-heeled-shoe'), pipe, plain('clown-face'), plain('control-knobs'),
  pair('headphone', 'gem-stone', 44), cape, moustache, screen, pair('kite', 'dragon-face', 52),
  pair('full-moon', 'rocket', 44), gramophone, pair('television', 'speech-balloon', 44), plain('stopwatch'), pair('clapper-board', 'gem-stone', 50),
  pair('megaphone', 'sun', 44), curtain,
];
// Compares lengths only: surplus drawings pass, and a wrong order goes unnoticed.
if (drawings.length < exhibits.length) throw new Error(`there are ${exhibits.length} exhibits, but ${drawings.length} drawings of them`);

/**
 * Here icon is the table's file name and hides the imported function. Scaling by 0.84 puts the
 * field at 8 to 92 across and 7 to 91 down; rimmed works on the result, outside that scaling.
 */
export const pictures: Recipes = Object.fromEntries(exhibits.map(({ icon }, i) => [`ui/icon/${icon}.png`, { size: [100, 100], svg: rimmed(put(8, 7, drawings[i], { scale: 0.84 })), atlas: 'exhibits' }]));
