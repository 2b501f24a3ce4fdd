/*
 * Builds two static sample pages by calling the kit's builders with fixed words, sizes and places,
 * so a change to a builder's defaults shows up here without an edit. Each call returns a node, and
 * the nodes of a page form one flat list in which grounds and panels come before what lies on
 * them. Children passed to a piece are placed from that piece's own corner, while everything else
 * is placed on the page. Nothing is computed at run time beyond a few rows laid out by index.
 */
import {
  amount, bar, bright, bubble, button, canopy, cells, centred, foot, golden, grid, ground, ink, marquee, note, panel, picture, pill, pips, plate, playerHead,
  presenter, press, purse, ribbon, row, speech, starHead, tabBar, tapHint, type, upTo, color, type Place, type SceneNode, type Scenes,
} from './kit';

// Sheets that show the pieces of the kit side by side, for the gallery.

/** The name of a piece, on the ground. */
const named = (text: string, place: Place): SceneNode => bright({ text, fontSize: type.note, ...place });

/**
 * Places mix two ways of counting: press, tapHint and cells take x as their middle, while panels,
 * rows and letters take their left edge. So cells('grid', 5) at x 360 is 4 × 120 + 96 = 576 wide
 * and runs from 72 to 648. For speech, x and y are the tip of the tail: with tail 120 at x 170 the
 * bubble begins at 50.
 */
export const scenes: Scenes = {
  Kit: {
    sheet: true,
    nodes: [
      panel({ x: 30, y: 40, width: 660, height: 1200 }),
      ribbon('按钮与面板', { x: 150, y: 10 }),
      ...(['gold', 'green', 'blue', 'red', 'grey'] as const).map((kind, index) => {
        // Two columns, filled row by row: index 3 lands at x 515, y 278. Index 4 stands alone at x
        // 205, y 382, which leaves the right half of that row to the two smaller buttons below.
        const { x, y } = grid(index, { x: 205, y: 174, columns: 2, stepX: 310, stepY: 104 });
        // Words and kinds are matched by index, so both lists must keep the same order and length.
        // Without a height the button is 88 high, which gives letters of 37.
        return press(['开始拍摄', '领取', '前往', '解约', '已领取'][index], { kind, x, y, width: 290 });
      }),
      press('选择', { x: 435, y: 382, width: 130, height: 72 }),
      press('购买', { x: 575, y: 376, width: 120, height: 60 }),
      tabBar({
        x: 60, y: 470, labels: '资料,训练,进修,好感', skins: Array(4).fill('ui/tongyong/kit_tabs.png').join(), selectedIndex: 1, states: 2, space: 8, width: 600,
        height: 84, labelSize: 28, labelColors: '#ffffff,#5a2fa6',
      }),
      row(
        { x: 60, y: 560, width: 600, height: 120 },
        picture({ x: 14, y: 14, skin: 'ui/icon/star_6.png', width: 92, height: 92 }),
        ink({ text: '凌不倦', x: 124, y: 16, fontSize: 34 }),
        note({ text: '演技 1280　气场 960', x: 124, y: 70 }),
        press('选择', { x: 512, y: 62, width: 130, height: 72 }),
      ),
      bar({ x: 90, y: 712, width: 380, value: 0.62 }),
      note({ text: '62/100', x: 490, y: 705 }),
      ...upTo(7).map((quality) => picture({ skin: `ui/tongyong/pzk_${quality}.png`, x: 66 + quality * 86, y: 764, width: 72, height: 72 })),
      amount('ui/icon/item_2.png', { text: '12.5万', x: 70, y: 870 }),
      amount('ui/icon/item_1.png', { text: '300', x: 300, y: 870, color: '#e5383b' }),
      bubble(
        { x: 70, y: 940, width: 400, height: 88 },
        ink({ text: '导演，今天拍点什么？', x: 24, y: 26 }),
      ),
      pill(
        { x: 70, y: 1060, width: 280 },
        bright({ text: '[世界] 新片首映', x: 50, y: 8, fontSize: 22 }),
      ),
      button({ skin: 'ui/tongyong/btn_2.png', x: 400, y: 1050, width: 240, label: '一键提升', labelColors: color.brown }),
      ink({ text: '微小的字也要看得清', x: 70, y: 1140, fontSize: type.small, color: '#7a6a93' }),
    ],
  },
  // The larger pieces under their names.
  KitPieces: {
    sheet: true,
    nodes: [
      ground('sky'),
      canopy('canopy'),
      foot(named('foot', { x: 130, y: 40 })),
      purse({ icon: 'ui/icon/item_2.png', value: 'txt_money', plus: 'img_plus', x: 24, y: 116 }),
      named('purse', { x: 240, y: 122 }),
      marquee(
        { x: 380, y: 104, width: 316, height: 96 },
        ink({ text: 'marquee', width: 316, height: 92, ...centred }),
      ),
      panel({ x: 24, y: 236, width: 672, height: 420 }),
      ribbon('ribbon on a panel', { x: 130, y: 194, width: 460 }),
      cells('grid', 5, { x: 360, y: 300 }),
      note({ text: 'cells: 120 from one to the next', x: 60, y: 404 }),
      starHead({ x: 60, y: 450 }),
      pips({ x: 50, y: 550 }),
      note({ text: 'starHead, pips', x: 50, y: 584 }),
      playerHead({ x: 260, y: 456 }),
      note({ text: 'playerHead', x: 250, y: 584 }),
      amount('ui/icon/item_2.png', { text: '12.5万', x: 420, y: 460 }),
      note({ text: 'amount', x: 560, y: 464 }),
      golden({ text: 'golden', x: 420, y: 510, width: 260, height: 90, valign: 'middle' }),
      plate(
        { x: 24, y: 676, width: 300, height: 100 },
        bright({ text: 'plate, bright', width: 300, height: 96, ...centred }),
      ),
      row(
        { x: 344, y: 676, width: 352, height: 100 },
        note({ text: 'row, note', width: 352, height: 96, ...centred }),
      ),
      ...presenter({ x: 170, y: 1130, size: 0.8 }),
      speech(
        { x: 170, y: 900, tail: 120, width: 500, height: 90 },
        ink({ text: 'speech, over a presenter', width: 500, height: 86, ...centred }),
      ),
      tapHint('tapHint', { x: 520, y: 1100 }),
    ],
  },
};
