/* The ranking week: five lists, as the server sends them and the game shows them. */

/** Best film, director, strongest star, scripts, stars. */
export const CATEGORIES = 5;
export const [TYPE_FILM, TYPE_DIRECTOR, TYPE_START, TYPE_JUBEN, TYPE_START_NUM] = [0, 1, 2, 3, 4];
/** Other rankings come before them in requests. */
export const DIFF_TYPE_NUM_SEVER = 3;

/** Somebody in a list, with what the list goes by. */
export interface SeasonRankRow {
  guid: string;
  head: string;
  name: string;
  juben_id?: number;
  juben_name?: string;
  ticket?: number;
  jinben?: boolean;
  star_name?: string;
  attr?: number;
  juben?: number;
  num?: number;
}

export interface SeasonRanking {
  /** The player's own place, 0 for none. */
  my_rank: number;
  rank: SeasonRankRow[];
}

/** What a row is ranked by. */
export const valueOf = ({ ticket, attr, juben, num }: SeasonRankRow): number => ticket ?? attr ?? juben ?? num ?? 0;

/** A player's best film of a season. */
export interface SeasonFilm {
  season: number;
  movieName: string;
  movieId: number;
  ticket: number;
}

/** A player's places when a season ended, by list. */
export interface SeasonPlaces {
  season: number | string;
  rank?: number[];
}
