// What the content build writes and the player of figures reads: a file "<figure>.sk".

/** A joint: it moves what hangs on it. */
export interface FigureBone {
  /** Index of the bone that carries it, which stands before it; none for those on the ground. */
  on?: number;
  /** Where it sits on that bone. */
  x: number;
  y: number;
  /** All that hangs on it is drawn as a mirror image. */
  mirrored?: true;
}

/** A place for a picture on a bone. */
export interface FigureSlot {
  name: string;
  bone: number;
  /** Names of the pictures that it can show. */
  pictures: string[];
  /** Which of them it shows when nobody says otherwise; -1 for none. */
  first: number;
  /** Where the bone's joint lies in the pictures, in shares of their size. */
  joint: [x: number, y: number];
}

/** What of a bone changes: its angle in degrees, its place, the size of its own pictures, which what hangs on it does not share. */
export type FigureProperty = 'turn' | 'x' | 'y' | 'wide' | 'high';

export interface FigureAction {
  /** Milliseconds. */
  length: number;
  /** Values at equal distances from the start to the end; one value holds all the time. */
  moves: [bone: number, property: FigureProperty, ...values: number[]][];
  /** Which picture a slot shows from a time on. */
  changes: [slot: number, ...steps: [time: number, picture: number][]][];
}

export interface FigureFile {
  bones: FigureBone[];
  /** From back to front. */
  slots: FigureSlot[];
  actions: Record<string, FigureAction>;
}
