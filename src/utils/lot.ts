/** From 0 to 1, always the same for the same keys: luck that everybody can work out again. */
export function lot(...keys: (string | number)[]): number {
  let hash = 0x811c9dc5;
  for (const sign of keys.join(' ')) hash = Math.imul(hash ^ sign.codePointAt(0)!, 0x01000193);
  hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b);
  hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}
