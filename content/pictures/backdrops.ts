import { STARS } from '../stars';
import { logo } from './backdrops-login';
import { portrait } from './faces';
import { beams, bulb } from './light';
import type { Recipe, Recipes } from './recipe';
import { around, color, disc, glow, icon, line, mix, path, put, run, times } from './shapes';
import { light as townLight, night } from './town-draw';
import { panorama } from './town';
import { BEYOND, distance } from './town-ground';

/*
 * Grounds of whole pages, "ui/backdrop/<name>.jpg", 720 × 1600: lay them in the middle of the screen, 160 higher than a page of 720 × 1280.
 *
 * stage     a star on a podium at 360,508 in a ring of bulbs (star's pages)
 * gala      light between violet curtains, quiet enough for lists
 * foyer     of a cinema, red carpet at the bottom (choice of a script)
 * casting   boards and curtains, dark above (casting)
 * set       a painted street under lamps; actors stand between 800 and 1110 (shooting)
 * cinema    seats seen from the screen, the first row at 434 (box office)
 * premiere  searchlights, a red carpet from 1030 on (result)
 * truss     four lamps over a stage edge at 1000 (choice of the first star)
 * store     shelves with props behind a dark middle (choice of a genre)
 * fair      a fair at night (events)
 * loading   the town behind three laughing stars; the bar stands on the dark from 1130 on
 * sky       the evening over the bay (pop-ups and letters)
 */

const TOP = -BEYOND, TALL = 1280 + 2 * BEYOND;
const sheet = (colours: string[], from = TOP, to = TOP + TALL, y = TOP, height = TALL) => {
  const [defs, paint] = run(colours, from, to);
  return `${defs}<rect y="${y}" width="720" height="${height}" fill="${paint}"/>`;
};
const shine = (x: number, y: number, r: number, paint: string, opacity = 0.8) => {
  const [defs, light] = glow([`${paint}/${opacity}`, `${paint}/0`], x, y, r);
  return defs + disc(x, y, r, light);
};
const mirrored = (svg: string) => `${svg}<g transform="translate(720 0) scale(-1 1)">${svg}</g>`;
/** Light that falls from a lamp: w wide after h. */
function cone(x: number, y: number, w: number, h: number, paint = '#fff3c9', opacity = 0.45, turn = 0): string {
  const [defs, light] = run(['#ffffff', '#000000'], 0, h), id = `fall-${h}`;
  return `${defs}<mask id="${id}" maskUnits="userSpaceOnUse" x="${-w * 2}" y="0" width="${w * 4}" height="${h}"><rect x="${-w * 2}" width="${w * 4}" height="${h}" fill="${light}"/></mask>${put(x, y, `<g mask="url(#${id})">${path(`M-14 0H14L${w / 2} ${h}H${-w / 2}Z`, paint, opacity)}</g>`, { turn })}`;
}
/** A lamp on a truss, its light open or closed. */
const lamp = (x: number, y: number, turn: number, lit = true) => put(x, y, `<path d="M-7 -30H7V-8H-7Z" fill="#3a2a78"/><path d="M-34 0Q-34 -14 -20 -14H20Q34 -14 34 0L30 36Q0 52 -30 36Z" fill="#3f3080"/><path d="M-30 30Q0 46 30 30L29 38Q0 54 -29 38Z" fill="${lit ? '#fffbe0' : '#b79ce6'}"/>`, { turn });
const truss = (y: number, paint: string) => line(`M-10 ${y}H730M-10 ${y + 32}H730`, paint, 9) + line(`M0 ${y}${times(18, (i) => `L${i * 40 + 20} ${y + 32}L${i * 40 + 40} ${y}`)}`, paint, 5);
const boards = (y: number, near: string, distant: string) => sheet([distant, near], y, TOP + TALL, y, TOP + TALL - y) + times(15, (i) => line(`M${360 + (i - 7) * 62} ${y}L${360 + (i - 7) * 150} ${TOP + TALL}`, mix(near, '#1b0b3a', 0.5), 3, ' opacity="0.5"'));
/** A curtain at the left edge, drawn aside at a height with a golden cord. */
function drape(colours: [string, string], tied: number): string {
  const folds = times(5, (i) => {
    const top = 140 - i * 28, waist = 66 - i * 13, out = 96 - i * 17;
    return path(`M-4 ${TOP}H${top}C${top} ${tied - 200} ${waist + 22} ${tied - 60} ${waist} ${tied}C${waist + 4} ${tied + 80} ${out} ${tied + 160} ${out} ${tied + 300}V${TOP + TALL}H-4Z`, colours[i % 2]);
  });
  return folds + `<rect x="-10" y="${tied - 13}" width="86" height="26" rx="13" fill="${color.gold}"/>` + path(`M60 ${tied + 8}l-8 50h26l-8 -50Z`, color.goldDeep);
}
const carpet = (y: number, half: number) => path(`M${360 - half} ${y}H${360 + half}L760 ${TOP + TALL}H-40Z`, '#c9234f') + path(`M${360 - half} ${y}h12L4 ${TOP + TALL}H-40ZM${360 + half} ${y}h-12L716 ${TOP + TALL}H760Z`, color.gold);
const stars = (n: number, h: number) => times(n, (i) => disc((i * 137) % 720, TOP + ((i * 71) % h), 1 + (i % 3) * 0.7, '#ffffff', ` opacity="${0.35 + (i % 5) * 0.12}"`));
const firework = (x: number, y: number, r: number, paint: string) => times(12, (i) => line(`M${around(x, y, r * 0.35, i * 30)}L${around(x, y, r * 0.8, i * 30)}`, paint, 5) + `<circle cx="${around(x, y, r, i * 30).split(' ')[0]}" cy="${around(x, y, r, i * 30).split(' ')[1]}" r="4" fill="#ffffff"/>`);
const skyline = (y: number, paint: string, window: string) => times(10, (i) => {
  const x = i * 76 - 14, w = 60 + ((i * 17) % 24), h = 90 + ((i * 53) % 120);
  return `<rect x="${x}" y="${y - h}" width="${w}" height="${h + 20}" rx="7" fill="${paint}"/>` + times(Math.floor(h / 30) * 2, (j) => ((i + j * 3) % 4 ? `<rect x="${x + 12 + (j % 2) * (w / 2 - 4)}" y="${y - h + 16 + (j >> 1) * 30}" width="12" height="15" rx="2" fill="${window}" opacity="0.85"/>` : ''));
});

const stage = () =>
  sheet([color.night, color.night, '#6a36b0', '#c45fb0', '#7a3bb8', color.night], TOP, 1100) + beams(360, 300, 760, 18, '#ffffff', 0.3) + shine(360, 300, 250, '#ffe3f4', 0.75) +
  `<circle cx="360" cy="300" r="216" fill="none" stroke="${color.violet}" stroke-width="26" opacity="0.75"/>` + times(28, (i) => { const [x, y] = around(360, 300, 216, (i * 360) / 28).split(' ').map(Number); return bulb(x, y); }) +
  sheet(['#5a2f9e', '#2b1a66'], 560, TOP + TALL, 560, TOP + TALL - 560) +
  shine(360, 620, 380, '#c98af0', 0.4) + times(9, (i) => line(`M${360 + (i - 4) * 70} 566L${360 + (i - 4) * 190} ${TOP + TALL}`, '#ffffff', 2, ' opacity="0.06"')) +
  `<ellipse cx="360" cy="524" rx="262" ry="50" fill="${color.deep}"/><ellipse cx="360" cy="508" rx="260" ry="46" fill="${color.violetLight}" stroke="${color.gold}" stroke-width="5"/><ellipse cx="360" cy="504" rx="190" ry="28" fill="#ffffff" opacity="0.25"/>` +
  mirrored(drape(['#d95a93', '#b83a76'], 396));

const gala = () =>
  sheet(['#8a44c4', '#7a3bb8', color.violet, color.night]) + beams(360, 20, 1500, 22, '#ffd9f0', 0.24) + shine(360, -40, 420, '#ffd9f0', 0.4) + mirrored(times(5, (i) => path(`M0 ${TOP}H${128 - i * 28}V${TOP + TALL}H0Z`, i % 2 ? '#3d1c7c' : '#4a2590')));

const sconce = (x: number) => cone(x, 372, 250, 640, color.gold, 0.4) + shine(x, 370, 130, color.gold, 0.75) + put(x - 35, 290, `<path d="M29 0h12v30h-12Z" fill="${color.goldDeep}"/><path d="M20 26h30l16 50h-62Z" fill="${color.gold}"/><path d="M4 76h62l2 8h-66Z" fill="#fff6d6"/>`);
const foyer = () =>
  sheet([color.night, color.deep, '#6a36b0', color.violet], TOP, 1000) + times(13, (i) => `<rect x="${i * 60}" y="${TOP}" width="2" height="1230" fill="#ffffff" opacity="0.07"/>`) +
  [241, 479].map((x) => cone(x, TOP, 460, 1100, '#ffe9b0', 0.3)).join('') + mirrored(sconce(62)) + sheet(['#4a2490', '#241250'], 1070, TOP + TALL, 1066, 400) + carpet(1070, 164) + `<rect y="1056" width="720" height="14" fill="${color.goldDeep}"/><rect y="1056" width="720" height="4" fill="#fff3c9"/>`;

const casting = () =>
  sheet(['#1d1048', color.night, color.violet, '#8f5be0'], TOP, 480) + [150, 360, 570].map((x) => cone(x, TOP, 330, 640, '#e9dcff', 0.35)).join('') + boards(470, '#5f3830', '#c98a5a') + shine(360, 540, 330, '#ffe3b0', 0.35) + `<rect y="466" width="720" height="7" fill="#8a5a3c"/>` + mirrored(times(6, (i) => path(`M-4 ${TOP}H${132 - i * 22}Q${118 - i * 20} 260 ${104 - i * 18} 560H-4Z`, i % 2 ? '#a81c45' : '#d42a56')));

const set = () => {
  const painted = `<clipPath id="canvas"><rect x="36" y="300" width="648" height="560" rx="24"/></clipPath><g clip-path="url(#canvas)">${sheet(['#8fd0ff', '#c9e6ff', '#ffd9ec'], 300, 860, 300, 560)}${path('M36 600h70v-70l50 -40 50 40v70h30v-120h96v120h60v-60l44 -36 44 36v60h34v-100h90v100h80V860H36Z', '#b9a0e6', 0.55)}${path('M36 680h96v-96h110v96h260v-120h120v120h62V860H36Z', '#f7a8c4')}${[[146, 600], [194, 600], [520, 580], [568, 580], [520, 630], [568, 630]].map(([x, y]) => `<rect x="${x}" y="${y}" width="32" height="36" rx="6" fill="#fff3a8"/>`).join('')}<rect x="488" y="684" width="150" height="22" fill="#e5383b"/>${times(5, (i) => path(`M${488 + i * 30} 706h30q0 20 -15 20t-15 -20`, i % 2 ? '#ffffff' : '#e5383b'))}${path('M36 770H684V860H36Z', '#a48fd8')}</g>`;
  return (
    sheet(['#120a36', '#1c1048', color.night, '#3a1c7a'], TOP, 900) + shine(360, 580, 460, '#ffd8a0', 0.35) + `<rect x="24" y="288" width="672" height="584" rx="32" fill="#c98a5a"/>` + painted +
    sheet(['#8f7fd0', '#6a58b4', '#3a2a80'], 800, TOP + TALL, 860, 600) + path(`M60 800H660L820 ${TOP + TALL}H-100Z`, '#8f7fd0') + `<ellipse cx="360" cy="860" rx="210" ry="44" fill="#c9bdf5"/><ellipse cx="360" cy="1100" rx="330" ry="90" fill="#a797e2"/><ellipse cx="360" cy="1360" rx="430" ry="110" fill="#7d6cc4" opacity="0.7"/>` +
    [[225, 150, 390], [460, 120, 340], [630, 130, 420]].map(([x, s, y]) => line(`M${x} 230V${y}`, '#ffffff', 2.5, ' opacity="0.45"') + icon('cloud', s, x - s / 2, y - 20)).join('') +
    truss(226, '#6d55b8') + [[104, 16], [356, 2], [508, -8], [650, -16]].map(([x, turn]) => cone(x, 292, 340, 900, '#fff3c9', 0.32, turn) + lamp(x, 262, turn) + shine(x, 300, 56, '#fff3c9', 0.8)).join('')
  );
};

const cinema = () => {
  const seats = (y: number, w: number, n: number, paint: string) => times(n, (i) => { const x = 360 + (i - (n - 1) / 2) * (w + 4) - w / 2, [defs, fill] = run([mix(paint, '#ffffff', 0.15), paint], y, y + 150); return `${defs}<rect x="${x}" y="${y}" width="${w}" height="300" rx="${Math.round(w / 3)}" fill="${fill}"/>`; });
  const wall = path(`M0 ${TOP}L120 60V560L0 780Z`, '#4a2490') + shine(60, 300, 100, '#ff9d6b', 0.8) + `<rect x="50" y="262" width="20" height="74" rx="10" fill="#fff0b8"/>`;
  return sheet(['#150b3a', '#1c1048', '#4a2490', color.night], TOP, 900) + mirrored(wall) + `<rect x="326" y="128" width="68" height="44" rx="8" fill="#1c1048"/>` + shine(360, 150, 90, '#fff3c9', 0.9) + cone(360, 150, 1200, 1100, '#fff3c9', 0.4) + seats(332, 76, 10, '#611034') + seats(360, 82, 9, '#7a1238') + seats(394, 94, 8, '#a81c45') + seats(448, 112, 6, '#c9305c') + sheet(['#5a1038', '#2b0a2e'], 600, TOP + TALL, 620, 820);
};

const premiere = () =>
  sheet(['#170d44', '#2b1868', '#6a36b0', '#f27ba5', '#ffc98a'], TOP, 1040) + stars(90, 640) + [[90, 24], [250, -14], [470, 14], [630, -24]].map(([x, turn]) => put(x, 1020, `<g transform="scale(1 -1)">${cone(0, 0, 260, 1060, '#fff3c9', 0.5)}</g>`, { turn })).join('') +
  skyline(1030, '#3a1c7a', '#ffd98a') + sheet(['#3a1f78', '#1d0f48'], 1030, TOP + TALL, 1030, 420) + carpet(1030, 130) + mirrored(times(3, (i) => { const x = 196 - i * 62, y = 1060 + i * 90, s = 1 + i * 0.32; return put(x, y, `<path d="M0 0V-54" stroke="${color.gold}" stroke-width="7"/><circle cy="-58" r="8" fill="#fff3c9"/><ellipse rx="16" ry="5" fill="${color.goldDeep}"/>`, { scale: s }) + (i ? line(`M${x} ${y - 44 * s}Q${x + 40} ${y - 60} ${x + 62} ${y - 90 - 44 * (s - 0.32)}`, '#f0436a', 9) : ''); }));

const trussed = () => {
  const pleats = times(24, (i) => `<rect x="${i * 30}" y="${TOP}" width="30" height="1130" fill="${['#6a2f9c', '#7c3aac', '#5a2690'][i % 3]}"/><rect x="${i * 30 + 24}" y="${TOP}" width="6" height="1130" fill="#2b1060" opacity="0.35"/>`);
  return pleats + shine(360, TOP, 420, '#1d0d4e', 0.9) + path('M0 826H720V1100H0Z', color.violetLight) + path('M0 826Q360 790 720 826V880H0Z', color.lilac, 0.5) + sheet(['#3a1c7a', '#1d0d4e'], 1000, TOP + TALL, 1000, 460) + `<rect y="992" width="720" height="12" fill="${color.gold}"/>` + times(18, (i) => bulb(20 + i * 40, 1030, 7)) +
    truss(196, '#3a1c7a') + times(4, (i) => cone(90 + i * 180, 256, 250, 640, '#f0dcff', 0.42) + lamp(90 + i * 180, 234, 0));
};

const store = () => {
  const shelf = (y: number, things: [string, number, number][]) => things.map(([what, s, x]) => icon(what, s, x, y - s * 0.93)).join('') + `<rect y="${y}" width="720" height="20" fill="#b9764a"/><rect y="${y}" width="720" height="5" fill="#e0a066"/><rect y="${y + 20}" width="720" height="12" fill="#14003c" opacity="0.3"/>`;
  return sheet(['#3f1f80', color.violet, color.night, '#1c1048'], TOP, 900) + shine(360, 90, 420, '#c98af0', 0.5) + cone(360, TOP, 1100, 800, '#ffe9b0', 0.4) +
    shelf(-14, [['crystal-ball', 90, 60], ['violin', 100, 250], ['globe-showing-asia-australia', 96, 420], ['trophy', 92, 590]]) + shelf(150, [['top-hat', 92, 6], ['crown', 84, 98], ['guitar', 110, 560], ['ghost', 88, 640]]) + shelf(312, [['teddy-bear', 104, 2], ['film-projector', 110, 612]]);
};

const fair = () =>
  sheet(['#170d44', color.night, '#6a36b0', '#f27ba5', '#ffc98a'], TOP, 1100) + stars(80, 560) + firework(86, 92, 54, '#ff9ac2') + firework(640, 74, 62, color.gold) + firework(360, -60, 48, '#8fe0ff') + icon('ferris-wheel', 250, 470, 120) + line('M-10 18Q360 60 730 18', color.dark, 4) + times(13, (i) => bulb(i * 60, +(39 - 21 * ((i - 6) / 6) ** 2).toFixed(1), 5)) +
  path(`M0 1190Q200 1150 400 1180T720 1170V${TOP + TALL}H0Z`, '#2f8f6a') + path(`M0 1300Q260 1250 720 1310V${TOP + TALL}H0Z`, '#277a5e') + ([['circus-tent', 110, 20, 1164], ['deciduous-tree', 84, 140, 1186], ['carousel-horse', 92, 242, 1180], ['popcorn', 76, 366, 1190], ['deciduous-tree', 84, 476, 1186], ['circus-tent', 116, 582, 1160]] as [string, number, number, number][]).map(([what, s, x, y]) => icon(what, s, x, y)).join('');

const sky = () => townLight + distance(night) + sheet(['#3b2a8f', '#241250'], 700, TOP + TALL, 700, 760);

const STRIP = 1064;
const loading = () => {
  const three = ([[20, 300, 112], [66, 300, 608], [5, 380, 360]] as const).map(([id, size, x]) => { const y = STRIP - size + 6; return `<svg x="${x - size / 2}" y="${y}" width="${size}" height="${size}" viewBox="20 0 728 728">${portrait(STARS.find((star) => star.id === id)!, 'laugh')}</svg>`; }).join('');
  const film = put(-20, STRIP - 4, `<rect width="780" height="60" fill="${color.night}"/>${line('M0 0H780M0 60H780', color.gold, 5)}${times(26, (i) => `<rect x="${i * 30 + 8}" y="9" width="16" height="12" rx="3" fill="#fff6dc"/><rect x="${i * 30 + 8}" y="39" width="16" height="12" rx="3" fill="#fff6dc"/>`)}`, { turn: -1.5 });
  const [defs, haze] = glow(['#3a1c7a/0.95', '#3a1c7a/0'], 360, 1060, 520);
  return townLight + `<rect y="${TOP}" width="720" height="${TALL}" fill="#170d44"/>` + put(-46, 34, panorama(night), { scale: 1.12 }) + `${defs}<rect y="500" width="720" height="600" fill="${haze}"/>` + logo(360, 262) + shine(360, 880, 330, '#ffcf8a', 0.4) + three + sheet(['#4a2596', color.night, '#1c1048'], 1088, 1300, 1088, 400) + film;
};

const whole = (drawing: () => string): Recipe => ({ size: [720, TALL], svg: `<g transform="translate(0 ${BEYOND})">${drawing()}</g>` });
const all = { stage, gala, foyer, casting, set, cinema, premiere, truss: trussed, store, fair, loading, sky };

export const pictures: Recipes = Object.fromEntries(Object.entries(all).map(([name, drawing]) => [`ui/backdrop/${name}.jpg`, whole(drawing)]));
