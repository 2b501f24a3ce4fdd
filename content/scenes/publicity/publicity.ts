import { box, bright, canopy, foot, footTabs, ground, picture, purse, richInk, skin, type Scenes } from '../kit';
import { chainMoves, chains } from './chains';
import { gigs } from './gigs';
import { letterMoves, letters } from './letters';

// The publicity department, in three tabs.

export const scenes: Scenes = {
  XuanChuangBu: {
    nodes: [
      ground('publicity'),
      gigs,
      letters,
      chains,
      canopy(
        '',
        bright({ text: '宣传部', x: 24, y: 8, width: 170, height: 52, valign: 'middle', fontSize: 40 }),
        purse({ name: 'box_diamond', icon: 'ui/icon/item_1.png', value: 'lab_diamond', plus: 'btn_diamond_add', x: 214, y: 8, width: 232 }),
        purse({ name: 'box_dollar', icon: 'ui/icon/item_2.png', value: 'lab_dollar', plus: 'btn_dollar_add', x: 466, y: 8, width: 236, visible: false }),
        box(
          { name: 'box_invite', x: 466, y: 8, width: 236, height: 50 },
          picture({ skin: skin('pill'), x: 20, y: 2, width: 216 }),
          picture({ name: 'img_invite', skin: 'ui/icon/item_18.png', width: 50, height: 50 }),
          richInk({
            name: 'lab_invite', longest: '9999/15', x: 56, y: 1, width: 130, height: 46, fontSize: 26, color: '#ffffff', stroke: 4,
            strokeColor: '#2a1450',
            valign: 'middle',
          }),
          picture({ name: 'btn_invite_buy', skin: skin('plus'), x: 194, y: 7 }),
        ),
      ),
      foot(...footTabs('xuanchuanbu', 3, 194, [['img_rp_0', 0], ['img_rp_1', 1], ['img_rp_2', 2]])),
    ],
    animations: { ...letterMoves, ...chainMoves },
  },
};
