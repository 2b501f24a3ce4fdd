/*
 * Draws a car for each row of tb_skin, matched by position alone: row n takes entry n of cars.
 * That entry names a hull, two colours and perhaps a load, and car() lays the parts over each
 * other from the shadow up to the load. picture() scales the result into a recipe, once in full
 * size and once at 0.3, and both are filed under the row's figure.
 */
import { tb_skin } from '../tables/cars';
import { headIn } from './faces-icons';
import { PLAYERS } from './faces-people';
import type { Recipe, Recipes } from './recipe';
import { disc, icon, mix, path, starPath, times } from './shapes';

// The cars of the stars, from the side, 400 × 210, driving to the right. Small ones are the same at a third.

interface Hull {
  /**
   * A closed path in the 400 × 210 field. It serves three times: as the body, as the clip for the
   * stripes, and as the pale line just inside the edge.
   */
  outline: string;
  /**
   * One path for each window, each with its own white frame; the list may be empty.
   */
  glass: string[];
  /**
   * The x of each wheel's middle; the height is the same for all hulls. An empty list also tells
   * car() that the thing floats.
   */
  wheels: number[];
  lamp: [x: number, y: number];
  /** What only this hull has, behind and before its body. */
  back?: (main: string, second: string) => string;
  /**
   * Front parts come after the windows but before lamp and wheels, so they may cover glass, as the
   * awning of the stall does. Back parts come before the body, which hides their lower ends.
   */
  front?: (main: string, second: string) => string;
}
/**
 * Flaps 26 wide, the even ones in the given colour and the odd ones white. Eight of them from 46
 * end at 254, just short of the end of the stall's counter at 256.
 */
const awning = (main: string, from: number, n: number, y = 44) => times(n, (i) => `<path d="M${from + i * 26} ${y}h26v22a13 9 0 0 1 -26 0Z" fill="${i % 2 ? '#ffffff' : main}"/>`);
/**
 * The check by satisfies keeps the names of the hulls as exact keys, so a wrong name in the list
 * of cars does not compile. The stall repeats the numbers of the van, so a change to the shape of
 * one has to be made in the other as well if they are to stay alike.
 */
const hulls = {
  van: { outline: 'M18 60Q18 30 48 30H296Q322 30 334 52L362 106Q388 110 388 134V152Q388 168 370 168H34Q18 168 18 152Z', glass: ['M276 48H296Q312 48 320 62L342 104H276Z', 'M52 56H250V106H52Z'], wheels: [92, 314], lamp: [372, 128] },
  stall: { outline: 'M18 60Q18 30 48 30H296Q322 30 334 52L362 106Q388 110 388 134V152Q388 168 370 168H34Q18 168 18 152Z', glass: ['M276 48H296Q312 48 320 62L342 104H276Z', 'M52 56H250V106H52Z'], wheels: [92, 314], lamp: [372, 128], front: (main) => `${awning(main, 46, 8)}<rect x="46" y="104" width="210" height="10" rx="5" fill="#fff6d6"/>` },
  beetle: { outline: 'M16 152C14 112 44 98 84 94C104 44 156 22 214 22C274 22 314 52 332 94C372 98 388 116 388 150Q388 168 370 168H34Q16 168 16 152Z', glass: ['M112 92C124 60 154 42 196 40V92Z', 'M210 40C256 40 288 62 302 92H210Z'], wheels: [92, 308], lamp: [370, 122] },
  roadster: {
    outline: 'M12 142C10 116 40 106 106 102Q120 92 150 92H176L188 104L252 104C318 104 384 116 390 142Q392 168 372 168H30Q14 168 12 142Z', glass: ['M250 104L222 58Q220 54 226 54H232Q236 54 238 58L266 104Z'], wheels: [88, 310], lamp: [372, 130],
    // Both seats reach down past the upper edge of the body, which then covers their open ends.
    back: (_, second) => `<path d="M118 100V72Q118 56 134 56H142Q156 56 156 72V104Z" fill="${second}"/><path d="M162 104V72Q162 56 178 56H186Q200 56 200 72V108Z" fill="${mix(second, '#3a1070', 0.14)}"/>`,
  },
  limousine: { outline: 'M10 142Q10 112 42 108L78 102L112 50Q118 42 132 42H286Q300 42 310 52L350 100Q390 104 392 134V152Q392 168 374 168H28Q10 168 10 152Z', glass: ['M98 100L124 60H172V100Z', 'M184 60H244V100H184Z', 'M256 60H284Q292 60 298 66L326 100H256Z'], wheels: [84, 318], lamp: [374, 126] },
  racer: {
    outline: 'M8 146C6 122 36 112 88 108C124 70 168 58 210 60C252 62 272 86 296 108C350 110 392 126 394 148Q394 168 374 168H26Q8 168 8 146Z', glass: ['M128 106C150 80 178 74 206 76V106Z', 'M218 76C242 78 256 92 268 106H218Z'], wheels: [86, 312], lamp: [374, 136],
    back: (main) => `<path d="M26 112L18 70H40L60 108Z" fill="${mix(main, '#3a1070', 0.3)}"/><rect x="2" y="58" width="76" height="16" rx="8" fill="${mix(main, '#3a1070', 0.1)}"/>`,
  },
  trike: {
    outline: 'M20 128Q20 108 44 108H226Q238 108 244 98L262 66Q270 54 288 56L318 60Q330 62 334 76L352 130Q356 150 340 156H40Q20 156 20 140Z', glass: ['M272 92L286 66H314L322 92Z'], wheels: [84, 318], lamp: [346, 120],
    back: (main, second) => `<path d="M34 110V44Q34 30 50 30H226V46H52V110Z" fill="${main}"/>${awning(second, 34, 7, 36)}`,
  },
  /** It has no wheels: it floats. */
  airship: {
    outline: 'M14 74C14 24 110 6 200 6S386 24 386 74S290 142 200 142S14 124 14 74Z', glass: [], wheels: [], lamp: [372, 74],
    back: (main) => `<path d="M40 60L4 30V118L40 88Z" fill="${mix(main, '#3a1070', 0.25)}"/>`,
    // The gondola starts at 142, where the balloon ends. Its five windows run from 146 to 254 in
    // steps of 27, evenly around the middle at 200.
    front: (_, second) => `<path d="M110 142L130 176Q134 184 146 184H254Q266 184 270 176L290 142Z" fill="${second}" stroke="#a85a08" stroke-width="4"/>${times(5, (i) => disc(146 + i * 27, 162, 9, '#d6f0ff', ' stroke="#ffffff" stroke-width="3"'))}`,
  },
  train: {
    outline: 'M12 60Q12 44 28 44H150V104H230V70Q230 62 238 62H330Q388 70 390 120V152Q390 168 372 168H30Q12 168 12 152Z', glass: ['M32 60H76V104H32Z', 'M88 60H132V104H88Z'], wheels: [64, 150, 240, 326], lamp: [378, 112],
    // The chimney ends at 66 and the roof at 48, both a few units below the top of the hull there,
    // so no gap shows between them.
    back: (main, second) => `<path d="M250 66V24H286V66Z" fill="${mix(main, '#3a1070', 0.35)}"/><rect x="242" y="12" width="52" height="16" rx="7" fill="${second}"/><rect x="4" y="30" width="156" height="18" rx="9" fill="${second}"/>`,
  },
} satisfies Record<string, Hull>;

/** Hull, its two colours and what it carries, in the order of the table. */
const cars: [hull: keyof typeof hulls, main: string, second: string, load?: [icon: string, size: number, x: number, y: number]][] = [
  ['van', '#6fa8e8', '#ffffff', ['clapper-board', 66, 120, -30]], ['trike', '#f08a2e', '#fff1d6', ['fire', 54, 96, 52]], ['beetle', '#f0385a', '#fff1d6', ['ribbon', 60, 178, -26]],
  ['stall', '#ff8fbf', '#fff6d6', ['soft-ice-cream', 100, 104, -66]], ['roadster', '#38b98a', '#fff1d6', ['sunglasses', 40, 136, 112]], ['van', '#8f5be0', '#ffd86b', ['satellite-antenna', 70, 60, -32]],
  ['racer', '#3a3a8a', '#ffd86b', ['crescent-moon', 44, 178, 110]], ['stall', '#e0437f', '#ffd86b', ['bouquet', 96, 104, -58]], ['airship', '#8fd0ff', '#ffc83d', ['cloud', 110, 146, 18]],
  ['limousine', '#c9224a', '#ffd86b', ['crown', 54, 186, -12]], ['beetle', '#c9c4dc', '#8f5be0', ['ringed-planet', 70, 172, -34]], ['racer', '#ffb62e', '#ffffff', ['high-voltage', 46, 178, 110]],
  ['racer', '#e35fd0', '#8fe0ff', ['rainbow', 60, 170, 102]], ['train', '#5a46b8', '#ffd86b', ['glowing-star', 52, 292, 84]],
];
// Without this, a new row in the table would ask car() for an entry that does not exist. More
// drawings than rows are allowed; the extra ones are not used for pictures.
if (cars.length < tb_skin.length) throw new Error(`there are ${tb_skin.length} cars, but ${cars.length} drawings of them`);

const wheel = (x: number) => `${disc(x, 162, 37, '#2a1a4a')}${disc(x, 162, 32, 'none', ' stroke="#4a3a78" stroke-width="4"')}${disc(x, 162, 22, '#f4f0ff', ' stroke="#b9b4c7" stroke-width="3"')}${path(starPath(x, 162, 14), '#f2b84b')}`;

/**
 * Expects a whole number that is an index of cars. The ids paint, glass and hull are the same for
 * each car, so two cars put into one SVG document as they are would clash.
 */
export function car(n: number): string {
  const [kind, main, second, load] = cars[n];
  // The wider type is needed because each hull keeps its own exact shape, and some of them have no
  // back or front to ask for.
  const hull: Hull = hulls[kind];
  const low = mix(main, '#3a1070', 0.36);
  // Used as a yes or no: zero wheels means a smaller, fainter shadow, a higher stripe, and no dark
  // sill.
  const ground = hull.wheels.length;
  // The order of the parts is the order of painting. The pale line is shrunk to 0.97 and moved by
  // 6, so x 10 becomes 15.7 and x 390 becomes 384.3, which keeps it inside the body. The wheel
  // arches come after the body to cut into it, and the load comes last, over everything.
  return `<linearGradient id="paint" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${mix(main, '#ffffff', 0.5)}"/><stop offset="0.42" stop-color="${main}"/><stop offset="1" stop-color="${low}"/></linearGradient><linearGradient id="glass" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#e9f8ff"/><stop offset="0.5" stop-color="#8fd0ff"/><stop offset="1" stop-color="#5a86e0"/></linearGradient><clipPath id="hull"><path d="${hull.outline}"/></clipPath>
<ellipse cx="200" cy="194" rx="${ground ? 196 : 130}" ry="${ground ? 13 : 9}" fill="#1a0840" opacity="${ground ? 0.36 : 0.22}"/>${hull.back?.(main, second) ?? ''}<path d="${hull.outline}" fill="url(#paint)"/><g clip-path="url(#hull)"><rect y="${ground ? 136 : 84}" width="400" height="9" fill="${second}" opacity="0.9"/>${ground ? `<rect y="150" width="400" height="20" fill="${low}"/>` : ''}</g><path d="${hull.outline}" fill="none" stroke="#ffffff" stroke-width="4" opacity="0.35" transform="translate(6 5) scale(0.97)"/>
${hull.glass.map((d) => `<path d="${d}" fill="url(#glass)" stroke="#ffffff" stroke-width="5" stroke-linejoin="round"/>`).join('')}${hull.front?.(main, second) ?? ''}${disc(hull.lamp[0], hull.lamp[1], 12, '#fff6c4', ' stroke="#f2b84b" stroke-width="4"')}${ground ? '<rect x="206" y="114" width="30" height="7" rx="3" fill="#ffffff" opacity="0.85"/><rect x="10" y="120" width="14" height="18" rx="6" fill="#ff4d6d"/>' : ''}${hull.wheels.map((x) => disc(x, 160, 45, mix(main, '#1a0840', 0.6)) + wheel(x)).join('')}${load ? icon(load[0], load[1], load[2], load[3]) : ''}`;
}

/**
 * Half the height is rounded up and then doubled, so the height is always even: at 0.3, 31.5
 * becomes 32 and the picture is 120 × 64. The room of 70 above is for loads that stick out; the
 * highest starts at -66.
 */
const picture = (n: number, scale: number): Recipe => ({ size: [400 * scale, Math.ceil(105 * scale) * 2], svg: `<g transform="scale(${scale})">${car(n)}</g>`, room: [Math.ceil(70 * scale), 4, 4, 4] });

/**
 * A figure must be unique in the table, since a later entry with the same path replaces the
 * earlier one.
 */
export const pictures: Recipes = Object.fromEntries([
  ['ui/zuojia_che/driver6.png', { size: [80, 80], svg: headIn(80, PLAYERS.man) }],
  ...tb_skin.map(({ figure }, n) => [`ui/zuojia_che/${figure}.png`, picture(n, 1)]),
  ...tb_skin.map(({ figure }, n) => [`ui/zuojia_che/${figure}_s.png`, { ...picture(n, 0.3), atlas: 'small_cars' }]),
]);
