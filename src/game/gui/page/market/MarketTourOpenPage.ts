/*
 * Celebrates a tour level with its picture and title, and remembers that this was shown. The level
 * from setData has to be there before onOpen, which derives all three from it.
 */
import type { ShiChangBu2_JSXDTUI } from '../../../../ui';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { MarketMgr } from '../../../managers/MarketMgr';
import { Path } from '../../../PathConst';
import { atlas } from '../../base/Page';
import { Celebration } from '../../component/Celebration';

/** Number of the picture before the first level that is celebrated. */
const PICTURES = 8;

/** A new level of the tours has opened. */
export class MarketTourOpenPage extends Celebration<ShiChangBu2_JSXDTUI> {
  protected override scene = 'ShiChangBu2_JSXDTUI' as const;
  protected override _asset = [atlas('celebration'), atlas('shichangbu')];

  private _id = 2;

  setData(level: number): void {
    this._id = level;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, _id: level, _app: app } = this;
    // Each level has a mark of its own, set as soon as the page opens.
    app.clientDataRemoteMgr.setMarketState(ClientDataRemoteMgr.SHOW_TOUR_OPEN_START_BIT + level, true);
    // Level 2 takes picture cg_10, and entry 1 of the titles, which count from zero.
    view.img_level.skin = `${Path.ui}shichangbu/cg_${PICTURES + level}.png`;
    view.lab_title.text = MarketMgr.MARKET_PVP_TITLE_NAME[level - 1];
  }
}
