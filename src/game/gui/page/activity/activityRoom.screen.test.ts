/*
 * Plays the wheel and the film cards of the activity page with a simulated player. Both tests put
 * the player's data in place first, then open the page, tap and read the widgets.
 */
import { expect, it } from 'vitest';
import { give } from '../../../../../server/rules/items';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use();
const WHEEL = 2;
const CARDS = 3;

it('turns the wheel again after a prize of money, which leaves nothing to close', async () => {
  screen.game.change((player) => {
    give(player, [item.luckyCoin, 20]);
    // Eight equal prizes of three numbers each, flattened to 24, so the draw gives money whichever
    // one it lands on.
    player.data.SetZhuanPanAward(JSON.stringify(Array.from({ length: 8 }, () => [item.dollarsByBlock, 2, 1]).flat()));
  });
  const { btn_once, lb_count } = await screen.open(PageDef.HUODONGSHI_PAGE, WHEEL);
  for (const drawn of [1, 2]) {
    await screen.tap(btn_once, 10_000);
    expect([btn_once.disabled, lb_count.text]).toEqual([false, `第${drawn}/8次后换一批`]);
  }
});

it('greys the free film card for who has enough of them, and says why', async () => {
  screen.game.change(({ data }) => data.SetFilmCard(11));
  const { btn_card } = await screen.open(PageDef.HUODONGSHI_PAGE, CARDS);
  await screen.tap(btn_card);
  expect([btn_card.grey, screen.tips]).toEqual([true, [Template.getPhb_goodTempById(177)?.word]]);
  // The page stays open here, so the button must lose its grey from the change of data alone; the
  // tap then brings 2 cards to 3.
  screen.game.change(({ data }) => data.SetFilmCard(2));
  expect(btn_card.grey).toBe(false);
  await screen.tap(btn_card);
  expect([btn_card.grey, screen.game.player.data.GetFilmCard()]).toEqual([true, 3]);
});
