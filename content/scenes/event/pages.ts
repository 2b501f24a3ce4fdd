import {
  beams, box, closeArea, closeButton, figure, ground, middle, panel, picture, scrollPanel, tapHint, type SceneNode, type Scenes,
} from '../kit';

// The pages of events: a title, a strip of tabs, and the panel of the chosen one.

/** Panels are so large, and lie in a box at this place. */
export const PANEL = { x: 48, y: 344, width: 624, height: 816 };

const page = (title: string): SceneNode[] => [
  ground('gala'),
  closeArea(),
  beams(360, 150, 700, 0.35),
  box(
    { x: 30, width: 220, height: 196, clipped: true, noInput: true },
    figure({ name: 'image_avacom', x: 100, y: 400, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  ),
  picture({ name: 'img_title', longest: title, x: 430, y: 112, ...middle, noInput: true }),
  panel({ x: 20, y: 184, width: 680, height: 996 }),
  box(
    { x: 58, y: 206, width: 604, height: 130 },
    scrollPanel(
      { name: 'panel_tab', width: 604, height: 130, direction: 'across', elastic: 100 },
      box({ name: 'box_btn', width: 1000, height: 130, clickThrough: true }),
    ),
  ),
  box({ name: 'box_tab', ...PANEL, clickThrough: true }),
  closeButton({ name: 'btn_leave', x: 676, y: 190 }),
  tapHint(),
];

export const scenes: Scenes = {
  'activity/ChongXiaoHaoLi': { nodes: page('ui/chongxiaohaoli/bt_hfhl.png') },
  'activity/ZhuTiHuoDong': { nodes: page('ui/huodong/bt_baomihua.png') },
};
