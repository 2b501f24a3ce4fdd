// npm test: types, lint and every test. Words after it are passed on, so "npm test -- rules/stars" runs only those whose path has that in it.
import { buildContent, installPackages, needBrowser, runPackage } from './setup.mjs';

const only = process.argv.slice(2);
installPackages();
const browser = needBrowser();
buildContent();
if (!only.length) {
  runPackage('typescript/bin/tsc', ['--noEmit']);
  runPackage('eslint/bin/eslint.js', ['.', '--max-warnings=0']);
  runPackage('prettier/bin/prettier.cjs', ['--check', '--log-level', 'warn', 'src', 'server', 'test', 'tools']);
}
runPackage('vitest/vitest.mjs', ['run', ...only], { VELMORA_CHROMIUM: browser });
