import { bright, centred, foot, footTabs, marquee, picture, purse, type Scenes } from '../kit';
import { gallery, galleryMoves } from './gallery';
import { ranking } from './ranking';

// The arcade: the shooting gallery in two kinds of rounds, and who shoots best.

export const scenes: Scenes = {
  YouXiZhongXin: {
    nodes: [
      picture({ name: 'image_BG1', skin: 'ui/youxizhongxin/tu_di3.jpg', y: -160, width: 720, height: 1600 }),
      picture({ name: 'image_BG2', longest: 'ui/youxizhongxin/tu_di4.jpg', x: 720, y: -160, width: 720, height: 1600 }),
      gallery,
      ranking,
      marquee(
        { name: 'box_title', edge: 'top', x: 110, y: 14, width: 360, height: 96 },
        bright({ text: '游戏中心', width: 360, height: 92, ...centred, fontSize: 44 }),
      ),
      purse({ name: 'box_Diamond', edge: 'top', icon: 'ui/icon/item_1.png', value: 'label_Diamond', plus: 'img_Diamond', x: 500, y: 12, width: 206 }),
      foot(...footTabs('youxizhongxin', 3, 194, [['image_Red0', 0], ['image_Red1', 1], ['image_Red2', 2]])),
    ],
    animations: galleryMoves,
  },
};
