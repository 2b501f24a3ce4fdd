import {
  bar, box, bright, button, cell, centred, closeButton, ink, list, middle, note, panel, picture, playerHead, press, ribbon, richInk, row, sheet, skin,
  type, type Scenes,
} from '../kit';

// Pages of contracts that members give each other.

export const scenes: Scenes = {
  JiTuan_HTHZ: {
    nodes: [
      sheet(
        panel({ name: 'img_sheet', x: 16, y: 180, width: 688, height: 940 }),
        ribbon('合同互赠', { x: 150, y: 138 }),
        closeButton({ x: 678, y: 192 }),
        button({ name: 'btn_help', skin: skin('help'), x: 62, y: 240, ...middle, width: 56, height: 56 }),
        note({ text: '缺谁的合同？大家一起凑！', x: 100, y: 226, width: 520, height: 40, ...centred }),
        box(
          { x: 28, y: 278, width: 664, height: 704 },
          list('component/JiTuanT_HTHZ', { name: 'list_help', longest: 5, width: 664, height: 704, columns: 1, spaceY: 4, elastic: 100 }),
        ),
        box(
          { name: 'box_no_list', x: 60, y: 300, width: 600, height: 220, noInput: true, visible: false },
          picture({ skin: 'ui/emoji/handshake_120.png', x: 300, y: 60, ...middle }),
          note({ text: '现在没有人缺合同，你来开个头吧~', y: 140, width: 600, height: 50, ...centred, fontSize: type.body }),
        ),
        press('我要求赠', { name: 'btn_request', x: 360, y: 1046, width: 300 }),
        // The sheet may stand lower than it is drawn; this covers the screen all the same.
        box({ name: 'img_mask', y: -640, width: 720, height: 2240, visible: false }),
        box(
          { name: 'box_help', x: 60, y: 268, width: 600, height: 230, noInput: true, visible: false },
          picture({ skin: skin('bubble'), width: 600, height: 230 }),
          note({
            text: '每天可以向集团求赠一位明星的合同，品质越高，需要的页数越少。\n帮别人一页合同，你会得到集团股份；每天21:00重新开始。', x: 30, y: 16, width: 540, height: 190, valign: 'middle',
            wordWrap: 'even', leading: 8, fontSize: type.body,
          }),
        ),
      ),
    ],
  },

  'component/JiTuanT_HTHZ': {
    size: [664, 138],
    nodes: [
      row({ x: 4, width: 656, height: 130 }),
      picture({ name: 'box_my', skin: skin('row_gold'), x: 4, width: 656, height: 130, visible: false }),
      playerHead({ name: 'img_head', x: 18, y: 12, size: 84 }),
      picture(
        { skin: skin('tag_violet'), x: 60, y: 102, ...middle, width: 92, height: 34, noInput: true },
        bright({ name: 'lab_lv', longest: 'Lv.120', width: 92, height: 31, ...centred, fontSize: type.small }),
      ),
      ink({ name: 'lab_name', longest: '喊卡太早了呀', x: 118, y: 12, width: 220, height: 40, valign: 'middle' }),
      bar({ name: 'pro_num', x: 118, y: 62, width: 196, value: 0.5 }),
      note({ name: 'lab_num', longest: '进度：2/4', x: 118, y: 88, width: 196, height: 34, valign: 'middle', fontSize: type.small }),
      cell({ name: 'img_item', x: 350, y: 16 }),
      press('赠 送', { name: 'btn_give', kind: 'green', x: 560, y: 64, width: 160, height: 70 }),
      press('捐赠名单', { name: 'btn_giver', kind: 'blue', x: 560, y: 64, width: 176, height: 70, visible: false }),
      picture(
        { name: 'img_sent', skin: skin('stamp'), x: 560, y: 64, ...middle, angle: -8, width: 146, height: 58, noInput: true, visible: false },
        ink({ text: '已赠送', width: 146, height: 54, ...centred, color: '#38a05a' }),
      ),
      note({ name: 'lab_less', text: '你还没有\n这份合同', x: 470, y: 20, width: 180, height: 88, ...centred, leading: 4, visible: false }),
    ],
  },

  JiTuan_QZ: {
    nodes: [
      panel({ x: 24, y: 240, width: 672, height: 820 }),
      ribbon('选择求赠的合同', { x: 130, y: 198, width: 460 }),
      closeButton({ x: 670, y: 252 }),
      picture({ skin: skin('inset'), x: 44, y: 304, width: 632, height: 540 }),
      box(
        { x: 47, y: 316, width: 626, height: 516 },
        list('component/BeiBao_T', { name: 'list_star', longest: 20, width: 626, height: 516, columns: 5, spaceX: 6, spaceY: 14, elastic: 100 }),
      ),
      richInk({ name: 'lab_desc', longest: '求赠奥古斯特·雷合同X4', x: 60, y: 862, width: 600, height: 50, ...centred }),
      press('求 赠', { name: 'btn_request', x: 360, y: 980, width: 300 }),
    ],
  },

  JiTuan_JZXQ: {
    nodes: [
      sheet(
        panel({ name: 'img_sheet', x: 60, y: 260, width: 600, height: 760 }),
        ribbon('捐赠名单', { x: 150, y: 218 }),
        closeButton({ x: 648, y: 272 }),
        cell({ name: 'img_item', x: 110, y: 336 }),
        ink({ name: 'lab_name', longest: '奥古斯特·雷合同', x: 230, y: 330, width: 390, height: 44, valign: 'middle' }),
        bar({ name: 'pro_num', x: 230, y: 390, width: 300, height: 30, value: 0.5 }),
        note({ name: 'lab_num', longest: '2/4', x: 544, y: 382, width: 80, height: 44, valign: 'middle' }),
        box(
          { name: 'box_givers', x: 80, y: 464, width: 560, height: 530 },
          list('component/JiTuanT_JZXQ', { name: 'list_giver', longest: 4, width: 560, height: 530, columns: 1, spaceY: 4 }),
        ),
      ),
    ],
  },

  'component/JiTuanT_JZXQ': {
    size: [560, 128],
    nodes: [
      row({ x: 2, width: 556, height: 120 }),
      box(
        { name: 'box_giver', width: 560, height: 120 },
        playerHead({ name: 'img_head', x: 20, y: 14, size: 90 }),
        ink({ name: 'lab_name', longest: '喊卡太早了呀', x: 134, y: 16, width: 380, height: 44, valign: 'middle' }),
        note({ name: 'lab_lv', longest: 'Lv.120', x: 134, y: 62, width: 200, height: 40, valign: 'middle' }),
      ),
      note({ name: 'lab_open', text: '等待下一位好心人…', width: 560, height: 116, ...centred, visible: false }),
    ],
  },
};
