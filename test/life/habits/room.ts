/*
 * A visit asks for the sign-in, the wheel and the card before it looks at tb_mrrw. Rows there with
 * a type are tasks, and rows without one are chests, matched by position to the thresholds in
 * CHESTS.
 */
import { CHESTS } from '../../../src/game/data/activity/roomRules';
import { Template } from '../../../src/game/data/Template';
import type { Habit } from '../Life';

/** Signs in, turns the wheel as long as there are coins, and takes free cards and what the tasks of the day bring. */
export const habit: Habit = {
  visit(game, life) {
    const { activityMgr } = game.app;
    const player = game.app.player!;
    if (activityMgr.issevensign()) game.ask((network) => network.call_sign(activityMgr.getcurday()));
    // The condition is asked again after each request, so the loop ends only once a request has
    // changed what isluckzhuan sees.
    while (activityMgr.isluckzhuan()) game.ask((network) => network.call_zhuanpan(0));
    if (activityMgr.istakeall()) game.ask((network) => network.call_get_film_card());
    const tasks = Template.data.tb_mrrw.filter(({ type }) => type);
    const chests = Template.data.tb_mrrw.filter(({ type }) => !type).slice(0, CHESTS.length);
    for (const { id, type, goal } of tasks) {
      // Ids count from one, the bits from zero.
      if (player.GetDayQuestBit(id - 1) || player.GetDayQuestVal(type) < goal) continue;
      game.ask((network) => network.call_day_quest(id));
      life.tasks.add(id);
    }
    chests.forEach(({ id }, chest) => {
      if (!player.GetDayQuestBit(id - 1) && player.GetDayQuestVal(0) >= CHESTS[chest]) game.ask((network) => network.call_day_quest(id));
    });
  },
  news: () => [],
};
