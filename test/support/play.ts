import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium, type Browser, type BrowserContext } from 'playwright';
import { afterAll, onTestFinished } from 'vitest';
import { serve } from '../../server/node/listen';
import { loadTables } from '../../server/node/tables';
import type { Player as Ruled } from '../../server/Player';
import { TestGame } from './TestGame';
import { World } from '../../server/World';
import { Director } from './Director';
import { openEyes } from './eyes';
import { live } from '../life/live';
import { Player } from './Player';

// It has just struck noon, also for servers and browsers: no evening begins while somebody plays.
const west = new Date().getUTCHours() - 12;
process.env.TZ = `Etc/GMT${west < 0 ? west : `+${west}`}`;

const built = fileURLToPath(new URL('../../build', import.meta.url));

let browser: Promise<Browser> | undefined;
afterAll(async () => (await browser)?.close());

/** A device of its own, with a screen of this size. Small ones are drawn quickly. */
export async function openDevice(size: [width: number, height: number] = [360, 640]): Promise<BrowserContext> {
  browser ??= chromium.launch({ executablePath: process.env.VELMORA_CHROMIUM, timeout: 0 });
  const context = await (
    await browser
  ).newContext({ viewport: { width: size[0], height: size[1] }, timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });
  // How long a test may take is up to the test alone.
  context.setDefaultTimeout(0);
  onTestFinished(async ({ task }) => {
    if (task.result?.state === 'fail') for (const page of context.pages()) console.error(await new Player(page).sight());
    await context.close();
  });
  await context.addInitScript(openEyes);
  return context;
}

export interface Start {
  /** How they have lived until now: `['daily', 30]` for thirty days. Without it they begin after the tutorial. */
  life?: Parameters<typeof live>;
  /** What they have besides, given by the rules of the server. */
  prepare?: (player: Ruled) => void;
  /** The page that opens at once. */
  at?: number;
  /** The hour at which they come, unless it is noon. */
  hour?: number;
  size?: [width: number, height: number];
}

/** Somebody in the middle of the game, and what the server knows of them. */
export class Visitor extends Director {
  /** The player on the server, which runs in the same program. */
  ruled!: Ruled;

  /** Changes the player by the rules of the server. */
  change(run: (player: Ruled) => void): void {
    this.ruled.world.act(() => run(this.ruled));
  }
}

/** Lets somebody into a new world who knows the game, with whatever a test is about. */
export async function play({ life, prepare, at, hour, size }: Start = {}): Promise<Visitor> {
  if (hour !== undefined) {
    const { now } = Date;
    const ahead = new Date().setHours(hour, 0) - now();
    Date.now = () => now() + ahead;
    onTestFinished(() => void (Date.now = now));
  }
  loadTables(join(built, 'content/tw/data/template.bin'), false);
  const account = life?.[0] ?? 'Ada';
  const world = life ? (await live(...life)).world : new World();
  const game = new TestGame(world, account);
  game.leave();
  const device = await openDevice(size);
  const visitor = Object.assign(new Visitor(await device.newPage()), { ruled: game.player });
  if (prepare) visitor.change(prepare);
  const port = await serve(world, { port: 0, exact: true, site: join(built, 'site') });
  await visitor.page.goto(`http://127.0.0.1:${port}/?account=${account}`);
  await visitor.arrive();
  await visitor.settle();
  if (at !== undefined) await visitor.open(at);
  return visitor;
}
