import type { MovieInfo } from './filmRecords';
import { MathU } from '../../../utils/MathU';

/* The days of a film in the cinemas, and what it earns after them. */

/** Part of the takings that follows the mood of the days. */
const MOOD = 0.65;
/** Part of the takings that comes every day alike. */
const STEADY = 0.25;
/** Part of the takings that the lucky half of the days shares. */
const LUCK = 0.1;

/** Milliseconds that a day takes on the screen, by the length of the run. */
export const dayLength = (days: number): number => (days <= 10 ? 1500 : days <= 21 ? 1200 : days <= 31 ? 1000 : days <= 51 ? 750 : 500);

/** Spreads the takings of a film over its days. */
export function dailyTakings(takings: number, days: number): number[] {
  const turn = MathU.randomRange(1, days);
  const moods = Array.from({ length: days }, (_, day) => Math.abs(Math.sin((Math.PI * (day + turn)) / days)));
  const all = moods.reduce((sum, mood) => sum + mood, 0);
  const lucky = MathU.randomRangeArr(0, days, Math.ceil(days / 2));
  const steady = Math.floor((STEADY * takings) / days);
  const list = moods.map((mood, day) =>
    Math.floor((mood / all) * Math.floor(MOOD * takings) + (lucky.includes(day) ? (LUCK * takings) / lucky.length : 0) + steady),
  );
  // The last day takes what rounding has left.
  list[days - 1] += Math.floor(takings - list.reduce((sum, day) => sum + day, 0));
  return list;
}

/** What films earn later is counted in whole minutes. */
export const MINUTE = 60;
/** What somebody gets of the rest who ends a film early. */
const EARLY = 0.5;

type Earning = Pick<MovieInfo, 'shouyi' | 'money' | 'since' | 'time'>;

/** A film with everything that it has earned until a moment, in seconds. */
export function earnedBy<Film extends Earning>(film: Film, now: number): Film {
  const minutes = Math.max(0, Math.floor((Math.min(now, film.time) - film.since) / MINUTE));
  return { ...film, money: Math.max(0, film.money) + minutes * film.shouyi, since: film.since + minutes * MINUTE };
}

/** What a film pays that ends now: everything when its time is over, and before that a part of what was still to come. */
export function paidAtEnd(film: Earning, now: number): number {
  const { money, since, time, shouyi } = earnedBy(film, now);
  return time < now ? money : money + Math.floor(Math.ceil((time - since) / MINUTE) * shouyi * EARLY);
}
