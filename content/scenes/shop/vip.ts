import {
  bar, box, bright, canopy, cells, centred, color, digits, figure, foot, ground, ink, inner, list, middle, panel, picture, plate, press, richInk, skin, type,
  type Scenes,
} from '../kit';

// Diamonds for sale, and what each VIP level gives.

export const scenes: Scenes = {
  VIP: {
    nodes: [
      ground('shop'),
      box(
        { y: 90, width: 720, height: 350, clickThrough: true },
        picture({ skin: skin('spot'), x: 396, y: -140, width: 340, height: 520, alpha: 0.5, noInput: true }),
        figure({ name: 'img_star', x: 574, y: 346, anchorX: 0.5, anchorY: 1, width: 240, height: 310 }),
        plate({ x: 14, y: 10, width: 430, height: 190 }),
        picture({ skin: 'ui/emoji/crown_120.png', x: 30, y: 14, width: 88, height: 88 }),
        bright({ text: 'VIP', x: 126, y: 24, width: 76, height: 66, valign: 'middle', fontSize: 38, color: color.gold }),
        digits({ name: 'clip_vip', skin: 'ui/tongyong/clip_vip2.png', longest: '15', x: 200, y: 40, value: '1', space: -5, scaleX: 1.15, scaleY: 1.15 }),
        bar({ name: 'pro_exp', x: 28, y: 116, width: 400, height: 30, value: 0.4 }),
        richInk({
          name: 'lab_desc', longest: '再充&nbsp;128800&nbsp;钻石可升至VIP&nbsp;15&nbsp;', x: 28, y: 154, width: 440, height: 40, fontSize: type.note,
          color: color.white, stroke: 4, strokeColor: color.deep, valign: 'middle',
        }),
        box(
          { name: 'box_tips', x: 432, y: 274, anchorX: 1, anchorY: 0.5, width: 404, height: 112 },
          picture({ skin: skin('bubble'), width: 404, height: 112 }),
          // It points at who speaks.
          picture({ skin: skin('bubble_tail'), x: 414, y: 54, ...middle, angle: -90 }),
          ink({
            name: 'lb_tips', longest: '每种礼包第一次购买，钻石翻倍！', x: 22, y: 8, width: 360, height: 94, ...centred, fontSize: type.note,
            wordWrap: 'even', leading: 4,
          }),
        ),
      ),
      box(
        { name: 'box_charge', y: 446, width: 720, height: 704 },
        panel({ x: 12, width: 696, height: 704 }),
        list('component/VIP_T2', { name: 'list_charge', longest: 6, x: 26, y: 18, width: 668, height: 674, columns: 3, spaceX: 10, spaceY: 10 }),
      ),
      box(
        { y: 446, width: 720, height: 704, clipped: true, clickThrough: true },
        box(
          { name: 'panel_tq', x: 68, width: 584, height: 704, visible: false },
          inner('component/VIP_TQ', { name: 'view_tq_0', x: -175, y: 352, ...middle, scaleX: 0.95, scaleY: 0.95, alpha: 0.8 }),
          inner('component/VIP_TQ', { name: 'view_tq_2', x: 759, y: 352, ...middle, scaleX: 0.95, scaleY: 0.95, alpha: 0.8 }),
          inner('component/VIP_TQ', { name: 'view_tq_1', x: 292, y: 352, ...middle }),
        ),
      ),
      canopy('', picture({ name: 'img_title', skin: 'ui/vip/tu_chongzhi.png', x: 360, y: 34, ...middle })),
      foot(
        press('充值钻石', { name: 'btn_charge', kind: 'green', x: 430, y: 58, width: 320, visible: false }),
        press('VIP特权', { name: 'btn_viptq', x: 430, y: 58, width: 320 }),
      ),
    ],
  },

  'component/VIP_T2': {
    size: [216, 332],
    nodes: [
      picture({ skin: skin('row'), width: 216, height: 332, solid: true }),
      picture({ name: 'img_icon', skin: 'ui/vip/tu_zs1.png', x: 108, y: 114, ...middle }),
      ink({ name: 'lab_stone', longest: 'X12960', y: 208, width: 216, height: 46, ...centred, fontSize: type.head }),
      picture(
        { skin: skin('button_gold'), x: 18, y: 258, width: 180, height: 60 },
        picture({ name: 'img_cost', skin: 'ui/vip/tu_qian1.png', x: 90, y: 27, ...middle }),
      ),
      box(
        { name: 'box_double', x: 4, y: 16, width: 136, height: 42, angle: -6 },
        picture({ skin: skin('tag_red'), width: 136, height: 42 }),
        ink({ name: 'lab_double', longest: '双倍返还', width: 136, height: 38, ...centred, fontSize: type.note, color: color.white }),
      ),
    ],
  },

  'component/VIP_T': {
    size: [400, 46],
    nodes: [
      picture({ skin: skin('star'), x: 4, y: 8, width: 30, height: 30 }),
      richInk({ name: 'lab_privilege', longest: '每日可购买美金<b>18</b>次', x: 46, width: 350, height: 46, valign: 'middle', fontSize: 26 }),
    ],
  },

  // A card with what one level gives.
  'component/VIP_TQ': {
    size: [446, 690],
    nodes: [
      panel({ width: 446, height: 690 }),
      picture(
        { skin: skin('ribbon'), x: 14, y: 14, width: 418, height: 76 },
        picture({ skin: 'ui/emoji/crown.png', x: 22, y: 10, width: 54, height: 54 }),
        bright({ name: 'lab_privilege_title', longest: 'VIP15 特权', x: 40, width: 360, height: 70, ...centred, fontSize: 36 }),
      ),
      box(
        { x: 24, y: 104, width: 400, height: 318 },
        list('component/VIP_T', { name: 'list_privilege', longest: 6, width: 400, height: 318, columns: 1, spaceY: 6, elastic: 100, bar: 'auto' }),
      ),
      box(
        { name: 'box_award', y: 1, width: 446, height: 690, clickThrough: true },
        picture({ skin: skin('inset'), x: 16, y: 430, width: 414, height: 152 }),
        ink({ text: '等级礼包', x: 16, y: 432, width: 414, height: 38, ...centred, fontSize: type.note }),
        richInk({ name: 'lb_title', longest: '(送整套我要大卖系列剧本)', x: 16, y: 547, width: 414, height: 36, ...centred, fontSize: type.small }),
        cells('img_item_', 5, { name: 'box_gift', x: 223, y: 472, scale: 0.68 }),
        press('领 取', { name: 'btn_get', kind: 'green', x: 223, y: 630, width: 240, height: 76 }),
        picture(
          { name: 'img_yilingqu', skin: skin('stamp'), x: 223, y: 630, ...middle, width: 200, height: 68, angle: -6, visible: false },
          ink({ text: '已领取', width: 200, height: 64, ...centred, fontSize: 32, color: color.green }),
        ),
      ),
    ],
  },
};
