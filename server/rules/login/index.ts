/*
 * Gathers the login rules and the profile hooks into one department; the door's rules are not
 * among them.
 */
import type { Department } from '../hooks';
import { clientdata } from './clientdata';
import { command } from './command';
import { profileHooks } from './profile';

export const loginDepartment: Department = {
  rules: [clientdata, command],
  hooks: [profileHooks],
};
