import { chromium, type Browser } from 'playwright';
import { afterAll, beforeAll, expect, it, onTestFinished } from 'vitest';
import { Director } from './Director';
import { GameServer } from './GameServer';

// Films from the card to their posters on the main screen, tap by tap, in a real browser against the real server.

const PATIENCE = 600_000;
let browser: Browser;

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: process.env.VELMORA_CHROMIUM });
}, PATIENCE);
afterAll(() => browser?.close());

it('makes a film while the server dies in each of its states, and another one while the player leaves in each', { timeout: PATIENCE }, async () => {
  const server = new GameServer();
  onTestFinished(() => server.end());
  await server.start();
  const context = await browser.newContext({ viewport: { width: 240, height: 427 } });
  onTestFinished(() => context.close());
  const director = new Director(await context.newPage(), 'Ada');
  const { page } = director;
  await page.goto(server.address);
  await director.enter();

  const disasters = [
    async () => {
      await server.kill();
      await server.start();
      await expect.poll(() => director.isInGame(), { timeout: PATIENCE }).toBe(true);
    },
    async () => {
      await page.reload();
      await director.enter();
    },
  ];
  for (const [films, strike] of disasters.entries()) {
    const struck: number[] = [];
    while ((await director.posters()).length === films) {
      const state = await director.shoot();
      if (struck.includes(state)) continue;
      struck.push(state);
      await strike();
    }
    expect(struck.sort()).toEqual([0, 1, 2, 6, 7, 8]);
  }
  expect(await director.posters()).toHaveLength(2);
});
