// npm run life: how somebody fares who lives with the game for ninety days. "npm run life -- daily 30 saves/day30" also makes a save of it.
import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { stop } from '../../server/node/disk';
import { FileStorage } from '../../server/node/FileStorage';
import { MemoryStorage } from '../../server/Storage';
import { World } from '../../server/World';
import { Clock } from '../../src/base/Clock';
import { contests, type Results } from './contests';
import { manners, type Day } from './Life';
import { live } from './live';

const measures: { [name: string]: (day: Day) => number } = {
  block: ({ block }) => block,
  films: ({ films }) => films,
  score: ({ score }) => score,
  hits: ({ hits }) => hits,
  diamonds: ({ diamonds }) => diamonds,
  earned: ({ earned }) => earned,
  news: ({ news }) => news.length,
  greeted: ({ greeted }) => greeted,
};

const COLUMN = 26;
const curve = (values: number[]): string => values.map((value) => '▁▂▃▄▅▆▇█'[Math.floor((7.99 * value) / Math.max(...values, 1e-9))]).join('');
const shorten = (value: number): string => (value < 100 ? `${Math.round(10 * value) / 10}` : `${Math.round(value)}`);

/** A row for each contest: how often it was decided and won, and what was reached in the middle, altogether and in each third of the life. */
function tellContests(results: Results): void {
  console.log(`\n${'contest'.padEnd(COLUMN)}${['best', 'rounds', 'won', 'reached', 'early', 'then', 'late'].map((word) => word.padStart(9)).join('')}`);
  const middle = (values: number[]): string => (values.length ? shorten(values.reduce((sum, value) => sum + value, 0) / values.length) : '-');
  for (const [name, { best }] of Object.entries(contests)) {
    const reached = results.of(name);
    const won = reached.filter((value) => value === best).length;
    const thirds = [0, 1, 2].map((third) => reached.filter((_, round) => Math.floor((3 * round) / reached.length) === third));
    const cells = [`${best}`, `${reached.length}`, `${Math.round((100 * won) / (reached.length || 1))} %`, ...[reached, ...thirds].map(middle)];
    console.log(
      name.padEnd(COLUMN),
      cells
        .map((cell) => cell.padStart(9))
        .join('')
        .slice(1),
    );
  }
}

/** Keeps a life as a game that can be gone on with. */
function save(records: MemoryStorage, end: number, folder: string): void {
  // A new world writes down what is still so, and nothing of how it came.
  const clock = new Clock(end);
  new World({ clock, storage: records });
  clock.advance(60_000);
  const file = new FileStorage(join(folder, 'world'));
  for (const record of records.load()) file.append(record);
  console.log(`npm start -- "saves=${folder}"`);
}

/** Lets somebody live, and tells how they fared. */
async function tell(manner: keyof typeof manners, length: number, folder?: string): Promise<void> {
  const begin = performance.now();
  const storage = new MemoryStorage();
  const { days, faults, results, world } = await live(manner, length, storage);
  console.log(`\n${manner}: ${days.length} days in ${((performance.now() - begin) / 1000).toFixed(1)} s`);
  console.log(['day', ...Object.keys(measures)].map((word) => word.padStart(9)).join(''));
  for (const day of days) {
    if (day.day > 10 && day.day % 10) continue;
    console.log(
      [day.day, ...Object.values(measures).map((measure) => measure(day))].map((value) => shorten(value).padStart(9)).join(''),
      '',
      day.day <= 10 ? day.news.join(', ') : '',
    );
  }
  for (const [name, measure] of Object.entries(measures)) console.log(name.padEnd(9), curve(days.map(measure)));
  const silent = days.filter(({ news, films }) => films && !news.length).map(({ day }) => day);
  if (silent.length) console.log(`Nothing new on days ${silent.join(', ')}.`);
  const red = new Map<string, number>();
  for (const button of days.flatMap((day) => day.red)) red.set(button, (red.get(button) ?? 0) + 1);
  for (const [button, times] of red) console.log(`${button} stays red on ${times} days.`);
  tellContests(results);
  for (const [fault, times] of faults) console.log(`${times} × ${fault}`);
  if (folder) save(storage, world.clock.time, folder);
}

const [name, length = '90', folder] = process.argv.slice(2);
const names = Object.keys(manners);
if (name && !names.includes(name)) stop(`Nobody lives like "${name}": there are ${names.join(', ')}.`);
if (!(Number(length) >= 1)) stop(`"${length}" is no number of days.`);
if (folder && existsSync(join(folder, 'world'))) stop(`There is a game in ${folder} already.`);
if (name) await tell(name as keyof typeof manners, Number(length), folder);
else {
  // Each of them on a core of its own.
  const lives = names.map((manner) => promisify(execFile)(process.execPath, [...process.execArgv, ...process.argv.slice(1, 2), manner]));
  for (const life of lives) process.stdout.write((await life).stdout);
}
