/*
 * Builds the tab with the player's side of the battle and the cells that its lists repeat. Three
 * pages, for the entrants, the hype and the rewards, lie on top of each other in one panel, and
 * only the first starts visible; switching is a matter of hiding one and showing another. Many
 * controls work the same way: alternatives for different states share one place, and all but one
 * start hidden. Lists refer to their cells by the keys of scenes, so a key and its uses must
 * change together.
 */
import {
  bar, box, bright, button, centred, color, figure, filmPoster, golden, ink, inner, list, middle, note, panel, picture, press, richInk, row, scrollPanel,
  sheetTabs, skin, speech, type, upTo, type Moves, type SceneNode, type Scenes,
} from '../kit';
import { explained, FOOT, mask, notice, TOP } from './battleKit';

// The first tab of the battle: who fights, what helps them, and what they fight for.

/** The player's own film, above the foot of the page. */
const OWN = 182;
/**
 * The room between the top of the panels and the foot bar: 1164 - 416 = 748. The three pages take
 * this height, and places inside them count from the top of the panel, not of the page.
 */
const HIGH = FOOT - TOP;

/**
 * The list gets what the heading and the player's own film leave over: 748 - 182 - 52 = 514, from
 * y 48 to 562, just above box_bao at 566. In box_bao, box_bao_m and box_bao_no are alternatives
 * that fill the same bar. Within box_bao_m, btn_bao and btn_quxiao have the same place, and the
 * notice box_bei lies across them and btn_change, so what it replaces has to be hidden when it is
 * shown. The figure in box_bao_no rises above the bar, as its clipping box starts 70 higher, and
 * is cut off at the bar's foot.
 */
const entrants: SceneNode = box(
  { name: 'box_b_0', width: 720, height: HIGH, clickThrough: true },
  note({ text: '出战顺序', x: 34, y: 8, width: 200, height: 36, valign: 'middle' }),
  richInk({ name: 'txt_b_add', longest: '票房（加成60%）', x: 380, y: 8, width: 306, height: 36, align: 'right', valign: 'middle', fontSize: type.note }),
  box(
    { x: 12, y: 48, width: 696, height: HIGH - OWN - 52 },
    list('component/JiTuanZhanT_CZ', { name: 'list_b', edge: 'fill', longest: 5, width: 696, height: HIGH - OWN - 52, columns: 1, elastic: 100 }),
  ),
  box(
    { name: 'box_b_none', x: 60, y: 220, width: 600, height: 60, noInput: true, visible: false },
    note({ text: '还没有人报名，影片会按顺序排在这里~', width: 600, height: 60, ...centred, fontSize: type.body }),
  ),
  box(
    { name: 'box_bao', edge: 'bottom', y: HIGH - OWN, width: 720, height: OWN },
    picture({ skin: skin('nav'), width: 720, height: OWN, solid: true }),
    box(
      { name: 'box_bao_m', width: 720, height: OWN, clickThrough: true },
      box(
        { name: 'box_b_poster', x: 78, y: 90, ...middle, width: 100, height: 150, angle: -4, noInput: true },
        picture({ name: 'image_b_poster', skin: 'ui/icon/juben_1.jpg', x: 5, y: 5, width: 90, height: 140 }),
        picture({ skin: 'ui/tongyong/tu_jb1_2.png', width: 100, height: 150 }),
      ),
      bright({ name: 'txt_b_film', longest: '《末班车只等一分钟》', x: 134, y: 18, width: 330, height: 44, valign: 'middle' }),
      golden({ name: 'txt_b_piao', longest: '票房：9999.9万', x: 146, y: 66, width: 230, height: 40, valign: 'middle', fontSize: type.note }),
      bright({ name: 'txt_b_num', longest: '参赛名额：12/15', x: 146, y: 108, width: 230, height: 36, valign: 'middle', fontSize: type.small }),
      box(
        { name: 'box_fight', x: 500, width: 220, height: OWN, clickThrough: true },
        press('报 名', { name: 'btn_bao', x: 104, y: 112, width: 190 }),
        press('取消报名', { name: 'btn_quxiao', kind: 'grey', x: 104, y: 112, width: 190, visible: false }),
      ),
      press('更换影片', { name: 'btn_change', kind: 'blue', height: 72, x: 432, y: 120, width: 150 }),
      speech(
        { name: 'box_tips', x: 432, y: 84, tail: 60, width: 250, height: 50 },
        ink({ text: '有更卖座的影片啦！', width: 250, height: 44, ...centred, fontSize: type.small }),
      ),
      notice('box_bei', 'txt_b_bei', '集团战已结束，周四08:00匹配', { x: 372, y: 50, width: 334 }),
    ),
    box(
      { name: 'box_bao_no', width: 720, height: OWN, noInput: true, visible: false },
      box(
        { y: -70, width: 256, height: OWN + 70, clipped: true },
        figure({ name: 'image_b_ava', x: 114, y: 482, anchorX: 0.5, anchorY: 1, width: 200, height: 440 }),
      ),
      bright({ name: 'txt_b_no', longest: '集团战已结束，周四08:00匹配', x: 252, y: 34, width: 440, height: 110, ...centred, wordWrap: 'even', fontSize: 30 }),
    ),
  ),
);

// ---- Hype and tools -----------------------------------------------------------------------------------------------------------

/** A sixth of the bar. */
const SIXTH = 100;

/**
 * Each mark stands at the end of its sixth of the bar. Step 0 gives x 100, and the arrow in the
 * middle of the 80 wide cell points to 140, which is the bar's start, 40, plus one SIXTH. The icon
 * and the cost lie on btn_c and take no input, so that a tap on them still reaches the button; the
 * label's padding of 130 on the right keeps its words clear of them. box_c_bei takes the place of
 * box_c_fight. The mask and then the bubble come last: the mask must cover the page, and the
 * bubble must lie over the mask.
 */
const hype: SceneNode = box(
  { name: 'box_b_1', width: 720, height: HIGH, clickThrough: true, visible: false },
  box(
    { name: 'box_c_info', width: 720, height: 290, clickThrough: true },
    picture({ skin: skin('inset'), x: 16, y: 10, width: 688, height: 272 }),
    ink({ text: '集团炒作', x: 36, y: 20, width: 200, height: 40, valign: 'middle' }),
    ink({
      name: 'txt_c_pro', longest: '250/250', x: 440, y: 20, width: 190, height: 40, align: 'right', valign: 'middle', fontSize: type.note,
      color: color.brown,
    }),
    bar({ name: 'pro_c', x: 40, y: 126, width: 6 * SIXTH, height: 28, value: 0.4 }),
    ...upTo(6).map((step) => inner('component/GroupBattlePaiSheMark', { name: `view_c_${step}`, x: (step + 1) * SIXTH, y: 70 })),
    box(
      { name: 'box_c_fight', x: 60, y: 170, width: 600, height: 104, clickThrough: true },
      note({ text: '本场还能炒作', y: 28, width: 170, height: 40, align: 'right', valign: 'middle' }),
      ink({ name: 'txt_c_num', longest: '12/12', x: 180, y: 28, width: 100, height: 40, valign: 'middle' }),
      press('炒 作', { name: 'btn_c', kind: 'green', x: 454, y: 50, width: 280, labelPadding: [0, 130, 6, 0] }),
      picture({ skin: 'ui/icon/item_1.png', x: 456, y: 26, width: 44, height: 44, noInput: true }),
      bright({ name: 'txt_c_cost', longest: '50', x: 506, y: 24, width: 70, height: 44, valign: 'middle', noInput: true }),
    ),
    notice('box_c_bei', 'txt_c_bei', '集团战已结束，周四08:00匹配', { x: 110, y: 182, width: 500, height: 76 }),
    button({ name: 'btn_c_tips', skin: skin('help'), x: 664, y: 40, ...middle }),
  ),
  box(
    { x: 12, y: 294, width: 696, height: 450 },
    list('component/JiTuanZhanT_PS', { name: 'list_c', longest: 3, width: 696, height: 450, columns: 1, spaceY: 4 }),
  ),
  mask('img_c_mask'),
  explained('box_c_tips', '花钻石炒作，集团的每部参战影片都会更卖座。\n一次8点热度，市场总监一次12点。\n入团满24小时才能炒作。', { x: 700, y: 66, height: 200 }),
);

// ---- Rewards -------------------------------------------------------------------------------------------------------------------

/** What one can win: a picture, and a line of words. */
const prize = (icon: string, text: string, x: number, y: number, width: number): SceneNode[] => [
  picture({ skin: icon, x, y, width: 52, height: 52 }),
  ink({ text, x: x + 60, y, width, height: 52, valign: 'middle', fontSize: type.note }),
];
/**
 * The lines are not placed relative to the row: they carry their own y on the panel. Whoever calls
 * this has to give the same y to the row and to its lines, as with 252 for both, or the words
 * leave their background.
 */
const outcome = (y: number, title: string, tag: string, lines: SceneNode[]): SceneNode[] => [
  row({ x: 8, y, width: 676, height: 236 }),
  picture({ skin: skin(tag), x: 26, y: y + 16, width: 150, height: 46 }, bright({ text: title, width: 150, height: 42, ...centred })),
  ...lines,
];
const spoils = (y: number, shares: number, renown: number, tools: number): SceneNode[] => [
  note({ text: '参战的人', x: 34, y: y + 76, width: 130, height: 52, valign: 'middle' }),
  ...prize('ui/icon/item_95.png', `集团股份×${shares}`, 176, y + 76, 220),
  note({ text: '集团', x: 34, y: y + 150, width: 130, height: 52, valign: 'middle' }),
  ...prize('ui/icon/item_98.png', `超级经验×${renown}`, 176, y + 150, 200),
  ...prize('ui/icon/item_101.png', `久战不败×${tools}`, 440, y + 150, 180),
];

/**
 * The rows follow each other with gaps of 12: the first ends at 4 + 236 = 240 and the next starts
 * at 252, ends at 488, and the points start at 500. They end at 726, within the panel's 734, so
 * another row would have to be scrolled to.
 */
const rewards: SceneNode = box(
  { name: 'box_b_2', width: 720, height: HIGH, clickThrough: true, visible: false },
  box(
    { x: 14, y: 10, width: 692, height: HIGH - 14 },
    scrollPanel(
      { name: 'panel_reward', edge: 'fill', width: 692, height: HIGH - 14, elastic: 100 },
      ...outcome(4, '胜 利', 'tag_red', spoils(4, 600, 2000, 2)),
      ...outcome(252, '惜 败', 'tag_blue', spoils(252, 300, 800, 1)),
      row({ x: 8, y: 500, width: 676, height: 226 }),
      picture({ skin: skin('tag_gold'), x: 26, y: 516, width: 150, height: 46 }, bright({ text: '积 分', width: 150, height: 42, ...centred })),
      ink({
        text: '参战得100分，每打败一部影片再得100分，获胜加300分。\n积分决定集团在积分榜上的位置。', x: 34, y: 574, width: 620, height: 136, wordWrap: 'even', leading: 10,
        fontSize: type.note,
      }),
    ),
  ),
);

/**
 * One entry for each rule, joined by line breaks so that every rule starts on a new line, even
 * where a long one wraps. The days and hours are fixed words: a change of the timetable has to be
 * made here as well.
 */
const help = [
  '每周二、四、六，8:00匹配对手，20:00停止报名，20:30开战。', '用最卖座的影片报名，由董事长排好出战顺序。', '影片一部接一部对决：票房低的退场，高的也会损失。', '先没有影片的一方就输了。',
].join('\n');

/**
 * Starts hidden and is placed at TOP, so the tabs, with their negative y, stand above the panel.
 * The three labels have the order of box_b_0, box_b_1 and box_b_2. The background is 40 higher
 * than the pages and so reaches behind the foot bar, which leaves no gap at its edge. The mask and
 * the bubble with the rules come after the pages and therefore cover whichever one is open; the
 * bubble hangs by its right edge at x 700, so a greater width makes it grow to the left.
 */
export const lineUp: SceneNode = box(
  { name: 'box_0', edge: 'top', y: TOP, width: 720, height: HIGH, clickThrough: true, visible: false },
  panel({ name: 'image_bottom', edge: 'fill', width: 720, height: HIGH + 40 }),
  sheetTabs({ name: 'tab_b', x: 18, y: -74, width: 612, space: 6, labels: '参赛阵容,炒作道具,战队奖励', labelSize: 28 }),
  button({ name: 'btn_b_tips', skin: skin('help'), x: 676, y: -34, ...middle, width: 54, height: 54 }),
  entrants,
  hype,
  rewards,
  box({ name: 'box_b_bottom', y: HIGH - 4, width: 720, height: 4, noInput: true }),
  mask('img_b_mask'),
  explained('box_b_tips', help, { x: 700, y: 0, width: 600, height: 290 }),
);

// ---- Cells ---------------------------------------------------------------------------------------------------------------------

/** Light that goes up and down behind what is the player's own. */
const glowing: Moves = { alpha: [[0, 0.35], [30, 1, 'sineInOut'], [60, 0.35, 'sineInOut']] };

/**
 * The order of nodes in a cell decides what covers what: box_ani lies between the plain background
 * and the words, and image_black darkens the poster but not the number on it. In the cell of a
 * tool, box_use and txt_flag are alternatives in one place. The loops end on the value they start
 * with, 0.35 for the light and 0 for the angle of _card, so that they repeat without a jump.
 * _shine has alpha 0 and stays unseen until ani1 plays. A cell's size must suit its list: four
 * cards of 142 with three gaps of 8 take 592 of the 600 in list_bu.
 */
export const scenes: Scenes = {
  'component/JiTuanZhanT_CZ': {
    size: [696, 106],
    nodes: [
      picture({ name: 'image_bg', skin: 'ui/tongyong/kuang5_2.png', x: 2, width: 692, height: 100 }),
      box(
        { name: 'box_ani', width: 696, height: 106, visible: false, noInput: true },
        picture({ skin: skin('row_gold'), x: 2, width: 692, height: 100 }),
        picture({ name: '_glow', skin: skin('glow_gold'), x: 348, y: 50, ...middle, width: 680, height: 130 }),
      ),
      ink({ name: 'txt_rank', longest: '12', x: 8, width: 60, height: 98, ...centred, fontSize: 38 }),
      picture({ skin: skin('white'), x: 72, y: 6, width: 62, height: 88 }),
      picture({ name: 'image_icon', skin: 'ui/icon/juben_1.jpg', x: 75, y: 9, width: 56, height: 82 }),
      ink({ name: 'txt_name', longest: '《最后一位听众》', x: 144, y: 12, width: 320, height: 40, valign: 'middle', fontSize: 26 }),
      note({ name: 'txt_own', longest: '导演：喊卡太早了呀', x: 154, y: 52, width: 310, height: 34, valign: 'middle', fontSize: type.small }),
      ink({ name: 'txt_piao', longest: '9999.9万', x: 466, width: 208, height: 98, align: 'right', valign: 'middle', fontSize: 32, color: color.brown }),
    ],
    animations: { ani1: { loop: true, length: 60, tracks: { _glow: glowing } } },
  },

  // One of the three tools: what it does now, and after the next use.
  'component/JiTuanZhanT_PS': {
    size: [696, 144],
    nodes: [
      row({ x: 4, width: 688, height: 138 }),
      picture({ skin: skin('cell'), x: 18, y: 14, width: 90, height: 90 }),
      picture({ name: 'image_icon', skin: 'ui/icon/item_99.png', x: 25, y: 21, width: 76, height: 76 }),
      bright({ name: 'txt_need', longest: '3/999', x: 8, y: 104, width: 110, height: 30, ...centred, fontSize: type.small }),
      ink({ name: 'txt_name', longest: '炒作大师', x: 126, y: 8, width: 300, height: 40, valign: 'middle' }),
      richInk({
        name: 'txt_desc', longest: '票房加成25%，再用一次提高到30%', x: 126, y: 50, width: 368, height: 80, wordWrap: 'even', leading: 4, fontSize: type.small,
        color: color.inkSoft,
      }),
      box(
        { name: 'box_use', x: 496, width: 196, height: 138, clickThrough: true },
        press('使 用', { name: 'btn_use', height: 72, x: 98, y: 48, width: 164 }),
        ink({ name: 'txt_num', longest: '6/6次', x: 0, y: 92, width: 196, height: 36, ...centred, fontSize: type.small }),
      ),
      note({ name: 'txt_flag', longest: '不在报名时间', x: 500, width: 184, height: 134, ...centred, visible: false }),
    ],
  },

  // The bonus at the end of a sixth of the hype.
  'component/GroupBattlePaiSheMark': {
    size: [80, 54],
    nodes: [
      picture({ name: '_shine', skin: skin('glow_gold'), x: 40, y: 20, ...middle, width: 110, height: 90, alpha: 0, noInput: true }),
      picture({ name: 'image_bg', skin: 'ui/jituanzhan/tu_di8_1.png', x: 2, width: 76, height: 40 }),
      ink({ name: 'txt_add', longest: '+30%', x: 2, width: 76, height: 38, ...centred, fontSize: type.small }),
      picture({ skin: skin('down'), x: 40, y: 48, ...middle, width: 22, height: 14, noInput: true }),
    ],
    animations: { ani1: { loop: true, length: 60, tracks: { _shine: glowing } } },
  },

  // A film in the order that the chairman sets.
  'component/JiTuanZhanT_BS': {
    size: [142, 224],
    nodes: [
      box(
        { name: '_card', x: 71, y: 96, ...middle, width: 118, height: 177 },
        filmPoster({ width: 118 }),
        picture({ name: 'image_black', skin: skin('veil'), x: 3, y: 3, width: 112, height: 171, visible: false }),
        picture(
          { skin: skin('round_violet'), x: 14, y: 14, ...middle, width: 46, height: 46 },
          bright({ name: 'txt_rank', longest: '12', width: 46, height: 44, ...centred, fontSize: type.note }),
        ),
      ),
      ink({ name: 'txt_piao', longest: '9999.9万', y: 190, width: 142, height: 30, ...centred, fontSize: type.small, color: color.brown }),
    ],
    animations: {
      ani1: { loop: true, length: 24, tracks: { _card: { angle: [[0, 0], [6, 2.5, 'sineInOut'], [18, -2.5, 'sineInOut'], [24, 0, 'sineInOut']] } } },
    },
  },
};
