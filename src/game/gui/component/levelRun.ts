import { Tween, type EaseName, type ProgressBar } from '../../../engine';
import type { PageScope } from '../base/PageScope';
import { PRGUpEffect } from './PRGUpEffect';

export interface LevelRunOptions {
  /** The level before, the one now, and what counts towards the next. */
  from: number;
  to: number;
  exp: number;
  /** What a level needs. */
  needOf: (level: number) => number;
  /** Milliseconds for each level. */
  duration?: number;
  ease?: EaseName;
  /** Runs when the bar begins with a level. */
  level?: (level: number, need: number) => void;
  /** Runs in every frame, with how much of what is needed there is by now. */
  moved?: (exp: number, need: number) => void;
  end?: () => void;
}

/** Lets a bar run through levels: it fills once for each that was gained, and stops at what is left over. It starts from where it stands. */
export function runLevels(scope: PageScope, bar: ProgressBar, options: LevelRunOptions): void {
  const { from, to, exp, needOf, duration = 300, ease, level: tell, moved, end } = options;
  const run = (level: number): void => {
    if (bar.value === 1) bar.value = 0;
    const need = needOf(level);
    const isLast = level >= to;
    const goal = isLast && need > 0 ? Math.min(1, exp / need) : 1;
    const step = (): void => moved?.(isLast && bar.value === goal ? exp : Math.floor(bar.value * need), need);
    tell?.(level, need);
    Tween.stop(bar);
    scope.tween(bar, { value: goal }, duration, { ease, step, end: () => (isLast ? end?.() : run(level + 1)) });
  };
  run(Math.min(from, to));
}

/** Lets a spark ride at the end of what fills a bar, as long as that is neither empty nor full. */
export function addSpark(scope: PageScope, bar: ProgressBar): void {
  const spark = bar.addChild(new PRGUpEffect());
  const place = (): void => {
    spark.visible = bar.value > 0 && bar.value < 1;
    // Its light lies 24 pixels below its upper edge.
    spark.moveTo(Math.max(bar.headX, bar.height) - bar.height / 2, bar.height / 2 - 24);
  };
  spark.Play();
  place();
  scope.on(bar, 'change', place);
  scope.add(() => spark.clear());
}
