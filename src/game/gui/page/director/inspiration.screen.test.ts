/*
 * Checks on the real page that the offer the player has chosen survives a new day, and that the
 * choice returns to the first one once the counts of bought offers are back at zero.
 */
import { expect, it } from 'vitest';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use(({ data }) => {
  data.SetVip(4);
  data.SetDiamond(10_000);
});

it('keeps the offer that the player has chosen until all are there again', async () => {
  const { general } = screen.app.uiRoot;
  const { list_sell, btn_buy } = await screen.open(PageDef.DIRECTOR_LINGGAN_SELL_PAGE);
  const chosen: number[] = [];
  const look = (): void => void chosen.push(list_sell.selectedIndex);
  look();
  await screen.tap(btn_buy, 1000);
  list_sell.selectedIndex = 2;
  general.newDay();
  look();
  // Without this reset the second new day would be like the first, and the choice would stay at 2.
  screen.game.change(({ data }) => data.SetBuyLingGanCount(0, 0));
  general.newDay();
  look();
  expect(chosen).toEqual([0, 2, 0]);
});
