import { TeaStyle } from '../../../../utils/TeaStyle';
import { vipRow } from '../../../data/shop/vipRow';
import { STOCK_INT_STOCK_BYTE3, STOCK_INT_STOCK_BYTE4 } from '../../../object/StockField';
import { PageDef } from '../../PageDef';
import { TraderPage } from './TraderPage';

/** What can be done more often a day. */
const words = ['买入他人', '买入自己', '做多自己', '做多他人', '做空他人'];

/** Milliseconds in which the answer comes: a second tap would pay again. */
const PAUSE = 1000;

/** Buys one more operation on the stock market for today. */
export class EnterpriseBuyCPTimes extends TraderPage {
  /** What is bought, a place in the list above. */
  private kind = 0;
  private bought = 0;
  private prices: readonly number[] = [];

  setData(kind: number): void {
    const { view } = this;
    const { player } = this;
    this.kind = Math.min(kind, words.length - 1);
    [this.bought, this.prices] = this.offer;
    view.lab_typer.text = `花钻石，今天可以再${words[this.kind]}一次`;
    view.lab_limit.visible = true;
    view.lab_limit.text = `限制次数：${this.bought}/${this.prices.length}`;
    view.btn_sure.label = '购 买';
    view.image_type.skin = 'ui/icon/item_1.png';
    view.txt_cost.text = `${this.price}`;
    view.txt_cost.color = TeaStyle.verdict(player.GetDiamond() >= this.price);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app } = this;
    const look = (): void => {
      // In the evening the counts begin anew: nothing was bought then.
      if (this.offer[0] <= this.bought) return this.setData(this.kind);
      app.uiRoot.topUnder.showTip('购买成功！~');
      this.close();
    };
    for (const slot of [STOCK_INT_STOCK_BYTE3, STOCK_INT_STOCK_BYTE4]) scope.slot(app.stockMgr, slot, look);
  }

  /** How many were bought today, and the price of each. */
  private get offer(): readonly [bought: number, prices: readonly number[]] {
    const { stockMgr } = this._app;
    const { player } = this;
    const row = vipRow(player.GetVip());
    return (
      [
        [stockMgr.GetStockAddBuyOtherCount(), row.qiye_common_time1],
        [stockMgr.GetStockAddBuyCount(), row.qiye_common_time2],
        [stockMgr.GetStockAddTraderCount(), row.qiye_special_time1],
        [stockMgr.GetStockAddTraderOtherCount(), row.qiye_special_time2],
        [stockMgr.GetStockAddTraderOtherEmptyCount(), row.qiye_special_time3],
      ] as const
    )[this.kind];
  }

  private get price(): number {
    return this.prices[Math.min(this.bought, this.prices.length - 1)] ?? 0;
  }

  protected override confirm(): void {
    const { network, uiRoot } = this._app;
    const { player } = this;
    if (this.bought >= this.prices.length) return uiRoot.topUnder.showTip('购买次数不足~');
    if (player.GetDiamond() >= this.price) return void this.scope.pay(() => network.call_stock_buy(this.kind + 1), PAUSE);
    uiRoot.topUnder.showTip('钻石不足~');
    uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE);
    this.close();
  }
}
