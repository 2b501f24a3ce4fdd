import { readRecord } from '../readRecord';

/* What the server keeps of films, as JSON in the texts of the player's object. */

/** A script on offer, and later the chosen one, with the title of the film. */
export interface FilmScenarioInfo {
  id: number;
  name: string;
  /** The challenge for which it was chosen; and what that asked the film to take, if its event has ended since. */
  challenge?: number;
  ticket?: number;
}

/** A star whom a friend lends. */
export interface FilmHelpInfo {
  id: number;
  name: string;
  /** The friend's guid and name. */
  guid: string;
  own_name: string;
  /** Two pairs of attribute and value. */
  attr: number[];
}

/** What became of the shooting. Lists of five are by attribute. */
export interface FilmResultInfo {
  /** It has reached the targets of its script: people look forward to the next one. */
  reached?: boolean;
  /** The player has told others about it, or watched something for it. */
  advertised?: boolean;
  director_attr: number[];
  help_attr: number[];
  extra_star_attr: number[];
  /** One list of five for each role. */
  star_attr: number[][];
  /** Bursts of each role, and of the whole crew. */
  small_break_info: number[];
  big_break_info: number[];
  super_break: number;
  /** Above 0: one of them comes from the director. */
  skill_super_break: number;
  total_attr: number[];
  /** 0 to 10. */
  score: number;
  /** Box-office class, 1 to 6. */
  type: number;
  /** Takings of the first day; those that are spread over the days; all of them. */
  first_box_office: number;
  box_office: number;
  total_box_office: number;
  all_day: number;
  /** Pairs of item and count. */
  award: number[];
}

/** Points that were won by tapping: five pairs of attribute and gain. */
export type FilmManualInfo = number[];

/** What the end of the shooting brought, in the genre of the film. */
export interface FilmTargetResult {
  /** The film has reached the targets of its script. */
  success: boolean;
  old_lv: number;
  new_lv: number;
  old_exp: number;
  new_exp: number;
  add_exp: number;
  award?: number[];
}

/** A film in the cinemas. */
export interface MovieInfo {
  id: number;
  name: string;
  type: number;
  /** Dollars a minute. */
  shouyi: number;
  /** Dollars that were earned and not yet collected. */
  money: number;
  /** Until when they are counted, and when its run ends, in seconds. */
  since: number;
  time: number;
  /** Level of promotion, and tickets put into it. */
  lv: number;
  exp: number;
  /** What it brings at the end: pairs of item and count. */
  item: number[];
}

/** What a script remembers of its film. */
export interface ScriptFilmInfo {
  name: string;
  star: number[];
  ticket: number;
  score: number;
  play_type: number;
  /** Awards won, by number less 1. */
  prize: number[];
}

/** A list for five attributes that holds nothing. */
export const noGains = (): number[] => [0, 0, 0, 0, 0];

/** Gains by attribute as they travel, and back. */
export const writeGains = (gains: readonly number[]): FilmManualInfo => gains.flatMap((gain, type) => [type, gain]);
export const readGains = (text: string | undefined): number[] => readRecord<FilmManualInfo>(text)?.filter((_, place) => place % 2) ?? noGains();
