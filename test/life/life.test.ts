import { expect, it } from 'vitest';
import { MemoryStorage } from '../../server/Storage';
import { TestGame } from '../../server/testGame';
import { World } from '../../server/World';
import { live } from './live';

it('leads through the first days without a request in vain, to a game that can be gone on with', async () => {
  const storage = new MemoryStorage();
  const { days, faults, world } = await live('daily', 5, storage);
  expect([...faults]).toEqual([]);
  const { tier } = days.findLast(({ films }) => films)!;
  expect(tier).toBeGreaterThan(4);
  const { app } = new TestGame(new World({ clock: world.clock, storage }), 'daily');
  expect(app.player!.GetCurJieQu()).toBe(tier);
});
