/*
 * Fills one row with a won city's number and name, and leaves its prize to cityPrize. An id
 * without a template leaves the row as it was.
 */
import { Template } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { cityPrize } from './cityPrize';

/** A city that was won, and what it has brought. */
export class MarketWinHistoryRender extends Cell('component.ShiChangBu2T_DGCSUI') {
  show(id: number): void {
    const { view, app } = this;
    const city = Template.getCityTempById(id);
    if (!city) return;
    view.lab_city.text = `${city.id}.${city.name}`;
    cityPrize(app, { text: view.lab_desc, box: view.box_sponsor, picture: view.img_sponsor, name: view.lab_sponsor }, city);
  }
}
