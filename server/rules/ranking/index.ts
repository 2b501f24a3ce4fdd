/*
 * Joins rules and hooks of the ranking week and the rankings into one department.
 */
import type { Department } from '../hooks';
import { rankingWeek, rankingWeekHooks } from './rankingWeek';
import { rankingHooks, rankings } from './rankings';

export const rankingDepartment: Department = {
  rules: [rankingWeek, rankings],
  hooks: [rankingWeekHooks, rankingHooks],
};
