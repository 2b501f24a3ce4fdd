import { Template } from '../../src/game/data/Template';

/** So much of an item, and how easily it is drawn. */
export interface Lot {
  item: number;
  count: number;
  weight: number;
}

/** Reads triples of item, count and weight. */
export const lotsOf = (triples: readonly number[]): Lot[] =>
  Array.from({ length: triples.length / 3 }, (_, place) => ({ item: triples[3 * place], count: triples[3 * place + 1], weight: triples[3 * place + 2] }));

/** What can be drawn from a row of the table of drops. */
export const dropsOf = (row: number): Lot[] => lotsOf(Template.getDropTempById(row)?.round ?? []);

/** One of several things, by their weights. */
export function draw<T extends { weight: number }>(lots: readonly T[]): T {
  let place = Math.random() * lots.reduce((sum, { weight }) => sum + weight, 0);
  return lots.find(({ weight }) => (place -= weight) < 0) ?? lots[lots.length - 1];
}

/** Several of them, none twice; fewer if there are no more. */
export function drawSome<T extends { weight: number }>(lots: readonly T[], count: number): T[] {
  const left = [...lots];
  return Array.from({ length: Math.min(count, lots.length) }, () => left.splice(left.indexOf(draw(left)), 1)[0]);
}

/** A count that a bonus has raised: its fraction is the chance of one more. */
export const countFor = (value: number): number => Math.floor(value + Math.random());
