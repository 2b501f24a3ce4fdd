import type { BattleEnemyInfo, BuZhenList, FightJuBen } from '../../../src/game/data/groups/groupRecords';
import { battleBonus, battleSeats, extraSeats } from '../../../src/game/data/groups/groupRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { JITUAN_CEO } from '../../../src/game/object/slots/jituanmain';
import { gameDay } from '../../calendar';
import type { Group } from '../groups/Group';
import type { Fighters } from './fight';
import { filmsOf, type Person } from '../../people';
import type { World } from '../../World';
import { isGold } from '../film/filmScripts';

/* Who fights for a group, and with which film. */

/** Films of so many days count for those who are made up. */
const DAYS = 7;

/** The film with which somebody would enter: the best that a player has ever shown, or the best that somebody else has shown lately. */
export function bestFilm(world: World, person: Person): FightJuBen | undefined {
  const data = person.made ? undefined : world.find(person.guid)?.data;
  if (data) return data.GetMaxMovieId() ? { id: data.GetMaxMovieId(), name: data.GetMaxMovieName(), ticket: data.GetMaxTicket() } : undefined;
  const today = gameDay(world);
  const films = Array.from({ length: DAYS }, (_, day) => filmsOf(world, person, today - day)).flat();
  const best = films.reduce((top, film) => (film.ticket > top.ticket ? film : top), films[0]);
  return best && { id: best.id, name: best.name, ticket: best.ticket };
}

/** The same for a member. */
export function filmOf(group: Group, place: number): FightJuBen | undefined {
  const person = group.memberAt(place);
  return person && bestFilm(group.world, person);
}

/** What the best films of a group take that it could field. */
export function strengthOf(group: Group, count = battleSeats(group.data.GetLevel(), 0)): number {
  const films = group.places.map((place) => filmOf(group, place)?.ticket ?? 0);
  return films
    .sort((one, other) => other - one)
    .slice(0, count)
    .reduce((sum, ticket) => sum + ticket, 0);
}

// ---- The line-up ------------------------------------------------------------------------------------------------------------

export const battleLineUpOf = ({ data }: Group): BuZhenList => readRecord<BuZhenList>(data.GetJiTuanBuZhen()) ?? [];

export const setLineUp = ({ data }: Group, places: BuZhenList): void => void data.SetJiTuanBuZhen(JSON.stringify(places));

export const seatsOf = ({ data }: Group): number => battleSeats(data.GetLevel(), data.GetItemSkills(1));

export const enteredFilm = ({ data }: Group, place: number): FightJuBen | undefined => readRecord<FightJuBen>(data.GetMemberFightJuBen(place));

/** Enters a member's best film, behind the others. Says whether there is one. */
export function enterFilm(group: Group, place: number): boolean {
  const film = filmOf(group, place);
  if (!film) return false;
  group.data.SetMemberFightJuBen(place, JSON.stringify(film));
  const places = battleLineUpOf(group);
  if (!places.includes(place)) setLineUp(group, [...places, place]);
  return true;
}

export function withdrawFilm(group: Group, place: number): void {
  group.data.SetMemberFightJuBen(place, '');
  setLineUp(
    group,
    battleLineUpOf(group).filter((other) => other !== place),
  );
}

/** Lets made-up members enter, the best first, and leaves so many seats free. */
export function enterFolk(group: Group, free = 0): void {
  const entered = battleLineUpOf(group);
  const takings = (place: number): number => filmOf(group, place)?.ticket ?? 0;
  const others = group.places
    .filter((place) => group.memberAt(place)?.made && !entered.includes(place))
    .map((place) => ({ place, ticket: takings(place) }))
    .sort((one, other) => other.ticket - one.ticket)
    .slice(0, Math.max(0, seatsOf(group) - entered.length - free));
  // They stand as they sit in the group: the order is up to the chairman.
  for (const { place } of others.sort((one, other) => one.place - other.place)) enterFilm(group, place);
}

/** Enters the chairman, whose button sets the order instead. Somebody who is made up makes room for them. */
export function enterChairman(group: Group): void {
  const place = group.holderOf(JITUAN_CEO);
  const entered = battleLineUpOf(group);
  if (place < 0 || entered.includes(place)) return;
  if (entered.length >= seatsOf(group)) {
    const last = entered.findLast((other) => group.memberAt(other)?.made);
    if (last === undefined || !filmOf(group, place)) return;
    withdrawFilm(group, last);
  }
  enterFilm(group, place);
}

// ---- As others see it -------------------------------------------------------------------------------------------------------

/** The group as its rival sees it while both get ready. */
export function rivalInfo(group: Group): BattleEnemyInfo {
  const { data, id } = group;
  const places = battleLineUpOf(group);
  return {
    guid: id,
    name: data.GetName(),
    lv: data.GetLevel(),
    icon_id: data.GetIconId(),
    ticket: places.reduce((sum, place) => sum + (enteredFilm(group, place)?.ticket ?? 0), 0),
    hype_exp: data.GetHypeExp(),
    use_tool1: data.GetItemSkills(0),
    num: places.length,
    add_num: extraSeats(data.GetItemSkills(1)),
    ...leaderOf(group),
  };
}

/** The face that a group shows to its rival. */
export const leaderOf = ({ chairman }: Group): Pick<BattleEnemyInfo, 'head' | 'sex'> => ({ head: chairman?.head, sex: chairman?.sex });

/** The group as it goes into the fight. */
export function fightersOf(group: Group): Fighters {
  const { data, world } = group;
  const bonus = battleBonus(data.GetHypeExp(), data.GetItemSkills(0));
  const films = battleLineUpOf(group).flatMap((place) => {
    const film = enteredFilm(group, place);
    const person = group.memberAt(place);
    if (!film || !person) return [];
    const { guid, name, head, made } = person;
    return [
      {
        guid,
        name,
        head,
        juben_id: film.id,
        film: film.name,
        jinben: !made && isGold(world.player(guid), film.id),
        ticket: Math.floor((film.ticket * (100 + bonus)) / 100),
      },
    ];
  });
  return { name: data.GetName(), lv: data.GetLevel(), icon_id: data.GetIconId(), films, tools: [0, 1, 2].map((tool) => data.GetItemSkills(tool)) };
}
