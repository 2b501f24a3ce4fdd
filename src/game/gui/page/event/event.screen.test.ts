/*
 * Drives the panels of the recharge event and the themed events as a player would: the game's
 * state is set, a page is opened, buttons are tapped, and what the screen shows is compared. The
 * helpers let days pass, switch to a panel by its button's picture and turn a list of goals into a
 * string of signs. Time in the game matters throughout, because events, daily counts and letters
 * depend on the day. After a long sleep the tests ask for the event information again before they
 * open a themed page.
 */
import { expect, it, vi } from 'vitest';
import { give, pay } from '../../../../../server/rules/items';
import { count } from '../../../../../server/rules/quest/progress';
import type { List, Node, Picture } from '../../../../engine';
import type { activity } from '../../../../ui';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { SYSTEM_HD_TYPE_MERGE } from '../../../object/PlayerDataField';
import { GameScreen } from '../../../../../test/support/GameScreen';
import type { GoalRow } from '../../component/GoalRow';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use();
const me = () => screen.game.app.player!;
/** 6 yuan for 60 diamonds. */
const recharge = () => screen.game.ask((network) => network.call_recharge(1, '', '', '', 0));
/**
 * The game counts in hours, so sleep(7) passes 168 of them. The pause after it lets the screen
 * catch up with the new day.
 */
async function sleep(days = 1): Promise<void> {
  screen.game.sleep(24 * days);
  await screen.pass(2500);
}

/** Opens the panel whose button has this picture. */
async function choose<Panel>(id: 111 | 195, picture: string): Promise<Panel> {
  // The page must be open already. 111 is the page of the recharge event and 195 that of the
  // themed ones.
  const { view } = screen.app.uiRoot.general.getPage(id) as unknown as { view: activity.ZhuTiHuoDongUI };
  const button = (view.box_btn.children as Picture[]).find(({ skin }) => skin.includes(picture))!;
  await screen.tap(button, 1000);
  return view.box_tab.children[0] as Panel;
}
/** How the goals stand, from above: to take, still to reach, or taken. */
const looks = (list: List): string =>
  (list.cells as unknown as GoalRow[]).map(({ view }) => (view.btn_get.visible ? '+' : view.img_got.visible ? 'x' : '-')).join('');
/**
 * Takes the topmost goal, so a goal that can be had must stand first in the list.
 */
const take = (list: List, time = 1500) => screen.tap((list.cells[0] as GoalRow).view.btn_get as Node, time);

it('pays for recharging goal by goal, and begins anew what belongs to a day', async () => {
  // Recharging before the page opens means that the first goals are already reached when the
  // panels are first drawn.
  recharge();
  await screen.open(PageDef.CHARGE_REWARD_PAGE);
  const daily = await choose<activity.ChongXiaoHaoLi_MRCZUI>(111, 'btn_mrcz2');
  // Reads the same view each time, even after other panels were shown in between, so it also
  // serves for the next day below.
  const today = () => [daily.btn_tocost.visible, daily.img_done.visible, daily.img_Done.visible, daily.lb_aim.text, daily.lb_jindu.text];
  expect(today()).toEqual([false, true, false, '今日累计充值60钻石', '']);
  await screen.tap(daily.view_sevenReward0);
  expect(today()).toEqual([false, false, true, '今日累计充值60钻石', '']);

  const single = await choose<activity.ChongXiaoHaoLi_DBCZUI>(111, 'btn_dbcz');
  // One goal to take on top, all others still to reach, and none taken.
  expect(looks(single.list_dbcz)).toMatch(/^\+-+$/);
  await take(single.list_dbcz);
  // This goal can be had three times a day, so after the first it counts 1/3 and is open again,
  // not marked as taken.
  expect([looks(single.list_dbcz), (single.list_dbcz.cells[0] as GoalRow).view.lb_jindu.text]).toEqual([expect.stringMatching(/^-+$/), '1/3']);

  const total = await choose<activity.ChongXiaoHaoLi_CZHLUI>(111, 'btn_czhl');
  expect(looks(total.list_czhl)).toMatch(/^\+-+$/);
  await take(total.list_czhl);
  // The goal just taken has moved to the end of the array, beyond the cells that looks reads, so
  // it is checked by its id.
  expect([looks(total.list_czhl), (total.list_czhl.array.at(-1) as { id: number }).id]).toEqual([expect.stringMatching(/^-+$/), 1]);

  // The daily panel is brought back before the night, to see that it changes while it is open.
  await choose(111, 'btn_mrcz2');
  await sleep();
  // The day's count is back at 0, while the goal has moved on from 60 to 120 diamonds.
  expect(today()).toEqual([true, false, false, '今日累计充值120钻石', '0/120']);
  await choose(111, 'btn_dbcz');
  expect((single.list_dbcz.cells[0] as GoalRow).view.lb_jindu.text).toBe('0/3');
});

it('shows the rich, and one among them', async () => {
  // They are listed in the second form of the event.
  screen.game.change(({ data }) => data.SetSystemHuoDongState(SYSTEM_HD_TYPE_MERGE));
  await screen.open(PageDef.CHARGE_REWARD_PAGE);
  const rich = await choose<activity.ChongXiaoHaoLi_PHUI>(111, 'btn_fhb');
  expect([rich.list.array.length, rich.lb_goon.visible]).toEqual([20, true]);
  recharge();
  // Going to another panel and back opens the ranking again, now with the recharge in it.
  await choose(111, 'btn_dbcz');
  await choose(111, 'btn_fhb');
  expect([rich.lb_goon.visible, rich.lb_myrank.text]).toEqual([false, expect.stringMatching(/^我的排名：\d+$/)]);
});

it.each([
  { name: 'all', page: PageDef.CHARGE_REWARD_PAGE, picture: 'btn_qmcj' },
  { name: 'a themed event', page: PageDef.ACTIVITY_ZHUTI_MAIN_PAGE, picture: 'btn_cjzp' },
] as const)('draws with the wheel of $name until a chest opens', async ({ page, picture }) => {
  await sleep(7);
  screen.game.app.activityMgr.updateactivityHuoDonginfo();
  // Three draws are made below: the two coins pay for the first two, the diamonds for the third.
  screen.game.change((player) => give(player, [item.wheelCoin, 2, item.diamonds, 100]));
  await screen.open(page);
  const wheel = await choose<activity.ChongXiaoHaoLi_ZPUI>(page, picture);
  const { btn_leave } = screen.view(page) as unknown as activity.ZhuTiHuoDongUI;
  // With no draws yet the chest is locked, so the tap only shows what is in it. The same tap takes
  // the reward at the end.
  await screen.tap(wheel.view_zp0);
  // 2/1 reads as two coins in hand and one needed.
  expect([wheel.txt_z_cost.text, wheel.box_tips.visible]).toEqual(['2/1', true]);
  for (let draw = 1; draw <= 3; draw++) {
    await screen.tap(wheel.btn_chou);
    // Nobody leaves while it turns.
    expect([wheel.btn_chou.disabled, btn_leave.visible]).toEqual([true, false]);
    await screen.pass(3000);
    expect([wheel.btn_chou.disabled, btn_leave.visible, wheel.txt_z_num.text]).toEqual([false, true, `${draw}`]);
  }
  // Noted after the draws, so that prizes and costs of the wheel do not count and a rise can only
  // come from the chest.
  const diamonds = me().GetDiamond();
  expect([wheel.txt_z_cost.text, wheel.view_zp0.img_light.visible]).toEqual(['100', true]);
  await screen.tap(wheel.view_zp0);
  expect([wheel.view_zp0.img_tick.visible, me().GetDiamond() > diamonds]).toEqual([true, true]);
});

it('brings the star of a wheel in person, and a voucher from then on', async () => {
  screen.game.change((player) => give(player, [item.wheelCoin, 2]));
  await screen.open(PageDef.CHARGE_REWARD_PAGE);
  const wheel = await choose<activity.ChongXiaoHaoLi_ZPUI>(111, 'btn_qmcj');
  const name = wheel.box_z_1.txt_name.text;
  // Behind the ten of the great share.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.0015);
  await screen.tap(wheel.btn_chou, 3000);
  // The name on the wheel stays while the star is being shown, and changes to the voucher only
  // once that page is closed.
  expect([screen.isOpen(PageDef.STAR_LOOK_FIND_STAR), wheel.box_z_1.txt_name.text]).toEqual([true, name]);
  screen.app.uiRoot.general.close(PageDef.STAR_LOOK_FIND_STAR);
  await screen.pass(500);
  expect(wheel.box_z_1.txt_name.text).toBe(Template.getItemTempById(item.starVoucher)!.name);
  // Chance is still fixed at the same number, so this draw hits the same share, which now holds
  // the voucher.
  await screen.tap(wheel.btn_chou, 3000);
  luck.mockRestore();
  expect([screen.isOpen(PageDef.STAR_LOOK_FIND_STAR), screen.game.app.itemMgr.getItemCount(0, item.starVoucher)]).toEqual([false, 1]);
});

it('ranks who buys diamonds for the sake of a star, and writes to them when the event is over', async () => {
  await sleep(11);
  screen.game.app.activityMgr.updateactivityHuoDonginfo();
  await screen.open(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE);
  const chart = await choose<activity.ZhuTiHuoDong_DBUI>(195, 'btn_mxdb');
  const first = () => (chart.list_mxdb.cells[0] as unknown as { view: activity.ZhuTiHuoDongT_DBUI }).view;
  const star = first().lab_star.text;
  expect([chart.list_mxdb.array.length, first().img_bx.visible]).toEqual([6, false]);
  // The player agrees to whatever it costs.
  Object.assign(screen.app.uiRoot, { alert: (_text: string, confirm: () => void) => confirm() });
  // Leads to the page where diamonds are bought, and the purchase there counts for this star.
  await screen.tap(first().btn_cost, 1500);
  await screen.tap(screen.view(PageDef.VIP_PRIVILEGE_PAGE).list_charge.cells[2], 1500);
  screen.app.uiRoot.general.close(PageDef.VIP_PRIVILEGE_PAGE);
  await screen.pass(1000);
  expect([first().lab_star.text, first().img_bx.visible]).toEqual([star, true]);
  await screen.tap(chart.btn_fansIn, 1500);
  const fans = screen.view(PageDef.ZHU_TI_HUODONG_FSB_PAGE);
  expect([fans.lab_star0.text, fans.lb_myrank.text, fans.lb_Try.visible]).toEqual([star, expect.stringMatching(/^[1-9]/), false]);
  // The next star has had nothing from the player, so the invitation to try appears in place of a
  // rank.
  await screen.tap(fans.btn_right, 1000);
  expect([fans.lab_star1.text === star, fans.lb_Try.visible]).toEqual([false, true]);

  const letters = () =>
    Array.from({ length: 20 }, (_, place) => screen.game.player.mail.GetMailTitle(place)).filter((title) => title === '明星打榜奖励').length;
  // None before the end, so the one found four days later must come from the event's closing.
  // Exactly one also shows that it is not sent again each day.
  expect(letters()).toBe(0);
  await sleep(4);
  expect(letters()).toBe(1);
});

it('shows what the recharge event has held back as soon as that has ended', async () => {
  await sleep();
  screen.game.app.activityMgr.updateactivityHuoDonginfo();
  const tabs = (): number => screen.view(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE).box_btn.children.length;
  screen.game.change((player) => player.data.SetCXEndTime(player.world.seconds + 60));
  await screen.open(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE);
  const before = tabs();
  // Two seconds more than the 60 that the recharge event had left.
  await screen.pass(62_000);
  // Makes the open pages look again at which panels belong to the day.
  screen.app.uiRoot.general.newDay();
  await screen.pass(1000);
  expect(tabs()).toBeGreaterThan(before);
});

it('pays for what a themed event counts, and leads to where scripts are', async () => {
  await sleep();
  screen.game.app.activityMgr.updateactivityHuoDonginfo();
  screen.game.change((player) => {
    // In the other form of the recharge event, that one pays for spending.
    player.data.SetSystemHuoDongState(SYSTEM_HD_TYPE_MERGE);
    // Exactly the three that the first goal asks for.
    count(player, 'searches', 3);
    give(player, [item.diamonds, 100]);
    // Giving and paying the same sum leaves the balance as it was, but counts as 100 spent.
    pay(player, [item.diamonds, 100]);
  });
  await screen.open(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE);
  const scripts = await choose<activity.ZhuTiHuoDong_CZUI>(195, 'btn_jbdh');
  expect([looks(scripts.list_czhl), (scripts.list_czhl.cells[0] as GoalRow).view.lb_aim.text]).toEqual([expect.stringMatching(/^\+-+$/), '抽取 3 次剧本']);
  await take(scripts.list_czhl);
  // Here the whole list fits into the cells, so the taken goal is seen at the bottom.
  expect(looks(scripts.list_czhl)).toMatch(/^-+x$/);
  const spent = await choose<activity.ChongXiaoHaoLi_XFHLUI>(195, 'btn_xfhl');
  await take(spent.list_award);
  expect((spent.list_award.array.at(-1) as { state: string }).state).toBe('taken');
  const more = await choose<activity.ZhuTiHuoDong_JBKHUI>(195, 'btn_jbkh');
  await screen.tap(more.btn_go, 100);
  expect([screen.isOpen(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE), screen.isOpen(PageDef.DIRECTOR_MAIN_PAGE)]).toEqual([false, true]);
});
