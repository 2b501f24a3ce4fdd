import { closed, mirrored, pair, type Point } from './faces-line';

/** Hair in the portrait's measures, the face's middle at x 0; h is its colour. */
type Hair = (h: string) => string;

const fill = (d: string, h: string) => `<path d="${d}" fill="${h}" stroke="#000"/>`;
const shade = (d: string, o = 0.2) => `<path d="${d}" fill="#000" fill-opacity="${o}"/>`;
const strand = (d: string, w = 5) => `<path d="${d}" fill="none" stroke="#000" stroke-opacity=".2" stroke-width="${w}" stroke-linecap="round"/>`;
const shine = (d: string, w = 9) => `<path d="${d}" fill="none" stroke="#fff" stroke-opacity=".18" stroke-width="${w}" stroke-linecap="round"/>`;

/** An outline of round locks between points; by: how far they swell. */
function locks(points: Point[], by = 1): string {
  return `M${points[0][0]} ${points[0][1]}${points
    .map(([x, y], i) => {
      const [a, b] = points[(i + 1) % points.length];
      const r = Math.round((Math.hypot(a - x, b - y) / 2) * by);
      return `A${r} ${r} 0 0 1 ${a} ${b}`;
    })
    .join('')}Z`;
}
/** Points on an arc about x 0, from one angle to another in degrees; 0 points to the right, 90 down. */
const arc = (n: number, rx: number, ry: number, cy: number, from: number, to: number): Point[] =>
  Array.from({ length: n }, (_, i) => {
    const a = ((from + ((to - from) * i) / (n - 1)) * Math.PI) / 180;
    return [Math.round(rx * Math.cos(a)), Math.round(cy + ry * Math.sin(a))];
  });

const fringeEdge: Point[] = [[168, 470, true], [156, 392], [150, 326, true], [118, 316], [74, 322, true], [70, 306, true], [30, 320], [-14, 322, true], [-20, 304, true], [-60, 320], [-104, 318, true], [-108, 304, true], [-130, 318], [-150, 328, true], [-156, 392], [-168, 470, true]];
/** Two of the cuts that others build on. */
const fringe: Hair = (h) =>
  fill(closed([[-168, 470, true], [-196, 380], [-200, 270], [-160, 150], [-80, 96], [0, 84], [80, 96], [160, 150], [200, 270], [196, 380], ...fringeEdge]), h) +
  strand('M-30 110Q-48 200 -40 292M34 112Q60 200 46 286M110 146Q136 220 128 296M-104 142Q-130 220 -126 290') + shine('M-112 190Q-60 142 10 138');
const parted: Hair = (h) =>
  fill(closed([[0, 128, true], [-30, 190], [-92, 262], [-150, 318], [-166, 420, true], [-196, 350], [-204, 260], [-168, 146], [-90, 88], [0, 76], [90, 88], [168, 146], [204, 260], [196, 350], [166, 420, true], [150, 318], [92, 262], [30, 190]]), h) +
  pair(strand('M12 116Q52 190 150 270M50 106Q110 160 180 250')) + shine('M-130 176Q-96 132 -50 118');

/** Hair over the forehead and at the temples. */
export const cuts = {
  /** Straight across the forehead. */
  fringe,
  /** Parted in the middle, two waves over the temples. */
  curtain: (h) =>
    fill(closed([[-18, 150, true], [4, 222], [50, 290], [116, 338, true], [122, 304], [152, 344], [166, 410, true], [192, 350], [204, 250], [170, 134], [92, 76], [0, 62], [-92, 74], [-170, 132], [-204, 250], [-192, 350], [-166, 410, true], [-154, 344], [-132, 300], [-130, 334, true], [-84, 288], [-44, 226]]), h) +
    strand('M0 104Q40 196 110 262M48 92Q110 150 168 258M-44 100Q-74 190 -128 252M-100 104Q-150 160 -176 246') + shine('M-138 158Q-100 114 -50 98'),
  /** Cropped close to the head. */
  crop: (h) =>
    fill(closed(mirrored([[0, 122], [90, 138], [152, 200], [170, 300], [167, 386, true], [152, 372, true], [148, 300, true], [120, 246], [96, 226, true], [40, 216], [0, 218]])), h) + shine('M-96 178Q-60 150 -10 146', 8),
  /** Swept up and to one side. */
  quiff: (h) =>
    fill(closed([[-166, 392, true], [-178, 310], [-168, 214], [-186, 150], [-140, 78], [-40, 40], [70, 38], [150, 62], [206, 40, true], [190, 130], [170, 200], [178, 300], [166, 392, true], [150, 380, true], [148, 300], [132, 236, true], [60, 246], [-30, 218], [-96, 222], [-142, 262, true], [-150, 380, true]]), h) +
    strand('M-128 196Q-60 110 60 96M-60 206Q10 140 130 118M30 224Q92 196 146 156') + shine('M-132 128Q-80 76 0 68'),
  /** Combed back, with a peak over the forehead. */
  slick: (h) =>
    fill(closed([[-166, 392, true], [-182, 300], [-164, 178], [-96, 98], [0, 78], [96, 98], [164, 178], [182, 300], [166, 392, true], [151, 380, true], [146, 306], [122, 228], [66, 196], [0, 234, true], [-66, 196], [-122, 228], [-146, 306], [-151, 380, true]]), h) +
    strand('M0 216V112M-40 196Q-52 140 -46 100M40 196Q52 140 46 100M-86 200Q-108 152 -96 118M86 200Q108 152 96 118', 6) + shine('M-130 200Q-118 160 -88 134'),
  /** Short round curls. */
  curls: (h) =>
    fill(locks([...arc(11, 176, 190, 292, 196, 344), [166, 330], [152, 388], [146, 310], [112, 262], [62, 238], [8, 252], [-46, 236], [-100, 260], [-144, 308], [-152, 388], [-166, 330]], 1.12), h) +
    strand('M-100 180a26 26 0 0 1 44 6M-24 146a26 26 0 0 1 46 2M66 178a26 26 0 0 1 44 10M-120 238a22 22 0 0 1 36 0M20 206a22 22 0 0 1 38 4', 6),
  /** A round cloud of hair. */
  afro: (h) =>
    fill(locks([...arc(15, 236, 226, 250, 150, 390), [150, 388], [146, 318], [108, 266], [56, 246], [0, 254], [-56, 246], [-108, 266], [-146, 318], [-150, 388]], 1.1), h) +
    strand('M-150 150a30 30 0 0 1 50 -8M-40 84a30 30 0 0 1 54 0M96 130a30 30 0 0 1 50 12M-184 260a26 26 0 0 1 30 -28M170 250a26 26 0 0 0 -22 -30M-70 178a26 26 0 0 1 46 -4M40 174a26 26 0 0 1 46 6', 7),
  /** What time left above the ears. */
  receding: (h) =>
    pair(fill(closed([[146, 214, true], [176, 262], [194, 330], [170, 400, true], [152, 380, true], [150, 300]]), h)) + fill(closed([[-70, 152, true], [-30, 116], [40, 112], [92, 146, true], [40, 138], [-20, 142]]), h),
  /** Falls over one side from a deep parting. */
  sweep: (h) =>
    fill(closed([[-92, 168, true], [-20, 250], [70, 296], [140, 318], [162, 410], [170, 486, true], [204, 400], [206, 262], [164, 142], [80, 84], [-20, 78], [-118, 108], [-182, 190], [-200, 300], [-190, 410], [-168, 480, true], [-160, 380], [-146, 280], [-112, 210]]), h) +
    strand('M-70 150Q10 230 136 276M-30 122Q60 190 170 246M-110 170Q-150 220 -170 300') + shine('M-20 112Q60 116 118 160'),
  /** Parted in the middle, tucked behind the ears. */
  parted,
  /** Two knots on a parted head. */
  knots: (h) =>
    pair(fill('M130 14a70 70 0 1 0 .1 0Z', h) + strand('M96 60Q134 38 168 78M100 96Q134 76 164 110', 6)) + fringe(h),
  /** Two plaits that fall over the shoulders. */
  plaits: (h) =>
    pair([4, 3, 2, 1, 0].map((i) => fill(closed([[146 + i * 6, 440 + i * 56, true], [212 + i * 3, 446 + i * 56], [200 + i * 3, 506 + i * 56], [170 + i * 4, 516 + i * 56], [138 + i * 6, 480 + i * 56]]), h)).join('') + '<circle cx="190" cy="738" r="16" fill="#ff5d8f" stroke="#000"/>') + parted(h),
  /** Set in soft waves, as grandmothers wear it. */
  waves: (h) =>
    fill(locks([...arc(12, 200, 190, 290, 168, 372), [172, 420], [152, 352], [118, 288], [60, 248], [-10, 262], [-72, 250], [-124, 290], [-152, 352], [-172, 420]], 1.06), h) +
    strand('M-140 210Q-100 150 -40 170Q10 190 50 140M-60 116Q0 90 60 116Q110 136 140 200M20 226Q80 190 140 250', 7) + shine('M-120 152Q-80 118 -30 112'),
} satisfies Record<string, Hair>;

/** Hair that hangs behind the neck and, with the long ones, behind the shoulders. */
export const falls = {
  /** A tail tied high on the back of the head. */
  tail: (h) =>
    fill(closed([[60, 84, true], [150, 20], [236, 60], [264, 170], [248, 300], [272, 420], [236, 520], [196, 452], [186, 330], [150, 200]]), h) + strand('M150 60Q222 140 214 300Q218 420 236 486M120 80Q196 160 190 280', 7) +
    '<path d="M92 62L142 100" stroke="#ff5d8f" stroke-width="26" stroke-linecap="round"/>',
  /** A cloud of long curls. */
  mane: (h) => fill(locks([...arc(17, 262, 300, 360, -120 + 30, 270)], 1.12), h) + shade(closed(mirrored([[0, 220], [150, 300], [170, 460], [130, 600], [0, 640]]))),
  /** Two bunches at the sides. */
  bunches: (h) => pair(fill(closed([[150, 250, true], [230, 216], [284, 286], [276, 400], [238, 486, true], [214, 400], [168, 330]]), h) + strand('M190 262Q246 320 238 440', 7) + '<circle cx="176" cy="276" r="19" fill="#ffd24d" stroke="#000"/>'),
} satisfies Record<string, Hair>;

/** Puts hair drawn about x 0 on the face's middle. */
export const onHead = (svg: string) => `<g transform="translate(384 0)">${svg}</g>`;
