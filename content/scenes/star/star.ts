import { box, canopy, foot, footTabs, ground, ink, middle, note, picture, purse, skin, type, upTo, type Scenes } from '../kit';
import { advancement } from './advancement';
import { known } from './known';
import { likability } from './likability';
import { stagePlace } from './starKit';
import { training } from './training';

// One star, in three tabs.

export const scenes: Scenes = {
  MingXing_XX: {
    nodes: [
      ground('stage'),
      // The star stays when the player turns to another tab.
      stagePlace('image_ava'),
      known,
      training,
      advancement,
      likability,
      canopy('明星档案'),
      box(
        { name: 'box_base_top', edge: 'top', y: 98, width: 720, height: 50, clickThrough: true },
        purse({ name: 'box_money', icon: 'ui/icon/item_2.png', value: 'txt_money', plus: 'btn_dollar', x: 14, width: 214 }),
        purse({ name: 'box_gold', icon: 'ui/icon/item_1.png', value: 'txt_gold', plus: 'btn_gold', x: 492, width: 214 }),
      ),
      foot(...footTabs('mingxingxinxi', 4, 146, [['image_0', 1], ['image_1', 2], ['image_2', 3]])),
    ],
  },

  // The place among the stages that comes next.
  'component/MingXingT_XX_xy1': {
    size: [66, 66],
    nodes: [
      picture({ skin: 'ui/mingxingxinxi/tu_jieji6_1.png', width: 56, height: 56 }),
      picture({ name: '_glow', skin: skin('glow_gold'), x: 28, y: 28, ...middle, width: 96, height: 96, blendMode: 'add', noInput: true }),
      picture({ name: '_star', skin: skin('star'), x: 28, y: 28, ...middle }),
    ],
    animations: {
      ani1: {
        loop: true,
        tracks: {
          _glow: { alpha: [[0, 0.3], [20, 0.9, 'sineInOut'], [40, 0.3, 'sineInOut']] },
          _star: { scaleX: [[0, 0.8], [20, 1.1, 'sineInOut'], [40, 0.8, 'sineInOut']], scaleY: [[0, 0.8], [20, 1.1, 'sineInOut'], [40, 0.8, 'sineInOut']] },
        },
      },
    },
  },

  // People who work well together. Code darkens those who are not signed.
  'component/MingXingT_XX3': {
    size: [640, 137],
    nodes: [
      ...upTo(3).map((index) =>
        box(
          { name: `box_${index}`, x: 64 + index * 102, y: 66, ...middle, width: 88, height: 88 },
          picture({ skin: skin('frame_3'), width: 88, height: 88 }),
          picture({ name: `image_head${index}`, skin: 'ui/icon/star_1.png', x: 6, y: 6, width: 76, height: 76 }),
          picture({ name: `image_black${index}`, skin: skin('veil'), x: 5, y: 5, width: 78, height: 78, noInput: true, visible: false }),
          picture({ name: `btn_add${index}`, skin: 'ui/tongyong/tu_+.png', x: 44, y: 44, ...middle, noInput: true, visible: false }),
        ),
      ),
      ink({ name: 'txt_name', longest: '好看是一种才华', x: 328, y: 14, width: 296, height: 36, valign: 'middle' }),
      note({
        name: 'txt_desc', longest: '奥古斯特·雷、萨米尔·金、罗莎琳德·杜同台出演，气场+15%', x: 328, y: 52, width: 300, height: 80, fontSize: type.small, leading: 2, wordWrap: 'even',
      }),
      picture({ name: 'image_back', skin: skin('line'), x: 20, y: 133, width: 600 }),
    ],
  },
};
