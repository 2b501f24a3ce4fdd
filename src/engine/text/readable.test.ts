/*
 * Checks that readable keeps a colour that has enough contrast or is not six hex digits, and mixes
 * others with black or white.
 */
import { expect, it } from 'vitest';
import { contrastOf, readable } from './readable';

it('leaves colours alone that can be read, and mixes others until they can, by the size of the letters', () => {
  expect(contrastOf('#000000', '#ffffff')).toBeCloseTo(21);
  expect([readable('#5a2fa6', 'paper', 24), readable('#ffffff', 'night', 24), readable('red', 'paper', 24)]).toEqual(['#5a2fa6', '#ffffff', 'red']);
  const [small, large, light] = [readable('#fa7c00', 'paper', 24), readable('#fa7c00', 'paper', 40), readable('#d01818', 'night', 24)];
  expect([contrastOf(small, '#ffffff') > 4.5, contrastOf(large, '#ffffff') > 3, contrastOf(light, '#3a1c7a') > 4.5]).toEqual([true, true, true]);
  // Size 40 needs a contrast of 3 instead of 4.5, so less black is mixed in and the orange stays
  // lighter.
  expect(contrastOf(large, small)).toBeGreaterThan(1.2);
});
