/*
 * Builds the page for the player's shares from three blocks: the standing of the company at the
 * top, then two views that take the same area, the player's own company and the list of all
 * holdings. The blocks are constants or arrays made before the page, which spreads or nests them,
 * so they must stay above it. A tab strip names the two views and the visible flags decide which
 * is seen. Helpers make the marks beside a price and the explanations with their tap catchers,
 * taking node names as arguments. The templates for a holding's row and the chart's tip are
 * exported separately.
 */
import {
  bar, box, bright, button, centred, color, ink, list, middle, note, panel, picture, plate, playerHead, press, redDot, richInk, row,
  scrollPanel, sheetTabs, skin, type,
  type SceneNode, type Scenes,
} from '../kit';
import { stageStars, TOP } from './companyKit';

// The player's own shares: how the company stands, its price, and what else the player holds.

/** The marks beside a price: at its limit, risen, fallen. */
const marks = (limit: string, up: string, down: string, x: number, y: number): SceneNode[] => [
  picture({ name: limit, skin: 'ui/qiye/tu_max.png', x, y, visible: false }),
  picture({ name: up, skin: 'ui/qiye/up.png', x, y: y - 2, visible: false }),
  picture({ name: down, skin: 'ui/qiye/down.png', x, y: y - 2, visible: false }),
];

/** An explanation, and what catches the tap that closes it. */
const bubble = (name: string, catcher: string, text: string, x: number, y: number, height: number): SceneNode[] => [
  picture({ name: catcher, y: -160, width: 720, height: 1600, visible: false }),
  box(
    { name, x, y, anchorX: 1, width: 520, height, visible: false },
    picture({ skin: skin('bubble'), width: 520, height }),
    note({ text, x: 24, y: 16, width: 472, height: height - 36, valign: 'middle', wordWrap: 'even', leading: 8, fontSize: 26 }),
  ),
];

/** What the company is worth, and how far it is from its next stage. */
const standing: SceneNode[] = [
  plate({ x: 14, y: TOP + 2, width: 692, height: 132 }),
  picture({ name: 'img_stock_type', skin: 'ui/qiye/gushi_1.png', x: 88, y: TOP + 54, ...middle, width: 90, height: 90 }),
  stageStars({ x: 88, y: TOP + 100, size: 24 }),
  bright({ name: 'lab_stock_exp', longest: '市值：9999.9万/9999.9万', x: 168, y: TOP + 18, width: 340, height: 40, valign: 'middle', fontSize: 25 }),
  bar({ name: 'pro_stock_exp', x: 168, y: TOP + 70, width: 280, height: 36, value: 0.6 }),
  button({ name: 'img_stock_doubt', skin: skin('help'), x: 482, y: TOP + 88, ...middle }),
  button(
    { name: 'btn_stock_rank', skin: skin('pill'), x: 608, y: TOP + 40, ...middle, width: 180, height: 50 },
    picture({ skin: 'ui/emoji/trophy.png', x: 8, y: -4, width: 50, height: 50 }),
    bright({ name: 'lab_stock_rank', longest: '第199名', x: 58, width: 116, height: 48, ...centred, fontSize: type.note, color: color.gold }),
    redDot({ name: 'img_rank_red', x: 162, y: -8 }),
  ),
  box(
    { name: 'box_RankTime', x: 608, y: TOP + 96, anchorX: 0.5, anchorY: 0.5, width: 176, height: 40 },
    picture({ name: 'img_kh_bg', skin: skin('pill'), x: 88, y: 20, ...middle, width: 176, height: 40 }),
    bright({ name: 'lab_stock_time', longest: '考核:6天23时', width: 176, height: 38, ...centred, fontSize: type.small }),
  ),
];

/** The player's own company. */
const mine: SceneNode = box(
  { name: 'box_my_stock', width: 720, height: 900, clickThrough: true },
  ink({ name: 'label_MyZD', longest: '19999.9', x: 44, y: 318, height: 66, valign: 'middle', fontSize: 54, color: '#d01818' }),
  ...marks('image_Max', 'view_Up', 'view_Down', 150, 336),
  ink({ name: 'label_MySZ', longest: '市值：9999.9万', x: 300, y: 320, width: 376, height: 36, align: 'right', valign: 'middle' }),
  note({ name: 'label_MyHold', longest: '当前持有：40万(占比40/60%)', x: 300, y: 353, width: 376, height: 34, align: 'right', valign: 'middle' }),
  picture({ edge: 'fill', skin: skin('dark'), x: 34, y: 394, width: 651, height: 331 }),
  box({ name: 'box_StockLine', edge: 'fill', x: 38, y: 396, width: 643, height: 327 }),
  row(
    { name: 'img_privilege', edge: 'bottom', x: 36, y: 734, width: 648, height: 98 },
    picture({ skin: 'ui/emoji/crown.png', x: 22, y: 16, width: 56, height: 56 }),
    ink({ name: 'label_title', longest: '进阶条件', x: 88, y: 14, width: 116, height: 62, valign: 'middle', fontSize: 26, color: color.brown }),
    richInk({
      name: 'lab_stock_privilege', longest: '市值达到9999.9万(已达成)<br/>持股比例达到30%(已达成)<br/>街区达到呼和浩特第5档(已达成)', x: 212, y: 6, width: 424, height: 84,
      valign: 'middle', fontSize: type.small,
    }),
  ),
);

/** All that the player holds. */
const held: SceneNode = box(
  { name: 'box_hold_stocks', width: 720, height: 900, clickThrough: true, visible: false },
  ink({ name: 'lab_hold_num', longest: '持有股票10/10', x: 44, y: 324, width: 300, height: 44, valign: 'middle' }),
  note({ text: '总收益', x: 400, y: 324, width: 120, height: 44, align: 'right', valign: 'middle' }),
  ink({ name: 'lab_total_profit', longest: '+9999.9万', x: 526, y: 324, width: 150, height: 44, align: 'right', valign: 'middle', color: color.brown }),
  box(
    { x: 36, y: 378, width: 648, height: 454 },
    list('component/QiYeT_DQCY', { name: 'list_hold_stocks', edge: 'fill', longest: 4, width: 648, height: 454, columns: 1, elastic: 100 }),
  ),
  ink({ name: 'label_BuyStock', text: '去股市看看 >', x: 210, y: 560, width: 300, height: 50, ...centred, fontSize: 30, color: color.violet }),
);

/**
 * The tab labels run opposite to the views: index 0 is the holdings, index 1 the player's own
 * company. That is why selectedIndex is 1 while held starts hidden; change both together. The
 * bottom box covers the whole page after the views, so it needs clickThrough to let taps reach the
 * list and the chart. The two notice lines take 38 + 36 = 74 of the panel's 76, leaving sideways
 * scrolling for long news. The bubbles come last, so they lie above the rest. Their x is the right
 * edge: 560 with a width of 520 spans 40 to 560.
 */
export const stock: SceneNode = box(
  { name: 'box_stock', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  ...standing,
  sheetTabs({ name: 'tab_stock', x: 30, y: 242, width: 400, space: 10, labels: '持有股票,我的股票', selectedIndex: 1 }),
  press('阶段预览', { name: 'btn_stock_pre', kind: 'blue', x: 594, y: 272, width: 190, height: 60 }),
  panel({ edge: 'fill', x: 14, y: 308, width: 692, height: 838 }),
  mine,
  held,
  box(
    { edge: 'bottom', width: 720, height: 1280, clickThrough: true },
    plate({ x: 36, y: 842, width: 648, height: 90 }),
    picture({ skin: 'ui/emoji/newspaper.png', x: 50, y: 858, width: 56, height: 56 }),
    scrollPanel(
      { name: 'panel_Notice', x: 118, y: 850, width: 430, height: 76, direction: 'across', elastic: 0 },
      richInk({
        name: 'label_Notice1', longest: '14:05 新片大卖，股价上涨1.2', width: 430, height: 36, valign: 'middle', fontSize: type.small,
        color: color.white,
      }),
      richInk({
        name: 'label_Notice2', longest: '14:05 新片大卖，股价上涨1.2', y: 38, width: 430, height: 36, valign: 'middle', fontSize: type.small,
        color: color.lilac,
      }),
    ),
    press('更多', { name: 'btn_Notice', kind: 'blue', x: 614, y: 887, width: 112, height: 60 }),
    richInk({ name: 'lab_stock_buy_times', longest: '今日已买入10/10', x: 160, y: 938, width: 400, height: 36, ...centred, fontSize: 26 }),
    press('卖 出', { name: 'btn_stock_sale', kind: 'blue', x: 198, y: 1026, width: 290 }),
    press('买 入', { name: 'btn_stock_buy', x: 522, y: 1026, width: 290 }),
    box(
      { name: 'box_Tips', x: 360, y: 1080, anchorX: 0.5, width: 640, height: 40 },
      note({ name: 'label_Tips', longest: '市场有涨有跌，下手前先喝口水~', width: 640, height: 40, ...centred }),
    ),
  ),
  ...bubble('box_SZTips', 'box_SZ_click', '市值 = 股价 × 总股数。市值达标并完成其他条件，公司就会晋升一阶！', 560, TOP + 118, 120),
  ...bubble('box_stock_doubt', 'box_stock_click', '拍出大卖电影、升街区、建大楼，股价都会上涨；太久没有新片，股价会下跌。\n每周五0点结算排名，股价触底的公司会降一阶。', 620, TOP + 118, 190),
);

/**
 * In a holding's row, label_Name and box_Other start at the same x and overlap, so a row should
 * show one of them: the plain name, or the name with its bar and figures. In box_Other the figures
 * come after the bar, so they are drawn over it. Rows are 134 high, so three take 402 of the
 * list's 454 and a fourth makes it scroll. In the chart's tip the tail starts at 84, overlapping
 * the bubble of 88 by 4 so that no gap shows. The text has a width but no height, so if the bubble
 * is made taller, move the tail down equally.
 */
export const scenes: Scenes = {
  // A company that the player holds shares of.
  'component/QiYeT_DQCY': {
    size: [648, 134],
    nodes: [
      row({ x: 2, y: 2, width: 644, height: 124 }),
      picture({ name: 'image_Select', skin: skin('row_gold'), x: 2, y: 2, width: 644, height: 124, visible: false }),
      playerHead({ name: 'image_Head', x: 18, y: 16, size: 94 }),
      richInk({ name: 'label_Name', longest: '【龙头】我的股票', x: 128, y: 34, width: 330, height: 56, valign: 'middle' }),
      box(
        { name: 'box_Other', x: 128, y: 0, width: 330, height: 124 },
        richInk({ name: 'label_OtherName', longest: '【龙头】s1.片场小..', y: 12, width: 330, height: 42, valign: 'middle', fontSize: 26 }),
        bar({ name: 'progress_SZ', y: 64, width: 310, height: 36, value: 0.5 }),
        ink({ name: 'label_SZ', longest: '9999.9万/9999.9万', y: 64, width: 310, height: 34, ...centred, fontSize: type.small, color: color.brown }),
      ),
      ink({ name: 'label_Profit', longest: '+9999.9万', x: 466, y: 34, width: 160, height: 56, align: 'right', valign: 'middle', fontSize: 30 }),
    ],
  },

  // What a point of the chart says.
  'component/QiYeT_StockTips': {
    size: [300, 120],
    nodes: [
      picture({ name: 'image_BG', skin: skin('bubble'), width: 300, height: 88 }),
      richInk({
        name: 'label_Desc', longest: '14:05 新片大卖，股价上涨1.2', x: 12, y: 8, width: 260, fontSize: type.small, wordWrap: 'even',
      }),
      picture({ name: 'image_Arrow', skin: skin('bubble_tail'), x: 150, y: 84, anchorX: 0.5, scaleX: 0.6, scaleY: 0.5 }),
    ],
  },
};
