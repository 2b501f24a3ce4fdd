/*
 * Lays out the funds page together with the smaller scenes it is assembled from: a glow, a level
 * row and a day tile. The page refers to these by their key strings, through its lists and the
 * inner node of each star fund, so a renamed key must be changed in both places. Both star funds
 * come from one builder that appends the fund number to the node names. The level fund, the star
 * funds and the figure below them all start hidden, so the page shows no fund until one of these
 * groups is made visible.
 */
import {
  box, bright, canopy, cell, centred, color, figure, foot, footTabs, ground, ink, inner, list, middle, note, panel, picture, pips, press, richInk, row,
  scenery, skin, type, type SceneNode, type Scenes,
} from '../kit';

// Funds: one that pays back with the player's levels, and two that bring a star and something every day.

const starFund = (n: number, y: number): SceneNode =>
  panel(
    { name: `box_start${n}`, y, x: 0, width: 696, height: 508 },
    inner('component/LiCaiJiJin_G', { name: `star_view${n}`, visible: false }),
    picture({ skin: skin('inset'), x: 18, y: 18, width: 190, height: 286 }),
    figure({ name: `img_start${n}`, x: 113, y: 292, anchorX: 0.5, anchorY: 1, width: 180, height: 270 }),
    ink({ name: `start_name${n}`, longest: '查拉·图斯特拉基金', x: 228, y: 20, width: 440, height: 48, valign: 'middle', fontSize: 36, color: color.brown }),
    note({ name: `put_start${n}`, longest: '充值3280钻石', x: 228, y: 74, width: 440, height: 38, valign: 'middle' }),
    ink({ name: `get_start${n}`, longest: '即得六星明星查拉·图斯特拉', x: 228, y: 114, width: 450, height: 42, valign: 'middle', fontSize: 26 }),
    ink({ name: `info_start${n}`, longest: '累计再送16400钻', x: 228, y: 158, width: 440, height: 42, valign: 'middle', fontSize: 26 }),
    press('购 买', { name: `btn_buy${n}`, x: 448, y: 252, width: 400, height: 84 }),
    press('领 取', { name: `btn_get${n}`, kind: 'green', x: 448, y: 252, width: 400, height: 84, visible: false }),
    box(
      { x: 18, y: 316, width: 660, height: 146 },
      list('activity/LiCaiJiJin_T1', { name: `list_start${n}`, longest: 7, width: 660, height: 146, rows: 1, spaceX: 8, elastic: 100 }),
    ),
    note({ name: `start_time${n}`, longest: '剩余领取时间:6天23小时59分', x: 18, y: 460, width: 660, height: 40, ...centred }),
  );

/**
 * The star panels are 508 high at 4 and 528, so they leave a gap of 16 and end at 1036 inside the
 * 1040 of panel_star. LiCaiJiJin_G has the same 696 by 508 size, which lets its glow use panel
 * coordinates and sit behind the portrait centred at x 113. Its alpha track finds the node by the
 * name _glow and starts and ends at 0.4, so the loop has no jump. Seven day tiles need 7 × 104 + 6
 * × 8 = 776 units, more than the list's 660, so that row scrolls; five level rows need 700 of 708
 * and fit.
 */
export const scenes: Scenes = {
  'activity/LiCaiJiJin': {
    nodes: [
      ground('fair'),
      box(
        { name: 'box_licai', edge: 'top', y: 84, width: 720, height: 1070, clickThrough: true, visible: false },
        picture({ skin: 'ui/licaijijin/tree.png', x: 10, y: 14, noInput: true }),
        picture({ skin: skin('bubble'), x: 336, y: 40, width: 360, height: 112 }),
        ink({ text: '种一份基金，\n升级就有收成！', x: 336, y: 42, width: 360, height: 104, ...centred, fontSize: 28, leading: 6 }),
        press('立即投资', { name: 'btn_touzi', x: 516, y: 236, width: 320 }),
        picture(
          { name: 'img_yitouzi', skin: skin('stamp'), x: 516, y: 236, ...middle, width: 260, height: 84, angle: -6, visible: false },
          ink({ text: '已投资', width: 260, height: 80, ...centred, fontSize: 40, color: color.green }),
        ),
        picture({ edge: 'fill', skin: skin('panel'), x: 12, y: 330, width: 696, height: 740, solid: true }),
        box(
          { edge: 'fill', x: 28, y: 346, width: 664, height: 708 },
          list('activity/LiCaiJiJin_T', {
            name: 'list_award', edge: 'fill', longest: 5, width: 664, height: 708, columns: 1, spaceY: 10, elastic: 100, bar: 'auto',
            barSkin: 'ui/tongyong/vscrollbar_1.png',
          }),
        ),
      ),
      // High screens have room for somebody below the funds; on others they cover it.
      box(
        { name: 'box_company', edge: 'bottom', x: 30, y: 930, width: 660, height: 200, noInput: true, visible: false },
        picture({ skin: 'ui/licaijijin/tree.png', x: 0, y: -20, width: 200, height: 200 }),
        picture({ skin: skin('bubble'), x: 210, y: 40, width: 430, height: 100 }),
        ink({ text: '先签下心仪的明星，再天天收钻石！', x: 210, y: 42, width: 430, height: 92, ...centred, fontSize: type.note }),
      ),
      box(
        { name: 'panel_star', edge: 'top', x: 12, y: 100, width: 696, height: 1040, clickThrough: true, visible: false },
        starFund(1, 4),
        starFund(2, 528),
      ),
      canopy('基 金'),
      foot(...footTabs('licaijijin', 2, 194, [])),
    ],
  },

  // A glow over a fund.
  'component/LiCaiJiJin_G': {
    size: [696, 508],
    nodes: [scenery(skin('glow_gold'), { name: '_glow', x: 113, y: 160, width: 320, height: 320 })],
    animations: { ani1: { loop: true, length: 40, tracks: { _glow: { alpha: [[0, 0.4], [20, 1], [40, 0.4]] } } } },
  },

  // What a level brings.
  'activity/LiCaiJiJin_T': {
    size: [658, 132],
    nodes: [
      row({ width: 658, height: 132 }),
      cell({ name: 'img_item', x: 22, y: 17 }),
      ink({ name: 'lab_limit', longest: '玩家等级达到60级', x: 140, y: 18, width: 330, height: 44, valign: 'middle', fontSize: 28 }),
      box(
        { name: 'box_restore', x: 136, y: 68, width: 340, height: 46 },
        picture({ skin: skin('pill_light'), width: 340 }),
        richInk({ name: 'lb_restore', longest: '(开始盈利)累计获得：', x: 14, width: 220, height: 44, valign: 'middle', fontSize: type.small }),
        picture({ name: 'img_zuanshi', skin: 'ui/hud/item_zs.png', x: 232, y: 6, width: 34, height: 34 }),
        ink({ name: 'lb_restore1', longest: '3160', x: 270, width: 66, height: 44, valign: 'middle', fontSize: type.small }),
      ),
      ink({ name: 'lab_target', longest: '120/60', x: 486, y: 12, width: 160, height: 40, ...centred, fontSize: type.note }),
      note({ name: 'lab_dnf', longest: '投资后可领', x: 486, y: 58, width: 160, height: 50, ...centred, fontSize: type.body }),
      press('领 取', { name: 'btn_get', kind: 'green', x: 566, y: 86, width: 150, height: 64, visible: false }),
      picture(
        { name: 'img_got', skin: skin('stamp'), x: 566, y: 66, ...middle, width: 150, height: 60, angle: -6, visible: false },
        ink({ text: '已领取', width: 150, height: 56, ...centred, fontSize: 26, color: color.green }),
      ),
    ],
  },

  // A day of a star fund.
  'activity/LiCaiJiJin_T1': {
    size: [104, 144],
    nodes: [
      picture({ name: 'img_di', skin: 'ui/licaijijin/tu_di1.png', width: 104, height: 144 }),
      ink({ name: 'lb_day', longest: '第7天', y: 6, width: 104, height: 34, ...centred, fontSize: type.small }),
      cell({ name: 'img_grid', x: 14, y: 46, width: 75 }),
      box(
        { name: 'box_start', x: 12, y: 42, width: 80, height: 96, visible: false },
        picture({ name: 'img_icon', skin: 'ui/icon/star_6.png', width: 80, height: 80 }),
        pips({ name: 'start_', x: 40, y: 78, anchorX: 0.5, step: 11, size: 16 }),
      ),
      picture(
        { name: 'box_get', skin: skin('stamp'), x: 52, y: 86, ...middle, width: 98, height: 40, angle: -8, visible: false },
        ink({ text: '已领取', width: 98, height: 38, ...centred, fontSize: type.small, color: color.green }),
      ),
      box(
        { name: 'box_noUse', width: 104, height: 144, visible: false },
        picture({ skin: skin('veil'), width: 104, height: 144, alpha: 0.55 }),
        bright({ text: '已错过', y: 62, width: 104, height: 44, ...centred, fontSize: type.note }),
      ),
    ],
  },
};
