/*
 * Runs a RecordedObject against a mirror that learns of it only through written bytes, and checks
 * what the mirror's listeners hear. A create block brings the mirror into the table; from then on
 * each send writes the pending changes, rewinds the stream and has the table apply it. The list of
 * what was heard lasts as long as the pair, so entries of an earlier send stay in it unless a test
 * empties it.
 */
import { expect, test } from 'vitest';
import type { BinLogStru } from './BinLogStru';
import { ByteArray } from './ByteArray';
import { GuidObject } from './GuidObject';
import { GuidObjectTable } from './GuidObjectTable';
import { RecordedObject } from './RecordedObject';

/** An object of the server and its mirror, which notes what its listeners hear. */
function pair(): { server: RecordedObject; client: GuidObject; heard: string[]; send(): void } {
  const server = new RecordedObject();
  server.guid = 'player.1';
  const table = new GuidObjectTable();
  const heard: string[] = [];
  const send = (write: (stream: ByteArray) => void) => {
    const stream = new ByteArray();
    write(stream);
    stream.position = 0;
    table.ApplyBlock(stream);
  };
  send((stream) => server.WriteCreateBlock(stream));
  const client = table.Get('player.1')!;
  for (let slot = 0; slot < 8; slot++) client.AddListen(slot, heard, ({ index, offset }: BinLogStru) => heard.push(`${index}.${offset}`));
  client.AddListenString(0, heard, ({ str }) => heard.push(str));
  return { server, client, heard, send: () => send((stream) => server.WriteChanges(stream)) };
}

test('the client gets every kind of value and hears of it at the slot where it was set', () => {
  const { server, client, heard, send } = pair();
  // Of a whole value the lowest byte is expected as offset: 0xfffffff0 gives 240, -5 gives 251.
  server.SetUInt32(0, 0xfffffff0);
  server.SetInt32(1, -5);
  server.SetFloat(2, 0.1);
  server.SetDouble(3, 1e12 + 0.5);
  server.SetUInt16(5, 1, 65535);
  server.SetInt16(6, 0, -2);
  server.SetByte(7, 3, 200);
  // Filed under slot 7 like the byte before it, and a block tells only the last record of a slot.
  // So 7.70 is heard from the first block and 7.3 from a second one, after the text.
  server.SetBit(7, 70, true);
  server.SetStr(0, '导演');
  send();
  expect(client.tostring()).toEqual(server.tostring());
  // The double lies in slots 3 and 4, the bit in slot 9: both are heard where they begin.
  expect(heard).toEqual(['0.240', '1.251', '2.205', '3.0', '5.1', '6.0', '7.70', '导演', '7.3']);
});

test('only what differs for the client is sent', () => {
  const { server, heard, send } = pair();
  server.SetUInt32(0, 1);
  server.AddUInt32(0, 2);
  server.SetUInt32(1, 0);
  server.SetUInt32(2, 9);
  // Back to the 0 that the client has, so the entry for slot 2 is dropped when the news is
  // gathered.
  server.SetUInt32(2, 0);
  server.SetStr(0, '');
  send();
  expect(heard).toEqual(['0.3']);
  expect(server.changed).toBe(false);
});

test('a double whose low word alone changes is heard at its first slot', () => {
  const { server, heard, send } = pair();
  server.SetDouble(0, 1);
  send();
  server.SetDouble(0, 2);
  send();
  expect(heard).toEqual(['0.0', '0.0']);
});

test('each byte of a slot is heard, when all changes are in place', () => {
  const { server, client, heard, send } = pair();
  server.SetByte(1, 2, 5);
  server.SetByte(2, 0, 6);
  server.SetByte(1, 3, 7);
  const seen: number[] = [];
  // Slot 1 is told in two blocks, so this runs twice. The first block already holds all three
  // bytes, hence both readings are complete.
  client.AddListen(1, seen, () => seen.push(client.GetUInt32(1), client.GetUInt32(2)));
  send();
  expect(heard).toEqual(['1.3', '2.0', '1.2']);
  expect(seen).toEqual([0x07050000, 6, 0x07050000, 6]);
});

test('views of the same slot may be mixed', () => {
  const { server, client, send } = pair();
  server.SetUInt32(0, 0x700);
  server.SetByte(0, 0, 5);
  server.SetUInt32(0, 0);
  server.SetUInt32(2, 9);
  server.SetDouble(1, 3);
  // Overwrites half of the double. Records take their values at sending time, so the word and the
  // double agree on the 8 whatever their order.
  server.SetUInt32(2, 8);
  send();
  expect(client.tostring()[1].trim()).toBe(server.tostring()[1].trim());
});

test('a value can be told again', () => {
  const { server, heard, send } = pair();
  // The byte is 0 before and after, so only the mark gets it sent. The unmarked settings below do
  // not remove the mark.
  server.mark(() => server.SetByte(1, 3, 0));
  server.SetByte(1, 3, 1);
  server.SetByte(1, 3, 0);
  send();
  send();
  expect(heard).toEqual(['1.3']);
});

test('reading a stored object records nothing', () => {
  const { server } = pair();
  server.SetUInt32(3, 4);
  server.SetStr(1, 'text');
  const stream = new ByteArray();
  server.WriteCreateBlock(stream);
  // Unlike WriteChanges, a create block leaves the pending changes in place; forgetChanges is a
  // separate call.
  expect(server.changed).toBe(true);
  const loaded = new RecordedObject();
  stream.position = 1;
  loaded.guid = stream.readUTF();
  loaded.ReadFrom(1, stream);
  expect([loaded.changed, loaded.GetUInt32(3), loaded.GetStr(1)]).toEqual([false, 4, 'text']);
});

test('changes can be taken back', () => {
  const { server, heard, send } = pair();
  server.SetUInt32(1, 3);
  server.SetStr(0, 'one');
  send();
  // Emptied in place, because the listeners push into this very array.
  heard.length = 0;
  const before = server.tostring();
  server.SetByte(1, 0, 5);
  server.SetUInt32(1, 7);
  server.SetByte(1, 0, 3);
  server.SetStr(0, 'two');
  // Must run backwards: the word returns to 5, which it was after the first SetByte, then the byte
  // to 3. Forwards, slot 1 would end as 5.
  server.undoChanges();
  send();
  expect([heard, server.tostring()]).toEqual([[], before]);
});
