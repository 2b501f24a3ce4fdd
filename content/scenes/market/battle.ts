/*
 * Lays out a battle between two sides as mirrored halves around a meeting point, and the
 * animations that play over it. `team` and `fighter` build the same parts for either side from the
 * `sides` table, and the animations find those parts by the names built there. The resting places
 * in `sides`, `LOSS` and `STAGE` serve both the nodes and their tracks, so a part moves from or to
 * the very place where it is laid out. One card component appears on the bench, as the current
 * star and, enlarged, as the fighter.
 */
import { camera, clash, flash, lights } from '../clash';
import {
  bar, box, bright, centred, color, golden, ground, inner, list, middle, picture, pill, pips, plate, press, richInk, skin, starHead, type, type Moves,
  type SceneNode, type Scenes,
} from '../kit';

// Stars against stars, one after the other: duels, and battles for venues.

const CARD = { width: 140, height: 210 };
/** Size of those who wait, and of those who fight. */
const BENCH = 0.88;
/**
 * A fighter's card measures 210 by 315 at this scale, and a waiting one about 123 by 185.
 */
const FIGHTER = 1.5;
/** Where the two meet. */
const MEETING = { x: 360, y: 636 };

/** Where everything of a side lies; `band` from the edge of the screen on which it stands. */
const sides = {
  m: { own: 'my', edge: 'bottom', band: 960, fighter: { x: 156, y: 800, angle: -6 }, score: { x: 276, y: 856 }, fill: 'filling_pink', paint: 'tag_red' },
  t: { own: 't', edge: 'top', band: 0, fighter: { x: 564, y: 472, angle: 6 }, score: { x: 244, y: 452 }, fill: 'filling_blue', paint: 'tag_blue' },
} as const;
/**
 * Comes from the keys of `sides`, so it is 'm' or 't'. A further side would also need its entry in
 * `LOSS`, which is indexed by the same type.
 */
type Side = keyof typeof sides;

/** The stars of a side in a row that comes from the right, and what is left of them all. */
function team(side: Side): SceneNode {
  // Node names use two spellings: some take `own` ('my' or 't'), others take `side` ('m' or 't').
  // For side 'm' this gives `txt_my_num` but `prg_m`, so the two can't be swapped.
  const { own, edge, band, fill, paint } = sides[side];
  // `line` is the top of the score bar and `cards` the top of the current card. The lower side has
  // its cards at 32 to 242 above the bar at 254; the upper side has the bar at 16 to 62 and its
  // cards from 80, so both bars lie toward the screen's edge.
  const [line, cards] = side === 'm' ? [254, 32] : [16, 80];
  // The outer box holds the place at the edge, and the inner `_band_` box is what the entrance
  // moves, so its track can count from 0 whatever the edge does. The negative scaleX makes the
  // waiting row run left from 548, beside the current card that starts at 564. Its offset of 25 is
  // what a 210 high card loses at 0.88, so waiting and current cards share a bottom line. The
  // width of 588 holds four cards with their gaps: 4 * 140 + 3 * 8 = 584.
  return box(
    { edge, y: band, width: 720, height: 320, noInput: true },
    box(
      { name: `_band_${side}`, width: 720, height: 320 },
      picture(
        { skin: skin(paint), x: 16, y: line, width: 150, height: 46 },
        bright({ name: `txt_${own}_num`, longest: '剩余:5/5', width: 150, height: 42, ...centred, fontSize: type.note }),
      ),
      bar({ name: `prg_${side}`, skin: skin(fill), x: 180, y: line, width: 524, height: 46, value: 1 }),
      bright({ name: `lb_${side}_score`, longest: '9999.9万/9999.9万', x: 180, y: line, width: 524, height: 44, ...centred, fontSize: 26 }),
      list('component/ShiChangBu2T_CGZDZ', {
        name: `list_${side}_star`, x: 548, y: cards + 25, width: 588, height: CARD.height, rows: 1, spaceX: 8, bar: 'none', scaleX: -BENCH, scaleY: BENCH,
        longest: 4,
      }),
      box(
        { name: `box_${own}_next`, x: 436, y: cards - 8, width: 110, height: 36 },
        pill({ width: 110, height: 36 }),
        bright({ text: '下一位', width: 110, height: 34, ...centred, fontSize: type.small }),
      ),
      inner('component/ShiChangBu2T_CGZDZ', { name: `list_${side}_curStar`, x: 634, y: cards + CARD.height / 2, ...middle }),
    ),
  );
}

/** The star of a side who fights. The card moves in its box, the score beside it stands still. */
function fighter(side: Side): SceneNode {
  // The place is renamed to `rest` here because `fighter` is already the name of this function.
  const { own, fighter: rest, score, paint } = sides[side];
  // The moving box is a mere point of 1 by 1 at the resting place, with the card centred on it, so
  // tilting the box turns the card about its own middle. The whole side stays hidden until it is
  // made visible from outside.
  return box(
    { name: `box_${own}`, width: 720, height: 1280, visible: false },
    box(
      { name: `_fighter_${side}`, ...rest, width: 1, height: 1 },
      inner('component/ShiChangBu2T_CGZDZ', { name: `view_${side}`, ...middle, scaleX: FIGHTER, scaleY: FIGHTER }),
    ),
    picture(
      { skin: skin(paint), ...score, width: 200, height: 50 },
      bright({ name: `lb_${side}_curScore`, longest: '评分:99999', width: 200, height: 46, ...centred, fontSize: 26 }),
    ),
  );
}

/** What both lose: it bursts in, stands, rises and fades. */
const LOSS = { m: { x: 480, y: 780 }, t: { x: 330, y: 392 } };
/**
 * Hidden at rest; the track from `floating` for the same side switches it on.
 */
const lost = (side: Side): SceneNode =>
  golden({ name: `lb_${side}_delta`, longest: '-99999', ...LOSS[side], ...middle, width: 380, height: 90, ...centred, fontSize: 64, visible: false });
/**
 * Keys for `lost` of the same side. The y values are places and not offsets, so they must start
 * from the same `LOSS` entry as the node. For 'm' the number shrinks from 2.2 to 1 within 3,
 * stands at 780 until 15, then rises to 690 while fading, and is hidden at 24, the length of both
 * animations that use it.
 */
const floating = (side: Side): Moves => ({
  visible: [[0, true], [24, false, 'step']],
  scaleX: [[0, 2.2], [3, 1, 'quadIn']],
  scaleY: [[0, 2.2], [3, 1, 'quadIn']],
  y: [[0, LOSS[side].y], [15, LOSS[side].y], [24, LOSS[side].y - 90, 'quadIn']],
  alpha: [[0, 0], [2, 1], [15, 1], [24, 0]],
});

/** The first cards fall into their places. */
const falling: Moves = { scaleX: [[9, 1.6], [18, 1, 'quadIn']], scaleY: [[9, 1.6], [18, 1, 'quadIn']], alpha: [[0, 0], [9, 0], [13, 1]] };
/**
 * Where the round's sign comes to rest. `ju` shows it large at the meeting point until 9 and
 * brings it here by 15, so node and track must share this place.
 */
const STAGE = { x: 104, y: 390 };

/**
 * The field is centred at 360, 640 with the full 720 by 1280, so places inside it equal those of
 * the layout. The bands stand outside it and are not moved by the camera track. `chuchang` is a
 * chain: bands arrive by 9, current cards land from 9 to 18, the versus sign comes down from 18 to
 * 24, and flash and camera are given that same 24. Shifting one step means shifting those after
 * it. `duizhan` gets the resting places from `sides`, with opposite signs in `way` for the two
 * fighters.
 */
export const scenes: Scenes = {
  ShiChangBu2_CGZDZ: {
    nodes: [
      box(
        { name: '_field', x: 360, y: 640, ...middle, width: 720, height: 1280, noInput: true },
        ground('clash'),
        fighter('t'),
        fighter('m'),
        ...lights(MEETING),
        picture({ name: '_versus', skin: 'ui/shichangbu/versus.png', ...MEETING, ...middle, width: 352, height: 256, alpha: 0 }),
        lost('t'),
        lost('m'),
        picture(
          { name: 'img_stage', skin: skin('dark_gold'), ...STAGE, ...middle, width: 176, height: 84, visible: false },
          bright({ name: 'lb_stage', longest: '第10局', width: 176, height: 80, ...centred, fontSize: 40 }),
        ),
      ),
      team('t'),
      team('m'),
      box(
        { edge: 'bottom', x: 564, y: 900, width: 140, height: 72, clickThrough: true },
        press('跳过', { name: 'btn_skip', kind: 'blue', x: 70, y: 36, width: 140, height: 72, visible: false }),
      ),
    ],
    animations: {
      chuchang: {
        length: 36,
        tracks: {
          _band_m: { y: [[0, 330], [9, 0, 'sineOut']] },
          _band_t: { y: [[0, -330], [9, 0, 'sineOut']] },
          list_m_curStar: falling,
          list_t_curStar: falling,
          _versus: { scaleX: [[18, 3], [24, 1, 'quadIn']], scaleY: [[18, 3], [24, 1, 'quadIn']], alpha: [[17, 0], [20, 1], [27, 1], [36, 0]] },
          ...flash(24),
          _field: camera(24),
        },
      },
      ju: {
        length: 15,
        tracks: {
          img_stage: {
            visible: [[0, true]],
            x: [[0, 360], [9, 360], [15, STAGE.x, 'sineInOut']],
            y: [[0, MEETING.y], [9, MEETING.y], [15, STAGE.y, 'sineInOut']],
            scaleX: [[0, 0], [6, 1.4, 'backOut'], [9, 1.4], [15, 1]],
            scaleY: [[0, 0], [6, 1.4, 'backOut'], [9, 1.4], [15, 1]],
          },
        },
      },
      duizhan: clash(
        { name: '_fighter_m', ...sides.m.fighter, way: { x: 124, y: -60 } },
        { name: '_fighter_t', ...sides.t.fighter, way: { x: -124, y: 60 } },
        MEETING,
      ),
      piaozi1: { length: 24, tracks: { lb_m_delta: floating('m') } },
      piaozi2: { length: 24, tracks: { lb_t_delta: floating('t') } },
    },
  },

  /** A star as a card. */
  'component/ShiChangBu2T_CGZDZ': {
    size: [CARD.width, CARD.height],
    nodes: [
      picture({ name: 'img_frame', skin: skin('frame_4'), x: 4, y: 4, width: CARD.width - 8, height: CARD.height - 8 }),
      picture({ name: 'img_star', skin: 'ui/icon/star_1.png', x: 10, y: 8, width: 120, height: 120 }),
      picture({ skin: skin('tag_violet'), x: 4, y: 112, width: 132, height: 30 }),
      pips({ name: 'img_stars', x: 70, y: 117, anchorX: 0.5, step: 19, size: 20 }),
      bright({ name: 'lb_lv', longest: 'LV.340', x: 8, y: 6, width: 104, height: 32, valign: 'middle', fontSize: 25 }),
      bright({ name: 'lb_name', longest: '奥古斯特·雷', x: -2, y: 142, width: 144, height: 32, ...centred, fontSize: 25 }),
      bright({ name: 'lb_score', longest: '评分:99999', x: 4, y: 171, width: 132, height: 32, ...centred, fontSize: 25, color: color.gold }),
    ],
  },

  /** Tells which talents help a line-up. */
  ShiChangBu2_CYMC: {
    size: [720, 286],
    nodes: [
      box(
        { name: 'box_info', width: 720, height: 286, noInput: true },
        // Half as high as its place, so that the line-up shows above and below.
        plate({ y: 66, width: 720, height: 154 }),
        picture({ skin: skin('ribbon_pink'), x: 20, y: 48, width: 300, height: 72 }),
        bright({ name: 'lab_title', longest: '先声夺人', x: 34, y: 48, width: 272, height: 66, ...centred, fontSize: 36 }),
        richInk({
          name: 'lab_desc', longest: '落后时有35%概率评分+30%', x: 28, y: 132, width: 392, height: 64, valign: 'middle', fontSize: type.body,
          color: color.white,
        }),
        list('component/BeiBao_T3', {
          name: 'list_stars', x: 424, y: 106, width: 500, height: 128, scaleX: 0.57, scaleY: 0.57, rows: 1, bar: 'none', elastic: 100, longest: 5,
        }),
      ),
    ],
  },

  'component/BeiBao_T3': {
    size: [100, 128],
    nodes: [starHead({ head: 'img_icon', frame: 'img_pz', size: 86, x: 7, y: 7 }), pips({ x: 50, y: 94, anchorX: 0.5, step: 15, size: 18 })],
  },
};
