import { Resvg, renderAsync } from '@resvg/resvg-js';
import type { Recipe, Sides } from '../../content/pictures/recipe';
import { PICTURE_DENSITY } from '../../src/engine/assets/atlasFormat';
import { fontFiles } from './svgFonts';
import { withIcons } from './svgIcons';
import { svgMistakes } from './svgText';

/** Pixels in memory: red, green, blue, alpha, the colours already multiplied by alpha. */
export interface Drawing {
  width: number;
  height: number;
  pixels: Buffer;
  /** Where the drawing's upper left corner lies, in pixels from that of the laid-out size. */
  x: number;
  y: number;
}

/** Larger pictures are drawn at their own density only: at double density they take long, and nobody sees the difference. */
const SMOOTHED_AREA = 250 * 250;

/** Draws a recipe; throws an error that says what is wrong with it. */
export async function drawRecipe(recipe: Recipe, cache: string): Promise<Drawing> {
  const svg = withIcons(recipe.svg);
  const mistakes = svgMistakes(svg);
  if (mistakes.length) throw new Error(mistakes.join('; '));
  // Room in even numbers keeps straight edges on whole pixels.
  const [top, right, bottom, left] = (recipe.room ?? [0, 0, 0, 0]).map((side) => Math.ceil(side / 2) * 2) as Sides;
  const width = recipe.size[0] + left + right;
  const height = recipe.size[1] + top + bottom;
  const fine = width * height <= SMOOTHED_AREA ? 2 : 1;
  const density = recipe.density ?? PICTURE_DENSITY;
  const scale = density * fine;
  const font = { loadSystemFonts: false, fontFiles: svg.includes('<text') ? await fontFiles(cache) : [] };
  /** The drawing on a sheet that is some design pixels wider and higher on every side. */
  const file = (across: number, down: number) =>
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${(width + 2 * across) * scale}" height="${(height + 2 * down) * scale}" viewBox="${-left - across} ${-top - down} ${width + 2 * across} ${height + 2 * down}">${svg}</svg>`;
  const [across, down] = /clip-path="|<svg /.test(recipe.svg) ? edgesFor(new Resvg(file(0, 0), { font }), [left, top], [width, height]) : [0, 0];
  const { pixels } = await renderAsync(file(across, down), { font });
  const sheet = { width: (width + 2 * across) * scale, height: (height + 2 * down) * scale, pixels };
  const whole = across || down ? cutOut(sheet, across * scale, down * scale, width * scale, height * scale) : sheet;
  const drawing = { ...(fine === 2 ? halved(whole) : whole), x: -left * density, y: -top * density };
  if (recipe.slice || recipe.whole) return drawing;
  const trimmed = trim(drawing);
  if (!trimmed) throw new Error('nothing of it can be seen');
  return trimmed;
}

/**
 * The renderer ends the whole program when parts of a clipped group lie far outside the sheet: safe is a group at most twice as wide and high.
 * Wider pictures are drawn on a larger sheet and cut out of it: here is how much larger, in design pixels on each side.
 */
function edgesFor(drawing: Resvg, [left, top]: number[], [width, height]: number[]): [across: number, down: number] {
  const reach = drawing.getBBox();
  const edge = (size: number, start: number, length: number) => {
    const all = Math.max(size, start + length) - Math.min(0, start);
    return all <= 2 * size ? 0 : Math.ceil((all / 2 - size) / 4) * 2;
  };
  return reach ? [edge(width, reach.x + left, reach.width), edge(height, reach.y + top, reach.height)] : [0, 0];
}

type Pixels = Pick<Drawing, 'width' | 'height' | 'pixels'>;

function cutOut(from: Pixels, x: number, y: number, width: number, height: number): Pixels {
  const pixels = Buffer.allocUnsafe(width * height * 4);
  for (let row = 0; row < height; row++) from.pixels.copy(pixels, row * width * 4, ((y + row) * from.width + x) * 4, ((y + row) * from.width + x + width) * 4);
  return { width, height, pixels };
}

/** Averages 2 × 2 pixels: icons lay many shapes of one outline over each other, whose edges add up to steps without it. */
function halved({ width, height, pixels }: Pixels): Pixels {
  const from = new Uint32Array(pixels.buffer, pixels.byteOffset, width * height);
  const half = new Uint32Array((width / 2) * (height / 2));
  // Two channels of a pixel at a time: the odd ones, then the even ones.
  const PAIR = 0x00ff00ff;
  const ROUND = 0x00020002;
  for (let y = 0, to = 0; y < height; y += 2) {
    for (let at = y * width, end = at + width; at < end; at += 2) {
      const a = from[at], b = from[at + 1], c = from[at + width], d = from[at + width + 1];
      const low = (((a & PAIR) + (b & PAIR) + (c & PAIR) + (d & PAIR) + ROUND) >>> 2) & PAIR;
      const high = (((a >>> 8) & PAIR) + ((b >>> 8) & PAIR) + ((c >>> 8) & PAIR) + ((d >>> 8) & PAIR) + ROUND) >>> 2;
      half[to++] = low | ((high & PAIR) << 8);
    }
  }
  return { width: width / 2, height: height / 2, pixels: Buffer.from(half.buffer) };
}

/** Cuts off empty edges; nothing when all is empty. */
function trim(drawing: Drawing): Drawing | undefined {
  const { width, height, pixels } = drawing;
  const seen = (x: number, y: number) => pixels[(y * width + x) * 4 + 3] > 1;
  const rowSeen = (y: number) => { for (let x = 0; x < width; x++) if (seen(x, y)) return true; return false; };
  let top = 0;
  while (top < height && !rowSeen(top)) top++;
  if (top === height) return undefined;
  let bottom = height;
  while (!rowSeen(bottom - 1)) bottom--;
  const columnSeen = (x: number) => { for (let y = top; y < bottom; y++) if (seen(x, y)) return true; return false; };
  let left = 0;
  while (!columnSeen(left)) left++;
  let right = width;
  while (!columnSeen(right - 1)) right--;
  const cut = { width: right - left, height: bottom - top };
  const inner = Buffer.allocUnsafe(cut.width * cut.height * 4);
  for (let y = 0; y < cut.height; y++) pixels.copy(inner, y * cut.width * 4, ((top + y) * width + left) * 4, ((top + y) * width + right) * 4);
  return { ...cut, pixels: inner, x: drawing.x + left, y: drawing.y + top };
}
