import { Encipher } from '../src/core/Encipher';
import { ByteArray } from '../src/core/obj/ByteArray';
import type { RecordedObject } from '../src/core/obj/RecordedObject';
import type { Kind, RecordOf } from '../src/hanlder/kind';
import { getFuncName, Protocols, readPacket, writePacket } from '../src/hanlder/Protocols';
import { NOT_DONE, NOT_PAID, type Carried, type Telling } from '../src/hanlder/results';
import { Echo } from './Echo';
import type { Player } from './Player';
import { Shortage, type Refusal } from './Refusal';
// By its full name: where disks know no capitals './rules' would be Rules.ts.
import { answer } from './rules/index';
import type { World } from './World';

/** Milliseconds after which nobody waits for an answer any more that was lost with the line. */
const AWAY = 300_000;

/** The way to one client. */
export interface Line {
  /** Takes a packet, which stays as it is. */
  send(packet: Uint8Array): void;
  close(): void;
}

/** One connection of a client. */
export class Session {
  /** Open id of the account that is at the other end, and the key that proves it. */
  account = '';
  key = '';
  /** Open id of an account that is at the other end too, but plays elsewhere. */
  waiting = '';
  /** The player in the game, after the login. */
  player: Player | undefined;
  /** How many packets a client had heard that is back after a break. It says so first: what it hears from then on belongs to this line. */
  heard: number | undefined;

  /** The kind of the last request. */
  private asked = 0;
  private echo = new Echo();
  private readonly encipher = new Encipher();
  private readonly received = new ByteArray();
  private readonly written = new ByteArray();
  /** Answers that wait for the end of the act. */
  private answers: Uint8Array[] = [];
  /** Objects whose changes the client hears. */
  private readonly watched = new Set<RecordedObject>();
  private arrived = new Set<RecordedObject>();
  private left = new Set<RecordedObject>();
  private closing = false;
  private ended = false;

  constructor(
    readonly world: World,
    private readonly line: Line,
  ) {
    world.sessions.add(this);
  }

  /** Takes a packet of the client, and whatever is wrong with it. */
  receive(packet: Uint8Array): void {
    if (this.ended) return;
    const { received } = this;
    received.setdata(packet);
    this.encipher.encipher_encode(received);
    this.world.options.onPacket?.(this, 'in', received.buffer);
    if (received.length < 2) return;
    const kind = (this.asked = received.readUint16());
    const request = this.read(kind);
    if (this.player) this.world.errands.finish(this.player);
    if (request) this.world.act(() => answer(this, getFuncName(kind)!, request), this);
  }

  /** Sends a message when the act is over, after the update of the objects. */
  answer<K extends Kind>(kind: K, record: RecordOf<K>): void {
    this.written.reset();
    writePacket(this.written, kind, record);
    this.answers.push(this.written.buffer);
    this.world.audience.call(this);
  }

  /** Tells the client a result or an answer, with what it carries. */
  tell<Data, K extends Kind>({ kind, known, field, write }: Telling<Data, K>, ...[data, asked]: Carried<Data, K>): void {
    this.answer(kind, { ...asked, ...known, [field]: write(data as Data) } as RecordOf<K>);
  }

  /** Tells why something was refused; without a reason, what it was. */
  refuse(refusal: Refusal): void {
    const { type, reason, data } = refusal;
    if (refusal instanceof Shortage) return this.tell(NOT_PAID, { request: this.asked, item: refusal.item });
    if (!type) return this.tell(NOT_DONE, this.asked);
    this.answer(Protocols.SMSG_OPERATION_FAILED, { type, reason, data });
  }

  /** The account at the other end has shown its key. Who is back after a break will be told what was lost. */
  open(account: string, key: string): void {
    const { echo, heard, world } = this;
    const { echoes, clock } = world;
    this.account = account;
    this.key = key;
    const before = echoes.get(key);
    if (before) clock.clear(before);
    if (heard !== undefined) echo.goOn(heard, before);
    echoes.set(key, echo);
  }

  /** Tells the client again what the last line has swallowed. */
  repeat(): void {
    if (!this.player) return;
    this.answers.push(...this.echo.takeLost());
    this.world.audience.call(this);
  }

  /** Shows an object to the client: first the whole, then every change. */
  watch(object: RecordedObject): void {
    this.arrived.add(object);
    this.world.audience.call(this);
  }

  /** Takes an object away from the client. */
  unwatch(object: RecordedObject): void {
    this.arrived.delete(object);
    this.left.add(object);
    this.world.audience.call(this);
  }

  /** Ends the connection when the act is over and everything is sent. */
  close(): void {
    this.closing = true;
    this.world.audience.call(this);
  }

  /** The connection is gone. */
  end(): void {
    this.ended = true;
    this.world.sessions.delete(this);
    for (const object of this.watched) this.world.audience.leave(object, this);
    if (this.player?.session === this) this.player.session = undefined;
    const { world, key, echo } = this;
    // The same device may be back already.
    if (world.echoes.get(key) === echo) world.clock.once(echo, AWAY, () => world.echoes.delete(key));
  }

  /** Drops what an act that failed wanted to say. Whoever was to be let in by it has to knock again: clients ask only once. */
  takeBack(): void {
    this.forget();
    if (this.ended || !this.player || this.watched.size) return;
    this.player.session = undefined;
    this.player = undefined;
    this.close();
  }

  /** Sends what an act has brought: one update of all that the client sees, then the answers. */
  deliver(changes: ReadonlyMap<RecordedObject, Uint8Array>): void {
    if (this.ended) return this.forget();
    const { written } = this;
    written.reset();
    written.writeUint16(Protocols.SMSG_UD_OBJECT);
    // Who is taken away from something doesn't hear how that emptied it.
    const isSeen = (object: RecordedObject): boolean => this.watched.has(object) && !this.arrived.has(object) && !this.left.has(object);
    for (const [object, blocks] of changes) if (isSeen(object)) written.writeBytes(new ByteArray(blocks));
    for (const object of this.arrived) object.WriteCreateBlock(written);
    for (const object of this.left) {
      if (this.watched.delete(object)) object.WriteDeleteBlock(written);
      this.world.audience.leave(object, this);
    }
    for (const object of this.arrived) {
      this.watched.add(object);
      this.world.audience.join(object, this);
    }
    if (written.length > 2) this.answers.unshift(written.buffer);
    for (const packet of this.answers) {
      this.world.options.onPacket?.(this, 'out', packet);
      this.line.send(packet);
      // What is said at a close is about the line itself.
      this.echo.note(packet, !!this.player && !this.closing);
    }
    const { closing } = this;
    this.forget();
    if (!closing) return;
    this.end();
    this.line.close();
  }

  /** Everything is said. */
  private forget(): void {
    this.answers = [];
    this.arrived.clear();
    this.left.clear();
    this.closing = false;
  }

  /** What the packet says; nothing when it is no request, too short or too long. */
  private read(kind: number): object | undefined {
    try {
      const request = readPacket(kind, this.received);
      return this.received.bytesAvailable ? undefined : request;
    } catch {
      return undefined;
    }
  }
}
