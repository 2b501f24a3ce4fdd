/* The ranking week: five lists, as the server sends them and the game shows them. */

import type { PlayerDataField } from '../../object/PlayerDataField';
import type { ScenarioField } from '../../object/ScenarioField';
import type { StarField } from '../../object/StarField';
import { GOLD_LEVEL } from '../film/filmRules';
import { pairsOf } from '../pairs';
import { readRecord } from '../readRecord';
import { Template } from '../Template';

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
  /** How many of the scripts are gold. */
  gold?: number;
  num?: number;
}

export interface SeasonRanking {
  /** The player's own place, 0 for none. */
  my_rank: number;
  rank: SeasonRankRow[];
}

/** Where what a player owns is written. */
interface Collection {
  data: PlayerDataField;
  scenario: ScenarioField;
  star: StarField;
}

/** What a row is ranked by. */
export const valueOf = ({ ticket, attr, juben, num }: Pick<SeasonRankRow, 'ticket' | 'attr' | 'juben' | 'num'>): number => ticket ?? attr ?? juben ?? num ?? 0;

/** More than there are scripts. */
const SCRIPTS = 1000;
/** The same, and of those with as many scripts who has more that are gold. */
export const orderOf = (row: Parameters<typeof valueOf>[0] & Pick<SeasonRankRow, 'gold'>): number => valueOf(row) + (row.gold ?? 0) / SCRIPTS;

/** A player's best film of a season. */
export interface SeasonFilm {
  season: number;
  movieName: string;
  movieId: number;
  ticket: number;
}

/** What a player has in a list; nothing before their first film of the season. */
export function valuesOf(category: number, season: number, { data, scenario, star }: Collection): Omit<SeasonRankRow, 'guid' | 'head' | 'name'> | undefined {
  if (category === TYPE_FILM) {
    const film = readRecord<SeasonFilm>(data.GetCbMaxTicketInfo());
    return film?.season === season ? { juben_id: film.movieId, juben_name: film.movieName, ticket: film.ticket } : undefined;
  }
  if (category === TYPE_START) {
    const best = readRecord<{ name: string; attr: number[] }>(data.GetMaxStrongStar());
    return best && { star_name: best.name, attr: Math.floor(pairsOf(best.attr).reduce((sum, [, value]) => sum + value, 0)) };
  }
  if (category === TYPE_DIRECTOR) return { attr: [0, 1, 2, 3, 4].reduce((sum, type) => sum + data.GetDirectorAttr(type), 0) };
  if (category === TYPE_JUBEN) {
    const owned = Template.data.tb_juben.filter(({ id }) => scenario.GetScenarioId(id - 1));
    return { juben: owned.length, gold: owned.filter(({ id }) => scenario.GetScenarioLv(id - 1) >= GOLD_LEVEL).length };
  }
  return { num: Template.data.tb_star.filter(({ id }) => star.GetStarId(id - 1)).length };
}

/** A player's places when a season ended, by list. */
export interface SeasonPlaces {
  season: number | string;
  rank?: number[];
}
