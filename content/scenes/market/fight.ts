/*
 * Stages two kinds of fight as data: an exchange of blows between two stars, and a final in front
 * of three judges. Small helpers build the nodes of one side from my or t, and the animations
 * reach those nodes by the same composed names, so a renamed node needs its track renamed too. The
 * stage sits in a box called _field, which can be shaken as one piece, while the plates stay
 * outside it and move by tracks of their own. Entrances, blows, turns and seals are separate
 * animations, and none of them starts another here.
 */
import { camera } from '../clash';
import {
  bar, box, bright, centred, chosenGround, color, figure, golden, middle, picture, pill, playerHead, press, scenery, skin, type, upTo,
  type Animation, type Moves, type Place, type SceneNode, type Scenes,
} from '../kit';

// Fights of the campaign: stars against stars for dollars, and the judges of a final.

/** Who fights: head, level, name and score on a plate. */
const plate = (side: 'my' | 't', { width = 470, ...place }: Place, ...children: SceneNode[]): SceneNode =>
  box(
    { name: `_plate_${side}`, width, height: 168, ...place },
    picture({ skin: skin(side === 'my' ? 'dark_gold' : 'dark'), width, height: 168 }),
    playerHead({ name: `img_${side}_head`, x: 16, y: 14, size: 108 }),
    picture(
      { skin: skin(side === 'my' ? 'tag_red' : 'tag_blue'), x: 22, y: 112, width: 96, height: 40 },
      bright({ name: `lab_${side}_lv`, longest: 'Lv.100', width: 96, height: 36, ...centred, fontSize: type.small }),
    ),
    bright({ name: `lab_${side}_name`, longest: '银幕小夏小夏', x: 138, y: 12, width: width - 150, height: 44, valign: 'middle', fontSize: 30 }),
    bright({ name: `lab_${side}_score`, longest: '明星总评分:999.9万', x: 138, y: 60, width: width - 146, height: 38, valign: 'middle', fontSize: type.small }),
    ...children,
  );

/**
 * Positions count from the corner of the plate, since these nodes are handed to it as children.
 * The bar reaches x 454 and fits the default width of 470, but would stick out of the plates of
 * 350 used in the final, which do without it. It starts at y 106, just below the score line that
 * ends at 98. The label lies over the bar and comes after it, and a value of 1 shows the bar full
 * until it is set.
 */
const purseBar = (side: 'my' | 't'): SceneNode[] => [
  bar({ name: `pro_${side}`, skin: skin(side === 'my' ? 'filling_pink' : 'filling_blue'), x: 136, y: 106, width: 318, height: 44, value: 1 }),
  bright({ name: `lab_${side}_money`, longest: '美金:9999.9万', x: 136, y: 106, width: 318, height: 42, ...centred, fontSize: 26 }),
];

/** Frames at which the stars clash. */
const HITS = [0, 12, 24];
/** Jolts a number around where it rests, each time. */
const jolt = (rest: number, by: number): NonNullable<Moves['x']> =>
  HITS.flatMap((at): [number, number][] => [[at, rest], [at + 1, rest + by], [at + 2, rest - by], [at + 4, rest]]);
/**
 * Swells to 1.06 and back within six frames of each hit. For the hit at 12 the keys are 12, 14 and
 * 18, and the one at 24 ends at 30, the full length of the animation. Hits closer than six frames
 * would put the keys out of order. At the peak a field of 720 gains about 21 on either side, more
 * than the 8 it is jolted sideways.
 */
const pushes: NonNullable<Moves['scaleX']> = HITS.flatMap((at): [number, number][] => [[at, 1], [at + 2, 1.06], [at + 6, 1]]);
/** A loss bursts in and stays. */
const loss: Moves = { visible: [[0, true]], scaleX: [[0, 2.2], [3, 1, 'quadIn']], scaleY: [[0, 2.2], [3, 1, 'quadIn']] };

/** Somebody runs in from a side, lands, and raises some dust. */
const run = (from: number, rest: number): Moves => ({ x: [[0, from], [12, rest, 'sineOut']], scaleY: [[0, 1], [12, 1], [15, 0.94], [21, 1, 'backOut']] });
/**
 * Timed to match run: the dust is invisible until frame 11, strongest at 13 just after the landing
 * at 12, and gone at 21 when the body has straightened up. It holds no position, so both sides can
 * share it.
 */
const dust: Moves = { alpha: [[0, 0], [11, 0], [13, 0.8], [21, 0]], scaleX: [[11, 0.4], [21, 1.4, 'sineOut']], scaleY: [[11, 0.3], [21, 0.6, 'sineOut']] };

/** Places from which the flights of the stars are counted. */
const MINE = { x: -159, y: 1094 };
/**
 * The star's own offset is added to this origin: 425 + 119 and -40 + 680 give 544, 640, exactly
 * where _dust_t lies. For the other side the sums are 180 and 1000, by the dust at 180, 1004.
 * Moving an origin alone would pull the star off its dust and disc.
 */
const OTHER = { x: 425, y: -40 };

/** The seal under a final. */
const seal = (name: string, text: string, paint: 'red' | 'blue'): SceneNode =>
  box(
    { name, x: 360, y: 880, ...middle, width: 420, height: 150, angle: -8, visible: false, noInput: true },
    scenery(skin('rays'), { x: 210, y: 75, width: 700, height: 700 }),
    picture({ skin: `ui/shichangbu/seal_${paint}.png` }),
    bright({ text, width: 420, height: 142, ...centred, fontSize: 84 }),
  );
/**
 * The seal appears at three times its size at frame 12 and reaches its true size at 18. The hit
 * event and the camera both use 17, just before it rests, so a new landing time means changing all
 * of them. The name must be one given to seal.
 */
const sealing = (name: string): Animation => ({
  length: 42,
  events: { 17: 'hit' },
  tracks: {
    [name]: { visible: [[0, false], [12, true]], scaleX: [[12, 3], [18, 1, 'quadIn']], scaleY: [[12, 3], [18, 1, 'quadIn']], alpha: [[12, 0], [16, 1]] },
    _field: camera(17),
  },
});
/** It is a side's turn: light falls on it. */
const turn = (lit: string, dim: string): Animation => ({
  length: 15,
  tracks: {
    [`_light_${lit}`]: { alpha: [[0, 0], [12, 1]] },
    [`_light_${dim}`]: { alpha: [[0, 0]] },
  },
});

/** A judge comes up behind their desk. */
const rising = (at: number): Moves => ({ y: [[at, 330], [at + 9, 130, 'backOut']], alpha: [[at, 0], [at + 4, 1]] });

/** One of two who stand before the judges. */
const candidate = (side: 'my' | 't', x: number): SceneNode[] => [
  scenery(skin(side === 'my' ? 'glow_gold' : 'glow'), { name: `_light_${side}`, x, y: 820, width: 480, height: 620, alpha: 0 }),
  box(
    { name: `_side_${side}`, x: x - 180, y: 560, width: 360, height: 520 },
    picture({ skin: `ui/shichangbu/disc_${side === 'my' ? 'red' : 'blue'}.png`, x: 10, y: 410 }),
    figure({ name: `img_${side}_star`, x: 180, y: 460, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  ),
];

/**
 * Tracks that shake a node return it to a number written here, so those numbers must equal the
 * layout: 12 for the plates, 360 for _field. In the final the sides likewise end at 5 and 355,
 * which is 185 and 535 less 180. The judges rise first, starting at 0, 4.5 and 9, and the last is
 * up at 18, when the sides begin to move. The veil _dim reaches past the field on every side and
 * is its last child, so it darkens the stars but not the plates.
 */
export const scenes: Scenes = {
  ShiChangBu2_ZDDH: {
    nodes: [
      box(
        { name: '_field', x: 360, y: 640, ...middle, width: 720, height: 1280, noInput: true },
        chosenGround('gala'),
        picture({ skin: 'ui/shichangbu/disc_blue.png', x: 374, y: 590 }),
        picture({ skin: 'ui/shichangbu/disc_red.png', x: 10, y: 950 }),
        scenery(skin('glow'), { name: '_dust_my', x: 180, y: 1004, width: 300, height: 160, alpha: 0 }),
        scenery(skin('glow'), { name: '_dust_t', x: 544, y: 640, width: 300, height: 160, alpha: 0 }),
        box(
          { name: 'box_t_star', ...OTHER, width: 1, height: 1 },
          figure({ name: 'img_t_star', x: 119, y: 680, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
        ),
        box(
          { name: 'box_my_star', ...MINE, width: 1, height: 1 },
          figure({ name: 'img_my_star', x: 339, y: -94, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
        ),
        picture({ name: '_dim', skin: skin('veil'), x: -140, y: -200, width: 1000, height: 1680, alpha: 0 }),
      ),
      plate('t', { edge: 'top', x: 12, y: 16 }, ...purseBar('t')),
      plate('my', { edge: 'bottom', x: 12, y: 1096 }, ...purseBar('my')),
      golden({ name: 'lab_t_delta', longest: '-9999.9万', x: 250, y: 236, ...middle, width: 380, height: 80, ...centred, visible: false }),
      golden({ name: 'lab_my_delta', longest: '-9999.9万', x: 480, y: 1040, ...middle, width: 380, height: 80, ...centred, visible: false }),
      pill({ edge: 'top', x: 500, y: 24, width: 208 }, bright({ name: 'lab_num', longest: '第4/4波', width: 208, height: 44, ...centred, color: color.gold })),
      box({ edge: 'top', x: 558, y: 84, width: 92, height: 42 }, picture({ name: 'img_nandu', skin: 'ui/shichangbu/tu_haosun1.png' })),
      box(
        { edge: 'bottom', x: 496, y: 1104, width: 212, height: 160, clickThrough: true },
        pill({ x: 10, width: 196 }, bright({ name: 'lab_ticket', longest: '9999/10', x: 56, width: 136, height: 44, valign: 'middle', fontSize: type.note })),
        picture({ skin: 'ui/icon/item_50.png', y: -4, width: 54, height: 54 }),
        press('自动挑战', { name: 'btn_auto', kind: 'blue', x: 106, y: 108, width: 212, height: 88 }),
        press('取消自动', { name: 'btn_cancle_auto', kind: 'grey', x: 106, y: 108, width: 212, height: 88, visible: false }),
      ),
    ],
    animations: {
      ruchang: {
        length: 21,
        tracks: {
          box_my_star: run(MINE.x - 420, MINE.x),
          box_t_star: run(OTHER.x + 420, OTHER.x),
          _dust_my: dust,
          _dust_t: dust,
          _plate_my: { x: [[0, -480], [12, 12, 'sineOut']] },
          _plate_t: { x: [[0, -480], [12, 12, 'sineOut']] },
        },
      },
      wo: {
        length: 30,
        events: Object.fromEntries(HITS.map((at) => [at, 'hit'])),
        tracks: {
          lab_my_delta: loss,
          _plate_my: { x: jolt(12, 10) },
          _field: { scaleX: pushes, scaleY: pushes, x: jolt(360, 8) },
          // Lightning wants a dark sky.
          _dim: { alpha: [[0, 0], [3, 0.7], [17, 0.7], [20, 0]] },
        },
      },
      di: { length: 30, tracks: { lab_t_delta: loss, _plate_t: { x: jolt(12, 10) } } },
    },
  },

  ShiChangBu2_ZJSDH: {
    nodes: [
      box(
        { name: '_field', x: 360, y: 640, ...middle, width: 720, height: 1280, noInput: true },
        picture({ name: 'image_back', skin: 'ui/tongyong/tu_di4.jpg', y: -160, width: 720, height: 1600 }),
        ...upTo(3).flatMap((judge) => [
          box(
            { name: `_judge${judge}`, x: 20 + judge * 230, y: 130, width: 220, height: 370 },
            figure({ name: `img_jury_${judge}`, x: 110, y: 340, anchorX: 0.5, anchorY: 1, width: 200, height: 320 }),
            picture({ skin: skin('podium'), x: 10, y: 250, width: 200, height: 120 }),
            picture({ name: `img_vote_${judge}`, skin: 'ui/shichangbu/tu_gou.png', x: 110, y: 300, ...middle, width: 92, height: 120 }),
          ),
        ]),
        ...candidate('my', 185),
        ...candidate('t', 535),
        seal('_won', '获 胜', 'red'),
        seal('_lost', '惜 败', 'blue'),
      ),
      plate('my', { edge: 'bottom', x: 6, y: 1096, width: 350 }),
      plate('t', { edge: 'bottom', x: 364, y: 1096, width: 350 }),
    ],
    animations: {
      jinchang: {
        length: 36,
        tracks: {
          ...Object.fromEntries(upTo(3).map((judge) => [`_judge${judge}`, rising(judge * 4.5)])),
          _side_my: { x: [[0, -400], [18, -400], [32, 5, 'sineOut']] },
          _side_t: { x: [[0, 760], [18, 760], [32, 355, 'sineOut']] },
        },
      },
      hong: turn('my', 't'),
      lan: turn('t', 'my'),
      hongyin: sealing('_won'),
      lanyin: sealing('_lost'),
    },
  },
};
