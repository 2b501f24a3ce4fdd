/*
 * Shows the cities won so far and a number of days, both derived from the player's market id. It
 * reads the id once on opening and doesn't follow later changes.
 */
import type { ShiChangBu2_DGCSUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { wonCities, wonDays } from '../../../data/market/marketRules';
import { atlas, Page } from '../../base/Page';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { MarketWinHistoryRender } from './MarketWinHistoryRender';

const DAYS = 1099;

/** The cities that were won, the latest first. */
export class MarketWinHistory extends Page<ShiChangBu2_DGCSUI> {
  protected override scene = 'ShiChangBu2_DGCSUI' as const;
  protected override _asset = [atlas('shichangbu'), atlas('sponsors')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const wave = this.player.GetMarketId();
    const cities = wonCities(wave);
    view.list_citys.makeCell = () => new MarketWinHistoryRender(app);
    // The order comes from wonCities; nothing is sorted here.
    view.list_citys.array = cities;
    softEdges(scope, view.list_citys);
    slideCells(scope, view.list_citys, { delay: 200 });
    // Without any city the notice stands in for the rows, while the days are shown in both cases.
    view.box_no_history.visible = !cities.length;
    view.lab_day.text = L.GetLang(DAYS, wonDays(wave));
  }
}
