import type { Department } from '../hooks';
import { progressHooks } from './progress';
import { quests } from './quests';

export const questDepartment: Department = {
  rules: [quests],
  hooks: [progressHooks],
};
