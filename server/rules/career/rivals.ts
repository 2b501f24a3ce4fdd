import { Template } from '../../../src/game/data/Template';
import { gameDay } from '../../calendar';
import { FIRST, Order, together, type Ranked } from '../../Order';
import { filmsOf, near, personFrom, shownBy, type Person, type TownFilm } from '../../people';
import type { Player } from '../../Player';
import { standing, type Brought } from '../../Standing';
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
/** So many films of the others should be better than a player's best if it was made without care, and so many fewer if with the greatest. */
const BETTER = 10;
const CARE = 9;
/** What is made of films about which nothing is known. */
const USUAL_CARE = 0.6;
/** Days for which groups are remembered. */
const MEMORY = 7;
/** So many groups of days that are over are held at a time. */
const MOST = 500;

/** Somebody of a group, with their films of a day. */
export interface Rival {
  person: Person;
  films: readonly TownFilm[];
}

/** In which group a player was on the days before this one. */
interface Groups {
  [day: number]: number;
}
const groupsOf = (player: string): string => `groups ${player}`;

/** A player's group on a day of the game. */
export const rivalGroup = (player: Player, day = gameDay(player.world)): number =>
  player.world.peek<Groups>(groupsOf(player.id))?.[day] ?? player.data.GetPzGroup();

const steepness = (group: number): number => STEEPER ** Math.max(0, group - TOP);

/** What a film of a class usually takes in a group. */
export const usualTicket = (group: number, type: number): number => Template.getJiequTempById(Math.min(TOP, group))!.market_ticket[type] * steepness(group);

/** The films that somebody of a group has shown on a day. */
function filmsIn(world: World, group: number, person: Person, day: number): TownFilm[] {
  const more = person.made ? steepness(group) : 1;
  return filmsOf(world, person, day).map((film) => ({ ...film, ticket: Math.floor(film.ticket * more) }));
}

/** So many of a group who are made up. Every turn has others. */
export const madeRivals = (
  world: World,
  group: number,
  day = gameDay(world),
  { count = RIVALS, ...choice }: { count?: number; turn?: number; without?: readonly string[] } = {},
): Rival[] => near(world, Math.min(TOP, group), count, { day, ...choice }).map((person) => ({ person, films: filmsIn(world, group, person, day) }));

/**
 * The group in which a player meets equals after a day: the first one, from their own block up, where some films were better than their best.
 * What care has added to it draws no stronger rivals, so it is worth some places every day.
 */
function groupAfter({ world, data, id }: Player, day: number): number {
  const films = filmsOf(world, personFrom(world.player(id)), day);
  const { ticket, care = USUAL_CARE } = films.reduce((best, film) => (film.ticket > best.ticket ? film : best), films[0] ?? { ticket: 0 });
  const better = Math.round(BETTER - CARE * care);
  const isEqual = (group: number): boolean => madeFilms(world, group, day).ahead({ value: ticket, age: FIRST, turn: 0, thing: undefined }) >= better;
  let group = data.GetCurJieQu();
  while (group < LAST && !isEqual(group)) group++;
  return group;
}

/** Finds the group for a new day. Of those that are over, `played` is the one on which the player was there, and `last` the latest. */
export function changeGroup(player: Player, played: number, last: number): void {
  const groups = player.world.note<Groups>(groupsOf(player.id), {});
  // When the clock was ahead, the day ends once more, for the same group.
  groups[played] = groups[last] = rivalGroup(player, played);
  for (const day of Object.keys(groups).map(Number)) if (day !== played && (day < last - MEMORY || day > last)) delete groups[day];
  player.data.SetPzGroup(groupAfter(player, last));
}

// ---- How they stand ---------------------------------------------------------------------------------------------------------

/** A film in a ranking, or of all that a director took the best. */
export interface Showing {
  guid: string;
  film: TownFilm;
  /** Who has made it, if they are made up. */
  made?: Person;
}

type Row = Omit<Brought<Showing>, 'list'>;

const eachFilm = (films: readonly TownFilm[], by: Omit<Showing, 'film'>): Row[] => films.map((film) => ({ value: film.ticket, thing: { ...by, film } }));

const allTogether = (films: readonly TownFilm[], by: Omit<Showing, 'film'>): Row[] =>
  films.length
    ? [
        {
          value: films.reduce((sum, { ticket }) => sum + ticket, 0),
          thing: { ...by, film: films.reduce((best, film) => (film.ticket > best.ticket ? film : best)) },
        },
      ]
    : [];

const listOf = (group: number, day: number): string => `${day} ${group}`;

/** What those of a group have shown who are made up. On a day that is over that stays so. */
const madeBy = (rows: typeof eachFilm) => {
  const known = new WeakMap<World, Map<string, Order<Showing>>>();
  return (world: World, group: number, day: number): Order<Showing> => {
    const past = known.get(world) ?? new Map<string, Order<Showing>>();
    known.set(world, past);
    const list = listOf(group, day);
    let made = past.get(list);
    if (made) return made;
    const all = madeRivals(world, group, day).flatMap(({ person, films }) => rows(films, { guid: person.guid, made: person }));
    made = new Order(all.map((row, turn) => ({ ...row, age: FIRST, turn })));
    if (day >= gameDay(world)) return made;
    if (past.size === MOST) past.clear();
    past.set(list, made);
    return made;
  };
};
const madeFilms = madeBy(eachFilm);
const madeTotals = madeBy(allTogether);

/** What players have shown, by day and group. */
const playersBy = (rows: typeof eachFilm) =>
  standing((player) =>
    Object.entries(shownBy(player.world, player.id)).flatMap(([day, films]: [string, TownFilm[]]) => {
      const list = listOf(rivalGroup(player, Number(day)), Number(day));
      return rows(films, { guid: player.id }).map((row) => ({ ...row, list }));
    }),
  );

/** How a group stands on a day: those who are made up, and players. */
export interface Ranking extends Iterable<Ranked<Showing>> {
  /** Somebody's best place; 0 for none. */
  placeOf(player: Player): number;
  /** What they have there. */
  of(player: Player): Ranked<Showing> | undefined;
}

const rankingBy = (rows: typeof eachFilm, madeRows: typeof madeFilms) => {
  const players = playersBy(rows);
  return (world: World, group: number, day = gameDay(world)): Ranking => {
    const made = madeRows(world, group, day);
    const present = players(world);
    const list = listOf(group, day);
    const of = ({ id }: Player) => present.of(id, list);
    return {
      of,
      placeOf(player) {
        const own = of(player);
        return own ? 1 + made.ahead(own) + present.list(list).ahead(own) : 0;
      },
      [Symbol.iterator]: () => together([made, present.list(list)]),
    };
  };
};

/** Every film of a day, the best first. */
export const filmRanking = rankingBy(eachFilm, madeFilms);
/** What every director with a film took on a day, the most first. */
export const directorRanking = rankingBy(allTogether, madeTotals);

/** Who has made a film that is shown. */
export const directorOf = (world: World, { guid, made }: Showing): Person => made ?? personFrom(world.player(guid));
