/*
 * Builds the pages around the shooting of a film: the cast being introduced, the director's
 * attributes, the set with its bursts and guests, and the ball that is broken by swiping. Helpers
 * at the top make keys for endless motion, and lists such as dust and shards are worked out once
 * and then used twice, for the nodes and for their tracks, so that names and numbers agree. Each
 * scene is a constant of its own, and the table at the end gives it the key under which it is
 * found. Much is hidden at first and waits for code to show it.
 */
import {
  box, bright, color, drawing, figure, ground, ink, inner, label, middle, picture, pips, progressBar, richText, skin, starHead, type AnimatedProp,
  type Animation, type Key, type Place, type SceneNode, type Scenes,
} from './kit';
import { purse } from './filmKit';

// The shooting of a film: who plays, what the director brings, the set with its bursts, the ball that the crew breaks.

const paishe = (name: string) => `ui/paishe/${name}.png`;
/**
 * Counts from 0 and takes no starting number: upTo(3) gives 0, 1, 2, and upTo(0) an empty list.
 * The results serve directly as places, parts of names and factors for positions, so a change of
 * the start would shift names such as box_attr0 and break the tracks that refer to them.
 */
const upTo = (count: number) => Array.from({ length: count }, (_, index) => index);
/** A picture that lies in its middle and takes no taps. */
const show = (name: string, place: Place & { angle?: number; blendMode?: 'add'; scaleX?: number; scaleY?: number }): SceneNode =>
  picture({ skin: name, ...middle, noInput: true, ...place });

/**
 * Keys for one node, sorted by the property they move. It is partial because a node seldom moves
 * in every way: a swaying beam has an angle and nothing else. Where tracks are built with
 * Object.fromEntries, the entries are checked against this type first, so that a misspelt property
 * is found when compiling.
 */
type Tracks = Partial<Record<AnimatedProp, Key[]>>;
/** There and back again, so that it can go on without end. */
const sway = (length: number, from: number, to: number, shift = 0): Key[] => {
  // The frame at which an unshifted sway has reached its far end and turns. For a length of 240
  // that is frame 120.
  const half = length / 2;
  // Where a shifted sway stands at frame 0. Up to half it is on its way out, later on its way
  // back: with a length of 240, a shift of 50 gives 50 / 120 of the way, so from 30 to 4 it starts
  // at about 19.2; a shift of 180 gives 2 - 1.5, half of the way. The shift has to lie between 0
  // and the length, or the value leaves the range and the keys lose their order.
  const at = from + (to - from) * (shift < half ? shift / half : 2 - shift / half);
  // Without a shift three keys are enough. The general form would set two keys on the last frame
  // here, as length - shift would be the length itself. First and last value are the same, so a
  // loop has no jump.
  if (!shift) return [[0, from], [half, to, 'sineInOut'], [length, from, 'sineInOut']];
  // The leg that the shift cuts in two is spread over both ends of the loop. For length 240 and
  // shift 50 the keys fall on 0, 70, 190 and 240: on to the far end, back to the start, then out
  // again to the value of frame 0. The first piece slows down and the last one speeds up, so the
  // motion runs on through the seam instead of halting there. From half onwards the same is done
  // with the ends exchanged, since the sway then begins on its way back.
  return shift < half
    ? [[0, at], [half - shift, to, 'sineOut'], [length - shift, from, 'sineInOut'], [length, at, 'sineIn']]
    : [[0, at], [length - shift, from, 'sineOut'], [length - shift + half, to, 'sineInOut'], [length, at, 'sineIn']];
};
/** The same for both scales. */
const grow = (keys: Key[]): Tracks => ({ scaleX: keys, scaleY: keys });
/**
 * One even turn in 900 frames. These are bare keys to be put under an angle, not a whole
 * animation, and the animations that use them set a length of 900 too. As 360 looks like 0, the
 * turn can repeat without a visible seam; another end value would make the rays jump.
 */
const turning: Key[] = [[0, 0], [900, 360]];

// ---- The set ----------------------------------------------------------------------------------------------------------------

/** Glints that float over the set. */
const dust = upTo(9).map((index) => ({ name: `_dust${index}`, x: 60 + ((index * 263) % 610), y: 380 + ((index * 179) % 420), start: (index * 47) % 150 }));
/**
 * Each glint waits, rises by 60 within 60 frames and fades as it goes. It is clear at both ends of
 * the loop, which hides its leap from y - 60 back to y. A start is below 150, so the last key of a
 * rise is at 210 at most and stays before the closing key at 220. That 220 is also the length of
 * ani2, into which these tracks are spread; change them together. The 1 added to the start keeps
 * two keys from meeting on frame 0 for the glint that starts at once.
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
      ] satisfies [string, Tracks],
  ),
);

/** A counter of the bar: numbers land on its icon. */
const counter = (place: number): SceneNode =>
  box(
    { name: `box_attr${place}`, x: 114 + place * 129, y: 120, width: 26, height: 70 },
    picture({ name: `image_attr${place}`, skin: `ui/tongyong/item_${place}.png`, x: 13, y: 19, ...middle, width: 52, height: 52 }),
    label({
      name: `txt_attr${place}`, longest: '8888/9998', x: 13, y: 64, ...middle, width: 126, height: 32, fontSize: 24, bold: true, color: color.white,
      align: 'center', valign: 'middle',
    }),
  );

/** A guest who is introduced: the head large, the name below. It stands on the middle of its picture, a little to the left. */
const guest = (name: string, head: string, words: string, x: number): SceneNode =>
  box(
    { name, x, y: 150, width: 180, height: 230, anchorX: 0.31, anchorY: 0.4 },
    starHead({ head, frame: `_${name}`, size: 180 }),
    bright({ name: words, longest: '奥古斯特·雷', x: -30, y: 188, width: 240, height: 44, align: 'center', valign: 'middle', fontSize: 28 }),
  );

/** What a guest in the corner says. */
const remark = (name: string, words: string, y: number): SceneNode =>
  box(
    { name, x: 140, y, width: 356, height: 78 },
    picture({ skin: skin('bubble_tail'), x: 24, y: 16, angle: 90, width: 36, height: 30 }),
    picture({ skin: skin('bubble'), x: 18, width: 338, height: 88 }),
    ink({
      name: words, longest: '这场戏一条过，大家今晚早点收工！', x: 34, width: 306, height: 84, fontSize: 22, leading: 4, align: 'center', valign: 'middle', wordWrap: true,
    }),
  );

/**
 * Roles are listed as 2, 3, 4, 0, 1 because later nodes lie in front: 0 and 1 form the front row
 * at y 276. The list of x goes by role, not by that order, so role 2 stands at 0 and role 0 at
 * 103. The announcement, the burst, the corner and the cut are hidden at first, whereas the
 * guests' box is visible. Camera and lamp both rise by 8 over the same 220 frames, which keeps the
 * lamp on the camera. In ani3 an odd count of beats ends on the value it began with, as five keys
 * 15 apart do at frame 60.
 */
const shooting: Scenes[string] = {
  nodes: [
    ground('set'),
    ...['_beam0', '_beam1'].map((name, index) =>
      picture({ name, skin: skin('spot'), x: index ? 640 : 80, y: 286, anchorX: 0.5, width: 280, height: 700, alpha: 0.5, noInput: true }),
    ),
    ...dust.map(({ name, x, y }) => show(skin('spark'), { name, x, y, width: 40, height: 40, alpha: 0 })),
    box(
      { name: 'box_cast', x: 33, y: 622, width: 657, height: 546, clickThrough: true },
      ...[2, 3, 4, 0, 1].map((role) =>
        inner('component/FilmShotingRole', { name: `role${role}`, x: [103, 359, 0, 238, 481][role], y: role < 2 ? 276 : 0, clickThrough: true }),
      ),
    ),
    show('ui/emoji/movie-camera_168.png', { name: '_camera', x: 652, y: 1100, width: 146, height: 146, scaleX: -1 }),
    show(skin('dot'), { name: '_lamp', x: 612, y: 1076, width: 14, height: 16 }),
    box(
      { name: 'box_super', y: 400, width: 720, height: 200, visible: false },
      picture({ skin: skin('toast'), x: -200, width: 1120, height: 200 }),
      show(paishe('words_ready'), { name: '_ready', x: 360, y: 62, width: 420, height: 90 }),
      richText({
        name: 'txt_super', longest: "片场人员配合地天衣无缝，拍摄马上进入大爆发状态！<font color='#FF8C01'>4s</font>", x: 60, y: 114, width: 600, height: 80, fontSize: 26,
        color: color.white, align: 'center', leading: 6, wordWrap: true,
      }),
    ),

    // One of them takes the stage and can be tapped as fast as anybody can.
    box(
      { name: 'box_baofa', width: 720, height: 1280, visible: false },
      picture({ skin: skin('veil'), y: -160, width: 720, height: 1600 }),
      show(skin('rays_violet'), { name: '_burst_rays', x: 355, y: 720, width: 1200, height: 1200, alpha: 0.7 }),
      show(paishe('words_burst'), { name: '_burst_words', x: 360, y: 350 }),
      box(
        { name: 'btn_baofa', x: 355, y: 735, width: 258, height: 200, ...middle, scaleX: 1.6, scaleY: 1.6 },
        figure({ name: 'image_baofa', x: 27, y: -54, width: 204, height: 245 }),
      ),
      show(paishe('leader'), { x: 602, y: 520, width: 130, height: 130 }),
      label({
        name: 'txt_baofa', text: '5', x: 537, y: 455, width: 130, height: 126, fontSize: 76, bold: true, color: '#3a2018', align: 'center', valign: 'middle',
      }),
      box(
        { name: 'box_baofa_txt', x: 360, y: 1010, width: 560, height: 130, ...middle },
        show(paishe('words_tap'), { x: 280, y: 34, width: 264, height: 91 }),
        bright({ text: '点得越快，属性涨得越多', x: 0, y: 86, width: 560, height: 44, align: 'center', valign: 'middle', fontSize: 28 }),
      ),
      picture({ name: '_burst_hand', skin: skin('hand'), x: 500, y: 850, noInput: true }),
    ),
    box(
      { name: 'box_guest', y: 551, width: 720, height: 330 },
      picture({ name: 'image_guest', skin: skin('dark_gold'), x: -30, y: -20, width: 780, height: 350 }),
      box(
        { name: 'box_guest_txt', x: 20, y: 40, width: 270, height: 220 },
        show(skin('rays'), { x: 135, y: 100, width: 260, height: 260, alpha: 0.4 }),
        bright({
          name: 'lab_typer1', longest: '欢迎本次特邀嘉宾上台', x: 10, width: 250, height: 200, fontSize: 40, align: 'center', valign: 'middle', leading: 10,
          wordWrap: true, color: color.gold,
        }),
      ),
      guest('box_friend', 'image_friend', 'txt_friend', 376),
      guest('box_extra', 'image_extra', 'txt_extra', 585),
    ),
    box(
      { name: 'box_corner', x: 12, y: 232, width: 128, height: 304, visible: false },
      ...upTo(2).map((place) => inner('component/FilmShotingGuest', { name: `view_guest${place}`, y: place * 147 })),
      remark('box_talk0', 'lab_typer', 24),
      remark('box_talk1', 'lab_typer2', 171),
    ),
    // The last second is over.
    box(
      { name: 'box_cut', x: 360, y: 620, width: 720, height: 500, ...middle, visible: false, noInput: true },
      show(skin('rays'), { name: '_cut_rays', x: 360, y: 250, width: 900, height: 900 }),
      show('ui/emoji/clapper-board_300.png', { x: 360, y: 230 }),
      show(paishe('words_cut'), { x: 360, y: 330 }),
    ),
    box(
      { name: 'box_top', width: 720, height: 210, clickThrough: true },
      picture(
        { skin: skin('tag_red'), x: 20, y: 20, width: 164, height: 48 },
        label({ text: '拍摄中', x: 50, width: 104, height: 46, align: 'center', valign: 'middle', fontSize: 28, color: color.white }),
      ),
      show(skin('glow'), { name: '_rec', x: 50, y: 44, width: 44, height: 44 }),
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
        _lamp: { y: sway(220, 1076, 1068), alpha: upTo(12).map((beat): Key => [beat * 20, beat % 2 ? 0 : 1, 'step']) },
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
};

/** Somebody on the set. A ball that rises over them, and what they call out, lie above them all. */
const role: Scenes[string] = {
  size: [176, 270],
  nodes: [
    show(skin('glow_gold'), { name: 'image_halo', x: 88, y: 108, width: 380, height: 380, blendMode: 'add' }),
    figure({ name: 'image_ava', width: 176, height: 215 }),
    picture({ skin: skin('pill'), x: 20, y: 226, width: 136, height: 40 }),
    label({
      name: 'txt_name', longest: '奥古斯特·雷', x: 20, y: 226, width: 136, height: 38, fontSize: 21, color: color.white, align: 'center', valign: 'middle',
    }),
    box(
      { name: 'box_talk', x: 88, y: -78, anchorX: 0.5, anchorY: 1, width: 154, height: 96, visible: false },
      box(
        { name: 'image_talk', x: 154, width: 425, height: 96, anchorX: 1 },
        picture({ skin: skin('bubble_tail'), x: 300, y: 84, width: 46, height: 34 }),
        picture({ skin: skin('bubble'), width: 425, height: 92 }),
      ),
      richText({
        name: 'txt_talk', longest: "我的小宇宙快要爆发了!<br>(快速点击获得属性奖励)<font color='#FF8C01'>3s</font>", x: -172, y: 14, width: 312, height: 66, fontSize: 22,
        color: color.ink, align: 'center', leading: 6,
      }),
    ),
  ],
  animations: { ani1: { loop: true, length: 30, tracks: { image_halo: { ...grow(sway(30, 0.9, 1.15)), alpha: sway(30, 0.7, 1) } } } },
};

/** What rises over somebody who is at their best: tap it. */
const ball: Scenes[string] = {
  size: [154, 154],
  nodes: [
    show(skin('glow_gold'), { name: '_shine', x: 77, y: 77, width: 300, height: 300 }),
    show(paishe('tu_qiu2'), { name: '_ball', x: 77, y: 77, width: 154, height: 154 }),
    bright({ text: '点我', x: 17, y: 96, width: 120, height: 50, fontSize: 32, strokeColor: '#a8480a', align: 'center', valign: 'middle' }),
  ],
  animations: { pulse: { auto: true, length: 20, tracks: { _ball: grow(sway(20, 0.96, 1.05)), _shine: grow(sway(20, 0.9, 1.1)) } } },
};

/**
 * The small card of a guest who has taken a seat at the edge of the set. The shooting page puts
 * two of them 147 apart, and the remarks beside them, at 24 and 171, are 147 apart as well, so
 * each remark keeps level with its card. A change of the height here needs all of these to follow.
 * The head of 88 starts at 20, which centres it in the width of 128.
 */
const corner: Scenes[string] = {
  size: [128, 148],
  nodes: [
    picture({ skin: skin('dark_gold'), width: 128, height: 148 }),
    starHead({ head: 'image_head', frame: 'image_q', size: 88, x: 20, y: 8 }),
    pips({ x: 12, y: 88, step: 17, size: 20 }),
    label({
      name: 'txt_name', longest: '奥古斯特·雷', x: 2, y: 108, width: 124, height: 34, fontSize: 20, color: color.white, align: 'center', valign: 'middle',
    }),
  ],
};

// ---- The ball that the crew breaks ------------------------------------------------------------------------------------------

const shards = upTo(16).map((index) => ({
  name: `_shard${index}`,
  angle: index * 22.5 + (index % 3) * 7,
  reach: 300 + ((index * 97) % 170),
  size: 24 + (index % 4) * 10,
}));
/**
 * A point on a circle around 290, 250, the middle of the box of 580 by 500 that holds the ball,
 * where the orb also has its middle. The angle is in degrees and turned into radians for the
 * cosine and sine. As y grows downwards, larger angles go clockwise: at(0, 60) is 350, 250 and
 * at(90, 300) is 290, 550, straight below. Move the orb, and both numbers here must move with it.
 */
const at = (angle: number, reach: number) => ({
  x: Math.round(290 + reach * Math.cos((angle * Math.PI) / 180)),
  y: Math.round(250 + reach * Math.sin((angle * Math.PI) / 180)),
});
/**
 * One set of tracks for each shard, under the name its picture has in the ball's box. The pictures
 * lie there with alpha 0 and are seen once the animation called shatter sets them to 1 on its
 * first frame. At its end they are clear again, so nothing has to be hidden afterwards, and it can
 * be played anew from the start.
 */
const flying: Animation['tracks'] = Object.fromEntries(
  shards.map(({ name, angle, reach }) => {
    // A shard sets out 60 from the middle, not from the very centre, and ends at its own reach on
    // the same ray. Shard 1 has the angle 22.5 + 7 = 29.5 and the reach 300 + 97 = 397, so it
    // flies from 342, 280 towards 636, 445.
    const [from, to] = [at(angle, 60), at(angle, reach)];
    // The 60 added to the last y makes the shards sink as they fly: shard 1 ends at 505 instead of
    // 445. They burst out fast and slow down, stay solid for the first half of the 24 frames and
    // fade in the second. The check of the type keeps each entry a pair of name and tracks, where
    // plain inference would make it a loose array.
    return [
      name,
      { x: [[0, from.x], [24, to.x, 'quadOut']], y: [[0, from.y], [24, to.y + 60, 'quadOut']], angle: [[0, 0], [24, 260]], alpha: [[0, 1], [12, 1], [24, 0]] },
    ] satisfies [string, Tracks];
  }),
);

/** One of the two attributes that are won. Its middle is where it bumps. */
const won = (place: number): SceneNode =>
  box(
    { name: `box_attr${place}`, x: place ? 484 : 20, y: 84, width: 216, height: 92 },
    box(
      { name: `_won${place}`, x: 108, y: 46, ...middle, width: 216, height: 92 },
      picture({ skin: skin('dark_gold'), width: 216, height: 92 }),
      picture({ name: `image_attr${place}`, skin: `ui/tongyong/item_${place}.png`, x: 12, y: 10, width: 70, height: 70 }),
      label({
        name: `txt_attr${place}`, longest: '99999', x: 86, width: 118, height: 88, fontSize: 38, bold: true, color: color.gold, align: 'center',
        valign: 'middle',
      }),
    ),
  );
/**
 * A single swell to 1.08 and back within 9 frames, for the moment an attribute grows. The name of
 * the track is put together from the place and must match the inner box made by won. The inner box
 * is the one that swells, so the outer one keeps its position and scale for code. Place 0 is
 * played as ani5 and place 1 as ani6.
 */
const bump = (place: number): Animation => ({ tracks: { [`_won${place}`]: grow([[0, 1], [3, 1.08, 'sineOut'], [9, 1, 'backOut']]) } });

/**
 * The orb rests at a scale of 1.5, and the shake in ani3 writes full scales, not factors: 1.5,
 * 1.42, 1.56, 1.5. A new size for the orb has to be entered in both places, or it will leap at the
 * first hit. The clock's hand is anchored at its lower end in the middle of the 172 dial, which
 * makes it turn about the centre. Bubbles start 7 frames apart, and the last is clear at 7 × 7 +
 * 60 = 109, before the loop of 120 ends. The countdown comes after the game in the list and so
 * covers it.
 */
const swiping: Scenes[string] = {
  nodes: [
    ground('set'),
    picture({ skin: skin('veil'), y: -160, width: 720, height: 1600 }),
    ...upTo(8).map((index) =>
      show(skin('glow'), {
        name: `_bubble${index}`, x: 50 + ((index * 197) % 640), y: 1200, width: 70 + (index % 3) * 40, height: 70 + (index % 3) * 40, alpha: 0,
      }),
    ),
    box(
      { name: 'box_game', width: 720, height: 1280 },
      show(skin('rays'), { name: '_rays', x: 370, y: 640, width: 1060, height: 1060, alpha: 0.6 }),
      picture({ name: '_view', skin: paishe('view'), x: 22, y: 350, width: 676, height: 570, noInput: true }),
      box(
        { name: 'box_ball', x: 80, y: 390, width: 580, height: 500 },
        show(skin('glow_gold'), { name: '_shine', x: 290, y: 250, width: 600, height: 600 }),
        box(
          { name: '_orb', x: 290, y: 250, width: 278, height: 262, ...middle, scaleX: 1.5, scaleY: 1.5 },
          box(
            { name: 'box_hp', width: 278, height: 262 },
            show(paishe('gauge'), { x: 139, y: 131 }),
            drawing({ name: 'sprite_hp' }),
            show(paishe('gauge_shine'), { x: 139, y: 131 }),
          ),
          picture({ name: 'image_ball', skin: paishe('orb'), x: 139, y: 131, width: 254, height: 254, ...middle, noInput: true }),
          box({ name: 'box_effect', x: 5, y: 6, noInput: true }),
          show(paishe('crack_0'), { name: 'image_crack0', x: 88, y: 172, width: 150, height: 150 }),
          show(paishe('crack_1'), { name: 'image_crack1', x: 188, y: 90, width: 130, height: 130 }),
        ),
        ...shards.map(({ name, size }, index) => show(paishe(`shard_${index % 4}`), { name, x: 290, y: 250, width: size, height: size, alpha: 0 })),
      ),
      picture(
        { name: 'image_hp', skin: skin('round_red'), x: 524, y: 450, width: 86, height: 86, noInput: true },
        label({ name: 'txt_hp', longest: '20', width: 86, height: 82, fontSize: 46, bold: true, color: color.white, align: 'center', valign: 'middle' }),
      ),
      box(
        { name: 'image_combo', x: 118, y: 430, ...middle, width: 170, height: 150, angle: -8 },
        label({
          name: 'txt_combo', longest: '20', width: 170, height: 96, fontSize: 88, bold: true, color: color.gold, stroke: 12, strokeColor: color.deep,
          align: 'center', valign: 'middle',
        }),
        show(paishe('words_combo'), { x: 85, y: 118 }),
      ),
      box(
        { name: 'box_top', width: 720, height: 230 },
        box(
          { name: 'box_time', x: 274, y: 52, width: 172, height: 172 },
          show(paishe('leader'), { x: 86, y: 86 }),
          picture({ name: '_hand', skin: paishe('hand'), x: 86, y: 86, anchorX: 0.5, anchorY: 1, noInput: true }),
          label({ name: 'txt_time', text: '7', width: 172, height: 168, fontSize: 104, bold: true, color: '#3a2018', align: 'center', valign: 'middle' }),
        ),
        ...upTo(2).map(won),
      ),
      box(
        { name: 'box_bonus', x: 40, y: 934, width: 640, height: 132 },
        picture({ skin: skin('dark_gold'), width: 640, height: 132 }),
        bright({ text: '击碎再得', y: 8, width: 640, align: 'center', fontSize: 26 }),
        ...upTo(4).flatMap((place) => [
          picture({ name: `image_bonus${place}`, skin: `ui/tongyong/item_${place}.png`, x: 22 + place * 154, y: 56, width: 54, height: 54 }),
          label({
            name: `txt_bonus${place}`, longest: '+9999', x: 80 + place * 154, y: 56, width: 92, height: 54, fontSize: 30, bold: true, color: color.gold,
            valign: 'middle',
          }),
        ]),
      ),
      box(
        { name: 'box_hint', width: 720, height: 1280 },
        show(paishe('words_swipe'), { name: '_call', x: 360, y: 1116 }),
        picture({ name: '_finger', skin: skin('hand'), x: 320, y: 1160, noInput: true }),
      ),
      show(paishe('words_great'), { name: 'image_great', x: 360, y: 640, visible: false }),
    ),
    drawing({ name: 'sprite_trail', noInput: true }),
    box(
      { name: 'box_ready', y: 520, width: 720, height: 240 },
      picture({ skin: skin('toast'), x: -200, width: 1120, height: 240 }),
      show(paishe('words_ready'), { x: 284, y: 78 }),
      bright({ text: '用手指来回划，把它击碎！', x: 20, y: 156, width: 528, align: 'center', fontSize: 30 }),
      show(paishe('leader'), { x: 626, y: 120 }),
      label({
        name: 'txt_ready', text: '3', x: 540, y: 34, width: 172, height: 168, fontSize: 104, bold: true, color: '#3a2018', align: 'center', valign: 'middle',
      }),
    ),
  ],
  animations: {
    ani1: {
      loop: true,
      length: 120,
      tracks: Object.fromEntries(
        upTo(8).map((index): [string, Tracks] => [
          `_bubble${index}`,
          {
            y: [[0, 1180], [index * 7 + 1, 1180], [index * 7 + 60, 260, 'sineInOut'], [120, 260]],
            alpha: [[0, 0], [index * 7 + 1, 0], [index * 7 + 20, 0.8], [index * 7 + 60, 0], [120, 0]],
          },
        ]),
      ),
    },
    ani2: {
      loop: true,
      length: 30,
      tracks: {
        _view: { alpha: sway(30, 1, 0.45) },
        _hand: { angle: [[0, 0], [30, 360]] },
        _finger: { x: sway(30, 210, 440) },
        _call: grow(sway(30, 1, 1.06)),
      },
    },
    ani3: { tracks: { _orb: { angle: [[0, 0], [2, 5], [4, -5], [6, 3], [8, 0]], ...grow([[0, 1.5], [2, 1.42], [5, 1.56], [8, 1.5]]) } } },
    ani4: { loop: true, length: 20, tracks: { _shine: grow(sway(20, 1, 1.2)) } },
    ani5: bump(0),
    ani6: bump(1),
    shatter: { tracks: flying },
    turn: { auto: true, length: 900, tracks: { _rays: { angle: turning } } },
  },
};

// ---- Before the shooting ----------------------------------------------------------------------------------------------------

/** Somebody of the cast, as one frame of a film: the head at one side, the names at the other. */
function card(left: boolean): Scenes[string] {
  // The two cards mirror each other in a width of 720. On the left card the words run from 300 and
  // are set to the left; on the right one they end at 80 + 340 = 420, which is 720 - 300, and are
  // set to the right. The pill below keeps to the same edges: it starts at 300 or ends at 220 +
  // 200 = 420. The const assertion keeps the alignment as exactly 'left' or 'right' instead of any
  // string.
  const words = { x: left ? 300 : 80, width: 340, align: left ? 'left' : 'right' } as const;
  // The parts arrive one after another. The film slides in from 760, more than its own width of
  // 720, and stands at frame 12. The head waits at 480 until frame 10, then rises to 246 by 20; it
  // comes before the frame picture in the list, so the frame lies over it. The name appears from
  // 12 on and glides 120 to its place, against the direction of the film, and the part follows
  // from 16 to 24. The last keys repeat the places of the layout, so these numbers must be changed
  // in pairs.
  return {
    size: [720, 250],
    nodes: [
      box(
        { name: '_film', width: 720, height: 250 },
        picture({ skin: `ui/haibao/light_${left ? 0 : 1}.png`, x: 68, y: 18 }),
        picture({ name: 'image_head', skin: 'ui/icon/star_1.png', x: left ? 194 : 526, y: 246, anchorX: 0.5, anchorY: 1, width: 234, height: 234 }),
        picture({ skin: 'ui/haibao/frame.png' }),
        bright({ name: 'txt_name', longest: '奥古斯特·雷', y: 54, height: 80, fontSize: 52, color: '#fff3c9', valign: 'middle', ...words }),
        box(
          { name: '_part', x: left ? 300 : 220, y: 142, width: 200, height: 46 },
          picture({ skin: skin('pill'), width: 200 }),
          label({ name: 'txt_role', longest: '末班车司机', width: 200, height: 44, fontSize: 26, color: color.white, align: 'center', valign: 'middle' }),
        ),
      ),
    ],
    animations: {
      ani1: {
        tracks: {
          _film: { x: [[0, left ? -760 : 760], [12, 0, 'sineOut']] },
          image_head: { y: [[0, 480], [10, 480], [20, 246, 'sineOut']] },
          txt_name: {
            alpha: [[0, 0], [12, 0], [20, 1]],
            x: [[0, words.x + (left ? 120 : -120)], [12, words.x + (left ? 120 : -120)], [22, words.x, 'sineOut']],
          },
          _part: { alpha: [[0, 0], [16, 0], [24, 1]] },
        },
      },
    },
  };
}

/** What an attribute of the director is. */
const talent = (place: number): SceneNode => {
  // Three attributes above and two below, set between them. The pairs are shifted by 20 to the
  // right and 20 up as they are used: place 0 has its middle at 328, 467 and place 3 at 390, 594.
  // To move the whole group, change the shift; to move one, change its pair. There are five pairs,
  // so a place beyond 4 finds nothing to unpack and throws.
  const [x, y] = [[308, 487], [438, 487], [571, 487], [370, 614], [502, 614]][place];
  return box(
    { name: `box_attr${place}`, x: x + 20, y: y - 20, ...middle, width: 124, height: 110 },
    picture({ name: `image_attr${place}`, skin: `ui/tongyong/item_${place}.png`, x: 62, y: 30, ...middle, width: 64, height: 64 }),
    label({
      name: `txt_attr${place}`, longest: '+99999', y: 64, width: 124, height: 42, fontSize: 32, bold: true, color: color.gold, align: 'center',
      valign: 'middle',
    }),
    label({
      name: `txt_add${place}`, longest: '', y: 100, width: 124, height: 36, fontSize: 26, bold: true, color: '#8ff08a', stroke: 4, strokeColor: color.deep,
      align: 'center', valign: 'middle',
    }),
  );
};

/**
 * The backdrop in box1, the attributes, the director and the bubble are separate nodes on the
 * page, so each can be moved or faded without the others. The bubble's box is anchored at a fifth
 * of its width and at its lower edge: it spans from 150 - 112 = 38, ends at 370, and if it is
 * scaled it grows out of the region of its tail. The director is anchored at the feet, so the
 * scale of 1.3 enlarges the figure upwards from 960.
 */
const attributes: Scenes[string] = {
  nodes: [
    box(
      { name: 'box1', width: 720, height: 1280 },
      show(skin('rays_violet'), { name: '_rays', x: 450, y: 540, width: 1000, height: 1000, alpha: 0.6 }),
      picture({ skin: skin('dark_gold'), x: 224, y: 392, width: 476, height: 300 }),
      picture({ skin: skin('spot'), x: -60, y: -160, width: 400, height: 1160, alpha: 0.35, noInput: true }),
    ),
    ...upTo(5).map(talent),
    figure({ name: 'image_avacom', x: 124, y: 960, anchorX: 0.5, anchorY: 1, width: 240, height: 400, scaleX: 1.3, scaleY: 1.3 }),
    box(
      { name: 'box0', x: 150, y: 370, anchorX: 0.2, anchorY: 1, width: 560, height: 170 },
      picture({ skin: skin('bubble'), width: 560, height: 140 }),
      picture({ skin: skin('bubble_tail'), x: 88, y: 134 }),
      ink({
        name: 'lab_typer', longest: '这个类型和剧本太搭了，灵感挡都挡不住！', x: 30, y: 12, width: 500, height: 114, fontSize: 32, leading: 8, align: 'center', valign: 'middle',
        wordWrap: true,
      }),
    ),
    box({ name: 'btn_close', visible: false }),
  ],
  animations: { turn: { auto: true, length: 900, tracks: { _rays: { angle: turning } } } },
};

/**
 * The keys are names that other code goes by: the shooting page itself asks for
 * 'component/FilmShotingRole' and 'component/FilmShotingGuest' through inner, so a key and its
 * uses have to be changed together, odd spelling included. The two cards of the cast come from one
 * function called twice, which gives each a layout and an ani1 of its own. The loading page holds
 * an empty panel of full size and the title of the film below; what goes into the panel is not
 * part of the layout.
 */
export const scenes: Scenes = {
  FilmShoting: shooting,
  'component/FilmShotingRole': role,
  'component/FilmShotingBall': ball,
  'component/FilmShotingGuest': corner,
  FilmPaiSheBigBaoFa: swiping,
  FilmStartLoding: {
    nodes: [
      ground('premiere'),
      box({ name: 'box_panel', width: 720, height: 1280 }),
      bright({
        name: 'txt_film', longest: '《末班车只等一分钟》', x: 20, y: 1202, width: 680, height: 64, fontSize: 44, color: color.gold, align: 'center', valign: 'middle',
      }),
    ],
  },
  'component/FilmStartLodingLeft': card(true),
  'component/FilmStartLodingRight': card(false),
  PaiShe_SXJC: attributes,
};
