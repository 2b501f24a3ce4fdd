/*
 * Plays through the shop pages on a game screen: tests open a page, tap its controls or change the
 * player, let time pass, and then compare what the views show with what the player holds. The
 * shared `screen` gives access to both sides, the pages through `app.uiRoot` and the world through
 * `game`. Waits matter, since pages open, animate and redraw over time. Longer stories cover
 * packs, cards, funds, the bag and weekly targets; the last test runs one short check over a list
 * of pages.
 */
import { expect, it } from 'vitest';
import { weekCounters } from '../../../../../content/tables/counters';
import { DAY } from '../../../../../server/calendar';
import { give } from '../../../../../server/rules/items';
import { item, lesson, pack } from '../../../data/item';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_PLAYER_BIT } from '../../../object/PlayerDataField';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { WXTool } from '../../../../platform/WXTool';
import { PageDef } from '../../PageDef';
import type { SevendayTargetRender, Target } from './SevendayTargetRender';

const screen = GameScreen.use();
const me = () => screen.game.app.player!;

it('leads from the smallest pack to the gift that comes with it, and to a card that brings something every day', async () => {
  const { general } = screen.app.uiRoot;
  // Collects the text of each question about a price, so that the order and number of purchases
  // can be checked further down.
  const prices: string[] = [];
  // The player agrees to whatever it costs.
  Object.assign(screen.app.uiRoot, { alert: (text: string, confirm: () => void) => (prices.push(text), confirm()) });
  const first = await screen.open(PageDef.CHONGZHI_PAGE);
  // This button asks for no money itself; it leads to the page where the packs are sold.
  await screen.tap(first.btn_buy, 1500);
  const vip = screen.view(PageDef.VIP_PRIVILEGE_PAGE);
  // Read before the tap, so that the check sees only what the pack adds.
  const diamonds = me().GetDiamond();
  await screen.tap(vip.list_charge.cells[0], 1500);
  expect([me().GetDiamond() - diamonds, me().GetVip(), vip.clip_vip.value]).toEqual([120, 2, '2']);
  // It goes on with what the new level gives.
  expect([vip.panel_tq.visible, vip.view_tq_1.lab_privilege_title.text]).toEqual([true, expect.stringContaining('VIP2')]);
  general.close(PageDef.VIP_PRIVILEGE_PAGE);

  // Once something has been bought, the button for buying gives way to the one for the gift.
  expect([first.btn_buy.visible, first.btn_Receive.visible]).toEqual([false, true]);
  await screen.tap(first.btn_Receive);
  expect(screen.game.app.activityMgr.getCurZhongZhiId()).toBe(8);
  general.close(PageDef.CHONGZHI_PAGE);

  const cards = await screen.open(PageDef.YUEKA_PAGE);
  await screen.tap(cards.btn_buy_1);
  // Exactly two questions so far: the pack for 6 and the card for 30.
  expect(prices).toEqual([expect.stringContaining('6元'), expect.stringContaining('30元')]);
  // The test sends the success event itself, with 16, the product number that the page of the
  // cards uses for its first card.
  screen.game.app.wxTool.event(WXTool.EVENT_RECHARGE_SUCCESS, 16);
  // `btn_close` takes no input for the first 900 ms, so a tap without this wait would do nothing.
  await screen.pass(1500);
  await screen.tap(screen.view(PageDef.YUEKAJIHUO_PAGE).btn_close);
  // Days are rounded down: a moment after the purchase a little less than 30 days is left, which
  // shows as 29.
  expect(cards.lb_leave_1.text).toBe('剩29天');
  for (let day = 0; day < 2; day++) {
    const before = me().GetDiamond();
    // The second tap must bring nothing: both together give 80 diamonds, and the button has made
    // way for the stamp.
    for (let tap = 0; tap < 2; tap++) await screen.tap(cards.btn_buy_1);
    expect([me().GetDiamond() - before, cards.btn_buy_1.visible, cards.img_yilinqu_1.visible]).toEqual([80, false, true]);
    // Clears the mark for today as a new day would, so that the second round can take the gift
    // again.
    screen.game.change(({ data }) => data.SetPlayerBit(6, false));
  }
});

it('sells a card again that ends while one looks at it, and not to who taps for its last gift', async () => {
  const asked: string[] = [];
  Object.assign(screen.app.uiRoot, { alert: (text: string) => asked.push(text) });
  // The card has 5 seconds left, enough to see it running before it ends.
  screen.game.change(({ data, world }) => data.SetYueKa(world.seconds + 5));
  const { btn_buy_1, box_leave_1 } = await screen.open(PageDef.YUEKA_PAGE);
  const look = () => [btn_buy_1.label, box_leave_1.visible];
  expect(look()).toEqual(['领取', true]);
  // Small steps make the next tap fall right after the redraw that ends the card, when a player
  // may still mean to take the gift.
  while (box_leave_1.visible) await screen.pass(20);
  await screen.tap(btn_buy_1);
  // The label has changed already, yet this first tap asks for no money; the next one does.
  expect([look(), asked]).toEqual([['再次激活', false], []]);
  await screen.tap(btn_buy_1);
  expect(asked).toEqual([expect.stringContaining('30元')]);
});

it('keeps the star of a fund in their place while a day is taken', async () => {
  screen.game.ask((network) => network.call_recharge(20, '', '', '', 0));
  const { btn_tab, img_start1, btn_get1, list_start1 } = await screen.open(PageDef.LICAIJIJIN_PAGE);
  btn_tab.selectedIndex = 1;
  // The node itself is kept, since the check below is about identity: a new star that looks the
  // same would fail.
  const star = img_start1.children.at(-1);
  await screen.tap(btn_get1);
  expect([list_start1.array[0], img_start1.children.at(-1) === star]).toEqual([expect.objectContaining({ isGet: true }), true]);
});

it('shows what lies in the bag, and keeps the place of what is used up', async () => {
  screen.game.change((player) => give(player, [pack(1), 2, item.luckyCoin, 3, lesson(0, 2), 7, item.dollars, 1e6]));
  const bag = await screen.open(PageDef.BEI_BAO);
  const page = screen.app.uiRoot.general.getPage(PageDef.BEI_BAO)!;
  const cells = bag.list_item.array.length;
  // The list has 100 places however few items are given.
  expect(cells).toBe(100);
  // The list reports a click by place, so the place is looked up from the item's id.
  const place = screen.game.app.itemMgr.getItems(0).findIndex(({ oid }) => oid === pack(1));
  bag.list_item.emit('cellClick' as never, place as never);
  expect([bag.btn_use.visible, bag.btn_sell.visible, bag.btn_compose.visible]).toEqual([true, false, false]);
  await screen.tap(bag.btn_use, 800);
  const use = screen.view(PageDef.ITEM_USE);
  await screen.tap(use.btn_max);
  await screen.tap(use.btn_sure, 800);
  // Both packs are gone, so the lookup gives null, but the page still has a selected place.
  expect([screen.isOpen(PageDef.ITEM_USE), screen.game.app.itemMgr.getItemByEntry(0, pack(1)), page.selectPosIndex >= 0]).toEqual([false, null, true]);

  bag.btn_tab.selectedIndex = 1;
  await screen.pass(700);
  const material = screen.game.app.itemMgr.getItems(1).findIndex(({ oid }) => oid === lesson(0, 2));
  bag.list_item.emit('cellClick' as never, material as never);
  await screen.tap(bag.btn_compose, 800);
  const exchange = screen.view(PageDef.ITEM_EXCHANGE_PAGE);
  await screen.tap(exchange.btn_max);
  // Of 7 lessons, two exchanges use 6, three each, and the check at the end finds 1 left.
  expect(exchange.txt_input.text).toBe('2');
  await screen.tap(exchange.btn_compose, 1000);
  expect(screen.game.app.itemMgr.getItemCount(1, lesson(0, 2))).toBe(1);
});

it('names each target of the first week by itself, and counts what it names', async () => {
  const { list_target } = await screen.open(PageDef.SEVENDAY_TARGET_PAGE);
  // A cell made outside the list can show whatever row the test hands it, without scrolling.
  const cell = list_target.makeCell!() as SevendayTargetRender;
  const say = (row: Target['row'], value = 0): string => {
    cell.show({ row, value, taken: false });
    // Tags are stripped so that only the words count, not their colour.
    return `${cell.view.lab_desc.text.replaceAll(/<[^>]+>/g, '')} ${cell.view.lab_target.text}`;
  };
  const targets = Template.data.tb_qrmb.map((row) => say(row));
  // Keeps texts that occur earlier in the list too; an empty result means that no two targets read
  // alike.
  expect(targets.filter((words, place) => targets.indexOf(words) !== place)).toEqual([]);

  const about = (deed: keyof typeof weekCounters): Target['row'] => Template.data.tb_qrmb.find(({ type }) => type === weekCounters[deed])!;
  // The same value of 1 reads differently: a rank not yet reached counts 0 of 1, while a stage
  // shows its progress, 1 of 2.
  expect(say(about('duelRank'), 1)).toBe('王牌对决达到片场新秀2星 0/1');
  expect(say(about('carStage'), 1)).toBe('座驾进阶到精品2星 1/2');
});

it.each([
  'LICAIJIJIN_PAGE',
  'MYSTERY_SHOP',
  'WOYAOZUANSHI',
  'WOYAOZHUANSHI_SHARE_PAGE',
  'GUAFENZUANSHI_PAGE',
  'SEVENDAY_TARGET_PAGE',
  'GIFT_EXCHANGE_PAGE',
  'DAILY_HAOLI_PAGE',
  'YAOQINGMA_BIND',
  'YAOQINGHAOLI_PAGE',
  'KANJIAHUODONG_PAGE',
  'MI_MASTER_PAGE',
  'GUANZHUGONGZHONGHAO_PAGE',
] as const)('%s bears every change of the player, and closes', async (name) => {
  await screen.open(PageDef[name]);
  screen.game.change(({ data, world }) => {
    data.SetTodayDaMaiCount(1);
    data.SetDiamond(data.GetDiamond() + 1);
    data.SetRegTime(world.seconds - 3 * DAY);
    // Two slots of the player's bits go to 0 at once, so marks kept there vanish while the page is
    // open.
    for (let slot = 0; slot < 2; slot++) data.SetUInt32(PLAYERDATA_INT_PLAYER_BIT + slot, 0);
  });
  // Leaves time for redraws and timers to run on the changed player before the page closes.
  await screen.pass(1500);
  screen.app.uiRoot.general.getPage(PageDef[name])!.close();
  expect(screen.isOpen(PageDef[name])).toBe(false);
});
