/*
 * Lays out one tab of a star's page as a tree of nodes, with nothing computed after loading. The
 * tab starts hidden, and its names are the handles by which code fills in texts, swaps skins and
 * turns parts on. On the shared paper lie a row with the heart and five marks, a grid of four
 * bonus cards, and the place where contracts are given. The helper for the cards turns an index
 * into a column and a row: index 3 lands at x 306, y 90, so its right edge is at 600, just the
 * width of the box around the grid.
 */
import { box, bright, button, centred, color, ink, note, picture, press, richInk, row, skin, type, upTo, type SceneNode } from '../kit';
import { arrows, grade, paper, plateName } from './starKit';

// How much a star likes the player.

const bonus = (index: number): SceneNode =>
  picture(
    { skin: skin('row'), x: (index % 2) * 306, y: Math.floor(index / 2) * 90, width: 294, height: 84 },
    picture({ name: `img_likab_attr_${index}`, skin: 'ui/tongyong/item_0.png', x: 22, y: 14, width: 54, height: 54 }),
    ink({ name: `lab_likab_attr_${index}`, longest: '+99%', text: '+0%', x: 94, y: 14, width: 180, height: 52, valign: 'middle', fontSize: 32 }),
  );

/**
 * The three parts on the paper are centred on x 357, half of its 714: 64 + 293, 57 + 300 and 80 +
 * 277. In the last one the gift button, the button for the next step, the ribbon and the lock row
 * share one spot around x 277. Only the gift button starts visible, so code that shows another
 * must hide the one before. The unnamed box around the five marks gives them their own measure: 48
 * + 175 is the 223 that code counts on, and without that box the row would jump 96 to the left.
 */
export const likability: SceneNode = box(
  { name: 'box_shenzao', width: 720, height: 1280, clickThrough: true, visible: false },
  ...arrows('btn_prv_shenzao', 'btn_next_shenzao'),
  paper(
    'box_sz_kuang',
    [
      box(
        { name: 'box_sz_name', x: 233, width: 277, height: 80, clickThrough: true },
        picture({ name: 'image_sz_sex', skin: 'ui/tongyong/tu_nan.png', y: 22, width: 32, height: 32 }),
        plateName('txt_sz_name', { x: -47 }),
      ),
      grade('box_sz_star', 'sz_star', { x: 364, y: 92 }),
      picture({ name: 'img_crown', skin: 'ui/emoji/crown.png', x: 100, y: -34, angle: -14, width: 60, height: 60, noInput: true }),
    ],
    box(
      { name: 'box_act_0', x: 64, y: 104, width: 586, height: 118 },
      row({ width: 586, height: 112 }),
      picture({ skin: 'ui/emoji/red-heart_110.png', x: 20, y: 10, width: 92, height: 92 }),
      bright({ name: 'lab_likab_num', longest: '6', text: '0', x: 20, y: 12, width: 92, height: 78, ...centred, fontSize: 42 }),
      box(
        { name: 'box_likab_title', x: 132, y: 8, width: 250, height: 48 },
        ink({ name: 'lab_likab', longest: '莫逆之交', text: '一面之交', width: 250, height: 46, valign: 'middle', fontSize: 34, color: color.brown }),
      ),
      // Code keeps the row around x 223.
      box(
        { x: 96, y: 58, width: 470, height: 44 },
        box(
          { name: 'box_likab_pro', x: 48, width: 350, height: 44 },
          ...upTo(5).map((index) =>
            picture({ name: `img_likab_${index}`, skin: 'ui/mingxingxinxi/tu_jieji6_1.png', x: index * 70 + 12, width: 44, height: 44 }),
          ),
        ),
      ),
    ),
    box({ name: 'box_act_1', x: 57, y: 228, width: 600, height: 176 }, ...upTo(4).map(bonus)),
    box(
      { name: 'box_act_2', x: 80, y: 412, width: 554, height: 196, clickThrough: true },
      note({ name: 'txt_sz_suipian', longest: '拥有合同：9999', width: 554, height: 40, ...centred }),
      button(
        { name: 'btn_send_ht', skin: skin('button_gold'), x: 277, y: 100, anchorX: 0.5, anchorY: 0.5, width: 380, height: 104 },
        ink({ text: '赠 送', x: 34, width: 130, height: 96, ...centred, fontSize: 40, color: color.brown }),
        picture({ name: 'img_ht_icon', skin: 'ui/icon/item_304.png', x: 176, y: 16, width: 66, height: 66 }),
        picture({ skin: skin('price'), x: 244, y: 26, width: 116, height: 46 }),
        ink({ name: 'lab_ht_num', longest: '9999/25', x: 246, y: 26, width: 112, height: 42, ...centred, fontSize: type.note, color: color.green }),
      ),
      press('更进一步', { name: 'btn_likab_up', kind: 'green', x: 277, y: 100, width: 380, height: 104, visible: false }),
      picture(
        { name: 'img_likab_max', skin: skin('ribbon_pink'), x: 91, y: 56, width: 372, height: 84, visible: false },
        bright({ text: '一生知己！', width: 372, height: 78, ...centred, fontSize: 36 }),
      ),
      box(
        { name: 'box_limit_likab', x: 17, y: 50, width: 520, height: 100, visible: false },
        row({ width: 520, height: 96 }),
        picture({ skin: skin('lock'), x: 28, y: 24 }),
        richInk({ name: 'lab_likab_limit', longest: '需要达到银河国第5档', x: 80, width: 420, height: 92, ...centred }),
      ),
    ),
  ),
);
