/*
 * Lays out two dialogs around a rise to the next block: a preview of its rewards and new cinemas,
 * and the offer with the button that takes the step. Both are static data whose named pictures and
 * texts are filled from outside. The preview has two variants of its lower half in the same place,
 * one of them hidden, and closes by a press anywhere, while the offer has a close button.
 */
import {
  box, cells, centred, closeAnywhere, closeButton, color, ink, middle, note, panel, picture, press, ribbon, skin, type SceneNode,
  type Scenes,
} from '../kit';
import { cinemas } from './cinemas';

// Before the studio rises: what a coming block brings, and the offer to take the step.

const heading = (text: string, x: number, y: number, width: number): SceneNode => ink({ text, x, y, width, height: 40, ...centred, color: color.brown });

/**
 * In the preview, box_have_unlock and box_no_unlock share one rectangle, so exactly one should be
 * visible. Their cinemas use different prefixes, view_yx_ and view_yx2_, and code must fill the
 * set of the box it shows. Each block sits under the middle of its heading: 20 + 320 / 2 = 180,
 * 370 + 220 / 2 = 480, and 620 / 2 = 310 when cinemas stand alone. In the offer the close button
 * lies outside box1, so hiding or scaling box1 leaves it as it is.
 */
export const scenes: Scenes = {
  DuanWei_SDYL: {
    nodes: closeAnywhere(
      '点击空白处关闭',
      panel(
        { x: 50, y: 350, width: 620, height: 500 },
        heading('升档奖励', 0, 60, 620),
        cells('img_reward_', 5, { name: 'box_reward', x: 310, y: 108 }),
        picture({ skin: skin('line'), x: 40, y: 236, width: 540 }),
        box(
          { name: 'box_have_unlock', y: 252, width: 620, height: 230 },
          heading('新开影院', 20, 0, 320),
          cinemas('view_yx_', { x: 180, y: 46 }),
          heading('新功能', 370, 0, 220),
          picture({ name: 'img_open', skin: 'ui/hud/xt_1.png', x: 480, y: 96, ...middle, width: 104, height: 104 }),
          ink({ name: 'txt_open', longest: '市场部大楼', x: 370, y: 154, width: 220, height: 36, ...centred }),
        ),
        box(
          { name: 'box_no_unlock', y: 252, width: 620, height: 230, visible: false },
          heading('新开影院', 0, 0, 620),
          cinemas('view_yx2_', { x: 310, y: 46 }),
        ),
      ),
      ribbon('下一站预览', { x: 150, y: 308 }),
    ),
  },

  DuanWei_SDTS: {
    nodes: [
      box(
        { name: 'box1', width: 720, height: 1280, clickThrough: true },
        panel(
          { x: 80, y: 380, width: 560, height: 500 },
          picture({ skin: skin('glow_gold'), x: 280, y: 150, ...middle, width: 320, height: 280, noInput: true }),
          picture({ name: 'img_block', skin: 'ui/tongyong/item_yx1.png', x: 280, y: 146, ...middle, width: 150, height: 150 }),
          ink({ name: 'txt_block', longest: '内蒙古自治区', y: 234, width: 560, height: 50, ...centred, fontSize: 38 }),
          ink({ name: 'txt_gear', longest: '第5档', y: 284, width: 560, height: 40, ...centred, color: color.brown }),
          note({ name: 'txt_lv', longest: '（建议明星等级：120）', y: 326, width: 560, height: 36, ...centred }),
          press('升 档', { name: 'btn_up', x: 280, y: 424, width: 320, height: 88 }),
        ),
        ribbon('可以升档啦', { x: 150, y: 338 }),
      ),
      closeButton({ x: 628, y: 390 }),
    ],
  },
};
