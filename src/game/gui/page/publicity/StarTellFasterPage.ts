/*
 * Offers to finish a gig at once for diamonds. The price follows from the time left and is worked
 * out at each reading, so the label is redrawn every second and whenever the player's money
 * changes. On a click the page closes if the gig is already over, leads to the recharge if
 * diamonds are short, and otherwise sends the request. setData picks the slot before opening.
 */
import type { TongGao_JSTGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { hurryPrice } from '../../../data/publicity/publicityRules';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const QUESTION = 131;
const OVER = 492;

/** Finishes a gig at once for diamonds. */
export class StarTellFasterPage extends Page<TongGao_JSTGUI> {
  protected override scene = 'TongGao_JSTGUI' as const;
  protected override _asset = [atlas('tonggao')];

  private slot = 0;

  setData(slot: number): void {
    this.slot = slot;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view } = this;
    view.lab_desc.text = Template.getPhb_goodTempById(QUESTION)?.word ?? '';
    scope.click(view.btn_speed, () => this.speedUp());
    // The less there is to go, the less it costs.
    scope.every(1000, () => this.showPrice());
    scope.money(() => this.showPrice());
    this.showPrice();
  }

  /**
   * End of the gig less the server's clock; it reaches 0 or below when the gig is over, which
   * speedUp tests before anything else.
   */
  private get left(): number {
    return this.player.GetTongGaoTime(this.slot) - this._app.sync.serverTimeBys;
  }

  private get cost(): number {
    return hurryPrice(this.left);
  }

  private showPrice(): void {
    const { view, cost } = this;
    view.lab_cost.text = `${cost}`;
    view.lab_cost.color = TeaStyle.price(cost <= this.player.GetDiamond());
  }

  private speedUp(): void {
    // Takes the price once, so the check against the diamonds and the animation use the same
    // figure even though time goes on.
    const { scope, view, slot, cost, _app: app } = this;
    const { uiRoot, network } = app;
    const { player } = this;
    if (this.left <= 0) {
      uiRoot.topUnder.showTip(L.GetLang(OVER));
      return this.close();
    }
    if (player.GetDiamond() < cost) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    // The animation and the closing sit in the last callback, so they do not run merely because
    // the call was sent.
    scope.request(
      () => network.call_speed_tonggao(slot),
      () => player.GetTongGaoTime(slot),
      () => {
        uiRoot.top.moneyCommonEffect([item.diamonds, cost], CommonShowEff.TYPE_USE_MONEY, view.btn_speed);
        this.close();
      },
    );
  }
}
