import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright';
import { build, type Rollup } from 'vite';

/** Runs a program in a page that also has the game's files, and returns what its function "measure" says. */
export async function inBrowser<Result>(entry: string): Promise<Result> {
  const [bundle] = (await build({
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    build: { write: false, target: 'es2022', lib: { entry, formats: ['es'], fileName: 'program' }, rollupOptions: { output: { inlineDynamicImports: true } } },
  })) as Rollup.RollupOutput[];
  const browser = await chromium.launch({ executablePath: process.env.VELMORA_CHROMIUM, args: ['--js-flags=--expose-gc', '--enable-precise-memory-info'] });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    page.on('pageerror', (error) => console.error(error));
    // What takes minutes says how far it is.
    page.on('console', (message) => void (message.type() === 'info' && console.log(message.text())));
    // A page that is closed off from others may read a finer watch.
    const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
    const made: Record<string, [type: string, body: string]> = {
      '/': ['text/html', '<!doctype html><body style="margin:0"><script type="module" src="/program.js"></script>'],
      '/program.js': ['text/javascript', bundle.output[0].code],
    };
    await page.route('**/*', (route) => {
      const path = decodeURIComponent(new URL(route.request().url()).pathname);
      const file = join('build/content', path);
      if (made[path]) return route.fulfill({ headers, contentType: made[path][0], body: made[path][1] });
      return existsSync(file) ? route.fulfill({ headers, body: readFileSync(file) }) : route.fulfill({ status: 404 });
    });
    await page.goto('http://localhost/');
    await page.waitForFunction('globalThis.measure');
    return (await page.evaluate('measure()')) as Result;
  } finally {
    await browser.close();
  }
}

/** Prints rows of a table; the first one is its head. */
export function table(rows: (string | number)[][], widths: number[]): void {
  for (const row of rows) console.log(row.map((cell, column) => (column ? `${cell}`.padStart(widths[column] ?? widths.at(-1)!) : `${cell}`.padEnd(widths[0]))).join(''));
}
