/*
 * Plays whole sessions against a world in memory: a test client speaks through a memory socket,
 * and the tests look at what it has heard. Time stands still until a test advances the clock;
 * packets arrive only then, and a line lost before that swallows them. Changes go through
 * world.act, which keeps all or nothing, and a second world on the same storage shows what was
 * really kept.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { Clock } from '../src/base/Clock';
import { MIDDAY } from '../test/support/midday';
import { loadTables } from '../test/support/tables';
import { PLAYERDATA_INT_BYTE1, PLAYERDATA_INT_DIAMOND } from '../src/game/object/slots/playerdata';
import { type Packet, Protocols } from '../src/hanlder/Protocols';
import { STAR_SIGNED, TITLE_REFUSED } from '../src/hanlder/results';
import { makeKey, openIdOf } from './Accounts';
import { MemorySocket } from './MemorySocket';
import { Refusal } from './Refusal';
import { MemoryStorage } from './Storage';
import { causedErrors } from '../test/support/errors';
import { TestClient } from '../test/support/TestClient';
import { World, type WorldOptions } from './World';

beforeAll(loadTables);

/**
 * Options come last, so a test can replace the clock. Two worlds with the same storage are one
 * world before and after a restart.
 */
const start = (options: WorldOptions = {}) => new World({ clock: new Clock(MIDDAY), ...options });

/**
 * Another call makes another key, even for the same account. A test that comes back as the same
 * device has to hold on to its first one.
 */
function keyOf(world: World, account: string) {
  let key = { sessionkey: '', sign: '' };
  world.act(() => (key = makeKey(world, openIdOf(account))));
  return key;
}

/** A client that has asked for its session; and one that has gone on into the game. */
function connect(world: World, { sessionkey, sign } = keyOf(world, 'Ada')): TestClient {
  const client = new TestClient({ open: () => new MemorySocket(world) });
  client.network.setRemotePoint('here', 1, world.id);
  client.network.connect();
  // The line has to be open before the session is asked for; the second advance brings the answer.
  world.clock.advance(100);
  client.network.call_get_session(sessionkey, sign, '');
  world.clock.advance(100);
  return client;
}
function enter(world: World, key = keyOf(world, 'Ada'), name = 'Ada L'): TestClient {
  const client = connect(world, key);
  // The number tells whether the account has a character: after 0 the client creates one,
  // otherwise it logs in with the one it has.
  if (client.results.at(-1) === 'LOGIN_ACCEPTED 0') client.network.call_create_char(encodeURIComponent(name), '', '', '', '', 2, 255, '', '', '', '', '', 0);
  else client.network.call_login(255, '', '', '', '');
  world.clock.advance(100);
  return client;
}
/**
 * The guid is "playerdata." and the id, so cutting off the front leaves what world.player takes.
 */
const playerOf = (world: World, client: TestClient) => world.player(client.player!.guid.slice('playerdata.'.length));

it('lets a new player in and shows them their objects', () => {
  const world = start();
  const client = enter(world);
  expect(client.results).toEqual(['LOGIN_ACCEPTED 0']);
  // All fourteen objects share one update, since deliver writes everything that has arrived into a
  // single packet.
  expect(client.updates).toBe(1);
  expect(client.player!.GetStr(0)).toBe('v_1,Ada%20L');
  const guids: string[] = [];
  client.objects.SearchObject('', guids);
  expect(guids.map((guid) => guid.split('.')[0])).toEqual([
    'playerdata',
    'clientdata',
    'item',
    'star',
    'mail',
    'social',
    'scenario',
    'cangpin',
    'activity',
    'stock',
    'globalobject',
    'globalconfig',
    'globalworldmsg',
    'globalprize',
  ]);
});

it('names new players as they wish, if others can read that', () => {
  const world = start();
  const nameOf = (name: string) => decodeURIComponent(enter(world, keyOf(world, name), name).player!.GetStr(0));
  const longest = '星'.repeat(24);
  expect(['Ada', longest].map(nameOf)).toEqual(['v_1,Ada', `v_1,${longest}`]);
  // An offensive word, a blank and 25 characters, one more than the longest name, do not keep the
  // player out: they get six word characters as a name instead.
  for (const name of ['大傻逼', ' ', `${longest}光`]) expect(nameOf(name)).toMatch(/^v_1,\w{6}$/);
});

it('sends one update with what has changed, ahead of the answers', () => {
  const world = start();
  const client = enter(world);
  const player = playerOf(world, client);
  const heard: unknown[] = [];
  client.player!.AddListen(PLAYERDATA_INT_DIAMOND, heard, () => heard.push(client.diamonds));
  client.player!.AddListen(PLAYERDATA_INT_BYTE1, heard, (record) => heard.push(`byte ${record.offset}`));
  client.network.addHanlder(Protocols.SMSG_OPERATION_FAILED, heard, () => void heard.push('result'));
  world.act(() => {
    // Told first but heard last: the answer waits for the end of the act, and deliver puts the
    // update in front of it.
    player.tell(TITLE_REFUSED);
    player.data.SetDiamond(50);
    player.data.SetFilmState(3);
    player.star.SetStarId(0, 12);
    world.config.SetMergeTime(5);
  });
  // The same value again is no change, so there are two updates in all: one from entering, one
  // from the act above.
  world.act(() => player.data.SetDiamond(50));
  world.clock.advance(100);
  expect(heard).toEqual([50, 'byte 3', 'result']);
  expect(client.updates).toBe(2);
  expect(client.objects.Get('globalconfig.global')!.GetUInt32(1)).toBe(5);
});

it('takes back everything of an act that fails', () => {
  const world = start();
  const client = enter(world);
  const player = playerOf(world, client);
  const before = client.diamonds;
  // The session is passed along so that the client hears of the failure. What the act itself
  // wanted to tell is dropped with its changes.
  const fail = (error: Error) =>
    world.act(() => {
      player.data.SetDiamond(99);
      player.tell(TITLE_REFUSED);
      world.note('rules', { day: 0 }).day = 7;
      world.object('mail', 'new').SetStr(0, 'lost');
      throw error;
    }, player.session);
  // An unforeseen error is recorded and heard as NOT_DONE. A refusal gives its own reason and is
  // not recorded.
  fail(new TypeError('a mistake'));
  fail(new Refusal(4, 14));
  expect(causedErrors()).toEqual(['a mistake']);
  world.clock.advance(100);
  expect([client.updates, client.diamonds, client.results.slice(1)]).toEqual([1, before, [expect.stringMatching('NOT_DONE'), 'OPRATE_ITEM_MONEY_NOT_ENOUGH']]);
  world.act(() => expect(world.note('rules', { day: 0 })).toEqual({ day: 0 }));
});

it('takes back what could not be kept, and keeps what comes after it', () => {
  const storage = new MemoryStorage();
  const world = start({ storage });
  const key = keyOf(world, 'Ada');
  const client = enter(world, key);
  const player = playerOf(world, client);
  const before = client.diamonds;
  // Only the next append throws; later ones reach the real storage.
  const full = vi.spyOn(storage, 'append').mockImplementationOnce(() => {
    throw new Error('The disk is full.');
  });
  const change = (diamonds: number) =>
    world.act(() => {
      player.data.SetDiamond(diamonds);
      world.note('rules', { day: 0 }).day++;
      world.object('mail', 'new').SetStr(0, `${diamonds}`);
    });
  expect(change(99)).toBe(false);
  world.clock.advance(100);
  expect([client.updates, client.diamonds, player.data.GetDiamond()]).toEqual([1, before, before]);
  expect(causedErrors()).toEqual(['The disk is full.']);
  full.mockRestore();
  expect(change(7)).toBe(true);
  world.clock.advance(100);
  const again = start({ storage });
  expect([client.diamonds, enter(again, key).diamonds, again.object('mail', 'new').GetStr(0)]).toEqual([7, 7, '7']);
  // Both acts raised the day, yet it is 1 and not 2, because the first raise was taken back.
  again.act(() => expect(again.note('rules', { day: 0 })).toEqual({ day: 1 }));
});

it('gives a note that was kept what has been added to it since', () => {
  const storage = new MemoryStorage();
  const before = start({ storage });
  // Keeps a note in an older shape, without asked and without the kinds in gifts.
  before.act(() => Object.assign(before.note<object>('visits', {}), { free: 5, from: ['Ada'], gifts: { day: 3 }, people: { Ada: { lost: 1 } } }));
  const world = start({ storage });
  const empty = () => ({ free: 0, asked: 1, from: [], gifts: { day: 0, kinds: { red: 0 } }, people: {} });
  // Kept values win, so free is 5 and not 0. Missing ones are filled in, also inside gifts, and
  // what the default lacks, like Ada in people, stays.
  const whole = { free: 5, asked: 1, from: ['Ada'], gifts: { day: 3, kinds: { red: 0 } }, people: { Ada: { lost: 1 } } };
  // The refusal must not spoil the note: the next act has to find it filled in just the same.
  world.act(() => {
    expect(world.note('visits', empty())).toEqual(whole);
    throw new Refusal();
  });
  world.act(() => expect(world.note('visits', empty())).toEqual(whole));
  // An expectation that fails within an act is caught there like any other error, so it would show
  // up here.
  expect(causedErrors()).toEqual([]);
});

it('lets nobody half in when that can not be kept', () => {
  const storage = new MemoryStorage();
  const world = start({ storage });
  const key = keyOf(world, 'Ada');
  // From here on every append fails, not just one. The key was made before, so it is kept and
  // still good for the second try.
  const full = vi.spyOn(storage, 'append').mockImplementation(() => {
    throw new Error('The disk is full.');
  });
  const client = enter(world, key);
  full.mockRestore();
  expect(new Set(causedErrors())).toEqual(new Set(['The disk is full.']));
  // The session is accepted, but creating the player fails. Then the session gives up its player
  // and closes the line, so the client has to knock again.
  expect([client.results, client.network.connected, client.player]).toEqual([['LOGIN_ACCEPTED 0', 'OPRATE_SAVE_FAILED'], false, undefined]);
  world.clock.advance(10_000);
  // The answer is 0 again, as the failed try left no character behind.
  expect([enter(world, key).results, world.everybody().length]).toEqual([['LOGIN_ACCEPTED 0'], 1]);
});

it('remembers everything when it is started again', () => {
  const storage = new MemoryStorage();
  // Without this option the command below would be refused.
  const first = start({ storage, developer: true });
  const key = keyOf(first, 'Ada');
  const client = enter(first, key);
  client.network.call_gm_command('@diamond 500');
  client.network.call_save_clientdata(6, 2, '影');
  client.network.call_save_clientdata(0, 24, '1699999999.25');
  first.clock.advance(100);
  expect(client.diamonds).toBe(500);
  // Nothing is said to the first world: it is simply gone.
  for (let again = 0; again < 2; again++) {
    // The second round reads what the first restart has left, so loading and entering must not
    // spoil the records.
    const back = enter(start({ storage }), key);
    expect([back.results, back.diamonds, back.player!.tostring()]).toEqual([['LOGIN_ACCEPTED 1'], 500, client.player!.tostring()]);
    const notes = back.objects.Get(back.player!.guid.replace('playerdata', 'clientdata'))!;
    expect([notes.GetStr(2), notes.GetUInt32(24)]).toEqual(['影', 1699999999]);
  }
});

it('puts its records together before they pile up', () => {
  const storage = new MemoryStorage();
  const world = start({ storage });
  const player = world.player('abcdef_1');
  for (let turn = 1; turn <= 100; turn++) {
    // Names are 20,000 to 60,000 characters long, so the records grow fast. One for each act would
    // make a hundred.
    world.act(() => player.data.SetName(String(turn).repeat(20000)));
    world.clock.advance(100);
  }
  expect(storage.load().length).toBeLessThan(60);
  expect(start({ storage }).player('abcdef_1').data.GetName()).toBe('100'.repeat(20000));
});

it('lets one device play at a time', () => {
  const world = start();
  const key = keyOf(world, 'Ada');
  const first = enter(world, key);
  // Without a key given, connect makes a new one: the same account on another device.
  const second = connect(world);
  expect(second.results).toEqual(['ONLINE_ELSEWHERE']);
  // While the account plays elsewhere a login has no effect; only forced_into ends the other game.
  second.network.call_login(255, '', '', '', '');
  world.clock.advance(100);
  expect(second.player).toBeUndefined();
  second.network.call_forced_into();
  world.clock.advance(100);
  expect(first.results.at(-1)).toBe('TAKEN_OVER');
  // The newcomer is cut off as well and has to connect again.
  expect([first.network.connected, second.network.connected]).toEqual([false, false]);
  // A device that comes back with its own key takes its own place.
  const third = enter(world, key);
  const fourth = enter(world, key);
  expect([third.network.connected, fourth.results, fourth.player !== undefined]).toEqual([false, ['LOGIN_ACCEPTED 1'], true]);
});

it('gives a new player a name of their own', () => {
  const world = start();
  // All three ask for "Ada L", the default of enter, so the later ones get a 2 and a 3 behind it.
  const names = ['Ada', 'Bob', 'Eve'].map((account) => enter(world, keyOf(world, account)).player!.GetStr(0));
  expect(names).toEqual(['v_1,Ada%20L', 'v_1,Ada%20L2', 'v_1,Ada%20L3']);
});

it('lets nobody in without a valid key', () => {
  const world = start();
  const { sessionkey, sign } = keyOf(world, 'Ada');
  // The first 32 characters of a session key are the open id. The third case keeps nothing else,
  // and the fourth puts Bob's there under the sign made for Ada's key.
  for (const [key, mark] of [
    ['', ''],
    [sessionkey, ''],
    [sessionkey.slice(0, 32), sign],
    [`${openIdOf('Bob')}${sessionkey.slice(32)}`, sign],
  ]) {
    const client = connect(world, { sessionkey: key, sign: mark });
    expect([client.results, client.network.connected]).toEqual([['LOGIN_REFUSED'], false]);
  }
});

it('tells a page again what a broken line has swallowed: once, in its order, and nobody else', () => {
  const world = start();
  const key = keyOf(world, 'Ada');
  const client = enter(world, key);
  const { network, results } = client;
  const tell = (star: number) => world.act(() => playerOf(world, client).tell(STAR_SIGNED, star));
  /** Comes into the game on a new line, perhaps as a page that was there before. */
  const comeBack = ({ sessionkey, sign } = key, heard = network.heard) => {
    network.connect();
    world.clock.advance(100);
    // This has to come before the session request, because open reads the count to find what was
    // lost. With 0 nothing is said, as by a page that is new.
    if (heard) network.call_heard(heard);
    network.call_get_session(sessionkey, sign, '');
    network.call_login(255, '', '', '', '');
    world.clock.advance(100);
    results.length = 0;
  };
  // Takes the results out of the list, so each call returns only what came since the last.
  const listen = () => {
    network.call_repeat();
    world.clock.advance(100);
    return results.splice(0);
  };
  tell(1);
  expect(listen().slice(-1)).toEqual(['STAR_SIGNED 1']);
  tell(2);
  tell(3);
  // No time has passed since the two tells, so both packets are lost with the line.
  network.lose();
  comeBack();
  // That line breaks too, before it has carried them, and the next one on its way into the game.
  network.call_repeat();
  network.lose();
  network.connect();
  world.clock.advance(100);
  // This line gets its session but never enters the game. What was lost has to pass on to the next
  // echo all the same.
  network.call_heard(network.heard);
  network.call_get_session(key.sessionkey, key.sign, '');
  world.clock.advance(100);
  network.lose();
  comeBack();
  expect(listen()).toEqual(['STAR_SIGNED 2', 'STAR_SIGNED 3']);
  network.lose();
  comeBack();
  // The count that the client gives now includes both, so nothing is left to repeat.
  expect(listen()).toEqual([]);

  tell(4);
  network.lose();
  // Another key and no count: a different device of the same account, which must not hear what the
  // first one lost.
  comeBack(keyOf(world, 'Ada'), 0);
  expect(listen()).toEqual([]);
  tell(5);
  network.lose();
  // Ten minutes, longer than the five that an echo is kept after its line has ended.
  world.clock.advance(600_000);
  expect(world.echoes.size).toBe(0);
});

it('tells developers why a request had no effect', () => {
  const reasons: string[] = [];
  const world = start({ onSilence: (why) => reasons.push(why) });
  const { network } = enter(world);
  network.call_gm_command('@diamond 500');
  network.call_null_action();
  world.clock.advance(100);
  // The rule's file comes from the place of the refusal. Its line stays open in the pattern, since
  // it moves with edits.
  expect(reasons).toEqual([
    expect.stringMatching(/^Refused at server\/rules\/login\/command\.ts:\d+\.$/),
    'No rule answers null_action; the index.ts of each folder in server/rules lists them.',
  ]);
});

it('tells that it is there and what time it is, and refuses commands from players', () => {
  const world = start();
  const client = enter(world);
  const times: object[] = [];
  client.network.addHanlder(Protocols.MSG_SYNC_MSTIME, times, (_kind, time: Packet<'both_sync_mstime'>) => void times.push(time));
  const before = client.diamonds;
  const heard = client.network.heard;
  client.network.call_ping_pong();
  world.clock.advance(100);
  // The client counts the packets it hears, so a ping brings exactly one.
  expect(client.network.heard).toBe(heard + 1);
  client.network.call_sync_mstime(0, 0, 0);
  client.network.call_gm_command('@diamond 500');
  world.clock.advance(100);
  // The time is in whole seconds, so the few hundred milliseconds since the start do not show.
  expect(times).toEqual([{ mstime_now: expect.any(Number), time_now: MIDDAY / 1000, open_time: MIDDAY / 1000 }]);
  expect(client.diamonds).toBe(before);
});
