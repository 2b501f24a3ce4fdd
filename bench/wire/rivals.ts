// Runs in the browser and in Node: how fast messages are written and read, next to two libraries that do it for a living. Every one of them makes packets of their own memory.
import { Decoder, Encoder } from '@msgpack/msgpack';
import protobuf from 'protobufjs';
import { ByteArray } from '../../src/core/obj/ByteArray';
import { codecs, type Kind, type RecordOf } from '../../src/hanlder/kind';
import { Protocols, readPacket, writePacket } from '../../src/hanlder/Protocols';

interface Message {
  kind: Kind;
  record: Record<string, string | number>;
}
const message = <K extends Kind>(kind: K, record: RecordOf<K>): Message => ({ kind, record: record as Message['record'] });

const ranks = Array.from({ length: 17 }, (_, place) => ({ rank: place + 1, name: `v_1,%E5%BD%B1%E8%BF%B7${place}`, guid: `playerdata.ab12cd_${place}`, head: 'ui/q_head/head_12.jpg', ticket: 1234567 * place }));
/** What texts hold, in turn: who, what somebody says, and lists of numbers. */
const texts = ['playerdata.ab12cd_1', '大家好，一起拍电影吧！', '[12,45,1,88,103]', '', 'ui/q_head/head_12.jpg'];

/** Every kind of message that has fields, filled with what is usual. */
function everyKind(): Message[] {
  let turn = 0;
  return [...codecs.entries()].flatMap(([kind, codec]) => {
    if (!codec?.fields.length) return [];
    const empty = new codec.Record() as Message['record'];
    return [{ kind: kind as Kind, record: Object.fromEntries(codec.fields.map((name) => [name, typeof empty[name] === 'string' ? texts[turn++ % texts.length] : turn++ % 200])) }];
  });
}

const groups: Record<string, Message[]> = {
  login: [message(Protocols.CMSG_LOGIN, { invite_type: 255, invite: '', brand: 'Apple', model: 'iPhone 12', language: 'zh_CN' })],
  'chat line': [message(Protocols.SMSG_CHAT_INFO, { type: 4, guid: 'playerdata.ab12cd_1', name: 'v_1,%E5%BD%B1', head: 'ui/q_head/head_12.jpg', sex: 1, yueka: 0, content: texts[1] })],
  'rank query': [message(Protocols.CMSG_GET_RANK_INFO, { typ: 3, start_idx: 1, end_idx: 50 })],
  'film cast': [message(Protocols.CMSG_FILM_ADD_STAR, { pos_info: texts[2] })],
  '2 KB of JSON': [message(Protocols.SMSG_GET_RANK_INFO_RESULT, { typ: 3, data: JSON.stringify(ranks) })],
  'every kind': everyKind(),
};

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
  Object.values(groups).flat().map(({ kind, record }) => {
    const type = new protobuf.Type(`Message${kind}`);
    Object.keys(record).forEach((name, index) => type.add(new protobuf.Field(name, index + 1, typeof record[name] === 'string' ? 'string' : 'uint32')));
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
const ROUNDS = 60;
/** Messages in a round. */
const COUNT = 3000;

/** Microseconds that each rival takes for a message, in turns, so that a busy moment of the machine hits all of them. */
function compare(messages: Message[], work: (rival: Rival, message: Message) => () => unknown): number[] {
  const runs = rivals.map((rival) => messages.map((message) => work(rival, message)));
  const times = runs.map(() => [] as number[]);
  for (let round = 0; round < ROUNDS; round++) {
    runs.forEach((steps, rival) => {
      const start = performance.now();
      for (let step = 0; step < COUNT; step++) steps[step % steps.length]();
      times[rival].push(((performance.now() - start) * 1000) / COUNT);
    });
  }
  return times.map((list) => list.sort((a, b) => a - b)[ROUNDS / 2]);
}

/** Microseconds to write and to read a message, by what it is: ours, protobufjs, msgpack. */
export type Times = Record<string, { write: number[]; read: number[] }>;

export function measure(): Times {
  for (const message of Object.values(groups).flat()) {
    for (const rival of rivals) {
      const read = JSON.stringify({ ...rival.read(message, rival.write(message)) });
      if (read !== JSON.stringify(message.record)) throw new Error(`Message ${message.kind} became ${read}.`);
    }
  }
  return Object.fromEntries(
    Object.entries(groups).map(([name, messages]) => [
      name,
      {
        write: compare(messages, (rival, message) => () => rival.write(message)),
        read: compare(messages, (rival, message) => {
          const packet = new Uint8Array(rival.write(message));
          return () => rival.read(message, packet);
        }),
      },
    ]),
  );
}

Object.assign(globalThis, { measure });
