/*
 * Puts together the screen for a star's car and the window that announces a purchase or an
 * upgrade. Three of the tabs come ready-made from their own modules and are set in as nodes, while
 * the tab with bundles of materials is built here from three copies of one component. Background
 * first, tabs next, canopy and foot last: this order keeps the title and the tab bar above
 * whatever tab is open. The footer is told of four tabs but gets red marks for 0, 1 and 2, so the
 * last has none. The remaining components are rows and cards addressed by their string keys.
 */
import {
  beams, box, bright, canopy, cells, centred, closeAnywhere, color, foot, footTabs, golden, ground, ink, inner, middle, panel, picture, press, ribbon, skin,
  turning, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { car, shine, stageMarks } from './carKit';
import { dealership } from './dealership';
import { garage } from './garage';
import { modification } from './modification';

// The car of a star, in four tabs, and what they say when it has changed.

const bonus = (what: string, icon: string, value: string, y: number): SceneNode[] => [
  picture({ name: icon, skin: 'ui/tongyong/item_0.png', x: 54, y, width: 42, height: 42, noInput: true }),
  ink({ text: what, x: 106, y, width: 60, height: 40, valign: 'middle', fontSize: type.note }),
  ink({ name: value, longest: '+144', x: 164, y, width: 110, height: 40, valign: 'middle', fontSize: type.note, color: color.violet }),
];

/**
 * The bundles stand 330 apart: index 2 starts at 6 + 660 = 666 and ends at 978, inside the box of
 * 990, so a fourth would need scrolling. On the garage card the car of 256 at x 17 has its centre
 * at 17 + 128 = 145, half of 290 and the point where shine sits; in ZuoJia_SJCG the sum is 139 +
 * 11 + 180 = 330, half of 660. Change a car's width and its x has to follow. bonus returns three
 * nodes in a list and is therefore spread. The locks are children of image_Lock and image_Mask, so
 * hiding the parent removes them too.
 */
export const scenes: Scenes = {
  ZuoJia: {
    nodes: [
      ground('garage'),
      modification,
      dealership,
      garage,
      box(
        { name: 'box_BJ', y: 110, width: 720, height: 990, clickThrough: true, visible: false },
        ...upTo(3).map((index) => inner('component/ZuoJiaT_BJ2', { name: `view_goods${index}`, x: 46, y: 6 + index * 330 })),
      ),
      canopy('明星座驾'),
      foot(...footTabs('zuojia', 4, 146, [['image_Red0', 0], ['image_Red1', 1], ['image_Red2', 2]])),
    ],
  },

  'component/ZuoJiaT_4S': {
    size: [600, 46],
    nodes: [
      picture(
        { name: 'image_IndexBG', skin: 'ui/zuojia/tu_di1.png', x: 6, y: 4, width: 40, height: 38 },
        ink({ name: 'label_Index', longest: '25', width: 40, height: 36, ...centred, fontSize: type.small, color: color.white }),
      ),
      box(
        { x: 10, width: 590, height: 46 },
        picture({ name: 'image_Attr', skin: 'ui/icon/item_1017.png', x: 45, y: 6, width: 34, height: 34 }),
        ink({ name: 'label_Attr', longest: '明星技能效果+5%(5星至尊解锁)', x: 45, width: 520, height: 44, valign: 'middle', fontSize: type.note }),
      ),
    ],
  },

  'component/ZuoJiaT_CK': {
    size: [290, 410],
    nodes: [
      picture({ name: 'image_Ka', skin: 'ui/zuojia/tu_ka5.png', width: 290, height: 410 }),
      bright({ name: 'label_Name', longest: '冰淇淋餐车', y: 14, width: 290, height: 56, ...centred, fontSize: 32 }),
      shine(145, 220, 320),
      car('image_Show', 256, { x: 17, y: 136 }),
      picture({ skin: skin('tile'), x: 20, y: 288, width: 250, height: 104, noInput: true }),
      ...bonus('拥有', 'image_BuyIcon', 'label_BuyAttr', 294),
      ...bonus('使用', 'image_Attr', 'label_Attr', 342),
      picture(
        { name: 'image_Lock', skin: skin('pill'), x: 140, y: 80, width: 144, height: 44, noInput: true },
        picture({ skin: skin('lock'), x: 8, y: 4, width: 36, height: 36 }),
        bright({ text: '未拥有', x: 44, width: 94, height: 42, ...centred, fontSize: type.note }),
      ),
    ],
  },

  'component/ZuoJiaT_CK1': {
    size: [106, 106],
    nodes: [
      picture({ name: 'image_Quality', skin: 'ui/tongyong/pzk_5.png', x: 2, y: 2, width: 102, height: 102 }),
      picture({ name: 'image_Icon', skin: 'ui/zuojia_che/che_1_s.png', x: 9, y: 32, width: 88, height: 46 }),
      picture(
        { name: 'image_Mask', skin: skin('veil'), x: 8, y: 8, width: 90, height: 90, alpha: 0.6 },
        picture({ skin: skin('lock'), x: 54, y: 2, width: 34, height: 34 }),
      ),
    ],
  },

  // A bundle of materials, and what is in it.
  'component/ZuoJiaT_BJ2': {
    size: [628, 312],
    nodes: [
      panel({ width: 628, height: 312 }),
      picture({ skin: skin('glow_gold'), x: 112, y: 132, ...middle, width: 230, height: 230, noInput: true }),
      picture({ name: 'image_Goods', skin: 'ui/icon/item_10.png', x: 112, y: 132, ...middle, width: 180, height: 180 }),
      ink({ name: 'label_Title', longest: '豪华补给', x: 12, y: 230, width: 200, height: 50, ...centred, fontSize: type.head, color: color.brown }),
      picture(
        { skin: skin('inset'), x: 218, y: 36, width: 390, height: 134 },
        cells('image_Good', 4, { x: 195, y: 26, scale: 0.8 }),
      ),
      ink({ name: 'label_Vip', longest: '限购:18/18', x: 222, y: 196, width: 160, height: 76, ...centred, fontSize: type.note }),
      press('购 买', { name: 'btn_Open', x: 496, y: 234, width: 210 }),
    ],
  },

  ZuoJia_SJCG: {
    nodes: closeAnywhere(
      '点击空白处关闭',
      beams(360, 560, 1400),
      box(
        { x: 30, y: 330, width: 660, height: 560, clickThrough: true },
        panel({ width: 660, height: 560 }),
        ribbon('进阶成功', { name: 'lab_title', longest: '购买成功', x: 120, y: -42 }),
        shine(330, 230, 620),
        // Cars come in from the right; at x 11 they stand in the middle.
        box({ x: 139, y: 80, width: 420, height: 230, noInput: true }, car('image_Icon', 360, { x: 11, y: 10 })),
        stageMarks('box_Star', 'image_Star', 44, { x: 330, y: 326 }),
        golden({ name: 'label_Name', longest: '冰淇淋餐车传奇', y: 376, width: 660, height: 70, ...centred, fontSize: 44 }),
        ink({ name: 'lab_desc', longest: '使用后增加明星144的娱乐加成', y: 456, width: 660, height: 60, ...centred, color: color.green }),
      ),
    ),
    animations: { turn: turning },
  },
};
