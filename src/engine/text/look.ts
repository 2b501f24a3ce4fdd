import { readable, type Ground } from './readable';

/** The fonts of the game: Chinese, digits and Latin, and the pieces with rare letters. */
export const CHINESE = 'ZCOOL KuaiLe';
export const LATIN = 'Baloo 2';
export const PIECES = 'Velmora Pieces';

/** The first that has a letter draws it; the last ones are the system's, for what none of ours has. */
const families = `'${LATIN}','${CHINESE}','${PIECES}','PingFang SC','Noto Sans CJK SC','Microsoft YaHei',sans-serif`;

/** What letters look like. */
export interface LookOptions {
  color: string;
  size: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** Width of the outline; half of it lies outside the letters. */
  stroke?: number;
  strokeColor?: string;
  /** What they lie on: colours that can't be read there are mixed until they can. */
  ground?: Ground | '';
}

/** One look, with what drawing needs of it. Equal looks are the same object. */
export interface Look extends Required<LookOptions> {
  id: number;
  font: string;
}

const looks = new Map<string, Look>();

export function lookOf({ color: wanted, size, bold = false, italic = false, underline = false, stroke = 0, strokeColor = '', ground = '' }: LookOptions): Look {
  const key = `${wanted} ${size} ${bold} ${italic} ${underline} ${stroke} ${strokeColor} ${ground}`;
  let look = looks.get(key);
  if (!look) {
    const font = `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size}px ${families}`;
    const color = ground ? readable(wanted, ground, size) : wanted;
    looks.set(key, (look = { id: looks.size, font, color, size, bold, italic, underline, stroke, strokeColor, ground }));
  }
  return look;
}

/** Widths that were measured, by font and text. */
const widths = new Map<string, Map<string, number>>();
let known = 0;
let pen: CanvasRenderingContext2D | undefined;
let penFont = '';

/** The width of some letters side by side, without their outline. */
export function widthOf(text: string, { font }: Look): number {
  let measured = widths.get(font);
  if (!measured) widths.set(font, (measured = new Map()));
  let width = measured.get(text);
  if (width === undefined) {
    // Counters and names would fill the memory with the time.
    if (++known > 20_000) forgetWidths();
    measured.set(text, (width = measure(text, font).width));
  }
  return width;
}

function measure(text: string, font: string): TextMetrics {
  pen ??= document.createElement('canvas').getContext('2d')!;
  if (font !== penFont) pen.font = penFont = font;
  return pen.measureText(text);
}

/** Where the browser puts letters in a line of its own, from above. */
export function baselineOf({ font }: Look, lineHeight: number): number {
  const { fontBoundingBoxAscent: above, fontBoundingBoxDescent: below } = measure('', font);
  return (lineHeight + above - below) / 2;
}

/** What was measured before a font came is wrong. */
export function forgetWidths(): void {
  widths.clear();
  known = 0;
}
