import { dayCounters, questCounters, weekCounters, type seasonCounters } from '../../../content/tables/counters';
import type { Player } from '../../Player';
import { tell, type Hooks } from '../hooks';

/** Something that quests, the tasks of a day or of the season, or the targets of the first week count. */
export type Deed = keyof typeof questCounters | keyof typeof dayCounters | keyof typeof weekCounters | keyof typeof seasonCounters;
type Counters = Partial<Record<Deed, number>>;

/** Seconds in which the targets of the first week can be reached. */
const WEEK = 604_800;
export const isFirstWeek = ({ data, world }: Player): boolean => world.seconds - data.GetRegTime() < WEEK;

/** Counters of quests take no more. */
const MOST = 0xffff;
/** Places for what is counted in a day, and for the tasks that ask for it. */
const DAY_COUNTERS = 30;
const DAY_TASKS = 96;

/** Changes whatever counts a deed. Returns by how much that has risen. */
function change(player: Player, deed: Deed, next: (value: number) => number): number {
  const { data } = player;
  const [quest, day, week] = [questCounters, dayCounters, weekCounters].map((counters: Counters) => counters[deed]);
  let rise = 0;
  const raise = (value: number, set: (value: number) => void) => {
    rise = Math.max(rise, next(value) - value);
    set(next(value));
  };
  if (quest !== undefined) raise(data.GetZhuXianVal(quest), (value) => data.SetZhuXianVal(quest, Math.min(MOST, value)));
  if (day !== undefined) raise(data.GetDayQuestVal(day), (value) => data.SetDayQuestVal(day, value));
  if (week !== undefined && isFirstWeek(player)) raise(data.GetSevenDayVal(week), (value) => data.SetSevenDayVal(week, value));
  return rise;
}

/** A player has done something, once or several times. */
export function count(player: Player, deed: Deed, times = 1): void {
  change(player, deed, (value) => value + times);
  tell('counted', player, deed, times);
}

/** A player has got so far with something; what was reached before stays. */
export function reach(player: Player, deed: Deed, height: number): void {
  const rise = change(player, deed, (value) => Math.max(value, height));
  if (rise) tell('counted', player, deed, rise);
}

export const progressHooks: Hooks = {
  turns: [
    {
      hour: 21,
      clears: { name: 'tasks', lists: { DayQuestVal: DAY_COUNTERS, DayQuestBit: DAY_TASKS } },
      begin(player) {
        // Who plays on is there on the new day too.
        if (player.session) reach(player, 'login', 1);
      },
    },
  ],
};
