/*
 * Joins the rules for stars, badges and sets with the hooks of badges and sets.
 */
import type { Department } from '../hooks';
import { starBadgeHooks, starBadges } from './starBadges';
import { starSetHooks, starSets } from './starSets';
import { stars } from './stars';

export const starDepartment: Department = {
  rules: [stars, starBadges, starSets],
  hooks: [starBadgeHooks, starSetHooks],
};
