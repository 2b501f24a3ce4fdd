/*
 * Builds the scene data for the shooting itself: nested nodes and keyframe tracks, put together
 * while the module loads. Small helpers make key lists and recurring groups of nodes, and the
 * scenes table places the results on a stage 720 wide. A track finds its node by name, so a name
 * used in an animation must match the node's name exactly; the glints take both from one shared
 * list and so cannot drift apart. The rectangle for the weather comes from weather.ts, and
 * shootStart.ts borrows the slow full turn defined here.
 */
import {
  box, bright, centred, chosenGround, color, figure, ink, inner, middle, picture, pips, progressBar, purse, richInk, scenery, skin, starHead, type, upTo,
  type Animation, type Key, type Moves, type SceneNode, type Scenes,
} from '../kit';
import { weatherArea } from './weather';

// The set: who plays, what they add, the bursts that fingers feed.

export const paishe = (name: string) => `ui/paishe/${name}.png`;

/** There and back again, so that it can go on without end. */
export const sway = (length: number, from: number, to: number, shift = 0): Key[] => {
  // The whole cycle is two legs of equal length, out to the far value and back. The shift says how
  // many frames of that cycle have already passed at frame 0, and it must lie between 0 and the
  // length. A negative one would put the starting value outside from and to, and one beyond the
  // length would give a key before frame 0.
  const half = length / 2;
  // Where the movement stands at frame 0, as a plain share of the leg it is on: on the way out the
  // share grows from 0 to 1, on the way back it falls from 1 to 0. For sway(240, 30, 4, 50) half
  // is 120, so it is 30 - 26 * 50 / 120, about 19.2. Because the share is linear, the pieces
  // before and after the seam cover the same distance per frame, which lets their speeds match
  // when the loop starts over.
  const at = from + (to - from) * (shift < half ? shift / half : 2 - shift / half);
  // Without a shift the cycle begins at rest on its first value, so both legs can ease at both
  // ends. The cut form below would start with a jerk here, since sineOut sets off at full speed,
  // and it would end with two keys on the same frame. sway(220, 1100, 1092) gives 1100 at 0, 1092
  // at 110 and 1100 again at 220.
  if (!shift) return [[0, from], [half, to, 'sineInOut'], [length, from, 'sineInOut']];
  // A shifted cycle is cut in the middle of a leg, and the test tells which leg. With length 240
  // and shift 50 it is still on its way out: it reaches the far value at 70, is back at the near
  // one at 190 and returns to its starting value at 240. With shift 180 it is on its way back, so
  // the near value comes first, at 60, and the far one at 180. The cut leg starts with sineOut and
  // ends with sineIn, so that it runs through the seam without stopping there.
  return shift < half
    ? [[0, at], [half - shift, to, 'sineOut'], [length - shift, from, 'sineInOut'], [length, at, 'sineIn']]
    : [[0, at], [length - shift, from, 'sineOut'], [length - shift + half, to, 'sineInOut'], [length, at, 'sineIn']];
};

/** The same for both scales. */
export const grow = (keys: Key[]): Moves => ({ scaleX: keys, scaleY: keys });

/**
 * One full turn at an even 0.4 degrees a frame. 360 looks the same as 0, so a loop shows no jump,
 * provided the animation that uses it is also 900 frames long, as the one in shootStart.ts is.
 * Change the two together.
 */
export const turned: Key[] = [[0, 0], [900, 360]];

/** Glints that float over the set. */
const dust = upTo(9).map((index) => ({ name: `_dust${index}`, x: 60 + ((index * 263) % 610), y: 380 + ((index * 179) % 420), start: (index * 47) % 150 }));

/**
 * Each glint waits unseen, rises 60 while it lights up and fades, then stays unseen until the loop
 * ends. The one with index 1 starts at 47: it leaves y 559 at 48, is brightest at 72 and is gone
 * at 108, at y 499. The extra frame after start keeps the keys apart for the first glint, whose
 * start is 0. Starts stay below 150, so the last key before the end comes by 210 at the latest,
 * and the jump back down at 220 happens while alpha is 0.
 */
const floating: Animation['tracks'] = Object.fromEntries(
  dust.map(
    ({ name, y, start }) =>
      [
        name,
        {
          y: [[0, y], [start + 1, y], [start + 61, y - 60, 'sineOut'], [220, y - 60]],
          alpha: [[0, 0], [start + 1, 0], [start + 25, 1, 'sineOut'], [start + 61, 0, 'sineIn'], [220, 0]],
        },
      ] satisfies [string, Moves],
  ),
);

/** A counter of the bar: numbers land on its icon. */
const counter = (place: number): SceneNode =>
  box(
    { name: `box_attr${place}`, x: 114 + place * 129, y: 120, width: 26, height: 70 },
    picture({ name: `image_attr${place}`, skin: `ui/tongyong/item_${place}.png`, x: 13, y: 19, ...middle, width: 52, height: 52 }),
    ink({
      name: `txt_attr${place}`, longest: '8888/9998', x: 13, y: 64, ...middle, width: 126, height: 32, fontSize: type.note, color: color.white, ...centred,
    }),
  );

/** A guest who is introduced: the head large, below it the name and whose star it is. It stands on the middle of its picture, a little to the left. */
const guest = (name: string, head: string, words: string, x: number): SceneNode =>
  box(
    { name, x, y: 122, width: 180, height: 230, anchorX: 0.31, anchorY: 0.4 },
    starHead({ head, frame: `_${name}`, size: 180 }),
    bright({ name: words, longest: '奥古斯特·雷', x: -30, y: 184, width: 240, height: 44, ...centred }),
    ink({
      name: `${words}_of`, longest: '星光大道星光大道的明星', x: -10, y: 226, width: 200, height: 54, leading: -6,
      ...centred, fontSize: type.small, wordWrap: 'even', color: color.white,
    }),
  );

/** What a guest in the corner says. */
const remark = (name: string, words: string, y: number): SceneNode =>
  box(
    { name, x: 140, y, width: 356, height: 78 },
    picture({ skin: skin('bubble_tail'), x: 24, y: 16, angle: 90, width: 36, height: 30 }),
    picture({ skin: skin('bubble'), x: 18, width: 338, height: 88 }),
    ink({ name: words, longest: '这场戏一条过，大家今晚早点收工！', x: 34, width: 306, height: 84, fontSize: type.note, leading: 4, ...centred, wordWrap: true }),
  );

/**
 * Later nodes lie over earlier ones, so the order of these lists matters. Roles 2, 3 and 4 come
 * first because they stand in the back row, at y 0, with 0 and 1 before them at 276; the list of x
 * values is read by role, not by that order. The bars at the top and bottom follow the veil of
 * box_baofa and so stay readable above it. In the loops the first and last keys agree: five beats
 * of 15 or thirteen of 5 both end on an even beat at frame 60. Camera and lamp rise by the same 8,
 * so they move as one.
 */
export const scenes: Scenes = {
  FilmShoting: {
    nodes: [
      chosenGround('set'),
      box({ name: 'box_weather', ...weatherArea, clipped: true, noInput: true }),
      ...['_beam0', '_beam1'].map((name, index) =>
        picture({ name, skin: skin('spot'), x: index ? 640 : 80, y: 286, anchorX: 0.5, width: 280, height: 700, alpha: 0.5, noInput: true }),
      ),
      ...dust.map(({ name, x, y }) => scenery(skin('spark'), { name, x, y, width: 40, height: 40, alpha: 0 })),
      box(
        { name: 'box_cast', x: 33, y: 622, width: 657, height: 546, clickThrough: true },
        // It follows whoever has a line.
        picture({ name: 'image_light', skin: skin('spot'), x: 328, y: 230, anchorX: 0.5, anchorY: 1, width: 300, height: 760, alpha: 0.9, noInput: true }),
        box(
          { name: 'box_roles', width: 657, height: 546, clickThrough: true },
          ...[2, 3, 4, 0, 1].map((role) =>
            inner('component/FilmShotingRole', { name: `role${role}`, x: [103, 359, 0, 238, 481][role], y: role < 2 ? 276 : 0, clickThrough: true }),
          ),
        ),
        // What rises over somebody is never hidden by those before them.
        box({ name: 'box_balls', width: 657, height: 546, clickThrough: true }),
      ),
      scenery('ui/emoji/movie-camera_168.png', { name: '_camera', x: 652, y: 1100, width: 146, height: 146, scaleX: -1 }),
      scenery(skin('dot'), { name: '_lamp', x: 676, y: 1143, width: 18, height: 18 }),
      box(
        { name: 'box_corner', x: 12, y: 232, width: 128, height: 304, visible: false },
        ...upTo(2).map((place) => inner('component/FilmShotingGuest', { name: `view_guest${place}`, y: place * 147 })),
        remark('box_talk0', 'lab_typer', 24),
        remark('box_talk1', 'lab_typer2', 171),
      ),
      box(
        { name: 'box_super', y: 400, width: 720, height: 200, visible: false },
        picture({ skin: skin('toast'), x: -200, width: 1120, height: 200 }),
        scenery(paishe('words_ready'), { name: '_ready', x: 360, y: 62, width: 420, height: 90 }),
        richInk({
          name: 'txt_super', longest: "片场人员配合地天衣无缝，拍摄马上进入大爆发状态！<font color='#FF8C01'>4s</font>", x: 60, y: 114, width: 600, height: 80, color: color.white,
          align: 'center', leading: 6, wordWrap: 'even',
        }),
      ),

      // One of them takes the stage and can be tapped as fast as anybody can.
      box(
        { name: 'box_baofa', width: 720, height: 1280, visible: false },
        picture({ skin: skin('veil'), y: -160, width: 720, height: 1600 }),
        scenery(skin('rays_violet'), { name: '_burst_rays', x: 355, y: 720, width: 1200, height: 1200, alpha: 0.7 }),
        scenery(paishe('words_burst'), { name: '_burst_words', x: 360, y: 350 }),
        box(
          { name: 'btn_baofa', x: 355, y: 735, width: 258, height: 200, ...middle, scaleX: 1.6, scaleY: 1.6 },
          figure({ name: 'image_baofa', x: 27, y: -54, width: 204, height: 245 }),
        ),
        scenery(paishe('leader'), { x: 602, y: 520, width: 130, height: 130 }),
        ink({ name: 'txt_baofa', text: '5', x: 537, y: 455, width: 130, height: 126, fontSize: 76, color: '#3a2018', ...centred }),
        box(
          { name: 'box_baofa_txt', x: 360, y: 1010, width: 560, height: 130, ...middle },
          scenery(paishe('words_tap'), { x: 280, y: 34, width: 264, height: 91 }),
          bright({ text: '点得越快，属性涨得越多', x: 0, y: 86, width: 560, height: 44, ...centred }),
        ),
        picture({ name: '_burst_hand', skin: skin('hand'), x: 500, y: 850, noInput: true }),
      ),
      box(
        { name: 'box_guest', y: 551, width: 720, height: 330 },
        picture({ name: 'image_guest', skin: skin('dark_gold'), x: -30, y: -20, width: 780, height: 350 }),
        box(
          { name: 'box_guest_txt', x: 20, y: 40, width: 270, height: 220 },
          scenery(skin('rays'), { x: 135, y: 100, width: 260, height: 260, alpha: 0.4 }),
          bright({
            name: 'lab_typer1', longest: '欢迎本次特邀嘉宾上台', x: 10, width: 250, height: 200, fontSize: 40, ...centred, leading: 10, wordWrap: true, color: color.gold,
          }),
        ),
        guest('box_friend', 'image_friend', 'txt_friend', 366),
        guest('box_extra', 'image_extra', 'txt_extra', 570),
      ),
      // The last second is over.
      box(
        { name: 'box_cut', x: 360, y: 620, width: 720, height: 500, ...middle, visible: false, noInput: true },
        scenery(skin('rays'), { name: '_cut_rays', x: 360, y: 250, width: 900, height: 900 }),
        scenery('ui/emoji/clapper-board_300.png', { x: 360, y: 230 }),
        scenery(paishe('words_cut'), { x: 360, y: 330 }),
      ),
      box(
        { name: 'box_top', width: 720, height: 210, clickThrough: true },
        picture(
          { skin: skin('tag_red'), x: 20, y: 20, width: 164, height: 48 },
          ink({ text: '拍摄中', x: 50, width: 104, height: 46, ...centred, color: color.white }),
        ),
        scenery(skin('glow'), { name: '_rec', x: 50, y: 44, width: 44, height: 44 }),
        purse({ name: 'box_dollar', icon: 'ui/icon/item_2.png', value: 'txt_dollar', plus: 'img_add', x: 476, y: 18, width: 224 }),
        picture({ name: 'image_attr', skin: skin('dark_gold'), x: 8, y: 107, width: 704, height: 100 }),
        picture({ name: 'image_target', skin: paishe('target'), x: 15, y: 114 }),
        ...upTo(5).map(counter),
      ),
      box(
        { name: 'box_bottom', y: 1180, width: 720, height: 100 },
        picture({ skin: skin('dark_gold'), x: 12, y: 4, width: 696, height: 88 }),
        progressBar({ name: 'pro_time', skin: paishe('progress_1'), groove: skin('groove'), x: 112, y: 33, width: 506, height: 30 }),
        picture({ name: 'image_reel', skin: paishe('tu_jdt1'), x: 62, y: 48, ...middle, width: 92, height: 92 }),
        picture(
          { skin: skin('round_gold'), x: 632, y: 14, width: 68, height: 68 },
          picture({ skin: 'ui/emoji/clapper-board.png', x: 10, y: 8, width: 48, height: 48 }),
        ),
      ),
    ],
    animations: {
      // The lamps look around.
      ani1: { loop: true, tracks: { _beam0: { angle: sway(240, -30, -4) }, _beam1: { angle: sway(240, 30, 4, 50) } } },
      // The camera runs, and the air glitters.
      ani2: {
        loop: true,
        length: 220,
        tracks: {
          _camera: { y: sway(220, 1100, 1092), angle: sway(220, -2, 3) },
          _lamp: { y: sway(220, 1143, 1135), alpha: upTo(12).map((beat): Key => [beat * 20, beat % 2 ? 0 : 1, 'step']) },
          ...floating,
        },
      },
      ani3: {
        loop: true,
        length: 60,
        tracks: {
          _burst_words: {
            ...grow(upTo(5).map((beat): Key => [beat * 15, beat % 2 ? 1.1 : 0.98, 'sineInOut'])),
            angle: upTo(5).map((beat): Key => [beat * 15, [-2, 2, -1, 3, -2][beat], 'sineInOut']),
          },
          _burst_rays: { angle: [[0, 0], [60, 20]] },
          _burst_hand: { x: upTo(13).map((beat): Key => [beat * 5, beat % 2 ? 478 : 500]), y: upTo(13).map((beat): Key => [beat * 5, beat % 2 ? 828 : 850]) },
        },
      },
      blink: {
        auto: true,
        length: 40,
        tracks: {
          _cut_rays: { angle: [[0, 0], [40, 20]] },
          _rec: { alpha: [[0, 1], [20, 0.15, 'sineInOut'], [40, 1, 'sineInOut']] },
          _ready: grow([[0, 1], [10, 1.07, 'sineInOut'], [20, 1, 'sineInOut'], [30, 1.07, 'sineInOut'], [40, 1, 'sineInOut']]),
        },
      },
    },
  },

  // Somebody on the set. A ball that rises over them, and what they call out, lie above them all.
  'component/FilmShotingRole': {
    size: [176, 270],
    nodes: [
      scenery(skin('glow_gold'), { name: 'image_halo', x: 88, y: 108, width: 380, height: 380, blendMode: 'add' }),
      figure({ name: 'image_ava', width: 176, height: 215 }),
      picture({ skin: skin('pill'), x: 20, y: 226, width: 136, height: 40 }),
      ink({ name: 'txt_name', longest: '奥古斯特·雷', x: 20, y: 226, width: 136, height: 38, fontSize: type.small, color: color.white, ...centred }),
      box(
        { name: 'box_talk', x: 88, y: -78, anchorX: 0.5, anchorY: 1, width: 154, height: 96, visible: false },
        box(
          { name: 'image_talk', x: 154, width: 425, height: 96, anchorX: 1 },
          picture({ skin: skin('bubble_tail'), x: 300, y: 84, width: 46, height: 34 }),
          picture({ skin: skin('bubble'), width: 425, height: 92 }),
        ),
        richInk({
          name: 'txt_talk', longest: "我的小宇宙快要爆发了!<br>(快速点击获得属性奖励)<font color='#FF8C01'>3s</font>", x: -172, y: 14, width: 312, height: 66, fontSize: type.note,
          align: 'center', leading: 6,
        }),
      ),
    ],
    animations: { ani1: { loop: true, length: 30, tracks: { image_halo: { ...grow(sway(30, 0.9, 1.15)), alpha: sway(30, 0.7, 1) } } } },
  },

  // What rises over somebody who is at their best: tap it.
  'component/FilmShotingBall': {
    size: [154, 154],
    nodes: [
      scenery(skin('glow_gold'), { name: '_shine', x: 77, y: 77, width: 300, height: 300 }),
      scenery(paishe('tu_qiu2'), { name: '_ball', x: 77, y: 77, width: 154, height: 154 }),
      bright({ text: '点我', x: 17, y: 96, width: 120, height: 50, fontSize: 32, strokeColor: '#a8480a', ...centred }),
    ],
    animations: { pulse: { auto: true, length: 20, tracks: { _ball: grow(sway(20, 0.96, 1.05)), _shine: grow(sway(20, 0.9, 1.1)) } } },
  },

  'component/FilmShotingGuest': {
    size: [128, 148],
    nodes: [
      picture({ skin: skin('dark_gold'), width: 128, height: 148 }),
      starHead({ head: 'image_head', frame: 'image_q', size: 88, x: 20, y: 8 }),
      pips({ x: 64, y: 88, anchorX: 0.5, step: 17, size: 20 }),
      ink({ name: 'txt_name', longest: '奥古斯特·雷', x: 2, y: 108, width: 124, height: 34, fontSize: type.small, color: color.white, ...centred }),
    ],
  },
};
