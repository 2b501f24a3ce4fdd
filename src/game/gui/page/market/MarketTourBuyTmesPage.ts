/*
 * Fills the common sale page with the price and limit of venue attempts, sells one at a time, and
 * refreshes when the number of attempts changes.
 */
import { L } from '../../../../utils/L';
import { attemptPrice, mostAttempts } from '../../../data/market/marketRules';
import { MarketMgr } from '../../../managers/MarketMgr';
import { offerVip } from '../../component/raiseVip';
import { SalePage, type Offer } from '../common/SalePage';

const TOP_VIP = 1065;
const MORE_WITH_VIP = 1066;

/** Sells more attempts at venues. */
export class MarketTourBuyTmesPage extends SalePage {
  override onOpen(): void {
    super.onOpen();
    this.showAttempts(1);
    this.scope.on(this._app.marketMgr, MarketMgr.EVENT_TOUR_TIMES_CHANGE, () => this.update());
  }

  protected override get offer(): Offer {
    const bought = this.player.GetTourBuyCount();
    // Worked out anew at each reading, so price and limit follow the attempts already bought and
    // the VIP level.
    return { bought, price: attemptPrice(bought), most: mostAttempts(this.vip) };
  }

  protected override order(): void {
    this._app.network.call_tour_buy_count(0);
  }

  protected override refuse(): void {
    // The tip appears only if offerVip returns false; the callback tells it how many attempts a
    // level allows.
    if (!offerVip(this._app, MORE_WITH_VIP, ({ id }) => mostAttempts(id))) this._app.uiRoot.topUnder.showTip(L.GetLang(TOP_VIP));
  }
}
