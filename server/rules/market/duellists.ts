import { teamScore } from '../../../content/tables/curves';
import type { BattleStarInfo } from '../../../src/game/data/market/marketRecords';
import { themeFactor } from '../../../src/game/data/market/marketRules';
import { opensSystem, progressOf, systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { gameDay } from '../../calendar';
import { personFrom, starsOf, town, type Person } from '../../people';
import type { Player } from '../../Player';
import type { World } from '../../World';
import { madeLine, ownLine } from './battle';
import { signedStars } from '../star/starRecords';

/* Who duels in the town: players, and those who are made up. Number and day say how far the latter have got. */

export interface Duellist {
  person: Person;
  points: number;
}

/** Places in a line-up. */
export const PLACES = [0, 1, 2, 3, 4];
/** Points among which those of the last tier lie. */
const LAST = 600;

/** Whether duels are open to somebody. */
const isIn = ({ data, world }: Player): boolean =>
  !!world.options.developer || opensSystem(Template.getOpenTempById(systems.SYS_OPEN_UN_LOCK_WPDJ)!, progressOf(data));

/** Points of somebody made up: their tier's, and a little more that changes every day. */
function madePoints({ made, block }: Person, day: number): number {
  const ranks = Template.data.tb_wpdjrank;
  const row = Math.min(ranks.length, block) - 1;
  const { rank_score: least } = ranks[row];
  return least + ((37 * made + 11 * day) % (row + 1 < ranks.length ? ranks[row + 1].rank_score - least : LAST));
}

/** Everybody who duels, the best first. */
export function duellists(world: World): Duellist[] {
  const day = gameDay(world);
  const players = world.everybody().filter(isIn);
  return [
    ...players.map((player) => ({ person: personFrom(player), points: player.data.GetTrumpCardScore() })),
    ...town(world).map((person) => ({ person, points: madePoints(person, day) })),
  ].sort((one, other) => other.points - one.points);
}

/** The ranking: players appear in it with their first duel. */
export const ranked = (world: World): Duellist[] =>
  duellists(world).filter(({ person }) => person.made || world.player(person.guid).data.GetTrumpCardTotalCount());

/** Somebody's place, 0 for none. */
export const rankOf = ({ world, id }: Player, list = ranked(world)): number => list.findIndex(({ person }) => person.guid === id) + 1;

/** Those of a player's line-up who still work for them. */
export function lineUpOf(player: Player): number[] {
  const working = signedStars(player, true);
  return PLACES.map((place) => player.data.GetTrumpCardStarId(place)).filter((star) => working.includes(star));
}

/** How much more a star counts at present. */
const factorIn =
  (world: World) =>
  (star: number): number =>
    themeFactor(Template.getWpdjztTempById(world.object('globalobject', 'global').GetTrumpCardTheme()), Template.getStarTempById(star));

export const playerLine = (player: Player, stars = lineUpOf(player)): BattleStarInfo[] => ownLine(player, stars, factorIn(player.world));

/** The stars with whom somebody answers a challenge: the line-up, or the best. */
export function defenders(world: World, person: Person): BattleStarInfo[] {
  const player = person.made ? undefined : world.find(person.guid);
  if (!player) return madeLine(world, person, 2 * teamScore(person.block) * (0.8 + 0.1 * (person.made % 5)));
  const lineUp = lineUpOf(player);
  return playerLine(player, lineUp.length ? lineUp : starsOf(world, person).map(({ starId }) => starId));
}
