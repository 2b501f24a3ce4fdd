/*
 * Works out what one draw and ten draws cost and writes it into the scouting page. A ticket goes
 * before everything else; without one, a single draw may be free, and diamonds are what remains.
 * The page reads the same counts, costs and checkbox when it takes a draw, so what is paid follows
 * what stands here.
 */
import type { GameApp } from '../../../../GameApp';
import type { XingTanUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { adsLeft, FREE_DRAW } from '../../../data/shop/moneyRules';
import { Template } from '../../../data/Template';
import { BAG_TYPE_PACK } from '../../../object/ItemField';
import { PLAYERDATA_INT_AD_LIMIT_COUNT, PLAYERDATA_INT_BYTE3 } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import type { PageScope } from '../../base/PageScope';

/** Where the price stands without an icon, and beside the mark for sharing. */
const BARE = 35;
const SHARED = 45;

/** What draws cost at present: a ticket, diamonds or nothing. */
export class DrawPrices {
  readonly onelookCost: number;
  readonly tenLookCost: number;
  /** Tickets for one draw and for ten. */
  _onequan = 0;
  _tenquan = 0;
  /**
   * Does nothing until a countdown runs, so it can be called at any time.
   */
  private stopClock = (): void => {};
  /** Where the price stands beside its icon. */
  private readonly besideIcon: number;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: XingTanUI,
  ) {
    [this.onelookCost, this.tenLookCost] = Template.getConfigTempById(1).lottery;
    // Must be read before the first refresh, because showOne moves the label.
    this.besideIcon = view.label_oneLookCost.x;
    scope.slot(app.player, PLAYERDATA_INT_BYTE3, () => this.refresh());
    scope.slots(app.player, PLAYERDATA_INT_AD_LIMIT_COUNT, PLAYERDATA_INT_AD_LIMIT_COUNT + 2, () => this.refresh());
  }

  get hasFreeDraw(): boolean {
    return adsLeft(FREE_DRAW, this.app.player!.GetAdLimitCount(FREE_DRAW - 1)) > 0;
  }

  refresh(): void {
    const { view, app } = this;
    this._onequan = app.itemMgr.getItemCount(BAG_TYPE_PACK, item.drawTicket);
    this._tenquan = app.itemMgr.getItemCount(BAG_TYPE_PACK, item.tenDrawTicket);
    const { _onequan: one, _tenquan: ten, tenLookCost } = this;
    if (one) {
      view.btn_check.visible = view.label_nextFreeTime.visible = false;
      this.showOne(`${one}/1`, true, `item_${item.drawTicket}`);
    } else this.showFree();
    // With 3 tickets for ten draws this reads 3/1 beside the ticket; with none, the price in
    // diamonds.
    view.img_zsten.skin = `ui/icon/item_${ten ? item.tenDrawTicket : item.diamonds}.png`;
    view.label_tenLookCost.text = ten ? `${ten}/1` : `${tenLookCost}`;
    view.label_tenLookCost.color = TeaStyle.verdict(ten > 0 || this.canPay(tenLookCost));
  }

  /** What one draw costs without a ticket. */
  showFree(): void {
    const { view, app, onelookCost } = this;
    const { btn_check, label_nextFreeTime: next } = view;
    const { isH5Platform, havaShareApi, passExamine, player } = app;
    // An earlier countdown would otherwise run on beside a new one.
    this.stopClock();
    btn_check.visible = next.visible = false;
    const showPrice = (): void => this.showOne(`${onelookCost}`, this.canPay(onelookCost), `item_${item.diamonds}`);
    if (this.hasFreeDraw && isH5Platform) return this.showOne('免费1/1', true);
    if (!this.hasFreeDraw || !havaShareApi) {
      // The page takes the free way only with the box ticked, so the tick must go when the price
      // is in diamonds.
      btn_check.selected = false;
      showPrice();
      next.visible = havaShareApi;
      if (havaShareApi) this.waitForMidnight();
      return;
    }
    btn_check.visible = true;
    // Until the box is ticked the draw still costs diamonds; the page calls this method again
    // after each tap on it.
    if (!btn_check.selected) return showPrice();
    const shares = player!.getIsFuFei() && passExamine;
    // Comes before the lines below: it empties lb_friee, hides the icon and resets the place of
    // the price, which they then set anew.
    this.showOne(L.GetLang(741), true);
    view.lb_friee.text = L.GetLang(shares ? 742 : 740);
    if (!shares) return;
    view.img_zsone.visible = true;
    view.img_zsone.skin = 'ui/xingtanzhongxin/tu_fenxiang.png';
    view.label_oneLookCost.x = SHARED;
  }

  /**
   * Sets every part of the price again, so nothing of an earlier state stays. Without an icon the
   * text moves to 35.
   */
  private showOne(text: string, good: boolean, icon?: string): void {
    const { label_oneLookCost: price, img_zsone, lb_friee } = this.view;
    price.text = text;
    price.color = TeaStyle.verdict(good);
    price.x = icon ? this.besideIcon : BARE;
    lb_friee.text = '';
    img_zsone.visible = !!icon;
    if (icon) img_zsone.skin = `${Path.icon}${icon}.png`;
  }

  private canPay(diamonds: number): boolean {
    return this.app.player!.GetDiamond() >= diamonds;
  }

  private waitForMidnight(): void {
    const show = (left: number): void => void (this.view.label_nextFreeTime.text = Sync.getTimeShortStr2(left) + L.GetLang(484));
    // When the time is up, showFree decides anew, and starts another countdown if there is still
    // no free draw.
    this.stopClock = this.scope.countDown(Sync.nextTime(0, this.app.sync.serverTimeBys) + 2, show, () => this.showFree());
  }
}
