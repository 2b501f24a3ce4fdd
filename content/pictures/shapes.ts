// What pictures are drawn with: colours, boxes with light and shadow, icons, lettering. A shape is SVG text with its upper left corner at 0,0.
// Ids name what they define and never count: the same shape is always the same text, so it is drawn once and kept.

/** Night violet carries the world, cream the paper, gold what can be pressed or won. */
export const color = {
  night: '#2b1a66', dark: '#3a2370', deep: '#3a1c7a', violet: '#5a2fa6', violetLight: '#8f5be0', lilac: '#c9a7ff', mist: '#f6ecff',
  gold: '#ffd86b', goldDeep: '#f2b84b', amber: '#ff9d2e', brown: '#7a3b00', cream: '#fffaf0', creamDeep: '#fdeccd',
  ink: '#5a2fa6', inkSoft: '#7a6a93', white: '#ffffff', shadow: '#14003c', green: '#38b000', red: '#e5383b', blue: '#3a86ff', pink: '#f0648c',
};
/** Item and star quality: 0 plain, 1 white, 2 green, 3 blue, 4 purple, 5 orange, 6 red. */
export const qualityColors = ['#b9b4c7', '#dfe4f5', '#7bd88f', '#4aa8ff', '#b36bff', '#ff9d2e', '#ff4d6d'];

/** Two colours, the upper one first. */
export type Run = [upper: string, lower: string];

/** Lays a shape at a place, turned and scaled around its own corner. */
export const put = (x: number, y: number, svg: string, { scale = 1, turn = 0 } = {}): string =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${svg}</g>`;

/** An icon of the emoji set by its name, size × size. */
export const icon = (name: string, size: number, x = 0, y = 0): string => `<icon name="${name}" x="${x}" y="${y}" width="${size}" height="${size}"/>`;

/** An id from what it names. */
export const idOf = (...parts: (string | number)[]): string => parts.join('-').replace(/[^\w-]/g, '_');

/** One text from a drawing made n times. */
export const times = (n: number, draw: (i: number) => string): string => Array.from({ length: n }, (_, i) => draw(i)).join('');

const short = (value: number) => +value.toFixed(2);
/** "x y" of the point at an angle and a distance from a middle; 0 degrees is to the right, 90 below. */
export function around(x: number, y: number, distance: number, degrees: number): string {
  const angle = (degrees * Math.PI) / 180;
  return `${short(x + distance * Math.cos(angle))} ${short(y + distance * Math.sin(angle))}`;
}

/** A colour between two, as #rrggbb; part 0 is the first. */
export const mix = (from: string, to: string, part: number): string =>
  '#' + [1, 3, 5].map((i) => Math.round(parseInt(from.slice(i, i + 2), 16) * (1 - part) + parseInt(to.slice(i, i + 2), 16) * part).toString(16).padStart(2, '0')).join('');

/** Colours that run from one height to another: their definition and what to write as fill. */
export function run(colors: string[], from: number, to: number): [defs: string, fill: string] {
  const id = idOf('run', ...colors, from, to);
  const stops = colors.map((c, i) => `<stop offset="${+(i / (colors.length - 1)).toFixed(3)}" stop-color="${c}"/>`).join('');
  return [`<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="${from}" y2="${to}">${stops}</linearGradient>`, `url(#${id})`];
}

/** Colours that run from a middle outwards; a colour may end in an opacity ("#ffffff/0.4"). */
export function glow(colors: string[], x: number, y: number, radius: number): [defs: string, fill: string] {
  const id = idOf('glow', ...colors, x, y, radius);
  const stops = colors.map((c, i) => {
    const [paint, opacity = 1] = c.split('/');
    return `<stop offset="${+(i / (colors.length - 1)).toFixed(3)}" stop-color="${paint}" stop-opacity="${opacity}"/>`;
  });
  return [`<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${radius}">${stops.join('')}</radialGradient>`, `url(#${id})`];
}

/** A drawing of w × h out of focus. */
export function blurred(w: number, h: number, blur: number, svg: string): string {
  const id = idOf('blur', w, h, blur);
  const m = blur * 2;
  return `<filter id="${id}" color-interpolation-filters="sRGB" filterUnits="userSpaceOnUse" x="${-m}" y="${-m}" width="${w + 2 * m}" height="${h + 2 * m}"><feGaussianBlur stdDeviation="${blur / 2}"/></filter><g filter="url(#${id})">${svg}</g>`;
}

/** A drawing of w × h with the shadow that it throws. */
export function shadowed(w: number, h: number, svg: string, { down = 4, blur = 6, opacity = 0.35 } = {}): string {
  const id = idOf('shadow', w, h, down, blur, opacity);
  const m = blur * 2 + down;
  return `<filter id="${id}" color-interpolation-filters="sRGB" filterUnits="userSpaceOnUse" x="${-m}" y="${-m}" width="${w + 2 * m}" height="${h + 2 * m}"><feGaussianBlur in="SourceAlpha" stdDeviation="${blur / 2}"/><feOffset dy="${down}" result="low"/><feFlood flood-color="${color.shadow}" flood-opacity="${opacity}"/><feComposite in2="low" operator="in"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter><g filter="url(#${id})">${svg}</g>`;
}

/** Outline of a box, its corners round by r above and by foot below, grown by d on every side. */
export function outline(w: number, h: number, r: number, foot = r, d = 0): string {
  const a = r && r + d;
  const b = foot && foot + d;
  const x = w + d;
  const y = h + d;
  return `M${-d} ${a - d}A${a} ${a} 0 0 1 ${a - d} ${-d}H${x - a}A${a} ${a} 0 0 1 ${x} ${a - d}V${y - b}A${b} ${b} 0 0 1 ${x - b} ${y}H${b - d}A${b} ${b} 0 0 1 ${-d} ${y - b}Z`;
}

/** The part of a box that it does not share with itself moved down by d: a crescent along its upper edge, or along the lower one for d below 0. */
function crescent(w: number, h: number, r: number, d: number): string {
  const up = d > 0;
  const y = up ? r : h - r;
  const top = up ? 0 : h;
  const arc = (turn: boolean, x: number, to: number) => `A${r} ${r} 0 0 ${+turn} ${x} ${to}`;
  return `M0 ${y}${arc(up, r, top)}H${w - r}${arc(up, w, y)}v${d}${arc(!up, w - r, top + d)}H${r}${arc(!up, 0, y + d)}Z`;
}

export const path = (d: string, fill: string, opacity = 1, more = ''): string => `<path d="${d}" fill="${fill}"${opacity < 1 ? ` fill-opacity="${opacity}"` : ''}${more}/>`;

export interface BoxLook {
  /** Radius of the lower corners, when other than that of the upper ones. */
  foot?: number;
  /** Height above and below in which the colour does not run, so that the middle can stretch. */
  calm?: number;
  /** The shadow that it throws. */
  drop?: [down: number, blur: number, opacity: number];
  /** Rings around the box, the widest first. */
  rings?: [reach: number, color: string][];
  /** Line inside the box along its edge. */
  edge?: [width: number, color: string];
  /** The rim that catches the light. */
  light?: [height: number, opacity: number, color: string];
  /** The rim that turns away from it. */
  shade?: [height: number, opacity: number, color: string];
}

/** The box from which nearly everything is made. */
export function box(w: number, h: number, r: number, fill: string | Run, { foot = r, calm = 0, drop, rings = [], edge, light, shade }: BoxLook = {}): string {
  const all = outline(w, h, r, foot);
  const [defs, paint] = typeof fill === 'string' ? ['', fill] : run(fill, calm, h - calm);
  return (
    defs +
    (drop ? blurred(w, h, drop[1], path(all, color.shadow, drop[2], ` transform="translate(0 ${drop[0]})"`)) : '') +
    rings.map(([reach, c]) => path(outline(w, h, r, foot, reach), c)).join('') +
    path(all, paint) +
    (shade ? path(crescent(w, h, r, -shade[0]), shade[2], shade[1]) : '') +
    (light ? path(crescent(w, h, r, light[0]), light[2], light[1]) : '') +
    (edge ? path(all + outline(w, h, r, foot, -edge[0]), edge[1], 1, ' fill-rule="evenodd"') : '')
  );
}

export const disc = (x: number, y: number, r: number, fill: string, more = ''): string => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${more}/>`;

/** A line with round ends. */
export const line = (d: string, paint: string, width: number, more = ''): string =>
  `<path d="${d}" fill="none" stroke="${paint}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more}/>`;

/** Outline of a star with five points around a middle. */
export const starPath = (x: number, y: number, r: number, inner = 0.5): string => `M${Array.from({ length: 10 }, (_, i) => around(x, y, i % 2 ? r * inner : r, i * 36 - 90)).join('L')}Z`;

export interface LetteringLook {
  fill?: string | string[];
  /** Colour of the round edge; its depth below is a darker one. */
  edge?: string;
  /** Width of the edge, in sizes. */
  weight?: number;
  align?: 'start' | 'middle' | 'end';
}

/** A word as a picture, with a round edge and some depth. It stands on the line y, its middle at x. */
export function lettering(text: string, x: number, y: number, size: number, { fill = color.white, edge = color.deep, weight = 0.23, align = 'middle' }: LetteringLook = {}): string {
  const [defs, paint] = typeof fill === 'string' ? ['', fill] : run(fill, short(y - size * 0.8), short(y + size * 0.1));
  const depth = mix(edge, '#000000', 0.35);
  const layer = (paint: string, width: number, down: number) =>
    `<text x="${x}" y="${short(y + down)}" fill="${paint}"${width ? ` stroke="${paint}" stroke-width="${short(width)}" stroke-linejoin="round"` : ''}>${text}</text>`;
  return `${defs}<g font-family="'Baloo 2','ZCOOL KuaiLe'" font-size="${size}" text-anchor="${align}">${layer(depth, size * weight, size / 13)}${layer(edge, size * weight, 0)}${layer(paint, 0, 0)}</g>`;
}

/** A light rim, so that dark things show on a dark wall, and things on their own colour. */
export const rimmed = (svg: string, rim = '#fff3d6', wide = 2.5): string => {
  const id = idOf('rim', rim, wide);
  return `<filter id="${id}" x="-10%" y="-10%" width="120%" height="120%"><feMorphology in="SourceAlpha" operator="dilate" radius="${wide}" result="wide"/><feFlood flood-color="${rim}"/><feComposite in2="wide" operator="in" result="edge"/><feMerge><feMergeNode in="edge"/><feMergeNode in="SourceGraphic"/></feMerge></filter><g filter="url(#${id})">${svg}</g>`;
};
