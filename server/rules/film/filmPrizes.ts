import type { Row } from '../../../src/game/data/Template';
import { drawSome, dropsOf } from '../drops';

/** Dollars by city block: a film pays in dollars already. */
const BLOCK_DOLLARS = 60;

/** Draws different things from what a film of a class can bring: pairs of item and count. */
export function drawThings(block: Row<'tb_jiequ'>, type: number, count: number): number[] {
  const things = dropsOf(500 + 10 * block.type + type).filter(({ item }) => item !== BLOCK_DOLLARS);
  return drawSome(things, count).flatMap((thing) => [thing.item, thing.count]);
}
