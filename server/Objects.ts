import { ByteArray } from '../src/core/obj/ByteArray';
import { GuidObjectTable } from '../src/core/obj/GuidObjectTable';
import { OBJ_OPT_NEW } from '../src/core/obj/operations';
import type { RecordedObject } from '../src/core/obj/RecordedObject';
import { UpdateMask } from '../src/core/obj/UpdateMask';
import { recorded, type ObjectKind } from '../src/game/object/recorded';

/** So many objects of players stay awake although nobody watches them. */
const AWAKE = 5000;
/** So many are looked through at a time. */
const AT_ONCE = 200;

/** What tells an object from others of its kind. */
export const idIn = (guid: string): string => guid.slice(guid.indexOf('.') + 1);

const ints = new UpdateMask();
const texts = new UpdateMask();

/** Goes past the values of a new object. */
function pass(stream: ByteArray): void {
  ints.ReadFrom(stream);
  texts.ReadFrom(stream);
  for (let slot = ints.next(0); slot >= 0; slot = ints.next(slot + 1)) stream.position += 4;
  for (let slot = texts.next(0); slot >= 0; slot = texts.next(slot + 1)) {
    const length = stream.readUint16();
    stream.position += length;
  }
}

/**
 * All objects of the server, each with the fields of its kind. Nobody has to look through them for what an act has changed. Those of players
 * who are away rest as the bytes in which they are kept, until somebody asks for them; so ask for an object in every act anew.
 */
export class Objects extends GuidObjectTable {
  /** The ids of all players, the oldest first. */
  readonly players = new Set<string>();
  /** Objects that nobody has kept or heard of yet. */
  readonly born = new Set<RecordedObject>();
  private readonly changed = new Set<RecordedObject>();
  /** All objects by guid, awake or at rest: when each came. */
  private readonly places = new Map<string, number>();
  private count = 0;
  /** Blocks that make an object as it is: of all that rest, and of those awake that are still the same. */
  private readonly blocks = new Map<string, Uint8Array>();
  /** Objects of players that are awake, the one that was looked at longest ago first. */
  private readonly awake = new Set<RecordedObject>();

  override Get(guid: string): RecordedObject | undefined {
    return (super.Get(guid) as RecordedObject | undefined) ?? this.wake(guid);
  }

  override CreateObject(guid: string, oid: number): RecordedObject {
    const known = this.Get(guid);
    return known ? this.adopt(known, guid, oid) : this.make(guid);
  }

  /** A new object, which an act may still take back. */
  bear(guid: string): RecordedObject {
    const object = this.make(guid);
    this.born.add(object);
    return object;
  }

  /** Takes blocks as they were kept. Whole objects go to rest. */
  load(blocks: Uint8Array): void {
    const stream = new ByteArray(blocks);
    while (stream.bytesAvailable > 0) {
      const from = stream.position;
      if (blocks[from] !== OBJ_OPT_NEW) {
        this.applyNext(stream);
        continue;
      }
      stream.position = from + 1;
      const guid = stream.readUTF();
      pass(stream);
      const older = super.Get(guid) as RecordedObject | undefined;
      if (older) this.drop(older);
      this.enter(guid);
      this.blocks.set(guid, blocks.subarray(from, stream.position));
    }
  }

  /** The guids of all objects, in the order in which they came. */
  guids(): string[] {
    return [...this.places.keys()];
  }

  /** Writes an object as a block that makes it; nothing if it is gone. */
  write(guid: string, stream: ByteArray): void {
    const block = this.blocks.get(guid);
    if (block) stream.writeBytes(new ByteArray(block));
    else super.Get(guid)?.WriteCreateBlock(stream);
  }

  /** Lets some of the objects that nobody watches go to rest, if many are awake. */
  calm(isWatched: (object: RecordedObject) => boolean, watched: number): void {
    let count = Math.min(AT_ONCE, this.awake.size - watched - AWAKE);
    for (const object of this.awake) {
      if (count-- <= 0) break;
      if (isWatched(object)) {
        // It goes to the end.
        this.awake.delete(object);
        this.awake.add(object);
      } else this.rest(object);
    }
  }

  /** What was born or changed since the last act, in the order in which it came into the world. */
  touched(): RecordedObject[] {
    return [...new Set(this.touching())].sort((one, other) => this.places.get(one.guid)! - this.places.get(other.guid)!);
  }

  /** The same, in any order. */
  *touching(): Iterable<RecordedObject> {
    yield* this.born;
    yield* this.changed;
  }

  /** What was touched is kept. */
  settle(): void {
    for (const object of this.touching()) {
      object.forgetChanges();
      this.blocks.delete(object.guid);
    }
    this.born.clear();
    this.changed.clear();
  }

  /** Nothing was touched. */
  undo(): void {
    for (const object of this.born) {
      this.drop(object);
      this.places.delete(object.guid);
      this.players.delete(idIn(object.guid));
    }
    for (const object of this.changed) object.undoChanges();
    this.born.clear();
    this.changed.clear();
  }

  private enter(guid: string): void {
    if (!this.places.has(guid)) this.places.set(guid, this.count++);
    if (guid.startsWith('playerdata.')) this.players.add(idIn(guid));
  }

  private make(guid: string): RecordedObject {
    const id = idIn(guid);
    const object = recorded(guid.slice(0, -id.length - 1) as ObjectKind, id);
    object.changedOnes = this.changed;
    this.enter(guid);
    if (this.players.has(id)) this.awake.add(object);
    return this.adopt(object, guid, 0);
  }

  private wake(guid: string): RecordedObject | undefined {
    const block = this.blocks.get(guid);
    if (!block) return undefined;
    const object = this.make(guid);
    const stream = new ByteArray(block);
    const flags = stream.readUint8();
    stream.readUTF();
    object.ReadFrom(flags, stream);
    return object;
  }

  private rest(object: RecordedObject): void {
    const { guid } = object;
    if (this.born.has(object) || this.changed.has(object)) return;
    if (!this.blocks.has(guid)) {
      const stream = new ByteArray();
      object.WriteCreateBlock(stream);
      this.blocks.set(guid, stream.buffer.slice());
    }
    this.drop(object);
  }

  private drop(object: RecordedObject): void {
    this.DetachObject(object);
    this.awake.delete(object);
    this.changed.delete(object);
  }
}
