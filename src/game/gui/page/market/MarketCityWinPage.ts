/*
 * Finds the city that was won by way of its wave, shows its name and prize, and leaves the request
 * for the award to the end of the page's scope.
 */
import type { ShiChangBu2_JS4UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { atlas } from '../../base/Page';
import { Celebration } from '../../component/Celebration';
import { cityPrize } from './cityPrize';

const WON = 1018;
const DAYS = 1019;

/** A city is won: its sponsor comes, or films run longer. */
export class MarketCityWinPage extends Celebration<ShiChangBu2_JS4UI> {
  protected override scene = 'ShiChangBu2_JS4UI' as const;
  protected override _asset = [atlas('celebration'), atlas('sponsors')];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { marketMgr, network } = app;
    const { player } = this;
    // An award id other than 0 goes before the wave the player is at now.
    const wave = Template.getGuanqiaTempById(player.GetMarketAwardId() || player.GetMarketId());
    const city = wave && Template.getCityTempById(wave.id_city);
    if (!city) return this.close();
    view.lab_title.text = L.GetLang(WON, city.name);
    view.lab_name.text = city.name;
    cityPrize(app, { text: view.lab_desc, picture: view.img_sponsor, name: view.lab_name }, city, DAYS);
    // Registered only once a city is found: a page that closes for want of one neither resets the
    // enemy nor asks for the award.
    scope.add(() => {
      marketMgr.resetMarketEnemyInfo();
      network.call_sponsor_award();
    });
  }
}
