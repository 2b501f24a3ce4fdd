/*
 * Stacks the player's tour places in a panel, one item for each slot: a held venue, or a place
 * without one. The flag from setData is read on opening and again with every rebuild, where it
 * decides whether held venues can be given up. The whole stack is rebuilt on opening, after a
 * reconnect and whenever hearVenues calls back.
 */
import type { Node } from '../../../../engine';
import { VENUE_KEPT } from '../../../../hanlder/results';
import type { ShiChangBu2_WDYCCGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { readRecord } from '../../../data/readRecord';
import type { TourInfo } from '../../../data/market/tourRecords';
import { atlas, Page } from '../../base/Page';
import { slideIn } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { hearVenues } from './hearVenues';
import { MarkekTourPage } from './MarkekTourPage';
import { MyGymRender } from './MyGymRender';
import { MyGymSlotRender } from './MyGymSlotRender';

const SURE = 201;
const KEPT = 1082;
const ASK = 1089;
const SIZE = 0.9;
const GAP = 10;

/** The player's places on tour, and what performs there. */
export class MarketTourMyGymsPage extends Page<ShiChangBu2_WDYCCGUI> {
  protected override scene = 'ShiChangBu2_WDYCCGUI' as const;
  protected override _asset = [atlas('shichangbu')];

  /** All places are taken, and a venue has to be given up for the next one. */
  private _type = false;
  /**
   * The items now in the panel, kept so that the next rebuild can destroy them.
   */
  private itemList: Node[] = [];

  setData(withdraw: boolean): void {
    this._type = withdraw;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.box_notice.visible = this._type;
    hearVenues(app, scope, () => this.initMyGymData());
    scope.result(VENUE_KEPT, () => app.uiRoot.topUnder.showTip(L.GetLang(KEPT)));
    this.initMyGymData();
    softEdges(scope, view.panel_gyms);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.initMyGymData();
  }

  /** Venues are held past midnight. */
  override newDay(): void {}

  private initMyGymData(): void {
    const { scope, view, _app: app } = this;
    // The old items go first, or a refresh would lay a second stack over them.
    for (const item of this.itemList) item.destroy();
    let y = GAP;
    this.itemList = app.marketMgr.tourSlots.map((slot) => {
      // An unlocked slot may have no record either. It then gets the same item as a locked one,
      // which tells the two apart by the flag.
      const held = slot.flag ? readRecord<TourInfo>(this.player.GetTourInfo(slot.index!)) : undefined;
      const item = held
        ? new MyGymRender(app, this._type ? (position) => this.withdraw(position) : undefined)
        : new MyGymSlotRender(app, (toVip) => this.go(toVip));
      item.dataSource = held ? { held, slot } : slot;
      const height = SIZE * item.height;
      // The item is placed by its middle, after scaling. One that is 200 high takes 180, so the
      // first sits at 10 + 90 = 100 and the next one begins at 10 + 180 + 10 = 200.
      Object.assign(item, { scaleX: SIZE, scaleY: SIZE, y: y + height / 2 });
      y += height + GAP;
      return view.panel_gyms.addChild(item);
    });
    const rest = view.panel_gyms.width / 2;
    slideIn(scope, this.itemList, { from: rest - 720, to: rest, delay: 200, step: 80, duration: 300 });
  }

  private withdraw(position: number): void {
    const { uiRoot, network } = this._app;
    // The request is sent from the answer to this question, not from the tap itself.
    uiRoot.alert(L.GetLang(ASK), () => void this.scope.take(() => network.call_tour_withdraw(position)), L.GetLang(SURE), {
      previous: this.view,
      closable: true,
    });
  }

  private go(toVip: boolean): void {
    const { general } = this._app.uiRoot;
    this.close();
    // If the main page isn't there, or shows another tab than the tours, closing this page is all
    // that happens for a free place.
    const tab = general.getPage(PageDef.MARKET_NEW_MAIN_PAGE)?.curTab;
    if (toVip) general.open(PageDef.VIP_PRIVILEGE_PAGE);
    else if (tab instanceof MarkekTourPage) tab.showRecommond();
  }
}
