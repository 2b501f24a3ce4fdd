/*
 * Drives one player through the activity room on two successive days: a tap on the page, then a
 * wait until the player's data shows its effect. Each round starts at the main screen, and the
 * skipped day with its reload leads back there.
 */
import { it } from 'vitest';
import { count } from '../server/rules/quest/progress';
import { PageDef } from '../src/game/gui/PageDef';
import { play } from './support/play';

it('spends a day in the activity room, with a task, its chest, the sign-in, the wheel and a film card, and the next one too', async () => {
  const ada = await play({ hour: 13, prepare: ({ data }) => (data.SetZhuXianId(50), data.SetCurJieQu(4)) });
  const { HUD_PAGE: town, HUODONGSHI_PAGE: room } = PageDef;
  const { data, world } = ada.ruled;
  for (const day of [1, 2]) {
    ada.change((player) => {
      count(player, 'films', 20);
      count(player, 'training', 50);
      // Without this the second day would begin with the card of the first, and the wait for it
      // would end before the tap had any effect.
      data.SetFilmCard(0);
    });
    await ada.tap(town, 'btn_huodong');
    while (data.GetDayQuestVal(0) < 20) await ada.tap(room, 'list_task.btn_get');
    await ada.tap(room, 'view_bx0');
    await ada.tap(room, 'btn_tab.1');
    await ada.tap(room, `view_day${day}`);
    // Buttons count days from 1 and the bits from 0, so view_day2 goes with bit 1.
    await ada.until(() => data.GetSignInGetBit(day - 1));
    await ada.tap(room, 'btn_tab.2');
    const wheel = data.GetZhuanPanAward();
    await ada.tap(room, 'btn_once');
    await ada.until(() => data.GetZhuanPanAward() !== wheel);
    await ada.tap(room, 'btn_tab.3');
    await ada.screenshot('room');
    await ada.tap(room, 'btn_card');
    await ada.until(() => data.GetFilmCard() === 1);
    ada.change(() => void world.skipped.days++);
    await ada.page.reload();
    await ada.arrive();
    await ada.settle();
  }
});
