/* The directors of the town: players, and those who are made up. */

/** Somebody in the town, as everybody may know them. */
export interface Person {
  guid: string;
  /** As clients read it: the server's mark and the encoded name. */
  name: string;
  head: string;
  sex: number;
  vip: number;
  level: number;
  /** City block. */
  tier: number;
  /** Country, province and city. */
  area: string;
  playerId: string;
  /** When they came to town, in seconds. */
  since: number;
  /** Nobody plays them. */
  made: boolean;
}

/** A film that came out in the town. */
export interface TownFilm {
  /** When it came out, in seconds. */
  at: number;
  /** Its script. */
  id: number;
  name: string;
  genre: number;
  /** How it did, from 1 to 6. */
  type: number;
  score: number;
  ticket: number;
  /** Stars by number. */
  cast: number[];
}
