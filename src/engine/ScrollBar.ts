import type { Area } from './clip';
import { tell } from './ControlEvents';
import { Picture } from './Picture';
import { runtime } from './runtime';
import { Tween } from './Tween';

/** When a bar that has a picture shows: never, while something moves, or also at rest. */
export type BarMode = 'none' | 'auto' | 'always';

/** How far a list or a panel has scrolled, in pixels; to set its value is to scroll. Tells "change" with every move. */
export class ScrollBar extends Picture {
  /** Milliseconds for which it stays after a move. */
  private static readonly STAY = 600;

  readonly min = 0;
  /** Whether it scrolls up and down. */
  vertical = true;
  mode: BarMode = 'none';
  /** @internal Hears that somebody set the value. */
  taken: (() => void) | null = null;
  private end = 0;
  private at = 0;
  private fading: Tween | null = null;

  constructor() {
    super();
    this.noInput = true;
  }

  /** The last value: so many pixels of the content don't fit. */
  get max(): number {
    return this.end;
  }

  set max(value: number) {
    const end = Math.max(0, value);
    if (end === this.end) return;
    const beyond = this.at > this.end;
    this.end = end;
    if (this.at > end && !beyond) this.value = end;
  }

  /** While elastic content is pulled it lies beyond the ends. */
  get value(): number {
    return this.at;
  }

  set value(value: number) {
    this.taken?.();
    this.pull(Math.min(Math.max(value, 0), this.end));
  }

  /** @internal Goes beyond the ends as well. */
  pull(value: number): void {
    if (value === this.at) return;
    this.at = value;
    if (this.mode === 'auto' && this.skin) this.appear();
    tell(this, 'change');
  }

  /** @internal Puts it at the edge of what it belongs to. */
  place({ x, y, width, height }: Area): void {
    const room = this.vertical ? height : width;
    const length = Math.max(30, (room * room) / (room + this.end));
    const start = (room - length) * Math.min(Math.max(this.at / (this.end || 1), 0), 1);
    if (this.vertical) {
      this.height = length;
      this.moveTo(x + width - this.width, y + start);
    } else {
      this.width = length;
      this.moveTo(x + start, y + height - this.height);
    }
    this.visible = this.end > 0;
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private appear(): void {
    this.fading?.stop();
    this.alpha = 1;
    runtime.clock.once(this, ScrollBar.STAY, this.fade);
  }

  private readonly fade = () => {
    this.fading = Tween.to(this, { alpha: 0 }, 300);
  };
}
