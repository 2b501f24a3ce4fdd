import { ByteArray } from '../src/core/obj/ByteArray';
import { MSG_PING_PONG, MSG_SYNC_MSTIME, SMSG_UD_OBJECT } from '../src/hanlder/messages';

/** So many answers are kept. */
const KEPT = 20;
/** What a new line brings anew. */
const FRESH: number[] = [MSG_PING_PONG, MSG_SYNC_MSTIME, SMSG_UD_OBJECT];

/** What a page was told last. A line that breaks may swallow some of it: when the page is back it says how much it has heard, and is told the rest. */
export class Echo {
  /** How many packets the page has heard when all have arrived. */
  private count = 0;
  /** Answers with their number among the packets; with Infinity those that were lost, until they are told again. */
  private told: { number: number; packet: Uint8Array }[] = [];

  /** A packet goes to the page. */
  note(packet: Uint8Array, isAnswer: boolean): void {
    this.count++;
    if (!isAnswer || FRESH.includes(new ByteArray(packet).readUint16())) return;
    this.told.push({ number: this.count, packet });
    if (this.told.length > KEPT) this.told.shift();
  }

  /** The page had heard so many packets before the present line, of which another echo knows what it has carried. */
  goOn(heard: number, { count }: Echo): void {
    this.told = this.told.filter(({ number }) => number > heard).map(({ packet }) => ({ number: Infinity, packet }));
    this.count = heard + count;
  }

  /** What was lost, to be told again. */
  takeLost(): Uint8Array[] {
    const lost = this.told.filter(({ number }) => number === Infinity);
    this.told = this.told.filter((answer) => !lost.includes(answer));
    return lost.map(({ packet }) => packet);
  }
}
