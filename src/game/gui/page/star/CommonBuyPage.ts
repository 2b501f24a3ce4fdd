/*
 * Shows what the next purchase of prestige gives and costs, and sends the purchase off. The VIP
 * level sets the limit and the number already bought picks the price row, both read afresh at each
 * redraw. A redraw follows a watched player field and the player's money, and leaves the price in
 * _cost, which buy then checks and shows.
 */
import type { T_ComGMUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { PLAYERDATA_INT_BYTE18 } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const LIMIT = 345;
const NO_MORE = 307;

/** Sells prestige for diamonds, dearer each time. */
export class CommonBuyPage extends Page<T_ComGMUI> {
  protected override scene = 'T_ComGMUI' as const;

  private _cost = 0;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    scope.slot(app.player, PLAYERDATA_INT_BYTE18, () => this.updataInfo());
    scope.money(() => this.updataInfo());
    scope.click(view.btn_buy, () => this.buy());
    this.updataInfo();
  }

  private get bought(): number {
    return this.player.GetBadgePrestigeBuyCount();
  }

  private get max(): number {
    return vipRow(this.player.GetVip()).mxhz_buy;
  }

  private updataInfo(): void {
    const { view, bought, max } = this;
    // The row belongs to the purchase that comes next: with 3 of 10 bought it is row 4. At 10 of
    // 10 it stays at row 10, so the last price remains on show.
    const row = Template.getShengwangTempById(Math.min(bought + 1, max));
    view.font_vip.value = `${this.player.GetVip()}`;
    view.lab_limit.text = `${L.GetLang(LIMIT)}${bought}/${max}`;
    if (!row) return;
    this._cost = row.cost[1];
    view.lb_num.text = `${row.award[1]}`;
    view.lb_cost.text = `${this._cost}`;
    view.lb_cost.color = TeaStyle.price(this._cost <= this.player.GetDiamond());
  }

  private buy(): void {
    const { view, _app: app, _cost: cost } = this;
    const { top, topUnder, general } = app.uiRoot;
    if (this.player.GetDiamond() < cost) return top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    if (this.bought >= this.max) {
      topUnder.showTip(L.GetLang(NO_MORE));
      return void general.open(PageDef.VIP_PRIVILEGE_PAGE);
    }
    if (!this.scope.pay(() => app.network.call_star_badge_buy_item())) return;
    // Runs only once pay has reported the request as sent. The cost was read at the top, so a
    // redraw in between does not change it.
    top.moneyCommonEffect([item.diamonds, cost], CommonShowEff.TYPE_USE_MONEY, view.btn_buy);
  }
}
