/*
 * Bundles the battle rules with the hooks that drive their phases.
 */
import type { Department } from '../hooks';
import { groupBattle } from './groupBattle';
import { groupPhaseHooks } from './groupPhases';

export const groupBattleDepartment: Department = {
  rules: [groupBattle],
  hooks: [groupPhaseHooks],
};
