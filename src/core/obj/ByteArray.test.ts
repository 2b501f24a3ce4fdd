/*
 * Checks ByteArray by comparing its raw bytes and by reading back what was written. Reads and
 * writes share one position, so a test sets it back to 0 before it reads its own output. Several
 * cases look at what happens to memory that was handed out, cut off or skipped, where old bytes
 * could otherwise show through.
 */
import { describe, expect, it } from 'vitest';
import { ByteArray } from './ByteArray';

/**
 * Shows the content from its start, wherever the position is.
 */
const hex = (buffer: ByteArray) => Array.from(buffer.buffer, (byte) => byte.toString(16).padStart(2, '0')).join(' ');

describe('ByteArray', () => {
  it.each([
    ['writeUint16', 0x1234, '34 12'],
    ['writeUint16', 70000, '70 11'],
    ['writeUint8', -1, 'ff'],
    ['writeUint32', 4294967295, 'ff ff ff ff'],
    ['writeInt32', -2, 'fe ff ff ff'],
    ['writeDouble', 1, '00 00 00 00 00 00 f0 3f'],
  ] as const)('%s(%s) gives %s', (method, value, bytes) => {
    const buffer = new ByteArray();
    buffer[method](value);
    expect(hex(buffer)).toBe(bytes);
  });

  it('reads signed and unsigned values', () => {
    const buffer = new ByteArray(Uint8Array.of(255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255));
    // Takes 1 + 1 + 2 + 2 + 4 + 4 = 14 bytes, exactly what there is, so the next read must throw.
    expect([buffer.readByte(), buffer.readUnsignedByte(), buffer.readShort(), buffer.readUint16(), buffer.readInt(), buffer.readUint32()]).toEqual([
      -1, 255, -1, 65535, -1, 4294967295,
    ]);
    expect(buffer.bytesAvailable).toBe(0);
    expect(() => buffer.readUint8()).toThrow(RangeError);
  });

  // Between them the texts take the short ways for up to 64 letters and 48 bytes as well as the
  // platform's coder, which also handles the four-byte letter.
  it.each(['', 'abc', 'é', '影视', 'a😀b', 'x'.repeat(300), `${'long '.repeat(40)}é`])('keeps the text %j', (text) => {
    const buffer = new ByteArray();
    buffer.writeString(text);
    buffer.writeUTF(text);
    // Each text has a size of two bytes, and writeString adds a zero: 'abc' gives 2 * 3 + 5 = 11.
    expect(buffer.length).toBe(2 * new TextEncoder().encode(text).length + 5);
    buffer.position = 0;
    expect([buffer.readString(), buffer.readUTF(), buffer.bytesAvailable]).toEqual([text, text, 0]);
  });

  it('takes zero bytes for no character and broken ones for a sign of their own', () => {
    expect(new ByteArray(Uint8Array.of(1, 0, 0)).readString()).toBe('');
    // The zero inside the text is taken out as well as the one at its end.
    expect(new ByteArray(Uint8Array.of(5, 0, 65, 0, 0xc3, 0xa9, 0)).readString()).toBe('Aé');
    expect(new ByteArray(Uint8Array.of(2, 0, 65, 0xff)).readUTF()).toBe('A\ufffd');
  });

  it('refuses a text whose size does not fit', () => {
    // The closing zero counts too: 65535 + 1 no longer fits into the two bytes of the size.
    expect(() => new ByteArray().writeString('x'.repeat(65535))).toThrow('65536');
  });

  it('leaves bytes alone that were handed out', () => {
    const buffer = new ByteArray();
    buffer.writeUint8(1);
    const packet = buffer.buffer;
    buffer.writeUint8(2);
    // The first content was handed out, so the new one starts behind it in memory instead of over
    // it.
    buffer.reset();
    buffer.writeUint8(3);
    expect([packet, buffer.buffer]).toEqual([Uint8Array.of(1), Uint8Array.of(3)]);
  });

  it('grows with zeros, also after it was cut', () => {
    const buffer = new ByteArray();
    buffer.writeInt32(-1);
    // Cutting leaves the position at 4, beyond the end; growing again must clear the old ff bytes.
    buffer.length = 1;
    buffer.length = 4;
    expect([hex(buffer), buffer.position]).toEqual(['ff 00 00 00', 4]);
    // Lengthens the buffer without storing anything; the next write fills the gap with zeros.
    buffer.position = 6;
    expect(buffer.length).toBe(6);
    buffer.writeUint8(7);
    expect(hex(buffer)).toBe('ff 00 00 00 00 00 07');
  });

  it('has a text form of its bytes', () => {
    const buffer = new ByteArray(Uint8Array.of(1, 255));
    expect(buffer.stringValue).toBe('1,-1');
    // What is no number becomes 0, and -2 is stored as fe.
    buffer.stringValue = '3,-2,x';
    expect([hex(buffer), buffer.position]).toEqual(['03 fe 00', 0]);
    buffer.stringValue = '';
    expect(hex(buffer)).toBe('00');
  });

  it('packs and unpacks', () => {
    const buffer = new ByteArray();
    buffer.writeUTFBytes('abc '.repeat(100));
    buffer.compress();
    expect(buffer.length).toBeLessThan(50);
    buffer.uncompress();
    expect(buffer.readUTFBytes(buffer.length)).toBe('abc '.repeat(100));
    const broken = new ByteArray(Uint8Array.of(1, 2, 3));
    expect(() => broken.uncompress()).toThrow();
    // Unpacking fails before the content is replaced, so the old bytes remain.
    expect(hex(broken)).toBe('01 02 03');
  });

  it('copies between buffers', () => {
    const source = new ByteArray(Uint8Array.of(1, 2, 3, 4));
    const target = new ByteArray();
    // No count means everything from offset 1 on: 2, 3, 4.
    target.writeBytes(source, 1);
    target.writeBytes(source, 0, 1);
    expect(hex(target)).toBe('02 03 04 01');
    source.position = 2;
    // Moves the position of the source from 2 to 4, but not that of the target.
    source.readBytes(target, 2, 2);
    expect([hex(target), source.position, target.position]).toEqual(['02 03 03 04', 4, 4]);
    expect(() => source.readBytes(target, 3, 2)).toThrow(RangeError);
  });
});
