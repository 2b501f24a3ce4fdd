/*
 * Builds the market page and the windows around it as plain trees of nodes, put together once when
 * the module loads. The page itself is exported as one hidden node, while the search, news and
 * ranking windows and the row templates go into a map keyed by scene name. A list finds its row
 * through the template name it is given, so a list and its template meet only in that string. Two
 * helpers hand back arrays that are spread into several rows, which keeps medals, numbers and
 * arrows under the same node names throughout. States that exclude each other are laid on the same
 * spot, with visible deciding which one is seen.
 */
import {
  box, button, cells, centred, closeButton, color, ink, input, list, middle, note, panel, picture, playerHead, press, redDot, ribbon, richInk, row,
  scrollPanel, sheetTabs, skin, type, type SceneNode, type Scenes,
} from '../kit';
import { dayHeading, nothing, TOP } from './companyKit';

// The stock market: the companies of each grade, a search, the news, and the rankings.

/** One of the first three has a medal, the others a number. */
const place = (y: number, longest = '199'): SceneNode[] => [
  picture({ name: 'img_top', skin: 'ui/tongyong/top_1.png', x: 48, y, ...middle, visible: false }),
  ink({ name: 'lab_top', longest, x: 48, y, ...middle, width: 92, height: 40, ...centred, fontSize: 28 }),
];

/** A price or a value has risen, or fallen. */
const arrows = (x: number, y: number): SceneNode[] => [
  picture({ name: 'img_up', skin: 'ui/qiye/up.png', x, y, visible: false }),
  picture({ name: 'img_down', skin: 'ui/qiye/down.png', x, y, visible: false }),
];

/**
 * The width allowed for one grade in the tab strip. Six labels at 150 make a strip of 6 × 150 =
 * 900, wider than the 680 of the panel around it, which is why the strip lies in a panel that
 * scrolls across. The count 6 is written by hand beside the label string, so adding or dropping a
 * grade means changing both; otherwise the same total width is shared by a different number of
 * tabs.
 */
const GRADE = 150;

/**
 * The page starts hidden. The tab underline lies inside the scrolling panel, so it travels with
 * the tabs, and it starts at alpha 0. The list's rows are 116 high, so seven take 812 of its 820.
 * The box of buttons is as large as the page and comes after the list, so it needs clickThrough,
 * or its empty area would take taps meant for the rows. The hidden box_market_click runs from -160
 * to 1540, past both ends of the 1280 page, and stands before the help box so that the help lies
 * above it. Keep that order, and show and hide the two together.
 */
export const market: SceneNode = box(
  { name: 'box_market', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  panel({ edge: 'fill', x: 14, y: TOP + 82, width: 692, height: 964 }),
  scrollPanel(
    { name: 'panel_market_tab', x: 20, y: TOP + 14, width: 680, height: 84, direction: 'across', elastic: 80 },
    sheetTabs({ name: 'tab_market', width: 6 * GRADE, space: 6, labels: '成长,稳健,蓝筹,龙头,巨头,神话' }),
    picture({ name: 'img_market_tab', skin: skin('white'), x: 20, y: 74, width: 100, height: 4, alpha: 0, noInput: true }),
  ),
  box(
    { x: 26, y: TOP + 98, width: 668, height: 820 },
    list('component/QiYeT_GS', { name: 'list_market', edge: 'fill', longest: 7, width: 668, height: 820, columns: 1, elastic: 100 }),
  ),
  box(
    { edge: 'bottom', width: 720, height: 1280, clickThrough: true },
    picture({ skin: skin('line'), x: 40, y: 1022, width: 640 }),
    press('普通交易', { name: 'btn_market_normal', x: 264, y: 1082, width: 212, height: 80 }),
    press('期货交易', { name: 'btn_market_special', kind: 'red', x: 484, y: 1082, width: 212, height: 80 }),
    button(
      { name: 'btn_market_record', skin: 'ui/emoji/scroll_120.png', x: 88, y: 1068, ...middle, width: 70, height: 70 },
      note({ text: '操盘记录', x: -15, y: 72, width: 100, height: 30, ...centred, fontSize: type.small }),
    ),
    button({ name: 'btn_market_search', skin: 'ui/emoji/magnifying-glass-tilted-left_120.png', x: 644, y: 1058, ...middle, width: 62, height: 62 }),
    button({ name: 'img_market_doubt', skin: skin('help'), x: 644, y: 1118, ...middle }),
  ),
  picture({ name: 'box_market_click', y: -160, width: 720, height: 1700, visible: false }),
  box(
    { name: 'box_market_help', edge: 'bottom', x: 140, y: 744, width: 540, height: 290, visible: false },
    picture({ skin: skin('bubble'), width: 540, height: 290 }),
    note({
      text: '低买高卖，就是普通交易。\n期货交易能推高或压低一家公司的股价，每天次数有限。\n公司等阶越高，能买的公司越多！',
      x: 30, y: 24, width: 480, height: 242, valign: 'middle', wordWrap: 'even', leading: 10, fontSize: type.body,
    }),
  ),
);

/**
 * Keys beginning with component/ are row templates, and each must equal the name passed to its
 * list: list_result, for example, draws QiYeT_GCSS, whose rows of 134 make 536 for four in a box
 * of 540. The argument of place is a centre, so it follows the row's height: 52 in a row 108 high,
 * 61 in one of 126. In the rankings, box_0 and box_2 start visible, box_1 and box_3 hidden; box_2
 * and box_3 share one place, so they must be swapped, not both shown. An ani1 track moves the node
 * of the same name, so renaming _shine means renaming its track.
 */
export const scenes: Scenes = {
  // A company on the market.
  'component/QiYeT_GS': {
    size: [668, 116],
    nodes: [
      row({ x: 4, width: 660, height: 108 }),
      picture({ name: 'img_bg', skin: skin('row_done'), x: 4, width: 660, height: 108 }),
      picture({ name: '_shine', skin: skin('glow_gold'), x: 334, y: 54, ...middle, width: 640, height: 150, alpha: 0, noInput: true }),
      picture({ name: 'img_select', skin: skin('row_gold'), x: 4, width: 660, height: 108, visible: false }),
      ...place(52),
      playerHead({ name: 'img_head', x: 94, y: 11, size: 84 }),
      richInk({ name: 'lab_name', longest: 's1.喊卡太早.. (已持有)', x: 194, y: 10, width: 290, height: 44, valign: 'middle', fontSize: 26 }),
      note({ name: 'lab_circulate', longest: '流通:59.9万股', x: 194, y: 56, width: 290, height: 36, valign: 'middle' }),
      ink({ name: 'lab_price', longest: '19999', x: 480, y: 10, width: 124, height: 84, align: 'right', valign: 'middle', fontSize: 34 }),
      picture({ name: 'img_max', skin: 'ui/qiye/tu_max.png', x: 606, y: 38, width: 50, height: 28, visible: false }),
      ...arrows(612, 34),
    ],
    animations: { ani1: { loop: true, length: 60, tracks: { _shine: { alpha: [[0, 0.3], [30, 0.9, 'sineInOut'], [60, 0.3, 'sineInOut']] } } } },
  },

  QiYe_SS: {
    nodes: [
      panel({ x: 30, y: 190, width: 660, height: 880 }),
      ribbon('查找公司', { x: 150, y: 148 }),
      closeButton({ x: 680, y: 198 }),
      picture({ skin: skin('field'), x: 60, y: 258, width: 430, height: 72 }),
      input({ name: 'txt_search', x: 80, y: 258, width: 390, height: 72, valign: 'middle', fontSize: 27, bold: true, color: color.ink, maxChars: 12 }),
      press('搜 索', { name: 'btn_search', x: 580, y: 294, width: 160, height: 72 }),
      note({ name: 'lab_desc', longest: '输入公司名称，找到你看好的股票~', x: 60, y: 338, width: 600, height: 44, ...centred }),
      box(
        { name: 'box_result', x: 44, y: 392, width: 632, height: 660 },
        box({ width: 632, height: 540 }, list('component/QiYeT_GCSS', { name: 'list_result', longest: 4, width: 632, height: 540, columns: 1, elastic: 100 })),
        press('普通交易', { name: 'btn_normal', x: 176, y: 604, width: 260 }),
        press('期货交易', { name: 'btn_special', kind: 'red', x: 456, y: 604, width: 260 }),
      ),
      nothing('box_none', '输入名字，看看谁的公司最赚钱~', { x: 120, y: 600 }),
    ],
  },

  'component/QiYeT_GCSS': {
    size: [632, 134],
    nodes: [
      row({ x: 18, y: 6, width: 596, height: 118 }),
      picture({ name: 'img_select', skin: skin('row_gold'), x: 18, y: 6, width: 596, height: 118, visible: false }),
      box({ x: 14, width: 90, height: 134 }, ...place(64)),
      playerHead({ name: 'img_head', x: 112, y: 20, size: 88 }),
      richInk({ name: 'lab_name', longest: '【龙头】s1.喊卡太早...', x: 214, y: 18, width: 380, height: 44, valign: 'middle', fontSize: 26 }),
      note({ name: 'lab_circulate', longest: '流通:59.9万股', x: 214, y: 66, width: 210, height: 40, valign: 'middle' }),
      ink({ name: 'lab_worth', longest: '9999.9万', x: 424, y: 66, width: 130, height: 40, align: 'right', valign: 'middle', fontSize: 26, color: color.brown }),
      ...arrows(562, 66),
    ],
  },

  QiYe_XXK: {
    nodes: [
      panel({ x: 30, y: 150, width: 660, height: 980 }),
      ribbon('公司新闻', { x: 150, y: 108 }),
      closeButton({ x: 680, y: 158 }),
      picture({ skin: skin('inset'), x: 48, y: 208, width: 624, height: 896 }),
      box({ x: 52, y: 216, width: 616, height: 880 }, scrollPanel({ name: 'panel_news', width: 616, height: 880, elastic: 100 })),
      nothing('box_none', '今天风平浪静，没有新闻~', { x: 120, y: 560 }),
    ],
  },

  'component/QiYeT_XXK2': dayHeading,

  'component/QiYeT_XXK': {
    size: [616, 88],
    nodes: [
      row({ x: 6, width: 604, height: 80 }),
      picture({ name: 'img_dot', skin: 'ui/qiye/tu_dian3.png', x: 40, y: 38, ...middle }),
      richInk({
        name: 'lab_desc', longest: '23:59 s1.片场小鹿看好你，买入9900股，股价上涨99.9', x: 70, y: 4, width: 526, height: 70, valign: 'middle', wordWrap: 'even',
        fontSize: type.note, leading: 4,
      }),
    ],
  },

  QiYe_PHB: {
    nodes: [
      panel({ x: 24, y: 124, width: 672, height: 1016 }),
      ribbon('', { x: 130, y: 82, width: 460 }),
      picture({ name: 'img_title', skin: 'ui/qiye/bt_phb.png', x: 360, y: 122, ...middle }),
      closeButton({ x: 686, y: 132 }),
      button({ name: 'btn_0', skin: 'ui/qiye/btn_paiming.png', states: 2, x: 276, y: 238, ...middle }),
      button({ name: 'btn_1', skin: 'ui/qiye/btn_jiangli.png', states: 2, x: 444, y: 238, ...middle }, redDot({ name: 'img_red', x: 118, y: -6 })),
      picture({ skin: skin('inset'), x: 40, y: 292, width: 640, height: 680 }),
      box({ name: 'box_tab', x: 44, y: 300, width: 632, height: 664 }),
      box(
        { name: 'box_0', width: 632, height: 664 },
        list('component/QiYeT_PHB1', { name: 'list_top', longest: 6, width: 632, height: 664, columns: 1, elastic: 100 }),
      ),
      box(
        { name: 'box_1', width: 632, height: 664, visible: false },
        list('component/QiYeT_PHB2', { name: 'list_reward', longest: 5, width: 632, height: 664, columns: 1, elastic: 100 }),
      ),
      box(
        { name: 'box_2', x: 44, y: 986, width: 632, height: 130 },
        picture({ skin: skin('row_gold'), width: 632, height: 120 }),
        ink({ name: 'txt_rank0', longest: '我的排名：未上榜', x: 30, width: 300, height: 114, valign: 'middle', fontSize: 30 }),
        ink({ name: 'txt_value', longest: '市值：9999.9万', x: 320, width: 290, height: 114, align: 'right', valign: 'middle', fontSize: 30, color: color.brown }),
      ),
      box(
        { name: 'box_3', x: 44, y: 986, width: 632, height: 130, visible: false },
        picture({ skin: skin('row_gold'), width: 632, height: 120 }),
        ink({ name: 'txt_rank1', longest: '上期龙头\n第199名', x: 18, width: 150, height: 114, ...centred, fontSize: 26 }),
        box(
          { name: 'box_award', x: 168, width: 464, height: 120 },
          box({ x: 4, y: 16, width: 300, height: 90 }, cells('img_reward', 4, { x: 144, scale: 0.64 })),
          press('领 取', { name: 'btn_lq', x: 382, y: 58, width: 146, height: 72 }),
        ),
      ),
    ],
  },

  'component/QiYeT_PHB1': {
    size: [632, 112],
    nodes: [
      row({ x: 6, width: 620, height: 104 }),
      picture({ name: '_shine', skin: skin('row_gold'), x: 6, width: 620, height: 104, alpha: 0, noInput: true }),
      ...place(50),
      playerHead({ name: 'img_head', x: 98, y: 10, size: 82 }),
      richInk({ name: 'lab_name', longest: '首席委员喊卡太早了', x: 194, y: 8, width: 280, height: 44, valign: 'middle', fontSize: 26 }),
      note({ name: 'lab_stage', longest: '龙头', x: 194, y: 54, width: 200, height: 36, valign: 'middle', color: '#fa7c00' }),
      ink({ name: 'lab_worth', longest: '9999.9万', x: 466, y: 8, width: 144, height: 84, align: 'right', valign: 'middle', fontSize: 30, color: color.brown }),
    ],
    animations: { ani1: { loop: true, length: 60, tracks: { _shine: { alpha: [[0, 0], [1, 0.8], [30, 1, 'sineInOut'], [60, 0.8, 'sineInOut']] } } } },
  },

  'component/QiYeT_PHB2': {
    size: [632, 134],
    nodes: [
      row({ x: 6, width: 620, height: 126 }),
      box({ x: 10, width: 100, height: 126 }, ...place(61, '21-50')),
      cells('img_reward_', 4, { x: 370, y: 21, scale: 0.86 }),
    ],
  },
};
