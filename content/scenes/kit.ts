import { color } from '../pictures/shapes';
import { box, button, figure, label, picture, progressBar, type Animation, type Props, type SceneNode } from './scene';

// The pieces that screens are arranged from. A new page is arrangement, not drawing.

export { color };
export * from './scene';

/** Sizes of letters. Nothing a player must read is smaller than 20. */
export const type = { title: 42, head: 34, body: 26, note: 22, small: 20 };

/** A picture of the kit, by its short name. */
export const skin = (name: string) => `ui/tongyong/kit_${name}.png`;
/** Counts x and y to the middle of a node, around which it also turns and grows. */
export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** Place and size, the same four for every piece. */
export type Place = Pick<Props<'Box'>, 'x' | 'y' | 'width' | 'height' | 'name' | 'centerX' | 'centerY' | 'anchorX' | 'anchorY' | 'visible' | 'alpha'>;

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

type Words = Props<'Label'>;

/** Dark letters on paper. */
export const ink = (props: Words): SceneNode => label({ fontSize: type.body, color: color.ink, ...props });
/** Quiet letters on paper. */
export const note = (props: Words): SceneNode => label({ fontSize: type.note, color: color.inkSoft, ...props });
/** Light letters with an outline, for everything that lies on a picture. */
export const bright = (props: Words): SceneNode => {
  const size = props.fontSize ?? type.body;
  return label({ fontSize: size, color: color.white, stroke: Math.max(3, Math.round(size / 7)), strokeColor: color.deep, ...props });
};

/** The title of a page or a panel, on its ribbon, 84 high; it stands on the upper edge of its panel when y is 42 above it. */
export const ribbon = (text: string, { name, longest, width = 420, ...place }: Place & Pick<Words, 'longest'>): SceneNode =>
  picture(
    { skin: skin('ribbon'), width, height: 84, ...place },
    bright({ name, longest, text, fontSize: type.title, x: 20, y: 0, width: width - 40, height: 78, align: 'center', valign: 'middle' }),
  );

/** Gold to go on, green done or free, blue a second way, red to leave or delete, grey not possible now. */
export type PressKind = 'gold' | 'green' | 'blue' | 'red' | 'grey';
const pressInk: Record<PressKind, string> = { gold: color.brown, green: color.white, blue: color.white, red: color.white, grey: color.white };

/** A button with words; 88, 72 or 60 high. It grows from its middle when pressed, and x and y are that middle. */
export const press = (
  text: string,
  { kind = 'gold', height = 88, width = 240, ...props }: Props<'Button'> & { kind?: PressKind },
  ...children: SceneNode[]
): SceneNode =>
  button(
    {
      skin: skin(`button_${kind}`), width, height, anchorX: 0.5, anchorY: 0.5, label: text, labelSize: Math.round(height * 0.42), labelColors: pressInk[kind],
      labelPadding: [0, 0, Math.round(height * 0.07), 0], ...props,
    },
    ...children,
  );

/** A bar that fills, 22 high. */
export const bar = (props: Props<'ProgressBar'>): SceneNode => progressBar({ skin: skin('filling'), groove: skin('groove'), height: 22, ...props });

/** A red point in a corner: something new waits. Code shows it. */
export const redDot = (props: Props<'Picture'>): SceneNode => picture({ skin: 'ui/tongyong/tishi_2.png', visible: false, ...props });

/** An icon with its number, as prices and balances are written; icon and letters share a middle line. */
export function amount(
  icon: string,
  { name, longest, text = '0', fontSize = type.body, color: ink = color.brown, ...place }: Place & Pick<Words, 'longest' | 'text' | 'fontSize' | 'color'>,
): SceneNode {
  const high = Math.round(fontSize * 1.5);
  return box(
    { height: high, width: 180, ...place },
    picture({ skin: icon, width: high, height: high }),
    label({ name, longest, text, fontSize, color: ink, x: high + 8, height: high, valign: 'middle' }),
  );
}

/** Places things in a row or in rows: the place of the n-th. */
export const grid = (index: number, { x = 0, y = 0, columns = 1, stepX = 0, stepY = 0 }): { x: number; y: number } => ({
  x: x + (index % columns) * stepX,
  y: y + Math.floor(index / columns) * stepY,
});

/** Leaves a page; on the upper right corner of its panel. x and y are its middle. */
export const closeButton = (props: Props<'Button'>): SceneNode => button({ name: 'btn_close', skin: skin('close'), anchorX: 0.5, anchorY: 0.5, ...props });

/** The nodes of a page that a tap anywhere closes: its papers let taps through to the button that lies behind everything. */
export const tapAnywhere = (...nodes: SceneNode[]): SceneNode[] =>
  nodes.map((node) => ({ ...node, props: node.props.solid ? { ...node.props, solid: false } : node.props, children: tapAnywhere(...node.children) }));

/** A page that a tap anywhere closes: its whole screen listens, and a hint says so. Put it beneath everything else. */
export const closeAnywhere = (hint = '点击空白处关闭'): SceneNode[] => [
  box({ name: 'btn_close', width: 720, height: 1280 }),
  bright({ name: 'txt_close', text: hint, x: 60, y: 1177, width: 600, align: 'center' }),
];

/**
 * A box in which somebody speaks: a bubble whose tail points down at them, tail pixels from its left edge. The box grows out of the tail's tip,
 * which is its x and y; what it holds is counted from its upper left corner.
 */
export const speech = ({ tail = 150, width = 620, height = 220, ...place }: Place & { tail?: number }, ...children: SceneNode[]): SceneNode =>
  box(
    { width, height: height + 32, anchorX: tail / width, anchorY: 1, ...place },
    bubble({ width, height }, ...children),
    picture({ skin: skin('bubble_tail'), x: tail - 23, y: height - 6 }),
  );

/** Where somebody stands who speaks to the player, in a spotlight: feet at x, y. Code puts the figure there. */
export const presenter = ({ name = 'image_avacom', x = 200, y = 1180, size = 1.5 }: Pick<Place, 'name' | 'x' | 'y'> & { size?: number }): SceneNode[] => [
  picture({ skin: skin('spot'), x: x - 230, y: y - 1390, width: 460, height: 1420, alpha: 0.45, noInput: true }),
  picture({ skin: skin('floor'), x: x - 110, y: y - 22 }),
  figure({ name, x, y, anchorX: 0.5, anchorY: 1, width: 240, height: 400, scaleX: size, scaleY: size }),
];

/** Six small stars of a grade, named star0 to star5 or by another word; code shows as many as it needs. */
export const pips = ({ name = 'star', step = 22, size = 24, ...place }: Place & { step?: number; size?: number }): SceneNode =>
  box(
    { width: step * 5 + size, height: size, ...place },
    ...Array.from({ length: 6 }, (_, index) => picture({ name: `${name}${index}`, skin: skin('star'), x: index * step, width: size, height: size })),
  );

/** A star's head in the frame of its quality. Code changes the skins of both. */
export const starHead = (
  { head = 'image_head', frame = 'image_frame', size = 112, ...place }: Place & { head?: string; frame?: string; size?: number },
  ...children: SceneNode[]
): SceneNode => {
  const edge = Math.round(size / 14);
  return picture(
    { name: frame, skin: skin('frame_3'), width: size, height: size, ...place },
    picture({ name: head, skin: 'ui/icon/star_1.png', x: edge, y: edge, width: size - 2 * edge, height: size - 2 * edge }),
    ...children,
  );
};

/** A player's own picture in a gold frame. Code changes its skin. */
export const playerHead = ({ name = 'img_head', size = 100, ...place }: Place & { size?: number }): SceneNode => {
  const edge = Math.round(size / 14);
  return picture(
    { skin: skin('frame_5'), width: size, height: size, ...place },
    picture({ name, skin: 'ui/head/q_head_0.jpg', x: edge, y: edge, width: size - 2 * edge, height: size - 2 * edge }),
  );
};

/** The ground of a full page, as high as the highest screen. */
export const ground = (name: string): SceneNode => picture({ name: 'image_back', skin: `ui/backdrop/${name}.jpg`, y: -160, width: 720, height: 1600 });

/** Frames in which a bit of paper crosses a page. */
const FALL = 180;
const HIGH = 1640;

/**
 * Bits of paper that fall as long as the page shows: nodes for the scene, and the tracks of an animation that runs by itself.
 * Each starts at its own height, and begins again above the page when it has left it.
 */
export function confetti(count = 16): { papers: SceneNode[]; tracks: Animation['tracks'] } {
  const all = Array.from({ length: count }, (_, index) => ({
    name: `_paper${index}`,
    x: 24 + ((index * 271) % 680),
    start: (index * 389) % HIGH,
    turn: index % 2 ? 360 : -360,
  }));
  return {
    papers: all.map(({ name, x }, index) => picture({ name, skin: skin(`confetti_${index % 6}`), x, ...middle, noInput: true })),
    tracks: Object.fromEntries(
      all.map(({ name, start, turn }) => {
        const top = -190;
        const out = Math.round(FALL * (1 - start / HIGH));
        const y: Animation['tracks'][string]['y'] =
          out < FALL ? [[0, top + start], [out, top + HIGH], [out + 1, top, 'step'], [FALL, top + start]] : [[0, top], [FALL, top + HIGH]];
        return [name, { y, angle: [[0, 0], [FALL, turn]] }];
      }),
    ),
  };
}
