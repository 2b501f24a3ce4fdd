import { item } from '../../../src/game/data/item';
import type { TrumpCardSeasonLog } from '../../../src/game/data/market/marketRecords';
import { tierOf } from '../../../src/game/data/market/marketRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import type { DuelSeason } from '../../../src/hanlder/results';
import { monthOf, startOfMonth } from '../../calendar';
import type { Player } from '../../Player';
import type { World } from '../../World';
import { give } from '../items';
import { changeRound, payOnce, type Period } from '../periods';
import { endedFor, endedIn, KEPT, pastOf } from './duelPoints';
import { rankedIds, rankOf } from './duellists';

/* Seasons of duels are months. Places are noted when one ends; for each player it ends in their own turn, before anything else happens to their points. */

/** Lines about seasons that a player can look at. */
const LINES = Array.from({ length: 10 }, (_, place) => place);

/** What is remembered of a player. */
interface Memory {
  /** Points that they have seen last. */
  seen: number;
  /** Challenges that they have lost on a day. */
  day: number;
  lost: number;
  /** The end of a season that they haven't heard of. */
  season?: DuelSeason['season_info'];
  /** The last day whose place was paid. */
  paid?: number;
  /** Seasons that had ended when their points were written last. */
  ended?: number;
}
export const memoryOf = ({ world, id }: Player): Memory => world.noteOf<Memory>('duels', id, { seen: 0, day: 0, lost: 0 });

/** Points of a season: they are there again when the clock has led a player into another one for a while. */
const OWN: Period = { name: 'duels', slots: [], numbers: ['TrumpCardScore'] };

const boardOf = (world: World) => world.object('globalobject', 'global');

/** Who stood where when a season had ended, by how many had before: ids in their order. */
interface Places {
  order: string;
}
const placesOf = (ended: number): string => `duel places ${ended}`;

/** Begins the season of the month, with a theme of its own. Of several that have passed only the first was fought. */
export function keepSeason(world: World): void {
  const board = boardOf(world);
  const season = monthOf(world) + 1;
  const before = board.GetTrumpCardSeason();
  board.SetTrumpCardThemeTime(startOfMonth(world, season));
  if (season === before) return;
  const past = pastOf(world);
  if (before && before < season) {
    world.note<Places>(placesOf(past.ended), { order: '' }).order = rankedIds(world).join(' ');
    world.note<Places>(placesOf(past.ended - LINES.length), { order: '' }).order = '';
    past.seasons = [...past.seasons, before].slice(-LINES.length);
    past.ended++;
  }
  // The clock was ahead, and they go on.
  for (; past.seasons.at(-1)! >= season; past.ended--) past.seasons.pop();
  board.SetTrumpCardSeason(season);
  board.SetTrumpCardTheme(1 + ((season - 1) % Template.data.tb_wpdjzt.length));
}

/** What a season brings to somebody of a tier. */
const seasonReward = (tier: number): number[] => [item.prestige, 50 + 15 * tier, item.diamonds, 20 + 5 * tier];

/** A season ends for a player, and another one begins. It pays once, also when a clock that was ahead lets its month begin again. */
function endSeason(player: Player, season: number, next: number, rank: number): void {
  const { data, world } = player;
  const season_start = startOfMonth(world, season - 1);
  const points = data.GetTrumpCardScore();
  // First of all: saved games know what was paid by its lines.
  const pays = payOnce(player, 'duel season', season_start);
  const log: TrumpCardSeasonLog = { season, jifen: points, rank, season_start, season_ent: startOfMonth(world, season) - 1 };
  for (const place of LINES.slice(1).reverse()) data.SetTrumpCardSeasonLog(place, data.GetTrumpCardSeasonLog(place - 1));
  data.SetTrumpCardSeasonLog(0, JSON.stringify(log));
  changeRound(player, OWN, season_start, startOfMonth(world, next - 1));
  data.SetTrumpCardScore(Math.max(data.GetTrumpCardScore(), Math.floor(KEPT * points)));
  if (!pays) return;
  const memory = memoryOf(player);
  const reward = give(player, seasonReward(tierOf(points)));
  // Of several that were missed, all that they brought is told.
  memory.season = { old_jifen: memory.season?.old_jifen ?? points, jifen: data.GetTrumpCardScore(), reward: [...(memory.season?.reward ?? []), ...reward] };
}

/** A season that has ended while the clock was ahead goes on, with the points that it had. */
function resumeSeasons(player: Player): void {
  const { data, world } = player;
  for (;;) {
    const log = readRecord<TrumpCardSeasonLog>(data.GetTrumpCardSeasonLog(0));
    if (!log || log.season_ent < world.seconds) return;
    for (const place of LINES) data.SetTrumpCardSeasonLog(place, place + 1 < LINES.length ? data.GetTrumpCardSeasonLog(place + 1) : '');
    const points = Math.max(data.GetTrumpCardScore(), log.jifen);
    changeRound(player, OWN, log.season_ent + 1, log.season_start);
    data.SetTrumpCardScore(points);
  }
}

/** Brings a player's points into the present season: whoever reads or changes them does that first. */
export function keepPoints(player: Player): void {
  const { id, world, data } = player;
  const ended = endedIn(world);
  const count = ended - endedFor(player);
  if (!count) return;
  const missed = count > 0 && data.GetTrumpCardTotalCount() ? pastOf(world).seasons.slice(-count) : [];
  missed.forEach((season, turn) => {
    const { order = '' } = world.peek<Places>(placesOf(ended - missed.length + turn)) ?? {};
    endSeason(player, season, missed[turn + 1] ?? monthOf(world) + 1, order.split(' ').indexOf(id) + 1);
  });
  memoryOf(player).ended = ended;
}

/** The place that a player had at a midnight: the season that ran until then has noted it, or else one that they have slept through; otherwise it is the present one. */
export function placeAt(player: Player, at: number): number {
  const past = LINES.flatMap((line) => readRecord<TrumpCardSeasonLog>(player.data.GetTrumpCardSeasonLog(line)) ?? []);
  return past.findLast(({ season_ent }) => season_ent >= at - 1)?.rank ?? rankOf(player);
}

/** Keeps the points of somebody who arrives, perhaps after the clock was set back. */
export function enterSeason(player: Player): void {
  keepSeason(player.world);
  resumeSeasons(player);
  keepPoints(player);
}
