import { ByteArray } from '../src/core/obj/ByteArray';
import { GuidObjectTable } from '../src/core/obj/GuidObjectTable';
import type { RecordedObject } from '../src/core/obj/RecordedObject';
import { recorded, type ObjectKind } from '../src/game/object/recorded';
import { blocksIn, joinBlocks, takeBlock, type Block } from './objectBlocks';

/** So many objects of players stay awake although nobody watches them. */
const AWAKE = 5000;
/** So many are looked through at a time. */
const AT_ONCE = 2000;
/** No id has so many objects. */
const MOST = 1000;

/** What tells an object from others of its kind. */
export const idIn = (guid: string): string => guid.slice(guid.indexOf('.') + 1);

/** The block that makes an object as it is. */
function blockOf(object: RecordedObject): Block {
  const stream = new ByteArray();
  object.WriteCreateBlock(stream);
  return { guid: object.guid, bytes: stream.buffer };
}

/** All objects of one id, such as a player's. */
interface Bundle {
  /** When the first of them came, among all. */
  readonly place: number;
  /** How many have come. */
  count: number;
  /** Blocks that make them, one after another. What is awake may have changed since. */
  blocks: Uint8Array;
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
  private readonly bundles = new Map<string, Bundle>();
  /** Objects whose blocks say what they were. */
  private readonly outdated = new Map<string, Set<RecordedObject>>();
  /** Objects of players that are awake, the one that was looked at longest ago first. */
  private readonly awake = new Set<RecordedObject>();
  /** When each that is awake came, among all. */
  private readonly places = new WeakMap<RecordedObject, number>();
  /** Objects that were woken for a glance. */
  private glimpsed: RecordedObject[] | undefined;
  private count = 0;

  override Get(guid: string): RecordedObject | undefined {
    return (super.Get(guid) as RecordedObject | undefined) ?? this.wake(guid);
  }

  override CreateObject(guid: string, oid: number): RecordedObject {
    return this.adopt(this.Get(guid) ?? this.bear(guid), guid, oid);
  }

  /** A new object, which an act may still take back. */
  bear(guid: string): RecordedObject {
    const bundle = this.bundleOf(idIn(guid));
    const object = this.make(guid, bundle, bundle.count++);
    this.born.add(object);
    return object;
  }

  /** Reads something of somebody, of whom nothing else is needed: what had to be woken for it goes back to rest. */
  glance<Seen>(look: () => Seen): Seen {
    if (this.glimpsed) return look();
    const glimpsed: RecordedObject[] = (this.glimpsed = []);
    try {
      return look();
    } finally {
      this.glimpsed = undefined;
      for (const object of glimpsed) this.rest(object);
    }
  }

  /** Takes blocks as they were kept. Whole objects go to rest. */
  load(bytes: Uint8Array): void {
    const stream = new ByteArray(bytes);
    let blocks: Block[] = [];
    const lay = () => {
      if (!blocks.length) return;
      const id = idIn(blocks[0].guid);
      this.bundleOf(id).count += blocks.length;
      this.keep(id, blocks);
      blocks = [];
    };
    while (stream.bytesAvailable > 0) {
      const block = takeBlock(stream, bytes);
      // What belongs together stands together.
      if (!block || (blocks.length && idIn(blocks[0].guid) !== idIn(block.guid))) lay();
      if (block) {
        const older = super.Get(block.guid) as RecordedObject | undefined;
        if (older) this.drop(older);
        if (block.guid.startsWith('playerdata.')) this.players.add(idIn(block.guid));
        blocks.push(block);
      } else this.applyNext(stream);
    }
    lay();
  }

  /** All ids, in the order in which they came. */
  ids(): string[] {
    return [...this.bundles.keys()];
  }

  /** Writes all objects of an id as blocks that make them. */
  write(id: string, stream: ByteArray): void {
    this.keep(id, [...(this.outdated.get(id) ?? [])].map(blockOf));
    this.outdated.delete(id);
    stream.writeBytes(new ByteArray(this.bundles.get(id)?.blocks));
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
    return [...new Set(this.touching())].sort((one, other) => this.places.get(one)! - this.places.get(other)!);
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
      const id = idIn(object.guid);
      const outdated = this.outdated.get(id);
      if (outdated) outdated.add(object);
      else this.outdated.set(id, new Set([object]));
    }
    this.born.clear();
    this.changed.clear();
  }

  /** Nothing was touched. */
  undo(): void {
    for (const object of this.changed) object.undoChanges();
    for (const { guid } of this.born) {
      const id = idIn(guid);
      this.drop(super.Get(guid) as RecordedObject);
      if (guid.startsWith('playerdata.')) this.players.delete(id);
      if (!this.bundles.get(id)?.blocks.length && !this.outdated.has(id)) this.bundles.delete(id);
    }
    this.born.clear();
    this.changed.clear();
  }

  private bundleOf(id: string): Bundle {
    let bundle = this.bundles.get(id);
    if (!bundle) this.bundles.set(id, (bundle = { place: MOST * this.count++, count: 0, blocks: new Uint8Array() }));
    return bundle;
  }

  private make(guid: string, bundle: Bundle, place: number): RecordedObject {
    const id = idIn(guid);
    const object = recorded(guid.slice(0, -id.length - 1) as ObjectKind, id);
    object.changedOnes = this.changed;
    this.places.set(object, bundle.place + place);
    if (guid.startsWith('playerdata.')) this.players.add(id);
    if (this.players.has(id)) this.awake.add(object);
    return this.adopt(object, guid, 0);
  }

  private wake(guid: string): RecordedObject | undefined {
    const bundle = this.bundles.get(idIn(guid));
    if (!bundle) return undefined;
    let place = 0;
    for (const block of blocksIn(bundle.blocks)) {
      if (block.guid !== guid) {
        place++;
        continue;
      }
      const object = this.make(guid, bundle, place);
      const stream = new ByteArray(block.bytes);
      const flags = stream.readUint8();
      stream.readUTF();
      object.ReadFrom(flags, stream);
      this.glimpsed?.push(object);
      return object;
    }
    return undefined;
  }

  private rest(object: RecordedObject): void {
    if (this.born.has(object) || this.changed.has(object)) return;
    const outdated = this.outdated.get(idIn(object.guid));
    if (outdated?.delete(object)) this.keep(idIn(object.guid), [blockOf(object)]);
    if (!outdated?.size) this.outdated.delete(idIn(object.guid));
    this.drop(object);
  }

  /** Keeps new blocks of an id, in place of the older ones of the same objects. */
  private keep(id: string, blocks: readonly Block[]): void {
    const bundle = this.bundleOf(id);
    if (blocks.length) bundle.blocks = joinBlocks(blocksIn(bundle.blocks), blocks);
  }

  private drop(object: RecordedObject): void {
    this.DetachObject(object);
    this.awake.delete(object);
    this.changed.delete(object);
    this.outdated.get(idIn(object.guid))?.delete(object);
  }
}
