/*
 * Runs the loader against a fetch that answers from a table in memory and notes each URL, so the
 * tests can check order, retries and sharing of requests. Network answers and decoding need real
 * turns of the event loop, while retries, silence and sweeps go by runtime.clock; a test has to
 * move both. Pictures made here ask the loader for their files by themselves, since it registers
 * as the source of runtime.pictures.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Clock } from '../../base/Clock';
import { Picture } from '../Picture';
import { runtime } from '../runtime';
import { Sound } from '../Sound';
import type { AtlasFile } from './atlasFormat';
import { Loader } from './Loader';
import { Pictures } from './Pictures';

let loader: Loader;
let files: Record<string, BodyInit>;
let log: string[];
let asked: string[];

/**
 * The frame is 15 pixels for a size of 10, a density of 1.5. By the same density the 30 pixels of
 * b.jpg show as 20.
 */
const atlas: AtlasFile = { sheets: ['a.webp'], pictures: { 'ui/a/x.png': { sheet: 0, frame: [0, 0, 15, 15], size: [10, 10], at: [0, 0] } } };
/** Lets answers arrive and time pass until nothing is left to do. */
const settle = async () => {
  // Ten idle turns in a row are needed, as one load may lead to another after a short gap: a
  // picture reads the index first, then asks for its atlas. Four turns cover a retry pause of 200
  // ms.
  for (let idle = 0; idle < 10; idle = loader.busy ? 0 : idle + 1) {
    await new Promise((resolve) => setTimeout(resolve));
    runtime.clock.advance(50);
  }
};

beforeEach(async () => {
  // Clock and pictures must be in place before the loader is made: its constructor starts the
  // sweep on the one and becomes the source of the other.
  runtime.clock = new Clock(0);
  runtime.pictures = new Pictures();
  log = [];
  asked = [];
  const canvas = new OffscreenCanvas(30, 30);
  canvas.getContext('2d');
  const sheet = await canvas.convertToBlob();
  files = {
    'c/pictures.json': '{"ui/icon/i.png":"res/atlas/ui/a.atlas"}',
    'c/res/atlas/ui/a.atlas': JSON.stringify(atlas),
    'c/res/atlas/ui/a.webp': sheet,
    'c/ui/hud/b.jpg': sheet,
  };
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(url);
    return url in files ? new Response(files[url]) : new Response('', { status: 404 });
  });
  loader = new Loader(runtime.pictures, (line) => log.push(line));
  loader.formatURL = (address) => `c/${address}`;
});
afterEach(() => vi.unstubAllGlobals());

test('a picture that nobody loaded brings its atlas, and takes it along when it goes', async () => {
  // The index has no entry for this name, so its folder gives the atlas: "ui/a/x.png" leads to
  // "res/atlas/ui/a.atlas". A .jpg is fetched as a file of its own.
  const picture = new Picture('ui/a/x.png' as never);
  const second = new Picture('ui/hud/b.jpg' as never);
  await settle();
  expect([picture.width, second.width]).toEqual([10, 20]);
  expect(asked.filter((url) => url.endsWith('.atlas'))).toHaveLength(1);
  picture.destroy();
  runtime.clock.advance(3 * Loader.SWEEP);
  expect([runtime.pictures.find('ui/a/x.png'), runtime.pictures.find('ui/hud/b.jpg')?.width]).toEqual([undefined, 20]);
});

test('an atlas that is let go stays as long as somebody shows it', async () => {
  const loading = loader.load('res/atlas/ui/a.atlas');
  await settle();
  expect(await loading).toBe(true);
  const picture = new Picture('ui/a/x.png' as never);
  // Ends only the hold that load put on the atlas; the picture still uses it, so the sweeps pass
  // it by.
  loader.free('res/atlas/ui/a.atlas');
  runtime.clock.advance(3 * Loader.SWEEP);
  expect(runtime.pictures.find('ui/a/x.png')).toBeDefined();
  picture.skin = '';
  runtime.clock.advance(3 * Loader.SWEEP);
  expect(runtime.pictures.find('ui/a/x.png')).toBeUndefined();
});

test('a file that cannot be had is tried four times, gives null and says so once', async () => {
  const lost = loader.load('data/none.json');
  const picture = new Picture('ui/hud/none.jpg' as never);
  // Its atlas loads well but holds no such picture, which gives the third line in the log. The
  // other two come from files that failed after one try and three retries.
  const strange = new Picture('ui/a/none.png' as never);
  await settle();
  expect(await lost).toBeNull();
  expect(asked.filter((url) => url === 'c/data/none.json')).toHaveLength(4);
  for (const name of ['data/none.json', 'ui/hud/none.jpg', 'ui/a/none.png']) expect(log.filter((line) => line.includes(name))).toHaveLength(1);
  expect([log.length, picture.width, strange.width]).toEqual([3, 0, 0]);
});

test('urgent files go first, five at once', async () => {
  files = Object.fromEntries(Array.from({ length: 8 }, (_, index) => [`c/${index}.bin`, 'x']));
  for (let index = 0; index < 8; index++) void loader.load(`${index}.bin`, { priority: index === 7 ? 0 : 2 });
  // load reaches fetch without a pause for these files, so five requests are out before the loop
  // ends. The urgent one comes too late for them and takes the first place that falls free.
  expect(asked).toEqual(['c/0.bin', 'c/1.bin', 'c/2.bin', 'c/3.bin', 'c/4.bin']);
  await settle();
  expect(asked[5]).toBe('c/7.bin');
});

test('who asks for a file again after its load was given up gets it', async () => {
  files = Object.fromEntries(Array.from({ length: 6 }, (_, index) => [`c/${index}.json`, '"here"']));
  for (const address of Object.keys(files)) void loader.load(address.slice(2));
  // One that has begun, and one that still waits for its turn.
  const both = ['0.json', '5.json'];
  // Cancelling removes the job from the table at once, so the next load makes a new one. The old
  // job of 5.json still sits in the queue and ends without a request when its turn comes; it must
  // not remove its successor.
  for (const address of both) loader.cancel(address);
  const again = both.map((address) => loader.load(address));
  await settle();
  expect(await Promise.all(again)).toEqual(['here', 'here']);
  expect(loader.busy).toBe(false);
});

test('a slow line may take its time, a silent one is tried again', async () => {
  let send!: ReadableStreamDefaultController;
  const tries: string[] = [];
  vi.stubGlobal('fetch', async (url: string, { signal }: { signal: AbortSignal }) => {
    tries.push(url);
    const body = new ReadableStream({ start: (controller) => void (send = controller) });
    // The loader ends a silent try through the signal; the body has to fail with it, or the read
    // would hang.
    signal.addEventListener('abort', () => send.error(signal.reason));
    return new Response(body);
  });
  const wait = async (time: number) => {
    await new Promise((resolve) => setTimeout(resolve));
    runtime.clock.advance(time);
  };
  const loading = loader.load('slow.json');
  // The waits add up to 2.4 times PATIENCE, but each piece that arrives starts the count anew, so
  // one try is enough.
  for (const bytes of ['"h', 'er', 'e"']) {
    await wait(0.8 * Loader.PATIENCE);
    send.enqueue(new TextEncoder().encode(bytes));
  }
  send.close();
  expect([await loading, tries.length]).toEqual(['here', 1]);

  void loader.load('silent.json');
  await wait(1.1 * Loader.PATIENCE);
  await wait(2 * Loader.RETRY_PAUSE);
  expect(tries.filter((url) => url.includes('silent'))).toHaveLength(2);
});

test('a picture comes although a page gives up the load of its atlas', async () => {
  await loader.load('pictures.json');
  // The atlas waits for its turn.
  for (let index = 0; index < Loader.AT_ONCE; index++) void loader.load(`${index}.bin`);
  void loader.load('res/atlas/ui/a.atlas');
  const picture = new Picture('ui/a/x.png' as never);
  // A few promise turns let the picture get past the index and join the atlas load that still
  // waits. Once that is cancelled, the picture has to ask again by itself.
  for (let turn = 0; turn < 9; turn++) await Promise.resolve();
  loader.cancel('res/atlas/ui/a.atlas');
  await settle();
  expect(picture.width).toBe(10);
});

test('a picture that somebody gave up for good is not fetched after all', async () => {
  const picture = new Picture('ui/hud/b.jpg' as never);
  picture.skin = '';
  loader.cancel('ui/hud/b.jpg');
  await settle();
  expect(asked).toEqual(['c/ui/hud/b.jpg']);
});

test('what can wait begins when nothing else is on its way', async () => {
  const order: string[] = [];
  // The first look comes only after CALM, and another follows after each CALM in which loads still
  // run.
  loader.whenIdle(() => order.push('music'));
  void loader.load('c/pictures.json').then(() => order.push('page'));
  expect(order).toEqual([]);
  await settle();
  runtime.clock.advance(2 * Loader.CALM);
  expect(order).toEqual(['page', 'music']);
});

test('pictures of a host that does not answer keep nothing waiting', async () => {
  const answer = fetch;
  vi.stubGlobal('fetch', (url: string) => (url.includes('silent') ? new Promise(() => {}) : answer(url)));
  // Nine are more than AT_ONCE; if they took up places, b.jpg would never get its turn.
  for (let index = 0; index < 9; index++) new Picture(`https://silent.test/${index}.png` as never);
  const picture = new Picture('ui/hud/b.jpg' as never);
  // settle would not return here, because the unanswered loads keep the loader busy. whenIdle
  // counts only the game's own files.
  await expect.poll(() => picture.width).toBe(20);
  const begin = vi.fn();
  loader.whenIdle(begin);
  runtime.clock.advance(2 * Loader.CALM);
  expect(begin).toHaveBeenCalled();
});

test('music is fetched when it is first heard, and not while it is off', () => {
  const sound = new Sound();
  sound.formatURL = (address) => (asked.push(address), '/common/sounds/tick.wav');
  sound.mutedMusic = true;
  sound.playMusic('town');
  // A copy, as asked goes on growing. Switching the sound on a second time must not ask for the
  // address again.
  const before = [...asked];
  sound.mutedMusic = false;
  sound.mutedMusic = true;
  sound.mutedMusic = false;
  sound.stopMusic();
  expect([before, asked]).toEqual([[], ['town']]);
});
