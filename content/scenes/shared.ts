/*
 * Builds small pieces that appear over or inside other pages: a loading mark, a pointing hand, two
 * kinds of tips, item cells and the stage of the tutorial. Most of the motion is in animations
 * called ani1, so code can start each piece in the same way; the loading mark and the hand repeat,
 * the tips run once. The tutorial page uses one helper twice, and whether a title is passed
 * decides two things at once: that speaker is visible at first and wears a ribbon with a name.
 */
import { box, bright, color, figure, ink, label, middle, picture, type SceneNode, type Scenes } from './kit';

// What many pages share: what tells that one loads, tips, hints, the hand that points.

/** Somebody of the tutorial on a small stage, whose front shows what they say. Code puts the figure at 113, 286 of its place. */
const talker = (name: string, figureName: string, words: string, title?: string): SceneNode[] => [
  box(
    // One of them speaks at a time.
    { name, width: 720, height: 1280, visible: !!title },
    picture({ skin: 'ui/tongyong/kit_spot.png', x: 110, y: -180, width: 500, height: 1090, alpha: 0.45, noInput: true }),
    picture({ skin: 'ui/xinshouyindao/tu_wutai.png', x: 24, y: 874 }),
    picture({ skin: 'ui/tongyong/kit_floor.png', x: 230, y: 870, width: 260 }),
    figure({ name: figureName, x: 360 - 113 * 2.2, y: 890 - 286 * 2.2, width: 226, height: 286, scaleX: 2.2, scaleY: 2.2 }),
    label({
      name: words, longest: '欢迎来到星河片场！从今天起，这里就交给你啦。先去签下你的第一位明星，再拍出第一部卖座好片吧！', x: 62, y: 934, width: 596, fontSize: 34, color: color.ink, leading: 12,
      wordWrap: true,
    }),
    ...(title
      ? [
          picture(
            { skin: 'ui/tongyong/kit_ribbon.png', x: 44, y: 838, width: 150, height: 66 },
            bright({ name: title, longest: '影帝', width: 150, height: 60, fontSize: 30, align: 'center', valign: 'middle' }),
          ),
        ]
      : []),
  ),
];

/**
 * Loops end as they began: the loading mark turns a full 360 in 36 frames, and the hand returns to
 * scale 1 and y 14. The ring bursts at frame 8, when the hand is smallest, and is clear again at
 * 22, which hides its leap back to 0.3. The dropping tip arrives by frame 9, rests until 72 and is
 * gone at 82; to give more time to read, move the keys at 72 and 82 together in both tracks. In
 * the tutorial box_close1 follows both speakers and covers the whole page, so it lies over them.
 */
export const scenes: Scenes = {
  DengLu_Load: {
    nodes: [
      picture({ name: '_turn', skin: 'ui/tongyong/kit_spinner.png', x: 360, y: 620, ...middle }),
      bright({ text: '加载中…', x: 210, y: 684, width: 300, align: 'center' }),
    ],
    animations: { ani1: { loop: true, tracks: { _turn: { angle: [[0, 0], [36, 360]] } } } },
  },

  'component/XinShouYinDao_Shou': {
    size: [96, 96],
    nodes: [
      picture({ name: '_ring', skin: 'ui/tongyong/kit_glow_gold.png', ...middle, width: 120, height: 120 }),
      picture({ name: '_hand', skin: 'ui/tongyong/kit_hand.png', anchorX: 0.4, anchorY: 0.06 }),
    ],
    animations: {
      ani1: {
        loop: true,
        tracks: {
          _hand: {
            scaleX: [[0, 1], [8, 0.86, 'sineInOut'], [22, 1, 'sineInOut']],
            scaleY: [[0, 1], [8, 0.86, 'sineInOut'], [22, 1, 'sineInOut']],
            y: [[0, 14], [8, 0, 'sineInOut'], [22, 14, 'sineInOut']],
          },
          _ring: { scaleX: [[0, 0.3], [8, 0.3], [22, 1.5, 'sineOut']], scaleY: [[0, 0.3], [8, 0.3], [22, 1.5, 'sineOut']], alpha: [[0, 0], [8, 1], [22, 0]] },
        },
      },
    },
  },

  'component/Tips_T': {
    size: [720, 64],
    nodes: [
      picture({ name: '_strip', skin: 'ui/tongyong/kit_toast.png', x: 360, y: 32, ...middle, width: 720, height: 64 }),
      label({ name: 'lb_tip', text: '点击空白处关闭', fontSize: 26, color: color.white, width: 720, height: 64, align: 'center', valign: 'middle' }),
    ],
    animations: {
      ani1: { tracks: { _strip: { scaleX: [[0, 0.2], [12, 1, 'sineOut']], alpha: [[0, 0], [12, 1]] }, lb_tip: { alpha: [[0, 0], [6, 0], [16, 1]] } } },
    },
  },

  // Its length is how long a tip can be read.
  Tips_XiaLa: {
    nodes: [
      box(
        { name: '_drop', y: 330, width: 720, height: 110 },
        picture({ name: 'img_bg', skin: 'ui/tongyong/kit_toast.png', x: 360, y: 55, ...middle, width: 720, height: 72 }),
        label({
          name: 'label_Msg', longest: '期待值越高，票房加成越高！使用期待值道具，让观众更想看我们的电影~', fontSize: 28, color: color.white, x: 60, width: 600, height: 110, align: 'center',
          valign: 'middle', leading: 6, wordWrap: true,
        }),
      ),
    ],
    animations: {
      ani1: { tracks: { _drop: { y: [[0, 230], [9, 330, 'backOut'], [72, 330], [82, 270, 'sineIn']], alpha: [[0, 0], [6, 1], [72, 1], [82, 0]] } } },
    },
  },

  // An item: code puts its grid in the place of the picture.
  'component/BeiBao_T': {
    size: [112, 112],
    nodes: [
      box(
        { name: 'box_content', x: 53, y: 53, ...middle, width: 106, height: 106 },
        picture({ name: 'grid', skin: 'ui/tongyong/kit_cell.png' }),
      ),
      picture({ name: 'image_select', skin: 'ui/tongyong/wpk_2.png', visible: false, noInput: true }),
    ],
  },

  'component/BeiBao_T1': {
    size: [138, 164],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/tongyong/kit_cell.png', x: 16, y: 10 }),
      ink({ name: 'lab_name', longest: '高级搜罗券', y: 124, width: 138, fontSize: 22, align: 'center' }),
    ],
  },

  XinShouYinDao: {
    nodes: [
      ...talker('box_left', 'image_left', 'lab_typer', 'ttx_left_name'),
      ...talker('box_right', 'image_right', 'lab_typer1'),
      box({ name: 'box_close1', width: 720, height: 1280 }),
      bright({ name: 'txt_close', text: '点击继续', x: 60, y: 1177, width: 600, align: 'center' }),
    ],
  },
};
