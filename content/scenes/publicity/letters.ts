/*
 * Builds the desk where letters are read and stamped, and the animations that play on it. The
 * letter hangs from the top of the screen and the controls from the bottom, so the gap between
 * them grows on higher screens. Code fills in the texts and pictures, then shows either the single
 * button of `box_deal_normal` or the two of `box_deal_choice`, which share one place. The whole
 * desk starts hidden, as do the empty notice, the award, the mask and the help bubble. Backdrop
 * and mask run from -160 to 1440, beyond the 1280 of the scene at both ends.
 */
import {
  box, bright, button, centred, checkBox, color, ink, middle, note, panel, picture, press, skin, type, type Animation, type SceneNode,
} from '../kit';

// The desk with the official letters.

export const letters: SceneNode = box(
  { name: 'box_deal', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  picture({ skin: 'ui/backdrop/desk.jpg', y: -160, width: 720, height: 1600 }),
  box(
    { name: 'box_deal_act_0', width: 720, height: 900, clickThrough: true },
    box(
      { name: 'box_deal_letter', x: 14, y: 128, width: 600, height: 760 },
      picture({ name: '_sheet', skin: 'ui/xuanchuanbu/paper.png' }),
      picture({ name: 'img_deal_icon_old', skin: 'ui/xuanchuanbu/gongwen_2.jpg', x: 40, y: 40, width: 520, height: 280 }),
      picture({ name: 'img_deal_icon', skin: 'ui/xuanchuanbu/gongwen_1.jpg', x: 40, y: 40, width: 520, height: 280 }),
      picture({ name: 'img_deal_quality', skin: 'ui/xuanchuanbu/pz_3.png', x: 30, y: 30, width: 540, height: 300, noInput: true }),
      ink({ name: 'lab_deal_to', longest: '尊敬的奥古斯特·雷：', x: 44, y: 344, width: 500, height: 50, valign: 'middle', fontSize: 34, color: color.brown }),
      ink({
        name: 'lab_deal_text', longest: '城北养老院来信：大家想看您的片子，请把字幕放大一点，把结局讲快一点。祝您票房大卖！', x: 44, y: 404, width: 512, height: 240, wordWrap: 'even',
        leading: 16, fontSize: 38,
      }),
      ink({ name: 'lab_deal_from', longest: '寄件人：奥古斯特·雷', x: 44, y: 674, width: 400, height: 48, valign: 'middle', fontSize: 30, color: color.brown }),
      picture({ skin: 'ui/xuanchuanbu/seal.png', x: 500, y: 682, ...middle, angle: 12, noInput: true }),
      picture({ name: 'img_deal_stamp', skin: 'ui/xuanchuanbu/tu_jieshou1.png', x: 436, y: 600, ...middle, angle: -10, noInput: true }),
    ),
    box(
      { name: 'box_deal_none', x: 110, y: 330, width: 500, height: 260, noInput: true, visible: false },
      panel({ width: 500, height: 260 }),
      picture({ skin: 'ui/emoji/open-mailbox-with-lowered-flag_120.png', x: 250, y: 96, ...middle }),
      ink({ name: 'lab_deal_none', text: '公文都处理完啦！', y: 174, width: 500, height: 56, ...centred, fontSize: 34, color: color.brown }),
    ),
    box(
      { name: 'box_deal_award', x: 314, y: 400, ...middle, width: 420, height: 90, noInput: true, visible: false },
      picture({ skin: skin('pill'), width: 420, height: 84 }),
      picture({ name: 'img_deal_award', skin: 'ui/icon/item_2.png', x: 24, y: 4, width: 76, height: 76 }),
      bright({ name: 'lab_deal_award', longest: '期待值道具X9999万', x: 108, width: 290, height: 80, valign: 'middle', fontSize: 30, color: color.gold }),
    ),
  ),
  box(
    { name: 'box_deal_act_1', edge: 'bottom', y: 914, width: 720, height: 260 },
    panel({ x: -12, width: 744, height: 300 }),
    ink({ name: 'lab_deal_count', longest: '待处理：10/10（01时59分后恢复1件）', x: 26, y: 24, width: 440, height: 44, valign: 'middle', fontSize: 25 }),
    checkBox({ name: 'check_deal_auto', skin: skin('check'), states: 2, x: 496, y: 46, ...middle }),
    ink({ text: '自动批阅', x: 524, y: 24, width: 110, height: 44, valign: 'middle', fontSize: 25 }),
    button({ name: 'btn_deal_help', skin: skin('help'), x: 672, y: 46, ...middle, width: 56, height: 56 }),
    box(
      { name: 'box_deal_normal', width: 720, height: 240, clickThrough: true },
      press('批 阅', { name: 'btn_deal_ok', x: 360, y: 146, width: 420, height: 100 }),
    ),
    box(
      { name: 'box_deal_choice', width: 720, height: 240, clickThrough: true, visible: false },
      press('拒 绝', { name: 'btn_deal_refuse', kind: 'red', x: 194, y: 146, width: 280, height: 96 }),
      press('接 受', { name: 'btn_deal_accept', kind: 'green', x: 526, y: 146, width: 280, height: 96 }),
    ),
  ),
  picture({ name: 'img_deal_mask', y: -160, width: 720, height: 1600, visible: false }),
  box(
    { name: 'box_deal_help', edge: 'bottom', x: 100, y: 710, width: 600, height: 210, visible: false },
    picture({ skin: skin('bubble'), width: 600, height: 210 }),
    note({
      text: '公文会一件一件寄来，批阅就有酬谢。\n收到合作邀请时，接受还是拒绝由你决定！\n提升VIP等级，桌上能放更多公文，还能自动批阅。', x: 30, y: 20, width: 550, height: 164, valign: 'middle',
      wordWrap: 'even', leading: 8, fontSize: type.note,
    }),
  ),
);

/**
 * Tracks find their nodes by name, and their end values must agree with the layout above. In
 * `zhang` the stamp reaches scale 1 at frame 5, the frame of the `hit` event and of the letter's
 * first jolt; the letter goes 128, 136, 124 and back to 128, its own y. `fanye` leaves
 * `img_deal_icon` at scaleX 0.02, skewY -14 and alpha 0, uncovering `img_deal_icon_old`. Play
 * `fanye_0` after it, since its first keys undo the skew and the alpha. `piao` starts from the
 * award's own y of 400, and its 27 frames take 0.9 seconds at the default 30.
 */
export const letterMoves: Record<string, Animation> = {
  /** The stamp falls, and the letter jolts. */
  zhang: {
    length: 15,
    events: { 5: 'hit' },
    tracks: {
      img_deal_stamp: { scaleX: [[0, 3], [5, 1, 'quadIn']], scaleY: [[0, 3], [5, 1, 'quadIn']], alpha: [[0, 0], [4, 1]] },
      box_deal_letter: { y: [[5, 128], [6, 136], [8, 124], [10, 128]] },
    },
  },
  /** The picture curls away to the left. */
  fanye: {
    length: 12,
    tracks: { img_deal_icon: { scaleX: [[0, 1], [12, 0.02, 'sineIn']], skewY: [[0, 0], [6, -9], [12, -14]], alpha: [[8, 1], [12, 0]] } },
  },
  /** The next one settles. */
  fanye_0: { length: 6, tracks: { img_deal_icon: { scaleX: [[0, 1.03], [6, 1, 'sineOut']], skewY: [[0, 0]], alpha: [[0, 1]] } } },
  /** The thanks rise over the letter. */
  piao: {
    length: 27,
    tracks: {
      box_deal_award: {
        visible: [[0, true], [27, false, 'step']], scaleX: [[0, 0], [6, 1, 'backOut']], scaleY: [[0, 0], [6, 1, 'backOut']],
        y: [[6, 400], [27, 310, 'sineOut']],
        alpha: [[0, 1], [19, 1], [27, 0]],
      },
    },
  },
};
