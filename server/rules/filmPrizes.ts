import { Template, type Row } from '../../src/game/data/Template';

/** Dollars by city block: a film pays in dollars already. */
const BLOCK_DOLLARS = 60;

/** Draws different things from what a film of a class can bring: pairs of item and count. */
export function drawThings(block: Row<'tb_jiequ'>, type: number, count: number): number[] {
  const { round = [] } = Template.getDropTempById(500 + 10 * block.type + type) ?? {};
  let choice = round.flatMap((item, place) => (place % 3 || item === BLOCK_DOLLARS ? [] : [{ item, count: round[place + 1], weight: round[place + 2] }]));
  const drawn: number[] = [];
  while (drawn.length < 2 * count && choice.length) {
    let lot = Math.random() * choice.reduce((sum, { weight }) => sum + weight, 0);
    const prize = choice.find(({ weight }) => (lot -= weight) < 0) ?? choice[0];
    choice = choice.filter(({ item }) => item !== prize.item);
    drawn.push(prize.item, prize.count);
  }
  return drawn;
}
