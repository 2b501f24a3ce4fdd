import { closeSync, fdatasync, fstatSync, fsyncSync, ftruncateSync, openSync, renameSync, rmSync, statSync, writeSync } from 'node:fs';
import { promisify } from 'node:util';

/** Ahead of each record stand a mark, its size and a sum over its bytes. Older files have no marks. No size is as large as this number. */
const MARK = Buffer.from([0xf1, 0x56, 0x4d, 0xf2]);
const HEAD = 8;

function sumOf(bytes: Uint8Array): number {
  let sum = 2166136261;
  for (const byte of bytes) sum = Math.imul(sum ^ byte, 16777619);
  return sum >>> 0;
}

/** What stands at a place: the record, if it is whole, and where the next one begins. */
function readAt(bytes: Buffer, at: number): { record?: Buffer; end: number } {
  const head = at + (bytes.subarray(at, at + MARK.length).equals(MARK) ? MARK.length : 0);
  if (head + HEAD > bytes.length) return { end: bytes.length };
  const end = head + HEAD + bytes.readUInt32LE(head);
  const record = bytes.subarray(head + HEAD, end);
  const whole = record.length > 0 && end <= bytes.length && sumOf(record) === bytes.readUInt32LE(head + 4);
  return { record: whole ? record : undefined, end };
}

/** All whole records of a file, and how many times others stood between them. */
export function readRecords(bytes: Buffer): { records: Buffer[]; gaps: number } {
  const records: Buffer[] = [];
  let gaps = 0;
  for (let at = 0; at < bytes.length;) {
    const { record, end } = readAt(bytes, at);
    if (record) {
      records.push(record);
      at = end;
      continue;
    }
    gaps++;
    // The size of a damaged record is mostly right. If not, a later mark will do.
    let next = end;
    for (let mark = at; next !== bytes.length && !readAt(bytes, next).record; next = mark < 0 ? bytes.length : mark) mark = bytes.indexOf(MARK, mark + 1);
    at = next;
  }
  return { records, gaps };
}

const sync = promisify(fdatasync);

/** A file that grows by records. */
export class RecordFile {
  private readonly file: number;
  /** Something was written that the disk was not asked for yet. */
  private loose = false;
  /** The last time the disk was asked, and the next. */
  private asked = Promise.resolve();
  private next: Promise<void> | undefined;
  private waiting = 0;

  constructor(private path: string) {
    this.file = openSync(path, 'a');
  }

  /** Whether the path leads here. Somebody may have replaced the file, or deleted it. */
  get isThere(): boolean {
    // Some systems give these numbers more digits than others can tell apart, and one disk two numbers.
    const exact = { bigint: true } as const;
    return statSync(this.path, { ...exact, throwIfNoEntry: false })?.ino === fstatSync(this.file, exact).ino;
  }

  write(record: Uint8Array): void {
    const bytes = Buffer.alloc(MARK.length + HEAD + record.length);
    bytes.set(MARK);
    bytes.writeUInt32LE(record.length, MARK.length);
    bytes.writeUInt32LE(sumOf(record), MARK.length + 4);
    bytes.set(record, MARK.length + HEAD);
    const { size } = fstatSync(this.file);
    this.loose = true;
    try {
      for (let written = 0; written < bytes.length;) written += writeSync(this.file, bytes, written);
    } catch (error) {
      ftruncateSync(this.file, size);
      throw error;
    }
  }

  /** Resolves when the disk has everything that was written until now. Whoever asks while it is busy shares the next time. */
  settle(): Promise<void> {
    if (!this.loose) return this.asked;
    return (this.next ??= this.asked.then(() => {
      this.next = undefined;
      this.loose = false;
      this.waiting++;
      return (this.asked = sync(this.file).finally(() => this.waiting--));
    }));
  }

  /** Makes sure at once that the disk has everything. */
  secure(): void {
    fsyncSync(this.file);
  }

  /** Takes another name. Where no file has it, every system lets an open one do so. */
  moveTo(path: string): void {
    renameSync(this.path, path);
    this.path = path;
  }

  /** Ends, and leaves nothing on the disk. */
  drop(): void {
    // It may stay open until the disk has answered, and would keep its room as long.
    ftruncateSync(this.file, 0);
    this.close();
    rmSync(this.path, { force: true });
  }

  close(): void {
    const end = () => closeSync(this.file);
    if (this.next || this.waiting) void (this.next ?? this.asked).then(end, end);
    else end();
  }
}
