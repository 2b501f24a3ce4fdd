/*
 * Lays out, as plain data, the day's ranking page: a list of players, a hint for an empty list,
 * and a strip with the player's own rank, best score and reward. The list picks its row by the
 * string 'component/YouXiZhongXinT_JFPH', and the scenes map below defines that row under the same
 * key, so the two have to change together. The page itself, the hint, the claim button and the
 * claimed stamp start hidden. Button and stamp share the point 586, 132, so showing one means
 * hiding the other.
 */
import {
  box, cell, centred, color, figure, ink, list, middle, note, panel, picture, playerHead, press, row, skin, speech, type SceneNode, type Scenes,
} from '../kit';

// Who shoots best today, and what that brings.

export const ranking: SceneNode = box(
  { name: 'box_Rank', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  box({ edge: 'fill', x: 20, y: 130, width: 680, height: 810 }, panel({ edge: 'fill', width: 680, height: 810 }), box(
    { edge: 'fill', x: 20, y: 24, width: 640, height: 762 },
    list('component/YouXiZhongXinT_JFPH', { name: 'list_rank', edge: 'fill', longest: 8, width: 640, height: 762, columns: 1, spaceY: 6, elastic: 100 }),
  )),
  box(
    { name: 'box_empty', x: 60, y: 300, width: 600, height: 500, visible: false },
    figure({ name: 'img_emptyStar', x: 180, y: 480, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
    speech(
      { name: 'box_emptyTip', x: 330, y: 210, tail: 60, width: 290, height: 120 },
      ink({ text: '今天还没有人上榜，快来试试身手！', x: 20, y: 10, width: 250, height: 100, ...centred, wordWrap: 'even' }),
    ),
  ),
  box(
    { name: 'box_my', edge: 'bottom', y: 950, width: 720, height: 206 },
    panel({ x: 20, width: 680, height: 200 }),
    ink({ text: '我的名次', x: 50, y: 20, width: 130, height: 44, valign: 'middle' }),
    ink({ name: 'lb_myRank', longest: '未上榜', x: 180, y: 20, width: 120, height: 44, valign: 'middle', fontSize: 32, color: color.brown }),
    box(
      { name: 'box_myScore', x: 300, y: 20, width: 230, height: 44 },
      ink({ name: 'lb_myScore', longest: '最高分：12640', width: 230, height: 44, valign: 'middle' }),
    ),
    ink({ name: 'lb_rewardTitle', longest: '上榜可能获得：', x: 50, y: 92, width: 220, height: 44, valign: 'middle' }),
    note({ name: 'lb_preview', text: '21:00发放', x: 50, y: 140, width: 200, height: 36, valign: 'middle' }),
    cell({ name: 'img_reward0', x: 270, y: 88, width: 90 }),
    cell({ name: 'img_reward1', x: 376, y: 88, width: 90 }),
    press('领 取', { name: 'btn_getRank', kind: 'green', x: 586, y: 132, width: 180, height: 76, visible: false }),
    picture(
      { name: 'img_gotRank', skin: skin('stamp'), x: 586, y: 132, ...middle, width: 170, height: 62, angle: -6, visible: false },
      ink({ text: '已领取', width: 170, height: 58, ...centred, fontSize: 30, color: color.green }),
    ),
    press('奖励预览', { name: 'box_YuLan', kind: 'blue', x: 600, y: 42, width: 170, height: 60 }),
  ),
);

/**
 * The JFPH row is 640 wide like its list, and eight rows of 88 with gaps of 6 need 8 * 88 + 7 * 6
 * = 746 of the list's 762. Medal picture and rank number share the centre x 48 (8 + 80 / 2), so
 * just one of them can be read there at a time. box_self turns the gold strip on or off while ani1
 * changes the alpha of _own inside it, which keeps the two states on separate nodes. The track
 * finds its node by the name _own, and it ends on the alpha 1 it began with, so the loop does not
 * jump.
 */
export const scenes: Scenes = {
  'component/YouXiZhongXinT_JFPH': {
    size: [640, 88],
    nodes: [
      row({ name: 'img_bg', width: 640, height: 88 }),
      box(
        { name: 'box_self', width: 640, height: 88, noInput: true, visible: false },
        picture({ name: '_own', skin: skin('row_gold'), width: 640, height: 88 }),
      ),
      picture({ name: 'img_rank', skin: 'ui/tongyong/top_1.png', x: 48, y: 44, ...middle, width: 66, height: 66 }),
      ink({ name: 'lb_rank', longest: '50', x: 8, width: 80, height: 84, ...centred, fontSize: 32, color: color.brown }),
      playerHead({ name: 'img_head', x: 96, y: 8, size: 72 }),
      ink({ name: 'lb_name', longest: '奥古斯特·雷', x: 184, width: 280, height: 84, valign: 'middle' }),
      ink({ name: 'lb_score', longest: '12640', x: 470, width: 150, height: 84, align: 'right', valign: 'middle', fontSize: 32, color: color.brown }),
    ],
    animations: { ani1: { loop: true, length: 40, tracks: { _own: { alpha: [[0, 1], [20, 0.6], [40, 1]] } } } },
  },
  'component/YouXiZhongXinT_JLYL': {
    size: [580, 112],
    nodes: [
      row({ width: 580, height: 112 }),
      picture({ name: 'img_rank', skin: 'ui/tongyong/top_1.png', x: 90, y: 56, ...middle, width: 84, height: 84 }),
      ink({ name: 'lb_rank', longest: '21-50名', x: 10, width: 170, height: 108, ...centred, fontSize: 30, color: color.brown }),
      cell({ name: 'img_item0', x: 330, y: 10, width: 91 }),
      cell({ name: 'img_item1', x: 446, y: 10, width: 91 }),
    ],
  },
};
