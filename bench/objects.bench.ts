// How fast the mirrored objects take updates, next to a library that mirrors state for a living, and what a million updates leave behind.
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { Callbacks, Decoder, Encoder, schema, t } from '@colyseus/schema';
import { ByteArray } from '../src/core/obj/ByteArray';
import { GuidObjectTable } from '../src/core/obj/GuidObjectTable';
import { RecordedObject } from '../src/core/obj/RecordedObject';
import { OBJ_OPT_UPDATE } from '../src/core/obj/SyncEvent';
import { UpdateMask } from '../src/core/obj/UpdateMask';

const SLOTS = 1000;
const LISTENERS = 300;
/** Two updates in turn, so that each of them changes every slot. */
const VALUES = [1_000_000, 2_000_000];
const heardSlots = Array.from({ length: LISTENERS }, (_, listener) => listener * 3);
let heard = 0;

setFlagsFromString('--expose_gc');
const collect = runInNewContext('gc') as () => void;

const server = new RecordedObject();
server.guid = 'playerdata.1';
server.oid = 1;
const written = (write: (stream: ByteArray) => void) => {
  const stream = new ByteArray();
  write(stream);
  return Uint8Array.from(stream.buffer);
};

/** A client that holds the object and listens to some of its slots. */
function client(): (message: Uint8Array) => void {
  const table = new GuidObjectTable();
  const stream = new ByteArray();
  const apply = (message: Uint8Array) => {
    stream.setdata(message);
    table.ApplyBlock(stream);
  };
  apply(written((stream) => server.WriteCreateBlock(stream)));
  for (const slot of heardSlots) table.Get(server.guid)!.AddListen(slot, server, (change) => (heard += change.value));
  return apply;
}

/** What the server sends after it has set every slot. */
const records = VALUES.map((value) =>
  written((stream) => {
    for (let slot = 0; slot < SLOTS; slot++) server.SetUInt32(slot, value + slot);
    server.WriteChanges(stream);
  }),
);
/** The same as whole slots. */
const blocks = VALUES.map((value) =>
  written((stream) => {
    const mask = new UpdateMask();
    for (let slot = 0; slot < SLOTS; slot++) mask.SetBit(slot);
    stream.writeUint8(OBJ_OPT_UPDATE);
    stream.writeUTF(server.guid);
    mask.WriteTo(stream);
    new UpdateMask().WriteTo(stream);
    for (let slot = 0; slot < SLOTS; slot++) stream.writeUint32(value + slot);
  }),
);

const State = schema({ slots: t.map('uint32') }, 'State');

/** The same object as the library keeps it. A map is its fastest form for so many values; a structure may have no more than 63. */
function library(): { messages: Uint8Array[]; apply: (message: Uint8Array) => void } {
  const state = new State();
  const set = (value: number) => {
    for (let slot = 0; slot < SLOTS; slot++) state.slots.set(`${slot}`, value + slot);
  };
  set(0);
  const encoder = new Encoder(state);
  const decoder = new Decoder(new State());
  const encoded = (message: Uint8Array) => {
    encoder.discardChanges();
    return message.slice();
  };
  decoder.decode(encoded(encoder.encodeAll()));
  const listeners = new Map(heardSlots.map((slot) => [`${slot}`, (value: number) => (heard += value)]));
  Callbacks.get(decoder).onChange('slots', (slot, value) => listeners.get(slot as string)?.(value as number));
  const messages = VALUES.map((value) => {
    set(value);
    return encoded(encoder.encode());
  });
  return { messages, apply: (message) => void decoder.decode(message) };
}

const rivals = [
  { name: 'change records', messages: records, apply: client() },
  { name: 'whole slots', messages: blocks, apply: client() },
  { name: '@colyseus/schema', ...library() },
];

const ROUNDS = 400;
const UPDATES = 10;
const times = rivals.map(() => [] as number[]);
for (let round = 0; round < ROUNDS; round++) {
  // Taking turns, so that a busy moment of the machine hits all of them.
  rivals.forEach(({ messages, apply }, rival) => {
    heard = 0;
    const start = performance.now();
    for (let update = 0; update < UPDATES; update++) apply(messages[update % 2]);
    times[rival].push((performance.now() - start) / UPDATES);
    const expected = (UPDATES / 2) * heardSlots.reduce((sum, slot) => sum + VALUES[0] + VALUES[1] + 2 * slot, 0);
    if (heard !== expected) throw new Error(`The listeners of ${rivals[rival].name} heard ${heard} instead of ${expected}.`);
  });
}
const middles = times.map((list) => list.sort((a, b) => a - b)[ROUNDS / 2]);
console.log(`${SLOTS} changed slots, ${LISTENERS} listeners`);
rivals.forEach(({ name }, rival) => {
  const speed = (middles[2] / middles[rival]).toFixed(2);
  console.log(`  ${name.padEnd(18)} ${(middles[rival] * 1000).toFixed(0).padStart(5)} µs  ${speed} times the library's speed`);
});

const small = [1, 2].map((value) =>
  written((stream) => {
    server.SetUInt32(0, value);
    server.SetByte(1, 2, value);
    server.SetStr(0, `${value}`);
    server.WriteChanges(stream);
  }),
);
const apply = client();
const update = (count: number) => {
  for (let done = 0; done < count; done++) apply(small[done % 2]);
  collect();
  return process.memoryUsage().heapUsed;
};
update(20_000);
const before = update(0);
const start = performance.now();
const after = update(1_000_000);
const grown = Math.round((after - before) / 1024);
console.log(`a million small updates: ${((performance.now() - start) / 1000).toFixed(1)} s, the heap grew by ${grown} KB (allowed: 256)`);

if (Math.max(middles[0], middles[1]) > middles[2] || grown > 256) process.exitCode = 1;
