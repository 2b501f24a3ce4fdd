import { easings, runtime } from '../../engine';
import { ObjectPools } from '../../utils/ObjectPools';
import { EaseObj } from './EaseObj';

/** Moments of a shake, in milliseconds, and where the scene is then: for a strong one, and for a weak one. */
const TIMES = [0, 100, 166.67, 266.67, 366.67, 500, 666.67];
const STRONG = [0, -16, 3, -8, 3, -4, 0];
const WEAK = [0, -1, 1, -2, 1, -1, 0];
/** Milliseconds that pass with each update. */
const STEP = 16;

/** Shakes a scene up and down. Whoever draws that updates it once a frame and moves the scene by its offsets. @public */
export class Shock {
  readonly offsetX = 0;
  offsetY = 0;

  private running = false;
  private passed = 0;
  private endTime = 0;
  private moves: EaseObj[] = [];

  /** @public */
  get isShocking(): boolean {
    return this.running;
  }

  /** Begins, unless it shakes already. Type 0 is a strong one, any other is weak. */
  start(_source?: unknown, type = 0): void {
    if (this.running) return;
    const places = type ? WEAK : STRONG;
    this.running = true;
    this.passed = 0;
    this.endTime = runtime.clock.now + TIMES.at(-1)!;
    this.moves = places
      .slice(1)
      .map((place, index) => EaseObj.create(TIMES[index], TIMES[index + 1] - TIMES[index], places[index], place, easings.linear, (y) => (this.offsetY = y)));
  }

  /** Lets it go on; false when it does not shake. */
  update(): boolean {
    if (!this.running) return false;
    if (runtime.clock.now > this.endTime) this.stop();
    this.passed += STEP;
    if (this.running) for (const move of this.moves) move.update(this.passed);
    return true;
  }

  stop(): void {
    for (const move of this.moves) ObjectPools.free(move);
    this.moves = [];
    this.running = false;
    this.offsetY = 0;
  }
}
