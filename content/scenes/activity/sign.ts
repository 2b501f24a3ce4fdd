/*
 * Lays out the fourteen-day sign-in page and the small day tile it repeats. The first thirteen
 * days are copies of that tile, while the last is drawn in place as a double-width box with a star
 * figure and two prizes. One grid positions both kinds, and the tile scene takes its size from the
 * same WIDE and HIGH, so tile and grid step have to change together. Marks such as ready, claimed
 * and expired start hidden and are found by name.
 */
import {
  box, bright, cell, centred, color, figure, golden, grid, ink, inner, middle, panel, picture, pill, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';

// Fourteen days of sign-in, the last one with a star.

const [WIDE, HIGH] = [132, 232];
/**
 * Takes a day counted from zero. The steps leave 5 pixels between tiles across (137 - 132) and 8
 * down (240 - 232). Index 13 is column 3 of row 2, so x = 20 + 3 * 137 = 431 and y = 372 + 2 * 240
 * = 852.
 */
const place = (day: number) => grid(day, { x: 20, y: 372, columns: 5, stepX: 137, stepY: 240 });

/**
 * Names count from 1 while grid places count from 0, so view_day1 sits at place(0) and box_day14
 * at place(13). That last box is 269 wide, one step plus one tile (137 + 132), and so fills the
 * two columns left in its row, ending at x = 700 inside the panel. Its star is 240 * 0.55 = 132
 * wide in a 120-wide clipped box, which trims its sides and keeps it off the prize cells. The host
 * comes before the panel, so the panel covers the legs.
 */
export const sign: SceneNode = box(
  { name: 'box_sign', width: 720, height: 1280, clickThrough: true, visible: false },
  golden({ text: '天天签到', x: 220, y: 120, width: 460, height: 100, ...centred, fontSize: 78, angle: -4 }),
  golden({ text: '巨星来报到!', x: 220, y: 224, width: 460, height: 90, ...centred, fontSize: 60, angle: -4 }),
  bright({ text: '每日0:00更新，漏了的第二天可以补签', x: 220, y: 316, width: 480, height: 36, ...centred, fontSize: type.small }),
  figure({ name: 'img_host', x: 130, y: 444, anchorX: 0.5, anchorY: 1, width: 240, height: 400, scaleX: 0.9, scaleY: 0.9 }),
  panel({ x: 8, y: 356, width: 704, height: 760 }),
  ...upTo(13).map((day) => inner('activity/HuoDongShiT_QRQD2', { name: `view_day${day + 1}`, ...place(day) })),
  box(
    { name: 'box_day14', ...place(13), width: 269, height: HIGH },
    picture({ skin: 'ui/huodongshi/day_last.png' }),
    bright({ name: 'lb_day14', longest: '第十四天', x: 100, y: 6, width: 166, height: 42, ...centred, fontSize: 26 }),
    box(
      { width: 120, height: HIGH - 6, clipped: true, noInput: true },
      figure({ name: 'box_star14', x: 62, y: 230, anchorX: 0.5, anchorY: 1, width: 240, height: 400, scaleX: 0.55, scaleY: 0.55 }),
    ),
    ...upTo(2).map((thing) => cell({ name: `img_grid14_${thing}`, x: 110 + thing * 74, y: 92, width: 70 })),
    bright({ name: 'img_ready14', text: '点我领取', x: 100, y: 176, width: 166, height: 40, ...centred, fontSize: type.note, color: color.gold, visible: false }),
    picture(
      { name: 'img_got14', skin: skin('stamp'), x: 180, y: 190, ...middle, width: 150, height: 56, angle: -6, visible: false },
      ink({ text: '已领取', width: 150, height: 52, ...centred, fontSize: 26, color: color.green }),
    ),
  ),
);

/**
 * The buy-back pill, the ready text and the expired text share the strip near y = 180 and start
 * hidden, so whoever shows one must hide the other two. Names repeat in each of the thirteen
 * copies and have to be looked up inside their own view_day box.
 */
export const scenes: Scenes = {
  'activity/HuoDongShiT_QRQD2': {
    size: [WIDE, HIGH],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/huodongshi/btn_3.png' }),
      bright({ name: 'lb_day', longest: '第13天', y: 6, width: WIDE, height: 42, ...centred, fontSize: 26 }),
      cell({ name: 'img_item', x: 19, y: 66, width: 94 }),
      box(
        { name: 'box_buy', x: 8, y: 180, width: 116, height: 44, visible: false, noInput: true },
        pill({ width: 116, height: 42 }),
        picture({ skin: 'ui/icon/item_1.png', x: 4, y: 2, width: 38, height: 38 }),
        bright({ name: 'lb_buy', longest: '20补签', x: 40, width: 76, height: 40, valign: 'middle', fontSize: type.small }),
      ),
      picture({ name: 'img_got', skin: skin('tick'), x: 66, y: 118, ...middle, width: 84, height: 84, noInput: true, visible: false }),
      ink({ name: 'img_ready', text: '点我领取', y: 184, width: WIDE, height: 40, ...centred, fontSize: type.note, color: color.brown, visible: false }),
      ink({ name: 'img_over', text: '已过期', y: 184, width: WIDE, height: 40, ...centred, fontSize: type.note, color: color.inkSoft, visible: false }),
    ],
  },
};
