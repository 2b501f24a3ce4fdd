import { ByteArray } from './ByteArray';

/** Marks slots by their numbers: which of them follow in a message, which have changed, which a listener watches. */
export class UpdateMask {
  private bytes = new Uint8Array(8);
  /** How many of the bytes count; the others are room to grow. */
  private size = 0;

  Clear(): void {
    this.size = 0;
  }

  GetBit(slot: number): boolean {
    return slot >> 3 < this.size && (this.bytes[slot >> 3] & (1 << (slot & 7))) !== 0;
  }

  /** Whether any of so many slots from the first on is marked. */
  GetBits(first: number, count = 1): boolean {
    const next = this.next(first);
    return next >= 0 && next < first + count;
  }

  SetBit(slot: number): void {
    const at = slot >> 3;
    if (at >= this.size) this.resize(at + 1);
    this.bytes[at] |= 1 << (slot & 7);
  }

  /** The first marked slot from here on, or -1. */
  next(slot: number): number {
    for (let at = slot >> 3, bits = this.bytes[at] & (0xff << (slot & 7)); at < this.size; bits = this.bytes[++at]) {
      if (bits) return at * 8 + 31 - Math.clz32(bits & -bits);
    }
    return -1;
  }

  /** How many slots the mask has room for: eight a byte. */
  GetCount(): number {
    return this.size * 8;
  }

  /** @public */
  SetCount(count: number): void {
    this.resize((count + 7) >> 3);
  }

  empty(): boolean {
    return this.next(0) < 0;
  }

  or(other: UpdateMask): void {
    if (other.size > this.size) this.resize(other.size);
    for (let at = 0; at < other.size; at++) this.bytes[at] |= other.bytes[at];
  }

  /** Whether both masks mark a slot in common. */
  test(other: UpdateMask): boolean {
    const size = Math.min(this.size, other.size);
    for (let at = 0; at < size; at++) if (this.bytes[at] & other.bytes[at]) return true;
    return false;
  }

  /** Drops the zeros at the end. */
  condense(): void {
    while (this.size && !this.bytes[this.size - 1]) this.size--;
  }

  equals(other: UpdateMask): boolean {
    this.condense();
    other.condense();
    return this.size === other.size && this.bytes.subarray(0, this.size).every((byte, at) => byte === other.bytes[at]);
  }

  clone(): UpdateMask {
    const copy = new UpdateMask();
    copy.or(this);
    return copy;
  }

  WriteTo(stream: ByteArray): boolean {
    stream.writeUint16(this.size);
    for (let at = 0; at < this.size; at++) stream.writeUint8(this.bytes[at]);
    return true;
  }

  ReadFrom(stream: ByteArray): boolean {
    this.Clear();
    const size = stream.readUint16();
    if (size > stream.bytesAvailable) throw new RangeError(`A mask of ${size} bytes does not fit into the ${stream.bytesAvailable} that are left.`);
    this.resize(size);
    for (let at = 0; at < size; at++) this.bytes[at] = stream.readUint8();
    return true;
  }

  /** @public */
  setInt(word: number, value: number): void {
    if (word * 4 + 4 > this.size) this.resize(word * 4 + 4);
    for (let byte = 0; byte < 4; byte++) this.bytes[word * 4 + byte] = value >> (8 * byte);
  }

  /** @public */
  getInt(word: number): number {
    return this.baseByteArray.getInt32(word);
  }

  /** The bytes themselves. */
  get baseByteArray(): ByteArray {
    return new ByteArray(this.bytes.subarray(0, this.size));
  }

  private resize(size: number): void {
    if (size > this.bytes.length) {
      const bytes = new Uint8Array(Math.max(size, this.bytes.length * 2));
      bytes.set(this.bytes.subarray(0, this.size));
      this.bytes = bytes;
    } else if (size > this.size) this.bytes.fill(0, this.size, size);
    this.size = size;
  }
}
