/*
 * Leads one prepared player through the market's tours: they tap through the talks, grab a venue
 * by winning a battle, and give it up again from the list of their own. Taps work on the pages,
 * while `ada.ruled` and `ada.change` reach the data behind them, so a wait can ask the rules
 * whether a tap has taken effect. The steps form a chain, and one that is left out or moved leaves
 * the next without its page.
 */
import { expect, it } from 'vitest';
import { item } from '../src/game/data/item';
import { PageDef } from '../src/game/gui/PageDef';
import { give } from '../server/rules/items';
import { signStar } from '../server/rules/star/starRecords';
import { play } from './support/play';

const { MARKET_NEW_MAIN_PAGE: hall, MARKET_TOUR_GYS_LIST_PAGE: list, MARKET_CHANG_GUAN_ZHENG_DUO_PAGE: contest } = PageDef;
const { MARKET_TOUR_CGZD_FIGHT_RESULT_PAGE: result, MARKET_MY_GYM_LIST_PAGE: mine } = PageDef;

it('a director is shown around the tours, takes a venue, and gives it up again', async () => {
  const ada = await play({
    prepare(player) {
      player.data.SetZhuXianId(31);
      player.data.SetCurJieQu(5);
      player.data.SetQiYeBuildLevel(3, 2);
      give(player, [item.marketTicket, 20]);
      for (const star of [6, 7, 8, 9]) signStar(player, star);
    },
  });
  const { data } = ada.ruled;
  ada.change(({ data }) => [0, 1, 2, 3, 4].forEach((type) => data.SetDirectorAttr(type, 5000)));
  const listen = () => ada.tap(PageDef.NPC_TALK_SMALL, 'box_close1');
  await ada.open(hall);
  await ada.tap(hall, 'tab_page.1');
  // The greatest venue of the land.
  const venue = { x: 257, y: 371 };
  await ada.tap(hall, 'list_gym');
  await listen();
  await ada.tap(hall, 'box_tour_title');
  await listen();
  await ada.tapAt(venue);
  await listen();
  await ada.tap(hall, 'box_money1');
  await listen();
  await ada.tapAt(venue);
  await ada.until(list);
  await ada.pass(1000);
  await ada.tap(list, 'list_gyms.btn_grab');
  await ada.tap(contest, 'btn_send');
  await ada.pass(5000);
  await ada.tap(contest, 'btn_fight');
  await ada.tap(PageDef.MARKET_NEW_BATTLE, 'btn_skip');
  await ada.until(result);
  await ada.pass(6000);
  await ada.screenshot('tour-won');
  await ada.tap(result, 'btn_close1');
  // Slot 0 must be filled before the same button is tapped again. Without a venue `btn_grab` led
  // to the contest; with one it leads to the player's own list.
  await ada.until(() => data.GetTourInfo(0));
  await ada.pass(1000);
  await ada.tap(list, 'list_gyms.btn_grab');
  await ada.until(mine);
  await ada.pass(1000);
  await ada.screenshot('tour-mine');
  // The button of the first one.
  await ada.tapAt({ x: 295, y: 280 });
  await ada.tap(PageDef.ONEBUTTONEALERT, 'btn_sure');
  await ada.until(() => !data.GetTourInfo(0));
  // Stars are asked for by index, one less than their id: 5 is star 6, the first of those signed
  // above.
  expect(ada.ruled.star.IsStarTour(5)).toBe(false);
});
