import { lot } from '../../../utils/lot';
import { Sync } from '../../../utils/Sync';
import { Template } from '../Template';

/* What the game shows of the career, and the server applies. */

/** The next moment at which a day is settled, in seconds. */
export const nextEvening = (now: number): number => Sync.nextTime(Sync.EVENING, now);
/** Whether the day that began last is the game's own, and not that of events. */
export const isEvening = (now: number): boolean => Sync.getHours(1000 * now) >= Sync.EVENING;

// ---- Rankings of the day ----------------------------------------------------------------------------------------------------

/** Best film, all takings, films, hits, targets. */
export const RANKINGS = 5;
export const TARGETS = 5;
/** What each ranking asks for, from the first step on: the last place that pays it, or the least count. */
const STEPS: readonly (readonly number[])[] = [
  [1, 2, 3, 5, 10, 20, 30, 50],
  [1, 2, 3, 5, 10, 20, 30, 50],
  [3, 5, 8, 11, 13],
  [1, 2, 3, 4, 5, 6],
  [0.5, 1, 1.5, 2.5, 3.5],
];
/** The first two go by place, where less is more. */
const BY_PLACE = 2;

/** The step that a value reaches in a ranking: a place, a count, or for targets their part of five. 0 for none. */
const rankStep = (ranking: number, value: number): number =>
  ranking < BY_PLACE ? 1 + STEPS[ranking].findIndex((last) => value > 0 && value <= last) : STEPS[ranking].filter((least) => value >= least).length;

/** What a value brings in a ranking: pairs of item and count; nothing when it reaches no step. */
export function rankAward(block: number, ranking: number, value: number): readonly number[] | undefined {
  const row = Template.data.tb_rank_award.find(({ gear, type }) => gear === block && type === ranking + 1);
  const step = rankStep(ranking, value);
  return step && row ? row[`award_${step}` as 'award_1'] : undefined;
}

// ---- Sponsors ---------------------------------------------------------------------------------------------------------------

/** Dollars that the cinemas of a block give a player on a day. */
export function sponsorOf(guid: string, now: number, block: number): number {
  const [least, most] = Template.getJiequTempById(block)!.sponsor;
  return least + Math.floor(lot('sponsor', guid, nextEvening(now)) * (most - least + 1));
}

// ---- Film festival ----------------------------------------------------------------------------------------------------------

/** Levels from which on the prizes of the festival are larger. */
const LARGER = 200;
const LARGEST = 300;

/** The levels that meet in the festival, for somebody of one of them: the first, and the end. */
export const festivalLevels = (level: number): readonly number[] | undefined =>
  Template.data.tb_dyj_level.find(({ level_interval: [first, end] }) => level >= first && level < end)?.level_interval;

/** What a place in the festival brings at a level: pairs of item and count. */
export const festivalAward = (place: number, level: number): readonly number[] | undefined =>
  Template.getRanking_awardTempById(place)?.[level < LARGER ? 'award1' : level < LARGEST ? 'award2' : 'award3'];
