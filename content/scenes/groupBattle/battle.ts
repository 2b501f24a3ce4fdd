/*
 * Puts together the main page of the group battle: a banner with both groups, the panels of the
 * tabs, and the foot bar. One builder makes both groups' blocks, and sides() sets them into halves
 * that slide in. The digit that ends a name, 0 for the own group and 1 for the rival, tells the
 * blocks apart.
 */
import { box, bright, centred, foot, footTabs, golden, ground, picture, pill, skin, type, type SceneNode, type Scenes } from '../kit';
import { emblem, sides } from './battleKit';
import { lineUp } from './lineUp';
import { history, podiumMoves, ranking } from './rankings';

// The battle of two groups: who fights whom, and three tabs.

const group = (n: 0 | 1, x: number, ...more: SceneNode[]): SceneNode =>
  box(
    { x, width: 360, height: 420, noInput: true },
    emblem(n, { x: 114, y: 76, size: 132 }),
    ...more,
    bright({ name: `txt_name${n}`, longest: '爆米花大王集团', y: 222, width: 360, height: 42, ...centred, fontSize: 30 }),
    bright({ name: `txt_lv${n}`, longest: 'LV.16', x: 40, y: 264, width: 100, height: 34, ...centred, fontSize: type.note }),
    bright({ name: `txt_num${n}`, longest: '参战：12/15', x: 140, y: 264, width: 190, height: 34, ...centred, fontSize: type.note }),
    golden({ name: `txt_piao${n}`, longest: '票房:9999.9万', y: 298, width: 360, height: 44, ...centred, fontSize: 30 }),
  );

/**
 * The rival's half begins at x 320, so 40 more puts its block at 360, the middle of the page.
 * box_wu has the emblem's place and size and comes after it, so it covers the emblem when shown.
 */
const banner = sides(
  [group(0, 0)],
  [
    group(
      1,
      40,
      // Nobody is there yet.
      box({ name: 'box_wu', x: 114, y: 76, width: 132, height: 132, visible: false }, picture({ skin: 'ui/emoji/crystal-ball_120.png', x: 6, y: 6 })),
    ),
  ],
);

/**
 * The panels come after the banner because lineUp begins at 416, while the banner reaches down to
 * 620.
 */
export const scenes: Scenes = {
  JiTuanZhan_1: {
    nodes: [
      ground('awards'),
      box(
        { name: 'image_bushu', edge: 'top', width: 720, height: 620, noInput: true },
        ...banner.nodes,
        box(
          { name: 'box_time', x: 190, y: 12, width: 340, height: 44 },
          pill({ width: 340 }, picture({ skin: skin('clock'), x: 14, y: 6 })),
          bright({ name: 'txt_time', longest: '报名还剩47:59:59', x: 46, width: 284, height: 44, ...centred, fontSize: type.note }),
        ),
      ),
      ranking,
      history,
      lineUp,
      foot(...footTabs('jituanzhan', 3, 194, [], 'tab')),
    ],
    animations: { honglan: { length: 18, tracks: banner.tracks }, ani1: podiumMoves },
  },
};
