/*
 * Registers the guide's rules as a department without hooks.
 */
import type { Department } from '../hooks';
import { guide } from './guide';

export const guideDepartment: Department = {
  rules: [guide],
};
