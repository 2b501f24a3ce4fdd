import { expect, test, vi } from 'vitest';
import { near, personFrom } from '../../../../../server/people';
import { applicantsOf, friendsOf } from '../../../../../server/rules/people/bonds';
import { befriend } from '../../../../../server/rules/people/friends';
import { profileOf } from '../../../../../server/rules/people/profiles';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { TestGame } from '../../../../../test/support/TestGame';
import { Template } from '../../../data/Template';
import { MAX_FRIEND } from '../../../object/SocialField';
import { PageDef } from '../../PageDef';
import type { FindItem } from './FindItem';

const screen = GameScreen.use();
const tip = (id: number): string => Template.getPhb_goodTempById(id)!.word;

test('whoever was asked shows as asked everywhere; without room for a friend nobody is', async () => {
  const { game } = screen;
  const bea = new TestGame(game.world, 'Bea');
  const list = await screen.open(PageDef.FRIEDN_ADD);
  const row = () =>
    (list.list_tuijian.cells as FindItem[]).find((_, place) => (list.list_tuijian.array[place] as { person: { guid: string } }).person.guid === bea.player.id)!
      .view;
  const details = await screen.open(PageDef.FRIEND_INFO_XIANGQING, JSON.stringify(profileOf(game.world, personFrom(bea.player), game.player)));

  game.change((player) => near(game.world, 1, MAX_FRIEND).forEach((person) => befriend(player, person)));
  await screen.tap(details.btn_invate);
  await screen.tap(row().box_invite);
  expect([screen.tips, applicantsOf(bea.player), details.btn_invate.disabled]).toEqual([[tip(56), tip(56)], [], false]);

  game.change((player) => player.social.SetFriendGuid(0, ''));
  await screen.tap(details.btn_invate);
  expect([applicantsOf(bea.player), details.btn_invate.disabled, row().box_hasInvited.visible]).toEqual([[game.player.id], true, true]);
  bea.leave();
});

test('gifts are said to be on their way only when there are some', async () => {
  const { game } = screen;
  game.change((player) => near(game.world, 1, 2).forEach((person) => befriend(player, person)));
  const { btn_send } = await screen.open(PageDef.SOCIAL_PAGE);
  const send = vi.spyOn(game.network, 'call_gift_friend');
  await screen.tap(btn_send);
  await screen.tap(btn_send);
  // Another friend comes when the day's gifts are used up.
  game.change((player) => {
    befriend(player, near(game.world, 1, 3)[2]);
    player.data.SetFriendGift(Template.getConfigTempById(1).gift_max[0]);
  });
  await screen.tap(btn_send);
  expect([friendsOf(game.player).length, send.mock.calls.length, screen.tips]).toEqual([3, 1, [tip(90), tip(60), tip(60)]]);
});
