import { zlibSync } from 'fflate';

/** Packs a text as the game reads it: the size of what follows, then its zlib stream. */
export function textBlock(text: string): Uint8Array {
  const packed = zlibSync(new TextEncoder().encode(text), { level: 9 });
  const block = new Uint8Array(4 + packed.length);
  new DataView(block.buffer).setUint32(0, packed.length, true);
  block.set(packed, 4);
  return block;
}
