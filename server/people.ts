import { BLOCKS } from '../content/tables/curves';
import { EXTRA, fitsRole, rolesOf, type Performer } from '../src/game/data/film/filmCast';
import { usualStage } from '../src/game/data/growth';
import { readRecord } from '../src/game/data/readRecord';
import type { GuestRecord } from '../src/game/data/people/socialRecords';
import { canBeCollected, levelCap, performer } from '../src/game/data/star/starRules';
import { EnumToString } from '../src/game/data/EnumToString';
import { Template, type Row } from '../src/game/data/Template';
import { SEX_MAN, SEX_WOMAN } from '../src/game/object/slots/playerdata';
import { lot } from '../src/utils/lot';
import { beginOfDay, DAY, gameDay } from './calendar';
import type { Player } from './Player';
import { CLASSES } from './rules/film/filmMaking';
import { scriptGradeOf } from './rules/film/filmScripts';
import type { Hooks } from './rules/hooks';
import { actorOf, signedStars } from './rules/star/starRecords';
import { standing } from './Standing';
import type { World } from './World';

/*
 * The directors of the town: players, and those who are made up. Nobody of the latter is kept: their number and the day of the game say
 * everything about them, so they are the same for all, and from one day to the next. What one of them comes to hold, a feature keeps
 * under the guid.
 */

/** Somebody in the town, as everybody may know them. */
export interface Person {
  readonly guid: string;
  /** As clients read it: the server's mark and the encoded name. */
  readonly name: string;
  /** Address of a picture, encoded if it lies elsewhere. */
  readonly head: string;
  readonly sex: number;
  readonly vip: number;
  readonly level: number;
  /** City block, 1 to 30. */
  readonly block: number;
  /** Country, province and city; empty if nobody knows. */
  readonly area: string;
  /** The number that players see. */
  readonly playerId: string;
  /** When they came to town, in seconds. */
  readonly since: number;
  /** The number of somebody made up, from 1; 0 for players. */
  readonly made: number;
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
  /** Stars by number; the extra may be among them. */
  cast: number[];
  /** How well a player has prepared it, from 0 to 1. */
  care?: number;
}

/** So many are there when the town opens; every day one more comes. */
const FIRST = 150;
/** Days until somebody moves up by a city block. */
export const EACH_BLOCK = 5;
/** Rows of the table of names that they share. */
const FAMILIES = 60;
/** Pairs of heads: a woman's and a man's. */
const HEADS = 56;
/** Player ids of those who are made up begin here. */
const FIRST_ID = 800_000;
/** Films in the last minutes of a day don't count for it any more, of which the game warns. */
const LATE = 15 * 60;
/** The most films that somebody makes a day, like the keenest players. */
const MOST_FILMS = 14;
/** The fewest; most people make hardly more. */
const LEAST_FILMS = 2;
/** How their films do: so many in a hundred are of class 1, 2 … */
const FORTUNES = [30, 38, 22, 8, 2];
/** Nobody shows a film that is worse. */
const WORST = 2.5;
/** Genres of a script that somebody would choose for it. */
const FITTING = 3;
const SHOWN_STARS = 5;

const oneOf = <Thing>(things: readonly Thing[], luck: number): Thing => things[Math.floor(luck * things.length)];

// ---- Who they are -----------------------------------------------------------------------------------------------------------

/** How far somebody made up has come after so many days of the game, in blocks and parts of them. */
export const heightAfter = (n: number, days: number): number => Math.min(BLOCKS, 1 + (FIRST + days - n) / EACH_BLOCK);
const blockOf = (n: number, day: number): number => Math.floor(heightAfter(n, day));
/** Their habits, successes and stars. */
export const habitsOf = (n: number): Row<'tb_robot'> => Template.getRobotTempById(1 + ((37 * n) % 100))!;

function madeUp(world: World, n: number, day: number): Person {
  const man = n % 2 === 1;
  const { family_name } = Template.data.tb_name[(7 * n) % FAMILIES];
  const given = Template.data.tb_name[(13 * n + Math.floor(n / FAMILIES)) % FAMILIES];
  const block = blockOf(n, day);
  return {
    guid: `D${n}_${world.id}`,
    name: `v_${world.id},${encodeURIComponent(family_name + (man ? given.name_male : given.name_female))}`,
    head: `ui/q_head/head_${2 * ((5 * Math.floor(n / 2)) % HEADS) + (n % 2)}.jpg`,
    sex: man ? SEX_MAN : SEX_WOMAN,
    vip: habitsOf(n).vip,
    level: Math.max(1, Template.getJiequTempById(block)!.robot_lv + (n % 5) - 2),
    block,
    area: '',
    playerId: `${FIRST_ID + n}`,
    since: world.config.GetOpenTime() + (n - FIRST) * DAY,
    made: n,
  };
}

/** A player as the town knows them. */
export function personFrom({ id, data }: Player): Person {
  return {
    guid: id,
    name: data.GetName(),
    head: data.GetHead(),
    sex: data.GetSex(),
    vip: data.GetVip(),
    level: data.GetLevel(),
    block: data.GetCurJieQu(),
    area: data.GetArea(),
    playerId: data.GetPlayerId(),
    since: data.GetRegTime(),
    made: 0,
  };
}

/** A day of the game in the town, as far as somebody has asked for it. */
interface TownDay {
  people: readonly Person[];
  /** By the numbers of the directors. */
  films: Map<number, readonly TownFilm[]>;
}

/** The days that were asked for lately. */
const towns = new WeakMap<World, Map<number, TownDay>>();
const DAYS = 10;

function townOn(world: World, day: number): TownDay {
  const known = towns.get(world) ?? new Map<number, TownDay>();
  towns.set(world, known);
  let found = known.get(day);
  if (!found) {
    if (known.size === DAYS) known.delete(known.keys().next().value!);
    known.set(day, (found = { people: Array.from({ length: FIRST + day }, (_, place) => madeUp(world, place + 1, day)), films: new Map() }));
  }
  return found;
}

/** All who are made up, today or on another day; number n stands at place n - 1. */
export const town = (world: World, day = gameDay(world)): readonly Person[] => townOn(world, day).people;

/** What players are called, and their numbers. */
const register = standing(({ id, data }) => [
  { list: '', value: 0, thing: { id, name: EnumToString.getAllName(data.GetName()), playerId: data.GetPlayerId() } },
]);

/** Everybody whom a name or number fits: players first, the oldest ahead. */
export function peopleWith(world: World, fits: (name: string, playerId: string) => boolean): Person[] {
  const players = [...register(world).list('')].filter(({ thing: { name, playerId } }) => fits(name, playerId));
  return [
    ...players.map(({ thing: { id } }) => personFrom(world.player(id))),
    ...town(world).filter(({ name, playerId }) => fits(EnumToString.getAllName(name), playerId)),
  ];
}

/** Whoever has this guid, player or made up. Every guid that a client sends has to pass here. */
export function personOf(world: World, guid: string): Person | undefined {
  const [, n] = /^D(\d+)_/.exec(guid) ?? [];
  const person = n && town(world)[Number(n) - 1];
  if (person) return person.guid === guid ? person : undefined;
  const player = world.find(guid);
  return player?.data.GetPlayerId() ? personFrom(player) : undefined;
}

/** So many of those who are made up: the nearest block first, and of one block the youngest. The next turn gives the next ones. */
export function near(
  world: World,
  block: number,
  count: number,
  { turn = 0, without = [], day }: { turn?: number; without?: readonly string[]; day?: number } = {},
): Person[] {
  const distance = (person: Person): number => Math.abs(person.block - block);
  const people = town(world, day)
    .filter(({ guid }) => !without.includes(guid))
    .sort((one, other) => distance(one) - distance(other) || other.made - one.made);
  return Array.from({ length: Math.min(count, people.length) }, (_, place) => people[(turn * count + place) % people.length]);
}

// ---- Their stars ------------------------------------------------------------------------------------------------------------

export const abilityOf = (star: Performer): number => [0, 1, 2, 3, 4].reduce((sum, type) => sum + star.starAttrByType(type), 0);

const strongest = (stars: readonly Performer[]): Performer[] =>
  stars
    .map((star) => ({ star, ability: abilityOf(star) }))
    .sort((one, other) => other.ability - one.ability)
    .slice(0, SHOWN_STARS)
    .map(({ star }) => star);

const made = new WeakMap<Person, readonly Performer[]>();

/** The best stars that somebody has, at most five, the strongest first. */
export function starsOf(world: World, person: Person): readonly Performer[] {
  const player = person.made ? undefined : world.find(person.guid);
  if (player) return strongest(signedStars(player, true).map((star) => actorOf(player, star)));
  let stars = made.get(person);
  if (!stars) made.set(person, (stars = strongest(madeStars(person.made, person.block))));
  return stars;
}

/** The star whom somebody lends to friends: the one that a player has chosen, the best of who is made up; 0 for none. */
export function guestOf(world: World, person: Person): number {
  const chosen = person.made ? undefined : readRecord<GuestRecord>(world.find(person.guid)?.data.GetGuestPlayerInfo());
  return chosen?.id ?? (person.made ? (starsOf(world, person)[0]?.starId ?? 0) : 0);
}

function madeStars(n: number, block: number): Performer[] {
  const { star_info: stars } = habitsOf(n);
  const part = (percent: number, whole: number): number => Math.floor((percent * whole) / 100);
  return stars.flatMap((star, place) =>
    place % 3 || !star ? [] : [performer(star, Math.max(1, part(stars[place + 1], levelCap(block))), part(stars[place + 2], usualStage(block)))],
  );
}

// ---- Their films ------------------------------------------------------------------------------------------------------------

/** What a player has brought out, by the day of the game: the last two days with a film. */
interface Shown {
  [day: number]: TownFilm[];
}
const noteOf = (player: string): string => `films ${player}`;

/** The films that a player has shown on the last two days with any. */
export const shownBy = (world: World, player: string): Readonly<Shown> => world.peek<Shown>(noteOf(player)) ?? {};

/** Films of players are noted, since nobody could work them out again. */
export const townHooks: Hooks = {
  film({ id, world }, film) {
    const day = gameDay(world, film.at);
    if (film.at >= beginOfDay(world, day + 1) - LATE) return;
    const shown = world.note<Shown>(noteOf(id), {});
    (shown[day] ??= []).push(film);
    // Days that lie ahead come from a clock that was wrong.
    const days = Object.keys(shown).map(Number);
    const last = days.filter((other) => other <= day).slice(-2);
    for (const other of days) if (!last.includes(other)) delete shown[other];
  },
};

/** The films of a day of the game that are out, the oldest first. */
export function filmsOf(world: World, person: Person, day = gameDay(world)): TownFilm[] {
  let films: readonly TownFilm[] | undefined;
  if (!person.made) films = shownBy(world, person.guid)[day] ?? [];
  else {
    const known = townOn(world, day).films;
    films = known.get(person.made);
    if (!films) known.set(person.made, (films = madeFilms(world, person.made, day)));
  }
  const { seconds } = world;
  return films.filter(({ at }) => at <= seconds);
}

function madeFilms(world: World, n: number, day: number): TownFilm[] {
  if (n > FIRST + day) return [];
  const count = LEAST_FILMS + Math.floor(lot('films', n, day) ** 3 * (MOST_FILMS - LEAST_FILMS + 1));
  const begin = beginOfDay(world, day);
  const time = beginOfDay(world, day + 1) - LATE - begin;
  return Array.from({ length: count }, (_, place) => {
    const luck = (of: string): number => lot(of, n, day, place);
    return { at: Math.floor(begin + ((place + luck('at')) / count) * time), ...madeFilm(n, blockOf(n, day), luck) };
  });
}

function madeFilm(n: number, block: number, luck: (of: string) => number): Omit<TownFilm, 'at'> {
  const row = Template.getJiequTempById(block)!;
  const script = oneOf(
    Template.data.tb_juben.filter(({ stars }) => stars <= scriptGradeOf(block)),
    luck('script'),
  );
  let fortune = luck('class') * 100;
  const type = 1 + FORTUNES.findIndex((share) => (fortune -= share) < 0);
  const [least, top] = [CLASSES[type - 2] ?? WORST, CLASSES[type - 1]];
  return {
    id: script.id,
    name: oneOf(script.name.split('|'), luck('title')),
    genre: oneOf(script.like.slice(0, FITTING), luck('genre')),
    type,
    score: Math.floor(10 * (least + (top - least) * luck('score'))) / 10,
    ticket: Math.floor(
      row.market_ticket[type - 1] * (0.8 + 0.4 * luck('takings')) * Math.sqrt(Template.getConfigTempById(1).film_quality_fee[script.stars - 1] / 100),
    ),
    cast: madeCast(n, script, luck('cast')),
  };
}

/** Somebody for every role: their own stars first, then others of the town. */
function madeCast(n: number, script: Row<'tb_juben'>, luck: number): number[] {
  const own = habitsOf(n).star_info.filter((_, place) => place % 3 === 0);
  const all = Template.data.tb_star;
  const first = Math.floor(luck * all.length);
  const choice = [...own.flatMap((id) => Template.getStarTempById(id) ?? []), ...all.slice(first), ...all.slice(0, first)];
  const cast: number[] = [];
  for (let role = 0; role < rolesOf(script); role++) {
    cast.push(choice.find((star) => canBeCollected(star.id) && !cast.includes(star.id) && fitsRole(script, role, star))?.id ?? EXTRA);
  }
  return cast;
}
