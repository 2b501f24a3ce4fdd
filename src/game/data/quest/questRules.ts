import type { Row } from '../Template';

/** Kind of quest that counts the best box office instead of deeds. */
export const BEST_TICKET = 19;

/** Kind of quest that asks for a city block. Its number says nothing to players, who know its name. */
const TIER = 16;

/** What is known of a player's deeds. */
interface Deeds {
  GetMaxTicket(): number;
  GetZhuXianVal(type: number): number;
}

/** How far a player has come with what a quest asks for. */
export const questProgress = ({ type }: Row<'tb_task'>, deeds: Deeds): number => (type === BEST_TICKET ? deeds.GetMaxTicket() : deeds.GetZhuXianVal(type));

/** What a quest shows of it: how much is done, and how much it asks for. */
export function questFigures(quest: Row<'tb_task'>, deeds: Deeds): [done: number, target: number] {
  const { type, target } = quest;
  const value = questProgress(quest, deeds);
  return type === TIER ? [Number(value >= target), 1] : [Math.min(value, target), target];
}
