/*
 * Runs the tab with the player's own shares and those they hold of others. open connects the
 * manager's events to the update methods, which read the manager afresh, so the tab itself keeps
 * little more than the chosen holding, the stage of the news and the running clock.
 * updateStockInfo draws the figures and refreshes the buttons and the list of holdings with them,
 * while updateStockNotice feeds the chart and the lines of news. The two trade buttons change
 * their meaning with the market: before it opens they lead to buying and selling, afterwards to
 * the trade page.
 */
import { Tween, type RichText } from '../../../../engine';
import type { QiYeUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { stageOf } from '../../../data/company/stockRules';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import type { StockInfo } from '../../../managers/StockInfo';
import { StockMgr } from '../../../managers/StockMgr';
import { STOCK_INT_STOCK_BYTE3, STOCK_STR_STOCK_GRADE_RANK_AWARD } from '../../../object/StockField';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import type { EnterpriseMainPage } from './EnterpriseMainPage';
import { EnterpriseTool } from './EnterpriseTool';
import { HoldingLabel } from './HoldingLabel';
import { HoldStockRender, companyWorth, type HeldRow } from './HoldStockRender';
import { markPrice } from './PriceMark';
import { StockComponent } from './StockComponent';

/**
 * These are also the places of the items in tab_stock, so their order has to match it.
 */
const TAB_HAVE = 0;
const TAB_MY = 1;
/** Tabs and kinds of other pages of the company. */
const TAB_GS = 2;
const STOCK_RANK_PIECE = 2;
const TRADE_NORMAL = 0;
const TRADE_SPECIAL = 1;
/** What stands under the buttons, before the market opens and after. */
const CLOSED = 287;
const OPEN = 288;
/** Milliseconds after which long lines of news slide by. */
const NEWS = 8000;
/** Milliseconds for which they stay. */
const STAY = 3000;
const NOT_MET = '#4b7396';
/** The narrowest ground of the countdown, and how much wider than its words it is. */
const NARROW = 124;
const MARGIN = 20;

/** The player's shares: how their company stands, its price and its news, and the companies that they hold shares of. */
export class EnterpriseStock extends TabBox<QiYeUI, EnterpriseMainPage> {
  static readonly TAB_HAVE = TAB_HAVE;
  static readonly TAB_MY = TAB_MY;

  private chart!: StockComponent;
  private holding!: HoldingLabel;
  /** The stage whose news the chart shows. */
  private stage = -1;
  /** The company of the list that is traded with. */
  private selected: StockInfo | undefined;
  /**
   * Ends the countdown that is running; undefined until setBtnRank has started one.
   */
  private stopClock: (() => void) | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { stockMgr } = app;
    attach(scope, view, view.box_stock);
    // Set before any news arrives, so that a first new line of the present stage is added to the
    // chart instead of drawing it all again.
    this.stage = stockMgr.myStockInfo.tempID;
    this.holding = new HoldingLabel(app, scope, view.label_MyHold);
    helpBox(scope, { button: view.pro_stock_exp, box: view.box_SZTips, catcher: view.box_SZ_click, grows: true });
    helpBox(scope, { button: view.img_stock_doubt, box: view.box_stock_doubt, catcher: view.box_stock_click, grows: true });
    // The buttons start at no size and grow in popButtons, once the chart has been drawn or at
    // once if there is no news.
    for (const button of [view.btn_stock_sale, view.btn_stock_buy]) button.setScale(0);

    view.list_hold_stocks.makeCell = () => new HoldStockRender(app);
    scope.on(view.list_hold_stocks, 'cellClick', (place: number) => this.select(place));
    this.chart = view.box_StockLine.addChild(new StockComponent(scope, view.box_StockLine.width, view.box_StockLine.height));
    scope.on(view.tab_stock, 'select', (tab: number) => this.showTab(tab));
    view.tab_stock.selectedIndex = TAB_MY;
    // Called directly, so that the right box is visible without relying on the line above to raise
    // a select event.
    this.showTab(TAB_MY);
    this.wire(scope);

    this.updateStockInfo();
    this.updateStockNotice();
    scope.on(stockMgr, StockMgr.HOLD_STOCKS_CHANGED, () => this.updateMyStocksList());
    scope.on(stockMgr, StockMgr.MY_STOCK_CHANGED, () => this.updateStockInfo());
    scope.on(stockMgr, StockMgr.NOTICE_CHANGED, (place: number) => this.updateStockNotice(place));
    scope.on(stockMgr, StockMgr.EVENT_UPDATE_TANK, () => this.setBtnRank());
    scope.slot(stockMgr, STOCK_INT_STOCK_BYTE3, () => this.updateStockInfo());
    const dot = (): void => void (view.img_rank_red.visible = stockMgr.checkRankRed1());
    scope.text(stockMgr, STOCK_STR_STOCK_GRADE_RANK_AWARD, dot);
    // Sets the red mark for the state at opening; the listener above takes care of later changes.
    dot();
    // A slide takes 500 milliseconds and the line then stays for 3000, so it is back at its start
    // well before the next round after 8000.
    scope.every(NEWS, () => numbered(view, 'label_Notice').forEach((line) => this.slideBy(line)));
    // This request is a quiet one: it fetches the ranking without asking for it to be shown.
    this.askRank(false);
    view.lab_stock_rank.text = '未上榜';
    view.lab_stock_time.text = '';
    // Replaces the two texts set above after two seconds, even if no rank event has come by then.
    scope.after(2000, () => this.setBtnRank());
  }

  override onReconnect(): void {
    this.updateStockInfo();
    // Without a place the whole chart is drawn anew, which also covers news that came in while the
    // connection was down.
    this.updateStockNotice();
    this.askRank(false);
  }

  private wire(scope: PageScope): void {
    const { _view: view, _app: app } = this;
    const { general } = app.uiRoot;
    // It gives the same advice.
    scope.click(view.btn_stock_pre, () => general.open(PageDef.ENTERPRISE_STOCK_GRADE, undefined, { previous: view.label_Tips }));
    scope.click(view.btn_Notice, () => general.open(PageDef.ENTERPRISE_NEWS_PAGE));
    scope.click(view.btn_stock_rank, () => this.askRank(true));
    // The kind has two meanings: with the market open it picks the mode of the trade page, before
    // that TRADE_SPECIAL means buying and TRADE_NORMAL selling.
    scope.click(view.btn_stock_buy, () => this.trade(TRADE_SPECIAL));
    scope.click(view.btn_stock_sale, () => this.trade(TRADE_NORMAL));
    scope.click(view.label_BuyStock, () => this.page.skipTab(TAB_GS));
  }

  private showTab(tab: number): void {
    const view = this._view;
    TweenBtnEff.BtnTween(view.tab_stock.items[tab]);
    view.box_my_stock.visible = tab === TAB_MY;
    view.box_hold_stocks.visible = tab === TAB_HAVE;
    this.updateBtnState();
  }

  // ---- The buttons --------------------------------------------------------------------------------------------------------

  private updateBtnState(): void {
    // Both buttons serve both phases of the market, so their labels have to agree with what trade
    // does at the same moment. The count of today's purchases shows only before the market opens.
    const view = this._view;
    const isOpen = this._app.stockMgr.getIsOpenMarket;
    view.btn_stock_sale.label = isOpen ? '普通交易' : '卖 出';
    view.btn_stock_buy.label = isOpen ? '期货交易' : '买 入';
    view.lab_stock_buy_times.visible = !isOpen;
    view.label_Tips.text = Template.getPhb_goodTempById(isOpen ? OPEN : CLOSED)?.word ?? '';
  }

  /** Trades with the shares that are chosen: at once before the market opens, then on the page for that. */
  private trade(kind: typeof TRADE_NORMAL | typeof TRADE_SPECIAL): void {
    const { stockMgr, uiRoot } = this._app;
    const isMine = this._view.tab_stock.selectedIndex === TAB_MY;
    // On the tab of holdings nothing may be chosen, as when the list is empty; the click is then
    // ignored.
    const shares = isMine ? stockMgr.myStockInfo : this.selected;
    if (!shares) return;
    // An empty guid stands for the player's own company, and the trade page reads it that way.
    // Whether a purchase or sale is possible isn't checked here, because that page checks it at
    // its own buttons.
    if (stockMgr.getIsOpenMarket) uiRoot.general.open(PageDef.ENTERPRISE_TRADE, (page) => page.setData(kind, isMine ? '' : shares.guid));
    else if (kind === TRADE_SPECIAL) {
      if (stockMgr.checkCanBuyStock(shares)) uiRoot.general.open(PageDef.ENTERPRISE_BUY, (page) => page.setData(shares));
    } else if (stockMgr.checkCanSaleStock(shares)) uiRoot.general.open(PageDef.ENTERPRISE_SALE, (page) => page.setData(shares));
  }

  /** Asks for the ranking of the own grade; the manager shows it if the player wants to see it. */
  private askRank(isShown: boolean): void {
    const { stockMgr, network } = this._app;
    const { tempData } = stockMgr.myStockInfo;
    // Without a row for the stage there is no grade to ask for.
    if (!tempData) return;
    // Set before the request goes out, so the wish is already known when the answer arrives. A
    // quiet request clears it again.
    stockMgr.is_open_piece = isShown;
    network.call_stock_rank(tempData.grade, 0, '', STOCK_RANK_PIECE);
  }

  // ---- The figures --------------------------------------------------------------------------------------------------------

  private updateStockInfo(): void {
    const { _view: view, _app: app } = this;
    const { stockMgr } = app;
    // Comes before the stage is read, so that if the check changes it, the figures below already
    // belong to the new one.
    stockMgr.checkStageGrade();
    const own = stockMgr.myStockInfo;
    const { tempData: stage, totalMoney, price } = own;
    // Without a row for the stage the method ends here, and the buttons, the list and the price
    // mark aren't refreshed either.
    if (!stage) return;
    // The first value of the stage is the market value to reach. With 300 out of 400 the bar
    // stands at 0.75, and beyond 400 it stays at 1.
    const [target] = stage.numerical;
    view.img_stock_type.skin = `${Path.ui}qiye/${stage.photo}.png`;
    EnterpriseTool.showStar(view.box_star, stage.id);
    view.lab_stock_exp.text = `市值：${companyWorth(own)}`;
    view.pro_stock_exp.value = Math.min(1, totalMoney / target);
    view.label_MyZD.text = price.toFixed(1);
    // At the top nothing more is asked for.
    const isNear = totalMoney >= target && !!stageOf(stage.id + 1);
    view.label_title.text = isNear ? '进阶条件' : '特权';
    view.lab_stock_privilege.text = isNear ? this.conditions(own) : EnterpriseTool.getPrivileges(stage, this.player.GetVip());
    view.label_MySZ.text = `市值：${EnumToString.sampleNum(totalMoney)}`;
    // Only the percentage is worked out here, rounded down, so a rate of 0.237 reads 23. The {0}
    // stays in the text that is handed to the label.
    this.holding.show(own, `当前持有：{0}(占比${Math.floor(100 * own.getHoldRate)}/${stage.myseself_place[1]}%)`);
    // The argument asks for the purchases of the player's own shares. Two used out of three still
    // counts as good for the colour, three out of three doesn't.
    const [used, allowed] = stockMgr.getBuyStockTimes(true);
    view.lab_stock_buy_times.text = `今日已买入<font color='${TeaStyle.verdict(allowed > used)}'>${used}/${allowed}</font>`;
    view.btn_stock_rank.visible = stockMgr.isOpenPieceRank();
    this.updateBtnState();
    this.updateMyStocksList();
    this.markOwn();
  }

  /** What the next stage asks for, a line each. */
  private conditions({ tempData }: StockInfo): string {
    const { stockMgr, stageMgr } = this._app;
    // The row is certain to exist, because updateStockInfo returns early without one. Both lists
    // run side by side: the kind at a place is measured by the value at the same place.
    const { condition, numerical } = tempData!;
    const lines = condition.map((kind, place) => {
      const value = numerical[place];
      const isMet = stockMgr.checkSingleCondition(kind, value);
      // For kind 3 the value is a key to the name of a block, so it is looked up instead of being
      // written as a number.
      const words = kind === 3 ? stageMgr.getBlockGearName(value) : EnumToString.sampleNum(value);
      // The arguments follow the places in the words of EnterpriseTool: colour, value, and the
      // note for a condition that is met. A kind it doesn't know gives an empty text.
      return StringU.substitute(EnterpriseTool.getStockCondition(kind), isMet ? TeaStyle.COLOR_GREEN : NOT_MET, words, isMet ? '(已达成)' : '');
    });
    return lines.join('<br/>');
  }

  private updateMyStocksList(): void {
    const { _view: view, _app: app } = this;
    const { stockMgr } = app;
    const stocks = stockMgr.getHoldStocks(true);
    // The link to buying shares shows only with the market open and no more than one holding in
    // the list.
    view.label_BuyStock.visible = stockMgr.getIsOpenMarket && stocks.length <= 1;
    view.lab_hold_num.text = `持有股票${stocks.length}/${stockMgr.getHoldStockMaxCount()}`;
    view.lab_total_profit.text = stockMgr.getHoldStockProfitStr(true);
    // Prices change every minute: the player's choice stays.
    if (!this.selected || !stocks.includes(this.selected)) [this.selected] = stocks;
    // The choice is compared by object, here and in the line above. If the manager puts a new
    // object in place of the chosen one, the first holding is chosen instead; with an empty list
    // there is no choice at all.
    view.list_hold_stocks.array = stocks.map((shares): HeldRow => ({ shares, isSelected: () => this.selected === shares }));
  }

  private select(place: number): void {
    // Asks in the same way as updateMyStocksList, so that the place counts in the same order as
    // the rows.
    this.selected = this._app.stockMgr.getHoldStocks(true)[place];
    for (const cell of this._view.list_hold_stocks.cells as HoldStockRender[]) cell.mark();
  }

  // ---- News ---------------------------------------------------------------------------------------------------------------

  private updateStockNotice(place = -1): void {
    const { _view: view, _app: app } = this;
    const { stockMgr } = app;
    // A place of -1 finds nothing, and a call without a changed line counts as new: the chart is
    // then drawn from the start.
    const changed = stockMgr.myStockInfo.stockNotice[place];
    // Compared before the next line overwrites the stage; the other way round, a change of stage
    // would never be noticed.
    const isNew = !changed || changed.stockID !== this.stage;
    if (changed) this.stage = changed.stockID;
    const notices = stockMgr.getMyStockNotice(0);
    // News of another stage replaces the whole chart. A line of the same stage is only added to
    // it, and only if its class is 0.
    if (isNew) {
      this.chart.setData(notices);
      this.chart.showTween(0, () => this.popButtons());
      // With no news there may be nothing to animate, so the buttons don't wait for the end of the
      // chart's drawing.
      if (!notices.length) this.popButtons();
    } else if (changed.tempData?.class === 0) this.chart.addData(changed);
    // Counts back from the newest: with three notices, the first label shows the third notice, the
    // second label the second one, and a fourth label gets no text and is hidden.
    numbered(view, 'label_Notice').forEach((line, back) => this.bringIn(line, notices.at(-1 - back)?.getMessage()));
    this.markOwn();
  }

  private popButtons(): void {
    const view = this._view;
    // Only a button that still has no size grows, so a later drawing of the chart leaves the
    // visible ones alone.
    for (const button of [view.btn_stock_sale, view.btn_stock_buy])
      if (!button.scaleX) this.scope.tween(button, { scaleX: 1, scaleY: 1 }, 200, { ease: 'backOut' });
  }

  private markOwn(): void {
    const { _view: view, _app: app } = this;
    const { tempID, price } = app.stockMgr.myStockInfo;
    // Without any news this is undefined, and the last argument of markPrice becomes false.
    const newest = app.stockMgr.getMyStockNotice(0).at(-1);
    if (tempID)
      markPrice(
        { label: view.label_MyZD, limit: view.image_Max, up: view.view_Up, down: view.view_Down },
        tempID,
        price,
        !!newest && newest.tempData?.show !== 1,
      );
  }

  private bringIn(line: RichText, text: string | undefined): void {
    line.visible = !!text;
    // A line whose text is unchanged stays where it is, so one new notice doesn't make unchanged
    // labels fly in again.
    if (!text || line.text === text) return;
    line.text = text;
    // Stops a slide or an earlier entrance, which would otherwise move the line at the same time.
    // The line then starts just left of its place, by its own width.
    Tween.stop(line);
    line.x = -line.width;
    this.scope.tween(line, { x: 0 }, 200);
  }

  /** Shows the end of a line that is too long, for a while. */
  private slideBy(line: RichText): void {
    const wide = this._view.panel_Notice.width;
    if (!line.visible || line.contentWidth <= wide) return;
    // The target is negative: a text of 420 in a panel of 300 moves to -120, which brings its last
    // 120 pixels into view. After the stay it jumps back to 0.
    this.scope.tween(line, { x: wide - line.contentWidth }, 500, { ease: 'sineOut', end: () => this.scope.after(STAY, () => (line.x = 0)) });
  }

  // ---- Its place ----------------------------------------------------------------------------------------------------------

  private setBtnRank(): void {
    const { _view: view, _app: app } = this;
    const rank = app.stockMgr.getMyRank();
    view.lab_stock_rank.text = rank < 0 ? '未上榜' : `第${rank}名`;
    // Runs on each rank event, so the old countdown has to end first; otherwise two of them would
    // write to the same label.
    this.stopClock?.();
    this.stopClock = this.scope.countDown(app.stockMgr.GetStockProbationTime(), (left) => {
      view.box_RankTime.visible = left > 0;
      view.lab_stock_time.text = `考核:${Sync.getTimeShortStr9(left)}`;
      // Measured after the text is set. Words 130.6 wide give 130 + 20 = 150, while words 90 wide
      // would give 110 and so get the least width, 124.
      view.img_kh_bg.width = Math.max(NARROW, Math.floor(view.lab_stock_time.textWidth) + MARGIN);
    });
  }
}
