/*
 * Lays out three scenes in which two sides face each other, and lets them share a single entrance
 * animation. That animation finds its targets by the names _mine, _other and _versus, so each
 * scene has to carry all three. Its last x keys, 0 and 360, are also the resting places of the two
 * halves, and a half placed elsewhere would end up away from its layout. Heights are free to
 * differ, since no track touches y. Names inside the halves are built from the prefixes my and t.
 */
import {
  box, bright, button, canopy, cells, centred, closeButton, color, figure, ground, heading, ink, marquee, middle, panel, picture, pill, popAt, purse, ribbon,
  richInk, skin, type Animation, type SceneNode, type Scenes,
} from '../kit';
import { contestant } from './marketKit';

// Before a fight: who stands against whom, for what, and what it costs.

/** The two halves meet, and between them it slams. */
const meeting: Animation = {
  length: 15,
  tracks: {
    _mine: { x: [[0, -360], [9, 0, 'quadIn']] },
    _other: { x: [[0, 720], [9, 360, 'quadIn']] },
    _versus: {
      visible: [[0, false], [8, true]],
      scaleX: [[8, 3], [12, 1, 'quadIn'], [13, 1.12], [15, 1]],
      scaleY: [[8, 3], [12, 1, 'quadIn'], [13, 1.12], [15, 1]],
    },
  },
};

/**
 * The given y is the centre of the button, counted inside whatever holds it: start(350) sits in a
 * panel that begins at 830 and so lands at 1180 on the screen, while start(1000) is placed
 * directly in its scene. The words, icon and price use the button's own 500 units, at 40 to 270,
 * 310 to 376 and 384 to 464, so a wider text runs into the icon. The name btn_start is also a
 * track name in the last scene's animation and has to match there.
 */
const start = (y: number): SceneNode =>
  button(
    { name: 'btn_start', skin: skin('button_gold'), x: 360, y, ...middle, width: 500, height: 112 },
    ink({ text: '开始挑战', x: 40, width: 230, height: 102, ...centred, fontSize: 44, color: color.brown }),
    picture({ skin: 'ui/icon/item_50.png', x: 310, y: 18, width: 66, height: 66 }),
    bright({ name: 'lab_cost', longest: '10', x: 384, width: 80, height: 102, valign: 'middle', fontSize: 40 }),
  );

/**
 * In the second scene the index of the side picks everything that differs: my is 0, which counts
 * as false, and gives _mine at x 0 with the red disc, while t is 1 and gives _other at x 360 with
 * the blue one. Swapping the two entries would therefore swap places and colours as well. The last
 * scene adds a track for btn_start to the shared entrance. It has to spread meeting.tracks again,
 * because a new tracks object replaces the old one whole, and the three shared tracks would be
 * lost.
 */
export const scenes: Scenes = {
  ShiChangBu2_HX: {
    nodes: [
      ground('versus'),
      box(
        { name: '_mine', y: 330, width: 360, height: 400 },
        ...contestant('my', true),
        purse({ icon: 'ui/icon/item_2.png', value: 'lab_my_money', x: 75, y: 300, width: 210 }),
      ),
      box(
        { name: '_other', x: 360, y: 330, width: 360, height: 400 },
        ...contestant('t', true),
        purse({ icon: 'ui/icon/item_2.png', iconName: 'img_t_money', value: 'lab_t_money', x: 75, y: 300, width: 210 }),
      ),
      picture({ name: '_versus', skin: 'ui/shichangbu/versus.png', x: 360, y: 440, ...middle }),
      marquee({ x: 200, y: 130, width: 320, height: 118 }, picture({ name: 'img_title', skin: 'ui/shichangbu/bt_hx.png', x: 160, y: 58, ...middle })),
      pill({ x: 300, y: 258, width: 120 }, bright({ name: 'lab_num', longest: '4/4', width: 120, height: 44, ...centred, color: color.gold })),
      canopy(
        '',
        button({ name: 'btn_close', skin: skin('back'), x: 58, y: 52, ...middle }),
        purse({ icon: 'ui/icon/item_50.png', value: 'lab_ticket', x: 262, y: 8, width: 200 }),
        purse({ name: 'box_diamond', icon: 'ui/icon/item_1.png', value: 'lab_diamond', plus: 'img_diamond_add', x: 478, y: 8, width: 228 }),
      ),
      panel(
        { edge: 'bottom', y: 830, width: 720, height: 470 },
        richInk({ name: 'lab_score', longest: '明星总评分:9999.9万/9999.9万', x: 40, y: 24, width: 540, height: 50, ...centred, fontSize: 30 }),
        picture({ name: 'img_nandu', skin: 'ui/shichangbu/tu_haosun1.png', x: 590, y: 28 }),
        heading({ text: '晋级奖励', x: 80, y: 88 }),
        cells('img_reward_', 4, { name: 'box_reward', x: 360, y: 146 }),
        start(350),
      ),
    ],
    animations: { ani1: meeting },
  },

  /** Both sides face each other for a moment. */
  ShiChangBu2_GCDH: {
    nodes: [
      ground('versus'),
      ...(['my', 't'] as const).map((side, place) =>
        box(
          { name: place ? '_other' : '_mine', x: 360 * place, y: 180, width: 360, height: 1000 },
          ...contestant(side, true),
          bright({ name: `lab_${side}_score`, longest: '明星总评分:9999.9万', x: 10, y: 286, width: 340, height: 48, ...centred }),
          picture({ skin: `ui/shichangbu/disc_${place ? 'blue' : 'red'}.png`, x: 10, y: 850 }),
          figure({ name: `img_${side}_star`, x: 180, y: 900, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
        ),
      ),
      picture({ name: '_versus', skin: 'ui/shichangbu/versus.png', x: 360, y: 600, ...middle }),
      pill({ x: 270, y: 112, width: 180 }, bright({ name: 'lab_num', longest: '第4/4波', width: 180, height: 44, ...centred, color: color.gold })),
    ],
    animations: { ani1: meeting },
  },

  ShiChangBu2_ZJS: {
    nodes: [
      panel({ x: 20, y: 200, width: 680, height: 900 }),
      ribbon('总决赛', { x: 150, y: 158 }),
      closeButton({ x: 674, y: 208, visible: false }),
      box(
        { name: '_mine', y: 276, width: 360, height: 330 },
        ...contestant('my', false, { size: 170, letters: ink }),
        ink({ name: 'lab_my_score', longest: '明星总评分:9999.9万', x: 30, y: 254, width: 310, height: 44, ...centred, fontSize: 26 }),
      ),
      box(
        { name: '_other', x: 360, y: 276, width: 360, height: 330 },
        ...contestant('t', false, { size: 170, letters: ink }),
        ink({ name: 'lab_t_score', longest: '明星总评分:9999.9万', x: 20, y: 254, width: 310, height: 44, ...centred, fontSize: 26 }),
      ),
      picture({ name: '_versus', skin: 'ui/shichangbu/versus.png', x: 360, y: 360, ...middle, width: 176, height: 128 }),
      picture({ skin: skin('inset'), x: 50, y: 590, width: 620, height: 130 }),
      richInk({
        name: 'lab_desc', longest: '赢下总决赛，红灯笼酒楼来赞助：每天一桌好菜，明星们都有力气！', x: 80, y: 600, width: 560, height: 110, ...centred, wordWrap: 'even', leading: 8,
        color: color.brown,
      }),
      heading({ text: '夺冠奖励', x: 80, y: 746 }),
      cells('img_reward_', 6, { name: 'box_reward', x: 360, y: 806, scale: 0.9 }),
      start(1000),
    ],
    animations: { ani1: { ...meeting, tracks: { ...meeting.tracks, btn_start: popAt(7) } } },
  },
};
