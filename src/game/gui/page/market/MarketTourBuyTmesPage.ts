import type { ShiChangBu_HDWJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { attemptPrice, mostAttempts } from '../../../data/marketRules';
import { MarketMgr } from '../../../managers/MarketMgr';
import { PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { offerVip } from '../../component/raiseVip';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const LIMIT = 308;
const TOP_VIP = 1065;
const MORE_WITH_VIP = 1066;

/** Sells more attempts at venues. */
export class MarketTourBuyTmesPage extends Page<ShiChangBu_HDWJUI> {
  protected override scene = 'ShiChangBu_HDWJUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.box_goods.visible = view.btn_fenxiang.visible = view.btn_check.visible = false;
    view.box_tour.visible = true;
    view.lab_tour_num.text = 'X1';
    scope.on(app.marketMgr, MarketMgr.EVENT_TOUR_TIMES_CHANGE, () => this.update());
    for (const slot of [PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_DIAMOND]) scope.slot(app.player, slot, () => this.update());
    scope.click(view.btn_buy, () => this.buy());
    this.update();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.update();
  }

  private get offer(): { vip: number; bought: number; price: number; most: number } {
    const player = this._app.player!;
    const [vip, bought] = [Math.max(1, player.GetVip()), player.GetTourBuyCount()];
    return { vip, bought, price: attemptPrice(bought), most: mostAttempts(vip) };
  }

  private update(): void {
    const { view, _app: app } = this;
    const { vip, bought, price, most } = this.offer;
    view.font_vip.value = `${vip}`;
    view.lab_limit.text = L.GetLang(LIMIT, bought, most);
    view.lb_cost.text = `${price}`;
    view.lb_cost.color = TeaStyle.price(price <= app.player!.GetDiamond());
  }

  private buy(): void {
    const { view, _app: app } = this;
    const { player, uiRoot, network } = app;
    const { bought, price, most } = this.offer;
    if (bought >= most) {
      if (!offerVip(app, MORE_WITH_VIP, ({ id }) => mostAttempts(id))) uiRoot.topUnder.showTip(L.GetLang(TOP_VIP));
    } else if (player!.GetDiamond() < price) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    else uiRoot.top.moneyCommonEffect([item.diamonds, price], CommonShowEff.TYPE_USE_MONEY, view.btn_buy, { done: () => network.call_tour_buy_count(0) });
  }
}
