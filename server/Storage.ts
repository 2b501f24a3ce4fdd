/** Where the world keeps what must outlive it, as a list of records. */
export interface Storage {
  /** Everything that is kept, oldest first. */
  load(): Uint8Array[];
  /** Keeps one more record. When it returns, the end of the process cannot take the record back. */
  append(record: Uint8Array): void;
  /** Keeps one record in place of all others. */
  replace(record: Uint8Array): void;
}

/** Keeps records as long as it lives itself. */
export class MemoryStorage implements Storage {
  private records: Uint8Array[] = [];

  load(): Uint8Array[] {
    return this.records;
  }

  append(record: Uint8Array): void {
    this.records.push(new Uint8Array(record));
  }

  replace(record: Uint8Array): void {
    this.records = [new Uint8Array(record)];
  }
}
