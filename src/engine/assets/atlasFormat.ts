// What the content build writes and the loader reads.

/** Pixels that pictures have for each design pixel. */
export const PICTURE_DENSITY = 1.5;

/** Above, right, below, left, in design pixels. */
export type Sides = [number, number, number, number];

/** One picture on a sheet. */
export interface AtlasPicture {
  /** Index of the sheet. */
  sheet: number;
  /** Where it lies on the sheet: x, y, width, height in sheet pixels. */
  frame: [number, number, number, number];
  /** Its laid-out size in design pixels, without room. */
  size: [number, number];
  /** Design pixels from the upper left corner of its size to that of the frame; below 0 when shadow reaches out, above 0 when empty edges were trimmed. */
  at: [number, number];
  /** Cuts for stretching, counted from the edges of the size. */
  slice?: Sides;
}

/** A file "<name>.atlas". */
export interface AtlasFile {
  /** Sheet files beside the atlas. */
  sheets: string[];
  /** Pixels of the sheets for each design pixel, where other than usual. */
  density?: number;
  /** The sheets hold light on black: what is dark lets through what lies below. */
  light?: true;
  pictures: Record<string, AtlasPicture>;
}

/**
 * The file "pictures.json": the atlas address ("res/atlas/ui/items.atlas") of every picture that lies in another atlas than its folder's.
 * A picture that is a file of its own, though its name ends in .png, has its looks instead.
 */
export type PictureIndex = Record<string, string | Pick<AtlasFile, 'density' | 'light'>>;
