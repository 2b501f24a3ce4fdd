// How much program comes before the login screen, and how soon the player can type there, next to a lean page of pixi.js with one picture and one text.
import { execFileSync } from 'node:child_process';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser } from 'playwright';
import { build } from 'vite';
import { GameServer } from '../test/support/GameServer';

const ROUNDS = 9;
const LARGEST = 300;
const SLOWEST = 1.5;

execFileSync(process.execPath, ['tools/build.mjs', '--site'], { stdio: 'inherit' });
// The other page lies beside the game, so that one server brings both.
const folder = 'build/site/bare';
await build({ configFile: false, publicDir: false, logLevel: 'error', build: { outDir: folder, target: 'es2022', modulePreload: false, rollupOptions: { input: 'bench/start/bare.ts', output: { entryFileNames: 'bare.js', inlineDynamicImports: true } } } });
// It travels as the game's files do.
writeFileSync(`${folder}/bare.js.gz`, gzipSync(readFileSync(`${folder}/bare.js`)));

/** Milliseconds from the address to the first frame in which a page can be used, and the names of its scripts. */
async function open(browser: Browser, address: string, isReady: string): Promise<{ time: number; scripts: string[] }> {
  const context = await browser.newContext({ viewport: { width: 720, height: 1280 } });
  const page = await context.newPage();
  const scripts: string[] = [];
  page.on('request', (request) => void (request.resourceType() === 'script' && scripts.push(new URL(request.url()).pathname)));
  if (address.endsWith('/bare.html')) await page.route('**/bare.html', (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html><body><script type="module" src="/bare/bare.js"></script>' }));
  await page.addInitScript(`(function look() { ${isReady} ? requestAnimationFrame(() => (globalThis.usable = performance.now())) : requestAnimationFrame(look); })()`);
  await page.goto(address);
  const before = [...scripts];
  const time = (await (await page.waitForFunction('globalThis.usable')).jsonValue()) as number;
  await context.close();
  return { time, scripts: before };
}

const server = new GameServer();
await server.start();
const browser = await chromium.launch({ executablePath: process.env.VELMORA_CHROMIUM });
const times = { bare: [] as number[], game: [] as number[] };
let scripts: string[] = [];
for (let round = 0; round < ROUNDS; round++) {
  times.bare.push((await open(browser, `${server.address}bare.html`, 'globalThis.ready')).time);
  const game = await open(browser, server.address, 'globalThis.main?.gameApp?.uiRoot?.top.getPage(1)?.view');
  times.game.push(game.time);
  scripts = game.scripts;
}
await browser.close();
await server.end();
const bareSize = readFileSync(`${folder}/bare.js.gz`).length / 1024;
rmSync(folder, { recursive: true, force: true });

const middle = (list: number[]) => list.sort((a, b) => a - b)[Math.floor(list.length / 2)];
const size = scripts.reduce((sum, name) => sum + gzipSync(readFileSync(`build/site${name}`)).length, 0) / 1024;
const ratio = middle(times.game) / middle(times.bare);
console.log(`program before the login screen: ${size.toFixed(0)} KB compressed (at most ${LARGEST}), that of the bare page ${bareSize.toFixed(0)} KB`);
console.log(`first input after ${middle(times.game).toFixed(0)} ms, a bare page after ${middle(times.bare).toFixed(0)} ms: ratio ${ratio.toFixed(2)} (at most ${SLOWEST.toFixed(2)})`);
if (size > LARGEST || ratio > SLOWEST) process.exitCode = 1;
