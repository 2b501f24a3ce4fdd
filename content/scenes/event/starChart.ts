/*
 * Lays out a panel that lists stars with their top supporter, and a full page that ranks the
 * supporters of one star. The panel repeats its own row scene; the page borrows the row of the
 * ranking in rich.ts, so both rankings look alike. At the top of the page two copies of featured
 * lie in one clipped window, one on the other, so that either can slide in while the other slides
 * out. Their node names differ just by the number at the end or in the middle, and code that fills
 * them has to address the right copy.
 */
import {
  box, bright, bubble, button, canopy, cells, centred, color, figure, foot, ground, ink, list, middle, note, panel, picture, pips, playerHead,
  press, row, skin, starHead, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { panel as panelOf, timeLeft } from './goals';
import { PANEL } from './pages';

// Stars whom directors support during an event, and who has given the most.

/** A star of the chart with the one who gives the most; two of them change places. */
const featured = (n: number): SceneNode =>
  box(
    { name: `box_star${n}`, x: 28, width: 480, height: 232 },
    starHead({ head: `img_icon${n}`, frame: `img_frame${n}`, x: 20, y: 20, size: 172 }),
    picture({ name: `img_top${n}`, skin: 'ui/huodong/top_1.png', x: 22, y: 34, ...middle, noInput: true }),
    bright({ name: `lab_star${n}`, longest: '奥古斯特·雷', x: 218, y: 18, width: 250, height: 50, valign: 'middle', fontSize: type.head }),
    pips({ name: `star${n}_`, x: 218, y: 72, step: 30, size: 30 }),
    playerHead({ name: `img_fan${n}`, x: 218, y: 118, size: 74 }),
    bright({ text: '头号粉丝', x: 306, y: 116, width: 170, height: 36, valign: 'middle', fontSize: type.small, color: color.gold }),
    bright({ name: `lab_fan${n}`, longest: 's1.盒饭管够的...', x: 306, y: 152, width: 172, height: 40, valign: 'middle', fontSize: type.note }),
  );

/**
 * box_closeTip starts at -PANEL.x to reach the left edge of the screen, and comes after the list
 * so that it lies over it. In the row, box_reward hangs by its right edge at 474, just left of the
 * chest, which starts at 534 - 46 = 488. The _glow picture stands before btn_cost to shine from
 * behind it, and its track starts and ends at 0.25, so a repeat shows no jump. On the page, a
 * featured box is centred in its window: 28 + 480 / 2 = 268, half of 536. lb_Try shares its strip
 * with box_myrank and box_myreward.
 */
export const scenes: Scenes = {
  'activity/ZhuTiHuoDong_DB': panelOf(
    timeLeft('lab_remain_time'),
    press('粉丝榜', { name: 'btn_fansIn', kind: 'blue', x: 538, y: 40, width: 170, height: 72 }),
    note({ name: 'lab_note', text: '在此界面买榜才可生效', x: 52, y: 46, width: 380, height: 32, fontSize: type.small }),
    box(
      { y: 88, width: PANEL.width, height: PANEL.height - 88 },
      list('activity/ZhuTiHuoDongT_DB', { name: 'list_mxdb', longest: 4, width: PANEL.width, height: PANEL.height - 88, columns: 1, spaceY: 8, elastic: 100 }),
    ),
    box({ name: 'box_closeTip', x: -PANEL.x, y: -600, width: 720, height: 2000, visible: false }),
  ),

  'activity/ZhuTiHuoDongT_DB': {
    size: [624, 216],
    nodes: [
      row({ width: 624, height: 212 }),
      starHead({ head: 'img_icon', frame: 'img_frame', x: 18, y: 18, size: 128 }),
      picture({ name: 'img_top', skin: 'ui/huodong/top_1.png', x: 34, y: 38, ...middle, noInput: true }),
      ink({ name: 'lab_star', longest: '奥古斯特·雷', x: 8, y: 148, width: 148, height: 34, ...centred, fontSize: type.small }),
      pips({ x: 82, y: 182, anchorX: 0.5, step: 20, size: 22 }),
      playerHead({ name: 'img_fan', x: 164, y: 18, size: 64 }),
      note({ name: 'lab_fanTitle', text: '头号粉丝：', x: 246, y: 14, width: 180, height: 32, fontSize: type.small }),
      ink({ name: 'lab_fan', longest: 's1.盒饭管够的...', x: 246, y: 46, width: 190, height: 38, valign: 'middle', fontSize: type.note }),
      note({ name: 'lab_awardTitle', text: '奖励：', x: 164, y: 118, width: 70, height: 64, valign: 'middle', fontSize: type.small }),
      cells('img_award', 3, { x: 330, y: 116, scale: 0.58 }),
      button({ name: 'img_bx', skin: 'ui/icon/item_12.png', x: 534, y: 56, ...middle, width: 92, height: 92 }),
      picture({ name: '_glow', skin: skin('glow_gold'), x: 534, y: 152, ...middle, width: 216, height: 130, noInput: true }),
      press('买榜支持', { name: 'btn_cost', x: 534, y: 152, width: 164, height: 72 }),
      box(
        { name: 'box_reward', x: 474, y: 106, anchorX: 1, anchorY: 0.5, width: 456, height: 170, visible: false },
        bubble({ name: 'img_kuang', width: 456, height: 168 }),
        cells('img_reward', 4, { x: 228, y: 16, scale: 0.9 }),
        note({ name: 'lab_mail', text: '活动结束后下发至邮件', y: 110, width: 456, height: 36, ...centred, fontSize: type.small }),
      ),
    ],
    animations: { glow: { auto: true, length: 48, tracks: { _glow: { alpha: [[0, 0.25], [24, 1, 'sineInOut'], [48, 0.25, 'sineInOut']] } } } },
  },

  'activity/ZhuTiHuoDong_FSB': {
    nodes: [
      ground('fair'),
      box(
        { edge: 'top', width: 720, height: 340, clickThrough: true },
        picture({ skin: skin('dark'), x: 14, y: 92, width: 692, height: 240 }),
        box({ x: 92, y: 96, width: 536, height: 232, clipped: true, clickThrough: true }, ...upTo(2).map(featured)),
        button({ name: 'btn_left', skin: skin('arrow'), x: 54, y: 212, ...middle, scaleX: -1.3, scaleY: 1.3 }),
        button({ name: 'btn_right', skin: skin('arrow'), x: 666, y: 212, ...middle, scaleX: 1.3, scaleY: 1.3 }),
      ),
      box(
        { edge: 'top', y: 344, width: 720, height: 660, clickThrough: true },
        panel({ edge: 'fill', x: 14, width: 692, height: 660 }),
        box(
          { edge: 'fill', x: 48, y: 18, width: 624, height: 624 },
          list('activity/ChongXiaoHaoLiT_PH', { name: 'list_fsb', edge: 'fill', longest: 6, width: 624, height: 624, columns: 1, spaceY: 8, elastic: 100 }),
        ),
        box(
          { name: 'box_empty', width: 720, height: 660, noInput: true, visible: false },
          figure({ name: 'image_avacom', x: 360, y: 600, anchorX: 0.5, anchorY: 1, width: 200, height: 400 }),
          ink({ name: 'lab_empty', text: '快来成为我的第一位粉丝吧！', y: 36, width: 720, height: 50, ...centred }),
        ),
      ),
      box(
        { edge: 'bottom', y: 1014, width: 720, height: 140, clickThrough: true },
        picture({ skin: skin('row_gold'), x: 14, width: 692, height: 132 }),
        box(
          { name: 'box_myrank', x: 36, width: 280, height: 130 },
          note({ text: '我的排名', y: 16, width: 110, height: 44, valign: 'middle' }),
          ink({ name: 'lb_myrank', longest: '120', x: 116, y: 16, width: 150, height: 44, valign: 'middle', fontSize: type.head }),
          note({ text: '我的支持', y: 68, width: 110, height: 44, valign: 'middle' }),
          ink({ name: 'lb_mycost', longest: '20000钻石', x: 116, y: 68, width: 170, height: 44, valign: 'middle', color: color.brown }),
        ),
        box({ name: 'box_myreward', x: 320, width: 370, height: 130 }, cells('img_rd', 4, { x: 186, y: 26, scale: 0.8 })),
        ink({ name: 'lb_Try', text: '还没有上榜，支持一位明星就能留下名字~', width: 720, height: 130, ...centred, fontSize: type.note }),
      ),
      canopy('粉丝榜'),
      foot(),
    ],
  },
};
