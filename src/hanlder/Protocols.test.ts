import { expect, it } from 'vitest';
import { ByteArray } from '../core/obj/ByteArray';
import { codecs } from './kind';
import * as messages from './messages';
import { nameOfResult } from './nameOfResult';
import { Operation_Fields } from './Operation_Fields';
import { getFuncName, hanlder, Protocols, readPacket } from './Protocols';

it('has every number once', () => {
  const numbers = Object.values(messages).sort((a, b) => a - b);
  expect(numbers).toEqual(numbers.map((_, place) => place));
  expect(codecs.every((codec) => !codec || codec.fields.every((field) => /^\w+$/.test(field)))).toBe(true);
});

it('names requests and records', () => {
  expect(getFuncName(Protocols.CMSG_TRUMP_CARD_REFRESH)).toBe('trump_card_refresh');
  expect(getFuncName(60_000)).toBeUndefined();
  expect('call_operation_failed' in Protocols.prototype).toBe(false);
  const line = new hanlder.c2s_chat_send();
  hanlder.c2s_chat_send.read(line, new ByteArray(Uint8Array.of(4, 2, 0, 65, 0)));
  expect(line).toEqual({ type: 4, content: 'A' });
});

it('reads the fields it knows', () => {
  const packet = Uint8Array.of(1, 0, 0, 0, 2, 0, 65, 0, 99, 99);
  expect(readPacket(Protocols.SMSG_GET_RANK_INFO_RESULT, new ByteArray(packet))).toEqual({ typ: 1, data: 'A' });
  expect(readPacket(Protocols.CMSG_TRUMP_CARD_REFRESH, new ByteArray())).toEqual({});
  expect([Protocols.SMSG_UD_OBJECT, Protocols.SMSG_UD_CONTROL_RESULT, 60_000].map((kind) => readPacket(kind, new ByteArray()))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

it('knows results by the name that rules use, refusals by their code', () => {
  const { OPRATE_STAR, OPRATE_JITUAN_EXIT, OPRATE_JITUAN_EXIT_FIGHT } = Operation_Fields;
  expect([nameOfResult(OPRATE_STAR, 1), nameOfResult(OPRATE_JITUAN_EXIT, OPRATE_JITUAN_EXIT_FIGHT), nameOfResult(99, 1)]).toEqual([
    'DRAWN',
    'OPRATE_JITUAN_EXIT_FIGHT',
    '99_1',
  ]);
});
