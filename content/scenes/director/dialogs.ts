import {
  amount, boasting, box, bright, celebration, centred, closeAnywhere, closeButton, color, digits, ink, list, middle, note, panel, picture, press, ribbon,
  richInk, skin, type, upTo, type Scenes,
} from '../kit';

// Grades, skills and inspiration.

export const scenes: Scenes = {
  // A new grade, and what it adds.
  DaoYan_DYJJ: celebration(
    {
      title: '导演晋阶',
      emblem: {
        name: 'img_head', skin: 'ui/head/q_head_0.jpg', width: 130, height: 130,
        on: [picture({ name: 'img_frame', skin: 'ui/tongyong/tu_dyjj1.png', x: -8, y: -8, width: 146, height: 146 })],
      },
      words: { name: 'txt_grade', longest: '传奇导演 5阶' },
    },
    panel({ x: 50, y: 650, width: 620, height: 90 }, ink({ name: 'txt_word', longest: '从今天起，电影史要为你空出一页。', x: 16, width: 588, height: 84, ...centred })),
    panel(
      { x: 50, y: 756, width: 620, height: 350 },
      ...upTo(5).map((type) =>
        box(
          { name: `box_attr_${type}`, x: 30, y: 18 + type * 62, width: 560, height: 58 },
          picture({ skin: `ui/tongyong/item_${type}.png`, x: 20, width: 54, height: 54 }),
          ink({ name: `txt_old_${type}`, longest: '场面:99999', x: 92, width: 190, height: 54, valign: 'middle' }),
          picture({ skin: skin('arrow'), x: 318, y: 27, ...middle, width: 44, height: 44 }),
          ink({ name: `txt_new_${type}`, longest: '场面:99999', x: 362, width: 196, height: 54, valign: 'middle', color: color.green }),
        ),
      ),
    ),
    boasting({ y: 1146, height: 64 }),
  ),

  DaoYan_JNTS: celebration(
    {
      title: { name: 'txt_title', longest: '获得新技能' }, emblem: { name: 'img_icon', skin: 'ui/icon/daoyan_1.png', width: 150, height: 150 },
      words: { name: 'txt_name', longest: '小宇宙爆发 Lv.5' },
    },
    panel(
      { x: 60, y: 660, width: 600, height: 150 },
      picture({ name: 'img_up', skin: skin('up_green'), x: 50, y: 74, ...middle, width: 50, height: 50 }),
      richInk({ name: 'txt_desc', longest: '拍摄时触发一次超级大爆发', x: 84, width: 440, height: 144, ...centred, fontSize: 30, wordWrap: 'even' }),
    ),
  ),

  // All skills, a row for each kind.
  DaoYan_JNXQ: {
    nodes: [
      panel({ x: 30, y: 170, width: 660, height: 940 }),
      ribbon('导演技能', { x: 150, y: 128 }),
      closeButton({ x: 680, y: 178 }),
      box(
        { x: 50, y: 232, width: 620, height: 850 },
        list('component/DaoYanT_JNXQ', { name: 'list_skill', longest: 6, width: 620, height: 850, columns: 1, spaceY: 8, elastic: 100 }),
      ),
    ],
  },
  'component/DaoYanT_JNXQ': {
    size: [620, 156],
    nodes: [
      picture({ skin: skin('row'), width: 620, height: 152 }),
      picture({ name: 'img_frame', skin: 'ui/tongyong/pzk_2.png', x: 22, y: 22, width: 108, height: 108 }),
      picture({ name: 'img_icon', skin: 'ui/icon/daoyan_1.png', x: 30, y: 30, width: 92, height: 92 }),
      ink({ name: 'txt_name', longest: '小宇宙爆发 Lv.5', x: 150, y: 14, width: 260, height: 44, valign: 'middle' }),
      richInk({ name: 'txt_desc', longest: '拍摄时导演属性提高75%', x: 150, y: 60, width: 440, height: 40, valign: 'middle', fontSize: type.note }),
      box(
        { name: 'box_times', x: 150, y: 102, visible: false, width: 300, height: 36 },
        note({ text: '今日可用', width: 110, height: 34, valign: 'middle' }),
        ink({ name: 'txt_times', longest: '5/5', x: 112, width: 100, height: 34, valign: 'middle', fontSize: type.note }),
      ),
      picture(
        { name: 'img_isBeiDong', skin: skin('tag_blue'), x: 430, y: 16, width: 164 },
        bright({ text: '拍摄时使用', width: 164, height: 34, ...centred, fontSize: type.small }),
      ),
      picture({ name: 'img_cover', skin: skin('dark'), x: 18, y: 18, width: 116, height: 116, alpha: 0.7 }),
      picture({ name: 'img_lock', skin: skin('lock'), x: 76, y: 76, ...middle }),
      richInk({ name: 'txt_lock', longest: '新锐导演二阶可学习', x: 150, y: 102, width: 440, height: 38, valign: 'middle', fontSize: type.small, color: color.inkSoft }),
    ],
  },

  // Inspiration for diamonds.
  DaoYan_LGPF: {
    nodes: closeAnywhere(
      '点击空白处关闭',
      panel({ x: 10, y: 330, width: 700, height: 640 }),
      ribbon('灵感批发', { x: 150, y: 288 }),
      amount('ui/icon/item_14.png', { name: 'txt_book', longest: '9999.9万', x: 70, y: 386, width: 220 }),
      amount('ui/icon/item_1.png', { name: 'txt_diamond', longest: '9999.9万', x: 440, y: 386, width: 220 }),
      box(
        { x: 22, y: 446, width: 676, height: 330 },
        list('component/DaoYanT_LGPF', { name: 'list_sell', longest: 3, width: 676, height: 330, rows: 1, elastic: 100 }),
      ),
      box(
        { name: 'box_buy', x: 160, y: 790, width: 400, height: 150 },
        press('购 买', { name: 'btn_buy', x: 200, y: 92, width: 320 }),
        amount('ui/icon/item_1.png', { name: 'txt_price', longest: '9999', x: 140, width: 160 }),
      ),
      box(
        { name: 'box_vip', x: 60, y: 790, width: 600, height: 150, visible: false },
        richInk({ name: 'txt_vip', longest: '还需充值 99999 钻石 可提升至 VIP 15', width: 600, height: 42, ...centred }),
        press('提升VIP', { name: 'btn_vip', kind: 'green', x: 300, y: 96, width: 320 }),
      ),
      note({ name: 'txt_over', text: '今天的灵感都被你包圆啦，晚上9点补货~', x: 60, y: 850, width: 600, height: 42, ...centred, visible: false }),
    ),
  },
  'component/DaoYanT_LGPF': {
    size: [233, 330],
    nodes: [
      picture({ name: 'img_row', skin: skin('row'), x: 8, y: 6, width: 217, height: 310 }),
      picture({ name: 'img_sel', skin: skin('row_gold'), x: 8, y: 6, width: 217, height: 310, visible: false }),
      digits({ name: 'clip_vip', skin: 'ui/tongyong/clip_vip2.png', longest: '15', value: '1', x: 114, y: 22, space: -5 }),
      picture(
        { skin: skin('tag_gold'), x: 30, y: 22, width: 76 },
        ink({ text: 'VIP', width: 76, height: 34, ...centred, fontSize: type.small, color: color.brown }),
      ),
      picture({ name: 'img_icon', skin: 'ui/icon/item_14.png', x: 116, y: 120, ...middle, width: 110, height: 110 }),
      ink({ name: 'txt_name', longest: '灵感', x: 8, y: 178, width: 217, height: 40, ...centred }),
      ink({ name: 'txt_num', longest: '400', x: 8, y: 216, width: 217, height: 42, ...centred, fontSize: 34, color: color.brown }),
      note({ name: 'txt_limit', longest: '限购次数：5/5', x: 8, y: 262, width: 217, height: 38, ...centred, fontSize: type.small }),
      box(
        { name: 'box_zhe', x: 152, y: 66, width: 70, height: 36, visible: false },
        picture({ skin: skin('tag_red'), width: 70 }),
        bright({ name: 'txt_zhe', longest: '9折', width: 70, height: 34, ...centred, fontSize: type.small }),
      ),
      picture({ name: 'img_gray', skin: skin('dark'), x: 8, y: 6, width: 217, height: 310, alpha: 0.55, noInput: true, visible: false }),
      picture(
        { name: 'img_sell', skin: skin('stamp'), x: 116, y: 150, ...middle, width: 160, angle: -8, noInput: true, visible: false },
        ink({ text: '已售完', width: 160, height: 54, ...centred, fontSize: 30, color: color.green }),
      ),
    ],
  },
};
