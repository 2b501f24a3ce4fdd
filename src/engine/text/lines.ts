import { wordsIn } from '../../base/words';
import type { Skin } from '../skin';
import { breakCosts } from './breaks';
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
  /** How high all lines together may be, where even ones take one more to keep a word whole; as high as they like when absent. */
  height?: number;
  /** The lines are to be about equally long, and to end where a sentence or at least a word does. */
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

// Chinese breaks between any two characters; Latin words, numbers and rows of pictures stay whole. No line starts with a closing sign or ends with an opening one.
const wide = '\\p{sc=Han}\\p{sc=Hira}\\p{sc=Kana}\\p{sc=Hang}\\p{Extended_Pictographic}\\u2010-\\u2027\\u3000-\\u303f\\uff00-\\uffef\\ufffc';
const opening = '(\\[{<（【《〈「『“‘￥';
const closing = ')\\]}>）】》〉」』”’,.;:!?%，。、；：！？％…—～~·ー々';
const joined = '(?:\\p{M}|\\p{Emoji_Modifier}|\\ufe0f|\\u200d\\P{M})*';
const unit = new RegExp(`[${opening}]*(?:[^\\s${wide}]+[万亿]?|\\ufffc+|[${wide}]${joined})[${closing}]*\\s*|\\s+`, 'gu');

/** Breaks a text into lines and places them below one another. */
export function layOut(pieces: Piece[], options: LineOptions): Block {
  const lines = linesOf(pieces, options);
  const block: Block = { width: Math.max(0, ...lines.map((line) => line.width)), height: 0, placed: [] };
  const { align = 'left', leading = 0 } = options;
  lines.forEach((line, index) => {
    const { pieces, width } = line;
    const { above, below } = riseOf(line);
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
  linesOf([{ text, look }], { ...options, even: true })
    .map(({ pieces }) => pieces.map((piece) => piece.text).join(''))
    .join('\n');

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

/** What stays together on a line: a Chinese letter or a whole Latin word, with the signs and spaces around it. */
interface Unit {
  from: number;
  to: number;
  width: number;
  /** The spaces behind it, which the end of a line leaves out. */
  space: number;
}

/** Breaks a text into lines; even ones are as few as can be where more are too high. */
function linesOf(pieces: Piece[], options: LineOptions): Line[] {
  const { even, height = Infinity, leading = 0 } = options;
  const set = (spare: boolean) => paragraphs(pieces).flatMap((paragraph) => breakLines(paragraph, options, spare));
  const lines = set(true);
  const high = lines.reduce((sum, line) => sum + riseOf(line).above + riseOf(line).below + leading, -leading);
  return even && high > height ? set(false) : lines;
}

/** How far a line reaches from where its letters stand. */
function riseOf({ pieces }: Line): { above: number; below: number } {
  let above = 0;
  let below = 0;
  for (const { look, picture } of pieces) {
    const middle = MIDDLE * look.size;
    above = Math.max(above, ABOVE * look.size, picture ? picture.height / 2 + middle : 0);
    below = Math.max(below, BELOW * look.size, picture ? picture.height / 2 - middle : 0);
  }
  return { above, below };
}

function breakLines(paragraph: Piece[], { width: room = Infinity, even, widthOf }: LineOptions, spare: boolean): Line[] {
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
  const units = Array.from(text.matchAll(unit), ({ 0: word, index: from }): Unit => {
    const to = from + word.length;
    const end = from + word.trimEnd().length;
    return { from, to, width: widthBetween(from, end), space: end < to ? widthBetween(end, to) : 0 };
  });
  const full = fullLines(text, units, room, widthBetween);
  const starts = full.length < 2 ? full : (even && evenLines(text, units, room, full.length, spare)) || accompanied(text, units, room, full);
  return starts.map((from, index) => lineOf(cut(paragraph, from, from + text.slice(from, starts[index + 1]).trimEnd().length), widthOf));
}

/** Where lines begin that hold as much as they can. */
function fullLines(text: string, units: Unit[], room: number, widthBetween: (from: number, to: number) => number): number[] {
  const starts = [0];
  let filled = 0;
  const begin = (at: number) => {
    starts.push(at);
    filled = 0;
  };
  for (const { from, to, width, space } of units) {
    if (filled + width > room && from > starts.at(-1)!) begin(from);
    if (width <= room) filled += width + space;
    else {
      // A word longer than a line is broken wherever the line ends.
      let at = from;
      for (const letter of text.slice(from, to)) {
        const next = widthBetween(at, at + letter.length);
        if (filled + next > room && at > starts.at(-1)! && letter.trim()) begin(at);
        filled += next;
        at += letter.length;
      }
    }
  }
  return starts;
}

/** A letter with its signs. */
const lone = /^[^\p{L}\p{N}]*[\p{L}\p{N}]?[^\p{L}\p{N}]*$/u;

/** No letter stands alone on the last line: the word before it comes along. */
function accompanied(text: string, units: Unit[], room: number, starts: number[]): number[] {
  const [before, last] = starts.slice(-2);
  if (!lone.test(text.slice(last))) return starts;
  const words = wordsIn(text);
  const line = units.filter(({ from }) => from >= before && from < last);
  // The first ones stay: otherwise they would be the lone ones.
  const company = line.slice(2).findLast(({ from }) => !words || words.has(from));
  if (!company) return starts;
  const width = units.reduce((sum, { from, width, space }) => sum + (from < company.from ? 0 : width + space), 0);
  return width > room ? starts : [...starts.slice(0, -1), company.from];
}

/** What another line must save. */
const ANOTHER_LINE = 0.15;

/** Where so many lines begin, or one more if they may, that are about equally long and end at a good place; nothing when a word is longer than a line. */
function evenLines(text: string, units: Unit[], room: number, count: number, spare: boolean): number[] | undefined {
  if (units.some(({ width }) => width > room)) return undefined;
  const places = units.map(({ from }) => from);
  const costs = breakCosts(text, places);
  const few = cheapest(units, costs, room, count);
  const more = spare && few && few.cost > ANOTHER_LINE ? cheapest(units, costs, room, count + 1) : undefined;
  return (more && more.cost + ANOTHER_LINE < few!.cost ? more : few)?.starts;
}

/** The cheapest way to set units in so many lines. */
function cheapest(units: Unit[], costs: number[], room: number, count: number): { cost: number; starts: number[] } | undefined {
  const mean = units.reduce((sum, { width, space }) => sum + width + space, 0) / count;
  /** The cheapest way to set the units up to each one in as many lines as there have been rounds, and where the last of these begins. */
  let ways: ({ cost: number; starts: number[] } | undefined)[] = [{ cost: 0, starts: [] }];
  for (let line = 0; line < count; line++) {
    const next: typeof ways = [];
    ways.forEach((way, first) => {
      if (!way) return;
      let filled = 0;
      for (let last = first; last < units.length; last++) {
        const { width, space } = units[last];
        if (filled + width > room) break;
        const cost = way.cost + (first ? costs[first] : 0) + ((filled + width - mean) / room) ** 2;
        filled += width + space;
        if (cost < (next[last + 1]?.cost ?? Infinity)) next[last + 1] = { cost, starts: [...way.starts, units[first].from] };
      }
    });
    ways = next;
  }
  return ways[units.length];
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
