interface Note {
  /** Nothing until somebody asks for it. */
  value: object | undefined;
  /** Its text when it was last kept; as long as it never was, that of the empty note. */
  text: string;
  /** Its text as of the last look for changes. */
  next: string;
  kept: boolean;
  /** It has whatever its empty note has. One that comes from a saved game may be older than a part of it. */
  complete: boolean;
}

/** So many notes may have a value between two acts. */
const AWAKE = 20_000;

/** A note as a field of the JSON that apply reads. */
const fieldOf = (name: string, text: string): string => `${JSON.stringify(name)}:${text}`;

/** Whether something is a record or a dictionary. */
const isObject = (value: unknown): value is Record<string, unknown> => !!value && typeof value === 'object' && !Array.isArray(value);

/** Gives a note that was kept what has been added to it since. Lists, and what a dictionary holds by its keys, stay as they were kept. */
function complete(kept: object, empty: object): void {
  const value = kept as Record<string, unknown>;
  for (const [name, start] of Object.entries(empty)) {
    const known = value[name];
    if (known === undefined) value[name] = start;
    else if (isObject(known) && isObject(start)) complete(known, start);
  }
}

/** Named values that are kept as JSON. */
export class Notes {
  private readonly notes = new Map<string, Note>();
  /** Names of notes that may have changed. */
  readonly used = new Set<string>();
  /** Notes that hold a value and not only its text. When there are many, all go back to their texts, which take less room. */
  private readonly awake = new Set<Note>();

  get<T extends object>(name: string, empty: T): T {
    let note = this.notes.get(name);
    if (!note) {
      this.notes.set(name, (note = { value: empty, text: JSON.stringify(empty), next: '', kept: false, complete: true }));
      this.awake.add(note);
    }
    const value = this.read(note);
    if (!note.complete) {
      complete(value, empty);
      note.complete = true;
    }
    this.used.add(name);
    return value as T;
  }

  /** A note as it is, for whoever only reads it; nothing if it was never kept. */
  peek<T extends object>(name: string): Readonly<T> | undefined {
    const note = this.notes.get(name);
    return note && (this.read(note) as T);
  }

  /** What has changed since it was last kept, as a text for apply; empty if nothing has. */
  changes(): string {
    const fields: string[] = [];
    for (const name of this.used) {
      const note = this.notes.get(name)!;
      note.next = JSON.stringify(note.value);
      if (note.next !== note.text) fields.push(fieldOf(name, note.next));
    }
    return fields.length ? `{${fields.join()}}` : '';
  }

  /** The names of those in which the last look has found changes. */
  *changed(): Iterable<string> {
    for (const name of this.used) {
      const { next, text } = this.notes.get(name)!;
      if (next !== text) yield name;
    }
  }

  /** The changes are kept and can't be taken back any more. */
  settle(): void {
    for (const name of this.used) {
      const note = this.notes.get(name)!;
      if (note.next !== note.text) Object.assign(note, { text: note.next, kept: true });
      else if (!note.kept) this.forget(name, note);
    }
    this.used.clear();
    if (this.awake.size >= AWAKE) for (const note of this.awake) this.rest(note);
  }

  /** Takes back what has changed since it was last kept. */
  undo(): void {
    for (const name of this.used) {
      const note = this.notes.get(name)!;
      if (note.kept) this.rest(note);
      else this.forget(name, note);
    }
    this.used.clear();
  }

  /** All of them, as texts for apply of about that many letters. */
  *pieces(length: number): Generator<string> {
    let fields: string[] = [];
    let letters = 0;
    for (const [name, { text }] of this.notes) {
      letters += fields[fields.push(fieldOf(name, text)) - 1].length;
      if (letters < length) continue;
      yield `{${fields.join()}}`;
      fields = [];
      letters = 0;
    }
    if (fields.length) yield `{${fields.join()}}`;
  }

  apply(changes: string): void {
    if (!changes) return;
    for (const [name, value] of Object.entries<object>(JSON.parse(changes)))
      this.notes.set(name, { value: undefined, text: JSON.stringify(value), next: '', kept: true, complete: false });
  }

  /** Keeps only its text. */
  private rest(note: Note): void {
    Object.assign(note, { value: undefined, complete: false });
    this.awake.delete(note);
  }

  private forget(name: string, note: Note): void {
    this.notes.delete(name);
    this.awake.delete(note);
  }

  private read(note: Note): object {
    if (!note.value) {
      note.value = JSON.parse(note.text) as object;
      this.awake.add(note);
    }
    return note.value;
  }
}
