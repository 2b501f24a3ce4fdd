import {
  box, bright, button, cell, centred, checkBox, closeArea, closeButton, color, ink, input, middle, note, panel, picture, pill, presenter, press, purse, ribbon,
  skin, speech, type, upTo, type Scenes,
} from '../kit';

// Money and things: what they cost, how many, what they are for.

export const scenes: Scenes = {
  // What the player has of some money, where a page doesn't tell.
  'component/MoneyCounter': {
    size: [230, 50],
    nodes: [purse({ icon: 'ui/icon/item_1.png', iconName: 'img_icon', value: 'lab_value', width: 230 })],
  },

  // How good the player's stars are, while it changes. The arrows stand behind the number.
  'component/T_NL': {
    nodes: [
      box(
        { name: 'box_nl', x: 360, y: 360, ...middle, width: 340, height: 76, noInput: true },
        pill({ name: 'img_bg', width: 340, height: 76 }),
        picture({ name: '_star', skin: 'ui/emoji/glowing-star.png', x: 14, y: 14, width: 48, height: 48 }),
        bright({ name: 'txt_nl', longest: '88888888', x: 65, height: 74, valign: 'middle', fontSize: 40, color: color.gold }),
        picture({ name: 'mc_up', skin: skin('up_green'), x: 250, y: 38, anchorY: 0.5 }),
        picture({ name: 'mc_down', skin: skin('down_red'), x: 250, y: 38, anchorY: 0.5, visible: false }),
      ),
    ],
    animations: {
      chuxian: {
        tracks: {
          box_nl: { scaleX: [[0, 0.3], [8, 1, 'backOut']], scaleY: [[0, 0.3], [8, 1, 'backOut']], alpha: [[0, 0], [4, 1]] },
          _star: { angle: [[0, -30], [12, 0, 'backOut']] },
        },
      },
    },
  },

  T_MJGM: {
    nodes: [
      box(
        { name: 'box1', width: 720, height: 1280, clickThrough: true },
        ...presenter({}),
      ),
      speech(
        { name: 'box_lable', x: 200, y: 560, tail: 150 },
        box(
          { name: 'box_typer', x: 74, y: 24, width: 500, height: 170 },
          ink({ text: '手头有点紧？拿钻石换些美金吧！', x: -30, height: 64, valign: 'middle', fontSize: type.head }),
          // Code puts the icon behind these words, and the amount behind the icon.
          ink({ name: 'lb_txt', text: '这次可以换到', x: -30, y: 84, height: 64, valign: 'middle', fontSize: type.head }),
          picture({ name: 'img_dollar', skin: 'ui/hud/item_jb.png', x: 190, y: 84, width: 64, height: 64 }),
          ink({ name: 'lab_typer', longest: '8888.8万', x: 260, y: 84, height: 64, valign: 'middle', fontSize: type.title, color: color.green }),
        ),
        ink({
          name: 'lb_title', text: '今天的次数用完啦！\n提升VIP等级，每天能换更多美金。', x: 30, y: 24, width: 560, height: 170, ...centred, fontSize: 32, leading: 12, visible: false,
        }),
      ),
      press(
        '兑 换',
        { name: 'btn_sure', x: 530, y: 800, width: 290, height: 124, labelSize: 36, labelPadding: [0, 0, 52, 0] },
        picture({ skin: skin('price'), x: 45, y: 66, width: 200 }),
        picture({ skin: 'ui/hud/item_zs.png', x: 62, y: 68, width: 38, height: 38 }),
        ink({ name: 'txt_cost', longest: '8888', x: 104, y: 66, width: 126, height: 42, color: color.green, ...centred }),
      ),
      press(
        '免费获取',
        { name: 'btn_fenxiang', kind: 'green', x: 530, y: 800, width: 290, visible: false },
      ),
      checkBox(
        { name: 'btn_check', skin: skin('check'), states: 2, x: 410, y: 900, ...middle, visible: false },
        bright({ text: '免费', x: 52, height: 44, valign: 'middle', fontSize: type.note }),
      ),
      press('提升VIP', { name: 'btn_charge', x: 530, y: 800, width: 290, visible: false }),
      ink({
        name: 'lb_limit', longest: '今日限购:10/10', x: 530, y: 900, ...middle, width: 290, height: 40, ...centred, color: color.green, stroke: 6,
        strokeColor: color.white,
      }),
      closeButton({ x: 662, y: 312 }),
    ],
  },

  // Buys an item, or an amount of supplies.
  Tips_GM1: {
    nodes: [
      panel(
        { x: 60, y: 360, width: 600, height: 600 },
        picture({ skin: skin('tile'), x: 36, y: 72, width: 528, height: 170 }),
        cell({ x: 62, y: 96, width: 122 }),
        picture({ name: 'image_icon', skin: 'ui/icon/item_4.png', x: 123, y: 157, ...middle, width: 112, height: 112 }),
        ink({ name: 'txt_name', longest: '六星签约书', x: 206, y: 90, width: 340, fontSize: type.head }),
        note({ name: 'txt_desc', longest: '组成一部大电影的小小一格，集齐之后就能放映完整的故事。', x: 206, y: 138, width: 340, wordWrap: 'even', leading: 4 }),
        box(
          { name: 'box_num', x: 100, y: 276, width: 400, height: 88 },
          button({ name: 'btn_jianshao', skin: skin('minus'), x: 52, y: 44, ...middle, width: 64, height: 64 }),
          picture({ skin: skin('field'), x: 106, y: 6, width: 188, height: 76 }),
          input({
            name: 'txt_input', longest: '999', text: '1', x: 116, y: 10, width: 168, height: 68, fontSize: type.title, color: color.ink, align: 'center',
            valign: 'middle', restrict: '0-9', maxChars: 4,
          }),
          button({ name: 'btn_zengjia', skin: skin('plus'), x: 348, y: 44, ...middle, width: 64, height: 64 }),
        ),
        box(
          { name: 'box_limit', x: 100, y: 276, width: 400, height: 88, visible: false },
          ink({ name: 'lb_limit', longest: '限购：10/10', width: 400, height: 88, ...centred, fontSize: type.head }),
        ),
        box(
          { x: 150, y: 384, width: 300, height: 56 },
          note({ text: '总价', width: 64, height: 56, valign: 'middle', fontSize: type.body }),
          picture({ skin: 'ui/hud/item_zs.png', x: 72, y: 2, width: 52, height: 52 }),
          ink({ name: 'txt_total', longest: '99900', x: 134, height: 56, width: 160, valign: 'middle', fontSize: type.head, color: color.green }),
        ),
        press('购 买', { name: 'btn_buy', x: 300, y: 510, width: 300 }),
      ),
      ribbon('商 店', { x: 150, y: 318 }),
      closeButton({ x: 648, y: 374 }),
    ],
  },

  // What an item is for and where to get it, beside the item.
  T_WPXQ: {
    nodes: [
      closeArea(),
      box(
        { name: 'box_content', x: 200, y: 400, width: 368, height: 306 },
        picture({ name: 'img_bg', skin: skin('bubble'), y: -10, width: 368, height: 316 }),
        ink({ name: 'lb_desc', longest: '信箱里冒出来的惊喜，可能来自任何人，拆开看看就知道了。', x: 24, y: 8, width: 320, fontSize: type.note, wordWrap: 'even', leading: 4 }),
        picture({ name: 'img_line', skin: skin('line'), x: 20, y: 120, width: 328 }),
        ink({ name: 'lb_title', text: '获得途径', x: 24, y: 130, fontSize: type.note, color: color.brown }),
        ...upTo(4).map((line) =>
          box(
            { name: `box_line${line}`, x: 24, y: 168 + line * 32, width: 320, height: 32 },
            note({ name: `lb_line${line}`, longest: '·每日任务', width: 320 }),
          ),
        ),
      ),
    ],
  },

  // An item: code puts its grid in the place of the picture.
  'component/BeiBao_T': {
    size: [120, 112],
    nodes: [
      picture({ name: 'image_select', skin: skin('row_gold'), x: 1, y: -2, width: 118, height: 116, visible: false, noInput: true }),
      box(
        { name: 'box_content', x: 60, y: 56, ...middle, width: 96, height: 96 },
        cell({ name: 'grid' }),
      ),
    ],
  },

  'component/BeiBao_T1': {
    size: [120, 178],
    nodes: [
      cell({ name: 'img_bg', x: 12, y: 10 }),
      ink({ name: 'lab_name', longest: '奥古斯特·雷合同', y: 116, width: 120, height: 62, fontSize: type.small, align: 'center', wordWrap: 'even', leading: -2 }),
    ],
  },
};
