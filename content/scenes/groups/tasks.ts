/*
 * Lays out the window for the daily group tasks and the chest that opens when there is more to
 * give. BAR and CHESTS drive the upper part: the bar, its starting point, the score tag, the
 * chests and their numbers are all placed from them, so moving the bar moves them together, while
 * the panels below keep their own fixed y. Each task is a component/JiTuanT_RW row inside
 * list_task. Animations find their nodes by name, so _taken, _chest, _lid and the like must be
 * renamed in the nodes and in the tracks at once.
 */
import {
  bar, beams, box, bright, cell, centred, closeButton, color, figure, ink, inner, list, middle, note, panel, picture, press, ribbon, richInk, row, skin, speech,
  turning, type, upTo, type Scenes,
} from '../kit';

// What a group is asked for every day, and the chests that all members fill together.

/** The bar, and where the chests stand: in its gaps, the last one behind its end. */
const BAR = { x: 64, y: 336, width: 530 };
/**
 * These are shares of the bar's width, measured from its left end, and serve only to place things;
 * they are not the scores at which a chest opens. The first chest's centre is at 64 + 530 * 0.172,
 * about 155, and the last at 64 + 530 * 1.083, about 638, which is 44 past the bar's end at 594.
 * The index in this array also becomes the number in view_chest_0 and lab_factor_0, so the order
 * matters, and a chest and its number stay paired because both are mapped from the same array.
 */
const CHESTS = [0.172, 0.485, 0.79, 1.083];

/**
 * Four tasks fill list_task exactly, 4 * 158 + 3 * 8 = 656; more must scroll. The three buttons of
 * a row share one spot and only btn_jiequ starts visible, so whoever shows another must hide it.
 * In T_HDBX _raised has its hinge at 260 * 0.45 = 117, equal to its y, so its top meets the other
 * chest pictures. _chest is anchored at its foot, so squashing keeps it on the ground. It shakes
 * until frame 10; the lid is gone by 13 as _raised grows from 11, gold rises from 12 and the words
 * come from 14.
 */
export const scenes: Scenes = {
  JiTuan_RW: {
    nodes: [
      box(
        { x: 30, y: 40, width: 220, height: 170, clipped: true, noInput: true },
        figure({ name: 'image_avacom', x: 110, y: 370, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      ),
      speech(
        { x: 252, y: 158, tail: 20, width: 420, height: 80 },
        ink({ text: '大家一起做任务，宝箱人人有份！', x: 16, width: 388, height: 76, ...centred, fontSize: type.note }),
      ),
      panel({ x: 16, y: 200, width: 688, height: 1000 }),
      ribbon('集团任务', { x: 150, y: 158 }),
      closeButton({ x: 678, y: 212 }),
      bar({ name: 'pro_score', ...BAR, height: 26, value: 0.3 }),
      picture({ name: 'img_point', skin: 'ui/tongyong/tu_dian1.png', x: BAR.x, y: BAR.y + 13, ...middle }),
      ...CHESTS.map((place, chest) =>
        inner('component/BaoXiang', { name: `view_chest_${chest}`, x: BAR.x + BAR.width * place, y: BAR.y - 2, ...middle }),
      ),
      ...CHESTS.map((place, chest) =>
        ink({
          name: `lab_factor_${chest}`, longest: '100', x: BAR.x + BAR.width * place - 50, y: BAR.y + 44, width: 100, height: 34, ...centred,
          fontSize: type.note, color: color.brown,
        }),
      ),
      box(
        { name: 'box_score', x: BAR.x, y: BAR.y - 48, anchorX: 0.5, width: 64, height: 44, noInput: true },
        picture({ skin: skin('tag_red'), width: 64, height: 36 }),
        bright({ name: 'lab_score', longest: '100', width: 64, height: 34, ...centred, fontSize: type.note }),
      ),
      picture({ skin: skin('inset'), x: 32, y: 426, width: 656, height: 92 }),
      richInk({ name: 'lab_count', longest: '(每日21:00重置)还可完成：3/3', x: 50, y: 434, width: 460, height: 40, valign: 'middle', fontSize: type.note }),
      note({ name: 'lab_vip', longest: 'VIP提升至12级可提升完成任务的次数', x: 50, y: 474, width: 440, height: 34, valign: 'middle', fontSize: type.small }),
      press('提升次数', { name: 'btn_vip', kind: 'blue', x: 592, y: 470, width: 170, height: 64 }),
      box(
        { x: 28, y: 528, width: 664, height: 656 },
        list('component/JiTuanT_RW', { name: 'list_task', longest: 5, width: 664, height: 656, columns: 1, spaceY: 8, elastic: 100 }),
      ),
      box({ name: 'img_mask', y: -160, width: 720, height: 1600, visible: false }),
      box(
        { name: 'box_preview', x: 360, y: 384, anchorX: 0.5, width: 324, height: 110, visible: false },
        picture({ name: 'img_preview_bg', skin: skin('bubble'), width: 324, height: 110, solid: true }),
        ...upTo(4).map((place) => cell({ name: `img_preview_${place}`, x: 15 + 75 * place, y: 21, width: 68 })),
      ),
    ],
  },

  'component/JiTuanT_RW': {
    size: [664, 158],
    nodes: [
      row({ name: 'img_bg', x: 4, width: 656, height: 152 }),
      ...upTo(6).map((star) =>
        picture({ name: `img_star_${star}`, skin: 'ui/tongyong/tu_xing_jb3.png', x: 24 + 28 * star, y: 10, width: 28, height: 28, noInput: true }),
      ),
      richInk({
        name: 'lab_desc', longest: '用喜剧电影拿下2000万票房，共1次，完成后集团积分+10', x: 24, y: 40, width: 286, height: 96, valign: 'middle', wordWrap: 'even',
        leading: 4, fontSize: type.small,
      }),
      cell({ name: 'img_award_0', x: 320, y: 42, width: 83 }),
      cell({ name: 'img_award_1', x: 412, y: 42, width: 83 }),
      note({ name: 'lab_copies', longest: '3/3 份', x: 506, y: 8, width: 146, height: 32, ...centred, fontSize: type.small }),
      box(
        { name: 'box_pro', x: 318, y: 8, width: 190, height: 24, noInput: true, visible: false },
        bar({ name: 'pro_task', y: 2, width: 110, height: 18, value: 0.5 }),
        ink({ name: 'lab_pro', longest: '10/10', x: 116, y: -6, width: 74, height: 32, valign: 'middle', fontSize: type.small }),
      ),
      press('接 取', { name: 'btn_jiequ', x: 579, y: 88, width: 142, height: 66 }),
      press('放 弃', { name: 'btn_abandon', kind: 'red', x: 579, y: 88, width: 142, height: 66, visible: false }),
      press('领 取', { name: 'btn_lingqu', kind: 'green', x: 579, y: 88, width: 142, height: 66, visible: false }),
      picture(
        { name: 'img_done', skin: skin('stamp'), x: 579, y: 84, ...middle, width: 140, height: 58, angle: -8, noInput: true, visible: false },
        ink({ text: '已完成', width: 140, height: 54, ...centred, color: color.green }),
      ),
      picture({ name: '_taken', skin: skin('glow_gold'), x: 579, y: 88, ...middle, width: 240, height: 160, alpha: 0, noInput: true }),
    ],
    animations: {
      jiequ: { tracks: { _taken: { alpha: [[0, 0], [4, 1], [14, 0]], scaleX: [[0, 0.6], [14, 1.5, 'sineOut']], scaleY: [[0, 0.6], [14, 1.5, 'sineOut']] } } },
    },
  },

  // The last chests hold something more, which jumps out by itself.
  T_HDBX: {
    nodes: [
      beams(360, 560, 900, 0.7),
      picture({ name: '_glow', skin: skin('glow_gold'), x: 360, y: 560, ...middle, width: 700, height: 700, alpha: 0, noInput: true }),
      box(
        { name: '_chest', x: 360, y: 690, anchorX: 0.5, anchorY: 1, width: 260, height: 260, noInput: true },
        // Lids turn about their hinge, and gold rises from behind the rim.
        picture({ name: '_raised', skin: 'ui/jituan/chest_raised.png', y: 117, anchorY: 0.45, width: 260, height: 260 }),
        picture({ name: '_gold', skin: 'ui/jituan/chest_gold.png', width: 260, height: 260 }),
        picture({ name: '_lid', skin: 'ui/jituan/chest_lid.png', width: 260, height: 260 }),
        picture({ skin: 'ui/jituan/chest_body.png', width: 260, height: 260 }),
      ),
      box(
        { name: 'box_words', x: 360, y: 780, ...middle, width: 460, height: 90, noInput: true },
        picture({ skin: skin('ribbon_pink'), width: 460, height: 84 }),
        bright({ text: '还有惊喜！', width: 460, height: 78, ...centred, fontSize: type.title }),
      ),
    ],
    animations: {
      turn: turning,
      ani1: {
        fps: 24,
        tracks: {
          _chest: {
            angle: [[0, 0], [2, -5], [4, 5], [6, -7], [8, 7], [10, 0]],
            scaleX: [[0, 1], [8, 1], [11, 1.12, 'sineOut'], [15, 1.15, 'backOut']],
            scaleY: [[0, 1], [8, 1], [11, 0.82, 'sineOut'], [15, 1.2, 'backOut']],
          },
          _lid: { scaleY: [[0, 1], [11, 1], [13, 0.3]], alpha: [[0, 1], [13, 0, 'step']] },
          _raised: { scaleY: [[0, 0], [11, 0], [15, 1, 'backOut']] },
          _gold: { y: [[0, 60], [12, 60], [17, 0, 'backOut']] },
          _glow: { alpha: [[0, 0], [10, 0.3], [14, 1], [29, 0.8]] },
          box_words: { scaleX: [[0, 0], [14, 0], [19, 1, 'backOut'], [29, 1]], scaleY: [[0, 0], [14, 0], [19, 1, 'backOut'], [29, 1]] },
        },
      },
    },
  },
};
