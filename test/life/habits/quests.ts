/*
 * Collects main quest rewards one after another. The current quest is looked up again after each
 * request, so the loop moves along the chain and stops at an unmet target or a missing row.
 */
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import type { Habit } from '../Life';

/** Takes the rewards of the main quests. */
export const habit: Habit = {
  visit(game) {
    const player = game.app.player!;
    const quest = () => Template.getTaskTempById(player.GetZhuXianId());
    while (game.app.guideMgr.isSysOpen(systems.SYS_OPEN_QUEST) && quest() && player.zhuxianValue(quest()!.id) >= quest()!.target)
      game.ask((network) => network.call_complete_zhuxian(0));
  },
  news: ({ app }) => [`quest ${app.player!.GetZhuXianId()}`],
};
