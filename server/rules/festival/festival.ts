import type { FestFilmRecord, FestRivalEntry } from '../../../src/game/data/career/careerRecords';
import type { FilmScenarioInfo } from '../../../src/game/data/film/filmRecords';
import { festivalAward, festivalLevels } from '../../../src/game/data/career/careerRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { BIT_IS_FILMFEST_FILM, FILM_STATE_ADD_STAR } from '../../../src/game/object/slots/playerdata';
import { FESTIVAL_FILMS, FESTIVAL_RIVALS } from '../../../src/hanlder/results';
import { gameDay } from '../../calendar';
import { personFrom, personOf, town, type Person, type TownFilm } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { drawSome } from '../drops';
import { beginFilm } from '../film/film';
import { scriptGradeOf } from '../film/filmScripts';
import type { Hooks } from '../hooks';
import { rivalGroup, madeRivals, type Rival } from '../career/rivals';
import { isSigned, signedStars } from '../star/starRecords';
import { needSystem } from '../systems';

/* The film festival: a player and four others, five scripts, and one day. */

const RIVALS = 4;
const SCRIPTS = 5;
/** Texts for the films of a player. */
const PLACES = 10;
/** Bit of a star who has played in a film of the day: one is enough for everybody. */
const HAS_PLAYED = 1;

/** The festival of a player: its day, the scripts of that day, and the level that they had when it was drawn. */
interface Festival {
  day: number;
  scripts: number[];
  level?: number;
}
const festivalOf = ({ world, id }: Player): Festival => world.note<Festival>(`festival ${id}`, { day: -1, scripts: [] });

/** The festival of today; it is drawn when somebody asks for it. */
function today(player: Player): Festival {
  needSystem(player, 'SYS_OPEN_FEST_FILM');
  const festival = festivalOf(player);
  const day = gameDay(player.world);
  if (festival.day !== day) {
    const choice = Template.data.tb_juben
      .filter(({ stars }) => stars <= scriptGradeOf(player.data.GetCurJieQu()))
      .map(({ id, stars }) => ({ id, weight: stars }));
    Object.assign(festival, { day, scripts: drawSome(choice, SCRIPTS).map(({ id }) => id), level: player.data.GetLevel() });
  }
  return festival;
}

/** The four others of a day, with the films that they show there. They stay the same when the player reaches the next levels. */
function rivalsOf(player: Player, day: number): Rival[] {
  const { world } = player;
  const festival = festivalOf(player);
  const [first, end] = (festival.day === day && festival.level && festivalLevels(festival.level)) || [0, Infinity];
  const without = town(world, day).flatMap(({ guid, level }) => (level >= first && level < end ? [] : guid));
  return madeRivals(world, rivalGroup(player, day), day, { count: RIVALS, turn: Math.max(0, day) % RIVALS, without }).map(({ person, films }) => ({
    person,
    films: films.slice(0, SCRIPTS),
  }));
}

const recordOf = ({ id, name, genre, type, cast, ticket }: TownFilm): FestFilmRecord => ({
  juben_info: { id, name, juben_like: genre },
  type,
  star_info: cast,
  ticket,
});

const ownFilms = ({ data }: Player): FestFilmRecord[] =>
  Array.from({ length: PLACES }, (_, place) => readRecord<{ info: FestFilmRecord }>(data.GetFilmFestInfo(place))?.info).filter((film) => film !== undefined);

const sum = (films: readonly { ticket: number }[]): number => films.reduce((all, { ticket }) => all + ticket, 0);
const entryOf = ({ guid, name, head, level: lv, vip, block: jiequ }: Person, ticket: number): FestRivalEntry => ({ guid, name, head, lv, vip, jiequ, ticket });

/** The prize for a player's place at the end of a day. */
export function festivalPrize(player: Player, day: number): readonly number[] {
  const ticket = sum(ownFilms(player));
  if (!ticket) return [];
  const place = 1 + rivalsOf(player, day).filter(({ films }) => sum(films) > ticket).length;
  return festivalAward(place, player.data.GetLevel()) ?? [];
}

/** A new festival begins; a film that is still in hand becomes an ordinary one. */
export function beginFestival(player: Player): void {
  const { data, star } = player;
  for (let place = 0; place < PLACES; place++) data.SetFilmFestInfo(place, '');
  for (const id of signedStars(player)) star.SetStarBit(id - 1, HAS_PLAYED, false);
  data.SetPlayerBit(BIT_IS_FILMFEST_FILM, false);
}

export const festival: Rules = {
  query_filmfest(player) {
    const { day, scripts } = today(player);
    const own: FestRivalEntry = { ...entryOf(personFrom(player), sum(ownFilms(player))), juben: scripts };
    player.tell(FESTIVAL_RIVALS, [own, ...rivalsOf(player, day).map(({ person, films }) => entryOf(person, sum(films)))]);
  },

  /** What a rival has shown there. */
  query_filmfest_more(player, { guid }) {
    const rival = personOf(player.world, guid) && rivalsOf(player, today(player).day).find(({ person }) => person.guid === guid);
    if (!rival) throw new Refusal();
    player.tell(FESTIVAL_FILMS, rival.films.map(recordOf), { guid });
  },

  /** Begins a film with one of the scripts, which are free. */
  filmfest_film(player, { index }) {
    const { data } = player;
    const script = Template.getJubenTempById(today(player).scripts[index]);
    if (!script || data.GetFilmFestInfo(index)) throw new Refusal();
    beginFilm(player);
    data.SetCurFilmJuBenId(script.id);
    data.SetFilmScenarioInfo(JSON.stringify({ id: script.id, name: script.name.split('|')[0] } satisfies FilmScenarioInfo));
    data.SetPlayerBit(BIT_IS_FILMFEST_FILM, true);
    data.SetFilmState(FILM_STATE_ADD_STAR);
  },
};

export const festivalHooks: Hooks = {
  film(player, film) {
    const { data } = player;
    if (!data.GetPlayerBit(BIT_IS_FILMFEST_FILM)) return;
    data.SetPlayerBit(BIT_IS_FILMFEST_FILM, false);
    const place = festivalOf(player).scripts.indexOf(film.id);
    if (place < 0) return;
    data.SetFilmFestInfo(place, JSON.stringify({ info: recordOf(film) }));
    for (const id of film.cast) if (isSigned(player, id)) player.star.SetStarBit(id - 1, HAS_PLAYED, true);
  },
};
