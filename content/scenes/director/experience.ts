/*
 * Builds the tab for the director's grade as one tree of nodes, which the DaoYan1 scene takes in
 * as a child next to the other tabs. Small helpers turn a name part or an index into a group of
 * nodes, so the names that other code looks up are assembled from strings, such as img_yl_curHead
 * and img_yl_nextHead. Several parts are alternatives lying on the same spot, with all or all but
 * one of them hidden at first. The animation yl_chenggong in DaoYan1 drives txt_yl_done by name,
 * so renaming that node here breaks the animation.
 */
import {
  amount, bar, box, bright, centred, color, figure, golden, grid, ink, middle, note, panel, picture, pill, press, skin, type, upTo, type Place, type SceneNode,
} from '../kit';

// What the director has seen, and the way to the next grade.

/** A head in a wreath, with the title and its grade. */
const grade = (name: string, part: string, place: Place, ...more: SceneNode[]): SceneNode =>
  box(
    { name, width: 190, height: 210, ...place },
    picture({ skin: 'ui/daoyan/laurel.png' }),
    picture({ name: `img_yl_${part}Head`, skin: 'ui/head/q_head_0.jpg', x: 48, y: 28, width: 94, height: 94 }),
    picture({ name: `img_yl_${part}Frame`, skin: 'ui/tongyong/tu_dyjj1.png', x: 40, y: 20, width: 110, height: 110 }),
    pill({ x: 5, y: 150, width: 180 }),
    bright({ name: `txt_yl_${part}Name`, longest: '新锐导演', x: 5, y: 150, width: 146, height: 44, ...centred, fontSize: type.note }),
    bright({ name: `txt_yl_${part}`, longest: '5', x: 146, y: 150, width: 30, height: 44, ...centred, color: color.gold }),
    ...more,
  );

/**
 * One index picks the node names, the icon file and the word from the array, so all three must
 * keep the same order. Type 3 gives img_yl_attr_3, item_3.png and 艺术. The array has five words, so
 * only 0 to 4 are valid and a larger index would leave the note without text. The parameter hides
 * the imported type, which is why the font size here is a plain number and not one of the named
 * sizes.
 */
const attribute = (type: number, place: { x: number; y: number }): SceneNode =>
  picture(
    { skin: skin('row'), ...place, width: 206, height: 116 },
    picture({ name: `img_yl_attr_${type}`, skin: `ui/tongyong/item_${type}.png`, x: 54, y: 56, ...middle, width: 72, height: 72 }),
    note({ text: ['场面', '剧情', '表演', '艺术', '娱乐'][type], x: 96, y: 14, width: 100, height: 38, ...centred }),
    ink({ name: `txt_yl_attr_${type}`, longest: '99999', x: 96, y: 50, width: 100, height: 46, ...centred, fontSize: 32, color: color.brown }),
  );

/** What a button costs, on a tag that hangs over it. */
const price = (name: string, place: Place): SceneNode =>
  pill({ width: 150, anchorX: 0.5, ...place }, amount('ui/icon/item_16.png', { name, longest: '1000', x: 16, y: 2, width: 120, color: color.white }));

/**
 * Types 0 to 2 fill the upper row. The lower row adds 3 to its index, giving types 3 and 4 at x
 * 108 and 325, half a step in, so they sit between the cards above. box_yl_step and box_yl_up
 * share one area, and only the first starts visible, so show one and hide the other together. The
 * same goes for the two tags at 360, 106. In box_yl_title names count from 0 but frame files from
 * 1: title 0 uses tu_dyjj1. Its rows are 70 apart, a distance that any move of img_yl_titleMark
 * has to match.
 */
export const experience: SceneNode = box(
  { name: 'box_yueli', width: 720, height: 1280, clickThrough: true },
  picture({ name: 'img_yl_di', skin: 'ui/daoyan/di_1.png', x: 180, y: 452 }),
  figure({ name: 'image_yl_ava', x: 360, y: 492, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  grade('box_yl_cur', 'cur', { x: 4, y: 280 }),
  grade(
    'box_yl_next', 'next', { x: 526, y: 280 },
    picture({ skin: skin('tag_green'), x: 50, y: -28, width: 90 }),
    bright({ text: '下一阶', x: 45, y: -28, width: 100, height: 34, ...centred, fontSize: type.small }),
  ),
  picture(
    { name: 'img_yl_full', skin: skin('tag_gold'), x: 360, y: 106, ...middle, width: 190, height: 44, noInput: true, visible: false },
    ink({ text: '已登峰造极', width: 190, height: 42, ...centred, fontSize: type.note, color: color.brown }),
  ),
  picture(
    { name: 'img_yl_up', skin: skin('tag_green'), x: 360, y: 106, ...middle, width: 170, height: 44, noInput: true, visible: false },
    bright({ text: '该晋阶啦', width: 170, height: 42, ...centred, fontSize: type.note }),
  ),
  panel(
    { name: 'box_yl_panel', edge: 'bottom', x: 3, y: 545, width: 714, height: 700 },
    box(
      { name: 'box_yl_row_0', x: 37, y: 24, width: 640, height: 84 },
      ink({ name: 'txt_yl_lv', longest: '等级：149/149', x: 8, width: 300, height: 40, valign: 'middle' }),
      ink({ name: 'txt_yl_exp', longest: '9999/9999', x: 332, width: 300, height: 40, align: 'right', valign: 'middle', color: color.inkSoft }),
      bar({ name: 'prg_yl', x: 8, y: 46, width: 624, height: 34, value: 0.6 }),
    ),
    box({ name: 'box_yl_row_1', x: 37, y: 124, width: 640, height: 116 }, ...upTo(3).map((type) => attribute(type, grid(type, { columns: 3, stepX: 217 })))),
    box({ name: 'box_yl_row_2', x: 37, y: 250, width: 640, height: 116 }, ...upTo(2).map((place) => attribute(3 + place, { x: 108 + place * 217, y: 0 }))),
    box(
      { name: 'box_yl_row_3', x: 37, y: 382, width: 640, height: 220 },
      box(
        { name: 'box_yl_step', width: 640, height: 220 },
        price('txt_yl_once', { x: 168, y: 12 }),
        price('txt_yl_ten', { x: 472, y: 12 }),
        press('观影1次', { name: 'btn_yl_once', kind: 'blue', x: 168, y: 112, width: 260, height: 92 }),
        press('观影10次', { name: 'btn_yl_ten', x: 472, y: 112, width: 260, height: 92 }),
      ),
      box(
        { name: 'box_yl_up', width: 640, height: 220, visible: false },
        pill(
          { x: 320, y: 12, width: 210, anchorX: 0.5 },
          amount('ui/icon/item_15.png', { name: 'txt_yl_letter', longest: '9999/13', x: 24, y: 2, width: 180, color: color.white }),
        ),
        press('晋 阶', { name: 'btn_yl_upgrade', kind: 'green', x: 320, y: 112, width: 340, height: 92 }),
      ),
    ),
  ),
  golden({ name: 'txt_yl_done', text: '阅历提升', x: 360, y: 250, ...middle, width: 400, height: 90, ...centred, visible: false }),
  panel(
    { name: 'box_yl_title', x: 540, y: 152, width: 178, height: 380, visible: false },
    picture({ name: 'img_yl_titleMark', skin: skin('row_gold'), x: 6, y: 10, width: 166, height: 76 }),
    ...upTo(5).flatMap((title) => [
      picture({ name: `img_yl_titleHead_${title}`, skin: 'ui/head/q_head_0.jpg', x: 17, y: 21 + title * 70, width: 52, height: 52 }),
      picture({ name: `img_yl_title_${title}`, skin: `ui/tongyong/tu_dyjj${title + 1}.png`, x: 12, y: 16 + title * 70, width: 62, height: 62 }),
      ink({ name: `txt_yl_title_${title}`, longest: '新锐导演', x: 78, y: 16 + title * 70, width: 94, height: 62, valign: 'middle', fontSize: type.small }),
    ]),
  ),
);
