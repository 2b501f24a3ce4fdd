/*
 * Checks how the server's time is requested and carried on, how times and durations are written,
 * and how days are told apart. Clocks are set by hand, so no test waits for real time. Expected
 * moments are built in the device's time zone, as Sync reads them, so the results hold in other
 * zones too.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { words } from '../../content/texts/words';
import { Clock } from '../base/Clock';
import { L } from './L';
import { Sync } from './Sync';

const time = new Date(2019, 7, 30, 9, 5, 7, 42).getTime();
/**
 * One day, 2 hours, 3 minutes and 4 seconds, or 93784 seconds: each unit has a different number,
 * so a mix-up shows.
 */
const duration = ((24 + 2) * 60 + 3) * 60 + 4;
// The units and several whole formats come from the language texts, which must be loaded before
// anything is written.
beforeAll(() =>
  L.loadLangs(
    Object.entries(words)
      .map((entry) => entry.join(':'))
      .join('\r\n'),
  ),
);

it('asks for the time when it is needed, until there is an answer', () => {
  const clock = new Clock(time);
  let requests = 0;
  const connection = { addHanlder: vi.fn(), removeHanlder: vi.fn(), call_sync_mstime: () => void requests++ };
  const sync = new Sync(connection, clock);
  sync.init();
  const frames = (count: number, read = true) => {
    for (let frame = 0; frame < count; frame++) {
      clock.advance(1000);
      if (read) expect(sync.serverTimeBys).toBe(clock.time / 1000);
      sync.update(1000);
    }
  };
  frames(5, false);
  expect(requests).toBe(0);
  // The first read leads to a request at once and sets the wait to 30 seconds. The second request
  // goes out in frame 31, and a third would need frame 61.
  frames(60);
  expect(requests).toBe(2);
  const [kind, , answer] = connection.addHanlder.mock.calls[0];
  // The handler is called with its owner as this, the way it was registered. From here on 1.5
  // seconds pass, giving 1000 + 1.5 seconds and 500 + 1500 milliseconds.
  answer.call(sync, kind, { mstime_now: 500, time_now: 1000, open_time: 0 });
  clock.advance(1500);
  expect([sync.serverTimeBys, sync.systemRunTimeByms]).toEqual([1001.5, 2000]);
  sync.update(60000);
  expect(requests).toBe(2);
});

it.each<[keyof typeof Sync, number[], string[]]>([
  ['getTimeStr', [time], ['2019-8-30 09:05:07']],
  ['getTimeStr1', [time], ['2019-08-30']],
  ['getTimeStr2', [time], ['8月30日 09:05']],
  ['getTimeStr4', [time], ['2019年08月30日']],
  ['getTimeStr7', [time / 1000], ['8月30日']],
  ['getTimeShortStr1', [time], ['9:5:7:42']],
  ['getTimeShortStr2', [duration, 0, 360000], ['26:03:04', '00:00:00', '100:00:00']],
  ['getTimeShortStr3', [3725], ['62:05']],
  ['getTimeShortStr4', [duration], ['26:03']],
  ['getTimeShortStr5', [duration, 3600], ['1天2小时3分钟4秒', '1小时0秒']],
  ['getTimeShortStr6', [duration, 180, 0], ['1天', '3分钟', '0秒']],
  ['getTimeShortStr8', [duration, 86580, 86400, 7380, 7200, 180, 59, 0], ['1天02小时', '1天03分钟', '1天', '02小时03分钟', '02小时', '03分钟', '59秒', '00秒']],
  ['getTimeShortStr9', [duration, 86580, 7380, 7200, 180, 59, 0], ['1天02时', '1天00时', '02时03分', '02时00分', '03分00秒', '59秒', '00秒']],
  ['getTimeShortStr10', [duration], ['1天2时3分4秒']],
  ['getTimeShortStr11', [125, 120, 0, 1500], ['2小时5分', '2小时', '', '25小时']],
  ['getRemainTime', [3930_000, 330_000], ['01:05分', '05:30秒']],
])('%s', (name, inputs, outputs) => {
  // The input is passed alone, since map would also hand over an index, which getRemainTime would
  // take for its mask.
  expect(inputs.map((input) => (Sync[name] as (input: number) => string)(input))).toEqual(outputs);
});

it('finds times of a day', () => {
  Sync.clock = new Clock(time);
  const at = (...parts: [number, number, number, number?]) => new Date(2019, ...parts).getTime() / 1000;
  expect(Sync.getDaySomeTime(21, 0)).toBe(at(7, 30, 21));
  // 930 is cut into 93 and 0, and hour 93 rolls on into later days. In "09:5" the second part is
  // ":5", no number, and counts as 0.
  expect(['2100', 930, '09:5', ''].map((text) => Sync.getDaySomeTimeString(text))).toEqual([at(7, 30, 21), at(7, 30, 93), at(7, 30, 9), at(7, 30, 0)]);
  expect(Sync.getDayZeroTime(at(1, 11, 0))).toBe(at(1, 11, 0));
  // A moment exactly at the hour moves on to the next day. Month 12 rolls over into January.
  expect([at(1, 28, 20, 59), at(1, 28, 21), at(11, 31, 23)].map((moment) => Sync.nextTime(21, moment))).toEqual([at(1, 28, 21), at(2, 1, 21), at(12, 1, 21)]);
  expect([Sync.IsSameday(at(1, 11, 0), at(11, 1, 0)), Sync.IsSameday(at(1, 11, 0, 1), at(1, 11, 23, 59))]).toEqual([false, true]);
  // Both nine in the evening and midnight separate two times, so 22:00 and 10:00 the next morning
  // differ as well.
  expect([
    Sync.IsSamedayNine(at(1, 11, 20, 59), at(1, 11, 21)),
    Sync.IsSamedayNine(at(1, 11, 21), at(1, 11, 23, 59)),
    Sync.IsSamedayNine(at(1, 11, 22), at(1, 12, 10)),
  ]).toEqual([false, true, false]);
});
