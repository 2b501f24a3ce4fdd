/*
 * Shows the product and the amount that the player's current production order awards, and looks
 * them up again after a reconnect.
 */
import type { QiYe_JRSCMBUI } from '../../../../ui';
import { Template, type Row } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { TemplateGrid } from '../../component/TemplateGrid';

/** Tells what the company can produce today. */
export class EnterpriseTarget extends Page<QiYe_JRSCMBUI> {
  protected override scene = 'QiYe_JRSCMBUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;

  private cell!: TemplateGrid<Row<'tb_item'>>;

  override onOpen(): void {
    super.onOpen();
    // Created before show runs, because show fills it.
    this.cell = new TemplateGrid<Row<'tb_item'>>(this._app).init(this.view.img_item);
    this.show();
  }

  /** Another day brings another order. */
  override onReconnect(): void {
    super.onReconnect();
    this.show();
  }

  private show(): void {
    const order = Template.getQy_shengchanTempById(this.player.GetQiYeShengChanId());
    // An id without a row leaves nothing to show, so the page closes, on opening as well as after
    // a reconnect.
    if (!order) return this.close();
    // The award is a pair: the item first, then how many of it.
    const [id, count] = order.award;
    const product = Template.getItemTempById(id);
    this.cell.setData(product, count);
    this.view.lab_desc.text = `恭喜你获得生产${product?.name ?? ''}的机会！`;
  }
}
