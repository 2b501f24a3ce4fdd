/*
 * Gathers the rules and hooks of the activity room, the season and cheering into one department.
 */
import type { Department } from '../hooks';
import { activityRoom, activityRoomHooks } from './activityRoom';
import { cheering, cheeringHooks } from './cheering';
import { season, seasonHooks } from './season';

export const activityDepartment: Department = {
  rules: [activityRoom, season, cheering],
  hooks: [activityRoomHooks, seasonHooks, cheeringHooks],
};
