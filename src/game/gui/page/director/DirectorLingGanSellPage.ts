/*
 * Sells inspiration in offers, one for each row of the VIP table, and keeps one of them selected.
 * choose() picks the offer, on opening and whenever diamonds or inspiration change, and passes it
 * to select(), which stores the index that cells and buttons read. showBuy() then shows the
 * button, the sold-out text or the VIP hint. A purchase changes the player's fields, and those
 * changes lead back into choose(). Offers count from 0, so offer n belongs to VIP level n + 1.
 */
import type { DaoYan_LGPFUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { diamondsToVip } from '../../../data/shop/vipRow';
import { PLAYERDATA_INT_BOOK, PLAYERDATA_INT_BUY_LING_GAN_COUNT, PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { showPrice } from '../../component/showPrice';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { DirectorLingGanSellRender } from './DirectorLingGanSellRender';

const TO_VIP = 151;

/** Inspiration for diamonds: an offer for each VIP level. */
export class DirectorLingGanSellPage extends Page<DaoYan_LGPFUI> {
  protected override scene = 'DaoYan_LGPFUI' as const;
  protected override _asset = [atlas('daoyan')];
  protected override _isClick_black = true;

  /** The offer that is selected; -1 for none. */
  private _index = -1;
  /** How often the player has bought any of them since they were last there again. */
  private bought = 0;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player } = app;
    view.btn_vip.visible = app.passExamine;
    this.addEffectRecherge(view.btn_vip);
    view.list_sell.makeCell = () => new DirectorLingGanSellRender(app);
    // Each cell asks isChosen() when it is drawn, so a refresh is enough to move the mark; the
    // array need not be built again.
    view.list_sell.array = Template.data.tb_vip.map((_, offer) => ({ offer, isChosen: () => offer === this._index }));
    softEdges(scope, view.list_sell);
    scope.on(view.list_sell, 'select', (offer: number) => this.select(offer));
    scope.click(view.btn_buy, () => this.buy());
    scope.click(view.btn_vip, () => this.goToVip());
    const choose = (): void => this.choose();
    for (const slot of [PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_BOOK]) scope.slot(player, slot, choose);
    scope.slots(player, PLAYERDATA_INT_BUY_LING_GAN_COUNT, PLAYERDATA_INT_BUY_LING_GAN_COUNT + 3, () => view.list_sell.refresh());
    // Redraws without choose(), so the player's selection stays where it is.
    scope.slot(player, PLAYERDATA_INT_BYTE0, () => {
      view.list_sell.refresh();
      this.showBuy();
    });
    // Comes after the cells and the array are set, since it selects and scrolls in the list.
    choose();
  }

  override onReconnect(): void {
    this.view.list_sell.refresh();
    this.choose();
  }

  private isLeft(offer: number): boolean {
    // A row that is missing counts as a limit of 0, so it is never left.
    return this.player.GetBuyLingGanCount(offer) < (Template.data.tb_vip[offer]?.light_buy[0] ?? 0);
  }

  /** Keeps to the selected offer as long as it is not used up, or goes on to the next one. Once all are there again, it begins with the first. */
  private choose(): void {
    // Takes the old sum out of the field before the next lines overwrite it; the comparison below
    // needs both.
    const { scope, view, bought } = this;
    const player = this.player;
    this.bought = Template.data.tb_vip.reduce((sum, _, offer) => sum + player.GetBuyLingGanCount(offer), 0);
    view.txt_diamond.text = EnumToString.sampleNum(player.GetDiamond());
    view.txt_book.text = EnumToString.sampleNum(player.GetBook());
    // With a limit of 2, the offer stays selected after the first purchase and is given up after
    // the second. A sum lower than before means that the counts were set back, and then the search
    // starts over even if this offer is left.
    if (this._index >= 0 && this.isLeft(this._index) && this.bought >= bought) return this.showBuy();
    const vip = player.GetVip();
    const next = Template.data.tb_vip.findIndex((_, offer) => offer < vip && this.isLeft(offer));
    // VIP 3 may buy offers 0 to 2. If none of these is left, offer 3 is selected, the first that
    // needs a higher level; at the top level it stops at the last row.
    const offer = next >= 0 ? next : Math.min(vip, Template.data.tb_vip.length - 1);
    if (offer !== this._index) scope.turned(view.btn_buy);
    view.list_sell.selectedIndex = offer;
    view.list_sell.scrollToIndex(offer);
    // Called directly, so that the buttons are redrawn even when the index has not changed.
    this.select(offer);
  }

  private select(offer: number): void {
    // Ignores the -1 of a list without a selection; showBuy() could not look up its row.
    if (offer < 0) return;
    this._index = offer;
    this.view.list_sell.refresh();
    this.showBuy();
  }

  /**
   * Needs a selected offer, as it reads the row without a check.
   */
  private showBuy(): void {
    const { view, _index: offer } = this;
    const player = this.player;
    // At most one of the three parts shows. An offer within the player's level has either the
    // button or the sold-out text, and one above it has at most the VIP hint.
    const isAllowed = player.GetVip() > offer;
    view.box_buy.visible = isAllowed && this.isLeft(offer);
    view.txt_over.visible = isAllowed && !this.isLeft(offer);
    view.box_vip.visible = !isAllowed && offer > 0 && offer < 15;
    // light_buy holds, in order, the limit, the inspiration, the discount and the price in
    // diamonds.
    showPrice(view.txt_price, Template.data.tb_vip[offer].light_buy[3], player.GetDiamond());
    if (!view.box_vip.visible) return;
    // For offer 4 the hint speaks of VIP 5 and of the diamonds that are still needed to reach it.
    view.txt_vip.text = StringU.substitute(
      L.GetLang(TO_VIP),
      HtmlFormat.addHtmlColor(`${diamondsToVip(player, offer + 1)}`, TeaStyle.COLOR_GREEN),
      HtmlFormat.addHtmlColor(`${offer + 1}`, TeaStyle.COLOR_ORANGE),
    );
  }

  private buy(): void {
    const { view, _app: app, _index: offer } = this;
    // Read before the request: choose() may have moved the selection by the time the effects play,
    // and they must show the amounts of the offer that was bought.
    const [, inspiration, , diamonds] = Template.data.tb_vip[offer].light_buy;
    const isRich = this.player.GetDiamond() >= diamonds;
    // Only with passExamine does a lack of diamonds lead to the VIP page; otherwise the request
    // goes out all the same.
    if (!isRich && app.passExamine) return this.goToVip();
    this.scope.request(
      () => app.network.call_buy_linggan(offer + 1),
      () => this.player.GetDiamond(),
      () => {
        app.uiRoot.top.moneyCommonEffect([item.diamonds, diamonds], CommonShowEff.TYPE_USE_MONEY, view.btn_buy);
        app.uiRoot.top.moneyCommonEffect([item.inspiration, inspiration], CommonShowEff.TYPE_GET_MONEY2, view.btn_buy);
      },
    );
  }

  private goToVip(): void {
    this._app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE);
    this.close();
  }
}
