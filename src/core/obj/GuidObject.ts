import { BinLogStru } from './BinLogStru';
import { ByteArray } from './ByteArray';
import { call, NetEventDispatcher, type Listener } from './NetEventDispatcher';
import { ObjectValues } from './ObjectValues';
import {
  ATOMIC_OPT_RESULT_FAILED,
  ATOMIC_OPT_RESULT_NO,
  ATOMIC_OPT_RESULT_OK,
  ATOMIC_OPT_RESULT_TRY,
  OBJ_OPT_BINLOG,
  OBJ_OPT_NEW,
  OBJ_OPT_U_GUID,
  OBJ_OPT_UPDATE,
  TYPE_DOUBLE,
  TYPE_STRING,
} from './SyncEvent';
import { UpdateMask } from './UpdateMask';

/** One object of the server: numbered slots of 32 bits and numbered texts, and whoever listens to them. */
export class GuidObject extends ObjectValues {
  /** Slots that the update being applied carries or changes. All objects share the masks. */
  protected static readonly tmpIntMask = new UpdateMask();
  protected static readonly tmpStrMask = new UpdateMask();
  private static readonly addListens_mask = new UpdateMask();

  /** Kind, a dot and what tells the object from others of its kind. */
  guid = '';
  /** Short name in updates, 0 for none. */
  oid = 0;
  /** Runs after each part of an update, ahead of the listeners: the class's own onUpdate, until the object is disposed. */
  _after_update = this.onUpdate;

  /** Changes that the listeners still have to hear, one a slot. */
  private readonly _int_binlog_array: BinLogStru[] = [];
  private readonly _str_binlog_array: BinLogStru[] = [];

  private readonly _events_value = new NetEventDispatcher<BinLogStru>();
  private readonly _events_str_values = new NetEventDispatcher<BinLogStru>();
  private readonly _events_mask = new NetEventDispatcher<this>(NetEventDispatcher.KEY_TYPE_INT_MASK);
  private readonly _events_callback = new NetEventDispatcher<BinLogStru>();

  /** What a class does after each part of an update. The masks mark the slots that it carried, and are good only meanwhile. */
  onUpdate?(flags: number, ints: UpdateMask, texts: UpdateMask): void;

  /** Calls a method with the change record whenever an update changes this slot. Creating the object does not count. */
  AddListen<Caller>(slot: number, caller: Caller, method: Listener<Caller, BinLogStru>): void {
    this._events_value.AddListenInt(slot, caller, method);
  }

  /** Without a method all listeners of the slot go. */
  removeListene<Caller>(slot: number, caller?: Caller, method?: Listener<Caller, BinLogStru>): void {
    this._events_value.removeListenerInt(slot, caller, method);
  }

  AddListenString<Caller>(slot: number, caller: Caller, method: Listener<Caller, BinLogStru>): void {
    this._events_str_values.AddListenInt(slot, caller, method);
  }

  removeListeneString<Caller>(slot: number, caller?: Caller, method?: Listener<Caller, BinLogStru>): void {
    this._events_str_values.removeListenerInt(slot, caller, method);
  }

  /** Calls a method with this object, once an update, when any of the slots first + offset is in it. @public */
  AddListens<Caller>(first: number, caller: Caller, method: Listener<Caller, this>, ...offsets: number[]): void {
    this._events_mask.AddListenIntMask(GuidObject.maskOf(offsets.map((offset) => first + offset)), caller, method);
  }

  /** @public */
  removeListenes<Caller>(first: number, caller?: Caller, method?: Listener<Caller, this>, ...offsets: number[]): void {
    this._events_mask.removeListenerUpdateMask(GuidObject.maskOf(offsets.map((offset) => first + offset)), caller, method);
  }

  /** Calls a method with this object, once an update, when any slot from the first to the last is in it. */
  AddListensSeq<Caller>(first: number, last: number, caller: Caller, method: Listener<Caller, this>): void {
    this._events_mask.AddListenIntMask(GuidObject.maskOf(range(first, last)), caller, method);
  }

  removeListenesSeq<Caller>(first: number, last: number, caller?: Caller, method?: Listener<Caller, this>): void {
    this._events_mask.removeListenerUpdateMask(GuidObject.maskOf(range(first, last)), caller, method);
  }

  /** Applies the rest of a block of an update message, and tells whoever listens. */
  ReadFrom(flags: number, stream: ByteArray): boolean {
    const { tmpIntMask, tmpStrMask } = GuidObject;
    const created = (flags & OBJ_OPT_NEW) !== 0;
    if (created) this.clearValues();
    try {
      if (flags & (OBJ_OPT_NEW | OBJ_OPT_UPDATE)) {
        tmpIntMask.ReadFrom(stream);
        tmpStrMask.ReadFrom(stream);
        this.ReadValues(tmpIntMask, stream, created);
        this.ReadStringValues(tmpStrMask, stream, created);
        this.tell(flags);
      }
      if (flags & OBJ_OPT_BINLOG) {
        tmpIntMask.Clear();
        tmpStrMask.Clear();
        for (let count = stream.readUint16(); count > 0; count--) {
          const record = BinLogStru.malloc();
          record.ReadFrom(stream);
          if (record.index < 0) throw new RangeError(`${this.guid} has no slot ${record.index}.`);
          if (record.atomic_opt === ATOMIC_OPT_RESULT_NO) this.take(record);
          else {
            this.ApplyAtomicBinLog(record);
            BinLogStru.free(record);
          }
        }
        this.tell(flags);
      }
    } finally {
      // Only a broken message leaves something here. Its changes must not turn up among those of the next.
      if (this._int_binlog_array.length) this._int_binlog_array.splice(0).forEach(BinLogStru.free);
      if (this._str_binlog_array.length) this._str_binlog_array.splice(0).forEach(BinLogStru.free);
    }
    if (created) this.onBaseCreated();
    return true;
  }

  ReadValues(mask: UpdateMask, stream: ByteArray, created: boolean): boolean {
    if (created && mask.GetCount()) this.grow(mask.GetCount() - 1);
    for (let slot = mask.next(0); slot >= 0; slot = mask.next(slot + 1)) {
      const value = stream.readUint32();
      this.grow(slot);
      if (!created) {
        const record = BinLogStru.malloc();
        record.index = slot;
        record.old_value = this.slots.getUint32(slot * 4, true);
        record.uint32 = value;
        this._int_binlog_array.push(record);
      }
      this.slots.setUint32(slot * 4, value, true);
    }
    return true;
  }

  ReadStringValues(mask: UpdateMask, stream: ByteArray, created: boolean): boolean {
    for (let slot = mask.next(0); slot >= 0; slot = mask.next(slot + 1)) {
      const text = stream.readUTF();
      this.growTexts(slot);
      if (!created) {
        const record = BinLogStru.malloc();
        record.index = slot;
        record.str = text;
        record.old_str = this._str_values[slot];
        this._str_binlog_array.push(record);
      }
      this._str_values[slot] = text;
    }
    return true;
  }

  /** Carries out one change and keeps a copy of it for the listeners. */
  ApplyBinLog(record: BinLogStru): void {
    this.take(record.clone());
  }

  /** A change that only holds if the slot has the old value still, or the outcome of one. */
  ApplyAtomicBinLog(record: BinLogStru): void {
    if (record.atomic_opt !== ATOMIC_OPT_RESULT_TRY) {
      this._events_callback.DispatchInt(record.callback_idx, record);
      return;
    }
    const view = record.typ === TYPE_STRING ? 'str' : record.typ === TYPE_DOUBLE ? 'double' : 'value';
    const held = view === 'str' ? this.GetStr(record.index) : view === 'double' ? this.GetDouble(record.index) : this.GetUInt32(record.index);
    if (held === record[`old_${view}`]) {
      record.atomic_opt = ATOMIC_OPT_RESULT_OK;
      this.ApplyBinLog(record);
    } else {
      record.atomic_opt = ATOMIC_OPT_RESULT_FAILED;
      Object.assign(record, { [`old_${view}`]: record[view], [view]: held });
    }
  }

  /** Keeps a change for the listeners. A later one of the same slot takes its place. */
  AddBinlogStru(changes: BinLogStru[], record: BinLogStru): void {
    const mask = changes === this._int_binlog_array ? GuidObject.tmpIntMask : GuidObject.tmpStrMask;
    const at = mask.GetBit(record.index) ? changes.findIndex((change) => change.index === record.index) : -1;
    if (at < 0) changes.push(record);
    else BinLogStru.free(changes.splice(at, 1, record)[0]);
  }

  /** Tells the listeners of each changed slot, and forgets the changes. */
  DispatchIndex(listeners: NetEventDispatcher<BinLogStru>, changes: BinLogStru[]): void {
    for (const change of changes) {
      listeners.DispatchInt(change.index, change);
      BinLogStru.free(change);
    }
    changes.length = 0;
  }

  /** Hands a change to the listeners without carrying it out. @public */
  OnEventSyncBinLog(record: BinLogStru): void {
    const text = record.typ === TYPE_STRING;
    if (this._after_update) (text ? GuidObject.tmpStrMask : GuidObject.tmpIntMask).SetBit(record.index);
    if (record.atomic_opt !== ATOMIC_OPT_RESULT_NO) this._events_callback.DispatchInt(record.callback_idx, record);
    else (text ? this._events_str_values : this._events_value).DispatchInt(record.index, record);
  }

  /** Writes the whole object, as a block that creates it anew. */
  WriteCreateBlock(stream: ByteArray, ints = new UpdateMask(), texts = new UpdateMask()): void {
    this.writeHead(OBJ_OPT_NEW, stream);
    this.GetCreateMask(ints);
    ints.WriteTo(stream);
    this.GetCreateStringMask(texts);
    texts.WriteTo(stream);
    this.WriteValues(ints, stream);
    this.WriteStringValues(texts, stream);
  }

  /** Marks the slots that hold something. */
  GetCreateMask(mask: UpdateMask): void {
    mask.Clear();
    const { slots, _uint32_values_len: count } = this;
    for (let slot = 0; slot < count; slot++) if (slots.getUint32(slot * 4, true)) mask.SetBit(slot);
  }

  GetCreateStringMask(mask: UpdateMask): void {
    mask.Clear();
    this._str_values.forEach((text, slot) => text && mask.SetBit(slot));
  }

  WriteValues(mask: UpdateMask, stream: ByteArray): void {
    for (let slot = mask.next(0); slot >= 0; slot = mask.next(slot + 1)) stream.writeUint32(this.GetUInt32(slot));
  }

  WriteStringValues(mask: UpdateMask, stream: ByteArray): void {
    for (let slot = mask.next(0); slot >= 0; slot = mask.next(slot + 1)) stream.writeUTF(this.GetStr(slot));
  }

  /** Forgets the values and who listens to single slots. */
  Reset(): void {
    this._events_value.Clear();
    this._events_str_values.Clear();
    this._events_callback.Clear();
    this.clearValues();
  }

  /** Ends the object: no values, no listeners, no onUpdate. */
  dispose(): void {
    this.Reset();
    this._events_mask.Clear();
    this._after_update = undefined;
  }

  /** Runs last when the server has created the object. */
  onBaseCreated(): void {}

  /** @public */
  DeleteThis(): void {}

  /** A number that differs, as good as always, when the content does. */
  GetHashCode(): number {
    let ints = HASH_START;
    for (let slot = 0; slot < this._uint32_values_len; slot++) ints = hash(ints, this.GetUInt32(slot));
    const bytes = new ByteArray();
    for (const text of [this.guid, ...this._str_values]) bytes.writeUTFBytes(text);
    const texts = bytes.buffer.reduce(hash, HASH_START);
    return ints ^ (texts << 1);
  }

  /** @public */
  Equals(other: GuidObject): boolean {
    for (const [one, two] of [
      [this, other],
      [other, this],
    ]) {
      one.grow(two._uint32_values_len - 1);
      if (two._str_values_len) one.growTexts(two._str_values_len - 1);
    }
    return this.GetHashCode() === other.GetHashCode();
  }

  /** The guid, all slots and all texts, each followed by a blank. @public */
  tostring(): [guid: string, ints: string, texts: string] {
    const ints = range(0, this._uint32_values_len - 1).map((slot) => `${this.GetUInt32(slot)} `);
    return [this.guid, ints.join(''), this._str_values.map((text) => `${text} `).join('')];
  }

  /** Begins a block about this object. The short id stands for the guid as soon as the other side knows it. */
  protected writeHead(flags: number, stream: ByteArray): void {
    stream.writeUint8(this.oid ? flags | OBJ_OPT_U_GUID : flags);
    if (this.oid) stream.writeUint16(this.oid);
    if (!this.oid || flags & OBJ_OPT_NEW) stream.writeUTF(this.guid);
  }

  /** Carries out one change and keeps its record for the listeners. */
  private take(record: BinLogStru): void {
    this.carryOut(record);
    const text = record.typ === TYPE_STRING;
    this.AddBinlogStru(text ? this._str_binlog_array : this._int_binlog_array, record);
    (text ? GuidObject.tmpStrMask : GuidObject.tmpIntMask).SetBit(record.index);
  }

  /** Tells who listens: the class itself, then the slots' listeners, then those of several slots. */
  private tell(flags: number): void {
    const { tmpIntMask, tmpStrMask } = GuidObject;
    if (this._after_update) call(this, this._after_update, flags, tmpIntMask, tmpStrMask);
    this.DispatchIndex(this._events_value, this._int_binlog_array);
    this.DispatchIndex(this._events_str_values, this._str_binlog_array);
    this._events_mask.DispatchIntMask(tmpIntMask, this);
  }

  private static maskOf(slots: readonly number[]): UpdateMask {
    const mask = GuidObject.addListens_mask;
    mask.Clear();
    for (const slot of slots) mask.SetBit(slot);
    return mask;
  }
}

const range = (first: number, last: number) => Array.from({ length: Math.max(0, last - first + 1) }, (_, index) => first + index);

const HASH_START = 2166136261;
const hash = (sum: number, value: number) => Math.imul(sum ^ value, 16777619);
