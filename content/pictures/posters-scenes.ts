/*
 * Draws the backdrops of film posters as strings of SVG, one function per scene, each fed with the
 * colours of the film. Small helpers return fragments, and a scene joins them from back to front:
 * a sheet of colour first, then sky, houses or light, and the ground near the end. Chance is only
 * apparent, because rand depends on nothing but its index, so the same palette gives the same
 * picture each time. foot supplies a separate layer that darkens the lower part and belongs above
 * the scene.
 */
import { glow, idOf, mix, run } from './shapes';

/** Size of every poster. */
export const W = 240, H = 360;
/** From here on downwards a poster is calm: the title lies there. */
export const CALM = 236;

/** Colours of one film: the ground, the accent, a third one. */
export type Palette = [ground: string, accent: string, third: string];
/** A backdrop of W × H, quiet from CALM downwards. */
type Scene = (colours: Palette) => string;

/** Darker without losing the colour, a breath of violet in it. */
const dark = (c: string, part = 0.6) =>
  mix(c, '#' + [1, 3, 5].map((i, k) => Math.round(parseInt(c.slice(i, i + 2), 16) * 0.2 + [10, 4, 26][k]).toString(16).padStart(2, '0')).join(''), part);
/**
 * The counterpart of dark, with one warm near-white as the goal for all colours. dark works out a
 * goal from the colour itself: for white, 255 * 0.2 plus 10, 4 and 26 gives #3d374d. It cuts the
 * digits in pairs at 1, 3 and 5, so it needs a full #rrggbb, also from what is mixed before.
 */
const light = (c: string, part = 0.6) => mix(c, '#fffaf0', part);
/**
 * Calls draw with 0 to n - 1 in rising order and joins the results without a separator. Callers
 * depend on that order: later pieces cover earlier ones, and some move an x along from call to
 * call. An empty string leaves a piece out.
 */
const many = (n: number, draw: (i: number) => string) => Array.from({ length: n }, (_, i) => draw(i)).join('');
/**
 * A number from 0 up to but not including 1, always the same for the same index. Callers add
 * offsets such as 50 or 90 to get a second and third value for one thing; without them its place,
 * size and brightness would rise and fall together.
 */
const rand = (i: number) => {
  // The large factor pushes the fine digits of the sine in front, so neighbouring indexes end up
  // far apart.
  const v = Math.sin(i * 12.9898 + 4.1) * 43758.5453;
  // Taking off the floor also works below zero: -3.25 less -4 gives 0.75, where a remainder would
  // stay negative.
  return v - Math.floor(v);
};
/**
 * One decimal is finer than the eye needs at this size and keeps the strings short: 187.26 becomes
 * 187.3. It also removes the tiny remainders that sine and cosine leave where the result should be
 * whole.
 */
const n1 = (v: number) => Math.round(v * 10) / 10;

/**
 * from and to say where the colours change, y and h which band is painted. Both count in poster
 * coordinates and are independent: a sky may reach its last colour at 240 and keep it down to 360.
 * Bands that end at the lower edge need y + h = H, as 190 + 170. For a plain ground the same
 * colour is given twice.
 */
const sheet = (colours: string[], from = 0, to = H, y = 0, h = H) => {
  const [defs, paint] = run(colours, from, to);
  // The definition travels with the rectangle that uses it, so a sheet can be joined anywhere
  // without further care.
  return `${defs}<rect y="${y}" width="${W}" height="${h}" fill="${paint}"/>`;
};
/**
 * The colour must come without an opacity, since one is appended here. It fades to the same colour
 * at 0, not to another one, so the rim has no tint of its own.
 */
const shine = (x: number, y: number, r: number, c: string, o = 0.8) => {
  const [defs, paint] = glow([`${c}/${o}`, `${c}/0`], x, y, r);
  // The circle has the radius of the glow and ends just where the light reaches zero, so no edge
  // shows.
  return `${defs}<circle cx="${x}" cy="${y}" r="${r}" fill="${paint}"/>`;
};
/**
 * The fifth value is an opacity, unlike the string of extra attributes that the disc from shapes
 * is given in parcels. The attribute is left out at 1.
 */
const disc = (x: number, y: number, r: number, fill: string, o = 1) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${o < 1 ? ` opacity="${o}"` : ''}/>`;
/**
 * Filled without a stroke. SVG closes an open path for the filling, but the scenes write the Z.
 */
const shape = (d: string, fill: string, o = 1) => `<path d="${d}" fill="${fill}"${o < 1 ? ` opacity="${o}"` : ''}/>`;
/**
 * The fill is switched off because a bent line would otherwise be filled black between its ends.
 * Round caps add half the width at both ends, so a line of 8 reaches 4 further than its path.
 */
const line = (d: string, stroke: string, w: number, o = 1) => `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${w}" stroke-linecap="round"${o < 1 ? ` opacity="${o}"` : ''}/>`;
/**
 * Stars keep to the upper h of the poster. Their radius runs from 0.7 to 2 and their opacity from
 * 0.4 to 0.9. A scene with fewer stars uses the first ones of the same row, with the heights
 * stretched to its own h.
 */
const starry = (n: number, h: number, c = '#ffffff') => many(n, (i) => disc(n1(rand(i) * W), n1(rand(i + 50) * h), n1(0.7 + rand(i + 90) * 1.3), c, 0.4 + 0.5 * rand(i + 7)));
/**
 * The point x,y is the middle of the left puff, not of the cloud, which reaches from 15 left of it
 * to 59 right, times s. The opacity sits on the group: on the single circles it would show every
 * overlap as a brighter patch.
 */
const cloud = (x: number, y: number, s: number, c: string, o = 1) => `<g transform="translate(${x} ${y}) scale(${s})" fill="${c}"${o < 1 ? ` opacity="${o}"` : ''}><circle r="15"/><circle cx="20" cy="-8" r="20"/><circle cx="44" cy="-2" r="15"/><rect x="-15" y="-2" width="74" height="17" rx="8.500"/></g>`;
/** Houses as far as one sees, with some windows lit. */
const roofs = (y: number, tall: number, c: string, window: string, seed: number) => {
  // The row starts left of the edge, so the first house looks cut off. This x is shared by all
  // nine calls below and moves on with each.
  let x = -6;
  return many(9, (i) => {
    // Widths are 22 to 41, heights 0.45 to nearly 1 of tall: with 110 that is 49 to 109. left has
    // to be noted before x moves on, because the roof and windows still need it.
    const w = 22 + Math.floor(rand(i + seed) * 20), h = Math.floor(tall * (0.45 + 0.55 * rand(i * 3 + seed))), left = x, top = rand(i + seed * 2);
    // The 2 leaves a slit of sky between neighbours.
    x += w + 2;
    // About a quarter of the houses get a gable 16 high, a fifth a half circle whose radius is
    // half the width, and the rest a flat roof. Each variant ends at the upper right corner, where
    // the wall goes down again.
    const roof = top < 0.25 ? `L${left + w / 2} ${y - h - 16}L${left + w} ${y - h}` : top < 0.45 ? `A${w / 2} ${w / 2} 0 0 1 ${left + w} ${y - h}` : `H${left + w}`;
    // Windows come after their house and so lie on it. There are two for every 13 of height: 60
    // gives four rows and eight places, with j % 2 as the column and j >> 1 as the row. Places
    // below 0.55 stay dark, so a little under half are lit. The seed changes shapes and lights
    // together.
    return shape(`M${left} ${y}V${y - h}${roof}V${y}Z`, c) + many(Math.floor(h / 13) * 2, (j) => (rand(i * 40 + j + seed) < 0.55 ? '' : `<rect x="${left + 5 + (j % 2) * (w / 2 - 1)}" y="${y - h + 7 + (j >> 1) * 13}" width="5" height="7" rx="1" fill="${window}"/>`));
  });
};
/**
 * The T mirrors the first bend, so the crest on the left is followed by a dip on the right. The
 * curve rises only half of swing: y 186 with 52 peaks at about 160. at slides the crest sideways.
 * The shape is filled to the lower edge, so nearer hills must be drawn later.
 */
const hill = (y: number, swing: number, c: string, at = 0) => shape(`M0 ${y}Q${60 + at} ${y - swing} ${120 + at} ${y}T${W} ${y - swing / 2}V${H}H0Z`, c);
/**
 * The point is the middle of the body, and the cord goes up 60 times s. To hang from the upper
 * edge a lantern needs a y of about that or less: at 38 with 0.66 the cord starts at -1.6.
 */
const lantern = (x: number, y: number, s: number) => `<g transform="translate(${x} ${y}) scale(${s})"><path d="M0 -60V-15" stroke="#ffd166" stroke-width="2"/>${disc(0, 0, 30, '#ff7a3c', 0.35)}<ellipse rx="18" ry="15" fill="#e5232e"/><ellipse rx="9" ry="15" fill="#ff6a4a"/><rect x="-9" y="-18" width="18" height="5" rx="2" fill="#ffd166"/><rect x="-9" y="13" width="18" height="5" rx="2" fill="#ffd166"/><path d="M0 18v14" stroke="#ffd166" stroke-width="4"/></g>`;
/**
 * Four stripes, dark and plain in turn, make the folds. Each is 0.5 wider than its step, 12
 * instead of 11.5 for a width of 46, so no slit shows between them. They hang 30 below CALM, and
 * the stage floor, drawn later, covers their ends.
 */
const fold = (x: number, w: number, c: string) => many(4, (i) => shape(`M${x + (i * w) / 4} 0h${n1(w / 4 + 0.5)}V${CALM + 30}h${-n1(w / 4 + 0.5)}Z`, i % 2 ? c : dark(c, 0.28)));

/**
 * Only space, disco, shelves, neon and fireworks use the third colour; the others ignore it. Lists
 * inside the calls go by index and need as many entries as the count given to many. Where
 * something fades with distance, i drives it: the sun's path in sea starts about 92 long at
 * opacity 0.7 and shrinks to 22 at 0.16 over 13 lines. Numbers are tuned for 240 by 360, so
 * changing W or H alone would not resize a scene.
 */
export const scenes = {
  /** A town by night, lights in the windows. */
  town: ([a, b]) => sheet([dark(a, 0.45), a, mix(a, b, 0.55)], 0, 240) + starry(34, 130) + roofs(214, 110, mix(a, b, 0.2), light(b, 0.3), 3) + roofs(240, 74, dark(a, 0.5), b, 11) + sheet([dark(a, 0.5), dark(a, 0.8)], 238, H, 238, 122),
  /** Hills under a wide sky. */
  hills: ([a, b]) => sheet([mix(a, '#ffffff', 0.25), light(b, 0.45)], 0, 200) + disc(186, 54, 26, light(b, 0.75)) + shine(186, 54, 70, light(b, 0.6), 0.6) + cloud(34, 52, 0.8, '#ffffff', 0.85) + hill(186, 52, mix(a, b, 0.25)) + hill(212, 40, a, 40) + hill(246, 26, dark(a, 0.3), -20),
  /** The sun goes down over the water. */
  sea: ([a, b]) => sheet([a, mix(a, b, 0.6), b], 0, 196) + disc(120, 172, 58, light(b, 0.72)) + shine(120, 172, 120, light(b, 0.5), 0.55) + sheet([mix(a, b, 0.35), a, dark(a, 0.55)], 190, 330, 190, 170) + many(13, (i) => line(`M${n1(120 - (54 - i * 3.4) + rand(i) * 12)} ${198 + i * 6}h${n1((54 - i * 3.4) * 1.7)}`, light(b, 0.65), 3, 0.7 - i * 0.045)),
  /** A huge moon behind dark land. */
  moon: ([a, b]) => sheet([dark(a, 0.55), a, mix(a, b, 0.35)], 0, 250) + starry(40, 190) + shine(120, 112, 130, b, 0.5) + disc(120, 112, 76, light(b, 0.62)) + disc(94, 92, 13, b, 0.28) + disc(146, 138, 18, b, 0.24) + disc(140, 78, 8, b, 0.26) + cloud(6, 150, 0.9, dark(a, 0.1), 0.75) + cloud(172, 176, 0.8, dark(a, 0.1), 0.75) + hill(232, 30, dark(a, 0.72)),
  /** Rays from the middle. */
  rays: ([a, b]) => sheet([a, a]) + many(12, (i) => { const q = (i * Math.PI) / 6, r = 330; return shape(`M120 124L${n1(120 + r * Math.cos(q))} ${n1(124 + r * Math.sin(q))}L${n1(120 + r * Math.cos(q + 0.26))} ${n1(124 + r * Math.sin(q + 0.26))}Z`, light(a, 0.24)); }) + shine(120, 124, 130, b, 0.9) + shape(`M0 244Q120 216 240 244V${H}H0Z`, dark(a, 0.45)),
  /** Rain between lamps. */
  rain: ([a, b]) => sheet([dark(a, 0.5), a, light(a, 0.18)], 0, 250) + roofs(232, 120, dark(a, 0.25), mix(a, b, 0.5), 21) + shine(44, 70, 60, b, 0.7) + line('M44 74V236', dark(a, 0.7), 5) + disc(44, 72, 9, light(b, 0.5)) + many(44, (i) => line(`M${n1(rand(i) * 260)} ${n1(rand(i + 60) * 236)}l-6 20`, '#ffffff', 1.5, 0.42)) + sheet([mix(a, '#ffffff', 0.08), dark(a, 0.6)], 230, 330, 230, 130) + `<ellipse cx="52" cy="248" rx="50" ry="8" fill="${b}" opacity=".3"/>`,
  /** A room with a window, lamp light on the wall. */
  room: ([a, b]) => sheet([a, mix(a, b, 0.22)], 0, 240) + many(12, (i) => `<rect x="${i * 20 + 8}" width="4" height="232" fill="#ffffff" opacity=".07"/>`) + `<rect x="140" y="24" width="74" height="92" rx="6" fill="${light(b, 0.5)}"/><rect x="146" y="30" width="62" height="80" rx="3" fill="${dark(a, 0.55)}"/>` + disc(188, 54, 10, light(b, 0.6)) + line('M177 30V110M146 70H208', light(b, 0.5), 4) + shine(58, 60, 90, b, 0.75) + shape('M40 40h36l14 28h-64Z', light(b, 0.55)) + line('M58 0V42', dark(a, 0.5), 3) + shape(`M0 228H240V${H}H0Z`, dark(mix(a, b, 0.3), 0.5)) + `<rect y="222" width="240" height="8" fill="${light(b, 0.3)}" opacity=".7"/>`,
  /** Light falls on one place. */
  spot: ([a, b]) => sheet([dark(a, 0.7), dark(a, 0.25)], 0, 250) + shape('M104 -10H136L226 262H14Z', b, 0.28) + shape('M112 -10H128L186 262H54Z', light(b, 0.4), 0.35) + sheet([dark(a, 0.35), dark(a, 0.75)], 222, H, 222, 138) + `<ellipse cx="120" cy="240" rx="98" ry="17" fill="${light(b, 0.3)}" opacity=".75"/>`,
  /** A stage with its curtain drawn aside. */
  stage: ([a, b]) => sheet([dark(a, 0.6), mix(a, b, 0.25)], 0, 240) + shine(120, 110, 130, b, 0.75) + fold(0, 46, a) + fold(194, 46, a) + shape('M0 0H240V20Q210 52 180 26Q150 56 120 28Q90 56 60 26Q30 52 0 20Z', mix(a, '#ff5d6a', 0.25)) + line('M0 20Q30 52 60 26Q90 56 120 28Q150 56 180 26Q210 52 240 20', b, 4) + shape(`M0 232H240V${H}H0Z`, dark(a, 0.62)) + `<rect y="228" width="240" height="7" fill="${b}"/>` + many(10, (i) => disc(14 + i * 23.500, 240, 4, light(b, 0.6))),
  /** A bang with dots around it. */
  bang: ([a, b]) => sheet([a, dark(a, 0.2)]) + many(90, (i) => disc((i % 10) * 26 + (Math.floor(i / 10) % 2) * 13, Math.floor(i / 10) * 26 + 4, n1(2 + 5 * Math.min(1, Math.hypot((i % 10) * 26 - 120, Math.floor(i / 10) * 26 - 116) / 170)), dark(a, 0.3), 0.55)) + shape(`M${Array.from({ length: 28 }, (_, i) => { const r = i % 2 ? 74 + rand(i) * 10 : 108 + rand(i) * 34, q = (i * Math.PI) / 14; return `${n1(120 + r * Math.cos(q))} ${n1(118 + r * 0.9 * Math.sin(q))}`; }).join('L')}Z`, b) + shape(`M${Array.from({ length: 24 }, (_, i) => { const r = i % 2 ? 56 : 84 + rand(i) * 14, q = (i * Math.PI) / 12; return `${n1(120 + r * Math.cos(q))} ${n1(118 + r * 0.9 * Math.sin(q))}`; }).join('L')}Z`, light(b, 0.65)) + shape(`M0 250L240 232V${H}H0Z`, dark(a, 0.6)),
  /** Everything rushes by. */
  speed: ([a, b]) => sheet([dark(a, 0.25), a]) + many(30, (i) => { const y = 6 + i * 8, w = 60 + rand(i) * 150; return `<rect x="${n1(rand(i + 30) * 240 - 50)}" y="${y}" width="${n1(w)}" height="${i % 3 ? 2 : 5}" rx="2" fill="${i % 4 ? '#ffffff' : b}" opacity="${i % 3 ? 0.25 : 0.55}"/>`; }) + shape(`M0 232H240V${H}H0Z`, dark(a, 0.68)) + `<rect y="232" width="240" height="5" fill="${b}"/>`,
  /** Dots in two colours, as on wrapping paper. */
  dots: ([a, b]) => sheet([a, mix(a, b, 0.2)]) + many(70, (i) => disc((i % 7) * 40 + (Math.floor(i / 7) % 2) * 20, Math.floor(i / 7) * 28, 7, b, 0.5)) + disc(120, 122, 94, light(b, 0.55)) + shape(`M0 246Q120 226 240 246V${H}H0Z`, dark(a, 0.42)),
  /** A laid table under a lamp. */
  table: ([a, b]) => sheet([dark(a, 0.3), a], 0, 220) + shine(120, 40, 170, b, 0.7) + line('M120 0V18', dark(a, 0.7), 4) + shape('M88 40Q92 14 120 14T152 40Z', b) + disc(120, 42, 9, light(b, 0.7)) + shape(`M0 196H240V${H}H0Z`, mix(a, '#fff4e0', 0.82)) + many(9, (i) => shape(`M${i * 30 - 6} 196h15l${n1((i - 4) * 5.500)} 164h-24Z`, a, 0.4)) + many(4, (i) => `<rect y="${[200, 214, 236, 266][i]}" width="240" height="${[6, 9, 13, 18][i]}" fill="${a}" opacity=".3"/>`),
  /** A road that leads to the horizon. */
  road: ([a, b]) => sheet([a, mix(a, b, 0.7), light(b, 0.3)], 0, 160) + disc(120, 150, 42, light(b, 0.7)) + shine(120, 150, 110, light(b, 0.5), 0.5) + shape(`M0 158Q60 140 120 156T240 150V${H}H0Z`, mix(a, b, 0.3)) + shape(`M0 176Q80 158 240 172V${H}H0Z`, dark(a, 0.2)) + shape(`M112 164H128L236 ${H}H4Z`, dark(a, 0.66)) + many(4, (i) => shape([`M118 172h4l1 10h-6Z`, `M117 190h6l2 16h-10Z`, `M114 216h12l3 24h-18Z`, ''][i], b, 0.9)),
  /** Stars, a planet, the band of the galaxy. */
  space: ([a, b, c]) => sheet([dark(a, 0.62), a, dark(a, 0.4)], 0, 260) + shape('M-20 176Q80 90 260 20L260 92Q110 120 -20 240Z', b, 0.2) + starry(70, 236) + `<g transform="translate(192 56) rotate(-18)"><circle r="24" fill="${b}"/><path d="M-22 8A24 24 0 0 0 22 8Q0 18 -22 8Z" fill="${dark(b, 0.3)}"/><ellipse rx="40" ry="9" fill="none" stroke="${light(c, 0.4)}" stroke-width="5"/></g>` + disc(30, 40, 9, light(c, 0.3)) + shape(`M0 262Q120 214 240 262V${H}H0Z`, dark(a, 0.74)) + line('M0 262Q120 214 240 262', b, 3, 0.8),
  /** Between old trees. */
  wood: ([a, b]) => sheet([light(b, 0.35), mix(a, b, 0.5), a], 0, 240) + shine(120, 90, 120, light(b, 0.7), 0.8) + many(7, (i) => `<rect x="${[14, 52, 82, 142, 172, 204, 226][i]}" width="${[13, 9, 7, 7, 10, 12, 16][i]}" height="240" fill="${mix(a, b, [0.1, 0.25, 0.4, 0.4, 0.3, 0.15, 0][i])}"/>`) + many(11, (i) => disc(i * 25 - 4, 8 + rand(i) * 16, 26, dark(a, 0.25))) + many(11, (i) => disc(i * 25 + 6, 240, 15 + rand(i) * 8, dark(a, 0.3))) + shape(`M0 240H240V${H}H0Z`, dark(a, 0.45)),
  /** A passage with a door at its end. */
  passage: ([a, b]) => sheet([dark(a, 0.55), dark(a, 0.55)]) + shape('M0 0L86 74V186L0 262Z', dark(a, 0.28)) + shape('M240 0L154 74V186L240 262Z', dark(a, 0.38)) + shape('M0 0H240L154 74H86Z', dark(a, 0.7)) + `<rect x="86" y="74" width="68" height="112" fill="${a}"/>` + shine(120, 140, 90, b, 0.7) + `<rect x="102" y="98" width="36" height="88" rx="3" fill="${light(b, 0.4)}"/>` + shape(`M86 186H154L240 262V${H}H0V262Z`, mix(dark(a, 0.6), b, 0.12)) + shape('M102 186H138L190 300H50Z', b, 0.3) + many(3, (i) => shape([`M12 60L34 76V190L12 208Z`, `M228 60L206 76V190L228 208Z`, `M56 92L70 102V172L56 184Z`][i], dark(a, 0.62))),
  /** Light through blinds. */
  blinds: ([a, b]) => sheet([dark(a, 0.35), a], 0, 240) + `<g transform="rotate(-14 120 120)">${many(10, (i) => `<rect x="-30" y="${i * 24 - 20}" width="310" height="11" fill="${b}" opacity="${n1(0.62 - i * 0.035)}"/>`)}</g>` + shape(`M0 238H240V${H}H0Z`, dark(a, 0.66)),
  /** Old roofs with red lanterns. */
  lanterns: ([a, b]) => sheet([dark(a, 0.45), a, mix(a, b, 0.55)], 0, 220) + starry(24, 110) + many(3, (i) => { const x = [-30, 78, 150][i], y = [196, 212, 188][i]; return shape(`M${x} ${y}Q${x + 16} ${y - 4} ${x + 26} ${y - 28}H${x + 94}Q${x + 104} ${y - 4} ${x + 120} ${y}Z`, dark(a, 0.45 + i * 0.08)) + `<rect x="${x + 14}" y="${y}" width="92" height="60" fill="${dark(a, 0.58)}"/><rect x="${x + 46}" y="${y + 10}" width="28" height="22" fill="${b}" opacity=".85"/>`; }) + lantern(32, 62, 1) + lantern(208, 54, 1.1) + lantern(76, 38, 0.66) + lantern(164, 34, 0.62) + shape(`M0 240H240V${H}H0Z`, dark(a, 0.66)),
  /** Soft clouds high up. */
  clouds: ([a, b]) => sheet([a, light(a, 0.5), light(b, 0.35)], 0, 240) + disc(54, 56, 24, light(b, 0.5)) + shine(54, 56, 70, light(b, 0.6), 0.6) + cloud(150, 46, 1, '#ffffff', 0.95) + cloud(6, 118, 0.8, '#ffffff', 0.8) + cloud(186, 140, 0.9, '#ffffff', 0.85) + many(9, (i) => disc(i * 30, 246 + rand(i) * 10, 28, '#ffffff', 0.9)) + sheet([light(a, 0.55), a, dark(a, 0.2)], 246, 340, 250, 110),
  /** Flowers under a blue sky. */
  meadow: ([a, b]) => sheet([mix('#7cc8f8', a, 0.25), light(b, 0.6)], 0, 190) + cloud(30, 44, 0.9, '#ffffff', 0.9) + cloud(160, 70, 0.7, '#ffffff', 0.8) + hill(190, 44, light(a, 0.3)) + hill(214, 30, a, 30) + many(22, (i) => { const x = n1(rand(i) * 236), y = n1(212 + rand(i + 33) * 30); return disc(x, y, 4.5, i % 3 ? light(b, 0.2) : '#ffffff') + disc(x, y, 1.8, '#ffb703'); }) + shape(`M0 250Q120 236 240 250V${H}H0Z`, dark(a, 0.3)),
  /** A dance floor under coloured lights. */
  disco: ([a, b, c]) => sheet([dark(a, 0.6), a], 0, 230) + many(5, (i) => shape(`M${[10, 60, 120, 180, 230][i] - 5} -6h10L${[90, 20, 150, 230, 140][i] + 36} 236h-72Z`, [b, c, light(b, 0.3), c, b][i], 0.3)) + starry(26, 200, light(b, 0.5)) + `<g>${many(10, (i) => shape(`M${n1(120 + (i - 5) * 18)} 200h18L${n1(120 + (i - 4) * 46)} 262h-46Z`, i % 2 ? b : c, 0.75))}</g>` + `<rect y="219" width="240" height="12" fill="#ffffff" opacity=".18"/>` + shape(`M0 246H240V${H}H0Z`, dark(a, 0.66)),
  /** Shelves full of books. */
  shelves: ([a, b, c]) => sheet([dark(a, 0.35), dark(a, 0.2)]) + many(4, (row) => { let x = 2; return many(15, (i) => { const w = 9 + Math.floor(rand(row * 20 + i) * 10), h = 36 + Math.floor(rand(row * 31 + i) * 14), left = x; x += w + 1; return left > W ? '' : `<rect x="${left}" y="${row * 60 + 54 - h}" width="${w}" height="${h}" rx="1.500" fill="${[a, mix(a, b, 0.5), c, dark(b, 0.2), light(a, 0.25)][Math.floor(rand(row + i * 7) * 5)]}"/>`; }) + `<rect y="${row * 60 + 54}" width="240" height="6" fill="${dark(a, 0.6)}"/>`; }) + shine(120, 110, 120, b, 0.6) + shape(`M0 234H240V${H}H0Z`, dark(a, 0.66)),
  /** Two sides that do not agree. */
  split: ([a, b]) => sheet([a, a]) + shape(`M150 0H240V${H}H90Z`, b) + line(`M150 0L90 ${H}`, '#ffffff', 6) + many(9, (i) => line(`M${n1(rand(i) * 110)} ${n1(20 + rand(i + 9) * 190)}h22`, '#ffffff', 3, 0.22)) + many(9, (i) => disc(n1(150 + rand(i) * 84), n1(20 + rand(i + 9) * 190), 5, '#ffffff', 0.25)) + sheet([dark(mix(a, b, 0.5), 0.5), dark(mix(a, b, 0.5), 0.62)], 238, H, 242, 118),
  /** Petals in warm air before a large sun. */
  petals: ([a, b]) => sheet([a, mix(a, b, 0.5), light(b, 0.35)], 0, 250) + disc(120, 116, 88, light(b, 0.62), 0.85) + many(22, (i) => `<ellipse cx="${n1(rand(i) * W)}" cy="${n1(rand(i + 40) * 230)}" rx="6.500" ry="3.600" fill="${i % 3 ? '#ffffff' : light(a, 0.35)}" opacity=".85" transform="rotate(${Math.floor(rand(i + 9) * 180)} ${n1(rand(i) * W)} ${n1(rand(i + 40) * 230)})"/>`) + shape(`M0 244Q80 222 150 238T240 232V${H}H0Z`, dark(mix(a, b, 0.35), 0.42)),
  /** Sparks rise from something that burns. */
  embers: ([a, b]) => sheet([dark(a, 0.68), a, b], 0, 262) + shine(120, 240, 170, b, 0.9) + many(34, (i) => disc(n1(rand(i) * W), n1(rand(i + 20) * 236), n1(1 + rand(i + 3) * 2.6), light(b, 0.5), 0.85)) + shape(`M0 232Q30 196 52 236Q74 200 98 238Q120 190 146 236Q172 204 192 238Q214 200 240 230V${H}H0Z`, b) + shape(`M0 246Q40 222 70 248Q100 218 130 246Q160 220 190 250Q216 226 240 244V${H}H0Z`, dark(a, 0.5)),
  /** Under water, light from above. */
  deep: ([a, b]) => sheet([light(a, 0.45), a, dark(a, 0.45)], 0, 250) + many(4, (i) => shape(`M${30 + i * 50} -10h22l${i * 16 - 50} 250h-46Z`, '#ffffff', 0.13)) + many(18, (i) => `<circle cx="${n1(rand(i) * W)}" cy="${n1(rand(i + 70) * 230)}" r="${n1(2 + rand(i + 2) * 6)}" fill="#ffffff" fill-opacity=".16" stroke="#ffffff" stroke-opacity=".6" stroke-width="1.500"/>`) + many(5, (i) => line(`M${[18, 40, 200, 218, 232][i]} 246q${i % 2 ? 14 : -12} -26 0 -48q${i % 2 ? -12 : 10} -20 2 -${30 + i * 6}`, mix(b, a, 0.25), 8)) + shape(`M0 244Q70 228 130 242T240 238V${H}H0Z`, dark(a, 0.62)),
  /** Bricks under a bridge, one lamp. */
  bricks: ([a, b]) => sheet([dark(a, 0.22), a], 0, 240) + many(72, (i) => `<rect x="${(i % 8) * 34 - (Math.floor(i / 8) % 2) * 17}" y="${Math.floor(i / 8) * 27 + 2}" width="31" height="24" rx="2" fill="${i % 5 ? dark(a, 0.12) : light(a, 0.1)}" opacity=".55"/>`) + shine(180, 50, 120, b, 0.9) + shape('M160 22h40l8 18h-56Z', dark(a, 0.7)) + disc(180, 44, 9, light(b, 0.6)) + shape(`M0 236H240V${H}H0Z`, dark(a, 0.66)),
  /** Neon lines that run to the horizon. */
  neon: ([a, b, c]) => sheet([dark(a, 0.6), a, mix(a, b, 0.4)], 0, 190) + disc(120, 132, 74, c) + many(6, (i) => `<rect x="40" y="${118 + i * 14}" width="160" height="${3 + i}" fill="${mix(a, b, 0.28)}"/>`) + sheet([dark(a, 0.45), dark(a, 0.8)], 186, H, 186, 174) + many(13, (i) => line(`M${n1(120 + (i - 6) * 16)} 187L${n1(120 + (i - 6) * 62)} 262`, b, 1.6, 0.9)) + many(5, (i) => line(`M0 ${[188, 196, 208, 226, 250][i]}H240`, b, 1.8, 0.9)) + sheet([dark(a, 0.7), dark(a, 0.8)], 252, H, 252, 108),
  /** Fog between bare trees. */
  fog: ([a, b]) => sheet([dark(a, 0.5), a, mix(a, '#ffffff', 0.35)], 0, 240) + disc(176, 52, 22, light(b, 0.4), 0.8) + shine(176, 52, 70, b, 0.5) + many(5, (i) => { const x = [14, 60, 196, 226, 38][i], c = dark(a, [0.6, 0.35, 0.5, 0.62, 0.2][i]); return line(`M${x} 244V${[70, 110, 90, 60, 130][i]}`, c, 7) + line(`M${x} ${150 - i * 6}l${i % 2 ? 22 : -20} -34M${x} ${126 - i * 4}l${i % 2 ? -18 : 20} -30M${x} 108l${i % 2 ? 10 : -10} -30`, c, 3.4); }) + many(5, (i) => `<ellipse cx="${[40, 190, 110, 20, 220][i]}" cy="${[190, 206, 222, 232, 236][i]}" rx="${[90, 100, 120, 80, 90][i]}" ry="13" fill="#ffffff" opacity=".22"/>`) + sheet([dark(a, 0.35), dark(a, 0.75)], 238, H, 240, 120),
  /** Fireworks for a great night. */
  fireworks: ([a, b, c]) => sheet([dark(a, 0.5), a, mix(a, b, 0.35)], 0, 240) + starry(24, 180) + many(4, (k) => { const [x, y, r, col] = ([[54, 56, 42, b], [184, 44, 50, c], [122, 100, 34, '#ffffff'], [214, 130, 26, b]] as [number, number, number, string][])[k]; return many(14, (i) => { const q = (i * Math.PI) / 7; return line(`M${n1(x + r * 0.35 * Math.cos(q))} ${n1(y + r * 0.35 * Math.sin(q))}L${n1(x + r * Math.cos(q))} ${n1(y + r * Math.sin(q))}`, col, 3, 0.9) + disc(n1(x + (r + 6) * Math.cos(q)), n1(y + (r + 6) * Math.sin(q)), 2.2, light(col, 0.6)); }); }) + roofs(240, 66, dark(a, 0.5), b, 5) + sheet([dark(a, 0.5), dark(a, 0.75)], 238, H, 238, 122),
} satisfies Record<string, Scene>;
/**
 * This yields the exact names because scenes is checked with satisfies. With a plain annotation as
 * Record every string would pass as a scene name. A new key above joins the type by itself.
 */
export type SceneName = keyof typeof scenes;

/** Quiet under the title: the picture grows darker downwards, in its own colour. */
export function foot([a, b]: Palette): string {
  // Mostly the ground colour with a little of the accent, strongly darkened. The colour is the
  // only thing that varies in this gradient, so the id is made from it.
  const c = dark(mix(a, b, 0.2), 0.8), id = idOf('foot', c);
  // The gradient counts from 0 to 1 over its own rectangle, which begins at 214, 22 above CALM, so
  // the darkening has no visible edge. At CALM it has reached about 0.21, at y 265 it is 0.5, and
  // at the bottom 0.82, so the scene still shows through under the title.
  return `<linearGradient id="${id}" x1="0" x2="0" y1="0" y2="1"><stop stop-color="${c}" stop-opacity="0"/><stop offset=".35" stop-color="${c}" stop-opacity=".5"/><stop offset="1" stop-color="${c}" stop-opacity=".82"/></linearGradient><rect y="214" width="${W}" height="${H - 214}" fill="url(#${id})"/>`;
}
