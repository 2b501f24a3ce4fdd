import type { Department } from '../hooks';
import { scoutHooks } from './scouts';

export const scoutDepartment: Department = {
  hooks: [scoutHooks],
};
