import type { Player } from '../../Player';
import { count } from '../quest/progress';

const MOST = 0xffff;
/** What is left of it for the next film. */
const KEPT = 0.75;

/** People look forward to the player's next film. Whatever makes them do so comes here. */
export function raiseExpectation(player: Player, by: number): void {
  const { data } = player;
  data.SetCurExpectation(Math.min(MOST, data.GetCurExpectation() + by));
  if (by > 0) count(player, 'expectation', by);
}

/** The film is out: some of them come back for the next one. */
export const keepExpectation = ({ data }: Player): void => data.SetCurExpectation(Math.floor(KEPT * data.GetCurExpectation()));
