import type { ShiChangBu_HDWJUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from './CommonShowEff';
import { CommonUsePage } from './CommonUsePage';

const LIMIT = 308;
const NO_MORE = 307;
const TOP_VIP = 1065;
const HIGHEST_VIP = 15;

/** How many the player has bought, how many they may, and what the next one costs. */
export interface Offer {
  bought: number;
  most: number;
  price: number;
}

/** Sells something that has run short, for diamonds, as often as the VIP level allows. */
export abstract class SalePage extends Page<ShiChangBu_HDWJUI> {
  protected override scene = 'ShiChangBu_HDWJUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _isClick_black = true;

  protected abstract get offer(): Offer;
  /** Asks the server for one more. */
  protected abstract order(): void;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    for (const slot of [PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_DIAMOND]) scope.slot(app.player, slot, () => this.update());
    scope.click(view.btn_buy, () => this.buy());
    this.update();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.update();
  }

  protected get vip(): number {
    return Math.max(1, this.player.GetVip());
  }

  protected update(): void {
    const { view, vip, offer } = this;
    view.font_vip.value = `${vip}`;
    view.lab_limit.text = L.GetLang(LIMIT, offer.bought, offer.most);
    view.lb_cost.text = `${offer.price}`;
    view.lb_cost.color = TeaStyle.price(!this.isDear);
  }

  /** Shows attempts at something instead of a thing. */
  protected showAttempts(count: number, name?: string): void {
    const { view } = this;
    view.box_goods.visible = false;
    view.box_tour.visible = true;
    view.lab_tour_num.text = `X${count}`;
    if (name) view.lab_tour.text = name;
  }

  /** The player has too few diamonds. */
  protected get isDear(): boolean {
    return this.offer.price > this.player.GetDiamond();
  }

  protected buy(): void {
    const { view, offer, _app: app } = this;
    const { top } = app.uiRoot;
    if (offer.bought >= offer.most) this.refuse();
    else if (this.isDear) top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    else if (this.scope.pay(() => this.order())) top.moneyCommonEffect([item.diamonds, offer.price], CommonShowEff.TYPE_USE_MONEY, view.btn_buy);
  }

  /** The VIP level allows no more. */
  protected refuse(): void {
    const { general, topUnder } = this._app.uiRoot;
    const isTop = this.vip >= HIGHEST_VIP;
    topUnder.showTip(L.GetLang(isTop ? TOP_VIP : NO_MORE));
    if (!isTop) general.open(PageDef.VIP_PRIVILEGE_PAGE);
  }
}
