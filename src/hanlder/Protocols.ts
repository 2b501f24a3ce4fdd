import { ByteArray } from '../core/obj/ByteArray';
import { SocketClient } from '../core/SocketClient';
import type { Senders } from '../ui/requests';
import { codecs, type Kind, type RecordOf } from './kind';
import * as messages from './messages';

type Messages = typeof messages;
type NameOf<Constant> = Constant extends `${'CMSG' | 'SMSG' | 'MSG'}_${infer Name}` ? Lowercase<Name> : never;
type ClassOf<Constant> = `${Constant extends `CMSG_${string}` ? 'c2s' : Constant extends `SMSG_${string}` ? 's2c' : 'both'}_${NameOf<Constant>}`;

interface RecordClass<Record> {
  new (): Record;
  read(record: Record, stream: ByteArray): void;
}

type RecordClasses = { [Constant in keyof Messages as ClassOf<Constant>]: RecordClass<RecordOf<Messages[Constant]>> };

/** What a message holds, by the name of its class: Packet<'s2c_operation_failed'>. */
export type Packet<Name extends keyof RecordClasses> = InstanceType<RecordClasses[Name]>;

const PREFIXES: { [prefix: string]: string } = { CMSG: 'c2s', SMSG: 's2c', MSG: 'both' };

/** Names of all kinds, such as chat_send. */
const names: string[] = [];
const classes: { [name: string]: unknown } = {};
for (const [constant, number] of Object.entries(messages)) {
  const [prefix] = constant.split('_', 1);
  const codec = codecs[number];
  names[number] = constant.slice(prefix.length + 1).toLowerCase();
  classes[`${PREFIXES[prefix]}_${names[number]}`] = Object.assign(codec?.Record ?? class {}, codec?.fields.length ? { read: codec.read } : {});
}

/** The classes of all messages. @public */
export const hanlder = classes as RecordClasses;

/** Name of a kind, such as chat_send; nothing for a number that is none. */
export function getFuncName(kind: number): string | undefined {
  return names[kind];
}

/** Writes a whole message. */
export function writePacket<K extends Kind>(stream: ByteArray, kind: K, record: RecordOf<K>): void {
  codecs[kind]!.write(stream, record as object);
}

/** Reads what follows the number of a kind; nothing for a kind whose handlers read the stream themselves. */
export function readPacket(kind: number, stream: ByteArray): object | undefined {
  return codecs[kind]?.take(stream);
}

/** A connection that speaks the game's language: the numbers of all messages, and a sender for each request. */
export class Protocols extends Object.assign(class extends SocketClient {}, messages) {
  /** The packet that is being written. */
  protected readonly _stream = new ByteArray();

  getFuncName(kind: number): string | undefined {
    return getFuncName(kind);
  }

  readPacket(kind: number, stream: ByteArray): object | undefined {
    return readPacket(kind, stream);
  }

  sendMsg(_kind: number, _stream: ByteArray): void {
    throw new Error('send msg not implementation.');
  }

  /** Sends noise, to see what the server makes of it. @public */
  call_rand_pkt(): void {
    const random = () => Math.floor(65535 * Math.random());
    const kind = random();
    this._stream.reset();
    this._stream.writeUint16(kind);
    for (let count = 100 * Math.random(); count > 0; count--) this._stream.writeUint16(random());
    this.sendMsg(kind, this._stream);
  }
}

/** Requests: call_chat_send(type, content) and so on, with the fields of the kind in their order. */
export interface Protocols extends Senders {}

for (const [constant, number] of Object.entries(messages)) {
  const codec = codecs[number];
  if (!codec || constant.startsWith('SMSG')) continue;
  const value = function (this: Protocols, ...fields: unknown[]) {
    this._stream.reset();
    codec.writeFields(this._stream, ...fields);
    this.sendMsg(number, this._stream);
  };
  Object.defineProperty(Protocols.prototype, `call_${names[number]}`, { value });
}
