// npm run bench: measures against peers, each pair in one run. Words after it choose benches by name.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { buildContent, installPackages, needBrowser, root, runScript } from './setup.mjs';

installPackages();
buildContent();
const browser = needBrowser();
const only = process.argv.slice(2);
for (const file of readdirSync(join(root, 'bench')).filter((name) => name.endsWith('.bench.ts')).sort()) {
  if (only.length && !only.some((word) => file.includes(word))) continue;
  runScript(`bench/${file}`, [], { VELMORA_CHROMIUM: browser });
}
