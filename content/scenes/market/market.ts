import { box, bright, canopy, foot, footTabs, ground, purse, type Scenes } from '../kit';
import { campaign } from './campaign';
import { duel } from './duel';
import { tour } from './tour';

// The hall of the market, in three tabs.

export const scenes: Scenes = {
  ShiChangBu2: {
    nodes: [
      ground('market'),
      campaign,
      duel,
      tour,
      canopy(
        '',
        box({ name: 'box_money0', x: 24, y: 8, width: 190, height: 52 }, bright({ text: '市场部', width: 190, height: 52, valign: 'middle', fontSize: 40 })),
        // The attempts take the place of the title while a tour is looked at.
        box(
          { name: 'box_money1', x: 24, y: 8, width: 196, height: 50, visible: false },
          purse({ icon: 'ui/tongyong/tu_xunyan.png', value: 'lb_goods1_1', plus: 'img_times_add', width: 196 }),
        ),
        purse({ name: 'box_wen', icon: 'ui/icon/item_50.png', value: 'lab_wj', plus: 'img_ticket_add', x: 232, y: 8, width: 230 }),
        purse({ name: 'box_diamon', icon: 'ui/icon/item_1.png', value: 'lab_diamon', plus: 'img_diamon_add', x: 478, y: 8, width: 228 }),
      ),
      foot(...footTabs('shichangbu', 3, 194, [['img_rp_xx', 0], ['img_rp_xh', 1]], 'tab_page')),
    ],
  },
};
