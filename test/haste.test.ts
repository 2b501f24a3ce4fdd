/*
 * Lets Hasty play with three different delays of the answers, and expects a film poster after
 * each.
 */
import { expect, it } from 'vitest';
import { begin } from './support/begin';
import { Hasty } from './support/Hasty';

it.each([0, 100, 300])('leads on who is faster than the tutorial, with answers %i ms late', async (late) => {
  const hasty = await begin(Hasty, (player) => player.connect());
  await hasty.play(late);
  expect(await hasty.posters()).not.toEqual([]);
});
