import { uptime } from 'node:os';

/** Clocks are set right by less; more is a jump, in milliseconds. */
const JUMP = 10_000;
/** Milliseconds for which a jump has to last. */
const PATIENCE = 300_000;
const MINUTE = 60_000;

/** What a machine knows of the time, in milliseconds: the time of day, and how long it has been on, asleep or not. */
interface Machine {
  day(): number;
  on(): number;
}
const thisMachine: Machine = { day: () => Date.now(), on: () => 1000 * uptime() };

/**
 * The time of day for a world, in milliseconds. Clocks of machines are wrong at times, for a moment: a jump counts only once it has lasted, and
 * never one to a time before the world was opened. A machine that wakes up has not jumped.
 */
export class TimeOfDay {
  /** When the machine was turned on, by the clock of the world. */
  private begin: number;
  /** A jump that may not last: when it would have been turned on, and since when it says so. */
  private doubt: { begin: number; since: number } | undefined;

  constructor(
    now: number,
    private readonly opened: number,
    private readonly log: (line: string) => void,
    private readonly machine = thisMachine,
  ) {
    this.begin = now - machine.on();
  }

  get now(): number {
    const on = this.machine.on();
    const day = this.machine.day();
    const begin = day - on;
    if (Math.abs(begin - this.begin) <= JUMP) {
      if (this.doubt) this.log('The clock of this machine is right again.');
      this.doubt = undefined;
      this.begin = begin;
      return day;
    }
    if (!this.doubt || Math.abs(begin - this.doubt.begin) > JUMP) {
      this.doubt = { begin, since: on };
      const minutes = (begin - this.begin) / MINUTE;
      const jump = Math.abs(minutes) < 60 ? `${minutes.toFixed(1)} minutes` : `${(minutes / 60).toFixed(1)} hours`;
      this.log(`The clock of this machine has jumped by ${jump}. The game follows it if it stays so for ${PATIENCE / MINUTE} minutes.`);
    } else if (on - this.doubt.since >= PATIENCE && day >= this.opened) {
      this.log('The game follows the clock of this machine.');
      this.doubt = undefined;
      this.begin = begin;
    }
    return on + this.begin;
  }
}
