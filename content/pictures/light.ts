import type { Recipe, Recipes } from './recipe';
import { around, color, disc, glow, line, path, starPath, times } from './shapes';

/*
 * Light, shade and celebration, all "ui/tongyong/kit_<name>.png". Stretch them freely.
 *
 * white, veil 16 × 16        plain white; the dark over a page behind a pop-up
 * shade_up 16 × 96               darkness that fades upwards, under words on a picture
 * line 400 × 4, line_v 4 × 160   separators on paper that fade at their ends
 * glow, glow_gold 256 × 256  soft light behind something
 * rays, rays_violet 400 × 400    beams around something won; let them turn about their middle
 * spot 320 × 420             light from above, its foot is the floor of a stage
 * floor 220 × 44             shadow under a figure; podium 520 × 120 carries one
 * spark 64 × 64              four-pointed glint
 * confetti_{0..5} 24 × 24    bits of paper
 */

const flat = (w: number, h: number, svg: string): Recipe => ({ size: [w, h], svg });
/** Large light lies in an atlas of its own, so that the one that is always loaded stays small. */
const large = (w: number, h: number, svg: string): Recipe => ({ size: [w, h], svg, atlas: 'light' });
/** A rectangle whose colour changes its opacity along a line. */
function fading(w: number, h: number, paint: string, opacities: number[], across = false): string {
  const stops = opacities.map((opacity, i) => `<stop offset="${+(i / (opacities.length - 1)).toFixed(3)}" stop-color="${paint}" stop-opacity="${opacity}"/>`).join('');
  return `<linearGradient id="fading" x1="0" y1="0" x2="${+across}" y2="${+!across}">${stops}</linearGradient><rect width="${w}" height="${h}" fill="url(#fading)"/>`;
}
/** Beams from a middle that fade out at r. */
export function beams(x: number, y: number, r: number, n: number, paint: string, opacity: number): string {
  const [defs, light] = glow([`${paint}/${opacity}`, `${paint}/${opacity * 0.8}`, `${paint}/0`], x, y, r);
  const step = 360 / n;
  return defs + path(Array.from({ length: n }, (_, i) => `M${x} ${y}L${around(x, y, r, i * step)}L${around(x, y, r, (i + 0.5) * step)}Z`).join(''), light);
}
/** Soft round light. */
export function halo(s: number, colors: string[]): string {
  const [defs, light] = glow(colors, s / 2, s / 2, s / 2);
  return defs + disc(s / 2, s / 2, s / 2, light);
}

/** A lamp with its shine. */
export const bulb = (x: number, y: number, r = 6) => disc(x, y, r * 2.2, color.gold, ' opacity="0.28"') + disc(x, y, r, '#fff3c9');

function podium(): string {
  const oval = (y: number, rx: number, ry: number, more: string) => `<ellipse cx="260" cy="${y}" rx="${rx}" ry="${ry}"${more}/>`;
  const [defs, top] = glow(['#ffffff', '#d9b8ff', color.violetLight], 260, 46, 240);
  const lamps = times(13, (i) => {
    const angle = ((i + 0.5) / 13) * Math.PI;
    return bulb(+(260 - 244 * Math.cos(angle)).toFixed(1), +(62 + 40 * Math.sin(angle)).toFixed(1), 4.5);
  });
  return `${defs}${oval(66, 256, 50, ` fill="${color.deep}"`)}${oval(60, 254, 48, ` fill="#6a3bc0" stroke="${color.gold}" stroke-width="4"`)}${lamps}${oval(48, 234, 38, ` fill="${top}" stroke="#ffffff" stroke-opacity="0.5" stroke-width="3"`)}`;
}

const papers = [color.gold, '#ff6fa5', '#4aa8ff', '#7bd88f', color.lilac, '#ff9d2e'];
const glint = 'M32 2Q35 29 62 32Q35 35 32 62Q29 35 2 32Q29 29 32 2Z';

const kit: Record<string, Recipe> = {
  white: flat(16, 16, '<rect width="16" height="16" fill="#ffffff"/>'),
  veil: flat(16, 16, '<rect width="16" height="16" fill="#12042e" fill-opacity="0.74"/>'),
  shade_up: flat(16, 96, fading(16, 96, '#1b0b3a', [0, 0.3, 0.8])),
  line: flat(400, 4, fading(400, 4, '#b99be0', [0, 1, 1, 0], true)),
  line_v: flat(4, 160, fading(4, 160, '#b99be0', [0, 1, 1, 0])),
  glow: large(256, 256, halo(256, ['#ffffff/0.95', '#ffffff/0.45', '#ffffff/0.12', '#ffffff/0'])),
  glow_gold: large(256, 256, halo(256, ['#fff4c4/1', '#ffd45e/0.6', '#ff9d2e/0.16', '#ff9d2e/0'])),
  rays: large(400, 400, beams(200, 200, 200, 18, '#ffe07a', 0.85)),
  rays_violet: large(400, 400, beams(200, 200, 200, 18, '#e3c8ff', 0.6)),
  spot: large(320, 420, `<linearGradient id="cone" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fff8e0" stop-opacity="0"/><stop offset="1" stop-color="#efe0ff" stop-opacity="0.42"/></linearGradient><path d="M134 0H186L320 394A160 25 0 0 1 0 394Z" fill="url(#cone)"/>`),
  floor: flat(220, 44, `<radialGradient id="floor"><stop stop-color="${color.shadow}" stop-opacity="0.5"/><stop offset="0.6" stop-color="${color.shadow}" stop-opacity="0.28"/><stop offset="1" stop-color="${color.shadow}" stop-opacity="0"/></radialGradient><ellipse cx="110" cy="22" rx="110" ry="22" fill="url(#floor)"/>`),
  podium: large(520, 120, podium()),
  spark: flat(64, 64, halo(64, ['#fff4c4/0.8', '#ffd45e/0.2', '#ffd45e/0']) + path(glint, '#ffffff')),
  ...Object.fromEntries(papers.map((paint, i) => [`confetti_${i}`, flat(24, 24, i === 4 ? path(starPath(12, 12, 11), paint) : i === 5 ? line('M5 5Q19 7 9 13T19 20', paint, 4) : `<rect x="5" y="${2 + i}" width="13" height="${20 - i * 3}" rx="2.500" fill="${paint}" transform="rotate(${15 + i * 20} 12 12)"/>`)])),
};

/** Fading edges of a list: white that a mask reads by its opacity. */
const masks: Record<string, Recipe> = {
  top: flat(16, 50, fading(16, 50, '#ffffff', [0, 1])),
  bottom: flat(16, 50, fading(16, 50, '#ffffff', [1, 0])),
  left: flat(50, 16, fading(50, 16, '#ffffff', [0, 1], true)),
  right: flat(50, 16, fading(50, 16, '#ffffff', [1, 0], true)),
  middle: flat(16, 16, '<rect width="16" height="16" fill="#ffffff"/>'),
};

export const pictures: Recipes = {
  ...Object.fromEntries(Object.entries(kit).map(([name, recipe]) => [`ui/tongyong/kit_${name}.png`, recipe])),
  ...Object.fromEntries(Object.entries(masks).map(([side, recipe]) => [`ui/tongyong/image_mask_${side}.png`, { ...recipe, whole: true }])),
};
