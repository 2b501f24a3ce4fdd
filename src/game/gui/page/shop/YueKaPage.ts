import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { canRenew } from '../../../data/shop/offerRules';
import { Template } from '../../../data/Template';
import { BIT_IS_FIRST_JIKA, BIT_YUEKA, BIT_ZHIZUNKA } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import type { PageScope } from '../../base/PageScope';
import { RewardRow } from '../../component/rewards';

/** Both cards of a month at once. */
const BUNDLE = 18;
const [BUY, AGAIN, TAKE] = [430, 514, 145] as const;
const [LEFT, DAYS] = [515, 215] as const;

/** The cards in the order in which the server numbers them: the product, when it ends, the mark for today, and its controls. */
const CARDS = [
  { product: 16, end: 'GetYueKa', bit: BIT_YUEKA, n: 1, stamp: 'img_yilinqu_1', day: 'img_month_', full: '月卡天数已满，过几天再来呗~' },
  { product: 17, end: 'GetZhiZunKa', bit: BIT_ZHIZUNKA, n: 2, stamp: 'img_yilinqu_2', day: 'img_supreme_', full: '至尊卡天数已满，过几天再来呗~' },
  { product: 24, end: 'GetJiKa', bit: BIT_IS_FIRST_JIKA, n: 4, stamp: 'img_yilingqu_4', day: 'img_quarter_', full: '季卡天数已满，过几天再来呗~' },
] as const;

/** Sells cards that bring something every day, and hands it out. */
export class YueKaPage extends Page<activity.YueKaUI> {
  protected override scene = 'activity.YueKaUI' as const;
  protected override _asset = [atlas('yueka')];

  /** Which cards run, as far as the player sees: what a button says it does. */
  private runs: boolean[] = [];
  /** What belongs to one card: none waits for another. */
  private readonly owns: PageScope[] = [];

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { wxTool, network, uiRoot } = app;
    CARDS.forEach((card, type) => {
      new RewardRow(app, numbered(view, card.day)).show(Template.data.tb_yueka[type].privilege_2);
      const own = (this.owns[type] = scope.part());
      own.click(view[`btn_buy_${card.n}`], () => (this.runs[type] ? own.take(() => network.call_yueka_lingqu(type)) : wxTool.gotoRecharge(card.product)));
      scope.mark(card.bit, () => this.MeiRiLingQu(type));
      scope.click(view[`btn_xu_${card.n}`], () =>
        canRenew(this.endOf(type), app.sync.serverTimeBys) ? wxTool.gotoRecharge(card.product) : uiRoot.topUnder.showTip(card.full),
      );
    });
    scope.click(view.btn_buy_3, () => wxTool.gotoRecharge(BUNDLE));
    // A card ends at the minute at which it was bought.
    scope.every(1000, () => CARDS.some((_, type) => this.runs[type] !== this.leftOf(type) >= 0) && this.updateUI());
    this.updateUI();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateUI();
  }

  private get marks(): boolean[] {
    return CARDS.map(({ bit }) => this._app.player?.GetPlayerBit(bit) ?? false);
  }

  private endOf(type: number): number {
    return this._app.player?.[CARDS[type].end]() ?? 0;
  }

  /** Seconds for which a card still brings something; below 0 when it doesn't. */
  private leftOf(type: number): number {
    return this.endOf(type) - this._app.sync.serverTimeBys;
  }

  updateUI(): void {
    const { view, marks } = this;
    CARDS.forEach(({ n, stamp }, type) => {
      const left = this.leftOf(type);
      const runs = left >= 0;
      if (this.runs[type] === !runs) this.owns[type].turned(view[`btn_buy_${n}`]);
      this.runs[type] = runs;
      view[`box_leave_${n}`].visible = runs;
      view[`lb_leave_${n}`].text = `${L.GetLang(LEFT)}${Math.floor(left / Sync.DAY_SECONDS)}${L.GetLang(DAYS)}`;
      view[stamp].visible = runs && marks[type];
      view[`btn_buy_${n}`].visible = !view[stamp].visible;
      view[`btn_buy_${n}`].label = L.GetLang(runs ? TAKE : this.endOf(type) ? AGAIN : BUY);
    });
  }

  /** Shows what a card has brought today. */
  private MeiRiLingQu(type: number): void {
    if (this.marks[type]) this._app.uiRoot.topUnder.showReward(Template.data.tb_yueka[type].privilege_2);
    this.updateUI();
  }
}
