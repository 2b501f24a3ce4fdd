import { color } from '../../pictures/shapes';
import { box, label, picture, type Props, type SceneNode } from '../scene';
import { bright, centred, ink, type, type Words, onGround } from './letters';
import { skin, upTo, type Place } from './papers';

// Things, money, grades and heads.

/** A cell, without the frame that its quality lays around it; and from one to the next. */
const CELL = 96;
const STEP = 120;

/**
 * The place of a thing, 96 × 96 or as wide as it is told. Code lays on it what the thing is, and how many there are on a dark corner.
 * A smaller one is narrower, never scaled, so that its count stays large enough to read.
 */
export const cell = ({ width = CELL, ...props }: Props<'Picture'>): SceneNode => picture({ skin: skin('cell'), width, height: width, ...props });

/** Cells side by side, named by a word and their number. When fewer show, these keep to the middle. */
export function cells(name: string, count: number, { scale = 1, ...place }: Place & { scale?: number }): SceneNode {
  const [width, step] = [CELL, STEP].map((length) => Math.round(length * scale));
  return box(
    { anchorX: 0.5, width: (count - 1) * step + width, height: width, ...place },
    ...upTo(count).map((index) => cell({ name: `${name}${index}`, x: index * step, width })),
  );
}

/** An icon with its number, as prices and balances are written; icon and letters share a middle line. */
export function amount(
  icon: string,
  { name, longest, text = '0', fontSize = type.body, color: ink = color.brown, ...place }: Place & Pick<Words, 'longest' | 'text' | 'fontSize' | 'color'>,
): SceneNode {
  const high = Math.round(fontSize * 1.5);
  return box(
    { height: high, width: 180, ...place },
    picture({ skin: icon, width: high, height: high }),
    label({ name, longest, text, fontSize, bold: true, color: ink, ...onGround({ color: ink, fontSize }), x: high + 8, height: high, valign: 'middle' }),
  );
}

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

/** Says that the number beside it is a VIP level. */
export const vipTag = (place: Place): SceneNode =>
  picture(
    { skin: skin('tag_gold'), width: 60, height: 40, ...place },
    ink({ text: 'VIP', width: 60, height: 36, ...centred, fontSize: type.small, color: color.brown }),
  );

/** A film's poster in its frame, which is golden for golden scripts: code changes the skins of both. */
export const filmPoster = ({ icon = 'image_icon', frame = 'image_kuang', width = 106, ...place }: Place & { icon?: string; frame?: string }): SceneNode => {
  const edge = Math.max(4, Math.round(width / 22));
  const height = Math.round(width * 1.5);
  return box(
    { width, height, ...place },
    picture({ name: icon, skin: 'ui/icon/juben_1.jpg', x: edge, y: edge, width: width - 2 * edge, height: height - 2 * edge }),
    picture({ name: frame, skin: 'ui/tongyong/tu_jb1.png', width, height }),
  );
};

/** Money flies to where its icon stands. */
const balances: Record<string, string> = {
  'ui/icon/item_1.png': 'balance_1', 'ui/hud/item_zs.png': 'balance_1', 'ui/icon/item_2.png': 'balance_2', 'ui/hud/item_jb.png': 'balance_2',
};

/** A balance at the top of a page: its icon, the number, and a plus where more can be had. */
export const purse = (
  { name, icon, iconName, value, plus, width = 200, ...place }: Place & { icon: string; iconName?: string; value: string; plus?: string },
): SceneNode =>
  box(
    { name, width, height: 50, ...place },
    picture({ skin: skin('pill'), x: 20, y: 2, width: width - 20 }),
    picture({ name: iconName ?? balances[icon], skin: icon, width: 50, height: 50 }),
    bright({ name: value, longest: '9999.9万', x: 56, y: 1, width: width - (plus ? 100 : 66), height: 46, fontSize: type.note, valign: 'middle' }),
    ...(plus ? [picture({ name: plus, skin: skin('plus'), x: width - 42, y: 7 })] : []),
  );
