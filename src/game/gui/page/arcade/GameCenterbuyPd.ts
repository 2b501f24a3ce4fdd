/*
 * Offers packs of bullets for diamonds, with a VIP level as the condition for each, and one free
 * offer beside them. The chosen index is the shared state: setclickidx stores it and redraws
 * price, buttons and list from it, while buying and the free offer read it later. The page doesn't
 * close on the purchase itself but when the player's bullet count rises above what it was at
 * opening.
 */
import type { YouXiZhongXin_GMPDUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { bulletPacks, type BulletPack } from '../../../data/arcade/arcadeRules';
import { item } from '../../../data/item';
import { diamondsToVip } from '../../../data/shop/vipRow';
import { PLAYERDATA_INT_UINT168 } from '../../../object/PlayerDataField';
import { Cell } from '../../base/Cell';
import { atlas, Page } from '../../base/Page';
import { FreeOffer } from '../../component/FreeOffer';
import { moneyBar } from '../../component/moneyBar';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

/** The free pack among all free rewards. */
const FREE = 8;
const MORE = 246;
const RAISES = 247;
const BULLETS = 248;

/** Sells bullets in the middle of a round. It closes as soon as they are there. */
export class GameCenterbuyPd extends Page<YouXiZhongXin_GMPDUI> {
  protected override scene = 'YouXiZhongXin_GMPDUI' as const;
  protected override _asset = [atlas('youxizhongxin')];

  private packs: BulletPack[] = [];
  /**
   * Index into packs, from 0; the server gets it plus 1.
   */
  private chosen = 0;
  private offer!: FreeOffer;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const player = this.player;
    // Read once at opening, as the mark that the count has to pass. More bullets from any source
    // close the page, the free pack included.
    const held = player.GetYxzxBullet();
    this.packs = bulletPacks(player.GetYxzxGameType());
    this.offer = new FreeOffer(app, scope, {
      kind: FREE,
      share: view.btn_fenxiang,
      tick: view.btn_check,
      buy: view.btn_buy,
      caption: view.lb_fenxiang,
      // A function, so the offer reads the choice when it needs it and not the one at opening. The
      // first pack goes out as 1.
      reserve: () => [this.chosen + 1, 0],
    });
    moneyBar(app, scope, { diamonds: view.txt_diamond });
    for (const way of [view.box_zs, view.btn_upVip]) scope.click(way, () => app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE));
    // A change of money redraws the same choice, which keeps the colour of the price right after a
    // recharge.
    scope.money(() => this.setclickidx(this.chosen));
    scope.click(view.btn_buy, () => this.buy());
    scope.until(
      player,
      PLAYERDATA_INT_UINT168,
      () => this.player.GetYxzxBullet() > held,
      () => this.close(),
    );
    view.list_vip.makeCell = () => new BuyPDRender(app);
    // Has to come after packs, offer and makeCell are set, because it uses the first two and fills
    // the list.
    this.setclickidx(0);
  }

  setclickidx(index: number): void {
    const { view, packs } = this;
    const player = this.player;
    this.chosen = index;
    const { diamonds, vip } = packs[index];
    // Reaching the level exactly is enough: a pack with vip 3 opens at VIP 3.
    const isOpen = player.GetVip() >= vip;
    view.box_btn.visible = isOpen;
    view.box_upVip.visible = !isOpen;
    if (isOpen) this.offer.refresh();
    else {
      // The offer isn't refreshed for a locked pack, so its tick has to be hidden here.
      view.btn_check.visible = false;
      view.txt_upVip.text =
        L.GetLang(MORE) +
        HtmlFormat.addHtmlColor(`${diamondsToVip(player, vip)}`, TeaStyle.COLOR_GREEN) +
        L.GetLang(RAISES) +
        HtmlFormat.addHtmlColor(`${vip}`, TeaStyle.COLOR_ORANGE);
    }
    view.txt_cost.text = `${diamonds}`;
    view.txt_cost.color = TeaStyle.price(player.GetDiamond() >= diamonds);
    // All entries are built anew, so that the old choice loses its frame in the same step in which
    // the new one gets it.
    view.list_vip.array = packs.map((pack, place): PackEntry => ({ pack, place, isChosen: place === index, choose: () => this.setclickidx(place) }));
  }

  private buy(): void {
    const { view, _app: app, packs, chosen } = this;
    const { diamonds } = packs[chosen];
    // Too few diamonds lead to the recharge, and no request goes out.
    if (this.player.GetDiamond() < diamonds) return app.uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    // The effect of spent money must not play if the scope turns the payment down.
    if (!this.scope.pay(() => app.network.call_shooting_buy_bullet(chosen + 1))) return;
    app.uiRoot.top.moneyCommonEffect([item.diamonds, diamonds], CommonShowEff.TYPE_USE_MONEY, view.btn_buy);
  }
}

interface PackEntry {
  pack: BulletPack;
  place: number;
  isChosen: boolean;
  /**
   * Carries the choice back to the page, which then redraws all cells.
   */
  choose(): void;
}

/** A pack of bullets. */
class BuyPDRender extends Cell('component.YouXiZhongXinT_GMPDUI') {
  show({ pack: { bullets, vip }, place, isChosen, choose }: PackEntry): void {
    const { view, scope } = this;
    view.clip1.value = `${vip}`;
    view.txt_name.text = `${L.GetLang(BULLETS)}${bullets}`;
    // Later packs look bigger: places 0, 1 and 2 get the scales 0.34, 0.40 and 0.46.
    view.img_pack.setScale(0.34 + 0.06 * place);
    view.selectBox.visible = isChosen;
    // A locked pack is darkened but can still be chosen; the page then shows how to reach its
    // level.
    view.img_black.visible = this.player.GetVip() < vip;
    scope.click(view.box_all, choose);
  }
}
