// npm test: types, lint and every test. Words after it are passed on, so "npm test -- rules/star" runs only those whose path has that in it.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { buildContent, check, installPackages, needBrowser, root, runPackage } from './setup.mjs';

const only = process.argv.slice(2);

/** Whether what is drawn, or a whole way through the game, is among the chosen tests. */
function needsBrowser() {
  if (!only.length || only.some((word) => word.startsWith('-'))) return true;
  const testsIn = (folder, name) => readdirSync(join(root, folder), { recursive: true }).flatMap((file) => (name.test(file) ? `${folder}/${file}` : []));
  const drawn = [...testsIn('src', /\.screen\.test/), ...testsIn('tools', /\.screen\.test/), ...testsIn('test', /^\w+\.test/)];
  return drawn.some((path) => only.some((word) => path.replaceAll('\\', '/').toLowerCase().includes(word.toLowerCase())));
}

installPackages();
const browser = needsBrowser() ? needBrowser() : '';
buildContent();
if (!only.length) check();
runPackage('vitest/vitest.mjs', ['run', ...only], { VELMORA_CHROMIUM: browser });
