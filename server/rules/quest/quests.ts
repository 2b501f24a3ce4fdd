import { questProgress } from '../../../src/game/data/quest/questRules';
import { Template } from '../../../src/game/data/Template';
import { QUEST_PAID } from '../../../src/hanlder/results';
import type { Rules } from '../rule';
import { claim } from '../claims';
import { needSystem } from '../systems';

export const quests: Rules = {
  /** Takes the reward of the present quest and goes on to the next. The number that clients send means nothing. */
  complete_zhuxian: claim({
    row: (_request, { data }) => Template.getTaskTempById(data.GetZhuXianId()),
    ready(player, quest) {
      needSystem(player, 'SYS_OPEN_QUEST');
      return questProgress(quest, player.data) >= quest.target;
    },
    mark: { has: ({ data }, { id }) => data.GetZhuXianId() > id, set: ({ data }, { id }) => data.SetZhuXianId(id + 1) },
    reward: (_player, { reward }) => reward,
    told: QUEST_PAID,
  }),
};
