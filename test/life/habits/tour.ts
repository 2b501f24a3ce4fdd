/*
 * The visit calls contest until it returns false, and each call sends at most one attack. To
 * choose a venue, contest asks through holdersOf who performs there, which sends a query and reads
 * the answer that hear caught. It then compares the summed scores of the best free stars with the
 * score of the holder.
 */
import { contestCost, isTourLeft, tourLevel, venuesOf } from '../../../src/game/data/market/marketRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import type { TourGymInfo, TourInfo } from '../../../src/game/data/market/tourRecords';
import { MSG_TOUR_QUERY_GYM } from '../../../src/hanlder/messages';
import { VENUES_SEEN } from '../../../src/hanlder/results';
import type { TestGame } from '../../support/TestGame';
import { hear } from '../hear';
import type { Habit } from '../Life';

/** Tickets that the campaign keeps. */
const RESERVE = 10;

/** Who performs at the venues of a kind. */
const holdersOf = (game: TestGame, level: number, kind: number): TourGymInfo[] =>
  VENUES_SEEN.read(hear(game, MSG_TOUR_QUERY_GYM, (network) => network.call_tour_query_gym(level, kind, 0, ''))?.data ?? '')?.info ?? [];

/** Sends the strongest stars who are free to the best venue that they are sure to win, as long as there is a place for it. */
function contest(game: TestGame): boolean {
  const { marketMgr, starMgr } = game.app;
  const player = game.app.player!;
  const block = player.GetCurJieQu();
  // With a limit of 5, 2 bought and 6 used, one attempt is left.
  const attempts = Template.getXhycconfigTempById(1).zd_limit + player.GetTourBuyCount() - player.GetTourCount();
  // The reserve must remain after paying: a contest that costs 5 needs 15 tickets.
  if (attempts < 1 || marketMgr.tickets < RESERVE + contestCost(player.GetTourCount()) || !marketMgr.checkCanGrab()) return false;
  const stars = starMgr.starList.filter(({ index }) => !starMgr.IsStarTour(index));
  const scores = marketMgr.calcStarScore(stars, true, (_, value) => value);
  // Scores come back in the order of stars, so they are paired by place before sorting.
  const line = stars.map(({ starId: id }, place) => ({ id, score: scores[place] })).sort((one, other) => other.score - one.score);
  // Goes down from the highest level, and the first level for which isTourLeft holds ends the
  // search instead of being skipped.
  for (let level = tourLevel(block); level > 0 && !isTourLeft(level, block); level--) {
    for (const kind of [...new Set(venuesOf(level).map(({ gym_type }) => gym_type))].reverse()) {
      for (const { id, guid, score, protect_time } of holdersOf(game, level, kind).reverse()) {
        const sent = line.slice(0, Template.getXhycTempById(id)!.star_limit);
        // A tie is not enough: 40 and 30 against 70 is passed over.
        const isSure = sent.reduce((sum, star) => sum + star.score, 0) > score;
        if (guid === player.getGuid() || protect_time > game.world.seconds || !isSure) continue;
        game.ask((network) => network.call_tour_attack(id, guid, JSON.stringify(sent)));
        // Leaves after one attack, because free stars, tickets and attempts must be worked out
        // again for the next.
        return true;
      }
    }
  }
  return false;
}

/** Keeps all places on tour busy. */
export const habit: Habit = {
  visit(game) {
    if (!game.app.guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_XHYC)) return;
    while (contest(game));
  },
  news({ app }) {
    // A place without a record becomes an empty list, which flatMap drops.
    const held = [0, 1, 2, 3, 4].flatMap((place) => readRecord<TourInfo>(app.player!.GetTourInfo(place)) ?? []);
    return held.map(({ id }) => {
      const { level_type, gym_name } = Template.getXhycTempById(id)!;
      return `venue ${level_type} ${gym_name}`;
    });
  },
};
