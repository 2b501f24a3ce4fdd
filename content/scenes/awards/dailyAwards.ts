/*
 * Describes the windows around a daily award as data, from the notice of the next one, through the
 * list of nominees and the call to the ceremony, to the winner and the player's own prize. The
 * helper award puts the same cup and title at the head of the notice, the nominee list and the
 * winner's window, so they change together. The helper nominee draws a person with their film for
 * two row components that differ in height alone. Both rows are 600 wide, the same as the two
 * scroll panels named panel_list. The last window is a stage of its own, with a wreath, a large
 * poster and falling papers.
 */
import {
  beams, box, bright, cell, centred, checkBox, closeAnywhere, closeButton, color, confetti, figure, ink, marquee, middle, note, panel, picture, pips,
  playerHead, popAt, press, ribbon, richInk, row, running, scrollPanel, skin, turning, type, wreath, type Place, type SceneNode, type Scenes,
} from '../kit';
import { bill, poster } from '../film/filmKit';

// The awards of a day: what comes, who is named, who has won.

/** The cup of an award, and its name. */
const award = (place: Place): SceneNode =>
  box(
    { width: 560, height: 130, ...place },
    picture({ name: 'img_title', skin: 'ui/pingjiang/tu_jiang1.png', x: 96, y: 62, ...middle }),
    marquee(
      { x: 170, y: 14, width: 370, height: 100 },
      ink({ name: 'txt_title', longest: '今日最佳影片', width: 370, height: 96, ...centred, fontSize: 38, color: '#c9234f' }),
    ),
  );

/**
 * One call supplies both halves of the effect in PingJiang_Tips2: the papers among the nodes and
 * the tracks of its animation fall. They have to come from the same value, or the movement would
 * not be tied to the papers shown. The papers are spread after the poster, the director and the
 * ribbon but before the reward panel and the claim button, so they fall in front of the picture
 * and behind what has to be read or pressed. The animation is marked auto, unlike enter, turn and
 * running beside it, which carry no such mark in this map.
 */
const falling = confetti(12);

/** Somebody with their film, in a list. */
const nominee = (high: number): SceneNode[] => [
  row({ x: 6, width: 588, height: high - 8 }),
  picture({ name: 'img_own', skin: skin('row_gold'), x: 6, width: 588, height: high - 8, visible: false }),
  playerHead({ name: 'img_head', x: 26, y: (high - 84) / 2, size: 76 }),
  ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 122, y: high / 2 - 42, width: 450, height: 40, valign: 'middle' }),
  note({ name: 'txt_name', longest: '银幕小夏小夏', x: 122, y: high / 2 - 4, width: 450, height: 34, valign: 'middle' }),
];

/**
 * The height given to nominee must equal the one in size. For 106 the plate is 98 high and the
 * head starts at (106 - 84) / 2 = 11, so its centre is 11 + 38 = 49, half the plate; for 96 the
 * plate is 88 and the centre 44. In PingJiang_XJBJ the winner's panel is placed by its middle, so
 * it spans 401 - 176 = 225 to 577 and clears the list at 596. In PingJiang_Tips2 the wreath grows
 * to a scale of 0.8, not 1, so after enter it stands smaller than it is laid out, and the film
 * follows from frame 8.
 */
export const scenes: Scenes = {
  PingJiang_XJYG: {
    nodes: closeAnywhere(
      '点击空白处关闭',
      beams(360, 520, 1000, 0.4),
      box(
        { name: 'box_content', width: 720, height: 1280, visible: false },
        panel(
          { x: 60, y: 380, width: 600, height: 360 },
          award({ x: 20, y: 60 }),
          note({ text: '提名名单即将公布', y: 210, width: 600, height: 40, ...centred, fontSize: 28 }),
          ink({ name: 'txt_time', longest: '距离开始 23时59分', y: 256, width: 600, height: 60, ...centred, fontSize: 38, color: color.brown }),
        ),
        ribbon('下一个大奖', { x: 150, y: 338 }),
      ),
    ),
    animations: { turn: turning },
  },

  PingJiang_XJTM: {
    nodes: [
      panel({ x: 40, y: 230, width: 640, height: 800 }),
      ribbon('提名名单', { x: 150, y: 188 }),
      award({ x: 80, y: 276 }),
      note({ name: 'txt_time', longest: '距离开始23时59分', x: 40, y: 410, width: 640, height: 40, ...centred, fontSize: 28 }),
      box({ x: 60, y: 460, width: 600, height: 550 }, scrollPanel({ name: 'panel_list', width: 600, height: 550, elastic: 100 })),
      closeButton({ x: 668, y: 240 }),
    ],
  },
  'component/PingJiangT_XJTM': { size: [600, 106], nodes: nominee(106) },
  'component/PingJiangT_XJBJ': { size: [600, 96], nodes: nominee(96) },

  PingJiang_Tips1: {
    nodes: [
      box(
        { name: 'box_content', width: 720, height: 1280, clickThrough: true, visible: false },
        panel(
          { x: 60, y: 360, width: 600, height: 520 },
          richInk({
            name: 'txt_desc', longest: '今日之星奖颁奖大会就要开始了，我们也出发吧', x: 50, y: 66, width: 500, height: 110, ...centred, fontSize: 32, leading: 10,
            wordWrap: 'even',
          }),
          picture({ skin: skin('inset'), x: 40, y: 196, width: 520, height: 160 }),
          playerHead({ name: 'img_head', x: 66, y: 216, size: 120 }),
          ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 206, y: 222, width: 340, height: 50, valign: 'middle' }),
          note({ name: 'txt_director', longest: '导演：银幕小夏小夏', x: 206, y: 274, width: 340, height: 50, valign: 'middle' }),
          press('前 往', { name: 'btn_sure', x: 300, y: 436, width: 320, height: 88 }),
        ),
        ribbon('颁奖大会', { x: 150, y: 318 }),
        closeButton({ x: 646, y: 372 }),
      ),
    ],
  },

  PingJiang_XJBJ: {
    nodes: [
      beams(360, 400, 1100, 0.5),
      award({ x: 80, y: 44 }),
      panel(
        { name: '_winner', x: 360, y: 401, ...middle, width: 640, height: 352 },
        ...bill({ x: 36, y: 58, width: 172 }),
        ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 232, y: 60, width: 380, height: 50, valign: 'middle', fontSize: 32 }),
        pips({ x: 234, y: 118, size: 36, step: 38 }),
        playerHead({ name: 'img_head', x: 232, y: 174, size: 120 }),
        note({ name: 'txt_director', longest: '导演：银幕小夏小夏', x: 366, y: 174, width: 250, height: 116, valign: 'middle', wordWrap: 'even' }),
      ),
      ribbon('获奖影片', { x: 190, y: 186, width: 340 }),
      box({ x: 60, y: 596, width: 600, height: 400 }, scrollPanel({ name: 'panel_list', width: 600, height: 400, elastic: 100 })),
      box(
        { name: 'box_reward', x: 288, y: 1000, width: 150, height: 56 },
        picture({ skin: 'ui/icon/item_1.png', width: 52, height: 52 }),
        bright({ name: 'txt_reward', longest: 'X5', x: 62, width: 90, height: 52, valign: 'middle', fontSize: 32 }),
      ),
      press('祝 贺', { name: 'btn_con', x: 360, y: 1110, width: 340, height: 96, visible: false }),
      closeButton({ x: 666, y: 238 }),
    ],
    animations: { ani1: { tracks: { _winner: popAt(0, 14) } }, turn: turning },
  },

  // The stage of the award night for an award of the player's own.
  PingJiang_Tips2: {
    nodes: [
      beams(360, 520, 1300, 0.6),
      ...[-60, 380].map((x) => picture({ skin: skin('spot'), x, y: -160, width: 400, height: 940, alpha: 0.5, noInput: true })),
      wreath({ name: '_honour', x: 360, y: 170 }, { name: 'img_cup', skin: 'ui/pingjiang/tu_jiang1.png' }),
      picture({ skin: 'ui/pingjiang/disc.png', x: 360, y: 800, ...middle, width: 620, height: 190 }),
      box(
        { name: '_film', x: 250, y: 580, ...middle, width: 290, height: 420, noInput: true },
        picture({ skin: skin('glow_gold'), x: 145, y: 210, ...middle, width: 560, height: 700 }),
        poster({ name: 'img_poster', title: 'txt_poster', width: 276, x: 145, y: 210, ...middle }),
      ),
      figure({ name: 'img_director', x: 540, y: 810, anchorX: 0.5, anchorY: 1, width: 240, height: 460 }),
      ribbon('', { name: 'txt_desc', longest: '今日之星奖', x: 150, y: 296 }),
      ...falling.papers,
      panel(
        { x: 60, y: 870, width: 600, height: 150 },
        ...[0, 1].map((place) =>
          box({ name: `box_reward_${place}`, x: 180 + place * 144, y: 22, width: 96, height: 96 }, cell({ name: `img_reward_${place}` })),
        ),
      ),
      press('领 取', { name: 'btn_sure', x: 360, y: 1096, width: 340, height: 96 }),
      checkBox(
        { name: 'btn_check', skin: skin('check'), states: 2, x: 266, y: 1180, ...middle, visible: false },
        bright({ text: '同时分享喜讯', x: 56, height: 44, valign: 'middle', fontSize: type.note }),
      ),
    ],
    animations: {
      enter: { tracks: { _honour: { scaleX: [[0, 0], [14, 0.8, 'backOut']], scaleY: [[0, 0], [14, 0.8, 'backOut']] }, _film: popAt(8, 12) } },
      turn: turning, running, fall: { auto: true, tracks: falling.tracks },
    },
  },
};
