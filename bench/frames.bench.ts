// What a frame takes until it is drawn, in the places where players spend their time, as a multiple of one plain picture of the same size;
// and how many frames are drawn at all when nobody touches anything.
import { inBrowser, table } from './inBrowser';

/** Half of what each took when every pixel looked through 16 textures, and the town was drawn behind every page. */
const LIMITS: Record<string, number> = { town: 3.9, roster: 7.8, shoot: 4.4 };
/** Of a hundred frames, where nothing moves. */
const RESTS: Record<string, number> = { roster: 5 };

const results = await inBrowser<Record<string, { ours: number; plain: number; ratio: number; drawn: number }>>('bench/game/frames.ts');
table([
  ['a frame until it is drawn', 'one picture', 'ours', 'ratio', 'at most', 'drawn', 'at most'],
  ...Object.entries(results).map(([name, { ours, plain, ratio, drawn }]) => [
    name, `${plain.toFixed(1)} ms`, `${ours.toFixed(1)} ms`, ratio.toFixed(1), LIMITS[name].toFixed(1), `${Math.round(drawn)} %`, name in RESTS ? `${RESTS[name]} %` : '',
  ]),
], [28, 12]);
if (Object.entries(results).some(([name, { ratio, drawn }]) => ratio > LIMITS[name] || drawn > (RESTS[name] ?? 100))) process.exitCode = 1;
