import { ByteArray } from '../src/core/obj/ByteArray';
import { MSG_PING_PONG, MSG_SYNC_MSTIME, SMSG_UD_OBJECT } from '../src/hanlder/messages';

/** Bytes of answers that are kept, for each who plays. */
const KEPT = 1 << 15;
/** What a new line brings anew. */
const FRESH: number[] = [MSG_PING_PONG, MSG_SYNC_MSTIME, SMSG_UD_OBJECT];

/** What a page was told last. A line that breaks may swallow some of it: when the page is back it says how much it has heard, and is told the rest. */
export class Echo {
  /** How many packets the page has heard when all have arrived. */
  private count = 0;
  /** Answers with their number among the packets; with Infinity those that were lost, until they are told again. */
  private told: { number: number; packet: Uint8Array }[] = [];
  /** The bytes of these. */
  private size = 0;

  /** A packet goes to the page. */
  note(packet: Uint8Array, isAnswer: boolean): void {
    this.count++;
    if (!isAnswer || FRESH.includes(new ByteArray(packet).readUint16())) return;
    this.told.push({ number: this.count, packet });
    this.size += packet.length;
    while (this.size > KEPT && this.told.length > 1) this.size -= this.told.shift()!.packet.length;
  }

  /** The page is back: it had heard so many packets on the lines before, of which another echo knows the last answers. */
  goOn(heard: number, before?: Echo): void {
    this.count += heard;
    const lost = before?.told.filter(({ number }) => number > heard) ?? [];
    this.keep(lost.map(({ packet }) => ({ number: Infinity, packet })));
  }

  /** What was lost, to be told again. */
  takeLost(): Uint8Array[] {
    const lost = this.told.filter(({ number }) => number === Infinity);
    this.keep(this.told.filter(({ number }) => number < Infinity));
    return lost.map(({ packet }) => packet);
  }

  private keep(told: Echo['told']): void {
    this.told = told;
    this.size = told.reduce((sum, { packet }) => sum + packet.length, 0);
  }
}
