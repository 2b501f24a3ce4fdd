/*
 * Plays three flows through the real pages of a simulated game: working the offers board, choosing
 * stars for one offer, and investing by holding a button down. The tests drive views by taps or
 * events and let game time pass in between, since pages open, redraw and close over time. Player
 * data and page states are mostly compared in one array, so a failure shows the whole situation.
 * The player starts out with diamonds, dollars and gig invitations, so that the first flow does
 * not stop for want of them.
 */
import { expect, it } from 'vitest';
import { give } from '../../../../../server/rules/items';
import { item } from '../../../data/item';
import { fitsGig, GIG_IDLE, GIG_RUNS, nextChain } from '../../../data/publicity/publicityRules';
import { Template } from '../../../data/Template';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import type { PublicityNoticePage } from './PublicityNoticePage';

const {
  STAR_TELL_MAIN_PAGE: HUB,
  STAR_TELL_RECIVE_PAGE: ACCEPT,
  STAR_TELL_FASTER_PAGR: HURRY,
  STAR_TELL_SURE_NEW_PAGE: SURE,
  COMMON_REWARD_PAGE: REWARD,
} = PageDef;
const { PUBLICILY_BUY_SUCC_PAGE: OUTCOME, PUBLICILY_BUY_TALK_PAGE: TABLE } = PageDef;
const CHAINS = 2;

const screen = GameScreen.use((player) => {
  player.data.SetCurJieQu(20);
  give(player, [item.diamonds, 500, item.dollars, 1e9, item.gigInvitation, 5]);
});
const me = () => screen.game.player.data;
const open = (...pages: number[]) => pages.map((page) => screen.isOpen(page));
const signed = () => screen.game.app.starMgr.starList.map(({ starTemp }) => starTemp!);

/** Puts an offer on the board. */
const offer = (slot: number, id: number): void =>
  screen.game.change(({ data }) => {
    // The slot goes back to idle along with its new id, so a fresh offer can follow one that was
    // just run there.
    data.SetTongGaoId(slot, id);
    data.mark(() => data.SetTongGaoState(slot, GIG_IDLE));
  });

it('sends stars to a gig, hurries them, and asks before it gives up a great offer', async () => {
  await screen.open(HUB);
  const board = screen.app.uiRoot.general.getPage(HUB)!.curTab as PublicityNoticePage;
  const [cell] = board['cells'];
  // An offer with a single place that a signed star suits, so one automatic pick is enough to send
  // it. The test throws here if the tables hold no such offer.
  offer(0, Template.data.tb_tonggao.find((gig) => gig.star === 1 && signed().some((star) => fitsGig(gig, star)))!.id);
  await screen.pass(500);
  await screen.tap(cell.view.btn_accept, 1000);
  await screen.tap(screen.view(ACCEPT).btn_auto);
  await screen.tap(screen.view(ACCEPT).btn_send, 1000);
  // Sending starts the gig and closes the page by itself.
  expect([me().GetTongGaoState(0), ...open(ACCEPT)]).toEqual([GIG_RUNS, false]);
  await screen.tap(cell.view.btn_speed, 1000);
  await screen.tap(screen.view(HURRY).btn_speed, 1500);
  await screen.tap(cell.view.btn_claim, 1000);
  expect([me().GetTongGaoState(0), ...open(HURRY, REWARD)]).toEqual([GIG_IDLE, false, true]);
  // The reward is closed by hand, or it would still be open over the board for the steps that
  // follow.
  screen.app.uiRoot.topUnder.close(REWARD);

  const great = Template.data.tb_tonggao.find(({ stars }) => stars === 5)!.id;
  offer(0, great);
  await screen.pass(1000);
  await screen.tap(screen.view(HUB).btn_refresh, 1000);
  // With five stars on offer a refresh only asks: the same offer is still in the slot until the
  // player agrees.
  expect([...open(SURE), me().GetTongGaoId(0)]).toEqual([true, great]);
  await screen.tap(screen.view(SURE).btn_sure, 1000);
  expect([...open(SURE), me().GetTongGaoRefreshCount()]).toEqual([false, 1]);

  // Whoever can't pay is shown the way to diamonds here, too.
  screen.game.change(({ data }) => {
    data.SetDiamond(0);
    data.SetTongGaoRefreshCount(20);
  });
  offer(0, great);
  await screen.pass(1000);
  await screen.tap(screen.view(HUB).btn_refresh, 1000);
  // Remembers how long the log is before the tap, so that only what the refusal adds is looked at.
  const asked = screen.app.log.length;
  await screen.tap(screen.view(SURE).btn_sure, 1000);
  expect([me().GetTongGaoId(0), screen.app.log.slice(asked)]).toEqual([great, expect.arrayContaining([expect.stringMatching(/^alert/)])]);
});

it('names stars to scout for only when all of the player’s who suit are sent', async () => {
  const fitting = (gig: (typeof Template.data.tb_tonggao)[number]) => signed().filter((star) => fitsGig(gig, star));
  // The offer needs more stars than suit it, and at least two do: with two who suit, it has three
  // places or more. One sent leaves another at home, so nothing is suggested; both sent leave the
  // third place to be scouted for.
  const gig = Template.data.tb_tonggao.find((row) => row.star > fitting(row).length && fitting(row).length > 1)!;
  const view = await screen.open(ACCEPT, 0, gig.id);
  const page = screen.app.uiRoot.general.getPage(ACCEPT)!;
  const suggested = () => [view.view_star_1, view.view_star_2, view.view_star_3].map(({ img_find }) => img_find.visible);
  const [one, two] = fitting(gig).map(({ id }) => id);
  page.setSendData([one, 0, 0]);
  expect(suggested()).toEqual([false, false, false]);
  page.setSendData([one, two, 0]);
  expect(suggested()).toEqual([false, false, true]);
});

it('celebrates an investment before who held the button sits down at the table', async () => {
  const view = await screen.open(HUB);
  const chain = nextChain(0)!;
  screen.game.change(({ data }) => {
    // Puts the chain 20 short of its limit, so holding the button carries it across within the
    // test.
    data.SetXcbYxExp(chain.invest_limit - 20);
    data.SetXcbYxTouZi(100);
    data.SetXcbYxTouZiTime(screen.game.world.seconds);
  });
  view.btn_tab.selectedIndex = CHAINS;
  await screen.pass(1000);
  // Does nothing until the button's press handler asks to follow the finger; then it becomes the
  // callback that ends the hold.
  let lift = (): void => {};
  view.btn_invest.emit('press' as never, { finger: { follow: ({ end }: { end: () => void }) => (lift = end) } } as never);
  await screen.pass(3000);
  lift();
  // The limit is passed and the outcome shows, while the table has to wait until the outcome is
  // closed.
  expect([me().GetXcbYxExp() >= chain.invest_limit, ...open(OUTCOME, TABLE)]).toEqual([true, true, false]);
  screen.app.uiRoot.general.close(OUTCOME);
  await screen.pass(1000);
  expect(open(TABLE)).toEqual([true]);
});
