import type { Department } from '../hooks';
import { clientdata } from './clientdata';
import { command } from './command';

export const loginDepartment: Department = {
  rules: [clientdata, command],
};
