/*
 * Stands between a won wave and the next one. In automatic mode, with enough tickets, it asks for
 * the next fight after a second; otherwise it waits for the player. The answer is handed to the
 * fight page if that is still open, or to a new one, and this page closes. Stopping goes the other
 * way: a waiting award is fetched first, then the fight page and this one close.
 */
import { DEAL_FOUGHT } from '../../../../hanlder/results';
import type { ShiChangBu2_JS1UI } from '../../../../ui';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { showPresenter } from '../../component/presenter';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import { needTickets } from './needTickets';

/** Milliseconds until the player may stop. */
const MAY_STOP = 500;
/** Milliseconds until the next wave begins by itself. */
const GOES_ON = 1000;

/** A wave is won: on to the next one, or home with the reward. */
export class MarketFightResultPage extends Page<ShiChangBu2_JS1UI> {
  protected override scene = 'ShiChangBu2_JS1UI' as const;
  protected override _asset = [atlas('shichangbu')];

  private _auto = false;
  /** The next wave begins by itself. */
  private goesOn = false;
  /**
   * With 0, onOpen falls back on the wave whose award is waiting.
   */
  private _marketId = 0;
  private star = 0;

  setData({ auto, id, star }: { auto: boolean; id: number; star: number }): void {
    this._auto = auto;
    this._marketId = id;
    this.star = star;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { uiRoot, itemMgr, marketMgr, network } = app;
    const { player } = this;
    this._marketId ||= player.GetMarketAwardId();
    const wave = Template.getGuanqiaTempById(this._marketId);
    if (!wave) return this.close();
    app.playSound('sounds/won.wav');
    showPresenter(app, view.img_star, this.star, 0.8, AvatarUIShow.CHEER);
    // The reward is one flat list of numbers, and its first two entries fill the only slot here.
    new RewardRow(app, [view.img_reward_0]).show(wave.reward.slice(0, 2));
    scope.after(MAY_STOP, () => (view.btn_close1.visible = true));
    // The chain ends early without a next wave or when needTickets refuses, and then no fight is
    // asked for.
    scope.click(view.btn_continue, () => this.next && needTickets(app, this.next.cost) && this.goOn());
    scope.click(view.btn_close1, () => this.stop());
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.updateWj());
    scope.result(DEAL_FOUGHT, (data) => {
      // Comes before setData, which draws both sides for the new wave.
      marketMgr.resetMarketEnemyInfo();
      const fight = { auto: this._auto, marketId: data.id, data };
      // An open fight page is used again, as its setData puts everything back for another wave.
      const present = uiRoot.general.getPage(PageDef.MARKET_FIGHT_PAGE);
      if (present) present.setData(fight);
      else uiRoot.general.open(PageDef.MARKET_FIGHT_PAGE, (page) => page.setData(fight));
      this.close();
    });
    // Has to be known before updateWj, which hides the button while the page goes on by itself.
    this.goesOn = this._auto && !!this.next && marketMgr.tickets >= this.next.cost;
    this.updateWj();
    // The flag is tested again when the time is up: the button to stop appears after 500 ms, and
    // stop may have cleared it since.
    if (this.goesOn) scope.after(GOES_ON, () => this.goesOn && network.call_signed(1));
  }

  /** The hall shows it anew. */
  override onReconnect(): void {
    this.close();
  }

  /** A fight goes on past midnight. */
  override newDay(): void {}

  private get next() {
    return Template.getGuanqiaTempById(this._marketId + 1);
  }

  private updateWj(): void {
    const { view, next, _app: app } = this;
    const { tickets } = app.marketMgr;
    // Also runs when items change, so the button must stay hidden in automatic mode here as well.
    view.btn_continue.visible = !!next && !this.goesOn;
    if (!next) return;
    view.lab_cost.text = `${tickets}/${next.cost}`;
    view.lab_cost.color = TeaStyle.price(tickets >= next.cost);
  }

  private goOn(): void {
    this.scope.pay(() => this._app.network.call_signed(1), GOES_ON);
  }

  private stop(): void {
    const { network, uiRoot, clientDataRemoteMgr } = this._app;
    // Switches the stored mode off too, or the next fight opened would begin in automatic mode.
    const leave = (): void => {
      uiRoot.general.getPage(PageDef.MARKET_FIGHT_PAGE)?.close();
      clientDataRemoteMgr.setMarketState(ClientDataRemoteMgr.AUTO_FIGHT_BIT, false);
      this.close();
    };
    // Keeps the waiting timer from asking for another fight while the award is fetched.
    this.goesOn = false;
    // An award id of 0 means that nothing is waiting, so the pages can close at once.
    if (!this.player.GetMarketAwardId()) return leave();
    this.scope.take(
      () => network.call_sponsor_award(),
      () => this.player.GetMarketAwardId(),
      leave,
    );
  }
}
