import { ByteArray } from '../core/obj/ByteArray';
import type { Bytes } from '../core/obj/ByteArray';
import type { TextId } from '../ui/names';
import { loge } from './Log';
import { fillIn, unpackText, type Words } from './plainTexts';

/** Everything the game says, by number. */
export class L {
  private static langs = new Map<number, string>();
  private static oprates = new Map<number, string>();
  private static langsLoaded = false;
  private static opratesLoaded = false;

  /** Takes in a whole language pack; returns the list of files that its folder holds. */
  static loadPack(pack: Bytes): string {
    const buffer = new ByteArray(pack);
    const [files, oprates, langs] = [0, 1, 2].map(() => unpackText(buffer));
    L.loadOprates(oprates);
    L.loadLangs(langs);
    return files;
  }

  /** Takes in texts, one "id:text" a line. Those that are there already stay, unless they are to be replaced. */
  static loadLangs(lines: string, replace = false): void {
    load(lines, L.langs, replace, (key) => Number(key));
    L.langsLoaded = true;
  }

  /** Takes in texts for the results of operations, one "type_reason:text" a line. */
  static loadOprates(lines: string, replace = false): void {
    load(lines, L.oprates, replace, (key) => {
      const [type, reason] = split(key, '_') ?? [NaN, NaN];
      return oprateKey(Number(type), Number(reason));
    });
    L.opratesLoaded = true;
  }

  /** The text with this number, its placeholders filled; empty when there is none. Before the texts are there it is undefined, which only a fault can see. */
  static GetLang(id: TextId, ...words: Words): string {
    if (L.langsLoaded) return fill(L.langs.get(id), words);
    console.log('lang not initial please check');
    return undefined as unknown as string;
  }

  /** The text for the result of an operation, like GetLang. @public */
  static GetOprate(type: number, reason: number, ...words: Words): string {
    if (L.opratesLoaded) return fill(L.oprates.get(oprateKey(type, reason)), words);
    loge('oprate not initial please check');
    return undefined as unknown as string;
  }
}

const oprateKey = (type: number, reason: number) => type * 65536 + reason;
const fill = (text = '', words: Words) => (words.length ? fillIn(text, words) : text);

/** The parts before and behind the first separator. */
function split(text: string, separator: string): [string, string] | undefined {
  const place = text.indexOf(separator);
  return place < 0 ? undefined : [text.slice(0, place), text.slice(place + 1)];
}

function load(lines: string, texts: Map<number, string>, replace: boolean, keyOf: (key: string) => number): void {
  for (const line of lines.split('\r\n')) {
    const [key, text] = split(line, ':') ?? [];
    if (key === undefined || text === undefined) continue;
    const id = keyOf(key);
    // The pack writes a carriage return as two signs, since the real one ends a line.
    if (replace || !texts.get(id)) texts.set(id, text.replaceAll('\\r', '\r'));
  }
}
