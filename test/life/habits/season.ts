/*
 * Finished tasks are claimed before getRewardData is read, so a level that they bring counts in
 * the same visit.
 */
import { ADVANCED_PASS, BASE, seasonTask } from '../../../src/game/data/activity/seasonRules';
import { Template } from '../../../src/game/data/Template';
import type { Habit } from '../Life';

/** Spreads the word, level by level, and takes what each of them brings. */
export const habit: Habit = {
  visit(game) {
    const { activityMgr } = game.app;
    const player = game.app.player!;
    for (const row of Template.data.tb_kbrw) {
      const task = seasonTask(player, row);
      // isMaxLv is asked for each row, since an earlier claim may have reached the top.
      if (task && task.done >= task.goal && !player.GetKouBeiCompleteFlag(row.id - 1) && !activityMgr.isMaxLv())
        game.ask((network) => network.call_koubei_reward(row.id));
    }
    for (const { row, level, isBought, isTaken } of activityMgr.getRewardData()) {
      if (level < row.kb_level) continue;
      // The second track is tried only if it was bought; each track has its own flag in isTaken.
      for (const track of isBought ? [BASE, ADVANCED_PASS] : [BASE])
        if (!isTaken[track]) game.ask((network) => network.call_koubei_level_reward(row.id, track));
    }
  },
  news: ({ app }) => [`season level ${app.player!.GetKouBeiLevel()}`],
};
