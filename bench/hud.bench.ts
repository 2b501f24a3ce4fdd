// The main screen with everything in motion next to the same display tree in bare pixi.js, what a change costs, and what a long stay leaves in memory.
import { inBrowser, table } from './inBrowser';

interface Times {
  bare: number;
  ours: number;
  ratio: number;
}

const LIMIT = 1.15;
/** Bytes that a minute on the main screen may leave behind. */
const LEFT = 48 * 1024;

const result = await inBrowser<Record<'frame' | 'drawn', Times> & Record<'nodes' | 'moves' | 'play' | 'slot' | 'all' | 'left', number>>('bench/hud/screen.ts');
const { frame, drawn, nodes, moves, play, slot, all, left } = result;
console.log(`the main screen: ${nodes} nodes, ${moves.toFixed(0)} changes a frame`);
const row = (what: string, { bare, ours, ratio }: Times) => [what, `${bare.toFixed(2)} ms`, `${ours.toFixed(2)} ms`, ratio.toFixed(2), LIMIT.toFixed(2)];
table([['', 'pixi.js', 'ours', 'ratio', 'at most'], row('drawing a frame', frame), row('the whole frame', drawn)], [28, 10]);
console.log(`of that the game itself takes ${play.toFixed(2)} ms; a change of money costs ${slot.toFixed(2)} ms, drawing everything anew ${all.toFixed(2)} ms`);
console.log(`a minute on the main screen leaves ${(left / 1024).toFixed(0)} KB behind (at most ${LEFT / 1024})`);
if (frame.ratio > LIMIT || drawn.ratio > LIMIT || left > LEFT) process.exitCode = 1;
