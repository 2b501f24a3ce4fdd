import { Input, type Finger, type Follower, type PointerHit } from './Input';
import { runtime } from './runtime';
import type { ScrollBar } from './ScrollBar';
import { Tween } from './Tween';

/** What a finger scrolls. */
export interface Scrolled {
  readonly scrollBar: ScrollBar;
  /** Pixels that its content can be pulled beyond its ends; 0 for none. */
  readonly elastic: number;
  /** Where a finger is, in pixels from the start of what shows. */
  placeOf(stageX: number, stageY: number): number;
}

/** Scrolls with a finger: pulls, glides on when it is let go, and springs back from beyond the ends. */
export class ScrollMotion implements Follower {
  /** Milliseconds in which a glide loses two thirds of its speed. */
  private static readonly GLIDE = 325;
  /** The same beyond an end. */
  private static readonly BRAKE = 40;
  /** Pixels in a millisecond below which it stands. */
  private static readonly STILL = 0.03;
  /** How much of a pull decides over the speed, in milliseconds. */
  private static readonly MEMORY = 100;

  private finger: Finger | null = null;
  private pulling = false;
  /** Where the finger and the content were when the pull began. */
  private from = { place: 0, value: 0 };
  private trail: { time: number; place: number }[] = [];
  private speed = 0;

  constructor(private readonly scrolled: Scrolled) {}

  /** A finger goes down: what moves stands still, and that touch is no click. */
  press(hit: PointerHit): void {
    const { scrollBar } = this.scrolled;
    if (Math.abs(this.speed) > 0.1) hit.finger.spent = true;
    this.halt();
    Tween.stop(scrollBar);
    // Content that has become too short to scroll may still be on its way back.
    if (this.finger || !(scrollBar.max > 0 || scrollBar.value)) return;
    this.finger = hit.finger;
    this.trail = [];
    this.note(hit);
    hit.finger.follow(this);
  }

  move(hit: PointerHit): void {
    const { finger } = this;
    if (hit.finger !== finger) return;
    const place = this.note(hit);
    if (!this.pulling) {
      const [across, down] = [Math.abs(hit.stageX - finger.startX), Math.abs(hit.stageY - finger.startY)];
      const [along, aside] = this.scrolled.scrollBar.vertical ? [down, across] : [across, down];
      // Whoever scrolls the way the finger goes takes it; the innermost is asked first.
      if (along <= Input.SLACK || along < aside || !finger.claim(this, hit)) return;
      this.pulling = true;
      this.from = { place, value: this.loosen(this.scrolled.scrollBar.value) };
    }
    this.scrolled.scrollBar.pull(this.stretch(this.from.value + this.from.place - place));
  }

  end(hit: PointerHit, cancelled: boolean): void {
    if (hit.finger !== this.finger) return;
    this.finger = null;
    const thrown = this.pulling && !cancelled;
    this.pulling = false;
    this.speed = thrown ? this.speedOf(hit) : 0;
    runtime.clock.frame(this, this.glide);
  }

  /** Stands still at once; a finger on it goes on pulling. */
  halt(): void {
    this.speed = 0;
    runtime.clock.clear(this);
    Tween.stop(this);
  }

  /** Lets go for good, because what it scrolls is gone. */
  drop(): void {
    this.halt();
    this.finger = null;
  }

  /** @internal Where the content is, beyond the ends too; it springs back by it. */
  get place(): number {
    return this.scrolled.scrollBar.value;
  }

  set place(value: number) {
    this.scrolled.scrollBar.pull(value);
  }

  /** Remembers where the finger is, and returns it. */
  private note({ stageX, stageY, finger }: PointerHit): number {
    const place = this.scrolled.placeOf(stageX, stageY);
    this.trail.push({ time: finger.time, place });
    return place;
  }

  /** How fast the finger was in the end. Where frames are few it may have told of nothing but its press until then. */
  private speedOf({ stageX, stageY, finger: { time: now } }: PointerHit): number {
    const from = this.trail.findLast(({ time }) => now - time >= ScrollMotion.MEMORY) ?? this.trail[0];
    return from.time < now ? (from.place - this.scrolled.placeOf(stageX, stageY)) / (now - from.time) : 0;
  }

  private readonly glide = (elapsed: number) => {
    const { max } = this.scrolled.scrollBar;
    const { elastic } = this.scrolled;
    const beyond = this.place < 0 || this.place > max;
    this.speed *= Math.exp(-elapsed / (beyond ? ScrollMotion.BRAKE : ScrollMotion.GLIDE));
    this.place = Math.min(Math.max(this.place + this.speed * elapsed, -elastic), max + elastic);
    if (Math.abs(this.speed) > ScrollMotion.STILL) return;
    this.halt();
    if (beyond) this.springBack();
    // Text between two pixels is blurred.
    else this.place = Math.min(Math.round(this.place), max);
  };

  /** The end may move meanwhile, when a list gets other records; so it looks again when it is there. */
  private readonly springBack = () => {
    const rest = Math.min(Math.max(this.place, 0), this.scrolled.scrollBar.max);
    if (rest !== this.place) Tween.to<ScrollMotion>(this, { place: rest }, 300, { ease: 'quadOut', end: this.springBack });
  };

  /** Content follows a finger beyond an end ever less. */
  private stretch(value: number): number {
    return this.bend(value, (over, elastic) => (over * elastic) / (over + elastic));
  }

  /** How far a finger has to pull for this. */
  private loosen(value: number): number {
    return this.bend(value, (over, elastic) => (over * elastic) / Math.max(elastic - over, 1));
  }

  private bend(value: number, curve: (over: number, elastic: number) => number): number {
    const { max } = this.scrolled.scrollBar;
    const inside = Math.min(Math.max(value, 0), max);
    const over = Math.abs(value - inside);
    return over && this.scrolled.elastic ? inside + Math.sign(value - inside) * curve(over, this.scrolled.elastic) : inside;
  }
}
