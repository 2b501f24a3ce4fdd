/*
 * Sells a single pack, picked by the id from setData(), which has to be there before the page
 * opens because icon, price, limit and order all depend on it. The offer is worked out anew on
 * each read from the shop row, the VIP level and the player's purchases so far, and every update
 * redraws the limit and the free offer with it.
 */
import { L } from '../../../../utils/L';
import { FREE_PACK, purchasesOf, shopPrice } from '../../../data/shop/shopRules';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_BUY_LIMIT } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { FreeOffer } from '../../component/FreeOffer';
import { CommonUsePage } from '../common/CommonUsePage';
import { SalePage, type Offer } from '../common/SalePage';

const LIMIT = 345;
/** Slots in which purchases are counted, two in each. */
const LIMITS = 50;

/** Sells packs of something that has run short: market tickets, ink, expectation. */
export class MarketBuyPage extends SalePage {
  protected override _needsData = true;

  private shopId = 0;
  private free: FreeOffer | undefined;

  setData(shop: number): void {
    this.shopId = shop;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, shopId, _app: app } = this;
    const { goods } = this.row;
    view.img_icon.skin = `${Path.icon}item_${goods[0]}.png`;
    view.lb_num.text = `X${goods[1]}`;
    this.free = new FreeOffer(app, scope, {
      kind: shopId + FREE_PACK,
      share: view.btn_fenxiang,
      tick: view.btn_check,
      buy: view.btn_buy,
      caption: view.lb_fenxaing,
      limit: { control: view.box_limit, beside: 299, alone: 280 },
      reserve: () => [shopId, 1],
    });
    // 50 slots with two counts each hold the purchases of 100 packs; the last slot is included,
    // hence the -1.
    scope.slots(app.player, PLAYERDATA_INT_BUY_LIMIT, PLAYERDATA_INT_BUY_LIMIT + LIMITS - 1, () => this.update());
  }

  private get row() {
    return Template.getShopTempById(this.shopId)!;
  }

  protected override get offer(): Offer {
    const { row, vip, shopId } = this;
    // Packs are numbered from 1, their counts from 0.
    const bought = this.player.GetBuyLimit(shopId - 1);
    return { bought, price: shopPrice(row, vip, bought), most: purchasesOf(row, vip) };
  }

  protected override update(): void {
    super.update();
    const { bought, most } = this.offer;
    this.view.lab_limit.text = `${L.GetLang(LIMIT)}${bought}/${most}`;
    // There is no free offer until super.onOpen() has returned, so an earlier update passes over
    // it.
    this.free?.refresh();
  }

  protected override buy(): void {
    // Who can't afford the pack is led to the recharge page, and no order goes out.
    if (this.isDear) this._app.uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    else super.buy();
  }

  protected override order(): void {
    this._app.network.call_buy_something(this.shopId, 1, 0);
  }
}
