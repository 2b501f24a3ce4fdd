import { unzlibSync, zlibSync } from 'fflate';
import { logd } from '../../utils/Log';

/** Names of the two byte orders. */
export class Endian {
  static readonly LITTLE_ENDIAN = 'littleEndian';
  static readonly BIG_ENDIAN = 'bigEndian';
}

/** What a buffer can take over as its content. */
export type Bytes = Uint8Array | ArrayBuffer;

/** Texts up to this length are written here: for them calling the platform's coder costs more than the work. */
const SHORT_TO_WRITE = 64;
/** The same for texts that are read, in bytes. */
const SHORT_TO_READ = 48;
/** Up to here the memory of a buffer doubles that hands out one content after another, such as packets. */
const SUPPLY = 8192;
const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });
const char = String.fromCharCode;
const letters: number[] = [];
const double = new Float64Array(1);
const doubleBytes = new Uint8Array(double.buffer);

/** A text of plain ASCII, several letters at a time; nothing when there is anything else in it. */
function plainText(bytes: Uint8Array, from: number, end: number): string | undefined {
  let text = '';
  let at = from;
  for (; at + 8 <= end; at += 8) {
    const a = bytes[at];
    const b = bytes[at + 1];
    const c = bytes[at + 2];
    const d = bytes[at + 3];
    const e = bytes[at + 4];
    const f = bytes[at + 5];
    const g = bytes[at + 6];
    const h = bytes[at + 7];
    if ((a | b | c | d | e | f | g | h) >= 0x80 || !(a && b && c && d && e && f && g && h)) return;
    text += char(a, b, c, d, e, f, g, h);
  }
  if (at + 4 <= end) {
    const a = bytes[at];
    const b = bytes[at + 1];
    const c = bytes[at + 2];
    const d = bytes[at + 3];
    if ((a | b | c | d) >= 0x80 || !(a && b && c && d)) return;
    text += char(a, b, c, d);
    at += 4;
  }
  for (; at < end; at++) {
    if (bytes[at] >= 0x80 || !bytes[at]) return;
    text += char(bytes[at]);
  }
  return text;
}

/** The same for texts with letters of three bytes, such as Chinese. */
function wideText(bytes: Uint8Array, from: number, end: number): string | undefined {
  let count = 0;
  for (let at = from; at < end;) {
    const first = bytes[at++];
    if (first && first < 0x80) letters[count++] = first;
    else if (first > 0xe0 && first < 0xf0 && first !== 0xed && at + 2 <= end && (bytes[at] & 0xc0) === 0x80 && (bytes[at + 1] & 0xc0) === 0x80) {
      letters[count++] = ((first & 0x0f) << 12) | ((bytes[at] & 0x3f) << 6) | (bytes[at + 1] & 0x3f);
      at += 2;
    } else return;
  }
  letters.length = count;
  return char(...letters);
}

/** Writes the UTF-8 form of a text and returns where it ends; nothing when there are letters of four bytes in it. */
function writeLetters(text: string, bytes: Uint8Array, at: number): number | undefined {
  for (let index = 0; index < text.length; index++) {
    const letter = text.charCodeAt(index);
    if (letter < 0x80) bytes[at++] = letter;
    else if (letter < 0x800) {
      bytes[at++] = 0xc0 | (letter >> 6);
      bytes[at++] = 0x80 | (letter & 0x3f);
    } else {
      if ((letter & 0xf800) === 0xd800) return undefined;
      bytes[at++] = 0xe0 | (letter >> 12);
      bytes[at++] = 0x80 | ((letter >> 6) & 0x3f);
      bytes[at++] = 0x80 | (letter & 0x3f);
    }
  }
  return at;
}

/** Second names of the reads and writes. */
const READS = {
  readByte: 'readInt8',
  readUnsignedByte: 'readUint8',
  readShort: 'readInt16',
  readUnsignedShort: 'readUint16',
  readInt: 'readInt32',
  readUnsignedInt: 'readUint32',
} as const;
const WRITES = {
  writeByte: 'writeUint8',
  writeInt8: 'writeUint8',
  writeShort: 'writeUint16',
  writeInt16: 'writeUint16',
  writeUnsignedShort: 'writeUint16',
  writeInt: 'writeInt32',
  writeUint32: 'writeInt32',
  writeUnsignedInt: 'writeInt32',
} as const;

export interface ByteArray extends Record<keyof typeof READS, () => number>, Record<keyof typeof WRITES, (value: number) => void> {}

/** A growing buffer with one place at which it is read and written: packets, update masks and compressed files. */
export class ByteArray {
  /** Where the content lies: contents handed out earlier before it, room to grow behind it. */
  private memory = new Uint8Array(0);
  /** Whether somebody else holds the content too, so that the next one must leave it alone. */
  private shared = false;
  private little = true;
  // These four count from the start of the memory.
  private start = 0;
  /** End of the storage. Reads end here. */
  private end = 0;
  private place = 0;
  private write_position = 0;

  constructor(bytes?: Bytes) {
    if (bytes) this.setdata(bytes);
  }

  /** Byte order of every value that is wider than one byte. */
  get endian(): string {
    return this.little ? Endian.LITTLE_ENDIAN : Endian.BIG_ENDIAN;
  }

  set endian(order: string) {
    this.little = order !== Endian.BIG_ENDIAN;
  }

  /** Starts an empty content. Whoever took the former one keeps it as it is. */
  clear(): void {
    if (this.shared) this.start = this.end;
    this.shared = false;
    this.end = this.place = this.write_position = this.start;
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
    this.write_position = this.end;
  }

  /** Where the next value is read or written. */
  get position(): number {
    return this.place - this.start;
  }

  set position(position: number) {
    this.move(this.start + position);
  }

  /** How many bytes there are. Setting it cuts them off or adds zeros. */
  get length(): number {
    return this.write_position - this.start;
  }

  set length(length: number) {
    const { position } = this;
    if (this.shared && length < this.end - this.start) this.adopt(new Uint8Array(this.content()));
    this.place = this.start;
    this.reserve(length);
    const end = this.start + length;
    if (end > this.end) this.memory.fill(0, this.end, end);
    this.end = this.write_position = end;
    this.place = this.start + position;
  }

  /** How many bytes are left to be read. */
  get bytesAvailable(): number {
    return this.end - this.place;
  }

  /** The content itself, not a copy. */
  get buffer(): Uint8Array {
    this.shared = true;
    return this.content();
  }

  set buffer(bytes: Bytes) {
    const { position, length } = this;
    this.adopt(bytes instanceof Uint8Array ? bytes : new Uint8Array(bytes));
    this.place = position;
    this.write_position = length;
  }

  /** @public */
  getByte(offset: number): number {
    return this.memory[this.inside(offset, 1)];
  }

  /** @public */
  setByte(offset: number, value: number): void {
    this.memory[this.inside(offset, 1)] = value;
  }

  /** The 32-bit value with this number, counted in words from the start. */
  getInt32(word: number): number {
    return this.load(this.inside(word * 4, 4));
  }

  setInt32(word: number, value: number): void {
    this.store(this.inside(word * 4, 4), value);
  }

  readUint8(): number {
    return this.memory[this.pass(1)];
  }

  readInt8(): number {
    return (this.readUint8() << 24) >> 24;
  }

  readUint16(): number {
    const at = this.pass(2);
    const { memory } = this;
    return this.little ? memory[at] | (memory[at + 1] << 8) : (memory[at] << 8) | memory[at + 1];
  }

  readInt16(): number {
    if (this.bytesAvailable <= 0) logd('readShort');
    return (this.readUint16() << 16) >> 16;
  }

  readInt32(): number {
    return this.load(this.pass(4));
  }

  readUint32(): number {
    return this.load(this.pass(4)) >>> 0;
  }

  readDouble(): number {
    const at = this.pass(8);
    for (let byte = 0; byte < 8; byte++) doubleBytes[this.little ? byte : 7 - byte] = this.memory[at + byte];
    return double[0];
  }

  writeUint8(value: number): void {
    const at = this.extend(1);
    this.memory[at] = value;
  }

  writeUint16(value: number): void {
    const at = this.extend(2);
    this.storeHalf(at, value);
  }

  writeInt32(value: number): void {
    const at = this.extend(4);
    this.store(at, value);
  }

  writeDouble(value: number): void {
    const at = this.extend(8);
    double[0] = value;
    for (let byte = 0; byte < 8; byte++) this.memory[at + byte] = doubleBytes[this.little ? byte : 7 - byte];
  }

  /** A text as messages carry it: its size with the closing zero, its bytes, a zero. @public */
  writeString(text: string): void {
    this.writeCounted(text, 1);
  }

  /** @public */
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
    this.reserve(text.length * 3);
    this.extend(this.code(text, this.place) - this.place);
  }

  /** A text of so many bytes. Zero bytes are no characters, so the end mark of a text never shows. */
  readUTFBytes(count: number): string {
    const at = this.pass(count);
    const { memory } = this;
    let end = at + count;
    while (end > at && !memory[end - 1]) end--;
    const short = end - at <= SHORT_TO_READ ? (plainText(memory, at, end) ?? wideText(memory, at, end)) : undefined;
    if (short !== undefined) return short;
    const text = decoder.decode(memory.subarray(at, end));
    return text.includes('\0') ? text.replaceAll('\0', '') : text;
  }

  /** @public */
  readStringByLen(count: number): string {
    return this.readUTFBytes(count);
  }

  /** Copies bytes from here into another buffer, which must have room for them. @public */
  readBytes(target: ByteArray, offset = 0, count = 0): void {
    if (!count) return;
    const to = target.inside(offset, count);
    const at = this.pass(count);
    target.memory.set(this.memory.subarray(at, at + count), to);
  }

  /** Copies bytes of another buffer to here; without a count all from the offset on. */
  writeBytes(source: ByteArray, offset = 0, count = 0): void {
    const taken = count || Math.max(0, source.length - offset);
    const from = source.inside(offset, taken);
    const bytes = source.memory.subarray(from, from + taken);
    const at = this.extend(taken);
    this.memory.set(bytes, at);
  }

  /** All bytes as signed numbers with commas between them. */
  get stringValue(): string {
    return new Int8Array(this.content()).subarray(0, this.length).join(',');
  }

  set stringValue(text: string) {
    this.setdata(Uint8Array.from(text.split(','), Number));
  }

  /** Packs the whole content in the zlib format. */
  compress(): void {
    this.setdata(zlibSync(this.content()));
  }

  /** Unpacks the whole content, one zlib stream. @public */
  uncompress(): void {
    this.setdata(unzlibSync(this.content()));
  }

  private content(): Uint8Array {
    return this.end - this.start === this.memory.length ? this.memory : this.memory.subarray(this.start, this.end);
  }

  private adopt(bytes: Uint8Array): void {
    this.memory = bytes as Uint8Array<ArrayBuffer>;
    this.shared = true;
    this.start = 0;
    this.end = bytes.length;
  }

  private load(at: number): number {
    const { memory } = this;
    return this.little
      ? memory[at] | (memory[at + 1] << 8) | (memory[at + 2] << 16) | (memory[at + 3] << 24)
      : (memory[at] << 24) | (memory[at + 1] << 16) | (memory[at + 2] << 8) | memory[at + 3];
  }

  private storeHalf(at: number, value: number): void {
    this.memory[at] = this.little ? value : value >> 8;
    this.memory[at + 1] = this.little ? value >> 8 : value;
  }

  private store(at: number, value: number): void {
    this.storeHalf(at, this.little ? value : value >> 16);
    this.storeHalf(at + 2, this.little ? value >> 16 : value);
  }

  /** Puts the UTF-8 form of a text into the memory, where there must be three bytes a letter; returns where it ends. */
  private code(text: string, at: number): number {
    const { memory } = this;
    const end = text.length <= SHORT_TO_WRITE ? writeLetters(text, memory, at) : undefined;
    return end ?? at + encoder.encodeInto(text, memory.subarray(at)).written;
  }

  /** Where bytes at an offset lie in the memory. */
  private inside(offset: number, count: number): number {
    const at = this.start + offset;
    if (!(offset >= 0 && at + count <= this.end)) throw new RangeError(`${count} bytes at ${offset} lie outside a buffer of ${this.end - this.start}.`);
    return at;
  }

  private move(place: number): void {
    this.place = place;
    if (place > this.write_position) this.write_position = place;
  }

  /** Steps over bytes that are about to be read; returns where they start. */
  private pass(count: number): number {
    const at = this.place;
    const next = at + count;
    if (next > this.end) this.inside(at - this.start, count);
    this.place = next;
    if (next > this.write_position) this.write_position = next;
    return at;
  }

  /** Steps over bytes that are about to be written; returns where they start. */
  private extend(count: number): number {
    if (this.place + count > this.memory.length) this.reserve(count);
    const at = this.place;
    if (at > this.end) this.memory.fill(0, this.end, at);
    const next = at + count;
    this.place = next;
    if (next > this.write_position) this.write_position = next;
    if (next > this.end) this.end = next;
    return at;
  }

  /** Finds memory for bytes that are to be written here. */
  private reserve(count: number): void {
    const { memory, start } = this;
    if (this.place + count <= memory.length) return;
    const needed = this.place - start + count;
    const content = this.content();
    this.memory = new Uint8Array(Math.max(64, needed + (needed >> 1), Math.min(SUPPLY, memory.length * 2)));
    this.memory.set(content);
    this.start = 0;
    this.end -= start;
    this.place -= start;
    this.write_position -= start;
    this.shared = false;
  }

  private writeCounted(text: string, zeros: number): void {
    this.reserve(text.length * 3 + 2 + zeros);
    const { place } = this;
    const end = this.code(text, place + 2) + zeros;
    const count = end - place - 2;
    if (count > 0xffff) throw new RangeError(`A text of ${count} bytes is too long to be sent.`);
    this.storeHalf(place, count);
    if (zeros) this.memory[end - 1] = 0;
    this.extend(end - place);
  }
}

for (const [name, method] of Object.entries({ ...READS, ...WRITES })) Object.defineProperty(ByteArray.prototype, name, { value: ByteArray.prototype[method] });
