/*
 * Lays out the gigs page, a scroll area above a bar for refreshing, together with the scene of one
 * offer. The page holds an empty list box with room for five offers, which code fills and moves.
 * An offer starts in its untaken state: the parts for running and finished gigs lie hidden at the
 * same places, and code swaps them through `visible`. Two short animations mark accepting and
 * finishing, and they run when code starts them.
 */
import {
  bar, box, bright, button, cell, centred, color, ink, middle, picture, press, richInk, row, scenery, scrollPanel, skin, upTo, type SceneNode,
  type Scenes,
} from '../kit';

// Gigs for the stars: five offers, one below the other.

/** From one gig to the next; code moves them. */
const STEP = 270;

/**
 * The list box is 5 * 270 = 1350 high inside a panel of 916, so it scrolls. STEP has to stay equal
 * to the height in the `size` of component/TongGao_RW, or offers overlap or leave gaps. The panel
 * starts at 104 and ends at 1020, just where the lower bar begins. On higher screens "fill"
 * stretches the panel and "bottom" keeps the bar at the lower edge, so the two still meet.
 */
export const gigs: SceneNode = box(
  { name: 'box_tonggao', edge: 'top', width: 720, height: 1280, clickThrough: true },
  box(
    { edge: 'fill', y: 104, width: 720, height: 916, clickThrough: true },
    scrollPanel(
      { name: 'panel_tonggao', edge: 'fill', width: 720, height: 916, elastic: 100 },
      box({ name: 'list_zuopin', x: 6, y: 28, width: 708, height: 5 * STEP }),
    ),
  ),
  box(
    { edge: 'bottom', y: 1020, width: 720, height: 150 },
    picture({ name: 'img_tg_bottom', skin: skin('dark'), x: -10, width: 740, height: 170, solid: true }),
    richInk({ name: 'lab_baodi', longest: '刷新20次必出一个五星通告', y: 8, width: 720, height: 40, align: 'center', color: color.white }),
    button(
      { name: 'btn_refresh', skin: skin('button_blue'), x: 360, y: 94, ...middle, width: 400, height: 84 },
      bright({ text: '刷 新', x: 36, width: 130, height: 76, ...centred, fontSize: 36 }),
      picture({ name: 'img_refresh', skin: 'ui/icon/item_1.png', x: 186, y: 14, width: 50, height: 50 }),
      bright({ name: 'lab_refresh', longest: '免费 5/1', x: 240, width: 146, height: 76, valign: 'middle' }),
    ),
  ),
);

/**
 * The first argument ends up as the skin of a picture, so pass a skin and not words to be drawn.
 * The node starts hidden and takes no input, so it can't block the buttons beneath it. At x 354 it
 * stands in the middle of the 708 wide offer.
 */
const word = (text: string, name: string): SceneNode => picture({ name, skin: text, x: 354, y: 130, ...middle, visible: false, noInput: true });

/**
 * The accept, speed and claim buttons share one spot (606, 160), and `box_time` and `box_pro`
 * overlap too, so show one of each group at a time. Star n stands at 652 - 42 * n: star 0 at 652,
 * star 4 at 484, clear of the name, which ends at 464. `jieshou` shows `_taken` at frame 0,
 * shrinks it from 3 to 1.4 by frame 6, fades it from 15 and hides it with a step at 21. `_done`
 * rests at alpha 0 and returns there, so it needs no `visible` track.
 */
export const scenes: Scenes = {
  'component/TongGao_RW': {
    size: [708, 270],
    nodes: [
      box(
        { name: 'box_bottom', y: 44, width: 708, height: 214 },
        row({ width: 708, height: 214 }),
        picture({ skin: skin('white'), x: 14, y: 28, width: 258, height: 170 }),
        picture({ name: 'img_poster', skin: 'ui/tonggao/tonggao_1.jpg', x: 18, y: 32, width: 250, height: 162 }),
        box(
          { name: 'box_award', x: 288, y: 26, width: 400, height: 92 },
          ...upTo(4).map((index) => cell({ name: `img_award_${index}`, x: index * 102, width: 85 })),
        ),
        box(
          { name: 'box_time', x: 290, y: 128, width: 220, height: 64 },
          picture({ skin: 'ui/emoji/alarm-clock_120.png', y: 4, width: 54, height: 54 }),
          ink({ name: 'lab_time', longest: '3小时30分', x: 60, width: 160, height: 62, valign: 'middle' }),
        ),
        box(
          { name: 'box_pro', x: 290, y: 140, width: 212, height: 42, visible: false },
          bar({ name: 'pro_time', width: 212, height: 40, value: 0.4 }),
          ink({ name: 'lab_pro', longest: '01:24:36', width: 212, height: 38, ...centred, color: color.brown }),
        ),
        scenery(skin('glow_gold'), { name: 'img_claim', x: 606, y: 160, width: 250, height: 130, visible: false }),
        press('接 受', { name: 'btn_accept', x: 606, y: 160, width: 180, height: 76 }),
        press('加 速', { name: 'btn_speed', kind: 'blue', x: 606, y: 160, width: 180, height: 76, visible: false }),
        press('领 取', { name: 'btn_claim', kind: 'green', x: 606, y: 160, width: 180, height: 76, visible: false }),
      ),
      box(
        { name: 'box_top', width: 708, height: 62, noInput: true },
        picture({ name: 'img_head', skin: 'ui/tonggao/ht_1.png', width: 708, height: 60 }),
        bright({ name: 'lab_name', longest: '环球旅行真人秀', x: 24, width: 440, height: 54, valign: 'middle', fontSize: 32 }),
        ...upTo(5).map((index) => picture({ name: `img_star_${index}`, skin: skin('star'), x: 652 - index * 42, y: 8, width: 42, height: 42 })),
      ),
      word(skin('stamp'), '_taken'),
      scenery(skin('glow_gold'), { name: '_done', x: 396, y: 204, width: 420, height: 120, alpha: 0 }),
    ],
    animations: {
      jieshou: {
        tracks: {
          _taken: {
            visible: [[0, true], [21, false, 'step']], scaleX: [[0, 3], [6, 1.4, 'quadIn'], [15, 1.5]], scaleY: [[0, 3], [6, 1.4, 'quadIn'], [15, 1.5]],
            alpha: [[0, 0], [6, 1], [15, 1], [21, 0]], angle: [[0, -30], [6, -10]],
          },
        },
      },
      wancheng: { tracks: { _done: { alpha: [[0, 0], [6, 1], [21, 0]], scaleX: [[0, 0.2], [21, 1.5, 'sineOut']] } } },
    },
  },
};
