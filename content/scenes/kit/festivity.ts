import { box, picture, type Animation, type Moves, type Props, type Scene, type SceneNode } from '../scene';
import { closeArea, press, tapAnywhere, tapHint } from './buttons';
import { beams, burst, confetti, turning } from './celebration';
import { bright, centred, golden, type, type Words } from './letters';
import { ground } from './pages';
import { middle, panel, skin, upTo, type Place } from './papers';
import { cells } from './things';

// The page for whatever was reached: a premiere in its honour. The class for it is Celebration.

/** Frame at which the emblem lands; everything else answers to it. */
const LANDING = 8;
/** Where it lands. */
const STAGE = { x: 360, y: 300 };

const bursting = burst(STAGE, LANDING);
const falling = confetti(10);

const hopping = (from: number): Moves => ({ y: [[0, from], [7, 20 - from, 'sineInOut'], [14, from, 'sineInOut']] });

/** Cameras in the crowd: where, and at which frame each flashes. */
const cameras = [[120, 1168, 6], [598, 1150, 34], [318, 1184, 58], [496, 1206, 80]];
const flash = (at: number): Moves => ({
  alpha: [[at, 0], [at + 1, 1], [at + 6, 0]],
  scaleX: [[at, 0.6], [at + 5, 2]],
  scaleY: [[at, 0.6], [at + 5, 2]],
});
/** Heads of those who cheer, at the foot of the screen: their neighbours hop while they land. Put `cheering` among the scene's animations. */
export const fans = (place: Place = {}): SceneNode =>
  box(
    { edge: 'bottom', width: 720, height: 1280, noInput: true, ...place },
    ...upTo(2).map((part) => box({ x: -120 + part * 480, y: 1150 }, picture({ name: `_crowd${part}`, skin: skin('crowd') }))),
    ...cameras.map(([x, y], index) => picture({ name: `_camera${index}`, skin: skin('spark'), x, y, ...middle, width: 90, height: 90 })),
  );
export const cheering: Record<string, Animation> = {
  flashing: { auto: true, length: 100, tracks: Object.fromEntries(cameras.map(([, , at], index) => [`_camera${index}`, flash(at)])) },
  cheer: { auto: true, length: 14, tracks: { _crowd0: hopping(0), _crowd1: hopping(20) } },
};

type Emblem = Props<'Picture'> & { on?: SceneNode[] };

/** A ring of lamps in a wreath, 440 × 330 around its middle, for a picture of up to 176 × 176. Put `running` among the scene's animations. */
export const wreath = (place: Place, { on = [], ...emblem }: Emblem): SceneNode =>
  box(
    { ...middle, width: 440, height: 330, noInput: true, ...place },
    picture({ skin: skin('honour') }),
    picture({ name: '_lamps', skin: skin('lamps'), x: 220, y: 160, ...middle }),
    picture({ x: 220, y: 160, ...middle, ...emblem }, ...on),
  );
export const running: Animation = { auto: true, length: 16, tracks: { _lamps: { angle: [[0, 0], [8, 15, 'step'], [16, 0, 'step']] } } };

export interface Celebrated {
  /** What the ribbon says. */
  title: string | { name: string; longest: string };
  /** The picture in the wreath, up to 176 × 176, and what lies on it. It stands on its middle. */
  emblem: Emblem;
  /** Golden letters below the ribbon: what was reached. A number in them can run up. */
  words?: Words;
}

/**
 * A whole scene that honours a rise, a win or an unlock. The rows come in one after the other; they stand where the page wants them, from y 640 on.
 * A tap anywhere closes it.
 */
export function celebration({ title, emblem, words }: Celebrated, ...rows: SceneNode[]): Scene {
  const enter: Animation['tracks'] = {
    _rays: { alpha: [[0, 0], [LANDING, 0], [LANDING + 6, 0.6]] },
    _honour: {
      scaleX: [[0, 2.6], [LANDING, 1, 'quadIn'], [LANDING + 3, 1.12, 'sineOut'], [LANDING + 9, 1, 'sineInOut']],
      scaleY: [[0, 2.6], [LANDING, 1, 'quadIn'], [LANDING + 3, 0.92, 'sineOut'], [LANDING + 9, 1, 'sineInOut']],
      alpha: [[0, 0], [4, 1]],
    },
    _flash: {
      scaleX: [[LANDING, 0], [LANDING + 9, 1.6, 'sineOut']],
      scaleY: [[LANDING, 0], [LANDING + 9, 1.6, 'sineOut']],
      alpha: [[LANDING, 1], [LANDING + 12, 0]],
    },
    _title: { scaleX: [[LANDING, 0], [LANDING + 8, 1, 'backOut']], alpha: [[LANDING, 0], [LANDING + 2, 1]] },
    ...(words && { _words: { scaleX: [[LANDING + 3, 0], [LANDING + 11, 1, 'backOut']], scaleY: [[LANDING + 3, 0], [LANDING + 11, 1, 'backOut']] } }),
    ...bursting.tracks,
    ...Object.fromEntries(rows.map((_, index) => [`box_row_${index}`, { x: [[9 + index * 4.5, -720], [18 + index * 4.5, 0, 'sineOut']] } satisfies Moves])),
  };
  return {
    nodes: tapAnywhere(
      ground('ovation'),
      closeArea(),
      beams(STAGE.x, STAGE.y, 860),
      fans(),
      ...falling.papers,
      ...bursting.papers,
      wreath({ name: '_honour', ...STAGE }, emblem),
      picture({ name: '_flash', skin: skin('glow'), ...STAGE, ...middle, width: 620, height: 620, noInput: true }),
      box(
        { name: '_title', x: 360, y: 488, ...middle, width: 440, height: 84, noInput: true },
        picture({ skin: skin('ribbon_pink'), width: 440, height: 84 }),
        bright({ ...(typeof title === 'string' ? { text: title } : title), x: 20, width: 400, height: 78, ...centred, fontSize: type.title }),
      ),
      ...(words
        ? [
            box(
              { name: '_words', x: 360, y: 580, ...middle, width: 680, height: 90, noInput: true },
              golden({ width: 680, height: 90, ...centred, fontSize: 62, ...words }),
            ),
          ]
        : []),
      ...rows.map((row, index) => box({ name: `box_row_${index}`, width: 720, height: 1280, clickThrough: true }, row)),
      tapHint('点击任意处继续'),
    ),
    animations: {
      enter: { tracks: enter },
      turn: turning,
      fall: { auto: true, tracks: falling.tracks },
      running,
      ...cheering,
    },
  };
}

/** The things that were won, on paper: code fills as many cells as it needs and keeps them in the middle. Their names end in a number. */
export function winnings(count: number, { cell = 'img_reward_', ...place }: Place & { cell?: string }): SceneNode {
  // More than five keep to the paper, too.
  const scale = Math.min(1, 5 / count);
  const row = cells(cell, count, { name: 'box_reward', x: 330, y: 22 + 48 * (1 - scale), scale });
  return panel({ name: 'box_winnings', x: 30, width: 660, height: 150, ...place }, row);
}

/** Tells friends of it, where there are some. */
export const boasting = (place: Place): SceneNode => press('分享给朋友', { name: 'btn_share', kind: 'green', x: 360, width: 320, visible: false, ...place });
