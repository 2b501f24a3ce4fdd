/*
 * Fixes Math.random to show where countFor tips over: 4.12 + 0.87 stays 4, 4.12 + 0.89 gives 5.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { countFor } from './drops';

afterEach(() => void vi.restoreAllMocks());

it.each([
  [4.12, 0.87, 4],
  [4.12, 0.89, 5],
  [4, 0.999, 4],
])('a bonus that brings %d things leaves the rest to luck', (value, luck, count) => {
  vi.spyOn(Math, 'random').mockReturnValue(luck);
  expect(countFor(value)).toBe(count);
});
