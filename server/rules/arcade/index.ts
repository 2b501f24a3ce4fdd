/*
 * Joins the arcade's rule and its hooks into one department.
 */
import type { Department } from '../hooks';
import { arcade, arcadeHooks } from './arcade';

export const arcadeDepartment: Department = {
  rules: [arcade],
  hooks: [arcadeHooks],
};
