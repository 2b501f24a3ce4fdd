import {
  box, bright, button, centred, checkBox, closeButton, color, digits, ink, middle, panel, picture, ribbon, skin, vipTag, type Scenes,
} from '../kit';

// Sells packs of things, or more attempts at something.

export const scenes: Scenes = {
  ShiChangBu_HDWJ: {
    nodes: [
      panel({ x: 80, y: 360, width: 560, height: 530 }),
      ribbon('购 买', { x: 150, y: 318 }),
      closeButton({ x: 630, y: 368 }),
      picture({ skin: skin('inset'), x: 130, y: 440, width: 460, height: 180 }),
      box(
        { name: 'box_goods', x: 130, y: 440, width: 460, height: 180 },
        picture({ name: 'img_icon', skin: 'ui/icon/item_50.png', x: 230, y: 90, ...middle, width: 130, height: 130 }),
        bright({ name: 'lb_num', longest: 'X9999', x: 240, y: 116, width: 140, height: 46, valign: 'middle', fontSize: 32 }),
      ),
      box(
        { name: 'box_tour', x: 130, y: 440, width: 460, height: 180, visible: false },
        picture({ skin: 'ui/tongyong/tu_xunyan.png', x: 60, y: 30, width: 120, height: 120 }),
        ink({ name: 'lab_tour', longest: '投资次数', text: '争夺次数', x: 200, y: 38, width: 230, height: 48, valign: 'middle', fontSize: 32 }),
        ink({ name: 'lab_tour_num', longest: 'X10', x: 200, y: 92, width: 230, height: 50, valign: 'middle', fontSize: 36, color: color.brown }),
      ),
      box(
        { name: 'box_limit', x: 280, y: 640, width: 240, height: 56 },
        vipTag({ x: -70, y: 6 }),
        digits({ name: 'font_vip', skin: 'ui/tongyong/clip_vip2.png', longest: '15', x: -3, y: 8, value: '1', space: -5 }),
        ink({ name: 'lab_limit', longest: '限购：12/12', x: 56, width: 190, height: 52, valign: 'middle' }),
      ),
      checkBox({ name: 'btn_check', skin: skin('check'), states: 2, x: 152, y: 788, ...middle, visible: false }),
      button(
        { name: 'btn_buy', skin: skin('button_gold'), x: 360, y: 788, ...middle, width: 320, height: 96 },
        ink({ text: '购 买', x: 24, width: 140, height: 88, ...centred, fontSize: 36, color: color.brown }),
        picture({ skin: 'ui/icon/item_1.png', x: 168, y: 18, width: 52, height: 52 }),
        bright({ name: 'lb_cost', longest: '9999', x: 224, width: 90, height: 88, valign: 'middle', fontSize: 30 }),
      ),
      button(
        { name: 'btn_fenxiang', skin: skin('button_green'), x: 360, y: 788, ...middle, width: 320, height: 96, visible: false },
        bright({ name: 'lb_fenxaing', longest: '免费领取', width: 320, height: 88, ...centred, fontSize: 36 }),
      ),
    ],
  },
};
