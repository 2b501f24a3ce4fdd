import type { Skin } from './skin';

// What the content build writes and the emitter reads: a file "<name>.part".

/** Each particle takes a number between the two. */
export type Range = [from: number, to: number];

export interface ParticleFile {
  /** Names of the pictures, taken by chance. */
  pictures: Skin[];
  /** New ones in a second. */
  rate: number;
  /** Milliseconds that each lives. */
  life: Range;
  /** How far from the middle they begin. */
  spread: number;
  /** Where they go, in degrees, 0 to the right and 90 down, and how fast, in pixels a second. */
  angle: Range;
  speed: Range;
  /** What pulls them, in pixels a second for each second. */
  pull: [x: number, y: number];
  /** The size at first, in shares of the picture's own; it shrinks to nothing. */
  size: Range;
  /** Degrees that they turn in a second. */
  turn: Range;
  /** Their light is added to what lies below. */
  additive?: boolean;
}
