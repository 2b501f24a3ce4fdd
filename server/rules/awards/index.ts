/*
 * Joins the awards rules with the hooks for awards and evenings.
 */
import type { Department } from '../hooks';
import { awardHooks, awards } from './awards';
import { eveningHooks } from './evening';

export const awardsDepartment: Department = {
  rules: [awards],
  hooks: [awardHooks, eveningHooks],
};
