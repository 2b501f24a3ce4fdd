/*
 * Spends dollars on training and advancing stars, going through the star list in order. Each star
 * is worked on until a full pass changes nothing, then the next has its turn. Every purchase must
 * first pass canSpare, which guards the player's money.
 */
import { item } from '../../../src/game/data/item';
import { valueIn } from '../../../src/game/data/pairs';
import { advancement, levelCap, trainMany } from '../../../src/game/data/star/starRules';
import type { Star } from '../../../src/game/object/Star';
import { canSpare, type Habit } from '../Life';

const ONE = 0;
const MANY = 1;
/** How many levels are something to tell. */
const STEP = 10;

/** Trains and advances everybody, the best first. */
export const habit: Habit = {
  visit(game) {
    const { starMgr } = game.app;
    const player = game.app.player!;
    for (const { index } of starMgr.starList) {
      const star = () => starMgr.getStarBYIndex(index)!;
      // The empty start value differs from any level and stage, so the first pass always runs; a
      // pass without change ends the loop. The star is fetched anew each time because the requests
      // alter it.
      for (let before = ''; before !== `${star().starLv} ${star().starStage}`;) {
        before = `${star().starLv} ${star().starStage}`;
        const many = trainMany(star().starLv, star().starXing, levelCap(player.GetCurJieQu()));
        if (many.levels > 1 && canSpare(player, { dollars: many.cost })) game.ask((network) => network.call_shengji_star(index + 1, MANY));
        else if (starMgr.starCanTrain(star()) && canSpare(player, { dollars: starMgr.getTrainCost(star().starLv, star().starXing) }))
          game.ask((network) => network.call_shengji_star(index + 1, ONE));
        // Without a row for the next stage the cost list is empty.
        const { cost = [] } = advancement(star().starId, star().starStage + 1) ?? {};
        if (starMgr.starCanJinXiu(star()) && canSpare(player, { dollars: valueIn(cost, item.dollars) }))
          game.ask((network) => network.call_jinxiu_star(index + 1));
      }
    }
  },
  news({ app }) {
    const best = (value: (star: Star) => number): number => Math.max(0, ...app.starMgr.starList.map(value));
    return [`stage ${best(({ starStage }) => starStage)} of a star`, `level ${STEP * Math.floor(best(({ starLv }) => starLv) / STEP)} of a star`];
  },
};
