/** Signs that fit on one line of a poster. */
const LINE = 5;

/** A film's title as it stands on its poster: a long one is broken in its middle. */
export function posterTitle(title: string): string {
  const signs = [...title];
  const half = Math.ceil(signs.length / 2);
  return signs.length > LINE ? `${signs.slice(0, half).join('')}\n${signs.slice(half).join('')}` : title;
}
