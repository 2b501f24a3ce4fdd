/*
 * Builds the tab where a star is trained, and the burst of light shown when a level is gained. The
 * tab embeds the burst by its component path, so that path must stay equal to the key under which
 * the burst is exported below. One table of sparks feeds both the nodes and their animation
 * tracks, which keeps the names of the two in step.
 */
import {
  box, bright, centred, color, ink, inner, middle, picture, press, richInk, row, skin, type, upTo, type Moves, type SceneNode, type Scenes,
} from '../kit';
import { arrows, attribute, grade, paper, plateName } from './starKit';

// The training of a star.

/** What training costs, beside its button. */
const price = (name: string, text: string, x: number): SceneNode =>
  box(
    { name, x, width: 200, height: 48, anchorX: 0.5 },
    picture({ skin: 'ui/icon/item_2.png', x: 22, width: 48, height: 48 }),
    ink({ name: text, longest: '9999.9万', x: 76, width: 120, height: 46, valign: 'middle', color: color.green }),
  );

/**
 * Only the column comes from the index, because each pair sits in a box of its own that sets the
 * height. So 2 and 3 land at x 0 and 314 again, and 314 + 300 fills the 614 of the box. The index
 * also makes the names unique across both boxes.
 */
const gain = (index: number): SceneNode =>
  picture(
    { skin: skin('row'), x: (index % 2) * 314, width: 300, height: 108 },
    ...attribute(`image_train_att${index}`, `txt_train_att${index}`, { x: 20, y: 20 }, { size: 68 }),
  );

/**
 * Each price is centred over its button: 35 + 183 is 218 and 35 + 461 is 496. The ribbon for the
 * highest level and the lock row cover the same ground as prices and buttons, so code has to
 * choose between them. The light ignores input and spans y 60 to 520, which ends above the paper
 * at 545.
 */
export const training: SceneNode = box(
  { name: 'box_train', width: 720, height: 1280, clickThrough: true, visible: false },
  inner('component/T_SJ', { name: 'view_upLvSuccess', x: 360, y: 290, ...middle, noInput: true, visible: false }),
  ...arrows('btn_prv_tarin', 'btn_next_tarin'),
  paper(
    'box_train_kuang',
    [
      box(
        { name: 'box_train_name', x: 233, width: 277, height: 80 },
        picture({ name: 'image_train_sex', skin: 'ui/tongyong/tu_nan.png', y: 22, width: 32, height: 32 }),
        plateName('txt_train_name', { x: -47 }),
      ),
      grade('box_train_star', 'train_star', { x: 364, y: 92 }),
      picture({ name: 'img_crown_train', skin: 'ui/emoji/crown.png', x: 100, y: -34, angle: -14, width: 60, height: 60, noInput: true }),
    ],
    picture({ skin: skin('line'), x: 107, y: 122, width: 500 }),
    picture(
      { skin: skin('pill_light'), x: 262, y: 102, width: 190, height: 42 },
      ink({ text: '明星属性', width: 190, height: 40, ...centred, fontSize: type.note, color: color.brown }),
    ),
    box(
      { name: 'box_train_0', x: 50, y: 160, width: 614, height: 108 },
      gain(0),
      gain(1),
    ),
    box(
      { name: 'box_train_1', x: 50, y: 284, width: 614, height: 108 },
      gain(2),
      gain(3),
    ),
    box(
      { name: 'box_train_cost', x: 35, y: 416, width: 650, height: 48 },
      price('box_cost_one', 'txt_train_cost', 183),
      price('box_cost_ten', 'btm_ten_cost', 461),
    ),
    press('训 练', { name: 'btn_train', x: 218, y: 528, width: 244, height: 100 }),
    press('连训十级', { name: 'btn_ten', kind: 'blue', x: 496, y: 528, width: 244, height: 100 }),
    box(
      { name: 'box_train_max', x: 171, y: 440, width: 372, height: 120 },
      picture({ skin: skin('ribbon_pink'), y: 10, width: 372, height: 84 }),
      bright({ text: '已是最高等级！', y: 10, width: 372, height: 78, ...centred, fontSize: 36 }),
    ),
    box(
      { name: 'box_limit', x: 57, y: 476, width: 600, height: 108, visible: false },
      row({ width: 600, height: 100 }),
      picture({ skin: skin('lock'), x: 30, y: 26 }),
      richInk({ name: 'txt_limit', longest: '升至银河国10档，可继续训练', text: '明星已经训练到顶啦！', x: 84, width: 496, height: 96, ...centred }),
    ),
  ),
);

/** Sparks that rise beside somebody: where, how high, and the frame in which each shines brightest. */
const sparks = upTo(6).map((index) => ({ name: `_spark${index}`, x: 60 + index * 68, top: 60 + ((index * 97) % 120), late: 4 + index }));

/**
 * The animation runs once, for 28 frames, and all parts end at alpha 0, so nothing lingers. Each
 * track has a key at frame 0, which lets a restart halfway begin from a clean state; a new track
 * needs one too. The remainder by 120 scatters the heights without chance: spark 2 stands at x
 * 196, rises from 380 to 60 + 74 = 134 and is brightest in frame 6.
 */
export const scenes: Scenes = {
  // Light around somebody who has just become better. It may begin again and again while a button is held.
  'component/T_SJ': {
    size: [460, 460],
    nodes: [
      picture({ name: '_halo', skin: skin('glow_gold'), x: 230, y: 230, ...middle, width: 420, height: 420, blendMode: 'add' }),
      ...sparks.map(({ name, x }) => picture({ name, skin: skin('spark'), x, y: 400, ...middle, width: 52, height: 52, blendMode: 'add' })),
      bright({ name: '_word', text: '升级！', x: 230, y: 200, ...middle, width: 240, height: 90, ...centred, fontSize: 60, color: color.gold, stroke: 10 }),
    ],
    animations: {
      gxsj: {
        tracks: {
          _halo: { alpha: [[0, 0.3], [8, 0.4], [26, 0]], scaleX: [[0, 0.8], [26, 1.15, 'sineOut']], scaleY: [[0, 0.8], [26, 1.15, 'sineOut']] },
          _word: {
            alpha: [[0, 1], [18, 1], [28, 0]],
            scaleX: [[0, 0.9], [7, 1, 'backOut']],
            scaleY: [[0, 0.9], [7, 1, 'backOut']],
            y: [[0, 215], [28, 165, 'sineOut']],
          },
          ...Object.fromEntries(
            sparks.map(({ name, top, late }) => [name, { y: [[0, 380], [28, top, 'sineOut']], alpha: [[0, 0], [late, 1], [28, 0]] } satisfies Moves]),
          ),
        },
      },
    },
  },
};
