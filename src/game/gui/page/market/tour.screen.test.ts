/*
 * Drives the tour tab of the market hall and the pages behind it: the walk between levels, the
 * hand that leads a quest to a venue, the one-time celebration of a level, the list of venues and
 * the contest for one. Where a case needs particular occupants, records from holder go through
 * answer, which delivers them to the client as a server message. The pages then react as they
 * would to a real reply, so the cases check page state, tips and the hand only after some time has
 * passed.
 */
import { expect, it } from 'vitest';
import type { Label, Node } from '../../../../engine';
import { give } from '../../../../../server/rules/items';
import { MSG_TOUR_ATTACK, MSG_TOUR_QUERY_GYM } from '../../../../hanlder/messages';
import { item } from '../../../data/item';
import { venuesOf } from '../../../data/market/marketRules';
import { questKinds } from '../../../data/quest/questRules';
import type { TourAttackResult, TourGymInfo } from '../../../data/market/tourRecords';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PointingHand } from '../../component/PointingHand';
import { PageDef } from '../../PageDef';
import { questSigns } from '../guide/questSigns';
import type { CGZDStarChooseRender } from './CGZDStarChooseRender';
import { TO_TOUR, type MarkekTourPage } from './MarkekTourPage';
import type { TourGymRender } from './TourGymRender';

const TOURS = 1;
const {
  MARKET_NEW_MAIN_PAGE: HALL,
  MARKET_TOUR_GYS_LIST_PAGE: LIST,
  MARKET_CHANG_GUAN_ZHENG_DUO_PAGE: CONTEST,
  MARKET_TOUR_CGZD_CHOOSE_STAR_PAGE: PICKER,
} = PageDef;
const screen = GameScreen.use((player) => {
  player.data.SetCurJieQu(5);
  give(player, [item.marketTicket, 20]);
});

const now = (): number => screen.game.app.sync.serverTimeBys;
// prettier-ignore
const holder = (more: Partial<TourGymInfo> = {}): TourGymInfo => ({
  id: venuesOf(1, 6)[0].id, guid: 'robot', name: '阿澄', head: 'head_3', sex: 2, lv: 5, vip: 1, score: 500, star_info: [{ id: 9 }], time: 0, end_tm: 1e10, protect_time: 0, ...more,
});
/** The server answers with a record made by hand. */
const answer = async (info: TourGymInfo[], gym = 6): Promise<void> => {
  // The data travels as a JSON string inside the message. The gym must fit what the open page has
  // asked for: the list case uses the default of 6, the hall case passes 0.
  screen.game.change((player) => player.answer(MSG_TOUR_QUERY_GYM, { area: 1, gym, is_my: 0, data: JSON.stringify({ info }) }));
  await screen.pass(1000);
};

it('leads from level to level, and no further than the next one', async () => {
  for (const bit of [13, 14, 15, 16]) screen.game.app.clientDataRemoteMgr.setCommonBit(bit);
  const hall = await screen.open(HALL);
  hall.tab_page.selectedIndex = TOURS;
  await screen.pass(1500);
  // Title of the level, whether there is a way back to the left, and whether the level is still
  // locked.
  const shown = () => [hall.lab_tour_title.text, hall.btn_tour_left.visible, hall.box_tour_unlock.visible];
  // A hand that has shown the way goes with the next tap, wherever that is.
  const points = () => hall.children.some((part) => part instanceof PointingHand);
  // The hand is called up directly, so that the case doesn't depend on when the tab would show it.
  (screen.app.uiRoot.general.getPage(HALL)!.curTab as MarkekTourPage).showRecommond();
  const before = points();
  await screen.tap(hall.box_pvp);
  expect([before, points()]).toEqual([true, false]);
  expect(shown()).toEqual(['社区联合演出', false, false]);
  await screen.tap(hall.btn_tour_right, 1500);
  expect(shown()).toEqual(['市巡回演出', true, true]);
  // The second level is locked but may be previewed. One step further is refused: the title stays,
  // and a tip says why.
  await screen.tap(hall.btn_tour_right, 1500);
  expect([shown()[0], screen.tips]).toEqual(['市巡回演出', ['当前街区等级无法预览下级演出场馆哦~']]);
  // Another tab, and back: the tab begins at the open level.
  hall.tab_page.selectedIndex = 0;
  await screen.pass(500);
  hall.tab_page.selectedIndex = TOURS;
  await screen.pass(1500);
  expect(shown()[0]).toBe('社区联合演出');
});

it('brings the venue into sight to which a quest leads, and leads to the duel when no contest is left', async () => {
  const { clientDataRemoteMgr: notes, guideMgr } = screen.game.app;
  for (const bit of [13, 14, 15, 16, ClientDataRemoteMgr.WANGPAI_DUIJUE]) notes.setCommonBit(bit);
  guideMgr.guide_sysopen_scb = TO_TOUR;
  const hall = await screen.open(HALL);
  const hand = () => hall.children.find((part) => part instanceof PointingHand)?.control;
  hall.tab_page.selectedIndex = TOURS;
  await screen.pass(1500);
  const inSight = [];
  // Each round leaves a single venue of the given kind in the reply. The last round returns to
  // kind 1, so the view also has to come back from wherever kind 6 had taken it.
  for (const kind of [1, 2, 6, 1]) {
    await answer([holder({ id: venuesOf(1, kind)[0].id, score: 0 })], 0);
    const venue = hand() as Node & { lab_type: Label };
    // The nodes have different parents, so their positions are compared in stage coordinates. A
    // venue is in sight if its middle lies below the title's lower edge and above the upper edge
    // of the box with the player's own venues.
    const { y } = venue.toStage({ x: 0, y: venue.height / 2 });
    const title = hall.box_tour_title.toStage({ x: 0, y: hall.box_tour_title.height });
    if (y > title.y && y < hall.box_tour_mine.toStage({ x: 0, y: 0 }).y) inSight.push(venue.lab_type.text);
  }
  expect(inSight).toEqual(['1', '2', '6', '1']);

  const list = await screen.open(LIST, { block: 1, gym: 1 });
  // Asks the quest's table of signs what it would point at on the open list. It is a function
  // because the answer changes once the attempts are used up.
  const next = () => questSigns[questKinds.CONTESTS]![LIST]!(screen.app.uiRoot.general.getPage(LIST)!, screen.game.app);
  expect((list.list_gyms.cells as TourGymRender[]).map(({ view }) => view.btn_grab)).toContain(next());
  // A count of 50 leaves no contest for today. The sign on the list must then be the way out, and
  // the hand in the hall must point at the duel tab.
  screen.game.change(({ data }) => data.SetTourCount(50));
  await screen.pass(500);
  expect([next(), hand()]).toEqual([list.btn_close, hall.tab_page.items[2]]);
});

it('celebrates a level once', async () => {
  screen.game.change(({ data }) => data.SetCurJieQu(11));
  const hall = await screen.open(HALL);
  // The first visit opens the celebration and leaves a mark in the client's stored state; the
  // second visit finds the mark and stays quiet.
  for (const opens of [true, false]) {
    hall.tab_page.selectedIndex = TOURS;
    await screen.pass(2000);
    expect(screen.isOpen(PageDef.MARKET_TOUR_SHOW_OPEN_PAGE)).toBe(opens);
    // In the second round there is no such page, hence the optional call.
    screen.app.uiRoot.general.getPage(PageDef.MARKET_TOUR_SHOW_OPEN_PAGE)?.close();
    hall.tab_page.selectedIndex = 0;
    await screen.pass(500);
  }
  expect(screen.game.app.clientDataRemoteMgr.getMarketState(ClientDataRemoteMgr.SHOW_TOUR_OPEN_START_BIT + 3)).toBe(true);
});

it('tells the venues of others from those that are protected, and from the own one', async () => {
  const view = await screen.open(LIST, { block: 1, gym: 6 });
  // Three occupants: a stranger, the player since 100 seconds ago, and a stranger protected for
  // another 90 seconds. The own venue shows 05时58分, which fits a stay of six hours: less 100
  // seconds, that is 5:58:20.
  await answer([holder(), holder({ guid: screen.game.player.id, time: now() - 100 }), holder({ protect_time: now() + 90 })]);
  const cells = view.list_gyms.cells as TourGymRender[];
  expect(cells.map(({ view }) => [view.lab_owner.text, view.btn_grab.visible, view.lab_time.text])).toEqual([
    ['阿澄', true, ''],
    ['阿澄', false, expect.stringContaining('05时58分')],
    ['阿澄', true, ''],
  ]);
  // A protected venue keeps its button; the refusal comes as a tip on the tap, and the contest
  // must not open.
  await screen.tap(cells[2].view.btn_grab);
  expect([screen.tips, screen.isOpen(CONTEST)]).toEqual([[expect.stringMatching(/争夺激烈/)], false]);
  await screen.tap(cells[0].view.btn_grab, 1500);
  expect(screen.isOpen(CONTEST)).toBe(true);
});

it('ticks the stars who are free, and takes another occupant for a new contest', async () => {
  await screen.open(HALL);
  const [, , ...others] = screen.game.app.starMgr.starList;
  // Everyone but the first two stars is marked as away, so the picker has both free stars and
  // stars it must refuse.
  screen.game.change(({ star }) => others.forEach(({ index }) => star.SetStarBit(index, 2, true)));
  screen.app.uiRoot.general.open(CONTEST, (page) => page.setdata(holder()));
  await screen.pass(1500);
  const view = screen.view(CONTEST);
  // Nobody is lined up yet, so this tap gives the first of the two tips expected below; the tap on
  // a star who is away gives the second.
  await screen.tap(view.btn_fight);
  await screen.tap(view.view_m_0, 1500);
  const cells = screen.view(PICKER).list_stars.cells as CGZDStarChooseRender[];
  const away = cells.find(({ view }) => view.img_tour.visible)!;
  await screen.tap(away.view.img_cover);
  expect(screen.tips).toEqual(['需上阵明星才可进行争夺哦~', '该明星已在其他场馆进行演出~']);
  await screen.tap(cells[0].view.img_bg);
  // Closed by its corner, the line-up shows all the same.
  screen.app.uiRoot.general.getPage(PICKER)!.close();
  await screen.pass(500);
  // A score that doesn't end in :0 shows that the ticked star counts, although the choice was
  // never confirmed.
  expect([view.view_m_0.img_add.visible, view.lab_m_score.text]).toEqual([false, expect.not.stringMatching(/:0$/)]);

  // The reply names another occupant instead of an outcome. The contest must stay open, show the
  // new name and empty the line-up, so that the player chooses again.
  const result: TourAttackResult = { opt_type: 3, t_info: holder({ name: '新人' }) };
  screen.game.change((player) => player.answer(MSG_TOUR_ATTACK, { id: 0, target_guid: '', data: JSON.stringify(result) }));
  await screen.pass(500);
  expect([view.lab_t_name.text, view.view_m_0.img_add.visible, screen.isOpen(CONTEST)]).toEqual(['新人', true, true]);
});
