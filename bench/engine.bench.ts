// A moving scene in our nodes next to the same scene in bare pixi.js, and how many cells a long list makes.
import { inBrowser, table } from './inBrowser';

interface Times {
  bare: number;
  ours: number;
  ratio: number;
}

const result = await inBrowser<Record<'build' | 'frame' | 'drawn', Times> & { cells: { filled: number; scrolled: number; visible: number } }>('bench/engine/scenes.ts');
const rows = [
  { what: 'a frame', ...result.frame, limit: 1.1 },
  { what: 'a frame until it is drawn', ...result.drawn, limit: 1.1 },
  { what: 'building the scene', ...result.build, limit: 1.3 },
];
console.log('600 pictures, 60 labels and 20 buttons, all of them moving:');
table([
  ['', 'pixi.js', 'ours', 'ratio', 'at most'],
  ...rows.map(({ what, bare, ours, ratio, limit }) => [what, `${bare.toFixed(2)} ms`, `${ours.toFixed(2)} ms`, ratio.toFixed(2), limit.toFixed(2)]),
], [28, 10]);
const { filled, scrolled, visible } = result.cells;
console.log(`a list of 1,000 rows, ${visible} in sight: ${filled} cells when it is filled, ${scrolled} more while it scrolls`);
if (rows.some(({ ratio, limit }) => ratio > limit) || filled > visible + 1 || scrolled) process.exitCode = 1;
