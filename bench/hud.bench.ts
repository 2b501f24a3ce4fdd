// The main screen with everything in motion next to the same display tree in bare pixi.js, what a change costs, and what a long stay leaves in memory.
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright';
import { build, type Rollup } from 'vite';

interface Times {
  bare: number;
  ours: number;
  ratio: number;
}

const LIMIT = 1.15;
/** Bytes that a minute on the main screen may leave behind. */
const LEFT = 48 * 1024;

const [bundle] = (await build({
  configFile: false,
  publicDir: false,
  logLevel: 'error',
  build: { write: false, target: 'es2022', lib: { entry: 'bench/hud/screen.ts', formats: ['es'], fileName: 'screen' }, rollupOptions: { output: { inlineDynamicImports: true } } },
})) as Rollup.RollupOutput[];

const browser = await chromium.launch({ executablePath: process.env.VELMORA_CHROMIUM, args: ['--js-flags=--expose-gc', '--enable-precise-memory-info'] });
const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
page.on('pageerror', (error) => console.error(error));
// A page that is closed off from others may read a finer watch.
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
const pages: Record<string, [type: string, body: string]> = {
  '/': ['text/html', '<!doctype html><body><script type="module" src="/screen.js"></script>'],
  '/screen.js': ['text/javascript', bundle.output[0].code],
};
await page.route('**/*', (route) => {
  const path = decodeURIComponent(new URL(route.request().url()).pathname);
  const file = join('build/content', path);
  if (pages[path]) return route.fulfill({ headers, contentType: pages[path][0], body: pages[path][1] });
  return existsSync(file) ? route.fulfill({ headers, body: readFileSync(file) }) : route.fulfill({ status: 404 });
});
await page.goto('http://localhost/');
await page.waitForFunction('globalThis.measure');
const result = (await page.evaluate('measure()')) as Record<'frame' | 'drawn', Times> & Record<'nodes' | 'moves' | 'play' | 'slot' | 'all' | 'left', number>;
await browser.close();

const { frame, drawn, nodes, moves, play, slot, all, left } = result;
console.log(`the main screen: ${nodes} nodes, ${moves.toFixed(0)} changes a frame`);
console.log(`${''.padEnd(28)}${['pixi.js', 'ours', 'ratio', 'at most'].map((title) => title.padStart(10)).join('')}`);
for (const [what, { bare, ours, ratio }] of [['drawing a frame', frame], ['the whole frame', drawn]] as const) {
  console.log(`${what.padEnd(28)}${[`${bare.toFixed(2)} ms`, `${ours.toFixed(2)} ms`, ratio.toFixed(2), LIMIT.toFixed(2)].map((cell) => cell.padStart(10)).join('')}`);
}
console.log(`of that the game itself takes ${play.toFixed(2)} ms; a change of money costs ${slot.toFixed(2)} ms, drawing everything anew ${all.toFixed(2)} ms`);
console.log(`a minute on the main screen leaves ${(left / 1024).toFixed(0)} KB behind (at most ${LEFT / 1024})`);
if (frame.ratio > LIMIT || drawn.ratio > LIMIT || left > LEFT) process.exitCode = 1;
