/*
 * Turns each packet into text for a print function. Packets that readPacket understands are shown
 * field by field; object updates are applied to a mirror kept for the session, whose objects
 * describe their changed slots as they are updated. Those lines are then taken out and put under
 * the packet's name.
 */
import { ByteArray } from '../src/core/obj/ByteArray';
import { GuidObject } from '../src/core/obj/GuidObject';
import { GuidObjectTable } from '../src/core/obj/GuidObjectTable';
import type { UpdateMask } from '../src/core/obj/UpdateMask';
import { recorded, type ObjectKind } from '../src/game/object/recorded';
import { nameOfResult } from '../src/hanlder/nameOfResult';
import { getFuncName, Protocols, readPacket } from '../src/hanlder/Protocols';
import type { Session } from './Session';

/** Fields that nobody may read over a developer's shoulder. */
const SECRET = new Set(['sessionkey', 'sign']);
const LONGEST = 200;

const show = (value: unknown) => {
  // Quoting comes before the cut, so line breaks in a text stay escaped and the quotes count: 250
  // plain letters give the first 200 characters and "… (252)".
  const text = typeof value === 'string' ? JSON.stringify(value) : String(value);
  return text.length > LONGEST ? `${text.slice(0, LONGEST)}… (${text.length})` : text;
};

/** The constant of a slot, without the name of its kind; for later elements of an array with their distance from the first. */
function nameOf(kind: string, space: 'INT' | 'STR', slot: number): string {
  // Looks for the highest constant not above the slot. With constants at 10 and 20, slot 23 gets
  // the name of the second and "+3", while slot 5 has none below it and stays "5". Starting from
  // -1 lets a constant of 0 win.
  let best = ['', -1] as [string, number];
  for (const [constant, value] of Object.entries(recorded(kind as ObjectKind, '').constructor)) {
    const name = constant.split(`_${space}_`)[1];
    if (name && constant.startsWith(kind.toUpperCase()) && value <= slot && value > best[1]) best = [name, value];
  }
  if (!best[0]) return `${slot}`;
  return best[1] === slot ? best[0] : `${best[0]}+${slot - best[1]}`;
}

/** What a client knows after what the log has seen. Each update adds what it says to the lines. */
class Mirror extends GuidObjectTable {
  readonly lines: string[] = [];

  override CreateObject(guid: string, oid: number): GuidObject {
    const { lines } = this;
    const [kind] = guid.split('.', 1);
    // Declared anew for each object, so that onUpdate can reach its kind and the mirror's lines.
    class Described extends GuidObject {
      override onUpdate(_flags: number, ints: UpdateMask, texts: UpdateMask): void {
        const slots: string[] = [];
        for (let slot = ints.next(0); slot >= 0; slot = ints.next(slot + 1)) slots.push(`${nameOf(kind, 'INT', slot)}=${this.GetUInt32(slot)}`);
        for (let slot = texts.next(0); slot >= 0; slot = texts.next(slot + 1)) slots.push(`${nameOf(kind, 'STR', slot)}=${show(this.GetStr(slot))}`);
        lines.push(`${this.guid} {${slots.join(' ')}}`);
      }
    }
    return this.adopt(new Described(), guid, oid);
  }
}

/** Writes every packet as a line that people can read. */
export class PacketLog {
  /**
   * Held weakly, so a mirror can go when its session does.
   */
  private readonly mirrors = new WeakMap<Session, Mirror>();

  constructor(private readonly print: (line: string) => void) {}

  write(session: Session, direction: 'in' | 'out', packet: Uint8Array): void {
    const who = session.player?.id ?? 'new client';
    this.print(`${who} ${direction === 'in' ? '->' : '<-'} ${this.describe(session, new ByteArray(packet))}`);
  }

  private describe(session: Session, packet: ByteArray): string {
    try {
      // Moves the packet past its kind; what follows reads on from there.
      const kind = packet.readUint16();
      const name = getFuncName(kind) ?? `kind ${kind}`;
      const record = readPacket(kind, packet);
      if (record) {
        const fields = Object.entries(record).map(([field, value]) => `${field}=${SECRET.has(field) ? '***' : show(value)}`);
        const { type, reason } = record as { type: number; reason: number };
        // Only a failed operation has its type and reason put into words.
        return [name, ...fields, ...(kind === Protocols.SMSG_OPERATION_FAILED ? [nameOfResult(type, reason)] : [])].join(' ');
      }
      let mirror = this.mirrors.get(session);
      if (!mirror) this.mirrors.set(session, (mirror = new Mirror()));
      if (kind === Protocols.SMSG_UD_OBJECT) mirror.ApplyBlock(packet);
      // Taking the lines out empties the shared list, or the next packet would repeat them.
      return [name, ...mirror.lines.splice(0)].join('\n    ');
    } catch {
      // A packet that can't be read still gets its line, and the error doesn't reach whoever
      // called write.
      return `${packet.length} bytes that say nothing`;
    }
  }
}
