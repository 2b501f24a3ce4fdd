import { cheerStars, cheerTerms } from '../../../src/game/data/activity/cheerRules';
import type { Habit } from '../Life';

/** How often somebody wins pages of the contract, of those ten times that one could. */
const ENOUGH = 2;

/** Cheers for the first of the two stars. */
export const habit: Habit = {
  visit(game) {
    const { sync } = game.app;
    const player = game.app.player!;
    if (player.GetCallEndTime() <= sync.serverTimeBys || player.GetCurJieQu() < 2) return;
    const terms = () => cheerTerms(0, player.GetCallCount(0), player.GetVip());
    while (player.GetCallCount(0) < ENOUGH) {
      if (player.GetCallHaoGan(0) >= terms().need) game.ask((network) => network.call_da_call_award(0));
      else if (player.GetDiamond() >= terms().cost) game.ask((network) => network.call_da_call(0));
      else return;
    }
  },
  news: ({ app }) => (app.player!.GetCallCount(0) ? [`star ${cheerStars(app.player!.GetCurJieQu(), app.player!.GetSex())[0]} cheered for`] : []),
};
