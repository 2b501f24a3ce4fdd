/*
 * Claims event rewards whose state is ready, and passes over all others. Goals for recharging and
 * spending come first, then the daily boxes, and last the goals of themed events, which need the
 * refreshed event list.
 */
import { dailyBox, GOAL_PANELS, RECHARGED, rechargeGoals, SINGLE, SPENT, themedGoals } from '../../../src/game/data/event/eventRules';
import { Template } from '../../../src/game/data/Template';
import type { Habit } from '../Life';

/** Takes whatever was reached in the events that run. */
export const habit: Habit = {
  visit(game) {
    const { activityMgr } = game.app;
    const player = game.app.player!;
    for (const kind of [RECHARGED, SPENT, SINGLE]) {
      for (const { row, state } of rechargeGoals(player, kind)) if (state === 'ready') game.ask((network) => network.call_cx_hd(row.id));
    }
    for (const { id } of Template.data.tb_mrcz) if (dailyBox(player, id) === 'ready') game.ask((network) => network.call_cx_mrcz(id));
    // Nobody else looks: there is no main screen.
    activityMgr.updateactivityHuoDonginfo();
    // Only panels that consist of goals are walked through. A claim needs both the type of the
    // panel and the id of the row.
    for (const { type, subType } of activityMgr.activityHuoDongObj.filter(({ type }) => GOAL_PANELS.includes(type))) {
      for (const { row, state } of themedGoals(activityMgr, activityMgr.curActId, type, subType)) {
        if (state === 'ready') game.ask((network) => network.call_yunying_huodong_base(activityMgr.curActId, type, row.id, 0));
      }
    }
  },
  news: () => [],
};
