import { RefSound } from '../../data/RefSound';
import type { PageScope } from '../base/PageScope';

/** Milliseconds of the first step. */
const STEP = 60;
/** By how much the last one is longer. */
const SLOWER = 280;
/** Milliseconds of a blink. */
const BLINK = 100;
const [TICK, THERE] = ['sounds/tick.wav', 'sounds/target.wav'];

export interface LightRun {
  steps: number;
  /** Milliseconds before a step; without it the light grows slower and slower. */
  pace?: (step: number) => number;
  /** Lights the place of a step. */
  light: (step: number) => void;
  /** The last place, where it blinks. */
  blink: (on: boolean) => void;
  /** How often it goes off or on there. */
  blinks?: number;
  end: () => void;
}

/** Lets a light run from place to place with a tick for each, and blink where it stops. */
export function runLight(scope: PageScope, { steps, pace = (step) => STEP + (SLOWER * step) / steps, light, blink, blinks = 5, end }: LightRun): void {
  for (const sound of [TICK, THERE]) scope.holdSound(sound);
  let at = 0;
  for (let step = 0; step < steps; step++) {
    at += pace(step);
    scope.after(at, () => {
      light(step);
      RefSound.Get(step < steps - 1 ? TICK : THERE)?.playSound();
    });
  }
  for (let time = 1; time <= blinks; time++) scope.after(at + BLINK * time, () => blink(time % 2 === 0));
  scope.after(at + (blinks + 1) * BLINK, end);
}
