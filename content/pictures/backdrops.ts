/*
 * Paints eleven grounds as SVG strings, each by a function without arguments, and hands them to
 * grounds under their names. Later fragments cover earlier ones, and many seams are hidden that
 * way: a strip or a hem is laid over the place where wall and floor meet. What stands at both
 * sides is drawn once, for the left, and passed through mirrored. sky and loading borrow the night
 * town, and loading also needs the portraits of three stars from STARS.
 */
import { STARS } from '../stars';
import { boards, carpet, crowd, curtain, drape, FOOT, folds, dusk, grounds, halo, lamp, mirrored, pool, rays, bokeh, sheet, shine, skyline, stars, TALL, TOP, truss, valance } from './backdrops-draw';
import { logo } from './backdrops-login';
import { portrait } from './faces';
import { bulb } from './light';
import { around, color, disc, glow, icon, line, mix, path, put, run, times } from './shapes';
import { light as townLight, night } from './town-draw';
import { panorama } from './town';
import { distance } from './town-ground';

/*
 * Grounds of whole pages, "ui/backdrop/<name>.jpg", 720 × 1600: lay them in the middle of the screen, 160 higher than a page of 720 × 1280.
 * Those of the departments are in backdrops-halls.ts and backdrops-places.ts, sets of films in backdrops-sets.ts.
 *
 * stage     a star on a podium at 360,508 in a ring of bulbs (star's pages)
 * gala      soft light on a violet curtain, quiet enough for lists
 * foyer     of a cinema, red carpet at the bottom (choice of a script)
 * casting   boards from 268 on, red curtains at the sides (casting)
 * cinema    seats seen from the screen, the first row at 434 (box office)
 * premiere  searchlights, a red carpet from 1030 on between people (result)
 * truss     four lamps over a stage edge at 1000 (choice of the first star)
 * store     shelves with props behind a dark middle (choice of a genre)
 * loading   the town behind three laughing stars; the bar stands on the dark from 1130 on
 * sky       the evening over the bay (pop-ups and letters)
 * ovation   searchlights that meet behind 360,300, above the night (celebrations)
 */

const stage = () =>
  sheet([color.night, color.night, '#6a36b0', '#c45fb0', '#7a3bb8', color.night], TOP, 1100) + halo(360, 300, 760, 18, '#ffffff', 0.34, 5) + shine(360, 300, 250, '#ffe3f4', 0.75) +
  `<circle cx="360" cy="300" r="216" fill="none" stroke="${color.violet}" stroke-width="26" opacity="0.75"/>` + times(28, (i) => { const [x, y] = around(360, 300, 216, (i * 360) / 28).split(' ').map(Number); return bulb(x, y); }) +
  sheet(['#5a2f9e', '#2b1a66'], 560, FOOT, 560, FOOT - 560) +
  shine(360, 620, 380, '#c98af0', 0.4) + times(9, (i) => line(`M${360 + (i - 4) * 70} 566L${360 + (i - 4) * 190} ${FOOT}`, '#ffffff', 2, ' opacity="0.06"')) +
  `<ellipse cx="360" cy="524" rx="262" ry="50" fill="${color.deep}"/><ellipse cx="360" cy="508" rx="260" ry="46" fill="${color.violetLight}" stroke="${color.gold}" stroke-width="5"/><ellipse cx="360" cy="504" rx="190" ry="28" fill="#ffffff" opacity="0.25"/>` +
  mirrored(drape(['#ee74a8', '#9c2a66'], 396));

const gala = () => {
  const [defs, wall] = folds(['#7a42bc', '#6433a4'], 72);
  // The floor begins at 1214 and the golden bar, drawn later, covers 1208 to 1216, so the joint
  // can't show. The curtains come after both and hang down to 1236, in front of the floor.
  return (
    `${defs}<rect y="${TOP}" width="720" height="${TALL}" fill="${wall}"/>` + dusk(760, TOP, 0, '#ffffff') + shine(360, 60, 640, '#e8a8ff', 0.5) + rays(360, TOP - 120, 1300, [[-27, 9], [-14, 8], [0, 11], [14, 8], [27, 9]], '#ffe6f8', 0.34, 14) + bokeh(26, 60, 1100, ['#ffffff', '#ffd9f0', color.gold], 0.18) +
    dusk(FOOT, 560, 0.6) + sheet(['#4b2a94', '#241250'], 1222, FOOT, 1214) + pool(360, 1262, 420, 60, '#d9a8ff', 0.5) + `<rect y="1208" width="720" height="8" fill="${color.goldDeep}"/>` + mirrored(curtain(['#5a2fa6', '#341a78'], 78, 1236, 26)) + dusk(TOP, 120, 0.45)
  );
};

/**
 * The lamp is drawn around 35 in its own coordinates, hence x - 35. Its light comes first, so that
 * the metal stays clear in front of it.
 */
const sconce = (x: number) => rays(x, 360, 760, [[0, 22]], color.gold, 0.5, 10) + shine(x, 370, 130, color.gold, 0.75) + put(x - 35, 290, `<path d="M29 0h12v30h-12Z" fill="${color.goldDeep}"/><path d="M20 26h30l16 50h-62Z" fill="${color.gold}"/><path d="M4 76h62l2 8h-66Z" fill="#fff6d6"/>`);
const foyer = () =>
  sheet([color.night, color.deep, '#6a36b0', color.violet], TOP, 1000) + times(13, (i) => `<rect x="${i * 60}" y="${TOP}" width="2" height="1230" fill="#ffffff" opacity="0.07"/>`) +
  rays(360, TOP - 60, 1400, [[-17, 13], [0, 12], [17, 13]], '#ffe9b0', 0.34, 14) + mirrored(sconce(62)) + sheet(['#4a2490', '#241250'], 1070, FOOT, 1066, 400) + carpet(1070, 164) + `<rect y="1056" width="720" height="14" fill="${color.goldDeep}"/><rect y="1056" width="720" height="4" fill="#fff3c9"/>`;

const casting = () => {
  // Wall, boards and the shadow at their joint all start from BACK. The pools of light and the hem
  // of the curtain at 306 are fixed numbers and have to be moved by hand with it.
  const BACK = 268, [defs, wall] = folds(['#5b3aa8', '#38207c'], 60);
  return (
    `${defs}<rect y="${TOP}" width="720" height="${BACK - TOP}" fill="${wall}"/>` + shine(360, 190, 420, '#b98cff', 0.5) + dusk(TOP, 180, 0.75) +
    boards(BACK, '#4a2a38', '#b9774e') + dusk(BACK, BACK + 60, 0.45) + pool(360, 330, 380, 60, '#ffe3b0', 0.5) + pool(360, 672, 400, 90, '#ffe3b0', 0.3) +
    mirrored(curtain(['#e0365f', '#8c1440'], 92, 306, 31)) + valance(['#e0365f', '#8c1440'], TOP + 60, 5, 40)
  );
};

const cinema = () => {
  // Centres a row of n seats on 360 with gaps of 4. Ten of 76 have their middles at 0, 80 … 720,
  // so the outer ones run off the picture and leave no hole. The colour run ends after 150 though
  // a seat is 300 high: the lower part vanishes behind the next row.
  const seats = (y: number, w: number, n: number, paint: string) => times(n, (i) => { const x = 360 + (i - (n - 1) / 2) * (w + 4) - w / 2, [defs, fill] = run([mix(paint, '#ffffff', 0.15), paint], y, y + 150); return `${defs}<rect x="${x}" y="${y}" width="${w}" height="300" rx="${Math.round(w / 3)}" fill="${fill}"/>`; });
  const wall = path(`M0 ${TOP}L120 60V560L0 780Z`, '#4a2490') + shine(60, 300, 100, '#ff9d6b', 0.8) + `<rect x="50" y="262" width="20" height="74" rx="10" fill="#fff0b8"/>`;
  // Rows go from the far one, small and dark, to the near one, large and light. The beam starts at
  // 360,150, the middle of the projector's window, and comes before the seats so that it stays
  // behind them. The last sheet covers the feet of the front row.
  return sheet(['#150b3a', '#1c1048', '#4a2490', color.night], TOP, 900) + mirrored(wall) + `<rect x="326" y="128" width="68" height="44" rx="8" fill="#1c1048"/>` + shine(360, 150, 90, '#fff3c9', 0.9) + rays(360, 150, 900, [[0, 60]], '#fff3c9', 0.5, 7) + seats(332, 76, 10, '#611034') + seats(360, 82, 9, '#7a1238') + seats(394, 94, 8, '#a81c45') + seats(448, 112, 6, '#c9305c') + sheet(['#5a1038', '#2b0a2e'], 600, FOOT, 620, 820);
};

/**
 * Posts stand at x 196, 134, 72 and grow by 0.32 each. A rope runs back to the post before: for
 * the second, from 134,1092 to 196,1016. The 62, 90 and 0.32 in the rope repeat the steps of the
 * posts and must change with them. The first post has none before it, so no rope.
 */
const premiere = () =>
  sheet(['#170d44', '#2b1868', '#6a36b0', '#f27ba5', '#ffc98a'], TOP, 1040) + stars(90, 640) + [[90, 204], [250, 166], [470, 194], [630, 156]].map(([x, turn]) => rays(x, 1020, 1250, [[turn, 9]], '#fff3c9', 0.6, 5)).join('') +
  skyline(1030, '#3a1c7a', '#ffd98a') + sheet(['#3a1f78', '#1d0f48'], 1030, FOOT, 1030, 420) +
  // Everybody has come; here and there somebody takes a picture.
  crowd(1006, 19, '#6a3aa8', 10) + crowd(1050, 26, '#4e2888', 42) + [[60, 1010], [176, 1040], [560, 1012], [668, 1046]].map(([x, y]) => shine(x, y, 44, '#ffffff', 0.9) + disc(x, y, 4, '#ffffff')).join('') + crowd(1112, 36, '#341868', 8) + sheet(['#341868', '#1d0f48'], 1180, FOOT, 1186) + carpet(1030, 130) + mirrored(times(3, (i) => { const x = 196 - i * 62, y = 1060 + i * 90, s = 1 + i * 0.32; return put(x, y, `<path d="M0 0V-54" stroke="${color.gold}" stroke-width="7"/><circle cy="-58" r="8" fill="#fff3c9"/><ellipse rx="16" ry="5" fill="${color.goldDeep}"/>`, { scale: s }) + (i ? line(`M${x} ${y - 44 * s}Q${x + 40} ${y - 60} ${x + 62} ${y - 90 - 44 * (s - 0.32)}`, '#f0436a', 9) : ''); }));

const trussed = () => {
  const [defs, wall] = folds(['#8440b4', '#58248c'], 48);
  // The list 90, 270, 450, 630 stands here twice, for the pools and for the lamps; keep both the
  // same, or the light falls beside its lamp. The golden edge from 992 to 1004 covers the joint at
  // 1000.
  return (
    `${defs}<rect y="${TOP}" width="720" height="1130" fill="${wall}"/>` + dusk(TOP, 160, 0.6) + sheet(['#b98cf5', color.violetLight], 826, 1000, 826, 180) + dusk(826, 850, 0.3) + [90, 270, 450, 630].map((x) => pool(x, 880, 110, 34, '#ffffff', 0.6)).join('') +
    sheet(['#3a1c7a', '#1d0d4e'], 1000, FOOT, 1000, 460) + `<rect y="992" width="720" height="12" fill="${color.gold}"/>` + times(18, (i) => bulb(20 + i * 40, 1030, 7)) + truss(196, '#3a1c7a') + [90, 270, 450, 630].map((x) => rays(x, 250, 660, [[0, 22]], '#f6e6ff', 0.6, 6) + lamp(x, 234, 0)).join('')
  );
};

const store = () => {
  // An icon starts 0.93 of its size above the board, so it reaches a little below y: 7 units for a
  // size of 100. The board is drawn afterwards and hides that, which makes things stand firmly.
  const shelf = (y: number, things: [string, number, number][]) => things.map(([what, s, x]) => icon(what, s, x, y - s * 0.93)).join('') + `<rect y="${y}" width="720" height="20" fill="#b9764a"/><rect y="${y}" width="720" height="5" fill="#e0a066"/><rect y="${y + 20}" width="720" height="12" fill="#14003c" opacity="0.3"/>`;
  // The top shelf lies at -14, so its things are above the page and show only on taller screens.
  // On the second shelf things end at 182 and begin again at 560, which keeps the middle empty.
  return sheet(['#3f1f80', color.violet, color.night, '#1c1048'], TOP, 900) + shine(360, 90, 420, '#c98af0', 0.5) + rays(360, TOP - 40, 900, [[0, 60]], '#ffe9b0', 0.4, 14) +
    shelf(-14, [['crystal-ball', 90, 60], ['violin', 100, 250], ['globe-showing-asia-australia', 96, 420], ['trophy', 92, 590]]) + shelf(150, [['top-hat', 92, 6], ['crown', 84, 98], ['guitar', 110, 560], ['ghost', 88, 640]]) + shelf(312, [['teddy-bear', 104, 2], ['film-projector', 110, 612]]);
};

const sky = () => townLight + distance(night) + sheet(['#3b2a8f', '#241250'], 700, FOOT, 700, 760);

/**
 * The beams start at the foot, 1280 + 160 = 1440. A turn of 180 points straight up, so 196.6 leans
 * 16.6 degrees inwards: over the 1140 up to 300 that is about 340 sideways, from 14 to 354, close
 * to the middle. The pair at 172 leans outwards instead.
 */
const ovation = () =>
  sheet(['#120834', '#2a1566', '#4c2494', '#6a34a8', '#b8549c'], TOP, 1200) + stars(70, 700) + bokeh(22, TOP, 1000, ['#ffffff', color.gold, '#ff9ad0'], 0.16) +
  shine(360, 300, 430, '#b98cff', 0.75) + shine(360, 300, 250, '#ffe9b0', 0.6) + skyline(1180, '#2c1466', '#ffcf7a') + sheet(['#2c1466', '#150832'], 1180, FOOT, 1180) +
  mirrored(rays(14, FOOT, 1560, [[196.6, 8]], '#fff3c9', 0.75, 8) + rays(140, FOOT, 1300, [[172, 6]], '#ffd9f4', 0.4, 8));

/**
 * The upper edge of the film strip, on which the stars seem to stand; portraits and strip both
 * take their height from it.
 */
const STRIP = 1064;
const loading = () => {
  // Every portrait ends at STRIP + 6, whatever its size: 300 starts at 770, 380 at 690. The large
  // one comes last and overlaps its neighbours by 92 on each side. The ! only quiets the compiler:
  // find gives undefined for an unknown id, so 20, 66 and 5 must stay in STARS.
  const three = ([[20, 300, 112], [66, 300, 608], [5, 380, 360]] as const).map(([id, size, x]) => { const y = STRIP - size + 6; return `<svg x="${x - size / 2}" y="${y}" width="${size}" height="${size}" viewBox="20 0 728 728">${portrait(STARS.find((star) => star.id === id)!, 'laugh')}</svg>`; }).join('');
  // The strip is 780 wide and starts at -20, so that it still reaches past both sides when tilted.
  // 26 holes at steps of 30 fill exactly this width.
  const film = put(-20, STRIP - 4, `<rect width="780" height="60" fill="${color.night}"/>${line('M0 0H780M0 60H780', color.gold, 5)}${times(26, (i) => `<rect x="${i * 30 + 8}" y="9" width="16" height="12" rx="3" fill="#fff6dc"/><rect x="${i * 30 + 8}" y="39" width="16" height="12" rx="3" fill="#fff6dc"/>`)}`, { turn: -1.5 });
  const [defs, haze] = glow(['#3a1c7a/0.95', '#3a1c7a/0'], 360, 1060, 520);
  // The haze lies over the town but under logo and stars, so they stand out. The film has to come
  // last, because it covers the cut lower edges of the portraits.
  return townLight + `<rect y="${TOP}" width="720" height="${TALL}" fill="#170d44"/>` + put(-46, 34, panorama(night), { scale: 1.12 }) + `${defs}<rect y="500" width="720" height="600" fill="${haze}"/>` + logo(360, 262) + shine(360, 880, 330, '#ffcf8a', 0.4) + three + sheet(['#4a2596', color.night, '#1c1048'], 1088, 1300, 1088, 400) + film;
};

/**
 * The function for truss is called trussed, since the name truss is taken by the imported helper.
 */
export const pictures = grounds({ stage, gala, foyer, casting, cinema, premiere, truss: trussed, store, loading, sky, ovation });
