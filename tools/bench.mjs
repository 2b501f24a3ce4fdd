// npm run bench: measures against peers, each pair in one run. Words after it choose benches by name. One that misses its goal does not keep the others from running.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { buildContent, installPackages, needBrowser, root, stop } from './setup.mjs';

installPackages();
buildContent();
const env = { ...process.env, VELMORA_CHROMIUM: needBrowser() };
const only = process.argv.slice(2);
const files = readdirSync(join(root, 'bench')).filter((name) => name.endsWith('.bench.ts') && (!only.length || only.some((word) => name.includes(word))));
const missed = files.sort().filter((file) => {
  console.log(`\n${file.replace('.bench.ts', '')}`);
  return spawnSync(process.execPath, ['--import', 'tsx', `bench/${file}`], { cwd: root, stdio: 'inherit', env }).status !== 0;
});
if (missed.length) stop(`\nMissed: ${missed.map((file) => file.replace('.bench.ts', '')).join(', ')}`);
