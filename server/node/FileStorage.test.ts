import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { FileStorage } from './FileStorage';

const folder = mkdtempSync(join(tmpdir(), 'velmora-storage-'));
const path = join(folder, 'saves', 'world');
afterAll(() => rmSync(folder, { recursive: true }));

it('has every whole record of a file, wherever writing was cut off', () => {
  const storage = new FileStorage(path);
  expect(storage.load()).toEqual([]);
  storage.replace(Uint8Array.of(1, 2, 3));
  storage.append(Uint8Array.of(4));
  storage.append(Uint8Array.of(5, 6));
  const whole = readFileSync(path);
  const lengths = Array.from({ length: whole.length + 1 }, (_, size) => {
    writeFileSync(path, whole.subarray(0, size));
    return new FileStorage(path).load().length;
  });
  expect(lengths).toEqual([...Array(11).fill(0), ...Array(9).fill(1), ...Array(10).fill(2), 3]);
  whole[12]++;
  writeFileSync(path, whole);
  expect(new FileStorage(path).load().length).toBe(1);
  expect(readFileSync(`${path}.damaged`)).toEqual(whole);
});

it('starts anew with one record', () => {
  const storage = new FileStorage(path);
  storage.append(Uint8Array.of(1));
  storage.replace(Uint8Array.of(7));
  storage.append(Uint8Array.of(8));
  expect(new FileStorage(path).load().map((record) => [...record])).toEqual([[7], [8]]);
});
