import type { FigureAction, FigureProperty } from '../../src/engine/figureFormat';

/** What bones do at one moment; whatever is not named stays as the bone rests. */
export type Moves<Name extends string> = Partial<Record<Name, Partial<Record<FigureProperty, number>>>>;

const digits: Record<FigureProperty, number> = { turn: 1, x: 1, y: 1, wide: 3, high: 3 };

/** Samples a movement and writes it down for the game: at is asked for shares of the length from 0 to 1. What never changes takes one value, what rests none. */
export function record<Name extends string>(bones: Record<Name, { x: number; y: number }>, length: number, every: number, at: (share: number) => Moves<Name>): Pick<FigureAction, 'length' | 'moves'> {
  const steps = Math.max(2, Math.round(length / every));
  const samples = Array.from({ length: steps + 1 }, (_, i) => at(i / steps));
  const moves = (Object.keys(bones) as Name[]).flatMap((name, bone) =>
    (Object.keys(digits) as FigureProperty[]).flatMap((property): FigureAction['moves'] => {
      const { x, y } = bones[name];
      const rest = { turn: 0, x, y, wide: 1, high: 1 }[property];
      const values = samples.map((moment) => +(moment[name]?.[property] ?? rest).toFixed(digits[property]));
      if (values.some((value) => value !== values[0])) return [[bone, property, ...values]];
      return values[0] === +rest.toFixed(digits[property]) ? [] : [[bone, property, values[0]]];
    }),
  );
  return { length, moves };
}
