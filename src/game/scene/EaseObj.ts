import type { Ease } from '../../engine/easings';
import { ObjectPools, type IPoolsObject } from '../../utils/ObjectPools';

/** One stretch of a motion: it hands values to a setter while its time lasts. Chains of them make longer motions. */
export class EaseObj implements IPoolsObject {
  readonly poolName = 'EaseObj';

  private begin = 0;
  private duration = 0;
  private from = 0;
  private to = 0;
  private ease: Ease = (share) => share;
  private set: ((value: number) => void) | undefined;

  static create(begin: number, duration: number, from: number, to: number, ease: Ease, set: (value: number) => void): EaseObj {
    return ObjectPools.malloc(EaseObj, null, begin, duration, from, to, ease, set);
  }

  outPool(begin: number, duration: number, from: number, to: number, ease: Ease, set: (value: number) => void): void {
    Object.assign(this, { begin, duration, from, to, ease, set });
  }

  intoPool(): void {
    this.set = undefined;
  }

  /** Brings the value to a moment of the motion. */
  update(time: number): void {
    const passed = time - this.begin;
    if (passed >= 0 && passed <= this.duration) this.set?.(this.from + (this.to - this.from) * this.ease(passed / this.duration));
  }
}
