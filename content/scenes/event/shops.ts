/*
 * Describes three selling panels and the smaller scenes repeated inside them, as plain data built
 * once when the module loads. Two of the panels take their pay button from buy, which puts the
 * icon and the price on the button itself, so that they move with it. The third hangs five marks
 * made by tier over a progress bar, and each mark embeds a small scene with a looping pulse. Lists
 * and marks find their inner scenes by key, so a key and the places that use it have to change
 * together. Nodes that share a place are alternatives, and one of them starts hidden.
 */
import {
  bar, box, button, cell, cells, centred, color, golden, grid, ink, inner, list, middle, note, picture, plate, press, richInk, row, skin, type, upTo,
  type SceneNode, type Scenes,
} from '../kit';
import { panel, timeLeft } from './goals';
import { PANEL } from './pages';

// Panels that sell: packs, things for what an event collects, and packs that get cheaper the more people buy them.

/** A price in diamonds on the button that pays it. */
const buy = (name: string, price: string, place: { x: number; y: number }): SceneNode =>
  button(
    { name, skin: skin('button_gold'), ...place, ...middle, width: 280, height: 88 },
    picture({ skin: 'ui/icon/item_1.png', x: 56, y: 14, width: 54, height: 54 }),
    ink({ name: price, longest: '1968', x: 122, width: 140, height: 80, valign: 'middle', fontSize: 38 }),
  );

/** A step of the discount on the bar, around its mark. */
const tier = (index: number): SceneNode =>
  box(
    { name: `box_${index}`, x: 30 + 110 * index, y: 11, ...middle, width: 52, height: 52 },
    inner('activity/ZhuTiHuoDongT_TG', { name: `view_${index}` }),
    picture({ name: `img_${index}`, skin: `ui/huodong/tu_jd${index < 4 ? 1 : 3}.png`, x: 5, y: 5, width: 42, height: 42 }),
    ink({ name: `lab_num${index}`, longest: '9折', x: -9, y: 52, width: 70, height: 34, ...centred, fontSize: type.small }),
  );

/**
 * Three packs fill a line exactly, 3 * 202 + 2 * 9 = 624, and two lines fill the list, 2 * 230 + 8
 * = 468. The marks of tier sit at 30, 140, 250, 360 and 470 in a box laid exactly over the bar, so
 * both must move together. Later nodes lie on top: box_click covers the panel's buttons when
 * shown, and box_tip comes after it to stay above. The tip hangs at 0.92 of its width, 432 of 470,
 * which is the middle of its tail, so the tail points at the help button at x 592.
 */
export const scenes: Scenes = {
  'activity/ZhuTiHuoDong_LB': panel(
    timeLeft('lab_remain_time'),
    note({ text: '(每日0:00重置)', x: 400, width: 220, height: 48, align: 'right', valign: 'middle' }),
    list('activity/ZhuTiHuoDongT_LB', { name: 'list_czhl', longest: 6, y: 58, width: 624, height: 468, columns: 3, spaceX: 9, spaceY: 8 }),
    plate({ y: 540, width: 624, height: 276 }),
    cells('img_grid', 4, { name: 'box_award', x: 312, y: 566 }),
    buy('bnt_start', 'lb_cost', { x: 312, y: 744 }),
    picture(
      { name: 'img_sellout', skin: skin('stamp'), x: 312, y: 744, ...middle, width: 200, height: 76, angle: -6, visible: false },
      ink({ text: '已售罄', width: 200, height: 70, ...centred, fontSize: 34, color: color.green }),
    ),
  ),

  'activity/ZhuTiHuoDongT_LB': {
    size: [202, 230],
    nodes: [
      box(
        { name: 'box_all', x: 101, y: 115, ...middle, width: 202, height: 230 },
        picture({ name: 'img_bg', skin: 'ui/huodong/tu_di3_1.png', width: 202, height: 230 }),
        picture({ name: 'img_icon_0', skin: 'ui/icon/item_801.png', x: 101, y: 80, ...middle, width: 112, height: 112 }),
        picture(
          { skin: skin('tag_red'), x: 6, y: 8, width: 80, height: 40 },
          ink({ name: 'lab_sale', longest: '八折', width: 80, height: 36, ...centred, fontSize: type.small, color: color.white }),
        ),
        ink({ name: 'lb_name', longest: '进修礼包', y: 140, width: 202, height: 40, ...centred, fontSize: 26 }),
        richInk({ name: 'lab_num', longest: '限购：3/3', y: 180, width: 202, height: 36, ...centred, fontSize: type.small }),
      ),
    ],
  },

  'activity/ZhuTiHuoDong_FL': panel(
    timeLeft('lab_remain_time'),
    box(
      { y: 58, width: PANEL.width, height: PANEL.height - 58 },
      list('activity/ZhuTiHuoDongT_FL', { name: 'list_czhl', longest: 7, width: PANEL.width, height: PANEL.height - 58, columns: 1, spaceY: 8, elastic: 100 }),
    ),
  ),

  'activity/ZhuTiHuoDongT_FL': {
    size: [624, 146],
    nodes: [
      row({ width: 624, height: 146 }),
      ink({ name: 'lab_award', longest: '十连星探券', x: 22, y: 8, width: 330, height: 40, valign: 'middle' }),
      cells('view_item', 4, { name: 'box_need', x: 22, y: 54, anchorX: 0, scale: 0.78 }),
      picture({ skin: 'ui/emoji/right-arrow.png', x: 374, y: 73, ...middle, width: 36, height: 36 }),
      cell({ name: 'img_reward', x: 406, y: 31, width: 84 }),
      press('兑 换', { name: 'btn_dh', kind: 'green', x: 560, y: 73, width: 108, height: 72, labelSize: 28 }),
      press('获 取', { name: 'btn_hq', kind: 'blue', x: 560, y: 73, width: 108, height: 72, labelSize: 28, visible: false }),
    ],
  },

  'activity/ZhuTiHuoDong_TG': panel(
    timeLeft('lab_remain_time'),
    picture({ name: 'img_kuang', skin: skin('glow_gold'), x: 64, y: 114, ...middle, width: 190, height: 190, noInput: true }),
    ...upTo(5).map((place) => cell({ name: `img_item${place}`, ...grid(place, { x: 16, y: 66, columns: 5, stepX: 124 }) })),
    picture({ name: 'img_arrow', skin: skin('bubble_tail'), x: 64, y: 184, ...middle, width: 40, height: 28, angle: 180, noInput: true }),
    row(
      { y: 196, width: 624, height: 230 },
      cell({ name: 'img_cur_item', x: 28, y: 30, scaleX: 1.7, scaleY: 1.7 }),
      box(
        { name: 'box_detail', x: 222, y: 24, width: 246, height: 84 },
        picture({ name: 'img_detail_bg', skin: skin('inset'), width: 246, height: 84 }),
        ...upTo(3).map((place) => cell({ name: `img_detail_${place}`, x: 16 + 75 * place, y: 11, width: 58 })),
      ),
      note({ text: '原价：', x: 222, y: 122, width: 80, height: 40, valign: 'middle' }),
      ink({ name: 'lab_price0', longest: '1470', color: color.deep, x: 300, y: 122, width: 110, height: 40, valign: 'middle', fontSize: type.body }),
      picture({ name: 'img_line', skin: skin('line'), x: 296, y: 140, width: 84, noInput: true }),
      ink({ name: 'lab_now', text: '现价：', x: 222, y: 164, width: 90, height: 50, valign: 'middle' }),
      golden({ name: 'lab_price1', longest: '1470', x: 306, y: 160, width: 180, height: 56, valign: 'middle', fontSize: 44 }),
    ),
    bar({ name: 'bar', x: 32, y: 520, width: 560, height: 22, value: 0.4 }),
    box(
      { x: 32, y: 520, width: 560, height: 22, noInput: true },
      ...upTo(5).map(tier),
      box(
        { name: 'img_pro', x: 200, y: -26, anchorX: 0.5, anchorY: 1, width: 160, height: 62, noInput: true },
        picture({ skin: skin('bubble'), width: 160, height: 52 }),
        picture({ skin: skin('bubble_tail'), x: 62, y: 45, width: 36, height: 24 }),
        ink({ name: 'lab_pro', longest: '还差1200人', width: 160, height: 50, ...centred, fontSize: type.small }),
      ),
    ),
    richInk({ name: 'lab_fx', longest: '当前可返现：1470', x: 0, y: 644, width: 564, height: 44, ...centred, fontSize: type.note }),
    button({ name: 'img_tip', skin: skin('help'), x: 592, y: 666, ...middle, width: 52, height: 52 }),
    buy('btn_buy', 'lab_spend', { x: 312, y: 752 }),
    box({ name: 'box_click', x: -48, y: -400, width: 720, height: 1700, visible: false }),
    box(
      { name: 'box_tip', x: 592, y: 634, width: 470, height: 76, anchorX: 0.92, anchorY: 1, noInput: true, visible: false },
      picture({ skin: skin('bubble'), width: 470, height: 66 }),
      picture({ skin: skin('bubble_tail'), x: 414, y: 58, width: 36, height: 26 }),
      ink({ name: 'lab_tip', text: '返现金额在活动结束后以邮件下发。', width: 470, height: 62, ...centred, fontSize: type.note }),
    ),
  ),

  'activity/ZhuTiHuoDongT_TG': {
    size: [52, 52],
    nodes: [picture({ name: 'img_back', skin: 'ui/huodong/tu_di8_1.png', x: 26, y: 26, ...middle, width: 52, height: 52 })],
    animations: {
      ani1: {
        loop: true,
        tracks: {
          img_back: { scaleX: [[0, 1], [15, 1.2, 'sineInOut'], [30, 1, 'sineInOut']], scaleY: [[0, 1], [15, 1.2, 'sineInOut'], [30, 1, 'sineInOut']] },
        },
      },
    },
  },
};
