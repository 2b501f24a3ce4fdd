import { box, canopy, cell, foot, footTabs, ground, picture, skin, upTo, type Scenes } from '../kit';
import { cards } from './cards';
import { sign } from './sign';
import { tasks } from './tasks';
import { wheel } from './wheel';

// The activity room: tasks, sign-in, the wheel, free film cards.

export const scenes: Scenes = {
  'activity/HuoDongShi': {
    nodes: [
      ground('people'),
      tasks,
      sign,
      wheel,
      cards,
      canopy('活动室'),
      foot(...footTabs('huodongshi', 4, 146, [])),
      box({ name: 'box_catch', edge: 'fill', width: 720, height: 1280, visible: false }),
      box(
        { name: 'box_bxTips', edge: 'top', x: 0, y: 402, anchorX: 0.5, width: 235, height: 110, visible: false },
        picture({ name: 'img_bxTips', skin: skin('bubble'), x: 117, anchorX: 0.5, width: 250, height: 106 }),
        ...upTo(3).map((place) => cell({ name: `img_bxGrid${place}`, x: 9 + place * 75, y: 17, width: 68 })),
      ),
    ],
    animations: { zi: { loop: true, length: 60, tracks: { lb_cardTip: { alpha: [[0, 1], [30, 0.5], [60, 1]] } } } },
  },
};
