/*
 * Drives GuidObject through its wire format: the helpers pack change records or whole slots into a
 * ByteArray, rewind it and hand it to ReadFrom, and the tests then look at the slots and at what
 * listeners heard. Two kinds of message are covered, batches of single changes and masks followed
 * by values. The cases also pin down number views over shared slots, conditional changes, listener
 * order and a round trip through WriteCreateBlock.
 */
import { describe, expect, test, vi } from 'vitest';
import { causedErrors } from '../../../test/support/errors';
import { BinLogStru } from './BinLogStru';
import { ByteArray } from './ByteArray';
import { GuidObject } from './GuidObject';
import {
  ATOMIC_OPT_RESULT_OK,
  ATOMIC_OPT_RESULT_TRY,
  OBJ_OPT_BINLOG,
  OBJ_OPT_NEW,
  OBJ_OPT_UPDATE,
  OPT_ADD,
  OPT_SET,
  OPT_SUB,
  OPT_UNSET,
  TYPE_BIT,
  TYPE_DOUBLE,
  TYPE_FLOAT,
  TYPE_INT16,
  TYPE_STRING,
  TYPE_UINT32,
  TYPE_UINT64,
  TYPE_UINT8,
} from './SyncEvent';
import { UpdateMask } from './UpdateMask';

const record = (fields: Partial<BinLogStru>) => Object.assign(new BinLogStru(), fields);

/** Applies records as one batch. */
function apply(object: GuidObject, ...records: BinLogStru[]): void {
  const stream = new ByteArray();
  // ReadFrom takes a 16-bit count first and then reads that many records, so the count has to
  // match.
  stream.writeUint16(records.length);
  for (const record of records) record.WriteTo(stream);
  stream.position = 0;
  object.ReadFrom(OBJ_OPT_BINLOG, stream);
}

/** Applies whole slots. */
function update(object: GuidObject, flags: number, ints: Record<number, number>, texts: Record<number, string> = {}): void {
  const stream = new ByteArray();
  // Both masks come before any value, integers ahead of texts, because ReadFrom reads them in that
  // order.
  for (const values of [ints, texts]) {
    const mask = new UpdateMask();
    Object.keys(values).forEach((slot) => mask.SetBit(Number(slot)));
    mask.WriteTo(stream);
  }
  // Integer-like keys are enumerated in ascending order, the same order in which ReadValues walks
  // the mask, so each value meets its own slot.
  Object.values(ints).forEach((value) => stream.writeUint32(value));
  Object.values(texts).forEach((text) => stream.writeUTF(text));
  stream.position = 0;
  object.ReadFrom(flags, stream);
}

test('a record has the form in which the server writes it', () => {
  const stream = new ByteArray();
  record({ opt: OPT_SET, typ: TYPE_UINT32, index: 5, value: 7 }).WriteTo(stream);
  expect([...stream.buffer]).toEqual([1, 0, 5, 0, 0, 7, 0, 0, 0]);
  expect(() => record({ typ: TYPE_UINT32 }).int32).toThrow('get int32 but _typ != SyncEvent.TYPE_INT32!');
  // The low part of the value says which byte, here 3, and the 0xff above it reads as the signed
  // byte -1.
  expect(record({ typ: TYPE_UINT8, value: 0xff0003 })).toMatchObject({ offset: 3, byte: -1 });
});

test('all views share the same slots, which grow in eights', () => {
  const object = new GuidObject();
  // Reading past the end gives the empty value and does not grow the object.
  expect([object.GetUInt32(10), object.GetStr(3), object._uint32_values_len]).toEqual([0, '', 0]);
  object.SetDouble(7, 1);
  // A double fills two slots, low word first: 1 is 0x3ff00000 00000000, so slot 7 stays 0. Nine
  // slots are needed, which rounds up to 16.
  expect([object.GetUInt32(7), object.GetUInt32(8), object._uint32_values_len]).toEqual([0, 0x3ff00000, 16]);
  object.SetUInt16(0, 1, 0x1234);
  object.SetByte(0, 3, 0xff);
  // The upper half makes 0x12340000, then byte 3 replaces 0x12 with 0xff. The signed views read
  // the same bits: 0xff34 is -204.
  expect([object.GetUInt32(0), object.GetInt32(0), object.GetInt16(0, 1)]).toEqual([0xff340000, -13369344, -204]);
  object.SetBit(10, 37, true);
  // Bit numbers run on into the following slots: 37 is 32 + 5, so bit 5 of slot 11 is set, worth
  // 32.
  expect([object.GetUInt32(11), object.GetBit(10, 37), object.GetBit(10, 5)]).toEqual([32, true, false]);
  object.SubUInt32(1, 1);
  expect(object.GetUInt32(1)).toBe(0xffffffff);
  expect(new GuidObject().GetDouble(0)).toBe(0);
});

describe('changes', () => {
  const object = new GuidObject();
  // Before and after are raw 32-bit slots. In the half-slot row, 0x10001 takes 1 from half 1,
  // which wraps from 0 to 0xffff without touching the 5 below. In the float row, 1.5 + 2.25 gives
  // 3.75, or 0x40700000.
  test.each([
    ['adds around the end of the range', { typ: TYPE_UINT32, opt: OPT_ADD, value: 1 }, 0xffffffff, 0],
    ['subtracts from the high half alone', { typ: TYPE_INT16, opt: OPT_SUB, value: 0x10001 }, 5, 0xffff0005],
    ['adds singles', { typ: TYPE_FLOAT, opt: OPT_ADD, float: 2.25 }, 0x3fc00000, 0x40700000],
    ['sets one byte', { typ: TYPE_UINT8, opt: OPT_SET, value: 0xff0002 }, 1, 0xff0001],
    ['clears a bit', { typ: TYPE_BIT, opt: OPT_UNSET, value: 1 }, 7, 5],
    ['leaves a slot that only claims to change', { typ: TYPE_UINT32, opt: OPT_UNSET, value: 1 }, 7, 7],
  ])('%s', (_, fields, before, after) => {
    const heard = vi.fn();
    object.SetUInt32(2, before);
    object.AddListen(2, object, heard);
    apply(object, record({ index: 2, ...fields }));
    // The object is shared by the rows, so a listener left behind would also hear the next one.
    object.removeListene(2);
    expect(object.GetUInt32(2)).toBe(after);
    expect(heard).toHaveBeenCalledOnce();
  });

  test('are refused with the reason when they make no sense, and leave nothing for the next update', () => {
    const heard = vi.fn();
    object.AddListen(3, object, heard);
    const good = record({ index: 3, opt: OPT_SET, value: 1 });
    // The good record is carried out before the bad one throws. The throw skips the telling, and
    // ReadFrom then drops the pending record.
    expect(() => apply(object, good, record({ typ: TYPE_BIT, opt: OPT_ADD }))).toThrow('BinLogObject_BIT:op type is error.');
    expect(() => apply(object, good, record({ typ: TYPE_UINT64, opt: OPT_SET }))).toThrow('BinLogObject:op type is error.');
    expect(() => apply(object, good, record({ index: -1, opt: OPT_SET }))).toThrow('no slot -1');
    expect(() => apply(object, good, record({ typ: TYPE_BIT, opt: OPT_SET, value: 0xffffffff }))).toThrow('no slot');
    apply(object, record({ index: 4, opt: OPT_SET, value: 1 }));
    expect(heard).not.toHaveBeenCalled();
    // Nothing is rolled back: the value stays although its listener never heard of it.
    expect(object.GetUInt32(3)).toBe(1);
  });

  test('may depend on the old value', () => {
    const object = new GuidObject();
    const attempt = { opt: OPT_SET, atomic_opt: ATOMIC_OPT_RESULT_TRY };
    // Slot 0 holds 0, not the expected 1, so the first attempt changes nothing. The other two
    // expect 0, find it and go through.
    apply(
      object,
      record({ ...attempt, value: 5, old_value: 1 }),
      record({ ...attempt, index: 1, value: 6 }),
      record({ ...attempt, typ: TYPE_DOUBLE, index: 2, double: 7 }),
    );
    // A record that already carries an outcome goes to the callback listeners alone, so 9 is not
    // written.
    apply(object, record({ opt: OPT_SET, atomic_opt: ATOMIC_OPT_RESULT_OK, index: 1, value: 9 }));
    expect([object.GetUInt32(0), object.GetUInt32(1), object.GetDouble(2)]).toEqual([0, 6, 7]);
  });
});

describe('listeners', () => {
  class Mirror extends GuidObject {
    heard: string[] = [];
    /**
     * Must be a method on the prototype: the base class copies onUpdate into _after_update while
     * constructing, before fields of this class exist.
     */
    override onUpdate(flags: number, ints: UpdateMask, texts: UpdateMask): void {
      this.heard.push(`update ${flags} ${ints.GetBit(4)} ${texts.GetBit(1)}`);
    }
    hear(change: BinLogStru): void {
      // The text is built at once because the record is freed as soon as its listeners return.
      this.heard.push(`slot ${change.index}`);
    }
    hearText(change: BinLogStru): void {
      this.heard.push(`${change.old_str} to ${change.str}`);
    }
    hearAll(): void {
      this.heard.push('range');
    }
  }
  const listening = () => {
    const mirror = new Mirror();
    mirror.AddListen(4, mirror, mirror.hear);
    // Repeats the same caller and method; slot 4 is still expected once per update.
    mirror.AddListen(4, mirror, mirror.hear);
    mirror.AddListenString(1, mirror, mirror.hearText);
    mirror.AddListensSeq(3, 5, mirror, mirror.hearAll);
    return mirror;
  };

  test('hear in order: the class, slots, texts, ranges; of a new object only the class and ranges', () => {
    const mirror = listening();
    update(mirror, OBJ_OPT_NEW, { 4: 1 }, { 1: 'a' });
    // Creation keeps no change records, so slot and text listeners have nothing to hear.
    expect(mirror.heard.splice(0)).toEqual(['update 1 true true', 'range']);
    update(mirror, OBJ_OPT_UPDATE, { 4: 2 }, { 1: 'b' });
    expect(mirror.heard.splice(0)).toEqual(['update 4 true true', 'slot 4', 'a to b', 'range']);
    // Slot 6 lies outside the range 3 to 5, which leaves the class hook alone.
    update(mirror, OBJ_OPT_UPDATE, { 6: 1 });
    expect(mirror.heard).toEqual(['update 4 false false']);
  });

  test('hear once of several changes of a slot in a batch, and of the last', () => {
    const object = new GuidObject();
    const heard: number[] = [];
    object.AddListen(0, heard, (change) => heard.push(change.value));
    apply(object, record({ opt: OPT_ADD, value: 3 }), record({ index: 1, opt: OPT_ADD, value: 3 }), record({ opt: OPT_ADD, value: 4 }));
    // The later record replaces the earlier one, so the listener gets the last step, 4, and not
    // the sum, 7.
    expect([heard, object.GetUInt32(0)]).toEqual([[4], 7]);
  });

  test('come newest first, may leave while others hear, and do not stop each other by failing', () => {
    const object = new GuidObject();
    const heard: string[] = [];
    const last = () => heard.push('last');
    object.AddListen(0, heard, () => heard.push('oldest'));
    object.AddListen(0, heard, last);
    object.AddListen(0, heard, () => {
      throw new Error('A page is broken.');
    });
    // Added last, so it runs first: it removes a listener still waiting its turn, and the one it
    // adds must wait for a later change.
    object.AddListen(0, heard, () => {
      object.removeListene(0, heard, last);
      object.AddListen(0, heard, () => heard.push('late'));
    });
    apply(object, record({ opt: OPT_SET, value: 1 }));
    expect(heard).toEqual(['oldest']);
    expect(causedErrors()).toEqual(['A page is broken.']);
  });

  test('are gone after the object has ended', () => {
    const mirror = listening();
    mirror.dispose();
    update(mirror, OBJ_OPT_UPDATE, { 4: 2 }, { 1: 'b' });
    expect(mirror.heard).toEqual([]);
  });
});

test('an object survives being written and read', () => {
  const object = new GuidObject();
  object.guid = 'star.1';
  object.SetUInt32(2, 7);
  const stream = new ByteArray();
  object.WriteCreateBlock(stream);
  // Skips the flags byte, the two length bytes and the six of the guid. What follows is both
  // masks, where 4 marks slot 2, and then the value 7.
  expect([...stream.buffer].slice(1 + 2 + 6)).toEqual([1, 0, 4, 0, 0, 7, 0, 0, 0]);

  object.SetStr(9, '电影');
  stream.clear();
  object.WriteCreateBlock(stream);
  const copy = new GuidObject();
  // Steps over the flags; without a short id the guid comes next, and ReadFrom expects to start
  // right after it.
  stream.position = 1;
  copy.guid = stream.readUTF();
  copy.ReadFrom(OBJ_OPT_NEW, stream);
  expect(copy.Equals(object)).toBe(true);
  expect(copy.tostring()).toEqual(object.tostring());
  apply(copy, Object.assign(new BinLogStru(), { typ: TYPE_STRING, index: 9, str: '电视' }));
  expect(copy.Equals(object)).toBe(false);
});
