/*
 * Lays out the page of the activity room on which film cards are handed out, together with the two
 * small scenes it repeats three times: a machine and a mark on the line of the day. The page
 * itself is a hidden box that the room's scene places beside its other pages. Machine, mark and
 * entry of MARKS belong together by the same index, 0 to 2. The layout gives only the starting
 * state; names are what animations and other code can find the nodes by.
 */
import {
  bar, box, bright, button, centred, color, golden, ink, inner, middle, panel, picture, pill, press, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';

// Three machines that print film cards, each at its hour.

/** Where the windows open on the line of the day. */
const MARKS = [0.06, 0.46, 0.84];

/**
 * The marks sit on the bar by arithmetic: 60 + 600 × 0.06 = 96 for the first, then 336 and 564, so
 * a bar moved or resized needs the same change there. Their anchor of 0.8 puts the dot, at y 80 of
 * 100, on 862, the middle of the bar. btn_card, btn_late and lb_cardTip share one spot and only
 * the first starts visible, so showing another means hiding it. The room's animation "zi" finds
 * lb_cardTip by its name.
 */
export const cards: SceneNode = box(
  { name: 'box_card', width: 720, height: 1280, clickThrough: true, visible: false },
  golden({ text: '拍摄券免费领', y: 120, width: 720, height: 110, ...centred, fontSize: 76 }),
  ...upTo(3).map((window) => inner('component/HuoDongShi_JQ', { name: `view_machine${window}`, x: 28 + 238 * window, y: 286, scaleX: 0.86, scaleY: 0.86 })),
  panel({ x: 20, y: 680, width: 680, height: 440 }),
  ink({ text: '领取时间', y: 700, width: 720, height: 46, ...centred, fontSize: 30 }),
  bar({ name: 'pro_time', x: 60, y: 850, width: 600, height: 24, value: 0.5 }),
  ...upTo(3).map((window) => inner(
    'component/HuoDongShi_SJ',
    { name: `view_time${window}`, x: 60 + 600 * MARKS[window], y: 862, anchorX: 0.5, anchorY: 0.8 },
  )),
  press('领 取', { name: 'btn_card', kind: 'green', x: 360, y: 980, width: 340, height: 96 }),
  button(
    { name: 'btn_late', skin: skin('button_gold'), x: 360, y: 980, ...middle, width: 340, height: 96, visible: false },
    ink({ text: '补 领', x: 24, width: 140, height: 88, ...centred, fontSize: 36, color: color.brown }),
    picture({ skin: 'ui/icon/item_1.png', x: 180, y: 20, width: 50, height: 50 }),
    bright({ name: 'lb_late', longest: '30', x: 234, width: 90, height: 88, valign: 'middle', fontSize: 30 }),
  ),
  ink({ name: 'lb_cardTip', longest: '今日拍摄券已发放完毕', y: 950, width: 720, height: 60, ...centred, fontSize: 32, color: color.brown, visible: false }),
  ink({ text: '每天21:00换新一批拍摄券', y: 1056, width: 720, height: 40, ...centred, fontSize: type.note, color: color.inkSoft }),
);

/**
 * The keys have to match the names given to inner above, and each track has to match a node's name
 * in its own scene. img_bg is anchored at its lower edge, so while "yinshua" squeezes and
 * stretches it, the machine's foot stays at y 340. "ka" lifts the card from 210 to 196 and back;
 * the 210 repeats the node's own y and has to move with it. In the mark, img_open and img_wait
 * have the same place and size, so what is seen depends on which one is hidden.
 */
export const scenes: Scenes = {
  'component/HuoDongShi_JQ': {
    size: [220, 410],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/huodongshi/tu_jiqi_0.png', x: 110, y: 340, anchorX: 0.5, anchorY: 1 }),
      picture({ name: 'img_card', skin: 'ui/icon/item_4.png', x: 110, y: 210, ...middle, width: 110, height: 110, noInput: true, visible: false }),
      picture(
        { name: 'img_got', skin: skin('stamp'), x: 110, y: 210, ...middle, width: 150, height: 58, angle: -6, visible: false },
        ink({ text: '已领取', width: 150, height: 54, ...centred, fontSize: 26, color: color.green }),
      ),
      // Its hour, and a lamp that is lit while it has a card.
      pill({ x: 18, y: 352, width: 184, height: 56 }),
      picture({ name: '_light', skin: skin('glow_gold'), x: 50, y: 380, ...middle, width: 90, height: 90, alpha: 0, noInput: true }),
      picture({ name: 'img_lamp', skin: skin('round_violet'), x: 50, y: 380, ...middle, width: 36, height: 36, noInput: true }),
      bright({ name: 'lb_hour', longest: '09:00', x: 76, y: 352, width: 116, height: 54, ...centred, fontSize: 32 }),
    ],
    animations: {
      yinshua: {
        loop: true, length: 16, tracks: { img_bg: { scaleY: [[0, 1], [4, 0.97], [8, 1.02], [16, 1]], scaleX: [[0, 1], [4, 1.02], [8, 0.99], [16, 1]] } },
      },
      ka: {
        loop: true,
        length: 40,
        tracks: {
          img_card: { y: [[0, 210], [20, 196, 'sineInOut'], [40, 210, 'sineInOut']] },
          _light: { alpha: [[0, 0], [1, 0.5], [20, 1, 'sineInOut'], [40, 0.5, 'sineInOut']] },
        },
      },
    },
  },
  'component/HuoDongShi_SJ': {
    size: [100, 100],
    nodes: [
      picture({ name: 'img_open', skin: skin('round_green'), x: 50, y: 80, ...middle, width: 44, height: 44 }),
      picture({ name: 'img_wait', skin: skin('round_blue'), x: 50, y: 80, ...middle, width: 44, height: 44 }),
      ink({ name: 'lb_time', longest: '已超时', y: 10, width: 100, height: 40, ...centred, fontSize: type.note, color: color.brown }),
    ],
    animations: { ani1: { loop: true, length: 30, tracks: { img_open: { scaleX: [[0, 1], [15, 1.25], [30, 1]], scaleY: [[0, 1], [15, 1.25], [30, 1]] } } } },
  },
};
