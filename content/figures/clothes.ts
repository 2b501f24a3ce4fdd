/*
 * Builds clothing as strings of SVG, sorted by the slot of the body they belong to. The makers
 * take the body's measures where a garment must sit on it and fixed numbers for ornaments. Heights
 * on the trunk count from the waist at 0, negative above it, and those on a limb from its upper
 * joint. jacket, robe, gown and tutu are put together from simpler makers; where two pieces share
 * a slot the later one lies over the earlier, so the order in the returned lists matters.
 */
import { type Body, hipOf, LENGTH, sideOf, waistOf } from './body';
import { blob, both, dots, innerShade, limb, pair, path, type Point, round, shade, star, stroke, upTo } from './draw';
import { curve } from '../pictures/faces-line';
import { color, mix } from '../pictures/shapes';

/** What can be drawn on its own, from back to front; limbs once for both sides. */
export const slots = ['cape', 'fall', 'skirtBack', 'foot', 'shin', 'thigh', 'hips', 'trunk', 'skirt', 'torso', 'head', 'upperArm', 'lowerArm'] as const;
export type Slot = (typeof slots)[number];
/** A piece of clothing: what it adds to each slot, over what lies there already. */
export type Piece = Partial<Record<Slot, string>>;

export const gold = '#ffcf4d';
export const dark = '#2b2144';
export const black = '#1a1230';

// ==== Above the waist ================================================================================================================

const necklines = {
  // Runs from the middle line outwards and ends close to where the trunk's side takes over, at
  // -106. It moves with the neck: neck + 3 is 18 for the man and 14.5 for the woman.
  round: ({ neck }: Body): Point[] => [[0, -95], [neck + 3, -107, true]],
  high: ({ neck }: Body): Point[] => [[0, -117], [neck + 1, -118, true], [neck + 2, -108]],
  deep: ({ neck }: Body): Point[] => [[0, -62, true], [neck + 4, -107, true]],
  // Takes no measure of the body and ends at -78, just above the -75 at which top then begins the
  // side. The shoulder points higher up stay out, which leaves the shoulders bare.
  heart: (): Point[] => [[0, -64, true], [16, -76], [34, -78, true]],
};

/**
 * sideOf works out the hem between two points of the body and adds the extra width. For the man at
 * hem 8 it finds 37, halfway between 36 at 0 and 38 at 16, and wider 1 makes it 38. The middle
 * hangs 3 lower.
 */
export const top = (f: Body, fill: string, neckline: keyof typeof necklines = 'round', hem = 8, wider = 1): Piece => ({
  torso: round([...necklines[neckline](f), ...sideOf(f, neckline === 'heart' ? -75 : -106, hem, wider), [0, hem + 3]], fill),
});

/** reach: how far down the arm they go; 52 is the elbow, 100 the wrist. */
export const sleeves = (f: Body, fill: string, reach = 96, wider = 1.5, cuff = ''): Piece => ({
  upperArm: limb(upTo(f.upperArm, reach, wider), fill, reach < LENGTH.upperArm),
  lowerArm:
    reach < LENGTH.upperArm ? '' : (cuff && limb(upTo(f.lowerArm, reach - 47, wider - 0.4), cuff, true)) + limb(upTo(f.lowerArm, reach - 52, wider), fill, true),
});
/**
 * arm is the width in the second row of lowerArm and wrist that in the third, so three rows are
 * needed. For the man with reach 20 the edge is 12.6 wide at 24, narrows to 9.4 at 48 and runs on
 * past the wrist to 57.
 */
export const gloveShaft = (f: Body, fill: string, reach: number): Piece => {
  const [, [, arm], [, wrist]] = f.lowerArm;
  return { lowerArm: both([[0, 46 - reach], [arm + 2, 44 - reach, true], [wrist + 1.8, 48], [wrist * 0.7, 55], [0, 57]], fill) };
};

export const bowTie: Piece = { torso: pair(path('M0 -95L14 -103V-87Z', dark)) + path('M-3.5 -99H3.5V-91H-3.5Z', '#4a3a6b') };
/**
 * The shade repeats the right half of the tie's outline, so the two paths have to change together.
 */
export const tie = (fill: string): Piece => ({ torso: path('M-4 -98H4L3 -92L7 -46L0 -36L-7 -46L-3 -92Z', fill) + shade('M0 -98H4L3 -92L7 -46L0 -36Z', 0.12) });

export interface JacketLook {
  shirt?: string;
  /** A white shirt collar. */
  collar?: boolean;
  /** What is worn under it. */
  wear?: Piece;
  /**
   * Height of the lower edge, 24 below the waist by default. Up to 10 the two fronts meet in the
   * middle right down to the edge; above 10 they end 8 away from it.
   */
  hem?: number;
  /** How far down it is open. */
  open?: number;
  /**
   * Extra width over the body. sideOf gives only half of it from -80 upwards, so the shoulders
   * stay close.
   */
  wider?: number;
}
/** An open jacket with lapels over a shirt. */
export function jacket(f: Body, fill: string, lapel: string, { shirt = '#ffffff', collar = true, wear, hem = 24, open = -30, wider = 2 }: JacketLook = {}): Piece {
  const n = f.neck;
  // whole is the side from the neck down, for the cloth; flank is the part from -72 down, for a
  // shadow. Sharing hem and wider keeps the shadow on the edge of the cloth.
  const [flank, whole] = [sideOf(f, -72, hem, wider), sideOf(f, -106, hem, wider)];
  // Lies 6 further in and runs backwards from the hem, so that flank and inner close one strip.
  // Taking only x and y drops the corner at the hem.
  const inner = flank.map(([x, y]): Point => [x - 6, y]).reverse();
  // With hem 24 and open -30 the edge goes from 8, 27 up to 0, -22 and on to 0, -30: the jacket is
  // closed over these 8 units, open above them and slightly parted below. The lapel ends at the
  // same 0, -30.
  const front =
    path(`M${n + 3} -108${curve([[n + 3, -108, true], ...whole])}L${hem > 10 ? 8 : 0} ${hem + 3}L0 ${open + 8}V${open}Z`, fill) +
    shade(`M${flank[0][0]} ${flank[0][1]}${curve(flank)}L${inner[0][0]} ${hem}${curve(inner)}Z`) +
    path(`M${n + 3} -108L${n + 14} -82L${n + 8} -78L${n + 10} -71L0 ${open}Z`, lapel);
  const points = collar ? pair(path(`M${n + 3} -109L2 -97L11 -87L${n + 6} -103Z`, '#ffffff')) : '';
  // The shirt stops at least 4 above the jacket's hem: at 6 for hem 24, at 4 for hem 8. wear comes
  // after the collar, so a tie lies over its points, and the fronts cover both. Of wear only the
  // torso slot is used.
  return { torso: top(f, shirt, 'round', Math.min(6, hem - 4)).torso + points + (wear?.torso ?? '') + pair(front) };
}

/** A hood that lies on the shoulders, its strings and a pocket in front. */
export const hood = (f: Body, fill: string): Piece => {
  const n = f.neck;
  return {
    torso:
      path(`M${-n - 9} -110Q${-n - 12} -96 0 -88Q${n + 12} -96 ${n + 9} -110Q${n + 2} -102 0 -99Q${-n - 2} -102 ${-n - 9} -110Z`, mix(fill, '#ffffff', 0.14)) + pair(stroke('M6 -92V-70', '#ffffff', 2.6)) +
      path('M-17 -26H17L24 2H-24Z', mix(fill, '#1a0a30', 0.12)),
  };
};
/** The upper part of overalls: a bib with a pocket, held by two straps. */
export const bib = (f: Body, fill: string): Piece => {
  // The waist sets the lower corners, 38 for the man and 28 for the woman. The straps are painted
  // first, so the bib, which begins at -62, covers their ends at -58.
  const w = waistOf(f);
  return { torso: pair(stroke(`M${f.neck + 8} -104L15 -58`, fill, 8)) + path(`M-20 -62H20L${w + 2} -4V12H${-w - 2}V-4Z`, fill) + path('M-10 -46H10V-30Q0 -24 -10 -30Z', mix(fill, '#ffffff', 0.16)) + dots([[-15, -57], [15, -57]], 6, gold) };
};

export const scarf = (f: Body, fill: string): Piece => {
  const n = f.neck;
  return { torso: path(`M${-n - 5} -112Q0 -96 ${n + 5} -112L${n + 2} -102L6 -94L10 -80L0 -88L-10 -80L-6 -94L${-n - 2} -102Z`, fill) + shade(`M${-n - 2} -106Q0 -92 ${n + 2} -106L6 -94L0 -90L-6 -94Z`, 0.14) };
};
/**
 * Two fixed outlines, as the woman's waist of 26 leaves less room than the man's 36: her flaps end
 * at 21, his at 32.
 */
export const pockets = (f: Body, fill: string, flap: string): Piece => ({
  torso: pair(path(f.man ? 'M13 -18H31V2H13Z' : 'M7 -16H20V0H7Z', fill) + path(f.man ? 'M12 -19H32V-12H12Z' : 'M6 -17H21V-11H6Z', flap)),
});
export const stethoscope = ({ neck }: Body): Piece => ({
  torso: stroke(`M${-neck - 2} -104Q-20 -66 0 -60Q20 -66 ${neck + 2} -104M0 -60V-40`, '#6b3fd0', 3.6) + dots([[0, -36]], 13, '#8fd0ff') + dots([[0, -36]], 7, '#ffffff'),
});
export const controls = (f: Body): Piece => ({
  torso:
    both([[0, -112], [f.neck + 8, -115], [f.neck + 10, -106], [0, -98]], color.amber) + `<rect x="-20" y="-74" width="40" height="32" rx="7" fill="#5a6ea8" stroke="#000" stroke-width=".4"/>` +
    dots([[-11, -65], [0, -65]], 6.5, gold) + dots([[11, -65]], 6.5, color.red) + stroke('M-12 -51H12', '#9fe0ff', 4.5) + pair(stroke(`M${waistOf(f) - 2} -30V-8`, color.amber, 4)),
});
export const buttons = (fill: string, ...at: [x: number, y: number][]): Piece => ({ torso: dots(at, 5.4, fill) });
export const breastStar = (r: number, y: number): Piece => ({ torso: star(r, 0, y, gold) });
/**
 * The extra 2.7 brings the belt out past a top of width 1 and a jacket of width 2, for the man
 * 38.7 against 37 and 38. An empty buckle leaves the rectangle out.
 */
export const belt = (f: Body, fill: string, buckle = gold): Piece => {
  const w = waistOf(f) + 2.7;
  return { torso: both([[0, -3], [w, -4, true], [w + 1, 5, true], [0, 7]], fill) + (buckle && `<rect x="-6.500" y="-4" width="13" height="12" rx="3" fill="${buckle}" stroke="#000" stroke-width=".4"/>`) };
};

// ==== Below it =======================================================================================================================

const seat = (f: Body, fill: string) =>
  both([[0, -6], [waistOf(f) - 4, -6], [waistOf(f) - 1, 2], ...sideOf(f, 9, 35, 0.8), [f.hip[0] + 8, 46], [0, 41]], fill, '') + stroke('M0 10V40', '#000', 0.8, 0.25);
export function trousers(f: Body, fill: string, wider = 1.5, flare = 0): Piece {
  const thigh = upTo(f.thigh, 99, wider);
  // The flare grows evenly down the shin: a flare of 8 adds nothing at the knee, 4 at 44 and 8 at
  // 88.
  const shin = upTo(f.shin, 88, wider + 0.6).map(([y, w]): [number, number] => [y, w + (flare * y) / 88]);
  return { hips: seat(f, fill), thigh: limb(thigh, fill) + innerShade(thigh, false, 1.1), shin: limb(shin, fill, true) + innerShade(shin, true) };
}
export const tights = (f: Body, fill: string): Piece => ({
  hips: seat(f, fill), thigh: limb(upTo(f.thigh, 99, 0.5), fill) + innerShade(f.thigh, false, 1.1), shin: limb(upTo(f.shin, 99, 0.5), fill) + innerShade(f.shin, false),
});
export function skirt(f: Body, fill: string, long: number, flare: number): Piece {
  // The slice below drops the corner that sideOf puts at 14, so the line runs on from waist to
  // hip. For the man with long 172 and flare 20 it passes 41 at 22, 49 at 93 and 61 at 172. At
  // long 30 the middle point would be level with the hip's 22, so long has to stay above that.
  const hip = hipOf(f) + 2;
  return { skirt: round([[0, -8], ...sideOf(f, -8, 14, 1.5).slice(0, -1), [hip, 22], [hip + flare * 0.4, 14 + (long - 14) * 0.5], [hip + flare, long, true], [0, long + 5]], fill) };
}
export const apron = (f: Body, fill: string): Piece => ({
  skirt: round([[0, -4], ...sideOf(f, -4, 14, 2).slice(0, -1), [hipOf(f) + 2, 30], [hipOf(f) + 2, 74, true], [0, 78]], fill) + path('M-16 24H16V46Q0 52 -16 46Z', '#f6b93c') + stroke('M-16 24H16', '#fff', 2, 0.6),
});
/** The lower part of a long coat, open in front. */
export function tails(f: Body, fill: string, long: number): Piece {
  const hip = hipOf(f) + 4;
  const end = hip + 8;
  const lining: Point[] = [[0, 0], [22, 0], [end - 3, long - 4, true], [0, long - 4]];
  const front =
    path(`M2 -2H${waistOf(f) + 1}Q${hip + 1} 14 ${end} ${long}Q22 ${long + 6} 10 ${long + 2}Z`, fill) + shade(`M${hip - 4} 20Q${hip + 1} 20 ${end} ${long}L${end - 10} ${long + 3}Z`);
  // skirtBack lies behind the legs and skirt before them, so the legs show between the fronts. The
  // lining is painted in the cloth's colour and again in thin black, which darkens whatever fill
  // is given.
  return { skirt: pair(front), skirtBack: both(lining, fill) + both(lining, '#000000', ' fill-opacity=".38"') };
}
export const cape = (fill: string): Piece => ({
  cape:
    both([[0, -104], [30, -103], [52, -92], [62, 0], [88, 132], [44, 124], [0, 134]], fill) + pair(shade('M30 0Q40 70 52 124L70 128Q50 60 44 0Z')) +
    both([[0, -40], [18, 0], [20, 126], [0, 133]], '#000000', ' fill-opacity=".2"'),
});

// ==== Shoes; a foot points to the left ===============================================================================================

export const shoes = (fill: string): Piece => ({ foot: path('M-27 17Q-28 8 -16 5Q-9 3 -8.600 -3Q0 0 8.600 -3Q11 6 9 17Z', fill) + stroke('M-22 10Q-16 7 -12 8', '#fff', 2, 0.35) + path('M-27.500 15H9.500V18.500H-27.500Z', black) });
export const sneakers = (fill: string): Piece => ({
  foot: path('M-26 16Q-27 7 -15 4L-8.600 -4Q0 -1 8.600 -4Q11 6 9 16Z', fill) + path('M-27 13.500Q-28 19 -22 19H9.600V13.500Z', '#ffffff') + stroke('M-16 4L-10 8M-12 0L-6 4', '#ffffff', 2),
});
/**
 * The shoe leaves the instep open, so the skin is painted first and the shoe over it.
 */
export const heels = (fill: string, skin: string): Piece => ({
  foot: path('M-5.600 -4H5.600L7 4Q4 8 0 9L-12 15L-7 5Z', skin, '') + path('M7 2L8.500 18H5.600L3 9Q-3 11 -8 18H-21Q-22 14 -13 11Q-7 9 -6 6Q0 9 7 2Z', fill),
});
export const slippers = (fill: string): Piece => ({ foot: path('M-6.500 -6H6.500L7 6Q2 14 -6 18H-20Q-21 13 -12 9Z', fill) });
/** reach: how far up the shin they go. */
export function boots(f: Body, fill: string, reach: number, trim = fill, wider = 3): Piece {
  // calf comes from the second row of shin and ankle from the last: 16 and 11 for the man with
  // wider 3. y counts from the knee, so a reach of 60 starts the shaft at 30. The trim hides that
  // upper edge, and the shaft runs on to 100, over the shoe in its earlier slot.
  const [calf, ankle, y] = [f.shin[1][1] + wider, f.shin.at(-1)![1] + wider, LENGTH.shin - reach];
  return {
    ...shoes(fill),
    shin: both([[0, y + 2], [calf, y, true], [ankle, 92, true], [ankle - 2, 99], [0, 100]], fill) + both([[0, y], [calf + 1.5, y - 3, true], [calf + 1, y + 7, true], [0, y + 10]], trim),
  };
}

// ==== Whole robes ====================================================================================================================

/** A long gown, slit at one side so that a leg shows. */
export const gown = (f: Body, fill: string): Piece[] => {
  // Only the top follows the body; the skirt's numbers are fixed and start at 25.5, next to the
  // woman's waist of 26. The slit opens at 26, 60: at height 130 the main part ends at 14 and the
  // panel begins at 42. panel serves for the cloth and for its outline, so that both agree.
  const back = 'M20 40L50 120L60 218H0L10 60Z';
  const panel: Point[] = [[26, 60, true], [42, 130], [52, 218, true], [82, 215, true], [65, 130], [47, 60]];
  return [
    top(f, fill, 'heart', -2),
    { skirtBack: path(back, fill, '') + shade(back, 0.4) },
    {
      skirt:
        blob([[-25.5, -10, true], [25.5, -10, true], [36, 14], [41, 40], [26, 60, true], [14, 130], [4, 220, true], [-38, 227], [-76, 220, true], [-52, 130], [-39, 50], [-35, 14]], fill) +
        shade('M-34 30Q-44 130 -76 218L-56 222Q-36 120 -30 30ZM-4 40Q-14 130 -24 224L-10 222Q2 120 8 40Z') +
        blob([[34, 20, true], ...panel, [38, 22]], fill, '') + path(`M26 60${curve([...panel, [37, 16]])}`, 'none'),
    },
    { torso: dots([[-14, -95], [-8, -90], [0, -88], [8, -90], [14, -95]], 5, gold) + stroke('M-24 0Q0 6 24 0', gold, 6) },
  ];
};
/**
 * Three layers, widest first: they reach 88, 80 and 67 to the side with more white in each, so a
 * rim of the lower ones stays visible.
 */
export const tutu = (f: Body, fill: string): Piece[] => [
  top(f, fill, 'heart', 2),
  {
    skirt:
      both([[0, -4], [28, -2], [80, 24], [88, 34], [42, 40], [0, 44]], mix(fill, '#ffffff', 0.16)) + both([[0, -5], [27, -3], [74, 15], [80, 23], [38, 29], [0, 32]], mix(fill, '#ffffff', 0.42)) +
      both([[0, -6], [26, -4], [64, 7], [67, 14], [32, 18], [0, 20]], mix(fill, '#ffffff', 0.7)) + dots([[-52, 12], [-30, 16], [0, 17], [30, 16], [52, 12]], 4, '#ffffff'),
  },
];
/** Crossed collar, wide sleeves, broad sash. */
export function robe(f: Body, fill: string, trim: string, sash: string): Piece[] {
  // w is the sleeve at the elbow: 10.3 + 4 = 14.3 for the man, just what the upper arm's last row
  // comes to with 4 added, so no step shows. In the list the second collar band crosses the first,
  // and the sash comes last because it hides the collar's end at 2.
  const [n, w, waist] = [f.neck, f.lowerArm[0][1] + 4, waistOf(f)];
  return [
    skirt(f, fill, 172, 20),
    { skirt: path('M-10 0H10L17 176H-17Z', trim) + pair(shade('M10 0L17 176H24L14 0Z')) },
    top(f, fill, 'deep', 4),
    { torso: path(`M${-n - 6} -108L-2 -64L5 -72L${2 - n} -110Z`, trim) + path(`M${n + 6} -108L-14 2H-25L${n - 2} -110Z`, trim) },
    {
      upperArm: limb(upTo(f.upperArm, 99, 4), fill),
      lowerArm: limb([[0, w], [46, w + 8]], fill, true) + path(`M${w + 7} 38L${w + 8} 46Q0 49 ${-w - 8} 46L${-w - 7} 38Q0 41 ${w + 7} 38Z`, trim),
    },
    { torso: both([[0, -9], [waist + 2, -10, true], [waist + 4, 8, true], [0, 11]], sash) + stroke('M0 2V44', '#9ff0c8', 3.4) + dots([[0, 3]], 13, '#9ff0c8') + stroke('M0 46V62', color.red, 6) },
  ];
}
/** A sword on the back. */
export const sword = (sheath: string): Piece => ({
  cape: stroke('M-52 -116L70 62', sheath, 11) + stroke('M-52 -116L-72 -145', '#8a5a3c', 8) + stroke('M-62 -108L-42 -122', gold, 7) + dots([[-74, -148]], 12, gold),
});
