/*
 * Lays out two list pages and the rows that tell where a material comes from. Both pages are built
 * alike: a backdrop, a box with a scroll panel that fills it, a title above and a foot below. The
 * panels are empty in the layout; code has to fill them with rows.
 */
import { box, bright, canopy, cell, centred, foot, ink, note, picture, press, row, scrollPanel, skin, type, upTo, type SceneNode, type Scenes } from '../kit';

// Who can be found, and where else.

const BAR = 'ui/tongyong/vscrollbar_2.png';

/** A ground of one colour for lists. */
const hall = (): SceneNode => picture({ skin: 'ui/backdrop/gala.jpg', y: -160, width: 720, height: 1600 });

/**
 * The rows are 121 high but their ground is 112, so rows stacked by their size keep a gap of 9. In
 * the row with rewards four cells of 65 stand 75 apart, from 18 to 18 + 3 × 75 + 65 = 308, and the
 * title begins at 322. A fifth cell would run into it.
 */
export const scenes: Scenes = {
  XingTan_YL: {
    nodes: [
      hall(),
      box(
        { name: 'box_tujian', edge: 'top', x: 52, y: 100, width: 640, height: 1060 },
        scrollPanel({ name: 'panel_tu', edge: 'fill', width: 640, height: 1060, elastic: 100, bar: 'auto', barSkin: BAR }),
      ),
      canopy('明星预览'),
      foot(),
    ],
  },

  MingXing_hqtj: {
    nodes: [
      hall(),
      box(
        { name: 'box_list', edge: 'top', x: 35, y: 100, width: 650, height: 1060 },
        scrollPanel({ name: 'panel_list', edge: 'fill', width: 650, height: 1060, elastic: 100, bar: 'auto' }),
      ),
      canopy('获取途径'),
      foot(),
    ],
  },

  // A way to a material: what it is, what it gives, and the button that leads there.
  'activity/MingXingT_HQTJ': {
    size: [650, 121],
    nodes: [
      row({ width: 650, height: 112 }),
      picture({ skin: skin('tile'), x: 16, y: 14, width: 84, height: 84 }),
      picture({ name: 'img_icon', skin: 'ui/emoji/movie-camera.png', x: 26, y: 24 }),
      ink({ name: 'txt_title', longest: '座驾补给站', x: 116, y: 16, width: 340, height: 40, valign: 'middle', fontSize: 30 }),
      note({
        name: 'txt_desc', longest: '可能获得座驾进阶材料和座驾皮肤材料', text: '可能获得绿色和蓝色材料', x: 116, y: 58, width: 372, height: 34, valign: 'middle', fontSize: type.small,
      }),
      press('前 往', { name: 'btn_go', height: 72, x: 566, y: 56, width: 140 }),
    ],
  },

  'activity/MingXingT_HQTJ1': {
    size: [650, 121],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/mingxingxinxi/tu_di2.png', width: 650, height: 112 }),
      ...upTo(4).map((place) => cell({ name: `img_reward_${place}`, x: 18 + place * 75, y: 23, width: 65 })),
      bright({
        name: 'txt_title', longest: '指定充值64800钻石', x: 322, width: 160, height: 110, ...centred, fontSize: type.small, leading: 6, wordWrap: 'even',
      }),
      press('前 往', { name: 'btn_buy', height: 72, x: 566, y: 56, width: 140 }),
    ],
  },
};
