/** Where the world keeps what must outlive it, as a list of records. */
export interface Storage {
  /** Everything that is kept, oldest first. */
  load(): Uint8Array[];
  /** Keeps one more record. When it returns, the end of the process cannot take the record back. */
  append(record: Uint8Array): void;
  /** Resolves when a power cut cannot take back either what was appended until now. */
  settle(): Promise<void>;
  /** Begins a list that is to take the place of this one. Until then everything appended goes into both. */
  renew(): NewList;
}

/** A list of records that is being written. What fails here costs nothing but the new list. */
export interface NewList {
  add(record: Uint8Array): void;
  /** Puts it in place of the old one. */
  finish(): void;
}

/** Keeps records as long as it lives itself. */
export class MemoryStorage implements Storage {
  private records: Uint8Array[] = [];
  private next: Uint8Array[] | undefined;

  load(): Uint8Array[] {
    return this.records;
  }

  append(record: Uint8Array): void {
    for (const list of [this.records, this.next]) list?.push(new Uint8Array(record));
  }

  settle(): Promise<void> {
    return Promise.resolve();
  }

  renew(): NewList {
    const list: Uint8Array[] = (this.next = []);
    return {
      add: (record) => void list.push(new Uint8Array(record)),
      finish: () => {
        this.records = list;
        this.next = undefined;
      },
    };
  }
}
