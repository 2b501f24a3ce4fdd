import type { Player } from '../Player';

const MOST = 0xffff;
/** What is left of it for the next film. */
const KEPT = 0.75;

/** People look forward to the player's next film. Whatever makes them do so comes here. */
export function raiseExpectation({ data }: Player, by: number): void {
  data.SetCurExpectation(Math.min(MOST, data.GetCurExpectation() + by));
}

/** The film is out: some of them come back for the next one. */
export const keepExpectation = ({ data }: Player): void => data.SetCurExpectation(Math.floor(KEPT * data.GetCurExpectation()));
