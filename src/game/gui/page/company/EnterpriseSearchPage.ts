/*
 * Searches companies by their owner's name or, after a #, by number, and opens the trade page for
 * the chosen one. search checks the typed text and sends it; the answer comes back separately as a
 * COMPANIES_FOUND result, which show stores and fill draws. Rows don't keep their own selection
 * but ask selectPosIndex, so the cells have to be marked again when it changes.
 */
import { COMPANIES_FOUND } from '../../../../hanlder/results';
import type { QiYe_SSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import type { StockFindRankInfo } from '../../../data/company/companyRecords';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { GCSearchRender, type FoundRow } from './marketCells';
import type { TextId } from '../../../../ui/names';

/** Texts and tips: what to type, what is no name, what is no number. */
const HINT = 239;
const NO_NAME = 267;
const NO_NUMBER = 866;
const EXPLANATION = 306;
const NOTHING_TYPED = 63;
const TRADE_NORMAL = 0;
const TRADE_SPECIAL = 1;

/** Finds companies by their owners. */
export class EnterpriseSearchPage extends Page<QiYe_SSUI> {
  protected override scene = 'QiYe_SSUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;

  /** The chosen row, -1 for none. */
  selectPosIndex = -1;
  private found: StockFindRankInfo[] = [];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { txt_search: field } = view;
    // The field shows its hint as long as it is empty.
    field.prompt = L.GetLang(HINT);
    view.lab_desc.text = Template.getPhb_goodTempById(EXPLANATION)?.word ?? '';
    view.list_result.makeCell = () => new GCSearchRender(app);
    scope.on(view.list_result, 'cellClick', (row: number) => this.choose(row));
    softEdges(scope, view.list_result);
    scope.click(view.btn_search, () => this.search());
    scope.on(field, 'submit', () => this.search());
    scope.click(view.btn_normal, () => this.trade(TRADE_NORMAL));
    scope.click(view.btn_special, () => this.trade(TRADE_SPECIAL));
    scope.result(COMPANIES_FOUND, (found) => this.show(found ?? []));
    // Nothing is found yet, so this shows the box for an empty result.
    this.fill();
  }

  private search(): void {
    const { network, starMgr, uiRoot } = this._app;
    const { txt_search: field } = this.view;
    // White space goes everywhere, not just at the ends: "# 12" becomes "#12".
    const text = field.text.replace(/\s/g, '');
    const refuse = (tip: TextId): void => {
      field.text = '';
      uiRoot.topUnder.showTip(L.GetLang(tip));
    };
    if (!text) return uiRoot.topUnder.showTipById(NOTHING_TYPED);
    const isNumber = text.startsWith('#');
    if (!isNumber && !starMgr.checkNickName(text)) return refuse(NO_NAME);
    // Only used when the text starts with #. "#12.7" is searched as 12, while "#abc" gives NaN and
    // "#0" gives 0, and both are refused below.
    const number = Math.trunc(Number(text.slice(1)));
    if (isNumber && !number) return refuse(NO_NUMBER);
    // The old rows stay until the answer arrives; without a chosen one, the trade buttons do
    // nothing in the meantime.
    this.selectPosIndex = -1;
    network.call_stock_find_rank(isNumber ? `#${number}` : text);
  }

  private show(found: StockFindRankInfo[]): void {
    this.found = found;
    // The first company found is chosen at once, so the trade buttons work without a click on the
    // list.
    this.selectPosIndex = found.length ? 0 : -1;
    if (!found.length) this._app.uiRoot.topUnder.showTip('未找到搜索的企业~');
    this.fill();
  }

  private fill(): void {
    const { view, found } = this;
    view.box_result.visible = found.length > 0;
    view.box_none.visible = !found.length;
    view.list_result.array = found.map((company, place): FoundRow => ({ company, isSelected: () => this.selectPosIndex === place }));
  }

  private choose(row: number): void {
    this.selectPosIndex = row;
    // The rows stay as they are; just their marks are drawn anew.
    for (const cell of this.view.list_result.cells as GCSearchRender[]) cell.mark();
  }

  private trade(kind: number): void {
    // An index of -1 finds no company, so no page opens.
    const company = this.found[this.selectPosIndex];
    if (company) this._app.uiRoot.general.open(PageDef.ENTERPRISE_TRADE, (page) => page.setData(kind, company.guid));
  }
}
