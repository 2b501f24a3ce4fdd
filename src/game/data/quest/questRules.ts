import type { Row } from '../Template';

/** Kind of quest that counts the best box office instead of deeds. */
export const BEST_TICKET = 19;

/** What is known of a player's deeds. */
interface Deeds {
  GetMaxTicket(): number;
  GetZhuXianVal(type: number): number;
}

/** How far a player has come with what a quest asks for. */
export const questProgress = ({ type }: Row<'tb_task'>, deeds: Deeds): number => (type === BEST_TICKET ? deeds.GetMaxTicket() : deeds.GetZhuXianVal(type));
