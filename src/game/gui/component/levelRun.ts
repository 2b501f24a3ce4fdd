import { Tween, type EaseName, type ProgressBar } from '../../../engine';
import { levelFills } from '../../data/film/filmPages';
import type { PageScope } from '../base/PageScope';
import { PRGUpEffect } from './PRGUpEffect';

/** Pixels that a spark trails behind itself. */
const TAIL = 100;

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
  const fills = levelFills(Math.min(from, to), to, exp, needOf);
  const run = (index: number): void => {
    const fill = fills[index];
    if (!fill) return end?.();
    const { level, need } = fill;
    const part = Math.min(1, fill.part);
    if (bar.value === 1) bar.value = 0;
    tell?.(level, need);
    Tween.stop(bar);
    const step = (): void => moved?.(level === to && bar.value === part ? exp : Math.floor(bar.value * need), need);
    scope.tween(bar, { value: part }, duration, { ease, step, end: () => run(index + 1) });
  };
  run(0);
}

/** Lets a spark ride at the end of what fills a bar, as long as that is neither empty nor full. */
export function addSpark(scope: PageScope, bar: ProgressBar): void {
  const spark = bar.addChild(new PRGUpEffect());
  const place = (): void => {
    spark.visible = bar.value > 0 && bar.value < 1;
    // Its tail must not reach out of a bar that has hardly begun.
    spark.scaleX = Math.min(1, Math.max(0.3, bar.headX / TAIL));
    // Its light lies 24 pixels below its upper edge.
    spark.moveTo(Math.max(bar.headX, bar.height) - bar.height / 2, bar.height / 2 - 24);
  };
  spark.Play();
  place();
  scope.on(bar, 'change', place);
  scope.add(() => spark.clear());
}
