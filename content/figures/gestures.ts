import type { Hand } from './hands';
import type { eases, Pose } from './motion';

/** How a role holds itself when it just stands, with the hand shapes. */
export interface Stance extends Partial<Pose> {
  handL?: Hand;
  handR?: Hand;
}
/** A moment of a gesture: what differs from the moment before, and from how it stands at first. */
export interface Moment extends Stance {
  /** Milliseconds since the moment before. */
  after: number;
  ease?: keyof typeof eases;
  /** Goes back to how it stands, apart from what is named beside it. */
  back?: true;
  /** The face from here on. */
  face?: Expression;
}
export type Expression = 'usual' | 'glad' | 'gasp' | 'grim';

const akimbo: Stance = { armL: [47, -100, 24], handL: 'fist' };
const bothHips: Stance = { ...akimbo, armR: [47, -100, 24], handR: 'fist' };
const raised: Stance = { armR: [24, 138, -10], handR: 'fist' };

/** Standing, by outfit or by what is worn in its place. */
export const stances: Record<string, Stance> = {
  casual: {},
  star: { ...akimbo },
  director: { ...akimbo, armR: [50, 98, 0], handR: 'fist', prop: 14 },
  varsity: { ...akimbo, armR: [38, 118, 0], handR: 'fist', prop: 10 },
  blazer: { armL: [40, -160, 14], armR: [22, -104, 0], handR: 'fist', prop: -10 },
  waistcoat: { ...akimbo, armR: [18, -110, 0], handR: 'fist', prop: -8 },
  coat: { armL: [30, -52, 8], armR: [22, 12, 0], handR: 'fist', prop: 96 },
  laureate: { ...akimbo, armR: [44, 112, 0], handR: 'fist', prop: -4 },
  kimono: { armL: [16, -96, 0], armR: [44, 116, 0], handR: 'fist', prop: 4 },
  storyteller: { armL: [40, -30, 10], handL: 'open', armR: [26, 118, 0], handR: 'fist', prop: -4 },
  detective: raised,
  hero: bothHips,
  dancer: { armL: [40, -46, -24], armR: [126, 46, 30], footR: [40, 0, 0], handR: 'open' },
  chef: { ...akimbo, ...raised },
  astronaut: { armR: [34, -62, 10] },
  swordsman: { ...raised, prop: -90 },
  doctor: { armR: [16, -112, 0], handR: 'fist', prop: -8 },
  boss: { handR: 'fist' },
  singer: { ...akimbo, armR: [40, 148, 0], handR: 'fist' },
};

const end: Moment = { after: 420, back: true, ease: 'soft' };

/** What each role does when it is asked for a pose, from how it stands back to it. */
export const gestures: Record<string, Moment[]> = {
  /** Waves. */
  casual: [
    { after: 320, armR: [128, 34, 4], handR: 'open', torso: 6, head: -8, x: -5, ease: 'snap' },
    ...[46, 16, 46, 16, 40].map((bend, i): Moment => ({ after: 190, armR: [124, bend, 6], head: i % 2 ? -9 : -5 })),
    end,
  ],
  /** Blows a kiss to the public. */
  star: [
    { after: 360, armR: [38, 136, 30], handR: 'open', head: 7, torso: -4, x: 4 },
    { after: 260, armR: [34, 144, 26], head: 9, bend: 4 },
    { after: 340, armR: [98, 10, -14], head: -9, torso: 7, x: -6, bend: 0, ease: 'snap' },
    { after: 700, armR: [104, 2, -18], head: -7 },
    end,
  ],
  /** Action! */
  director: [
    { after: 300, armR: [34, 130, 0], prop: 24, torso: -7, head: -6, bend: 5 },
    { after: 220, armR: [118, 26, 0], prop: -8, torso: 9, head: 8, x: 6, bend: 0, jump: 0, ease: 'snap' },
    { after: 170, armR: [124, 20, 0], bend: 3 },
    { after: 170, armR: [116, 28, 0], bend: 0 },
    { after: 170, armR: [124, 20, 0], bend: 3 },
    { after: 420, armR: [118, 26, 0], bend: 0 },
    end,
  ],
  /** Follows a trace with the lens. */
  detective: [
    { after: 420, armR: [54, 118, -10], torso: 12, head: 12, x: 8, bend: 9, prop: 20 },
    { after: 520, armR: [76, 84, -10], torso: 15, head: 14, prop: 34 },
    { after: 460, armR: [38, 128, -10], torso: 2, head: 2, x: 0, bend: 4, prop: 6 },
    { after: 300, armR: [30, 152, -6], torso: -5, head: -6, bend: 0, prop: -14, ease: 'snap' },
    { after: 460 },
    end,
  ],
  /** Up and away, and down again with a fist on the ground's side. */
  hero: [
    { after: 260, bend: 24, torso: 0, armL: [24, -20, 0], armR: [24, -20, 0], wind: -6 },
    { after: 300, bend: 0, jump: 38, armR: [172, 4, 0], armL: [30, -24, 0], footL: [10, 6, 30], footR: [18, 26, 44], head: -8, wind: 16, ease: 'slowing' },
    { after: 320, jump: 44, wind: -12 },
    { after: 240, jump: 0, bend: 22, footL: [34, 0, 0], footR: [34, 0, 0], armL: [52, -30, 0], armR: [52, -30, 0], head: 4, wind: 10, ease: 'falling' },
    { after: 260, bend: 0, armL: [47, -100, 24], armR: [47, -100, 24], head: 0, wind: -8, ease: 'snap' },
    { after: 340, wind: 4 },
    end,
  ],
  /** Sways from one side to the other with arms like waves. */
  dancer: [
    { after: 380, x: -14, hips: 8, torso: -12, head: 10, armL: [138, 40, 30], armR: [58, -30, -20], footR: [52, 10, 20], wind: 10 },
    { after: 420, x: 14, hips: -8, torso: 12, head: -10, armL: [58, -30, -20], armR: [138, 40, 30], footR: [26, 0, 0], footL: [50, 10, 20], wind: -12 },
    { after: 400, x: -10, hips: 7, torso: -10, head: 9, armL: [138, 40, 30], armR: [70, -20, -20], footL: [24, 0, 0], footR: [50, 10, 20], wind: 10 },
    { after: 360, x: 0, jump: 0, hips: 0, torso: 0, head: 0, armL: [148, 34, 20], armR: [148, 34, 20], footR: [12, 0, 0], footL: [12, 0, 0], ease: 'snap' },
    { after: 420 },
    end,
  ],
  /** Shakes the pan and shows what a good dish it will be. */
  chef: [
    { after: 220, armR: [36, 100, -10], bend: 5, prop: 6 },
    { after: 150, armR: [32, 140, -10], bend: 0, prop: -14, ease: 'slowing' },
    { after: 220, armR: [36, 102, -10], bend: 5, prop: 6 },
    { after: 150, armR: [32, 140, -10], bend: 0, prop: -14, ease: 'slowing' },
    { after: 320, armR: [60, 96, 0], head: 10, torso: 6, x: 4, prop: 4, ease: 'snap' },
    { after: 620, head: 8 },
    end,
  ],
  /** Salutes, light as on the moon. */
  astronaut: [
    { after: 380, armL: [62, 126, 18], handL: 'open', head: 4, torso: 3 },
    { after: 300, bend: 8 },
    { after: 620, bend: 0, jump: 46, footL: [14, 0, 18], footR: [26, 8, 24], wind: 6, ease: 'slowing' },
    { after: 640, jump: 0, footL: [20, 0, 0], footR: [26, 0, 0], wind: -4, ease: 'falling' },
    { after: 160, bend: 7 },
    { after: 240, bend: 0 },
    end,
  ],
  /** A turn of the fan, a step to the side, still as a tree. */
  swordsman: [
    { after: 300, armR: [14, 60, 0], armL: [30, 20, 0], torso: -6, bend: 8, prop: -140, wind: -8 },
    { after: 260, armR: [106, 14, 0], armL: [78, 40, 20], handL: 'open', torso: 8, head: -6, x: -12, bend: 16, footL: [44, 0, 0], footR: [58, 0, 0], prop: -60, wind: 16, ease: 'snap' },
    { after: 240, wind: -10 },
    { after: 620, wind: 2 },
    { ...end, after: 520 },
  ],
  /** Thumbs up: nothing serious. */
  doctor: [
    { after: 300, head: 8, torso: -3, armR: [18, -104, 0] },
    { after: 300, armL: [40, 108, 20], handL: 'thumb', head: -7, torso: 4, x: 4, ease: 'snap' },
    { after: 170, armL: [44, 100, 20], bend: 3 },
    { after: 170, armL: [40, 108, 20], bend: 0 },
    { after: 700 },
    end,
  ],
  /** Points at whoever is hired. */
  boss: [
    { after: 260, armL: [20, 60, 0], handL: 'fist', torso: -4, head: 5, bend: 2 },
    { after: 260, armL: [94, 0, 0], handL: 'point', torso: -8, head: -7, x: -5, bend: 0, ease: 'snap' },
    { after: 560, head: -5 },
    { after: 340, armL: [47, -100, 24], handL: 'fist', torso: 3, head: 4, x: 0 },
    { after: 460 },
    end,
  ],
  /** The last high note. */
  singer: [
    { after: 280, armR: [30, 152, 0], torso: -9, head: -8, bend: 10, armL: [58, 20, 0], handL: 'open' },
    { after: 320, armL: [150, 14, 0], handL: 'point', torso: 9, head: 12, x: 5, bend: 0, ease: 'snap' },
    ...[6, 0, 6, 0, 6, 0].map((bend, i): Moment => ({ after: 170, bend, head: i % 2 ? 12 : 6 })),
    end,
  ],
};

// ---- What everybody can do, over and over. The left hand does most of it, since the right one may hold something. ----

/** Says something with a hand that explains it. */
const talk: Moment[] = [
  { after: 300, armL: [30, 112, 18], handL: 'open', head: -5, torso: 3, x: 3 },
  { after: 240, armL: [44, 92, 28], head: 4, bend: 2 },
  { after: 240, armL: [32, 110, 12], head: -3, bend: 0 },
  { after: 420, armL: [54, 84, 30], head: 7, torso: -3, x: -3 },
  { after: 260, armL: [44, 96, 20], head: 3, bend: 2 },
  { after: 360, armL: [26, 118, 10], head: -6, torso: 2, x: 2, bend: 0 },
  { after: 460, back: true },
];

/** Moments of a great part: each begins and ends anyhow. */
const parts: Moment[][] = [
  // You, here?
  [
    { after: 260, face: 'gasp', torso: -8, head: -9, x: -8, armL: [64, 66, 20], handL: 'open', bend: 5 },
    { after: 520, head: -6 },
    { after: 320, face: 'glad', torso: 9, head: 8, x: 9, armL: [88, 22, 10], bend: 2, ease: 'snap' },
    { after: 560, head: 5 },
  ],
  // My heart!
  [
    { after: 380, face: 'usual', torso: 4, head: 11, x: 3, armL: [34, -142, -10], handL: 'open', bend: 0 },
    { after: 460, head: 6, bend: 4 },
    { after: 360, face: 'gasp', torso: -5, head: -10, armL: [106, 116, 20], x: -4, bend: 0 },
    { after: 560, head: -13, bend: 3 },
  ],
  // Never!
  [
    { after: 260, face: 'grim', torso: -7, head: 5, x: -4, armL: [40, 100, 0], handL: 'fist', bend: 8 },
    { after: 240, torso: 8, head: -5, x: 7, armL: [112, 10, 0], handL: 'point', bend: 0, ease: 'snap' },
    { after: 620, head: -2 },
    { after: 300, armL: [150, 14, 0], torso: 3, head: -8, x: 2 },
    { after: 480, head: -5 },
  ],
];

/** Jumps for joy, both arms up. */
const cheer: Moment[] = [
  { after: 200, face: 'glad', bend: 14, armL: [62, 40, 0], handL: 'fist', armR: [62, 40, 0], handR: 'fist', head: 4 },
  { after: 220, bend: 0, jump: 34, armL: [148, 14, 0], handL: 'open', armR: [148, 14, 0], footL: [14, 6, 26], footR: [20, 14, 34], head: -5, torso: 2, wind: 10, ease: 'slowing' },
  { after: 210, jump: 0, footL: [24, 0, 0], footR: [28, 0, 0], wind: -8, ease: 'falling' },
  { after: 110, bend: 12, wind: -4 },
  ...[-1, 1, -1, 1].map((way): Moment => ({ after: 210, bend: way > 0 ? 0 : 4, armL: [138 + way * 12, 18, 0], armR: [138 - way * 12, 18, 0], torso: way * 5, head: way * -6, x: way * 5, wind: way * 4 })),
  { after: 300, back: true },
];

/** Sets off against a rival. */
const strike: Moment[] = [
  { after: 130, face: 'grim', torso: -8, head: -4, x: -6, bend: 8, armL: [40, 100, 0], handL: 'fist' },
  { after: 130, torso: 14, head: 6, x: 12, bend: 2, armL: [104, 6, 0], ease: 'snap' },
  { after: 140 },
];

/** A verdict that hurts. */
const flinch: Moment[] = [
  { after: 120, face: 'gasp', torso: -9, head: -10, x: -8, bend: 6, armL: [62, 110, 20], handL: 'open', ease: 'snap' },
  { after: 130 },
  { after: 250, back: true },
];

/** All is lost: hangs head and arms, and stays so. */
const fall: Moment[] = [
  { after: 180, face: 'gasp', torso: -8, head: -9, bend: 4 },
  { after: 280, face: 'grim', torso: 15, head: 20, bend: 22, armL: [14, -8, 0], handL: 'relaxed', armR: [14, -8, 0], ease: 'falling' },
  { after: 240, bend: 19 },
];

/** They by their names. Everybody begins with another moment of the part, so that a cast never acts as one. */
export const shared = (id: number): Record<'talk' | 'act' | 'cheer' | 'strike' | 'flinch' | 'fall', Moment[]> => ({
  talk,
  act: [...parts.slice(id % parts.length), ...parts.slice(0, id % parts.length)].flat().concat({ after: 440, back: true }),
  cheer, strike, flinch, fall,
});
