/*
 * Covers friends across several pages: requests, gifts and the progress of a cooperation. The
 * tests change the world by the server's rules, tap the real buttons, and check the tips and calls
 * as well as the state the server ends with. Spies on the network count requests, since a tip
 * alone would not show whether one was sent.
 */
import { expect, test, vi } from 'vitest';
import { near, personFrom } from '../../../../../server/people';
import { MemorySocket } from '../../../../../server/MemorySocket';
import { applicantsOf, friendsOf } from '../../../../../server/rules/people/bonds';
import { befriend } from '../../../../../server/rules/people/friends';
import { profileOf } from '../../../../../server/rules/people/profiles';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { TestGame } from '../../../../../test/support/TestGame';
import type { Drawing } from '../../../../engine';
import { stageNeed } from '../../../data/people/socialRules';
import { Template } from '../../../data/Template';
import { MAX_FRIEND } from '../../../object/SocialField';
import { PageDef } from '../../PageDef';
import { CooperationStageAward } from './CooperationStageAward';
import type { FindItem } from './FindItem';
import type { SocialFriendItem } from './SocialFriendItem';

const screen = GameScreen.use();
const tip = (id: number): string => Template.getPhb_goodTempById(id)!.word;

test('whoever was asked shows as asked everywhere; without room for a friend nobody is', async () => {
  const { game } = screen;
  const bea = new TestGame(game.world, 'Bea');
  const list = await screen.open(PageDef.FRIEDN_ADD);
  // Looks the row up anew at each call, by the guid in the list's data, so it stays right if the
  // list gives its cells to other people.
  const row = () =>
    (list.list_tuijian.cells as FindItem[]).find((_, place) => (list.list_tuijian.array[place] as { person: { guid: string } }).person.guid === bea.player.id)!
      .view;
  const details = await screen.open(PageDef.FRIEND_INFO_XIANGQING, JSON.stringify(profileOf(game.world, personFrom(bea.player), game.player)));

  // Fills the player's list to the limit after both pages are open, so the pages must check for
  // room at the tap.
  game.change((player) => near(game.world, 1, MAX_FRIEND).forEach((person) => befriend(player, person)));
  await screen.tap(details.btn_invate);
  await screen.tap(row().box_invite);
  // Two taps bring two tips, Bea gets no request, and the button stays usable for a later attempt.
  expect([screen.tips, applicantsOf(bea.player), details.btn_invate.disabled]).toEqual([[tip(56), tip(56)], [], false]);

  game.change((player) => player.social.SetFriendGuid(0, ''));
  await screen.tap(details.btn_invate);
  // The request goes out from the details page, yet the row in the other page has to show it too.
  expect([applicantsOf(bea.player), details.btn_invate.disabled, row().box_hasInvited.visible]).toEqual([[game.player.id], true, true]);
  bea.leave();
});

test('gifts are said to be on their way only when there are some', async () => {
  const { game } = screen;
  game.change((player) => near(game.world, 1, 2).forEach((person) => befriend(player, person)));
  const { btn_send } = await screen.open(PageDef.SOCIAL_PAGE);
  const send = vi.spyOn(game.network, 'call_gift_friend');
  await screen.tap(btn_send);
  // The first tap sends one call and shows tip 90. The second finds nothing left to give and shows
  // tip 60.
  await screen.tap(btn_send);
  // Another friend comes when the day's gifts are used up.
  game.change((player) => {
    befriend(player, near(game.world, 1, 3)[2]);
    // Sets the count of gifts to the day's limit, so the new friend can't get one although none
    // was sent to them: still one call, and tip 60 again.
    player.data.SetFriendGift(Template.getConfigTempById(1).gift_max[0]);
  });
  await screen.tap(btn_send);
  expect([friendsOf(game.player).length, send.mock.calls.length, screen.tips]).toEqual([3, 1, [tip(90), tip(60), tip(60)]]);
});

test('on a slow line each friend gets a gift, and one tap too many asks for nothing', async () => {
  const { game } = screen;
  const { world, network } = game;
  game.change((player) => near(world, 1, 4).forEach((person) => befriend(player, person)));
  const { list_friend: list } = await screen.open(PageDef.SOCIAL_PAGE);
  const send = vi.spyOn(network, 'call_gift_friend');
  const line = vi.spyOn(MemorySocket.prototype as unknown as { soon(run: () => void): void }, 'soon');
  // Every delivery is put off by 100 while the taps are 50 apart, so the next friend is tapped
  // before the answer for the last has come.
  line.mockImplementation((run) => world.clock.once(run, 100, run));
  // Three friends get one tap each and the fourth gets four. A disabled button is left alone but
  // the time still passes, which keeps the rhythm.
  for (const place of [0, 1, 2, 3, 3, 3, 3]) {
    const { btn_send1: button } = (list.cells[place] as SocialFriendItem).view;
    await (button.disabled ? screen.pass(50) : screen.tap(button, 50));
  }
  // Lets the delayed answers arrive before the real delivery is put back and the results are
  // counted.
  await screen.pass(1000);
  line.mockRestore();
  expect([send.mock.calls.length, game.player.data.GetFriendGift()]).toEqual([4, 4]);
});

test('what a cooperation has reached has its colour at once; what comes while one looks fills up', async () => {
  const award = screen.stage.addChild(new CooperationStageAward(screen.app as never));
  const { sprite_mask: mask } = (award as unknown as { view: { sprite_mask: Drawing } }).view;
  /** Whether the colour has come so far: to the right of the circle, and to the left. */
  const reached = () => [70, 15].map((x) => (mask.children[0] as unknown as { containsPoint(point: object): boolean }).containsPoint({ x, y: 43 }));
  award.setData(Template.getXzrwTempById(2)!);
  award.setJD(1, stageNeed(1) / 2);
  const steps = [reached()];
  award.setJD(1, stageNeed(1));
  steps.push(reached());
  // The full need was set just before, but the left point is reached only after time has passed.
  // The first value and the one for stage 2 are probed with no wait.
  await screen.pass(30_000);
  steps.push(reached());
  award.setJD(2, stageNeed(2));
  steps.push(reached());
  award.destroy();
  expect(steps).toEqual([
    [true, false],
    [true, false],
    [true, true],
    [true, true],
  ]);
});
