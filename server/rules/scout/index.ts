import type { Department } from '../hooks';
import { scoutHooks, scouts } from './scouts';

export const scoutDepartment: Department = {
  rules: [scouts],
  hooks: [scoutHooks],
};
