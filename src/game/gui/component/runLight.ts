import type { PageScope } from '../base/PageScope';

/** Milliseconds of the first step, by how much the last one is longer, and of a blink. */
const STEP = 60;
const SLOWER = 280;
const BLINK = 100;

export interface LightRun {
  steps: number;
  /** Lights the place of a step. */
  light: (step: number) => void;
  /** The last place, where it blinks. */
  blink: (on: boolean) => void;
  end: () => void;
}

/** Lets a light run from place to place, slower and slower, and blink where it stops. */
export function runLight(scope: PageScope, { steps, light, blink, end }: LightRun): void {
  let at = 0;
  for (let step = 0; step < steps; step++) {
    at += STEP + (SLOWER * step) / steps;
    scope.after(at, () => light(step));
  }
  for (let time = 1; time <= 5; time++) scope.after(at + BLINK * time, () => blink(time % 2 === 0));
  scope.after(at + 6 * BLINK, end);
}
