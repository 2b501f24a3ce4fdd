// How fast messages are written and read, in the browser and in Node, next to two libraries that do it for a living.
import { inBrowser, table } from './inBrowser';
import { measure, type Times } from './wire/rivals';

/** How many times as fast as the faster rival the browser is with a message of any kind. */
const GOAL = 2;

const sum = ({ write, read }: Times[string]) => write.map((time, rival) => time + read[rival]);
const faster = ([own, ...others]: number[]) => Math.min(...others) / own;

function show(place: string, times: Times): void {
  const row = (name: string, [own, ...others]: number[]) => [name, `${own.toFixed(2)} µs`, ...others.map((time) => (time / own).toFixed(2))];
  const rows = Object.entries(times).flatMap(([name, { write, read }]) => [row(`  ${name}, write`, write), row(`  ${name}, read`, read)]);
  table([[`in ${place}: our time, and times as fast as`, '', 'protobufjs', 'msgpack'], ...rows], [42, 12]);
}

const browser = await inBrowser<Times>('bench/wire/rivals.ts');
show('the browser', browser);
const node = measure();
show('Node', node);
const [there, here] = [browser, node].map((times) => faster(sum(times['every kind'])));
console.log(`messages of every kind: ${there.toFixed(2)} times as fast as the faster rival in the browser (at least ${GOAL.toFixed(2)}), ${here.toFixed(2)} times in Node`);
if (there < GOAL || here < 1) process.exitCode = 1;
