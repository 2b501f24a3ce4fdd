import type { RecordedObject } from '../src/core/obj/RecordedObject';
import type { Session } from './Session';

/** Who has to hear of an act: those with an answer coming, and those who watch something that has changed. Nobody else is asked. */
export class Audience {
  private readonly watchers = new Map<RecordedObject, Set<Session>>();
  /** Sessions for which the present act has something. */
  private called = new Set<Session>();

  /** Somebody watches an object from now on. */
  join(object: RecordedObject, session: Session): void {
    const watchers = this.watchers.get(object);
    if (watchers) watchers.add(session);
    else this.watchers.set(object, new Set([session]));
  }

  leave(object: RecordedObject, session: Session): void {
    const watchers = this.watchers.get(object);
    if (watchers?.delete(session) && !watchers.size) this.watchers.delete(object);
  }

  /** How many objects somebody sees. */
  get size(): number {
    return this.watchers.size;
  }

  /** Whether anybody sees an object. */
  watches(object: RecordedObject): boolean {
    return this.watchers.has(object);
  }

  /** The present act has something to say to somebody, whatever it changes. */
  call(session: Session): void {
    this.called.add(session);
  }

  /** The act has failed: nobody hears what it wanted to say. */
  takeBack(): void {
    for (const session of this.called) session.takeBack();
  }

  /** Tells everybody what the act has brought. */
  deliver(changes: ReadonlyMap<RecordedObject, Uint8Array>): void {
    const { called } = this;
    this.called = new Set();
    for (const object of changes.keys()) for (const session of this.watchers.get(object) ?? []) called.add(session);
    for (const session of called) session.deliver(changes);
  }
}
