import { box, bright, centred, color, ink, middle, picture, pill, type Scenes } from '../kit';

// What many pages share: what tells that one loads, tips, the hand that points.

export const scenes: Scenes = {
  DengLu_Load: {
    first: true,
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
      ink({ name: 'lb_tip', text: '点击空白处关闭', color: color.white, width: 720, height: 64, ...centred }),
    ],
    animations: {
      ani1: { tracks: { _strip: { scaleX: [[0, 0.2], [12, 1, 'sineOut']], alpha: [[0, 0], [12, 1]] }, lb_tip: { alpha: [[0, 0], [6, 0], [16, 1]] } } },
    },
  },

  // Its length is how long a tip can be read.
  Tips_XiaLa: {
    first: true,
    nodes: [
      box(
        { name: '_drop', y: 330, width: 720, height: 110 },
        picture({ name: 'img_bg', skin: 'ui/tongyong/kit_toast.png', x: 360, y: 55, ...middle, width: 720, height: 72 }),
        ink({
          name: 'label_Msg', longest: '期待值越高，票房加成越高！使用期待值道具，让观众更想看我们的电影~', color: color.white, x: 60, width: 600, height: 110, ...centred, leading: 6,
          wordWrap: 'even',
        }),
      ),
    ],
    animations: {
      ani1: { tracks: { _drop: { y: [[0, 230], [9, 330, 'backOut'], [72, 330], [82, 270, 'sineIn']], alpha: [[0, 0], [6, 1], [72, 1], [82, 0]] } } },
    },
  },

  // As long as the line to the server is gone.
  'component/LostLine': {
    size: [336, 60],
    nodes: [
      box(
        { name: '_sign', x: 168, y: 30, width: 336, height: 60, ...middle },
        pill({ x: 8, y: 7, width: 320 }),
        picture({ name: '_dish', skin: 'ui/emoji/satellite-antenna.png', x: 42, y: 29, width: 38, height: 38, ...middle }),
        ink({ name: '_words', text: '信号断了，正在接回…', fontSize: 24, color: color.white, x: 64, y: 7, width: 250, height: 46, ...centred }),
      ),
    ],
    animations: {
      ani1: { tracks: { _sign: { y: [[0, 0], [10, 30, 'backOut']], alpha: [[0, 0], [6, 1]] } } },
      ani2: {
        loop: true,
        auto: true,
        tracks: {
          _dish: { angle: [[0, -10], [16, 12, 'sineInOut'], [32, -10, 'sineInOut']] },
          _words: { alpha: [[0, 1], [16, 0.7, 'sineInOut'], [32, 1, 'sineInOut']] },
        },
      },
    },
  },
};
