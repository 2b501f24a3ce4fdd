import { beforeAll, expect, it } from 'vitest';
import { give } from '../../../server/rules/items';
import { tellTimeToAll } from '../../../server/rules/login/door';
import { World } from '../../../server/World';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { item } from '../data/item';
import { Till } from './Till';

beforeAll(loadTables);

/** Milliseconds that the server takes for each request. */
const LATE = 5000;

it('pays once for hasty taps, and again when the server is done with that, however late, or has lost it with the line', () => {
  const game = new TestGame(new World());
  const { network, player, app } = game;
  const { clock } = game.world;
  game.change(() => give(player, [item.diamonds, 1e6]));
  const send = network.send.bind(network);
  network.send = (data) => clock.once({}, LATE, () => send(new Uint8Array(data)));
  const till = new Till(app);
  const tap = (after: number, place = 0): boolean => {
    clock.advance(after);
    return till.pay(() => network.call_open_grid(place));
  };
  expect([tap(0), tap(200), tap(3500)]).toEqual([true, false, false]);
  // Something else that the server says is no answer.
  game.change(() => {
    give(player, [item.dollars, 1]);
    tellTimeToAll(game.world);
  });
  expect([tap(0), tap(2000)]).toEqual([false, true]);
  clock.advance(2 * LATE);
  expect(player.data.GetStarGridBuyCount()).toBe(2);
  // What is refused without a word is over as well.
  expect([tap(0, 1), tap(LATE / 2), tap(LATE)]).toEqual([true, false, true]);

  network.close();
  clock.advance(100);
  expect(tap(500)).toBe(false);
  network.connect();
  clock.advance(100);
  expect(tap(0)).toBe(true);
});
