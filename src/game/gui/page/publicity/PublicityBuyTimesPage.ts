import type { ShiChangBu_HDWJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { investmentLot } from '../../../data/publicityRules';
import { PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_BYTE19, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const LIMIT = 308;
const NO_MORE = 307;
const TOP_VIP = 1065;
const HIGHEST_VIP = 15;

/** Sells more investments for the cinema chains. */
export class PublicityBuyTimesPage extends Page<ShiChangBu_HDWJUI> {
  protected override scene = 'ShiChangBu_HDWJUI' as const;
  protected override _asset = [atlas('shichangbu')];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.box_goods.visible = view.btn_fenxiang.visible = view.btn_check.visible = false;
    view.box_tour.visible = true;
    view.lab_tour.text = '投资次数';
    // Who still holds the button that led here must not close the page with it.
    view.btn_close.visible = false;
    scope.after(250, () => {
      view.btn_close.visible = true;
      this._isClick_black = true;
    });
    for (const slot of [PLAYERDATA_INT_BYTE19, PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_DIAMOND]) scope.slot(app.player, slot, () => this.update());
    scope.click(view.btn_buy, () => this.buy());
    this.update();
  }

  override onReconnect(): void {
    this.update();
  }

  private get lot() {
    const player = this._app.player!;
    const bought = player.GetXcbYxBuyTouZi();
    return { bought, ...investmentLot(bought, player.GetVip()) };
  }

  private update(): void {
    const { view, _app: app } = this;
    const { bought, price, count, most } = this.lot;
    view.font_vip.value = `${app.player!.GetVip()}`;
    view.lab_tour_num.text = `X${count}`;
    view.lab_limit.text = L.GetLang(LIMIT, bought, most);
    view.lb_cost.text = `${price}`;
    view.lb_cost.color = TeaStyle.price(price <= app.player!.GetDiamond());
  }

  private buy(): void {
    const { view, _app: app } = this;
    const { player, uiRoot, network } = app;
    const { bought, price, most } = this.lot;
    if (bought >= most) {
      const isTop = player!.GetVip() >= HIGHEST_VIP;
      uiRoot.topUnder.showTip(L.GetLang(isTop ? TOP_VIP : NO_MORE));
      if (!isTop) uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE);
    } else if (player!.GetDiamond() < price) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    else uiRoot.top.moneyCommonEffect([item.diamonds, price], CommonShowEff.TYPE_USE_MONEY, view.btn_buy, { done: () => network.call_xcb_buy_touzi_count() });
  }
}
