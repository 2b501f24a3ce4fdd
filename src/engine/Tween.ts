import { Tween as Motion } from '@tweenjs/tween.js';
import type { Clock } from '../base/Clock';
import type { Scope } from '../base/Scope';
import { easings, type Ease, type EaseName } from './easings';
import { runtime } from './runtime';

export interface TweenOptions {
  /** Linear when absent. */
  ease?: EaseName | Ease;
  /** Milliseconds before it sets out; it starts from the values of that moment. */
  delay?: number;
  /** Runs after each step. */
  step?: () => void;
  /** Runs when it has arrived; never when it was stopped. */
  end?: () => void;
  /** Whoever stops its target lets it arrive: a control that pops is never left at another size. */
  settles?: boolean;
  /** Stops it when this ends. */
  scope?: Scope;
}

type Goal<Target> = { [Key in keyof Target]?: number };
type Values = Record<string, number>;

/** Moves numbers of an object to other values over a time. It stops by itself when its target is destroyed. */
export class Tween {
  /** The tweens that are under way, by target. */
  private static readonly running = new WeakMap<object, Set<Tween>>();

  /** Moves properties from what they are to other values. */
  static to<Target extends object>(target: Target, goal: Goal<Target>, duration: number, options: TweenOptions = {}): Tween {
    return new Tween(target, goal as Values, duration, options);
  }

  /** Sets properties at once, and moves them back to what they were. */
  static from<Target extends object>(target: Target, start: Goal<Target>, duration: number, options: TweenOptions = {}): Tween {
    const goal = Object.fromEntries(Object.keys(start).map((key) => [key, (target as Values)[key]]));
    Object.assign(target, start);
    return new Tween(target, goal, duration, options);
  }

  /** Stops all tweens of a target where they are, but for those that settle. */
  static stop(target: object): void {
    for (const tween of [...(Tween.running.get(target) ?? [])]) {
      if (tween.options.settles) tween.arrive();
      else tween.stop();
    }
  }

  /** Lets all tweens of a target arrive at once. */
  static finish(target: object): void {
    for (const tween of [...(Tween.running.get(target) ?? [])]) tween.arrive();
  }

  /** Whether anything moves a target, or waits to do so. */
  static isMoving(target: object): boolean {
    return Tween.running.has(target);
  }

  private readonly clock: Clock = runtime.clock;
  private readonly motion: Motion<Values>;
  private readonly curve: Ease;
  /** Time at which it sets out. */
  private readonly begin: number;
  private readonly leaveScope?: () => void;

  private constructor(
    private readonly target: object,
    private readonly goal: Values,
    duration: number,
    private readonly options: TweenOptions,
  ) {
    const { ease = 'linear', delay = 0, scope } = options;
    this.curve = typeof ease === 'function' ? ease : easings[ease];
    if (!this.curve) throw new RangeError(`There is no easing "${ease}".`);
    for (const key of Object.keys(goal)) {
      if (typeof (target as Values)[key] !== 'number' || !Number.isFinite(goal[key])) {
        throw new TypeError(`A tween moves numbers: "${key}" can't go from ${(target as Values)[key]} to ${goal[key]}.`);
      }
    }
    this.motion = new Motion(target as Values).to(goal, duration).easing(this.curve);
    this.begin = this.clock.now + delay;
    if (!delay) this.motion.start(this.begin);
    const others = Tween.running.get(target);
    if (others) others.add(this);
    else Tween.running.set(target, new Set([this]));
    this.clock.frame(this, this.step);
    this.leaveScope = scope?.add(() => this.stop());
  }

  /** Stops it where it is. */
  stop(): void {
    const all = Tween.running.get(this.target);
    if (!all?.delete(this)) return;
    if (!all.size) Tween.running.delete(this.target);
    this.clock.clear(this);
    this.leaveScope?.();
  }

  private arrive(): void {
    Object.assign(this.target, this.goal);
    this.stop();
    this.options.step?.();
    this.options.end?.();
  }

  private readonly step = () => {
    if ((this.target as { destroyed?: boolean }).destroyed) return this.stop();
    const { now } = this.clock;
    if (now < this.begin) return;
    const goesOn = this.motion.start(this.begin).update(now);
    if (!goesOn) {
      // Its last sum may miss the goal by a hair. Some curves come back on purpose.
      if (this.curve(1) === 1) Object.assign(this.target, this.goal);
      this.stop();
    }
    try {
      this.options.step?.();
    } finally {
      if (!goesOn) this.options.end?.();
    }
  };
}
