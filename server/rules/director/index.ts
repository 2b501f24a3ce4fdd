/*
 * Joins the rules for pieces, growth and scripts with the director's hooks into one department.
 */
import type { Department } from '../hooks';
import { collection } from './collection';
import { director, directorHooks } from './director';
import { works } from './works';

export const directorDepartment: Department = {
  rules: [collection, director, works],
  hooks: [directorHooks],
};
