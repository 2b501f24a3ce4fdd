/*
 * Lays out the page on which a star is advanced, as one node tree built once when the module
 * loads. The export is a single node and not a map of scenes, so it appears only where another
 * scene places it. A head with the name, title, grade and five pips goes to paper together with
 * two bodies: one for a star that can still advance, with attributes, skill, materials and button,
 * and one for a star at the summit. Nothing here computes or switches; names with an index, such
 * as txt_jinxiu_att0, are the handles by which code fills the page.
 */
import { box, bright, cells, centred, color, ink, picture, press, richInk, row, skin, type, upTo, type SceneNode } from '../kit';
import { arrows, attribute, paper, skill } from './starKit';

// The advancement of a star.

const pip = (index: number): SceneNode =>
  picture({ name: `image_jinxiu${index}`, skin: 'ui/mingxingxinxi/tu_jieji6_1.png', x: index * 66, width: 56, height: 56 });

/**
 * The page and box_jinxiu_max start hidden, so showing the page shows box_beed_jinxiu until code
 * swaps the two bodies. Both are 714 by 619 with no place of their own, so they overlap if both
 * are visible. The same goes for box_lv: its middle is 97 + 260 = 357 and 512 + 44 = 556, the
 * place given to btn_jinxiu, so the level notice stands in for the button. Attribute columns step
 * by 322: index 1 sits at 30 + 322 = 352, and its gain at 246 + 322 = 568 ends at 652, within the
 * 678 of the box.
 */
export const advancement: SceneNode = box(
  { name: 'box_jinxiu', width: 720, height: 1280, clickThrough: true, visible: false },
  ...arrows('btn_prv_jinxiu', 'btn_next_jinxiu'),
  paper(
    'box_jinxiu_kuang',
    [
      // Code moves it as far as the name is short.
      box(
        { name: 'box_jinxiu_name', width: 720, height: 80, clickThrough: true },
        ink({
          name: 'txt_jinxiu_name0', longest: '星光大道星光大道', x: 112, width: 250, height: 74, align: 'right', valign: 'middle', fontSize: 30, color: color.white,
          stroke: 4, strokeColor: color.deep,
        }),
        picture(
          { skin: skin('tag_gold'), x: 376, y: 18, width: 152, height: 44 },
          bright({ name: 'txt_jinxiu_desc0', longest: '露脸专业户', width: 152, height: 40, ...centred, fontSize: type.note }),
        ),
        bright({ text: '+', x: 540, width: 20, height: 74, valign: 'middle', fontSize: 32, color: color.gold }),
        bright({ name: 'txt_jinxiu_grade0', longest: '25', x: 560, width: 50, height: 74, valign: 'middle', fontSize: 32, color: color.gold }),
      ),
      box(
        { name: 'box_jin_starge', x: 369, anchorX: 0.5, y: 94, width: 330, height: 56 },
        ...upTo(5).map(pip),
      ),
    ],
    box(
      { name: 'box_beed_jinxiu', width: 714, height: 619, clickThrough: true },
      box(
        { name: 'box_jinxiu_0', x: 18, y: 124, width: 678, height: 108 },
        row({ x: 14, width: 650, height: 100 }),
        ...upTo(2).flatMap((index) => [
          ...attribute(`image_jinxiu_att${index}`, `txt_jinxiu_att${index}`, { x: 30 + index * 322, y: 22 }, { fontSize: type.note }),
          ink({
            name: `txt_jinxiu_next_att${index}`, longest: '+9999', x: 246 + index * 322, y: 22, width: 84, height: 54, valign: 'middle', color: color.green,
          }),
        ]),
      ),
      box(
        { name: 'box_jinxiu_1', x: 18, y: 236, width: 678, height: 146 },
        skill({ icon: 'image_jinxiu_spell', name: 'txt_jinxiu_spell_name', text: 'txt_jinxiu_spell_desc', word: ['技能', 'gold'], height: 136 }, { x: 14 }),
      ),
      box(
        { name: 'box_jinxiu_2', x: 18, y: 384, width: 678, height: 122 },
        ink({ text: '进修\n材料', x: 20, y: 14, width: 70, height: 90, valign: 'middle', fontSize: type.note, leading: 4, color: color.brown }),
        box(
          { x: 84, width: 580, height: 110 },
          cells('jinxiu_grid', 5, { name: 'box_jinxiu_grid', x: 278, y: 12, scale: 0.92 }),
        ),
      ),
      press('进 修', { name: 'btn_jinxiu', x: 357, y: 556, width: 320, height: 92 }),
      box(
        { name: 'box_lv', x: 97, y: 512, width: 520, height: 88, visible: false },
        row({ width: 520, height: 82 }),
        picture({ skin: skin('lock'), x: 28, y: 18 }),
        richInk({ name: 'txt_jinxiu_lv', longest: '训练至268级，可继续进修', x: 76, width: 430, height: 78, ...centred }),
      ),
    ),
    box(
      { name: 'box_jinxiu_max', width: 714, height: 619, clickThrough: true, visible: false },
      box(
        { name: 'box_jinxiu_max_0', x: 31, y: 130, width: 652, height: 108 },
        row({ width: 650, height: 104 }),
        ...upTo(2).flatMap((index) => attribute(`image_max_att${index}`, `txt_max_att${index}`, { x: 40 + index * 320, y: 24 })),
      ),
      box(
        { name: 'box_jinxiu_max_1', x: 31, y: 254, width: 652, height: 160 },
        skill({ icon: 'image_max_spell', name: 'txt_max_spell_name', text: 'txt_max_spell_desc', word: ['技能', 'gold'], height: 156 }),
      ),
      box(
        { name: 'box_jinxiu_max_2', x: 31, y: 446, width: 652, height: 120 },
        picture({ skin: skin('ribbon_pink'), x: 130, y: 8, width: 392, height: 84 }),
        bright({ text: '已登巨星之巅！', x: 130, y: 8, width: 392, height: 78, ...centred, fontSize: 36 }),
      ),
    ),
  ),
);
