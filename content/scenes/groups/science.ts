import {
  box, bubble, centred, closeButton, color, ink, list, middle, note, panel, picture, press, ribbon, richInk, row, skin, type, upTo, type Scenes,
} from '../kit';
import { host, shares } from './groupKit';

// Science: what a member has learned makes all their stars better.

export const scenes: Scenes = {
  JiTuan_HKJ: {
    nodes: [
      host(),
      bubble(
        { x: 214, y: 116, width: 470, height: 104 },
        ink({ name: 'lab_tip', longest: '学会黑科技，你的明星拍每部电影都更强~', x: 24, width: 422, height: 98, ...centred, wordWrap: 'even', leading: 6, fontSize: type.note }),
      ),
      panel({ x: 20, y: 284, width: 680, height: 900 }),
      ribbon('黑科技', { x: 230, y: 242, width: 300 }),
      closeButton({ x: 674, y: 296 }),
      shares({ x: 450, y: 344, width: 220 }),
      note({ text: '已学会的加成', x: 46, y: 346, width: 300, height: 44, valign: 'middle' }),
      picture(
        { skin: skin('inset'), x: 36, y: 404, width: 648, height: 76 },
        ...upTo(5).flatMap((type) => [
          picture({ name: `img_attr_${type}`, skin: `ui/tongyong/item_${type}.png`, x: 34 + type * 126, y: 37, ...middle }),
          ink({ name: `lab_attr_${type}`, longest: '+512', x: 60 + type * 126, width: 70, height: 72, valign: 'middle', fontSize: 24 }),
        ]),
      ),
      box(
        { x: 36, y: 492, width: 648, height: 676 },
        list('component/JiTuanT_HKJ', { name: 'list_skill', longest: 5, width: 648, height: 676, columns: 1, spaceY: 2 }),
      ),
    ],
  },

  'component/JiTuanT_HKJ': {
    size: [648, 133],
    nodes: [
      row({ x: 2, width: 644, height: 126 }),
      picture({ name: 'img_icon', skin: 'ui/icon/j_skill_1.png', x: 16, y: 16, width: 92, height: 92 }),
      ink({ name: 'lab_name', longest: 'LV.128  全息布景', x: 124, y: 12, width: 300, height: 40, valign: 'middle' }),
      richInk({
        name: 'lab_bonus', longest: '学习后出演明星   +512', x: 124, y: 54, width: 320, height: 34, valign: 'middle', fontSize: type.note, color: color.inkSoft,
      }),
      richInk({ name: 'lab_next', longest: '(下一级：+512)', x: 124, y: 86, width: 320, height: 32, valign: 'middle', fontSize: type.small, visible: false }),
      press('学 习', { name: 'btn_study', kind: 'green', x: 548, y: 46, width: 160, height: 64, visible: false }),
      press('提 升', { name: 'btn_up', x: 548, y: 46, width: 160, height: 64, visible: false }),
      ink({ name: 'lab_cost', longest: '股份x3060', x: 458, y: 82, width: 180, height: 36, ...centred, fontSize: type.small }),
      picture(
        { name: 'img_top', skin: skin('stamp'), x: 548, y: 62, ...middle, angle: -8, width: 130, height: 58, noInput: true, visible: false },
        ink({ text: '满 级', width: 130, height: 54, ...centred, color: '#38a05a' }),
      ),
      box(
        { name: 'box_lock', x: 448, y: 14, width: 190, height: 100, visible: false },
        picture({ skin: skin('lock'), x: 95, y: 30, ...middle }),
        note({ name: 'lab_lock', longest: '集团至+16级解锁', y: 58, width: 190, height: 34, ...centred, fontSize: type.small }),
      ),
    ],
  },
};
