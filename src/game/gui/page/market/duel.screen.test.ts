/*
 * Checks the duels from both ends: a battle made by hand is replayed and its scores are followed,
 * and the hall is walked from an empty line-up to a new tier. Two further cases cover a line-up
 * with a star who was laid off, and the hand that guides a player on a quest. The shared setup
 * gives high director attributes, 40 duel points and tickets; the figures expected of the tier
 * depend on those 40 points.
 */
import { expect, it } from 'vitest';
import { give } from '../../../../../server/rules/items';
import { item } from '../../../data/item';
import type { BattleSideInfo, DuelResultInfo } from '../../../data/market/marketRecords';
import { MarketMgr } from '../../../managers/MarketMgr';
import { STATE_TYPE_HIDE } from '../../../object/StarField';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PointingHand } from '../../component/PointingHand';
import { PageDef } from '../../PageDef';

const DUELS = 2;
const screen = GameScreen.use((player) => {
  for (const type of [0, 1, 2, 3, 4]) player.data.SetDirectorAttr(type, 1e5);
  player.data.SetTrumpCardScore(40);
  give(player, [item.marketTicket, 10]);
});
const me = () => screen.game.app.player!;

/**
 * Builds a side whose total is the sum of its stars' scores. For example, side(100, 50, 30) has a
 * total of 180 and stars with the ids 2, 3 and 4.
 */
const side = (...scores: number[]): BattleSideInfo => ({
  name: '',
  guid: '',
  head: '',
  talent_list: [],
  score: scores.reduce((sum, score) => sum + score, 0),
  star_info: scores.map((score, place) => ({ id: 2 + place, lv: 1, name: 'A', star: 3, score })),
});

// Each clash takes the smaller remaining score from both stars. 100 against 120 leaves 80 and 60
// in total; 50 against the remaining 20 leaves 60 and 40; 30 against 40 leaves 30 and 10; 30
// against 10 leaves 20 and 0.
it('replays a battle until one side has nothing left', async () => {
  const battle: DuelResultInfo = {
    my_info: side(100, 50, 30),
    t_info: side(120, 40),
    result: 1,
    jifen: 20,
    add_jifen: 20,
    reward: [],
    rank_reward: [],
    my_cur_rank: 0,
  };
  const view = await screen.open(PageDef.MARKET_NEW_BATTLE, battle, MarketMgr.BUTTEL_TYPE_WPDJ);
  const course: string[] = [];
  while (!screen.isOpen(PageDef.MARKET_DUEL_VICTORY_PAGE)) {
    const now = [view.lb_m_score, view.lb_t_score, view.txt_my_num, view.txt_t_num].map(({ text }) => text.replace('剩余:', '')).join(' ');
    // Only changes are noted, so the course doesn't depend on how long each state stays on screen,
    // as long as none is shorter than a step of 100.
    if (now !== course.at(-1)) course.push(now);
    await screen.pass(100);
  }
  // Who loses a round is known before the clash takes its toll.
  expect(course).toEqual([
    '180/180 160/160 3/3 2/2',
    '180/180 160/160 2/3 2/2',
    '80/180 60/160 2/3 2/2',
    '80/180 60/160 2/3 1/2',
    '60/180 40/160 2/3 1/2',
    '60/180 40/160 1/3 1/2',
    '30/180 10/160 1/3 1/2',
    '30/180 10/160 1/3 0/2',
    '20/180 0/160 1/3 0/2',
  ]);
});

it('leads from the line-up through a duel to a new tier and its rewards', async () => {
  const hall = await screen.open(PageDef.MARKET_NEW_MAIN_PAGE);
  hall.tab_page.selectedIndex = DUELS;
  await screen.pass(1500);
  expect(hall.lab_duel_level.text).toBe('段位积分:40/45');
  // Nobody is lined up yet: the button leads there.
  await screen.tap(hall.btn_duijue, 1500);
  const lineUp = screen.view(PageDef.MARKET_DUEL_DISPATCH_STAR_PAGE);
  await screen.tap(lineUp.btn_one_key);
  await screen.tap(lineUp.btn_sure, 1000);
  const sent = [0, 1, 2, 3, 4].map((place) => me().GetTrumpCardStarId(place)).filter(Boolean);
  // Five places can be filled, but a player with fewer stars sends all of them.
  expect(sent).toHaveLength(Math.min(5, screen.game.app.starMgr.starList.length));

  // The same button now starts the duel, since the line-up is no longer empty.
  await screen.tap(hall.btn_duijue, 3000);
  await screen.tap(screen.view(PageDef.MARKET_NEW_BATTLE).btn_skip, 1000);
  const outcome = screen.view(PageDef.MARKET_DUEL_VICTORY_PAGE);
  expect([outcome.box_win.visible, outcome.lab_win.text]).toEqual([true, expect.stringContaining('+20')]);
  await screen.tap(outcome.btn_sure, 3000);
  // After a break the page is gone; the tab knows that its rewards wait.
  screen.app.uiRoot.general.close(PageDef.MARKET_LEVEL_UP_PAGE);
  hall.tab_page.selectedIndex = 0;
  await screen.pass(1000);
  hall.tab_page.selectedIndex = DUELS;
  await screen.pass(5000);
  const risen = screen.view(PageDef.MARKET_LEVEL_UP_PAGE);
  // The first tier had a reward, too.
  for (const claimed of [1, 2]) {
    // As long as a reward waits, the page can only be confirmed; its closing button appears after
    // the second claim.
    expect([risen.btn_sure.visible, risen.btn_close.visible]).toEqual([true, false]);
    await screen.tap(risen.btn_sure);
    expect(me().GetTrumpCardFirstId()).toBe(claimed);
  }
  expect([risen.btn_sure.visible, risen.btn_close.visible]).toEqual([false, true]);
  // The win turns 40 points into 60; the first tier takes 45 of them, which leaves 15 towards the
  // 85 of the next.
  expect([hall.img_duel_record_red.visible, hall.lab_duel_level.text]).toEqual([true, '段位积分:15/85']);
});

it('sends on whoever still works when somebody in the line-up was laid off', async () => {
  const [gone, stays] = screen.game.app.starMgr.starList.map(({ starId }) => starId);
  screen.game.change(({ data, star }) => {
    [gone, stays].forEach((id, place) => data.SetTrumpCardStarId(place, id));
    // The star field counts from zero while star ids count from one, hence the subtraction.
    star.SetStarState(gone - 1, STATE_TYPE_HIDE);
  });
  const lineUp = await screen.open(PageDef.MARKET_DUEL_DISPATCH_STAR_PAGE, 0);
  await screen.tap(lineUp.btn_sure, 1000);
  // Whoever stays moves up to the first place, and the place behind becomes 0, which means empty.
  expect([0, 1].map((place) => me().GetTrumpCardStarId(place))).toEqual([stays, 0]);
});

it('leads whoever a quest has sent to their stars first, then to the duel', async () => {
  screen.game.app.guideMgr.guide_sysopen_scb = 11;
  const hall = await screen.open(PageDef.MARKET_NEW_MAIN_PAGE);
  hall.tab_page.selectedIndex = DUELS;
  await screen.pass(1500);
  // Looked up anew on each call, because the hand moves on while the hall stays open.
  const hand = () => hall.children.find((part) => part instanceof PointingHand)?.control;
  expect(hand()).toBe(hall.btn_dispatch);
  await screen.tap(hall.btn_dispatch, 1000);
  // Nobody was chosen.
  await screen.tap(screen.view(PageDef.MARKET_DUEL_DISPATCH_STAR_PAGE).btn_sure, 1000);
  // Confirming an empty line-up doesn't count as a step: the hand must stay on the same button
  // until stars are really sent.
  expect(hand()).toBe(hall.btn_dispatch);
  await screen.tap(hall.btn_dispatch, 1000);
  await screen.tap(screen.view(PageDef.MARKET_DUEL_DISPATCH_STAR_PAGE).btn_one_key);
  await screen.tap(screen.view(PageDef.MARKET_DUEL_DISPATCH_STAR_PAGE).btn_sure, 1000);
  expect(hand()).toBe(hall.btn_duijue);
});
