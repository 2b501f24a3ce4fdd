/*
 * Describes the scripts tab and the windows around it: a scrolling list of series with a search
 * panel below, the waiting screen, the find, the gold celebration, the achievements and the
 * details of one script. The tab is exported by itself as a node tree, while the rest sits in a
 * table keyed by scene path. Paths tie the pieces together: the list names ZuopinRender as its
 * row, and that row embeds five ZuopinPoster views. Both celebrations build their poster through
 * one helper, whose frame number 1 or 3 picks the picture behind the poster, with the next number,
 * 2 or 4, laid over it.
 */
import {
  beams, box, bright, button, cell, centred, checkBox, closeArea, closeButton, color, figure, ground, heading, ink, inner, list, middle, note, panel, picture,
  pips, plate, press, redDot, ribbon, richInk, scrollPanel, skin, starHead, tapHint, turning, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { goalsAsked, rolesAsked, scriptHead } from '../film/scriptParts';

// Scripts: whole series, the search for new ones, and what became of them.

export const works: SceneNode = box(
  { name: 'box_zuopin', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  plate(
    { x: 12, y: 160, width: 564, height: 66 },
    ...upTo(5).flatMap((type) => [
      picture({ name: `img_zp_attr_${type}`, skin: `ui/tongyong/item_${type}.png`, x: 36 + type * 110, y: 32, ...middle, width: 46, height: 46 }),
      bright({ name: `txt_zp_attr_${type}`, longest: '+999', x: 62 + type * 110, y: 8, width: 62, height: 48, valign: 'middle', fontSize: type < 5 ? 22 : 24 }),
    ]),
  ),
  button(
    {
      name: 'btn_zp_achiev', skin: skin('button_gold'), x: 648, y: 193, ...middle, width: 130, height: 66, label: '成就', labelSize: 28,
      labelColors: color.brown, labelPadding: [0, 0, 5, 0],
    },
    redDot({ name: 'img_zp_achievRed', x: 104, y: -8 }),
  ),
  box(
    { name: 'box_zp_list', x: 10, y: 236, width: 700, height: 758 },
    list('component/ZuopinRender', { name: 'list_zuopin', edge: 'fill', longest: 3, width: 700, height: 758, columns: 1, spaceY: 10, elastic: 100 }),
  ),
  panel(
    { name: 'box_zp_bottom', edge: 'bottom', x: 4, y: 1000, width: 712, height: 200 },
    box(
      { name: 'box_zp_cost', x: 24, y: 30, width: 170, height: 56 },
      picture({ name: 'img_zp_cost', skin: 'ui/icon/item_7.png', width: 52, height: 52 }),
      ink({ name: 'txt_zp_cost', longest: '免费1/1', x: 58, width: 116, height: 50, valign: 'middle' }),
    ),
    richInk({ name: 'txt_zp_count', longest: '今日可搜：15/15', x: 24, y: 92, width: 210, height: 40, fontSize: type.small }),
    press('搜罗剧本', { name: 'btn_zp_search', x: 372, y: 82, width: 300 }),
    press('免费获取', { name: 'btn_zp_free', kind: 'green', x: 372, y: 82, width: 300, visible: false }),
    box(
      { name: 'box_zp_free', x: 540, y: 60, width: 160, height: 44, visible: false },
      checkBox({ name: 'check_zp_free', skin: skin('check'), states: 2 }),
      note({ name: 'txt_zp_free', longest: '观看免费', x: 48, width: 110, height: 42, valign: 'middle' }),
    ),
  ),
);

/** A poster in its frame, as it is found or celebrated. */
const found = (frame: 1 | 3, ...words: SceneNode[]): SceneNode[] => [
  picture({ skin: `ui/tongyong/tu_jb2_${frame}.png`, x: 0, y: 0, width: 330, height: 490 }),
  picture({ name: 'img_poster', skin: 'ui/icon/juben_1.jpg', x: 10, y: 10, width: 310, height: 470 }),
  picture({ skin: `ui/tongyong/tu_jb2_${frame + 1}.png`, width: 330, height: 490 }),
  pips({ x: 165, y: 434, anchorX: 0.5, step: 40, size: 42 }),
  ...words,
];

/**
 * Keys are the paths that lists and embedded views refer to, so renaming one means changing its
 * users too. Five posters of 128 at steps of 134 fill exactly 664, the width of their box. The
 * activate track finds its node by the name _flash, which rests at alpha 0, peaks at 5 and is gone
 * again at 26. In DaoYan_JBXQ the offsets add up: the cast is 221 high and the goals start at 221,
 * tickets at 451 plus 120 give 571 for the prizes. Prizes are numbered from 6, so 6 must be
 * subtracted for the position: number 8 lands at 18 + 240 = 258.
 */
export const scenes: Scenes = {
  // A series of scripts. Code draws those that the player lacks in the dark.
  'component/ZuopinRender': {
    size: [700, 350],
    nodes: [
      picture({ skin: skin('row'), width: 700, height: 346 }),
      picture({ name: 'img_gold', skin: skin('row_gold'), width: 700, height: 346, visible: false }),
      ink({ name: 'txt_name', longest: '长安夜行系列', x: 24, y: 10, width: 300, height: 44, valign: 'middle', fontSize: 30, color: color.brown }),
      richInk({ name: 'txt_bonus', longest: '系列集齐后导演全属性 +28(已激活)', x: 24, y: 52, width: 480, height: 38, valign: 'middle', fontSize: type.note }),
      picture({ name: 'img_lock', skin: skin('lock'), x: 650, y: 48, ...middle, width: 44, height: 44 }),
      press('激 活', { name: 'btn_jihuo', kind: 'green', height: 60, x: 606, y: 48, width: 150, visible: false }),
      box(
        { name: 'box_posters', x: 350, y: 96, anchorX: 0.5, width: 664, height: 240 },
        ...upTo(5).map((place) => inner('component/ZuopinPoster', { name: `view_poster_${place}`, x: place * 134 })),
      ),
      picture({ name: '_flash', skin: skin('glow_gold'), x: 350, y: 170, ...middle, width: 900, height: 460, alpha: 0, noInput: true }),
    ],
    animations: {
      activate: {
        tracks: { _flash: { alpha: [[0, 0], [5, 1], [26, 0]], scaleX: [[0, 0.2], [26, 1.3, 'sineOut']], scaleY: [[0, 0.2], [26, 1.3, 'sineOut']] } },
      },
    },
  },
  'component/ZuopinPoster': {
    size: [128, 240],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/tongyong/tu_jb2_1.png', width: 128, height: 192 }),
      picture({ name: 'img_poster', skin: 'ui/icon/juben_1.jpg', x: 5, y: 5, width: 118, height: 182 }),
      picture({ name: 'img_frame', skin: 'ui/tongyong/tu_jb2_2.png', width: 128, height: 192 }),
      pips({ x: 64, y: 164, anchorX: 0.5, step: 18, size: 20 }),
      picture({ name: 'img_cover', skin: skin('veil'), x: 3, y: 3, width: 122, height: 186, noInput: true, visible: false }),
      box(
        { name: 'box_goals', x: 64, y: 200, anchorX: 0.5, width: 114, height: 34 },
        ...upTo(3).map((goal) => picture({ name: `img_goal_${goal}`, skin: 'ui/daoyan/tu_kuang.png', x: goal * 40 })),
      ),
    ],
  },

  DaoYan_SX: {
    nodes: [
      ground('study'),
      box(
        { name: 'box_all', x: 160, y: 92, width: 400, height: 400 },
        figure({ name: 'image_search', x: 200, y: 400, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      ),
      bright({ text: '正在旧纸堆里翻找……', y: 600, width: 720, height: 60, ...centred, fontSize: 38 }),
    ],
  },

  DaoYan_HDJB: {
    nodes: [
      ground('ovation'),
      beams(360, 480, 1000),
      ribbon('搜罗到啦！', { x: 150, y: 110 }),
      box(
        { name: 'box_film', x: 360, y: 520, ...middle, width: 330, height: 600 },
        ...found(1, bright({ name: 'txt_film', longest: '《末班车只等一分钟》', x: -135, y: 510, width: 600, height: 60, ...centred, fontSize: 38 })),
      ),
      box(
        { name: 'box_item', x: 360, y: 500, ...middle, width: 330, height: 400, visible: false },
        cell({ name: 'img_item', x: 165, y: 150, ...middle, width: 106, scaleX: 2, scaleY: 2 }),
        bright({ name: 'txt_item', longest: '会唱歌的留声机', x: -135, y: 290, width: 600, height: 60, ...centred, fontSize: 38 }),
      ),
      box(
        { name: 'box_btn', x: 360, y: 960, ...middle, width: 400, height: 170 },
        press('再搜一次', { name: 'btn_continue', x: 200, y: 110, width: 320 }),
        box(
          { name: 'box_cost', x: 200, y: 26, ...middle, width: 176, height: 52 },
          picture({ name: 'img_cost', skin: 'ui/icon/item_7.png', width: 52, height: 52 }),
          bright({ name: 'txt_cost', longest: '免费1/1', x: 58, width: 118, height: 50, valign: 'middle' }),
        ),
      ),
      closeButton({ x: 654, y: 150 }),
    ],
    animations: { turn: turning },
  },

  // A script turns gold.
  DaoYan_HDWP: {
    nodes: [
      ground('ovation'),
      beams(360, 520, 1100),
      ribbon('金色剧本', { x: 150, y: 130 }),
      box({ name: 'box_film', x: 360, y: 520, ...middle, width: 330, height: 490 }, ...found(3)),
      bright({ name: 'txt_name', longest: '《末班车只等一分钟》', x: 60, y: 800, width: 600, height: 60, ...centred, fontSize: 40, color: color.gold }),
      bright({ text: '所有目标都达成了，演员们会演得更好！', x: 40, y: 866, width: 640, height: 50, ...centred }),
      press('炫 耀', { name: 'btn_share', kind: 'green', edge: 'bottom', x: 360, y: 1031, width: 300, visible: false }),
      closeButton({ x: 654, y: 170 }),
    ],
    animations: { turn: turning },
  },

  DaoYan_JBCJ: {
    nodes: [
      closeArea(),
      panel({ x: 24, y: 330, width: 672, height: 560 }),
      ribbon('作品成就', { x: 150, y: 288 }),
      box(
        { x: 42, y: 392, width: 636, height: 476 },
        list('component/DaoYanT_JBCJ', { name: 'list_reward', longest: 3, width: 636, height: 476, columns: 1, spaceY: 8 }),
      ),
      tapHint(),
    ],
  },
  'component/DaoYanT_JBCJ': {
    size: [636, 150],
    nodes: [
      picture({ skin: skin('row'), width: 636, height: 146 }),
      cell({ name: 'img_reward', x: 22, y: 22 }),
      richInk({ name: 'txt_progress', longest: '完成剧本目标的剧本数（128/128）', x: 136, width: 320, height: 140, valign: 'middle', wordWrap: 'even' }),
      press('领取', { name: 'btn_get', kind: 'green', height: 72, x: 546, y: 71, width: 152 }),
    ],
  },

  // One script: what it asks for, or the film that came of it.
  DaoYan_JBXQ: {
    nodes: [
      panel(
        { name: 'img_sheet', x: 24, y: 96, width: 672, height: 1088 },
        ...scriptHead,
        box(
          { x: 16, y: 376, width: 640, height: 694 },
          scrollPanel(
            { name: 'panel_info', width: 640, height: 694, barSkin: 'ui/tongyong/vscrollbar_1.png', bar: 'auto' },
            rolesAsked({ name: 'box_role' }),
            box(
              { name: 'box_cast', width: 640, height: 221, visible: false },
              heading({ text: '演 员', x: 20, y: 4, width: 600 }),
              box(
                { name: 'box_heads', x: 320, y: 56, anchorX: 0.5, width: 600, height: 150 },
                ...upTo(5).map((place) => starHead({ frame: `img_frame_${place}`, head: `img_head_${place}`, x: place * 122 })),
              ),
            ),
            goalsAsked({ name: 'box_goal', y: 221 }),
            box(
              { name: 'box_ticket', y: 451, width: 640, height: 120, visible: false },
              heading({ text: '票 房', x: 20, y: 4, width: 600 }),
              ink({ name: 'txt_ticket', longest: '9999.9万', y: 50, width: 640, height: 60, ...centred, fontSize: 42, color: color.brown }),
            ),
            box(
              { name: 'box_prize', y: 571, width: 640, height: 130, visible: false },
              ...upTo(5, 6).map(
                (prize) => picture({ name: `img_prize_${prize}`, skin: 'ui/emoji/trophy_120.png', x: 18 + (prize - 6) * 120, width: 110, height: 110 }),
              ),
            ),
          ),
        ),
        closeButton({ x: 652, y: 14 }),
      ),
    ],
  },
};
