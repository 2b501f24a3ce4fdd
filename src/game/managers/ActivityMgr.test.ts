/*
 * Checks what the activity manager says about free film cards, recharge offers and notices. Each
 * test starts a game at a chosen time of day, changes the player's marks and asks the manager
 * again. The tables are loaded once and shared by all tests.
 */
import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { Clock } from '../../base/Clock';
import { TestGame } from '../../../test/support/TestGame';
import { World } from '../../../server/World';
import { Sync } from '../../utils/Sync';
import { loadTables } from '../../../test/support/tables';
import { Template } from '../data/Template';
import { BIT_1_FILM_CARD, BIT_FIRST_RECHARGE_AWARD } from '../object/PlayerDataField';

beforeAll(loadTables);

/** A game that begins at a time of day. */
function gameAt(hour: number, minute = 0): TestGame {
  // Months count from 0, so 4 is May. Game and server get the same clock, and it is set before the
  // game is made.
  const clock = new Clock(new Date(2024, 4, 1, hour, minute).getTime());
  Sync.clock = clock;
  return new TestGame(new World({ clock }));
}

test.each([
  { time: [8, 59], states: [0, 0, 0] },
  { time: [9, 1], states: [1, 0, 0] },
  { time: [20, 50], states: [2, 2, 1] },
  // From nine in the evening on it is about tomorrow's.
  { time: [21, 1], states: [0, 0, 0] },
])('free film cards at $time', ({ time: [hour, minute], states }) => {
  const game = gameAt(hour, minute);
  const { activityMgr } = game.app;
  const now = (): number[] => [0, 1, 2].map((card) => activityMgr.getlingqustate(card));
  // A card with its mark set counts as taken whatever the time, so the marks are cleared first to
  // let the hour decide.
  game.change(({ data }) => [0, 1, 2].forEach((card) => data.SetPlayerBit(BIT_1_FILM_CARD + card, false)));
  expect(now()).toEqual(states);
  game.change(({ data }) => data.SetPlayerBit(BIT_1_FILM_CARD, true));
  // Taken is 3 even before the card's time has come, and the other two cards keep their states.
  expect(now()).toEqual([3, ...states.slice(1)]);
});

test('offers follow each other until none is left', () => {
  const game = gameAt(12);
  const { activityMgr } = game.app;
  const offers = [activityMgr.getCurZhongZhiId()];
  game.change(({ data }) => data.SetPlayerBit(BIT_FIRST_RECHARGE_AWARD, true));
  for (const offer of [8, 9, 10, 11, 12]) {
    // Each offer is noted before it is marked as bought, which brings up the next; after 12 the
    // answer is 0.
    offers.push(activityMgr.getCurZhongZhiId());
    game.change(({ data }) => data.SetFirstRechargeBit(offer - 1, true));
  }
  offers.push(activityMgr.getCurZhongZhiId());
  expect(offers).toEqual([6, 8, 9, 10, 11, 12, 0]);
});

test('a notice is new until it was read, and again when it says something else', () => {
  const game = gameAt(12);
  const { activityMgr } = game.app;
  const [notice] = Template.data.tb_version;
  const { notice: words } = notice;
  // The row belongs to the shared tables, so its words are put back even if the test fails.
  onTestFinished(() => void Object.assign(notice, { notice: words }));
  const fresh = [activityMgr.isHaveNotice];
  activityMgr.readNotices();
  fresh.push(activityMgr.isHaveNotice);
  // Same title, other words: the hash over both no longer matches the stored one.
  Object.assign(notice, { notice: '新片上映' });
  expect([...fresh, activityMgr.isHaveNotice]).toEqual([true, false, true]);
});
