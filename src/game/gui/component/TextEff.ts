import type { Scope } from '../../../base/Scope';
import { StringU } from '../../../utils/StringU';
import { EnumToString } from '../../data/EnumToString';

/** Milliseconds from one step to the next. */
const STEP = 20;

/** Lets the number in a label count from one value to another. Large ones are shortened; a format like "+{0}" may stand around them. */
export class TextEff {
  /** Counts up or down, whichever leads there. */
  static roll(label: { text: string }, owner: Scope, from: number, to: number, duration: number, format = ''): void {
    (from < to ? TextEff.runNum_1 : TextEff.runNum_2)(label, owner, from, to, duration, format);
  }

  /** Counts up. The owner is the scope of the page: with it the counting ends. */
  static runNum_1(label: { text: string }, owner: Scope, from: number, to: number, duration: number, format = ''): void {
    run(label, owner, from, to, duration, format, (value) => value >= to);
  }

  /** Counts down. */
  static runNum_2(label: { text: string }, owner: Scope, from: number, to: number, duration: number, format = ''): void {
    run(label, owner, from, to, duration, format, (value) => value <= to);
  }
}

/** Ends the counting that a label is in. */
const counting = new WeakMap<{ text: string }, () => void>();

function run(label: { text: string }, owner: Scope, from: number, to: number, duration: number, format: string, isThere: (value: number) => boolean): void {
  const size = (to - from) / Math.max(1, Math.ceil(duration / STEP));
  let value = from;
  const stop = (): void => owner.clear(step);
  const step = (): void => {
    value += size;
    if (isThere(Math.round(value))) {
      value = to;
      stop();
    }
    const shown = EnumToString.sampleNum(Math.round(value));
    label.text = format ? StringU.substitute(format, shown) : shown;
  };
  counting.get(label)?.();
  counting.set(label, stop);
  owner.every(STEP, step);
  if (!duration) step();
}
