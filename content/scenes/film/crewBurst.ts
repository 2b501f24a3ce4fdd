/*
 * Lays out the page on which a ball is swiped until it breaks, with its countdown, combo, winnings
 * and bonus, and the animations that go with them. One table of sixteen shards is computed once
 * and feeds both the nodes inside box_ball and the tracks of the shatter animation; the two meet
 * only through the shard's name. The shards' angles are uneven on purpose of the sum index * 22.5
 * plus 0, 7 or 14, so gaps between neighbours vary, as from 59 to 67.5 degrees. Only turn is
 * marked auto; the other animations carry no such mark.
 */
import {
  box, bright, centred, color, drawing, ground, ink, middle, picture, scenery, skin, upTo, type Animation, type Moves, type SceneNode, type Scenes,
} from '../kit';
import { grow, paishe, sway, turned } from './shoot';

// The ball that the crew breaks.

const shards = upTo(16).map((index) => ({
  name: `_shard${index}`,
  angle: index * 22.5 + (index % 3) * 7,
  reach: 300 + ((index * 97) % 170),
  size: 24 + (index % 4) * 10,
}));

/**
 * Turns an angle in degrees and a distance into a point inside box_ball. The centre 290, 250 is
 * half of that box's 580 by 500 and also where the shards and the orb are placed, so moving the
 * ball inside its box means changing it here too. As y grows downwards, a growing angle runs
 * clockwise. Shard 1 has angle 29.5 and reach 397, which gives x = 290 + 345.5, rounded to 636,
 * and y = 250 + 195.5, rounded to 445.
 */
const at = (angle: number, reach: number) => ({
  x: Math.round(290 + reach * Math.cos((angle * Math.PI) / 180)),
  y: Math.round(250 + reach * Math.sin((angle * Math.PI) / 180)),
});

/**
 * Builds one set of tracks per shard, keyed by the name that its node carries. All shards share
 * the same 24 steps of time: they stay opaque until 12 and have faded out at 24, while turning by
 * 260 degrees. The nodes are laid out with alpha 0 and the last key is 0 again, so they are
 * invisible both before the burst and after it. The extra 60 on the final y lets every shard sink
 * a little below its straight path, as if it had weight.
 */
const flying: Animation['tracks'] = Object.fromEntries(
  shards.map(({ name, angle, reach }) => {
    // Both points use the same angle, so they lie on one ray from the centre. The start is 60 away
    // from it, well within the ball, whose picture is 254 wide at a scale of 1.5, so the pieces
    // seem to come out of it. Shard 0, with angle 0 and reach 300, goes from 350, 250 to 590, 250,
    // and the added 60 makes its last y 310.
    const [from, to] = [at(angle, 60), at(angle, reach)];
    return [
      name,
      { x: [[0, from.x], [24, to.x, 'quadOut']], y: [[0, from.y], [24, to.y + 60, 'quadOut']], angle: [[0, 0], [24, 260]], alpha: [[0, 1], [12, 1], [24, 0]] },
    ] satisfies [string, Moves];
  }),
);

/** One of the two attributes that are won. Its middle is where it bumps. */
const won = (place: number): SceneNode =>
  box(
    { name: `box_attr${place}`, x: place ? 484 : 20, y: 84, width: 216, height: 92 },
    box(
      { name: `_won${place}`, x: 108, y: 46, ...middle, width: 216, height: 92 },
      picture({ skin: skin('dark_gold'), width: 216, height: 92 }),
      picture({ name: `image_attr${place}`, skin: `ui/tongyong/item_${place}.png`, x: 12, y: 10, width: 70, height: 70 }),
      ink({ name: `txt_attr${place}`, longest: '99999', x: 86, width: 118, height: 88, fontSize: 38, color: color.gold, ...centred }),
    ),
  );

/**
 * Swells one attribute to 1.08 by time 3 and brings it back to 1 at time 9, where backOut dips
 * slightly below 1 before it settles. It moves the inner _won box, which is placed by its middle,
 * and leaves the outer box_attr alone, so the plate grows evenly and its place on the page stays
 * fixed. Starting and ending at 1 means that a repeat begins from the size at rest. Place 0
 * becomes ani5 and place 1 becomes ani6.
 */
const bump = (place: number): Animation => ({ tracks: { [`_won${place}`]: grow([[0, 1], [3, 1.08, 'sineOut'], [9, 1, 'backOut']]) } });

/**
 * Gauge, cracks and ball picture are children of _orb, so ani3 shakes them as one; its keys start
 * and end at 1.5, the scale of the layout. Shards sit beside _orb and keep their own size. In ani1
 * bubble i starts at i * 7 + 1 and ends at i * 7 + 60: the last, 7, runs from 50 to 109, inside
 * the length of 120. A tenth bubble would end at 123, past it. The jump back from y 260 to 1180
 * goes unseen because alpha is 0 at both ends of the loop.
 */
export const scenes: Scenes = {
  FilmPaiSheBigBaoFa: {
    nodes: [
      ground('set'),
      picture({ skin: skin('veil'), y: -160, width: 720, height: 1600 }),
      ...upTo(8).map((index) =>
        scenery(skin('glow'), {
          name: `_bubble${index}`, x: 50 + ((index * 197) % 640), y: 1200, width: 70 + (index % 3) * 40, height: 70 + (index % 3) * 40, alpha: 0,
        }),
      ),
      box(
        { name: 'box_game', width: 720, height: 1280 },
        scenery(skin('rays'), { name: '_rays', x: 370, y: 640, width: 1060, height: 1060, alpha: 0.6 }),
        picture({ name: '_view', skin: paishe('view'), x: 22, y: 350, width: 676, height: 570, noInput: true }),
        box(
          { name: 'box_ball', x: 80, y: 390, width: 580, height: 500 },
          scenery(skin('glow_gold'), { name: '_shine', x: 290, y: 250, width: 600, height: 600 }),
          box(
            { name: '_orb', x: 290, y: 250, width: 278, height: 262, ...middle, scaleX: 1.5, scaleY: 1.5 },
            box(
              { name: 'box_hp', width: 278, height: 262 },
              scenery(paishe('gauge'), { x: 139, y: 131 }),
              drawing({ name: 'sprite_hp' }),
              scenery(paishe('gauge_shine'), { x: 139, y: 131 }),
            ),
            picture({ name: 'image_ball', skin: paishe('orb'), x: 139, y: 131, width: 254, height: 254, ...middle, noInput: true }),
            box({ name: 'box_effect', x: 5, y: 6, noInput: true }),
            scenery(paishe('crack_0'), { name: 'image_crack0', x: 88, y: 172, width: 150, height: 150 }),
            scenery(paishe('crack_1'), { name: 'image_crack1', x: 188, y: 90, width: 130, height: 130 }),
          ),
          ...shards.map(({ name, size }, index) => scenery(paishe(`shard_${index % 4}`), { name, x: 290, y: 250, width: size, height: size, alpha: 0 })),
        ),
        picture(
          { name: 'image_hp', skin: skin('round_red'), x: 524, y: 450, width: 86, height: 86, noInput: true },
          ink({ name: 'txt_hp', longest: '20', width: 86, height: 82, fontSize: 46, color: color.white, ...centred }),
        ),
        box(
          { name: 'image_combo', x: 118, y: 430, ...middle, width: 170, height: 150, angle: -8 },
          ink({ name: 'txt_combo', longest: '20', width: 170, height: 96, fontSize: 88, color: color.gold, stroke: 12, strokeColor: color.deep, ...centred }),
          scenery(paishe('words_combo'), { x: 85, y: 118 }),
        ),
        box(
          { name: 'box_top', width: 720, height: 230 },
          box(
            { name: 'box_time', x: 274, y: 52, width: 172, height: 172 },
            scenery(paishe('leader'), { x: 86, y: 86 }),
            picture({ name: '_hand', skin: paishe('hand'), x: 86, y: 86, anchorX: 0.5, anchorY: 1, noInput: true }),
            ink({ name: 'txt_time', text: '7', width: 172, height: 168, fontSize: 104, color: '#3a2018', ...centred }),
          ),
          ...upTo(2).map(won),
        ),
        box(
          { name: 'box_bonus', x: 40, y: 934, width: 640, height: 132 },
          picture({ skin: skin('dark_gold'), width: 640, height: 132 }),
          bright({ text: '击碎再得', y: 8, width: 640, align: 'center' }),
          ...upTo(4).flatMap((place) => [
            picture({ name: `image_bonus${place}`, skin: `ui/tongyong/item_${place}.png`, x: 22 + place * 154, y: 56, width: 54, height: 54 }),
            ink({
              name: `txt_bonus${place}`, longest: '+9999', x: 80 + place * 154, y: 56, width: 92, height: 54, fontSize: 30, color: color.gold, valign: 'middle',
            }),
          ]),
        ),
        box(
          { name: 'box_hint', width: 720, height: 1280 },
          scenery(paishe('words_swipe'), { name: '_call', x: 360, y: 1116 }),
          picture({ name: '_finger', skin: skin('hand'), x: 320, y: 1160, noInput: true }),
        ),
        scenery(paishe('words_great'), { name: 'image_great', x: 360, y: 640, visible: false }),
      ),
      drawing({ name: 'sprite_trail', noInput: true }),
      box(
        { name: 'box_ready', y: 520, width: 720, height: 240 },
        picture({ skin: skin('toast'), x: -200, width: 1120, height: 240 }),
        scenery(paishe('words_ready'), { x: 284, y: 78 }),
        bright({ text: '用手指来回划，把它击碎！', x: 20, y: 156, width: 528, align: 'center', fontSize: 30 }),
        scenery(paishe('leader'), { x: 626, y: 120 }),
        ink({ name: 'txt_ready', text: '3', x: 540, y: 34, width: 172, height: 168, fontSize: 104, color: '#3a2018', ...centred }),
      ),
    ],
    animations: {
      ani1: {
        loop: true,
        length: 120,
        tracks: Object.fromEntries(
          upTo(8).map((index): [string, Moves] => [
            `_bubble${index}`,
            {
              y: [[0, 1180], [index * 7 + 1, 1180], [index * 7 + 60, 260, 'sineInOut'], [120, 260]],
              alpha: [[0, 0], [index * 7 + 1, 0], [index * 7 + 20, 0.8], [index * 7 + 60, 0], [120, 0]],
            },
          ]),
        ),
      },
      ani2: {
        loop: true,
        length: 30,
        tracks: {
          _view: { alpha: sway(30, 1, 0.45) },
          _hand: { angle: [[0, 0], [30, 360]] },
          _finger: { x: sway(30, 210, 440) },
          _call: grow(sway(30, 1, 1.06)),
        },
      },
      ani3: { tracks: { _orb: { angle: [[0, 0], [2, 5], [4, -5], [6, 3], [8, 0]], ...grow([[0, 1.5], [2, 1.42], [5, 1.56], [8, 1.5]]) } } },
      ani4: { loop: true, length: 20, tracks: { _shine: grow(sway(20, 1, 1.2)) } },
      ani5: bump(0),
      ani6: bump(1),
      shatter: { tracks: flying },
      turn: { auto: true, length: 900, tracks: { _rays: { angle: turned } } },
    },
  },
};
