/*
 * Feeds 50,000 packets, many of them damaged by spoil, first to a server session and then to a
 * client. Both tests set a neighbour's objects aside beforehand and expect them unchanged at the
 * end. Then an intact packet must still have its full effect, which shows that the receiving side
 * has kept working and not merely survived.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../src/base/Clock';
import { Encipher } from '../src/core/Encipher';
import { ByteArray } from '../src/core/obj/ByteArray';
import { MIDDAY } from '../test/support/midday';
import { loadTables } from '../test/support/tables';
import { recorded } from '../src/game/object/recorded';
import { codecs } from '../src/hanlder/kind';
import { Protocols } from '../src/hanlder/Protocols';
import { Random } from '../src/utils/Random';
import { makeKey, openIdOf } from './Accounts';
import { Session } from './Session';
import type { Storage } from './Storage';
import { TestClient } from '../test/support/TestClient';
import { World } from './World';

const PACKETS = 50000;
const random = new Random();
const below = (count: number) => random.randInt(0, count - 1);
beforeAll(loadTables);

/** Cuts a packet off, adds to it, changes bytes of it, makes another one of it, or leaves it alone. */
function spoil(packet: Uint8Array): Uint8Array {
  const way = below(5);
  if (way === 0) return packet.slice(0, below(packet.length));
  if (way === 1) return Uint8Array.from([...packet, ...Array.from({ length: below(20) }, () => below(256))]);
  if (way === 2) return Uint8Array.from({ length: below(60) }, () => below(256));
  // Works on a copy, because the client test sends the same three packets again and again.
  const spoilt = new Uint8Array(packet);
  // The count starts at 0 to 3 and runs down through 0, so one to four bytes are written. The
  // remaining way, 4, returns the copy as it is.
  if (way === 3) for (let count = below(4); count >= 0; count--) spoilt[below(spoilt.length)] = below(256);
  return spoilt;
}

it('the server bears whatever a client sends', () => {
  const forgetful: Storage = { load: () => [], append: () => {}, settle: async () => {}, renew: () => ({ add: () => {}, finish: () => {} }) };
  const world = new World({ clock: new Clock(MIDDAY), storage: forgetful, developer: true, onSilence: () => {} });
  const texts = ['', '0', '4294967295', '-1', '[1,2]', '{"id":1}', '@diamond 5', '%', '影'.repeat(300), 'constructor'];
  // An act says just whether it was done, so the key is carried out through a variable.
  const key = (name: string) => {
    let made = { sessionkey: '', sign: '' };
    world.act(() => (made = makeKey(world, openIdOf(name))));
    return made;
  };
  const neighbour = world.player('abcdef_1');
  // No session plays this neighbour. The objects get their index in slot 0, and their texts are
  // kept for the comparison after the flood.
  world.act(() => neighbour.objects.forEach((object, index) => object.SetUInt32(0, index)));
  const before = neighbour.objects.map((object) => object.tostring());

  let encipher = new Encipher();
  let session = new Session(world, { send: () => {}, close: () => {} });
  const stream = new ByteArray();
  const send = (kind: number, values: object, change = (packet: Uint8Array) => packet) => {
    stream.reset();
    codecs[kind]!.write(stream, { ...new codecs[kind]!.Record(), ...values });
    // Damage comes before enciphering, so it reaches the decoding of requests instead of only
    // upsetting the cipher. The slice is needed because the stream is reused for the next packet.
    const packet = new ByteArray(change(stream.buffer.slice()));
    encipher.encipher_encode(packet);
    session.receive(packet.buffer);
  };
  // Cipher and session are renewed together, and the order matters: the key comes first, then
  // forcing the way in if the session has to wait, then the character.
  const enter = () => {
    encipher = new Encipher();
    session = new Session(world, { send: () => {}, close: () => {} });
    send(Protocols.CMSG_GET_SESSION, { ...key('Eve'), version: '' });
    if (session.waiting) send(Protocols.CMSG_FORCED_INTO, {});
    send(Protocols.CMSG_CREATE_CHAR, { name: 'Eve', head: '', sex: 1 });
  };
  for (let count = 0; count < PACKETS; count++) {
    // A session that the world has dropped is replaced, or the remaining packets would go nowhere.
    if (!world.sessions.has(session)) enter();
    const kind = below(codecs.length);
    const codec = codecs[kind];
    if (!codec) continue;
    const record = Object.entries(new codec.Record()).map(([name, empty]) => [
      name,
      empty === '' ? texts[below(texts.length)] : [0, 1, 6, 255, 70000, 4294967295][below(6)],
    ]);
    send(kind, Object.fromEntries(record), spoil);
  }
  expect(neighbour.objects.map((object) => object.tostring())).toEqual(before);
  session.end();
  enter();
  // The last check needs a player, so entering gets a second try if the first brought none.
  if (!session.player) enter();
  send(Protocols.CMSG_SAVE_CLIENTDATA, { type: 6, key: 2, value: 'good' });
  expect(session.player!.clientdata.GetStr(2)).toBe('good');
});

it('the client bears whatever a server sends', () => {
  const client = new TestClient({});
  const receive = (packet: Uint8Array) => {
    try {
      client.network.event('message', packet);
    } catch {
      // As a socket does: the next packet finds everything in order.
    }
  };
  const update = (write: (stream: ByteArray) => void) => {
    const stream = new ByteArray();
    stream.writeUint16(Protocols.SMSG_UD_OBJECT);
    write(stream);
    return stream.buffer;
  };
  const [own, neighbour] = [recorded('playerdata', 'abcdef_1'), recorded('star', 'ghijkl_1')];
  neighbour.SetStarId(0, 5);
  receive(update((stream) => [own, neighbour].forEach((object) => object.WriteCreateBlock(stream))));
  const mirror = client.objects.Get(neighbour.guid)!;
  // Forgets what creation changed, so that the changes written below hold just diamonds, dollars
  // and name. The whole object is written after them and has these values too.
  own.forgetChanges();
  own.SetDiamond(7);
  own.SetDollar(8);
  own.SetName('Ada');
  const changes = update((stream) => own.WriteChanges(stream));
  const whole = update((stream) => own.WriteCreateBlock(stream));
  const result = Uint8Array.of(5, 0, 3, 0, 5, 0, 2, 0, 49, 0);
  for (let count = 0; count < PACKETS; count++) receive(spoil([changes, whole, result][below(3)]));
  // Both matter: the client must still hold the very same object, and its content must equal the
  // source.
  expect(client.objects.Get(neighbour.guid)).toBe(mirror);
  expect(mirror.tostring()).toEqual(neighbour.tostring());
  // The intact block carries the whole object, so it must mend whatever damaged packets did to it.
  receive(whole);
  expect(client.objects.Get(own.guid)!.tostring()).toEqual(own.tostring());
});
