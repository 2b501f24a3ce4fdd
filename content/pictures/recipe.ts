/** Above, right, below, left, in design pixels. */
export type Sides = [number, number, number, number];

/** How one picture looks. */
export interface Recipe {
  /** Width and height that a scene lays out, in design pixels: even numbers. */
  size: [width: number, height: number];
  /** SVG elements; their upper left corner is 0,0. `<icon name="gem-stone" x="0" y="0" width="64" height="64"/>` is an icon of the emoji set. Shapes to compose with are in shapes.ts and kit.ts. */
  svg: string;
  /** How far shadows and rings reach beyond the size. */
  room?: Sides;
  /** Cuts for a picture that is stretched, counted from the edges of the size: what lies outside keeps its shape. */
  slice?: Sides;
  /** Keeps empty edges: for a picture that is cut into equal cells, such as a strip of digits or the states of a button one below the other. It has no room. */
  whole?: boolean;
  /** The atlas that holds it: "items" is res/atlas/ui/items.atlas. Without it the atlas of the picture's folder. A picture named .jpg is a file of its own. */
  atlas?: string;
  /** Pixels for each design pixel, where other than usual: large soft light needs few. All pictures of an atlas share it. */
  density?: number;
  /** Nothing but light, without a dark or dull colour: its file is a fifth as large. All pictures of an atlas share it. */
  light?: true;
  /** A file of its own, though its name ends in .png. */
  alone?: true;
}

/**
 * Recipes by the name under which code and scenes ask for the picture ("ui/tongyong/btn_1.png").
 * Each file of this folder exports its family as `pictures`.
 */
export type Recipes = Record<string, Recipe>;
