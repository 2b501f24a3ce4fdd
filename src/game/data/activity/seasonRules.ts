import { Template, type Row } from '../Template';

/* The word-of-mouth season, as the game shows it and the server counts it. */

/** Tasks of this type count dollars, by what the player's block earns. */
const DOLLARS = 2;

/** What is counted of a player's season. */
interface SeasonData {
  GetKouBeiCount(counter: number): number;
  GetKouBeiSubDollar(): number;
  GetKouBeiCurJieQu(): number;
}

/** What a task asks for, and how far a player has come; nothing while there is no block to measure their dollars by. */
export function seasonTask(data: SeasonData, { type, goal }: Row<'tb_kbrw'>): { goal: number; done: number } | undefined {
  if (type !== DOLLARS) return { goal, done: data.GetKouBeiCount(type - 1) };
  const block = Template.getJiequTempById(data.GetKouBeiCurJieQu());
  return block ? { goal: goal * block.money, done: data.GetKouBeiSubDollar() } : undefined;
}

/** The two rows of rewards of a season: for everybody, and for who has unlocked it. */
export const BASE = 1;
export const ADVANCED_PASS = 2;

export const seasonReward = (row: Row<'tb_kb'>, season: number, track: number): readonly number[] | undefined =>
  row[`${track === BASE ? 'base' : 'jinjie'}_award${season + 1}` as 'base_award1'];
