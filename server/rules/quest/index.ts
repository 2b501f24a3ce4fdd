/*
 * Joins the quest rules with the hooks for earlier quests and for progress.
 */
import type { Department } from '../hooks';
import { earlierQuestHooks } from './earlierQuests';
import { progressHooks } from './progress';
import { quests } from './quests';

export const questDepartment: Department = {
  rules: [quests],
  hooks: [earlierQuestHooks, progressHooks],
};
