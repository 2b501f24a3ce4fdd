/*
 * Lays out the season's screen with its two pages, the row that each page's list repeats, and a
 * separate scene that offers the advanced rewards for money. Both pages are boxes of the same size
 * in the same place and both start hidden, so one has to be shown and the other kept hidden. Each
 * has its own label for the end of the season, lb_endReward and lb_endLevel, and both need
 * filling. The task row comes from taskRow, which is handed sample texts and the extra label for
 * the reward.
 */
import {
  bar, beams, box, bright, button, canopy, cells, centred, closeButton, color, figure, foot, footTabs, golden, ground, ink, inner, list, middle, note,
  panel, picture, plate, popAt, press, richInk, row, scenery, skin, type, type SceneNode, type Scenes,
} from '../kit';
import { taskRow } from './tasks';

// The word-of-mouth season: what its levels bring, its tasks, and the offer of the advanced rewards.

const rewards: SceneNode = box(
  { name: 'box_reward', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  golden({ text: '全城好口碑', y: 84, width: 720, height: 84, ...centred, fontSize: 58 }),
  bright({ name: 'lb_endReward', longest: '活动结束时间：12月31日', x: 360, y: 186, ...middle, width: 420, height: 36, ...centred, fontSize: type.note }),
  ...[['row', 'thumbs-up', '基础奖励', 10], ['row_gold', 'crown', '进阶奖励', 418]].map(([ground, emblem, text, x]) => box(
    { x: x as number, y: 206, width: 292, height: 58 },
    picture({ skin: skin(ground as string), width: 292, height: 58 }),
    picture({ skin: `ui/emoji/${emblem}.png`, x: 8, y: -8 }),
    ink({ text: text as string, x: 30, width: 262, height: 54, ...centred, fontSize: 28 }),
  )),
  box(
    { edge: 'fill', x: 10, y: 272, width: 700, height: 760 },
    list('activity/KouBeiT_1', { name: 'list_reward', edge: 'fill', longest: 6, width: 700, height: 760, columns: 1, spaceY: 8, elastic: 100 }),
  ),
  box(
    { edge: 'bottom', y: 1040, width: 720, height: 110, clickThrough: true },
    press('解锁进阶', { name: 'btn_unlock', x: 532, y: 56, width: 340, height: 92 }),
    picture(
      { name: 'img_bought', skin: skin('stamp'), x: 360, y: 56, ...middle, width: 300, height: 84, visible: false },
      ink({ text: '已解锁进阶', width: 300, height: 80, ...centred, fontSize: 36, color: color.green }),
    ),
    box(
      { name: 'box_bubble', x: 180, y: 54, ...middle, width: 330, height: 96, visible: false, noInput: true },
      picture({ skin: skin('bubble'), width: 330, height: 96 }),
      ink({ name: 'lb_bubble', text: '解锁进阶后，可马上获得', x: 10, y: 10, width: 310, height: 36, ...centred, fontSize: type.note }),
      ink({ text: '口碑经验', x: 40, y: 48, width: 120, height: 36, align: 'right', valign: 'middle', fontSize: type.note }),
      ink({ name: 'lb_bubbleNum', text: '20000', x: 170, y: 48, width: 120, height: 36, valign: 'middle', fontSize: type.note, color: color.brown }),
    ),
  ),
);

/**
 * The page of the level and its tasks. lb_exp and lb_reset stand under the bar and are lined up
 * with its ends: the bar runs from 160 to 660, the first text starts at 160 and the second, set to
 * the right, ends at 440 + 220 = 660. The list keeps 20 free on every side of its panel, 648
 * within 688 and 750 within 790, so the two have to be resized together. lb_level is anchored in
 * its middle because the animation "dengji" enlarges it to 1.6 and lets it settle at 1 again.
 */
const level: SceneNode = box(
  { name: 'box_level', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  golden({ text: '全城好口碑', y: 84, width: 720, height: 84, ...centred, fontSize: 58 }),
  plate({ x: 14, y: 190, width: 692, height: 160 }),
  picture({ skin: 'ui/emoji/thumbs-up_120.png', x: 30, y: 206, width: 108, height: 108 }),
  bright({ name: 'lb_level', longest: '51', x: 98, y: 322, ...middle, width: 90, height: 44, ...centred, fontSize: 36 }),
  bright({ name: 'lb_endLevel', longest: '活动结束时间：12月31日', x: 160, y: 204, width: 420, height: 40, valign: 'middle', fontSize: type.note }),
  bar({ name: 'pro_exp', x: 160, y: 256, width: 500, height: 26, value: 0.4 }),
  bright({ name: 'lb_exp', longest: '600/600', x: 160, y: 292, width: 220, height: 40, valign: 'middle', fontSize: type.note }),
  bright({ name: 'lb_reset', text: '每日21:00重置', x: 440, y: 292, width: 220, height: 40, align: 'right', valign: 'middle', fontSize: type.note }),
  button({ name: 'img_help', skin: skin('help'), x: 668, y: 222, ...middle }),
  box(
    { edge: 'fill', y: 362, width: 720, height: 790, clickThrough: true },
    panel({ edge: 'fill', x: 16, width: 688, height: 790 }),
    box(
      { edge: 'fill', x: 36, y: 20, width: 648, height: 750 },
      list('activity/KouBeiT_2', { name: 'list_task', edge: 'fill', longest: 6, width: 648, height: 750, columns: 1, spaceY: 9, elastic: 100 }),
    ),
  ),
);

/**
 * The columns of KouBeiT_1 have to agree with the headings on the rewards page: its halves start
 * at 0 and 408, and with the list at x 10 they land on 10 and 418, where the headings stand. Rows
 * are 140 high with 8 between them, so five fit into the list's 760. lb_level appears both there
 * and in KouBei, but "dengji" belongs to KouBei and means the one on its level page. In both full
 * screens box_help is listed after box_catch, so that the text lies above the layer filling the
 * screen.
 */
export const scenes: Scenes = {
  'activity/KouBei': {
    nodes: [
      ground('ovation'),
      rewards,
      level,
      canopy('口碑'),
      foot(...footTabs('koubei', 2, 280, [], 'tab_type')),
      box({ name: 'box_catch', edge: 'fill', width: 720, height: 1280, visible: false }),
      box(
        { name: 'box_help', edge: 'top', x: 690, y: 250, anchorX: 1, width: 560, height: 260, visible: false, noInput: true },
        picture({ skin: skin('bubble'), width: 560, height: 260 }),
        ink({
          name: 'lb_help1', text: '1.该活动为阶段性活动，当前活动时间结束后口碑等级将清零，下次活动再开启时需重新开始', wordWrap: 'even', x: 26, y: 16, width: 508, height: 110,
          valign: 'middle', fontSize: type.note,
        }),
        ink({
          name: 'lb_help2', text: '2.本次活动期间对市场进行的投资无法在下阶段活动中生效，若有需求需重新进行投资', wordWrap: 'even', x: 26, y: 130, width: 508, height: 110, valign: 'middle',
          fontSize: type.note,
        }),
      ),
    ],
    animations: {
      dengji: {
        length: 24,
        tracks: { lb_level: { scaleX: [[0, 1], [8, 1.6, 'sineOut'], [24, 1, 'backOut']], scaleY: [[0, 1], [8, 1.6, 'sineOut'], [24, 1, 'backOut']] } },
      },
    },
  },
  'activity/KouBeiT_1': {
    size: [700, 140],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/koubei/tu_di1.png', width: 292, height: 138 }),
      cells('img_base', 2, { x: 104, y: 31, scale: 0.78 }),
      inner('component/BaoXiang', { name: 'view_bx1', x: 242, y: 68, ...middle }),
      row({ x: 300, y: 12, width: 100, height: 114 }),
      ink({ name: 'lb_level', longest: '达到50级', x: 300, y: 22, width: 100, height: 40, ...centred, fontSize: type.small }),
      ink({ name: 'lb_progress', longest: '50/50', x: 300, y: 66, width: 100, height: 40, ...centred, fontSize: type.note }),
      plate({ x: 408, width: 292, height: 138 }),
      inner('component/BaoXiang', { name: 'view_bx2', x: 458, y: 68, ...middle }),
      picture({ name: 'img_lock', skin: skin('lock'), x: 458, y: 84, ...middle, noInput: true }),
      cells('img_top', 2, { x: 602, y: 31, scale: 0.78 }),
    ],
  },
  'activity/KouBeiT_2': taskRow(
    '拍出20部超卖电影', '999.9万/999.9万',
    note({ name: 'lb_reward', longest: '口碑经验+480', x: 122, y: 64, width: 300, height: 42, valign: 'middle', fontSize: 26 }),
  ),
  'activity/KouBei_Tips': {
    nodes: [
      box(
        { name: 'box_top', y: 150, width: 720, height: 640, clickThrough: true },
        beams(360, 330, 760, 0.5),
        golden({ text: '解锁进阶', width: 720, height: 100, ...centred, fontSize: 72 }),
        figure({ name: 'image_avacom', x: 360, y: 640, anchorX: 0.5, anchorY: 1, width: 300, height: 520 }),
        box(
          { name: 'box_chests', width: 720, height: 640, noInput: true },
          scenery('ui/icon/item_12.png', { x: 150, y: 540, width: 190, height: 190 }),
          scenery('ui/icon/item_13.png', { x: 570, y: 540, width: 190, height: 190 }),
        ),
      ),
      box(
        { name: 'box_bottom', y: 780, width: 720, height: 370, clickThrough: true },
        panel({ x: 20, width: 680, height: 360 }),
        richInk({
          name: 'lb_info', longest: '进阶奖励需要先投资市场才可以领取哦，是否进行投资？(投资后将马上获得20000口碑经验)', wordWrap: 'even',
          x: 110, y: 34, width: 500, height: 140, ...centred, leading: 10,
        }),
        press('68元', { name: 'btn_buy', x: 360, y: 262, width: 340, height: 96 }),
        button({ name: 'img_help', skin: skin('help'), x: 590, y: 262, ...middle }),
        closeButton({ x: 680, y: 10 }),
      ),
      box({ name: 'box_catch', edge: 'fill', width: 720, height: 1280, visible: false }),
      box(
        { name: 'box_help', x: 650, y: 880, anchorX: 1, anchorY: 0, width: 480, height: 130, visible: false, noInput: true },
        picture({ skin: skin('bubble'), width: 480, height: 130 }),
        ink({ name: 'lb_help', text: '进阶奖励只在本阶段活动中有效', wordWrap: 'even', x: 24, width: 432, height: 124, ...centred, fontSize: type.note }),
      ),
    ],
    animations: { ani1: { length: 20, tracks: { box_chests: popAt(4) } } },
  },
};
