/*
 * Drives the table with real byte messages. A RecordedObject plays the server's copy: its write
 * methods fill a ByteArray, ApplyBlock reads that into the table's own objects, and the tests
 * compare the values found there. An object has to be created in a table before its changes can
 * land, and each test begins with a new table.
 */
import { expect, test } from 'vitest';
import { Random } from '../../utils/Random';
import type { BinLogStru } from './BinLogStru';
import { ByteArray } from './ByteArray';
import { GuidObject } from './GuidObject';
import { GuidObjectTable } from './GuidObjectTable';
import { RecordedObject } from './RecordedObject';

/** An object of the server. */
function serverObject(guid: string, oid = 0, value = 0): RecordedObject {
  const object = new RecordedObject();
  object.guid = guid;
  object.oid = oid;
  object.SetUInt32(0, value);
  object.forgetChanges();
  return object;
}

/** Sends what the callback writes to a client. */
function send(table: GuidObjectTable, write: (stream: ByteArray) => void): void {
  const stream = new ByteArray();
  write(stream);
  // ApplyBlock reads from the present position until no bytes are left, so the stream has to go
  // back to its start first.
  stream.position = 0;
  table.ApplyBlock(stream);
}

const create = (table: GuidObjectTable, ...objects: RecordedObject[]) => send(table, (stream) => objects.forEach((object) => object.WriteCreateBlock(stream)));
const change = (table: GuidObjectTable, object: RecordedObject, value: number) => {
  object.SetUInt32(0, value);
  send(table, (stream) => object.WriteChanges(stream));
};
const valueOf = (table: GuidObjectTable, guid: string) => table.Get(guid)?.GetUInt32(0);

test('objects are made, changed and removed by their short ids', () => {
  const table = new GuidObjectTable();
  const events: string[] = [];
  // Creation is dispatched by the first character of the guid, so 's' hears star.1 but not item.1;
  // release is dispatched by the whole guid.
  table.RegisterCreateEvent('s', events, (object) => events.push(`new ${object.guid}`));
  table.RegisterReleaseEvent('star.1', events, (object) => events.push(`gone ${object?.guid}`));
  const star = serverObject('star.1', 7, 1);
  create(table, star, serverObject('item.1', 8, 1));
  change(table, star, 2);
  expect([valueOf(table, 'star.1'), valueOf(table, 'item.1')]).toEqual([2, 1]);
  send(table, (stream) => star.WriteDeleteBlock(stream));
  // The delete took id 7 out of the table, so this change finds no holder and is read into the
  // spare object.
  change(table, star, 3);
  expect([valueOf(table, 'star.1'), valueOf(table, 'item.1')]).toEqual([undefined, 1]);
  expect(events).toEqual(['new star.1', 'gone star.1']);
});

test('after a reconnect, objects answer to their new short ids', () => {
  const table = new GuidObjectTable();
  create(table, serverObject('star.1', 1, 10), serverObject('item.1', 2, 20));
  const star = serverObject('star.1', 2, 11);
  const item = serverObject('item.1', 1, 21);
  // The ids swap within one message. The star takes 2 while the item still carries 2; when the
  // item then moves to 1, forgetOid sees that 2 leads to star.1 and leaves it.
  create(table, star, item);
  change(table, star, 12);
  change(table, item, 22);
  expect([valueOf(table, 'star.1'), valueOf(table, 'item.1')]).toEqual([12, 22]);

  // The id 2 belongs to the star by now, so the item takes only its own with it.
  table.ReleaseKey('item.1');
  change(table, star, 13);
  expect(valueOf(table, 'star.1')).toBe(13);
});

test('changes of an object that nobody holds are passed over', () => {
  const table = new GuidObjectTable();
  const star = serverObject('star.1', 0, 1);
  const stranger = serverObject('star.2', 5);
  create(table, star);
  star.SetUInt32(0, 2);
  stranger.SetUInt32(0, 9);
  stranger.SetStr(0, 'text');
  // The star comes last on purpose: its change arrives only if both blocks before it, number and
  // text included, are read to their exact end.
  send(table, (stream) => {
    stranger.WriteChanges(stream);
    serverObject('').WriteCreateBlock(stream);
    star.WriteChanges(stream);
  });
  expect([valueOf(table, 'star.1'), table.Get(''), table.Get('star.2')]).toEqual([2, undefined, undefined]);
});

test('a mirror that went on to another object loses nothing when its former one goes', () => {
  class Groups extends GuidObjectTable {
    readonly manager = new GuidObject();
    override CreateObject(guid: string, oid: number): GuidObject {
      return this.adopt(this.manager, guid, oid);
    }
  }
  const table = new Groups();
  const [left, joined] = [serverObject('group.1', 1, 1), serverObject('group.2', 2, 2)];
  create(table, left);
  create(table, joined);
  // The manager's guid is group.2 by now, so nobody answers to group.1: the 5 goes to the spare
  // object, and the delete block disposes nothing.
  change(table, left, 5);
  send(table, (stream) => left.WriteDeleteBlock(stream));
  expect(table.manager.GetUInt32(0)).toBe(2);
  change(table, joined, 3);
  expect(table.manager.GetUInt32(0)).toBe(3);
});

test('all objects can be kept as one text', () => {
  const table = new GuidObjectTable();
  create(table, serverObject('star.1', 3, 1), serverObject('item.1', 0, 2));
  const other = new GuidObjectTable();
  other.loadObjsFormString(table.saveObjsToString());
  // An empty table writes no blocks, and loading adds to what is there, so both objects stay.
  other.loadObjsFormString(new GuidObjectTable().saveObjsToString());
  const found: string[] = ['old'];
  other.SearchObject('^i', found);
  expect([valueOf(other, 'star.1'), valueOf(other, 'item.1'), found]).toEqual([1, 2, ['item.1']]);
});

test('damaged messages neither stop the table nor touch another object', () => {
  const random = new Random();
  const below = (end: number) => Math.floor(random.randFloat() * end);
  const table = new GuidObjectTable();
  // Id 0 is not entered among the short ids, so no damaged id can lead here.
  const neighbour = serverObject('neighbour that no damage spells', 0, 99);
  neighbour.SetStr(3, 'text');
  create(table, neighbour);
  const before = table.Get(neighbour.guid)!.tostring();
  const heard: number[] = [];
  table.Get(neighbour.guid)!.AddListen(0, heard, (record: BinLogStru) => heard.push(record.value));

  const victim = serverObject('victim', 2, 1);
  let refused = 0;
  for (let round = 0; round < 5000; round++) {
    const stream = new ByteArray();
    if (below(2)) victim.WriteCreateBlock(stream);
    victim.SetUInt32(below(9), round);
    victim.SetByte(below(9), 2, round);
    // Bits run on through the slots: bit 89 counted from slot 1 is bit 25 of slot 3.
    victim.SetBit(1, below(90), round % 2 > 0);
    victim.SetDouble(below(9), round / 7);
    victim.SetStr(below(9), `text ${round}`);
    victim.WriteChanges(stream);
    for (let damage = below(4); damage > 0; damage--) stream.setByte(below(stream.length), below(256));
    // One round in four is also cut to a random shorter length.
    stream.length = below(4) ? stream.length : below(stream.length);
    stream.position = 0;
    try {
      // A throw still resets the static applying flag; otherwise every later round would be
      // refused.
      table.ApplyBlock(stream);
    } catch {
      refused++;
    }
  }
  expect(refused).toBeGreaterThan(250);
  expect(table.Get(neighbour.guid)!.tostring()).toEqual(before);
  change(table, neighbour, 100);
  expect([valueOf(table, neighbour.guid), heard]).toEqual([100, [100]]);
});
