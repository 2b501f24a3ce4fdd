/*
 * Draws the greenery and street pieces of the town as SVG text, coloured for the hour that is
 * passed in. Trees and bushes move and scale themselves to a given point, while the lamp and the
 * fountain are drawn around 0,0 and are left for the caller to place. They use the shared colour
 * runs of the town, so the picture that holds them must also contain those definitions.
 */
import { glow, type Hour, star, many, r } from './town-draw';

/**
 * Each pair is day, then night. These are used as they stand, without passing through the hour's
 * own tinting.
 */
const leaves = { green: ['#54c46a', '#2b9a80'], pink: ['#ff9ac4', '#de68b2'], lime: ['#8fd65a', '#5fae6a'] };
export type Leaf = keyof typeof leaves;

export function tree(t: Hour, x: number, y: number, s = 1, kind: Leaf = 'green'): string {
  // The plus turns false or true into 0 or 1, the place in the pair.
  const leaf = leaves[kind][+t.night];
  // The point x,y is the foot of the trunk, and scaling works from there, so a smaller tree stays
  // on its spot. The shading ball lies over the leaves to round them. At night only trees larger
  // than 0.95 carry the five small lights, so one of 0.9 stays without.
  return `<g transform="translate(${x} ${y}) scale(${s})"><ellipse cx="10" cy="1" rx="24" ry="8" fill="#1d0a4a" opacity=".28"/><rect x="-3.5" y="-20" width="7" height="22" rx="3" fill="${t.of('#9a6240')}"/>${[[-10, -26, 14], [11, -25, 13], [0, -40, 16]].map(([a, b, q]) => `<circle cx="${a}" cy="${b}" r="${q}" fill="${leaf}"/>`).join('')}<circle cy="-32" r="18" fill="${leaf}"/><circle cy="-32" r="25" fill="url(#town-ball)" opacity="${t.night ? 0.5 : 0.75}"/>${t.night && s > 0.95 ? many(5, (i) => `<circle cx="${[-16, -5, 6, 16, 0][i]}" cy="${[-30, -22, -24, -32, -42][i]}" r="2" fill="#ffe7a0"/>`) : ''}</g>`;
}
export function bush(t: Hour, x: number, y: number, s = 1): string {
  const leaf = t.night ? '#2f9482' : '#3fae62', flower = (a: number, b: number, c: string) => `<circle cx="${a}" cy="${b}" r="2.4" fill="${t.of(c, 0.2)}"/>`;
  // Flowers come last so that the leaves do not cover them.
  return `<g transform="translate(${x} ${y}) scale(${s})"><ellipse cx="4" cy="1" rx="20" ry="7" fill="#1d0a4a" opacity=".25"/><circle cx="-9" cy="-6" r="9" fill="${leaf}"/><circle cx="9" cy="-6" r="9" fill="${leaf}"/><circle cy="-10" r="11" fill="${leaf}"/>${flower(-5, -10, '#ff8fc0')}${flower(6, -6, '#ffe08a')}${flower(2, -15, '#ffffff')}</g>`;
}
/** A street lamp; by night it throws a pool of light. */
export const lamp = (t: Hour) =>
  `${t.night ? '<ellipse cy="2" rx="46" ry="22" fill="url(#town-pool)"/>' : ''}<rect x="-2" y="-44" width="4" height="46" rx="2" fill="${t.of('#6b4bb0')}"/><rect x="-6" y="-1" width="12" height="5" rx="2.5" fill="${t.of('#6b4bb0')}"/>${t.night ? glow(0, -48, 24) : ''}<circle cy="-48" r="7" fill="${t.night ? '#fff3c0' : '#fffdf2'}"/><path d="M-7 -52a7 7 0 0 1 14 0z" fill="${t.of('#6b4bb0')}"/>`;
/** Round place with a fountain. */
export const fountain = (t: Hour) =>
  `<ellipse rx="92" ry="46" fill="${t.of('#e9d6f2')}"/><ellipse rx="84" ry="42" fill="${t.of('#f8ecfa')}"/>${many(10, (i) => `<g transform="translate(${r(70 * Math.cos((i * Math.PI) / 5))} ${r(35 * Math.sin((i * Math.PI) / 5))}) scale(1 .5)">${star(0, 0, 8, t.lit('#ffc83d'))}</g>`)}<ellipse cy="3" rx="50" ry="25" fill="${t.of('#b79cd8')}"/><ellipse cy="-5" rx="50" ry="25" fill="${t.of('#fff6ea')}"/><ellipse cy="-5" rx="42" ry="20" fill="${t.night ? '#5ac8f0' : '#7fdcff'}"/>${t.night ? glow(0, -10, 58, 'warm', 0.5) : ''}<path d="M-24 -16Q-20 -52 0 -44Q20 -52 24 -16M-12 -12Q-10 -40 0 -44Q10 -40 12 -12" stroke="#e6fbff" stroke-width="4" fill="none" stroke-linecap="round" opacity=".9"/><rect x="-6" y="-44" width="12" height="36" rx="5" fill="${t.of('#fff1d6')}"/>${star(0, -58, 17)}`;
