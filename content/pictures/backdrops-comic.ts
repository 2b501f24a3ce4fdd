/*
 * Paints five tall scenes as SVG strings and exports them as numbered pages. Scenes are 720 wide
 * and use coordinates in which 0 to 1280 is the main height, with a margin of BEYOND above and
 * below; the page wrapper shifts them into the picture. Small helpers supply bands of colour, soft
 * lights, centred icons, silhouettes and arms. A scene joins their strings from back to front, so
 * the order of the parts decides what covers what. Ids of clips and filters have to differ within
 * a scene.
 */
import { clothOf } from '../cloth';
import type { Person } from '../people';
import { STARS } from '../stars';
import { directorsChair } from './exhibits';
import { face, type Mood } from './faces';
import { bustAt } from './faces-icons';
import { GUIDES, PLAYERS } from './faces-people';
import { bulb } from './light';
import type { Recipe, Recipes } from './recipe';
import { color, disc, glow, icon, line, path, put, run, starPath, times } from './shapes';
import { light, night } from './town-draw';
import { BEYOND, distance } from './town-ground';
import { panorama } from './town';

// How a young director begins, in five pictures without a word. Both children could become the player.

const TOP = -BEYOND, BOTTOM = 1280 + BEYOND;
/**
 * The outfit follows the spread and so replaces the one from PLAYERS, while the shared entries
 * stay unchanged. The scenes reuse these two objects, which keeps the children alike from page to
 * page.
 */
const boy: Person = { ...PLAYERS.man, outfit: 'casual' }, girl: Person = { ...PLAYERS.woman, outfit: 'casual' };

/**
 * Where the colours run (from, to) is separate from where the band lies (y, height). The street of
 * the rainy scene, for example, is painted from 740 down for 700, while its colours run on to
 * BOTTOM.
 */
const sheet = (colours: string[], from = TOP, to = BOTTOM, y = TOP, height = BOTTOM - TOP) => {
  const [defs, paint] = run(colours, from, to);
  return `${defs}<rect y="${y}" width="720" height="${height}" fill="${paint}"/>`;
};
/**
 * A round light that fades to nothing. Both stops use the same paint, at the given opacity and at
 * 0, so the hue stays the same towards the rim, and the disc has the radius of the glow, so no
 * hard edge is left.
 */
const shine = (x: number, y: number, r: number, paint: string, opacity = 0.8) => {
  const [defs, fill] = glow([`${paint}/${opacity}`, `${paint}/0`], x, y, r);
  return defs + disc(x, y, r, fill);
};
/**
 * The icon is laid around the origin before it is moved, so x and y name its middle and a turn
 * pivots there rather than at a corner.
 */
const thing = (name: string, s: number, x: number, y: number, turn = 0) => put(x, y, icon(name, s, -s / 2, -s / 2), { turn });
/** The shape of a drawing in one colour: its shadow on a wall, its dark back before a light. */
const outlined = (id: string, paint: string, svg: string, opacity = 1) =>
  `<filter id="${id}" filterUnits="userSpaceOnUse" x="0" y="${TOP}" width="720" height="${BOTTOM - TOP}" color-interpolation-filters="sRGB"><feFlood flood-color="${paint}" flood-opacity="${opacity}"/><feComposite in2="SourceAlpha" operator="in"/></filter><g filter="url(#${id})">${svg}</g>`;
/** An arm from a shoulder over the elbow to the hand. */
function arm(person: Person, width: number, sleeve: string, [a, b, c]: [number, number][]): string {
  // The elbow is the control point of a quadratic curve, so the arm bends towards it without
  // touching it. For 216,1190, 250,1060 and 312,990 the middle of the curve lies at 257,1075.
  const { skin } = face(person).colours, bend = `M${a.join(' ')}Q${b.join(' ')} ${c.join(' ')}`;
  // The black line is 2 wider than the sleeve and leaves an outline of 1 on either side. The hand
  // comes after the sleeve to cover its end: at width 50 its radius is 29, a little more than the
  // sleeve's half of 25.
  return line(bend, '#000000', width + 2) + line(bend, sleeve, width) + disc(c[0], c[1], width * 0.58, skin, ' stroke="#000000"') + line(`M${c[0] - width * 0.2} ${c[1] - width * 0.1}l${width * 0.5} ${-width * 0.08}`, '#000000', 1.5, ' opacity="0.3"');
}

/** A torch, two cut-out toys, and a film on the bedroom wall. */
function firstFilm(): string {
  // One drawing serves as toys and as shadow: at scale 0.5 it is shown in colour, at 1.3 it goes
  // through the silhouette filter. A change to the toys therefore changes their shadow too.
  const cast = (scale: number, x: number, y: number) => put(x, y, thing('t-rex', 250, -96, 10) + thing('castle', 190, 118, 30), { scale });
  const boyShirt = face(boy).colours.clothes, girlShirt = face(girl).colours.clothes;
  // The wall, the round light and the shadow come first, then the beam, the toys and the children,
  // and last the blanket, which hides the lower ends of the figures. The arms precede the busts,
  // so the shoulders vanish behind the bodies. Bulbs follow a sine wave, and the stars on the
  // blanket are scattered by remainders, which gives the same pattern on each run.
  return (
    sheet(['#120c38', '#231a5c', '#3a2a82', '#2a1c60']) + times(9, (i) => `<rect x="${i * 80 + 30}" y="${TOP}" width="10" height="1130" fill="#ffffff" opacity="0.035"/>`) +
    `<rect x="560" y="-100" width="120" height="170" rx="10" fill="#e8dcff"/><rect x="570" y="-90" width="100" height="150" rx="5" fill="#1b2a78"/>${disc(636, -46, 19, '#ffeeb8')}${line('M620 -90V60M570 -16H670', '#e8dcff', 7)}` +
    shine(360, 400, 470, '#ffcf7a', 0.55) + disc(360, 400, 318, '#ffe2a0') + disc(360, 400, 300, '#fff0c4') + path(starPath(180, 290, 16), '#e8a94a', 0.8) + path(starPath(520, 250, 12), '#e8a94a', 0.8) + path(starPath(420, 180, 9), '#e8a94a', 0.8) + path('M84 520Q360 452 636 520A300 300 0 0 1 84 520Z', '#d99a48', 0.75) +
    outlined('shadow', '#6a3a2a', cast(1.3, 350, 400), 0.86) +
    line('M-10 40Q170 110 330 62T730 70', '#8f7fd0', 3) + times(12, (i) => bulb(20 + i * 62, +(74 + 22 * Math.sin(i * 1.05)).toFixed(1), 5)) +
    path('M352 1150L150 690Q360 610 570 690L368 1150Z', '#ffe9b0', 0.2) + cast(0.5, 362, 846) + line('M316 900V986M420 900V986', '#c98a4a', 7) +
    arm(boy, 50, boyShirt, [[216, 1190], [250, 1060], [312, 990]]) + bustAt(boy, 430, 152, 1094, 'joy') + arm(girl, 50, girlShirt, [[520, 1200], [480, 1070], [424, 990]]) + bustAt(girl, 430, 566, 1102, 'surprised') +
    path(`M-20 1216Q180 1150 360 1200T740 1200V${BOTTOM}H-20Z`, '#7a4bd0') + times(14, (i) => path(starPath(30 + (i * 97) % 690, 1260 + ((i * 53) % 150), 13), '#ffd86b', 0.65)) + line('M-20 1216Q180 1150 360 1200T740 1200', '#a883f0', 12) +
    thing('flashlight', 140, 360, 1176, 45) + thing('cat', 130, 498, 1226) + thing('popcorn', 90, 76, 1240)
  );
}

/** Years later: the bus to Velmora. */
function arrival(): string {
  // The id of the clip contains x, because with a shared id the second passenger would be cut by
  // the first window. The frame is 10 larger on each side, and the person stands at x + 135, half
  // of the 270 wide opening. The pale slanted stripe comes last, as a reflection over the face.
  const window = (x: number, person: Person, mood: Mood) => `<clipPath id="window-${x}"><rect x="${x}" y="752" width="270" height="210" rx="34"/></clipPath><rect x="${x - 10}" y="742" width="290" height="230" rx="42" fill="#fff3d0"/><rect x="${x}" y="752" width="270" height="210" rx="34" fill="#4a3596"/><g clip-path="url(#window-${x})">${shine(x + 135, 850, 170, '#ffcf8a', 0.6)}${bustAt(person, 330, x + 135, 946, mood)}${path(`M${x + 180} 740h44l-90 240h-44Z`, '#ffffff', 0.14)}</g>`;
  // The centre at 1110 is the lower edge of the bus body, 690 + 420, so half of the wheel shows
  // beneath it.
  const wheel = (x: number) => disc(x, 1110, 66, '#2a1a4a') + disc(x, 1110, 36, '#cfc4ea') + disc(x, 1110, 14, '#7a6aa8');
  // The town lies at the back, then the street, the luggage and the bus. The body runs from -60 to
  // 740 and so leaves the picture on both sides. The girl's arm is added after the windows and
  // outside their clip; otherwise her hand at 676,800 would be cut off at the window's edge, 654.
  return (
    `${light}<rect y="${TOP}" width="720" height="1600" fill="#170d44"/>` + put(0, -96, panorama(night)) + shine(360, 660, 420, '#2b1868', 0.9) + sheet(['#5a46a8', '#3a2a80', '#231656'], 1040, BOTTOM, 1060, 400) + `<rect y="1056" width="720" height="14" fill="#c9bdf0"/>` + times(6, (i) => `<rect x="${i * 140 - 20}" y="1252" width="84" height="14" rx="7" fill="#fff3c4" opacity="0.8"/>`) +
    `<ellipse cx="360" cy="1172" rx="400" ry="30" fill="#0a0420" opacity="0.45"/>` +
    line('M60 690H640M110 690V660M360 690V660M590 690V660', '#8a4a1c', 9) + thing('luggage', 136, 190, 602) + thing('movie-camera', 154, 366, 602) + thing('teddy-bear', 104, 516, 626) +
    `<rect x="-60" y="690" width="800" height="420" rx="56" fill="#ffb72e"/><rect x="-60" y="690" width="800" height="60" rx="30" fill="#ffd86b"/><rect x="-60" y="994" width="800" height="34" fill="#e5485d"/><rect x="-60" y="1028" width="800" height="82" fill="#f29a1e"/>` +
    window(48, boy, 'laugh') + window(384, girl, 'joy') + arm(girl, 44, face(girl).colours.clothes, [[600, 950], [690, 930], [676, 800]]) + wheel(150) + wheel(570) + shine(700, 1060, 120, '#fff3c4', 0.8) + disc(704, 1060, 24, '#fffbe0')
  );
}

/** The first shoot: no money, much rain, a cat in the leading part. */
function firstShoot(): string {
  // The strokes are joined into a single path, so its opacity counts once and crossing drops do
  // not become denser. The remainders spread them without chance: drop 10 starts at x = 830 % 760
  // = 70.
  const rain = times(90, (i) => { const x = (i * 83) % 760, y = TOP + ((i * 149) % 1500); return `M${x} ${y}l-14 46`; });
  // Windows fill two columns: i % 2 picks the column and i >> 1 the row. A house with y = 180 gets
  // floor(520 / 90) = 5 rows, so 10 windows. Where i + x is divisible by 3 the window stays dark,
  // which varies the pattern between houses. Walls end at 760.
  const house = (x: number, w: number, y: number, paint: string) => `<rect x="${x}" y="${y}" width="${w}" height="${760 - y}" fill="${paint}"/>` + times(Math.floor((700 - y) / 90) * 2, (i) => `<rect x="${x + 26 + (i % 2) * (w / 2 - 6)}" y="${y + 36 + (i >> 1) * 90}" width="${w / 2 - 46}" height="52" rx="7" fill="${(i + x) % 3 ? '#ffd98a' : '#2b1f6a'}"/>`);
  // Drawn around the top of its pole and then moved to 360,300. The pole reaches down to 630,
  // where the cat, added later, covers it.
  const umbrella = put(360, 300, `<path d="M0 0V330" stroke="#5a3a2a" stroke-width="12"/><path d="M-250 40Q-240 -150 0 -160Q240 -150 250 40Q208 8 168 40Q126 8 84 40Q42 8 0 40Q-42 8 -84 40Q-126 8 -168 40Q-208 8 -250 40Z" fill="#e5485d"/><path d="M-84 40Q-70 -120 0 -160Q70 -120 84 40Q42 8 0 40Q-42 8 -84 40Z" fill="#ffd86b"/><path d="M0 -160V-184" stroke="#5a3a2a" stroke-width="12" stroke-linecap="round"/>`);
  // The street begins at 740, 20 above the foot of the houses, so no gap opens between them. The
  // rain is placed after the cat and before the children, who thus stand in front of it. The
  // camera is mirrored around its own middle, since its icon of 290 is laid at -145.
  return (
    sheet(['#131a4a', '#243070', '#46529a'], TOP, 760) + house(-20, 200, 60, '#2c2a72') + house(190, 170, 180, '#37358a') + house(376, 190, 100, '#2f2d7a') + house(572, 180, 220, '#3a3890') +
    sheet(['#59619f', '#353c7c', '#1d2050'], 740, BOTTOM, 740, 700) + `<ellipse cx="360" cy="800" rx="270" ry="56" fill="#ffe9a8" opacity="0.55"/><ellipse cx="110" cy="920" rx="110" ry="20" fill="#8fa0e0" opacity="0.5"/><ellipse cx="640" cy="880" rx="90" ry="16" fill="#8fa0e0" opacity="0.5"/>` +
    shine(360, 620, 330, '#ffdf9a', 0.75) + umbrella + thing('package', 190, 360, 742) + thing('cat', 230, 360, 570) + thing('crown', 84, 396, 448, 8) + path('M286 560Q250 640 262 690Q300 676 320 690L330 600Z', '#c9224a') +
    line(rain, '#ffffff', 4, ' opacity="0.38"') +
    bustAt(girl, 470, 566, 1120, 'laugh') + arm(girl, 54, face(girl).colours.clothes, [[640, 1262], [580, 1250], [520, 1196]]) + thing('clapper-board', 190, 446, 1176, -8) +
    bustAt(boy, 470, 150, 1110, 'wink') + put(190, 1210, `<g transform="scale(-1 1)">${icon('movie-camera', 290, -145, -145)}</g>`)
  );
}

/** The first showing: a bed sheet, a dozen neighbours, and nobody goes home. */
function firstNight(): string {
  // The order of the ids is the seating order: the first five form the back row, the other six the
  // front row. The exclamation mark merely silences the type check, so an id that is absent from
  // STARS would pass undefined on to the drawing.
  const guests = [26, 20, 16, 31, 7, 19, 62, 13, 47, 24, 4].map((id) => STARS.find((star) => star.id === id)!);
  // Spreads n guests evenly around the middle, 360. Five guests with a gap of 150 stand at 60,
  // 210, 360, 510 and 660; six with a gap of 138 reach from 15 to 705.
  const row = (from: number, n: number, size: number, y: number, gap: number) => guests.slice(from, from + n).map((guest, i) => bustAt(guest, size, 360 + (i - (n - 1) / 2) * gap, y)).join('');
  // What plays on the sheet is the cat of the rainy shoot, moved up by 130 with its cape and
  // clipped to the screen. The pegs use a parabola to follow the sagging upper edge of the sheet.
  // Each row of guests becomes a silhouette in the colour of the ground painted next to it, so
  // heads and ground melt into one dark mass. The beam and the projector come after them and lie
  // in front.
  return (
    light + sheet(['#170d44', '#2b1868', '#5c33a6', '#c763b4'], TOP, 900) + times(90, (i) => disc((i * 137) % 720, TOP + ((i * 71) % 560), 1 + (i % 3) * 0.8, '#ffffff', ` opacity="${0.4 + (i % 5) * 0.12}"`)) + path(`M0 720Q180 640 360 700T720 680V${BOTTOM}H0Z`, '#2f2470') +
    shine(360, 420, 520, '#ffe9b0', 0.6) + line('M40 90V1000M680 90V1000', '#7a4a2c', 22) + line('M40 120Q360 180 680 120', '#e8dcff', 6) +
    bustAt(boy, 330, 82, 520, 'laugh') + bustAt(girl, 330, 640, 500, 'joy') +
    path('M84 140Q360 190 636 140V660Q360 700 84 660Z', '#fffaf0') + path('M84 140Q360 190 636 140V170Q360 220 84 170Z', '#e6dcf4') + [150, 290, 430, 570].map((x) => `<rect x="${x - 6}" y="${+(142 + 24 * (1 - ((x - 360) / 276) ** 2)).toFixed(1)}" width="12" height="38" rx="4" fill="#e8a15c"/>`).join('') +
    `<clipPath id="film"><path d="M120 210Q360 252 600 210V630Q360 664 120 630Z"/></clipPath><g clip-path="url(#film)">${path('M100 190H620V680H100Z', '#6a7fe0')}${disc(360, 400, 150, '#fff0c0')}${path('M100 560Q250 500 360 548T620 530V690H100Z', '#3a3a98')}${thing('cat', 230, 360, 440)}${thing('crown', 80, 394, 322, 8)}${path('M286 430Q250 510 262 562Q300 548 320 562L330 470Z', '#c9224a')}</g>` +
    line('M-10 40Q180 120 360 66T730 50', '#8f7fd0', 3) + times(12, (i) => bulb(16 + i * 64, +(74 + 18 * Math.sin(i * 1.1)).toFixed(1), 6)) +
    times(13, (i) => disc(i * 62 - 10, 760 + (i % 3) * 8, 46, i % 2 ? '#2c6a78' : '#34788a')) + path(`M0 760H720V${BOTTOM}H0Z`, '#2c6a78') + sheet(['#2c6a78', '#3c2a86'], 800, 990, 780, 260) +
    thing('red-heart', 70, 150, 800, -10) + thing('face-with-tears-of-joy', 84, 372, 770) + thing('clapping-hands', 84, 586, 806, 8) +
    path(`M0 990H720V${BOTTOM}H0Z`, '#3c2a86') + outlined('back-row', '#3c2a86', row(0, 5, 250, 1000, 150)) + path(`M0 1110H720V${BOTTOM}H0Z`, '#221458') + outlined('front-row', '#221458', row(5, 6, 320, 1160, 138)) +
    path('M344 1196L110 650H610L376 1196Z', '#ffe9b0', 0.16) + path(`M0 1262H720V${BOTTOM}H0Z`, '#160c40') + thing('film-projector', 240, 360, 1268) + shine(360, 1180, 76, '#fff3c9', 0.9)
  );
}

/** The idol opens his studio: the chair is free. */
function theChair(): string {
  const guide = GUIDES.head_yingdi;
  // The 13 bulbs run along a half circle of radius 186, outside the golden arch of 164. Angles go
  // from π to 2π, and as y grows downwards this is the upper half: the first bulb is at 174,420
  // and the seventh at 360,234. The carpet starts at the door's foot, 790, and widens towards the
  // viewer.
  return (
    light + put(0, -40, distance(night)) + sheet(['#3a2a80', '#241250'], 760, BOTTOM, 600, 840) +
    `<rect x="60" y="150" width="600" height="640" rx="30" fill="#5a2fa6"/><rect x="60" y="150" width="600" height="60" rx="30" fill="#7a4bd0"/>` + times(8, (i) => `<rect x="${84 + (i % 2) * 480}" y="${250 + (i >> 1) * 120}" width="72" height="80" rx="12" fill="#ffd98a"/>`) +
    path('M196 790V420A164 164 0 0 1 524 420V790Z', color.gold) + path('M214 790V420A146 146 0 0 1 506 420V790Z', '#fff3c4') + shine(360, 560, 420, '#ffe9a8', 0.85) + times(13, (i) => { const a = Math.PI * (1 + i / 12); return bulb(+(360 + 186 * Math.cos(a)).toFixed(1), +(420 + 186 * Math.sin(a)).toFixed(1), 8); }) +
    path(starPath(360, 168, 62), '#1d0a4a', 1, ' stroke="#1d0a4a" stroke-width="26" stroke-linejoin="round"') + path(starPath(360, 168, 62), '#ffc83d', 1, ' stroke="#ffc83d" stroke-width="10" stroke-linejoin="round"') +
    path(`M214 790H506L700 ${BOTTOM}H20Z`, '#c9234f') + path(`M214 790h12L60 ${BOTTOM}H20ZM506 790h-12L660 ${BOTTOM}H700Z`, color.gold) + path(`M250 790H470L560 ${BOTTOM}H160Z`, '#ffe9a8', 0.22) +
    `<ellipse cx="446" cy="1236" rx="190" ry="34" fill="#14003c" opacity="0.4"/>` + shine(446, 1060, 260, '#fff3c9', 0.55) + put(266, 900, directorsChair, { scale: 3.6 }) + thing('megaphone', 120, 634, 1074, -8) + thing('key', 120, 446, 780, -45) + thing('sparkles', 90, 548, 740) +
    bustAt(guide, 470, 128, 1130, 'laugh') + arm(guide, 60, clothOf(guide)!, [[236, 1290], [300, 1290], [316, 1180]])
  );
}

/**
 * Moves the scene down by BEYOND, so that TOP lands on 0 and BOTTOM on the lower edge of the
 * picture. Without the shift the upper margin would be cut off and the lower one left empty.
 */
const page = (drawing: () => string): Recipe => ({ size: [720, 1280 + 2 * BEYOND], svg: `<g transform="translate(0 ${BEYOND})">${drawing()}</g>` });
/**
 * The position in the list gives the page number, from timg_1 for the bedroom to timg_5 for the
 * chair. The scenes are drawn right here while the module loads, so the constants they use must be
 * set above.
 */
export const pictures: Recipes = Object.fromEntries([firstFilm, arrival, firstShoot, firstNight, theChair].map((drawing, i) => [`ui/manhua/timg_${i + 1}.jpg`, page(drawing)]));
