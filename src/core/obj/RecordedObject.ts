import { BinLogStru } from './BinLogStru';
import type { ByteArray } from './ByteArray';
import { GuidObject } from './GuidObject';
import { OBJ_OPT_BINLOG, OBJ_OPT_DELETE, OPT_SET, OPT_UNSET, TYPE_BIT, TYPE_DOUBLE, TYPE_FLOAT, TYPE_INT32, TYPE_STRING, TYPE_UINT32 } from './SyncEvent';

/** Something that was set: a slot, a part of one, a text. */
interface Change {
  typ: number;
  slot: number;
  /** Half, byte or bit; 0 of anything larger. */
  part: number;
  /** What the client has. */
  before: number | string;
  /** To be sent even if the client has the value already. */
  marked: boolean;
}

/**
 * An object as the server keeps it. The client hears of every value that is set here, in the form in which it was set: its listeners
 * wait for the first slot of a double or of a bit set, and ask which byte of a slot has changed. Compared words would not tell them.
 */
export class RecordedObject extends GuidObject {
  /** Where it enters itself when something is set, for whoever keeps many. */
  changedOnes: Set<RecordedObject> | undefined;

  /** What was set since the client was last told, in the order in which it was first set. */
  private readonly changes = new Map<string, Change>();
  private marking = false;

  /** Whether WriteChanges has anything to write. */
  get changed(): boolean {
    return this.news().length > 0;
  }

  /** Empties all slots and texts: nothing can be deleted, but what is empty takes no room. */
  empty(): void {
    for (let slot = 0; slot < this._uint32_values_len; slot++) if (this.GetUInt32(slot)) this.SetUInt32(slot, 0);
    this._str_values.forEach((text, slot) => text && this.SetStr(slot, ''));
  }

  /** What is set in here reaches the client's listeners although the value may stay as it was. */
  mark(set: () => void): void {
    this.marking = true;
    try {
      set();
    } finally {
      this.marking = false;
    }
  }

  /** Writes what the client does not know yet as blocks of an update message; nothing if it knows everything. From now on it does. */
  WriteChanges(stream: ByteArray): void {
    this.writeNews(stream);
    this.forgetChanges();
  }

  /** Writes the same, and can still take it back. */
  writeNews(stream: ByteArray): void {
    for (const block of blocksOf(this.news())) {
      this.writeHead(OBJ_OPT_BINLOG, stream);
      stream.writeUint16(block.length);
      for (const change of block) this.writeRecord(change, stream);
    }
  }

  WriteDeleteBlock(stream: ByteArray): void {
    this.writeHead(OBJ_OPT_DELETE, stream);
  }

  /** For a client that has just got the whole object. */
  forgetChanges(): void {
    this.changes.clear();
  }

  /** Takes back what was set since the client was last told, as if it had never been. */
  undoChanges(): void {
    for (const { typ, slot, part, before } of [...this.changes.values()].reverse()) {
      if (typeof before === 'string') super.SetStr(slot, before);
      else super.store(typ, slot, part, before);
    }
    this.forgetChanges();
  }

  override SetStr(slot: number, text: string): void {
    this.note(TYPE_STRING, slot, 0);
    super.SetStr(slot, text);
  }

  protected override store(typ: number, slot: number, part: number, value: number): void {
    this.note(typ, slot, part);
    super.store(typ, slot, part, value);
  }

  private note(typ: number, slot: number, part: number): void {
    if (!this.changes.size) this.changedOnes?.add(this);
    const key = `${typ} ${slot} ${part}`;
    const change = this.changes.get(key);
    if (!change) this.changes.set(key, { typ, slot, part, before: this.present(typ, slot, part), marked: this.marking });
    else change.marked ||= this.marking;
  }

  private present(typ: number, slot: number, part: number): number | string {
    return typ === TYPE_STRING ? this.GetStr(slot) : this.load(typ, slot, part);
  }

  private news(): Change[] {
    return [...this.changes.values()].filter(({ typ, slot, part, before, marked }) => marked || this.present(typ, slot, part) !== before);
  }

  private writeRecord({ typ, slot, part }: Change, stream: ByteArray): void {
    const value = this.present(typ, slot, part);
    const record = BinLogStru.malloc();
    record.opt = typ === TYPE_BIT && !value ? OPT_UNSET : OPT_SET;
    record.index = slot;
    if (typeof value === 'string') record.str = value;
    else if (typ === TYPE_DOUBLE) record.double = value;
    else if (typ === TYPE_FLOAT) record.float = value;
    else if (typ === TYPE_BIT) record.value = part;
    else record.value = typ === TYPE_UINT32 || typ === TYPE_INT32 ? value : part | (value << 16);
    record.typ = typ;
    record.WriteTo(stream);
    BinLogStru.free(record);
  }
}

/**
 * The first block holds everything, so that whoever hears of one change finds all others made. But listeners hear only the last
 * record of a slot in each block. Where several parts of a slot have changed, the others are told in blocks of their own.
 */
function blocksOf(changes: Change[]): Change[][] {
  const blocks = changes.length ? [changes] : [];
  const told = new Map<string, number>();
  for (const change of [...changes].reverse()) {
    const slot = `${change.typ === TYPE_STRING} ${change.slot}`;
    const block = told.get(slot) ?? 0;
    told.set(slot, block + 1);
    if (block) (blocks[block] ??= []).push(change);
  }
  return blocks;
}
