import type { FigureAction, FigureBone, FigureFile } from '../../src/engine/figureFormat';
import type { Recipes } from '../pictures/recipe';

/** A figure as the game gets it: how it moves, and the pictures that it is made of. */
export interface Figure {
  file: FigureFile;
  pictures: Recipes;
}

/** A part of a figure that has no body of the wardrobe: its joint is at 0,0 of its drawings. */
export interface RigPart {
  /** The part that carries it; nothing for one on the ground. */
  on?: string;
  x: number;
  y: number;
  mirrored?: true;
  /** Room around the joint: x, y, width, height. */
  room: [number, number, number, number];
  /** What it can show; a part that is drawn already is named by its picture. */
  drawings: string[];
  /** Index of what it shows at first; -1 for nothing. */
  first?: number;
}

/** Puts a figure together. Every part is a bone that carries its drawing; order names them from back to front. */
export function rig(name: string, parts: Record<string, RigPart>, order: string[], actions: Record<string, FigureAction>): Figure {
  const names = Object.keys(parts);
  const pictures: Recipes = {};
  /** Equal drawings are one picture. */
  const known = new Map<string, string>();
  const slots = order.map((part): FigureFile['slots'][number] => {
    const { room: [x, y, width, height], drawings, first = 0 } = parts[part];
    const skins = drawings.map((svg, i) => {
      const picture = known.get(svg) ?? `figure/${name}/${part}${i ? `_${i}` : ''}.png`;
      known.set(svg, picture);
      pictures[picture] ??= { size: [width, height], svg: `<g transform="translate(${-x} ${-y})">${svg}</g>` };
      return picture;
    });
    return { name: part, bone: names.indexOf(part), pictures: skins, first, joint: [-x / width, -y / height] };
  });
  const bones = names.map((part): FigureBone => ({ x: parts[part].x, y: parts[part].y, ...(parts[part].mirrored && { mirrored: true }), ...(parts[part].on && { on: names.indexOf(parts[part].on) }) }));
  return { pictures, file: { bones, slots, actions } };
}

/** One figure that holds the parts of two, the second in front; both do the actions that each of them has. */
export function together(back: Figure, front: Figure): Figure {
  const [bones, slots] = [back.file.bones.length, back.file.slots.length];
  const actions = Object.entries(back.file.actions).filter(([name]) => front.file.actions[name]).map(([name, action]): [string, FigureAction] => {
    const { moves, changes } = front.file.actions[name];
    return [
      name,
      {
        length: action.length,
        moves: [...action.moves, ...moves.map(([bone, ...rest]): FigureAction['moves'][number] => [bone + bones, ...rest])],
        changes: [...action.changes, ...changes.map(([slot, ...steps]): FigureAction['changes'][number] => [slot + slots, ...steps])],
      },
    ];
  });
  return {
    pictures: { ...back.pictures, ...front.pictures },
    file: {
      bones: [...back.file.bones, ...front.file.bones.map((bone) => ({ ...bone, ...(bone.on !== undefined && { on: bone.on + bones }) }))],
      slots: [...back.file.slots, ...front.file.slots.map((slot) => ({ ...slot, bone: slot.bone + bones }))],
      actions: Object.fromEntries(actions),
    },
  };
}
