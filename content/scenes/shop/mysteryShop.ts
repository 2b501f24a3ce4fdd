import {
  box, bright, button, canopy, cell, centred, checkBox, color, figure, foot, ground, ink, list, middle, picture, pips, purse, richInk, row, skin, type,
  type Scenes,
} from '../kit';

// The mystery shop. The shop of the groups sells in the same cells.

export const scenes: Scenes = {
  ShenMiShangDian: {
    nodes: [
      ground('aloft'),
      figure({ name: 'image_avacom', x: 112, y: 476, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      box(
        { y: 90, width: 720, height: 260, clickThrough: true },
        box(
          { name: 'box_tip', x: 210, y: 150, anchorX: 0, anchorY: 0.5, width: 300, height: 108 },
          picture({ skin: skin('bubble'), width: 300, height: 108 }),
          ink({ text: '嘘……今晚的好货，\n都在这只篮子里！', width: 300, height: 102, ...centred, fontSize: type.note, leading: 6 }),
        ),
        button(
          { name: 'btn_refresh', skin: skin('button_green'), x: 618, y: 176, ...middle, width: 180, height: 96 },
          bright({ text: '换一批', y: 4, width: 180, height: 44, ...centred, fontSize: 28 }),
          picture({ name: 'img_zs', skin: 'ui/hud/item_zs.png', x: 42, y: 46, width: 38, height: 38 }),
          bright({ name: 'lb_free', longest: '免费刷新', y: 44, width: 180, height: 42, ...centred, fontSize: 26, visible: false }),
          bright({ name: 'lb_count', longest: '20', text: '20', x: 86, y: 44, width: 90, height: 42, valign: 'middle', fontSize: 26 }),
        ),
        checkBox(
          { name: 'btn_check', skin: skin('check'), states: 2, x: 556, y: 92, ...middle, visible: false },
          bright({ name: 'lb_fenxiang', longest: '观看免费', x: 52, height: 44, valign: 'middle', fontSize: type.small }),
        ),
      ),
      box(
        { name: 'box_Shop', x: 8, y: 350, width: 704, height: 800, clickThrough: true },
        picture({ name: 'img_di2', skin: skin('panel'), width: 704, height: 796, solid: true }),
        picture({ skin: 'ui/tongyong/awning.png', x: -8, y: -26, noInput: true }),
        box(
          { name: 'img_di1', x: 14, y: 92, width: 676, height: 690 },
          list('component/JiTuanT_SD', {
            name: 'lisy_item', longest: 9, width: 676, height: 690, columns: 3, spaceX: 8, spaceY: 8, elastic: 100, bar: 'auto',
            barSkin: 'ui/tongyong/vscrollbar_2.png',
          }),
        ),
      ),
      canopy('神秘商店'),
      foot(
        purse({ name: 'box_add0', icon: 'ui/hud/item_jb.png', value: 'txt_dollar', plus: 'img_add', x: 160, y: 34, width: 256 }),
        purse({ name: 'box_add1', icon: 'ui/hud/item_zs.png', value: 'txt_diamond', plus: 'img_add1', x: 436, y: 34, width: 256 }),
      ),
    ],
  },

  // A good, or a script with its poster. The price is the button.
  'component/JiTuanT_SD': {
    size: [218, 222],
    nodes: [
      box(
        { name: 'box_all', x: 109, y: 111, ...middle, width: 218, height: 222 },
        row({ width: 218, height: 222 }),
        box(
          { name: 'box_limit', width: 218, height: 130 },
          cell({ name: 'img_icon_limit', x: 14, y: 14 }),
          ink({
            name: 'lb_name_limit', longest: '六星签约书', x: 116, y: 44, width: 98, height: 80, fontSize: type.small, align: 'center', valign: 'middle',
            wordWrap: 'even', leading: -2,
          }),
        ),
        box(
          { name: 'box_no_limit', width: 218, height: 130, visible: false },
          picture({ name: 'img_quality', skin: 'ui/tongyong/tu_jb1.png', x: 16, y: 10, width: 78, height: 104 }),
          picture({ name: 'img_juben', skin: 'ui/icon/juben_1.jpg', x: 22, y: 16, width: 66, height: 92 }),
          pips({ name: 'start_', x: 158, y: 111, ...middle, step: 16, size: 20 }),
          ink({
            name: 'la_name', longest: '第九节车厢的灯光', x: 100, y: 46, width: 116, height: 52, fontSize: type.small, align: 'center', valign: 'middle',
            wordWrap: 'even', leading: -2,
          }),
        ),
        richInk({
          name: 'lb_limit', longest: '限购：9/10', x: 8, y: 124, width: 202, height: 32, fontSize: type.small, color: color.inkSoft, ...centred,
          visible: false,
        }),
        picture(
          { name: 'img_zk', skin: skin('tag_red'), x: 126, y: 7, width: 84, height: 34 },
          ink({ name: 'lb_zk', longest: '八折', width: 84, height: 31, ...centred, fontSize: type.small, color: color.white }),
        ),
        richInk({
          name: 'lab_old', longest: '原价 钻 1680', x: 8, y: 124, width: 202, height: 32, fontSize: type.small, color: color.inkSoft, ...centred,
        }),
        button(
          { name: 'box_cost', skin: skin('button_gold'), x: 109, y: 186, ...middle, width: 194, height: 56 },
          picture({ skin: skin('price'), x: 34, y: 7, width: 140, height: 38 }),
          picture({ name: 'img_cost', skin: 'ui/icon/item_1.png', x: 24, y: 4, width: 44, height: 44 }),
          ink({ name: 'txt_dollar', longest: '88888', x: 70, width: 98, height: 50, ...centred, fontSize: 26 }),
        ),
        picture(
          { name: 'img_none', skin: skin('stamp'), x: 62, y: 64, ...middle, width: 112, height: 50, angle: -10, visible: false },
          ink({ text: '售罄', width: 112, height: 46, ...centred, fontSize: 28, color: color.green }),
        ),
      ),
    ],
  },
};
