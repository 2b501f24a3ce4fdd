/*
 * Turns a slider percentage into a number of shares and sends their sale to the server. setData
 * has to come first, because drawing and selling both read the shares it stores. The slider and
 * the two step buttons feed setRate, which keeps the percentage and has draw work out the count
 * that sell later sends. Stock events redraw the page at the percentage already chosen.
 */
import { SHARES_SEEN } from '../../../../hanlder/results';
import type { QiYe_Tips1UI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { SALE_FEE, saleOf } from '../../../data/company/stockRules';
import type { StockInfo } from '../../../managers/StockInfo';
import { StockMgr } from '../../../managers/StockMgr';
import { atlas, Page } from '../../base/Page';
import { Tween } from '../../../../engine';

const SELL = 1;
/** Percent by which the buttons change the amount. */
const STEP = 5;
/** Milliseconds after which the amount above the slider fades. */
const STAY = 1000;
/** Milliseconds in which it fades. */
const FADE = 500;

/** Sells shares of a company, as many as the player chooses. */
export class EnterpriseSaleStock extends Page<QiYe_Tips1UI> {
  protected override scene = 'QiYe_Tips1UI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _needsData = true;

  /** @public */
  static readonly SALE_SHOU_XU = SALE_FEE;

  private shares!: StockInfo;
  /** From the least to the most that can be sold, in percent. */
  private rate = 0;
  private count = 0;

  setData(shares: StockInfo): void {
    this.shares = shares;
    // The upper end of the sale range decides: at zero nothing can be sold, so the text says so
    // and the button turns grey.
    const isLow = !this._app.stockMgr.getSaleRange(shares)[1];
    this.view.lab_hold.text = `当前持有：${EnumToString.sampleNum(shares.count)}股${isLow ? '(当前持股数已达下限,无法卖出)' : ''}`;
    this.view.btn_sale.grey = isLow;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { slider_sale: slider } = view;
    slider.value = 0;
    scope.on(slider, 'change', () => this.setRate(slider.value));
    for (const [button, step] of [
      [view.btn_sub, -STEP],
      [view.btn_add, STEP],
    ] as const) {
      // The buttons move the slider and leave the rest to its change event. The result is kept
      // within 0 and 100: at 98 a step up gives 100, not 103.
      scope.click(button, () => (slider.value = Math.max(0, Math.min(100, this.rate + step))));
    }
    scope.click(view.btn_sale, () => this.sell());
    // The slider was set to zero before its listener existed, so the first drawing needs this
    // call.
    this.setRate(0);
    // The price moves on meanwhile.
    const redraw = (): void => {
      this.setData(this.shares);
      this.draw();
    };
    for (const event of [StockMgr.MY_STOCK_CHANGED, StockMgr.HOLD_STOCKS_CHANGED]) scope.on(app.stockMgr, event, redraw);
    scope.result(SHARES_SEEN, redraw);
  }

  /** How many shares go, and what they bring. */
  private draw(): void {
    const { view, shares, rate } = this;
    const { stockMgr } = this._app;
    const [least, most] = stockMgr.getSaleRange(shares);
    // The percentage runs between the two ends of the range, not from zero: with 100 to 1100
    // shares and a rate of 25, saleOf is asked for 100 + 250 = 350.
    this.count = saleOf(shares, stockMgr.isOwn(shares), least + Math.floor(((most - least) * rate) / 100));
    view.btn_add.disabled = rate >= 100;
    view.btn_sub.disabled = rate <= 0;
    view.lab_money.text = `+${EnumToString.sampleNum(this.count * shares.price * (1 - SALE_FEE))} (已支付${100 * SALE_FEE}%手续费)`;
    view.lab_count.text = `卖出：${EnumToString.sampleNum(this.count)}股`;
  }

  private setRate(rate: number): void {
    const { view, scope } = this;
    const { img_count: sign, slider_sale: slider } = view;
    this.rate = rate;
    this.draw();
    sign.x = slider.x + (slider.width * rate) / 100;
    sign.alpha = 1;
    // Ends the fade of an earlier change, which would otherwise go on dimming the amount while the
    // slider still moves.
    Tween.stop(sign);
    scope.tween(sign, { alpha: 0 }, FADE, { delay: STAY });
  }

  private sell(): void {
    const { shares, count, _app: app } = this;
    const { stockMgr, network } = app;
    // The condition is asked again at the click, as the holding can change while the page is open.
    if (!count || !stockMgr.checkCanSaleStock(shares)) return;
    const sell = (): void =>
      stockMgr.isOwn(shares) ? network.call_stock_operate_self(SELL, count) : network.call_stock_operate_other(shares.guid, SELL, count);
    this.scope.request(
      sell,
      () => stockMgr.getHoldStockInfoByGuid(shares.guid)?.count,
      () => this.close(),
    );
  }
}
