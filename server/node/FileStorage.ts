import { closeSync, copyFileSync, existsSync, fstatSync, fsyncSync, mkdirSync, openSync, readFileSync, renameSync, truncateSync, writeSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Storage } from '../Storage';

/** Ahead of each record stand its size and a sum over its bytes. */
const HEAD = 8;

function sumOf(bytes: Uint8Array): number {
  let sum = 2166136261;
  for (const byte of bytes) sum = Math.imul(sum ^ byte, 16777619);
  return sum >>> 0;
}

/** Records one after another in a file. What was written when the process died, whatever killed it, is there the next time. */
export class FileStorage implements Storage {
  private file: number | undefined;

  constructor(private readonly path: string) {
    mkdirSync(dirname(path), { recursive: true });
  }

  load(): Uint8Array[] {
    if (!existsSync(this.path)) return [];
    const bytes = readFileSync(this.path);
    const records: Uint8Array[] = [];
    let at = 0;
    while (at + HEAD <= bytes.length) {
      const record = bytes.subarray(at + HEAD, at + HEAD + bytes.readUInt32LE(at));
      if (!record.length || record.length !== bytes.readUInt32LE(at) || sumOf(record) !== bytes.readUInt32LE(at + 4)) break;
      records.push(record);
      at += HEAD + record.length;
    }
    // Mostly a record that was cut off while it was written, of which nobody was told. If not, somebody may want to see it.
    if (at < bytes.length) copyFileSync(this.path, `${this.path}.damaged`);
    return records;
  }

  append(record: Uint8Array): void {
    this.file ??= openSync(this.path, 'a');
    const { size } = fstatSync(this.file);
    try {
      write(this.file, record);
    } catch (error) {
      // Half a record would cut off all that are written behind it.
      truncateSync(this.path, size);
      throw error;
    }
  }

  replace(record: Uint8Array): void {
    const next = `${this.path}.new`;
    const file = openSync(next, 'w');
    try {
      write(file, record);
      fsyncSync(file);
    } finally {
      closeSync(file);
    }
    if (this.file !== undefined) closeSync(this.file);
    this.file = undefined;
    renameSync(next, this.path);
  }
}

function write(file: number, record: Uint8Array): void {
  const bytes = Buffer.alloc(HEAD + record.length);
  bytes.writeUInt32LE(record.length, 0);
  bytes.writeUInt32LE(sumOf(record), 4);
  bytes.set(record, HEAD);
  for (let written = 0; written < bytes.length; ) written += writeSync(file, bytes, written);
}
