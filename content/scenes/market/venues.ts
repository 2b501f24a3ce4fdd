/*
 * Lays out the page of venues that can be fought for and the page of those the player holds, with
 * the rows that each of them needs. One builder gives both kinds of row the same grade, picture
 * and income, so code that fills these nodes by name can treat the two alike. The first page has a
 * list that makes its rows from a path, whereas the second has just an empty scroll panel for its
 * content. The counters for tickets and attempts are exported, so other pages can carry the same
 * pair under the same names.
 */
import {
  box, bright, button, canopy, cells, centred, closeButton, color, figure, ground, ink, inner, list, middle, note, panel, picture, pill, pips, playerHead,
  press, purse, ribbon, row, scrollPanel, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';

// Venues of the tours: those of a kind with who holds them, and the player's own.

/** Tickets and attempts, as the pages of the tours show them; a tap on either buys more. */
export const tourPurses = (): SceneNode[] => [
  purse({ name: 'box_ticket', icon: 'ui/icon/item_50.png', value: 'lab_ticket', plus: 'img_ticket_add', x: 262, y: 8, width: 216 }),
  purse({ name: 'box_times', icon: 'ui/tongyong/tu_xunyan.png', value: 'lab_times', plus: 'img_times_add', x: 494, y: 8, width: 212 }),
];

/** Grade, picture and income of a venue, and what it pays out. */
const venue = (): SceneNode[] => [
  picture({ name: 'img_ground', skin: skin('frame_3'), x: 16, y: 74, width: 180, height: 180 }),
  picture({ name: 'img_gym', skin: 'ui/shichangbu/cg_x1.png', x: 22, y: 62, width: 168, height: 168 }),
  pips({ name: 'img_stars_', x: 106, y: 218, anchorX: 0.5, step: 26, size: 28 }),
  picture({ skin: 'ui/icon/item_2.png', x: 350, y: 12, width: 44, height: 44 }),
  bright({ name: 'lab_profit', longest: '9999.9万/小时', x: 400, y: 12, width: 174, height: 44, valign: 'middle', fontSize: 26 }),
];

/**
 * In both rows the time and the button share a place, with opposite starts: a venue to fight for
 * shows btn_grab and hides box_time, while one that is held shows box_time and hides btn_back.
 * Showing one means hiding the other. The five star places step by 98 and are scaled from 96 to
 * about 84, so the last ends near 692 of 720. The list fits four rows: 4 times 268 plus 3 gaps of
 * 12 is 1108, within 1150. The box around image_avacom clips the figure, so its lower part never
 * shows.
 */
export const scenes: Scenes = {
  ShiChangBu2_KWQD: {
    nodes: [
      ground('market'),
      canopy('', button({ name: 'btn_close', skin: skin('back'), x: 58, y: 52, ...middle }), ...tourPurses()),
      box(
        { edge: 'top', x: 16, y: 118, width: 688, height: 1150 },
        list('component/ShiChangBu2T_KW1', { name: 'list_gyms', edge: 'fill', longest: 4, width: 688, height: 1150, columns: 1, spaceY: 12, elastic: 100 }),
      ),
    ],
  },

  'component/ShiChangBu2T_KW1': {
    size: [688, 268],
    nodes: [
      row({ name: 'img_own', width: 688, height: 268 }),
      picture({ name: 'img_banner', skin: 'ui/shichangbu/ht_1.png', x: 4, y: 4, width: 680, height: 60 }),
      bright({ name: 'lab_name', longest: '一号厅', x: 26, y: 6, width: 200, height: 54, valign: 'middle', fontSize: 34 }),
      ...venue(),
      playerHead({ name: 'img_head', x: 216, y: 78, size: 80 }),
      ink({ name: 'lab_owner', longest: '银幕小夏小夏', x: 310, y: 78, width: 190, height: 42, valign: 'middle' }),
      note({ name: 'lab_score', longest: '评分9999.9万', x: 310, y: 120, width: 190, height: 36, valign: 'middle' }),
      cells('img_reward_', 4, { name: 'box_reward', x: 216, y: 172, anchorX: 0, scale: 0.8 }),
      press('争 夺', { name: 'btn_grab', x: 590, y: 120, width: 168, height: 76 }),
      box(
        { name: 'box_time', x: 500, y: 98, width: 176, height: 46, visible: false },
        pill({ width: 176 }, bright({ name: 'lab_time', longest: '5时59分后发放', width: 176, height: 44, ...centred, fontSize: type.small })),
      ),
    ],
  },

  ShiChangBu2_WDYCCG: {
    nodes: [
      box(
        { x: 8, y: 56, width: 200, height: 176, clipped: true, noInput: true },
        figure({ name: 'image_avacom', x: 100, y: 374, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      ),
      panel({ x: 16, y: 220, width: 688, height: 940 }),
      ribbon('我的演出', { x: 190, y: 178, width: 400 }),
      closeButton({ x: 680, y: 228 }),
      box(
        { name: 'box_notice', x: 30, y: 264, width: 660, height: 56, visible: false },
        ink({ text: '演出档期已满，先撤回一场再去争夺吧', width: 660, height: 56, ...centred, color: color.brown }),
      ),
      box({ x: 34, y: 320, width: 652, height: 820 }, scrollPanel({ name: 'panel_gyms', width: 652, height: 820, elastic: 100 })),
    ],
  },

  /** A venue that the player holds. */
  'component/ShiChangBu2T_WDYCCG': {
    size: [720, 300],
    nodes: [
      row({ width: 720, height: 300 }),
      picture({ name: 'img_banner', skin: 'ui/shichangbu/ht_1.png', x: 4, y: 4, width: 712, height: 60 }),
      bright({ name: 'lab_name', longest: '社区·万人体育场·六号厅', x: 22, y: 6, width: 306, height: 54, valign: 'middle', fontSize: 26 }),
      ...venue(),
      ...upTo(5).map((place) => inner('component/MarketStarPlace', { name: `view_star_${place}`, x: 216 + 98 * place, y: 82, scaleX: 0.88, scaleY: 0.88 })),
      cells('img_reward_', 4, { name: 'box_reward', x: 216, y: 196, anchorX: 0, scale: 0.8 }),
      box(
        { name: 'box_time', x: 520, y: 212, width: 186, height: 46 },
        pill({ width: 186 }, bright({ name: 'lab_time', longest: '05:59:59后发放', width: 186, height: 44, ...centred, fontSize: type.small })),
      ),
      press('撤 回', { name: 'btn_back', kind: 'red', x: 616, y: 236, width: 168, height: 76, visible: false }),
    ],
  },

  /** A place on tour without one. */
  'component/ShiChangBu2T_WDYCCG3': {
    size: [720, 150],
    nodes: [
      row({ width: 720, height: 150 }),
      picture({ skin: skin('cell'), x: 26, y: 24, width: 100, height: 100 }),
      picture({ name: 'img_lock', skin: skin('lock'), x: 76, y: 74, ...middle }),
      picture({ name: 'img_empty', skin: skin('plus'), x: 76, y: 74, ...middle, width: 56, height: 56 }),
      ink({ name: 'lab_desc', longest: '达到内蒙古自治区第5档解锁', x: 150, y: 20, width: 350, height: 110, valign: 'middle', wordWrap: 'even', leading: 6, fontSize: 30 }),
      press('前往演出', { name: 'btn_go', x: 600, y: 75, width: 200, height: 76 }),
    ],
  },
};
