import type { Habit } from '../Life';

/** The part of the money that is kept for films. */
const KEPT = 0.3;

/** Trains and advances everybody, the best first. */
export const habit: Habit = {
  visit(game) {
    const { starMgr } = game.app;
    const player = game.app.player!;
    const kept = KEPT * player.GetDollar();
    for (const { index } of starMgr.starList) {
      const star = () => starMgr.getStarBYIndex(index)!;
      for (let before = ''; before !== `${star().starLv} ${star().starStage}`; ) {
        before = `${star().starLv} ${star().starStage}`;
        if (starMgr.starCanTrain(star()) && player.GetDollar() - starMgr.getTrainCost(star().starLv, star().starXing) > kept) game.ask((network) => network.call_shengji_star(index + 1, 0));
        if (starMgr.starCanJinXiu(star())) game.ask((network) => network.call_jinxiu_star(index + 1));
      }
    }
  },
  news: ({ app }) => [`stage ${Math.max(0, ...app.starMgr.starList.map(({ starStage }) => starStage))} of a star`],
};
