/*
 * Builds what one player sees of another, who may be a real player or made up. For a player the
 * works are read from their own slots, for a made-up person they are worked out from a table and
 * the usual takings of the block. Both ways give the same Works, so profileOf sorts, cuts and
 * completes them without asking again where they came from. Friendship and requests are seen from
 * the viewer's side.
 */
import type { PlayerProfileInfo, ProfileCar, ProfileFilm, ProfileStar } from '../../../src/game/data/people/socialRecords';
import type { ScriptFilmInfo } from '../../../src/game/data/film/filmRecords';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { friendAt } from './bonds';
import { groupOf } from '../groups/membership';
import { habitsOf, starsOf, type Person } from '../../people';
import type { Player } from '../../Player';
import { hasAsked } from './friends';
import { signedStars } from '../star/starRecords';
import type { World } from '../../World';

/** How many awards there are. */
const AWARDS = 20;
/** The first of those that made-up directors have won. */
const FIRST_AWARD = 5;
/** Classes of films. */
const CLASSES = 6;
/** Films that a profile names. */
const FILMS = 10;

/** Takings of a film of made-up directors are parts of this class of their block. */
const HIT = 2;

type Works = Pick<PlayerProfileInfo, 'trophy_info' | 'juben_info' | 'ticket_info' | 'mount_info'>;

const upTo = (count: number): number[] => Array.from({ length: count }, (_, place) => place);

/** Everything that somebody lets another player see. */
export function profileOf(world: World, person: Person, viewer: Player): PlayerProfileInfo {
  const { guid, name, head, sex, vip, level, block, area, playerId, since, made } = person;
  // Undefined for those who are made up: this chooses the source of the works, and stars then bear
  // their names from the table.
  const player = made ? undefined : world.find(guid);
  const works = player ? worksOf(player) : madeWorks(person);
  // Sorting has to come before the cut to FILMS below, so that the films with the highest takings
  // are the ones that stay.
  works.juben_info.sort((one, other) => other.ticket - one.ticket);
  const stars = starsOf(world, person).map(({ starId, starLv, starStage }): ProfileStar => {
    const row = Template.getStarTempById(starId)!;
    // Ids of stars begin at 1 and their records at 0. An empty name falls back to that of the
    // table.
    return { id: starId, name: player?.star.GetStarName(starId - 1) || row.name, lv: starLv, stage: starStage, stars: row.stars };
  });
  return {
    guid,
    name,
    lv: level,
    sex,
    vip,
    head,
    playerId,
    reg_time: since,
    jiequ: block,
    area,
    jituan_name: groupOf(world, guid)?.data.GetName() ?? '',
    ...works,
    juben_info: works.juben_info.slice(0, FILMS),
    star_info: stars,
    is_friend: friendAt(viewer, guid) >= 0,
    is_apply: hasAsked(viewer, person),
  };
}

function worksOf(player: Player): Works {
  const { data, star, scenario } = player;
  // Each script has one record, at its id less one. A script without a readable record adds
  // nothing to the list.
  const films = Template.data.tb_juben.flatMap(({ id }): ProfileFilm[] => {
    const film = readRecord<ScriptFilmInfo>(scenario.GetScenarioInfo(id - 1));
    return film ? [{ id, play_type: film.play_type, ticket: film.ticket, name: film.name }] : [];
  });
  const cars = signedStars(player).map((id): ProfileCar => {
    const record = id - 1;
    return {
      id,
      lv: star.GetStarMountLevelId(record),
      stage: star.GetStarMountStage(record),
      skin: star.GetStarUseMountSkin(record),
      attr: star.GetStarMountAttr(record),
    };
  });
  // Cars of level 0 are left out, and the others stand with the highest attr first.
  return {
    trophy_info: upTo(AWARDS).map((award) => data.GetWinAwardCount(award)),
    juben_info: films,
    ticket_info: upTo(CLASSES).map((type) => data.GetTicketTypeCount(type)),
    mount_info: cars.filter(({ lv }) => lv).sort((one, other) => other.attr - one.attr),
  };
}

/** What those who are made up have done stands in a table, in shares of what is usual in their block. */
function madeWorks({ made, block }: Person): Works {
  const row = habitsOf(made);
  const { market_ticket: takings } = Template.getJiequTempById(block)!;
  // Pairs of a flag and a count begin at FIRST_AWARD: award 5 reads entries 0 and 1, award 7
  // entries 4 and 5. Awards 0 to 4 give a negative index, which reads undefined and so becomes 0,
  // as does an award behind the end of the row.
  const awards = upTo(AWARDS).map((award) => (row.trophy_info[2 * (award - FIRST_AWARD)] ? row.trophy_info[2 * (award - FIRST_AWARD) + 1] : 0));
  // Three numbers describe a film, so a row of 12 gives four films.
  const films = upTo(row.movie.length / 3).map((film): ProfileFilm => {
    const [id, type, share] = row.movie.slice(3 * film);
    // The share is in hundredths: 50 of takings of 2001 gives 1000, rounded down. Of the names in
    // the table, parted by '|', the first is used.
    return { id, play_type: type + 1, ticket: Math.floor((share * takings[HIT]) / 100), name: Template.getJubenTempById(id)!.name.split('|')[0] };
  });
  // The counts are copied, so that nobody who changes a profile changes the table.
  return { trophy_info: awards, juben_info: films, ticket_info: [...row.ticket_info], mount_info: [] };
}
