/*
 * Checks how an UpdateMask finds, joins and cuts marks, and how it travels through a stream. The
 * helpers build a mask from slot numbers and give back its marked slots or its raw bytes.
 */
import { expect, test } from 'vitest';
import { ByteArray } from './ByteArray';
import { UpdateMask } from './UpdateMask';

const maskOf = (...slots: number[]) => {
  const mask = new UpdateMask();
  slots.forEach((slot) => mask.SetBit(slot));
  return mask;
};
const bytesOf = (mask: UpdateMask) => [...mask.baseByteArray.buffer];
const marked = (mask: UpdateMask) => {
  const slots = [];
  for (let slot = mask.next(0); slot >= 0; slot = mask.next(slot + 1)) slots.push(slot);
  return slots;
};

test('a mask is written as its size and its bytes, the lowest slot in the lowest bit', () => {
  const stream = new ByteArray();
  maskOf(0, 9, 17).WriteTo(stream);
  expect([...stream.buffer]).toEqual([3, 0, 1, 2, 2]);

  stream.position = 0;
  // Starts with a mark at 100 to show that reading replaces old marks instead of joining them.
  const read = maskOf(100);
  read.ReadFrom(stream);
  expect(marked(read)).toEqual([0, 9, 17]);
  expect(read.GetCount()).toBe(24);
});

test('a mask that promises more than the message holds is refused', () => {
  expect(() => new UpdateMask().ReadFrom(new ByteArray(Uint8Array.of(200, 0, 1)))).toThrow('200 bytes');
});

test('slots are found, compared and joined whatever the sizes', () => {
  const mask = maskOf(8, 31, 40);
  // 22 slots from 9 on end at 30, just short of the mark at 31; one more reaches it.
  expect([mask.GetBits(9, 22), mask.GetBits(9, 23), mask.GetBit(4000)]).toEqual([false, true, false]);
  expect([mask.test(maskOf(31)), mask.test(maskOf(32, 400))]).toEqual([true, false]);

  const longer = maskOf(31, 8, 40, 90);
  expect(mask.equals(longer)).toBe(false);
  mask.or(maskOf(90));
  expect(mask.equals(longer)).toBe(true);
});

test('what was cut off does not come back', () => {
  const mask = maskOf(1, 20);
  // Nine slots need two bytes, so slot 20 in the third is cut off. Growing again must zero that
  // byte, which still lies in the buffer.
  mask.SetCount(9);
  mask.SetCount(32);
  expect(bytesOf(mask)).toEqual([2, 0, 0, 0]);
  mask.condense();
  expect(mask.GetCount()).toBe(8);
  mask.setInt(1, -2);
  expect([mask.getInt(0), mask.getInt(1), mask.GetCount()]).toEqual([2, -2, 64]);
});
