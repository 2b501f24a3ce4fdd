/*
 * Lays out the dialogs that any part of the game may need, as data keyed by scene name. The two
 * alerts let a presenter speak, and share one text style so that their words sit alike in the
 * bubble; the others are panels with a ribbon, filled through named nodes. Several nodes are
 * alternatives that lie in the same place, and code that opens a dialog has to choose between
 * them. Rewards and the club add animations that start by themselves, whose tracks must match the
 * names of nodes in the same scene. The notice dialog has a separate scene for a single entry.
 */
import {
  box, bright, centred, checkBox, closeAnywhere, closeButton, color, confetti, grid, ink, list, middle, note, panel, picture, presenter, press, ribbon, row,
  scrollPanel, skin, speech, type, type Scenes,
} from '../kit';

// Dialogs that belong to no feature: alerts, prices, rewards, notices, settings, the club.

/** What the presenter says: up to four lines in the middle of the bubble. */
const said = {
  x: 40,
  y: 20,
  width: 540,
  height: 180,
  fontSize: type.head,
  color: color.ink,
  align: 'center',
  valign: 'middle',
  leading: 8,
  wordWrap: true,
} as const;

/**
 * Paper scraps for the reward dialog. One call gives both halves, the nodes in `papers` and their
 * movement in `tracks`, and T_HDJL2 takes both from this one result, so that each track meets the
 * node it was made for; two separate calls would give no such promise. It runs once, when the
 * module loads, not each time the dialog opens. In the scene the papers come after the rays and
 * before the gift and the panel, so they fall in front of the light but behind what the player
 * reads. Their tracks form an animation of their own, apart from the slow turn of the rays.
 */
const falling = confetti(14);

/** One choice of the settings: what it is about, and a switch. */
const choice = (text: string, icon: string, name: string, y: number) =>
  row(
    { x: 40, y, width: 520, height: 100 },
    picture({ skin: icon, x: 22, y: 18, width: 64, height: 64 }),
    ink({ text, x: 106, height: 100, valign: 'middle', fontSize: type.head }),
    checkBox({ name, skin: skin('switch'), states: 2, x: 448, y: 50, ...middle }),
  );

/**
 * In Tips_1, lb_content and lab_text cover each other, so only one should hold text; wordWrap
 * 'even' must follow `...said`, or the spread would set it back to true. btn_recharge also shares
 * the place of btn_sure and needs it hidden. Tips_2 pads its button label by 52 below to leave
 * room for the price. Rays turn 360 degrees in 600 frames, 0.6 a frame, and end as they began, so
 * a repeat shows no jump. In GongGao, box_show is 600 wide to match an entry of GongGao_T, and
 * box_empty lies over the list, visible until code hides it.
 */
export const scenes: Scenes = {
  Tips_1: {
    first: true,
    nodes: [
      ...presenter({}),
      speech(
        { name: 'box_lable', x: 200, y: 560, tail: 150 },
        ink({ name: 'lb_content', longest: '网络连接已断开，请检查网络后重新登录。若多次失败，请稍后再来片场看看~', ...said, wordWrap: 'even' }),
        ink({ name: 'lab_text', ...said }),
      ),
      press('确 定', { name: 'btn_sure', x: 535, y: 810, width: 270 }),
      press('前往充值', { name: 'btn_recharge', x: 535, y: 810, width: 210, visible: false }),
      press('免费领取', { name: 'btn_receive', kind: 'green', x: 350, y: 810, width: 210, visible: false }),
      closeButton({ x: 662, y: 312 }),
    ],
  },

  Tips_2: {
    nodes: [
      ...presenter({}),
      speech(
        { name: 'box_lable', x: 200, y: 560, tail: 150 },
        ink({ name: 'lab_typer', longest: '购买一个明星位，让更多大牌加入我们的剧组吧！', ...said }),
        ink({ name: 'lab_max', longest: '当前最高价：12.5万', x: 40, y: 168, width: 540, fontSize: type.note, color: color.inkSoft, align: 'center' }),
      ),
      press(
        '确 定',
        { name: 'btn_sure', x: 530, y: 800, width: 290, height: 124, labelSize: 36, labelPadding: [0, 0, 52, 0] },
        picture({ skin: skin('price'), x: 45, y: 66, width: 200 }),
        picture({ name: 'image_type', skin: 'ui/hud/item_jb.png', x: 62, y: 68, width: 38, height: 38 }),
        ink({ name: 'txt_cost', longest: '9999.9万', x: 104, y: 66, width: 126, height: 42, color: color.green, ...centred }),
      ),
      checkBox(
        { name: 'btn_check', skin: skin('check'), states: 2, x: 428, y: 944, ...middle },
        bright({ text: '不再提示', x: 56, height: 44, valign: 'middle', fontSize: type.note }),
      ),
      bright({ name: 'lab_limit', longest: '今日可购买次数：10/10', x: 385, y: 884, width: 290, fontSize: type.note, align: 'center' }),
      press('前 往', { name: 'btn_go', kind: 'blue', x: 530, y: 1030, width: 290 }),
      box({ name: 'box0' }),
      closeButton({ x: 662, y: 312 }),
    ],
  },

  T_HDJL2: {
    nodes: closeAnywhere(
      '点击任意处收下',
      picture({ name: '_rays', skin: skin('rays'), x: 360, y: 400, ...middle, width: 1300, height: 1300, alpha: 0.6, noInput: true }),
      ...falling.papers,
      picture({ skin: 'ui/emoji/wrapped-gift_240.png', x: 240, y: 250, noInput: true }),
      panel({ name: 'img_panel', x: 40, y: 540, width: 640, height: 280 }),
      ribbon('恭喜获得', { x: 150, y: 494 }),
      box(
        { name: 'box_reward', x: 360, y: 600, anchorX: 0.5, width: 600, height: 178 },
        list('component/BeiBao_T1', { name: 'list', longest: 5, width: 600, height: 178, rows: 1, elastic: 100 }),
      ),
      note({ name: 'txt_desc', longest: '(可在背包中签约任意六星明星)', x: 60, y: 770, width: 600, fontSize: type.small, align: 'center' }),
      press(
        '领取双倍',
        { name: 'btn_share', kind: 'blue', x: 360, y: 1010, width: 320 },
        picture({ name: 'img_share', skin: 'ui/tongyong/tu_fenxiang2.png', x: 26, y: 22 }),
      ),
      box(
        { name: 'box_ad_tip', x: 210, y: 877, width: 300, height: 70 },
        picture({ skin: skin('bubble'), width: 300, height: 60 }),
        picture({ skin: skin('bubble_tail'), x: 127, y: 54 }),
        ink({ text: '看段视频，奖励翻倍！', width: 300, height: 58, fontSize: type.note, ...centred }),
      ),
    ),
    animations: { turn: { auto: true, length: 600, tracks: { _rays: { angle: [[0, 0], [600, 360]] } } }, fall: { auto: true, tracks: falling.tracks } },
  },

  GongGao: {
    nodes: [
      box(
        { name: 'box_info', y: 128, width: 720, height: 1023 },
        panel({ name: 'box_all', x: 24, y: 42, width: 672, height: 981 }),
        ribbon('公 告', { x: 150 }),
        picture({ skin: skin('bubble'), x: 196, y: 108, width: 440, height: 76 }),
        ink({ text: '导演，片场有新消息！', x: 196, y: 108, width: 440, height: 74, ...centred }),
        picture({ skin: 'ui/emoji/megaphone_120.png', x: 60, y: 88 }),
        box(
          { x: 44, y: 222, width: 632, height: 777 },
          scrollPanel(
            { name: 'panel_list', width: 632, height: 777 },
            box({ name: 'box_show', x: 16, y: 8, width: 600 }),
          ),
        ),
        box(
          { name: 'box_empty', x: 44, y: 300, width: 632, height: 400 },
          picture({ skin: 'ui/emoji/popcorn_160.png', x: 236, y: 40 }),
          note({ text: '暂时没有公告，先去拍部好片吧~', y: 240, width: 632, align: 'center', fontSize: type.body }),
        ),
        closeButton({ x: 672, y: 62 }),
      ),
    ],
  },

  'component/GongGao_T': {
    size: [600, 200],
    nodes: [
      picture({ name: 'img_bg', skin: skin('row'), width: 600, height: 200 }),
      picture({ skin: 'ui/emoji/megaphone.png', x: 18, y: 14, width: 48, height: 48 }),
      ink({ name: 'lb_title', longest: '新片场开放与活动预告', x: 78, y: 20, width: 500, fontSize: 30 }),
      ink({
        name: 'lb_txt', longest: '尊敬的制片人：\n星河片场将于本周五开放，届时可拍摄全新的科幻剧本。', x: 28, y: 74, width: 544, fontSize: type.note, color: color.inkSoft, wordWrap: 'even',
      }),
    ],
  },

  SheZhi: {
    nodes: [
      panel(
        { x: 60, y: 330, width: 600, height: 590 },
        choice('音 乐', 'ui/emoji/musical-note.png', 'check_0', 76),
        choice('音 效', 'ui/emoji/speaker-high-volume.png', 'check_1', 196),
        press('返回登录', { name: 'btn_back', kind: 'red', x: 300, y: 424, width: 320 }),
        note({ name: 'lab_version', longest: '版本：kvo.1.0.0', y: 518, width: 600, align: 'center' }),
      ),
      ribbon('设 置', { x: 150, y: 288 }),
      closeButton({ x: 648, y: 344 }),
    ],
  },

  JuLeBu: {
    nodes: [
      picture({ name: '_rays', skin: skin('rays_violet'), x: 360, y: 470, ...middle, width: 1100, height: 1100, alpha: 0.7, noInput: true }),
      panel(
        { x: 60, y: 300, width: 600, height: 690 },
        picture({ skin: skin('inset'), x: 28, y: 70, width: 544, height: 260 }),
        ...['star_6', 'star_12', 'star_21', 'star_33'].map((name, index) =>
          picture({ skin: `ui/icon/${name}.png`, x: 56 + index * 124, y: 100, width: 116, height: 116 }),
        ),
        ink({ text: '片场的人都在这里', y: 248, width: 600, fontSize: 36, align: 'center' }),
        ...[
          ['ui/emoji/speech-balloon.png', '拍片遇到难题，来这里问'],
          ['ui/emoji/clapper-board.png', '对片场有想法，来这里说'],
          ['ui/emoji/waving-hand.png', '想认识别的导演，来这里聊'],
        ].map(([icon, text], index) =>
          box(
            { ...grid(index, { x: 96, y: 356, stepY: 56 }), height: 48 },
            picture({ skin: icon, width: 44, height: 44 }),
            ink({ text, x: 62, height: 46, valign: 'middle' }),
          ),
        ),
      ),
      ribbon('制片人俱乐部', { x: 150, y: 258 }),
      press('去聊聊', { name: 'btn_go', x: 360, y: 904, width: 320 }),
      closeButton({ x: 648, y: 314 }),
    ],
    animations: { turn: { auto: true, length: 600, tracks: { _rays: { angle: [[0, 0], [600, 360]] } } } },
  },
};
