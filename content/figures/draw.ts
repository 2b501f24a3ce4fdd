// Limbs, trunks and clothes as SVG: flat colour, a hairline and one tone of shadow, as in the portraits.
import { closed, curve, mirrored, pair, type Point } from '../pictures/faces-line';

export { pair, type Point };

const hairline = ' stroke="#1a0a30" stroke-opacity=".55" stroke-width=".9" stroke-linejoin="round"';
/** A filled outline; edge replaces its hairline. */
export const path = (d: string, fill: string, edge = hairline) => `<path d="${d}" fill="${fill}"${edge}/>`;
/** Darkens what lies under an outline. */
export const shade = (d: string, opacity = 0.2) => `<path d="${d}" fill="#000" fill-opacity="${opacity}"/>`;
export const stroke = (d: string, colour: string, width = 1, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}"${opacity < 1 ? ` stroke-opacity="${opacity}"` : ''} stroke-linecap="round" stroke-linejoin="round"/>`;
export const dots = (points: [x: number, y: number][], size: number, colour: string) => stroke(points.map(([x, y]) => `M${x} ${y}h.01`).join(''), colour, size);
/** A smooth closed shape through points. */
export const blob = (points: Point[], fill: string, edge?: string) => path(closed(points), fill, edge);
/** The right half of an outline from top to bottom; the left half is its mirror image. */
export const both = (right: Point[], fill: string, edge?: string) => path(closed(mirrored(right)), fill, edge);
/** The same, darker at its sides. */
export const round = (right: Point[], fill: string) =>
  both(right, fill) + shade(closed(mirrored(right))) + both(right.map(([x, y, corner]): Point => [y > -84 ? x * 0.86 : x, y, corner]), fill, '');

export const star = (r: number, x: number, y: number, fill: string) =>
  path(`M${Array.from({ length: 10 }, (_, i) => [x + Math.sin(i * 0.628) * (i % 2 ? r * 0.48 : r), y - Math.cos(i * 0.628) * (i % 2 ? r * 0.48 : r)].map((v) => v.toFixed(1)).join(' ')).join('L')}Z`, fill);

/** Half widths of a limb down its length. */
export type Widths = [y: number, width: number][];

const right = (widths: Widths) => widths.map(([y, width]): Point => [width, y]);
const left = (widths: Widths) => widths.map(([y, width]): Point => [-width, y]).reverse();
const at = ([x, y]: Point) => `${x} ${y}`;

/** A limb, round at its joints so that they don't show when it bends. With a hem it ends flat. */
export function limb(widths: Widths, fill: string, hem = false): string {
  const [start, end] = [widths[0], widths.at(-1)!];
  const turn = hem ? `Q0 ${end[0] + 3} ${-end[1]} ${end[0]}` : `A${end[1]} ${end[1]} 0 0 1 ${-end[1]} ${end[0]}`;
  const [r, l] = [right(widths), left(widths)];
  return (
    path(`M${at(r[0])}${curve(r)}${turn}${curve(l)}A${start[1]} ${start[1]} 0 0 1 ${start[1]} ${start[0]}Z`, fill, '') +
    path(`M${at(r[0])}${curve(r)}M${at(l[0])}${curve(l)}${hem ? `M${end[1]} ${end[0]}${turn}` : ''}`, 'none')
  );
}

/** Shadow along the inner side of a leg. */
export function innerShade(widths: Widths, hem: boolean, from = 0.4): string {
  const [length, foot] = widths.at(-1)!;
  const back = widths.map(([y, width]): Point => [width * (from + ((0.4 - from) * y) / length), y]).reverse();
  const end = hem ? '' : `A${foot} ${foot} 0 0 1 ${foot * 0.4} ${length + foot * 0.9}`;
  return shade(`M${widths[0][1]} ${widths[0][0]}${curve(right(widths))}${end}L${at(back[0])}${curve(back)}Z`);
}

/** The first part of a limb, made wider. */
export function upTo(widths: Widths, reach: number, wider = 0): Widths {
  const next = widths.findIndex(([y]) => y >= reach);
  if (next < 1) return widths.map(([y, width]) => [y, width + wider]);
  const [[y0, w0], [y1, w1]] = [widths[next - 1], widths[next]];
  const cut: Widths = [...widths.slice(0, next), [reach, w0 + ((w1 - w0) * (reach - y0)) / (y1 - y0)]];
  return cut.map(([y, width]) => [y, width + wider]);
}
