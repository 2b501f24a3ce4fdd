import type { Skin } from '../skin';
import type { Piece } from './lines';
import { lookOf, type Look, type LookOptions } from './look';

/** What runs of a text may add to its look. */
interface Run extends LookOptions {
  link?: string;
}

/** What a tag changes; its attributes come with the declarations of its style among them. */
const tags: Record<string, (attributes: Record<string, string>) => Partial<Run>> = {
  span: styled,
  font: styled,
  a: styled,
  b: () => ({ bold: true }),
  i: () => ({ italic: true }),
  u: () => ({ underline: true }),
};

const signs: Record<string, string> = { nbsp: '\u00a0', amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };

const token = /<(\/?)([a-z]+)((?:\s+[\w-]+\s*=\s*(?:"[^"]*"|'[^']*'|[^\s"'<>]+))*)\s*\/?>|&(\w+);/gi;
const attribute = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/g;

/** Reads a text with markup. Whatever is no tag of the game stays text: a "<" between two numbers, a tag that a player typed. */
export function readMarkup(text: string, look: Look): Piece[] {
  const pieces: Piece[] = [];
  const open: { tag: string; run: Run }[] = [{ tag: '', run: look }];
  const add = (words: string) => {
    const { link, ...run } = open.at(-1)!.run;
    const last = pieces.at(-1);
    const wanted = lookOf(run);
    if (last && !last.picture && last.look === wanted && last.link === link) last.text += words;
    else if (words) pieces.push({ text: words, look: wanted, link });
  };
  let end = 0;
  for (const match of text.matchAll(token)) {
    const [whole, closing, name = '', written = '', sign] = match;
    const tag = name.toLowerCase();
    const known = sign ? Object.hasOwn(signs, sign) : tag === 'br' || tag === 'img' || Object.hasOwn(tags, tag);
    if (!known) continue;
    add(text.slice(end, match.index));
    end = match.index + whole.length;
    if (sign) add(signs[sign]);
    else if (tag === 'br') add('\n');
    else if (tag === 'img') {
      const { src = '', width, height = width } = closing ? {} : attributesOf(written);
      if (isOfGame(src))
        pieces.push({
          text: '',
          look,
          link: open.at(-1)!.run.link,
          picture: { skin: src as Skin, width: parseFloat(width) || look.size, height: parseFloat(height) || look.size },
        });
    } else if (closing) {
      const from = open.findLastIndex((one) => one.tag === tag);
      if (from > 0) open.length = from;
    } else open.push({ tag, run: { ...open.at(-1)!.run, ...tags[tag](attributesOf(written)) } });
  }
  add(text.slice(end));
  return pieces;
}

function styled({ color, 'font-size': size, href }: Record<string, string>): Partial<Run> {
  return { ...(color && { color }), ...(parseFloat(size) > 0 && { size: parseFloat(size) }), ...(href !== undefined && { link: href }) };
}

function attributesOf(written: string): Record<string, string> {
  const found: Record<string, string> = {};
  for (const [, name, double, single, bare] of written.matchAll(attribute)) found[name.toLowerCase()] = double ?? single ?? bare;
  for (const declaration of (found.style ?? '').split(';')) {
    const [name, value] = declaration.split(':');
    if (value) found[name.trim().toLowerCase()] = value.trim();
  }
  return found;
}

/** A text may come from another player: it shows the game's own pictures and loads nothing from elsewhere. */
const isOfGame = (picture: string) => /^[\w+-][\w+/-]*\.(png|jpg)$/.test(picture);
