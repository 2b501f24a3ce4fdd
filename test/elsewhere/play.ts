// Plays the game in another browser than the tests do, and takes pictures of it in build/shots: the login, a film to its poster, a reward.
// docs/browsers.md tells which browsers, and where they come from.
import { mkdirSync } from 'node:fs';
import { chromium, type Page } from 'playwright';
import type { Launch } from '../../src/Launch';
import { PageDef } from '../../src/game/gui/PageDef';
import buildSite from '../support/buildSite';
import { Director } from '../support/Director';
import { openEyes } from '../support/eyes';
import { GameServer } from '../support/GameServer';
import { firefox, webkit } from './drivers';
import { pageOf } from './pageOf';

declare const main: Launch;

const size = { width: 480, height: 854 };
const drivers: { [name: string]: typeof webkit | undefined } = { firefox, webkit };

async function open(browser: string): Promise<{ page: Page; close(): Promise<void> }> {
  const driver = await drivers[browser]?.();
  if (driver) {
    await driver.send('timeouts', 'SetTimeouts', { script: 600_000 });
    await driver.send('window/rect', 'SetWindowRect', size);
    return { page: pageOf(driver), close: () => driver.close() };
  }
  const chrome = await chromium.launch({ executablePath: browser, args: ['--use-gl=swiftshader'] });
  return { page: await chrome.newPage({ viewport: size }), close: () => chrome.close() };
}

const [, , browser = 'firefox'] = process.argv;
const name = browser.split('/').at(-1)!;
mkdirSync('build/shots', { recursive: true });
buildSite();
const server = new GameServer();
await server.start();
const { page, close } = await open(browser);
try {
  // The field for the account is empty, and an old Chrome without a screen dies of selecting something.
  const { keyboard } = page;
  const press = keyboard.press.bind(keyboard);
  keyboard.press = async (key) => void (key === 'Control+A' || (await press(key)));
  await page.goto(server.address);
  await page.evaluate('void (globalThis.__name = (run) => run)');
  await page.evaluate(openEyes);
  const director = new Director(page);
  await director.until(PageDef.LOGINC);
  await director.screenshot(`${name}-login`);
  await director.enter();
  await director.settle();
  const seen = new Set<number>();
  while (!(await director.posters()).length) {
    const state = await director.shoot();
    if (seen.has(state)) continue;
    seen.add(state);
    await director.screenshot(`${name}-film${state}`);
  }
  await director.settle();
  await page.evaluate(() => {
    // Slowly, for the fireworks.
    main.clock.rate = 0.2;
    main.gameApp!.uiRoot.topUnder.showReward([5, 20]);
  });
  for (let shot = 0; shot < 5; shot++) {
    await page.waitForTimeout(500);
    await page.screenshot({ path: `build/shots/${name}-reward${shot}.png` });
  }
  console.log(`${name} has made ${(await director.posters())[0]}: build/shots/${name}-*.png`);
} finally {
  await close();
  await server.end();
}
process.exit();
