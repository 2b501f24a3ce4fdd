/*
 * Builds one tall SVG of a curtain, a row of bows above it and a lit stage edge below. Gradients
 * come from the helpers in pairs, the definition and the fill that refers to it, and every
 * definition has to get into the output or its fill finds nothing. Whatever repeats across the
 * width does so in steps that divide 360, which lets copies stand side by side without a seam.
 */
import { folds } from './backdrops-draw';
import { glow, line, path, run, times } from './shapes';
import type { Recipes } from './recipe';

/*
 * What a window shows beside the game, "ui/backdrop/wings.jpg": a closed curtain under bows, lit from below. It goes on to both sides of itself.
 */

const W = 360, H = 1280;
/** The stage begins here. */
const FLOOR = 1196;
/**
 * Width of one bow. Two of them make up W exactly, and edge and creases both count on that with
 * their times(2).
 */
const BOW = 180;

function wings(): string {
  const [clothDefs, cloth] = folds(['#53319f', '#2c1768'], 60);
  const [duskDefs, dusk] = run(['#ffffff', '#8f8f8f', '#3c3c3c'], 0, FLOOR);
  const [bowDefs, bow] = run(['#2f1a70', '#6f45be'], 0, 190), [boardDefs, boards] = run(['#3a1f6e', '#170a38'], FLOOR, H);
  // Each bow is a quadratic curve whose control point lies 150 below its ends, so it hangs half as
  // deep: edge(84) runs from 84 down to 159 and back. The path is left open, so that it can be
  // stroked as a seam or closed over the top with V0H0Z.
  const edge = (y: number) => `M0 ${y}${times(2, (i) => `Q${(i + 0.5) * BOW} ${y + 150} ${(i + 1) * BOW} ${y}`)}`;
  // Five creases in each bow start evenly spread at the top and draw together below: in the first
  // bow from x = 30, 60, 90, 120, 150 to about 43, 67, 90, 113, 137. The outer ones are shorter,
  // 126 against 150 in the middle, so that they end inside the curved edge.
  const creases = times(2, (i) => times(5, (k) => { const x = (i + (k + 1) / 6) * BOW, end = (i + 0.5 + (k - 2) * 0.13) * BOW; return line(`M${x} 0Q${x} 80 ${end} ${150 - Math.abs(k - 2) * 12}`, '#1c0c4a', 5, ' opacity="0.3"'); }));
  // Light of the neighbours falls in from both sides.
  const feet = times(10, (i) => { const x = i * 60 - 90, [defs, light] = glow(['#ff9ad8/0.3', '#c46af0/0.1', '#c46af0/0'], x, FLOOR, 120); return `${defs}<path d="M${x - 120} ${FLOOR}A120 120 0 0 1 ${x + 120} ${FLOOR}Z" fill="${light}"/>`; });
  // Six lamps, 60 apart, with their middles at 30 to 330, the same places as the six middle glows
  // in feet.
  const lamps = times(6, (i) => `<path d="M${i * 60 + 14} ${FLOOR + 16}V${FLOOR + 4}A16 16 0 0 1 ${i * 60 + 46} ${FLOOR + 4}V${FLOOR + 16}Z" fill="#f2b84b"/><ellipse cx="${i * 60 + 30}" cy="${FLOOR}" rx="10" ry="7" fill="#fff6d0"/>`);
  // Order matters, since later shapes cover earlier ones. In the mask, light grey lets the cloth
  // through and dark grey leaves more of the dark rectangle beneath it. The shadow of the bows is
  // moved down by 16, which bares a strip at the top, but the bows painted after it cover that
  // strip.
  return (
    `${clothDefs}${duskDefs}${bowDefs}${boardDefs}<mask id="dusk"><rect width="${W}" height="${H}" fill="${dusk}"/></mask><rect width="${W}" height="${H}" fill="#160a3a"/><rect width="${W}" height="${FLOOR}" fill="${cloth}" mask="url(#dusk)"/>` +
    `<rect y="${FLOOR - 34}" width="${W}" height="7" fill="#f2b84b" opacity="0.75"/><rect y="${FLOOR}" width="${W}" height="${H - FLOOR}" fill="${boards}"/>${feet}${lamps}` +
    path(`${edge(96)}V0H0Z`, '#0c0430', 0.4, ' transform="translate(0 16)"') + path(`${edge(84)}V0H0Z`, bow) + creases + line(edge(84), '#d98f2a', 14) + line(edge(81), '#ffd86b', 7)
  );
}

export const pictures: Recipes = { 'ui/backdrop/wings.jpg': { size: [W, H], svg: wings() } };
