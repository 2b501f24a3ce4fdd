import type { Clock } from '../base/Clock';

/** Where log lines go and which of them. The start object sets both. */
export const logging: {
  /** 0 prints nothing, 1 errors, 2 warnings too, 3 notes too, 4 everything. */
  level: number;
  /** Gives the time of day of a line. */
  clock?: Clock;
} = { level: 1 };

function print(level: number, tag: string, channel: 'error' | 'warn' | 'log' | 'debug', words: unknown[]): void {
  if (logging.level < level) return;
  const time = logging.clock ? new Date(logging.clock.time) : new Date();
  const parts = [time.getHours(), time.getMinutes(), time.getSeconds()];
  if (channel === 'debug') parts.push(time.getMilliseconds());
  console[channel]([tag, parts.join(':'), ...words].join(' '));
}

export const loge = (...words: unknown[]): void => print(1, '[E]', 'error', words);
export const logw = (...words: unknown[]): void => print(2, '[W]', 'warn', words);
export const logl = (...words: unknown[]): void => print(3, '[L]', 'log', words);
export const logd = (...words: unknown[]): void => print(4, '[D]', 'debug', words);
