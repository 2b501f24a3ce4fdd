import { Template } from '../../../src/game/data/Template';
import { gameDay } from '../../calendar';
import { filmsOf, near, personFrom, type Person, type TownFilm } from '../../people';
import type { Player } from '../../Player';
import type { World } from '../../World';

/*
 * The people with whom rankings, awards, festival and targets measure a player: those of one block, from evening to evening. A group beyond
 * the last block has the same people as that one; they take more with each step, so there is a rival at the top, too.
 */

const RIVALS = 19;
const TOP = 30;
const STEEPER = 1.38;
/** As many as a byte holds. */
const LAST = 200;
/** So many films of the others should be better than a player's best. */
const BETTER = 5;
/** Days for which groups are remembered. */
const MEMORY = 7;

/** Somebody of a group, with their films of a day. */
export interface Rival {
  person: Person;
  films: readonly TownFilm[];
}

/** In which group a player was on the days before this one. */
interface Groups {
  [day: number]: number;
}
const groupsOf = ({ world, id }: Player): Groups => world.note<Groups>(`groups ${id}`, {});

/** A player's group on a day of the game. */
export const groupOf = (player: Player, day = gameDay(player.world)): number => groupsOf(player)[day] ?? player.data.GetPzGroup();

const steepness = (group: number): number => STEEPER ** Math.max(0, group - TOP);

/** What a film of a class usually takes in a group. */
export const usualTicket = (group: number, type: number): number => Template.getJiequTempById(Math.min(TOP, group))!.market_ticket[type] * steepness(group);

/** The films that somebody of a group has shown on a day. */
function filmsIn(world: World, group: number, person: Person, day: number): TownFilm[] {
  const more = person.made ? steepness(group) : 1;
  return filmsOf(world, person, day).map((film) => ({ ...film, ticket: Math.floor(film.ticket * more) }));
}

/** So many of a group who are made up. Every turn has others. */
export const madeRivals = (world: World, group: number, day = gameDay(world), { count = RIVALS, turn = 0 } = {}): Rival[] =>
  near(world, Math.min(TOP, group), count, { day, turn }).map((person) => ({ person, films: filmsIn(world, group, person, day) }));

/** Everybody of a group, players too. */
export function rivalsIn(world: World, group: number, day = gameDay(world)): Rival[] {
  const players = world.everybody().filter((player) => groupOf(player, day) === group);
  return [
    ...madeRivals(world, group, day),
    ...players.map((player) => ({ person: personFrom(player), films: filmsIn(world, group, personFrom(player), day) })),
  ];
}

/** The group in which a player meets equals after a day: the first one, from their own block up, where some films were better than their best. */
function groupAfter({ world, data, id }: Player, day: number): number {
  const best = Math.max(0, ...filmsOf(world, personFrom(world.player(id)), day).map(({ ticket }) => ticket));
  const isEqual = (group: number): boolean =>
    madeRivals(world, group, day)
      .flatMap(({ films }) => films)
      .filter(({ ticket }) => ticket > best).length >= BETTER;
  let group = data.GetCurJieQu();
  while (group < LAST && !isEqual(group)) group++;
  return group;
}

/** Finds the group for a new day. Of those that are over, `played` is the one on which the player was there, and `last` the latest. */
export function changeGroup(player: Player, played: number, last: number): void {
  const groups = groupsOf(player);
  groups[played] = groups[last] = player.data.GetPzGroup();
  for (const day of Object.keys(groups).map(Number)) if (day < last - MEMORY || day > last) delete groups[day];
  player.data.SetPzGroup(groupAfter(player, last));
}

// ---- How they stand ---------------------------------------------------------------------------------------------------------

/** A place in a ranking. Of all that a director took, the film is the best. */
export interface Standing {
  person: Person;
  film: TownFilm;
  ticket: number;
}

export const byTicket = (one: Standing, other: Standing): number => other.ticket - one.ticket;

/** Every film of a day, the best first. */
export const filmStandings = (rivals: readonly Rival[]): Standing[] =>
  rivals.flatMap(({ person, films }) => films.map((film) => ({ person, film, ticket: film.ticket }))).sort(byTicket);

/** What every director with a film took on a day, the most first. */
export const directorStandings = (rivals: readonly Rival[]): Standing[] =>
  rivals
    .filter(({ films }) => films.length)
    .map(({ person, films }) => ({
      person,
      film: films.reduce((best, film) => (film.ticket > best.ticket ? film : best)),
      ticket: films.reduce((sum, { ticket }) => sum + ticket, 0),
    }))
    .sort(byTicket);

/** Somebody's best place in a ranking; 0 for none. */
export const placeOf = (standings: readonly Standing[], guid: string): number => standings.findIndex(({ person }) => person.guid === guid) + 1;
