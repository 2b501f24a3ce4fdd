/*
 * Checks number, random, matrix, direction, bit and digest helpers against fixed results, and
 * narrows or repeats draws from Math.random until one outcome can be expected.
 */
import { expect, it } from 'vitest';
import { ByteArray } from '../core/obj/ByteArray';
import { ByteArrayU } from './ByteArrayU';
import { MathU } from './MathU';
import { MD5 } from './MD5';
import { Random } from './Random';
import { Vector2 } from './Vector2';

it('wraps and cuts numbers', () => {
  expect([2 ** 31, -1.5, NaN, Infinity, 2 ** 32 + 5].map(MathU.toInt)).toEqual([-(2 ** 31), -1, 0, 0, 5]);
  expect(MathU.parseInt(-2.7)).toBe(-2);
  expect([255, 0, -1].map(MathU.toHex)).toEqual(['ff', '', '']);
});

// Five numbers out of 3 to 7 are all of them, so sorting leaves one result. Excluding 0 from a
// range that holds just 0 leaves an empty list, hence undefined.
it('draws from the range it was given', () => {
  const drawn = Array.from({ length: 200 }, () => MathU.randomRange(1, 3));
  expect(new Set(drawn)).toEqual(new Set([1, 2, 3]));
  expect(MathU.randomRangeArr(3, 8, 5).sort()).toEqual([3, 4, 5, 6, 7]);
  expect(MathU.randomRangeNum(0, 1, 0)).toBeUndefined();
  expect(MathU.randomRangeArr2(0, 3, [0, 2])).toBe(1);
});

it('draws the same order in every run', () => {
  // Seed 0 makes the first draw the added constant itself, about 0.236 of 2^32, and 80 + trunc(19
  // * 0.236) is 84.
  const random = new Random();
  expect(random.randInt(80, 98)).toBe(84);
  expect(random.seed).toBe(1013904223);
});

it('brightens before it adds contrast', () => {
  // Brightness adds 127.5, contrast doubles that and takes away 128, which gives 127. The other
  // order would end at -0.5.
  const matrix = MathU.colorMatrix_adjust(1, 0.5);
  expect(matrix.slice(0, 5)).toEqual([2, 0, 0, 0, 127]);
  expect(matrix.slice(15)).toEqual([0, 0, 0, 1, 0]);
});

it('tells directions', () => {
  expect(MathU.getAngle(0, 0, 0, -1)).toBeCloseTo(1.5 * Math.PI);
  expect([new Vector2(1, -0.01), new Vector2(0, 1), new Vector2(-1, 0)].map((v) => v.getToward())).toEqual([0, 2, 4]);
  expect(new Vector2(0, 0).normalize()).toEqual(new Vector2(0, 0));
  const v = new Vector2(3, 4);
  v.len = 10;
  expect(v.equal(new Vector2(6, 8))).toBe(true);
});

it('handles parts of a 32-bit number', () => {
  expect(ByteArrayU.SetBit(0, 31, true)).toBe(-(2 ** 31));
  // -65281 is 0xFFFF00FF, and 131079 is 2 * 65536 + 7: of 65538 just the low 16 bits count.
  expect([ByteArrayU.SetBit(5, 0, false), ByteArrayU.SetByte(-1, 1, 0), ByteArrayU.SetUInt16(7, 3, 65536 + 2)]).toEqual([4, -65281, 131079]);
  expect([ByteArrayU.GetBit(1, 32), ByteArrayU.GetByte(-1, 3), ByteArrayU.GetUInt16(65536, 1)]).toEqual([true, 255, 1]);
  expect([ByteArrayU.GetBitCount(255, 4), ByteArrayU.GetBitCount(-1), ByteArrayU.GetUnBitCount(255, 12), ByteArrayU.GetUnBitCount(0)]).toEqual([4, 32, 4, 32]);
});

it('digests texts and whole buffers', () => {
  expect(MD5.hash('')).toBe('d41d8cd98f00b204e9800998ecf8427e');
  const buffer = new ByteArray();
  buffer.writeUTFBytes('影视');
  expect(MD5.hashBinary(buffer)).toBe(MD5.hash('影视'));
});
