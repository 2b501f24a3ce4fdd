/*
 * Queues the same errand twice for three players, one of whom has left, and checks who is visited
 * and when: the player finished by hand at once, the other one present after the clock moves on.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../src/base/Clock';
import { loadTables } from '../test/support/tables';
import { TestGame } from '../test/support/TestGame';
import type { Player } from './Player';
import { World } from './World';

beforeAll(loadTables);

it('does once what is due for each in the game, and first for whoever asks for something', () => {
  const world = new World({ clock: new Clock(new Date(2030, 4, 1, 12).getTime()) });
  const [ada, bob, cleo] = ['Ada', 'Bob', 'Cleo'].map((name) => new TestGame(world, name));
  bob.leave();
  const done: string[] = [];
  const visit = ({ id }: Player) => void done.push(id);
  // Both rounds pass the same function, so the set of each player holds it once.
  for (const { player } of [ada, bob, cleo]) for (let times = 0; times < 2; times++) world.errands.add(player, visit);
  world.errands.finish(cleo.player);
  expect(done).toEqual([cleo.player.id]);
  world.clock.advance(1000);
  expect(done).toEqual([cleo.player.id, ada.player.id]);
});
