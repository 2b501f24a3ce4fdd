/*
 * Builds one poster for each entry of SCRIPTS, as a recipe keyed by the entry's icon name. A plan
 * names a scene and then layers written as short texts; poster paints the scene and foot first,
 * and layer turns each text into a portrait, a drawing or an icon on top. Entries without a plan
 * get a plain one from their first motif. A malformed layer or an unknown star throws while the
 * module loads, since the recipes are built at import.
 */
import type { Person } from '../people';
import { SCRIPTS } from '../scripts';
import { STARS } from '../stars';
import type { Mood } from './faces';
import { bustAt } from './faces-icons';
import { drawings } from './posters-drawings';
import { type Plan, plans } from './posters-plan';
import { CALM, foot, H, type Palette, scenes, W } from './posters-scenes';
import type { Recipes } from './recipe';
import { icon, mix, put } from './shapes';

/** A star up to the shoulders: size across the portrait, chin at x, y. */
function bust([id, size, x, y]: number[], mood?: Mood, outfit?: Person['outfit']): string {
  const star = STARS.find((one) => one.id === id);
  if (!star) throw new Error(`no star ${id}`);
  return bustAt(outfit ? { ...star, outfit, wears: undefined } : star, size, x, y, mood);
}

/**
 * x, y is the middle, so a turn spins the icon in place. "160 120 120" ends at low = 120 + 80 =
 * 200, between 190 and 262, and so gets a shadow.
 */
function thing(name: string, [size, x, y, turn = 0]: number[]): string {
  const low = y + size / 2, ground = low > 190 && low < 262 && size > 50 ? `<ellipse cx="${x}" cy="${+(low - size * 0.06).toFixed(1)}" rx="${+(size * 0.4).toFixed(1)}" ry="${+(size * 0.07).toFixed(1)}" fill="#0a0420" opacity=".3"/>` : '';
  return ground + put(x, y, icon(name, size, -size / 2, -size / 2), { turn });
}

/** Shoulders fade into the calm ground. */
const fade = `<linearGradient id="shoulders" x1="0" x2="0" y1="0" y2="${H}" gradientUnits="userSpaceOnUse"><stop offset="${(CALM - 14) / H}" stop-color="#fff"/><stop offset="${(CALM + 34) / H}" stop-color="#000"/></linearGradient><mask id="fade" maskUnits="userSpaceOnUse" x="0" y="0" width="${W}" height="${H}"><rect width="${W}" height="${H}" fill="url(#shoulders)"/></mask>`;

function layer(text: string): string {
  const [name, ...rest] = text.split(' ');
  // Words such as a mood drop out here as NaN, but an empty piece counts as 0, so keep single
  // spaces between the parts.
  const numbers = rest.map(Number).filter((n) => !Number.isNaN(n));
  if (numbers.length < 3) throw new Error(`"${text}" lacks a size or a place`);
  // Mood and outfit are read by position, after exactly three numbers.
  if (name.startsWith('@')) return `<g mask="url(#fade)">${bust([Number(name.slice(1)), ...numbers], ...(rest.slice(3) as [Mood?, Person['outfit']?]))}</g>`;
  if (!name.startsWith('%')) return thing(name, numbers);
  const drawing = drawings[name.slice(1)];
  if (!drawing) throw new Error(`no drawing "${name}"`);
  const [size, x, y] = numbers;
  return put(x, y, drawing, { scale: size / 100 });
}

function poster([scene, ...layers]: Plan, colours: Palette): string {
  return fade + scenes[scene](colours) + foot(colours) + layers.map(layer).join('');
}

/** A film without a plan of its own shows its first motif in the light. */
const plain = (motif: string): Plan => ['rays', `${motif} 160 120 120`];

export const pictures: Recipes = Object.fromEntries(
  SCRIPTS.map(({ id, icon: name, motifs, colours: [ground, accent, third = mix(accent, '#ff5d8f', 0.5)] }) => [
    `ui/icon/${name}.jpg`,
    { size: [W, H], svg: poster(plans[id] ?? plain(motifs[0]), [ground, accent, third]) },
  ]),
);
