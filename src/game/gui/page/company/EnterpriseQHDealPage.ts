/*
 * Previews a push of a share price and pays for it. setData fixes the company and the kind of
 * push; preview then works out the terms and the expected price, and the price display and confirm
 * work from those stored terms. Stock changes and fresh share data run the preview again, except
 * while a payment is under way. A successful push, or word from the server that the price stays,
 * closes the page.
 */
import { PRICE_STAYS, SHARES_SEEN } from '../../../../hanlder/results';
import type { QiYe_TipsUI } from '../../../../ui';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { isAtLimit, pushTerms, pushTo, stageOf, type PricePush, type PushTerms } from '../../../data/company/stockRules';
import type { StockInfo } from '../../../managers/StockInfo';
import { StockMgr } from '../../../managers/StockMgr';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { PageDef } from '../../PageDef';

const DIAMONDS = 1;
const LONG = 0;
const SHORT = 1;

/** Pushes the price of a company up, or down: where it will go, and what that costs. */
export class EnterpriseQHDealPage extends TyperPage<QiYe_TipsUI> {
  protected override scene = 'QiYe_TipsUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _needsData = true;

  private push: PricePush = 'long';
  private shares!: StockInfo;
  /**
   * Set by preview. The cost, the money check and confirm read it, so preview has to run first.
   */
  private terms!: PushTerms;

  setData(isLong: boolean, shares: StockInfo): void {
    const { stockMgr } = this._app;
    this.shares = shares;
    // Shorting comes first, so it stays a short even for the player's own company. Only a push
    // upwards tells own from foreign.
    this.push = !isLong ? 'short' : stockMgr.isOwn(shares) ? 'own' : 'long';
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.preview();
    // More or less money changes nothing but the price's colour, so the rest need not be worked
    // out again.
    scope.money(() => this.showPrice());
    scope.click(view.btn_sure, () => this.confirm());
    // The price moves on meanwhile, and in the evening the counts begin anew. What was paid for closes the page.
    const redraw = (): void => {
      // While a payment runs, the page keeps showing what the player confirmed.
      if (app.uiRoot.till.isBusy) return;
      this.preview();
      this.showTextAll();
    };
    scope.on(app.stockMgr, StockMgr.MY_STOCK_CHANGED, redraw);
    scope.result(SHARES_SEEN, redraw);
    // Others have pushed it as far as it goes. Another try would end the same.
    scope.result(PRICE_STAYS, () => {
      this.tellLimit();
      this.close();
    });
  }

  private preview(): void {
    const { view, shares, push, _app: app } = this;
    const { trader } = app.stockMgr;
    const terms = (this.terms = pushTerms(trader, push));
    const { price, count } = pushTo(trader, shares, push, shares.vip);
    const isShort = push === 'short';
    const whose = push === 'own' ? '自己' : '对方';
    const isOver = isAtLimit(shares, push);
    // The share in percent, cut to one decimal: 1234 of 100000 gives 12.34, cut to 12, and so 1.2.
    const part = Math.floor((count / shares.totalCount) * 1000) / 10;
    // No shares would be added because the total already stands at the stage's maximum. The text
    // then says so in place of a count of 0.
    const isFull = !count && stageOf(shares.tempID)?.stock_number_max === shares.totalCount;
    this.typerTxt(
      isFull
        ? '流通股数已达上限~'
        : `将做${isShort ? '空' : '多'}${whose}${EnumToString.sampleNum(count)}股(占比${part}/${Math.floor(100 * shares.getCirculateRate)}%)`,
    );
    view.box_price.visible = !isOver;
    view.lab_price_tip.text = `${whose}股价将${isShort ? '下降' : '上升'}至`;
    view.lab_price.text = EnumToString.sampleNumWithPoint(price, 1);
    view.lab_price.color = isShort ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED;
    view.img_up.visible = !isShort;
    view.img_down.visible = isShort;
    view.lab_max.visible = isOver;
    view.lab_max.text = `(${push === 'own' ? '' : '对方'}股价已达到最${isShort ? '低' : '高'})`;
    // Free turns are counted first. Once they are used up, the label changes to the paid turns of
    // the day.
    view.lab_times.text = terms.used < terms.free ? `会长免费次数：${terms.used}/${terms.free}次` : `今日可交易：${terms.paid}/${terms.most}次`;
    view.btn_sure.label = isShort ? '做 空' : '做 多';
    this.showPrice();
  }

  private showPrice(): void {
    const { view } = this;
    const [currency, amount] = this.terms.cost;
    view.img_cost.visible = amount > 0;
    view.img_cost.skin = `ui/icon/item_${currency === DIAMONDS ? 1 : 2}.png`;
    // A cost of 0 reads as free, and its currency icon is hidden above.
    view.lab_cost.text = amount ? `${amount}` : '免费';
    view.lab_cost.color = this.isEnough ? TeaStyle.COLOR_DEFAULT : TeaStyle.COLOR_RED;
  }

  private get isEnough(): boolean {
    const { player } = this;
    const [currency, amount] = this.terms.cost;
    return (currency === DIAMONDS ? player.GetDiamond() : player.GetDollar()) >= amount;
  }

  private tellLimit(): void {
    this._app.uiRoot.topUnder.showTip(this.push === 'short' ? '股价已达到最低，无法做空~' : '股价已达到最大，无法做多~');
  }

  private confirm(): void {
    const { shares, push, _app: app } = this;
    const { network, uiRoot, stockMgr } = app;
    // Turns, price limit and money are checked in this order. Each failure ends with its own tip
    // or page, and nothing is sent before all three pass.
    if (this.terms.isOver) return uiRoot.topUnder.showTip('次数用完了哦~');
    if (isAtLimit(shares, push)) return this.tellLimit();
    if (!this.isEnough) return void uiRoot.general.open(this.terms.cost[0] === DIAMONDS ? PageDef.VIP_PRIVILEGE_PAGE : PageDef.BUY_DOLLAR_PAGE);
    // A push of the own company upwards has its own call; every other push names the company and
    // the direction. The used count is worked out from the trader anew, because the stored terms
    // are not refreshed while the payment runs.
    this.scope.request(
      () => (push === 'own' ? network.call_stock_trader() : network.call_stock_trader_other(shares.guid, push === 'long' ? LONG : SHORT)),
      () => pushTerms(stockMgr.trader, push).used,
      () => {
        uiRoot.topUnder.showTip('操盘成功~');
        this.close();
      },
    );
  }
}
