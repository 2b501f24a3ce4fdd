/*
 * Plays the season through a whole test game whose clock starts at ten in the morning for each
 * test. Requests go through the network calls of the client, while experience and payments are
 * also put straight on the player. The results are read from the player that the app holds.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Clock } from '../../../src/base/Clock';
import { item } from '../../../src/game/data/item';
import { loadTables } from '../../../test/support/tables';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../World';
import { give, pay } from '../items';
import { spreadWord } from './season';

const at = (day: number, hour: number) => new Date(2030, 4, day, hour).getTime();

let game: TestGame;
beforeAll(loadTables);
beforeEach(() => {
  game = new TestGame(new World({ clock: new Clock(at(1, 10)) }));
});
const me = () => game.app.player!;
/** "消费钻石500" of the season's tasks. */
const SPEND = 5;

it('pays for a task once, raises the level with it, and begins the tasks anew in the evening', () => {
  const claim = () => game.ask((network) => network.call_koubei_reward(SPEND));
  expect(claim()).toEqual([]);
  game.change((player) => {
    spreadWord(player, 900);
    give(player, [item.diamonds, 600]);
    pay(player, [item.diamonds, 500]);
  });
  expect(claim()).toEqual(['SEASON_PAID']);
  expect(claim()).toEqual([]);
  // 900 and 240, of which the first level took 1000.
  expect([me().GetKouBeiLevel(), me().GetKoBeiExp()]).toEqual([2, 140]);
  game.sleepUntil(at(1, 21));
  // The turn at nine clears flags and counters but not the level. Flags count from 0 and task ids
  // from 1, hence the subtraction.
  expect([me().GetKouBeiCompleteFlag(SPEND - 1), me().GetKouBeiCount(2), me().GetKouBeiLevel()]).toEqual([false, 0, 2]);
});

it('gives each level once, the advanced row only to who has bought it, and starts over after four weeks', () => {
  const take = (level: number, track: number) => game.ask((network) => network.call_koubei_level_reward(level, track)).map((told) => told.split(' ')[0]);
  // In turn: paid, already taken, no pass, level 2 while the player is at 1, and no such row.
  expect([take(1, 1), take(1, 1), take(1, 2), take(2, 1), take(99, 1)]).toEqual([
    ['SEASON_PAID'],
    ['OPRATE_KOUBEI_GET'],
    ['OPRATE_KOUBEI_RECHARGE'],
    ['OPRATE_KOUBEI_LEVEL'],
    ['OPRATE_KOUBEI_TEMP'],
  ]);
  game.world.options.developer = true;
  game.ask((network) => network.call_recharge(23, '', '', '', 0));
  // The purchase brings the pass and lifts the level to 21, so 22 is the first one refused.
  expect([take(1, 2), take(21, 2), take(22, 2), me().GetKouBeiLevel()]).toEqual([['SEASON_PAID'], ['SEASON_PAID'], ['OPRATE_KOUBEI_LEVEL'], 21]);
  game.sleepUntil(at(29, 0));
  expect([me().GetKouBeiLevel(), me().GetKouBeiIssue(), take(1, 2)]).toEqual([1, 1, ['OPRATE_KOUBEI_RECHARGE']]);
});
