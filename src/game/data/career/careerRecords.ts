/* What the server tells of rankings, awards, the festival and the target of the day, as JSON. */

/** What a player has reached in one ranking of the day, and what it earned. */
export interface TodayRankInfo {
  /** Pairs of item and count; empty when it earned nothing. */
  award: number[];
  /** 1 when the award was taken. */
  state: 0 | 1;
  rank?: number;
  /** Box office, and the film that made it. */
  ticket?: number;
  name?: string;
  /** Films, hits or targets. */
  count?: number;
}

/** A row of a ranking of the day: a film, or all that a director took. */
export interface RankRow {
  ticket: number;
  player_info: {
    guid: string;
    name: string;
    lv: number;
    head: string;
    /** The server that holds the player, where it is another one. */
    host?: string;
    port?: number;
    /** The script was raised to gold. */
    isJinBen?: boolean;
    juben_info?: { id: number; name: string; juben_like: number };
    star_info?: number[];
    /** Awards that the film has won today. */
    reward?: { id: number; rate: number }[];
  };
}

export interface RankInfoData {
  data: RankRow[];
  /** 0 when the player is not in it. */
  my_rank: number;
}

/** Somebody who may win an award, or has. */
export interface PrizeNominee {
  guid: string;
  name: string;
  head: string;
  lv: number;
  vip: number;
  /** The film, or for a director the best one. */
  juben_id: number;
  juben_name: string;
  ticket: number;
  /** 1 for the winner. */
  win?: 1;
  /** Whoever played the lead, and the skin of their car. */
  star_id?: number;
  star_name?: string;
  star_lv?: number;
  mount_use_skin?: number;
}

/** Today's target: a rival's film. */
export interface TodayTargetInfo {
  guid: string;
  name: string;
  head: string;
  juben_id: number;
  /** Box office to beat. */
  ticket: number;
  /** 0 not accepted, 1 accepted, 2 won. */
  state: 0 | 1 | 2;
}

/** One of five in the film festival. */
export interface FestRivalEntry {
  guid: string;
  name: string;
  head: string;
  lv: number;
  vip: number;
  jiequ: number;
  /** What their festival films have taken. */
  ticket: number;
  /** The player's own entry: the scripts of the day. */
  juben?: number[];
  /** Place in the group; the game adds it. */
  rank?: number;
}

/** A film of the festival. */
export interface FestFilmRecord {
  juben_info: { id: number; name: string; juben_like: number };
  /** How it did, from 1 to 6. */
  type: number;
  star_info: number[];
  ticket: number;
}
