/*
 * For each star on the roster, requests are repeated until the manager's own check says no, first
 * for favour and then for the badge.
 */
import { badgeOf } from '../../../src/game/data/star/starRules';
import { bestOf, type Habit } from '../Life';

/** Wins the hearts of stars, and forges their badges. */
export const habit: Habit = {
  visit(game) {
    const { starMgr } = game.app;
    for (const { index, starId } of starMgr.starList) {
      // Looked up anew at each check, so that the loops see what the last request changed.
      const star = () => starMgr.getStarBYIndex(index)!;
      while (starMgr.starCanShenZao(star())) game.ask((network) => network.call_haogan_star(starId));
      while (starMgr.checkHuiZhang(star())) game.ask((network) => network.call_star_badge_up(starId, 0));
    }
  },
  news: ({ app }) =>
    bestOf(app, {
      favour: (index) => app.starMgr.GetStarFriendlyLv(index),
      badge: (index) => badgeOf(app.starMgr.GetStarBadgeLv(index)).streng_id,
    }),
};
