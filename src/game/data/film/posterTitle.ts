import { wordsIn } from '../../../base/words';

/** Signs that fit on one line of a poster. */
const LINE = 5;

/** A film's title as it stands on its poster: a long one is broken between two words, as near to its middle as may be. */
export function posterTitle(title: string): string {
  const signs = [...title];
  if (signs.length <= LINE) return title;
  const half = Math.ceil(signs.length / 2);
  const words = wordsIn(title);
  const longest = Math.max(LINE, half);
  const ends = signs.map((_, end) => end).filter((end) => end <= longest && signs.length - end <= longest && words?.has(signs.slice(0, end).join('').length));
  const end = ends.reduce((best, end) => (Math.abs(end - signs.length / 2) < Math.abs(best - signs.length / 2) ? end : best), ends[0] ?? half);
  return `${signs.slice(0, end).join('')}\n${signs.slice(end).join('')}`;
}
