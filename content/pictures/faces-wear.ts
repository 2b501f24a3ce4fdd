/*
 * Draws what a person wears as pieces of SVG text: small marks on the face and in the hair, and
 * the clothes from the neck down. adorn sorts the marks of a look into three strings, which the
 * caller puts between the parts of the head; bust looks up the outfit, has the portrait style draw
 * the garment and lays ties, collars and bands on it. All coordinates are those of the portrait,
 * 768 wide with the middle at x 384, so pieces are simply joined, and what is joined later covers
 * what came before.
 */
import { clothOf, outfitOf } from '../cloth';
import type { Person } from '../people';
import type { Look, Mark } from './faces-look';
import { type Colours, piece } from './faces-piece';

/**
 * Attributes to put inside a tag. They set no width, so a shape gets SVG's default of 1 unless it
 * or a group around it names another.
 */
const line = 'stroke="#000" stroke-linejoin="round"';
/** The same at both sides of the face's middle. */
const both = (svg: string) => `${svg}<g transform="translate(768 0) scale(-1 1)">${svg}</g>`;
/**
 * The last argument is written into the tag as it stands, for an outline or an opacity.
 */
const dot = (x: number, y: number, r: number, fill: string, more = '') => `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;
/**
 * Ten corners, 36 degrees apart, the even ones at s and the odd ones at 0.48 of it; angle 0 points
 * up, so a tip stands on top. For star(484, 476, 20) the path begins at 484.0 456.0 and goes on to
 * 489.6 468.2.
 */
const star = (x: number, y: number, s: number, fill: string) =>
  `<path d="M${Array.from({ length: 10 }, (_, i) => {
    const a = (i * Math.PI) / 5, r = i % 2 ? s * 0.48 : s;
    return `${(x + r * Math.sin(a)).toFixed(1)} ${(y - r * Math.cos(a)).toFixed(1)}`;
  }).join('L')}Z" fill="${fill}" ${line}/>`;
/**
 * The shape is the left lens only, and both adds the right one. Bridge and side pieces are fixed,
 * so a lens has to end near x 368, where the bridge begins: the round one reaches 312 + 57 = 369,
 * and its twin starts at 768 - 369 = 399, beside the bridge's other end at 400.
 */
const rims = (shape: string, colour: string) => `<g fill="#fff" fill-opacity=".16" stroke="${colour}" stroke-width="11">${both(shape)}</g><path d="M368 402Q384 392 400 402M250 396L218 388M518 396L550 388" stroke="${colour}" stroke-width="11" fill="none" stroke-linecap="round"/>`;

/**
 * Tells when a mark is painted: skin after the skull but before beard, lips and eyes; hair right
 * after the cut; over at the very end, so that glasses lie on top of the hair.
 */
type Layer = 'skin' | 'hair' | 'over';
/** Where each mark is drawn, and how. */
const marks: Record<Mark, [Layer, (look: Look) => string]> = {
  freckles: ['skin', () => both([[262, 468], [284, 458], [306, 470], [276, 484], [298, 488]].map(([x, y]) => dot(x, y, 4.6, '#8a3a1a', 'opacity=".55"')).join(''))],
  mole: ['skin', () => dot(466, 492, 6.5, '#3a1c1a')],
  blush: ['skin', () => both('<ellipse cx="272" cy="474" rx="34" ry="20" fill="#ff5d7a" opacity=".26"/>')],
  plaster: ['skin', () => `<g transform="rotate(-12 384 448)"><rect x="338" y="434" width="92" height="30" rx="13" fill="#ffd9a0" ${line}/><path d="M368 434v30M400 434v30" stroke="#c98d5e" stroke-width="4"/></g>`],
  browCut: ['skin', () => '<path d="M486 356L500 430M478 372l22 -8M484 396l22 -6" stroke="#000" stroke-opacity=".32" stroke-width="7" stroke-linecap="round"/>'],
  lines: ['skin', () => both('<path d="M236 420q-10 -12 -8 -26M240 440q-14 2 -20 -6M322 470q-22 14 -26 40" fill="none" stroke="#000" stroke-opacity=".22" stroke-width="6" stroke-linecap="round"/>')],
  starCheek: ['skin', () => star(484, 476, 20, '#ffcf4d')],
  glasses: ['over', () => rims('<rect x="256" y="362" width="112" height="88" rx="24"/>', '#2a2238')],
  roundGlasses: ['over', () => rims('<circle cx="312" cy="408" r="57"/>', '#c98a1c')],
  catGlasses: ['over', () => rims('<path d="M244 364Q312 352 368 380Q366 450 312 452Q262 450 244 364Z"/>', '#d6337c')],
  studs: ['over', () => both(dot(212, 486, 11, '#ffe39a', line))],
  hoops: ['over', () => both('<circle cx="208" cy="514" r="25" fill="none" stroke="#000" stroke-width="10"/><circle cx="208" cy="514" r="25" fill="none" stroke="#ffcf4d" stroke-width="7.5"/>')],
  drops: ['over', () => both(dot(210, 490, 8, '#ffe39a', line) + `<path d="M210 500q18 26 0 38q-18 -12 0 -38Z" fill="#5ad1ff" ${line}/>`)],
  flower: ['hair', () => [0, 1, 2, 3, 4].map((i) => dot(540 + 24 * Math.sin(i * 1.257), 250 - 24 * Math.cos(i * 1.257), 19, '#ff7fb0', line)).join('') + dot(540, 250, 13, '#ffe39a')],
  clip: ['hair', () => `<g transform="rotate(38 512 262)"><rect x="466" y="250" width="92" height="22" rx="11" fill="#ffcf4d" ${line}/>${dot(486, 261, 7, '#fff')}${dot(512, 261, 7, '#fff')}${dot(538, 261, 7, '#fff')}</g>`],
  bow: ['hair', () => `<g transform="translate(520 146) rotate(24)"><path d="M0 0L-58 -34Q-72 0 -58 34ZM0 0L58 -34Q72 0 58 34Z" fill="#f0436a" ${line}/><circle r="16" fill="#ff8fae" ${line}/></g>`],
  band: ['hair', ({ clothes }) => `<path d="M198 268Q222 118 384 110Q546 118 570 268L546 262Q520 148 384 142Q248 148 222 262Z" fill="${clothes}" ${line}/>`],
  streak: ['hair', () => '<path d="M440 100Q524 150 548 260Q556 330 548 392" fill="none" stroke="#ff7fc4" stroke-width="22" stroke-linecap="round"/>'],
  scar: ['skin', () => '<path d="M262 440L310 508M274 474l22 -14M292 498l20 -14" stroke="#8a2f2a" stroke-opacity=".55" stroke-width="8" stroke-linecap="round"/>'],
  heartCheek: ['skin', () => `<path d="M486 496q-30 -22 -16 -38q12 -10 16 4q4 -14 16 -4q14 16 -16 38Z" fill="#f0436a" ${line}/>`],
  shades: ['over', () => `<g fill="#2a2238" stroke="#000">${both('<path d="M246 366H372L366 420Q352 456 306 454Q258 448 246 366Z"/>')}</g>${both('<path d="M266 384L300 380L282 420Z" fill="#fff" fill-opacity=".28"/>')}<path d="M366 378h36M250 376L216 386M518 376L552 386" stroke="#2a2238" stroke-width="12" fill="none" stroke-linecap="round"/>`],
  visor: ['over', () => `<path d="M216 372Q384 344 552 372L546 428Q384 456 222 428Z" fill="#46e0d0" fill-opacity=".62" stroke="#1d6f7a" stroke-width="7"/><path d="M240 384Q380 362 470 372" stroke="#fff" stroke-opacity=".75" stroke-width="9" fill="none" stroke-linecap="round"/>`],
  monocle: ['over', () => '<circle cx="454" cy="408" r="56" fill="#fff" fill-opacity=".16" stroke="#e0a52e" stroke-width="11"/><path d="M504 434Q536 520 520 610" stroke="#e0a52e" stroke-width="5" fill="none"/>'],
  mask: ['over', () => `<path d="M190 352Q290 316 384 362Q478 316 578 352Q580 462 474 462Q414 462 384 424Q354 462 294 462Q188 462 190 352ZM252 404A58 42 0 1 0 368 404A58 42 0 1 0 252 404ZM400 404A58 42 0 1 0 516 404A58 42 0 1 0 400 404Z" fill="#6a35c9" fill-rule="evenodd" ${line}/>${both('<path d="M206 362Q296 330 372 366" stroke="#ffcf4d" stroke-width="9" fill="none" stroke-linecap="round"/>')}${star(384, 346, 26, '#ffcf4d')}`],
  bells: ['over', () => both(`<path d="M210 486v14" stroke="#f07f3c" stroke-width="8"/><circle cx="210" cy="520" r="22" fill="#ffcf4d" ${line}/><path d="M190 522h40M210 524v16" stroke="#8a4a00" stroke-width="6"/>`)],
  browBand: ['hair', ({ clothes }) => `<path d="M214 268Q384 222 554 268L558 302Q384 254 210 302Z" fill="${clothes}" ${line}/><circle cx="384" cy="262" r="19" fill="#9ff0c8" ${line}/>`],
  pin: ['hair', () => `<path d="M430 70L640 168" stroke="#000" stroke-width="16" stroke-linecap="round"/><path d="M430 70L640 168" stroke="#ffcf4d" stroke-width="13" stroke-linecap="round"/>${dot(632, 164, 19, '#f0436a', line)}<path d="M634 184v64" stroke="#f0436a" stroke-width="7"/>${dot(634, 250, 10, '#9ff0c8', line)}`],
  tiara: ['hair', () => `<path d="M252 190Q384 116 516 190L506 212Q384 146 262 212Z" fill="#ffcf4d" ${line}/><path d="M316 158L330 110L356 144L384 78L412 144L438 110L452 158Q384 128 316 158Z" fill="#ffcf4d" ${line}/>${dot(384, 134, 13, '#ff7fc4', line)}${dot(334, 144, 8, '#8fe0ff')}${dot(434, 144, 8, '#8fe0ff')}`],
  pencil: ['hair', () => `<g transform="rotate(-24 556 372)"><rect x="504" y="362" width="116" height="19" rx="3" fill="#ffc83d" ${line}/><path d="M504 362v19l-22 -9.500Z" fill="#ffe3c0" ${line}/><rect x="606" y="362" width="16" height="19" rx="4" fill="#ff7fb0" ${line}/></g>`],
  headphones: ['hair', () => `<path d="M190 420Q150 70 384 62Q618 70 578 420" fill="none" stroke="#2a2238" stroke-width="26"/><path d="M196 330Q190 96 384 62" fill="none" stroke="#fff" stroke-opacity=".25" stroke-width="8"/>${both(`<rect x="160" y="376" width="54" height="104" rx="25" fill="#ff5d73" ${line}/>`)}`],
};

/** What the marks add on the skin, in the hair and over everything. */
export function adorn(look: Look): Record<Layer, string> {
  // Made anew for each call. A layer without marks stays an empty string, which the caller can
  // join without asking.
  const all: Record<Layer, string> = { skin: '', hair: '', over: '' };
  // The entry's first half names the layer, its second half draws. Tiara, drops and lines thus end
  // in hair, over and skin, one each. The whole look is handed on because band and browBand take
  // the colour of the clothes. A mark listed twice is painted twice, which would make a half-clear
  // one such as blush stronger.
  for (const mark of look.marks) all[marks[mark][0]] += marks[mark][1](look);
  return all;
}

/**
 * Names of the style's garments, passed on to piece as they are. bust also reads them to find how
 * wide the body is at the lower edge.
 */
type Clothes = 'turtleNeck' | 'openJacket' | 'dress' | 'shirt' | 'tShirt';
/**
 * The first shape is the whole tie, from y 668 down to 770; the second paints the knot over its
 * upper end in the same colour, so that its outline sets it off.
 */
const tie = (c: string) => `<path d="M366 668h36l8 26l14 76h-80l14 -76Z" fill="${c}" ${line}/><path d="M366 668h36l6 24h-48Z" fill="${c}" ${line}/>`;
/**
 * Two wings meet in one point at 384,676, and the knot, 28 wide and centred on that point, hides
 * where they touch.
 */
const bowTie = `<path d="M384 676L326 648V706ZM384 676L442 648V706Z" fill="#231a3a" ${line}/><rect x="370" y="662" width="28" height="28" rx="8" fill="#3a2a5a" ${line}/>`;
/**
 * Only the left flap is written out; its inner corner at x 372 is mirrored to 396, which leaves a
 * gap of 24 at the throat.
 */
const collar = both(`<path d="M300 622L372 700L322 734L270 650Z" fill="#fff" ${line}/>`);
/** A band that follows the neck's foot. */
const around = (c: string, w = 34) => `<path d="M310 634Q384 690 458 634" fill="none" stroke="#000" stroke-width="${w + 2}"/><path d="M310 634Q384 690 458 634" fill="none" stroke="${c}" stroke-width="${w}"/>`;
/**
 * Seven beads, 24 apart. The square of i lifts them towards the ends, so they hang in a curve: the
 * middle one lies at 384,674, the outermost at 312,629 and 456,629.
 */
const beads = [-3, -2, -1, 0, 1, 2, 3].map((i) => dot(384 + i * 24, 674 - i * i * 5, 11, '#ffe39a', line)).join('');

/** Clothes of the portrait for each outfit of the figures: their piece, colour and what lies on them. */
const dressed: Record<string, Record<Person['sex'], [Clothes, string?, string?]>> = {
  ...Object.fromEntries(
    Object.entries<[Clothes, string?, string?]>({
      tee: ['tShirt'], dress: ['tShirt', undefined, around('#ffffff', 12)], shirt: ['openJacket'], cardigan: ['openJacket'],
      hoodie: ['turtleNeck', undefined, both(`<path d="M352 700V768" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`)],
      overalls: ['tShirt', undefined, both(`<path d="M262 672L300 800H250L222 690Z" fill="#3d5a9e" ${line}/>`)],
    }).map(([name, clothes]) => [name, { man: clothes, woman: clothes }]),
  ),
  star: { man: ['shirt', '#7a3fc4', bowTie], woman: ['dress', '#e5383b', beads] },
  director: { man: ['openJacket', '#d0ab6c'], woman: ['openJacket', '#d0ab6c'] },
  varsity: { man: ['openJacket'], woman: ['openJacket'] },
  blazer: { man: ['openJacket', undefined, around('#2b2144', 30)], woman: ['openJacket', undefined, around('#2b2144', 30)] },
  waistcoat: { man: ['openJacket', undefined, collar], woman: ['openJacket', undefined, collar] },
  coat: { man: ['openJacket', undefined, around('#ffcf4d', 30)], woman: ['openJacket', undefined, around('#ffcf4d', 30)] },
  laureate: { man: ['shirt', '#fff6e4', bowTie], woman: ['shirt', '#fff6e4', bowTie] },
  kimono: { man: ['shirt', '#5d78ab'], woman: ['shirt', '#5d78ab'] },
  storyteller: { man: ['openJacket', '#a8452f'], woman: ['openJacket', '#a8452f'] },
  detective: { man: ['shirt', '#dcb47c', tie('#b3263a')], woman: ['shirt', '#dcb47c', tie('#b3263a')] },
  hero: { man: ['turtleNeck', '#4f40c8', star(384, 724, 34, '#ffcf4d')], woman: ['turtleNeck', '#4f40c8', star(384, 724, 34, '#ffcf4d')] },
  dancer: { man: ['tShirt', '#fffaf0'], woman: ['dress', '#ff7aa8', around('#ffd9e7', 18)] },
  chef: { man: ['tShirt', '#ffffff', around('#e5383b', 44)], woman: ['tShirt', '#ffffff', around('#e5383b', 44)] },
  astronaut: { man: ['turtleNeck', '#f4f2fa', around('#ff9d2e', 30)], woman: ['turtleNeck', '#f4f2fa', around('#ff9d2e', 30)] },
  swordsman: { man: ['shirt', '#1f8f8c'], woman: ['shirt', '#1f8f8c'] },
  doctor: { man: ['openJacket', '#ffffff', around('#7a4bd0', 14)], woman: ['openJacket', '#ffffff', around('#7a4bd0', 14)] },
  boss: { man: ['shirt', '#34437a', tie('#ffcf4d')], woman: ['shirt', '#34437a', collar] },
  singer: { man: ['openJacket', '#3a2f50'], woman: ['openJacket', '#3a2f50'] },
};

/** Neck, shoulders and clothes. */
export function bust(person: Person, colours: Colours): string {
  // An outfit without an entry is dressed as tee. A colour that is missing or undefined in the
  // entry becomes the person's everyday colour, and a missing third part adds nothing: a hoodie
  // keeps the everyday colour and gets its two cords, a boss who is a woman gets #34437a and the
  // white collar.
  const [what, usual = colours.clothes, more = ''] = (dressed[outfitOf(person)] ?? dressed.tee)[person.sex];
  // A colour from clothOf goes before the one in the table. It reaches the garment and the body
  // below, while ties, bands and beads keep their own.
  const colour = clothOf(person) ?? usual;
  // piece leaves out whatever is not asked for, so this draws body and garment without a head. The
  // extras come after it, or the garment would cover them.
  const drawn = piece({ body: ['body'], clothes: [what] }, { ...colours, clothes: colour }) + more;
  // The style ends at the breast; larger pictures show more, with the arms at its sides.
  const [left, right] = what === 'turtleNeck' ? [116, 667] : what === 'openJacket' ? [109, 659] : [125, 644];
  // Begins at y 876, beyond the lower edge of a portrait 768 high, and runs down to 1700. The
  // sides are stroked as a path of their own, so that no line crosses the body where the two
  // drawings meet. The faint lines for the arms start higher, at 800, and 96 inside each edge: for
  // an openJacket at x 205 and 563.
  const below = `<path d="M${left} 876V1700H${right}V876Z" fill="${colour}"/><path d="M${left} 876V1700M${right} 876V1700" stroke="#000"/><path d="M${left + 96} 800Q${left + 104} 900 ${left + 100} 1700M${right - 96} 800Q${right - 104} 900 ${right - 100} 1700" fill="none" stroke="#000" stroke-opacity=".25" stroke-width="5"/>`;
  return drawn + below;
}
