const m = 2 ** 32;
const a = 1664525;
const c = 1013904223;

/** Numbers that look random and come in the same order in every run. */
export class Random {
  /** The number that was drawn last. */
  seed = 0;

  private static readonly shared = new Random();

  static scand(x: number): void {
    Random.shared.scand(x);
  }

  static rand(): number {
    return Random.shared.rand();
  }

  static randFloat(): number {
    return Random.shared.randFloat();
  }

  static randInt(p: number, q: number): number {
    return Random.shared.randInt(p, q);
  }

  /** Starts the order at another place. */
  scand(x: number): void {
    this.seed = Math.trunc(x);
  }

  rand(): number {
    // Stays below 2^53, so nothing is rounded.
    this.seed = (this.seed * a + c) % m;
    return this.seed;
  }

  /** A number from 0 to below 1. */
  randFloat(): number {
    return this.rand() / (m + 1);
  }

  /** A whole number between the two, both included. */
  randInt(p: number, q: number): number {
    const from = Math.trunc(p);
    const to = Math.trunc(q);
    return Math.min(from, to) + Math.trunc((Math.abs(from - to) + 1) * this.randFloat());
  }
}
