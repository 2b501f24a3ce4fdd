import { ByteArray } from '../src/core/obj/ByteArray';
import { OBJ_OPT_NEW } from '../src/core/obj/operations';
import { UpdateMask } from '../src/core/obj/UpdateMask';

/** The part of an update that makes an object. */
export interface Block {
  guid: string;
  bytes: Uint8Array;
}

const ints = new UpdateMask();
const texts = new UpdateMask();

/** Takes the next block; nothing if it changes an object instead of making it. */
export function takeBlock(stream: ByteArray, bytes: Uint8Array): Block | undefined {
  const from = stream.position;
  if (bytes[from] !== OBJ_OPT_NEW) return undefined;
  stream.position = from + 1;
  const guid = stream.readUTF();
  ints.ReadFrom(stream);
  texts.ReadFrom(stream);
  for (let slot = ints.next(0); slot >= 0; slot = ints.next(slot + 1)) stream.position += 4;
  for (let slot = texts.next(0); slot >= 0; slot = texts.next(slot + 1)) {
    const length = stream.readUint16();
    stream.position += length;
  }
  return { guid, bytes: bytes.subarray(from, stream.position) };
}

/** The blocks that stand one after another, as far as somebody looks. */
export function* blocksIn(bytes: Uint8Array): Generator<Block> {
  const stream = new ByteArray(bytes);
  while (stream.bytesAvailable) yield takeBlock(stream, bytes)!;
}

/** The same as one piece, each object once: newer blocks take the places of older ones. */
export function joinBlocks(older: Iterable<Block>, newer: Iterable<Block>): Uint8Array {
  const latest = new Map([...older, ...newer].map(({ guid, bytes }) => [guid, bytes]));
  const joined = new Uint8Array([...latest.values()].reduce((sum, { length }) => sum + length, 0));
  let at = 0;
  for (const bytes of latest.values()) {
    joined.set(bytes, at);
    at += bytes.length;
  }
  return joined;
}
