/*
 * Serves two modes, using and selling, with MODES giving each its title, button word and request
 * number. setData stores the mode and the item and fills the view. confirm then sends the request,
 * taking the count from the stepper when using and the item's whole count when selling.
 */
import type { Tips_PLSYUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import type { Item } from '../../../object/Item';
import { Path } from '../../../PathConst';
import { atlas, Page } from '../../base/Page';
import { QuantityStepper } from '../../component/QuantityStepper';

const TYPE_USE = 0;
const TYPE_SELL = 1;
/** What the page looks like for each, and what it asks for. */
const MODES = {
  [TYPE_USE]: { title: 'bt_plsy', word: 311, request: 2 },
  [TYPE_SELL]: { title: 'bt_plcs', word: 310, request: 1 },
} as const;
const COUNT = 312;

/** Uses as many of a thing as the player likes, or sells all of it. */
export class ItemUsePage extends Page<Tips_PLSYUI> {
  protected override scene = 'Tips_PLSYUI' as const;
  protected override _asset = [atlas('beibao')];
  protected override _needsData = true;

  static readonly TYPE_USE = TYPE_USE;
  static readonly TYPE_SELL = TYPE_SELL;

  private mode: keyof typeof MODES = TYPE_USE;
  private item: Item | undefined;
  private stepper!: QuantityStepper;

  override init(): void {
    super.init();
    const { btn_jianshao: minus, btn_zengjia: plus, btn_max: most, txt_input: input } = this.view;
    this.stepper = new QuantityStepper(this.scope, { minus, plus, most, input, changed: () => {} });
  }

  override onOpen(): void {
    super.onOpen();
    this.scope.click(this.view.btn_sure, () => this.confirm());
  }

  setData(mode: keyof typeof MODES, item: Item): void {
    const { view, stepper } = this;
    const { title, word } = MODES[mode];
    const row = Template.getItemTempById(item.oid);
    // This check stands before mode and item are stored, so an item without a template row changes
    // neither. If none was stored earlier, confirm does nothing.
    if (!row) return;
    Object.assign(this, { mode, item });
    view.image_icon.skin = `${Path.icon}${row.icon}.png`;
    view.txt_name.text = row.name;
    view.img_title.skin = `ui/tongyong/${title}.png`;
    view.box_use.visible = mode === TYPE_USE;
    view.box_sell.visible = mode === TYPE_SELL;
    view.btn_sure.label = L.GetLang(word);
    view.lb_count.text = L.GetLang(COUNT, item.count);
    // The price is for everything held, whatever the stepper says: 4 pieces at 25 read 100.
    view.txt_total.text = `${row.sell_price * item.count}`;
    stepper.max = item.count;
    stepper.set(1);
  }

  private confirm(): void {
    const { item, mode, stepper } = this;
    if (!item) return;
    const count = mode === TYPE_SELL ? item.count : stepper.count;
    // Who has typed nothing yet wants at least one.
    if (!count) return stepper.set(1);
    const { network, itemMgr } = this._app;
    const { oid, bag } = item;
    // The second function reads how many of the item the bag holds, and the last closes the page.
    // Both the request and that reading use the values taken out above, so a later setData cannot
    // switch them to another item.
    this.scope.request(
      () => network.call_item_opt(MODES[mode].request, oid, count, ''),
      () => itemMgr.getItemCount(bag, oid),
      () => this.close(),
    );
  }
}
