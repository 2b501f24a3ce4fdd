/*
 * Checks the ranking page that hands its drawing to the platform. A small substitute for the
 * platform records the messages, and pointer input on the stage has to turn into scroll messages.
 */
import { afterEach, expect, test } from 'vitest';
import type { Platform } from '../../../../platform/Platform';
import { settings } from '../../../../platform/settings';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use();
const host = globalThis as unknown as Record<string, Platform | undefined>;
// The substitute hangs on the global object, so it would otherwise still be there for the next
// test, which needs none.
afterEach(() => delete host[settings.PLATFORM]);

test('the platform draws its friends, and hears how far they are dragged', async () => {
  const told: object[] = [];
  const canvas = document.createElement('canvas');
  host[settings.PLATFORM] = { getOpenDataContext: () => ({ canvas, postMessage: (message) => told.push(message) }) };
  const { mouseLayer } = await screen.open(PageDef.RANK_FRIEND);
  screen.stage.draw();
  const { x, y } = mouseLayer.toStage({ x: 300, y: 300 });
  const { input } = screen.stage;
  // A move without a press must send nothing, and neither may the one after the release.
  input.move(1, x, y - 50);
  input.press(1, x, y);
  // The pointer goes to 10, 20 and 30 above the press, and each message carries the step of 10
  // since the last, not the whole way.
  for (const far of [10, 20, 30]) input.move(1, x, y - far);
  input.release(1, x, y - 30);
  input.move(1, x, y);
  expect(told).toMatchObject([{ type: 'opensort', showType: '' }, ...Array.from({ length: 3 }, () => ({ type: 'ScollSortPage', ctntrol: 10 }))]);
  expect([canvas.width, canvas.height, mouseLayer.children.length]).toEqual([mouseLayer.width, mouseLayer.height, 1]);
});

test('without a platform the page has no friends to show', async () => {
  expect((await screen.open(PageDef.RANK_FRIEND)).mouseLayer.children).toEqual([]);
});
