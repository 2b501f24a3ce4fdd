/*
 * Plays chat through the real pages against a game whose server runs in the same process. Each
 * test prepares the world with the server's own rules, acts through the page's fields and buttons,
 * and then compares what the page shows with what the server has kept. The first test needs no
 * page: it takes a line view straight from its pool.
 */
import { expect, test } from 'vitest';
import { ChatItem } from '../../../object/ChatItem';
import { CHAT_TYPE_LOCAL, CHAT_TYPE_LOCAL_SYSTEM } from '../../../object/GlobalWorldMsgField';
import { ObjectPools } from '../../../../utils/ObjectPools';
import { item } from '../../../data/item';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { befriend } from '../../../../../server/rules/people/friends';
import { bondOf } from '../../../../../server/rules/people/bonds';
import { near, personFrom, town } from '../../../../../server/people';
import { found, join, leave, membership } from '../../../../../server/rules/groups/membership';
import { ChatMgr } from '../../../managers/ChatMgr';
import { countOf, give } from '../../../../../server/rules/items';
import { PageDef } from '../../PageDef';
import { ChatLineView } from './ChatLineView';

const screen = GameScreen.use();

test('a line that is used again for a notice has the dark ground on which its bright letters can be read', () => {
  const line = ObjectPools.malloc(ChatLineView, [screen.app as never]);
  const say = (type: number): void => {
    const item = new ChatItem();
    item.init('', 'v_1,Ada', type, 1, 'Hello');
    line.init(item);
  };
  say(CHAT_TYPE_LOCAL);
  // The same view goes into the pool and out again between the two lines, so a look left over from
  // the first would show on the second.
  line.intoPool();
  line.outPool();
  say(CHAT_TYPE_LOCAL_SYSTEM);
  const { box_notice, img_notice } = (line as unknown as { view: { box_notice: { visible: boolean }; img_notice: { skin: string } } }).view;
  // Both are checked together: the notice box has to be visible and its picture has to be the dark
  // one.
  expect([box_notice.visible, img_notice.skin]).toEqual([true, 'ui/tongyong/kit_dark.png']);
  line.destroy();
});

test('after midnight lines of yesterday carry their date', async () => {
  const { panel_chat } = await screen.open(PageDef.CHAT_PAGE);
  screen.game.ask((network) => network.call_chat_send(CHAT_TYPE_LOCAL, '你好'));
  // The town answers later.
  const line = panel_chat.children.at(-1) as unknown as { view: { lab_time: { text: string } } };
  // The text is read before the clock moves, because the same view is expected to change its own
  // label later.
  const before = line.view.lab_time.text;
  // The time ends in 12:30 before and after, so exactly the date in front of it is new.
  screen.game.sleep(24);
  expect([before, line.view.lab_time.text]).toEqual(['12:30', expect.stringMatching(/月.*日.*12:30$/)]);
});

test('a talk with a friend shows all its lines, and a line that is refused is there to be mended', async () => {
  const { game } = screen;
  const [friend] = near(game.world, 1, 1);
  game.change((player) => {
    befriend(player, friend);
    const time = game.world.seconds - 100;
    // The fifty lines are written straight into the bond on the server before the page opens, so
    // the page has to load them all; none arrives as a new message.
    bondOf(game.world, player.id, friend.guid).lines = Array.from({ length: 50 }, (_, line) => ({ talk_guid: friend.guid, message: `${line}`, time }));
  });
  const { panel_chat, txt_input, btn_send } = await screen.open(PageDef.SOCIAL_CHAT_PAGE, friend.guid);
  expect(panel_chat.children).toHaveLength(50);
  txt_input.text = '去你妈的票房';
  await screen.tap(btn_send);
  // A refusal leaves both the text and the open input field. The accepted line below does the
  // opposite: it empties the field, hides it and ends up last in the bond.
  expect([game.results, txt_input.text, txt_input.visible]).toEqual([['OPRATE_CHAT_ERROR_CONTENT'], '去你妈的票房', true]);
  txt_input.text = '我妈妈的票房';
  await screen.tap(btn_send);
  expect([txt_input.text, txt_input.visible, bondOf(game.world, game.player.id, friend.guid).lines.at(-1)?.message]).toEqual(['', false, '我妈妈的票房']);
});

test('who is removed from a group while they write there hears it, and keeps their line', async () => {
  const { game } = screen;
  // Somebody else chairs the group, and the player joins as a further member.
  game.change(({ world }) => join(found(world, { name: '银河', icon: 0, chairman: town(world)[90] }), personFrom(game.player)));
  const { tab_type, txt_input } = await screen.open(PageDef.CHAT_PAGE);
  tab_type.selectedIndex = ChatMgr.TYPE_JITUAN;
  txt_input.text = '大家好';
  // The removal happens on the server while the draft stands in the field, so the page learns of
  // it from the change alone. It must go back to the local tab, hide the group's tab, keep the
  // draft and show one tip.
  game.change((player) => {
    const { group, place } = membership(player)!;
    leave(group, place);
  });
  expect([tab_type.selectedIndex, tab_type.items[ChatMgr.TYPE_JITUAN].visible, txt_input.text, screen.tips]).toEqual([
    ChatMgr.TYPE_LOCAL,
    false,
    '大家好',
    [expect.stringContaining('不在这个集团')],
  ]);
});

test('a loudspeaker is spent on the line that is taken, and one that is refused can be mended', async () => {
  const { game } = screen;
  game.change((player) => give(player, [item.loudspeaker, 1]));
  // Counted after the gift and before both attempts, so one less at the end means that the refused
  // line cost nothing and the accepted one cost a single loudspeaker.
  const before = countOf(game.player, item.loudspeaker);
  const { txt_input, btn_send } = await screen.open(PageDef.CHAT_LABA);
  txt_input.text = '去你妈的票房';
  await screen.tap(btn_send);
  expect([screen.isOpen(PageDef.CHAT_LABA), txt_input.text]).toEqual([true, '去你妈的票房']);
  txt_input.text = '我妈妈的票房';
  await screen.tap(btn_send);
  expect([screen.isOpen(PageDef.CHAT_LABA), countOf(game.player, item.loudspeaker)]).toEqual([false, before - 1]);
});
