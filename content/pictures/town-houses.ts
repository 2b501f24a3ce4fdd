/*
 * Draws the buildings of the town as strings of SVG, each around the middle of its own ground, so
 * whoever shows one must move it to its place. A house stacks boxes from the ground up and from
 * back to front, because later shapes cover earlier ones; the third number of a spot is the
 * height, and a storey usually starts where the one below ends. Most houses hand their inside to
 * plot for shadow, floor and bushes. Drawings for a box's left face are laid out in its first and
 * third sizes, those for the right face in its second and third. Fills and filters named town-…
 * must be defined in the same document.
 */
import { STARS } from '../stars';
import { headIn } from './faces-icons';
import { arch, at, awning, box, bulbs, chain, drum, glow, gold, type Hour, lineTo, many, onLeft, pane, panes, r, shape, type Spot, star } from './town-draw';
import { bush } from './town-green';

/** A building around the middle of its ground. */
export type House = (t: Hour) => string;

/**
 * The outline reaches 44 past the building towards larger x but only 8 towards larger y, so the
 * shadow falls to one side. It has to come first in a house, or it would darken the walls.
 */
const shadow = (a: number) =>
  `<g filter="url(#town-soft)" opacity=".34">${shape([[-a / 2 - 4, a / 2 + 8], [a / 2 + 8, a / 2 + 8], [a / 2 + 44, a / 2 - 30], [a / 2 + 44, -a / 2 - 30], [-a / 2, -a / 2]], '#1d0a4a')}</g>`;
/** Ground of a building: shadow, a stone floor, bushes at its front edges. */
const plot = (t: Hour, size: number, inner: string) =>
  shadow(size - 6) + box(t, [0, 0], [size, size, 5], '#f6e3c8') + inner +
  bush(t, ...at([-size / 2 + 8, size / 2 - 2, 4]), 0.72) + bush(t, ...at([size / 2 - 2, -size / 2 + 8, 4]), 0.72) + bush(t, ...at([size / 2 - 4, size / 2 - 4, 4]), 0.66);

/** A temple of film with a golden star over its gable. */
export const awardHall: House = (t) => {
  // e is half the width of the 102 wide slab under the roof and g the height of the gable. The
  // slab ends at 74 + 12 = 86, so the ridge lies at 86 + 34 = 120.
  const e = 51, g = 34, door = t.night ? '#ffd98a' : '#8a56d6', carpet = t.of('#f0436a', 0.06);
  // The column's shade lies over the shaft but under the golden head and the foot, which are 2
  // wider on either side.
  const column = (x: number) => `<rect x="${x}" width="11" height="60" rx="4" fill="${t.of('#fff8e8')}"/><rect x="${x}" width="11" height="60" rx="4" fill="url(#town-round)" opacity=".5"/><rect x="${x - 2}" width="15" height="6" rx="2" fill="${gold}"/><rect x="${x - 2}" y="55" width="15" height="6" rx="2" fill="${t.of('#ffe7b8')}"/>`;
  // One drawing, 92 by 60, serves both visible walls. The five columns start at 3 and stand 18.8
  // apart, so the last ends at 89.2, within the wall. They come after the arch and therefore stand
  // before it.
  const front = `<rect width="92" height="60" fill="${t.night ? '#b0527c' : '#d9b5ee'}"/>${t.night ? '<rect width="92" height="60" fill="url(#town-pool)"/>' : ''}${arch(33, 12, 26, 48, door)}${many(5, (i) => column(r(3 + i * 18.8)))}`;
  const frieze = `<rect y="8" width="102" height="4" fill="${gold}"/>`;
  // The floors rise 0, 7, 14, 74 and 86. The carpet starts at the wall at height 15, slopes over
  // the two steps to 1 and then runs flat to y 92. The ridge follows y, so the slope towards -e is
  // painted first and the one towards e after it, then the gable that closes the front. The drum
  // begins at 113, below the ridge at 120, so its foot is sunk in the roof and no gap shows.
  return (
    shadow(124) + box(t, [0, 0], [126, 126, 7], '#f6e3c8') + box(t, [0, 0, 7], [114, 114, 7], '#fdeed6') + box(t, [0, 0, 14], [92, 92, 60], '#e9c7f0', { left: front, right: front }) +
    shape([[-11, 47, 15], [11, 47, 15], [11, 64, 1], [-11, 64, 1]], carpet) + shape([[-11, 64], [11, 64], [11, 92], [-11, 92]], carpet) + lineTo([[-8, 47, 15], [-8, 64, 1], [-8, 92]], '#ffd24d', 1.6) + lineTo([[8, 47, 15], [8, 64, 1], [8, 92]], '#ffd24d', 1.6) +
    box(t, [0, 0, 74], [102, 102, 12], '#fff4dc', { left: frieze + many(7, (i) => star(9 + i * 14, 4.5, 3)), right: frieze }) +
    shape([[-e, -e, 86], [0, -e, 86 + g], [0, e, 86 + g], [-e, e, 86]], t.of('#a678f0', 0.2)) + shape([[e, -e, 86], [0, -e, 86 + g], [0, e, 86 + g], [e, e, 86]], t.of('#8f5be0')) +
    many(5, (i) => lineTo([[e, i * 17 - 34, 86], [0, i * 17 - 34, 86 + g]], '#ffffff', 1.5, 'opacity=".25"')) +
    shape([[-e, e, 86], [e, e, 86], [0, e, 86 + g]], t.of('#fff4dc')) + lineTo([[-e, e, 86], [0, e, 86 + g], [e, e, 86], [-e, e, 86]], '#ffc83d', 4) + lineTo([[0, e, 86 + g], [0, -e, 86 + g]], '#ffd86b', 4) + onLeft([-e, e, 86 + g], star(e, 21, 9)) +
    (t.night ? glow(...at([0, 0, 156]), 70) : '') + drum(t, [0, 0, 113], 9, 11, '#ffd86b', '#ffd86b', true) + star(...at([0, 0, 151]), 25) + star(at([0, 0, 151])[0] - 2, at([0, 0, 151])[1] - 3, 10, '#fff9dc', 'opacity=".8"')
  );
};

/** Marquee with running lights, posters, a tall sign and a bucket of popcorn on the roof. */
export const cinema: House = (t) => {
  // Inside the cinema this name hides the poster further down that publicity shows.
  const poster = (x: number, a: string, b: string) => `<rect x="${x}" y="30" width="22" height="34" rx="3" fill="${gold}"/><rect x="${x + 3}" y="33" width="16" height="28" rx="2" fill="${a}"/><circle cx="${x + 11}" cy="44" r="5" fill="${b}"/><path d="M${x + 4} 60q7 -13 14 0z" fill="${b}"/>`;
  // The doors end at 30 + 46 = 76, the height of the wall, so they stand on the floor. They fill
  // the space between the two posters.
  const doors = `<rect x="31" y="30" width="38" height="46" rx="4" fill="${t.of('#8a1c42')}"/>${[34, 51].map((x) => `<rect x="${x}" y="33" width="15" height="43" rx="2" fill="${t.night ? '#ffe29a' : '#fff0cf'}"/>`).join('')}<circle cx="46" cy="56" r="1.8" fill="#c05a1a"/><circle cx="54" cy="56" r="1.8" fill="#c05a1a"/>`;
  // A dark band with two rows of eight light holes, 12 apart; the last ends at 94 on a wall 96
  // wide.
  const strip = `<rect y="46" width="96" height="18" fill="${t.of('#4a2270')}"/>${many(8, (i) => `<rect x="${3 + i * 12}" y="49" width="7" height="4" rx="1" fill="${t.of('#fff4dc')}"/><rect x="${3 + i * 12}" y="57" width="7" height="4" rx="1" fill="${t.of('#fff4dc')}"/>`)}`;
  // Each entry is x, y and radius. The golden spot is 0.42 of the radius and sits a little to the
  // lower right of its kernel.
  const corn = [[-17, -3, 9], [0, -6, 11], [16, -3, 9], [-9, -14, 10], [8, -15, 10], [0, -24, 9], [-20, -12, 6], [20, -13, 6], [11, -25, 6]].map(([x, y, q]) => `<circle cx="${x}" cy="${y}" r="${q}" fill="${t.lit('#fff1b8', 0.3)}"/><circle cx="${x + 2}" cy="${y + 3}" r="${r(q * 0.42)}" fill="#ffc23d" opacity=".75"/>`).join('');
  // The outline is kept apart because the bucket paints it twice, once as paper and once as shade.
  const cup = 'M-29 -46L-20 2Q0 12 20 2L29 -46Z', [bx, by] = at([-16, -16, 80]);
  // The stripes lie between paper and shade, so the rounding darkens them too. The middle one
  // reaches down to 8 and the others to 5, as the foot of the cup is curved. The corn comes last
  // and covers the rim.
  const bucket = `<g transform="translate(${bx} ${by})"><ellipse cx="8" cy="4" rx="30" ry="13" fill="#1d0a4a" opacity=".3"/><path d="${cup}" fill="${t.of('#fffdf6')}"/>${[-2, 0, 2].map((i) => `<path d="M${i * 11 - 6} -45L${i * 8 - 4} ${i ? 5 : 8}h8L${i * 11 + 6} -45Z" fill="${t.lit('#f5345a')}"/>`).join('')}<path d="${cup}" fill="url(#town-round)"/><g transform="translate(0 -44)">${corn}</g></g>`;
  const sign = `<rect x="2" y="5" width="9" height="78" rx="3" fill="#fffaf0"/>${many(4, (i) => star(6.5, 16 + i * 18, 5, '#f0324f'))}`;
  // Laid out for the 84 by 34 face of the marquee. The text means premiere and needs its font
  // loaded to look as drawn. The bulbs come last, over the edge of the panel.
  const marquee = `<rect x="5" y="4" width="74" height="26" rx="5" fill="#fffaf0"/>${star(15, 17, 6, '#f0324f')}${star(69, 17, 6, '#f0324f')}<text x="42" y="25" font-family="ZCOOL KuaiLe" font-size="22" text-anchor="middle" fill="#5a2fa6">首映</text>${bulbs(t, 3, 2, 78, 30, 9.75)}`;
  // The marquee is 18 deep around y 56, so its back at 47 sits just inside the wall at 48 and
  // leaves no gap. The tall sign at the front corner follows it, rising from 24 to 112, with its
  // star above at 126.
  return plot(t, 108,
    box(t, [0, 0, 5], [96, 96, 76], '#ff5f86', { left: poster(4, '#7a44dd', '#ffd0a6') + doors + poster(74, '#1c9cc8', '#ffe08a'), right: many(3, (i) => pane(t, 12 + i * 28, 10, 18, 25, i !== 1, 9)) + strip, top: `<rect x="7" y="7" width="82" height="82" rx="6" fill="${t.of('#d9446f')}"/>`, roof: '#ffe0d2' }) +
    chain(t, 0, 0, 96, 96, 82) + bucket + (t.night ? glow(...at([-4, 66, 56]), 72, 'warm', 0.75) : '') +
    box(t, [-5, 56, 44], [84, 18, 34], '#ffd24d', { lit: true, left: marquee, right: '<rect x="4" y="6" width="10" height="22" rx="3" fill="#fffaf0"/>' }) +
    (t.night ? glow(...at([50, 50, 96]), 46, 'rose', 0.8) : '') + box(t, [51, 51, 24], [13, 13, 88], '#ffc83d', { lit: true, left: sign, right: sign }) + star(...at([51, 51, 126]), 14));
};

/** Stalls under striped awnings, golden bars that rise on the roof. */
export const market: House = (t) => {
  const fruit = ['#ff5d73', '#ffb02e', '#5fcf6a', '#b36bff', '#4aa8ff'];
  // The fruit is painted before its crate, so the crate's edge at 47 hides the lower part and the
  // fruit seems to lie inside. The index i picks the colour, so five crates need five entries in
  // fruit.
  const goods = `<rect x="4" y="10" width="84" height="52" rx="3" fill="${t.night ? '#ffe29a' : '#fff3d8'}"/>` + many(5, (i) => `${many(3, (j) => `<circle cx="${r(10 + i * 16.2 + j * 4)}" cy="${46 - (j % 2) * 3}" r="4" fill="${fruit[i]}"/>`)}<rect x="${r(7 + i * 16.2)}" y="47" width="14" height="15" rx="2" fill="${t.of('#c48246')}"/><rect x="${r(7 + i * 16.2)}" y="51" width="14" height="2" fill="#fff" opacity=".35"/>`);
  // The bars stand on the upper roof, which ends at 69 + 30 = 99. The last is 48 high and ends at
  // 148, and the star at 162 hangs above it; a change in its height means moving the star as well.
  const bars = ([[16, '#ffe08a'], [30, '#ffc83d'], [48, '#ffa62b']] as [number, string][]).map(([h, c], i) => box(t, [-22 + i * 22, 4, 100], [15, 15, h], c, { lit: true })).join('');
  // The awnings are fixed near the top of the lower walls and stick out before them, so they are
  // painted after everything else on the building.
  return plot(t, 102,
    box(t, [0, 0, 5], [92, 92, 64], '#ffb04d', { left: goods, right: goods, roof: '#ffe8c4' }) +
    box(t, [-3, -3, 69], [74, 74, 30], '#fff4dc', { left: panes(t, 7, 7, [4, 1], [11, 15], [5, 0], 2), right: panes(t, 7, 7, [4, 1], [11, 15], [5, 0], 1), roof: '#e2cfff', top: `<rect x="6" y="6" width="62" height="62" rx="5" fill="${t.of('#b58cf0')}"/>` }) +
    (t.night ? glow(...at([10, 4, 128]), 54, 'warm', 0.6) : '') + bars + star(...at([22, 4, 162]), 11) + awning(t, 'left', [-46, 46, 68], 92, '#ff5d73', 15, 8) + awning(t, 'right', [46, 46, 68], 92, '#ff5d73', 15, 8));
};

/** Where the wheel of the arcade turns: its hub. */
export const HUB: Spot = [-4, -8, 110];
/** An arcade; its big wheel is a picture of its own, because it turns. */
export const gameCentre: House = (t) => {
  const pad = `<rect x="7" y="8" width="78" height="32" rx="14" fill="${t.of('#27357d')}"/><path d="M17 20h6v-6h8v6h6v8h-6v6h-8v-6h-6z" fill="#fff"/><circle cx="62" cy="28" r="5.5" fill="#ff5fa2"/><circle cx="75" cy="20" r="5.5" fill="#ffd24d"/><rect x="43" y="22" width="10" height="5" rx="2.5" fill="#6ff0e4"/>`;
  const cabins = '<rect y="4" width="92" height="4" fill="#ff8fc8"/>' + many(3, (i) => `<rect x="${6 + i * 28}" y="13" width="23" height="36" rx="4" fill="${t.lit(['#ff6fa8', '#ffc23d', '#9a6bff'][i])}"/><rect x="${9 + i * 28}" y="17" width="17" height="14" rx="2" fill="${t.night ? '#d8fff8' : '#e6faff'}"/><circle cx="${13 + i * 28}" cy="40" r="2.6" fill="#fff"/><circle cx="${21 + i * 28}" cy="40" r="2.6" fill="#fff3a0"/>`);
  // The legs run from the hub down to 54, just under the roof's height of 55. Their feet at -34
  // and 26 lie 30 to either side of the hub's x of -4; these numbers do not follow when HUB is
  // moved.
  const leg = (x: number) => lineTo([HUB, [x, HUB[1], 54]], t.of('#fff4dc'), 6), [jx, jy] = at([30, 34, 54]);
  const stick = `<ellipse cx="${jx}" cy="${jy}" rx="15" ry="7.5" fill="${t.of('#27357d')}"/><path d="M${jx} ${jy}L${jx + 5} ${jy - 26}" stroke="${t.of('#e8e2ff')}" stroke-width="6" stroke-linecap="round"/><circle cx="${jx + 6}" cy="${jy - 32}" r="11" fill="${t.lit('#ff4d6d')}"/><circle cx="${jx + 6}" cy="${jy - 32}" r="11" fill="url(#town-ball)"/>`;
  // The glow and legs are painted here, so the wheel has to be laid over the finished house with
  // its middle on HUB.
  return plot(t, 102,
    box(t, [0, 0, 5], [92, 92, 50], '#2cc9c4', { left: pad, right: cabins, roof: '#d2fff6', top: `<rect x="7" y="7" width="78" height="78" rx="6" fill="${t.of('#27aab2')}"/>` }) +
    chain(t, 0, 0, 92, 92, 56) + (t.night ? glow(...at(HUB), 84, 'rose', 0.5) : '') + leg(-34) + leg(26) + stick);
};
/** The wheel as one sees it from the front; the scene leans it into the wall's plane. Round cabins look the same at every angle. */
export const WHEEL = 136;
/**
 * Built once when the module loads and without an hour, so day and night share the same string.
 */
export const wheel = (() => {
  // Gives the point i eighths of a turn round the circle. As y grows downwards, 0 is at the right,
  // 2 at the bottom and 4 at the left.
  const R = 52, at8 = (i: number, q = R) => [r(q * Math.cos((i * Math.PI) / 4)), r(q * Math.sin((i * Math.PI) / 4))];
  // The four colours repeat after half a turn, so opposite cabins match.
  const cabin = (i: number) => { const [x, y] = at8(i); return `<circle cx="${x}" cy="${y}" r="11" fill="${['#ffd24d', '#5ad1ff', '#ff6f8f', '#7be08a'][i % 4]}"/><circle cx="${x}" cy="${y}" r="11" fill="url(#town-ball)" opacity=".6"/><circle cx="${x}" cy="${y}" r="5.5" fill="#fff7d8"/>`; };
  // The middle is moved to half of WHEEL, 68. A cabin reaches 52 + 11 = 63 from it, which leaves 5
  // free on each side; a larger R needs a larger WHEEL. Spokes come first, so that rim, cabins and
  // hub cover their ends.
  return `<g transform="translate(${WHEEL / 2} ${WHEEL / 2})">${many(8, (i) => `<path d="M0 0L${at8(i).join(' ')}" stroke="#e9dcff" stroke-width="3"/>`)}<circle r="${R}" fill="none" stroke="#ff7fc0" stroke-width="7"/><circle r="${R}" fill="none" stroke="#fff" stroke-width="2" stroke-dasharray="2 9" stroke-linecap="round"/><circle r="${R - 14}" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="2.5"/>${many(8, cabin)}<circle r="11" fill="${gold}"/>${star(0, 0, 6, '#fff')}</g>`;
})();

/** An observatory that looks for stars. */
export const scouting: House = (t) => {
  // The dome is a half circle of radius 47 above, closed below by an arc half as high, which
  // follows the round edge of the drum.
  const [x, y] = at([-3, -3, 80]), R = 47, cap = `M${x - R} ${y}A${R} ${R} 0 0 1 ${x + R} ${y}A${R} ${R / 2} 0 0 1 ${x - R} ${y}Z`;
  const left = pane(t, 8, 15, 15, 24, true, 7) + arch(33, 10, 26, 42, t.of('#fff7e6')) + arch(37, 14, 18, 38, t.night ? '#ffd98a' : '#7a4bc4') + pane(t, 69, 15, 15, 24, true, 7);
  const right = [8, 31, 54].map((a, i) => pane(t, a, 15, 15, 24, i !== 1, 7)).join('') + pane(t, 76, 15, 10, 24, true, 5);
  // The dark opening is painted on the bare dome and the shade over both, so the opening seems to
  // bend with it.
  const dome = `<path d="${cap}" fill="${t.of('#f4f2ff', 0.1)}"/><path d="M${x - 20} ${y + 21}Q${x - 26} ${y - 26} ${x - 6} ${y - 46}L${x + 14} ${y - 45}Q${x - 4} ${y - 20} ${x + 3} ${y + 23}Z" fill="${t.of('#3a2a86')}"/><path d="${cap}" fill="url(#town-ball)"/>`;
  // The telescope is drawn lying along x and then turned by -118 degrees, which points it up and
  // slightly left. Its front end, 65 along, lands near x - 41 and y - 81, which is why the night
  // glow is centred around there.
  const scope = `<g transform="translate(${x - 11} ${y - 24}) rotate(-118)"><rect x="-10" y="-11" width="40" height="22" rx="6" fill="${gold}"/><rect x="26" y="-15" width="34" height="30" rx="7" fill="${t.lit('#9a5cf0')}"/><rect x="26" y="-15" width="34" height="10" rx="5" fill="#fff" opacity=".35"/><rect x="56" y="-18" width="9" height="36" rx="4.5" fill="${gold}"/></g>`;
  // The walls end at 57, where the drum begins; it is 22 high and ends at 79, just below the
  // dome's middle at 80. The golden ring is painted before the dome, and the telescope after it.
  return plot(t, 102,
    box(t, [0, 0, 5], [92, 92, 52], '#6a97ff', { left, right, roof: '#e6ecff', top: `<rect x="6" y="6" width="80" height="80" rx="6" fill="${t.of('#8fb0ff')}"/>` }) +
    drum(t, [-3, -3, 57], 34, 22, '#fff4dc', '#ffd86b') + `<path d="M${x - 48} ${y + 4}A48 24 0 0 0 ${x + 48} ${y + 4}" stroke="#ffc83d" stroke-width="6" fill="none"/>` + dome + (t.night ? glow(x - 44, y - 76, 44) : '') + scope +
    onLeft([-46, 46, 57], `<rect x="12" y="-15" width="68" height="24" rx="12" fill="#ffd86b"/><rect x="15" y="-12" width="62" height="18" rx="9" fill="#3a2a86"/>${many(3, (i) => star(28 + i * 18, -3, i === 1 ? 8 : 6.5))}`));
};

/**
 * Made once while the module loads. STARS must hold an entry with id 63, as the exclamation mark
 * only quiets the type checker. The 58, 8 and 11 repeat the size and corner of the pink panel in
 * the screen below, so they change together.
 */
const poster = headIn(58, STARS.find(({ id }) => id === 63)!, 'laugh', 8, 11);
/** A tower whose screen shows the star of the day, and a golden megaphone. */
export const publicity: House = (t) => {
  const [x, y] = at([-4, -4, 130]);
  const screen = `<rect x="4" y="7" width="66" height="66" rx="7" fill="${gold}"/><rect x="8" y="11" width="58" height="58" rx="4" fill="#ff9ccb"/><circle cx="37" cy="42" r="27" fill="#ffd9ec" opacity=".8"/>${poster}`;
  // Drawn pointing right and then turned by -24 degrees, which lifts the mouth. The wide ellipse
  // closes the cone's end, the orange one inside makes it look hollow, and the curved line before
  // it suggests sound.
  const megaphone = `<g transform="translate(${x} ${y}) rotate(-24)"><rect x="-26" y="-9" width="22" height="18" rx="6" fill="${t.lit('#f5345a')}"/><path d="M-6 -10L30 -27V27L-6 10Z" fill="${gold}"/><ellipse cx="30" rx="9" ry="27" fill="#fff6dc"/><ellipse cx="30" rx="5" ry="19" fill="#f08a1c"/><path d="M-16 8l5 16h8l-5 -16z" fill="${t.of('#7a4bc4')}"/><path d="M47 -13q8 13 0 26" stroke="#fff9dc" stroke-width="4.5" fill="none" stroke-linecap="round"/></g>`;
  // The base ends at 5 + 38 = 43, where the tower starts, and the tower ends at 119. The megaphone
  // hangs on a spot at 130 and comes last, so it stands over the roof.
  return plot(t, 102,
    box(t, [0, 0, 5], [92, 92, 38], '#bb99ff', { left: panes(t, 8, 10, [4, 1], [13, 19], [8, 0], 3), right: panes(t, 8, 10, [4, 1], [13, 19], [8, 0], 1), roof: '#f2e8ff' }) + chain(t, 0, 0, 92, 92, 44) + (t.night ? glow(...at([-4, 40, 84]), 78, 'rose', 0.5) : '') +
    box(t, [-4, -4, 43], [74, 74, 76], '#9a66ec', { left: screen, right: panes(t, 9, 11, [3, 3], [13, 15], [9, 8], 2), roof: '#f2e8ff', top: `<rect x="6" y="6" width="62" height="62" rx="5" fill="${t.of('#b58cf0')}"/>` }) + megaphone);
};
