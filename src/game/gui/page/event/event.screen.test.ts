import { beforeAll, expect, it } from 'vitest';
import { give, pay } from '../../../../../server/rules/items';
import { count } from '../../../../../server/rules/progress';
import type { List, Node, Picture } from '../../../../engine';
import type { activity } from '../../../../ui';
import { item } from '../../../data/item';
import { SYSTEM_HD_TYPE_MERGE } from '../../../object/PlayerDataField';
import { GameScreen } from '../../base/testGamePages';
import type { GoalRow } from '../../component/GoalRow';
import { PageDef } from '../../PageDef';

const DAY = 86_400_000;
const screen = GameScreen.use();
beforeAll(() => screen.stage.clock.advance(1, new Date(2030, 4, 1, 12).getTime()));
/** 6 yuan for 60 diamonds. */
const recharge = () => screen.game.ask((network) => network.call_recharge(1, '', '', '', 0));
async function sleep(): Promise<void> {
  const { clock } = screen.stage;
  clock.advance(1, clock.time + DAY);
  await screen.pass(2500);
}

/** Opens the panel whose button has this picture. */
async function choose<Panel>(id: 111 | 195, picture: string): Promise<Panel> {
  const { view } = screen.app.uiRoot.general.getPage(id) as unknown as { view: activity.ZhuTiHuoDongUI };
  const button = (view.box_btn.children as Picture[]).find(({ skin }) => skin.includes(picture))!;
  await screen.tap(button, 1000);
  return view.box_tab.children[0] as Panel;
}
/** How the goals stand, from above: to take, still to reach, or taken. */
const looks = (list: List): string => (list.cells as unknown as GoalRow[]).map(({ view }) => (view.btn_get.visible ? '+' : view.img_got.visible ? 'x' : '-')).join('');
const take = (list: List, time = 1500) => screen.tap((list.cells[0] as GoalRow).view.btn_get as Node, time);

it('pays for recharging goal by goal, and begins anew what belongs to a day', async () => {
  recharge();
  await screen.open(PageDef.CHARGE_REWARD_PAGE);
  const daily = await choose<activity.ChongXiaoHaoLi_MRCZUI>(111, 'btn_mrcz2');
  const today = () => [daily.btn_tocost.visible, daily.img_done.visible, daily.img_Done.visible, daily.lb_aim.text, daily.lb_jindu.text];
  expect(today()).toEqual([false, true, false, '今日累计充值60钻石', '']);
  await screen.tap(daily.view_sevenReward0);
  expect(today()).toEqual([false, false, true, '今日累计充值60钻石', '']);

  const single = await choose<activity.ChongXiaoHaoLi_DBCZUI>(111, 'btn_dbcz');
  expect(looks(single.list_dbcz)).toMatch(/^\+-+$/);
  await take(single.list_dbcz);
  expect([looks(single.list_dbcz), (single.list_dbcz.cells[0] as GoalRow).view.lb_jindu.text]).toEqual([expect.stringMatching(/^-+$/), '1/3']);

  const total = await choose<activity.ChongXiaoHaoLi_CZHLUI>(111, 'btn_czhl');
  expect(looks(total.list_czhl)).toMatch(/^\+-+$/);
  await take(total.list_czhl);
  expect([looks(total.list_czhl), (total.list_czhl.array.at(-1) as { id: number }).id]).toEqual([expect.stringMatching(/^-+$/), 1]);

  await choose(111, 'btn_mrcz2');
  await sleep();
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
  await choose(111, 'btn_dbcz');
  await choose(111, 'btn_fhb');
  expect([rich.lb_goon.visible, rich.lb_myrank.text]).toEqual([false, expect.stringMatching(/^我的排名：\d+$/)]);
});

it('pays for what a themed event counts, and leads to where scripts are', async () => {
  await sleep();
  screen.game.app.activityMgr.updateactivityHuoDonginfo();
  screen.game.change((player) => {
    // In the other form of the recharge event, that one pays for spending.
    player.data.SetSystemHuoDongState(SYSTEM_HD_TYPE_MERGE);
    count(player, 'searches', 3);
    give(player, [item.diamonds, 100]);
    pay(player, [item.diamonds, 100]);
  });
  await screen.open(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE);
  const scripts = await choose<activity.ZhuTiHuoDong_CZUI>(195, 'btn_jbdh');
  expect([looks(scripts.list_czhl), (scripts.list_czhl.cells[0] as GoalRow).view.lb_aim.text]).toEqual([expect.stringMatching(/^\+-+$/), '抽取 3 次剧本']);
  await take(scripts.list_czhl);
  expect(looks(scripts.list_czhl)).toMatch(/^-+x$/);
  const spent = await choose<activity.ChongXiaoHaoLi_XFHLUI>(195, 'btn_xfhl');
  await take(spent.list_award);
  expect((spent.list_award.array.at(-1) as { state: string }).state).toBe('taken');
  const more = await choose<activity.ZhuTiHuoDong_JBKHUI>(195, 'btn_jbkh');
  await screen.tap(more.btn_go, 100);
  expect([screen.isOpen(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE), screen.isOpen(PageDef.DIRECTOR_MAIN_PAGE)]).toEqual([false, true]);
});
