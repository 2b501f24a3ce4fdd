import { contract } from '../item';
import { Template } from '../Template';

/* The chart of an event: directors support stars by buying diamonds for their sake. */

/** Somebody who supports a star, with so many diamonds. */
export interface Supporter {
  guid: string;
  val: number;
  name: string;
  /** Address of a picture, encoded if it lies elsewhere. */
  head: string;
}

/** A star of the chart, with all who support them, the greatest first. */
export interface ChartStar {
  id: number;
  fans: number;
  top?: Pick<Supporter, 'name' | 'head'>;
  all_top: Supporter[];
}

/** Places that bring something. */
const PLACES = 50;
/** The list of rewards for a star, by grade. */
const LISTS: { [grade: number]: 'award1' | 'award2' | undefined } = { 5: 'award1', 6: 'award2' };

/** What a place among a star's supporters brings, by the event's set of rewards; nothing beyond the last place. */
export function chartReward(star: number, place: number, set: number): number[] {
  const list = LISTS[Template.getStarTempById(star)?.stars ?? 0];
  const row = place >= 1 && place <= PLACES && list ? Template.getHd_mxdbTempById(place + PLACES * (set - 1)) : null;
  return row ? [...(row[list!] ?? []), contract(star), row.award3] : [];
}
