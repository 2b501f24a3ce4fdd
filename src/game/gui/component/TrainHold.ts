import type { Button, PointerHit } from '../../../engine';
import type { PageScope } from '../base/PageScope';

/** Milliseconds for which the button is held before it repeats. */
const HOLD = 1000;
/** Milliseconds from one repetition to the next. */
const REPEAT = 100;
/** Milliseconds of a tick. */
const TICK = 18;
/** Size of the button while it repeats. */
const HELD = 0.75;

/** Trains again and again while the button is held, until the finger is lifted, wherever it is by then. */
export class TrainHold {
  private _is_auto = false;
  private _cd_diff = REPEAT;

  constructor(
    private readonly scope: PageScope,
    private readonly button: Button,
    private readonly train: () => void,
  ) {
    scope.on(button, 'press', (hit: PointerHit) => this.onHanderDown(hit));
    scope.every(TICK, () => this.updataTime());
  }

  /** Whether the button repeats by itself. */
  get repeats(): boolean {
    return this._is_auto;
  }

  /** There is nothing more to repeat until the button is pressed anew. */
  stop(): void {
    this._is_auto = false;
  }

  private onHanderDown({ finger }: PointerHit): void {
    this.scope.after(HOLD, this.autoDown);
    finger.follow({ move: () => {}, end: () => this.onHanderUp() });
  }

  private readonly autoDown = (): void => {
    this._is_auto = true;
    this.button.setScale(HELD);
  };

  private onHanderUp(): void {
    this.scope.clear(this.autoDown);
    this.stop();
    if (!this.button.destroyed) this.button.setScale(1);
  }

  private updataTime(): void {
    if (!this._is_auto) return;
    if (this._cd_diff < 0) {
      this.train();
      this._cd_diff = REPEAT;
    }
    this._cd_diff -= TICK;
  }
}
