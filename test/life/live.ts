import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { loadTables } from '../../server/node/tables';
import { MemoryStorage, type Storage } from '../../server/Storage';
import { PageDef } from '../../src/game/gui/PageDef';
import { logging } from '../../src/utils/Log';
import { Life, manners, type Habit } from './Life';

const root = fileURLToPath(new URL('../..', import.meta.url));

/** Midnight so many days ago. */
function midnight(days: number): number {
  const time = new Date();
  time.setHours(0, 0, 0, 0);
  time.setDate(time.getDate() - days);
  return time.getTime();
}

/** Lets somebody live with the game for so many days, until now. Their account is called like their manner of living. */
export async function live(manner: keyof typeof manners, days: number, storage: Storage = new MemoryStorage()): Promise<Life> {
  loadTables(join(root, 'build/content/tw/data/template.bin'), false);
  logging.level = 0;
  // Red points call only to pages that stand.
  const pages = readdirSync(join(root, 'src/game/gui/page'), { recursive: true }).map((file) => /(\w+)\.ts$/.exec(`${file}`)?.[1] ?? '');
  PageDef.init(Object.fromEntries(pages.map((name) => [name, class {}])));
  const folder = join(root, 'test/life/habits');
  const habits = await Promise.all(readdirSync(folder).map(async (file) => ((await import(pathToFileURL(join(folder, file)).href)) as { habit: Habit }).habit));
  const life = new Life(manner, manners[manner], habits, midnight(days), storage);
  life.live(days + 1, Date.now());
  return life;
}
