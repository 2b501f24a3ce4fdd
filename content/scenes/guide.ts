/*
 * Builds the table of scenes for a beginner out of small local builders and shared kit parts. Data
 * flows one way: builders return nodes, the table gathers them, and animation tracks refer back to
 * them by name, so a node such as _mine and its track have to be renamed together. Confetti comes
 * as a pair, papers for the nodes and tracks for the fall animation, and both halves must come
 * from the same call. Scenes with beams also carry turn, which holds turning. Several parts start
 * hidden or at alpha 0 and depend on an animation or on code to appear.
 */
import {
  bar, box, bright, closeAnywhere, closeButton, color, confetti, digits, figure, ground, ink, inner, label, list, middle, note, panel, picture, playerHead,
  press, ribbon, richText, skin, speech, tapAnywhere, type Animation, type Place, type SceneNode, type Scenes,
} from './kit';
import { beams, golden, marquee, popAt, poster, turning } from './releaseKit';

// The first day of a new player: dialogues, the first star, the duels, new systems, quests, fame.

const four = [0, 1, 2, 3];
/**
 * The places of the level-up rewards in T_GXSJ, counted from 0, as they end up in the names
 * img_reward_0 to img_reward_4. Each takes a step of 104 for a cell of 98, so the last runs from
 * 419 to 517 within the 524 wide box_reward. That box is a sibling of the panel, not its child,
 * and lies over the panel's inset, which spans 680 to 840 on the screen while the cells begin at
 * 710. Moving the panel therefore means moving box_reward by the same amount.
 */
const five = [0, 1, 2, 3, 4];

/** What a side of a small dialogue shows: somebody's head over the front of a stage that carries their words. */
const speaker = (name: string, head: string, words: string, x: number): SceneNode =>
  box(
    { name, width: 720, height: 1280 },
    picture({ skin: 'ui/xinshouyindao/tu_wutai.png', x: 24, y: 720 }),
    picture(
      { skin: skin('frame_5'), x, y: 556, width: 190, height: 190 },
      picture({ name: head, skin: 'ui/icon/head_yingdi.png', x: -5, y: -22, width: 200, height: 200 }),
    ),
    label({
      name: words, longest: '拍电影的人那么多，观众凭什么记住你？凭你比昨天的自己多拍好一个镜头，多笑一次！', x: 62, y: 778, width: 596, fontSize: 34, color: color.ink, leading: 12, wordWrap: true,
    }),
  );

/** One of two who compete: their head, name and takings on a plate. */
const rival = (place: Place, paint: string, [head, name, score]: string[]): SceneNode =>
  picture(
    { skin: skin(paint), width: 316, height: 380, ...place },
    playerHead({ name: head, x: 83, y: 34, size: 150 }),
    bright({ name, longest: '银幕小夏小夏小', x: 16, y: 200, width: 284, height: 48, fontSize: 30, align: 'center', valign: 'middle' }),
    golden({ name: score, longest: '票房：9999.9万', x: 12, y: 262, width: 292, height: 70, fontSize: 36, align: 'center', valign: 'middle' }),
  );

/**
 * The entry of both rivals, shared by ani1 and shibai in DuanWei_HS, so a change here alters both.
 * The plates are 316 wide: at -340 the left one ends at -24, and at 740 the right one begins
 * beyond the 720 wide screen, so both start out of sight. By frame 10 they rest at 32 and 372,
 * which must equal the x given to the two rivals in the scene, or the plates would come to rest
 * elsewhere than laid out. The gap between them runs from 348 to 372, and _versus is centred on
 * its middle, 360.
 */
const duelIn: Animation['tracks'] = { _mine: { x: [[0, -340], [10, 32, 'backOut']] }, _other: { x: [[0, 740], [10, 372, 'backOut']] }, _versus: popAt(8) };
const falling = confetti(16);
const won = confetti(14);

/** What a reward lies in; code centres the row. */
const rewardBox = (place: Place, name: string, count: number, step = 104): SceneNode =>
  box(
    { name: 'box_grid', ...place },
    ...Array.from({ length: count }, (_, index) => picture({ name: `${name}${index}`, skin: skin('cell'), x: index * step + 3, width: 98, height: 98 })),
  );

/**
 * Some entries hide a rule. In XinShouYinDao1 the spread replaces props as a whole, so name, width
 * and height must be repeated beside visible. In component/XinShouYinDaoT_MXXZ the figure is
 * scaled by 1.02, and its x and y subtract the scaled half width and full height, which keeps it
 * centred on 90 with its feet at 508, on the podium. In DuanWei_HS fall runs by itself, but the
 * papers stay unseen until ani3 turns them visible. In shibai _lost waits at scale 0 until frame
 * 18, yet box_fail must also be shown.
 */
export const scenes: Scenes = {
  XinShouYinDao1: {
    nodes: [
      speaker('box_left', 'image_head_left', 'lab_typer', 44),
      // One of them speaks at a time.
      { ...speaker('box_right', 'image_head_right', 'lab_typer1', 486), props: { name: 'box_right', width: 720, height: 1280, visible: false } },
      box({ name: 'box_close1', width: 720, height: 1280 }),
      bright({ name: 'txt_close', text: '点击继续', x: 60, y: 1177, width: 600, align: 'center' }),
    ],
  },

  XinShouYinDao_MXXZ: {
    nodes: [
      ground('truss'),
      marquee(
        { x: 90, y: 34, width: 540, height: 112 },
        ink({ text: '签下第一位明星', width: 540, height: 108, fontSize: 54, align: 'center', valign: 'middle' }),
      ),
      ...four.map((place) => inner('component/XinShouYinDaoT_MXXZ', { name: `star${place}`, x: 90 + 180 * place, y: 690, ...middle })),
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
      bright({ name: 'txt_name', longest: '凌霜月', x: 62, y: 544, width: 104, height: 50, fontSize: 26, align: 'center', valign: 'middle' }),
      box(
        { name: 'box_d', x: 8, y: 40, width: 164, height: 90, visible: false },
        picture({ skin: skin('bubble'), width: 164, height: 90 }),
        ink({ name: 'txt_d', longest: '机智呆萌的卷毛神探', x: 10, width: 144, height: 86, fontSize: 22, align: 'center', valign: 'middle', wordWrap: true }),
      ),
    ],
  },

  // What a system offers that has just opened.
  T_XGNJS: {
    nodes: [
      box({ name: 'btn_close', width: 720, height: 1280 }),
      picture({ name: '_rays', skin: skin('rays'), x: 360, y: 500, ...middle, width: 1100, height: 1100, alpha: 0.7, noInput: true }),
      picture({ name: '_glow', skin: skin('glow_gold'), x: 360, y: 500, ...middle, width: 460, height: 460, noInput: true }),
      marquee(
        { x: 130, y: 190, width: 460, height: 100 },
        ink({ text: '新功能开启', width: 460, height: 96, fontSize: 46, align: 'center', valign: 'middle' }),
      ),
      picture({ name: 'image_icon', skin: 'ui/hud/xt_1.png', x: 360, y: 500, ...middle, width: 240, height: 240 }),
      panel(
        { x: 60, y: 744, width: 600, height: 220 },
        label({
          name: 'txt_desc', longest: '占下场馆，让明星天天有演出，时时有收入！', x: 40, y: 54, width: 520, height: 142, fontSize: 32, color: color.ink, align: 'center',
          valign: 'middle', leading: 10, wordWrap: true,
        }),
      ),
      ribbon('星探中心', { name: 'txt_title', longest: '市场部大楼', x: 170, y: 702, width: 380 }),
      bright({ name: 'lb_close', text: '点击空白处关闭', x: 60, y: 1177, width: 600, align: 'center' }),
    ],
    animations: {
      ani1: {
        loop: true,
        length: 600,
        tracks: {
          _rays: { angle: [[0, 0], [600, 360]] },
          _glow: {
            alpha: [
              [0, 0.6],
              [60, 1, 'sineInOut'],
              [120, 0.6, 'sineInOut'],
              [180, 1, 'sineInOut'],
              [240, 0.6, 'sineInOut'],
              [300, 1, 'sineInOut'],
              [360, 0.6, 'sineInOut'],
              [420, 1, 'sineInOut'],
              [480, 0.6, 'sineInOut'],
              [540, 1, 'sineInOut'],
              [600, 0.6, 'sineInOut'],
            ],
          },
        },
      },
    },
  },

  // ==== Duels ====================================================================================================================

  DuanWei_YQH: {
    nodes: [
      beams(360, 480, 1200, 0.4),
      panel(
        { x: 50, y: 240, width: 620, height: 640 },
        playerHead({ name: 'img_head', x: 44, y: 72, size: 150 }),
        ink({ name: 'txt_name', longest: '蜡笔小可爱', x: 214, y: 76, width: 370, height: 50, fontSize: 36, valign: 'middle' }),
        ink({ text: '你的电影，只配放给猫看！', x: 214, y: 134, width: 380, height: 84, fontSize: 28, valign: 'middle', wordWrap: true }),
        picture({ skin: skin('inset'), x: 36, y: 250, width: 548, height: 352 }),
        poster({ name: 'img_poster', title: 'txt_poster', x: 60, y: 268, width: 196, angle: -3 }),
        note({ text: '对手新片', x: 300, y: 292, width: 270, fontSize: 26 }),
        ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 300, y: 332, width: 270, height: 92, fontSize: 30, valign: 'middle', wordWrap: true }),
        note({ text: '票房', x: 300, y: 446, width: 270, fontSize: 26 }),
        label({
          name: 'txt_ticket', longest: '9999.9万', x: 300, y: 484, width: 270, height: 74, fontSize: 56, bold: true, color: color.amber, stroke: 6,
          strokeColor: color.white, valign: 'middle',
        }),
      ),
      ribbon('票房挑战书', { x: 130, y: 196, width: 460 }),
      press('接受挑战', { name: 'btn_challenge', x: 360, y: 972, width: 380, height: 104 }),
    ],
    animations: { turn: turning },
  },

  DuanWei_HS: {
    nodes: [
      box(
        { name: 'box_top', width: 720, height: 150 },
        marquee(
          { x: 130, y: 40, width: 460, height: 104 },
          ink({ text: '票房对决', width: 460, height: 100, fontSize: 50, align: 'center', valign: 'middle' }),
        ),
      ),
      picture({ name: '_light', skin: skin('rays'), x: 190, y: 450, ...middle, width: 900, height: 900, alpha: 0, noInput: true }),
      rival({ name: '_mine', x: 32, y: 280 }, 'dark_gold', ['img_my_head', 'lab_my_name', 'lab_my_score']),
      rival({ name: '_other', x: 372, y: 280 }, 'dark', ['img_t_head', 'lab_t_name', 'lab_t_score']),
      golden({ name: '_versus', text: 'VS', x: 360, y: 470, ...middle, width: 130, height: 100, fontSize: 72, align: 'center', valign: 'middle' }),
      ...won.papers.map((paper) => ({ ...paper, props: { ...paper.props, visible: false } })),
      picture({ name: '_crown', skin: 'ui/emoji/crown_160.png', x: 190, y: 268, ...middle, alpha: 0 }),
      box(
        { name: 'box_fail', x: 190, y: 640, ...middle, width: 260, height: 90, angle: -8, visible: false },
        picture(
          { name: '_lost', skin: skin('button_red'), x: 130, y: 45, ...middle, width: 260, height: 88 },
          bright({ text: '惜 败', width: 260, height: 82, fontSize: 46, align: 'center', valign: 'middle' }),
        ),
      ),
      box({ name: 'box_barrage', y: 160, width: 720, height: 110, noInput: true }),
      box(
        { name: 'box_ava', x: 72, y: 690, width: 576, height: 470 },
        speech(
          { name: 'box_tip', x: 90, y: 250, tail: 110, width: 560, height: 214 },
          label({
            name: 'lab_typer', longest: '恭喜你用《末班车只等一分钟》成功击败对手，获得进阶资格', x: 34, y: 20, width: 492, height: 172, fontSize: 32, color: color.ink, leading: 8,
            valign: 'middle', wordWrap: true,
          }),
        ),
        figure({ name: 'image_avacom', x: 90, y: 500, anchorX: 0.5, anchorY: 1, width: 180, height: 240, scaleX: 0.7, scaleY: 0.7 }),
      ),
      box({ name: 'btn_close1', width: 720, height: 1280 }),
      bright({ name: 'txt_close', text: '点击空白处关闭', x: 60, y: 1177, width: 600, align: 'center' }),
    ],
    animations: {
      ani1: { tracks: duelIn },
      ani2: { tracks: { _crown: { alpha: [[0, 0], [4, 1]], y: [[0, 120], [12, 268, 'backOut']] }, _light: { alpha: [[0, 0], [14, 0.7]] } } },
      ani3: {
        loop: true,
        length: 600,
        tracks: { _light: { angle: [[0, 0], [600, 360]] }, ...Object.fromEntries(Object.keys(won.tracks).map((name) => [name, { visible: [[0, true]] }])) },
      },
      fall: { auto: true, tracks: won.tracks },
      shibai: {
        tracks: {
          ...duelIn,
          _lost: { scaleX: [[0, 0], [18, 0], [19, 2.4, 'step'], [26, 1, 'sineIn']], scaleY: [[0, 0], [18, 0], [19, 2.4, 'step'], [26, 1, 'sineIn']] },
        },
      },
    },
  },

  // ==== Fame =====================================================================================================================

  T_GXSJ: {
    nodes: tapAnywhere(
      ...closeAnywhere('点击任意处收下'),
      beams(360, 480, 1200, 0.5),
      ...falling.papers,
      box(
        { name: 'box_exp', width: 720, height: 1280, noInput: true },
        picture({ skin: 'ui/emoji/star-struck_240.png', x: 360, y: 300, ...middle, width: 200, height: 200 }),
        panel(
          { x: 60, y: 440, width: 600, height: 330 },
          golden({ name: 'txt_exp', longest: '99999', x: 40, y: 50, width: 520, height: 110, fontSize: 84, align: 'center', valign: 'middle' }),
          bar({ name: 'prg_exp', x: 60, y: 190, width: 480, height: 28, value: 0.4 }),
          richText({
            name: 'txt_desc', longest: '还需要99999的知名度即可升级', x: 30, y: 240, width: 540, height: 50, fontSize: 28, color: color.ink, align: 'center',
            valign: 'middle',
          }),
        ),
        ribbon('知名度增加', { x: 150, y: 398 }),
      ),
      box(
        { name: 'box_lv', width: 720, height: 1280, noInput: false, clickThrough: true },
        picture({ skin: 'ui/emoji/trophy_240.png', x: 360, y: 250, ...middle, width: 200, height: 200 }),
        panel(
          { x: 40, y: 390, width: 640, height: 500 },
          ink({ text: '等级', x: 70, y: 76, width: 80, height: 64, fontSize: 32, valign: 'middle' }),
          digits({ name: 'clip_lv', skin: 'ui/tongyong/clip_1.png', value: '88', x: 170, y: 76 }),
          picture({ skin: skin('arrow'), x: 312, y: 92 }),
          digits({ name: 'clip_next_lv', skin: 'ui/tongyong/clip_1.png', value: '88', x: 380, y: 76 }),
          bar({ name: 'prg_lv', x: 70, y: 176, width: 500, height: 28, value: 0.4 }),
          note({ text: '知名度', x: 170, y: 216, width: 140, height: 44, fontSize: 26, align: 'right', valign: 'middle' }),
          label({ name: 'txt_add', longest: '+99999', x: 326, y: 216, width: 200, height: 44, fontSize: 30, bold: true, color: color.green, valign: 'middle' }),
          picture({ skin: skin('inset'), x: 34, y: 290, width: 572, height: 160 }),
        ),
        ribbon('升级啦！', { x: 150, y: 348 }),
        box(
          { name: 'box_reward', x: 98, y: 710, width: 524, height: 106 },
          ...five.map((place) => picture({ name: `img_reward_${place}`, skin: skin('cell'), x: place * 104 + 3, width: 98, height: 98 })),
        ),
      ),
    ),
    animations: { turn: turning, fall: { auto: true, tracks: falling.tracks } },
  },

  // ==== Quests ===================================================================================================================

  ZhuXianRenWu_PT: {
    nodes: [
      panel(
        { x: 122, y: 380, width: 476, height: 480 },
        picture(
          { skin: skin('pill'), x: 168, y: 60, width: 140, height: 46 },
          bright({ name: 'txt_num', longest: '5/5', width: 140, height: 43, fontSize: 26, align: 'center', valign: 'middle' }),
        ),
        richText({
          name: 'txt_desc', longest: '累计推广上映中的电影99次(999.9万/999.9万)', x: 30, y: 120, width: 416, height: 100, fontSize: 32, color: color.ink, align: 'center',
          valign: 'middle', leading: 8, wordWrap: true,
        }),
        picture({ skin: skin('inset'), x: 20, y: 234, width: 436, height: 128 }),
        rewardBox({ x: 30, y: 249, width: 416, height: 98 }, 'grid', 4),
        press('领 取', { name: 'btn_enter', x: 238, y: 422, width: 280 }),
      ),
      ribbon('主线任务', { x: 170, y: 338, width: 380 }),
      closeButton({ x: 590, y: 390, visible: false }),
    ],
  },

  ZhuXianRenWu_TS: {
    nodes: [
      picture({ name: '_rays', skin: skin('rays_violet'), x: 360, y: 480, ...middle, width: 1000, height: 1000, alpha: 0.6, noInput: true }),
      box(
        { name: '_paper', x: 360, y: 610, ...middle, width: 560, height: 560 },
        panel(
          { width: 560, height: 560 },
          box(
            { name: 'box_open', x: 60, y: 66, width: 440, height: 210 },
            picture({ skin: skin('glow_gold'), x: 110, y: -10, width: 220, height: 220 }),
            picture({ name: 'image_icon', skin: 'ui/hud/xt_1.png', x: 150, y: 8, width: 140, height: 140 }),
            ink({ name: 'txt_open', longest: '市场部大楼', y: 156, width: 440, height: 50, fontSize: 36, align: 'center', valign: 'middle' }),
          ),
          box(
            { name: 'box_grid', x: 230, y: 120, width: 100, height: 100, visible: false },
            picture({ name: 'grid', skin: skin('cell'), width: 98, height: 98 }),
          ),
          note({ text: '完成任务即可开启', y: 284, width: 560, fontSize: 24, align: 'center' }),
          richText({
            name: 'txt_desc', longest: '累计推广上映中的电影99次(9999/9999)', x: 40, y: 324, width: 480, height: 96, fontSize: 32, color: color.ink, align: 'center',
            valign: 'middle', leading: 8, wordWrap: true,
          }),
          press('领 取', { name: 'btn_shot', x: 280, y: 486, width: 300 }),
        ),
        ribbon('新功能任务', { x: 90, y: -42, width: 380 }),
        closeButton({ x: 546, y: 16 }),
      ),
    ],
    animations: { ani1: { tracks: { _paper: popAt(0, 12), _rays: { alpha: [[0, 0], [14, 0.6]], angle: [[0, 0], [20, 20]] } } } },
  },

  ZhuXianYuLan: {
    nodes: [
      panel(
        { x: 40, y: 430, width: 640, height: 330 },
        picture({ skin: skin('inset'), x: 24, y: 68, width: 592, height: 140 }),
        richText({
          name: 'txt_desc', longest: '获得条件：累计推广上映中的电影99次', x: 30, y: 224, width: 580, height: 76, fontSize: 28, color: color.ink, align: 'center',
          valign: 'middle', wordWrap: true,
        }),
      ),
      list('component/BeiBao_T', { name: 'list', longest: 5, x: 73, y: 512, width: 560, height: 112, rows: 1, elastic: 100 }),
      ribbon('任务奖励', { x: 150, y: 388 }),
      closeButton({ x: 668, y: 442 }),
    ],
  },
};
