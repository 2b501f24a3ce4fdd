import { picture, type Animation, type Moves, type SceneNode } from '../scene';
import { middle, skin } from './papers';

// What celebrates: paper that falls, beams that turn, parts that pop up.

/** Frames in which a bit of paper crosses a page. */
const FALL = 180;

const HIGH = 1640;

/**
 * Bits of paper that fall as long as the page shows: nodes for the scene, and the tracks of an animation that runs by itself.
 * Each starts at its own height, and begins again above the page when it has left it.
 */
export function confetti(count = 16): { papers: SceneNode[]; tracks: Animation['tracks'] } {
  const all = Array.from({ length: count }, (_, index) => ({
    name: `_paper${index}`,
    x: 24 + ((index * 271) % 680),
    start: (index * 389) % HIGH,
    turn: index % 2 ? 360 : -360,
  }));
  return {
    papers: all.map(({ name, x }, index) => picture({ name, skin: skin(`confetti_${index % 6}`), x, ...middle, noInput: true })),
    tracks: Object.fromEntries(
      all.map(({ name, start, turn }) => {
        const top = -190;
        const out = Math.round(FALL * (1 - start / HIGH));
        const y: Moves['y'] = out < FALL ? [[0, top + start], [out, top + HIGH], [out + 1, top, 'step'], [FALL, top + start]] : [[0, top], [FALL, top + HIGH]];
        return [name, { y, angle: [[0, 0], [FALL, turn]] }];
      }),
    ),
  };
}

/** Paper that bursts out from behind something as it lands at a frame: nodes for the scene, and tracks for that animation. */
export function burst({ x, y }: { x: number; y: number }, landing: number): { papers: SceneNode[]; tracks: Animation['tracks'] } {
  const all = Array.from({ length: 14 }, (_, index) => {
    const angle = ((index * 137 + 20) % 180) * (Math.PI / 180);
    const far = 210 + ((index * 61) % 150);
    const turn = (index % 2 ? 1 : -1) * (400 + index * 40);
    return { name: `_burst${index}`, out: x + Math.cos(angle) * far, up: y - 40 - Math.sin(angle) * far * 0.9, turn };
  });
  const flight = (out: number, up: number, turn: number): Moves => ({
    visible: [[0, false], [landing, true], [landing + 60, false, 'step']],
    x: [[landing, x], [landing + 14, out, 'quartOut'], [landing + 60, out + (out - x) * 0.35]],
    y: [[landing, y], [landing + 14, up, 'quartOut'], [landing + 60, 1500, 'quadIn']],
    angle: [[landing, 0], [landing + 60, turn]],
  });
  return {
    papers: all.map(({ name }, index) => picture({ name, skin: skin(`confetti_${index % 6}`), ...middle, width: 30, height: 30, noInput: true })),
    tracks: Object.fromEntries(all.map(({ name, out, up, turn }) => [name, flight(out, up, turn)])),
  };
}

/** Beams around something won, turning slowly: put `turning` among the scene's animations. */
export const beams = (x: number, y: number, size: number, alpha = 0.6): SceneNode =>
  picture({ name: '_rays', skin: skin('rays'), x, y, ...middle, width: size, height: size, alpha, noInput: true });

export const turning: Animation = { auto: true, length: 600, tracks: { _rays: { angle: [[0, 0], [600, 360]] } } };

/** A part of a page that pops up at a frame of its entrance. */
export const popAt = (frame: number, duration = 8): Moves => ({
  scaleX: [[frame, 0], [frame + duration, 1, 'backOut']],
  scaleY: [[frame, 0], [frame + duration, 1, 'backOut']],
});
