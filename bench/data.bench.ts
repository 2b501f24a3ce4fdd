// How long texts and tables take until the game can use them, next to unpacking and parsing the same files and nothing else.
import { readFileSync } from 'node:fs';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { unzlibSync } from 'fflate';
import { EngineOverwrite } from '../src/game/data/EngineOverwrite';
import { Template } from '../src/game/data/Template';
import { L } from '../src/utils/L';

/**
 * Paths start from the working directory, and the content must be built before. Both files are
 * read once here, so no timing includes the disk.
 */
const template = readFileSync('build/content/tw/data/template.bin');
const pack = readFileSync('build/content/tw/langpack_1000.bin');
// The flag has to be set before the new context is made, because only a context created afterwards
// has a global gc to hand out.
setFlagsFromString('--expose_gc');
const collect = runInNewContext('gc') as () => void;

/**
 * A file is a chain of records: four bytes of little-endian length, then that many bytes of zlib
 * data. A length of 10 at offset 0 ends at 14, where the next record starts. The view needs
 * byteOffset because a Buffer may begin inside a larger ArrayBuffer.
 */
function unpack(file: Uint8Array): string[] {
  const view = new DataView(file.buffer, file.byteOffset, file.length);
  const texts: string[] = [];
  for (let at = 0; at < file.length; ) {
    const end = at + 4 + view.getUint32(at, true);
    texts.push(new TextDecoder().decode(unzlibSync(file.subarray(at + 4, end))));
    at = end;
  }
  return texts;
}

const plain = () => [JSON.parse(unpack(template)[0]), new Map(unpack(pack)[2].split('\r\n').map((line) => line.split(':') as [string, string]))];
const game = () => {
  Template.load(template);
  L.loadPack(pack);
};

function time(run: () => unknown): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}

EngineOverwrite.do();
const times = { plain: [] as number[], game: [] as number[] };
for (let round = 0; round < 150; round++) {
  // Taking turns, so that a busy moment of the machine hits both.
  times.plain.push(time(plain));
  times.game.push(time(game));
}
/**
 * Sorts in place, which is fine here because the order of rounds no longer matters; of 150 times
 * it takes index 75.
 */
const middle = (list: number[]) => list.sort((a, b) => a - b)[Math.floor(list.length / 2)];
const [expected, taken] = [middle(times.plain), middle(times.game)];
console.log(`tables and texts: ${taken.toFixed(2)} ms, ${(taken / expected).toFixed(2)} times unpacking and parsing (allowed: 1.10)`);

/** Bytes that stay in memory after something was made. */
function kept(make: () => unknown): number {
  collect();
  const before = process.memoryUsage().heapUsed;
  const made = make();
  collect();
  const after = process.memoryUsage().heapUsed;
  // Comparing the result here keeps it reachable through the second collection. Without a result
  // there is nothing to weigh, hence NaN.
  return made === undefined ? NaN : after - before;
}
const text = unpack(template)[0].length;
const rows = kept(() => JSON.parse(unpack(template)[0]));
// Lets go of the tables from the timed rounds; otherwise the next load would replace them and the
// difference would come out near zero.
Template.setData({} as never);
EngineOverwrite.do();
const tables = kept(() => {
  Template.load(template);
  return true;
});
console.log(`tables in memory: ${Math.round(tables / 1024)} KB, their rows alone ${Math.round(rows / 1024)} KB, the text they came from ${Math.round(text / 1024)} KB`);
if (taken > expected * 1.1 || tables > rows + text / 2) process.exitCode = 1;
