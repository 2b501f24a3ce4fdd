// What a frame takes until it is drawn, in the places where players spend their time, as a multiple of one plain picture of the same size.
import { inBrowser, table } from './inBrowser';

/** Half of what each took when every pixel looked through 16 textures, and the town was drawn behind every page. */
const LIMITS: Record<string, number> = { town: 3.9, roster: 7.8, shoot: 4.4 };

const results = await inBrowser<Record<string, { ours: number; plain: number; ratio: number }>>('bench/game/frames.ts');
table([
  ['a frame until it is drawn', 'one picture', 'ours', 'ratio', 'at most'],
  ...Object.entries(results).map(([name, { ours, plain, ratio }]) => [name, `${plain.toFixed(1)} ms`, `${ours.toFixed(1)} ms`, ratio.toFixed(1), LIMITS[name].toFixed(1)]),
], [28, 12]);
if (Object.entries(results).some(([name, { ratio }]) => ratio > LIMITS[name])) process.exitCode = 1;
