import { Drawing, Tween } from '../../../engine';

/** Milliseconds in which it falls and lifts. */
const FALL = 160;
const LIFT = 120;

/** The dark between a page and what lies behind it. It takes the taps beside the page, also while it can't be seen. */
export class Veil extends Drawing {
  /** What share of its darkness there is by now. */
  share = 0;

  constructor(
    /** How much light it takes, from 0 to 1. */
    public dark: number,
  ) {
    super();
    this.alpha = 0;
  }

  cover(width: number, height: number): void {
    this.setSize(width, height);
    this.clear().rect(0, 0, width, height, '#000000');
  }

  fall(): void {
    Tween.to(this, { share: 1 }, FALL);
  }

  lift(end: () => void): void {
    Tween.stop(this);
    Tween.to(this, { share: 0 }, LIFT, { end });
  }

  /**
   * Takes as much light as the veils above have left to take: together they are never darker than the darkest of them.
   * It is told how much comes through those, and tells how much comes through this one as well.
   */
  dim(light: number, falls: boolean): number {
    const left = Math.min(light, falls ? 1 - this.dark * this.share : 1);
    this.alpha = 1 - left / light;
    this.renderable = left < light;
    return left;
  }
}
