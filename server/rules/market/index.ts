/*
 * Joins the rules and hooks of duels, market and tour into one department.
 */
import type { Department } from '../hooks';
import { duelHooks, duels } from './duels';
import { market, marketHooks } from './market';
import { tour, tourHooks } from './tour';

export const marketDepartment: Department = {
  rules: [duels, market, tour],
  hooks: [duelHooks, marketHooks, tourHooks],
};
