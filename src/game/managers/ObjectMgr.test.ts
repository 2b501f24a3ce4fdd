/*
 * Feeds ObjectMgr with blocks that recorded objects write into a byte stream, and checks which
 * local object takes each block and which callbacks run. Every test begins with a fresh app and
 * table, while the static EnumToString.isMerge outlives them. The clock starts at 0 and moves when
 * a test advances it, so callbacks delayed by the 50 ms of SETTLE stay silent until then.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Clock } from '../../base/Clock';
import { ByteArray } from '../../core/obj/ByteArray';
import { GuidObject } from '../../core/obj/GuidObject';
import type { RecordedObject } from '../../core/obj/RecordedObject';
import { EnumToString } from '../data/EnumToString';
import type { ObjectApp } from '../object/ObjectApp';
import { PLAYERDATA_INT_DIAMOND } from '../object/PlayerDataField';
import { recorded } from '../object/recorded';
import { GlobalMgr } from './GlobalMgr';
import { ObjectMgr } from './ObjectMgr';

class Mirror extends GuidObject {
  updates = 0;
  override onUpdate(): void {
    this.updates++;
  }
}

/** An application with as much as the objects ask of it. */
class App {
  readonly clock = new Clock(0);
  readonly groupMgr = new Mirror();
  readonly itemMgr = new Mirror();
  readonly clientDataRemoteMgr = new GuidObject();
  readonly chatMgr = { updataChat: vi.fn(), updataSigleChat: vi.fn() };
  /**
   * Stands last because field initialisers run in order: GlobalMgr receives an app whose other
   * fields are already set.
   */
  readonly globalMgr = new GlobalMgr(this as unknown as ObjectApp);
}

let app: App;
let objects: ObjectMgr;
beforeEach(() => {
  app = new App();
  objects = new ObjectMgr(app as unknown as ObjectApp);
});

/**
 * All writers share one stream, so their blocks arrive together, in the order given. Writing
 * leaves the position at the end, and without the rewind there would be nothing left to read.
 */
function receive(...writes: ((stream: ByteArray) => void)[]): void {
  const stream = new ByteArray();
  for (const write of writes) write(stream);
  stream.position = 0;
  objects.ApplyBlock(stream);
}
/**
 * Forgetting the changes after the create block lets a later WriteChanges carry just what was set
 * since.
 */
const create = (object: RecordedObject) => (stream: ByteArray) => {
  object.WriteCreateBlock(stream);
  object.forgetChanges();
};

test('a manager follows its object again after it has lost one', () => {
  const group = recorded('jituanmain', '1');
  group.SetExp(5);
  receive(create(group));
  receive((stream) => group.WriteDeleteBlock(stream));
  expect([app.groupMgr.updates, app.groupMgr.GetUInt32(0)]).toEqual([1, 0]);

  receive(create(recorded('jituanmain', '2')));
  expect([app.groupMgr.updates, app.groupMgr.guid]).toEqual([2, 'jituanmain.2']);
});

test('the player stays the same through a reconnect', () => {
  const player = recorded('playerdata', 'abcdefgh.x');
  const entered = vi.fn();
  objects.onMPlayerDataFunc = entered;
  // The first player takes the waiting callback and becomes the main one; the second finds none
  // and gets a PlayerData of its own.
  receive(create(player), create(recorded('playerdata', 'other')));
  const main = objects.mainPlayerData!;
  expect([main.getGuid(), main.getCidByGuid(), main.getUidByGuid()]).toEqual(['abcdefgh.x', 'abcdef', 'abcdefgh']);
  expect(objects.Get('playerdata.other')).not.toBe(main);
  expect(entered).not.toHaveBeenCalled();
  app.clock.advance(60);
  expect(entered).toHaveBeenCalledOnce();

  const heard = vi.fn();
  main.AddListen(PLAYERDATA_INT_DIAMOND, heard, heard);
  // Setting the callback again detaches the main player, so the next create block goes through
  // mirrorOf(), where ??= hands back the same PlayerData with its listeners.
  objects.onMPlayerDataFunc = entered;
  receive(create(player));
  player.SetDiamond(3);
  receive((stream) => player.WriteChanges(stream));
  app.clock.advance(60);
  expect(objects.mainPlayerData).toBe(main);
  expect(heard).toHaveBeenCalledOnce();
  expect(entered).toHaveBeenCalledTimes(2);
});

test('objects find their places by guid or kind', () => {
  const ready = vi.fn();
  objects.onRemoteDataFunc = ready;
  // Full guids are looked up before kinds: globalobject.global has its own entry, item.1 is found
  // by its kind, and rank.1 by neither, so it becomes a plain GuidObject.
  receive(create(recorded('clientdata', '1')), create(recorded('item', '1')), create(recorded('rank', '1')), create(recorded('globalobject', 'global')));
  app.clock.advance(60);
  expect(ready).toHaveBeenCalledOnce();
  expect(objects.Get('item.1')).toBe(app.itemMgr);
  expect(objects.Get('rank.1')).toBeInstanceOf(GuidObject);
  expect(objects.Get('globalobject.global')).toBe(app.globalMgr.globalObj);
});

test('the settings of the server tell its names and whether it was merged', () => {
  const settings = recorded('globalconfig', 'global');
  settings.SetServerName(0, 's1');
  // Slots 1 to 4 stay empty and are left out of the list of names.
  settings.SetServerName(5, 's6');
  settings.SetMergeFinishTime(1);
  receive(create(settings));
  expect([EnumToString.isMerge, app.globalMgr.globalConfigObj.GetAllServerName()]).toEqual([true, ['s1', 's6']]);
  settings.SetMergeFinishTime(0);
  receive((stream) => settings.WriteChanges(stream));
  expect(EnumToString.isMerge).toBe(false);
});

test('new lines of the chat are told apart from those that were there', () => {
  const chat = recorded('globalworldmsg', 'global');
  chat.SetWorldChatGuid(3, 'a.7_2');
  chat.SetWorldChatTime(3, 10);
  receive(create(chat));
  expect(app.chatMgr.updataSigleChat).not.toHaveBeenCalled();

  chat.SetLocalChatGuid(0, 'b');
  chat.SetLocalChatTime(0, 11);
  chat.SetLocalChatMsg(0, '你好');
  receive((stream) => chat.WriteChanges(stream));
  const [local, world] = app.chatMgr.updataChat.mock.lastCall!;
  expect(world.get(3)).toMatchObject({ guid: 'a.7_2', sid: 's2.', chat_select: 1 });
  expect(local.get(0)).toMatchObject({ guid: 'b', content: '你好', time: 11 });
  // The line in world slot 3 came with the create block, so just the local one counts as new.
  expect(app.chatMgr.updataSigleChat.mock.lastCall).toEqual([[local.get(0)]]);
});
