// A moving scene in our nodes next to the same scene in bare pixi.js, and how many cells a long list makes.
import { chromium } from 'playwright';
import { build, type Rollup } from 'vite';

interface Times {
  bare: number;
  ours: number;
  ratio: number;
}

const [bundle] = (await build({
  configFile: false,
  publicDir: false,
  logLevel: 'error',
  build: { write: false, lib: { entry: 'bench/engine/scenes.ts', formats: ['iife'], name: 'scenes' } },
})) as Rollup.RollupOutput[];

const browser = await chromium.launch({ executablePath: process.env.VELMORA_CHROMIUM });
const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
page.on('pageerror', (error) => console.error(error));
// A page that is closed off from others may read a finer watch.
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
await page.route('**/*', (route) => route.fulfill({ headers, contentType: 'text/html', body: '<!doctype html><body>' }));
await page.goto('http://localhost/');
await page.addScriptTag({ content: bundle.output[0].code });
const result = (await page.evaluate('measure()')) as Record<'build' | 'frame' | 'drawn', Times> & { cells: { filled: number; scrolled: number; visible: number } };
await browser.close();

const rows = [
  { what: 'a frame', ...result.frame, limit: 1.1 },
  { what: 'a frame until it is drawn', ...result.drawn, limit: 1.1 },
  { what: 'building the scene', ...result.build, limit: 1.3 },
];
console.log('600 pictures, 60 labels and 20 buttons, all of them moving:');
console.log(`${''.padEnd(28)}${['pixi.js', 'ours', 'ratio', 'at most'].map((title) => title.padStart(10)).join('')}`);
for (const { what, bare, ours, ratio, limit } of rows) {
  console.log(`${what.padEnd(28)}${[`${bare.toFixed(2)} ms`, `${ours.toFixed(2)} ms`, ratio.toFixed(2), limit.toFixed(2)].map((cell) => cell.padStart(10)).join('')}`);
}
const { filled, scrolled, visible } = result.cells;
console.log(`a list of 1,000 rows, ${visible} in sight: ${filled} cells when it is filled, ${scrolled} more while it scrolls`);
if (rows.some(({ ratio, limit }) => ratio > limit) || filled > visible + 1 || scrolled) process.exitCode = 1;
