/*
 * Builds the scrolling lands from a number of venues and the distance between them, and lays out
 * the box in which a land is shown above the player's own places. The positions computed for the
 * venues also give the roads and the height of the land, so a new land needs just two numbers.
 * Land and scroll panel share one width, which lets a land fill the panel from side to side. The
 * box itself is exported as a node for another page to embed, while the lands and the small parts
 * are exported as scenes found by path.
 */
import {
  box, bright, button, celebration, centred, color, ink, inner, list, middle, note, panel, picture, pill, playerHead, plate, scrollPanel, skin, type, upTo,
  type Scene, type SceneNode, type Scenes,
} from '../kit';
import { explained } from './marketKit';

// The tours: a land for each level with its venues, and the player's places on tour beneath it.

const WIDTH = 674;

/** A land with so many venues, on either side of a road that leads down to the greatest. */
function land(count: number, step: number): Scene {
  // The first venue has its middle 142 below the top and the last has 118 left beneath it, with
  // count - 1 steps between. Six venues at 150 give 142 + 750 + 118 = 1010, and ten at 116 give
  // 142 + 1044 + 118 = 1304. Both are taller than the panel's 682, so both scroll. The 142 has to
  // agree with the start of the spots in the next line, or the space beneath the last venue
  // changes.
  const height = 142 + (count - 1) * step + 118;
  // These are the middles of the venues: even ones at 182 from the left, odd ones at 492, which is
  // 182 from the right of 674. Neighbours are 310 apart across, more than the 230 of a venue's
  // scene, so they may overlap in height. Venues on the same side are two steps apart, 232 for a
  // step of 116, and that must stay at least the scene's height of 200. With an even count the
  // last venue stands on the right.
  const spots = upTo(count).map((index) => ({ x: index % 2 ? 492 : 182, y: 142 + index * step }));
  // One road joins each venue to the one before it, so there are count - 1 of them, and a single
  // venue has none. A road is centred halfway between the two, 40 lower, and is as long as the
  // straight line between them. With a step of 150 the distance across is 310 or -310, the length
  // 344, and the angle 26 going right or 154 going left. The step comes first in atan2 because it
  // is the vertical part, and the result is turned from radians into degrees.
  const roads = spots.slice(1).map(({ x, y }, index) => {
    // Because slice(1) drops the first spot, index counts from the second venue on and so points
    // at its predecessor in the full array. On the first round x and y belong to spots[1] and from
    // is spots[0]. Using index + 1 here would join each venue to itself.
    const from = spots[index];
    return picture({
      skin: 'ui/shichangbu/road.png', x: (x + from.x) / 2, y: (y + from.y) / 2 + 40, ...middle, noInput: true,
      width: Math.round(Math.hypot(x - from.x, step)), height: 36,
      angle: Math.round((Math.atan2(step, x - from.x) * 180) / Math.PI),
    });
  });
  // The background is at least 1280 tall. For a land of 1010 it starts at 1010 - 1280 = -270, so
  // its lower edge meets the land's and the clipped box cuts off the top; for one of 1304 it
  // starts at 0 and is stretched to 1304. The venues are separate scenes named view_0 onwards, in
  // the order of the spots, so view_0 is the uppermost and the highest number the lowest.
  return {
    size: [WIDTH, height],
    nodes: [
      box(
        { width: WIDTH, height, clipped: true, clickThrough: true },
        picture({
          name: 'img_bg', longest: 'ui/shichangbu/xunyan_1.jpg', y: Math.min(0, height - 1280), width: WIDTH, height: Math.max(1280, height), noInput: true,
        }),
      ),
      ...roads,
      ...spots.map(({ x, y }, index) => inner('component/MarketTourGym', { name: `view_${index}`, x, y, ...middle })),
    ],
  };
}

/**
 * One picture serves both directions: side is 1 to show it as drawn and -1 to mirror it through
 * scaleX. The mirroring relies on the middle as anchor, because a button anchored at its corner
 * would flip over to the other side of x. The two calls use 42 and 678, each 42 from an edge of
 * the 720 wide page.
 */
const arrow = (name: string, x: number, side: number): SceneNode =>
  button({ name, edge: 'top', skin: 'ui/shichangbu/tu_zuo1.png', x, y: 470, ...middle, width: 76, height: 76, scaleX: side });

/**
 * This box covers the whole page, so clickThrough is needed for taps on its empty parts to reach
 * what lies behind. The frame is 692 by 700 and the scroll panel sits 9 inside it on every side,
 * which gives the 674 of WIDTH and 682; the rim lies over the panel and takes no input, so the
 * land can still be dragged. Five slots of 128 with 4 gaps of 4 need 656 of the list's 660. The
 * help bubble ends at 566 + 280 = 846, 10 above the player's panel at 856.
 */
export const tour: SceneNode = box(
  { name: 'box_pvp', width: 720, height: 1280, clickThrough: true, visible: false },
  box(
    { edge: 'top', x: 14, y: 142, width: 692, height: 700 },
    scrollPanel({ name: 'panel_tour', edge: 'fill', x: 9, y: 9, width: WIDTH, height: 682, elastic: 100 }),
    picture({ edge: 'fill', skin: 'ui/shichangbu/rim.png', width: 692, height: 700, noInput: true }),
  ),
  plate(
    { name: 'box_tour_unlock', edge: 'top', x: 150, y: 206, width: 420, height: 84, visible: false },
    picture({ name: 'img_tour_unlock', skin: 'ui/tongyong/item_yx1.png', x: 18, y: 12, width: 60, height: 60 }),
    bright({ name: 'lab_tour_unlock', longest: '内蒙古自治区', x: 88, width: 178, height: 80, valign: 'middle' }),
    bright({ name: 'lab_tour_unlock_gear', longest: '第5档开启', x: 268, width: 142, height: 80, valign: 'middle', color: color.gold }),
  ),
  box(
    { name: 'box_tour_title', edge: 'top', x: 360, y: 150, ...middle, width: 320, height: 80 },
    picture({ name: 'img_tour_title', skin: 'ui/shichangbu/tu_di1_1.png', width: 320, height: 80 }),
    bright({ name: 'lab_tour_title', longest: '社区联合演出', width: 320, height: 76, ...centred, fontSize: 42 }),
  ),
  arrow('btn_tour_left', 42, 1),
  arrow('btn_tour_right', 678, -1),
  panel(
    { name: 'box_tour_mine', edge: 'bottom', x: 12, y: 856, width: 696, height: 276 },
    playerHead({ name: 'img_tour_head', x: 22, y: 18, size: 82 }),
    picture({ name: 'img_tour_block', skin: 'ui/tongyong/item_yx1.png', x: 118, y: 26, width: 62, height: 62 }),
    ink({ name: 'lab_tour_block', longest: '内蒙古自治区', x: 188, y: 18, width: 170, height: 40, valign: 'middle', fontSize: 26 }),
    note({ name: 'lab_tour_gear', longest: '第5档', x: 188, y: 58, width: 150, height: 36, valign: 'middle' }),
    ink({ name: 'lab_block_profit', longest: '总收益:9999.9万/小时', x: 366, y: 18, width: 256, height: 40, valign: 'middle', fontSize: 26, color: color.green }),
    note({ name: 'lab_my_gym', longest: '我的演出场馆(5/5)', x: 366, y: 58, width: 256, height: 36, valign: 'middle' }),
    box(
      { x: 18, y: 112, width: 660, height: 152 },
      list('component/TourSlotRender', { name: 'list_gym', longest: 5, width: 660, height: 152, rows: 1, spaceX: 4, elastic: 100 }),
    ),
  ),
  ...explained(
    { button: 'img_tour_doubt', catcher: 'box_tour_click', bubble: 'box_tour_help' },
    '派明星争夺场馆，赢了就能演出赚钱！\n双方总评分高的一方获胜，明星天赋会带来惊喜。\n演出期间每隔六小时发一次收入和道具；赢得越轻松，演得越久。',
    { edge: 'bottom', x: 664, y: 912 },
    { edge: 'bottom', y: 566, height: 280 },
  ),
);

/**
 * The two lands differ in count and step alone, and the denser one takes the smaller step to stay
 * short. In a slot, the lock and the plus share the point 64, 56, the middle of the cell, and
 * neither starts hidden, so filling a slot includes choosing between them. The strip at y 112 is
 * shared as well: img_wait, a text in spite of its prefix, starts hidden and lab_name shows. A
 * slot that waits has to swap the two, or the words lie over each other.
 */
export const scenes: Scenes = {
  'ShiChangBu2_XH1': land(6, 150),
  'ShiChangBu2_XH2': land(10, 116),

  'component/MarketTourGym': {
    size: [230, 200],
    nodes: [
      picture({ name: 'img_gym', skin: 'ui/shichangbu/cg_x1.png', x: 20, y: -22, width: 190, height: 190 }),
      pill({ x: 26, y: 146, width: 196 }, bright({ name: 'lab_name', longest: '万人体育场', x: 24, width: 168, height: 42, ...centred, fontSize: 26 })),
      picture(
        { skin: skin('round_red'), x: 28, y: 169, ...middle, width: 52, height: 52 },
        bright({ name: 'lab_type', longest: '10', width: 52, height: 48, ...centred, fontSize: 26 }),
      ),
    ],
  },

  'component/TourSlotRender': {
    size: [128, 150],
    nodes: [
      picture({ skin: skin('cell'), x: 12, y: 4, width: 104, height: 104 }),
      picture({ name: 'img_gym', longest: 'ui/shichangbu/cg_x1.png', x: 20, y: 12, width: 88, height: 88 }),
      picture({ name: 'img_pz', skin: 'ui/tongyong/pzk_2.png', x: 18, y: 10, width: 92, height: 92 }),
      picture({ name: 'img_lock', skin: skin('lock'), x: 64, y: 56, ...middle }),
      picture({ name: 'img_empty', skin: skin('plus'), x: 64, y: 56, ...middle, width: 56, height: 56 }),
      note({ name: 'img_wait', text: '等待出演', y: 112, width: 128, height: 34, ...centred, fontSize: type.small, visible: false }),
      ink({ name: 'lab_name', longest: '万人体育场', y: 112, width: 128, height: 34, ...centred, fontSize: type.small }),
    ],
  },

  ShiChangBu2_JSXDT: celebration({
    title: '新的巡演',
    emblem: { name: 'img_level', skin: 'ui/shichangbu/cg_10.png', width: 176, height: 176 },
    words: { name: 'lab_title', longest: '社区联合演出' },
  }),
};
