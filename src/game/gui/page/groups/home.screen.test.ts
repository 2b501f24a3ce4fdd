/*
 * Plays the home of a group through real pages on a simulated game, with the server's own rules
 * changing the world behind them. Each test starts from the same setup, a group of six in which
 * the player is the last to join. Server-side changes go through screen.game.change, and the tests
 * then let time pass so that the open pages can follow. What is expected is read from the views,
 * the group manager, the tips and the log, and one table checks the score bar by numbers alone.
 */
import { expect, it } from 'vitest';
import { found, join, leave, membership } from '../../../../../server/rules/groups/membership';
import { personFrom, town } from '../../../../../server/people';
import { count } from '../../../../../server/rules/quest/progress';
import type { component } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { JITUAN_TASK_TYPE_TIAOTIAN } from '../../../object/JiTuanMainField';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import { GroupMainPage } from './GroupMainPage';
import { scoreFill } from './GroupTaskPage';
import type { RenderTask } from './RenderTask';

const { GROUP_1, GROUP_2, GROUP_3, GROUP_4, GROUP_5 } = ClientDataRemoteMgr;

/**
 * The chairman, four people of the town and the player make six members, which the first test
 * reads as 6/28. The player joins last and so stands at the highest place.
 */
const screen = GameScreen.use((player) => {
  const { world, data } = player;
  data.SetCurJieQu(12);
  data.SetDiamond(1000);
  const group = found(world, { name: '银河', icon: 2, level: 5, chairman: town(world)[90] });
  for (const person of town(world).slice(91, 95)) join(group, person);
  join(group, personFrom(player));
});
/**
 * Looks the membership up anew at each call, so it follows the player into another group. Between
 * leaving one and joining the next it would throw.
 */
const group = () => membership(screen.game.player)!.group;
const see = (...bits: number[]) => bits.forEach((bit) => screen.game.app.clientDataRemoteMgr.setCommonBit(bit));

it('explains each room on the first visit, and closes with the loss of the group', async () => {
  // GROUP_1 is left out on purpose: its bit is still unset, so the first tap on the tasks opens
  // the talk and only the second one opens the page.
  see(GROUP_2, GROUP_3, GROUP_4, GROUP_5);
  const view = await screen.open(PageDef.GROUP_MAIN_PAGE);
  expect([view.lab_member.text, view.lab_lv.text, view.btn_rename.visible]).toEqual(['6/28', 'Lv.5', false]);
  await screen.tap(view.btn_task);
  expect([PageDef.NPC_TALK_SMALL, PageDef.GROUP_TASK_PAGE].map((page) => screen.isOpen(page))).toEqual([true, false]);
  screen.app.uiRoot.top.close(PageDef.NPC_TALK_SMALL);
  await screen.pass(300);
  await screen.tap(view.btn_task, 1500);
  expect(screen.isOpen(PageDef.GROUP_TASK_PAGE)).toBe(true);

  // Both calls of group() are evaluated before leave runs, so the player's place is still known
  // here.
  screen.game.change(() => leave(group(), group().placeOf(screen.game.player.id)));
  await screen.pass(2000);
  const pages = [PageDef.GROUP_TASK_PAGE, PageDef.GROUP_MAIN_PAGE, PageDef.GROUP_JOIN_PAGE];
  expect([screen.game.app.groupMgr.is_creat, pages.map((page) => screen.isOpen(page))]).toEqual([false, [false, false, true]]);
  // Another group takes them in.
  const { id } = screen.game.player;
  // With its chairman the new group has two members, hence 2/20, and the player stands at place 1
  // because places count from 0.
  screen.game.change(({ world }) => join(found(world, { name: '新家', icon: 0, chairman: town(world)[99] }), personFrom(screen.game.player)));
  await screen.pass(1500);
  expect([screen.view(PageDef.GROUP_MAIN_PAGE).lab_member.text, group().placeOf(id)]).toEqual(['2/20', 1]);
});

it('takes a task, is paid for it, and finds more in a chest than it was said to hold', async () => {
  see(GROUP_1, GROUP_2, GROUP_3, GROUP_4, GROUP_5);
  screen.game.change(() => screen.game.world.clock.advance(0));
  await screen.pass(11_000);
  const view = await screen.open(PageDef.GROUP_TASK_PAGE);
  // A function and not a constant, because the cells are looked at again after the list has
  // scrolled and after the task has changed.
  const cells = () => view.list_task.cells as RenderTask[];
  const { groupMgr } = screen.game.app;
  // The list scrolls to a position in its array, so the row is searched by the type of its task
  // instead of using the task's id.
  const row = (view.list_task.array as { id: number }[]).findIndex(({ id }) => Template.getGroup_taskTempById(id)!.typ === JITUAN_TASK_TYPE_TIAOTIAN);
  view.list_task.scrollToIndex(row);
  await screen.pass(500);
  await screen.tap(cells().find((cell) => cell.view.lab_desc.text.includes('训练'))!.view.btn_jiequ);
  const held = Template.getGroup_taskTempById(groupMgr.GetMemberTakId())!;
  expect(held.typ).toBe(JITUAN_TASK_TYPE_TIAOTIAN);
  // Counts the whole amount in one go, so the task is fulfilled at once. It has to be the training
  // task taken above, since only 'training' is counted.
  screen.game.change((player) => count(player, 'training', held.invest_amount));
  // A button that has just come takes no tap.
  await screen.pass(500);
  await screen.tap(cells().find((cell) => cell.view.btn_lingqu.visible)!.view.btn_lingqu, 1000);
  // The score equals the award of this single task, so the group had no points before it.
  expect([groupMgr.GetMemberTakId(), view.lab_score.text]).toEqual([0, `${held.award_mark}`]);
  screen.app.uiRoot.topUnder.close(PageDef.COMMON_REWARD_PAGE);

  screen.game.change(() => group().data.SetTaskJinDu(80));
  await screen.tap(view.view_chest_2, 1000);
  expect(screen.isOpen(PageDef.COMMON_REWARD_PAGE)).toBe(true);
  screen.app.uiRoot.topUnder.close(PageDef.COMMON_REWARD_PAGE);
  await screen.pass(100);
  // Nobody reads of a surprise before the chest has opened.
  const { box_words: words } = screen.view(PageDef.GROUP_TASK_REWARD_EFF);
  // Keeps the number and not the node: scaleX is read again a second later, when the words must
  // have grown from 0 to nearly full size.
  const before = words.scaleX;
  await screen.pass(1000);
  expect([before, words.scaleX > 0.9]).toEqual([0, true]);
  await screen.pass(1500);
  expect([PageDef.GROUP_TASK_REWARD_EFF, PageDef.COMMON_REWARD_PAGE].map((page) => screen.isOpen(page))).toEqual([false, true]);
});

// The bar is not proportional to the points: 25 of 100 already fill 0.275, and the five points
// from 25 to 30 add only 0.022. From 100 on it is full, so 140 gives 1 as well.
it.each([
  [0, 0],
  [30, 0.297],
  [25, 0.275],
  [74.9, 0.6896],
  [100, 1],
  [140, 1],
])('fills the bar for %d points up to %d, with room for the chests', (points, fill) => {
  // Three digits allow a difference of less than 0.0005.
  expect(scoreFill(points, [25, 50, 75, 100])).toBeCloseTo(fill, 3);
});

it('offers only what the player may do about a member', async () => {
  see(GROUP_1, GROUP_2, GROUP_3, GROUP_4, GROUP_5);
  const view = await screen.open(PageDef.GROUP_MAIN_PAGE);
  view.tab.selectedIndex = GroupMainPage.TYPE_MEMBER;
  await screen.pass(1000);
  const tab = screen.app.uiRoot.general.getPage(PageDef.GROUP_MAIN_PAGE)!.curTab!;
  // The list holds five of the six members.
  expect([view.lab_my_job.text, view.btn_apply.visible, view.list_member.array.length, view.view_manager.visible]).toEqual(['干事', false, 5, false]);
  tab.showOperateBtns!(2, 3);
  await screen.tap(view.btn_remove);
  expect([screen.tips.at(-1), view.box_operate.visible]).toEqual([L.GetLang(882), false]);

  // The post changes on the server while the page is open. Place 0 gets post 0 and the player post
  // 1, and the page has to show the new title without being opened again.
  screen.game.change(({ id }) => {
    group().appoint(0, 0);
    group().appoint(group().placeOf(id), 1);
  });
  expect([view.lab_my_job.text, view.btn_apply.visible]).toEqual(['董事长', true]);
  const posts = await screen.open(PageDef.GROUP_COMMIT_PAGE, 3);
  // What a post may do is only explained: the list doesn't choose it as well.
  const { lab_detail, box_tip } = (posts.list_job.cell(1) as unknown as { view: component.JiTuanT_RMUI }).view;
  // The input takes stage coordinates, so a point inside the label is converted first.
  const { x, y } = lab_detail.toStage({ x: 20, y: 20 });
  screen.stage.draw();
  screen.stage.input.press(1, x, y);
  screen.stage.input.release(1, x, y);
  expect(box_tip.alpha).toBe(1);
  // Had the tap on the label also chosen its row, this would act on that post, as the last tap
  // does once index 1 is selected. Instead the player reads the words of row 237.
  await screen.tap(posts.btn_sure);
  expect(screen.tips.at(-1)).toBe(Template.getPhb_goodTempById(237)!.word);
  posts.list_job.selectedIndex = 1;
  await screen.tap(posts.btn_sure);
  expect(screen.app.log.at(-1)).toContain('总经理');
});
