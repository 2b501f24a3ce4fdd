/*
 * Lays out two screens and the prize tile that the second one repeats. The first is split into
 * halves by side, called once for each star with its number and its left edge; the number goes
 * into the node names, so both halves are built alike and stay distinguishable. The second sets
 * eight tiles in a circle around a button, with the chosen star above and a reward bar below.
 * Everything in that circle is measured from CENTRE, and the shaking of the reward shares one
 * curve for width and height.
 */
import {
  bar, box, bright, bubble, button, canopy, cell, centred, closeArea, color, figure, foot, golden, ground, ink, inner, middle, picture, pill, pips, plate,
  press, richInk, skin, tapHint, type, upTo, type Key, type SceneNode, type Scenes,
} from '../kit';

// Cheering: the choice between two stars, and the ring of prizes around the one who was chosen.

const side = (n: number, x: number): SceneNode[] => [
  box(
    { name: `panel_star${n}`, x, y: 250, width: 360, height: 620, noInput: true },
    figure({ name: `img_star_${n}`, x: 180, y: 620, anchorX: 0.5, anchorY: 1, width: 300, height: 560 }),
  ),
  box(
    { name: `box_starName_${n}`, x, y: 880, width: 360, height: 60, noInput: true },
    pill({ x: 40, width: 280, height: 54 }, bright({ name: `lb_starName_${n}`, longest: '查拉·图斯特拉', width: 280, height: 50, ...centred, fontSize: 30 })),
  ),
  box(
    { name: `box_xingji_${n}`, x, y: 944, width: 360, height: 40, noInput: true },
    pips({ name: `img_star_${n}_`, x: 180, anchorX: 0.5, step: 28, size: 32 }),
  ),
  box(
    { x, y: 990, width: 360, height: 110, clickThrough: true },
    press('打Call', { name: `btn_call_${n}`, kind: n === 1 ? 'blue' : 'gold', x: 180, y: 54, width: 280, height: 92 }),
  ),
  box(
    { x, y: 180, width: 360, height: 110, noInput: true },
    box(
      { name: `box_tip${n}`, x: 180, y: 100, anchorX: 0.5, anchorY: 1, width: 330, height: 100, visible: false },
      bubble({ width: 330, height: 100 }),
      ink({ name: `lb_tip${n}`, longest: '我会哭会笑，还会自己卸妆~', wordWrap: 'even', x: 16, width: 298, height: 94, ...centred, fontSize: type.note }),
    ),
  ),
];

/**
 * Middle of the ring, in the coordinates of the upper box of the second screen. The wheel picture,
 * the tiles, box_spin and btn_get all hang on it, so they move together. box_spin starts 105 left
 * of it and above it, half of its 210, which brings the middle of btn_spin back to 360, 690.
 */
const CENTRE = { x: 360, y: 690 };
/**
 * From the middle of the ring to the middle of a tile. Tiles are 120 × 140 and neighbours stand
 * 236 × 0.707 = 167 apart in one direction, so they do not touch; below about 198 those at the
 * sides would begin to overlap. Outwards there is little room as well: the lowest tile has its
 * middle at 690 + 236 = 926 and ends at 996, and the box with the reward bar starts at 1010.
 */
const REACH = 236;
/**
 * Keys of frame, value and, where given, easing. At the 60 frames a second of "yaobai" it grows to
 * 1.2 in 0.2 seconds, holds until 0.7 and is back at 1 after 1.1; the rest of the 120 frames is a
 * pause. It begins and ends at 1, so the loop does not jump. The hold ends at frame 42, where the
 * rocking in the angle track also comes to rest.
 */
const SWELL: Key[] = [[0, 1], [12, 1.2, 'sineInOut'], [42, 1.2], [66, 1]];

/**
 * Names are looked up within one scene, so panel_star1 can be half a screen in the first and the
 * upper panel in the second. In the second, btn_get lies hidden on the same middle as box_spin, so
 * only one of the two should be shown at a time. box_rewardIcon is anchored in its middle, which
 * makes it swell and rock in place. Its angle track sets ten keys, at frames 9, 12 and so on to
 * 36, changing between 5 and -5, then returns to 0 at 42.
 */
export const scenes: Scenes = {
  MingXingZhuanFang_1: {
    nodes: [
      ground('versus'),
      closeArea(),
      golden({ text: '为明星打Call', edge: 'top', y: 50, width: 720, height: 90, ...centred, fontSize: 66 }),
      bright({ name: 'lb_countDown', longest: '离结束:2天23小时', edge: 'top', y: 140, width: 720, height: 40, ...centred, fontSize: 26 }),
      ...side(1, 0),
      ...side(2, 360),
      bright({ name: 'lb_tishi', longest: '您的街区等级还没有达到2阶~', y: 1104, width: 720, height: 46, ...centred, fontSize: 30 }),
      tapHint(),
    ],
  },
  MingXingZhuanFang_2: {
    nodes: [
      ground('casting'),
      picture({ name: 'img_bg', skin: skin('veil'), edge: 'fill', width: 720, height: 1280, alpha: 0.25 }),
      box(
        { edge: 'top', width: 720, height: 1164, clickThrough: true },
        plate({ x: 14, y: 88, width: 692, height: 310 }),
        box(
          { name: 'panel_star1', x: 30, y: 92, width: 660, height: 306, clickThrough: true },
          box(
            { x: -14, width: 254, height: 302, clipped: true, noInput: true },
            figure({ name: 'box_figure', x: 125, y: 430, anchorX: 0.5, anchorY: 1, width: 230, height: 460 }),
          ),
          richInk({
            name: 'lb_starName', longest: '查拉·图斯特拉(120/120)', x: 240, y: 16, width: 420, height: 44, valign: 'middle', fontSize: 30,
            color: color.white,
          }),
          pips({ name: 'img_star_1_', x: 240, y: 66, step: 28, size: 32 }),
        ),
        box(
          { name: 'box_title', x: 270, y: 204, anchorX: 0, anchorY: 0, width: 300, height: 96, noInput: true },
          bubble({ width: 300, height: 96 }),
          ink({ name: 'lb_title', longest: '我会哭会笑，还会自己卸妆~', wordWrap: 'even', x: 16, width: 268, height: 90, ...centred, fontSize: type.note }),
        ),
        box(
          { name: 'panel_star2', x: 586, y: 200, width: 104, height: 150 },
          picture({ name: 'img_star2', skin: 'ui/icon/star_1.png', width: 104, height: 104 }),
          pips({ name: 'img_star_2_', x: 52, y: 106, anchorX: 0.5, step: 15, size: 20 }),
        ),
        box(
          { name: 'box_hint', x: 628, y: 196, anchorX: 0.5, anchorY: 1, width: 140, height: 58, noInput: true, visible: false },
          bubble({ width: 140, height: 58 }),
          ink({ text: '点我换人~', width: 140, height: 50, ...centred, fontSize: type.note }),
        ),
        bright({ name: 'lb_countDown', longest: '离结束:2天23小时', x: 270, y: 336, width: 320, height: 40, valign: 'middle', fontSize: type.note }),
        picture({ name: 'img_ring', skin: 'ui/huodongshi/wheel.png', ...CENTRE, ...middle, noInput: true, alpha: 0.7 }),
        ...upTo(8).map((slot) => {
          // Eighths of a circle in radians. The 90 taken off puts slot 0 at the top instead of at
          // the right, and because y grows downwards the slots then run clockwise: 2 at the right,
          // 4 at the bottom, 6 at the left.
          const angle = ((slot * 45 - 90) * Math.PI) / 180;
          // Slot 1 lies at -45 degrees, so x = 360 + 166.9 and y = 690 - 166.9, rounded to 527 and
          // 523. Rounding keeps the tiles on whole units and removes the tiny remainder that the
          // cosine leaves for slots 0 and 4. Every tile has the same names inside, so it is
          // view_slot0 to view_slot7 that tell them apart.
          return inner(
            'component/MingXingZhuanFang_JP',
            { name: `view_slot${slot}`, x: Math.round(CENTRE.x + REACH * Math.cos(angle)), y: Math.round(CENTRE.y + REACH * Math.sin(angle)), ...middle },
          );
        }),
        box(
          { name: 'box_spin', x: CENTRE.x - 105, y: CENTRE.y - 105, width: 210, height: 210 },
          button(
            { name: 'btn_spin', skin: skin('round_gold'), x: 105, y: 105, ...middle, width: 210, height: 210 },
            golden({ text: '打Call', y: 40, width: 210, height: 70, ...centred, fontSize: 46 }),
            pill({ x: 40, y: 116, width: 130, height: 42 }),
            picture({ skin: 'ui/icon/item_1.png', x: 44, y: 116, width: 42, height: 42 }),
            bright({ name: 'lb_cost', longest: '80', x: 90, y: 116, width: 76, height: 40, valign: 'middle', fontSize: 26 }),
          ),
        ),
        press('领取', { name: 'btn_get', kind: 'green', ...CENTRE, width: 220, height: 100, visible: false }),
      ),
      box(
        { edge: 'bottom', y: 1010, width: 720, height: 144, clickThrough: true },
        plate({ x: 14, width: 692, height: 140 }),
        box(
          { name: 'box_bar', x: 30, y: 20, width: 470, height: 110, noInput: true },
          picture({ name: 'img_haogan', skin: 'ui/icon/item_17.png', x: 44, y: 50, ...middle, width: 88, height: 88 }),
          bar({ name: 'pro_haogan', x: 100, y: 26, width: 350, height: 28, value: 0.3 }),
          bright({ name: 'lb_haogan', longest: '100/100', x: 100, y: 58, width: 350, height: 40, ...centred, fontSize: 26 }),
        ),
        box(
          { name: 'box_reward', x: 520, y: 8, width: 180, height: 130, clickThrough: true },
          box(
            { name: 'box_rewardIcon', x: 90, y: 42, ...middle, width: 84, height: 84 },
            cell({ name: 'img_reward', width: 84 }),
          ),
          bright({ name: 'lb_kucun', longest: '库存：100/100', y: 92, width: 180, height: 34, ...centred, fontSize: type.small }),
        ),
      ),
      canopy('为明星打Call'),
      foot(),
    ],
    animations: {
      // The pages that wait are shaken every two seconds.
      yaobai: {
        fps: 60,
        loop: true,
        length: 120,
        tracks: {
          box_rewardIcon: {
            scaleX: SWELL,
            scaleY: SWELL,
            angle: [[0, 0], ...upTo(10).map((swing): Key => [9 + 3 * swing, swing % 2 ? -5 : 5]), [42, 0]],
          },
        },
      },
    },
  },
  'component/MingXingZhuanFang_JP': {
    size: [120, 140],
    nodes: [
      plate({ width: 120, height: 140 }),
      picture({ name: 'img_select', skin: skin('row_gold'), width: 120, height: 140, noInput: true, visible: false }),
      cell({ name: 'grid', x: 14, y: 10, width: 92 }),
      bright({ name: 'lb_name', longest: '高级剧情课', y: 104, width: 120, height: 32, ...centred, fontSize: type.small }),
    ],
  },
};
