import { middle, picture, scenery, skin, upTo, type Animation, type Moves, type SceneNode } from './kit';

// Two who crash into each other: cards of stars, films, anything. A page that uses it holds the atlas of effect/jituan_duikang.

type Point = { x: number; y: number };

/** One of two: the node that moves, where it rests, how it leans, and how far from there the crash is. */
export interface Fighter extends Point {
  name: string;
  angle?: number;
  way: Point;
}

/** Frames at which they set off and meet, and at which all is over. */
const OFF = 6;
const HIT = 9;
const END = 18;
/** How far they draw back, and by how much they lean away. */
const BACK = 50;
const LEAN = 8;
/** How far sparks fly. */
const SPARKS = 6;
const REACH = 230;

/** The camera answers a hit: all that lies in the field, which rests on its middle, comes nearer and shakes. */
export const camera = (at: number, x = 360): Moves => ({
  scaleX: [[at, 1], [at + 2, 1.06, 'quadOut'], [at + 9, 1, 'sineInOut']],
  scaleY: [[at, 1], [at + 2, 1.06, 'quadOut'], [at + 9, 1, 'sineInOut']],
  x: [[at, x], [at + 1, x + 8], [at + 3, x - 8], [at + 5, x + 8], [at + 7, x - 8], [at + 9, x]],
});

/** What lights up where something hits, for the field. */
export const lights = ({ x, y }: Point): SceneNode[] => [
  ...['flash', 'burst', 'ring'].map((name) => scenery(`effect/jituan_duikang/${name}.png`, { name: `_${name}`, x, y, alpha: 0 })),
  ...upTo(SPARKS).map((spark) => picture({ name: `_spark${spark}`, skin: skin('star'), x, y, ...middle, width: 56, height: 56, alpha: 0, noInput: true })),
];

const grow = (at: number, to: number, frames: number): Moves => ({
  scaleX: [[at, 0.3], [at + frames, to, 'quartOut']],
  scaleY: [[at, 0.3], [at + frames, to, 'quartOut']],
});

/** A flash and a ring at a frame. */
export const flash = (at: number): Animation['tracks'] => ({
  _flash: { ...grow(at, 2.4, 5), alpha: [[at - 1, 0], [at, 1], [at + 6, 0]] },
  _ring: { ...grow(at, 2.2, 9), alpha: [[at - 1, 0], [at, 1], [at + 9, 0]] },
});

/** The same with a burst, and sparks that fly from there. */
const crash = (at: number, { x, y }: Point): Animation['tracks'] => ({
  ...flash(at),
  _burst: { ...grow(at, 1.3, 3), alpha: [[at - 1, 0], [at, 1], [at + 5, 1], [END, 0]], angle: [[at, -20], [END, 10]] },
  ...Object.fromEntries(
    upTo(SPARKS).map((spark): [string, Moves] => {
      const way = ((spark * 360) / SPARKS + 20) * (Math.PI / 180);
      return [
        `_spark${spark}`,
        {
          x: [[at, x], [END, x + Math.cos(way) * REACH, 'quartOut']],
          y: [[at, y], [END, y + Math.sin(way) * REACH, 'quartOut']],
          alpha: [[at - 1, 0], [at, 1], [at + 5, 1], [END, 0]],
          angle: [[at, 0], [END, spark % 2 ? 200 : -200]],
        },
      ];
    }),
  ),
});

/** Draws back, leans away, crashes, and springs back. */
function charge({ x, y, angle = 0, way }: Fighter): Moves {
  const far = Math.hypot(way.x, way.y);
  const lean = way.x > 0 ? -LEAN : LEAN;
  const run = (rest: number, back: number, hit: number): Moves['x'] => [
    [0, rest], [OFF, rest + back, 'sineOut'], [HIT, rest + hit, 'quadIn'], [END, rest, 'backOut'],
  ];
  return { x: run(x, (-BACK * way.x) / far, way.x), y: run(y, (-BACK * way.y) / far, way.y), angle: run(angle, lean, -lean / 2) };
}

/**
 * The whole clash as an animation, which tells "hit" when they meet. Its scene has a box `_field`, which rests on its middle, with both fighters
 * and the `lights` of the same point in it.
 */
export const clash = (mine: Fighter, theirs: Fighter, at: Point): Animation => ({
  length: END,
  events: { [HIT]: 'hit' },
  tracks: { [mine.name]: charge(mine), [theirs.name]: charge(theirs), ...crash(HIT, at), _field: camera(HIT) },
});
