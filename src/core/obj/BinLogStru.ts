import type { ByteArray } from './ByteArray';
import { ATOMIC_OPT_RESULT_NO, SyncEvent, TYPE_BIT, TYPE_DOUBLE, TYPE_INT16, TYPE_INT32, TYPE_STRING, TYPE_UINT16, TYPE_UINT32, TYPE_UINT8 } from './SyncEvent';

/** Turns numbers into the bits of a single-precision number and back. */
const floats = new DataView(new ArrayBuffer(4));

/**
 * One change of one slot: as the server sends it, and as the listeners of the slot hear it.
 * Halves and bytes of a slot share the value word with their place in it: the place is byte 0 (`offset`), the value stands in bytes 2 and 3.
 */
export class BinLogStru extends SyncEvent {
  private static readonly _pool: BinLogStru[] = [];

  /** What is done with the value. */
  opt = 0;
  /** What the value is. */
  typ = 0;
  /** The slot; of a bit set and of a double the first one. */
  index = 0;
  atomic_opt = ATOMIC_OPT_RESULT_NO;
  callback_idx = 0;
  double = 0;
  old_double = 0;
  private word = 0;
  private old_word = 0;
  private text = '';
  private old_text = '';

  /** A cleared record, used or new. */
  static malloc(): BinLogStru {
    return BinLogStru._pool.pop() ?? new BinLogStru();
  }

  static free(record: BinLogStru): void {
    record.Clear();
    BinLogStru._pool.push(record);
  }

  Clear(): void {
    this.opt = this.typ = this.index = this.callback_idx = 0;
    this.atomic_opt = ATOMIC_OPT_RESULT_NO;
    this.word = this.old_word = this.double = this.old_double = 0;
    this.text = this.old_text = '';
  }

  clone(): BinLogStru {
    const copy = BinLogStru.malloc();
    copy.opt = this.opt;
    copy.typ = this.typ;
    copy.index = this.index;
    copy.atomic_opt = this.atomic_opt;
    copy.callback_idx = this.callback_idx;
    copy.double = this.double;
    copy.old_double = this.old_double;
    copy.word = this.word;
    copy.old_word = this.old_word;
    copy.text = this.text;
    copy.old_text = this.old_text;
    return copy;
  }

  /** The value word, whatever it stands for. */
  get value(): number {
    return this.word;
  }

  set value(value: number) {
    this.word = value >>> 0;
  }

  get old_value(): number {
    return this.old_word;
  }

  set old_value(value: number) {
    this.old_word = value >>> 0;
  }

  get uint32(): number {
    return this.word;
  }

  set uint32(value: number) {
    this.typ = TYPE_UINT32;
    this.value = value;
  }

  get int32(): number {
    this.need(TYPE_INT32, 'get int32 but _typ != SyncEvent.TYPE_INT32!');
    return this.word | 0;
  }

  set int32(value: number) {
    this.typ = TYPE_INT32;
    this.value = value;
  }

  get old_int32(): number {
    this.need(TYPE_INT32, 'get int32 but _typ != SyncEvent.TYPE_INT32!');
    return this.old_word | 0;
  }

  set old_int32(value: number) {
    this.need(TYPE_INT32, 'set int32 but _typ != SyncEvent.TYPE_INT32!');
    this.old_value = value;
  }

  /** Number of the bit, counted from bit 0 of the slot. */
  get bit(): number {
    this.need(TYPE_BIT, 'get bit but _typ != SyncEvent.TYPE_BIT');
    return this.word;
  }

  set bit(value: number) {
    this.typ = TYPE_BIT;
    this.value = value;
  }

  /** Which half or byte of the slot it is, from the lowest up. */
  get offset(): number {
    return this.word & 0xff;
  }

  set offset(offset: number) {
    this.value = (this.word & ~0xff) | (offset & 0xff);
  }

  get uint16(): number {
    this.need(TYPE_UINT16, 'get uint16 but _typ != SyncEvent.TYPE_UINT16!');
    return this.word >>> 16;
  }

  set uint16(value: number) {
    this.typ = TYPE_UINT16;
    this.value = (this.word & 0xffff) | (value << 16);
  }

  get int16(): number {
    this.need(TYPE_INT16, 'get int16 but _typ != SyncEvent.TYPE_INT16!');
    return this.word >> 16;
  }

  set int16(value: number) {
    this.typ = TYPE_INT16;
    this.value = (this.word & 0xffff) | (value << 16);
  }

  /** The new value of the byte, from -128 to 127. */
  get byte(): number {
    this.need(TYPE_UINT8, 'get uint8 but _typ != SyncEvent.TYPE_UINT8!');
    return (this.word << 8) >> 24;
  }

  set byte(value: number) {
    this.typ = TYPE_UINT8;
    this.value = (this.word & ~0xff0000) | ((value & 0xff) << 16);
  }

  get float(): number {
    floats.setUint32(0, this.word);
    return floats.getFloat32(0);
  }

  set float(value: number) {
    floats.setFloat32(0, value);
    this.value = floats.getUint32(0);
  }

  get str(): string {
    this.need(TYPE_STRING, 'get str but _typ != SyncEvent.TYPE_STRING!');
    return this.text;
  }

  set str(text: string) {
    this.typ = TYPE_STRING;
    this.text = text;
  }

  get old_str(): string {
    this.need(TYPE_STRING, 'get old_str but _typ != SyncEvent.TYPE_STRING!');
    return this.old_text;
  }

  set old_str(text: string) {
    this.need(TYPE_STRING, 'set old_str but _typ != SyncEvent.TYPE_STRING!');
    this.old_text = text;
  }

  ReadFrom(stream: ByteArray): boolean {
    this.opt = stream.readUint8();
    this.typ = stream.readUint8();
    this.index = stream.readInt16();
    this.atomic_opt = stream.readInt8();
    if (this.typ === TYPE_STRING) this.text = stream.readUTF();
    else if (this.typ === TYPE_DOUBLE) this.double = stream.readDouble();
    else this.word = stream.readUint32();
    if (this.atomic_opt === ATOMIC_OPT_RESULT_NO) return true;
    this.callback_idx = stream.readUint32();
    if (this.typ === TYPE_STRING) this.old_text = stream.readUTF();
    else if (this.typ === TYPE_DOUBLE) this.old_double = stream.readDouble();
    else this.old_word = stream.readUint32();
    return true;
  }

  WriteTo(stream: ByteArray): boolean {
    stream.writeUint8(this.opt);
    stream.writeUint8(this.typ);
    stream.writeInt16(this.index);
    stream.writeInt8(this.atomic_opt);
    if (this.typ === TYPE_STRING) stream.writeUTF(this.text);
    else if (this.typ === TYPE_DOUBLE) stream.writeDouble(this.double);
    else stream.writeUint32(this.word);
    if (this.atomic_opt === ATOMIC_OPT_RESULT_NO) return true;
    stream.writeUint32(this.callback_idx);
    if (this.typ === TYPE_STRING) stream.writeUTF(this.old_text);
    else if (this.typ === TYPE_DOUBLE) stream.writeDouble(this.old_double);
    else stream.writeUint32(this.old_word);
    return true;
  }

  private need(type: number, otherwise: string): void {
    if (this.typ !== type) throw new Error(otherwise);
  }
}
