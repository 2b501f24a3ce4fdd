import { investmentLot } from '../../../data/publicity/publicityRules';
import { PLAYERDATA_INT_BYTE19 } from '../../../object/PlayerDataField';
import { SalePage, type Offer } from '../common/SalePage';

/** Sells more investments for the cinema chains. */
export class PublicityBuyTimesPage extends SalePage {
  protected override _isClick_black = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    // Who still holds the button that led here must not close the page with it.
    view.btn_close.visible = false;
    scope.after(250, () => {
      view.btn_close.visible = true;
      this._isClick_black = true;
    });
    scope.slot(app.player, PLAYERDATA_INT_BYTE19, () => this.update());
  }

  protected override get offer(): Offer & { count: number } {
    const bought = this.player.GetXcbYxBuyTouZi();
    return { bought, ...investmentLot(bought, this.vip) };
  }

  protected override update(): void {
    super.update();
    this.showAttempts(this.offer.count, '投资次数');
  }

  protected override order(): void {
    this._app.network.call_xcb_buy_touzi_count();
  }
}
