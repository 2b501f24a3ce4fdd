/*
 * Fills two kinds of list cell for companies: one for a market row and one for a search hit. In
 * both, show() stores the row first, and mark() then asks that row whether it is selected, so
 * mark() can be called again later to refresh the selection without redrawing the rest. The
 * selection itself lives with whoever supplies the row; the cells keep no copy of it.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { TeaStyle } from '../../../../utils/TeaStyle';
import type { StockFindRankInfo, StockRankEntry } from '../../../data/company/companyRecords';
import { EnumToString } from '../../../data/EnumToString';
import { stageOf } from '../../../data/company/stockRules';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { showPlace } from '../../component/showPlace';
import { companyName } from './HoldStockRender';
import { markPrice } from './PriceMark';

/**
 * The name is escaped before other markup is joined to it, so characters such as < in a name are
 * shown and not read as tags.
 */
const nameOf = (name: string): string => HtmlFormat.escape(EnumToString.getPlayerName(name));
const forSale = (count: number): string => `流通:${EnumToString.sampleNum(count)}股`;

/** A row of the market: a company, and whether the player has chosen it. */
export interface MarketRow {
  company: StockRankEntry;
  /**
   * Counts from 0: place 0 is shown as 1, and odd places get the background stripe.
   */
  place: number;
  isSelected(): boolean;
}

export class EnterMarketRender extends Cell('component.QiYeT_GSUI') {
  row!: MarketRow;

  override show(row: MarketRow): void {
    const { view, app } = this;
    const { company, place } = row;
    const { stockMgr } = app;
    const isOwn = stockMgr.isOwn(company);
    this.row = row;
    // Needs this.row, so it must come after the assignment above.
    this.mark();
    view.img_bg.visible = place % 2 === 1;
    // Ownership is tested first, so the player's own company gets the fixed label and not the mark
    // for held stock.
    view.lab_name.text = isOwn
      ? '我的股票'
      : nameOf(company.name) + (stockMgr.getHoldStockInfoByGuid(company.guid) ? HtmlFormat.addHtmlColor(' (已持有)', TeaStyle.COLOR_GREEN) : '');
    view.ani1.repeat(isOwn);
    showPlace(view.img_top, view.lab_top, place + 1);
    showPlayerHead(view.img_head, company.head);
    // Cuts the price down to one decimal instead of rounding it: 3.78 becomes floor(37.8) / 10 =
    // 3.7.
    view.lab_price.text = EnumToString.sampleNum(Math.floor(10 * company.price) / 10);
    view.lab_circulate.text = stageOf(company.id) ? forSale(company.circulate) : '';
    markPrice({ limit: view.img_max, up: view.img_up, down: view.img_down }, company.id, company.price, company.worth < company.old_worth);
  }

  mark(): void {
    this.view.img_select.visible = this.row.isSelected();
  }
}

/** A company that was found. */
export interface FoundRow {
  company: StockFindRankInfo;
  isSelected(): boolean;
}

export class GCSearchRender extends Cell('component.QiYeT_GCSSUI') {
  row!: FoundRow;

  override show(row: FoundRow): void {
    const { view } = this;
    const { company } = row;
    this.row = row;
    // A duration of 0 sets the size at once, so a freshly filled cell does not grow or shrink into
    // its state.
    this.mark(0);
    showPlace(view.img_top, view.lab_top, company.rank);
    showPlayerHead(view.img_head, company.head);
    const stage = stageOf(company.id);
    view.lab_name.text = companyName(stage?.name ?? '', nameOf(company.name));
    view.lab_circulate.text = stage ? forSale(company.circulate) : '';
    view.lab_worth.text = EnumToString.sampleNum(company.worth);
    // An unchanged worth is not a fall, so it shows the up arrow.
    view.img_down.visible = company.worth < company.old_worth;
    view.img_up.visible = !view.img_down.visible;
  }

  /** The chosen one is a little larger. */
  mark(duration = 150): void {
    const chosen = this.row.isSelected();
    this.view.img_select.visible = chosen;
    const size = chosen ? 1.05 : 1;
    if (duration) this.scope.tween(this as { scaleX: number; scaleY: number }, { scaleX: size, scaleY: size }, duration, { ease: 'sineOut' });
    else this.setScale(size);
  }
}
