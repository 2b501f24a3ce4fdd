import type { Clock } from './Clock';
import { report } from './report';

/** Anything that can be listened to: an event dispatcher, a node on the stage. */
export interface Source {
  on(type: string, listener: (...data: never[]) => void): unknown;
  off(type: string, listener: (...data: never[]) => void): unknown;
}

/**
 * What one owner has started and what must end with it: listeners, timers, registrations, parts with a scope of their own.
 * Pages, tabs, cells and managers have one each, so nobody writes lists of things to undo.
 */
export class Scope {
  private undo = new Set<() => void>();
  /** False once it has ended; what is started after that ends at once. */
  open = true;

  constructor(readonly clock: Clock) {}

  /** Keeps something to do at the end; the returned function does it now instead. */
  add(undo: () => void): () => void {
    const now = () => {
      if (this.undo.delete(now)) undo();
    };
    this.undo.add(now);
    if (!this.open) now();
    return now;
  }

  /** Listens until the scope ends; the returned function stops it earlier. */
  on<Data extends unknown[]>(source: Source, type: string, listener: (...data: Data) => void): () => void {
    const call = listener as unknown as (...data: never[]) => void;
    source.on(type, call);
    return this.add(() => source.off(type, call));
  }

  /** Runs a callback once, after so many milliseconds. */
  after(delay: number, run: () => void): void {
    if (this.open) this.clock.once(this, delay, run);
  }

  /** Runs a callback again and again, every so many milliseconds. */
  every(period: number, run: () => void): void {
    if (this.open) this.clock.loop(this, period, run);
  }

  /** Runs a callback in every frame. */
  frame(run: (elapsed: number) => void): void {
    if (this.open) this.clock.frame(this, run);
  }

  /** Runs a callback at the end of the present frame. */
  later(run: () => void): void {
    if (this.open) this.clock.later(this, run);
  }

  /** Cancels a timer or a frame callback of this scope. */
  clear(run: (elapsed: number) => void): void {
    this.clock.clear(this, run);
  }

  /** A scope for a part of the owner: it ends with this one at the latest. */
  part(): Scope {
    const part = new Scope(this.clock);
    const forget = this.add(() => part.end());
    part.add(forget);
    return part;
  }

  /** Ends everything, the newest first. Calling it again does nothing. */
  end(): void {
    this.open = false;
    this.clock.clear(this);
    for (const undo of [...this.undo].reverse()) {
      try {
        undo();
      } catch (error) {
        // One that fails must not leave the others behind.
        report(error);
      }
    }
  }
}
