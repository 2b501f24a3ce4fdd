/*
 * Joins the rules for career and targets with the target hooks.
 */
import type { Department } from '../hooks';
import { career } from './career';
import { targetHooks, targets } from './targets';

export const careerDepartment: Department = {
  rules: [career, targets],
  hooks: [targetHooks],
};
