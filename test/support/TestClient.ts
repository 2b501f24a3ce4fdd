/*
 * Subscribes to object updates and operation results on a network of its own. Updates go into
 * `objects`, from which `player` and `diamonds` are read anew each time. The constructor doesn't
 * connect: whoever uses the client does that through `network`.
 */
import { Network } from '../../src/core/Network';
import type { ByteArray } from '../../src/core/obj/ByteArray';
import { GuidObjectTable } from '../../src/core/obj/GuidObjectTable';
import type { SocketOptions } from '../../src/core/SocketClient';
import { PLAYERDATA_INT_DIAMOND } from '../../src/game/object/slots/playerdata';
import { nameOfResult } from '../../src/hanlder/nameOfResult';
import { type Packet, Protocols } from '../../src/hanlder/Protocols';

/** A client without a screen: it logs in, mirrors the objects and notes what it hears. */
export class TestClient {
  readonly network: Network;
  readonly objects = new GuidObjectTable();
  /** Results as "type reason data". */
  readonly results: string[] = [];
  /** How many updates have come. */
  updates = 0;

  constructor(options: SocketOptions) {
    this.network = new Network('test', options);
    this.network.local = true;
    this.network.addHanlder(Protocols.SMSG_OPERATION_FAILED, this, this.hearResult);
    this.network.addHanlder(Protocols.SMSG_UD_OBJECT, this, this.hearUpdate);
  }

  /** The player's own object. */
  get player() {
    let own = this.objects.Get('');
    // The search doesn't stop at a match: of several, the last one visited wins.
    this.objects.ForEachObject((object) => {
      if (object.guid.startsWith('playerdata.')) own = object;
    });
    return own;
  }

  get diamonds(): number | undefined {
    // When `player` finds nothing this is undefined, not 0.
    return this.player?.GetUInt32(PLAYERDATA_INT_DIAMOND);
  }

  private hearResult(_kind: number, { type, reason, data }: Packet<'s2c_operation_failed'>): void {
    // Empty data would leave a space at the end, so it is trimmed.
    this.results.push(`${nameOfResult(type, reason)} ${data}`.trimEnd());
  }

  private hearUpdate(_kind: number, stream: ByteArray): void {
    // Counted before it is applied, so a block that throws counts too.
    this.updates++;
    this.objects.ApplyBlock(stream);
  }
}
