/*
 * Lays out the page that sets a car's present stage beside its next one, above a list, the
 * materials and the button for the step. Both sides come from version, which builds its node names
 * from 'Cur' or 'Next', so the two sides have matching parts under distinct names. The cars differ
 * in width but stand on one line, because y is 190 less the height: a width of 240 gives a height
 * of 126 at y 64, and 290 gives 152 at y 38.
 */
import { bright, box, cells, centred, ink, list, middle, panel, picture, press, richInk, row, skin, type, type SceneNode } from '../kit';
import { car, shine, stageMarks } from './carKit';

// Where a car rises from stage to stage.

const version = (name: 'Cur' | 'Next', x: number, width: number): SceneNode =>
  box(
    { name: `box_4S${name}`, x, y: 130, width: 320, height: 320, noInput: true },
    shine(160, 160, 360),
    car(`image_4S${name}`, width, { x: (320 - width) / 2, y: 190 - Math.round((width * 210) / 400) }),
    stageMarks(`box_4S${name}Star`, `image_4S${name}Star`, 34, { x: 160, y: 204 }),
    picture(
      { skin: skin('ribbon'), x: 0, y: 246, width: 320, height: 64 },
      bright({ name: `label_4S${name}`, longest: '风火三轮 精品', x: 12, width: 296, height: 58, ...centred, fontSize: type.note }),
    ),
  );

/**
 * The page starts hidden. Its two sides span x 20 to 340 and 380 to 700, and the arrow at 360 sits
 * in the gap, so a wider side would run under it. box_4SLimit overlaps the place of btn_4SBuy and
 * starts hidden too: code that shows one of them has to hide the other.
 */
export const dealership: SceneNode = box(
  { name: 'box_4S', width: 720, height: 1280, clickThrough: true, visible: false },
  version('Cur', 20, 240),
  version('Next', 380, 290),
  picture({ name: 'image_Arrow', skin: skin('next'), x: 360, y: 270, ...middle, width: 66, height: 66, noInput: true }),
  box(
    { edge: 'bottom', y: 470, width: 720, height: 694, clickThrough: true },
    panel({ x: 3, width: 714, height: 790 }),
    box(
      { x: 60, y: 28, width: 600, height: 336 },
      list('component/ZuoJiaT_4S', { name: 'list_4S', longest: 7, width: 600, height: 336, columns: 1, spaceY: 0.4, elastic: 100 }),
    ),
    box(
      { name: 'box_4SCL', x: 60, y: 384, width: 600, height: 140 },
      row({ width: 600, height: 134 }),
      ink({ text: '进阶\n材料', x: 28, y: 18, width: 70, height: 96, valign: 'middle', fontSize: type.note, leading: 4 }),
      cells('image_4SGrid', 4, { name: 'box_4SGrid', x: 340, y: 18 }),
    ),
    press('进 阶', { name: 'btn_4SBuy', x: 360, y: 606, width: 340, height: 100 }),
    box(
      { name: 'box_4SLimit', x: 80, y: 556, width: 560, height: 100, visible: false },
      row({ width: 560, height: 96 }),
      richInk({ name: 'label_4SLimit', longest: '升至银河国第10档，可继续进阶', x: 20, width: 520, height: 92, ...centred }),
    ),
  ),
);
