/*
 * Checks the page of a star's wheel: what it offers, when a prize is shown and what a turn costs.
 * The tests share a player with SetCurJieQu at 3 and ask cheerStars for their star with that same
 * 3. They change the player or the network between steps, then read the page.
 */
import { expect, it, vi } from 'vitest';
import { give } from '../../../../../server/rules/items';
import { cheerStars } from '../../../data/activity/cheerRules';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use(({ data }) => data.SetCurJieQu(3));

it('leads to the contract of a star whose pages are all there', async () => {
  const [sixingID, wuxingID] = cheerStars(3, 1);
  const { article, cost } = Template.getStarTempById(sixingID)!;
  const look = async () => {
    const { box_spin, btn_get } = await screen.open(PageDef.STAR_ZHUANPAN_PAGE, { sixingID, wuxingID, index: 0 });
    // A hidden button gives false here instead of its label, which is why the first look expects
    // [true, false].
    const shown = [box_spin.visible, btn_get.visible && btn_get.label];
    screen.app.uiRoot.general.close(PageDef.STAR_ZHUANPAN_PAGE);
    return shown;
  };
  expect(await look()).toEqual([true, false]);
  screen.game.change((player) => give(player, [article, cost]));
  expect(await look()).toEqual([false, '前往签约']);
});

it('turns only when the server has drawn, and whoever leaves meanwhile sees what they have won', async () => {
  const [sixingID, wuxingID] = cheerStars(3, 1);
  screen.game.change((player) => {
    give(player, [item.diamonds, 500]);
    player.data.SetCallEndTime(player.world.seconds + 3600);
    // Lessons.
    player.data.SetCallAwardIndex(2);
  });
  const { btn_spin } = await screen.open(PageDef.STAR_ZHUANPAN_PAGE, { sixingID, wuxingID, index: 0 });
  // The call is swallowed, so no draw takes place: the button must come back without a reward
  // page.
  const lost = vi.spyOn(screen.game.app.network, 'call_da_call').mockReturnValue();
  await screen.tap(btn_spin, 1000);
  expect(btn_spin.disabled).toBe(true);
  await screen.pass(9000);
  expect([btn_spin.disabled, screen.isOpen(PageDef.COMMON_REWARD_PAGE)]).toEqual([false, false]);
  // Without this the second tap would be swallowed as well, and no prize could appear.
  lost.mockRestore();
  await screen.tap(btn_spin, 1000);
  expect(screen.isOpen(PageDef.COMMON_REWARD_PAGE)).toBe(false);
  // Closed while the prize is still held back; the reward page must then be there after 1000 more.
  screen.app.uiRoot.general.close(PageDef.STAR_ZHUANPAN_PAGE);
  await screen.pass(1000);
  expect(screen.isOpen(PageDef.COMMON_REWARD_PAGE)).toBe(true);
});

it('is cheaper at once for who has bought diamonds and a VIP level with them', async () => {
  const [sixingID, wuxingID] = cheerStars(3, 1);
  const { lb_cost } = await screen.open(PageDef.STAR_ZHUANPAN_PAGE, { sixingID, wuxingID, index: 1 });
  const before = Number(lb_cost.text);
  screen.game.ask((network) => network.call_recharge(1, '', '', '', 0));
  // Read from the label of the page still open; the floor would turn a price of 55 into 49.
  expect(Number(lb_cost.text)).toBe(Math.floor(0.9 * before));
});
