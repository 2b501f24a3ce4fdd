import { Clock } from '../base/Clock';
import type { Network } from '../core/Network';
import type { RecordOf } from '../hanlder/kind';
import { MSG_SYNC_MSTIME } from '../hanlder/messages';
import { L } from './L';
import { StringU } from './StringU';

/** The part of the connection that carries the time. */
export type TimeConnection = Pick<Network, 'addHanlder' | 'removeHanlder' | 'call_sync_mstime'>;

const DAY = 86400;

/** Numbers of the language texts for units of time. */
const unit = { day: 215, hour: 553, minute: 554, second: 555, shortHour: 557, shortMinute: 558 } as const;
type Unit = keyof typeof unit;

const two = (value: number) => StringU.paddingLeft(value, '0', 2);
/** A number with its unit behind it. */
const part = (value: number | string, name: Unit) => value + L.GetLang(unit[name]);

/** Whole days, hours, minutes and seconds of a duration in seconds. */
function split(duration: number): [days: number, hours: number, minutes: number, seconds: number] {
  const seconds = Math.trunc(duration);
  return [Math.trunc(seconds / DAY), Math.trunc((seconds % DAY) / 3600), Math.trunc((seconds % 3600) / 60), seconds % 60];
}

/** The server's clock, and the ways in which the game writes times. Dates are those of the device's time zone. */
export class Sync {
  static readonly DAY_SECONDS = DAY;
  /** The hour at which a day of the game ends. Events and weeks turn at midnight. */
  static readonly EVENING = 21;
  static readonly SUNDAY = 0;
  static readonly MONDAY = 1;
  static readonly TUESDAY = 2;
  static readonly WEDNESDAY = 3;
  static readonly THURSDAY = 4;
  static readonly FRIDAY = 5;
  static readonly SATURDAY = 6;
  /** Milliseconds until the time is asked for again when no answer came. */
  static readonly PATIENCE = 30000;

  /** Says which day it is. The start object puts the clock of the game here. */
  static clock = new Clock();

  private serverTime = 0;
  private runTime = 0;
  /** When the answer came, by our clock. */
  private mark = 0;
  private needsTime = false;
  private untilRequest = 0;

  constructor(
    private readonly connection: TimeConnection,
    private readonly clock: Clock = Sync.clock,
  ) {}

  init(): void {
    this.connection.addHanlder(MSG_SYNC_MSTIME, this, this.onTime);
  }

  dispose(): void {
    this.connection.removeHanlder(MSG_SYNC_MSTIME, this, this.onTime);
  }

  /** The server's time in seconds; the device's until it is known. */
  get serverTimeBys(): number {
    if (this.serverTime) return this.serverTime + (this.clock.time - this.mark) / 1000;
    this.needsTime = true;
    return this.clock.time / 1000;
  }

  /** How long the server has been running, in milliseconds; 0 until it is known. @public */
  get systemRunTimeByms(): number {
    if (this.runTime) return this.runTime + (this.clock.time - this.mark);
    this.needsTime = true;
    return 0;
  }

  /** Asks for the time if somebody needed it and it is not known. Called in every frame. */
  update(elapsed: number): void {
    if (!this.needsTime) return;
    if (this.untilRequest > elapsed) {
      this.untilRequest -= elapsed;
      return;
    }
    this.connection.call_sync_mstime(0, 0, 0);
    this.needsTime = false;
    this.untilRequest = Sync.PATIENCE;
  }

  private onTime(_kind: number, { time_now, mstime_now }: RecordOf<typeof MSG_SYNC_MSTIME>): void {
    this.serverTime = time_now;
    this.runTime = mstime_now;
    this.mark = this.clock.time;
    this.needsTime = false;
  }

  static getHours(ms: number): number {
    return new Date(ms).getHours();
  }

  static getMinutes(ms: number): number {
    return new Date(ms).getMinutes();
  }

  /** Day of the month. */
  static getDays(ms: number): number {
    return new Date(ms).getDate();
  }

  static getMonth(ms: number): number {
    return new Date(ms).getMonth() + 1;
  }

  static getFullYear(ms: number): number {
    return new Date(ms).getFullYear();
  }

  /** @public */
  static getTimeWeekDay(ms: number): number {
    return new Date(ms).getDay();
  }

  /** Seconds since midnight. @public */
  static getDayTime(ms: number): number {
    const date = new Date(ms);
    return date.getHours() * 3600 + date.getMinutes() * 60 + date.getSeconds();
  }

  /** 2019-8-30 09:05:07 */
  static getTimeStr(ms: number): string {
    const date = new Date(ms);
    return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(two).join(':')}`;
  }

  /** 2019-08-30 @public */
  static getTimeStr1(ms: number): string {
    return `${Sync.getFullYear(ms)}-${two(Sync.getMonth(ms))}-${two(Sync.getDays(ms))}`;
  }

  /** 8月30日 09:05 */
  static getTimeStr2(ms: number): string {
    return L.GetLang(552, Sync.getMonth(ms), Sync.getDays(ms), two(Sync.getHours(ms)), two(Sync.getMinutes(ms)));
  }

  /** 09:05 */
  static getTimeStr3(ms: number): string {
    return `${two(Sync.getHours(ms))}:${two(Sync.getMinutes(ms))}`;
  }

  /** 2019年08月30日 */
  static getTimeStr4(ms: number): string {
    return L.GetLang(532, Sync.getFullYear(ms), two(Sync.getMonth(ms)), two(Sync.getDays(ms)));
  }

  /** 8月30日, of a time in seconds */
  static getTimeStr7(s: number): string {
    return L.GetLang(556, Sync.getMonth(s * 1000), Sync.getDays(s * 1000));
  }

  /** 9:5:7 */
  static getTimeShortStr(ms: number): string {
    return `${Sync.getTimeShortStr12(ms)}:${new Date(ms).getSeconds()}`;
  }

  /** 9:5 */
  static getTimeShortStr12(ms: number): string {
    return `${Sync.getHours(ms)}:${Sync.getMinutes(ms)}`;
  }

  /** 9:5:7:42 @public */
  static getTimeShortStr1(ms: number): string {
    return `${Sync.getTimeShortStr(ms)}:${new Date(ms).getMilliseconds()}`;
  }

  /** 26:03:04, of a duration in seconds */
  static getTimeShortStr2(duration: number): string {
    const [days, hours, minutes, seconds] = split(duration);
    return [days * 24 + hours, minutes, seconds].map(two).join(':');
  }

  /** 62:05, minutes and seconds of a duration */
  static getTimeShortStr3(duration: number): string {
    return [Math.trunc(duration / 60), split(duration)[3]].map(two).join(':');
  }

  /** 26:03, hours and minutes of a duration @public */
  static getTimeShortStr4(duration: number): string {
    return [Math.trunc(duration / 3600), split(duration)[2]].map(two).join(':');
  }

  /** 1天2小时3分钟4秒 */
  static getTimeShortStr5(duration: number): string {
    return allParts(duration, 'hour', 'minute');
  }

  /** 1天: the largest unit only */
  static getTimeShortStr6(duration: number): string {
    const values = split(duration);
    const largest = values.findIndex((value) => value > 0);
    return largest < 0 ? part(0, 'second') : part(values[largest], (['day', 'hour', 'minute', 'second'] as const)[largest]);
  }

  /** 1天02小时: the two largest units of days, hours and minutes that are not 0; less than a minute in seconds @public */
  static getTimeShortStr8(duration: number): string {
    const [days, hours, minutes, seconds] = split(duration);
    const parts = [days && part(days, 'day'), hours && part(two(hours), 'hour'), minutes && part(two(minutes), 'minute')].filter(Boolean);
    return parts.slice(0, 2).join('') || part(two(seconds), 'second');
  }

  /** 1天02时: the largest unit and the one below it */
  static getTimeShortStr9(duration: number): string {
    const [days, hours, minutes, seconds] = split(duration);
    if (days) return part(days, 'day') + part(two(hours), 'shortHour');
    if (hours) return part(two(hours), 'shortHour') + part(two(minutes), 'shortMinute');
    return (minutes ? part(two(minutes), 'shortMinute') : '') + part(two(seconds), 'second');
  }

  /** 1天2时3分4秒 */
  static getTimeShortStr10(duration: number): string {
    return allParts(duration, 'shortHour', 'shortMinute');
  }

  /** 2小时5分, of minutes */
  static getTimeShortStr11(minutes: number): string {
    const [days, hours, left] = split(minutes * 60);
    const all = days * 24 + hours;
    return (all ? part(all, 'hour') : '') + (left ? part(left, 'shortMinute') : '');
  }

  /** What is left of a duration in milliseconds, written with a mask; nothing when it is over. @public */
  static getRemainTime(ms: number, mask?: string): string | null {
    return ms > 0 ? StringU.formatDiff(ms, mask) : null;
  }

  /** Midnight at which the day of a time began, both in seconds. */
  static getDayZeroTime(s: number): number {
    return new Date(s * 1000).setHours(0, 0, 0, 0) / 1000;
  }

  /** A time of today, in seconds. @public */
  static getDaySomeTime(hour: number, minute: number): number {
    return new Date(Sync.clock.time).setHours(hour, minute, 0, 0) / 1000;
  }

  /** A time written as "2100", of today or of the day of another time, in seconds. */
  static getDaySomeTimeString(time: string | number, s = 0): number {
    const [hour, minute] = [0, 2].map((start) => Math.trunc(Number(`${time}`.slice(start, start + 2))) || 0);
    return new Date(s ? s * 1000 : Sync.clock.time).setHours(hour, minute, 0, 0) / 1000;
  }

  /** The next time, after a moment, at which clocks show an hour; both in seconds. That may be more or less than a day away, when summer time begins or ends. */
  static nextTime(hour: number, s: number): number {
    const date = new Date(s * 1000);
    date.setHours(hour, 0, 0, 0);
    if (date.getTime() <= s * 1000) date.setDate(date.getDate() + 1);
    return date.getTime() / 1000;
  }

  /** Whether two times in seconds are of one day. */
  static IsSameday(a: number, b: number): boolean {
    return Sync.getDayZeroTime(a) === Sync.getDayZeroTime(b);
  }

  /** Whether two times are of one day, and of the same side of nine in the evening, when the game's day turns. */
  static IsSamedayNine(a: number, b: number): boolean {
    return Sync.IsSameday(a, b) && Sync.getHours(a * 1000) >= Sync.EVENING === Sync.getHours(b * 1000) >= Sync.EVENING;
  }
}

/** Days, hours and minutes that are not 0, and always the seconds. */
function allParts(duration: number, hour: Unit, minute: Unit): string {
  const [days, hours, minutes, seconds] = split(duration);
  return [days && part(days, 'day'), hours && part(hours, hour), minutes && part(minutes, minute), part(seconds, 'second')].filter(Boolean).join('');
}
