/*
 * Lays out the window where the day's product is made, the animation played when the machine
 * works, and the template for a helper's seat. The picture, progress bar, row of helpers and
 * buttons are fixed nodes, and the animation reaches the moving ones by name. The sparks are
 * generated twice from the same count, once as nodes and once as tracks, so both must build the
 * same names. Tracks hold absolute positions, so the nodes and their tracks have to be moved
 * together.
 */
import {
  bar, box, button, centred, closeButton, color, heading, ink, list, middle, note, panel, picture, press, redDot, ribbon, richInk, skin, type, upTo,
  type Moves, type Scenes,
} from '../kit';

// The order of the day, and the friends who help with it.

const SPARKS = 6;

/**
 * Light and sparks come before the product, so they lie behind it. The product is a box around
 * img_item: the box jumps and squashes while the picture inside keeps its own place. It rises 44,
 * from 270 to 226, by frame 5, lands at frame 10, widens to 1.14 and flattens to 0.86 at frame 12,
 * and is back to 1 at 18. The buttons btn_award and btn_product share one place, so just one
 * should be visible; btn_award starts hidden. In a seat, img_add and img_ask also share a spot,
 * the centre of the frame: 12 + 55 = 67 and 8 + 55 = 63.
 */
export const scenes: Scenes = {
  QiYe_SCB: {
    nodes: [
      panel({ x: 30, y: 90, width: 660, height: 1060 }),
      picture({ skin: 'ui/qiye/workshop.jpg', x: 38, y: 98, width: 644, height: 366 }),
      picture({ name: '_light', skin: skin('glow_gold'), x: 440, y: 270, ...middle, width: 330, height: 330, noInput: true }),
      ...upTo(SPARKS).map((spark) =>
        picture({ name: `_spark${spark}`, skin: skin('star'), x: 440, y: 270, ...middle, width: 44, height: 44, alpha: 0, noInput: true }),
      ),
      box(
        { name: '_product', x: 440, y: 270, ...middle, width: 150, height: 150 },
        picture({ name: 'img_item', skin: skin('cell'), x: 75, y: 75, ...middle, width: 150, height: 150 }),
      ),
      closeButton({ x: 680, y: 98 }),
      ribbon('', { name: 'lab_item', longest: '初级剧情训练教材', x: 130, y: 424, width: 460 }),
      button({ name: 'img_doubt', skin: skin('help'), x: 638, y: 510, ...middle, width: 56, height: 56 }),
      bar({ name: 'pro_exp', x: 84, y: 534, width: 552, height: 44, value: 0.6 }),
      ink({ name: 'lab_exp', longest: '120.00%', x: 84, y: 534, width: 552, height: 42, ...centred, color: color.brown }),
      heading({ text: '好友协助', x: 80, y: 596 }),
      box(
        { x: 69, y: 644, width: 582, height: 176 },
        list('component/QiYeT_SCB', { name: 'list_help', longest: 5, x: 291, anchorX: 0.5, width: 582, height: 176, rows: 1, elastic: 80 }),
      ),
      picture({ skin: skin('pill_light'), x: 150, y: 838, width: 420, height: 58 }),
      richInk({ name: 'lab_tips', longest: '生产次数：0  (23时59分后恢复)', x: 130, y: 838, width: 460, height: 56, ...centred }),
      picture(
        { name: 'img_got', skin: skin('stamp'), x: 360, y: 1000, ...middle, width: 220, height: 72, angle: -6, visible: false },
        ink({ text: '已领取', width: 220, height: 68, ...centred, fontSize: 36, color: color.green }),
      ),
      press('求助列表', { name: 'btn_help', kind: 'blue', x: 190, y: 1000, width: 240 }, redDot({ name: 'img_help_red', x: 214, y: -6 })),
      press('领 取', { name: 'btn_award', kind: 'green', x: 490, y: 1000, width: 300, visible: false }),
      press('生 产', { name: 'btn_product', x: 490, y: 1000, width: 300 }),
      picture({ name: 'box_doubt_click', y: -160, width: 720, height: 1600, visible: false }),
      box(
        { name: 'box_doubt', x: 640, y: 540, anchorX: 1, width: 500, height: 260, visible: false },
        picture({ skin: skin('bubble'), width: 500, height: 260 }),
        note({
          text: '每天有一份生产订单，点击生产推进进度，好友也能来帮忙。\n进度满了就能领取产品！\n每晚21点更换新订单。',
          x: 26, y: 22, width: 450, height: 220, valign: 'middle', wordWrap: 'even', leading: 8, fontSize: type.body,
        }),
      ),
    ],
    animations: {
      // The machine has worked: the product jumps, and sparks fly.
      work: {
        length: 18,
        tracks: {
          _product: {
            y: [[0, 270], [5, 226, 'quadOut'], [10, 270, 'quadIn']],
            scaleX: [[0, 1], [10, 1], [12, 1.14, 'quadOut'], [18, 1, 'backOut']],
            scaleY: [[0, 1], [10, 1], [12, 0.86, 'quadOut'], [18, 1, 'backOut']],
          },
          _light: { scaleX: [[0, 1], [6, 1.35, 'quadOut'], [18, 1]], scaleY: [[0, 1], [6, 1.35, 'quadOut'], [18, 1]] },
          ...Object.fromEntries(
            upTo(SPARKS).map((spark): [string, Moves] => {
              // The direction of one spark, in radians, within a half circle. The added 0.5 aims
              // at the middle of each sixth: spark 0 gets 15 degrees, spark 1 gets 45, and spark 5
              // gets 165. Without it the fan would lean to one side, with spark 0 flying out flat.
              const way = (Math.PI * (spark + 0.5)) / SPARKS;
              // The pair becomes one entry of tracks, and its key must match the name given to the
              // spark's node. The spark flies from the product's centre to a point on a flattened
              // half circle, 190 wide and 150 high. At 15 degrees it ends near x 440 + 183.5 =
              // 623.5 and y 270 - 38.8 = 231.2; the minus sends it upwards, because y grows
              // downwards. It appears at frame 1, stays full until 9 and is gone at 18, so nothing
              // is left hanging in the air when the animation ends.
              return [
                `_spark${spark}`,
                {
                  x: [[0, 440], [18, 440 + 190 * Math.cos(way), 'quartOut']],
                  y: [[0, 270], [18, 270 - 150 * Math.sin(way), 'quartOut']],
                  alpha: [[0, 0], [1, 1], [9, 1], [18, 0]],
                },
              ];
            }),
          ),
        },
      },
    },
  },

  // Somebody who helped, or a seat for them.
  'component/QiYeT_SCB': {
    size: [134, 176],
    nodes: [
      picture({ skin: skin('frame_5'), x: 12, y: 8, width: 110, height: 110 }),
      picture({ name: 'img_head', skin: 'ui/head/q_head_0.jpg', x: 20, y: 16, width: 94, height: 94 }),
      picture({ name: 'img_add', skin: 'ui/tongyong/tu_+.png', x: 67, y: 63, ...middle, noInput: true, visible: false }),
      picture({ name: 'img_ask', skin: skin('help'), x: 67, y: 63, ...middle, width: 60, height: 60, noInput: true, visible: false }),
      ink({ name: 'lab_name', longest: '虚位以待', x: 0, y: 126, width: 134, height: 36, ...centred, fontSize: type.note }),
    ],
  },
};
