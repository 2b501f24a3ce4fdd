import { GuidObjectTable } from '../src/core/obj/GuidObjectTable';
import type { RecordedObject } from '../src/core/obj/RecordedObject';
import { recorded, type ObjectKind, type Recorded } from '../src/game/object/recorded';

/** All objects of the server, each with the fields of its kind. Nobody has to look through them for what an act has changed. */
export class Objects extends GuidObjectTable {
  /** The own objects of all players. */
  readonly players = new Set<Recorded<'playerdata'>>();
  /** Objects that nobody has kept or heard of yet. */
  readonly born = new Set<RecordedObject>();
  private readonly changed = new Set<RecordedObject>();
  /** When each came, among all. */
  private readonly places = new WeakMap<RecordedObject, number>();
  private count = 0;

  override CreateObject(guid: string, oid: number): RecordedObject {
    const known = this.Get(guid) as RecordedObject | undefined;
    if (known) return this.adopt(known, guid, oid);
    const dot = guid.indexOf('.');
    const object = recorded(guid.slice(0, dot) as ObjectKind, guid.slice(dot + 1));
    object.changedOnes = this.changed;
    this.places.set(object, this.count++);
    if (guid.startsWith('playerdata.')) this.players.add(object as Recorded<'playerdata'>);
    return this.adopt(object, guid, oid);
  }

  /** A new object, which an act may still take back. */
  bear(guid: string): RecordedObject {
    const object = this.CreateObject(guid, 0);
    this.born.add(object);
    return object;
  }

  all(): RecordedObject[] {
    const all: RecordedObject[] = [];
    this.ForEachObject((object) => all.push(object as RecordedObject));
    return all;
  }

  /** What was born or changed since the last act, in the order in which it came into the world. */
  touched(): RecordedObject[] {
    return [...new Set([...this.born, ...this.changed])].sort((one, other) => this.places.get(one)! - this.places.get(other)!);
  }

  /** The same, in any order. */
  *touching(): Iterable<RecordedObject> {
    yield* this.born;
    yield* this.changed;
  }

  /** What was touched is kept. */
  settle(): void {
    for (const object of this.touched()) object.forgetChanges();
    this.born.clear();
    this.changed.clear();
  }

  /** Nothing was touched. */
  undo(): void {
    for (const object of this.born) {
      this.DetachObject(object);
      this.players.delete(object as Recorded<'playerdata'>);
    }
    for (const object of this.changed) object.undoChanges();
    this.born.clear();
    this.changed.clear();
  }
}
