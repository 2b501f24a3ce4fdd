import { teamScore } from '../../../content/tables/curves';
import type { BattleStarInfo } from '../../../src/game/data/market/marketRecords';
import { themeFactor } from '../../../src/game/data/market/marketRules';
import { opensSystem, progressOf, systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { gameDay } from '../../calendar';
import { personFrom, starsOf, town, type Person } from '../../people';
import { FIRST, LAST, Order, part, together, type Ranked } from '../../Order';
import type { Player } from '../../Player';
import { standing } from '../../Standing';
import type { World } from '../../World';
import { madeLine, ownLine } from './battle';
import { endedFor, pointsOf, worthNow, comparablePoints } from './duelPoints';
import { signedStars } from '../star/starRecords';

/* Who duels in the town: players, and those who are made up. Number and day say how far the latter have got. */

export interface Duellist {
  person: Person;
  points: number;
}

/** Places in a line-up. */
export const PLACES = [0, 1, 2, 3, 4];
/** Points among which those of the last tier lie. */
const TOP_POINTS = 600;

/** Whether duels are open to somebody. */
const isIn = ({ data, world }: Player): boolean =>
  !!world.options.developer || opensSystem(Template.getOpenTempById(systems.SYS_OPEN_UN_LOCK_WPDJ)!, progressOf(data));

/** Points of somebody made up: their tier's, and a little more that changes every day. */
function madePoints({ made, block }: Person, day: number): number {
  const ranks = Template.data.tb_wpdjrank;
  const row = Math.min(ranks.length, block) - 1;
  const { rank_score: least } = ranks[row];
  return least + ((37 * made + 11 * day) % (row + 1 < ranks.length ? ranks[row + 1].rank_score - least : TOP_POINTS));
}

/** Lists of players: all to whom duels are open, and those who have fought one. */
const OPEN = 'open';
const RANKED = 'ranked';
const players = standing((player) => {
  const { id, data } = player;
  const lists = isIn(player) ? [OPEN, ...(data.GetTrumpCardTotalCount() ? [RANKED] : [])] : [];
  return lists.map((list) => ({ list, value: comparablePoints(data.GetTrumpCardScore(), endedFor(player)), thing: id }));
});

function made(world: World): Order<Person> {
  const day = gameDay(world);
  return new Order(town(world).map((person, turn) => ({ value: worthNow(world, madePoints(person, day)), age: LAST, turn, thing: person })));
}

function duellistFrom(world: World, { thing }: Ranked<Person | string>): Duellist {
  if (typeof thing !== 'string') return { person: thing, points: madePoints(thing, gameDay(world)) };
  const player = world.player(thing);
  return { person: personFrom(player), points: pointsOf(player) };
}

/** Who is free to duel with somebody who has so many points, the best first: all who are made up, and as many players above and below. */
export function duellistsNear(world: World, points: number, count: number, isFree: (id: string) => boolean): Duellist[] {
  const open = players(world).list(OPEN);
  const below = open.ahead({ value: worthNow(world, points), age: FIRST, turn: 0, thing: '' });
  const next = (from: number, step: number): Ranked<string>[] => {
    const found: Ranked<string>[] = [];
    for (let place = from; found.length < count; place += step) {
      const one = open.at(place);
      if (!one) break;
      if (isFree(one.thing)) found.push(one);
    }
    return found;
  };
  const others = [...made(world)].filter(({ thing }) => isFree(thing.guid));
  return [...new Order<Person | string>([...next(below - 1, -1), ...next(below, 1), ...others])].map((one) => duellistFrom(world, one));
}

/** The first of the ranking: players appear in it with their first duel. */
export const ranked = (world: World, count: number): Duellist[] =>
  part(together<Person | string>([players(world).list(RANKED), made(world)]), 0, count).map((one) => duellistFrom(world, one));

/** The whole ranking in its order, by ids. */
export const rankedIds = (world: World): string[] =>
  [...together<Person | string>([players(world).list(RANKED), made(world)])].map(({ thing }) => (typeof thing === 'string' ? thing : thing.guid));

/** Somebody's place, 0 for none. */
export function rankOf({ world, id }: Player): number {
  const present = players(world);
  const own = present.of(id, RANKED);
  return own ? 1 + present.list(RANKED).ahead(own) + made(world).ahead(own) : 0;
}

/** The stars of a player's line-up who still work for them. */
export function duelLineUpOf(player: Player): number[] {
  const working = signedStars(player, true);
  return PLACES.map((place) => player.data.GetTrumpCardStarId(place)).filter((star) => working.includes(star));
}

/** How much more a star counts at present. */
const factorIn =
  (world: World) =>
  (star: number): number =>
    themeFactor(Template.getWpdjztTempById(world.object('globalobject', 'global').GetTrumpCardTheme()), Template.getStarTempById(star));

export const playerLine = (player: Player, stars = duelLineUpOf(player)): BattleStarInfo[] => ownLine(player, stars, factorIn(player.world));

/** The stars with whom somebody answers a challenge: the line-up, or the best. */
export function defenders(world: World, person: Person): BattleStarInfo[] {
  const player = person.made ? undefined : world.find(person.guid);
  if (!player) return madeLine(world, person, 2 * teamScore(person.block) * (0.8 + 0.1 * (person.made % 5)));
  const lineUp = duelLineUpOf(player);
  return playerLine(player, lineUp.length ? lineUp : starsOf(world, person).map(({ starId }) => starId));
}
