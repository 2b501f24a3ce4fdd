import { DEAL_FOUGHT } from '../../../../hanlder/results';
import type { ShiChangBu2_HXUI } from '../../../../ui';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { Template, type Row } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { moneyBar } from '../../component/moneyBar';
import { RewardRow } from '../../component/rewards';
import { PageDef } from '../../PageDef';
import { bothScores, bothSides } from './bothSides';
import { startFight } from './startFight';

const TITLES = ['bt_hx', 'bt_cx', 'bt_fx', 'bt_bjs', 'bt_zjs'];
/** What the guide points at: the first fight. */
const TO_FIRST_STAGE = 15;

/** Before a wave: the rival, the reward of the stage, and what the fight costs. */
export class MarketHaixuanPage extends Page<ShiChangBu2_HXUI> {
  protected override scene = 'ShiChangBu2_HXUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _isTweenOpen = false;

  private fights = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { itemMgr, guideMgr, uiRoot } = app;
    const { wave } = this;
    if (!wave) return this.close();
    moneyBar(app, scope, { diamonds: view.lab_diamond, buyDiamonds: view.img_diamond_add });
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.updateMoney());
    scope.money(() => this.updateMoney());
    scope.click(view.btn_start, () => {
      this.fights = startFight(app, scope, view.btn_start) || this.fights;
      if (guideMgr.guide_sysopen_scb === TO_FIRST_STAGE) this.clearGuideEffect();
    });
    scope.result(DEAL_FOUGHT, (data) => {
      uiRoot.general.open(PageDef.MARKET_FIGHT_PAGE, (page) => page.setData({ marketId: data.id, data }));
      this.close();
    });
    scope.on(view.ani1, 'complete', () => guideMgr.guide_sysopen_scb === TO_FIRST_STAGE && this.addGuideEffect(view.btn_start));
    scope.add(() => (guideMgr.guide_sysopen_scb = 0));

    view.img_title.skin = `${Path.ui}shichangbu/${TITLES[wave.id_guanqia - 1]}.png`;
    view.lab_num.text = `${wave.num}/${wave.all_num}`;
    view.lab_t_money.text = EnumToString.sampleNum(wave.meijin);
    this.compare(wave);
    new RewardRow(app, numbered(view, 'img_reward_')).show(this.getShowReward());
    view.lab_cost.text = `${wave.cost}`;
    this.updateMoney();
    view.ani1.play();
  }

  /** What became of a fight can't be seen after a break; the hall shows what was won. */
  override onReconnect(): void {
    if (this.fights || !this.wave) return this.close();
    this.compare(this.wave);
    this.updateMoney();
  }

  /** A fight goes on past midnight. */
  override newDay(): void {}

  private get wave() {
    return Template.getGuanqiaTempById(this.player.GetMarketId());
  }

  /** The reward for which the stage is fought: that of the next wave which shows one. */
  private getShowReward(): readonly number[] | undefined {
    return Template.data.tb_guanqia.slice(this.player.GetMarketId() - 1).find(({ reward_show }) => reward_show)?.reward;
  }

  /** Both sides, and how hard it will be. */
  private compare(wave: Row<'tb_guanqia'>): void {
    const { view, _app: app } = this;
    view.lab_score.text = bothScores(bothSides(app, view, wave), wave.pingfen);
    view.img_nandu.x = view.lab_score.x + (view.lab_score.width + view.lab_score.contentWidth) / 2 + 10;
  }

  private updateMoney(): void {
    const { tickets } = this._app.marketMgr;
    this.view.lab_ticket.text = EnumToString.sampleNum(tickets);
    this.view.lab_my_money.text = EnumToString.sampleNum(this.player.GetDollar());
    this.view.lab_cost.color = TeaStyle.price(tickets >= (this.wave?.cost ?? 0));
  }
}
