/*
 * Plays the award pages through a shared game screen and checks what the player sees against what
 * the game data has recorded. Time is moved by hand in two ways: short passes let page timers run,
 * while jumps to an hour bring on the next award. The cup tests compare the light on a cup with
 * the stored award info, as a tap counts once the server has heard it. The last test follows one
 * award from its invitation to its page while the clock runs on.
 */
import { expect, it, vi } from 'vitest';
import { GameScreen } from '../../../../../test/support/GameScreen';
import type { PrizeNominee } from '../../../data/career/careerRecords';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use(({ data }) => data.SetSeeAoSiKaAwardInfo(0));

it('ends the award night when the next one begins, whose cups wait unseen', async () => {
  const { stage, game } = screen;
  const { PJ_OSCAR_PAGE, PJ_OSCAR_UNVEILED_PAGE } = PageDef;
  // The clock starts ten seconds before 21:00, so the later pass of ten seconds crosses the hour
  // with both pages open.
  const evening = new Date(stage.clock.time).setHours(21, 0, 0, 0);
  stage.clock.advance(1, evening - 10_000);
  await screen.pass(1000);
  await screen.open(PJ_OSCAR_PAGE, 0);
  const winner = (JSON.parse(game.app.pjPresentMgr.getOscarPrizeData(0)!) as PrizeNominee[]).find(({ win }) => win);
  await screen.open(PJ_OSCAR_UNVEILED_PAGE, [0, winner, () => {}]);
  const open = (): boolean[] => [PJ_OSCAR_PAGE, PJ_OSCAR_UNVEILED_PAGE].map((page) => screen.isOpen(page));
  expect(open()).toEqual([true, true]);
  await screen.pass(10_000);
  expect([open(), game.player.data.GetSeeAoSiKaAwardInfo()]).toEqual([[false, false], 0]);
});

it('goes on with a cup whose skip was lost on the way, and with the next one when the server has heard it', async () => {
  const { game } = screen;
  const view = await screen.open(PageDef.PJ_OSCAR_PAGE, 0);
  const { img_light } = view.view_cup_1;
  // Swallows the first call alone: that tap leaves the info at 0 and the light off, and the second
  // tap gets through and makes it 6.
  vi.spyOn(game.network, 'call_prize_award').mockImplementationOnce(() => {});
  await screen.tap(view.btn_skip);
  expect([img_light.visible, game.player.data.GetSeeAoSiKaAwardInfo()]).toEqual([false, 0]);
  await screen.tap(view.btn_skip);
  expect([img_light.visible, game.player.data.GetSeeAoSiKaAwardInfo()]).toEqual([true, 6]);
  await screen.tap(view.btn_skip);
  expect(view.view_cup_2.img_light.visible).toBe(true);
  await screen.pass(10_000);
  expect(screen.isOpen(PageDef.PJ_OSCAR_UNVEILED_PAGE)).toBe(true);
});

it('shows an award to its end, though the next one is given meanwhile, and lets go of whoever comes too late', async () => {
  const { game } = screen;
  const { PJ_INVITE_SEE_PAGE, PJ_PRESENT_PAGE } = PageDef;
  // Hours above 23 roll over into later days: at(10, 1) sets hour 34, which is 10:00:05 tomorrow.
  const at = (hour: number, day = 0): void => game.sleepUntil(new Date(game.world.clock.time).setHours(hour + 24 * day, 0, 5, 0));
  game.change(({ data }) => {
    data.SetSeeAoSiKaAwardInfo(10);
    data.SetTodayFilmCount(1);
  });
  at(10, 1);
  const { pjPresentMgr: awards } = game.app;
  game.change(({ data }) => data.SetTodayFilmCount(1));
  // The main screen looks each second: first it is asked who has won.
  for (let look = 0; look < 2; look++) {
    awards.checkOpenPresentPage();
    await screen.pass(1000);
  }
  // Read before the clock moves on, so that the page opened after noon is compared with the award
  // that was announced.
  const { name, describe } = awards.presentation!.award;
  expect(screen.view(PJ_INVITE_SEE_PAGE).txt_desc.text).toContain(name);
  at(12);
  await screen.tap(screen.view(PJ_INVITE_SEE_PAGE).btn_sure, 5000);
  const view = screen.view(PJ_PRESENT_PAGE);
  expect(view.txt_title.text).toBe(describe);
  at(10, 1);
  await screen.tap(view.btn_con, 1000);
  expect(screen.isOpen(PJ_PRESENT_PAGE)).toBe(false);
});
