/*
 * Draws the login page's picture and the game's logo as SVG strings. The page is layered from back
 * to front: a night view of the town, the stage, the curtains and the logo on top. Unlike the
 * other backdrops it has its own size of 720 × 1600 and starts at 0. The logo is a function
 * because it is used twice, inside the page and as a picture of its own, so a change to it shows
 * in both.
 */
import type { Recipes } from './recipe';
import { bulb } from './light';
import { color, disc, glow, line, mix, path, put, run, starPath, times } from './shapes';
import { light, night } from './town-draw';
import { panorama } from './town';

const W = 720, H = 1600;
const gold: string[] = ['#fffbe0', '#ffe27a', '#ffc02e', '#f5901c'];

/** Each letter with its middle: spaced by eye. */
const letters: [string, number][] = [['V', -254], ['E', -175], ['L', -106], ['M', -18], ['O', 84], ['R', 174], ['A', 258]];
/** The name of the game on an arch under a star; x, y is the middle of its foot, 620 wide and 260 high. */
export function logo(x: number, y: number, scale = 1): string {
  const [defs, paint] = run(gold, -88, 6);
  // A stroke lies half outside the letter, so 34 adds an edge of 17. A width of 0 leaves the
  // stroke out and gives the bare face.
  const layer = (letter: string, fill: string, width: number, down = 0) => `<text y="${down}" fill="${fill}"${width ? ` stroke="${fill}" stroke-width="${width}" stroke-linejoin="round"` : ''}>${letter}</text>`;
  // Letters sink with the square of their distance from the middle and lean outwards: V at -254
  // comes 37.2 lower and turns by -17.6 degrees. The clip ids further down are made from the
  // letter, so a name with a letter twice would repeat an id.
  const each = (draw: (letter: string) => string) => letters.map(([letter, at]) => put(at, +((at / 79) ** 2 * 3.6).toFixed(1), draw(letter), { turn: +(at / 14.4).toFixed(1) })).join('');
  // All edges first: no letter lies over the face of its neighbour.
  const word = each((l) => layer(l, '#1d0a4a', 34, 10)) + each((l) => layer(l, color.violet, 32)) + each((l) => layer(l, '#ffffff', 13)) + each((l) => layer(l, paint, 0) + `<clipPath id="logo-${l}"><text>${l}</text></clipPath><path d="M-50 -92H50V-48Q0 -36 -50 -48Z" fill="#ffffff" opacity="0.28" clip-path="url(#logo-${l})"/>`);
  const star = path(starPath(0, -146, 38, 0.52), '#1d0a4a', 1, ' stroke="#1d0a4a" stroke-width="24" stroke-linejoin="round"') + path(starPath(0, -146, 38, 0.52), color.violet, 1, ' stroke="#5a2fa6" stroke-width="16" stroke-linejoin="round"') + path(starPath(0, -146, 38, 0.52), '#ffc83d', 1, ' stroke="#ffc83d" stroke-width="8" stroke-linejoin="round"') + path(starPath(-6, -152, 15, 0.52), '#fff9dc', 0.85);
  return put(x, y, `${defs}<g font-family="'Baloo 2'" font-size="128" text-anchor="middle">${word}</g>${star}`, { scale });
}

/** Red curtains, drawn aside, with a golden cord. */
function curtains(): string {
  const red = ['#a8184a', '#e0315c'], folds = 9;
  // How far fold i reaches at the top, at the cord and at the foot. Neighbours share an edge, and
  // the last ends at 189, 81 and 144.
  const edge = (i: number) => [i * 21, i * 9, i * 16];
  // Each strip is also stroked in its own colour, which closes the hairlines between them.
  const side = times(folds, (i) => {
    const [a, b, c] = edge(i), [d, e, f] = edge(i + 1);
    return path(`M${a} 0C${a} 420 ${b} 560 ${b} 800C${b} 960 ${c} 1060 ${c} ${H}H${f}C${f} 1060 ${e} 960 ${e} 800C${e} 560 ${d} 420 ${d} 0Z`, red[i % 2], 1, ` stroke="${red[i % 2]}"`);
  });
  const cord = line('M0 790Q44 816 92 794', color.gold, 16) + disc(94, 796, 13, color.gold) + path('M86 808l-6 56h30l-7 -56Z', color.goldDeep);
  const half = side + cord;
  // Painted last, over the tops of both halves. Five bows of 144 fill the 720, each 4 wider on
  // both sides so that they overlap.
  const swag = times(5, (i) => path(`M${i * 144 - 4} 0h152Q${i * 144 + 138} 122 ${i * 144 + 72} 122Q${i * 144 + 6} 122 ${i * 144 - 4} 0Z`, '#c9265a') + path(`M${i * 144 + 18} 0Q${i * 144 + 30} 86 ${i * 144 + 72} 86Q${i * 144 + 114} 86 ${i * 144 + 126} 0Z`, '#e0315c') + line(`M${i * 144 - 4} 0Q${i * 144 + 6} 122 ${i * 144 + 72} 122Q${i * 144 + 138} 122 ${i * 144 + 148} 0`, color.gold, 8));
  return half + `<g transform="translate(${W} 0) scale(-1 1)">${half}</g>` + swag;
}

/** The edge of a stage with its lamps; y is its height at the sides. */
function stageEdge(y: number): string {
  const [defs, floor] = run(['#6f3cc0', color.violet, '#2b1466'], y - 40, H);
  // A quadratic curve rises only half as far as its control point: 60 here lifts the middle by 30.
  // The lamps use the same 30 and sit 13 down, halfway into the golden band of 26. With y at 1010
  // the middle one is at 993.
  const curve = `M0 ${y}Q360 ${y - 60} 720 ${y}`;
  const [shineDefs, shine] = glow(['#ffe9b0/0.5', '#ffe9b0/0'], 360, y + 170, 420);
  return `${defs}${path(`${curve}V${H}H0Z`, floor)}${shineDefs}${disc(360, y + 170, 420, shine)}${line(curve, mix(color.gold, '#ffffff', 0.2), 8)}${path(`${curve}V${y + 26}Q360 ${y - 34} 0 ${y + 26}Z`, color.gold)}` +
    times(13, (i) => { const x = 24 + i * 56; return bulb(x, +(y + 13 - 30 * (1 - ((x - 360) / 360) ** 2)).toFixed(1), 8); }) +
    `<g transform="translate(360 ${y + 200}) scale(1 0.42)" opacity="0.3"><circle r="215" fill="none" stroke="${color.gold}" stroke-width="12"/>${path(starPath(0, 8, 170, 0.5), color.gold, 1, ` stroke="${color.gold}" stroke-width="22" stroke-linejoin="round"`)}</g>` +
    times(7, (i) => line(`M${360 + (i - 3) * 110} ${y + 34}L${360 + (i - 3) * 190} ${H}`, '#1d0a4a', 3, ' opacity="0.22"'));
}

const login = `${light}<rect width="${W}" height="${H}" fill="#24145c"/><g transform="translate(14 150) scale(.96)">${panorama(night)}</g>${stageEdge(1010)}${curtains()}${logo(360, 318)}`;

export const pictures: Recipes = {
  // The game's first picture: it lies at the screen's top edge, the buttons stand on the stage from 1030 on.
  'ui/denglu/tu_beijing.jpg': { size: [W, H], svg: login },
  'ui/denglu/logo.png': { size: [640, 260], svg: logo(316, 206), room: [0, 10, 20, 10] },
};
