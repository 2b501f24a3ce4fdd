import { Easing } from '@tweenjs/tween.js';

/** How far a motion has come, from 0 to 1, after a share of its time. Some go beyond 1 on their way. */
export type Ease = (share: number) => number;

const curves = {
  sine: Easing.Sinusoidal,
  quad: Easing.Quadratic,
  quart: Easing.Quartic,
  strong: Easing.Quintic,
  back: Easing.Back,
  elastic: Easing.Elastic,
};

export type EaseName = 'linear' | `${keyof typeof curves}${'In' | 'Out' | 'InOut'}`;

/** The curves by name: "sineOut", "backInOut", "linear". */
export const easings = Object.fromEntries([
  ['linear', Easing.Linear.None],
  ...Object.entries(curves).flatMap(([name, { In, Out, InOut }]) => [
    [`${name}In`, In],
    [`${name}Out`, Out],
    [`${name}InOut`, InOut],
  ]),
]) as Record<EaseName, Ease>;
