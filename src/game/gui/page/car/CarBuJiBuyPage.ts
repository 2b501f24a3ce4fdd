/*
 * Asks how many bundles of one kind the player wants and buys them for diamonds. The opener hands
 * over the goods' number, from which the page takes price, picture and the count left today. The
 * stepper holds the chosen count and reports changes, which redraw the total. Whenever money or
 * the connection changes, the bounds are worked out anew around the present count.
 */
import type { Tips_GM1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { MOST_AT_ONCE } from '../../../data/shop/shopRules';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { Path } from '../../../PathConst';
import { Page } from '../../base/Page';
import { QuantityStepper } from '../../component/QuantityStepper';
import { showPrice } from '../../component/showPrice';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const NO_MORE = 307;
const LIMIT = 308;
/** The picture of the first goods is one more. */
const PICTURES = 9;

/** Sells so many bundles of one kind. */
export class CarBuJiBuyPage extends Page<Tips_GM1UI> {
  protected override scene = 'Tips_GM1UI' as const;
  protected override _needsData = true;

  /**
   * Number of the goods, counted from 1; 0 means that none have been set yet.
   */
  private _entry = 0;
  private _price = 0;
  /** Bundles that can still be bought today. */
  private left = 0;
  private stepper!: QuantityStepper;

  override init(): void {
    super.init();
    const { btn_jianshao: minus, btn_zengjia: plus, txt_input: input } = this.view;
    this.stepper = new QuantityStepper(this.scope, { minus, plus, input, changed: (count) => this.showTotal(count) });
  }

  override onOpen(): void {
    super.onOpen();
    this.view.box_limit.visible = false;
    this.scope.click(this.view.btn_buy, () => this.buy());
    this.scope.money(() => this.offer(this.stepper.count));
  }

  setData(goods: number): void {
    const { view } = this;
    const row = Template.getBujizhanTempById(goods);
    if (!row) return;
    this._entry = goods;
    // The second entry of the cost is the amount; the page takes it to be diamonds throughout.
    this._price = row.cost[1];
    // Goods 1 show item_10, the same picture as on their card in the supply station.
    view.image_icon.skin = `${Path.icon}item_${PICTURES + goods}.png`;
    view.txt_name.text = row.name;
    this.countLeft();
    this.offer(1);
  }

  override onReconnect(): void {
    super.onReconnect();
    // Before any goods are set there is nothing to count anew.
    if (!this._entry) return;
    this.countLeft();
    this.offer(this.stepper.count);
  }

  private countLeft(): void {
    // Goods count from 1, but the counters and the limits from 0. With a limit of 10 and 3 bought,
    // 7 are left.
    const bought = this.player.GetStarMountGiftBag(this._entry - 1);
    const limit = vipRow(this.player.GetVip()).lim_driver[this._entry - 1];
    this.left = limit - bought;
    this.view.txt_desc.text = L.GetLang(LIMIT, bought, limit);
  }

  /** Chooses so many, of as many as the player can pay. */
  private offer(count: number): void {
    // The bound goes in before the count, so that the count is chosen under the new bound. With
    // 1000 diamonds, a price of 30 and 7 left, money allows 33 but the day allows 7, so at most 7
    // can be chosen.
    this.stepper.max = Math.min(Math.floor(this.diamonds / this._price), MOST_AT_ONCE, this.left);
    this.stepper.set(count);
  }

  private get diamonds(): number {
    return this._app.player?.GetDiamond() ?? 0;
  }

  private showTotal(count: number): void {
    showPrice(this.view.txt_total, this._price * count, this.diamonds);
  }

  private buy(): void {
    const { view, stepper, _app: app, _entry: entry, _price: price } = this;
    const { top, topUnder } = app.uiRoot;
    // Taken once at the tap: the request and the effect afterwards use this count even if the
    // stepper moves in between.
    const { count } = stepper;
    // Who has typed nothing yet wants at least one.
    if (!count) return stepper.set(1);
    // Money is looked at before the day's limit, so a player short of both is sent to recharge.
    if (this.diamonds < price * count) return top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    if (this.left <= 0) return topUnder.showTip(L.GetLang(NO_MORE));
    this.scope.request(
      () => app.network.call_buy_mount_gift_bag(entry, count),
      () => this.diamonds,
      () => {
        top.moneyCommonEffect([item.diamonds, price * count], CommonShowEff.TYPE_USE_MONEY, view.btn_buy);
        this.close();
      },
    );
  }
}
