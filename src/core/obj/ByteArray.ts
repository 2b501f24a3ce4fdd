import { unzlibSync, zlibSync } from 'fflate';

/** Names of the two byte orders. */
export class Endian {
  static readonly LITTLE_ENDIAN = 'littleEndian';
  static readonly BIG_ENDIAN = 'bigEndian';
}

/** What a buffer can take over as its content. */
export type Bytes = Uint8Array | ArrayBuffer;

/** Texts up to this many characters are coded by a plain loop: calling the platform's coder costs more than they do. */
const SHORT_TEXT = 48;
const NOTHING = new Uint8Array(0);
const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
/** Room in which a text is coded before its size is known. */
let scratch = new Uint8Array(1024);

/** The UTF-8 form of a text. It is only good until the next call. */
function encode(text: string): Uint8Array {
  if (scratch.length < text.length * 3) scratch = new Uint8Array(text.length * 3);
  return scratch.subarray(0, encoder.encodeInto(text, scratch).written);
}

/** Second names of the reads and writes. */
const READS = { readByte: 'readInt8', readUnsignedByte: 'readUint8', readShort: 'readInt16', readUnsignedShort: 'readUint16', readInt: 'readInt32', readUnsignedInt: 'readUint32' } as const;
const WRITES = {
  writeByte: 'writeUint8', writeInt8: 'writeUint8', writeShort: 'writeUint16', writeInt16: 'writeUint16', writeUnsignedShort: 'writeUint16',
  writeInt: 'writeInt32', writeUint32: 'writeInt32', writeUnsignedInt: 'writeInt32',
} as const;

export interface ByteArray extends Record<keyof typeof READS, () => number>, Record<keyof typeof WRITES, (value: number) => void> {}

/** A growing buffer with one place at which it is read and written: packets, update masks and compressed files. */
export class ByteArray {
  /** Byte order of every value that is wider than one byte. */
  endian: string = Endian.LITTLE_ENDIAN;

  /** The storage, with room behind it into which it may still grow. */
  private bytes: Uint8Array = NOTHING;
  /** How many of those bytes belong to the storage; reads end there. */
  private size = 0;
  private view: DataView | undefined;
  private place = 0;
  private write_position = 0;

  constructor(bytes?: Bytes) {
    if (bytes) this.setdata(bytes);
  }

  /** Forgets the content. Whoever took the storage keeps it as it is. */
  clear(): void {
    this.adopt(NOTHING);
    this.place = 0;
    this.write_position = 0;
  }

  reset(): void {
    this.clear();
  }

  /** Takes over bytes without copying them, or shares the storage of another buffer. */
  setdata(source: Bytes | ByteArray): void {
    if (source instanceof ByteArray) this.adopt(source.buffer);
    else if (source instanceof Uint8Array) this.adopt(source);
    else if (source instanceof ArrayBuffer) this.adopt(new Uint8Array(source));
    else return;
    this.place = 0;
    this.write_position = this.size;
  }

  /** Where the next value is read or written. */
  get position(): number {
    return this.place;
  }

  set position(position: number) {
    this.place = position;
    if (position > this.write_position) this.write_position = position;
  }

  /** How many bytes there are. Setting it cuts them off or adds zeros. */
  get length(): number {
    return this.write_position;
  }

  set length(length: number) {
    // What is cut off must not come back when the buffer grows again.
    if (length < this.size) this.adopt(this.bytes.subarray(0, length));
    else this.grow(length);
    this.write_position = length;
  }

  /** How many bytes are left to be read. */
  get bytesAvailable(): number {
    return this.size - this.place;
  }

  /** The content itself, not a copy. */
  get buffer(): Uint8Array {
    // Exactly the storage: from now on it is shared, and growing must leave it alone.
    if (this.bytes.length !== this.size) this.adopt(this.bytes.subarray(0, this.size));
    return this.bytes;
  }

  set buffer(bytes: Bytes) {
    this.adopt(bytes instanceof Uint8Array ? bytes : new Uint8Array(bytes));
  }

  getByte(offset: number): number {
    this.check(offset, 1);
    return this.bytes[offset];
  }

  setByte(offset: number, value: number): void {
    this.check(offset, 1);
    this.bytes[offset] = value;
  }

  /** The 32-bit value with this number, counted in words from the start. */
  getInt32(word: number): number {
    this.check(word * 4, 4);
    return this.data().getInt32(word * 4, this.little);
  }

  setInt32(word: number, value: number): void {
    this.check(word * 4, 4);
    this.data().setInt32(word * 4, value, this.little);
  }

  readUint8(): number {
    return this.bytes[this.pass(1)];
  }

  readInt8(): number {
    return (this.readUint8() << 24) >> 24;
  }

  readUint16(): number {
    const at = this.pass(2);
    const { bytes } = this;
    return this.little ? bytes[at] | (bytes[at + 1] << 8) : (bytes[at] << 8) | bytes[at + 1];
  }

  readInt16(): number {
    return (this.readUint16() << 16) >> 16;
  }

  readInt32(): number {
    const at = this.pass(4);
    const { bytes } = this;
    return this.little
      ? bytes[at] | (bytes[at + 1] << 8) | (bytes[at + 2] << 16) | (bytes[at + 3] << 24)
      : (bytes[at] << 24) | (bytes[at + 1] << 16) | (bytes[at + 2] << 8) | bytes[at + 3];
  }

  readUint32(): number {
    return this.readInt32() >>> 0;
  }

  readDouble(): number {
    return this.data().getFloat64(this.pass(8), this.little);
  }

  writeUint8(value: number): void {
    const at = this.extend(1);
    this.bytes[at] = value;
  }

  writeUint16(value: number): void {
    const at = this.extend(2);
    const { bytes } = this;
    bytes[at] = this.little ? value : value >> 8;
    bytes[at + 1] = this.little ? value >> 8 : value;
  }

  writeInt32(value: number): void {
    const at = this.extend(4);
    const { bytes } = this;
    const first = this.little ? 0 : 24;
    const step = this.little ? 8 : -8;
    bytes[at] = value >> first;
    bytes[at + 1] = value >> (first + step);
    bytes[at + 2] = value >> (first + 2 * step);
    bytes[at + 3] = value >> (first + 3 * step);
  }

  writeDouble(value: number): void {
    const at = this.extend(8);
    this.data().setFloat64(at, value, this.little);
  }

  /** A text as messages carry it: its size with the closing zero, its bytes, a zero. */
  writeString(text: string): void {
    this.writeCounted(text, 1);
    this.writeUint8(0);
  }

  readString(): string {
    return this.readUTF();
  }

  /** A text as object updates carry it: its size, its bytes. */
  writeUTF(text: string): void {
    this.writeCounted(text, 0);
  }

  readUTF(): string {
    return this.readUTFBytes(this.readUint16());
  }

  writeUTFBytes(text: string): void {
    const coded = encode(text);
    const at = this.extend(coded.length);
    this.bytes.set(coded, at);
  }

  /** A text of so many bytes. Zero bytes are no characters, so the end mark of a text never shows. */
  readUTFBytes(count: number): string {
    const start = this.pass(count);
    const end = start + count;
    const { bytes } = this;
    if (count <= SHORT_TEXT) {
      let text = '';
      let at = start;
      for (; at < end && bytes[at] < 0x80; at++) if (bytes[at]) text += String.fromCharCode(bytes[at]);
      if (at === end) return text;
    }
    const text = decoder.decode(bytes.subarray(start, bytes[end - 1] ? end : end - 1));
    return text.includes('\0') ? text.replaceAll('\0', '') : text;
  }

  readStringByLen(count: number): string {
    return this.readUTFBytes(count);
  }

  /** Copies bytes from here into another buffer, which must have room for them. */
  readBytes(target: ByteArray, offset = 0, count = 0): void {
    if (!count) return;
    target.check(offset, count);
    const start = this.pass(count);
    target.bytes.set(this.bytes.subarray(start, start + count), offset);
  }

  /** Copies bytes of another buffer to here; without a count all from the offset on. */
  writeBytes(source: ByteArray, offset = 0, count = 0): void {
    const taken = count || Math.max(0, source.length - offset);
    source.check(offset, taken);
    const at = this.extend(taken);
    this.bytes.set(source.bytes.subarray(offset, offset + taken), at);
  }

  /** All bytes as signed numbers with commas between them. */
  get stringValue(): string {
    return new Int8Array(this.bytes.subarray(0, this.length)).join(',');
  }

  set stringValue(text: string) {
    this.setdata(Uint8Array.from(text.split(','), Number));
  }

  /** Packs the whole content in the zlib format. */
  compress(): void {
    this.setdata(zlibSync(this.buffer));
  }

  /** Unpacks the whole content, one zlib stream. */
  uncompress(): void {
    this.setdata(unzlibSync(this.buffer));
  }

  private get little(): boolean {
    return this.endian === Endian.LITTLE_ENDIAN;
  }

  private data(): DataView {
    return (this.view ??= new DataView(this.bytes.buffer, this.bytes.byteOffset, this.bytes.byteLength));
  }

  private adopt(bytes: Uint8Array): void {
    this.bytes = bytes;
    this.size = bytes.length;
    this.view = undefined;
  }

  private check(offset: number, count: number): void {
    if (!(offset >= 0 && offset + count <= this.size)) throw new RangeError(`${count} bytes at ${offset} lie outside a buffer of ${this.size}.`);
  }

  /** Steps over bytes that are about to be read; returns where they start. */
  private pass(count: number): number {
    const at = this.place;
    if (at + count > this.size) this.check(at, count);
    this.position = at + count;
    return at;
  }

  /** Makes room for bytes that are about to be written; returns where they start. */
  private extend(count: number): number {
    const at = this.place;
    this.grow(at + count);
    this.position = at + count;
    return at;
  }

  private grow(size: number): void {
    if (size <= this.size) return;
    if (size > this.bytes.length) {
      const bytes = new Uint8Array(Math.max(64, size, this.bytes.length * 2));
      bytes.set(this.bytes.subarray(0, this.size));
      this.adopt(bytes);
    }
    this.size = size;
  }

  private writeCounted(text: string, extra: number): void {
    const start = this.place;
    this.writeUint16(0);
    if (text.length > SHORT_TEXT || !this.writePlain(text)) this.writeUTFBytes(text);
    const end = this.place;
    const count = end - start - 2 + extra;
    if (count > 0xffff) {
      this.place = start;
      throw new RangeError(`A text of ${count} bytes is too long to be sent.`);
    }
    this.place = start;
    this.writeUint16(count);
    this.place = end;
  }

  /** Writes a text of plain ASCII; false, with nothing written, when it is none. */
  private writePlain(text: string): boolean {
    const start = this.place;
    const at = this.extend(text.length);
    const { bytes } = this;
    for (let index = 0; index < text.length; index++) {
      const code = text.charCodeAt(index);
      if (code >= 0x80) {
        this.place = start;
        return false;
      }
      bytes[at + index] = code;
    }
    return true;
  }
}

for (const [name, method] of Object.entries({ ...READS, ...WRITES })) Object.defineProperty(ByteArray.prototype, name, { value: ByteArray.prototype[method] });
