/*
 * Prepares the final of a city: it shows both sides, the prize and the price, and starts the fight
 * on a click. Nothing is decided here; the answer to the fight carries the wave and its outcome,
 * which go to the page of the vote while this one closes. Until the opening animation is over, the
 * page doesn't offer its ways to close.
 */
import { DEAL_FOUGHT } from '../../../../hanlder/results';
import type { ShiChangBu2_ZJSUI } from '../../../../ui';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import { bothSides } from './bothSides';
import { cityPrize } from './cityPrize';
import { startFight } from './startFight';

/** Before the final of a city. */
export class MarketFinalPage extends Page<ShiChangBu2_ZJSUI> {
  protected override scene = 'ShiChangBu2_ZJSUI' as const;
  protected override _asset = [atlas('shichangbu')];

  /**
   * Tells a page that waits for an outcome from one that is only being looked at; a reconnect
   * closes just the former.
   */
  private fights = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { marketMgr, uiRoot } = app;
    const { player } = this;
    const wave = Template.getGuanqiaTempById(player.GetMarketId());
    const city = wave && Template.getCityTempById(wave.id_city);
    // Without a wave or its city there is nothing to show, so the page closes before anything is
    // bound.
    if (!city) return this.close();
    // A later click that starts nothing must not clear the flag of a fight already begun.
    scope.click(view.btn_start, () => void (this.fights = startFight(app, scope, view.btn_start) || this.fights));
    scope.result(DEAL_FOUGHT, ({ id, flag }) => {
      uiRoot.general.open(PageDef.MARKET_FIGHT_FINAL_PAGE, (page) => page.setData(id, !!flag));
      this.close();
    });
    bothSides(app, view, wave);
    cityPrize(app, { text: view.lab_desc }, city);
    new RewardRow(app, numbered(view, 'img_reward_')).show(wave.reward);
    view.lab_cost.text = `${wave.cost}`;
    // Tickets can change while the page is open, so the colour is worked out again with each
    // change of the items, and once below for the start.
    const price = (): void => void (view.lab_cost.color = TeaStyle.price(marketMgr.tickets >= wave.cost));
    scope.on(app.itemMgr, ItemMgr.CHANGED, price);
    price();
    scope.on(view.ani1, 'complete', () => {
      view.btn_close.visible = true;
      // Set together with the close button, so neither way out opens before the animation ends.
      this._isClick_black = true;
    });
    view.ani1.play();
  }

  /** What became of a fight can't be seen after a break; the hall shows what was won. */
  override onReconnect(): void {
    if (this.fights) this.close();
  }

  /** A fight goes on past midnight. */
  override newDay(): void {}
}
