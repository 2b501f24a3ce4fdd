import type { Row } from '../Template';

/** Kinds of main quests, by what they count. */
// prettier-ignore
export const questKinds = {
  TRAINING: 0, ADVANCEMENT: 1, EXPERIENCE: 4, READING: 5, SEARCHES: 6, DRAWS: 7, OFFICE: 8, ARTISTS: 9, DIRECTORS: 10, MARKET: 11, PUBLICITY: 12,
  WAVES: 13, GIGS: 14, LIKABILITY: 15, TIER: 16, STARS: 17, COLLECTED: 18, SPINS: 20, DAILY_TASKS: 21, CONTESTS: 22, LETTERS: 23, INVESTMENTS: 24,
  PROMOTIONS: 25, PRODUCTION: 26, TOP_LEVEL: 27, SCRIPTS: 28,
} as const;

/** No quest: a full roster, in which whoever wants another star has to make room. */
export const ROOM = -1;

/** Kind of quest that counts the best box office instead of deeds. */
export const BEST_TICKET = 19;

/** What is known of a player's deeds. */
interface Deeds {
  GetMaxTicket(): number;
  GetZhuXianVal(type: number): number;
}

/** How far a player has come with what a quest asks for. */
export const questProgress = ({ type }: Pick<Row<'tb_task'>, 'type'>, deeds: Deeds): number =>
  type === BEST_TICKET ? deeds.GetMaxTicket() : deeds.GetZhuXianVal(type);

/** What a quest shows of it: how much is done, and how much it asks for. The number of a city block says nothing to players, who know its name. */
export function questFigures(quest: Row<'tb_task'>, deeds: Deeds): [done: number, target: number] {
  const { type, target } = quest;
  const value = questProgress(quest, deeds);
  return type === questKinds.TIER ? [Number(value >= target), 1] : [Math.min(value, target), target];
}
