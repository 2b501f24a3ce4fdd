// What a thousand players in the game feel of each other, and of all accounts there are. Prints the figures as JSON.
import { join } from 'node:path';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { Clock } from '../../src/base/Clock';
import { Protocols } from '../../src/hanlder/Protocols';
import { FileStorage } from '../../server/node/FileStorage';
import { loadTables } from '../../server/node/tables';
import { World } from '../../server/World';
import { Guest } from './Guest';
import { CLOSING, EVENING, MONTH, nameOf, PLAYING, type Figures } from './plan';

const [folder, count] = [process.argv[2], Number(process.argv[3])];
setFlagsFromString('--expose_gc');
const collect = runInNewContext('gc') as () => void;
loadTables('build/content/tw/data/template.bin', false);

function time(run: () => void): number {
  const start = performance.now();
  run();
  return performance.now() - start;
}
const middle = (list: number[]) => list.sort((a, b) => a - b)[Math.floor(list.length / 2)];

/** The largest record that was written. */
let largest = 0;
class Watched extends FileStorage {
  override append(record: Uint8Array): void {
    largest = Math.max(largest, record.length);
    super.append(record);
  }
}

const clock = new Clock(EVENING - 600_000);
let world!: World;
const start = time(() => (world = new World({ clock, tutorial: false, storage: new Watched(join(folder, 'world')) })));

// The others are away.
const playing = Math.min(PLAYING, Math.floor(0.9 * count));
const guests: Guest[] = [];
/** Somebody who is in the game, each time another one. */
let turn = 0;
const next = () => guests[turn++ % guests.length];
/** How long a request takes, as most of those do that are sent one after another. */
const answer = (kind: number, values: object = {}, times = 20) => middle(Array.from({ length: times }, () => time(() => next().ask(kind, values))));
const note = (place: number) => ({ type: 0, key: 5, value: `${place}` });
const notes = (times: number) => middle(Array.from({ length: times }, (_, place) => time(() => next().ask(Protocols.CMSG_SAVE_CLIENTDATA, note(place)))));

/** Lets half a minute pass, in which players ask for something all the time; the longest that nobody was served. */
function silence(): number {
  let longest = 0;
  for (let at = 0; at < 30_000; at += 50) {
    longest = Math.max(longest, time(() => clock.advance(50)), time(() => next().ask(Protocols.CMSG_SAVE_CLIENTDATA, note(at))));
  }
  return longest;
}

/** Logins of accounts that were away, one after another. */
let away = 0;
const logins = (times: number) => middle(Array.from({ length: times }, () => time(() => new Guest(world, nameOf(playing + (away++ % (count - playing)))).enter().leave())));

guests.push(new Guest(world, nameOf(0)).enter());
const first = answer(Protocols.CMSG_GET_RANK_INFO, { typ: 0, start_idx: 1, end_idx: 10 }, 1);
// A minute later everything is worked out.
clock.advance(60_000);
// What a start leaves behind is gone only after some rounds.
for (let round = 0; round < 4; round++) {
  collect();
  await new Promise((resolve) => setTimeout(resolve, 100));
}
const { heapUsed, external } = process.memoryUsage();
const alone = notes(200);
for (let n = 1; n < playing; n++) guests.push(new Guest(world, nameOf(n)).enter());
const request = notes(200);
const films = middle(Array.from({ length: 20 }, () => time(() => next().makeFilm())));
const lists = {
  ranking: answer(Protocols.CMSG_GET_RANK_INFO, { typ: 0, start_idx: 1, end_idx: 10 }),
  nominees: answer(Protocols.MSG_QUERY_PRIZE, { id: 5 }),
  friends: answer(Protocols.MSG_COMMEND_FRIEND, { type: 1 }),
  companies: answer(Protocols.MSG_STOCK_RANK, { typ: 0, page: 0, other: 0 }),
};
clock.advance(1000, EVENING - 5000);
const evening = silence();
const afterEvening = logins(20);
// First the hours of the days between.
clock.advance(1000, CLOSING - 60_000);
silence();
clock.advance(1000, CLOSING - 5000);
largest = 0;
const closing = silence();
const afterClosing = logins(20);
clock.advance(1000, MONTH - 60_000);
silence();
clock.advance(1000, MONTH - 5000);
const month = silence();
const record = largest / 1024;
const afterMonth = logins(20);

console.log(JSON.stringify({ evening, closing, month, record, afterEvening, afterClosing, afterMonth, first, ...lists, films, alone, request, memory: (heapUsed + external) / 2 ** 20, start: start / 1000 } satisfies Figures));
process.exit();
