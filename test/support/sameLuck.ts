import { beforeEach } from 'vitest';
import { lot } from '../../src/utils/lot';

// Chance deals every test the same in every run, whichever others run before it: one that fails can be run again and fails again.
let draws = 0;
Math.random = () => lot('a test', draws++);
beforeEach(() => void (draws = 0));
