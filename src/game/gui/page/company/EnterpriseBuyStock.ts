/*
 * Shows what one purchase of shares takes and costs, and sends it when the player confirms.
 * setData works out the count, the cost and whether the dollars cover it, and stores the results;
 * confirm relies on what is stored. So setData has to run first, and onOpen runs it again when
 * money or shares change.
 */
import { SHARES_SEEN } from '../../../../hanlder/results';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { isFreePurchase, stageOf } from '../../../data/company/stockRules';
import type { StockInfo } from '../../../managers/StockInfo';
import { StockMgr } from '../../../managers/StockMgr';
import { PageDef } from '../../PageDef';
import { TraderPage } from './TraderPage';

const BUY = 0;

/** Buys shares of a company, as many as one purchase takes. */
export class EnterpriseBuyStock extends TraderPage {
  private shares!: StockInfo;
  private count = 0;
  private isEnough = false;

  setData(shares: StockInfo): void {
    const { view, _app: app } = this;
    const { stockMgr } = app;
    const { player } = this;
    const isOwn = stockMgr.isOwn(shares);
    const whose = isOwn ? '自己' : '对方';
    const stage = stageOf(shares.tempID);
    this.shares = shares;
    this.count = stockMgr.getBuyStockCount(shares);
    // A free purchase costs 0, which also makes isEnough true for a player with 0 dollars.
    // Otherwise 100 shares at 50 cost 5000.
    const cost = isFreePurchase(stockMgr.trader, isOwn) ? 0 : this.count * shares.price;
    this.isEnough = player.GetDollar() >= cost;
    // The rate is a fraction, cut down to whole percent: 0.257 shows as 25. Without a stage the
    // limit reads 0.
    view.lab_typer.text = `将买入${whose}${this.count}股(占比${Math.floor(100 * shares.getHoldRate)}/${stage?.myseself_place[1] ?? 0}%)`;
    view.lab_max.visible = !!stage && shares.price >= stage.max_price;
    view.lab_max.text = `（${whose}股价已达上限）`;
    view.btn_sure.label = '买 入';
    view.image_type.skin = 'ui/icon/item_2.png';
    view.txt_cost.text = cost ? EnumToString.sampleNum(cost) : '免费';
    view.txt_cost.color = TeaStyle.verdict(this.isEnough);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app } = this;
    const redraw = (): void => this.setData(this.shares);
    scope.money(redraw);
    // The price moves on meanwhile.
    for (const event of [StockMgr.MY_STOCK_CHANGED, StockMgr.HOLD_STOCKS_CHANGED]) scope.on(app.stockMgr, event, redraw);
    scope.result(SHARES_SEEN, redraw);
  }

  protected override confirm(): void {
    const { shares, count, _app: app } = this;
    const { stockMgr, network, uiRoot } = app;
    if (!this.isEnough) {
      uiRoot.topUnder.showTip('美金不足！~');
      return void uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE);
    }
    if (!stockMgr.checkCanBuyStock(shares)) return;
    // Uses the shares and count taken at the press, so a redraw in between doesn't change what is
    // sent.
    const buy = (): void => (stockMgr.isOwn(shares) ? network.call_stock_operate_self(BUY, count) : network.call_stock_operate_other(shares.guid, BUY, count));
    this.scope.request(
      buy,
      () => stockMgr.getHoldStockInfoByGuid(shares.guid)?.count,
      () => this.close(),
    );
  }
}
