import type { ShiChangBu_HDWJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { FREE_PACK, purchasesOf, shopPrice } from '../../../data/shopRules';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_BUY_LIMIT, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { atlas, Page } from '../../base/Page';
import { FreeOffer } from '../../component/FreeOffer';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const LIMIT = 345;
const NO_MORE = 307;
/** Slots in which purchases are counted, two in each. */
const LIMITS = 50;

/** Sells packs of something that has run short: market tickets, ink, expectation. */
export class MarketBuyPage extends Page<ShiChangBu_HDWJUI> {
  protected override scene = 'ShiChangBu_HDWJUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  private shopId = 0;

  setData(shop: number): void {
    this.shopId = shop;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, shopId, _app: app } = this;
    const { player } = app;
    const { goods } = this.row;
    view.img_icon.skin = `${Path.icon}item_${goods[0]}.png`;
    view.lb_num.text = `X${goods[1]}`;
    scope.click(view.btn_buy, () => this.buy());
    const offer = new FreeOffer(app, scope, {
      kind: shopId + FREE_PACK, share: view.btn_fenxiang, tick: view.btn_check, buy: view.btn_buy, caption: view.lb_fenxaing,
      limit: { control: view.box_limit, beside: 299, alone: 280 }, reserve: () => [shopId, 1],
    });
    const update = (): void => {
      this.updateView();
      offer.refresh();
    };
    scope.slots(player, PLAYERDATA_INT_BUY_LIMIT, PLAYERDATA_INT_BUY_LIMIT + LIMITS - 1, update);
    scope.slot(player, PLAYERDATA_INT_DIAMOND, update);
    update();
  }

  override onReconnect(): void {
    this.updateView();
  }

  private get row() {
    return Template.getShopTempById(this.shopId)!;
  }

  private get offer(): { vip: number; bought: number; price: number; most: number } {
    const player = this._app.player!;
    const [vip, bought] = [Math.max(1, player.GetVip()), player.GetBuyLimit(this.shopId - 1)];
    return { vip, bought, price: shopPrice(this.row, vip, bought), most: purchasesOf(this.row, vip) };
  }

  private updateView(): void {
    const { view, _app: app } = this;
    const { vip, bought, price, most } = this.offer;
    view.font_vip.value = `${vip}`;
    view.lb_cost.text = `${price}`;
    view.lb_cost.color = TeaStyle.price(price <= app.player!.GetDiamond());
    view.lab_limit.text = `${L.GetLang(LIMIT)}${bought}/${most}`;
  }

  private buy(): void {
    const { view, shopId, _app: app } = this;
    const { player, uiRoot, network } = app;
    const { bought, price, most } = this.offer;
    if (price > player!.GetDiamond()) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    if (bought >= most) {
      uiRoot.topUnder.showTip(L.GetLang(NO_MORE));
      return void uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE);
    }
    uiRoot.top.moneyCommonEffect([item.diamonds, price], CommonShowEff.TYPE_USE_MONEY, view.btn_buy, { done: () => network.call_buy_something(shopId, 1, 0) });
  }
}
