/*
 * Moves a battle between groups on with nextPhase() on the server's side, while the player taps
 * through the pages that each phase brings. In between, comeBack() loads the game anew and returns
 * to the battle, so the pages also have to build themselves up from what the server keeps. The
 * same box_fight leads to the match, the battle or the replay, depending on how far things are.
 */
import { expect, it } from 'vitest';
import { found, join, membership } from '../server/rules/groups/membership';
import { personFrom, town } from '../server/people';
import { nextPhase } from '../server/rules/groupBattle/groupPhases';
import { PageDef } from '../src/game/gui/PageDef';
import { play } from './support/play';

it('leads a group through a battle, from the rival to the log, and comes back in each phase', async () => {
  const ada = await play({
    prepare(player) {
      const { data, world } = player;
      data.SetZhuXianId(50);
      data.SetCurJieQu(12);
      data.SetMaxMovieId(5);
      data.SetMaxMovieName('雨夜');
      data.SetMaxTicket(3_000_000);
      const group = found(world, { name: '银河', icon: 2, level: 3, chairman: personFrom(player) });
      for (const person of town(world).slice(90, 94)) join(group, person);
      // The test starts at the match, so the phases run on until the group has data about one.
      // That needs the group to be founded first.
      while (!group.data.GetJiTuanPiPeiInfo()) nextPhase(world);
    },
  });
  const {
    GROUP_MAIN_PAGE: hub,
    GROUP_BATTLE_MATCH: match,
    GROUP_BATTLE_MAIN: battle,
    GROUP_BATTLE_BUSHU: order,
    GROUP_BATTLE_SHOW: replay,
    GROUP_BATTLE_RESULT: result,
  } = PageDef;
  const { group } = membership(ada.ruled)!;
  // Kept for comeBack(): the page goes to about:blank later on, and a mere reload would stay
  // there.
  const address = ada.page.url();
  const comeBack = async (): Promise<void> => {
    await ada.page.goto(address);
    await ada.arrive();
    await ada.settle();
    await ada.open(hub);
    await ada.tap(hub, 'box_fight');
  };

  await ada.open(hub);
  await ada.tap(hub, 'box_fight');
  await ada.tap(match, 'btn_close');
  await ada.tap(battle, 'btn_bao');
  await ada.tap(order, 'list_bu');
  await ada.tap(order, 'btn_enter');

  await comeBack();
  await ada.tap(battle, 'tab_b.1');
  await ada.tap(battle, 'tab_b.2');
  ada.change(({ world }) => nextPhase(world));
  await comeBack();
  await ada.tap(battle, 'tab.2');

  // It is fought while she is away, and waits for her.
  await ada.page.goto('about:blank');
  ada.change(({ world }) => nextPhase(world));
  await comeBack();
  await ada.tap(replay, 'btn_skip');
  await ada.tap(result, 'btn_close1');
  await ada.tap(hub, 'box_fight');
  // The podium rises, one after the other.
  while (!ada.ruled.data.GetJiFenRankDianZan()) await ada.tap(battle, 'btn_zhan1');
  await ada.tap(PageDef.COMMON_REWARD_PAGE, 'btn_close');
  await ada.tap(battle, 'tab.2');
  expect([ada.ruled.data.GetJiFenRankDianZan(), group.past.log.length]).toEqual([2, 1]);
});
