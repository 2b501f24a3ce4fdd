/*
 * Arranges three windows of the main quest: the plain one with up to four rewards, the one that
 * announces a new feature, and a preview of rewards. They reuse control names such as `txt_desc`
 * and `box_grid` for different layouts: `box_grid` is a group of four cells in the first and a box
 * around a single cell in the second. Code sets the texts and rewards and starts `ani1`. The
 * `longest` texts are there for measuring the layout and are not what the player reads.
 */
import {
  box, bright, cell, cells, centred, closeButton, confetti, ink, list, middle, note, panel, picture, popAt, press, ribbon, richInk, skin, type Scenes,
} from '../kit';

// The main quest and its rewards.

export const won = confetti(14);

/**
 * In ZhuXianRenWu_TS, `box_open` and `box_grid` take the same upper part of the panel, so show one
 * and hide the other. The cell's box is centred there: 232 + 96 / 2 = 280, half of 560. Ribbon and
 * close button lie inside `_paper`, so they move with it in `ani1`; its rays end at alpha 0.6,
 * their resting value. In the other two windows ribbon and close button are siblings of the panel,
 * and so is the list in ZhuXianYuLan. They use scene coordinates, so moving such a panel means
 * moving them by the same amount.
 */
export const scenes: Scenes = {
  ZhuXianRenWu_PT: {
    nodes: [
      panel(
        { x: 80, y: 380, width: 560, height: 510 },
        picture(
          { skin: skin('pill'), x: 210, y: 60, width: 140, height: 46 },
          bright({ name: 'txt_num', longest: '5/5', width: 140, height: 43, ...centred }),
        ),
        richInk({
          name: 'txt_desc', longest: '累计推广上映中的电影99次(999.9万/999.9万)', x: 30, y: 118, width: 500, height: 100, fontSize: 32, ...centred,
          leading: 8, wordWrap: 'even',
        }),
        picture({ skin: skin('inset'), x: 30, y: 232, width: 500, height: 146 }),
        cells('grid', 4, { name: 'box_grid', x: 280, y: 257 }),
        press('领 取', { name: 'btn_enter', x: 280, y: 446, width: 300 }),
      ),
      ribbon('主线任务', { x: 150, y: 338 }),
      closeButton({ x: 626, y: 394, visible: false }),
    ],
  },

  ZhuXianRenWu_TS: {
    nodes: [
      picture({ name: '_rays', skin: skin('rays_violet'), x: 360, y: 480, ...middle, width: 1000, height: 1000, alpha: 0.6, noInput: true }),
      box(
        { name: '_paper', x: 360, y: 610, ...middle, width: 560, height: 560 },
        panel(
          { width: 560, height: 560 },
          box(
            { name: 'box_open', x: 60, y: 66, width: 440, height: 210 },
            picture({ skin: skin('glow_gold'), x: 110, y: -10, width: 220, height: 220 }),
            picture({ name: 'image_icon', skin: 'ui/hud/xt_1.png', x: 150, y: 8, width: 140, height: 140 }),
            ink({ name: 'txt_open', longest: '市场部大楼', y: 156, width: 440, height: 50, fontSize: 36, ...centred }),
          ),
          box(
            { name: 'box_grid', x: 232, y: 124, width: 96, height: 96, visible: false },
            cell({ name: 'grid' }),
          ),
          note({ text: '完成任务即可开启', y: 284, width: 560, align: 'center' }),
          richInk({
            name: 'txt_desc', longest: '累计推广上映中的电影99次(9999/9999)', x: 40, y: 324, width: 480, height: 96, fontSize: 32, ...centred,
            leading: 8, wordWrap: 'even',
          }),
          press('领 取', { name: 'btn_shot', x: 280, y: 486, width: 300 }),
        ),
        ribbon('新功能任务', { x: 90, y: -42, width: 380 }),
        closeButton({ x: 546, y: 16 }),
      ),
    ],
    animations: { ani1: { tracks: { _paper: popAt(0, 12), _rays: { alpha: [[0, 0], [14, 0.6]], angle: [[0, 0], [20, 20]] } } } },
  },

  ZhuXianYuLan: {
    nodes: [
      panel(
        { x: 40, y: 430, width: 640, height: 320 },
        picture({ skin: skin('inset'), x: 14, y: 66, width: 612, height: 146 }),
        richInk({ name: 'txt_desc', longest: '获得条件：累计推广上映中的电影99次', x: 30, y: 224, width: 580, height: 76, ...centred, wordWrap: 'even' }),
      ),
      list('component/BeiBao_T', { name: 'list', longest: 5, x: 360, y: 516, anchorX: 0.5, width: 600, height: 112, rows: 1, elastic: 100 }),
      ribbon('任务奖励', { x: 150, y: 388 }),
      closeButton({ x: 668, y: 442 }),
    ],
  },
};
