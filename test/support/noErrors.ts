import { afterEach, beforeAll } from 'vitest';
import { collectErrors, expectNoErrors } from './errors';

// The game goes on after an error, and so would a test: a crash in a rule looks like a refusal to it.
beforeAll(collectErrors);
afterEach(expectNoErrors);
