import { Clock } from '../src/base/Clock';
import { report } from '../src/base/report';
import { ByteArray } from '../src/core/obj/ByteArray';
import type { RecordedObject } from '../src/core/obj/RecordedObject';
import { Operation_Fields } from '../src/hanlder/Operation_Fields';
import type { ObjectKind, Recorded } from '../src/game/object/recorded';
import { Audience } from './Audience';
import { DAY, keepOpening } from './calendar';
import type { Echo } from './Echo';
import { Errands } from './Errands';
import { Notes } from './Notes';
import { idIn, Objects } from './Objects';
import { Player } from './Player';
import { Refusal } from './Refusal';
import { keepTime } from './rules/days';
import type { Session } from './Session';
import { prepare } from './Standing';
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

const { OPRATE_SAVE, OPRATE_SAVE_FAILED } = Operation_Fields;
/** What is kept is written anew when it is so many times as large as what it says … */
const WASTE = 4;
/** … and larger than this many bytes. */
const SMALL = 1 << 20;
/** Bytes that are written at a time. */
const PIECE = 1 << 16;
/** Milliseconds from one piece of such work to the next. */
const BEAT = 50;
/** Milliseconds that it takes at most, where it doesn't come in pieces. */
const LONGEST = 10;

const decoder = new TextDecoder();

/** Blocks of objects behind their length, then notes. */
function recordOf(blocks: ByteArray, notes: string): Uint8Array {
  const record = new ByteArray();
  record.writeUint32(blocks.length);
  record.writeBytes(blocks);
  record.writeUTFBytes(notes);
  return record.buffer;
}

/** The world that all players share: objects, notes and time. Everything that changes it happens in an act. */
export class World {
  /** Number of this server. It is part of every player's id. */
  readonly id = 1;
  readonly name = '星光大道';
  readonly clock: Clock;
  readonly sessions = new Set<Session>();
  /** What is due for players, one after the other. */
  readonly errands = new Errands();
  /** Who hears of what. */
  readonly audience = new Audience();
  /** What pages were told last, by the keys with which they come back when their line has broken. */
  readonly echoes = new Map<string, Echo>();
  /** Players in order, by this and that: they hear who has changed. */
  readonly standings: { forget(id: string): void; goOn(): void }[] = [];

  /** Players who were asked for since the world began to run, by id. */
  private readonly players = new Map<string, Player>();
  private readonly objects = new Objects();
  private readonly notes = new Notes();
  private readonly storage: Storage;
  private acting = false;
  /** Bytes in the storage, and how many of them say what is still so. */
  private kept = 0;
  private needed = 0;
  /** Writes everything anew, as long as it does. */
  private renewal: Iterator<void> | undefined;
  /** Works out the standings, until it is done. */
  private preparation: Iterator<void> | undefined = prepare(this);

  constructor(readonly options: WorldOptions = {}) {
    this.clock = options.clock ?? new Clock();
    this.storage = options.storage ?? new MemoryStorage();
    for (const record of this.storage.load()) this.recall(record);
    this.renewal = this.renew();
    this.act(() => keepOpening(this));
    this.clock.loop(this, 1000, () => keepTime(this));
    this.clock.loop(this, BEAT, () => this.errands.goOn());
    this.clock.loop(this, BEAT, () => this.act(() => this.keepUp()));
    this.clock.loop(this, BEAT, () => this.tidy());
    this.clock.loop(this, BEAT, () => this.calm());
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
    return Math.floor(this.clock.time / 1000) + DAY * (this.peek<World['skipped']>('skipped')?.days ?? 0);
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
    return this.objects.players.has(id) ? this.player(id) : undefined;
  }

  /** All who have a character, in the game or away. */
  everybody(): Player[] {
    return [...this.objects.players].map((id) => this.player(id)).filter(({ data }) => data.GetPlayerId());
  }

  /** The ids of all players, the oldest first. */
  ids(): Iterable<string> {
    return this.objects.players;
  }

  /** Whatever the present act has touched so far, by id: players, and others who have one. */
  *changing(notes: Iterable<string> = this.notes.used): Iterable<string> {
    for (const { guid } of this.objects.touching()) yield idIn(guid);
    for (const name of notes) yield name.slice(name.lastIndexOf(' ') + 1);
  }

  /** An id that no player has. */
  newPlayerId(): string {
    const id = `${Math.random().toString(36).slice(2, 8).padEnd(6, '0')}_${this.id}`;
    return this.objects.players.has(id) ? this.newPlayerId() : id;
  }

  /** Looks at somebody who may be away, and stays so. */
  glance<Seen>(look: () => Seen): Seen {
    return this.objects.glance(look);
  }

  /** The object "<kind>.<id>", new and empty if there is none yet. */
  object<Kind extends ObjectKind>(kind: Kind, id: string): Recorded<Kind> {
    const guid = `${kind}.${id}`;
    return (this.objects.Get(guid) ?? this.objects.bear(guid)) as Recorded<Kind>;
  }

  /**
   * Something that the server remembers and no client sees. Ask for it in every act anew: only then its changes are kept. What a saved
   * note lacks comes from the empty one; what is kept by ids, such as a record for each player, is left as it was.
   */
  note<T extends object>(name: string, empty: T): T {
    return this.notes.get(name, empty);
  }

  /** The same for each who has an id. Saved games may have all of them in one note. */
  noteOf<T extends object>(name: string, id: string, empty: T): T {
    const own = `${name} ${id}`;
    const before = this.peek(own) ? undefined : this.peek<{ [id: string]: T | undefined }>(name)?.[id];
    return this.note(own, before ? structuredClone(before) : empty);
  }

  /** The same for whoever only reads it. */
  peek<T extends object>(name: string): Readonly<T> | undefined {
    return this.notes.peek<T>(name);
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
      const refusal = error instanceof Refusal ? error : new Refusal();
      if (refusal !== error) report(error);
      else if (refusal.place) this.options.onSilence?.(`Refused at ${refusal.place}.`);
      session?.refuse(refusal);
    } finally {
      this.acting = false;
    }
    this.audience.deliver(changes ?? new Map());
    return !!changes;
  }

  /** Resolves when even a power cut could not take back what was done until now. */
  settle(): Promise<void> {
    return this.storage.settle();
  }

  private takeBack(): void {
    this.spread(this.changing());
    this.objects.undo();
    this.notes.undo();
    this.audience.takeBack();
  }

  /** Tells the standings who is not as they were. */
  private spread(ids: Iterable<string>): void {
    for (const id of ids) for (const standing of this.standings) standing.forget(id);
  }

  /** Keeps what has changed; returns it for the clients, as blocks of an update. */
  private keep(): Map<RecordedObject, Uint8Array> {
    const blocks = new ByteArray();
    const places = new Map<RecordedObject, [from: number, to: number]>();
    for (const object of this.objects.touched()) {
      const from = blocks.position;
      if (this.objects.born.has(object)) object.WriteCreateBlock(blocks);
      else if (object.changed) {
        object.writeNews(blocks);
        places.set(object, [from, blocks.position]);
      }
    }
    const notes = this.notes.changes();
    if (blocks.length || notes) this.append(recordOf(blocks, notes));
    // Until here everything could be taken back.
    this.spread(this.changing(this.notes.changed()));
    this.objects.settle();
    this.notes.settle();
    return new Map([...places].map(([object, [from, to]]) => [object, blocks.buffer.subarray(from, to)]));
  }

  private append(record: Uint8Array): void {
    try {
      this.storage.append(record);
    } catch (error) {
      report(error instanceof Error ? error.message : error);
      throw new Refusal(OPRATE_SAVE, OPRATE_SAVE_FAILED);
    }
    this.kept += record.length;
  }

  /** Goes on with working out the standings, and keeps them up while nobody looks. */
  private keepUp(): void {
    const end = performance.now() + LONGEST;
    while (this.preparation && performance.now() < end) if (this.preparation.next().done) this.preparation = undefined;
    for (const standing of this.standings) standing.goOn();
  }

  /** Players who are away go to rest. */
  private calm(): void {
    this.objects.calm((object) => this.audience.watches(object), this.audience.size);
  }

  /** Goes on with writing everything anew, or begins with it when most of what is kept is out of date. */
  private tidy(): void {
    if (!this.renewal && this.kept > SMALL && this.kept > WASTE * this.needed) this.renewal = this.renew();
    try {
      if (this.renewal?.next().done) this.renewal = undefined;
    } catch (error) {
      // A disk that has no room for it is not asked again at once.
      this.needed = this.kept;
      this.renewal = undefined;
      report(error);
    }
  }

  /** Writes everything anew, in pieces between which the game goes on: what changes meanwhile is appended behind them. */
  private *renew(): Generator<void> {
    const { kept } = this;
    const list = this.storage.renew();
    let size = 0;
    for (const piece of this.pieces()) {
      list.add(piece);
      size += piece.length;
      yield;
    }
    list.finish();
    this.needed = size;
    this.kept = size + this.kept - kept;
  }

  /** Everything, as records. */
  private *pieces(): Generator<Uint8Array> {
    let blocks = new ByteArray();
    for (const id of this.objects.ids()) {
      this.objects.write(id, blocks);
      if (blocks.length < PIECE) continue;
      yield recordOf(blocks, '');
      blocks = new ByteArray();
    }
    yield recordOf(blocks, '');
    for (const notes of this.notes.pieces(PIECE)) yield recordOf(new ByteArray(), notes);
  }

  private recall(record: Uint8Array): void {
    const end = 4 + new ByteArray(record).readUint32();
    this.objects.load(record.subarray(4, end));
    this.objects.settle();
    this.calm();
    if (end < record.length) this.notes.apply(decoder.decode(record.subarray(end)));
  }
}
