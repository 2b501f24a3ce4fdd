/*
 * Joins the rules for star cars with their evening hook.
 */
import type { Department } from '../hooks';
import { starCarHooks, starCars } from './starCars';

export const carDepartment: Department = {
  rules: [starCars],
  hooks: [starCarHooks],
};
