const { userAgent = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};
const onIPhone = /iPhone|iPod/.test(userAgent);
// A tablet may call itself a Macintosh; no Macintosh takes touches.
const onIOS = onIPhone || /iPad/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1);
const onAndroid = /Android/.test(userAgent);

/** What the game runs on. */
export const device = { onIPhone, onIOS, onAndroid, onPC: !onIOS && !onAndroid && !/Mobile/.test(userAgent) };

/** Phones with a notch, by pixel ratio and size in either direction. */
const notches: [on: 'onIPhone' | 'onAndroid', ratio: number, sizes: string[]][] = [
  ['onIPhone', 3, ['375 812', '414 896']],
  ['onIPhone', 2, ['375 812', '414 896']],
  ['onIPhone', 1, ['1125 2436', '1242 2688', '828 1792']],
  ['onAndroid', 3, ['360 780']],
];

/**
 * Whether the screen has a notch that pages must keep clear of. `bar` is the height of what an iPhone keeps free at the lower edge for its own
 * gestures, where the game fills the screen: only those with a notch do so, also those that the list doesn't know.
 */
export function hasNotch(width: number, height: number, ratio: number, bar = 0, on: Pick<typeof device, 'onIPhone' | 'onAndroid'> = device): boolean {
  if (on.onIPhone && bar > 0) return true;
  const size = `${Math.min(width, height)} ${Math.max(width, height)}`;
  return notches.some(([name, wanted, sizes]) => on[name] && Math.abs(ratio - wanted) <= 0.01 && sizes.includes(size));
}
