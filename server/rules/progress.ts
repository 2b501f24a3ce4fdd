import { dayCounters, questCounters, weekCounters } from '../../content/tables/counters';
import type { Player } from '../Player';

/** Something that quests, the tasks of a day or the targets of the first week count. */
export type Deed = keyof typeof questCounters | keyof typeof dayCounters | keyof typeof weekCounters;
type Counters = Partial<Record<Deed, number>>;

/** Counters of quests take no more. */
const MOST = 0xffff;

/** Changes whatever counts a deed. */
function change({ data }: Player, deed: Deed, next: (value: number) => number): void {
  const [quest, day, week] = [questCounters, dayCounters, weekCounters].map((counters: Counters) => counters[deed]);
  if (quest !== undefined) data.SetZhuXianVal(quest, Math.min(MOST, next(data.GetZhuXianVal(quest))));
  if (day !== undefined) data.SetDayQuestVal(day, next(data.GetDayQuestVal(day)));
  if (week !== undefined) data.SetSevenDayVal(week, next(data.GetSevenDayVal(week)));
}

/** A player has done something, once or several times. */
export const count = (player: Player, deed: Deed, times = 1): void => change(player, deed, (value) => value + times);

/** A player has got so far with something; what was reached before stays. */
export const reach = (player: Player, deed: Deed, height: number): void => change(player, deed, (value) => Math.max(value, height));
