/*
 * Collects from older notes and the player's season log when things were paid, as one map from a
 * name to a list of times. Days and weeks are turned into times on the way, and a kind without a
 * note stays undefined.
 */
import type { TrumpCardSeasonLog } from '../../src/game/data/market/marketRecords';
import { readRecord } from '../../src/game/data/readRecord';
import { Template } from '../../src/game/data/Template';
import { Sync } from '../../src/utils/Sync';
import { beginOfWeek, DAY, gameDay } from '../calendar';
import type { Player } from '../Player';

/** When something came that was paid to a player, by what it was. */
export interface Paid {
  [what: string]: number[] | undefined;
}

/** Seasons of which the duels keep a line. */
const SEASONS = 10;

/** What saved games of earlier versions have noted elsewhere. */
export function paidBefore({ world, id, data }: Player): Paid {
  const noted = <T extends object>(name: string): Partial<T> => world.peek<T>(`${name} ${id}`) ?? {};
  // The player's own note comes first; the shared one, keyed by player, is read just when that
  // gives nothing.
  const early = (world.peek<{ early?: number[] }>(`duels ${id}`) ?? world.peek<{ [id: string]: { early?: number[] } }>('duels')?.[id])?.early ?? [];
  const ended = Array.from({ length: SEASONS }, (_, place) => readRecord<TrumpCardSeasonLog>(data.GetTrumpCardSeasonLog(place))?.season_start ?? 0);
  const paid: Paid = {
    arcade: noted<{ days: number[] }>('arcade paid').days?.map((day) => DAY * day),
    'ranking week': noted<{ weeks: number[] }>('ranking paid').weeks?.map((week) => beginOfWeek(world, week)),
    'stock rankings': noted<{ fridays: number[] }>('shares').fridays,
    'duel season': [...early, ...ended.filter(Boolean)],
  };
  for (const at of noted<{ seen: number[] }>('awarded').seen ?? []) {
    // The note holds bare times, so the award is the first whose prize time on that day is exactly
    // this one. A time that fits none is dropped.
    const award = Template.data.tb_prize.find(({ prize_time }) => Sync.getDaySomeTimeString(prize_time, at) === at);
    if (award) (paid[`award ${award.id}`] ??= []).push(DAY * gameDay(world, at));
  }
  return paid;
}
