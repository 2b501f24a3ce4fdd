/*
 * Drives the pages of the group battle through a test screen, while the rules of the server run on
 * the same world, so that the tests check both what is shown and what is stored. A shared setup
 * founds a group with the player in it; small helpers reach that group, the client's manager and
 * the next phase. The tests cover signing up and ordering films, hyping, losing the group,
 * replaying a battle and ranking. Animations and answers need time, which the tests grant through
 * pass and the milliseconds given to a tap.
 */
import { expect, it } from 'vitest';
import { found, join, leave, membership } from '../../../../../server/rules/groups/membership';
import { personFrom, town } from '../../../../../server/people';
import { withdrawFilm } from '../../../../../server/rules/groupBattle/groupEntrants';
import { nextPhase } from '../../../../../server/rules/groupBattle/groupPhases';
import type { GroupFightData, GroupFightMember, GroupFightSide } from '../../../data/groupBattle/groupBattleRecords';
import { Template } from '../../../data/Template';
import { JITUAN_CEO } from '../../../object/JiTuanMainField';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import { GroupBattleMain } from './GroupBattleMain';

const screen = GameScreen.use((player) => {
  const { world, data } = player;
  data.SetCurJieQu(12);
  data.SetDiamond(1000);
  data.SetMaxMovieId(5);
  data.SetMaxMovieName('雨夜');
  data.SetMaxTicket(3_000_000);
  // Chairman, five others (places 91 to 95) and the player: seven members.
  const group = found(world, { name: '银河', icon: 2, level: 5, chairman: town(world)[90] });
  for (const person of town(world).slice(91, 96)) join(group, person);
  join(group, personFrom(player));
});
/**
 * Looked up anew on every call. It counts on the player being in a group, so nothing may call it
 * once the player has left.
 */
const group = () => membership(screen.game.player)!.group;
const mine = () => screen.game.app.groupMgr;
/**
 * Moves the battle on by one phase, inside change like the other edits of the world in these
 * tests.
 */
const phase = () => screen.game.change(({ world }) => nextPhase(world));

it('takes a film into the line-up, lets the chairman order it, and says when it is too late', async () => {
  phase();
  mine().enterBattle();
  await screen.pass(1500);
  await screen.tap(screen.view(PageDef.GROUP_BATTLE_MATCH).btn_close, 2500);
  const view = screen.view(PageDef.GROUP_BATTLE_MAIN);
  // Six films are in before the player's own, which can still be entered.
  expect([view.txt_num0.text, view.btn_bao.visible, view.btn_quxiao.visible, view.list_b.array.length]).toEqual(['参战：6/7', true, false, 6]);
  // The second tap of two means nothing.
  view.btn_bao.emit('click' as never, { stop() {} } as never);
  // Together with the bare click before it this makes two taps, yet the count below rises by one,
  // from 6 to 7.
  await screen.tap(view.btn_bao, 1500);
  expect([view.txt_num0.text, view.btn_bao.visible, view.btn_quxiao.visible, view.btn_change.visible]).toEqual(['参战：7/7', false, true, false]);
  await screen.tap(view.btn_quxiao);
  expect(screen.tips).toEqual([Template.getPhb_goodTempById(267)!.word]);
  // A better film than the one entered: the player is offered the change.
  screen.game.change(({ data }) => data.SetMaxTicket(9_000_000));
  expect([view.btn_change.visible, view.box_tips.visible]).toEqual([true, true]);

  // The chairman has to go: from now on the same button sets the order.
  screen.game.change(({ id }) => {
    group().appoint(0, 0);
    group().appoint(group().placeOf(id), JITUAN_CEO);
  });
  await screen.pass(600);
  expect([view.btn_bao.label, view.btn_quxiao.visible]).toEqual(['布 阵', false]);
  // The order before any swap; both expectations about order below are measured against it.
  const before = mine().battleMenberInfo.map(({ index }) => index);
  await screen.tap(view.btn_bao, 2500);
  const order = screen.view(PageDef.GROUP_BATTLE_BUSHU);
  // Choosing two places one after the other swaps their films: the first and the last of seven
  // change places, and places 1 to 5 stay.
  for (const place of [0, 6]) {
    order.list_bu.emit('select' as never, place as never);
    await screen.pass(100);
  }
  await screen.tap(order.btn_enter, 1500);
  expect(mine().battleMenberInfo.map(({ index }) => index)).toEqual([before[6], ...before.slice(1, 6), before[0]]);

  // Somebody withdraws meanwhile: the others keep the order that they were given.
  await screen.tap(view.btn_bao, 2500);
  const again = screen.view(PageDef.GROUP_BATTLE_BUSHU);
  // The same swap again leads back to the first order. With film 3 withdrawn before it is
  // confirmed, what must be left is that order without before[3], six films long.
  for (const place of [0, 6]) {
    again.list_bu.emit('select' as never, place as never);
    await screen.pass(100);
  }
  screen.game.change(() => withdrawFilm(group(), before[3]));
  // The open page has to drop the withdrawn film by itself, before the order is sent.
  expect(again.list_bu.array.length).toBe(6);
  await screen.tap(again.btn_enter, 1500);
  const left = before.filter((index) => index !== before[3]);
  expect([screen.isOpen(PageDef.GROUP_BATTLE_BUSHU), mine().battleMenberInfo.map(({ index }) => index)]).toEqual([false, left]);

  phase();
  await screen.pass(500);
  expect([view.box_fight.visible, view.txt_b_bei.text]).toEqual([false, '已进入备战阶段']);
  // The battle is decided while somebody looks on, but only who is at home in the group is taken there.
  phase();
  await screen.pass(600);
  expect([view.box_bao_no.visible, view.box_wu.visible, screen.isOpen(PageDef.GROUP_BATTLE_SHOW)]).toEqual([true, true, false]);
});

it('hypes a group for diamonds, as often as somebody may', async () => {
  phase();
  const view = await screen.open(PageDef.GROUP_BATTLE_MAIN);
  view.tab_b.selectedIndex = 1;
  await screen.tap(view.btn_c);
  expect(screen.tips).toEqual(['入团满24小时才能炒作哦~']);
  // Two days on, well past the 24 hours that the tip asks for.
  screen.stage.clock.time += 2 * 24 * 3600_000;
  await screen.pass(6000);
  // Moves on until the notice that covers hyping is gone, whichever phase the clock has led to.
  while (view.box_c_bei.visible) phase();
  // Taken just before the taps, so that the sum below counts nothing earlier.
  const points = mine().GetHypeExp();
  for (const left of ['1/2', '0/2']) {
    await screen.tap(view.btn_c, 600);
    expect(view.txt_c_num.text).toBe(left);
  }
  // Two hypes together bring 16 points and cost 10 of the 1000 diamonds from the setup.
  expect([mine().GetHypeExp() - points, screen.game.app.player!.GetDiamond()]).toEqual([16, 990]);
  // No hype is left at 0/2, so this third tap leads to a message about VIP instead.
  await screen.tap(view.btn_c);
  expect(screen.app.log.at(-1)).toContain('VIP');
});

it('stands the loss of the group, whatever shows of it', async () => {
  phase();
  const view = await screen.open(PageDef.GROUP_BATTLE_MAIN);
  // The player leaves while the page is open, so everything after this runs without a group.
  screen.game.change(() => leave(group(), group().placeOf(screen.game.player.id)));
  // Visits the other tabs first and ends on tab 0, where the buttons tapped next are.
  for (const tab of [1, 2, 0]) {
    view.tab.selectedIndex = tab;
    await screen.pass(1500);
  }
  await screen.tap(view.btn_bao);
  view.tab_b.selectedIndex = 1;
  await screen.pass(1000);
  await screen.tap(view.btn_c);
  expect([view.txt_time.text, view.txt_c_bei.text]).toEqual(['', '不在报名时间']);
  await screen.tap(view.btn_close);
  expect(screen.isOpen(PageDef.GROUP_BATTLE_MAIN)).toBe(false);
});

// ---- The replay, with records made by hand ----------------------------------------------------------------------------------------

const side = (letter: string, takings: number[], win: 0 | 1, skill_num?: number[]): GroupFightSide => ({
  name: letter,
  lv: 5,
  icon_id: 1,
  ticket: 0,
  win,
  jifen: win ? 500 : 100,
  skill_num,
  fight_list: takings.map((ticket, place) => ({ guid: letter + place, name: letter + place, head: '', juben_id: 1 + place, jinben: false, ticket })),
});
/**
 * A film in one round with fixed takings: 60 left of 100 after losing 20. What differs between
 * rounds is who it is, whether it wins, how often it has won and whether it uses a tool.
 */
const member = (guid: string, win: boolean, win_count = 0, use_skill = false): GroupFightMember => ({
  guid,
  juben_id: 1,
  jinben: false,
  ticket: 60,
  max_ticket: 100,
  sub_ticket: 20,
  win,
  win_count,
  use_skill,
});
/**
 * Puts a handmade record where the last fight of the group is kept, which the replay then gets as
 * its answer.
 */
const show = (fight: GroupFightData): void => screen.game.change(() => void (group().past.fight = fight));

it('replays a battle: films come, stay, take their bow and leave', async () => {
  // Film a0 wins twice and then makes room for a1, although it has not lost; the rival sends a new
  // film into every round.
  const own = [member('a0', true, 3, true), member('a0', true, 4), member('a1', true, 1)];
  const rival = [member('b0', false), member('b1', false), member('b2', false)];
  show({
    total_round: 3,
    fight: own.map((self_member, round) => ({ self_member, rival_member: rival[round] })),
    self_jituan: side('a', [100, 90], 1, [1, 0, 1]),
    rival_jituan: side('b', [80, 70, 60], 0),
  });
  const view = await screen.open(PageDef.GROUP_BATTLE_SHOW);
  const course: string[] = [];
  // Looks every 100 milliseconds and notes a state when it differs from the last one, so the list
  // holds the order of the steps but not their length.
  while (!screen.isOpen(PageDef.GROUP_BATTLE_RESULT)) {
    const cards = [view.box_m_card.visible && view.txt_m_own.text, view.box_t_card.visible && view.txt_t_own.text].map((name) => name || '-').join(' ');
    const left = [view.txt_m_left, view.txt_t_left].map(({ text }) => text.replace('剩余：', '')).join(' ');
    const marks = [view.view_m_ls.visible && 'stays', view.image_m_max.visible && 'bows', view.txt_my_buff2.text].filter(Boolean).join(' ');
    const now = `${cards} | ${left} | ${marks}`;
    if (now !== course.at(-1)) course.push(now);
    await screen.pass(100);
  }
  // The films left are counted down as the next ones get ready. In round 1 a0 stays and b1 follows
  // b0: 2/2 and 2/3. In round 2 a1 and b2 follow: 1/2 and 1/3. After round 3 the winner stays at
  // 1/2 while the rival runs out at 0/3.
  expect(course).toEqual([
    '- - | 2/2 3/3 | x1',
    '- - | 2/2 2/3 | x1',
    'a0 b0 | 2/2 2/3 | x1',
    'a0 - | 2/2 2/3 | stays',
    'a0 - | 2/2 2/3 | ',
    'a0 - | 1/2 1/3 | ',
    'a0 b1 | 1/2 1/3 | ',
    'a0 - | 1/2 1/3 | bows',
    '- - | 1/2 1/3 | ',
    '- - | 1/2 0/3 | ',
    'a1 b2 | 1/2 0/3 | ',
    'a1 - | 1/2 0/3 | ',
  ]);
  const result = screen.view(PageDef.GROUP_BATTLE_RESULT);
  // Too early: 100 milliseconds after this tap the result must still be open. The same tap closes
  // it after two more seconds.
  await screen.tap(result.btn_close1, 100);
  expect([screen.isOpen(PageDef.GROUP_BATTLE_RESULT), result.box_fail.visible]).toEqual([true, false]);
  await screen.pass(2000);
  await screen.tap(result.btn_close1);
  expect(screen.isOpen(PageDef.GROUP_BATTLE_RESULT)).toBe(false);
});

it('closes a replay without rounds, and shows who had no rival that they have won', async () => {
  // A record without rounds has nothing to play, so the page closes itself as soon as the answer
  // comes.
  show({ total_round: 0, fight: [], self_jituan: side('a', [], 1), rival_jituan: side('b', [], 0) });
  screen.app.uiRoot.general.open(PageDef.GROUP_BATTLE_SHOW);
  await screen.pass(1500);
  expect(screen.isOpen(PageDef.GROUP_BATTLE_SHOW)).toBe(false);

  phase();
  screen.game.change(() => {
    // Pairs the group with a rival that isn't a real group; the result must then show a bye, not a
    // defeat, with the 400 points set below.
    group().data.SetJiTuanPiPeiInfo('{"guid":"robot"}');
    group().data.SetFightJiFen(400);
  });
  mine().enterBattle();
  await screen.pass(3000);
  const view = screen.view(PageDef.GROUP_BATTLE_RESULT);
  expect([view.box_fail.visible, view.txt_name1.text, view.txt_no.visible, view.txt_num0.text]).toEqual([false, '轮空', true, '400']);
});

it('ranks groups, thanks for a like, and lists what was fought', async () => {
  // Six phases lead past a whole battle to the time when the ranking is shown.
  for (let count = 0; count < 6; count++) phase();
  const view = await screen.open(PageDef.GROUP_BATTLE_MAIN);
  await screen.pass(2500);
  expect([view.box_1.visible, view.list_rank.array.length, view.txt_zhan1.text]).toEqual([true, 9, '0']);
  await screen.tap(view.btn_zhan1, 1500);
  expect([view.txt_zhan1.text, view.btn_zhan1.selected, view.btn_zhan0.selected]).toEqual(['1', true, false]);
  // One like is all there is: after group 1 has had it, group 0 gets a tip instead.
  await screen.tap(view.btn_zhan0);
  expect(screen.tips).toEqual(['已经有支持的对象了哦~']);
  view.tab.selectedIndex = GroupBattleMain.TYPE_HISTORY;
  await screen.pass(1000);
  expect([view.list_history.array.length, view.box_h_no.visible]).toEqual([2, false]);
});
