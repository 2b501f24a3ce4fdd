/*
 * Draws one good of the mystery shop and sells it. `show` fills the cell from a `Good` and binds
 * the click on the price to that same object, so what is drawn and what is bought agree.
 * `isSoldOut` and `held` serve both the drawing and `buy`, which keeps the grey box and the red
 * price in step with what a tap does.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { showGood } from '../../component/showGood';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { CommonUsePage } from '../common/CommonUsePage';

const DISCOUNT = 772;
/** Tip: no more of it. */
const SOLD_OUT = 225;
const PLAIN = '#6a3a08';

/** A place on the shelf of the mystery shop. */
export interface Good {
  /** Place on the shelf, from 0. */
  index: number;
  itemId: number;
  itemCount: number;
  /**
   * How many have been bought already; compared with `limit`.
   */
  buy: number;
  /**
   * How many may be bought; 0 means that there is no limit.
   */
  limit: number;
  /** Tenths of the full price. */
  prob: number;
  consumeId: number;
  oldCost: number;
  consumeCount: number;
}

export class itemMysterRender extends Cell('component.JiTuanT_SDUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_icon_limit);

  override show(good: Good): void {
    const { view, grid, app } = this;
    const { itemId, itemCount, prob, consumeId, oldCost, consumeCount } = good;
    const row = Template.getItemTempById(itemId);
    view.lb_zk.text = L.GetLang(DISCOUNT, EnumToString.getNumStr(prob));
    // Without a row for the item only the discount is written: the rest of the cell keeps what it
    // had, and no click is bound for this good.
    if (!row) return;
    view.img_none.visible = this.isSoldOut(good);
    view.box_cost.grey = view.img_none.visible;
    showGood(app, view, grid, row, itemCount);
    view.txt_dollar.text = EnumToString.sampleNum(consumeCount);
    view.txt_dollar.color = this.held(consumeId) >= consumeCount ? PLAIN : TeaStyle.COLOR_RED;
    view.img_cost.skin = `${Path.icon}${Template.getItemTempById(consumeId)?.icon}.png`;
    view.lab_old.text = `原价 ${HtmlFormat.addHtmlImg(`ui/emoji/${consumeId === item.diamonds ? 'gem-stone' : 'dollar-banknote'}.png`, 28, 28)} ${oldCost}`;
    this.scope.click(view.box_cost, () => this.buy(good));
  }

  private isSoldOut({ limit, buy }: Good): boolean {
    return limit > 0 && buy >= limit;
  }

  /**
   * Tells dollars from everything else: an id other than `item.dollars` is counted in diamonds.
   * Without a player it is 0, so a price above 0 turns red.
   */
  private held(id: number): number {
    const { player } = this.app;
    return (id === item.dollars ? player?.GetDollar() : player?.GetDiamond()) ?? 0;
  }

  /**
   * Refusals come in order: a sold out good gives a tip even to a player who couldn't pay, and too
   * little money leads to the page for that currency. Places go to the server counted from 1, so
   * `index` 0 is sent as 1, with an amount of one.
   */
  private buy(good: Good): void {
    const { uiRoot, network } = this.app;
    const { consumeId, consumeCount, index } = good;
    if (this.isSoldOut(good)) uiRoot.topUnder.showTipById(SOLD_OUT);
    else if (this.held(consumeId) < consumeCount) uiRoot.top.gotoRechage(consumeId === item.dollars ? CommonUsePage.TYPE_DOLLAR : CommonUsePage.TYPE_DIAMOND);
    else this.scope.pay(() => network.call_buy_mystery_shop(index + 1, 1));
  }
}
