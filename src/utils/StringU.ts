import type { ByteArray } from '../core/obj/ByteArray';
import { L } from './L';
import { loge } from './Log';
import { fillIn, spread, textOf, unpackText, type Words } from './plainTexts';

export type { Word, Words } from './plainTexts';

/** Numbers of a moment or of a duration, by the letter that stands for them in a mask. */
export type MaskValues = Partial<Record<'y' | 'M' | 'd' | 'h' | 'm' | 's' | 'q' | 'S', number>>;

const MASK_LETTERS = ['y', 'M', 'd', 'h', 'm', 's', 'q', 'S'] as const;
/** The sizes of the parts of a duration, in seconds. */
const DURATION_PARTS = [
  ['y', 365 * 86400],
  ['M', 30 * 86400],
  ['d', 86400],
  ['h', 3600],
  ['m', 60],
  ['s', 1],
] as const;

/** What texts need everywhere: placeholders, padding, addresses, masks for times, compressed blocks. */
export class StringU {
  /** Reads the next compressed text of a buffer and steps behind it. */
  static readZlibData(buffer: ByteArray): string {
    return unpackText(buffer);
  }

  /** Fills {0}, {1} … one after the other, so a value may bring a placeholder for a later one. */
  static substitute(text: string | null | undefined, ...words: Words): string {
    return fillIn(text, words);
  }

  /** Fills all placeholders in one go: what a value holds stays as it is. */
  static substitute1(text: string | null | undefined, ...words: Words): string {
    const list = spread(words);
    return (text ?? '').replace(/\{(\d+)\}/g, (placeholder, digits) => (Number(digits) < list.length ? textOf(list[Number(digits)]) : placeholder));
  }

  /** Codes a text for an address. An apostrophe is coded twice; the other side counts on that. */
  static encodeURIComponent(text: string): string {
    // Half a character, left behind by cutting a name, has no code and would throw.
    return encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd').replaceAll("'", '%27'));
  }

  /** Decodes what was coded for an address. Anybody can send a text that is no such code: it stays as it is. */
  static decodeURIComponent(text: string): string {
    try {
      return decodeURIComponent(text);
    } catch {
      loge(`This text is not coded as it should be: ${text}`);
      return text;
    }
  }

  /** Whether there is nothing but spaces. */
  static isEmpty(text: string | null | undefined): boolean {
    return !text || /^ *$/.test(text);
  }

  static trim<T extends string | null | undefined>(text: T): T {
    return (text && text.trim()) as T;
  }

  /** @public */
  static ltrim<T extends string | null | undefined>(text: T): T {
    return (text && text.trimStart()) as T;
  }

  /** @public */
  static rtrim<T extends string | null | undefined>(text: T): T {
    return (text && text.trimEnd()) as T;
  }

  /** @public */
  static beginsWith(text: string, start: string): boolean {
    return text.startsWith(start);
  }

  static endsWith(text: string, end: string): boolean {
    return text.endsWith(end);
  }

  /** A value from the query of an address, whatever the case of its name. */
  static getParameter(address: string, name: string): string {
    return address ? (StringU.parameterToObj(address)[name.toLowerCase()] ?? '') : '';
  }

  /** The query of an address: names in small letters, values as they stand. */
  static parameterToObj(address: string): Record<string, string> {
    const values: Record<string, string> = Object.create(null);
    for (const piece of address.slice(address.indexOf('?') + 1).split('&')) {
      const equals = piece.indexOf('=');
      values[piece.slice(0, Math.max(equals, 0)).toLowerCase()] = piece.slice(equals + 1);
    }
    return values;
  }

  /** Puts a one-character filler in front until a text is so wide. */
  static paddingLeft(text: string | number, filler: string, width: number): string {
    return filler.repeat(Math.max(0, width - `${text}`.length)) + text;
  }

  /** Writes numbers into a mask like "hh:mm". A doubled letter gives two digits. */
  static format(values: MaskValues, mask?: string): string {
    const { d = 0, h = 0 } = values;
    let text = mask || L.GetLang(d >= 1 ? 619 : h >= 1 ? 620 : 621);
    for (const letter of MASK_LETTERS) {
      const value = values[letter];
      if (value !== undefined) text = text.replace(new RegExp(`${letter}+`), (run) => (run.length === 1 ? `${value}` : `0${value}`.slice(-2)));
    }
    return text;
  }

  /** @public */
  static formatDate(date: Date | null | undefined, mask?: string): string | null {
    if (!date) return null;
    const month = date.getMonth() + 1;
    const values = {
      y: date.getFullYear(),
      M: month,
      d: date.getDate(),
      h: date.getHours(),
      m: date.getMinutes(),
      s: date.getSeconds(),
      q: Math.ceil(month / 3),
      S: date.getMilliseconds(),
    };
    return StringU.format(values, mask);
  }

  /** Writes a duration in milliseconds. */
  static formatDiff(duration: number, mask?: string): string | null {
    if (!duration) return null;
    let left = duration / 1000;
    const values: MaskValues = {};
    for (const [letter, size] of DURATION_PARTS) {
      values[letter] = Math.floor(left / size);
      left %= size;
    }
    return StringU.format(values, mask);
  }
}
