import { questProgress } from '../../src/game/data/questRules';
import { Template } from '../../src/game/data/Template';
import { Operation_Fields } from '../../src/hanlder/Operation_Fields';
import { Refusal } from '../Refusal';
import type { Rules } from '../Rules';
import { give } from './items';
import { needSystem } from './systems';

const { OPRATE_ZHUXIAN, OPRATE_ZHUXIAN_SUCCESS } = Operation_Fields;

export const quests: Rules = {
  /** Takes the reward of the present quest and goes on to the next. The number that clients send means nothing. */
  complete_zhuxian(player) {
    needSystem(player, 'SYS_OPEN_QUEST');
    const { data } = player;
    const quest = Template.getTaskTempById(data.GetZhuXianId());
    if (!quest || questProgress(quest, data) < quest.target) throw new Refusal();
    data.SetZhuXianId(quest.id + 1);
    player.result(OPRATE_ZHUXIAN, OPRATE_ZHUXIAN_SUCCESS, JSON.stringify(give(player, quest.reward)));
  },
};
