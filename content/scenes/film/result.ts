/*
 * Lays out what a finished film brings: the result page with its rewards, a page for added profit,
 * one for city points, and a bank card for a player short of money. The result page is the busy
 * one, and its ani3 is timed by a few shared frame numbers, so that the call of a hit, its flight
 * and the stamped badge follow on from each other. Confetti and bursts are created once at module
 * level, because their papers belong in the node tree and their tracks in the animations of the
 * same page. Tracks find their nodes by name.
 */
import {
  bar, beams, box, bright, burst, cell, centred, cheering, closeArea, color, confetti, fans, golden, ground, ink, inner, middle, panel, picture, popAt,
  presenter, press, ribbon, richInk, skin, speech, tapAnywhere, tapHint, turning, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { poster, scoreStars } from './filmKit';

// What a film has brought.

const tags = ['pink', 'gold', 'violet', 'green'];

/** A heading between two fading lines. */
const heading = (text: string, y: number): SceneNode[] => [
  picture({ skin: skin('line'), x: 40, y: y + 20, width: 220 }),
  picture({ skin: skin('line'), x: 420, y: y + 20, width: 220 }),
  ink({ text, x: 260, y, width: 160, height: 40, ...centred, color: color.brown }),
];

/** Points that ride on the end of a bar. */
const rider = (x: number, y: number): SceneNode =>
  box(
    { name: 'box_per', x, y, anchorX: 0.5, anchorY: 1, width: 112, height: 46 },
    picture({ skin: skin('pill'), width: 112, height: 40 }),
    bright({ name: 'txt_per', longest: '99999', width: 112, height: 38, ...centred, fontSize: type.note }),
  );

/**
 * Supplies the result page twice: the papers lie in box_joy, behind the poster and the paper
 * panel, and the tracks drive the fall animation, which is marked auto. Both have to come from
 * this one call, since tracks made for another set need not fit these papers. The profit page
 * keeps a set of its own in raised. Changing the number here changes papers and tracks together,
 * so nothing else needs adjusting.
 */
const falling = confetti(28);

/** Where a hit is called out, at which frame, and from which on its badge is on its way to the poster; other films begin there. */
const CALL = { x: 360, y: 520 };
/**
 * The frame at which image_hit, shrinking from three times its size, lands at scale 1. The veil is
 * fully dark by then, the rays start to open, the burst is built for this frame and the hit event
 * fires. The picture then squashes to 1.12 by 0.92 at frame 10 and settles at 16. The value must
 * stay above 0, as the tracks have a key at 0 before it, and CALLED + 9 must stay below BADGE - 8,
 * now 16 against 38, or the keys of image_hit would run out of order.
 */
const CALLED = 7;
/**
 * From frame 38, eight before this one, image_hit shrinks and flies from CALL to 78, 152, the
 * centre of the badge on the poster, and it has faded out at 46. The badge then drops from 3.4
 * times its size and lands at 54, where the stamp event fires, the wave spreads until 64 and the
 * glow opens until 61. Veil, rays and hit picture are back at zero here, so an animation begun at
 * this frame shows the stamping without the call. If the badge moves on the page, the last x and y
 * keys of image_hit have to move with it.
 */
const BADGE = 46;
const called = burst(CALL, CALLED);
/**
 * The profit page's own, smaller set, used in the same way as the one on the result page: papers
 * in box_0, tracks in that page's fall animation. The papers come after the beams and before the
 * money bag and the panel in the list, so they pass behind the text with the sum. Both pages call
 * their animation fall, but the tracks are not interchangeable, as the two sets differ in size.
 */
const raised = confetti(20);

/** Six rewards fit the paper at this size, and from one to the next. */
const REWARD = 84;
/**
 * Leaves 104 - 84 = 20 between two rewards. The grid is therefore 5 * 104 + 84 = 604 wide and,
 * centred on 340 in the 680 wide paper, keeps 38 free on either side. A seventh reward would need
 * 708 and stick out, so more of them call for smaller values here. The red bonus tags use the same
 * step and stay aligned with their cells; their numbering starts at 1, so the first reward has no
 * tag.
 */
const REWARD_STEP = 104;

/**
 * The rider on a bar is placed for the bar's starting value of 0.5: 155 + 420 * 0.5 = 365 on the
 * result page and 170 + 396 * 0.5 = 368 on the points page. Another value needs box_per moved by
 * the same sum. The buttons in box_share and box_ad cover the same spot, so just one of the two
 * can be shown, and btn_take, which reaches left to 160, has to give way to it. On the points page
 * alpha follows the spread of popAt, so its constant 1 replaces any fade that popAt brings.
 */
export const scenes: Scenes = {
  PaiShe_JS: {
    nodes: tapAnywhere(
      ground('premiere'),
      box({ name: 'box_joy', width: 720, height: 1280, noInput: true }, beams(166, 300, 1100, 0.55), ...falling.papers),
      fans({ name: 'box_fans', visible: false }),
      closeArea(press('收下奖励', { name: 'btn_take', edge: 'bottom', x: 360, y: 1094, width: 400, height: 96, noInput: true })),
      box(
        { name: 'box_root', width: 720, height: 1040, noInput: false, clickThrough: true },
        ribbon('《末班车》', { name: 'txt_name', longest: '《末班车只等一分钟》', x: 90, y: 16, width: 540 }),
        poster({ frame: '_poster', width: 224, x: 166, y: 316, ...middle }),
        picture({ name: 'image_guang', skin: 'ui/tongyong/tu_guang3.png', x: 78, y: 152, ...middle, width: 260, height: 260 }),
        picture({ name: 'image_piaofang1', skin: 'ui/tongyong/item_piaofang5.png', x: 78, y: 152, ...middle, width: 132, height: 132 }),
        picture({ name: 'image_piaofang0', skin: 'ui/tongyong/item_piaofang5.png', x: 78, y: 152, ...middle, width: 132, height: 132 }),
        golden({ name: 'txt_score', longest: '10.0', x: 316, y: 112, width: 130, height: 80, valign: 'middle', fontSize: 64 }),
        scoreStars({ x: 456, y: 130 }, 46, 48),
        ...upTo(4).map((place) =>
          picture(
            { name: `box_label${place}`, skin: skin(`tag_${tags[place]}`), x: 314 + place * 101, y: 206, width: 96, height: 42 },
            ink({ name: `txt_label${place}`, longest: '热搜体质', width: 96, height: 38, ...centred, fontSize: type.small, color: color.white }),
          ),
        ),
        bright({ name: 'txt_maker', longest: '制片人：橘子导演橘...', x: 318, y: 264, width: 390, height: 40, valign: 'middle' }),
        box(
          { name: 'box_piaofang', x: 318, y: 326, width: 396, height: 150 },
          bright({ text: '总票房', height: 40, valign: 'middle' }),
          golden({ name: 'txt_piaofang', longest: '99999.9万', y: 40, width: 396, height: 108, valign: 'middle', fontSize: 80 }),
        ),
        panel(
          { name: 'img_paper', x: 20, y: 512, width: 680, height: 526 },
          ...heading('主 演', 14),
          box(
            { name: 'box_cast', x: 340, anchorX: 0.5, y: 58, width: 564, height: 112 },
            ...upTo(5).map((place) => inner('component/PaiSheT_TX', { name: `icon${place}`, x: place * 116 })),
          ),
          box(
            { name: 'box_reward', y: 180, width: 680, height: 160 },
            ...heading('奖 励', 0),
            box(
              { name: 'box_grid', x: 340, anchorX: 0.5, y: 52, width: 5 * REWARD_STEP + REWARD, height: REWARD },
              ...upTo(6).map((place) => cell({ name: `image_grid${place}`, x: place * REWARD_STEP, width: REWARD })),
              ...upTo(5, 1).map((place) =>
                picture(
                  { name: `box_grid${place}`, skin: skin('tag_red'), x: place * REWARD_STEP, y: -20, width: REWARD, height: 40, visible: false },
                  ink({ name: `txt_grid${place}`, longest: '+200%', width: REWARD, height: 36, ...centred, color: color.white }),
                ),
              ),
            ),
          ),
          picture(
            { name: 'box_jifen', skin: skin('tile'), x: 20, y: 346, width: 640, height: 162 },
            picture({ name: 'image_jifen', skin: 'ui/tongyong/item_yx1.png', x: 30, y: 14, width: 84, height: 84 }),
            ink({ name: 'txt_jifen_name', longest: '呼和浩特', x: 6, y: 96, width: 132, height: 30, ...centred, fontSize: type.note }),
            ink({ name: 'txt_gear', longest: '第5档', x: 6, y: 124, width: 132, height: 30, ...centred, fontSize: type.note, color: color.brown }),
            bar({ name: 'pro_jifen', x: 155, y: 62, width: 420, height: 28, value: 0.5 }),
            rider(365, 60),
            box(
              { name: 'box_jifen_txt', x: 372, y: 126, ...middle, width: 460, height: 50 },
              richInk({ name: 'txt_jifen', longest: '距离下一档还差9999积分！继续加油哦！', width: 460, height: 50, ...centred, fontSize: type.note }),
            ),
          ),
        ),
      ),
      box(
        { name: 'box_share', edge: 'bottom', y: 992, width: 720, height: 200, clickThrough: true, visible: false },
        press('分享喜讯', { name: 'btn_share', kind: 'blue', x: 190, y: 102, width: 290, height: 96 }),
      ),
      box(
        { name: 'box_ad', edge: 'bottom', y: 992, width: 720, height: 200, clickThrough: true, visible: false },
        press('盈利翻倍', { name: 'btn_ad', kind: 'green', x: 190, y: 102, width: 290, height: 96 }),
        box(
          { name: 'box_ad_tip', x: 40, y: -20, width: 300, height: 70, visible: false },
          picture({ skin: skin('bubble'), width: 300, height: 62 }),
          ink({ text: '看段视频，盈利翻倍！', width: 300, height: 58, ...centred, fontSize: type.note }),
        ),
      ),
      box(
        { name: 'box_hit', width: 720, height: 1280, noInput: true, visible: false },
        picture({ name: '_dark', skin: skin('veil'), y: -160, width: 720, height: 1600 }),
        picture({ name: '_glory', skin: skin('rays'), ...CALL, ...middle, width: 1300, height: 1300 }),
        ...called.papers,
        picture({ name: 'image_hit', skin: 'ui/paishe/tu_hit6.png', ...CALL, ...middle }),
      ),
    ),
    animations: {
      ani1: { tracks: { _poster: { ...popAt(0, 10), angle: [[0, 24], [13, -4, 'backOut']] }, txt_score: { alpha: [[0, 0], [8, 0], [14, 1]] } } },
      ani3: {
        events: { [CALLED]: 'hit', [BADGE + 8]: 'stamp' },
        tracks: {
          _dark: { alpha: [[0, 0], [CALLED, 1], [BADGE - 8, 1], [BADGE, 0]] },
          _glory: {
            scaleX: [[0, 0], [CALLED, 0], [CALLED + 8, 1, 'backOut'], [BADGE - 8, 1], [BADGE, 0, 'sineIn']],
            scaleY: [[0, 0], [CALLED, 0], [CALLED + 8, 1, 'backOut'], [BADGE - 8, 1], [BADGE, 0, 'sineIn']],
            angle: [[0, 0], [BADGE, 50]],
          },
          image_hit: {
            scaleX: [[0, 3], [CALLED, 1, 'quadIn'], [CALLED + 3, 1.12, 'sineOut'], [CALLED + 9, 1, 'sineInOut'], [BADGE - 8, 1.06], [BADGE, 0.3, 'sineIn']],
            scaleY: [[0, 3], [CALLED, 1, 'quadIn'], [CALLED + 3, 0.92, 'sineOut'], [CALLED + 9, 1, 'sineInOut'], [BADGE - 8, 1.06], [BADGE, 0.3, 'sineIn']],
            alpha: [[0, 0], [4, 1], [BADGE - 2, 1], [BADGE, 0]],
            x: [[0, CALL.x], [BADGE - 8, CALL.x], [BADGE, 78, 'sineIn']],
            y: [[0, CALL.y], [BADGE - 8, CALL.y], [BADGE, 152, 'sineIn']],
          },
          ...called.tracks,
          image_piaofang0: {
            scaleX: [[BADGE, 3.4], [BADGE + 8, 1, 'sineIn']],
            scaleY: [[BADGE, 3.4], [BADGE + 8, 1, 'sineIn']],
            alpha: [[0, 0], [BADGE, 0], [BADGE + 6, 1]],
            angle: [[BADGE, 30], [BADGE + 8, -8], [BADGE + 12, 0, 'sineOut']],
          },
          // The same badge once more, as a wave that runs out from the stamp.
          image_piaofang1: {
            scaleX: [[BADGE, 1], [BADGE + 8, 1], [BADGE + 18, 1.9, 'sineOut']],
            scaleY: [[BADGE, 1], [BADGE + 8, 1], [BADGE + 18, 1.9, 'sineOut']],
            alpha: [[0, 0], [BADGE + 7, 0], [BADGE + 8, 0.8], [BADGE + 18, 0]],
          },
          image_guang: { scaleX: [[0, 0], [BADGE + 8, 0], [BADGE + 15, 1, 'backOut']], scaleY: [[0, 0], [BADGE + 8, 0], [BADGE + 15, 1, 'backOut']] },
        },
      },
      turn: turning,
      fall: { auto: true, tracks: falling.tracks },
      ...cheering,
    },
  },

  PaiShe_FX: {
    nodes: tapAnywhere(
      closeArea(),
      box(
        { name: 'box_0', width: 720, height: 1280, noInput: true },
        beams(360, 460, 1300),
        ...raised.papers,
        picture({ skin: 'ui/emoji/money-bag_240.png', x: 360, y: 360, ...middle }),
        panel(
          { x: 50, y: 500, width: 620, height: 330 },
          richInk({
            name: 'lab_typer', longest: '因为你的安利，又新增了不少观众，总盈利增加到200%', x: 40, y: 64, width: 540, height: 100, align: 'center', fontSize: 30,
            leading: 10, wordWrap: true,
          }),
          ink({
            name: 'txt_num', longest: '99999.9万', x: 40, y: 180, width: 540, height: 110, ...centred, fontSize: 76, color: color.amber, stroke: 8,
            strokeColor: color.white,
          }),
        ),
        ribbon('盈利增加', { x: 150, y: 456 }),
      ),
      tapHint('点击任意处收下'),
    ),
    animations: { turn: turning, fall: { auto: true, tracks: raised.tracks } },
  },

  // What the last film has added to the points of the city block.
  PaiShe_DWJF: {
    nodes: tapAnywhere(
      closeArea(),
      panel(
        { name: 'box0', x: 40, y: 150, width: 640, height: 270 },
        picture({ name: 'image_jifen', skin: 'ui/tongyong/item_yx1.png', x: 30, y: 62, width: 104, height: 104 }),
        ink({ name: 'txt_name', longest: '呼和浩特', x: 4, y: 168, width: 156, height: 36, ...centred }),
        ink({ name: 'txt_gear', longest: '第5档', x: 4, y: 204, width: 156, height: 36, ...centred, color: color.brown }),
        bar({ name: 'pro', x: 170, y: 112, width: 396, height: 30, value: 0.5 }),
        rider(368, 110),
        box(
          { name: 'box1', x: 385, y: 196, ...middle, width: 450, height: 60 },
          richInk({ name: 'txt_desc', longest: '距离下一档还差9999积分！继续加油哦！', width: 450, height: 60, ...centred, fontSize: type.note }),
        ),
      ),
      ...presenter({ x: 190, y: 1130, size: 1.1 }),
      speech(
        { name: 'box_lable', x: 200, y: 770, tail: 150, height: 150 },
        ink({
          name: 'lab_typer', longest: '街坊们都在聊我们的电影，积分哗哗地涨！', x: 32, y: 10, width: 556, height: 126, fontSize: 32, ...centred, leading: 8,
          wordWrap: true,
        }),
      ),
      box(
        { name: 'box_add', x: 530, y: 880, ...middle, width: 260, height: 120, noInput: true },
        picture({ skin: skin('dark_gold'), width: 260, height: 120 }),
        picture({ name: 'image_add', skin: 'ui/icon/item_9.png', x: 24, y: 20, width: 78, height: 78 }),
        golden({ name: 'txt_add', longest: '+9999', x: 112, width: 140, height: 114, valign: 'middle', fontSize: 46 }),
      ),
      tapHint('点击任意处继续'),
    ),
    animations: { ani1: { tracks: { box_add: { ...popAt(0, 10), alpha: [[0, 1], [20, 1]] } } } },
  },

  // An old bank card for a beginner who is broke.
  Tips_HBBZ: {
    nodes: [
      ...presenter({}),
      speech(
        { name: 'box0', x: 200, y: 560, tail: 150 },
        ink({
          name: 'lab_typer', longest: '不好我们资金短缺！\n找到一张过去的银行卡，里面好像还有些钱。', x: 40, y: 20, width: 540, height: 180, fontSize: 32, ...centred,
          leading: 8, wordWrap: true,
        }),
      ),
      box(
        { name: 'box1', x: 525, y: 780, ...middle, width: 320, height: 340 },
        picture({ skin: skin('glow_gold'), x: 160, y: 90, ...middle, width: 420, height: 420, noInput: true }),
        picture({ skin: 'ui/emoji/credit-card_150.png', x: 160, y: 80, ...middle, angle: -8 }),
        ink({
          name: 'txt_num', longest: '20000', y: 150, width: 320, height: 60, ...centred, fontSize: 48, color: color.gold, stroke: 8, strokeColor: color.deep,
        }),
        press('取出来', { name: 'btn_sure', kind: 'green', x: 160, y: 270, width: 280 }),
      ),
    ],
  },
};
