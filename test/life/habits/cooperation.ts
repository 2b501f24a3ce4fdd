/*
 * Keeps a weekly cooperation between two players going. A visit finds a partner if there is none,
 * then lets work claim the rewards of one stage after another until it reports that no further
 * stage can follow, and finally claims the reward for the total score. Progress on tasks comes
 * from a message that is asked for anew for each stage.
 */
import type { TestGame } from '../../support/TestGame';
import { readRecord } from '../../../src/game/data/readRecord';
import type { TeamTaskInfo } from '../../../src/game/data/people/socialRecords';
import { COOPERATIONS, stageNeed, STAGES } from '../../../src/game/data/people/socialRules';
import { systems } from '../../../src/game/data/systemRules';
import { Template } from '../../../src/game/data/Template';
import { MSG_TEAM_TASK_QUEY } from '../../../src/hanlder/messages';
import { hear } from '../hear';
import type { Habit } from '../Life';

/**
 * These three go first in call_team_task_award and choose the kind of reward. The second argument
 * depends on them: the number of the following stage, the id of a task, or 0.
 */
const STAGE = 0;
const TASK = 1;
const SCORE = 2;

/** Takes what the tasks of the present stage have brought. Says whether the next stage may have begun. */
function work(game: TestGame): boolean {
  const player = game.app.player!;
  const info = readRecord<TeamTaskInfo>(hear(game, MSG_TEAM_TASK_QUEY, (network) => network.call_team_task_quey(''))?.data ?? '');
  const stage = player.GetXieZuoRenWu(0);
  // Stages count from 1 and the list from 0, so stage 2 reads task_2 and target[1]. A stage
  // without an entry, or a missing answer, gives no tasks.
  const tasks = [info?.task_1, info?.task_2, info?.task_3, info?.task_4][stage - 1] ?? [];
  for (const { id, count } of tasks) {
    if (!player.GetTeamTaskRWBit(id - 1) && count >= Template.getRwTempById(id)!.target[stage - 1])
      game.ask((network) => network.call_team_task_award(TASK, id));
  }
  // Stops when the stage still lacks progress or its reward has been taken; the second check keeps
  // the loop in visit from claiming twice.
  if (player.GetXieZuoRenWu(1) < stageNeed(stage) || player.GetTeamTaskJDBit(stage)) return false;
  game.ask((network) => network.call_team_task_award(STAGE, stage + 1));
  return stage < STAGES;
}

/** Finds somebody to work with each week, and takes what the two have reached. */
export const habit: Habit = {
  visit(game) {
    const { guideMgr, socialMgr, sync } = game.app;
    const player = game.app.player!;
    if (!guideMgr.isSysOpen(systems.SYS_OPEN_XIEZHU)) return;
    if (!player.GetTeamTaskGuid()) {
      // Both limits concern only the search for a new partner; a running cooperation goes on
      // regardless.
      if (player.GetXieZuoCount() >= COOPERATIONS || sync.serverTimeBys < player.GetCanXieZuoTime()) return;
      game.ask((network) => network.call_team_task_matching());
    }
    socialMgr.setRemoteGuid(player.GetTeamTaskGuid());
    while (work(game));
    if (!player.GetTeamTaskQMBit(0) && player.GetXieZuoJiFen() >= Template.getConfigTempById(1).xz_target)
      game.ask((network) => network.call_team_task_award(SCORE, 0));
  },
  news: ({ app }) => (app.player!.GetTeamTaskGuid() ? [`stage ${app.player!.GetXieZuoRenWu(0)} of a cooperation`] : []),
};
