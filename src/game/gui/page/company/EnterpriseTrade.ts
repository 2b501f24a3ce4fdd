/*
 * Shows one company's shares and leads on to buying, selling or pushing their price. setData has
 * to run before onOpen, which depends on its mode and owner. For the player's own company the
 * figures come straight from the manager and its events. For another one they come from a query,
 * whose answer take copies into an object of this page and takeHolding completes with what the
 * player holds. Both ways end in draw, which also updates the chart and the count of today's
 * purchases.
 */
import { SHARES_SEEN } from '../../../../hanlder/results';
import type { QiYe_JYUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { TeaStyle } from '../../../../utils/TeaStyle';
import type { StockQueryInfo } from '../../../data/company/companyRecords';
import { EnumToString } from '../../../data/EnumToString';
import { freePurchases } from '../../../data/company/stockRules';
import { StockInfo } from '../../../managers/StockInfo';
import { StockMgr } from '../../../managers/StockMgr';
import { StockNotice } from '../../../managers/StockNotice';
import { STOCK_INT_STOCK_BYTE3, STOCK_INT_STOCK_BYTE4 } from '../../../object/StockField';
import { atlas, Page } from '../../base/Page';
import { moneyBar } from '../../component/moneyBar';
import { showPlayerHead } from '../../component/playerHead';
import { PageDef } from '../../PageDef';
import { HoldingLabel } from './HoldingLabel';
import { companyName, companyWorth } from './HoldStockRender';
import { markPrice } from './PriceMark';
import { StockComponent } from './StockComponent';

const TYPE_NORMAL = 0;
const TYPE_SPECIAL = 1;
const CHART = { width: 643, height: 327, x: 38, y: 81 };

/** The shares of one company: buys and sells them, or pushes their price. */
export class EnterpriseTrade extends Page<QiYe_JYUI> {
  protected override scene = 'QiYe_JYUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _needsData = true;

  static readonly TYPE_NORMAL = TYPE_NORMAL;
  static readonly TYPE_SPECIAL = TYPE_SPECIAL;

  private mode = TYPE_NORMAL;
  private guid = '';
  private isOwn = true;
  /**
   * The manager's own object for the player's company, otherwise one that this page fills;
   * undefined until the first answer.
   */
  private shares: StockInfo | undefined;
  private chart: StockComponent | undefined;
  private holding: HoldingLabel | undefined;
  /** The stage that was drawn last, and a line of news that the chart doesn't have yet. */
  private stage = -1;
  /**
   * An index into the notices of the shares, -1 for none; drawChart uses it once.
   */
  private pending = -1;

  setData(mode: number, guid: string): void {
    const { stockMgr } = this._app;
    this.mode = mode;
    this.guid = guid;
    // No guid means the player's own company. Its real guid is recognised as well, so both ways of
    // opening the page lead to the same behaviour.
    this.isOwn = !guid || stockMgr.isOwn({ guid });
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, isOwn } = this;
    const { stockMgr, network } = app;
    this.dress();
    this.holding = new HoldingLabel(app, scope, view.lab_hold);
    moneyBar(app, scope, { dollars: view.lab_dollar, diamonds: view.lab_diamond });
    scope.click(view.btn_sale, () => this.trade(PageDef.ENTERPRISE_SALE));
    scope.click(view.btn_buy, () => this.trade(PageDef.ENTERPRISE_BUY));
    scope.click(view.btn_more, () => this.push(true));
    scope.click(view.btn_less, () => this.push(false));
    for (const slot of [STOCK_INT_STOCK_BYTE3, STOCK_INT_STOCK_BYTE4]) scope.slot(stockMgr, slot, () => this.showTimes());
    if (isOwn) {
      this.shares = stockMgr.myStockInfo;
      scope.on(stockMgr, StockMgr.MY_STOCK_CHANGED, () => this.draw());
      scope.on(stockMgr, StockMgr.NOTICE_CHANGED, (place: number) => {
        this.pending = place;
        this.draw();
      });
      // The own company needs no query, so the listeners below are for other companies only.
      return this.draw();
    }
    // Results for other companies can arrive here too, so the guid has to match; an empty answer
    // is ignored.
    scope.result(SHARES_SEEN, (info, { guid }) => info && guid === this.guid && this.take(info));
    scope.on(stockMgr, StockMgr.HOLD_STOCKS_CHANGED, () => {
      this.takeHolding();
      this.draw();
    });
    // Sent last, when the listener for its answer is already in place.
    network.call_stock_query(this.guid, '');
  }

  override onReconnect(): void {
    super.onReconnect();
    if (this.isOwn) this.draw();
    else this._app.network.call_stock_query(this.guid, '');
  }

  /** The page has a face for each kind of trade. */
  private dress(): void {
    const { view, isOwn } = this;
    const isNormal = this.mode === TYPE_NORMAL;
    view.img_bg.skin = `ui/qiye/tu_gushidi${isNormal ? '' : 2}.jpg`;
    view.img_title.skin = `ui/qiye/bt_${isNormal ? 'pt' : 'qh'}jy.png`;
    view.btn_buy.visible = view.btn_sale.visible = isNormal;
    view.btn_more.visible = !isNormal;
    // Nobody can push down the price of their own company, so the button is hidden there; push
    // refuses it as well.
    view.btn_less.visible = !isNormal && !isOwn;
    if (!isOwn) return;
    // With the other button hidden, this one moves to the middle: from 100 and 300 to 200. It
    // starts from the present position, so a second run on the same view would move it on to 250.
    view.btn_more.x = (view.btn_more.x + view.btn_less.x) / 2;
    view.btn_more.skin = 'ui/tongyong/btn_1.png';
    view.btn_more.labelColors = '#ac5d10';
    // Its own colour had a red edge.
    view.btn_more.labelStroke = 0;
  }

  private take(info: StockQueryInfo): void {
    // Later answers fill the same object, so a sale page opened from here, which keeps a reference
    // to it, sees the new figures.
    const shares = (this.shares ??= new StockInfo());
    const { guid, head, name, id, price, circulate, hold, total, market, vip, logs, log_index } = info;
    Object.assign(shares, {
      guid,
      head,
      name,
      tempID: id,
      price,
      circulateCount: circulate,
      targetHoldCount: hold,
      totalCount: total,
      totalMoney: market,
      vip,
    });
    shares.stockNotice = logs.map((line) => new StockNotice(this._app).read(line));
    // The answer counts its lines from one: 3 means the notice at index 2, and 0 becomes -1, which
    // stands for none.
    this.pending = log_index - 1;
    this.takeHolding();
    this.draw();
  }

  /** How many shares the player has of it, which the company itself doesn't tell; and what those are worth by now. */
  private takeHolding(): void {
    const { shares } = this;
    const held = this._app.stockMgr.getHoldStocks().find(({ guid }) => guid === this.guid);
    if (!shares) return;
    // Read before the count is overwritten. Only a change from some shares to none sends a new
    // query; when its answer comes back through take, the count is already 0, so no further query
    // follows.
    const hadSome = shares.count > 0;
    Object.assign(shares, { count: held?.count ?? 0, buyPrice: held?.buyPrice ?? 0 });
    // Who has none any more is told no figures, unless they ask.
    if (!held) return void (hadSome && this._app.network.call_stock_query(this.guid, ''));
    const { price, totalCount, circulateCount, totalMoney } = held;
    // For a company the player holds, these replace the figures that take has just copied from the
    // answer.
    Object.assign(shares, { price, totalCount, circulateCount, totalMoney });
  }

  private draw(): void {
    const { view, shares } = this;
    // Until an answer has come and its stage has a row, nothing is drawn. A pending line of news
    // is kept for the next drawing.
    if (!shares?.tempData) return;
    const { tempData: stage, price, totalMoney } = shares;
    // The name is chosen by a player, so it is escaped to keep its characters from being read as
    // markup.
    view.lab_name.text = companyName(stage.name, HtmlFormat.escape(EnumToString.getPlayerName(shares.name, true)));
    showPlayerHead(view.img_head, shares.head);
    view.lab_market.text = `市值：${companyWorth(shares)}`;
    view.pro_market.value = Math.min(1, totalMoney / stage.numerical[0]);
    view.lab_price.text = price.toFixed(1);
    const newest = shares.getStockNotice(0).at(-1);
    markPrice(
      { label: view.lab_price, isFixed: true, limit: view.img_max, up: view.img_up, down: view.img_down },
      stage.id,
      price,
      !!newest && newest.diff < 0,
    );
    // The label exists by now, because onOpen creates it before anything can call draw. Both rates
    // are rounded down.
    this.holding!.show(shares, `当前持有：{0}股(占比${Math.floor(100 * shares.getHoldRate)}/${Math.floor(100 * shares.getCirculateRate)}%)`);
    view.lab_profit.text = shares.getProfitStr;
    // A loss is green and a gain red, as is usual on Chinese markets; a profit of exactly zero
    // counts as red.
    view.lab_profit.color = shares.getProfit < 0 ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED;
    this.drawChart(shares, stage.id);
    this.showTimes();
  }

  private drawChart(shares: StockInfo, stage: number): void {
    const { view, scope } = this;
    if (!this.chart) {
      this.chart = view.box_root.addChild(new StockComponent(scope, CHART.width, CHART.height, this.isOwn));
      this.chart.moveTo(CHART.x, CHART.y);
    }
    // Taken and cleared at once, so that a later drawing for a mere change of price doesn't add
    // the same line again. An index of -1 gives undefined.
    const line = shares.stockNotice[this.pending];
    this.pending = -1;
    // The first drawing or a new stage fills the chart with the notices of that stage. Otherwise
    // only the pending line is added, if its class is 0 and the chart doesn't have it yet.
    if (stage !== this.stage) {
      this.stage = stage;
      this.chart.setData(shares.getStockNotice(0, stage));
      this.chart.showTween();
    } else if (line?.tempData?.class === 0 && !this.chart.has(line)) this.chart.addData(line);
  }

  /** Today's purchases. */
  private showTimes(): void {
    const { view, isOwn, _app: app } = this;
    const { stockMgr } = app;
    const [used, allowed] = stockMgr.getBuyStockTimes(isOwn);
    // Free purchases count only for other companies and until they are used up: with two of them,
    // the free line shows at 0 and 1 used, and from 2 on the ordinary count takes its place.
    const isFree = !isOwn && stockMgr.checkHz && used < freePurchases();
    view.lab_times.text = isFree
      ? `会长免费次数：${used}/${freePurchases()}次`
      : `今日已买入<font color='${TeaStyle.verdict(allowed > used)}'>${used}/${allowed}</font>`;
  }

  private trade(page: typeof PageDef.ENTERPRISE_SALE | typeof PageDef.ENTERPRISE_BUY): void {
    const { shares, _app: app } = this;
    const { stockMgr, uiRoot } = app;
    if (!shares) return;
    // Each page has its own check, and it runs at the click, since the figures may have changed
    // since the last drawing.
    if (page === PageDef.ENTERPRISE_SALE ? stockMgr.checkCanSaleStock(shares) : stockMgr.checkCanBuyStock(shares))
      uiRoot.general.open(page, (opened) => opened.setData(shares));
  }

  private push(isLong: boolean): void {
    const { shares, isOwn, _app: app } = this;
    if (!shares) return;
    if (isOwn && !isLong) return app.uiRoot.topUnder.showTip('不能做空自己！~');
    app.uiRoot.general.open(PageDef.ENTERPRISE_QH_DEAL_PAGE, (page) => page.setData(isLong, shares));
  }
}
