import {
  box, button, centred, checkBox, closeButton, color, ink, list, middle, note, panel, picture, pips, press, ribbon, skin, type, type Scenes,
} from '../kit';

// A voucher for any of the greatest stars.

export const scenes: Scenes = {
  T_DH: {
    nodes: [
      panel(
        { x: 20, y: 170, width: 680, height: 960 },
        note({ text: '想请哪位大明星？已拥有的会换成合同', y: 52, width: 680, height: 40, ...centred }),
        box(
          { x: 25, y: 104, width: 640, height: 726 },
          list('component/T_DH', { name: 'list', longest: 8, width: 640, height: 726, columns: 1, spaceY: 8, elastic: 100 }),
        ),
        press('兑 换', { name: 'btn_sure', x: 340, y: 892, width: 360, height: 92 }),
      ),
      ribbon('六星签约书', { x: 150, y: 128 }),
      closeButton({ x: 680, y: 182 }),
    ],
  },

  'component/T_DH': {
    size: [630, 136],
    nodes: [
      picture({ skin: skin('row'), width: 630, height: 136 }),
      picture({ skin: skin('frame_6'), x: 18, y: 14, width: 106, height: 106 }),
      picture({ name: 'image_head', skin: 'ui/icon/star_6.png', x: 25, y: 21, width: 92, height: 92 }),
      ink({ name: 'txt_name', longest: '奥古斯特·雷', x: 144, y: 20, width: 220, height: 46, valign: 'middle', fontSize: 30 }),
      pips({ x: 144, y: 76, step: 26, size: 28 }),
      ink({ name: 'txt_have', longest: '已拥有', x: 320, y: 70, width: 110, height: 40, ...centred, fontSize: type.note, color: '#38a05a' }),
      // Who can't be meant pales, but the buttons stay as they are.
      picture({ name: 'box_have', skin: skin('row_done'), width: 630, height: 136, alpha: 0.55, noInput: true, visible: false }),
      button(
        { name: 'btn_tips', skin: skin('round_blue'), x: 474, y: 68, ...middle, width: 64, height: 64 },
        ink({ text: '?', width: 64, height: 58, ...centred, fontSize: 36, color: color.white }),
      ),
      checkBox({ name: 'btn_sure', skin: skin('check'), states: 2, x: 566, y: 68, ...middle, scaleX: 1.3, scaleY: 1.3 }),
    ],
  },
};
