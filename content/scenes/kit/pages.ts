import { color } from '../../pictures/shapes';
import { box, button, figure, picture, tabBar, type SceneNode } from '../scene';
import { bright, ink } from './letters';
import { bubble, middle, skin, type Place } from './papers';

// What a full page is made of, and who speaks to the player.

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

/** The ground of a full page, as high as the highest screen. */
export const ground = (name: string): SceneNode => picture({ name: 'image_back', skin: `ui/backdrop/${name}.jpg`, y: -160, width: 720, height: 1600 });

/** The same where code chooses the picture; the gallery shows this one. The page names its choice in _asset. */
export const chosenGround = (name: string): SceneNode => picture({ name: 'image_back', longest: `ui/backdrop/${name}.jpg`, y: -160, width: 720, height: 1600 });

/** The drapery at the upper edge of a full page, with its title. */
export const canopy = (title: string, ...children: SceneNode[]): SceneNode =>
  box(
    { name: 'box_top', width: 720, height: 100, clickThrough: true },
    picture({ skin: skin('canopy') }),
    ...(title ? [bright({ text: title, x: 160, y: 8, width: 400, height: 52, align: 'center', valign: 'middle', fontSize: 36 })] : []),
    ...children,
  );

/** The bar at the foot of a full page: the way back, and what belongs beside it. */
export const foot = (...children: SceneNode[]): SceneNode =>
  box(
    { name: 'box_bottom', y: 1164, width: 720, height: 116, clickThrough: true },
    picture({ skin: skin('nav'), width: 720, height: 116, solid: true }),
    button({ name: 'btn_close', skin: skin('back'), x: 62, y: 60, ...middle }),
    ...children,
  );

/** Tabs with words, on the upper edge of the sheet that they change. */
export const sheetTabs = (props: Parameters<typeof tabBar>[0]): SceneNode =>
  tabBar({ skin: skin('tabs'), states: 2, height: 84, labelSize: 30, labelColors: `${color.white},${color.brown}`, ...props });

/** Tabs in that bar, and the red points of some of them: the name of a point, and the place of its tab. */
export const footTabs = (folder: string, count: number, step: number, points: [name: string, tab: number][], name = 'btn_tab'): SceneNode[] => [
  tabBar({
    name, x: 130, y: -18, skins: Array.from({ length: count }, (_, tab) => `ui/${folder}/tab_${tab}.png`).join(), states: 2, width: count * step,
    height: 134,
  }),
  ...points.map(([name, tab]) => picture({ name, skin: 'ui/tongyong/tishi_2.png', x: 130 + tab * step + step / 2 + 26, y: 8, noInput: true, visible: false })),
];

/** A dialog that ends with its list: code makes img_sheet, its paper, as high as that, and keeps all of it in the middle. */
export const sheet = (...nodes: SceneNode[]): SceneNode => box({ name: 'box_sheet', width: 720, height: 1280, clickThrough: true }, ...nodes);

/** A heading between two lines that fade. */
export const heading = ({ name, text, longest, x = 0, y = 0, width = 560 }: Place & { text?: string; longest?: string }): SceneNode =>
  box(
    { x, y, width, height: 40 },
    picture({ skin: skin('line'), y: 19, width: width / 2 - 100 }),
    ink({ name, text, longest, width, height: 40, align: 'center', valign: 'middle' }),
    picture({ skin: skin('line'), x: width / 2 + 100, y: 19, width: width / 2 - 100 }),
  );
