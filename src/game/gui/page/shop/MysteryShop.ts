/*
 * Sells a changing shelf of discounted goods and lets the player replace them, for diamonds or for
 * a free reward. The shelf is rebuilt from the player's stock record and a template row whenever
 * that record or the diamonds change. `reset` sends the paid request and raises `_isRefresh`; the
 * next stock update sees the flag and plays the entrance of the new goods. The refresh button
 * stays disabled from the paid request until that entrance ends or the server reports too few
 * diamonds.
 */
import { Tween } from '../../../../engine';
import type { ShenMiShangDianUI } from '../../../../ui';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { MYSTERY_BOUGHT, result } from '../../../../hanlder/results';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { adsLeft } from '../../../data/shop/moneyRules';
import type { MysteryShopInfo } from '../../../data/shop/mysteryShop';
import { resetPrice } from '../../../data/shop/offerRules';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_AD_LIMIT_COUNT, PLAYERDATA_INT_DIAMOND, PLAYERDATA_STR_MYSTERY_SHOP_INFO } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { earnOne } from '../../component/earn';
import { moneyBar } from '../../component/moneyBar';
import { softEdges } from '../../component/softEdges';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { itemMysterRender, type Good } from './itemMysterRender';

const { OPRATE_MYSTERY_SHOP, OPRATE_MYSTERY_SHOP_HAS_COST, OPRATE_MYSTERY_SHOP_MAX, OPRATE_MYSTERY_SHOP_RESET } = Operation_Fields;
/** What the server says: tips for what was bought, sold out and new. */
const [SOLD_OUT, BOUGHT, RENEWED] = [225, 226, 231] as const;
/** The kind of free reward that brings new goods. */
const FREE = 9;
const [FREE_RESET, SHARE, WATCH] = [924, 742, 740] as const;
/** Who keeps the shop, by its type. */
const KEEPERS = [48, 13, 13];

/** Goods at a discount. Every evening there are others, or at once for diamonds. */
export class MysteryShop extends Page<ShenMiShangDianUI> {
  protected override scene = 'ShenMiShangDianUI' as const;
  protected override _isTweenOpen = false;
  protected override _avaScale = 0.85;

  /** New goods were paid for and are on their way. */
  private _isRefresh = false;

  override init(): void {
    const row = Template.getMystery_shopTempById(this.stock?.id ?? 0);
    // Types count from 1 and the array from 0. Without a stock row the type falls back to 1, which
    // gives keeper 48. The avatar is chosen before `super.init()` runs.
    this.setAvaID(KEEPERS[(row?.shiop_type ?? 1) - 1]);
    super.init();
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, uiRoot } = app;
    view.lisy_item.makeCell = () => new itemMysterRender(app);
    moneyBar(app, scope, { dollars: view.txt_dollar, diamonds: view.txt_diamond, buyDollars: view.img_add, buyDiamonds: view.img_add1 });
    scope.slot(player, PLAYERDATA_INT_DIAMOND, () => this.refresh());
    // This slot has to be the one holding the count that `offerFree` reads; otherwise the free
    // offer would not follow its use.
    scope.slot(player, PLAYERDATA_INT_AD_LIMIT_COUNT + 2, () => this.offerFree());
    scope.text(player, PLAYERDATA_STR_MYSTERY_SHOP_INFO, () => this.updateList());
    scope.on(view.btn_check, 'change', () => this.showCost());
    scope.click(view.btn_refresh, () => this.reset());
    scope.result(MYSTERY_BOUGHT, (goods) => {
      uiRoot.topUnder.showTipById(BOUGHT);
      uiRoot.topUnder.showReward(goods);
    });
    const says = (reason: number, run: () => void): void => scope.result(result(OPRATE_MYSTERY_SHOP, reason), run);
    says(OPRATE_MYSTERY_SHOP_MAX, () => uiRoot.topUnder.showTipById(SOLD_OUT));
    says(OPRATE_MYSTERY_SHOP_RESET, () => uiRoot.topUnder.showTipById(RENEWED));
    says(OPRATE_MYSTERY_SHOP_HAS_COST, () => {
      // Undoes what `reset` did when it sent the request. Without this the button would stay
      // disabled, and a later stock update would play the entrance for goods that are not new.
      this._isRefresh = view.btn_refresh.disabled = false;
      uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    });
    // Fill the shelf first: `openTuEff` below animates the cells the list has at that moment.
    this.refresh();
    this.offerFree();
    softEdges(scope, view.lisy_item);
    Tween.from(view.box_Shop, { x: -732 }, 400, { ease: 'sineOut', scope });
    Tween.from(view.image_avacom, { x: -200 }, 400, { ease: 'sineOut', scope });
    appear(scope, view.box_tip, { delay: 500 });
    // Waits for the 400 millisecond slide of the shop box before the goods appear.
    this.openTuEff(400);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateList();
  }

  private get stock(): MysteryShopInfo | undefined {
    // The record is parsed again at each read, so callers that need several values from it should
    // keep one result, as `initData` does.
    return readRecord<MysteryShopInfo>(this._app.player?.GetMysteryShopInfo());
  }

  private get price(): number {
    return resetPrice(this._app.player?.GetVip() ?? 0);
  }

  private refresh(): void {
    this.view.lisy_item.array = this.initData();
    this.showCost();
  }

  /** What lies on the shelf. */
  private initData(): Good[] {
    const { stock } = this;
    const row = stock && Template.getMystery_shopTempById(stock.id);
    if (!row) return [];
    return stock.good_indexs.map((good, index) => {
      // Goods count from 1, and the template keeps them as flat pairs. Good 3 gives `pair` 4: its
      // item and count are `goods[4]` and `goods[5]`, its currency and full price `cost[4]` and
      // `cost[5]`. `prob` and `buy` go by place on the shelf instead, and `limit` by the good's
      // number.
      const pair = 2 * (good - 1);
      const [prob, oldCost] = [stock.prob[index], row.cost[pair + 1]];
      return {
        index,
        prob,
        oldCost,
        buy: stock.buy[index],
        limit: row.limit[good - 1] ?? 0,
        itemId: row.goods[pair],
        itemCount: row.goods[pair + 1],
        consumeId: row.cost[pair],
        consumeCount: (oldCost * prob) / 10,
      };
    });
  }

  private updateList(): void {
    this.refresh();
    // The record changes for other reasons than a paid reset too; then the shelf is redrawn
    // without the entrance.
    if (!this._isRefresh) return;
    this._isRefresh = false;
    this.openTuEff(0);
  }

  /** Lets the goods come up one after the other. */
  private openTuEff(delay: number): void {
    const { lisy_item, btn_refresh } = this.view;
    // Cells start 50 milliseconds apart. With `delay` 400 the first starts at 700, the fourth at
    // 850, and the button is enabled at 1200.
    lisy_item.cells.forEach((cell, place) =>
      appear(this.scope, (cell as itemMysterRender).view.box_all, { duration: 80, ease: 'sineOut', delay: delay + 300 + 50 * place }),
    );
    this.scope.after(delay + 800, () => (btn_refresh.disabled = false));
  }

  // ---- Other goods ----------------------------------------------------------------------------------------------------------

  private offerFree(): void {
    const { btn_check, lb_fenxiang } = this.view;
    const { havaShareApi, player } = this._app;
    // The box appears already ticked while a free reset is left, and each change of the count
    // ticks it again. `reset` therefore takes the free way unless the player removes the tick.
    btn_check.visible = btn_check.selected = havaShareApi && adsLeft(FREE, player?.GetAdLimitCount(FREE - 1) ?? 0) > 0;
    lb_fenxiang.text = L.GetLang(player?.getIsFuFei() ? SHARE : WATCH);
    this.showCost();
  }

  private get isFree(): boolean {
    const { btn_check } = this.view;
    return btn_check.visible && btn_check.selected;
  }

  private showCost(): void {
    const { lb_count, lb_free, img_zs } = this.view;
    const { isFree, price } = this;
    img_zs.visible = lb_count.visible = !isFree;
    lb_free.visible = isFree;
    lb_free.text = L.GetLang(FREE_RESET);
    // The price is written even while hidden, so it is right as soon as the tick is removed.
    lb_count.text = EnumToString.sampleNum(price);
    lb_count.color = TeaStyle.price(price <= (this._app.player?.GetDiamond() ?? 0));
  }

  private reset(): void {
    const { network, uiRoot, player } = this._app;
    const { btn_refresh } = this.view;
    if (this.isFree) return earnOne(this._app, this.scope, FREE, { unit: WXTool.VIDEO_EXPLORE_ID, button: btn_refresh });
    if ((player?.GetDiamond() ?? 0) < this.price) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    // Nothing is marked as under way unless the request was really sent; otherwise the button
    // would be disabled with no stock update to come.
    if (!this.scope.pay(() => network.call_reset_mystery_shop())) return;
    btn_refresh.disabled = true;
    this._isRefresh = true;
    uiRoot.top.moneyCommonEffect([item.diamonds, this.price], CommonShowEff.TYPE_USE_MONEY, btn_refresh);
  }
}
