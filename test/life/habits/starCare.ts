import { badgeOf } from '../../../src/game/data/starRules';
import type { Habit } from '../Life';

/** Wins the hearts of stars, and forges their badges. */
export const habit: Habit = {
  visit(game) {
    const { starMgr } = game.app;
    for (const { index, starId } of starMgr.starList) {
      const star = () => starMgr.getStarBYIndex(index)!;
      while (starMgr.starCanShenZao(star())) game.ask((network) => network.call_haogan_star(starId));
      while (starMgr.checkHuiZhang(star())) game.ask((network) => network.call_star_badge_up(starId, 0));
    }
  },
  news({ app: { starMgr } }) {
    const best = (value: (index: number) => number): number => Math.max(0, ...starMgr.starList.map(({ index }) => value(index)));
    const badge = badgeOf(best((index) => starMgr.GetStarBadgeLv(index)));
    const measures = { favour: best((index) => starMgr.GetStarFriendlyLv(index)), badge: badge.streng_id };
    return Object.entries(measures).flatMap(([what, value]) => (value ? [`${what} ${value}`] : []));
  },
};
