import type { Tips_GM1UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { MOST_AT_ONCE, purchasesOf, shopPrice } from '../../../data/shop/shopRules';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Page } from '../../base/Page';
import { QuantityStepper } from '../../component/QuantityStepper';
import { showPrice } from '../../component/showPrice';
import { CommonShowEff } from './CommonShowEff';
import { CommonUsePage } from './CommonUsePage';

const NO_MORE = 307;
const LIMIT = 308;
/** Where the chat lies on the main screen. */
const CHAT = { x: 70, y: 1000, edge: 'bottom' } as const;

/** Sells one item for diamonds: as many as the player wants, or one after the other where there is a limit. */
export class ItemBuyPage extends Page<Tips_GM1UI> {
  protected override scene = 'Tips_GM1UI' as const;

  private row: Row<'tb_shop'> | null = null;
  private stepper!: QuantityStepper;
  /** Diamonds for one, and for all. */
  private price = 0;
  private total = 0;

  override init(): void {
    super.init();
    const { btn_jianshao: minus, btn_zengjia: plus, txt_input: input } = this.view;
    this.stepper = new QuantityStepper(this.scope, { minus, plus, input, changed: (count) => this.showTotal(count) });
  }

  override onOpen(): void {
    super.onOpen();
    this.scope.click(this.view.btn_buy, () => this.buy());
    this.scope.money(() => this.row && this.offer(this.stepper.count));
  }

  /** Offers an item. */
  setData(item: number): void {
    const { image_icon, txt_name, txt_desc, lb_limit, box_limit, box_num } = this.view;
    const good = Template.getItemTempById(item);
    if (!good) return;
    image_icon.skin = `${Path.icon}${good.icon}.png`;
    txt_name.text = good.name;
    txt_desc.text = good.itemdesc;
    this.row = Template.getShopTempById(good.shop_id);
    if (!this.row) return;
    this.price = shopPrice(this.row, this.vip, this.bought);
    box_limit.visible = this.limit > 0;
    box_num.visible = !box_limit.visible;
    lb_limit.text = L.GetLang(LIMIT, this.bought, this.limit);
    this.offer(1);
  }

  /** Chooses so many, of as many as the player can pay. */
  private offer(count: number): void {
    this.stepper.max = this.limit ? 1 : Math.min(Math.floor(this.diamonds / this.price), MOST_AT_ONCE);
    this.stepper.set(count);
  }

  private get diamonds(): number {
    return this._app.player?.GetDiamond() ?? 0;
  }

  private get vip(): number {
    return this._app.player?.GetVip() ?? 1;
  }

  /** Purchases of the day that are allowed, without an end when 0, and those that were made. */
  private get limit(): number {
    return purchasesOf(this.row!, this.vip);
  }

  private get bought(): number {
    return this._app.player?.GetBuyLimit(this.row!.id - 1) ?? 0;
  }

  private showTotal(count: number): void {
    this.total = this.price * count;
    showPrice(this.view.txt_total, this.total, this.diamonds);
  }

  private buy(): void {
    const { row, stepper, total, _app: app } = this;
    const { top, topUnder } = app.uiRoot;
    const { count } = stepper;
    if (!row) return;
    // Who has typed nothing yet wants at least one.
    if (!count) return stepper.set(1);
    if (this.diamonds < total) return top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    if (this.limit && this.bought >= this.limit) return topUnder.showTip(L.GetLang(NO_MORE));
    this.scope.request(
      () => app.network.call_buy_something(row.id, count, 0),
      () => this.diamonds,
      () => {
        const { btn_buy } = this.view;
        top.moneyCommonEffect([item.diamonds, total], CommonShowEff.TYPE_USE_MONEY, btn_buy);
        if (row.id === Template.getItemTempById(item.loudspeaker)?.shop_id) {
          top.moneyCommonEffect([item.loudspeaker, count], CommonShowEff.TYPE_GET_MONEY, btn_buy, { to: CHAT });
        }
        this.close();
      },
    );
  }
}
