/*
 * Draws the small things that enliven the town, as strings of SVG for an hour. Car, boat, balloon
 * and bubble are made around their own 0,0 and leave place and movement to whoever shows them,
 * while a person takes its place as numbers. Parts are painted from back to front, with shadow or
 * glow beneath the body.
 */
import { at, box, glow, gold, type Hour, many, r } from './town-draw';

/** A car that drives down to the right; mirrored, down to the left. */
export function car(t: Hour, colour: string): string {
  // The body is 21 wide, so y 10 is almost its near side. The two wheels there are the only ones
  // drawn; the far ones would be hidden.
  const wheel = (x: number) => { const [a, b] = at([x, 10, 4]); return `<ellipse cx="${a}" cy="${b}" rx="5.6" ry="6.6" fill="#2a1a4a"/><ellipse cx="${r(a - 0.6)}" cy="${b}" rx="2.4" ry="3" fill="#e8def8"/>`; };
  // The lamps sit at x 25, the front end of the 50 long body. At night the glow is painted first
  // and set a little ahead, down to the right.
  const lamp = (y: number) => { const [a, b] = at([25, y, 10]); return (t.night ? glow(a + 8, b + 5, 17, 'warm', 0.8) : '') + `<ellipse cx="${a}" cy="${b}" rx="2.6" ry="3" fill="#fff3b0"/>`; };
  // The body spans heights 4 to 14 and the cabin starts on top of it at 14, set back by 4 to leave
  // a bonnet. Its roof takes the car's colour. Wheels and lamps come last because they sit on the
  // near faces.
  return (
    '<ellipse cx="4" cy="4" rx="36" ry="15" fill="#1d0a4a" opacity=".35"/>' + box(t, [0, 0, 4], [50, 21, 10], colour, { left: '<rect x="4" y="4" width="42" height="2.5" rx="1" fill="#fff" opacity=".6"/>' }) +
    box(t, [-4, 0, 14], [28, 18, 10], '#fff1f7', { left: `<rect x="3" y="2" width="10" height="7" rx="2" fill="${t.glass}"/><rect x="15" y="2" width="10" height="7" rx="2" fill="${t.glass}"/>`, right: `<rect x="2" y="2" width="14" height="7" rx="2" fill="${t.glass}"/>`, roof: colour }) +
    wheel(-15) + wheel(15) + lamp(-6) + lamp(6)
  );
}

/**
 * The foam lies under the hull and the mast begins just below the deck's edge. The golden patch
 * repeats the lower edge of the large sail, so it must follow that sail.
 */
export const boat = (t: Hour) =>
  `<ellipse cx="2" cy="10" rx="40" ry="7" fill="#fff" opacity=".35"/><path d="M-34 -6H36Q32 12 18 13H-18Q-30 12 -34 -6Z" fill="${t.of('#f2557a')}"/><path d="M-34 -6H36L35 -1H-32Z" fill="${t.of('#fff1d6')}"/><rect x="-2" y="-62" width="4" height="58" rx="2" fill="${t.of('#9a6240')}"/><path d="M5 -60Q36 -36 33 -12H5Z" fill="${t.of('#fffaf0')}"/><path d="M5 -36Q20 -30 31 -28Q34 -20 33 -12H5Z" fill="${t.of('#ffc23d')}"/><path d="M-5 -52Q-26 -30 -27 -12H-5Z" fill="${t.of('#c9a7ff')}"/><path d="M0 -62l13 -5l-13 -5z" fill="${t.of('#f0324f')}"/>`;

/** The mystery shop drifts over the town under a balloon. */
export function balloon(t: Hour): string {
  const skin = 'M0 -150C46 -150 62 -112 56 -84C50 -58 24 -44 16 -34H-16C-24 -44 -50 -58 -56 -84C-62 -112 -46 -150 0 -150Z';
  // A narrower copy of the skin's outline: with w at 46 the factors give nearly the skin itself,
  // as 46 * 1.34 is about 62. The wide stripe must come before the narrow one, or it would cover
  // it.
  const gore = (w: number, c: string) => `<path d="M0 -150C${w} -150 ${r(w * 1.34)} -112 ${r(w * 1.2)} -84C${r(w * 1.08)} -58 ${r(w * 0.52)} -44 ${r(w * 0.34)} -34H${r(-w * 0.34)}C${r(-w * 0.52)} -44 ${r(-w * 1.08)} -58 ${r(-w * 1.2)} -84C${r(-w * 1.34)} -112 ${-w} -150 0 -150Z" fill="${t.of(c)}"/>`;
  // Edge is put into the tag as it stands, so it has to begin with a space.
  const question = (paint: string, edge = '') => `<text y="-80" font-family="'Baloo 2'" font-size="52" text-anchor="middle" fill="${paint}"${edge}>?</text>`;
  // The ropes come first, so skin and basket hide their ends. The question mark is painted twice,
  // first with a thick violet stroke and then plain and light, which leaves an outline around it.
  // The four scallops start at -26 and are 13 wide, so they end at 26 and overhang the basket
  // evenly.
  return (
    (t.night ? glow(0, -48, 60) : '') + `<path d="M-15 -35L-13 -12M15 -35L13 -12M-5 -34V-12M5 -34V-12" stroke="${t.of('#8a5a3a')}" stroke-width="2"/><path d="${skin}" fill="${t.of('#8f5be0')}"/>${gore(32, '#ffd86b')}${gore(14, '#ff6fa8')}<path d="${skin}" fill="url(#town-ball)"/><path d="M-53 -76Q0 -56 53 -76" stroke="${gold}" stroke-width="7" fill="none"/>` +
    question('#8a3fb0', ' stroke="#8a3fb0" stroke-width="9" stroke-linejoin="round"') + question('#fff6c4') +
    `<path d="M-22 -14H22L18 12Q0 17 -18 12Z" fill="${t.of('#c98242')}"/><path d="M-20 -3H20M-19 5H19" stroke="${t.of('#8f5526')}" stroke-width="2"/>${many(4, (i) => `<path d="M${-26 + i * 13} -20h13v9a6.500 5 0 0 1 -13 0z" fill="${t.of(i % 2 ? '#fffaf0' : '#f0324f')}"/>`)}`
  );
}

/** People of the town, seen small. */
export const person = (t: Hour, x: number, y: number, shirt: string, hair = '#4a2c2a', skin = '#ffd2b0') =>
  `<g transform="translate(${x} ${y})"><ellipse cx="2" rx="8" ry="3.4" fill="#1d0a4a" opacity=".3"/><path d="M-3 0v-8M3 0v-8" stroke="${t.of('#3a2a6a')}" stroke-width="4" stroke-linecap="round"/><rect x="-6.5" y="-21" width="13" height="15" rx="6" fill="${t.of(shirt)}"/><circle cy="-26" r="6.4" fill="${t.of(skin)}"/><path d="M-6.8 -26a6.8 6.8 0 0 1 13.6 0q-6 -5 -13.6 0z" fill="${t.of(hair)}"/></g>`;

/** Something waits here; the tip of its tail is at 0,0. */
export const bubble = `<path d="M-9 -14L0 2L9 -14Z" fill="#fff"/><rect x="-29" y="-66" width="58" height="54" rx="25" fill="#fff"/><rect x="-24" y="-61" width="48" height="44" rx="21" fill="${gold}"/><path d="M0 -53v15" stroke="#fff" stroke-width="8" stroke-linecap="round"/><circle cy="-26.5" r="4.4" fill="#fff"/>`;
