import { questCounters } from '../../../content/tables/counters';
import { questProgress } from '../../../src/game/data/quest/questRules';
import { Template } from '../../../src/game/data/Template';
import type { Hooks } from '../hooks';

/** What quests asked for in earlier versions, by their numbers, where that doesn't do any more. */
const asked: readonly (readonly [quest: number, deed: keyof typeof questCounters, target: number])[] = [
  [1, 'training', 5],
  [3, 'films', 2],
  [13, 'topLevel', 25],
  [16, 'films', 10],
  [17, 'promotions', 5],
  [21, 'waves', 8],
  [22, 'targets', 3],
  [23, 'stars', 10],
  [26, 'hits', 5],
  [27, 'block', 7],
  [31, 'collected', 5],
  [32, 'advancement', 20],
  [37, 'bestTakings', 2_000_000],
  [37, 'training', 700],
  [41, 'topLevel', 80],
  [48, 'hits', 30],
  [48, 'block', 12],
];

/** Whoever had done their quest before it changed, and not taken its reward, has done what it asks for now. */
export const earlierQuestHooks: Hooks = {
  enter({ data, id, world }) {
    const look = world.note(`quests ${id}`, { kept: false });
    if (look.kept) return;
    look.kept = true;
    const quest = Template.getTaskTempById(data.GetZhuXianId());
    const wasDone = asked.some(([number, deed, target]) => number === quest?.id && questProgress({ type: questCounters[deed] }, data) >= target);
    if (quest && wasDone) data.SetZhuXianVal(quest.type, Math.max(data.GetZhuXianVal(quest.type), quest.target));
  },
};
