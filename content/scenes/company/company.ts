import { bright, canopy, foot, footTabs, ground, purse, type Scenes } from '../kit';
import { buildings } from './buildings';
import { council } from './council';
import { market } from './market';
import { stock } from './stock';

// The company, in four tabs.

export const scenes: Scenes = {
  QiYe: {
    nodes: [
      ground('company'),
      buildings,
      stock,
      market,
      council,
      canopy(
        '',
        bright({ text: '企业', x: 28, y: 8, width: 140, height: 52, valign: 'middle', fontSize: 40 }),
        purse({ name: 'box_dollar', icon: 'ui/icon/item_2.png', value: 'lab_dollar', plus: 'btn_dollar', x: 232, y: 8, width: 232 }),
        purse({ name: 'box_diamond', icon: 'ui/icon/item_1.png', value: 'lab_diamond', plus: 'btn_diamond', x: 478, y: 8, width: 228 }),
      ),
      foot(...footTabs('qiye', 4, 146, [['image_red0', 0], ['image_red1', 1], ['image_red3', 3]])),
    ],
    animations: {
      ani_bell: { loop: true, tracks: { btn_bell: { angle: [[0, 0], [6, -16], [14, 14], [21, -11], [28, 8], [34, -4], [40, 0], [75, 0]] } } },
      ani_award: { loop: true, tracks: { box_scale_award: { angle: [[0, 0], [6, -8], [12, 8], [18, -6], [24, 6], [30, 0], [60, 0]] } } },
    },
  },
};
