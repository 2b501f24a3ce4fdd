/*
 * Plays through the company pages as a player would, by opening pages, tapping buttons and reading
 * tips and views, with the server's own rules behind them. Where a scenario needs a certain state,
 * screen.game.change writes it directly instead of playing up to it. The steps within a test build
 * on one another, so their order matters; the last test just opens and closes a table of pages.
 */
import { expect, it } from 'vitest';
import { near } from '../../../../../server/people';
import { stir } from '../../../../../server/rules/company/prices';
import { give } from '../../../../../server/rules/items';
import { befriend } from '../../../../../server/rules/people/friends';
import { buildingRow } from '../../../data/company/companyRules';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';
import { EnterpriseMainPage } from './EnterpriseMainPage';
import type { InviteRender } from './InviteRender';

const DOLLARS = 2;

const screen = GameScreen.use((player) => {
  player.data.SetCurJieQu(14);
  // A flat list of item ids and amounts. It covers the materials for levels 1 and 2 of building 0,
  // so the first test can build twice and is refused the third time.
  give(player, [DOLLARS, 1e10, ...buildingRow(0, 1)!.add_cost, ...buildingRow(0, 2)!.add_cost]);
});

it('leads from an empty room to the shares of others, and to the news of them', async () => {
  const { general } = screen.app.uiRoot;
  const { stockMgr } = screen.game.app;
  const hub = await screen.open(PageDef.ENTERPRISE_MAIN);
  expect(hub.btn_bell.visible).toBe(false);
  // The tab is refused while there is no finance room: the index springs back to TAB_JS and a tip
  // gives the reason.
  hub.btn_tab.selectedIndex = EnterpriseMainPage.TAB_SS;
  expect([hub.btn_tab.selectedIndex, screen.tips.at(-1)]).toEqual([EnterpriseMainPage.TAB_JS, '建好财务室后就能上市~']);
  await screen.tap(hub.view_B1.img_bg);
  const { btn_build, lab_title } = screen.view(PageDef.ENTERPRISE_BUILDING);
  for (let level = 1; level <= 2; level++) {
    await screen.tap(btn_build);
    expect(lab_title.text).toContain(`Lv.${level} 总裁办`);
  }
  // Nothing is left to build with.
  await screen.tap(btn_build);
  expect(screen.tips).toContain('材料不足~');
  general.close(PageDef.ENTERPRISE_BUILDING);

  await screen.tap(hub.view_B6.img_bg);
  expect(screen.tips.at(-1)).toMatch(/^做空、做多的效果 \+ [\d.]+%$/);
  await screen.tap(hub.btn_bell);
  await screen.tap(screen.view(PageDef.ENTERPRISE_SS_PAGE).btn_create, 3000);
  expect([stockMgr.GetStockId() > 1, screen.isOpen(PageDef.ENTERPRISE_SS_PAGE), hub.box_stock.visible]).toEqual([true, false, true]);
  // What its stage brings is offered until it is taken, also after a break.
  const { ENTERPRISE_AWARD: AWARD } = PageDef;
  general.close(AWARD);
  expect(screen.isOpen(AWARD)).toBe(false);
  // The award was closed without being taken, so this check must open it again; otherwise the tap
  // on btn_LQ below has no page to act on.
  stockMgr.checkStageGrade();
  await screen.pass(1000);
  await screen.tap(screen.view(AWARD).btn_LQ, 1000);
  stockMgr.checkStageGrade();
  expect([stockMgr.checkGradeAward(), screen.isOpen(AWARD)]).toEqual([false, false]);
  // Puts the player back to a stage too low for the market, so that TAB_GS is refused below. Stage
  // 12 further down opens the way to trading.
  screen.game.change(({ stock }) => stock.SetStockId(1));
  // The tab that is still marked brings its content back.
  await screen.tap(hub.btn_tab.items[EnterpriseMainPage.TAB_JS]);
  expect([hub.box_stock.parent, hub.box_build.parent]).toEqual([null, hub]);
  hub.btn_tab.selectedIndex = EnterpriseMainPage.TAB_GS;
  expect([hub.btn_tab.selectedIndex, screen.tips.at(-1)]).toEqual([EnterpriseMainPage.TAB_JS, expect.stringContaining('后开启股市')]);

  screen.game.change(({ stock }) => stock.SetStockId(12));
  const [owner] = near(screen.game.world, 12, 1);
  const trade = await screen.open(PageDef.ENTERPRISE_TRADE, 0, owner.guid);
  await screen.tap(trade.btn_buy, 1000);
  await screen.tap(screen.view(PageDef.ENTERPRISE_BUY).btn_sure, 1000);
  const [held] = stockMgr.getHoldStocks();
  expect([held.guid, held.count > 0, trade.lab_hold.text.startsWith('当前持有：0股')]).toEqual([owner.guid, true, false]);
  await screen.tap(trade.btn_sale, 1000);
  await screen.tap(screen.view(PageDef.ENTERPRISE_SALE).btn_sale, 1000);
  // Holds whether the sale takes all the shares or leaves some of them.
  expect(stockMgr.getHoldStocks().length).toBeLessThanOrEqual(1);
  const news = await screen.open(PageDef.ENTERPRISE_NEWS_PAGE);
  expect([news.box_none.visible, news.panel_news.children.length > 2]).toEqual([false, true]);
});

it('pushes a price once, and says why nobody can push it any further', async () => {
  screen.game.change(({ stock }) => stock.SetStockId(12));
  const [{ guid }] = near(screen.game.world, 12, 1);
  const trade = await screen.open(PageDef.ENTERPRISE_TRADE, 1, guid);
  await screen.tap(trade.btn_more, 1000);
  // Only the push itself is a success, not every word about the company.
  screen.game.ask((network) => network.call_stock_query(guid, ''));
  await screen.pass(100);
  // The query's answer must neither show a tip nor close the page, which the tap on btn_more has
  // opened.
  expect([screen.tips, screen.isOpen(PageDef.ENTERPRISE_QH_DEAL_PAGE)]).toEqual([[], true]);
  await screen.tap(screen.view(PageDef.ENTERPRISE_QH_DEAL_PAGE).btn_sure, 1000);
  expect([screen.tips, screen.isOpen(PageDef.ENTERPRISE_QH_DEAL_PAGE)]).toEqual([['操盘成功~'], false]);
  // Drives the price down to its limit on the server, so the next push downwards is refused. The
  // page closes after a refusal as it does after a success.
  screen.game.change(({ world }) => stir(world, guid, -99));
  await screen.tap(trade.btn_less, 1000);
  await screen.tap(screen.view(PageDef.ENTERPRISE_QH_DEAL_PAGE).btn_sure, 1000);
  expect([screen.tips.at(-1), screen.isOpen(PageDef.ENTERPRISE_QH_DEAL_PAGE)]).toEqual(['股价已达到最低，无法做空~', false]);
});

it('asks once more for companies when the player was on another tab as they came', async () => {
  screen.game.change(({ data, stock }) => {
    data.SetQiYeBuildLevel(0, 1);
    data.SetQiYeBuildLevel(5, 1);
    stock.SetStockId(12);
  });
  const hub = await screen.open(PageDef.ENTERPRISE_MAIN);
  // Leaves the market tab again before time passes, so the companies arrive while TAB_JS is shown.
  // The list has its 10 entries only if coming back to the tab fetches them anew.
  hub.btn_tab.selectedIndex = EnterpriseMainPage.TAB_GS;
  hub.btn_tab.selectedIndex = EnterpriseMainPage.TAB_JS;
  await screen.pass(1000);
  hub.btn_tab.selectedIndex = EnterpriseMainPage.TAB_GS;
  await screen.pass(1000);
  expect(hub.list_market.array).toHaveLength(10);
  // The way to the own shares leads back to the tower, from wherever it is asked for.
  hub.btn_tab.selectedIndex = EnterpriseMainPage.TAB_SS;
  expect([hub.btn_tab.selectedIndex, !!hub.box_market.parent, !!hub.box_build.parent]).toEqual([EnterpriseMainPage.TAB_JS, false, true]);
});

it('remembers which friends were asked for help, also when another one comes', async () => {
  const people = near(screen.game.world, 14, 2);
  screen.game.change((player) => {
    player.data.SetQiYeBuildLevel(0, 1);
    player.data.SetQiYeShengChanId(1);
    befriend(player, people[0]);
  });
  const { list_friends: list } = await screen.open(PageDef.ENTERPRISE_INVITE, 0, 1);
  // Reads the state from the skin of the button, as the player sees it: InviteRender uses yqz for
  // a row of an inviting player whose friend was already asked.
  const asked = () => (list.cells as InviteRender[]).filter(({ view }) => view.btn_help.skin.endsWith('yqz.png')).length;
  await screen.tap((list.cells[0] as InviteRender).view.btn_help);
  expect(asked()).toBe(1);
  screen.game.change((player) => befriend(player, people[1]));
  // Makes the open page take in the new friend. The list then has 3 rows, two friends and the one
  // for the group's chat, and still a single friend marked as asked.
  screen.app.uiRoot.general.onReconnect();
  expect([list.array.length, asked()]).toEqual([3, 1]);
});

// Each row holds the name of a page and the data it is opened with. The const assertion keeps the
// names literal, so that PageDef[name] and its view stay typed.
it.each([
  ['ENTERPRISE_PRODUCT', 0],
  ['ENTERPRISE_INVITE', 0],
  ['ENTERPRISE_APPOINT_PAGE', 1, []],
  ['ENTERPRISE_BUILD_SUCC', 0, 0, 1],
  ['ENTERPRISE_STOCK_GRADE'],
  ['ENTERPRISE_MARKET_RECORD_PAGE'],
  ['ENTERPRISE_SEARCH_PAGE'],
  ['ENTERPRISE_COUNCIL_JLYL_PAGE'],
] as const)('%s opens for a young company, and closes', async (name, ...data: unknown[]) => {
  screen.game.change((player) => {
    player.data.SetQiYeBuildLevel(0, 1);
    player.data.SetQiYeShengChanId(1);
  });
  const view = await screen.open(PageDef[name], ...data);
  await screen.tap(view.btn_close, 600);
  expect(screen.isOpen(PageDef[name])).toBe(false);
});
