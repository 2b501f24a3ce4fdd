/*
 * Joins the festival's requests and its film hook into one department.
 */
import type { Department } from '../hooks';
import { festival, festivalHooks } from './festival';

export const festivalDepartment: Department = {
  rules: [festival],
  hooks: [festivalHooks],
};
