// How fast messages are written and read, next to two libraries that do it for a living. Every one of them makes packets of their own memory.
import { deepStrictEqual } from 'node:assert/strict';
import { Decoder, Encoder } from '@msgpack/msgpack';
import protobuf from 'protobufjs';
import { ByteArray } from '../src/core/obj/ByteArray';
import { codecs, type Kind, type RecordOf } from '../src/hanlder/kind';
import { Protocols, readPacket, writePacket } from '../src/hanlder/Protocols';

interface Message {
  name: string;
  kind: Kind;
  record: object;
}
const message = <K extends Kind>(name: string, kind: K, record: RecordOf<K>): Message => ({ name, kind, record });

const ranks = Array.from({ length: 17 }, (_, place) => ({ rank: place + 1, name: `v_1,%E5%BD%B1%E8%BF%B7${place}`, guid: `playerdata.ab12cd_${place}`, head: 'ui/q_head/head_12.jpg', ticket: 1234567 * place }));
const messages = [
  message('login', Protocols.CMSG_LOGIN, { invite_type: 255, invite: '', brand: 'Apple', model: 'iPhone 12', language: 'zh_CN' }),
  message('chat line', Protocols.SMSG_CHAT_INFO, { type: 4, guid: 'playerdata.ab12cd_1', name: 'v_1,%E5%BD%B1', head: 'ui/q_head/head_12.jpg', sex: 1, yueka: 0, content: '大家好，一起拍电影吧！' }),
  message('rank query', Protocols.CMSG_GET_RANK_INFO, { typ: 3, start_idx: 1, end_idx: 50 }),
  message('film cast', Protocols.CMSG_FILM_ADD_STAR, { pos_info: '[12,45,1,88,103]' }),
  message('2 KB of JSON', Protocols.SMSG_GET_RANK_INFO_RESULT, { typ: 3, data: JSON.stringify(ranks) }),
];

interface Rival {
  write(message: Message): Uint8Array;
  read(message: Message, packet: Uint8Array): object;
}

const [written, received] = [new ByteArray(), new ByteArray()];
const own: Rival = {
  write({ kind, record }) {
    written.reset();
    writePacket(written, kind, record as never);
    return written.buffer;
  },
  read(_message, packet) {
    received.setdata(packet);
    return readPacket(received.readUint16(), received)!;
  },
};

const types = new Map(
  messages.map(({ kind, record }) => {
    const type = new protobuf.Type(`Message${kind}`);
    codecs[kind]!.fields.forEach((name, index) => type.add(new protobuf.Field(name, index + 1, typeof record[name as never] === 'string' ? 'string' : 'uint32')));
    new protobuf.Root().add(type);
    return [kind, type.setup()];
  }),
);
const protobufjs: Rival = {
  write: ({ kind, record }) => types.get(kind)!.encode(record).finish(),
  read: ({ kind }, packet) => types.get(kind)!.decode(packet),
};

const [encoder, decoder] = [new Encoder(), new Decoder()];
const msgpack: Rival = {
  write: ({ record }) => encoder.encode(record),
  read: (_message, packet) => decoder.decode(packet) as object,
};

const rivals = [own, protobufjs, msgpack];
const ROUNDS = 300;
const TIMES = 200;

/** Microseconds that each rival takes, in turns, so that a busy moment of the machine hits all of them. */
function measure(work: (rival: Rival) => () => unknown): number[] {
  const runs = rivals.map(work);
  const times = runs.map(() => [] as number[]);
  for (let round = 0; round < ROUNDS; round++) {
    runs.forEach((run, rival) => {
      const start = performance.now();
      for (let time = 0; time < TIMES; time++) run();
      times[rival].push(((performance.now() - start) * 1000) / TIMES);
    });
  }
  return times.map((list) => list.sort((a, b) => a - b)[ROUNDS / 2]);
}

const total = [0, 0, 0];
const row = (name: string, times: number[]) => {
  const [mine, ...others] = times;
  console.log(`  ${name.padEnd(22)}${mine.toFixed(2).padStart(6)} µs  ${others.map((time) => (time / mine).toFixed(2).padStart(8)).join('  ')}`);
};
console.log('  message                our time  times as fast as protobufjs, msgpack');
for (const message of messages) {
  for (const rival of rivals) deepStrictEqual({ ...rival.read(message, rival.write(message)) }, message.record);
  const write = measure((rival) => () => rival.write(message));
  const read = measure((rival) => {
    const packet = new Uint8Array(rival.write(message));
    return () => rival.read(message, packet);
  });
  row(`${message.name}, write`, write);
  row(`${message.name}, read`, read);
  write.forEach((time, rival) => (total[rival] += time + read[rival]));
}
row('all together', total);
if (total[0] > Math.min(...total)) process.exitCode = 1;
