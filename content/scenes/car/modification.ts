/*
 * Builds the page that shows one car large, with its marks, four attributes and the button that
 * pays for a step. attribute turns an index into a tile in two columns: index 3 lands at x 366, y
 * 252. Its node names count from 1, so that tile holds image_GZAttr4, while the marks made by
 * stageMarks count from 0 and end at image_GZStar5.
 */
import { box, bright, button, centred, color, inner, ink, middle, panel, picture, richInk, row, skin, upTo, type SceneNode } from '../kit';
import { car, stageMarks } from './carKit';

// The car on its platform: bought here, and then modified step by step.

const attribute = (index: number): SceneNode =>
  picture(
    { skin: skin('row'), x: 38 + (index % 2) * 328, y: 130 + Math.floor(index / 2) * 122, width: 316, height: 108 },
    picture({ name: `image_GZAttr${index + 1}`, skin: 'ui/tongyong/item_0.png', x: 20, y: 18, width: 70, height: 70 }),
    ink({ name: `label_GZAttr${index + 1}`, longest: '气场+99999', x: 106, y: 18, width: 200, height: 68, valign: 'middle' }),
  );

/**
 * The page starts hidden. The car is 356 wide and so 187 high, which puts its wheels at y 537,
 * above the ribbon that rises 44 over the lower part at 630. image_GZSucc lies over the car and
 * waits hidden. box_GZLimit covers the place of btn_GZ, so only one of the two should show. The
 * icon and the price are children of the button and therefore hide and move with it.
 */
export const modification: SceneNode = box(
  { name: 'box_GZ', width: 720, height: 1280, clickThrough: true, visible: false },
  car('image_GZShow', 356, { x: 182, y: 350 }),
  inner('component/T_SJ', { name: 'image_GZSucc', x: 360, y: 400, ...middle, noInput: true, visible: false }),
  box(
    { edge: 'bottom', y: 630, width: 720, height: 534, clickThrough: true },
    panel({ x: 3, width: 714, height: 620 }),
    picture(
      { skin: skin('ribbon'), x: 70, y: -44, width: 580, height: 84 },
      bright({ name: 'label_GZName', longest: '剧组小面包 精品 (改装次数:119)', x: 20, width: 540, height: 76, ...centred }),
    ),
    stageMarks('box_GZStar', 'image_GZStar', 42, { x: 360, y: 64 }),
    ...upTo(4).map(attribute),
    button(
      {
        name: 'btn_GZ', skin: skin('button_gold'), x: 360, y: 448, ...middle, width: 340, height: 120, label: '改 装', labelSize: 38, labelColors: color.brown,
        labelPadding: [0, 0, 56, 0],
      },
      picture({ name: 'image_GZIcon', skin: 'ui/icon/item_1017.png', x: 80, y: 58, width: 46, height: 46 }),
      bright({ name: 'label_GZPrice', longest: '99999/500', x: 130, y: 58, width: 170, height: 44, valign: 'middle' }),
    ),
    box(
      { name: 'box_GZLimit', x: 80, y: 398, width: 560, height: 100, visible: false },
      row({ width: 560, height: 96 }),
      picture({ skin: skin('lock'), x: 28, y: 24 }),
      richInk({ name: 'label_GZLimit', longest: '进阶至5星精品，可继续改装', x: 80, width: 460, height: 92, ...centred }),
    ),
  ),
);
