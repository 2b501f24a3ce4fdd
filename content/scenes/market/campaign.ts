/*
 * Draws a city's map as a path with a node at each stage, under a panel about the city and its
 * sponsor. The lines are computed from the corners in `way`, while the nodes are placed from
 * `stages`, a second table with the same order and length. The map is exported as a single node
 * for embedding, and the look and animations of a stage are a component in the scene table.
 * Whoever moves a corner has to move the matching stage too, since neither table is derived from
 * the other.
 */
import {
  box, bright, button, centred, color, drawing, ink, inner, middle, panel, picture, popAt, richInk, scenery, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { explained } from './marketKit';

// The map of a city: five stages along its way to the great hall.

/** Corners of the way in the pictures of the cities, and the middles of the stages above them. */
const way = [[205, 1046], [505, 896], [205, 746], [505, 596], [355, 530]];
/**
 * Each entry has the x of the corner with the same index but lies 60 to 90 higher: corner 0 is at
 * 1046 and its stage at 966.
 */
const stages = [[205, 966], [505, 816], [205, 666], [505, 536], [355, 440]];

/** The way from one corner to the next. */
const leg = (to: number): SceneNode => {
  // `to` must be 1 to 4: with 0 or 5 one of the two lookups gives undefined, and taking it apart
  // throws.
  const [[fromX, fromY], [toX, toY]] = [way[to - 1], way[to]];
  // A level picture is stretched to the distance and turned about its middle, which is why it sits
  // at the midpoint. Leg 1 goes from 205, 1046 to 505, 896: midpoint 355, 971, width 335 and angle
  // -27, negative because y grows downward.
  return picture({
    name: `img_draft_line_${to}`, skin: 'ui/shichangbu/tu_xian2.png', x: (fromX + toX) / 2, y: (fromY + toY) / 2, ...middle,
    width: Math.round(Math.hypot(toX - fromX, toY - fromY)), height: 22, noInput: true,
    angle: Math.round((Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI),
  });
};

/**
 * Lines come before the stage nodes so that the nodes lie over them. Stages count from 0 and legs
 * from 1, so `img_draft_line_1` leads to `view_1`. Subtracting 110 and 59 puts the middle of a
 * node's icon on the stage's point; stage 0 thus starts at 95, 907. These two numbers must follow
 * if the icon moves inside the component.
 */
export const campaign: SceneNode = box(
  { name: 'box_draft', width: 720, height: 1280, clickThrough: true, visible: false },
  picture({ name: 'img_draft_bg', skin: 'ui/shichangbu/tu_zhi.jpg', y: -160, width: 720, height: 1600 }),
  ...upTo(4, 1).map(leg),
  ...stages.map(([x, y], stage) => inner('component/MarketDraftNode', { name: `view_${stage}`, x: x - 110, y: y - 59 })),
  panel(
    { edge: 'top', x: 16, y: 108, width: 688, height: 160 },
    ink({ name: 'lab_draft_city', longest: '14.银河站', x: 30, y: 12, width: 380, height: 54, valign: 'middle', fontSize: 38 }),
    richInk({
      name: 'lab_draft_desc', longest: '赢下总决赛，红灯笼酒楼来赞助：每天一桌好菜，明星们都有力气！', x: 30, y: 68, width: 426, height: 80, fontSize: 26, color: color.brown,
      wordWrap: 'even', leading: 6,
    }),
    box(
      { name: 'box_draft_sponsor', x: 470, y: 12, width: 140, height: 136 },
      picture({ name: 'img_draft_sponsor', skin: 'ui/icon/zanzhu_1.png', x: 22, width: 96, height: 96 }),
      ink({ name: 'lab_draft_sponsor', longest: '老齿轮五金', y: 98, width: 140, height: 36, ...centred, fontSize: type.small, color: color.brown }),
    ),
  ),
  button(
    { name: 'btn_draft', edge: 'top', skin: skin('dark_gold'), x: 650, y: 336, ...middle, width: 104, height: 104 },
    picture({ skin: 'ui/emoji/1st-place-medal.png', x: 22, y: 8, width: 60, height: 60 }),
    bright({ text: '夺冠录', y: 66, width: 104, height: 32, ...centred, fontSize: type.small }),
  ),
  ...explained(
    { button: 'img_draft_doubt', catcher: 'box_draft_click', bubble: 'box_draft_help' },
    '从海选一路赢到总决赛，这座城就是你的！\n明星总评分越高，赢下一波花的美金越少；总决赛只看评分。\n赢下的城市会带来赞助商，或者让影片多上映几天。',
    { edge: 'top', x: 664, y: 148 },
    { edge: 'top', y: 284, height: 280 },
  ),
);

/**
 * `_all` wraps the whole node so that `ani1` can pop it as one piece. Icon and progress drawing
 * share the centre 110, 59. `box_info` and `box_ahead` occupy nearly the same place, as do
 * `lab_num` and `lab_add`; the second of each pair starts hidden, and showing it calls for hiding
 * the first. `daiji` loops without a jump because its values at 44 equal those at 0.
 */
export const scenes: Scenes = {
  'component/MarketDraftNode': {
    size: [220, 170],
    nodes: [
      box(
        { name: '_all', x: 110, y: 85, ...middle, width: 220, height: 170, clickThrough: true },
        scenery(skin('glow_gold'), { name: '_glow', x: 110, y: 59, width: 230, height: 230, alpha: 0 }),
        drawing({ name: 'img_progress', x: 58.5, width: 103, height: 118, noInput: true }),
        picture({ name: 'img_icon', skin: 'ui/shichangbu/tu_biao5.png', x: 110, y: 59, ...middle }),
        box(
          { name: 'box_info', x: 20, y: 114, width: 180, height: 50 },
          picture({ skin: skin('pill_light'), width: 180, height: 50 }),
          ink({ name: 'lab_name', longest: '总决赛', x: 10, width: 90, height: 46, ...centred, fontSize: 26, color: color.brown }),
          ink({ name: 'lab_num', longest: '3/4', x: 100, width: 70, height: 46, ...centred, fontSize: 26, color: color.blue }),
          ink({ name: 'lab_add', longest: '+1天', x: 100, width: 70, height: 46, ...centred, fontSize: type.small, color: color.inkSoft, visible: false }),
        ),
        box(
          { name: 'box_ahead', x: 30, y: 114, width: 160, height: 46, visible: false },
          picture({ skin: skin('pill'), width: 160 }),
          bright({ name: 'lab_name1', longest: '总决赛', width: 160, height: 44, ...centred, fontSize: 26 }),
        ),
      ),
    ],
    animations: {
      ani1: { tracks: { _all: popAt(0, 9) } },
      daiji: {
        loop: true, length: 44,
        tracks: {
          _glow: { alpha: [[0, 0], [22, 0.9, 'sineInOut'], [44, 0, 'sineInOut']] },
          img_icon: { scaleX: [[0, 1], [22, 1.08, 'sineInOut'], [44, 1, 'sineInOut']], scaleY: [[0, 1], [22, 1.08, 'sineInOut'], [44, 1, 'sineInOut']] },
        },
      },
    },
  },
};
