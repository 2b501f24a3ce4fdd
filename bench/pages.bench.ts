// Opens and closes every page 200 times: next to nothing may stay in memory.
import { inBrowser } from './inBrowser';

/** Bytes that an opening may leave. */
const LIMIT = 5 * 1024;

const results = await inBrowser<{ name: string; left: number; fault: string }[]>('bench/game/pages.ts');
const size = (bytes: number) => (bytes === Infinity ? 'nobody knows how much' : `${(bytes / 1024).toFixed(1)} KB`);
const [worst] = results.sort((one, other) => other.left - one.left);
console.log(`${results.length} pages, opened 200 times each: ${worst.name} leaves most, ${size(worst.left)} an opening (at most ${size(LIMIT)})`);
for (const { name, left } of results) if (left > LIMIT) console.log(`  ${name} leaves ${size(left)}`);
const poor = results.filter(({ fault }) => fault);
if (poor.length) console.log(`  not whole without what their openers know: ${poor.map(({ name }) => name).join(', ')}`);
if (worst.left > LIMIT) process.exitCode = 1;
