/*
 * Lists the venues of one kind at one level together with their holders, and keeps that list
 * current. The level and kind from setData go into a query, and the answer comes back as a
 * VENUES_SEEN result that fills the rows. The handlers are registered before the first query goes
 * out. News about venues, a changed tour list or a reconnect don't touch the rows; they only send
 * the query again.
 */
import { VENUE_BUSY, VENUE_READY, VENUES_SEEN } from '../../../../hanlder/results';
import type { ShiChangBu2_KWQDUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { venuesOf } from '../../../data/market/marketRules';
import type { TourGymInfo } from '../../../data/market/tourRecords';
import { MarketMgr } from '../../../managers/MarketMgr';
import { atlas, Page } from '../../base/Page';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { hearVenues } from './hearVenues';
import { TourGymRender, type Venue } from './TourGymRender';
import { tourPurses } from './tourPurses';

const BUSY = 1077;

/** The venues of a kind, and who performs there. */
export class MarketTourGymListPage extends Page<ShiChangBu2_KWQDUI> {
  protected override scene = 'ShiChangBu2_KWQDUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _needsData = true;

  private _blockId = 1;
  private _gymId = 1;
  private _isFirstin = true;

  setData({ block, gym }: { block: number; gym: number }): void {
    this._blockId = block;
    this._gymId = gym;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { uiRoot, marketMgr } = app;
    tourPurses(app, scope, view);
    view.list_gyms.makeCell = () => new TourGymRender(app);
    // An unsuccessful answer, or one for another kind of venue, is dropped, and the rows stay as
    // they are.
    scope.result(VENUES_SEEN, (seen, { gym }) => seen && gym === this._gymId && this.onGetGymData(seen.info));
    scope.result(VENUE_BUSY, () => uiRoot.topUnder.showTip(L.GetLang(BUSY)));
    scope.result(VENUE_READY, (holder) => {
      uiRoot.general.open(PageDef.MARKET_CHANG_GUAN_ZHENG_DUO_PAGE, (page) => page.setdata(holder));
      this.sendupdateMsg();
    });
    scope.on(marketMgr, MarketMgr.EVENT_UPODATE_TPUR_LIST, () => this.sendupdateMsg());
    hearVenues(app, scope, () => this.sendupdateMsg());
    this.sendupdateMsg();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.sendupdateMsg();
  }

  private sendupdateMsg(): void {
    this._app.network.call_tour_query_gym(this._blockId, this._gymId, 0, '');
  }

  private onGetGymData(holders: readonly TourGymInfo[]): void {
    const { scope, view } = this;
    // Venues and holders are paired by position, so the answer has to follow the order of
    // venuesOf. With 5 venues and 3 holders, the first 3 rows are shown and none lacks a holder.
    const venues = venuesOf(this._blockId, this._gymId).slice(0, holders.length);
    view.list_gyms.array = venues.map((venue, place): Venue => ({ venue, holder: holders[place] }));
    // Only the first answer brings the rows in with a slide; later ones replace them without it.
    if (!this._isFirstin) return;
    this._isFirstin = false;
    softEdges(scope, view.list_gyms);
    slideCells(scope, view.list_gyms, { delay: 200 });
  }
}
