import { picture, progressBar, type Props, type SceneNode } from '../scene';
import { bright, type, type Words } from './letters';

// What things lie on: papers, plates and bars.

/** A picture of the kit, by its short name. */
export const skin = (name: string) => `ui/tongyong/kit_${name}.png`;

/** Counts x and y to the middle of a node, around which it also turns and grows. */
export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Where a piece stands and how large it is. */
export type Place = Pick<Props<'Box'>, 'edge' | 'x' | 'y' | 'width' | 'height' | 'name' | 'centerX' | 'centerY' | 'anchorX' | 'anchorY' | 'visible' | 'alpha'>;

const paper =
  (name: string) =>
  (place: Place, ...children: SceneNode[]): SceneNode =>
    picture({ skin: skin(name), solid: true, ...place }, ...children);

/** Paper to put things on. */
export const panel = paper('panel');

/** One entry of a list. */
export const row = paper('row');

/** What somebody says. */
export const bubble = paper('bubble');

/** Dark ground of counters and short notices, 46 high. */
export const pill = (place: Place, ...children: SceneNode[]): SceneNode => picture({ skin: skin('pill'), height: 46, ...place }, ...children);

/** The title of a page or a panel, on its ribbon, 84 high; it stands on the upper edge of its panel when y is 42 above it. */
export const ribbon = (text: string, { name, longest, width = 420, ...place }: Place & Pick<Words, 'longest'>): SceneNode =>
  picture(
    { skin: skin('ribbon'), width, height: 84, ...place },
    bright({ name, longest, text, fontSize: type.title, x: 20, y: 0, width: width - 40, height: 78, align: 'center', valign: 'middle' }),
  );

/** A bar that fills, 22 high. */
export const bar = (props: Props<'ProgressBar'>): SceneNode => progressBar({ skin: skin('filling'), groove: skin('groove'), height: 22, ...props });

/** A red point in a corner: something new waits. Code shows it. */
export const redDot = (props: Props<'Picture'>): SceneNode => picture({ skin: 'ui/tongyong/tishi_2.png', visible: false, ...props });

/** 0, 1, 2 … or from another number on: for nodes that are numbered. */
export const upTo = (count: number, from = 0): number[] => Array.from({ length: count }, (_, index) => index + from);

/** A picture to look at: it lies on its middle and takes no taps. */
export const scenery = (name: string, place: Place & Pick<Props<'Picture'>, 'angle' | 'blendMode' | 'scaleX' | 'scaleY'>): SceneNode =>
  picture({ skin: name, ...middle, noInput: true, ...place });

/** Places things in a row or in rows: the place of the n-th. */
export const grid = (index: number, { x = 0, y = 0, columns = 1, stepX = 0, stepY = 0 }): { x: number; y: number } => ({
  x: x + (index % columns) * stepX,
  y: y + Math.floor(index / columns) * stepY,
});

/** A dark plate for what is known of the film. */
export const plate = (place: Place, ...children: SceneNode[]): SceneNode => picture({ skin: skin('dark'), ...place }, ...children);

/** Lamps of a theatre around a title. */
export const marquee = (place: Place, ...children: SceneNode[]): SceneNode => picture({ skin: 'ui/tongyong/kuang7.png', ...place }, ...children);
