/*
 * Runs FileStorage on a real folder and breaks its files in between: cut short, one byte flipped,
 * emptied or deleted. A record is one letter five times, so kept can open the storage anew and
 * give back a string such as 'abc'. Loading also mends, so a second kept shows whether the mending
 * has lasted, and said gathers what the storage reported. A replaced writeSync plays a disk with
 * limited room.
 */
import fs, { mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { syncBuiltinESMExports } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { FileStorage } from './FileStorage';

/** The disk has room for so many bytes of saved games. */
let size = Infinity;
const used = () => readdirSync(join(folder, 'saves')).reduce((sum, file) => sum + statSync(join(folder, 'saves', file)).size, 0);
const { writeSync } = fs;
// Writes as much as fits and fails only when nothing does: with 10 bytes free, a record of 17 gets
// 10 in, and the next call throws. RecordFile then has to cut those 10 off again.
fs.writeSync = ((file: number, bytes: Uint8Array, from: number) => {
  const room = size - used();
  if (room <= 0) throw Object.assign(new Error(), { code: 'ENOSPC' });
  return writeSync(file, bytes, from, Math.min(bytes.length - from, room));
}) as typeof writeSync;
// Carries the replacement over to the named import of writeSync in RecordFile.
syncBuiltinESMExports();
afterAll(() => {
  fs.writeSync = writeSync;
  syncBuiltinESMExports();
});

const folder = mkdtempSync(join(tmpdir(), 'velmora-storage-'));
const path = join(folder, 'saves', 'world');
afterAll(() => rmSync(folder, { recursive: true }));

const said: string[] = [];
beforeEach(() => {
  rmSync(join(folder, 'saves'), { recursive: true, force: true });
  said.length = 0;
});
const open = () => new FileStorage(path, (line) => said.push(line));
/** What is kept, a letter for each record. */
const kept = () =>
  open()
    .load()
    .map((record) => String.fromCharCode(...record.subarray(0, 1)))
    .join('');
const record = (letter: string) => new TextEncoder().encode(letter.repeat(5));
const write = (storage: FileStorage, letters: string) => [...letters].forEach((letter) => storage.append(record(letter)));
function renew(storage: FileStorage, letters: string, meanwhile = ''): void {
  const list = storage.renew();
  for (const letter of letters) list.add(record(letter));
  // Appended between add and finish, these go to the present file and to the new one.
  write(storage, meanwhile);
  list.finish();
}

it('has every whole record, wherever writing was cut off', () => {
  expect(kept()).toBe('');
  write(open(), 'abc');
  const whole = readFileSync(path);
  const found = Array.from({ length: whole.length + 1 }, (_, size) => {
    writeFileSync(path, whole.subarray(0, size));
    return kept().length;
  });
  // A record takes 17 bytes: 4 of mark, 8 of size and sum, 5 letters. Lengths 0 to 16 hold none,
  // 17 to 33 one, 34 to 50 two, and 51 three.
  expect(found).toEqual([...Array(17).fill(0), ...Array(17).fill(1), ...Array(17).fill(2), 3]);
});

it('loses one record to a damaged byte, whichever it is', () => {
  write(open(), 'abc');
  const whole = readFileSync(path);
  for (let at = 0; at < whole.length; at++) {
    const damaged = Buffer.from(whole);
    damaged[at] ^= 4;
    writeFileSync(path, damaged);
    const left = ['bc', 'ac', 'ab'][Math.floor(at / 17)];
    // The second time it is in order again.
    expect([kept(), kept(), said.length], `byte ${at}`).toEqual([left, left, at + 1]);
    // The message ends with the name of the copy and a full stop, which slice takes off.
    expect(readFileSync(said[at].split(' ').at(-1)!.slice(0, -1))).toEqual(damaged);
  }
});

it('writes everything anew while more is appended, and takes what is damaged later from the file before', () => {
  const storage = open();
  write(storage, 'ab');
  renew(storage, 'AB', 'c');
  write(storage, 'd');
  expect(kept()).toBe('ABcd');
  const damaged = readFileSync(path);
  damaged[damaged.indexOf('B')]++;
  writeFileSync(path, damaged);
  // The file before holds abc, as c was appended to both. It comes first, then what is still whole
  // in the present one: A, c and d.
  expect(kept()).toBe('abcAcd');
});

it('goes on from the file before when the present one is empty or gone, and says so', () => {
  const storage = open();
  write(storage, 'ab');
  renew(storage, 'AB');
  for (const lose of [() => rmSync(path), () => writeFileSync(path, '')]) {
    lose();
    // The first load fills the present file from the one before, which stays for the next loss.
    // The second finds it in order and says nothing.
    expect([kept(), kept()]).toEqual(['ab', 'ab']);
  }
  expect(said).toEqual(Array(2).fill(expect.stringContaining('empty or gone')));
});

it('keeps what it can not read when nothing else is left, and says so', () => {
  const storage = open();
  write(storage, 'a');
  renew(storage, 'A');
  writeFileSync(path, '');
  writeFileSync(`${path}.before`, 'damaged');
  // The first load renames the damaged file, so the second finds none and is silent.
  expect([kept(), kept()]).toEqual(['', '']);
  expect(said).toEqual([expect.stringContaining('A new game begins')]);
  expect(readFileSync(said[0].split(' ').at(-1)!.slice(0, -1), 'utf8')).toBe('damaged');
});

it('reads files without marks between their records', () => {
  const old = (letter: string) => {
    const bytes = record(letter);
    const head = Buffer.alloc(8);
    head.writeUInt32LE(bytes.length, 0);
    head.writeUInt32LE(bytes.reduce((sum, byte) => Math.imul(sum ^ byte, 16777619), 2166136261) >>> 0, 4);
    return Buffer.concat([head, bytes]);
  };
  open();
  writeFileSync(path, Buffer.concat([...'abc'].map(old)));
  write(open(), 'd');
  expect(kept()).toBe('abcd');
});

it('loses only the record for which the disk had no room', () => {
  const storage = open();
  write(storage, 'a');
  size = used() + 10;
  expect(() => write(storage, 'b')).toThrow('the disk is full');
  expect(() => renew(storage, 'b')).toThrow();
  expect(readdirSync(join(folder, 'saves'))).toEqual(['world']);
  // The new a takes 17 of the 20 free bytes, so c does not fit into the 3 left. The storage drops
  // the new file and tries again, now with room, and finish fails because its file is gone.
  size = used() + 20;
  const list = storage.renew();
  list.add(record('a'));
  // What is written anew goes when it takes the last room.
  write(storage, 'c');
  expect(() => list.finish()).toThrow();
  size = Infinity;
  expect(kept()).toBe('ac');
});

it('does not write where nobody will read it', async () => {
  const storage = open();
  write(storage, 'a');
  await storage.settle();
  open().renew().finish();
  // The other storage has moved this file aside, so the path no longer leads to the one that is
  // open here.
  expect(() => write(storage, 'b')).toThrow('replaced');
  rmSync(path);
  expect(() => write(storage, 'b')).toThrow('deleted');
});
