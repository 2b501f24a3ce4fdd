/*
 * Plays the challenge of the recharge event through its screens, with films and stars set directly
 * in the game's data. One test goes from target to defeat, purchase and victory, and each of its
 * steps builds on the state the step before has left. The other starts with a star strong enough
 * to skip the film. The helpers open the panel, report a film and read the text of the outcome.
 */
import { expect, it } from 'vitest';
import { PASSED_TODAY } from '../../../data/event/filmChallenge';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import type { Node } from '../../../../engine';
import type { activity } from '../../../../ui';
import { give } from '../../../../../server/rules/items';
import { signStar } from '../../../../../server/rules/star/starRecords';
import { tell } from '../../../../../server/rules/hooks';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import type { ChallengePack } from './ChallengePack';

const {
  CHARGE_REWARD_PAGE: event,
  CHARGE_REARD_PVE_BUY: shop,
  CHARGE_REWARD_PVE_DB: outcome,
  COMMON_REWARD_PAGE: reward,
  FILM_ENTRANCE_PAGE: entrance,
} = PageDef;
const CHALLENGE_TAB = 2;

/**
 * The diamonds pay for the pack that is bought after the defeat.
 */
const screen = GameScreen.use((player) => {
  player.data.SetCurJieQu(3);
  give(player, [item.diamonds, 2000]);
});
const data = () => screen.game.player.data;
const row = () => Template.getKf_pveTempById(1)!;

async function openChallenge(): Promise<activity.ChongXiaoHaoLi_PVEUI> {
  const { general } = screen.app.uiRoot;
  // The callback puts the tab number into the page's data, so the event opens on the challenge and
  // not on another panel.
  general.open(event, (page) => (page.data = CHALLENGE_TAB));
  await screen.pass(1500);
  return screen.view(event).box_tab.children[0] as activity.ChongXiaoHaoLi_PVEUI;
}
/** The film of the challenge comes out, and with it the day has brought so much. */
const film = (ticket: number) =>
  screen.game.change((player) => {
    // The day's total and the reported film carry the same number of tickets, so the two agree on
    // the result.
    player.data.SetTodayTicket(ticket);
    tell('film', player, { at: player.world.seconds, id: row().juben_id, name: 'A', genre: 1, type: 3, score: 7, ticket, cast: [1] });
  });
async function look(): Promise<string> {
  // Everything is closed first, so the outcome page opens anew for the latest film. The wait gives
  // its text time to be typed out.
  screen.app.uiRoot.general.closeAll();
  const view = await screen.open(outcome);
  await screen.pass(2500);
  return view.lab_typer.text;
}

it('leads from the target to its film, to the packs after a defeat, and to the reward', async () => {
  const challenge = await openChallenge();
  expect([challenge.lab_title.text, challenge.btn_get.visible]).toEqual(['挑战目标1/5', false]);
  await screen.tap(challenge.btn_pve_change, 1000);
  expect([data().GetPveId(), screen.isOpen(entrance)]).toEqual([1, true]);

  // Nine tenths of the target is a defeat, yet close enough for one pack to make up the rest.
  film(0.9 * row().ticket);
  expect(await look()).toContain('对手实力过强');
  await screen.tap(screen.view(outcome).btn_close1, 1000);
  expect([screen.isOpen(outcome), screen.isOpen(shop)]).toEqual([false, true]);
  const [, lessons] = screen.view(shop).list_items.cells as ChallengePack[];
  await screen.tap(lessons.view.btn_buy as Node, 1000);
  expect([lessons.view.img_non.visible, screen.isOpen(reward)]).toEqual([true, true]);

  // The pack has made it a victory.
  await screen.tap(screen.view(shop).btn_close as Node, 4000);
  expect(screen.view(outcome).lab_typer.text).toContain('恭喜你');
  await screen.tap(screen.view(outcome).btn_close1, 1000);
  expect([screen.isOpen(outcome), screen.isOpen(reward), data().GetPveId()]).toEqual([false, true, PASSED_TODAY]);
});

it('lets a great lead pass at once', async () => {
  screen.game.change((player) => {
    signStar(player, row().role_id);
    // Levels are kept from place 0, so the star with role_id 1 has its level at place 0.
    player.star.SetStarLv(row().role_id - 1, row().ticket_1[1]);
  });
  const challenge = await openChallenge();
  expect([challenge.btn_get.visible, challenge.btn_pve_change.visible]).toEqual([true, false]);
  await screen.tap(challenge.btn_get, 1000);
  expect([challenge.box_done.visible, challenge.box_target.visible, screen.isOpen(reward)]).toEqual([true, false, true]);
});
