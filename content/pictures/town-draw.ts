// The town's one world: x runs down to the right, y down to the left, z up; two across are one down.
// Every piece is drawn around 0,0, the middle of its ground, so that it can stand alone.
import { mix } from './shapes';

/** A point of the world, z 0 when left out. */
export type Spot = [x: number, y: number, z?: number];

export const r = (n: number) => Math.round(n * 10) / 10;
/** Where a point of the world lies in the picture. */
export const at = ([x, y, z = 0]: Spot): [number, number] => [r(x - y), r((x + y) / 2 - z)];
export const many = (n: number, draw: (i: number) => string) => Array.from({ length: n }, (_, i) => draw(i)).join('');
/** Always the same scatter between 0 and 1. */
export const rand = (i: number) => {
  const v = Math.sin(i * 12.9898 + 4.1) * 43758.5453;
  return v - Math.floor(v);
};

/** Colours in the light of the hour. */
export interface Hour {
  night: boolean;
  /** A colour in this light, darker (below 0) or lighter. */
  of(colour: string, shade?: number): string;
  /** The same for what shines by itself. */
  lit(colour: string, shade?: number): string;
  /** Windows with and without somebody at home, and their gloss. */
  glass: string;
  dark: string;
  glare: string;
}
const channels = (c: string) => [1, 3, 5].map((i) => parseInt(c.slice(i, i + 2), 16));
const toHex = (rgb: number[]) => '#' + rgb.map((v) => Math.round(Math.min(255, Math.max(0, v))).toString(16).padStart(2, '0')).join('');

/** By night everything takes a violet tint, but light stone catches the lamps, and gold and glass shine by themselves. */
function hour(night: boolean): Hour {
  const lit = (h: string, shade = 0) => {
    const c = night ? mix(h, '#ff8f3c', 0.08) : h;
    return shade < 0 ? mix(c, '#a8480a', -shade) : mix(c, '#fff7d0', shade);
  };
  const dusk = (h: string) => {
    const c = toHex(channels(h).map((v, i) => v * [0.8, 0.66, 0.88][i] + [20, 8, 24][i]));
    return Math.min(...channels(h)) > 190 ? mix(c, lit(h), 0.5) : c;
  };
  const of = (h: string, shade = 0) => {
    const c = night ? dusk(h) : h;
    return shade < 0 ? mix(c, night ? '#1c0f52' : '#6a2f7a', -shade) : mix(c, night ? '#b79cff' : '#ffffff', shade);
  };
  return { night, of, lit, glass: night ? '#ffdf8e' : '#a9e0ff', dark: night ? '#4a3596' : '#7cc3ee', glare: night ? '#fff6d2' : '#e9f8ff' };
}
export const night = hour(true);
export const day = hour(false);

/** Runs of colour that all pieces share; every picture of the town begins with them. */
export const light = `<defs>
<linearGradient id="town-wall" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".22"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#3a1070" stop-opacity=".28"/></linearGradient>
<linearGradient id="town-wall-night" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#4a2aa0" stop-opacity=".28"/><stop offset=".45" stop-color="#ffb45a" stop-opacity="0"/><stop offset="1" stop-color="#ffb45a" stop-opacity=".42"/></linearGradient>
<radialGradient id="town-warm"><stop stop-color="#ffe9a0" stop-opacity=".95"/><stop offset=".35" stop-color="#ffc65a" stop-opacity=".45"/><stop offset="1" stop-color="#ff9d2e" stop-opacity="0"/></radialGradient>
<radialGradient id="town-rose"><stop stop-color="#ffb3dc" stop-opacity=".9"/><stop offset="1" stop-color="#ff4d9e" stop-opacity="0"/></radialGradient>
<radialGradient id="town-pool"><stop stop-color="#ffe08a" stop-opacity=".55"/><stop offset="1" stop-color="#ffb347" stop-opacity="0"/></radialGradient>
<linearGradient id="town-round" x1="0" x2="1" y1="0" y2="0"><stop stop-color="#fff" stop-opacity=".3"/><stop offset=".4" stop-color="#fff" stop-opacity=".05"/><stop offset="1" stop-color="#3a1070" stop-opacity=".38"/></linearGradient>
<radialGradient id="town-ball" cx=".35" cy=".28" r=".8"><stop stop-color="#fff" stop-opacity=".62"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#3a1070" stop-opacity=".35"/></radialGradient>
<linearGradient id="town-gold" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#fff0a8"/><stop offset=".5" stop-color="#ffc83d"/><stop offset="1" stop-color="#f08a1c"/></linearGradient>
<linearGradient id="town-ray" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#fff2c4" stop-opacity=".5"/><stop offset="1" stop-color="#fff2c4" stop-opacity="0"/></linearGradient>
<filter id="town-soft" x="-50%" y="-50%" width="200%" height="200%" color-interpolation-filters="sRGB"><feGaussianBlur stdDeviation="5"/></filter>
</defs>`;
export const gold = 'url(#town-gold)';

// — Solids —

const joined = (points: Spot[]) => points.map((p) => at(p)).join(' ');
export const shape = (points: Spot[], fill: string, more = '') => `<polygon points="${joined(points)}" fill="${fill}" stroke="${fill}" stroke-width="2.5" stroke-linejoin="round" ${more}/>`;
export const lineTo = (points: Spot[], colour: string, w = 2, more = '') => `<polyline points="${joined(points)}" fill="none" stroke="${colour}" stroke-width="${w}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
/** Flat drawings laid on a wall or a roof, from its upper left corner as one looks at it. */
export const onLeft = (spot: Spot, inner: string) => `<g transform="matrix(1 .5 0 1 ${at(spot).join(' ')})">${inner}</g>`;
export const onRight = (spot: Spot, inner: string) => `<g transform="matrix(1 -.5 0 1 ${at(spot).join(' ')})">${inner}</g>`;
export const onTop = (spot: Spot, inner: string) => `<g transform="matrix(1 .5 -1 .5 ${at(spot).join(' ')})">${inner}</g>`;

interface BoxSides {
  /** Drawings on the sides that one sees. */
  left?: string;
  right?: string;
  top?: string;
  /** Colour of the top, when another one. */
  roof?: string;
  /** It shines by itself. */
  lit?: boolean;
}
/** A box on a middle point: a along x, b along y, h high. */
export function box(t: Hour, [cx, cy, z = 0]: Spot, [a, b, h]: [number, number, number], colour: string, { left = '', right = '', top = '', roof = colour, lit = false }: BoxSides = {}): string {
  const of = lit ? t.lit : t.of;
  const [x, y] = [cx - a / 2, cy - b / 2];
  const [X, Y, Z] = [x + a, y + b, z + h];
  const light = (w: number) => `<rect width="${w}" height="${h}" fill="url(#town-wall${t.night ? '-night' : ''})"/>`;
  return (
    shape([[x, Y, z], [X, Y, z], [X, Y, Z], [x, Y, Z]], of(colour)) + onLeft([x, Y, Z], light(a) + left) +
    shape([[X, Y, z], [X, y, z], [X, y, Z], [X, Y, Z]], of(colour, -0.24)) + onRight([X, Y, Z], light(b) + right) +
    shape([[x, y, Z], [X, y, Z], [X, Y, Z], [x, Y, Z]], of(roof, 0.28)) + onTop([x, y, Z], top) +
    lineTo([[x, Y, Z], [X, Y, Z], [X, y, Z]], of('#ffffff'), 2, 'opacity=".55"')
  );
}
/** A round tower on a middle point, of radius s on the ground. */
export function drum(t: Hour, spot: Spot, s: number, h: number, colour: string, roof = colour, lit = false): string {
  const of = lit ? t.lit : t.of;
  const [x, y] = at(spot), w = r(s * 1.414), e = r(w / 2);
  const body = `M${r(x - w)} ${y - h}V${y}A${w} ${e} 0 0 0 ${r(x + w)} ${y}V${y - h}Z`;
  return `<path d="${body}" fill="${of(colour)}"/><path d="${body}" fill="url(#town-round)"/><ellipse cx="${x}" cy="${y - h}" rx="${w}" ry="${e}" fill="${of(roof, 0.28)}"/>`;
}
export const glow = (x: number, y: number, s: number, kind: 'warm' | 'rose' | 'pool' = 'warm', opacity = 1) => `<circle cx="${x}" cy="${y}" r="${s}" fill="url(#town-${kind})" opacity="${opacity}"/>`;
export const star = (x: number, y: number, s: number, fill = gold, more = '') =>
  `<polygon points="${Array.from({ length: 10 }, (_, i) => { const a = -Math.PI / 2 + (i * Math.PI) / 5, q = i % 2 ? s * 0.5 : s; return `${r(x + q * Math.cos(a))},${r(y + q * Math.sin(a))}`; }).join(' ')}" fill="${fill}" stroke="${fill}" stroke-width="${r(s / 5)}" stroke-linejoin="round" ${more}/>`;

// — Things on walls —

export const pane = (t: Hour, x: number, y: number, w: number, h: number, on = true, round = 3) =>
  `<rect x="${x - 2}" y="${y - 2}" width="${w + 4}" height="${h + 4}" rx="${round + 2}" fill="${t.of('#fff7e6')}"/><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${round}" fill="${on ? t.glass : t.dark}"/><path d="M${x + 2} ${r(y + h * 0.62)}L${r(x + w * 0.62)} ${y + 2}" stroke="${t.glare}" stroke-width="2.4" opacity="${on ? 0.85 : 0.3}" stroke-linecap="round"/>`;
/** Rows of windows: how many across and down, their size and the gaps between them. */
export const panes = (t: Hour, x: number, y: number, [across, down]: [number, number], [w, h]: [number, number], [gx, gy]: [number, number], seed = 1) =>
  many(across * down, (i) => pane(t, x + (i % across) * (w + gx), y + Math.floor(i / across) * (h + gy), w, h, (i * 7 + seed) % 5 !== 0));
export const arch = (x: number, y: number, w: number, h: number, fill: string) => `<path d="M${x} ${y + h}V${y + w / 2}A${w / 2} ${w / 2} 0 0 1 ${x + w} ${y + w / 2}V${y + h}Z" fill="${fill}"/>`;
/** Bulbs along the edge of a sign. */
export function bulbs(t: Hour, x: number, y: number, w: number, h: number, step = 11): string {
  const out: [number, number][] = [];
  for (let i = 0; i <= w; i += step) out.push([x + i, y], [x + i, y + h]);
  for (let j = step; j < h; j += step) out.push([x, y + j], [x + w, y + j]);
  return out.map(([a, b], i) => `<circle cx="${a}" cy="${b}" r="2.3" fill="${t.night ? (i % 2 ? '#fff7c9' : '#ffd24d') : '#fff3c0'}"/>`).join('');
}
/** An awning that leans out over the street. */
export function awning(t: Hour, side: 'left' | 'right', spot: Spot, w: number, colour: string, deep = 18, drop = 12): string {
  const n = Math.max(3, Math.round(w / 13)), s = w / n, long = 20, lean = r((deep / 2 + drop) / long * 100) / 100;
  const matrix = side === 'left' ? `1 .5 ${-deep / long} ${lean}` : `1 -.5 ${deep / long} ${lean}`;
  const strip = (i: number) => `<path d="M${r(i * s)} 0h${r(s)}v${long}a${r(s / 2)} ${r(s / 2.4)} 0 0 1 ${r(-s)} 0z" fill="${t.of(i % 2 ? '#fffaf0' : colour, side === 'left' ? 0.05 : -0.1)}"/>`;
  return `<g transform="matrix(${matrix} ${at(spot).join(' ')})">${many(n, strip)}<rect width="${w}" height="5" fill="#fff" opacity=".3"/></g>`;
}
/** A row of lights along the two front edges of a roof. */
export function chain(t: Hour, cx: number, cy: number, a: number, b: number, z: number): string {
  const out: [number, number][] = [];
  const [x, y] = [cx - a / 2, cy - b / 2];
  for (let i = 0; i <= a; i += 9) out.push(at([x + i, y + b, z]));
  for (let i = 9; i <= b; i += 9) out.push(at([x + a, y + b - i, z]));
  return out.map(([p, q], i) => (t.night ? `<circle cx="${p}" cy="${q}" r="6" fill="#ffcf5a" opacity=".28"/>` : '') + `<circle cx="${p}" cy="${q}" r="2.6" fill="${i % 2 ? '#fffbe0' : '#ffd24d'}"/>`).join('');
}
