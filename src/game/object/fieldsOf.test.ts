/*
 * Checks the accessors that fieldsOf makes from slot tables against plain reads by slot number.
 * Values go in through a named setter and come out through GetByte, GetUInt32 and the like, so a
 * wrong offset, stride or width shows. The later tests cover inheritance, gaps in a table, and
 * recorded objects.
 */
import { expect, test } from 'vitest';
import { GuidObject } from '../../core/obj/GuidObject';
import { ActivityField } from './ActivityField';
import { GlobalObjectField } from './GlobalObjectField';
import { JiTuanMainField } from './JiTuanMainField';
import { MailField } from './MailField';
import { FILM_STATE_START, PLAYERDATA_INT_BYTE1, PlayerDataField } from './PlayerDataField';
import { recorded } from './recorded';
import { SocialField } from './SocialField';
import { StarField } from './StarField';
import * as playerdata from './slots/playerdata';

test('fields lie where the server has them', () => {
  const player = new PlayerDataField();
  player.SetFilmState(FILM_STATE_START);
  player.SetPlayerBit(40, true);
  // A double fills slots 187 and 188, so the bits start at 189: bit 40 is bit 8 of slot 190, read
  // as 256.
  player.SetTodayTicket(1.5);
  player.SetZhuXianVal(3, 12);
  expect([player.GetByte(PLAYERDATA_INT_BYTE1, 3), player.GetByte1(3), player.GetUInt32(190), player.GetDouble(187), player.GetUInt16(313, 1)]).toEqual([
    7, 7, 256, 1.5, 12,
  ]);

  // Records lie 70 slots apart: 21 + 9 * 70 = 651, and byte 15 is byte 3 of the third slot after
  // it, 654.
  const activity = new ActivityField();
  activity.SetActGiftBag(9, 15, 3);
  activity.SetActDialCount(2, 8);
  expect([activity.GetByte(654, 3), activity.GetUInt16(154, 0)]).toEqual([3, 8]);

  const stars = new StarField();
  stars.SetStarBit(2, 1, true);
  stars.SetStarName(2, '小明');
  expect([stars.IsJoinFilmFest(2), stars.IsStarTour(2), stars.GetStr(10)]).toEqual([true, false, '小明']);

  const group = new JiTuanMainField();
  group.SetMemberMaxTicket(49, 7);
  group.SetMemberName(49, '阿美');
  expect([group.GetDouble(169 + 30 * 49), group.GetStr(38 + 20 * 49)]).toEqual([7, '阿美']);
});

test('a packed slot by numbers is that of the first record', () => {
  const mails = new MailField();
  // The state lands in record 2, so GetMailByte, which takes no record, still reads 0.
  mails.SetMailState(2, 1);
  expect([mails.GetMailState(2), mails.GetMailByte(0), mails.GetByte(10, 0)]).toEqual([1, 0, 1]);
});

test('flags of all friends are one long set', () => {
  const friends = new SocialField();
  // The index runs past 32 bits, so GetBit and SetBit must carry it into later slots.
  friends.SetFriendBit(32 * 49 + SocialField.FRIEND_BIT_QIYE_SC, true);
  expect(friends.GetUInt32(299)).toBe(8);
});

test('a manager has the fields and constants of its kind', () => {
  class StarMgr extends StarField {
    signed(): number {
      return StarMgr.MAX_STAR_INI + this.GetStarId(0);
    }
  }
  expect(new StarMgr()).toBeInstanceOf(GuidObject);
  // An empty object reads 0, which leaves the constant inherited as a static.
  expect(new StarMgr().signed()).toBe(50);
  // @ts-expect-error A name that no field has.
  expect(new StarMgr().GetStarNme).toBeUndefined();
  // @ts-expect-error Named flags are only read.
  expect(new StarMgr().SetStarTour).toBeUndefined();
  expect(new GlobalObjectField().Get__FeiQiInt()).toBe(0);
});

test('fields of a kind follow one another without a gap', () => {
  // Limits have no row and drop out here.
  const fields = Object.entries(playerdata).flatMap(([constant, value]) => playerdata.slots.find(constant, value) ?? []);
  const elements = { u32: 1, i32: 1, f32: 1, text: 1, f64: 0.5, half: 2, byte: 4, bit: 32 };
  for (const texts of [false, true]) {
    const rows = fields.filter(({ view }) => (view === 'text') === texts).sort((one, two) => one.slot - two.slot);
    expect(rows.length).toBe(texts ? 57 : 204);
    // After slice(1), rows[index] is the field before. A single value has count 0 but takes one
    // element, and a partly filled slot counts whole.
    rows.slice(1).forEach(({ slot }, index) => expect(slot).toBe(rows[index].slot + Math.ceil((rows[index].count || 1) / elements[rows[index].view])));
  }
});

test('the server has the same fields, and records what is set', () => {
  const player = recorded('playerdata', '1');
  player.SetDollar(5);
  expect([player.guid, player.changed, player.GetDouble(32)]).toEqual(['playerdata.1', true, 5]);
});
