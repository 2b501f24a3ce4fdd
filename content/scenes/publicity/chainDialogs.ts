import {
  bar, beams, box, bright, button, cells, centred, checkBox, closeButton, color, heading, ink, inner, list, middle, panel, picture, pips, popAt, press, purse,
  ribbon, row, skin, turning, type, upTo, type Scenes,
} from '../kit';

// At the table with the owner of a cinema chain.

export const scenes: Scenes = {
  PublicityBuy: {
    nodes: [
      panel({ x: 30, y: 250, width: 660, height: 790 }),
      ribbon('收购谈判', { x: 150, y: 208 }),
      closeButton({ x: 680, y: 258 }),
      purse({ name: 'box_diamond', icon: 'ui/icon/item_1.png', value: 'lab_diamond', x: 250, y: 318, width: 220 }),
      picture({ skin: 'ui/emoji/handshake_120.png', x: 300, y: 384, width: 120, height: 120 }),
      ...upTo(5).map((place) => inner('component/PublicityBuyStar', { name: `view_star_${place}`, x: 58 + 124 * place, y: 520, scaleX: 0.95, scaleY: 0.95 })),
      heading({ text: '成功率', x: 80, y: 660 }),
      bar({ name: 'pro_rate', x: 84, y: 716, width: 552, height: 44, value: 0.6 }),
      ink({ name: 'lab_rate', longest: '成功率99.99%', x: 84, y: 716, width: 552, height: 42, ...centred, color: color.brown }),
      ink({ name: 'lab_times', longest: '谈判次数: 5/5', x: 84, y: 782, width: 552, height: 44, ...centred }),
      press('一键上阵', { name: 'btn_onekey', kind: 'blue', x: 200, y: 920, width: 270, height: 100 }),
      button(
        { name: 'btn_talk', skin: skin('button_gold'), x: 508, y: 920, ...middle, width: 300, height: 100 },
        ink({ text: '谈 判', x: 14, width: 134, height: 92, ...centred, fontSize: 36, color: color.brown }),
        picture({ skin: 'ui/icon/item_1.png', x: 150, y: 20, width: 52, height: 52 }),
        bright({ name: 'lab_cost', longest: '免 费', x: 206, width: 90, height: 92, valign: 'middle' }),
      ),
    ],
  },

  'component/PublicityBuyStar': {
    size: [114, 114],
    nodes: [
      picture({ skin: skin('cell'), width: 114, height: 114 }),
      box(
        { name: '_head', x: 57, y: 57, ...middle, width: 114, height: 114, clickThrough: true },
        picture({ name: 'img_icon', skin: 'ui/icon/star_1.png', x: 7, y: 7, width: 100, height: 100 }),
        picture({ name: 'img_quality', skin: 'ui/tongyong/pzk_3.png', width: 114, height: 114 }),
      ),
      button({ name: 'btn_add', width: 114, height: 114 }, picture({ name: 'img_add', skin: skin('plus'), x: 57, y: 57, ...middle, width: 60, height: 60 })),
    ],
    animations: { ani1: { length: 9, tracks: { _head: { scaleX: [[0, 0.3], [9, 1, 'backOut']], scaleY: [[0, 0.3], [9, 1, 'backOut']] } } } },
  },

  PublicitySelStar: {
    nodes: [
      panel({ x: 30, y: 130, width: 660, height: 1010 }),
      ribbon('选择谈判明星', { x: 130, y: 88, width: 460 }),
      closeButton({ x: 680, y: 138 }),
      ink({ name: 'lab_tag', longest: '契合标签:日韩、成熟型、偶像派', x: 50, y: 188, width: 620, height: 44, ...centred }),
      box(
        { x: 50, y: 244, width: 620, height: 706 },
        list('component/XuanChuanBuT_PQMX', { name: 'list_star', longest: 5, width: 620, height: 706, columns: 1, spaceY: 8, elastic: 100 }),
      ),
      ink({ name: 'lab_rate', longest: '成功率：99.99%', x: 60, y: 962, width: 600, height: 44, ...centred, fontSize: 30, color: color.brown }),
      press('确 定', { name: 'btn_sure', x: 360, y: 1070, width: 320 }),
    ],
  },

  'component/XuanChuanBuT_PQMX': {
    size: [620, 134],
    nodes: [
      row({ name: 'img_bg', width: 620, height: 134 }),
      picture({ name: 'img_icon', skin: 'ui/icon/star_1.png', x: 18, y: 14, width: 104, height: 104 }),
      ink({ name: 'lab_name', longest: 'Lv.188 奥古斯特·雷', x: 140, y: 16, width: 330, height: 46, valign: 'middle' }),
      pips({ name: 'img_star_', x: 140, y: 72, step: 30, size: 32 }),
      ink({
        name: 'lab_fit', longest: '完美契合', x: 400, y: 70, width: 130, height: 38, align: 'right', valign: 'middle', fontSize: type.note, color: color.green,
      }),
      checkBox({ name: 'check_sel', skin: skin('check'), states: 2, x: 572, y: 66, ...middle }),
      picture({ name: 'img_mask', skin: skin('row'), width: 620, height: 134, alpha: 0.65, visible: false }),
    ],
  },

  PublicityBuySucc: {
    nodes: [
      box(
        { name: 'box_joy', width: 720, height: 1280, noInput: true },
        beams(360, 290, 1000),
        picture({ name: '_glow', skin: skin('glow_gold'), x: 360, y: 290, ...middle, width: 460, height: 460 }),
        picture({ name: 'img_chain', skin: 'ui/icon/yuanxian_1.png', x: 360, y: 260, ...middle, width: 336, height: 320 }),
      ),
      panel({ x: 70, y: 440, width: 580, height: 390 }),
      picture(
        { name: 'img_title', skin: 'ui/tongyong/kuang7.png', x: 360, y: 440, ...middle, width: 460, height: 110 },
        bright({ name: 'lab_title', longest: '谈判成功', width: 460, height: 106, ...centred, fontSize: 46 }),
      ),
      ink({ name: 'lab_desc', longest: '恭喜你，完成院线旋转木马影城的投资', x: 140, y: 520, width: 440, height: 110, ...centred, wordWrap: 'even', leading: 8, fontSize: 30 }),
      cells('img_reward_', 5, { name: 'box_reward', x: 360, y: 670, scale: 0.86 }),
      closeButton({ x: 640, y: 448 }),
    ],
    animations: { turn: turning, enter: { tracks: { img_chain: popAt(4, 10), _glow: popAt(0, 12) } } },
  },
};
