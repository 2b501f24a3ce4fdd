/*
 * Checks how long handles on files and sounds live, and how PreLoad counts them, against a fake
 * host whose clock is moved by hand. Each test gets a new clock, log and store, but the handles
 * stay in a static map, so the tests use addresses of their own. arrive lets pending loads finish,
 * and pass moves time on and runs the sweeps.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Clock } from '../../base/Clock';
import { PreLoad } from './PreLoad';
import { RefAsset } from './RefAsset';
import { RefSound } from './RefSound';
import { RefTemplet } from './RefTemplet';

let clock: Clock;
let log: string[];
let loaded: Map<string, unknown>;
const arrive = () => new Promise((done) => setTimeout(done));
const pass = (time: number) => {
  for (let left = time; left > 0; left -= 100) {
    clock.advance(100);
    RefAsset.update(100);
    RefSound.update(100);
  }
};

beforeEach(() => {
  clock = new Clock(0);
  log = [];
  loaded = new Map();
  const note = (word: string) => (address: string) => void log.push(`${word} ${address}`);
  const formatURL = (address: string) => (address.startsWith('common/') ? address : `common/${address}`);
  RefAsset.host = {
    clock,
    loader: {
      formatURL,
      get: (address) => loaded.get(address),
      load: (address) => Promise.resolve().then(() => (address.includes('lost') ? null : loaded.set(formatURL(address), { address }).get(formatURL(address)))),
      cancel: () => {},
      free: (address) => void (loaded.delete(address) && log.push(`free ${address}`)),
      // Two such files take 60 MB, more than the 48 MB that RefAsset leaves to files nobody holds.
      spare: (address) => (address.includes('large') && loaded.has(address) ? 30 << 20 : 0),
    },
    sound: { load: note('load'), play: note('play'), stop: note('stop'), destroy: note('destroy') },
  };
  // Looking at once sets the next sweep by the new clock; the static time from the test before
  // could lie far ahead of it.
  RefAsset.update(-1);
});

afterEach(() => void vi.restoreAllMocks());

it('keeps a file while somebody holds it, and some seconds longer', async () => {
  const file = RefAsset.Get('a.png')!;
  expect(RefAsset.Get('common/a.png')).toBe(file);
  file.retain();
  file.retain();
  file.release();
  await arrive();
  pass(10_000);
  file.release();
  pass(4000);
  file.retain();
  pass(10_000);
  expect([log, file.parseComplete]).toEqual([[], true]);
  file.release();
  pass(4900);
  expect(log).toEqual([]);
  // The file was let go at 24000 and is due at 29000. The sweep at 29000 still keeps it, as the
  // time must have passed, and the one at 30000 frees it.
  pass(1200);
  expect(log).toEqual(['free common/a.png']);
  expect(RefAsset.Get('a.png')).not.toBe(file);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  file.release();
  expect(console.error).toHaveBeenCalledOnce();
});

it('lets go earlier of what was held longest when many large files wait', async () => {
  const files = ['large1', 'large2', 'large3', 'small'].map((name) => RefAsset.Get(`${name}.png`)!);
  await arrive();
  for (const file of files) file.retain();
  // large3 stays held and takes none of the room. In the sweep at 1000, large1, let go last, takes
  // 30 of the 48 MB, large2 no longer fits, and small stays because freeing it gives nothing back.
  for (const file of [files[3], files[1], files[0]]) {
    file.release();
    pass(100);
  }
  pass(1200);
  expect(log).toEqual(['free common/large2.png']);
});

it('gives a sound and a file of one address handles of their own', () => {
  const file = RefAsset.Get('x')!;
  const sound = RefSound.Get('x')!;
  file.retain();
  sound.playSound();
  pass(19_000);
  // Playing again starts the wait anew: the sound is not destroyed by 38 seconds, but is by 40.2.
  sound.playSound();
  pass(19_000);
  expect(log).toEqual(['play common/x', 'play common/x']);
  pass(2200);
  expect(log.at(-1)).toBe('destroy common/x');
  expect(RefAsset.Get('x')).toBe(file);
});

it('keeps a sound that was stopped for whoever holds it', () => {
  const sound = RefSound.Get('stopped')!;
  sound.retain();
  sound.playSound();
  sound.stopSound();
  pass(30_000);
  expect(RefSound.Get('stopped')).toBe(sound);
});

it('keeps a sound that is held, however long ago it was played', () => {
  const sound = RefSound.Get('held')!;
  sound.retain();
  sound.playSound();
  pass(30_000);
  expect(log).toEqual(['load common/held', 'play common/held']);
  sound.release();
  pass(21_100);
  expect(log.at(-1)).toBe('destroy common/held');
});

it('counts what was loaded ahead, also what can not be had', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // This one is there before its handle is made, so it counts without an event, and the first
  // count told is 2.
  loaded.set('common/there', {});
  const ahead = new PreLoad();
  const counts: number[] = [];
  ahead.on(PreLoad.CHANGE, () => counts.push(ahead.loadCount));
  for (const address of ['there', 'lost', 'cleared', 'there']) ahead.load(address);
  ahead.load('figure.sk', RefAsset.TEMPLET);
  ahead.clear('cleared');
  expect([ahead.loadCount, ahead.totalCount]).toEqual([1, 3]);
  await arrive();
  expect([counts, ahead.loadCount]).toEqual([[2, 3], 3]);
  expect(RefTemplet.Get('figure.sk')!.file).toEqual({ address: 'figure.sk' });
});
