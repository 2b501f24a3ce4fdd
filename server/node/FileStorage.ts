import { closeSync, copyFileSync, existsSync, fsyncSync, mkdirSync, openSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { NewList, Storage } from '../Storage';
import { onDisk, SaveError } from './disk';
import { readRecords, RecordFile } from './RecordFile';

/** A disk with less room is full. */
const ROOM = 1 << 16;

/** Makes sure that a folder remembers the names of its files. Some systems do so by themselves, and don't let anybody ask. */
function settleFolder(path: string): void {
  try {
    const folder = openSync(dirname(path), 'r');
    fsyncSync(folder);
    closeSync(folder);
  } catch {
    // See above.
  }
}

/** Where a damaged file stays, for whoever may still read something in it. */
const placeForDamaged = (path: string) => `${path}.damaged-${new Date().toISOString().replace(/\D/g, '')}`;

/**
 * Records one after another in a file. What was written when the process died, whatever killed it, is there the next time. Beside it stays
 * the file that it has replaced: that one knows what a damaged record has said, unless it was written since.
 */
export class FileStorage implements Storage {
  private readonly before: string;
  private present!: RecordFile;
  /** Takes the place of the present one when it has everything. */
  private next: RecordFile | undefined;

  constructor(
    private readonly path: string,
    private readonly say: (line: string) => void = console.warn,
  ) {
    this.before = `${path}.before`;
    onDisk(path, () => {
      mkdirSync(dirname(path), { recursive: true });
      // Better no game than one that forgets.
      try {
        writeFileSync(`${path}.new`, Buffer.alloc(ROOM));
      } finally {
        rmSync(`${path}.new`, { force: true });
      }
      this.present = new RecordFile(path);
      settleFolder(path);
    });
  }

  load(): Uint8Array[] {
    return onDisk(this.path, () => {
      const { records, gaps } = readRecords(readFileSync(this.path));
      if (gaps) return this.mend(records, gaps);
      return records.length ? records : this.restore();
    });
  }

  append(record: Uint8Array): void {
    onDisk(this.path, () => {
      if (!this.present.isThere) throw new Error('somebody has replaced or deleted the file; end the game and start it again');
      try {
        this.present.write(record);
      } catch (error) {
        if (!this.next) throw error;
        // What is still being written anew may have taken the last room.
        this.drop();
        this.present.write(record);
      }
    });
    try {
      this.next?.write(record);
    } catch {
      this.drop();
    }
  }

  settle(): Promise<void> {
    return this.present.settle().catch((error) => {
      throw new SaveError(this.path, error);
    });
  }

  renew(): NewList {
    const next = this.begin();
    const goOn = (step: () => void) => {
      if (this.next !== next) throw new Error('The disk had no room to write everything anew.');
      try {
        step();
      } catch (error) {
        this.drop();
        throw error;
      }
    };
    return {
      add: (record) =>
        goOn(() => {
          next.write(record);
          // Little by little, so that nobody has to wait at the end.
          next.settle().catch(() => this.next === next && this.drop());
        }),
      finish: () =>
        goOn(() => {
          next.secure();
          rmSync(this.before, { force: true });
          // The present file may still be on its way to the disk: so it moves aside, since not every system replaces one that is open.
          const { present } = this;
          present.moveTo(this.before);
          try {
            next.moveTo(this.path);
          } catch (error) {
            present.moveTo(this.path);
            throw error;
          }
          this.follow(next);
          present.close();
        }),
    };
  }

  /** What the file before the present one knew, and a word if that is damaged, too. It will be replaced, so then it is kept aside. */
  private earlier(): { records: Buffer[]; damage: string } {
    const { records, gaps } = existsSync(this.before) ? readRecords(readFileSync(this.before)) : { records: [], gaps: 0 };
    if (!gaps) return { records, damage: '' };
    const copy = placeForDamaged(this.before);
    if (records.length) copyFileSync(this.before, copy);
    else renameSync(this.before, copy);
    return { records, damage: ` That one was damaged, too, and stays as ${copy}.` };
  }

  /** Puts what is left of a damaged file in its place, on top of what the file before it knew. */
  private mend(records: Buffer[], gaps: number): Buffer[] {
    const copy = placeForDamaged(this.path);
    copyFileSync(this.path, copy);
    const earlier = this.earlier();
    const all = this.fill([...earlier.records, ...records]);
    const lost = earlier.records.length ? 'comes from the older file before it' : 'is lost';
    const places = `${gaps} place${gaps > 1 ? 's' : ''}`;
    this.say(
      `${this.path} was damaged in ${places}. What stood there ${lost}; everything else is in order.${earlier.damage} The damaged file stays as ${copy}.`,
    );
    return all;
  }

  /** Goes on with the file before the present one, when that is empty: a game never forgets everybody. */
  private restore(): Buffer[] {
    const { records, damage } = this.earlier();
    if (records.length) this.fill(records);
    const next = records.length ? 'The game goes on as the older file before it knows it.' : 'A new game begins: the older file before it says nothing.';
    if (records.length || damage) this.say(`${this.path} was empty or gone. ${next}${damage}`);
    return records;
  }

  /** Writes the present file anew. Nothing is on its way to the disk yet, so it can be replaced. */
  private fill(records: Buffer[]): Buffer[] {
    const next = this.begin();
    for (const record of records) next.write(record);
    next.secure();
    this.present.close();
    next.moveTo(this.path);
    this.follow(next);
    return records;
  }

  private begin(): RecordFile {
    this.drop();
    rmSync(`${this.path}.new`, { force: true });
    return (this.next = new RecordFile(`${this.path}.new`));
  }

  private follow(next: RecordFile): void {
    settleFolder(this.path);
    this.present = next;
    this.next = undefined;
  }

  private drop(): void {
    const { next } = this;
    this.next = undefined;
    next?.drop();
  }
}
