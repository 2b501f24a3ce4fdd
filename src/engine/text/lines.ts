import type { Skin } from '../skin';
import type { Look } from './look';

/** A part of a text: letters of one look, or a picture among them. */
export interface Piece {
  text: string;
  look: Look;
  /** Where a tap on it leads. */
  link?: string;
  picture?: { skin: Skin; width: number; height: number };
}

/** A piece in its place: x counts from the left edge of the block, y is the line that letters stand on. */
export interface Placed extends Piece {
  x: number;
  y: number;
  width: number;
}

/** A text that is laid out. */
export interface Block {
  width: number;
  height: number;
  placed: Placed[];
}

export interface LineOptions {
  /** Lines are broken at this width; only where the text says so when absent. */
  width?: number;
  /** The lines are to be about equally long. */
  even?: boolean;
  align?: 'left' | 'center' | 'right';
  /** Pixels between two lines. */
  leading?: number;
  /** Measures letters. */
  widthOf(text: string, look: Look): number;
}

/** Share of the letter size above the line that letters stand on. */
export const ABOVE = 0.97;
/** Share of the letter size below that line. */
const BELOW = 0.28;
/** Height of a line. */
export const LINE = ABOVE + BELOW;
export const MIDDLE = (ABOVE - BELOW) / 2;

// Chinese breaks between any two characters, Latin words and numbers stay whole. No line starts with a closing sign or ends with an opening one.
const wide = '\\p{sc=Han}\\p{sc=Hira}\\p{sc=Kana}\\p{sc=Hang}\\p{Extended_Pictographic}\\u2010-\\u2027\\u3000-\\u303f\\uff00-\\uffef\\ufffc';
const opening = '(\\[{<（【《〈「『“‘￥';
const closing = ')\\]}>）】》〉」』”’,.;:!?%，。、；：！？％…—～~·ー々';
const joined = '(?:\\p{M}|\\p{Emoji_Modifier}|\\ufe0f|\\u200d\\P{M})*';
const unit = new RegExp(`[${opening}]*(?:[^\\s${wide}]+[万亿]?|[${wide}]${joined})[${closing}]*\\s*|\\s+`, 'gu');

/** Breaks a text into lines and places them below one another. */
export function layOut(pieces: Piece[], options: LineOptions): Block {
  const lines = paragraphs(pieces).flatMap((paragraph) => (options.even ? evenLines : breakLines)(paragraph, options));
  const block: Block = { width: Math.max(0, ...lines.map((line) => line.width)), height: 0, placed: [] };
  const { align = 'left', leading = 0 } = options;
  lines.forEach(({ pieces, width }, index) => {
    let above = 0;
    let below = 0;
    for (const { look, picture } of pieces) {
      const middle = MIDDLE * look.size;
      above = Math.max(above, ABOVE * look.size, picture ? picture.height / 2 + middle : 0);
      below = Math.max(below, BELOW * look.size, picture ? picture.height / 2 - middle : 0);
    }
    let x = align === 'left' ? 0 : (block.width - width) / (align === 'center' ? 2 : 1);
    const y = block.height + (index ? leading : 0) + above;
    for (const piece of pieces) {
      if (piece.text || piece.picture) block.placed.push({ ...piece, x, y });
      x += piece.width;
    }
    block.height = y + below;
  });
  return block;
}

/** The same text with its breaks written out, and with lines about equally long: one that grows letter by letter keeps them. */
export const writeBreaks = (text: string, look: Look, options: LineOptions): string =>
  paragraphs([{ text, look }])
    .flatMap((paragraph) => evenLines(paragraph, options))
    .map(({ pieces }) => pieces.map((piece) => piece.text).join(''))
    .join('\n');

/** Takes width away as long as the text keeps its lines. */
function evenLines(paragraph: Piece[], options: LineOptions): Line[] {
  let lines = breakLines(paragraph, options);
  if (lines.length < 2) return lines;
  let least = lines.reduce((sum, { width }) => sum + width, 0) / lines.length;
  let most = Math.max(...lines.map(({ width }) => width));
  while (most - least > 4) {
    const width = (least + most) / 2;
    const tried = breakLines(paragraph, { ...options, width });
    if (tried.length > lines.length) least = width;
    else [lines, most] = [tried, width];
  }
  return lines;
}

interface Line {
  pieces: (Piece & { width: number })[];
  width: number;
}

/** Where a picture stands, in the text that is broken. */
const PICTURE = '\ufffc';

function paragraphs(pieces: Piece[]): Piece[][] {
  const found: Piece[][] = [[]];
  for (const piece of pieces) {
    if (piece.picture) found.at(-1)!.push(piece);
    else
      piece.text.split('\n').forEach((text, index) => {
        if (index) found.push([]);
        // An empty line is as high as its letters would be.
        found.at(-1)!.push({ ...piece, text });
      });
  }
  return found;
}

function breakLines(paragraph: Piece[], { width: room = Infinity, widthOf }: LineOptions): Line[] {
  const widthBetween = (from: number, to: number) => {
    let width = 0;
    let start = 0;
    for (const { text, look, picture } of paragraph) {
      const end = start + (picture ? 1 : text.length);
      if (end > from && start < to)
        width += picture ? picture.width : widthOf(from <= start && to >= end ? text : text.slice(Math.max(0, from - start), to - start), look);
      start = end;
    }
    return width;
  };
  const text = paragraph.map((piece) => (piece.picture ? PICTURE : piece.text)).join('');
  if (room === Infinity || widthBetween(0, text.length) <= room) return [lineOf(paragraph, widthOf)];
  const lines: Line[] = [];
  let start = 0;
  let filled = 0;
  const endLine = (at: number) => {
    lines.push(lineOf(cut(paragraph, start, start + text.slice(start, at).trimEnd().length), widthOf));
    start = at;
    filled = 0;
  };
  for (const match of text.matchAll(unit)) {
    const from = match.index;
    const to = from + match[0].length;
    const end = from + match[0].trimEnd().length;
    const width = widthBetween(from, end);
    if (filled + width > room && from > start) endLine(from);
    if (width <= room) filled += width + (end < to ? widthBetween(end, to) : 0);
    else {
      // A word longer than a line is broken wherever the line ends.
      let at = from;
      for (const letter of match[0]) {
        const next = widthBetween(at, at + letter.length);
        if (filled + next > room && at > start && letter.trim()) endLine(at);
        filled += next;
        at += letter.length;
      }
    }
  }
  if (start < text.length) endLine(text.length);
  return lines;
}

function lineOf(pieces: Piece[], widthOf: LineOptions['widthOf']): Line {
  const measured = pieces.map((piece) => ({ ...piece, width: piece.picture ? piece.picture.width : widthOf(piece.text, piece.look) }));
  return { pieces: measured, width: measured.reduce((sum, piece) => sum + piece.width, 0) };
}

/** The pieces between two places of their common text. */
function cut(pieces: Piece[], from: number, to: number): Piece[] {
  const found: Piece[] = [];
  let start = 0;
  for (const piece of pieces) {
    const end = start + (piece.picture ? 1 : piece.text.length);
    if (end > from && start < to) found.push(piece.picture ? piece : { ...piece, text: piece.text.slice(Math.max(0, from - start), to - start) });
    start = end;
  }
  return found;
}
