import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it, vi } from 'vitest';
import { FileStorage } from './FileStorage';

const disk = vi.hoisted(() => ({ room: Infinity }));
vi.mock('node:fs', async (original) => {
  const fs = await original<typeof import('node:fs')>();
  const writeSync = (file: number, bytes: Uint8Array, from: number) => {
    if (!disk.room) throw new Error('The disk is full.');
    const written = fs.writeSync(file, bytes, from, Math.min(bytes.length - from, disk.room));
    disk.room -= written;
    return written;
  };
  return { ...fs, writeSync };
});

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

it('loses only the record for which the disk had no room', () => {
  const storage = new FileStorage(path);
  storage.replace(Uint8Array.of(1));
  disk.room = 10;
  expect(() => storage.append(Uint8Array.of(2, 2, 2, 2))).toThrow('full');
  disk.room = Infinity;
  storage.append(Uint8Array.of(3));
  expect(new FileStorage(path).load().map((record) => [...record])).toEqual([[1], [3]]);
});
