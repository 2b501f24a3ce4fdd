// Mouths in the portrait's measures, their middle at x 384: the portrait style has one smile, and it is flat.

const [dark, lip, teeth, tongue] = ['#4a1418', '#e0564b', '#fffaf0', '#ee6a63'];
const line = (d: string, w = 7.5) => `<path d="${d}" fill="none" stroke="${dark}" stroke-width="${w}" stroke-linecap="round" stroke-linejoin="round"/>`;
/** The shade below the lower lip; on a beard the lip itself is what one sees. */
const under = (y: number, half = 17) => `<path d="M${384 - half} ${y}Q384 ${y + 8} ${384 + half} ${y}" fill="none" stroke="${lip}" stroke-opacity=".5" stroke-width="7" stroke-linecap="round"/>`;
/** Cheeks that the smile pushes up, at both of its ends. */
const corners = (half: number, y: number) => line(`M${377 - half} ${y + 2}Q${381 - half} ${y - 8} ${390 - half} ${y - 5}M${391 + half} ${y + 2}Q${387 + half} ${y - 8} ${378 + half} ${y - 5}`, 5);
/** Open, with teeth above and the tongue below: half as wide, from one height to another. */
function open(id: string, half: number, top: number, foot: number, { bite = 13, sag = 9 } = {}): string {
  const [l, r, deep] = [384 - half, 384 + half, foot - top];
  const shape = `M${l} ${top}Q384 ${top + sag * 2} ${r} ${top}C${r + 3} ${top + deep * 0.62} ${384 + half * 0.56} ${foot} 384 ${foot}S${l - 3} ${top + deep * 0.62} ${l} ${top}Z`;
  return `<clipPath id="mouth-${id}"><path d="${shape}"/></clipPath><g clip-path="url(#mouth-${id})"><path d="${shape}" fill="#6a171c"/><ellipse cx="384" cy="${foot + 4}" rx="${half * 0.6}" ry="${deep * 0.42}" fill="${tongue}"/><path d="M${l - 4} ${top - 6}H${r + 4}V${top + bite * 0.5}Q384 ${top + bite + sag * 2} ${l - 4} ${top + bite * 0.5}Z" fill="${teeth}"/></g><path d="${shape}" fill="none" stroke="${dark}" stroke-width="5" stroke-linejoin="round"/>`;
}

export const mouths = {
  /** Lips closed, and pleased. */
  smile: line('M338 499Q384 545 430 499') + corners(46, 499) + under(537),
  gentle: line('M352 505Q384 530 416 505') + under(533, 13),
  /** At one side only. */
  smirk: line('M346 513Q394 532 428 496') + line('M421 489Q433 490 436 502', 5) + under(539, 14),
  /** Open: how one knows most people. */
  grin: open('grin', 48, 493, 544) + corners(48, 493),
  laugh: open('laugh', 56, 486, 561, { bite: 16, sag: 10 }) + corners(56, 486),
  /** Teeth on teeth. */
  bared: `<path d="M336 497Q384 515 432 497Q430 539 384 540T336 497Z" fill="${teeth}" stroke="${dark}" stroke-width="5" stroke-linejoin="round"/><path d="M341 514Q384 532 427 514M384 508V538M360 505V534M408 505V534" fill="none" stroke="${dark}" stroke-opacity=".22" stroke-width="4"/>${corners(48, 497)}`,
  gasp: `<ellipse cx="384" cy="517" rx="24" ry="31" fill="#6a171c" stroke="${dark}" stroke-width="5"/><path d="M364 531Q384 514 404 531Q398 546 384 546T364 531Z" fill="${tongue}"/>`,
  sad: line('M344 529Q384 493 424 529') + under(540, 15),
  /** Says something, and something else. */
  ah: open('ah', 38, 495, 551, { bite: 11, sag: 3 }),
  oh: `<ellipse cx="384" cy="516" rx="21" ry="19" fill="#6a171c" stroke="${dark}" stroke-width="5"/><path d="M370 525Q384 514 398 525Q394 533 384 533T370 525Z" fill="${tongue}"/>`,
} satisfies Record<string, string>;
export type Mouth = keyof typeof mouths;
