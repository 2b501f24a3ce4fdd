import type { BattleResultInfo } from './marketRecords';

// What the server writes about tours, as clients read it.

/** A star at a venue. */
interface TourStar {
  id: number;
}

/** A venue that the player holds, as its place on tour keeps it. Times are in seconds. */
export interface TourInfo {
  /** Row of the venue. */
  id: number;
  star_info: TourStar[];
  /** When it paid last. */
  award_tm: number;
  /** When it falls back to the town, and until when nobody can contest it. */
  end_tm: number;
  protect_time: number;
}

/** Who holds a venue. */
export interface TourGymInfo {
  /** Row of the venue. */
  id: number;
  guid: string;
  /** As it is stored. */
  name: string;
  head: string;
  sex?: number;
  lv?: number;
  vip: number;
  /** What their stars count for together. */
  score: number;
  star_info: TourStar[];
  /** When it paid last, when it falls back to the town, and until when nobody can contest it. */
  time: number;
  end_tm: number;
  protect_time: number;
}

/** A star who is sent to a contest, and what they count for; 0 for an empty place. */
export interface LineUpEntry {
  id: number;
  score: number;
}

/** What has become of a contest. */
export type TourAttackResult =
  /** It was fought. */
  | ({ opt_type: 0 } & BattleResultInfo)
  /** 1 it can't be attacked now, 2 the player may not contest it. */
  | { opt_type: 1 | 2 }
  /** 3 somebody else holds it by now, 4 it is protected. */
  | { opt_type: 3 | 4; t_info: TourGymInfo };
