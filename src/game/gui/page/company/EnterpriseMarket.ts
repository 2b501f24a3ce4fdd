/*
 * Shows one grade's companies at a time and loads them page by page from the server. Choosing a
 * tab clears the rows and asks for page 0; an answer is taken only if it matches the chosen grade
 * and the page last asked for, and its rows are then appended. Letting go of the list near its end
 * asks for the next page. The chosen tab, rows and loading flag live in the object, so a request
 * still open when the page opens again or the connection returns is sent once more.
 */
import type { QiYeUI } from '../../../../ui';
import { COMPANIES_RANKED } from '../../../../hanlder/results';
import type { StockRankEntry } from '../../../data/company/companyRecords';
import { Template } from '../../../data/Template';
import { StockMgr } from '../../../managers/StockMgr';
import { attach } from '../../base/attach';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { fitEdges, softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { EnterMarketRender, type MarketRow } from './marketCells';

/** The first tab shows this grade. */
const FIRST_GRADE = 3;
/**
 * With a first grade of 3 the tabs stand for grades 3 to 8.
 */
const TABS = 6;
const TRADE_NORMAL = 0;
const TRADE_SPECIAL = 1;
/** A list is at its end when no more than this is left below. */
const END = 10;

/** The stock market: the companies of each grade, as far as the player's own has come. */
export class EnterpriseMarket extends TabBox<QiYeUI> {
  /** The chosen row, -1 for none. */
  selectPosIndex = -1;
  /**
   * The chosen tab, counted from 0. It starts at -1 so that the first selection of tab 0 is not
   * taken for a repeat.
   */
  private _select = -1;
  /**
   * The page last asked for, counted from 0. An answer must carry the same number to be taken.
   */
  private listed = 0;
  private pages = 0;
  private isLoading = false;
  private companies: StockRankEntry[] = [];

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { stockMgr, uiRoot } = app;
    const { general } = uiRoot;
    attach(scope, view, view.box_market);
    const names = Array.from({ length: TABS }, (_, tab) => Template.data.tb_qy_jingjichang.find(({ grade }) => grade === tab + FIRST_GRADE)!.name).join();
    if (view.tab_market.labels !== names) view.tab_market.labels = names;
    view.list_market.makeCell = () => new EnterMarketRender(app);
    helpBox(scope, { button: view.img_market_doubt, box: view.box_market_help, catcher: view.box_market_click });
    scope.click(view.btn_market_record, () => general.open(PageDef.ENTERPRISE_MARKET_RECORD_PAGE, undefined, { previous: view }));
    scope.click(view.btn_market_search, () => general.open(PageDef.ENTERPRISE_SEARCH_PAGE));
    scope.click(view.btn_market_normal, () => this.trade(TRADE_NORMAL));
    scope.click(view.btn_market_special, () => this.trade(TRADE_SPECIAL));
    scope.on(view.list_market, 'cellClick', (row: number) => this.choose(row));
    scope.on(view.list_market, 'release', () => this.askMore());
    scope.result(COMPANIES_RANKED, (list, { other, page }) => {
      // A player who is quick has asked for another list or another page since.
      if (other || !list || !this.isLoading || list.type !== this._select + FIRST_GRADE || page !== this.listed) return;
      this.isLoading = false;
      this.take(list.ranks, list.total_page);
    });
    scope.on(stockMgr, StockMgr.MY_STOCK_CHANGED, () => this.greyTabs());
    scope.on(view.tab_market, 'select', (tab: number) => this.selectTab(tab));
    softEdges(scope, view.list_market);
    this.greyTabs();
    // Nobody heard the answer if the player was somewhere else when it came.
    if (this.isLoading) this.ask();
    // Opens on the player's own grade, held within the tabs: grade 5 gives tab 2, no grade gives 0
    // and grade 9 gives 5.
    const tab = Math.min(TABS - 1, Math.max(this.grade - FIRST_GRADE, 0));
    // When the index already stands there, no change is left to raise the event, so the tab is
    // chosen directly.
    if (view.tab_market.selectedIndex === tab) this.selectTab(tab);
    else view.tab_market.selectedIndex = tab;
    this.fill();
  }

  override onReconnect(): void {
    this.greyTabs();
    if (this.isLoading) this.ask();
  }

  private get grade(): number {
    return this._app.stockMgr.myStockInfo.tempData?.grade ?? 0;
  }

  /**
   * selectTab reads this grey flag as its lock, so the flags must be up to date before a tab is
   * chosen.
   */
  private greyTabs(): void {
    this._view.tab_market.items.forEach((item, tab) => (item.grey = this.grade < tab + FIRST_GRADE));
  }

  private selectTab(tab: number): void {
    const { _view: view, _app: app } = this;
    // Putting the index back below can bring the old tab or -1 in here again. Neither may clear
    // the list.
    if (tab < 0 || tab === this._select) return;
    if (view.tab_market.items[tab].grey) {
      const stage = Template.data.tb_qy_jingjichang.find(({ grade }) => grade === tab + FIRST_GRADE);
      app.uiRoot.topUnder.showTip(`需要进阶至${stage?.name ?? ''}`);
      view.tab_market.selectedIndex = this._select;
      return;
    }
    this._select = tab;
    const { x, width } = view.tab_market.items[tab];
    // Centres the tab in its panel: a tab at 300, 100 wide, in a panel of 400 scrolls to 150.
    view.panel_market_tab.scrollTo(x + width / 2 - view.panel_market_tab.width / 2, 200);
    this.listed = 0;
    this.selectPosIndex = -1;
    this.companies = [];
    this.fill();
    this.ask();
  }

  private ask(): void {
    this.isLoading = true;
    this._app.network.call_stock_rank(this._select + FIRST_GRADE, this.listed, '', 0);
  }

  /** At the end of the list the next page comes. */
  private askMore(): void {
    const { value, max } = this._view.list_market.scrollBar;
    // With a maximum of 500 the list has to stand at 490 or more. The loading flag keeps one
    // release from asking on top of another.
    if (this.isLoading || this.listed >= this.pages || value < max - END) return;
    this.listed++;
    this.ask();
  }

  private take(companies: readonly StockRankEntry[], pages: number): void {
    this.companies.push(...companies);
    this.pages = pages;
    // Chooses the first row when nothing is chosen yet. Later pages leave the player's choice
    // alone.
    if (this.selectPosIndex < 0 && this.companies.length) this.selectPosIndex = 0;
    this.fill();
  }

  private fill(): void {
    const view = this._view;
    // Each row asks for the choice anew through its closure, so choose can re-mark the cells
    // without building the array again.
    view.list_market.array = this.companies.map((company, place): MarketRow => ({ company, place, isSelected: () => this.selectPosIndex === place }));
    fitEdges(view.list_market);
    view.btn_market_normal.visible = view.btn_market_special.visible = this.companies.length > 0;
  }

  private choose(row: number): void {
    this.selectPosIndex = row;
    for (const cell of this._view.list_market.cells as EnterMarketRender[]) cell.mark();
  }

  private trade(kind: number): void {
    // With -1, or a row that is not there, this is undefined and no trade page opens.
    const company = this.companies[this.selectPosIndex];
    if (company) this._app.uiRoot.general.open(PageDef.ENTERPRISE_TRADE, (page) => page.setData(kind, company.guid));
  }
}
