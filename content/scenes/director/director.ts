import { box, bubble, canopy, foot, footTabs, ground, note, purse, type, type Scenes } from '../kit';
import { experience } from './experience';
import { showcase } from './showcase';
import { skills } from './skills';
import { works } from './works';

// The director's home, in four tabs.

export const scenes: Scenes = {
  DaoYan1: {
    nodes: [
      ground('study'),
      experience,
      skills,
      works,
      showcase,
      canopy(
        '导演档案',
        purse({
          name: 'box_money', icon: 'ui/icon/item_16.png', iconName: 'img_money_0', value: 'txt_dollar', plus: 'btn_addConsumables', x: 14, y: 98, width: 214,
        }),
        purse({
          name: 'box_diamond', icon: 'ui/icon/item_1.png', iconName: 'img_diamond', value: 'txt_diamond', plus: 'btn_diamond', x: 492, y: 98, width: 214,
        }),
        box(
          { name: 'box_tip', x: 72, y: 156, width: 420, height: 130, noInput: true, visible: false },
          bubble(
            { width: 420, height: 130 },
            note({
              name: 'txt_tip', longest: '灵感：修养时翻书要用的灵感 可在商店、拍摄、任务获得噢', x: 20, y: 8, width: 380, height: 108, valign: 'middle', wordWrap: 'even',
              fontSize: type.small,
            }),
          ),
        ),
      ),
      foot(...footTabs('daoyan', 4, 146, [['img_red_0', 0], ['img_red_1', 1], ['img_red_2', 2], ['img_red_3', 3]])),
    ],
    animations: {
      yl_chenggong: {
        tracks: {
          txt_yl_done: {
            visible: [[0, true], [34, false, 'step']], scaleX: [[0, 0.4], [8, 1, 'backOut']], scaleY: [[0, 0.4], [8, 1, 'backOut']],
            alpha: [[0, 1], [26, 1], [34, 0]],
          },
        },
      },
    },
  },
};
