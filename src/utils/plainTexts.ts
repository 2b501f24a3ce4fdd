import { unzlibSync } from 'fflate';
import type { ByteArray } from '../core/obj/ByteArray';

/** What may be put into a placeholder. */
export type Word = string | number | boolean | null | undefined;
/** Values for placeholders, one by one or as a single list. */
export type Words = readonly Word[] | [readonly Word[]];

const decoder = new TextDecoder();

export const spread = (words: Words): readonly Word[] => (words.length === 1 && Array.isArray(words[0]) ? words[0] : (words as readonly Word[]));
export const textOf = (word: Word): string => (word === null || word === undefined ? '' : String(word));

/** Reads the next compressed text of a buffer and steps behind it. */
export function unpackText(buffer: ByteArray): string {
  const count = buffer.readUnsignedInt();
  const start = buffer.position;
  if (count > buffer.bytesAvailable) throw new RangeError(`A compressed text of ${count} bytes is cut off after ${buffer.bytesAvailable}.`);
  buffer.position = start + count;
  return decoder.decode(unzlibSync(buffer.buffer.subarray(start, start + count)));
}

/** Fills {0}, {1} … one after the other, so a value may bring a placeholder for a later one. */
export const fillIn = (text: string | null | undefined, words: Words): string =>
  spread(words).reduce<string>((filled, word, index) => filled.replaceAll(`{${index}}`, () => textOf(word)), text ?? '');
