/*
 * Drives the scout pages on a simulated screen, from the cost of a draw and the turning of cards
 * to the ways to lessons and the hand of a quest. A test changes the data of the player or the
 * world, opens a page, lets time pass and compares what the views show. Where particular cards
 * matter, the result is told to the player directly instead of being drawn. The waits are fitted
 * to the pace of the pages, so changed timings there can fail tests here.
 */
import { expect, test } from 'vitest';
import { countOf, give, pay } from '../../../../../server/rules/items';
import { isSigned, signStar } from '../../../../../server/rules/star/starRecords';
import type { GameApp } from '../../../../GameApp';
import { DRAWN } from '../../../../hanlder/results';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { guideSteps } from '../../../data/guide/guideSteps';
import { questKinds, ROOM } from '../../../data/quest/questRules';
import { Template } from '../../../data/Template';
import { BAG_TYPE_PACK } from '../../../object/ItemField';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageScope } from '../../base/PageScope';
import { PointingHand } from '../../component/PointingHand';
import { PageDef } from '../../PageDef';
import { Guidance } from '../guide/Guidance';

const { STAR_LOOK_MAIN_PAGE, STAR_LOOK_RESULT, STAR_LOOK_FIND_STAR, STAR_STUFF_BUY_PAGE } = PageDef;
const TICKET = 53;
const [FREE, ENOUGH, LACKING] = ['免费1/1', TeaStyle.COLOR_GREEN, TeaStyle.COLOR_RED];
/** Something that is no star. */
const BOOSTER = 6;

/**
 * Takes away every ticket that the player holds, so that a test counts only those it gives.
 */
const screen = GameScreen.use((player) => pay(player, [TICKET, countOf(player, TICKET)]));
const tickets = () => screen.game.app.itemMgr.getItemCount(BAG_TYPE_PACK, TICKET);
/** What scouts have found, as the server tells it. */
const find = (...pairs: number[]) => screen.game.change((player) => player.tell(DRAWN, pairs));
/**
 * A star is drawn as its card, an item with a number of its own, so star numbers have to be
 * translated before they go into a result.
 */
const cardOf = (star: number) => Template.getStarTempById(star)!.item_id;

// Diamonds are a distance from the price: -1 is one too few, 0 just enough. The last row has
// tickets and a free draw at once and expects 3/1, so tickets are named before the free draw. The
// word price stands for a number that is read only while the test runs.
test.each([
  { tickets: 0, diamonds: 0, drawn: 0, text: FREE, colour: ENOUGH },
  { tickets: 0, diamonds: -1, drawn: 1, text: 'price', colour: LACKING },
  { tickets: 0, diamonds: 0, drawn: 1, text: 'price', colour: ENOUGH },
  { tickets: 3, diamonds: -1, drawn: 0, text: '3/1', colour: ENOUGH },
])('one draw with $tickets tickets after $drawn free ones costs $text', async ({ tickets: held, diamonds, drawn, text, colour }) => {
  const [price] = Template.getConfigTempById(1).lottery;
  const view = await screen.open(STAR_LOOK_MAIN_PAGE);
  screen.game.change((player) => {
    player.data.SetDiamond(price + diamonds);
    // One draw counted here uses up the single free one.
    player.data.SetAdLimitCount(2, drawn);
    if (held) give(player, [TICKET, held]);
  });
  expect([view.label_oneLookCost.text, view.label_oneLookCost.color]).toEqual([text === 'price' ? `${price}` : text, colour]);
});

// Afterwards the ticket is gone while the count of free draws is still 0, so the draw was paid
// with the ticket.
test('the draw of the tutorial is its own, even while there are free ones', async () => {
  const { GUID_TYPE_26, GUID_TYPE_NEW_27 } = guideSteps;
  screen.game.change((player) => {
    give(player, [TICKET, 1]);
    player.data.SetNewYinDaoId(GUID_TYPE_26);
  });
  // The manager has a step of its own beside the player's; both must name the same one before the
  // page opens.
  Object.assign(screen.game.app.guideMgr, { yindao_id: GUID_TYPE_26, is_over: false });
  const view = await screen.open(STAR_LOOK_MAIN_PAGE);
  await screen.tap(view.btn_oneLook);
  expect([screen.game.app.player!.GetNewYinDaoId(), tickets(), screen.game.app.player!.GetAdLimitCount(2)]).toEqual([GUID_TYPE_NEW_27, 0, 0]);
});

test('cards stop for every star, hurry after a tap, and close when all are there', async () => {
  const view = await screen.open(STAR_LOOK_MAIN_PAGE);
  const [known, fresh] = [17, 5];
  screen.game.change((player) => void (isSigned(player, known) || signStar(player, known)));
  // Ten pairs make ten cards, with the new star on the fourth and the known one on the ninth. The
  // result page tells them apart by count alone: 1 opens the page of a new star, 20 that of one
  // already held.
  find(...[0, 1, 2].flatMap(() => [BOOSTER, 2]), cardOf(fresh), 1, ...[4, 5, 6, 7].flatMap(() => [BOOSTER, 2]), cardOf(known), 20, BOOSTER, 2);
  expect([view.btn_close.noInput, view.btn_skipAni.visible]).toEqual([true, true]);
  // This may be longer than needed without harm: the cards stop at the star on the fourth, so
  // box_5 can't turn up meanwhile.
  await screen.pass(8000);
  const cards = screen.view(STAR_LOOK_RESULT);
  const star = () => screen.view(STAR_LOOK_FIND_STAR);
  // The card of somebody new, then the page waits.
  expect([star().txt_name.text, star().box_ChangeName.visible, cards.box_4.scaleX, cards.box_5.scaleX]).toEqual([
    Template.getStarTempById(fresh)!.name,
    true,
    1,
    0,
  ]);
  await screen.tap(star().btn_close1, 300);
  // The cards are not complete, so the tap only hurries them. At 100 ms apart, 450 ms turn box_6
  // to box_9, and box_8 has had its 100 ms to grow. At the usual 200 ms it would not be there yet.
  await screen.tap(cards.btn_close, 450);
  expect([screen.isOpen(STAR_LOOK_RESULT), cards.box_8.scaleX]).toEqual([true, 1]);
  await screen.pass(1000);
  // The ninth card has stopped the page again. A star already held brings diamonds, here half of
  // its cost.
  expect([star().box_ToDiamond.visible, star().label_NumDiiamond.text]).toEqual([true, `${Template.getStarTempById(known)!.cost / 2}`]);
  await screen.tap(star().btn_close1, 1000);
  expect(cards.box_10.scaleX).toBe(1);
  // All ten cards are turned and the last has its full size, so the same button now closes the
  // page.
  await screen.tap(cards.btn_close, 400);
  expect([screen.isOpen(STAR_LOOK_RESULT), view.btn_close.noInput, view.btn_oneLook.noInput, view.box_btn.y]).toEqual([false, false, false, 1010]);
});

test('the light comes to rest on the star of the day who was found', async () => {
  screen.game.change(({ world }) => world.object('globalobject', 'global').SetHotStarProId(1));
  const view = await screen.open(STAR_LOOK_MAIN_PAGE);
  const [, second] = Template.getHot_starTempById(1)!.round;
  find(second, 1);
  // Falls between the light coming to rest and the result opening, which is why both are checked
  // at this moment.
  await screen.pass(2460);
  const lit = [view.img_star_2, view.img_star_3, view.img_star_4].map(({ visible }) => visible);
  expect([lit, view.img_1.x, screen.isOpen(STAR_LOOK_RESULT)]).toEqual([[false, true, false], 189, false]);
  // Skipping opens the result at once, without the rest of the wait.
  await screen.tap(view.btn_skipAni, 100);
  expect([screen.isOpen(STAR_LOOK_RESULT), view.img_1.visible, view.img_zz3.visible]).toEqual([true, false, true]);
});

test('a lesson is looked for only where it comes from', async () => {
  // Gives the titles of the rows in their order on the page. It closes the page again, so that the
  // next quality is filled in afresh.
  const ways = async (quality: number) => {
    screen.app.uiRoot.general.open(STAR_STUFF_BUY_PAGE, (opened) => (opened.data = quality));
    await screen.pass(500);
    const titles = screen.view(STAR_STUFF_BUY_PAGE).panel_list.children.map((row) => (row as unknown as { txt_title: { text: string } }).txt_title.text);
    screen.app.uiRoot.general.close(STAR_STUFF_BUY_PAGE);
    return titles;
  };
  // An end time of 0 means that the recharge event is over, so the list holds ways and no offers.
  // The block decides which films count.
  screen.game.change(({ data }) => (data.SetCXEndTime(0), data.SetCurJieQu(1)));
  expect(await ways(5)).toEqual(['宣传部']);
  // Late in the game films still bring what stars begin with.
  screen.game.change(({ data }) => data.SetCurJieQu(30));
  expect(await ways(2)).toEqual(['拍摄电影', '游戏中心', '宣传部']);
});

test('recharges that were made once, or bring other lessons, are not offered again', async () => {
  const quality = 3;
  // Picks the same rows as the page does, single recharges for quality 3 or 4, but leaves in those
  // already made.
  const singles = Template.data.tb_cxhl.filter(({ type, show }) => type === 2 && (show === quality || show === quality + 1));
  // The page finds a recharge by its cost and looks up its mark at id - 1, so the mark set below
  // must be found the same way.
  const made = Template.data.tb_recharge.find(({ cost }) => cost === singles[0].goal)!;
  const rows = async (end: number) => {
    screen.game.change(({ data }) => {
      data.SetCXEndTime(end);
      data.SetFirstRechargeBit(made.id - 1, true);
    });
    screen.app.uiRoot.general.open(STAR_STUFF_BUY_PAGE, (opened) => (opened.data = quality));
    await screen.pass(500);
    // Rows without a title yield undefined and are dropped.
    const titles = screen
      .view(STAR_STUFF_BUY_PAGE)
      .panel_list.children.map((row) => (row as unknown as { txt_title?: { text: string } }).txt_title?.text)
      .filter(Boolean);
    screen.app.uiRoot.general.close(STAR_STUFF_BUY_PAGE);
    return titles;
  };
  const always = ['拍摄电影', '游戏中心', '宣传部'];
  const now = screen.game.app.sync.serverTimeBys;
  // With the end one step in the past there are no offers at all, whatever was recharged.
  expect(await rows(now - 1)).toEqual(always);
  // The first offer counts as made, so the second and third fill the two places, ahead of the
  // ways. A goal of 30 would read as 300 diamonds.
  expect(await rows(now + 1000)).toEqual([...singles.slice(1, 3).map(({ goal }) => `指定充值${10 * goal}钻石`), ...always]);
});

test('a full roster leads to where there can be a place, and nothing is spent', async () => {
  const { app } = screen.game;
  // As many places as stars makes the roster full, whatever number of stars the player has.
  screen.game.change((player) => (give(player, [TICKET, 1]), player.data.SetStarGrid(app.starMgr.starList.length)));
  const view = await screen.open(STAR_LOOK_MAIN_PAGE);
  await screen.pass(1000);
  await screen.tap(view.btn_oneLook, 1000);
  expect([screen.isOpen(PageDef.STAR_MAIN), tickets(), app.guideMgr.ledTo]).toEqual([true, 1, ROOM]);
  screen.game.change(({ data }) => data.SetStarGrid(100));
  // Once there are places again, the lead to them must end by itself.
  expect(app.guideMgr.ledTo).toBeUndefined();
});

test('the hand of a quest leads to draws until they would have to be bought, and says so', async () => {
  const { app } = screen.game;
  const { guideMgr } = app;
  // The tutorial has to be over and a quest about stars followed. Entries of the table may be
  // empty, hence the check of the row.
  Object.assign(guideMgr, { is_over: true, followed: Template.data.tb_task.findLast((row) => row?.type === questKinds.STARS)!.id });
  // Leaves the ticket as the one draw that needs no purchase: no diamonds, the free draw used, and
  // room for more stars.
  screen.game.change((player) => (give(player, [TICKET, 1]), player.data.SetDiamond(0), player.data.SetStarGrid(100), player.data.SetAdLimitCount(2, 1)));
  const scope = new PageScope(screen.app as unknown as GameApp);
  // Nothing keeps the guidance in a variable; it works through its scope, which the last line of
  // the test ends.
  new Guidance(screen.app as unknown as GameApp, scope);
  const view = await screen.open(STAR_LOOK_MAIN_PAGE);
  // The control to which the hand points, or undefined while there is no hand.
  const hand = () => view.children.find((part) => part instanceof PointingHand)?.control;
  await screen.pass(500);
  expect([hand(), screen.tips]).toEqual([view.btn_oneLook, []]);
  screen.game.change((player) => pay(player, [TICKET, 1]));
  await screen.pass(500);
  // Without the ticket the hand must go, and exactly one tip says why.
  expect([hand(), screen.tips]).toEqual([undefined, [expect.stringContaining('星探券用完啦')]]);
  scope.end();
});
