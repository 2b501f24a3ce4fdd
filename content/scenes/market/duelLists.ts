/*
 * Describes two list windows, each with two tabs, together with the row components their lists
 * repeat, all as plain data in one exported record. Both windows go through the same frame helper,
 * and their two pages share one top left corner, with the second page hidden at rest. A list names
 * its row by the key of another entry in the same record, so a row's key and the string handed to
 * list have to change together. The texts under longest are samples that show how much room each
 * label must offer.
 */
import {
  box, bubble, button, cells, centred, closeButton, color, figure, ink, inner, list, middle, note, panel, picture, playerHead, ribbon, richInk, row, skin, type,
  type SceneNode, type Scenes,
} from '../kit';

// Lists of the duel: what was fought, past seasons, and the best of all.

/** A tab on the edge of the paper; it has a second look when it is chosen. */
const tab = (name: string, label: string, x: number): SceneNode =>
  button({ name, skin: skin('tabs'), states: 2, x, y: 176, width: 326, height: 84, label, labelSize: 32, labelColors: `${color.white},${color.brown}` });

/** What an empty list has to say. */
const nobody = (text: string, longest = text): SceneNode =>
  box(
    { name: 'box_none', x: 60, y: 420, width: 600, height: 560, noInput: true, visible: false },
    figure({ name: 'img_none', x: 160, y: 540, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
    box(
      { name: 'box_none_tip', x: 270, y: 160, anchorY: 1, width: 330, height: 130 },
      bubble({ width: 330, height: 130 }),
      ink({ name: 'lab_none', text, longest, x: 16, width: 298, height: 124, ...centred, wordWrap: 'even', leading: 8 }),
    ),
  );

/**
 * Puts the paper, title and close button ahead of whatever a window adds, giving both windows one
 * outline and one order: background first, contents after. The measures depend on each other. The
 * paper spans x 14 to 706 and starts at y 252, while the tabs run from y 176 to 260 and so overlap
 * its upper edge by 8. The tabs cover x 28 to 354 and 366 to 692, which are also the outer edges
 * of the pages, 14 inside the paper. Move the paper and the tabs, the pages and the empty notice
 * have to follow.
 */
const frame = (title: string, ...nodes: SceneNode[]): SceneNode[] => [
  panel({ x: 14, y: 252, width: 692, height: 890 }),
  ribbon(title, { x: 150, y: 80 }),
  closeButton({ x: 676, y: 130 }),
  ...nodes,
];

/**
 * Row sizes are tied to the list heights. Six rows of 136 with five gaps of 6 need 846 of the 852
 * in list_battle, and four of 204 with three gaps need 834. In the ranking, six of 114 need 714 of
 * 716, and the gold strip with the player's own rank starts below at 726, so a taller row no
 * longer fits six. In the ranking row img_top and lab_top are both centred on x 50 and occupy one
 * spot. Its _own layer rests at alpha 0 and gains its glow only through ani1, which finds it by
 * name.
 */
export const scenes: Scenes = {
  ShiChangBu2_ZB: {
    nodes: frame(
      '对决战报',
      tab('btn_battle', '对决记录', 28),
      tab('btn_level', '历史赛季', 366),
      box(
        { name: 'box_battle', x: 28, y: 270, width: 664, height: 852 },
        list('component/ShiChangBu2T_ZB1', { name: 'list_battle', longest: 6, width: 664, height: 852, columns: 1, spaceY: 6, elastic: 100 }),
      ),
      box(
        { name: 'box_level', x: 28, y: 270, width: 664, height: 852, visible: false },
        list('component/ShiChangBu2T_ZB2', { name: 'list_level', longest: 4, width: 664, height: 852, columns: 1, spaceY: 6, elastic: 100 }),
      ),
      nobody('暂无对决记录~'),
    ),
  },

  'component/ShiChangBu2T_ZB1': {
    size: [664, 136],
    nodes: [
      row({ width: 664, height: 132 }),
      picture({ name: 'img_type', skin: 'ui/shichangbu/tu_2.png', x: 56, y: 50, ...middle, width: 72, height: 72 }),
      note({ name: 'lab_type', longest: '攻击', x: 6, y: 88, width: 100, height: 34, ...centred, fontSize: type.small }),
      richInk({
        name: 'lab_desc', longest: '你战胜了s1.银幕小夏小夏,积分+40', x: 116, y: 14, width: 420, height: 72, valign: 'middle', fontSize: 26, wordWrap: 'even', leading: 6,
      }),
      note({ name: 'lab_time', longest: '2030-12-30 23:59:59', x: 116, y: 90, width: 420, height: 32, valign: 'middle', fontSize: type.small }),
      picture({ name: 'img_result', skin: 'ui/shichangbu/tu_sheng2.png', x: 598, y: 64, ...middle, width: 96, height: 96 }),
    ],
  },

  'component/ShiChangBu2T_ZB2': {
    size: [664, 204],
    nodes: [
      row({ width: 664, height: 200 }),
      inner('component/MarketLevelBadge', { name: 'view_level', x: 20, y: 10, scaleX: 0.76, scaleY: 0.76 }),
      ink({ name: 'lab_title', longest: 'S12赛季(当前)', x: 200, y: 24, width: 440, height: 50, valign: 'middle', fontSize: 36 }),
      ink({ name: 'lab_rank', longest: '我的排名:199', x: 200, y: 84, width: 440, height: 42, valign: 'middle', color: color.brown }),
      note({ name: 'lab_time', longest: '2030年12月01日——2030年12月31日', x: 200, y: 134, width: 450, height: 38, valign: 'middle' }),
    ],
  },

  ShiChangBu2_PHB: {
    nodes: frame(
      '王牌榜',
      tab('btn_top', '排 行', 28),
      tab('btn_reward', '奖 励', 366),
      box(
        { name: 'box_ranking', x: 28, y: 270, width: 664, height: 800 },
        box(
          { width: 664, height: 716 },
          list('component/ShiChangBu2T_PHB', { name: 'list_ranking', longest: 6, width: 664, height: 716, columns: 1, spaceY: 6, elastic: 100 }),
        ),
        picture({ skin: skin('row_gold'), y: 726, width: 664, height: 74 }),
        ink({ name: 'lab_my_rank', longest: '我的排名:未上榜', x: 24, y: 726, width: 270, height: 70, valign: 'middle' }),
        ink({
          name: 'lab_my_level', longest: '我的段位:王牌导演(999积分)', x: 286, y: 726, width: 360, height: 70, align: 'right', valign: 'middle', fontSize: type.note,
          color: color.brown,
        }),
      ),
      box(
        { name: 'box_reward', x: 28, y: 270, width: 664, height: 800, visible: false },
        list('component/ShiChangBu2T_PHB2', { name: 'list_reward', longest: 6, width: 664, height: 800, columns: 1, spaceY: 6, elastic: 100 }),
      ),
      note({ name: 'lab_notice', longest: '排行奖励每日零点发放', x: 28, y: 1080, width: 664, height: 44, ...centred }),
      nobody('榜单还空着，第一名就是你了~'),
    ),
  },

  'component/ShiChangBu2T_PHB': {
    size: [664, 114],
    nodes: [
      row({ width: 664, height: 110 }),
      picture({ name: '_own', skin: skin('row_gold'), width: 664, height: 110, alpha: 0 }),
      picture({ name: 'img_top', skin: 'ui/tongyong/top_1.png', x: 50, y: 54, ...middle, width: 72, height: 72 }),
      ink({ name: 'lab_top', longest: '50', x: 10, width: 80, height: 106, ...centred, fontSize: 38 }),
      playerHead({ name: 'img_head', x: 98, y: 12, size: 84 }),
      ink({ name: 'lab_name', longest: '银幕小夏小夏', x: 198, width: 196, height: 106, valign: 'middle' }),
      picture({ name: 'img_level', skin: 'ui/shichangbu/dw_da7.png', x: 394, y: 26, width: 68, height: 58 }),
      ink({ name: 'lab_level', longest: '王牌导演(999积分)', x: 462, width: 196, height: 106, valign: 'middle', fontSize: type.small, color: color.brown }),
    ],
    animations: { ani1: { loop: true, length: 40, tracks: { _own: { alpha: [[0, 0], [4, 0.7], [20, 1, 'sineInOut'], [40, 0.7, 'sineInOut']] } } } },
  },

  'component/ShiChangBu2T_PHB2': {
    size: [664, 124],
    nodes: [
      row({ width: 664, height: 120 }),
      picture({ name: 'img_top', skin: 'ui/tongyong/top_1.png', x: 84, y: 58, ...middle, width: 84, height: 84 }),
      ink({ name: 'lab_top', longest: '101-500', x: 14, width: 146, height: 116, ...centred, fontSize: 34 }),
      box({ x: 184, y: 14, width: 460, height: 92 }, cells('img_reward_', 4, { x: 230, scale: 0.92 })),
    ],
  },
};
