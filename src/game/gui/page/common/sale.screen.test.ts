/*
 * Opens three shop pages and the page with the daily dollars on a simulated screen, taps their
 * buttons, and compares the shown price, the count and the player's diamonds. Every test shares
 * one screen and one player, so each sale starts from the diamonds that the sale before it has
 * left.
 */
import { expect, it } from 'vitest';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const TICKETS = 3;
const screen = GameScreen.use(({ data }) => data.SetDiamond(1000));

it.each([
  ['market tickets', PageDef.MARKET_BUY_PAGE, [TICKETS], [50, 80]],
  ['attempts at venues', PageDef.MARKET_TOUR_BUY_TIMES_PAGE, [], [20]],
  ['investments', PageDef.PUBLICILY_BUY_TOUZI_TIMES_PAGE, [], [20]],
] as const)('sells %s at their price, and no more than the VIP level allows', async (_what, page, data, prices) => {
  const view = await screen.open(page, ...data);
  const diamonds = () => screen.game.app.player!.GetDiamond();
  let left = diamonds();
  for (const [bought, price] of prices.entries()) {
    // For the market tickets the first round expects 50 and 0/2, the second 80 and 1/2, so 130
    // diamonds are gone in the end. The slice drops the three characters before the count.
    expect([view.lb_cost.text, view.lab_limit.text.slice(3)]).toEqual([`${price}`, `${bought}/${prices.length}`]);
    await screen.tap(view.btn_buy, 1500);
    expect(diamonds()).toBe((left -= price));
  }
  // One tap beyond the last price must cost nothing.
  await screen.tap(view.btn_buy, 1500);
  expect(diamonds()).toBe(left);
  // They are told what would help.
  expect(screen.isOpen(PageDef.VIP_PRIVILEGE_PAGE) || screen.app.log.some((line) => line.includes('VIP'))).toBe(true);
});

it('gives one of the free dollars of a day for a double tap, and the next for another', async () => {
  const DOLLARS = 7;
  Object.assign(screen.app, { havaShareApi: true, isDebug: true });
  const view = await screen.open(PageDef.BUY_DOLLAR_PAGE);
  const taken = () => screen.game.app.player!.GetAdLimitCount(DOLLARS - 1);
  await screen.tap(view.btn_fenxiang, 100);
  // This tap follows after only 100 milliseconds, and the pair must count as one.
  await screen.tap(view.btn_fenxiang, 500);
  expect(taken()).toBe(1);
  await screen.tap(view.btn_fenxiang, 500);
  expect(taken()).toBe(2);
});
