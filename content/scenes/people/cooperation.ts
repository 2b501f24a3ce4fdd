/*
 * Lays out the way of a pair through the week: the page before there is a partner, the choice of
 * friends, the moment of agreement, the shared tasks and the preview of rewards. The first page
 * and the page of tasks use the same stage and score builders, so figures, cards and points keep
 * their names and places from one to the other. The score takes its reward as a node, which lets
 * one page pass a button and the other a picture. The scenes for a card and a stage reward have
 * the same size as the tiles they belong to, 326 by 124 and 100 by 100.
 */
import {
  bar, beams, box, bright, button, canopy, centred, closeButton, color, drawing, figure, foot, ground, ink, list, middle, note, panel, picture,
  playerHead, press, ribbon, richInk, row, scrollPanel, skin, tapHint, turning, type, upTo, type Place, type SceneNode, type Scenes,
} from '../kit';
import { helpBubble, helpButton, places, vipTag } from './peopleKit';

// Two directors who do the tasks of a week together.

/** Where the two stand, and where their cards lie beneath them. */
const stage = (): SceneNode[] => [
  picture({ skin: skin('floor'), x: 204, y: 408, ...middle, scaleX: 1.3 }),
  picture({ skin: skin('floor'), x: 516, y: 408, ...middle, scaleX: 1.3 }),
  figure({ name: 'img_figure0', x: 204, y: 414, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  figure({ name: 'img_figure1', x: 516, y: 414, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  picture({ name: 'img_player0', skin: skin('tile'), x: 24, y: 432, width: 326, height: 124 }),
  picture({ name: 'img_player1', skin: skin('tile'), x: 370, y: 432, width: 326, height: 124 }),
  picture(
    { name: 'img_hands', skin: skin('round_gold'), x: 360, y: 494, ...middle, noInput: true },
    picture({ skin: 'ui/emoji/handshake_50.png', x: 11, y: 10 }),
  ),
];

/** How close the two are. */
const heart = (place: Place): SceneNode =>
  box(
    { name: 'box_heart', ...middle, width: 110, height: 110, noInput: true, ...place },
    picture({ skin: 'ui/emoji/red-heart_110.png' }),
    bright({ name: 'lab_qm', longest: '9999', width: 110, height: 100, ...centred }),
  );

/**
 * Three pages show this same text, each in a bubble 332 high, so a longer text needs a new height
 * in all three calls. Each \n starts a new line, and long lines may wrap to more. The days, the 3
 * times a week and the hour of waiting are words alone; no node in these scenes takes its value
 * from them, so a change of those rules has to be made here by hand. The sample 周六开放 on the
 * reward's lock follows the last of the days named here.
 */
const help = '找一位伙伴，两个人做的事都算数！\n任务能领奖励，也让阶段前进；阶段满了有大礼。\n阶段依次在周日晚、周二、四、六开放。\n协作积分攒够了，还有一份和亲密度有关的大奖。\n每周最多协作3次，解除后要等一小时。';

/** How many points the two have, and what they are for. */
const score = (award: SceneNode): SceneNode[] => [
  bright({ text: '协作积分', x: 130, y: 20, width: 200, height: 36, valign: 'middle', fontSize: type.note }),
  bright({
    name: 'lab_score', longest: '100/100', x: 390, y: 20, width: 180, height: 36, align: 'right', valign: 'middle', fontSize: type.note, color: color.gold,
  }),
  bar({ name: 'prg_score', x: 130, y: 62, width: 440, height: 30, value: 0.5 }),
  award,
];

/**
 * The four rewards stand at fixed points of the stage bar, which runs from x 50 for 570: 107, 278,
 * 449 and 620 are 0.1, 0.4, 0.7 and 1 of it, so moving the bar means recomputing them. On a task,
 * btn_get, btn_go and img_got share one place, and one should show at a time. When the pair
 * agrees, the players slide in from beyond the page, pass their places by 10 and settle at 100 and
 * 400; these last keys repeat the x in the nodes and must change with them. The heart stays at
 * scale 0 until 10.
 */
export const scenes: Scenes = {
  SheJiao_XZRW: {
    nodes: [
      ground('gala'),
      ...stage(),
      panel({ edge: 'fill', x: 10, y: 590, width: 700, height: 700 }),
      ink({ text: '一起完成任务，赢取总奖励', x: 60, y: 616, width: 600, height: 48, ...centred, color: color.brown }),
      ...places('img_award', 4, { x: 130, y: 680, size: 100, step: 120 }),
      ...[['1', '找一位伙伴，或者邀请好友'], ['2', '两个人一起做任务，进度共享'], ['3', '四个阶段，越往后奖励越好']].flatMap(([number, words], place) => [
        row({ x: 40, y: 810 + place * 96, width: 640, height: 86 }),
        picture(
          { skin: skin('star_big'), x: 92, y: 852 + place * 96, ...middle, width: 66, height: 66 },
          bright({ text: number, width: 66, height: 66, ...centred, fontSize: type.note }),
        ),
        ink({ text: words, x: 144, y: 812 + place * 96, width: 520, height: 80, valign: 'middle' }),
      ]),
      box(
        { name: 'box_find', x: 360, y: 390, ...middle, width: 420, height: 56, noInput: true, visible: false },
        picture({ skin: skin('pill'), width: 420, height: 56 }),
        bright({ name: 'lab_find', longest: '寻找倒计时：29分59秒', width: 420, height: 52, ...centred }),
      ),
      canopy('好友协作', helpButton({ x: 670, y: 126 })),
      foot(...score(button({ name: 'btn_award', skin: 'ui/emoji/wrapped-gift_80.png', x: 648, y: 58, ...middle }))),
      ...helpBubble(help, { x: 676, y: 166, height: 332 }),
    ],
  },

  // Somebody of the two, or the place of somebody who is still to come.
  'component/SheJiaoT_XZRW': {
    size: [326, 124],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/haoyou/di_1.png', width: 326, height: 124 }),
      picture({ name: 'img_bg2', skin: 'ui/haoyou/di_5.png', x: 12, y: 12, width: 100, height: 100 }),
      box(
        { name: 'box_info', width: 326, height: 124 },
        playerHead({ name: 'img_head', x: 14, y: 14, size: 96 }),
        ink({ name: 'lab_name', longest: '喊卡太早', x: 126, y: 20, width: 192, height: 42, valign: 'middle' }),
        picture({ skin: skin('tile'), x: 122, y: 66, width: 194, height: 42 }),
        richInk({ name: 'lab_jiequ', longest: '内蒙古自治区5档', x: 132, y: 68, width: 180, height: 36, valign: 'middle', fontSize: type.small }),
      ),
      box(
        { name: 'box_empty', width: 326, height: 124, visible: false },
        picture({ skin: 'ui/emoji/handshake_72.png', x: 62, y: 62, ...middle }),
        press('找伙伴', { name: 'btn_add', x: 216, y: 64, width: 180, height: 72 }),
        picture({ name: 'img_red', skin: 'ui/tongyong/tishi_2.png', x: 288, y: 20, noInput: true, visible: false }),
      ),
      press('解除', { name: 'btn_out', kind: 'red', x: 279, y: 36, width: 80, height: 54 }),
    ],
  },

  SheJiao_XZRW2: {
    nodes: [
      ground('gala'),
      ...stage(),
      heart({ x: 360, y: 250, visible: false }),
      picture({ name: 'img_stageEff', skin: 'ui/emoji/glowing-star_120.png', x: 360, y: 250, ...middle, noInput: true, visible: false }),
      panel({ edge: 'fill', x: 10, y: 580, width: 700, height: 700 }),
      bar({ name: 'prg_stage', x: 50, y: 640, width: 570, height: 26, value: 0 }),
      ...upTo(
        4,
      ).map((place) => picture({ name: `img_award${place}`, skin: skin('tile'), x: [107, 278, 449, 620][place], y: 652, ...middle, width: 100, height: 100 })),
      box(
        { x: 28, y: 722, width: 664, height: 436 },
        list('component/SheJiaoT_XZRW2', { name: 'list_task', edge: 'fill', longest: 3, width: 664, height: 436, columns: 1, spaceY: 2, elastic: 100 }),
      ),
      canopy('好友协作', helpButton({ x: 670, y: 126 })),
      foot(
        box(
          { name: 'box_score', width: 720, height: 116, clickThrough: true },
          ...score(picture({ name: 'img_scoreAward', skin: 'ui/emoji/wrapped-gift_80.png', x: 648, y: 58, ...middle })),
        ),
      ),
      ...helpBubble(help, { x: 676, y: 166, height: 332 }),
    ],
  },

  // A task, its reward and how far it is.
  'component/SheJiaoT_XZRW2': {
    size: [664, 144],
    nodes: [
      row({ x: 4, width: 656, height: 138 }),
      ink({ name: 'lab_aim', longest: '领取每日任务奖励10次', x: 24, y: 6, width: 420, height: 42, valign: 'middle' }),
      ...places('img_reward', 4, { x: 26, y: 50, size: 74, step: 92 }),
      ink({ name: 'lab_num', longest: '100/100', x: 460, y: 8, width: 190, height: 42, ...centred, fontSize: type.note }),
      press('领 取', { name: 'btn_get', kind: 'green', x: 556, y: 90, width: 180, height: 76 }),
      press('前 往', { name: 'btn_go', kind: 'blue', x: 556, y: 90, width: 180, height: 76, visible: false }),
      picture(
        { name: 'img_got', skin: skin('stamp'), x: 556, y: 90, ...middle, angle: -8, width: 150, height: 62, visible: false },
        ink({ text: '已领取', width: 150, height: 58, ...centred, color: '#38a05a' }),
      ),
    ],
  },

  // The reward of a stage: colour comes into it as the stage fills.
  'component/SheJiao_XZAward': {
    size: [100, 100],
    nodes: [
      picture({ name: 'img_glow', skin: 'ui/tongyong/kit_round_gold.png', x: 50, y: 50, ...middle, width: 112, height: 112, alpha: 0 }),
      picture({ skin: skin('round_violet'), x: 50, y: 50, ...middle, width: 104, height: 104 }),
      picture({ name: 'img_shade', skin: 'ui/icon/item_10.png', x: 6, y: 6, width: 87, height: 87, grey: true, alpha: 0.5 }),
      picture({ name: 'img_award', skin: 'ui/icon/item_10.png', x: 6, y: 6, width: 87, height: 87 }),
      drawing({ name: 'sprite_mask', x: 6, y: 6, width: 87, height: 87 }),
      picture({ name: 'img_got', skin: skin('tick'), x: 78, y: 78, ...middle, noInput: true, visible: false }),
      box(
        { name: 'box_lock', x: 50, y: 96, ...middle, width: 116, height: 34, noInput: true, visible: false },
        picture({ skin: skin('pill'), width: 116, height: 34 }),
        bright({ name: 'lab_lock', longest: '周六开放', width: 116, height: 31, ...centred, fontSize: type.small }),
      ),
    ],
    animations: {
      ani1: {
        loop: true, length: 40,
        tracks: {
          img_glow: {
            alpha: [[0, 0.2], [20, 1, 'sineInOut'], [40, 0.2, 'sineInOut']], scaleX: [[0, 1], [20, 1.1], [40, 1]], scaleY: [[0, 1], [20, 1.1], [40, 1]],
          },
        },
      },
    },
  },

  SheJiao_YQXZ: {
    nodes: [
      panel({ x: 24, y: 150, width: 672, height: 980 }),
      ribbon('寻找伙伴', { x: 170, y: 108, width: 380 }),
      closeButton({ x: 670, y: 160 }),
      helpButton({ x: 76, y: 216 }),
      picture({ skin: skin('inset'), x: 38, y: 252, width: 644, height: 730 }),
      box(
        { x: 42, y: 260, width: 636, height: 714 },
        scrollPanel(
          { name: 'panel_list', width: 636, height: 714 },
          box({ name: 'box_wait', width: 636, height: 48 }, ink({ text: '邀请你协作', width: 636, height: 46, ...centred, color: color.brown })),
          box({ name: 'box_friend', y: 52, width: 636, height: 48 }, ink({ text: '邀请好友', width: 636, height: 46, ...centred, color: color.brown })),
        ),
      ),
      box(
        { name: 'box_empty', x: 60, y: 520, width: 600, height: 60, visible: false },
        note({ text: '还没有好友，让我们为你找一位伙伴吧~', width: 600, height: 56, ...centred, fontSize: type.body }),
      ),
      press('随机寻找伙伴', { name: 'btn_find', x: 360, y: 1054, width: 420 }),
      box(
        { name: 'box_find', x: 60, y: 1010, width: 600, height: 88, visible: false },
        picture({ skin: skin('pill'), y: 14, width: 420, height: 60 }),
        bright({ name: 'lab_find', longest: '寻找倒计时：29分59秒', y: 14, width: 420, height: 56, ...centred, fontSize: type.note }),
        press('取 消', { name: 'btn_cancel', kind: 'red', x: 518, y: 44, width: 150, height: 72 }),
      ),
      ...helpBubble(help, { x: 640, y: 250, height: 332 }),
    ],
  },

  'component/SheJiaoT_YQXZ': {
    size: [636, 126],
    nodes: [
      row({ x: 4, width: 628, height: 120 }),
      playerHead({ name: 'img_head', x: 18, y: 12, size: 92 }),
      ink({ name: 'lab_name', longest: '喊卡太早了呀', x: 132, y: 6, height: 42, valign: 'middle' }),
      vipTag({ x: 310, y: 9 }),
      note({ name: 'lab_lv', longest: 'LV.120', x: 132, y: 46, width: 110, height: 34, valign: 'middle' }),
      picture({ skin: skin('heart'), x: 240, y: 46, width: 34, height: 34 }),
      note({ name: 'lab_qm', longest: '99999', x: 280, y: 46, width: 110, height: 34, valign: 'middle' }),
      richInk({ name: 'lab_jiequ', longest: '内蒙古自治区5档', x: 132, y: 80, width: 300, height: 34, valign: 'middle', fontSize: type.small }),
      button({ name: 'btn_do', skin: 'ui/haoyou/btn_yaoqing.png', x: 540, y: 60, ...middle }),
      picture(
        { name: 'img_invited', skin: skin('stamp'), x: 540, y: 60, ...middle, angle: -8, width: 130, height: 56, visible: false },
        ink({ text: '已邀请', width: 130, height: 52, ...centred, fontSize: type.note, color: '#38a05a' }),
      ),
    ],
  },

  SheJiao_DCXY: {
    nodes: [
      beams(360, 560, 1100, 0.6),
      picture(
        { skin: 'ui/tongyong/kit_ribbon_pink.png', x: 110, y: 330, width: 500, height: 84 },
        bright({ text: '达成协作！', width: 500, height: 78, ...centred, fontSize: type.title }),
      ),
      panel({ x: 60, y: 470, width: 600, height: 300 }),
      ...upTo(2).map((place) =>
        box(
          { name: `box_player${place}`, x: place ? 400 : 100, y: 520, width: 220, height: 230 },
          playerHead({ name: `img_head${place}`, x: 30, size: 160 }),
          ink({ name: `lab_name${place}`, longest: '喊卡太早了呀', y: 174, width: 220, height: 46, ...centred }),
        ),
      ),
      heart({ x: 360, y: 600 }),
      tapHint('点击空白处继续'),
    ],
    animations: {
      ani1: {
        length: 24,
        tracks: {
          box_player0: { x: [[0, -240], [12, 110, 'backOut'], [24, 100]] },
          box_player1: { x: [[0, 740], [12, 390, 'backOut'], [24, 400]] },
          box_heart: { scaleX: [[0, 0], [10, 0], [20, 1.2, 'backOut'], [24, 1]], scaleY: [[0, 0], [10, 0], [20, 1.2, 'backOut'], [24, 1]] },
        },
      },
      turn: turning,
    },
  },

  SheJiao_JLYL: {
    nodes: [
      panel({ x: 60, y: 500, width: 600, height: 250 }),
      ribbon('', { name: 'lab_title', longest: '阶段奖励预览', x: 160, y: 458, width: 400 }),
      box(
        { x: 360, y: 580, anchorX: 0.5, width: 556, height: 96 },
        ...upTo(5).map((place) => picture({ name: `img_grid${place}`, skin: skin('cell'), x: place * 115, width: 96, height: 96 })),
      ),
      tapHint(),
    ],
  },
};
