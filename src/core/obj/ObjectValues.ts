import type { BinLogStru } from './BinLogStru';
import {
  OPT_ADD,
  OPT_SET,
  OPT_SUB,
  OPT_UNSET,
  SyncEvent,
  TYPE_BIT,
  TYPE_DOUBLE,
  TYPE_FLOAT,
  TYPE_INT16,
  TYPE_INT32,
  TYPE_STRING,
  TYPE_UINT16,
  TYPE_UINT32,
  TYPE_UINT8,
} from './SyncEvent';

/** How the numbers of one value type lie in the slots and in a change record. */
interface NumberType {
  /** Bytes of one number. Those below 4 are numbered within their slot. */
  size: number;
  read(slots: DataView, at: number): number;
  write(slots: DataView, at: number, value: number): void;
  /** The value that a change record carries. */
  carried(record: BinLogStru): number;
  /** What to say of an operation that the type does not know; without it such an operation changes nothing. */
  unknown?: string;
}

const WORD: NumberType = {
  size: 4,
  read: (slots, at) => slots.getUint32(at, true),
  write: (slots, at, value) => slots.setUint32(at, value, true),
  carried: (record) => record.value,
};
const HALF: NumberType = {
  size: 2,
  read: (slots, at) => slots.getUint16(at, true),
  write: (slots, at, value) => slots.setUint16(at, value, true),
  carried: (record) => record.value >>> 16,
  unknown: 'BinLogObject_UINT16:unknow OP type',
};
// prettier-ignore
const NUMBERS: Record<number, NumberType> = {
  [TYPE_UINT32]: WORD,
  [TYPE_INT32]: { ...WORD, read: (slots, at) => slots.getInt32(at, true) },
  [TYPE_FLOAT]: { ...WORD, read: (slots, at) => slots.getFloat32(at, true), write: (slots, at, value) => slots.setFloat32(at, value, true), carried: (record) => record.float },
  [TYPE_DOUBLE]: { size: 8, read: (slots, at) => slots.getFloat64(at, true), write: (slots, at, value) => slots.setFloat64(at, value, true), carried: (record) => record.double },
  [TYPE_UINT16]: HALF,
  [TYPE_INT16]: { ...HALF, read: (slots, at) => slots.getInt16(at, true) },
  [TYPE_UINT8]: { size: 1, read: (slots, at) => slots.getUint8(at), write: (slots, at, value) => slots.setUint8(at, value), carried: (record) => record.byte, unknown: 'BinLogObject_UINT8:op type is error.' },
};

const NO_SLOTS = new DataView(new ArrayBuffer(0));
/** Slots that a mask can name. A number beyond them comes from a broken message. */
const MAX_SLOTS = 0xffff * 8;

/** Numbered slots of 32 bits, read and written as numbers of many kinds, and numbered texts. Both begin empty and grow as needed. */
export class ObjectValues extends SyncEvent {
  /** All slots, one after another. */
  protected slots = NO_SLOTS;
  protected readonly _str_values: string[] = [];

  /** Number of slots, always in eights. */
  get _uint32_values_len(): number {
    return this.slots.byteLength / 4;
  }

  get _str_values_len(): number {
    return this._str_values.length;
  }

  GetUInt32(slot: number): number {
    return this.load(TYPE_UINT32, slot);
  }

  GetInt32(slot: number): number {
    return this.load(TYPE_INT32, slot);
  }

  GetFloat(slot: number): number {
    return this.load(TYPE_FLOAT, slot);
  }

  /** A double takes this slot and the next. */
  GetDouble(slot: number): number {
    return this.load(TYPE_DOUBLE, slot);
  }

  GetUInt16(slot: number, half: number): number {
    return this.load(TYPE_UINT16, slot, half);
  }

  GetInt16(slot: number, half: number): number {
    return this.load(TYPE_INT16, slot, half);
  }

  GetByte(slot: number, byte: number): number {
    return this.load(TYPE_UINT8, slot, byte);
  }

  /** @public */
  GetUInt8(slot: number, byte: number): number {
    return this.load(TYPE_UINT8, slot, byte);
  }

  /** A bit counted from the slot on, through as many slots as it takes. */
  GetBit(slot: number, bit: number): boolean {
    return this.load(TYPE_BIT, slot, bit) !== 0;
  }

  GetStr(slot: number): string {
    return this._str_values[slot] ?? '';
  }

  SetUInt32(slot: number, value: number): void {
    this.store(TYPE_UINT32, slot, 0, value);
  }

  SetInt32(slot: number, value: number): void {
    this.store(TYPE_INT32, slot, 0, value);
  }

  SetFloat(slot: number, value: number): void {
    this.store(TYPE_FLOAT, slot, 0, value);
  }

  SetDouble(slot: number, value: number): void {
    this.store(TYPE_DOUBLE, slot, 0, value);
  }

  SetUInt16(slot: number, half: number, value: number): void {
    this.store(TYPE_UINT16, slot, half, value);
  }

  SetInt16(slot: number, half: number, value: number): void {
    this.store(TYPE_INT16, slot, half, value);
  }

  SetByte(slot: number, byte: number, value: number): void {
    this.store(TYPE_UINT8, slot, byte, value);
  }

  SetBit(slot: number, bit: number, on: boolean): void {
    this.store(TYPE_BIT, slot, bit, on ? 1 : 0);
  }

  SetStr(slot: number, text: string): void {
    this.growTexts(slot);
    this._str_values[slot] = text;
  }

  /** @public */
  AddUInt32(slot: number, value: number): void {
    this.SetUInt32(slot, this.GetUInt32(slot) + value);
  }

  /** @public */
  SubUInt32(slot: number, value: number): void {
    this.SetUInt32(slot, this.GetUInt32(slot) - value);
  }

  /** @public */
  AddInt32(slot: number, value: number): void {
    this.SetInt32(slot, this.GetInt32(slot) + value);
  }

  /** @public */
  SubInt32(slot: number, value: number): void {
    this.SetInt32(slot, this.GetInt32(slot) - value);
  }

  /** @public */
  AddDouble(slot: number, value: number): void {
    this.SetDouble(slot, this.GetDouble(slot) + value);
  }

  /** @public */
  SubDouble(slot: number, value: number): void {
    this.SetDouble(slot, this.GetDouble(slot) - value);
  }

  /** @public */
  AddUInt16(slot: number, half: number, value: number): void {
    this.SetUInt16(slot, half, this.GetUInt16(slot, half) + value);
  }

  /** @public */
  SubUInt16(slot: number, half: number, value: number): void {
    this.SetUInt16(slot, half, this.GetUInt16(slot, half) - value);
  }

  /** @public */
  AddInt16(slot: number, half: number, value: number): void {
    this.SetInt16(slot, half, this.GetInt16(slot, half) + value);
  }

  /** @public */
  SubInt16(slot: number, half: number, value: number): void {
    this.SetInt16(slot, half, this.GetInt16(slot, half) - value);
  }

  /** @public */
  AddByte(slot: number, byte: number, value: number): void {
    this.SetByte(slot, byte, this.GetByte(slot, byte) + value);
  }

  /** @public */
  SubByte(slot: number, byte: number, value: number): void {
    this.SetByte(slot, byte, this.GetByte(slot, byte) - value);
  }

  clearValues(): void {
    this.slots = NO_SLOTS;
    this._str_values.length = 0;
  }

  /** Reads a number of any type; 0 beyond the slots there are. */
  protected load(typ: number, slot: number, part = 0): number {
    if (typ === TYPE_BIT) return (this.load(TYPE_UINT32, slot + (part >>> 5)) >>> (part & 31)) & 1;
    const { size, read } = NUMBERS[typ];
    const at = slot * 4 + part * size;
    return at >= 0 && at + size <= this.slots.byteLength ? read(this.slots, at) : 0;
  }

  /** Every change of a number, whoever makes it, passes here. */
  protected store(typ: number, slot: number, part: number, value: number): void {
    if (typ === TYPE_BIT) {
      const word = slot + (part >>> 5);
      const bit = 1 << (part & 31);
      const rest = this.load(TYPE_UINT32, word) & ~bit;
      this.grow(word);
      this.slots.setInt32(word * 4, value ? rest | bit : rest, true);
      return;
    }
    const { size, write } = NUMBERS[typ];
    const at = slot * 4 + part * size;
    this.grow((at + size - 1) >> 2);
    write(this.slots, at, value);
  }

  /** Does what a record says, and notes in it what the slot held before. */
  protected carryOut(record: BinLogStru): void {
    const { index: slot, typ, opt } = record;
    if (typ === TYPE_STRING) {
      record.old_str = this.GetStr(slot);
      this.SetStr(slot, record.str);
    } else if (typ === TYPE_BIT) {
      if (opt !== OPT_SET && opt !== OPT_UNSET) throw new Error('BinLogObject_BIT:op type is error.');
      this.store(typ, slot, record.bit, opt === OPT_SET ? 1 : 0);
    } else {
      const type = NUMBERS[typ];
      if (!type) throw new Error('BinLogObject:op type is error.');
      if (typ === TYPE_DOUBLE) record.old_double = this.GetDouble(slot);
      else record.old_value = this.GetUInt32(slot);
      const part = type.size < 4 ? record.offset : 0;
      const value = type.carried(record);
      if (opt === OPT_SET) this.store(typ, slot, part, value);
      else if (opt === OPT_ADD) this.store(typ, slot, part, this.load(typ, slot, part) + value);
      else if (opt === OPT_SUB) this.store(typ, slot, part, this.load(typ, slot, part) - value);
      else if (type.unknown) throw new Error(type.unknown);
    }
  }

  /** Makes sure that there is a slot. */
  protected grow(slot: number): void {
    if (slot < this._uint32_values_len) return;
    if (!(slot < MAX_SLOTS)) throw new RangeError(`There is no slot ${slot}.`);
    const { buffer } = this.slots;
    this.slots = new DataView(new ArrayBuffer(((slot >> 3) + 1) * 32));
    if (buffer.byteLength) new Uint8Array(this.slots.buffer).set(new Uint8Array(buffer));
  }

  protected growTexts(slot: number): void {
    if (!(slot >= 0 && slot < MAX_SLOTS)) throw new RangeError(`There is no text ${slot}.`);
    while (slot >= this._str_values.length) this._str_values.push('', '', '', '', '', '', '', '');
  }
}
