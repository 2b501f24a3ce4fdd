/*
 * Drives the ranking, award preview and block pages through a simulated game screen. Each test
 * changes the player's data first, if it needs to, then opens a page and reads its views or list
 * arrays. Waits let delayed content appear before it is checked.
 */
import { expect, test } from 'vitest';
import { tell } from '../../../../../server/rules/hooks';
import { GameScreen } from '../../../../../test/support/GameScreen';
import type { List } from '../../../../engine';
import { EnumToString } from '../../../data/EnumToString';
import { questKinds } from '../../../data/quest/questRules';
import { PageDef } from '../../PageDef';
import { questSigns } from '../guide/questSigns';
import { NOWHERE, type AwardPreview } from './dayAwardCells';
import type { RankEntry } from './rankingCells';

const screen = GameScreen.use();
const ranks = (list: List): number[] => (list.array as RankEntry[]).map(({ rank }) => rank);

// The podium's array runs 2, 1, 3, which puts the first place in the middle; the list below goes
// on from 4.
test('the best three films stand on a podium above the others, and who has shown none has a line all the same', async () => {
  const page = await screen.open(PageDef.STAGE_MAIN_PAGE);
  await screen.pass(500);
  expect([ranks(page.list_best_film), ranks(page.list_film).slice(0, 2)]).toEqual([
    [2, 1, 3],
    [4, 5],
  ]);
  expect([page.box_my_film.visible, page.box_my_poster.visible, page.txt_my_ticket.text]).toEqual([true, false, '未上榜']);
});

test('the player finds their film in their line and, as one of the best, on the podium', async () => {
  const ticket = 50_000_000;
  screen.game.change((player) =>
    tell('film', player, { at: player.world.seconds, id: 1, name: '雨夜', genre: 1, type: 6, score: 10, ticket, cast: [5], care: 0 }),
  );
  const page = await screen.open(PageDef.STAGE_MAIN_PAGE);
  await screen.pass(500);
  // Index 1 is the middle of the podium, hence rank 1: the ticket sum has to beat every other film
  // of the day.
  const best = (page.list_best_film.array as RankEntry[])[1].data;
  expect([best.player_info.juben_info?.name, page.txt_my_film.text, page.txt_my_ticket.text]).toEqual(['雨夜', '雨夜', EnumToString.sampleNum(ticket)]);
  expect([page.img_my_top.visible, page.txt_my_rank.visible]).toEqual([true, false]);
});

test('what the day would bring goes with the day while it shows', async () => {
  screen.game.change((player) =>
    tell('film', player, { at: player.world.seconds, id: 1, name: '雨夜', genre: 1, type: 6, score: 10, ticket: 5e7, cast: [5], care: 0 }),
  );
  const page = await screen.open(PageDef.STAGE_MAIN_PAGE);
  await screen.tap(page.btn_award, 2000);
  const places = (): number[] => (screen.view(PageDef.STAGE_AWARD_PREVIEW_PAGE).list_award.array as AwardPreview[]).slice(0, 2).map(({ value }) => value);
  expect(places()).toEqual([1, 1]);
  const { clock } = screen.stage;
  // Two seconds before nine in the evening, local time. The eight seconds that follow cross the
  // hour with the preview still open, and both places must go from 1 to NOWHERE without reopening
  // it.
  clock.advance(1, new Date(clock.time).setHours(20, 59, 58, 0));
  await screen.pass(8000);
  expect(places()).toEqual([NOWHERE, NOWHERE]);
});

test('the hand of a quest for a higher block ends at the button that leads there', async () => {
  const { BLOCK_MAIN_PAGE: PAGE } = PageDef;
  // Sets the block before opening the page, then asks the quest's sign which control the hand
  // points at, and returns both candidate buttons for comparison.
  const hand = async (block: number) => {
    screen.game.change(({ data }) => data.SetCurJieQu(block));
    const { btn_gear_up: gear, btn_block_up: region } = await screen.open(PAGE);
    const control = questSigns[questKinds.TIER]![PAGE]!(screen.app.uiRoot.general.getPage(PAGE)!, screen.game.app);
    return { control, gear, region };
  };
  // The calls run one after the other, as they share one player and screen. Block 3 must lead to
  // the gear button, block 5 to the region button.
  const [gear, region] = [await hand(3), await hand(5)];
  expect([gear.control, region.control]).toEqual([gear.gear, region.region]);
});
