/*
 * Lists the notices of the player's company under day headings. The page keeps no copy: on
 * opening, on each notice change and after a reconnect it reads them from the stock manager and
 * has layDays build the rows, giving it one maker for headings and one for lines.
 */
import type { QiYe_XXKUI } from '../../../../ui';
import type { StockNotice } from '../../../managers/StockNotice';
import { StockMgr } from '../../../managers/StockMgr';
import { Cell } from '../../base/Cell';
import { atlas, Page } from '../../base/Page';
import { fitEdges, softEdges } from '../../component/softEdges';
import { layDays } from './NewsDays';

/** The heading of a day. */
class EnterpriseDayRender extends Cell('component.QiYeT_XXK2UI') {
  override show(day: string): void {
    this.view.lab_day.text = day;
  }
}

/** One line of news. */
class EnterpriseNewsRender extends Cell('component.QiYeT_XXKUI') {
  override show(notice: StockNotice): void {
    this.view.lab_desc.text = notice.getMessage();
    // A loss, below zero, takes the first dot; zero counts with the gains and takes the third.
    this.view.img_dot.skin = `ui/qiye/tu_dian${notice.diff < 0 ? 1 : 3}.png`;
  }
}

/** What has happened to the player's company, day by day. */
export class EnterpriseNewsPage extends Page<QiYe_XXKUI> {
  protected override scene = 'QiYe_XXKUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    this.scope.on(this._app.stockMgr, StockMgr.NOTICE_CHANGED, () => this.fill());
    this.fill();
    softEdges(this.scope, this.view.panel_news);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.fill();
  }

  private fill(): void {
    const { view, _app: app } = this;
    // The empty box shows when layDays reports that it laid nothing.
    view.box_none.visible = !layDays(
      view.panel_news,
      app.stockMgr.getMyStockNotice(),
      app.sync.serverTimeBys,
      () => new EnterpriseDayRender(app),
      () => new EnterpriseNewsRender(app),
    );
    // Comes after the rows are laid, since the edges depend on what the panel now holds.
    fitEdges(view.panel_news);
  }
}
