/*
 * Lays out the dialogues and reward pages of the tutorial as plain data: nested nodes whose names
 * are what other code can reach. Two builders make the speaking sides, one with a whole figure on
 * a stage and one with a framed head, and the scene table places a left and a right copy of each
 * on the same ground. The texts given as longest are samples of the greatest length, while the
 * real words are meant for the named nodes. The falling papers come from the duels in two halves,
 * nodes and tracks, which have to be used together.
 */
import {
  bar, beams, box, bright, celebration, cells, centred, closeAnywhere, color, digits, figure, golden, ground, ink, inner, marquee, middle, note, panel,
  picture, press, ribbon, richInk, running, skin, tapArea, tapHint, turning, type, upTo, wreath, type SceneNode, type Scenes,
} from '../kit';
import { falling } from '../career/duels';

// The first day of a new player: dialogues, the first star, new systems.

/** Somebody of the tutorial on a small stage, whose front shows what they say. Code puts the figure at 113, 286 of its place. */
const talker = (name: string, figureName: string, words: string, title?: string): SceneNode[] => [
  box(
    // One of them speaks at a time.
    { name, width: 720, height: 1280, visible: !!title },
    picture({ skin: 'ui/tongyong/kit_spot.png', x: 110, y: -180, width: 500, height: 1090, alpha: 0.45, noInput: true }),
    picture({ skin: 'ui/xinshouyindao/tu_wutai.png', x: 24, y: 874 }),
    picture({ skin: 'ui/tongyong/kit_floor.png', x: 230, y: 870, width: 260 }),
    figure({ name: figureName, x: 360 - 113 * 2.2, y: 890 - 286 * 2.2, width: 226, height: 286, scaleX: 2.2, scaleY: 2.2 }),
    ink({
      name: words, longest: '欢迎来到星河片场！从今天起，这里就交给你啦。先去签下你的第一位明星，再拍出第一部卖座好片吧！', x: 62, y: 934, width: 596, fontSize: 34, leading: 12,
      wordWrap: true,
    }),
    ...(title
      ? [
          picture(
            { skin: 'ui/tongyong/kit_ribbon.png', x: 44, y: 838, width: 150, height: 66 },
            bright({ name: title, longest: '影帝', width: 150, height: 60, fontSize: 30, ...centred }),
          ),
        ]
      : []),
  ),
];

/** What a side of a small dialogue shows: somebody's head over the front of a stage that carries their words. */
const speaker = (name: string, head: string, words: string, x: number): SceneNode =>
  box(
    { name, width: 720, height: 1280 },
    picture({ skin: 'ui/xinshouyindao/tu_wutai.png', x: 24, y: 720 }),
    picture(
      { skin: skin('frame_5'), x, y: 556, width: 190, height: 190 },
      picture({ name: head, skin: 'ui/icon/head_yingdi.png', x: -5, y: -22, width: 200, height: 200 }),
    ),
    ink({
      name: words, longest: '拍电影的人那么多，观众凭什么记住你？凭你比昨天的自己多拍好一个镜头，多笑一次！', x: 62, y: 778, width: 596, fontSize: 34, leading: 12, wordWrap: true,
    }),
  );

/**
 * A title also decides who starts visible in talker, so box_left shows and box_right waits hidden.
 * In XinShouYinDao1 the new props replace the old ones whole, so name and size are repeated. In
 * the star component image_guang is drawn after the pill: its gold plate lands at 6, 542, two
 * beyond the pill on each side, and covers it, while txt_name comes later and stays readable. The
 * star scales by 1.02 from its corner, so 508 - 243 * 1.02 keeps its feet at 508. In T_GXSJ
 * box_reward lies outside the panel; move both together to keep the cells on the inset.
 */
export const scenes: Scenes = {
  XinShouYinDao: {
    nodes: [
      ...talker('box_left', 'image_left', 'lab_typer', 'ttx_left_name'),
      ...talker('box_right', 'image_right', 'lab_typer1'),
      tapArea('box_close1'),
      tapHint('点击继续'),
    ],
  },

  XinShouYinDao1: {
    nodes: [
      speaker('box_left', 'image_head_left', 'lab_typer', 44),
      // One of them speaks at a time.
      { ...speaker('box_right', 'image_head_right', 'lab_typer1', 486), props: { name: 'box_right', width: 720, height: 1280, visible: false } },
      tapArea('box_close1'),
      tapHint('点击继续'),
    ],
  },

  XinShouYinDao_MXXZ: {
    nodes: [
      ground('truss'),
      marquee(
        { x: 90, y: 34, width: 540, height: 112 },
        ink({ text: '签下第一位明星', width: 540, height: 108, fontSize: 54, ...centred }),
      ),
      ...upTo(4).map((place) => inner('component/XinShouYinDaoT_MXXZ', { name: `star${place}`, x: 90 + 180 * place, y: 690, ...middle })),
      press('签 约', { name: 'btn_sign', x: 360, y: 1120, width: 380, height: 104 }),
    ],
  },

  'component/XinShouYinDaoT_MXXZ': {
    size: [180, 620],
    nodes: [
      picture({ skin: skin('podium'), x: 90, y: 508, ...middle, width: 176, height: 40 }),
      picture({ skin: skin('pill'), x: 8, y: 544, width: 164, height: 52 }),
      picture(
        { name: 'image_guang', skin: skin('glow_gold'), x: -70, y: 100, width: 320, height: 400, visible: false, noInput: true },
        picture({ skin: skin('spot'), x: 10, y: -230, width: 300, height: 650 }),
        picture({ skin: skin('button_gold'), x: 76, y: 442, width: 168, height: 56 }),
      ),
      figure({ name: 'image_ava', x: 90 - 91 * 1.02, y: 508 - 243 * 1.02, width: 182, height: 243, scaleX: 1.02, scaleY: 1.02 }),
      picture({ name: 'image_type', skin: 'ui/tongyong/tu_guoqi1.png', x: 18, y: 555, width: 42, height: 30 }),
      bright({ name: 'txt_name', longest: '凌霜月', x: 62, y: 544, width: 104, height: 50, ...centred }),
      box(
        { name: 'box_d', x: 8, y: 40, width: 164, height: 90, visible: false },
        picture({ skin: skin('bubble'), width: 164, height: 90 }),
        ink({ name: 'txt_d', longest: '机智呆萌的卷毛神探', x: 10, width: 144, height: 86, fontSize: type.note, ...centred, wordWrap: 'even' }),
      ),
    ],
  },

  // What a system offers that has just opened.
  T_XGNJS: celebration(
    {
      title: '新功能开启',
      emblem: { name: 'image_icon', skin: 'ui/hud/xt_1.png', width: 176, height: 176 },
      words: { name: 'txt_title', longest: '市场部大楼' },
    },
    panel(
      { x: 60, y: 660, width: 600, height: 190 },
      ink({
        name: 'txt_desc', longest: '占下场馆，让明星天天有演出，时时有收入！', x: 40, y: 20, width: 520, height: 150, fontSize: 32, ...centred, leading: 10,
        wordWrap: 'even',
      }),
    ),
  ),

  T_GXSJ: {
    nodes: closeAnywhere(
      '点击任意处收下',
      beams(360, 480, 1200, 0.5),
      ...falling.papers,
      box(
        { name: 'box_exp', width: 720, height: 1280, noInput: true },
        picture({ skin: 'ui/emoji/star-struck_240.png', x: 360, y: 300, ...middle, width: 200, height: 200 }),
        panel(
          { x: 60, y: 440, width: 600, height: 330 },
          golden({ name: 'txt_exp', longest: '99999', x: 40, y: 50, width: 520, height: 110, fontSize: 84, ...centred }),
          bar({ name: 'prg_exp', x: 60, y: 190, width: 480, height: 28, value: 0.4 }),
          richInk({ name: 'txt_desc', longest: '还需要99999的知名度即可升级', x: 30, y: 240, width: 540, height: 50, ...centred }),
        ),
        ribbon('知名度增加', { x: 150, y: 398 }),
      ),
      box(
        { name: 'box_lv', width: 720, height: 1280, noInput: false, clickThrough: true },
        wreath({ x: 360, y: 208 }, { skin: 'ui/emoji/trophy_160.png', width: 150, height: 150 }),
        panel(
          { x: 40, y: 390, width: 640, height: 500 },
          ink({ text: '等级', x: 70, y: 76, width: 80, height: 64, fontSize: 32, valign: 'middle' }),
          digits({ name: 'clip_lv', skin: 'ui/tongyong/clip_1.png', value: '88', x: 170, y: 76 }),
          picture({ skin: skin('arrow'), x: 312, y: 92 }),
          digits({ name: 'clip_next_lv', skin: 'ui/tongyong/clip_1.png', value: '88', x: 380, y: 76 }),
          bar({ name: 'prg_lv', x: 70, y: 176, width: 500, height: 28, value: 0.4 }),
          note({ text: '知名度', x: 170, y: 216, width: 140, height: 44, fontSize: type.body, align: 'right', valign: 'middle' }),
          ink({ name: 'txt_add', longest: '+99999', x: 326, y: 216, width: 200, height: 44, fontSize: 30, color: color.green, valign: 'middle' }),
          picture({ skin: skin('inset'), x: 14, y: 290, width: 612, height: 160 }),
        ),
        ribbon('升级啦！', { x: 150, y: 348 }),
        cells('img_reward_', 5, { name: 'box_reward', x: 360, y: 712 }),
      ),
    ),
    animations: { turn: turning, running, fall: { auto: true, tracks: falling.tracks } },
  },
};
