/*
 * Lists pushes of share prices by day in two tabs, one for each of the two lists the stock manager
 * keeps. Every change of a list or tab, and a reconnect, lays the whole panel anew from the
 * manager's present data. A line can carry a button that leads to the trade page of the company
 * concerned.
 */
import type { QiYe_QHJLUI } from '../../../../ui';
import type { StockNotice } from '../../../managers/StockNotice';
import { StockMgr } from '../../../managers/StockMgr';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { atlas, Page } from '../../base/Page';
import { showPlayerHead } from '../../component/playerHead';
import { fitEdges, softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { layDays } from './NewsDays';

/**
 * The tab that reads stockLessNotice. Any other index reads stockMoreNotice.
 */
const SHORTS = 0;
const TRADE_SPECIAL = 1;
/** What the player can do about a line, by its row of tb_qy_word: go on, strike back, go on shorting. About a friendly push there is nothing to do. */
const FRIENDLY = 10;
const answers: { readonly [word: number]: string | undefined } = { 9: 'btn_jxjy', 18: 'btn_jxjy', 11: 'huiji', 19: 'btn_jxzk' };

class QHRecordDayRender extends Cell('component.QiYeT_QHJL1UI') {
  override show(day: string): void {
    this.view.lab_day.text = day;
  }
}

/** One push of a price. */
class QHRecordInfoRender extends Cell('component.QiYeT_QHJLUI') {
  override show(notice: StockNotice): void {
    const { view, app, scope } = this;
    const { lab_desc, btn_deal } = view;
    // Row 10 has no answer, so its button is hidden and its text may run on to the middle of where
    // the button stood.
    btn_deal.visible = notice.id !== FRIENDLY;
    // Its room is free for words.
    if (!btn_deal.visible) lab_desc.width = btn_deal.x + btn_deal.width / 2 - lab_desc.x;
    lab_desc.text = notice.getMessage(false);
    // A notice without a head of its own shows the player's.
    showPlayerHead(view.img_head, notice.head || this.player.GetHead());
    const answer = answers[notice.id];
    btn_deal.skin = answer ? `${Path.ui}qiye/${answer}.png` : '';
    // The trade page gets the record page's view as the one before it. If that page is not there,
    // previous stays undefined.
    scope.click(btn_deal, () => {
      const { general } = app.uiRoot;
      const records = general.getPage(PageDef.ENTERPRISE_MARKET_RECORD_PAGE);
      general.open(PageDef.ENTERPRISE_TRADE, (page) => page.setData(TRADE_SPECIAL, notice.guid), { previous: records?.view });
    });
  }
}

/** Who has pushed the price of the player's company, and whose the player has pushed. */
export class EnterpriseQHRecordPage extends Page<QiYe_QHJLUI> {
  protected override scene = 'QiYe_QHJLUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    // Each list has its own event. Either one redraws, whichever tab is open, as fill picks the
    // list itself.
    for (const event of [StockMgr.NOTICE_CAOPAN_CHANGED, StockMgr.NOTICE_CAOPAN_LESS_CHANGED]) scope.on(app.stockMgr, event, () => this.fill());
    scope.on(view.btn_tab, 'select', () => this.fill());
    this.fill();
    softEdges(scope, view.panel_record);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.fill();
  }

  private fill(): void {
    const { view, _app: app } = this;
    const { stockLessNotice, stockMoreNotice } = app.stockMgr.myStockInfo;
    // Read anew on each fill, so no list is held that the manager may have replaced.
    const notices = view.btn_tab.selectedIndex === SHORTS ? stockLessNotice : stockMoreNotice;
    // The empty box depends on the chosen tab alone: one list can be empty while the other has
    // lines.
    view.box_none.visible = !layDays(
      view.panel_record,
      notices,
      app.sync.serverTimeBys,
      () => new QHRecordDayRender(app),
      () => new QHRecordInfoRender(app),
    );
    fitEdges(view.panel_record);
  }
}
