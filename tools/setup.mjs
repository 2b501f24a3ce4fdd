// What every command does first: the right Node, the packages, a browser for the tests. Runs before any package is there, so it imports none.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { contentState, stateOf } from './contentInputs.mjs';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Ends the command with one line that says what to do. */
export function stop(message) {
  console.error(message);
  process.exit(1);
}

/** Runs a program in the project's folder and shows what it prints; ends this command when it fails. */
function run(program, args, env) {
  const { status, error } = spawnSync(program, args, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } });
  if (error) stop(`${program} could not be started: ${error.message}`);
  if (status !== 0) process.exit(status ?? 1);
}

/** Runs a script of the project that is written in TypeScript. */
export const runScript = (file, args = [], env = {}) => run(process.execPath, ['--import', 'tsx', file, ...args], env);

/** Runs a program that came with a package. */
export const runPackage = (file, args = [], env = {}) => run(process.execPath, [join('node_modules', file), ...args], env);

/** Types, lint and format. */
export function check() {
  runPackage('typescript/bin/tsc', ['--noEmit']);
  runPackage('eslint/bin/eslint.js', ['.', '--max-warnings=0']);
  runPackage('prettier/bin/prettier.cjs', ['--check', '--log-level', 'warn', 'src', 'server', 'test', 'tools']);
}

/** npm does not pass on that it is ended, and nobody would find the servers that it leaves behind. */
export function endWithNpm(end) {
  const parent = process.ppid;
  if (process.env.npm_command) setInterval(() => process.ppid !== parent && end(), 500);
}

/** Words behind a command, the variable that each of them sets, and its value when the word stands alone. No two shells set a variable in the same way. */
const settings = {
  phone: ['VELMORA_HOST', '0.0.0.0'],
  port: ['PORT'],
  saves: ['VELMORA_SAVES'],
  tutorial: ['VELMORA_TUTORIAL'],
  platform: ['VITE_PLATFORM', '1'],
};

/** Takes the words behind a command that starts the game, such as "phone" or "saves=saves/day30". */
export function readSettings(...names) {
  for (const word of process.argv.slice(2)) {
    const [name, ...parts] = word.split('=');
    const [variable, alone] = names.includes(name) ? settings[name] : [];
    const value = parts.length ? parts.join('=') : alone;
    if (!variable || !value) stop(`"${word}" says nothing here. There are: ${names.map((each) => (settings[each][1] ? each : `${each}=…`)).join(', ')}`);
    process.env[variable] = value;
  }
}

/** The C library for which a Linux takes programs. */
function libraryHere() {
  // It would ask for the names of all machines that this one talks to.
  process.report.excludeNetwork = true;
  return process.report.getReport().header.glibcVersionRuntime ? 'glibc' : 'musl';
}

/** Whether an optional package holds programs for this machine. Most are for other systems, or needed by those. */
function isForHere({ os, cpu, libc }) {
  const names = (list, own) => !list || list.includes(own);
  return Boolean(os ?? cpu) && names(os, process.platform) && names(cpu, process.arch) && (!libc || names(libc, libraryHere()));
}

/** Whether all packages of the lock file are there. */
function packagesThere() {
  const read = (file) => JSON.parse(readFileSync(join(root, file), 'utf8')).packages;
  let there;
  try {
    there = read('node_modules/.package-lock.json');
  } catch {
    return false;
  }
  // An installation that was broken off may have left the list without the packages.
  const isThere = (path, version) => there[path]?.version === version && existsSync(join(root, path, 'package.json'));
  return Object.entries(read('package-lock.json')).every(([path, entry]) => !path || isThere(path, entry.version) || (entry.optional && !isForHere(entry)));
}

/** Installs the packages unless those of the lock file are there. */
export function installPackages() {
  if (packagesThere()) return;
  console.log('Installing packages …');
  // Ctrl+C ends npm, which tidies up, and only then this command: the next one would get in its way.
  process.on('SIGINT', () => {});
  // On Windows npm is no program but a script. It leaves out what builds the game where NODE_ENV says production, as in many containers, or its settings say so.
  const { status, signal } = spawnSync('npm ci --include=dev --include=optional --no-audit --no-fund --loglevel=error', {
    cwd: root,
    stdio: 'inherit',
    shell: true,
  });
  process.removeAllListeners('SIGINT');
  if (signal || status === 130) process.exit(1);
  // Some versions of npm report success whatever has happened.
  if (status !== 0 || !packagesThere())
    stop('Some packages are missing, and nothing runs without them. Is there a network, and room on the disk? What npm says about it stands above.');
}

/** Does a piece of work only when its inputs changed since it was last done, or when its result is gone. */
function whenChanged(name, state, result, work) {
  const mark = join(root, 'build', `.${name}`);
  // What is saved while the work is done may have come too late for it.
  const now = state();
  if (existsSync(join(root, result)) && existsSync(mark) && readFileSync(mark, 'utf8') === now) return;
  work();
  mkdirSync(join(root, 'build'), { recursive: true });
  writeFileSync(mark, now);
}

/** Builds the files that the game reads, and the typed views of its scenes. Pictures are drawn on every core. */
export const buildContent = () =>
  whenChanged('content', contentState, 'build/content', () => {
    if (!existsSync(join(root, 'build/content'))) console.log('Drawing the pictures, which takes a minute or two …');
    runScript('tools/content.ts', [], { UV_THREADPOOL_SIZE: `${availableParallelism()}` });
  });

// Tests set it to something else, and would get a page for developers.
const production = { NODE_ENV: 'production' };
const siteState = () => stateOf(['src', 'index.html', 'vite.config.ts', 'build/.content', 'package-lock.json']);
/** Builds the page itself. */
export const buildSite = () => whenChanged('site', siteState, 'build/site', () => runScript('tools/site.ts', [], production));
/** Builds the page for a platform that logs its players in, which players of a local server have no use for. */
export const buildRelease = () => whenChanged('release', siteState, 'build/release', () => runScript('tools/site.ts', ['release'], production));

const browserNames = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'chrome.exe'];
const browserPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Google\\Chrome\\Application\\chrome.exe',
  '/snap/bin/chromium',
];

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return statSync(path).isFile();
  } catch {
    return false;
  }
}

/** The Chromium of this machine, or nothing: the one that VELMORA_CHROMIUM names, else one on PATH, else one in a usual place. */
function findBrowser() {
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap((folder) => browserNames.map((name) => join(folder, name)));
  return [process.env.VELMORA_CHROMIUM, ...onPath, ...browserPlaces].find((path) => path && isProgram(path));
}

/** A Chromium for the tests, installed from Debian's packages where this user may do that. */
export function needBrowser() {
  let browser = findBrowser();
  if (!browser && process.getuid?.() === 0 && isProgram('/usr/bin/apt-get')) {
    console.log('Installing Chromium …');
    const quiet = { stdio: ['ignore', 'ignore', 'inherit'], env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
    spawnSync('apt-get', ['update', '-qq'], quiet);
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], quiet);
    browser = findBrowser();
  }
  return browser ?? stop('The tests need Chromium or Chrome: install one, or set VELMORA_CHROMIUM to the path of its program.');
}
