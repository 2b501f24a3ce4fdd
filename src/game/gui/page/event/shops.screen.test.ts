/*
 * Buys in three shops of the themed event and checks the diamonds, buttons and reward pages that
 * follow. Each test opens its own panel, which first needs a day to pass and the event information
 * to be fetched. Costs are read from the screen, so the tests hold whatever the tables charge.
 */
import { expect, it } from 'vitest';
import { give } from '../../../../../server/rules/items';
import type { Node, Picture } from '../../../../engine';
import type { activity } from '../../../../ui';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import type { GiftPack } from './GiftPack';
import type { Exchange, RenderFuli } from './RenderFuli';

const { ACTIVITY_ZHUTI_MAIN_PAGE: event, COMMON_REWARD_PAGE: reward } = PageDef;

/**
 * The sums below count what was spent as 5000 less what is left, so this start must match them.
 */
const screen = GameScreen.use(({ data }) => data.SetDiamond(5000));

/** Opens a panel of the event that comes on the second day. */
async function openPanel<Panel>(picture: string): Promise<Panel> {
  screen.game.sleep(24);
  await screen.pass(2500);
  screen.game.app.activityMgr.updateactivityHuoDonginfo();
  const { box_btn, box_tab } = (await screen.open(event)) as unknown as activity.ZhuTiHuoDongUI;
  await screen.tap(
    (box_btn.children as Picture[]).find(({ skin }) => skin.includes(picture))!,
    1000,
  );
  return box_tab.children[0] as Panel;
}
const diamonds = () => screen.game.player.data.GetDiamond();

it('sells a pack until none is left, and then shows its stamp', async () => {
  const packs = await openPanel<activity.ZhuTiHuoDong_LBUI>('btn_qmlb');
  const [, second] = packs.list_czhl.cells as GiftPack[];
  await screen.tap(second.view.box_all as Node);
  // Read after the tap, because the price shown belongs to the chosen pack.
  const cost = Number(packs.lb_cost.text);
  // The second pack is sold three times, so the third purchase must bring the stamp.
  for (let left = 3; left > 0; left--) await screen.tap(packs.bnt_start, 1000);
  expect([5000 - diamonds(), packs.bnt_start.visible, packs.img_sellout.visible, screen.isOpen(reward)]).toEqual([3 * cost, false, true, true]);
});

it('exchanges as soon as there is enough', async () => {
  const wishes = await openPanel<activity.ZhuTiHuoDong_FLUI>('btn_qmfl');
  const [first] = wishes.list_czhl.cells as RenderFuli[];
  const { wish } = wishes.list_czhl.array[0] as Exchange;
  // Just enough for one exchange, so the second tap finds too little.
  screen.game.change((player) => give(player, wish.need));
  await screen.tap(first.view.btn_dh, 1000);
  await screen.tap(first.view.btn_dh, 1000);
  // The second time it leads to where more can be had.
  expect(screen.isOpen(PageDef.STUFF_GET_PATH_PAGE)).toBe(true);
});

it('gets cheaper together', async () => {
  const group = await openPanel<activity.ZhuTiHuoDong_TGUI>('btn_tgfl');
  // Both are read before buying, since the purchase may change what the panel shows.
  const [price, now] = [group.lab_price0, group.lab_spend].map(({ text }) => Number(text));
  expect(now).toBeLessThanOrEqual(price);
  await screen.tap(group.btn_buy, 1500);
  expect([5000 - diamonds(), screen.isOpen(reward), group.lab_fx.text]).toEqual([now, true, expect.stringContaining('当前可返现')]);
});
