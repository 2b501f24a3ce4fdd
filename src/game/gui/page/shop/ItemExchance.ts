/*
 * Exchanges several pieces of one material for a better one and charges a fee for each piece made.
 * setData works out from the template and the bag how many can be made and gives that limit to the
 * stepper, whose changes come back through showTotal. The button runs exchange, which checks
 * material, count and money before asking the server.
 */
import { ITEM_EXCHANGED } from '../../../../hanlder/results';
import type { Tips_HCUI } from '../../../../ui';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { Page } from '../../base/Page';
import { moneyBar } from '../../component/moneyBar';
import { QuantityStepper } from '../../component/QuantityStepper';
import { showPrice } from '../../component/showPrice';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

/** Makes a better material out of several, for a fee. */
export class ItemExchance extends Page<Tips_HCUI> {
  protected override scene = 'Tips_HCUI' as const;
  protected override _needsData = true;

  private id = 0;
  private stepper!: QuantityStepper;
  /** The fee for one, and for as many as are chosen. */
  private fee = 0;
  private total = 0;

  override init(): void {
    // The stepper has to exist before setData, which sets its limit and its first count.
    super.init();
    const { btn_jianshao: minus, btn_zengjia: plus, btn_max: most, txt_input: input } = this.view;
    this.stepper = new QuantityStepper(this.scope, { minus, plus, most, input, changed: (count) => this.showTotal(count) });
  }

  /** Offers to exchange a material. */
  setData(id: number): void {
    const { view, _app: app } = this;
    const row = Template.getItemTempById(id);
    const [better, needed] = row?.compose ?? [];
    // A material without a template row, or one that composes into nothing, leaves the page as it
    // was.
    if (!row || !needed) return;
    const held = app.itemMgr.getItemCount(BAG_TYPE_CAILIAO, id);
    this.id = id;
    this.show(view.img_source, row, needed);
    this.show(view.img_target, Template.getItemTempById(better), 1);
    view.txt_target.text = Template.getItemTempById(better)?.name ?? '';
    view.txt_name.text = row.name;
    view.lb_count.text = `数量：${held}`;
    // The fee has to be known before the stepper gets its count, because showTotal multiplies the
    // two.
    this.fee = Template.getJiequTempById(app.player?.GetCurJieQu() ?? 1)?.compose_cost ?? 0;
    // With 11 held and 3 needed for one, the limit is 3 and two pieces are left over.
    this.stepper.max = Math.floor(held / needed);
    this.stepper.set(1);
    view.txt_input.disabled = !this.stepper.max;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    moneyBar(app, scope, { dollars: view.lb_dollar, diamonds: view.lb_diamond, buyDollars: view.img_dollar_add, buyDiamonds: view.img_diamond_add });
    scope.money(() => this.showTotal(this.stepper.count));
    scope.click(view.btn_compose, () => this.exchange());
    scope.result(ITEM_EXCHANGED, (goods) => {
      // An empty result keeps the page open and shows no reward.
      if (!goods?.length) return;
      app.uiRoot.topUnder.showReward(goods);
      this.close();
    });
  }

  private show(place: Tips_HCUI['img_source'], row: Row<'tb_item'> | null, count: number): void {
    const grid = new TemplateInfoGrid<Row<'tb_item'>>(this._app).init(place);
    grid.setData(row, count);
  }

  private showTotal(count: number): void {
    this.total = this.fee * count;
    showPrice(this.view.txt_total, this.total, this._app.player?.GetDollar() ?? 0);
  }

  private exchange(): void {
    const { id, stepper, total, view, _app: app } = this;
    const { top, topUnder } = app.uiRoot;
    const { count } = stepper;
    // Missing material is reported before missing money. An empty count is only put back to 1, so
    // the player sees the price and has to tap again.
    if (!stepper.max) return topUnder.showTip('合成材料不足');
    if (!count) return stepper.set(1);
    if ((app.player?.GetDollar() ?? 0) < total) return top.gotoRechage(CommonUsePage.TYPE_DOLLAR);
    // The spending effect below runs only if pay returns a truthy value.
    if (!this.scope.pay(() => app.network.call_item_exchange(id, count))) return;
    top.moneyCommonEffect([item.dollars, total], CommonShowEff.TYPE_USE_MONEY, view.btn_compose);
  }
}
