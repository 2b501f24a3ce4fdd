import { report } from './report';

/** What one timer is armed with. */
interface Timer {
  owner: object;
  run: () => void;
  /** Play time at which it runs next. */
  due: number;
  /** Milliseconds between two runs; 0 for a timer that runs once. */
  period: number;
  cancelled: boolean;
}

/** A callback of every slice, or of the end of one. */
interface Step {
  owner: object;
  run: (elapsed: number) => void;
  cancelled: boolean;
}

/** Everything that happens later happens on a clock: timers, steps of a frame, tweens, animations, server time. */
export class Clock {
  /** The longest piece of time that passes at once, in milliseconds. Chained timers and tweens stay exact in a long step. */
  static readonly SLICE = 1000 / 60;

  /** Milliseconds of play so far. A hidden tab or a sleeping phone adds nothing to it. */
  now = 0;
  /** Time of day as of this frame, in milliseconds since 1970. It jumps on after a pause. */
  time: number;
  /** How fast play runs: 2 is twice as fast. */
  rate = 1;

  private timers: Timer[] = [];
  private steps: Step[] = [];
  private ends: Step[] = [];

  /** onError hears what a callback threw; the others of its slice run all the same. */
  constructor(
    time = Date.now(),
    private readonly onError: (error: unknown) => void = report,
  ) {
    this.time = time;
  }

  /** Lets milliseconds pass, in slices. A step that lasted a minute is the caller's to cap. */
  advance(elapsed: number, time = this.time + elapsed): void {
    const first = this.time;
    const slices = Math.max(1, Math.ceil(elapsed / Clock.SLICE - 0.1));
    for (let slice = 1; slice <= slices; slice++) {
      this.time = first + ((time - first) * slice) / slices;
      this.pass((elapsed * this.rate) / slices);
    }
  }

  /** Runs a callback once, after so many milliseconds. Arming the same callback of the same owner again replaces the timer. */
  once(owner: object, delay: number, run: () => void): void {
    this.arm(owner, delay, 0, run);
  }

  /** Runs a callback again and again. Arming the same callback of the same owner again replaces the timer. */
  loop(owner: object, period: number, run: () => void): void {
    if (!(period > 0)) throw new RangeError(`A loop needs a period above 0, not ${period}.`);
    this.arm(owner, period, period, run);
  }

  /** Runs a callback in every frame, with the milliseconds that passed. */
  frame(owner: object, run: (elapsed: number) => void): void {
    this.clear(owner, run);
    this.steps.push({ owner, run, cancelled: false });
  }

  /** Runs a callback at the end of the present frame, after timers and steps; once, however often it was asked for. */
  later(owner: object, run: () => void): void {
    if (!this.ends.some((end) => end.owner === owner && end.run === run && !end.cancelled)) this.ends.push({ owner, run, cancelled: false });
  }

  /** Cancels one callback of an owner, or all of them. */
  clear(owner: object, run?: (elapsed: number) => void): void {
    for (const list of [this.timers, this.steps, this.ends]) {
      for (const entry of list) if (entry.owner === owner && (!run || entry.run === run)) entry.cancelled = true;
    }
  }

  /** How many callbacks wait, of one owner or of all: what a closed page must have left at 0. */
  waiting(owner?: object): number {
    return [...this.timers, ...this.steps, ...this.ends].filter((entry) => !entry.cancelled && (!owner || entry.owner === owner)).length;
  }

  private arm(owner: object, delay: number, period: number, run: () => void): void {
    for (const timer of this.timers) if (timer.owner === owner && timer.run === run) timer.cancelled = true;
    this.timers.push({ owner, run, due: this.now + delay, period, cancelled: false });
  }

  private pass(elapsed: number): void {
    this.now += elapsed;
    this.runTimers();
    for (const step of [...this.steps]) if (!step.cancelled) this.call(step.run, elapsed);
    this.steps = this.steps.filter((step) => !step.cancelled);
    const ends = this.ends;
    this.ends = [];
    for (const end of ends) if (!end.cancelled) this.call(end.run, elapsed);
  }

  /** In the order of their times; a timer that one of them arms waits for the next slice, whatever its delay. */
  private runTimers(): void {
    const due = this.timers.filter((timer) => timer.due <= this.now && !timer.cancelled).sort((a, b) => a.due - b.due);
    for (const timer of due) {
      do {
        if (timer.cancelled) break;
        if (!timer.period) timer.cancelled = true;
        timer.due += timer.period;
        this.call(timer.run, 0);
      } while (timer.period && timer.due <= this.now);
    }
    this.timers = this.timers.filter((timer) => !timer.cancelled);
  }

  private call(run: (elapsed: number) => void, elapsed: number): void {
    try {
      run(elapsed);
    } catch (error) {
      this.onError(error);
    }
  }
}
