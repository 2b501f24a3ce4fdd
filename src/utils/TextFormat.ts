import { HtmlFormat } from './HtmlFormat';
import type { PictureName } from '../ui/names';

/** Chinese characters and the like take two places. */
const widthOf = (character: string) => (character.charCodeAt(0) > 255 ? 2 : 1);

/** Turns codes in brackets into markup, and shortens texts to a width. @public */
export class TextFormat {
  static readonly SPLIT_COMMA = ',';
  static readonly SPLIT_V = '|';
  static readonly SPLIT_MINUS = '-';
  static readonly SPLIT_SPACE = ' ';
  static readonly SPLIT_U = '_';
  static readonly SPLIT_A = '&';
  static readonly SPLIT_SEMI = ';';
  static readonly REG_TRIM = /^\s+|\s+$/g;
  static readonly REG_NONNUMERIC = /\D+/g;
  /** Visible signs that are neither letters nor digits. */
  static readonly REG_SPECIAL = /[!-/:-@[-`{-~]/g;
  /** [color]ff0000|text[/color] */
  static readonly REG_COLOR = /\[color\]([^|]*?)\|([^|]*?)\[\/color\]/g;
  /** [em]name[/em] */
  static readonly REG_EMNAME = /\[em\](\w*)\[\/em\]/g;

  /** Where the pictures of emoticons lie. */
  static emoticonHost = '';

  /** @public */
  static analysisColor(text = ''): string {
    return text.replace(TextFormat.REG_COLOR, (_, color, words) => HtmlFormat.addHtmlColor(words, `#${color}`));
  }

  /** @public */
  static analysisEmName(text = ''): string {
    return HtmlFormat.escape(text).replace(TextFormat.REG_EMNAME, (_, name) =>
      HtmlFormat.addHtmlImg(`${TextFormat.emoticonHost}${name}.png` as PictureName, '24px', '24px'),
    );
  }

  /** Cuts a text that is wider than the limit; the last sign that fits gives way to three dots. */
  static getLimitStr(text = '', limit: number): string {
    let width = 0;
    const end = text.split('').findIndex((character) => (width += widthOf(character)) > limit);
    return end < 0 ? text : `${text.slice(0, Math.max(end - 1, 0))}...`;
  }

  /** How many places a text takes. @public */
  static getBytesLength(text = ''): number {
    return text.split('').reduce((width, character) => width + widthOf(character), 0);
  }

  /** Cuts a name after three signs; two Latin letters count as one, an emoticon too. @public */
  static setName(text = ''): string {
    let count = 0;
    for (const { 0: sign, index } of text.matchAll(/\[em\]\w*\[\/em\]|[^]/g)) {
      count += /^[A-Za-z]$/.test(sign) ? 0.5 : 1;
      if (count > 3) return `${text.slice(0, index)}...`;
    }
    return text;
  }
}
