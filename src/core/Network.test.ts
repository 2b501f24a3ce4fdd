/*
 * Drives a Network from both ends without a real connection: requests leave through the call_
 * methods into fake sockets that record the bytes, and hand-made bytes come back through the
 * socket callbacks. Network, socket list and clock are new for each test, so neither key nor
 * handlers carry over. Scrambled packets are read back with a separate Encipher, which must meet
 * them in the order of sending. A fake socket never tells by itself that it has opened or ended;
 * the test has to do so.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { causedErrors } from '../../test/support/errors';
import { Clock } from '../base/Clock';
import { type Packet, Protocols } from '../hanlder/Protocols';
import { Encipher } from './Encipher';
import { EV_CLOSED, EV_CONNECT, Network } from './Network';
import { ByteArray } from './obj/ByteArray';
import { settings } from './settings';
import type { Socket } from './SocketClient';

/** Stands in for the browser's socket. */
class FakeSocket implements Socket {
  binaryType = '';
  onopen: Socket['onopen'] = null;
  onmessage: Socket['onmessage'] = null;
  onclose: Socket['onclose'] = null;
  onerror: Socket['onerror'] = null;
  readonly sent: number[][] = [];
  closed = false;

  constructor(readonly url: string) {}

  send(data: Uint8Array): void {
    // A copy, so nothing done to the buffer after sending can change what is compared.
    this.sent.push([...data]);
  }

  /**
   * Only notes the call and leaves onclose alone, so a test can hold a socket that is closing but
   * silent.
   */
  close(): void {
    this.closed = true;
  }
}

let sockets: FakeSocket[];
let network: Network;
let clock: Clock;

const tell = (socket: FakeSocket, event: 'onopen' | 'onclose') => socket[event]!(undefined as never);
/**
 * Comes in as an ArrayBuffer on the newest socket; the first two bytes are the kind, low byte
 * first.
 */
const receive = (...bytes: number[]) => sockets.at(-1)!.onmessage!({ data: Uint8Array.from(bytes).buffer as never });
/**
 * Needs a network that is neither open nor opening: otherwise connect does nothing and the former
 * socket is told again.
 */
const open = () => {
  network.connect();
  tell(sockets.at(-1)!, 'onopen');
  return sockets.at(-1)!;
};

beforeEach(() => {
  sockets = [];
  clock = new Clock(0);
  network = new Network('test', {
    clock,
    open(url) {
      sockets.push(new FakeSocket(url));
      return sockets.at(-1)!;
    },
  });
  // Without address, port and sid connect would only log an error and open no socket.
  network.setRemotePoint('game.test', 443, 12);
});

/** What the server makes of a packet: the scrambler is its own inverse. */
const readable = (encipher: Encipher, packet: number[]) => {
  const stream = new ByteArray(Uint8Array.from(packet));
  // Works in place and moves the key on, so one Encipher can read each packet only once and in
  // turn.
  encipher.encipher_encode(stream);
  return [...stream.buffer];
};

it('sends scrambled packets that the other end can read', () => {
  const socket = open();
  expect(socket.url).toBe('wss://game.test:443/s12');
  network.call_chat_send(1, 'abc');
  network.call_update_friend();
  network.call_login(-1, '', '', '', 'zh');
  const [chat, update, login] = socket.sent;
  expect(chat.slice(0, 8)).not.toEqual([13, 0, 1, 4, 0, 97, 98, 99]);
  expect(update).toEqual([31, 0]);
  const other = new Encipher();
  // Kind 13 in two bytes, the type 1, the size 4 that includes the closing zero, then the letters
  // and that zero.
  expect(readable(other, chat)).toEqual([13, 0, 1, 4, 0, 97, 98, 99, 0]);
  expect(readable(other, update)).toEqual([31, 0]);
  // The -1 goes out as the byte 255, and 'zh' as size 3, two letters and a zero.
  expect(readable(other, login)).toEqual([11, 0, 255, 1, 0, 0, 1, 0, 0, 1, 0, 0, 3, 0, 122, 104, 0]);
});

it('starts each connection with the same key and changes it with every scrambled packet', () => {
  const keys = (encipher: Encipher) =>
    [0, 1].map(() => {
      const zeros = new ByteArray(new Uint8Array(9));
      encipher.encipher_encode(zeros);
      // Both whole words come out alike, so one key serves the whole packet; the ninth byte fills
      // no word and stays as it was.
      expect([zeros.getByte(8), zeros.getInt32(0)]).toEqual([0, zeros.getInt32(1)]);
      return zeros.getInt32(0);
    });
  const [first, second] = keys(new Encipher());
  // The sum wraps to a signed 32-bit number, as getInt32 gives it: 2147483647 + 1 would become
  // -2147483648.
  expect((first + settings.KEY_ADDEND) | 0).toBe(second);
  const socket = open();
  network.call_chat_send(0, 'one');
  // Without this the network would still count as connected, and the next connect would return at
  // once.
  tell(socket, 'onclose');
  const next = open();
  network.call_chat_send(0, 'one');
  expect(next.sent).toEqual(socket.sent);
});

it('drops packets while there is no connection, and those that a filter keeps back', () => {
  const lost = vi.fn();
  network.on(Network.SEND_MSG_NOT_CONNECTED, lost);
  network.call_login(0, '', '', '', '');
  expect(lost).toHaveBeenCalledWith(network);
  const socket = open();
  // A filter names what may pass, so adding this one kind holds back the login.
  network.addCmdFilter(Protocols.CMSG_GET_SESSION);
  network.call_login(0, '', '', '', '');
  expect(socket.sent).toEqual([]);
  network.removeCmdFilter(Protocols.CMSG_GET_SESSION);
  network.call_chat_send(0, '');
  // A fresh Encipher can read this packet, so the login that was held back has used up no key.
  expect(readable(new Encipher(), socket.sent[0])).toEqual([13, 0, 0, 1, 0, 0]);
});

it('hands decoded messages to their handlers in order', () => {
  open();
  const heard: unknown[] = [];
  // push returns the new length, which is not true, so this handler stays registered, unlike the
  // second.
  const first = { hear: (kind: number, { type, reason, data }: Packet<'s2c_operation_failed'>) => heard.push([kind, type, reason, data]) };
  const second = {
    hear() {
      heard.push('second');
      return true;
    },
  };
  const late = { hear: () => heard.push('late') };
  // Joins the list while it is being walked, and the walk checks the length at each step, so late
  // hears this same message.
  const third = { hear: () => network.addHanlder(Protocols.SMSG_OPERATION_FAILED, late, late.hear) };
  network.addHanlder(Protocols.SMSG_OPERATION_FAILED, first, first.hear);
  network.addHanlder(Protocols.SMSG_OPERATION_FAILED, second, second.hear);
  network.addHanlder(Protocols.SMSG_OPERATION_FAILED, third, third.hear);
  // Kind 5, type 3, reason 5, a text of size 2 ('1' and its zero), and a spare byte 99 that the
  // message leaves unread.
  const result = [5, 0, 3, 0, 5, 0, 2, 0, 49, 0, 99];
  receive(...result);
  expect(heard).toEqual([[5, 3, 5, '1'], 'second', 'late']);
  heard.length = 0;
  // Only marks late as removed; the next message reaches third first, whose adding takes the mark
  // away again.
  network.removeHanlder(Protocols.SMSG_OPERATION_FAILED, late, late.hear);
  receive(...result);
  expect(heard).toEqual([[5, 3, 5, '1'], 'late']);
});

it('keeps the place of a handler that is removed and added again', () => {
  open();
  const heard: string[] = [];
  const callers = ['a', 'b'].map((name) => ({ hear: () => void heard.push(name) }));
  for (const caller of callers) network.addHanlder(Protocols.MSG_PING_PONG, caller, caller.hear);
  // No message comes between removing and adding, so the marked entry is still in the list and
  // keeps its place before 'b'.
  network.removeHanlder(Protocols.MSG_PING_PONG, callers[0], callers[0].hear);
  network.addHanlder(Protocols.MSG_PING_PONG, callers[0], callers[0].hear);
  receive(1, 0);
  network.removeHanlder(Protocols.MSG_PING_PONG, callers[0], callers[0].hear);
  receive(1, 0);
  expect(heard).toEqual(['a', 'b', 'b']);
});

it('lets every handler of a raw packet read from its start', () => {
  open();
  const heard: number[] = [];
  const hear = (_kind: number, stream: ByteArray) => void heard.push(stream.readUint8());
  network.addHanlder(Protocols.SMSG_UD_OBJECT, 'a', hear);
  // The same method counts as a second handler because its caller differs; with 'a' again nothing
  // would be added.
  network.addHanlder(Protocols.SMSG_UD_OBJECT, 'b', hear);
  receive(7, 0, 42);
  expect(heard).toEqual([42, 42]);
});

it('survives a packet that is too short', () => {
  open();
  const heard = vi.fn();
  network.addHanlder(Protocols.MSG_FIND_FRIEND, null, heard);
  // The text claims 200 bytes but one follows. The read throws, and the socket's listener reports
  // the error instead of passing it on.
  receive(15, 0, 200, 0, 65);
  expect(heard).not.toHaveBeenCalled();
  expect(causedErrors()).toEqual(['200 bytes at 4 lie outside a buffer of 5.']);
  receive(15, 0, 2, 0, 65, 0);
  expect(heard).toHaveBeenCalledWith(15, { data: 'A' });
});

it('has one socket at a time and ignores a former one', () => {
  const heard: string[] = [];
  network.addHanlder(EV_CONNECT, heard, () => void heard.push('open'));
  network.addHanlder(EV_CLOSED, heard, () => void heard.push('closed'));
  network.connect();
  network.connect();
  expect(sockets.length).toBe(1);
  // Past the 10000 milliseconds that a socket has to open, so it is closed and its loss told
  // without any onclose.
  clock.advance(11000);
  expect([heard, sockets[0].closed]).toEqual([['closed'], true]);
  open();
  // The network now holds sockets[1], so whatever the first one tells is dropped.
  tell(sockets[0], 'onopen');
  tell(sockets[0], 'onclose');
  expect(heard).toEqual(['closed', 'open']);
  network.close();
  // The closing socket has not told its end yet; the next one does not wait for it.
  open();
  tell(sockets[1], 'onclose');
  expect([heard, network.connected]).toEqual([['closed', 'open', 'open'], true]);
});

it('counts traffic by kind when asked to', () => {
  open();
  network.flowStatistics = true;
  for (let line = 0; line < 11; line++) network.call_chat_send(1, '');
  network.call_update_friend();
  receive(1, 0);
  // Eleven chat packets of 6 bytes make 66, and one of 2 bytes brings the total to 68. The two
  // bytes of the kind count too.
  expect(network.sendFlowInfo).toEqual({ codes: { 13: 66, 31: 2 }, total: 68 });
  expect(network.receiveFlowInfo?.codes).toEqual({ 1: 2 });
  // Twelve were sent and the first two have dropped out, which leaves nine of 13 and the 31.
  expect(network.sendRecordData).toEqual([13, 13, 13, 13, 13, 13, 13, 13, 13, 31]);
});
