/*
 * Spends the collected materials of one kind of event on its exchange offers. The event list is
 * refreshed first, because the panel found in it decides which offers apply; without a panel no
 * offer matches.
 */
import { Template } from '../../../src/game/data/Template';
import { ACTIVITY_TYPE_QMFL } from '../../../src/game/object/ActivityField';
import { BAG_TYPE_CAILIAO } from '../../../src/game/object/ItemField';
import type { Habit } from '../Life';

/** Turns what an event collects into the best that it can buy. */
export const habit: Habit = {
  visit(game) {
    const { activityMgr, itemMgr } = game.app;
    activityMgr.updateactivityHuoDonginfo();
    const panel = activityMgr.activityHuoDongObj.find(({ type }) => type === ACTIVITY_TYPE_QMFL);
    // Later rows of the table come first. Since filter makes a new array, reverse leaves the
    // template in its order.
    const wishes = Template.data.tb_hd_qmfl.filter(({ type }) => type === panel?.subType).reverse();
    const exchange = (id: number): boolean =>
      game.ask((network) => network.call_yunying_huodong_base(activityMgr.curActId, ACTIVITY_TYPE_QMFL, id, 0)).length > 0;
    // Repeats an offer until the materials run out or an exchange brings no answer.
    for (const { id, need } of wishes) while (itemMgr.checkItemCount(need, BAG_TYPE_CAILIAO) && exchange(id));
  },
  news: () => [],
};
