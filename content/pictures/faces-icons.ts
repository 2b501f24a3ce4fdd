import { STARS } from '../stars';
import type { Person } from '../people';
import { type Mood, portrait } from './faces';
import { director, GUIDES, HEADS, PLAYERS } from './faces-people';
import type { Recipe, Recipes } from './recipe';
import { glow, icon, mix, put } from './shapes';

/** A head that fills a square of s pixels, shoulders at its lower edge. */
export const headIn = (s: number, person: Person, mood?: Mood, x = 0, y = 0) => `<svg x="${x}" y="${y}" width="${s}" height="${s}" viewBox="74 48 620 620">${portrait(person, mood)}</svg>`;

/** A person from the hair to the waist: size across the portrait, the chin at x, y. */
export function bustAt(person: Person, size: number, x: number, y: number, mood?: Mood): string {
  const scale = size / 768;
  return put(+(x - 384 * scale).toFixed(2), +(y - 591 * scale).toFixed(2), portrait(person, mood), { scale: +scale.toFixed(4) });
}

const side = 120;
/** Round corners keep a head inside every frame that is laid around it. */
const cut = `<clipPath id="head-cut"><rect width="${side}" height="${side}" rx="17"/></clipPath>`;
const framed = (person: Person): Recipe => ({ size: [side, side], svg: `${cut}<g clip-path="url(#head-cut)">${headIn(side, person)}</g>` });

const grounds = ['#ffb3c9', '#a9d8ff', '#ffd98a', '#b9ecc4', '#d5bdff', '#ffc2a0', '#a4ece6', '#f3e3c8'];
/** A square picture with a colour behind it, as people choose for themselves. */
function avatar(n: number, drawing: string): Recipe {
  const c = grounds[(n * 3) % grounds.length];
  const [light, paint] = glow([mix(c, '#ffffff', 0.55), c], side / 2, side * 0.4, side * 0.8);
  return { size: [side, side], svg: `${light}<rect width="${side}" height="${side}" fill="${paint}"/>${drawing}` };
}
function player(n: number): Recipe {
  const person = director(n);
  return avatar(n, person.mask ? icon(person.mask, 92, 14, 16) : headIn(side, person));
}

const unknown = `<g fill="#ffffff" fill-opacity=".85"><circle cx="60" cy="50" r="24"/><path d="M14 120Q14 82 60 82T106 120Z"/></g>`;

export const pictures: Recipes = {
  ...Object.fromEntries(STARS.map((star) => [`ui/icon/star_${star.id}.png`, framed(star)])),
  ...Object.fromEntries(Object.entries(GUIDES).map(([name, guide]) => [`ui/icon/${name}.png`, framed(guide)])),
  'ui/icon/star_nan.png': framed(PLAYERS.man),
  'ui/icon/star_nv.png': framed(PLAYERS.woman),
  'ui/head/q_head_0.jpg': avatar(4, unknown),
  // Players without a picture of their own look like their figure; the numbers are those of the sexes.
  'ui/head/q_head_1.jpg': avatar(1, headIn(side, PLAYERS.man)),
  'ui/head/q_head_2.jpg': avatar(4, headIn(side, PLAYERS.woman)),
  ...Object.fromEntries(Array.from({ length: HEADS }, (_, n) => [`ui/q_head/head_${n}.jpg`, player(n)])),
};
