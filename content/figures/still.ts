/*
 * Flattens a figure into plain SVG for one instant. It reads the value of each moving bone and the
 * picture that each slot shows, chains the joints from carrier to carried, and draws the slots in
 * their order from back to front.
 */
import type { FigureAction } from '../../src/engine/figureFormat';
import type { Person } from '../people';
import { personFigure } from './people';

type Matrix = [a: number, b: number, c: number, d: number, x: number, y: number];
/**
 * Applies the second matrix first, then the first, so a carried bone follows its carrier.
 */
const onto = ([a, b, c, d, x, y]: Matrix, [e, f, g, h, i, j]: Matrix): Matrix => [a * e + c * f, b * e + d * f, a * g + c * h, b * g + d * h, a * i + c * j + x, b * i + d * j + y];

/** The value at a share of an action. */
function valueAt(values: number[], share: number): number {
  const at = share * (values.length - 1);
  // Stops one short of the end, so share 1 still has a pair to blend: 0, 10, 30 at 0.75 gives 20,
  // at 1 gives 30.
  const i = Math.min(Math.floor(at), Math.max(0, values.length - 2));
  return values[i] + ((values[i + 1] ?? values[i]) - values[i]) * (at - i);
}

/** Somebody in full length at one moment of an action, for pictures: the ground between the feet is at 0,0, a grown person is about 470 high. */
export function still(person: Person, action = 'stand', share = 0): string {
  const { file, pictures } = personFigure(`still_${person.id}`, person);
  const { length, moves, changes }: FigureAction = file.actions[action];
  const state = file.bones.map(({ x, y }) => ({ turn: 0, x, y, wide: 1, high: 1 }));
  for (const [bone, property, ...values] of moves) state[bone][property] = valueAt(values, share);
  const shown = file.slots.map(({ first }) => first);
  // The latest change that is due wins; before the first one the slot keeps its initial picture.
  for (const [slot, ...steps] of changes) shown[slot] = steps.findLast(([time]) => time <= share * length)?.[1] ?? shown[slot];
  const joints: Matrix[] = [];
  file.bones.forEach(({ on, mirrored }, i) => {
    const { turn, x, y } = state[i], angle = (turn * Math.PI) / 180, way = mirrored ? -1 : 1;
    const own: Matrix = [way * Math.cos(angle), Math.sin(angle), -way * Math.sin(angle), Math.cos(angle), x, y];
    // The carrier's joint must be finished already, so bones have to be listed after what carries
    // them.
    joints.push(on === undefined ? own : onto(joints[on], own));
  });
  return file.slots
    .map(({ bone, joint: [x, y], pictures: skins }, i) => {
      if (shown[i] < 0) return '';
      const { size, svg } = pictures[skins[shown[i]]];
      const { wide, high } = state[bone];
      // Stretching applies to the picture alone and is not handed on to carried bones.
      return `<g transform="matrix(${joints[bone].map((value) => +value.toFixed(4)).join(' ')}) scale(${wide} ${high}) translate(${-x * size[0]} ${-y * size[1]})">${svg}</g>`;
    })
    .join('');
}
