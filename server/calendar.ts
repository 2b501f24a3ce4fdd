import { Sync } from '../src/utils/Sync';
import type { Player } from './Player';
import type { World } from './World';

/* Days and hours are those of this machine, on which the player sits too. Nothing is counted up, so nobody has to be there for it. */

/** Seconds of a day. */
export const DAY = Sync.DAY_SECONDS;
/** 1 January 1970, with which days are numbered, was a Thursday. */
const FIRST_WEEKDAY = 4;
const { EVENING } = Sync;

/** Seconds in which everything has happened that an hour brings. */
const AFTERMATH = 5;

/** Days and hours begin with a quarter of an hour, wherever on earth. */
const QUARTER = 900;
/** What the calendar has said lately, by quarter and hour: it is asked again and again about the same moments. */
const known = new Map<number, number>();
const MOST = 1000;

/** Number of the day on which it was last so late. */
function dayNumber(seconds: number, hour = 0): number {
  const key = 24 * Math.floor(seconds / QUARTER) + hour;
  let day = known.get(key);
  if (day === undefined) {
    const time = new Date(seconds * 1000);
    day = Date.UTC(time.getFullYear(), time.getMonth(), time.getDate()) / (1000 * DAY) - (time.getHours() < hour ? 1 : 0);
    if (known.size === MOST) known.clear();
    known.set(key, day);
  }
  return day;
}

/** When it was so late on a day, in seconds. */
const timeOf = (day: number, hour = 0): number => new Date(1970, 0, 1 + day, hour).getTime() / 1000;

/** The last midnight before a time, in seconds. */
export const midnight = (seconds: number): number => timeOf(dayNumber(seconds));

/**
 * Seconds since a time; less than 0 if it is still to come. What lies further ahead than it can was written while the clock was wrong,
 * and counts as now.
 */
export const since = ({ seconds }: World, at: number, ahead = 0): number => (at - seconds > ahead ? 0 : seconds - at);

/** When a player was in the game last: every hour that strikes for them is noted, at all others an hour may be missing. */
export const lastSeen = ({ data }: Player): number =>
  Math.max(data.GetLastLoginTime(), ...Array.from({ length: 24 }, (_, hour) => data.GetPlayerResetTime(hour)));

/** As if a player had been there when an hour struck last, or when it did until a time. */
export function heed({ data, world: { seconds } }: Player, hour: number, until = seconds): void {
  data.SetPlayerResetTime(hour, Math.min(seconds, lastStrike({ hour }, Math.min(seconds, until)).at + AFTERMATH));
}

/** What the clock of this machine shows at a time, in seconds since it would have shown the first midnight of 1970. */
const shownAt = (seconds: number): number => seconds - 60 * new Date(seconds * 1000).getTimezoneOffset();

/**
 * In another time zone the server has opened at the same hour of the same day, or every day, week and month would get another number. So have the
 * hours struck that players have heeded, and their sign-in has begun; hours that are still to come there strike again.
 */
function keepZone(world: World): void {
  const { config, seconds } = world;
  const opened = world.note('opened', { shown: 0 });
  opened.shown ||= shownAt(config.GetOpenTime());
  const moved = shownAt(config.GetOpenTime()) - opened.shown;
  if (!moved) return;
  config.SetOpenTime(Math.min(seconds, config.GetOpenTime() - moved));
  opened.shown = shownAt(config.GetOpenTime());
  for (const player of world.everybody()) {
    const { data } = player;
    // The nearest hour or midnight: summer time may have begun since the opening.
    const late = DAY / 2 - moved;
    for (let hour = 0; hour < 24; hour++) if (data.GetPlayerResetTime(hour)) heed(player, hour, data.GetPlayerResetTime(hour) + late);
    if (data.GetSignInBeginTm()) data.SetSignInBeginTm(midnight(data.GetSignInBeginTm() + late));
  }
}

/**
 * Notes when the server opens. Once somebody has played it stays so: a clock that says that was still to come is wrong, and the world goes on from
 * when somebody was there last, at the hour that the clock says.
 */
export function keepOpening(world: World): void {
  // It may have been said in another time zone.
  known.clear();
  const { clock, config, seconds } = world;
  if (config.GetOpenTime() && config.GetOpenTime() <= seconds) return keepZone(world);
  const seen = world.everybody().reduce((last, player) => Math.max(last, lastSeen(player)), 0);
  if (seen) clock.time += 1000 * DAY * Math.ceil((seen - seconds) / DAY);
  else {
    config.SetOpenTime(seconds);
    world.note('opened', { shown: 0 }).shown = shownAt(seconds);
  }
}

/** When the server opened. */
const opening = (world: World): number => Math.min(world.config.GetOpenTime(), world.seconds);

/** Midnights since the server opened. */
export const dayOf = (world: World, at = world.seconds): number => dayNumber(at) - dayNumber(opening(world));

/** Days of the game since the server opened: they turn at nine in the evening. */
export const gameDay = (world: World, at = world.seconds): number => dayNumber(at, EVENING) - dayNumber(opening(world), EVENING);

/** The one that has begun for a player. The clock may say that it is still to come, if it was some minutes ahead in the evening. */
export const ownDay = ({ data, world }: Player): number => gameDay(world, data.GetPlayerResetTime(EVENING));

/** When a day of the game begins, in seconds. */
export const beginOfDay = (world: World, day: number): number => timeOf(dayNumber(opening(world), EVENING) + day, EVENING);

/** When a week begins that is counted from the opening on. */
export const beginOfWeek = (world: World, week: number): number => timeOf(dayNumber(opening(world)) + 7 * week);

/** Months are numbered from the year 0 on. */
const monthNumber = (seconds: number): number => {
  const time = new Date(seconds * 1000);
  return 12 * time.getFullYear() + time.getMonth();
};
const beginOfMonth = (month: number): number => new Date(Math.floor(month / 12), month % 12).getTime() / 1000;

/** Months since that of the opening, in which it is 0. */
export const monthOf = (world: World): number => monthNumber(world.seconds) - monthNumber(opening(world));

/** When a month begins that is counted like this, in seconds; the next one begins when it ends. */
export const startOfMonth = (world: World, month: number): number => beginOfMonth(monthNumber(opening(world)) + month);

/** Something that comes every so many days and stays for some, from a day of the server on, or from a weekday (0 is Sunday) on. */
export interface Recurring {
  every: number;
  from: number | { weekday: number };
  days: number;
}

/**
 * Which time it is for something that recurs, counted from 0: the present one, in a pause the last, and before the first that one. What goes by
 * weekdays runs from the opening on, so its first round may be a short one.
 */
export function turnOf(world: World, { every, from, days }: Recurring, at = world.seconds): { round: number; begin: number; end: number; runs: boolean } {
  const open = dayNumber(opening(world));
  const first = typeof from === 'number' ? open + from : open - ((open + FIRST_WEEKDAY - from.weekday) % 7);
  const day = dayNumber(at);
  const round = Math.max(0, Math.floor((day - first) / every));
  const begin = first + round * every;
  return { round, begin: timeOf(begin), end: timeOf(begin + days), runs: day >= begin && day < begin + days };
}

/** When the clock last struck an hour, or that hour of a weekday, some seconds late; and how often it had until then. */
export function lastStrike({ hour, weekday, late = 0 }: { hour: number; weekday?: number; late?: number }, seconds: number): { at: number; count: number } {
  const [first, every] = weekday === undefined ? [0, 1] : [weekday - FIRST_WEEKDAY, 7];
  const count = Math.floor((dayNumber(seconds - late, hour) - first) / every);
  return { at: timeOf(first + count * every, hour) + late, count };
}
