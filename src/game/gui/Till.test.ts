/*
 * Runs Till against a real server world on a clock that moves only when told, so slow answers,
 * refusals and broken lines come at exact moments. Each test builds its own game and till, acts on
 * the server through game.change, and advances the clock before it looks at the outcome. The first
 * covers pay, which guards against double taps; the second request, which reports success; the
 * third take, whose requests run side by side.
 */
import { beforeAll, expect, it } from 'vitest';
import { give } from '../../../server/rules/items';
import { tellTimeToAll } from '../../../server/rules/login/door';
import { World } from '../../../server/World';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { BOUGHT } from '../../hanlder/results';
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
  // Bytes are copied at the call, because they go out only 5000 ms later and must still be what
  // was written then.
  network.send = (data) => clock.once({}, LATE, () => send(new Uint8Array(data)));
  const till = new Till(app);
  const tap = (after: number, place = 0): boolean => {
    clock.advance(after);
    return till.pay(() => network.call_open_grid(place));
  };
  // The taps fall at 0, 200 and 3700 ms. The second is inside the pause of 400 ms; the third is
  // past it, but the request reaches the server only at 5000.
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
  // The request sent before the break would have arrived much later than this. It no longer blocks
  // the till, since its wait ended with the line.
  expect(tap(0)).toBe(true);
});

it('tells that something was done when the server has done it, and not what it has refused or never heard', () => {
  const game = new TestGame(new World());
  const { network, player, app } = game;
  const { clock } = game.world;
  const till = new Till(app);
  const places = (): number => app.player!.GetStarGrid();
  const told: string[] = [];
  const ask = (name: string): boolean =>
    till.request(
      () => network.call_open_grid(0),
      places,
      () => told.push(name),
    );
  game.change(({ data }) => data.SetDiamond(0));
  // Without diamonds the grid count reads the same before and after, so this name must never be
  // told.
  ask('too dear');
  clock.advance(1000);
  game.change(() => give(player, [item.diamonds, 1e6]));
  ask('place');
  expect(told).toEqual([]);
  clock.advance(1000);
  till.request(
    () => network.call_buy_something(1, 1, 0),
    BOUGHT,
    () => told.push('things'),
  );
  clock.advance(1000);
  expect(told).toEqual(['place', 'things']);

  // The line breaks; only when the player's objects have come anew can anybody say what became of it.
  for (const [name, more] of [
    ['lost', 0],
    ['done, its answer lost', 1],
  ] as const) {
    ask(name);
    network.close();
    // While this flag is up the till counts as away and the wait stays open. The count set below
    // is therefore in place before it is compared: unchanged means lost, one more means done.
    Object.assign(app, { isReconnect: true });
    network.connect();
    clock.advance(1000);
    app.player!.SetStarGrid(places() + more);
    Object.assign(app, { isReconnect: false });
    clock.advance(1000);
  }
  expect(told.slice(2)).toEqual(['done, its answer lost']);
});

it('takes what costs nothing one beside the other, and tells of each only what was its own', () => {
  const game = new TestGame(new World());
  const { network, player, app } = game;
  const { clock } = game.world;
  game.change(() => {
    give(player, [item.diamonds, 1e6]);
    player.data.SetVip(8);
  });
  const send = network.send.bind(network);
  network.send = (data) => clock.once({}, LATE, () => send(new Uint8Array(data)));
  const till = new Till(app);
  const done: string[] = [];
  const take = (name: string, product: number) =>
    till.take(
      () => network.call_buy_something(product, 1, 0),
      BOUGHT,
      () => done.push(name),
    )!;
  const waits = [take('first', 1), take('refused', 0), take('last', 1)];
  // Requests made by take leave the till free, even with three of them under way.
  expect([till.isFree, waits.map((wait) => wait())]).toEqual([true, [true, true, true]]);
  clock.advance(2 * LATE);
  // Product 0 yields no result of its own, and the one for the first request must not count for
  // it.
  expect([done, waits.map((wait) => wait())]).toEqual([
    ['first', 'last'],
    [false, false, false],
  ]);
});
