import { box, bright, button, centred, color, ink, middle, picture, pill, skin, type, type SceneNode } from '../kit';
import { arrows, grade, paper, plateName, profile } from './starKit';

// Who a star is.

export const known: SceneNode = box(
  { name: 'box_base', width: 720, height: 1280, clickThrough: true },
  picture({ name: 'image_country', skin: 'ui/tongyong/tu_guoqi1.png', x: 30, y: 160, width: 64, height: 46 }),
  ...['txt_desc0', 'txt_desc1'].map((name, index) =>
    picture(
      { skin: skin('price'), x: 16, y: 212 + index * 40, width: 92, height: 36 },
      ink({ name, longest: '演技派', width: 92, height: 34, ...centred, fontSize: type.note }),
    ),
  ),
  pill(
    { x: 18, y: 426, width: 190, height: 48 },
    bright({ text: '能力', x: 18, width: 56, height: 46, valign: 'middle', fontSize: type.note }),
    bright({ name: 'lab_ability', longest: '999999', x: 76, width: 104, height: 46, valign: 'middle', color: color.gold }),
  ),
  ...arrows('btn_prv_base', 'btn_next_base'),
  button(
    { name: 'btn_xuecang', skin: skin('shortcut'), x: 660, y: 216, ...middle, width: 92, height: 92 },
    picture({ skin: 'ui/emoji/snowflake_54.png', x: 19, y: 8 }),
    bright({ text: '雪藏', y: 58, width: 92, height: 30, ...centred, fontSize: type.small }),
  ),
  // Where the car stands, also before there is one.
  button(
    { name: 'image_car', skin: skin('shortcut'), x: 650, y: 444, ...middle, width: 112, height: 92 },
    picture({ skin: 'ui/emoji/automobile_60.png', x: 26, y: 2, alpha: 0.4 }),
    picture({ name: 'image_Car', skin: 'ui/zuojia_che/che_1.png', x: 56, y: 24, ...middle, width: 120, height: 76, visible: false }),
    bright({ text: '座驾', y: 58, width: 112, height: 30, ...centred, fontSize: type.small }),
  ),
  picture({ name: 'image_carRed', skin: 'ui/tongyong/tishi_2.png', x: 688, y: 386, noInput: true, visible: false }),
  paper(
    'box_base_kuang',
    [
      box({ name: 'image_hz', x: 92, width: 92, height: 80 }),
      picture({ name: 'img_hz', skin: 'ui/huizhang/huizhang_1.png', x: 120, y: 16, width: 44, height: 48, noInput: true }),
      picture({ name: 'image_hz_red', skin: 'ui/tongyong/tishi_2.png', x: 146, y: -6, noInput: true, visible: false }),
      picture({ name: 'image_sex', skin: 'ui/tongyong/tu_nan.png', x: 190, y: 22, width: 32, height: 32 }),
      plateName('txt_name'),
      button({ name: 'btn_change', skin: 'ui/emoji/pencil.png', x: 560, y: 38, ...middle, width: 46, height: 46 }),
      grade('box_star', 'star', { x: 364, y: 92 }),
      picture({ name: 'img_crown_base', skin: 'ui/emoji/crown.png', x: 100, y: -34, angle: -14, width: 60, height: 60, noInput: true }),
      box({ name: 'box_old_name', visible: false }),
    ],
    profile({ skillHeight: 180, talent: true }, { x: 32, y: 100, height: 519 }),
  ),
);
