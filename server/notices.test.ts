/*
 * Checks what gives way when the town's chat or a mailbox is full. Both are filled to the last
 * place first, and then a little more is written. The clock stands still unless a test moves it,
 * so the order of lines can't come from passing time.
 */
import { beforeAll, expect, it } from 'vitest';
import { Clock } from '../src/base/Clock';
import { EnumToString } from '../src/game/data/EnumToString';
import { MIDDAY } from '../test/support/midday';
import { loadTables } from '../test/support/tables';
import { post } from './rules/people/letters';
import { announce } from './notices';
import { World } from './World';

beforeAll(loadTables);

const open = () => new World({ clock: new Clock(MIDDAY) });

it('tells the town line by line, and what players wrote stays theirs', () => {
  const world = open();
  const chat = world.object('globalworldmsg', 'global');
  world.act(() => {
    for (let line = 0; line < 50; line++) announce(world, `${line}`);
    announce(world, '<b>{0}</b>：{1} 100%', '】<i>%3Ci%3E {1}', 'a_b,c');
  });
  const times = Array.from({ length: 50 }, (_, place) => chat.GetLocalChatTime(place));
  // The 51st line goes to place 50 % 50 = 0, over "0", while "1" stays at place 1. Each line is
  // dated at least a second after the one before, so place 0 is one ahead of place 49.
  expect([times[0] - times[49], new Set(times).size, chat.GetLocalChatMsg(1), chat.GetLocalChatGuid(0), chat.GetLocalChatType(0)]).toEqual([
    1,
    50,
    '1',
    'system',
    1,
  ]);
  // "%3C" left as "%253C" and is "%3C" again after one decoding. The braces of {1} were encoded
  // too, so the second name isn't put into the first.
  const shown = EnumToString.getServerName(EnumToString.getGongGaoText(chat.GetLocalChatMsg(0)).msg);
  expect(shown).toBe('<b>】&lt;i&gt;%3Ci%3E {1}</b>：a_b,c 100%');
});

it('puts a letter where none is missed', () => {
  const world = open();
  const player = world.player('ada_1');
  const { mail } = player;
  const placeOf = (title: string): number => Array.from({ length: 100 }, (_, place) => mail.GetMailTitle(place)).indexOf(title);
  const send = (title: string, goods: number[] = [], days = 0): number => {
    world.act(() => post(player, { title, text: '', goods, days }));
    return placeOf(title);
  };
  for (let letter = 0; letter < 100; letter++) send(`${letter}`, [1, 50], letter === 40 ? 1 / 86_400 : 0);
  mail.SetMailState(7, 1);
  mail.SetMailState(9, 2);
  const goods = [1, 1];
  // The order counts: the first letter replaces the one with state 2 and brings no goods, so the
  // second may replace it in turn. That one holds goods, so the third falls on place 0.
  expect([placeOf('99'), send('over one that was taken'), send('over one that holds nothing', goods), send('over the oldest', goods)]).toEqual([99, 9, 9, 0]);
  world.clock.advance(1000);
  // What holds something doesn't end.
  expect([send('over the oldest again', goods), mail.GetMailItems(40)]).toEqual([0, '1,50']);
  // An envelope has room for fourteen things.
  for (const taken of [20, 21]) mail.SetMailState(taken, 2);
  // These are 30 numbers: 28 of them, for fourteen things, fill place 20, and the last two go to
  // place 21.
  const things = Array.from({ length: 15 }, (_, thing) => [thing + 1, 1]).flat();
  send('much', things);
  expect([20, 21].map((place) => [mail.GetMailTitle(place), mail.GetMailItems(place)])).toEqual([
    ['much', things.slice(0, 28).join()],
    ['much', things.slice(28).join()],
  ]);
});
