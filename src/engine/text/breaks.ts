import { wordsIn } from '../../base/words';

// What it costs to end a line elsewhere than behind a sign. As much as when a line lacks this share of its room, squared.
const BETWEEN_WORDS = 0.18;
/** Behind the sign that lists things. */
const IN_LIST = 0.06;
/** More than that beside a letter that stands alone. Often it belongs to the word before: dictionaries know 宣传, but not 宣传部. */
const AFTER_LETTER = 0.1;
const BEFORE_LETTER = 0.13;
/** More than all of that within 《》. */
const WITHIN_TITLE = 0.45;
/** Behind the dot of a name. */
const WITHIN_NAME = 0.5;
/** Between a number and what it counts, and between two letters that are probably one word. */
const LIKELY_WITHIN = 0.7;
const WITHIN = 1;

const sign = /[,.;:!?)，。；：！？…—～~）][》」』”]*\s*$/;
/** Chinese has a space only where somebody wants one. */
const space = /\p{sc=Han}\s+\p{sc=Han}$/u;
/** Beside what is quoted. */
const quoted = /^(?:[》」』”].|.[《「『“])/;
const bracket = /[(（]/;
/** Letters that are words of their own, and lead over to the next one. */
const small = /[我你您他她它谁就还都很也才又再只不没要会能可想在是有和与把被让给去来从对为请先最更太早刚却已该]/;
/** They keep what they count. */
const numeral = /[一二两三四五六七八九十百第]/;

let whole: readonly string[] = [];

/** Names and other words that no dictionary has: lines end within them only in need. */
export function keepWhole(words: readonly string[]): void {
  whole = words;
}

/** What it costs to begin a line at each of these places of a text. */
export function breakCosts(text: string, places: readonly number[]): number[] {
  // A Latin word of the same length is whole for every dictionary.
  const words = wordsIn(whole.reduce((known, word) => known.replaceAll(word, 'x'.repeat(word.length)), text));
  const isAlone = (at: number) => words!.has(at) && (words!.has(at + 1) || at + 1 === text.length || text[at + 1] === '的');
  return places.map((at, index) => {
    const last = text[at - 1];
    const title = text.lastIndexOf('《', at - 1) > text.lastIndexOf('》', at - 1) ? WITHIN_TITLE : 0;
    if (last === '、') return IN_LIST + title;
    if (sign.test(text.slice(places[index - 1], at)) || bracket.test(text[at]) || space.test(text.slice(places[index - 1], at + 1))) return title;
    if (last === '·') return WITHIN_NAME;
    if (!words || quoted.test(text.slice(at - 1, at + 1))) return BETWEEN_WORDS;
    if (!words.has(at)) return WITHIN;
    const before = isAlone(at - 1);
    const after = isAlone(at) && !small.test(text[at]);
    if (/\d/.test(last) || (before && (after || numeral.test(last)))) return LIKELY_WITHIN;
    return BETWEEN_WORDS + (before ? AFTER_LETTER : 0) + (after ? BEFORE_LETTER : 0) + title;
  });
}
