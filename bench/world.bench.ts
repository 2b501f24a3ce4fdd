// What players feel of each other: towns of 10, 1,000 and 20,000 accounts, with up to 1,000 of them in the game at a time.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { table } from './inBrowser';
import type { Figures } from './world/plan';

/**
 * Each number goes to both scripts as the count of accounts, and the results keep this order, so a
 * column of the table matches its town.
 */
const TOWNS = [10, 1000, 20_000];
/**
 * The unit is only printed, never converted, so a limit has to be in the unit in which the
 * measuring script gives that figure: start in seconds, memory in MB.
 */
const rows: [what: string, figure: keyof Figures, unit: string, limit: number][] = [
  ['longest silence while the day turns', 'evening', 'ms', 250],
  ['longest silence while the ranking week ends', 'closing', 'ms', 250],
  ['longest silence while the month of duels ends', 'month', 'ms', 250],
  ['the largest record that these write', 'record', 'KB', 250],
  ['a login after the evening', 'afterEvening', 'ms', 50],
  ['a login after the ranking week', 'afterClosing', 'ms', 50],
  ['a login after the month', 'afterMonth', 'ms', 50],
  ['the first ranking right after a start', 'first', 'ms', 1000],
  ['the ranking of the day', 'ranking', 'ms', 5],
  ['the nominees for an award', 'nominees', 'ms', 5],
  ['recommended friends', 'friends', 'ms', 5],
  ['the list of companies', 'companies', 'ms', 5],
  ['a whole film', 'films', 'ms', 20],
  ['a request, with one player in the game', 'alone', 'ms', 0.2],
  ['a request, with as many as there can be', 'request', 'ms', 0.2],
  ['memory', 'memory', 'MB', 300],
  ['start', 'start', 's', 5],
];

/**
 * Fills a new folder with accounts, then measures a world that opens the same folder. A script
 * that fails makes execFileSync throw, which ends the benchmark, but the folder is removed first.
 */
function measure(accounts: number): Figures {
  const folder = mkdtempSync(join(tmpdir(), 'velmora-bench-'));
  try {
    // Each in a process of its own: what one leaves behind costs the next nothing.
    const run = (file: string) => execFileSync(process.execPath, ['--import', 'tsx', `bench/world/${file}.ts`, folder, `${accounts}`], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'inherit'] });
    run('make');
    // The whole standard output is parsed, so the measuring script may print nothing there but its
    // JSON; errors go to the terminal.
    return JSON.parse(run('measure')) as Figures;
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

const towns = TOWNS.map(measure);
const shown = (value: number): string => (value < 10 ? value.toFixed(2) : value.toFixed(0));
table(
  [
    ['accounts', ...TOWNS.map((accounts) => accounts.toLocaleString('en')), 'at most'],
    ...rows.map(([what, figure, unit, limit]) => [what, ...towns.map((figures) => `${shown(figures[figure])} ${unit}`), `${limit} ${unit}`]),
  ],
  [46, 12],
);
// Compares the unrounded figures: 250.4 ms is shown as 250 and still fails a limit of 250, while
// exactly 250 passes.
if (rows.some(([, figure, , limit]) => towns.some((figures) => figures[figure] > limit))) process.exitCode = 1;
