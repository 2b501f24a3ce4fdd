/*
 * Lays out the tower tab of the company page and the room component that it repeats. The exported
 * node goes straight into the QiYe page, whose animations find btn_bell and box_scale_award by
 * name, so renaming either stops its swing. The rooms are linked by the key
 * component/EnterpriseBuildSlot, which must be the same in the node and in the scenes. The
 * scrolling tower is drawn first, then the company's scale and the production button over it.
 */
import {
  bar, bright, box, button, cell, centred, color, figure, grid, ink, inner, middle, picture, plate, pill, redDot, scrollPanel, skin, type, upTo,
  type SceneNode, type Scenes,
} from '../kit';
import { sign, TOP } from './companyKit';

// The company's tower: two rooms a floor, the oldest at its foot.

/** From one floor to the next. */
const FLOOR = 270;
/**
 * Two to a floor, eight rooms fill the four floors drawn. The 4 of the pictures, the 3 in the
 * rooms' y and the 4 * FLOOR of the spacer depend on this number and change with it.
 */
const ROOMS = 8;
/** The middle of what the finance room keeps free. */
const BELL = 430;

/**
 * The bell is drawn after the rooms, at x 430 and y 332, which puts it over view_B6, and its
 * anchorY of 0.1 is the point it turns about. The spacer ends the content at 1080 + 126 = 1206.
 * Scrolled to the end in a page 1280 high, the lowest floor then stops at y 1038, above the
 * button's top edge at 1048.
 */
export const buildings: SceneNode = box(
  { name: 'box_build', edge: 'top', width: 720, height: 1280, clickThrough: true },
  scrollPanel(
    { name: 'panel_build', edge: 'fill', y: TOP + 136, width: 720, height: 928, elastic: 80 },
    ...upTo(4).map((storey) => picture({ skin: 'ui/qiye/floor.png', y: storey * FLOOR })),
    // The first two stand below.
    ...upTo(ROOMS).map((type) => {
      // Here type is the room's index and hides the imported type with the font sizes. A step of
      // 348 leaves 8 between slots 340 wide.
      const { x, y } = grid(type, { x: 16, columns: 2, stepX: 348 });
      // Counts floors from the foot: indexes 0 and 1 get 270 * 3 = 810, indexes 6 and 7 get 0.
      // Names start at 1, so index 0 is view_B1.
      return inner('component/EnterpriseBuildSlot', { name: `view_B${type + 1}`, x, y: y + 14 + FLOOR * (3 - Math.floor(type / 2)) });
    }),
    // It hangs in the finance room, and swings from its top.
    picture({ name: 'img_bell_light', skin: skin('rays'), x: BELL, y: FLOOR + 118, ...middle, width: 210, height: 210, noInput: true, visible: false }),
    button(
      { name: 'btn_bell', skin: 'ui/emoji/bell_120.png', x: BELL, y: FLOOR + 62, anchorX: 0.5, anchorY: 0.1, width: 120, height: 120, visible: false },
      redDot({ name: 'img_bell_red', x: 88, y: 0 }),
    ),
    // Room for the button that stands before the tower.
    box({ y: 4 * FLOOR, width: 720, height: 126, noInput: true }),
  ),
  box(
    { name: 'box_scale', y: TOP - 6, width: 720, height: 130, clickThrough: true },
    plate({ x: 14, y: 8, width: 692, height: 122 }),
    box(
      { x: 24, y: 12, width: 130, height: 114, clipped: true, noInput: true },
      figure({ name: 'image_avacom', x: 65, y: 268, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
    ),
    bright({ name: 'lab_scale_name', longest: '热闹工作室', x: 162, y: 18, width: 260, height: 44, valign: 'middle', fontSize: 32, color: color.gold }),
    bright({ text: '公司规模', x: 422, y: 18, width: 138, height: 44, align: 'right', valign: 'middle', fontSize: type.note }),
    bar({ name: 'pro_scale', x: 162, y: 72, width: 400, height: 36, value: 0.6 }),
    ink({ name: 'lab_scale', longest: '99999/99999', x: 162, y: 72, width: 400, height: 34, ...centred, fontSize: type.note, color: color.brown }),
    box(
      { name: 'box_scale_award', x: 634, y: 70, ...middle, width: 108, height: 108 },
      picture({ name: 'img_scale_light', skin: skin('rays'), x: 54, y: 54, ...middle, width: 150, height: 150, noInput: true, visible: false }),
      picture({ skin: 'ui/emoji/wrapped-gift_120.png', x: 4, y: 2, width: 100, height: 100 }),
    ),
    box(
      { name: 'box_scale_list', x: 690, y: 128, anchorX: 1, width: 400, height: 110 },
      picture({ name: 'img_scale_list', skin: skin('bubble'), x: 400, anchorX: 1, width: 322, height: 100 }),
      ...upTo(4).map((index) => cell({ name: `image_Award${index}`, x: 93 + index * 75.5, y: 12, width: 74 })),
    ),
  ),
  button(
    { name: 'btn_product', edge: 'bottom', skin: skin('button_gold'), x: 360, y: 1094, ...middle, width: 330, height: 92 },
    picture({ skin: 'ui/emoji/factory_120.png', x: 30, y: 4, width: 76, height: 76 }),
    ink({ text: '今日生产', x: 104, width: 200, height: 84, ...centred, fontSize: 38, color: color.brown }),
    redDot({ name: 'img_product_red', x: 300, y: -2 }),
  ),
);

/**
 * A fresh slot shows just the room and its name; the pale layer, lock, sign and arrow start
 * hidden, the sign through its helper. What lies over img_bg carries noInput, to leave taps to the
 * room. The name comes last and stays readable above the lock's veil.
 */
export const scenes: Scenes = {
  'component/EnterpriseBuildSlot': {
    size: [340, 262],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/qiye/fangjian_0_1.jpg', width: 340, height: 250 }),
      picture({ name: 'img_pale', skin: skin('white'), width: 340, height: 250, alpha: 0.45, noInput: true, visible: false }),
      box(
        { name: 'box_lock', width: 340, height: 250, noInput: true, visible: false },
        picture({ skin: skin('veil'), width: 340, height: 250, alpha: 0.9 }),
        picture({ skin: skin('lock'), x: 170, y: 92, ...middle, width: 72, height: 72 }),
        bright({
          name: 'lab_lock', longest: '升到内蒙古自治区第1档开启', x: 16, y: 140, width: 308, height: 72, ...centred, fontSize: type.note, wordWrap: 'even', leading: 4,
        }),
      ),
      sign('img_build', 'gold', 'ui/emoji/hammer.png', '建造', { x: 118, y: 62 }),
      picture(
        { name: 'img_up', skin: skin('round_green'), x: 262, y: 10, width: 66, height: 66, noInput: true, visible: false },
        picture({ skin: skin('up_green'), x: 33, y: 32, ...middle, width: 40, height: 40 }),
      ),
      box(
        { name: 'box_name', x: 60, y: 214, width: 220, height: 46, noInput: true },
        pill({ width: 220 }),
        bright({ name: 'lab_name', longest: 'Lv.15 总裁办', width: 220, height: 44, ...centred, fontSize: 25 }),
      ),
    ],
  },
};
