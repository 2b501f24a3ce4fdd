import { Clock } from '../src/base/Clock';
import { report } from '../src/base/report';
import { ByteArray } from '../src/core/obj/ByteArray';
import { GuidObjectTable } from '../src/core/obj/GuidObjectTable';
import type { RecordedObject } from '../src/core/obj/RecordedObject';
import { recorded, type ObjectKind, type Recorded } from '../src/game/object/recorded';
import { Notes } from './Notes';
import { Player } from './Player';
import { Refusal } from './Refusal';
import { keepTime } from './rules/days';
import type { Session } from './Session';
import { MemoryStorage, type Storage } from './Storage';

export interface WorldOptions {
  storage?: Storage;
  /** Whoever owns the world lets time pass on it. */
  clock?: Clock;
  /** Lets players give typed commands. */
  developer?: boolean;
  /** New players begin with the tutorial; without it they begin after it. */
  tutorial?: boolean;
  /** Hears every packet of a session, readable, in the form in which it travels. */
  onPacket?: (session: Session, direction: 'in' | 'out', packet: Uint8Array) => void;
  /** Hears why a request had no effect. */
  onSilence?: (why: string) => void;
}

/** Appended records are put together when they are this many times as large as what they say. */
const WASTE = 4;
const SMALL = 1 << 20;
const DAY = 86400;

/** All objects of the server, each with the fields of its kind. */
class Objects extends GuidObjectTable {
  override CreateObject(guid: string, oid: number): RecordedObject {
    const dot = guid.indexOf('.');
    return this.adopt((this.Get(guid) as RecordedObject) ?? recorded(guid.slice(0, dot) as ObjectKind, guid.slice(dot + 1)), guid, oid);
  }
}

/** The world that all players share: objects, notes and time. Everything that changes it happens in an act. */
export class World {
  /** Number of this server. It is part of every player's id. */
  readonly id = 1;
  readonly name = '星光大道';
  readonly clock: Clock;
  readonly sessions = new Set<Session>();

  /** Players who were asked for since the world began to run, by id. */
  private readonly players = new Map<string, Player>();
  private readonly objects = new Objects();
  private readonly notes = new Notes();
  private readonly storage: Storage;
  /** Objects that nobody has kept or heard of yet. */
  private readonly born = new Set<RecordedObject>();
  private acting = false;
  /** Bytes in the storage, and how many of them one record of everything would take. */
  private kept = 0;
  private needed = 0;

  constructor(readonly options: WorldOptions = {}) {
    this.clock = options.clock ?? new Clock();
    this.storage = options.storage ?? new MemoryStorage();
    for (const record of this.storage.load()) this.recall(record);
    this.objects.ForEachObject((object) => (object as RecordedObject).forgetChanges());
    this.condense();
    this.act(() => {
      // One that lies ahead was written while the clock was wrong.
      if (!this.config.GetOpenTime() || this.config.GetOpenTime() > this.seconds) this.config.SetOpenTime(this.seconds);
    });
    this.clock.loop(this, 1000, () => keepTime(this));
  }

  /** What the server is made of. */
  get config() {
    return this.object('globalconfig', 'global');
  }

  /** The objects that every client sees. */
  get shared() {
    return [this.object('globalobject', 'global'), this.config, this.object('globalworldmsg', 'global'), this.object('globalprize', 'global')];
  }

  /** Time of day in whole seconds, as the slots of objects hold it. */
  get seconds(): number {
    return Math.floor(this.clock.time / 1000) + DAY * this.skipped.days;
  }

  /** Days that developers have let pass. They stay behind the world after a restart: what is saved would lie in the future. */
  get skipped(): { days: number } {
    return this.note('skipped', { days: 0 });
  }

  /** The player with this id, who may be away. New ones have empty objects, which are kept: ask `find` for somebody whom a client names. */
  player(id: string): Player {
    let player = this.players.get(id);
    if (!player) this.players.set(id, (player = new Player(this, id)));
    return player;
  }

  /** The player with this id, if there is one. */
  find(id: string): Player | undefined {
    return this.objects.Get(`playerdata.${id}`) && this.player(id);
  }

  /** The player with the number that players see. */
  byNumber(playerId: string): Player | undefined {
    return this.everybody().find(({ data }) => data.GetPlayerId() === playerId);
  }

  /** All who have a character, in the game or away. */
  everybody(): Player[] {
    const players: Player[] = [];
    this.objects.ForEachObject(({ guid }) => {
      if (guid.startsWith('playerdata.')) players.push(this.player(guid.slice('playerdata.'.length)));
    });
    return players.filter(({ data }) => data.GetPlayerId());
  }

  /** An id that no player has. */
  newPlayerId(): string {
    const id = `${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}_${this.id}`;
    return this.objects.Get(`playerdata.${id}`) ? this.newPlayerId() : id;
  }

  /** The object "<kind>.<id>", new and empty if there is none yet. */
  object<Kind extends ObjectKind>(kind: Kind, id: string): Recorded<Kind> {
    const guid = `${kind}.${id}`;
    const known = this.objects.Get(guid);
    if (known) return known as Recorded<Kind>;
    const object = this.objects.CreateObject(guid, 0);
    this.born.add(object);
    return object as Recorded<Kind>;
  }

  /** Something that the server remembers and no client sees. Ask for it in every act anew: only then its changes are kept. */
  note<T extends object>(name: string, empty: T): T {
    return this.notes.get(name, empty);
  }

  /**
   * Does something that changes the world, as a whole or not at all: if it throws, or can't be kept, nothing of it stays. What has
   * changed is kept first; then every client gets one update with the changes that it can see, and then its answers. Says whether it was done.
   */
  act(run: () => void, session?: Session): boolean {
    if (this.acting) {
      run();
      return true;
    }
    this.acting = true;
    let changes: ReadonlyMap<RecordedObject, Uint8Array> | undefined;
    try {
      run();
      changes = this.keep();
    } catch (error) {
      this.takeBack();
      if (error instanceof Refusal) {
        this.options.onSilence?.(`Refused at ${error.place}.`);
        if (error.type) session?.result(error.type, error.reason, error.data);
      } else report(error);
    } finally {
      this.acting = false;
    }
    for (const session of this.sessions) session.deliver(changes ?? new Map());
    this.tidy();
    return !!changes;
  }

  private takeBack(): void {
    for (const object of this.born) this.objects.DetachObject(object);
    this.born.clear();
    this.objects.ForEachObject((object) => (object as RecordedObject).undoChanges());
    this.notes.undo();
    for (const session of this.sessions) session.forget();
  }

  /** Keeps what has changed; returns it for the clients, as blocks of an update. */
  private keep(): Map<RecordedObject, Uint8Array> {
    const record = new ByteArray();
    record.writeUint32(0);
    const places = new Map<RecordedObject, [from: number, to: number]>();
    this.objects.ForEachObject((each) => {
      const object = each as RecordedObject;
      const from = record.position;
      if (this.born.has(object)) object.WriteCreateBlock(record);
      else if (object.changed) {
        object.writeNews(record);
        places.set(object, [from, record.position]);
      }
    });
    record.setInt32(0, record.length - 4);
    record.writeUTFBytes(this.notes.changes());
    if (record.length > 4) {
      this.storage.append(record.buffer);
      this.kept += record.length;
    }
    // Until here everything could be taken back.
    for (const object of [...places.keys(), ...this.born]) object.forgetChanges();
    this.born.clear();
    this.notes.settle();
    return new Map([...places].map(([object, [from, to]]) => [object, record.buffer.subarray(from, to)]));
  }

  /** Puts the records together when most of what they say is out of date. */
  private tidy(): void {
    if (this.kept <= SMALL || this.kept <= WASTE * this.needed) return;
    // A disk that has no room for it is not asked again at once.
    this.needed = this.kept;
    try {
      this.condense();
    } catch (error) {
      report(error);
    }
  }

  /** Puts one record of everything in place of all that were appended. */
  private condense(): void {
    const record = new ByteArray();
    record.writeUint32(0);
    this.objects.ForEachObject((object) => object.WriteCreateBlock(record));
    record.setInt32(0, record.length - 4);
    record.writeUTFBytes(this.notes.all());
    this.storage.replace(record.buffer);
    this.kept = this.needed = record.length;
  }

  private recall(record: Uint8Array): void {
    const end = 4 + new ByteArray(record).readUint32();
    this.objects.ApplyBlock(new ByteArray(record.subarray(4, end)));
    this.notes.apply(new TextDecoder().decode(record.subarray(end)));
  }
}
