// npm run bench: measures against peers, each pair in one run. Words after it choose benches by name. One that misses its goal does not keep the others from running.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { buildContent, installPackages, needBrowser, root, stop } from './setup.mjs';

const all = readdirSync(join(root, 'bench'))
  .flatMap((file) => /^(.+)\.bench\.ts$/.exec(file)?.[1] ?? [])
  .sort();
const only = process.argv.slice(2);
const benches = all.filter((name) => !only.length || only.some((word) => name.includes(word)));
if (!benches.length) stop(`No bench is called "${only.join(' ')}". There are: ${all.join(', ')}`);
installPackages();
buildContent();
const env = { ...process.env, VELMORA_CHROMIUM: needBrowser() };
const missed = benches.filter((name) => {
  console.log(`\n${name}`);
  return spawnSync(process.execPath, ['--import', 'tsx', `bench/${name}.bench.ts`], { cwd: root, stdio: 'inherit', env }).status !== 0;
});
if (missed.length) stop(`\nMissed: ${missed.join(', ')}`);
