// Things that many pictures hold: tickets, books, chests, coins. Each is drawn in a field of 100 × 100.
import { box, color, disc, glow, icon, idOf, lettering, line, mix, path, run, times, type Run } from './shapes';

/** Paints of things, upper and lower colour. */
export const paints = {
  red: ['#ff8f8f', '#e0353c'], orange: ['#ffc46a', '#f0801c'], gold: ['#fff0a8', '#f2a32e'], green: ['#a6ea7c', '#35a032'], teal: ['#8aeedd', '#1f9c94'],
  blue: ['#a6dcff', '#2f78ee'], violet: ['#d3aefc', '#7538cf'], pink: ['#ffb5d2', '#e0437f'], silver: ['#ffffff', '#b9c2dc'], brown: ['#e8a15c', '#a85a20'],
} satisfies Record<string, Run>;
export type Paint = keyof typeof paints;

const dark = (paint: Paint) => mix(paints[paint][1], '#1b0b3a', 0.45);

/** A ticket with a picture on it. */
export function ticket(paint: Paint, emblem: string, { word = '' } = {}): string {
  const [defs, fill] = run(paints[paint], 22, 78);
  const edge = dark(paint);
  const body = 'M10 22H90Q94 22 94 26V42A9 9 0 0 0 94 59V74Q94 78 90 78H10Q6 78 6 74V58A9 9 0 0 0 6 41V26Q6 22 10 22Z';
  const holes = times(6, (i) => disc(74, 29 + i * 8.4, 2, edge, ' opacity="0.45"'));
  const shown = `${defs}<path d="${body}" fill="${fill}" stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"/><path d="M12 26H68V36Q38 44 12 32Z" fill="#ffffff" opacity="0.28"/>${holes}${icon(emblem, 46, 17, 27)}`;
  return `<g transform="rotate(-9 50 50)">${shown}</g>${word ? lettering(word, 74, 26, 28, { edge, weight: 0.24 }) : ''}`;
}

/** A closed book with a picture on its cover. */
export function book(paint: Paint, emblem: string): string {
  const [defs, fill] = run(paints[paint], 8, 88);
  const edge = dark(paint);
  return `${defs}<g transform="rotate(-7 50 50)"><path d="M20 10H78Q84 10 84 16V84H26Q16 84 16 92Q14 92 14 86V18Q14 10 20 10Z" fill="${fill}" stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"/><path d="M84 80V94H24Q15 94 15 87Q15 80 24 80Z" fill="#fffaf0" stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"/>${line('M28 87H80', '#d9cbb0', 2)}<path d="M26 12V79" stroke="${edge}" stroke-width="2.500" opacity="0.4"/><rect x="31" y="17" width="46" height="5" rx="2.500" fill="#ffffff" opacity="0.5"/>${icon(emblem, 44, 32, 27)}</g>`;
}

/** A sheet of paper with a picture and lines of writing. */
export const sheet = (emblem: string, ribbon: Paint = 'red'): string =>
  `<g transform="rotate(5 50 50)"><path d="M18 10Q18 6 22 6H70L84 20V90Q84 94 80 94H22Q18 94 18 90Z" fill="#fffaf0" stroke="#b98a4a" stroke-width="3.500" stroke-linejoin="round"/><path d="M70 6V20H84Z" fill="#ecd9b4" stroke="#b98a4a" stroke-width="3" stroke-linejoin="round"/>${icon(emblem, 42, 30, 14)}${line('M30 62H72M30 71H72M30 80H56', '#d3bd95', 4)}${disc(72, 80, 9, paints[ribbon][1], ` stroke="${dark(ribbon)}" stroke-width="2.500"`)}<path d="M66 87L64 99L72 94L80 99L78 87Z" fill="${paints[ribbon][1]}"/></g>`;

/** A coin with a picture struck into it. */
export function coin(emblem: string, paint: Paint = 'gold'): string {
  const [defs, fill] = run(paints[paint], 8, 92);
  const [shineDefs, shine] = glow(['#ffffff/0.55', '#ffffff/0'], 34, 26, 40);
  return `${defs}${shineDefs}${disc(50, 54, 41, dark(paint))}${disc(50, 50, 41, fill, ` stroke="${dark(paint)}" stroke-width="3.500"`)}${disc(50, 50, 32, 'none', ` stroke="${dark(paint)}" stroke-width="2.500" opacity="0.4"`)}${emblem}${disc(50, 50, 39, shine)}`;
}

/** A tin, a bottle or a jar with a coloured content and a label. */
export function bottle(paint: Paint, emblem: string): string {
  const [defs, fill] = run(paints[paint], 34, 92);
  const edge = dark(paint);
  return `${defs}<path d="M36 22H64V34Q84 42 84 58V84Q84 93 75 93H25Q16 93 16 84V58Q16 42 36 34Z" fill="${fill}" stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"/><rect x="32" y="8" width="36" height="17" rx="5" fill="${color.gold}" stroke="#a85a08" stroke-width="3.500"/>${line('M26 58Q27 48 37 43', '#ffffff', 5, ' opacity="0.7"')}<rect x="28" y="52" width="44" height="34" rx="8" fill="#fffaf0"/>${icon(emblem, 32, 34, 53)}`;
}

/** A bag full of something. */
export function bag(paint: Paint, emblem: string): string {
  const [defs, fill] = run(paints[paint], 30, 94);
  const edge = dark(paint);
  return `${defs}<path d="M34 30Q8 52 10 76Q12 94 32 94H68Q88 94 90 76Q92 52 66 30Z" fill="${fill}" stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"/><path d="M30 10Q40 18 50 10Q60 18 70 10L64 28H36Z" fill="${fill}" stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"/><rect x="31" y="25" width="38" height="9" rx="4.500" fill="${color.gold}" stroke="#a85a08" stroke-width="2.500"/>${line('M20 70Q20 56 30 46', '#ffffff', 5, ' opacity="0.45"')}${icon(emblem, 46, 27, 41)}`;
}

/** A box of supplies, its front open on a picture. */
export function crate(paint: Paint, emblem: string): string {
  const [defs, fill] = run(paints[paint], 20, 90);
  const edge = dark(paint);
  return `${defs}<path d="M10 30L24 12H76L90 30Z" fill="${mix(paints[paint][0], '#ffffff', 0.35)}" stroke="${edge}" stroke-width="3.500" stroke-linejoin="round"/><rect x="8" y="30" width="84" height="60" rx="8" fill="${fill}" stroke="${edge}" stroke-width="3.500"/><path d="M42 12H58L60 30V44L50 38L40 44V30Z" fill="${color.gold}" stroke="#a85a08" stroke-width="2.500" stroke-linejoin="round"/>${disc(50, 64, 22, '#fffaf0', ` stroke="${edge}" stroke-width="2.500"`)}${icon(emblem, 34, 33, 47)}`;
}

const woods: Run[] = [['#e8a15c', '#b96a2c'], ['#8fd0ff', '#3a86ff'], ['#c08bf5', '#7a3fc4'], ['#ff8fae', '#d42a56'], ['#ffb35c', '#e0602a']];
/** What a chest is made of, each piece a drawing by itself: the closed lid, the raised one behind the gold, and the body before both. */
export function chestPieces(tier: number): Record<'lid' | 'raised' | 'gold' | 'body', string> {
  const [light, wood] = woods[tier];
  const [goldDefs, gold] = run(['#fff0a8', '#f2a32e'], 0, 92);
  const [woodDefs, side] = run([light, wood], 8, 90);
  const deep = mix(wood, '#000000', 0.45);
  const piece = (svg: string) => `${goldDefs}${woodDefs}<g transform="translate(0 3)">${svg}</g>`;
  return {
    lid: piece(`<path d="M6 46V34Q6 10 30 10H70Q94 10 94 34V46Z" fill="${side}" stroke="${deep}" stroke-width="3"/>${line('M14 30Q16 16 31 16H68', '#ffffff', 5, ' opacity="0.5"')}<path d="M20 12L32 10V46H20ZM80 12L68 10V46H80Z" fill="${gold}"/>`),
    raised: piece(`<path d="M10 40L16 12Q18 4 28 4H72Q82 4 84 12L90 40Z" fill="${mix(wood, '#000000', 0.3)}" stroke="${gold}" stroke-width="6" stroke-linejoin="round"/><path d="M8 42H92L86 56H14Z" fill="#5a2400"/>`),
    gold: piece([[24, 9], [38, 11], [54, 12], [68, 10], [78, 8]].map(([x, r]) => disc(x, 45, r, '#ffd34d', ' stroke="#e8921c" stroke-width="2"')).join('')),
    body: piece(`<path d="M6 46H94V78Q94 88 84 88H16Q6 88 6 78Z" fill="${side}" stroke="${deep}" stroke-width="3"/><path d="M7 74H93V78Q93 87 84 87H16Q7 87 7 78Z" fill="#3a0a2a" opacity="0.2"/><path d="M20 46H32V88H20ZM80 46H68V88H80Z" fill="${gold}"/><rect x="3" y="42" width="94" height="10" rx="4" fill="${gold}" stroke="${deep}" stroke-width="1.500"/><rect x="39" y="38" width="22" height="28" rx="7" fill="${gold}" stroke="${mix(wood, '#000000', 0.3)}" stroke-width="2.500"/>${disc(50, 49, 4, deep)}<path d="M48 50h4l2 9h-8Z" fill="${deep}"/>`),
  };
}

/** A reward chest. tier 0 to 4, from plain to precious; open shows the gold in it, empty none. */
export function chest(tier: number, state: 'closed' | 'open' | 'empty' = 'closed'): string {
  const { lid, raised, gold, body } = chestPieces(tier);
  return { closed: lid, open: raised + gold, empty: raised }[state] + body;
}

/** An icon on a round ground with an edge: marks of attributes, kinds and powers. */
export function badge(paint: Paint, emblem: string, size = 62): string {
  const at = (100 - size) / 2;
  return box(100, 100, 50, paints[paint], { edge: [5, color.white], light: [4, 0.35, color.white], shade: [6, 0.16, '#1b0b3a'] }) + icon(emblem, size, at, at);
}

/** An icon with a smaller one before it, below at the right. */
export const pair = (main: string, second: string, size = 46): string => icon(main, 84, 2, 2) + icon(second, size, 98 - size, 96 - size);

/** A shield, as of a badge or a rank. */
export function shield(paint: Paint, emblem: string): string {
  const [defs, fill] = run(paints[paint], 8, 92);
  const edge = dark(paint);
  const id = idOf('shield', paint);
  const body = 'M50 6Q68 16 88 16V50Q88 78 50 95Q12 78 12 50V16Q32 16 50 6Z';
  return `${defs}<path d="${body}" fill="${edge}" stroke="${edge}" stroke-width="8" stroke-linejoin="round"/><path d="${body}" fill="${fill}" stroke="${color.gold}" stroke-width="4.500" stroke-linejoin="round"/><clipPath id="${id}"><path d="${body}"/></clipPath><path d="M8 8H50V98H8Z" fill="#ffffff" opacity="0.16" clip-path="url(#${id})"/>${icon(emblem, 50, 25, 23)}`;
}

/** A piece of a puzzle in a colour: a shard of something that must be collected. */
export const shard = (paint: Paint): string => {
  const [defs, fill] = run(paints[paint], 0, 44);
  return `${defs}${path('M4 12H14Q10 2 19 2T24 12H36V22Q46 18 46 27T36 32V42H4V31Q13 34 13 27T4 23Z', fill, 1, ` stroke="#ffffff" stroke-width="3" stroke-linejoin="round"`)}`;
};

