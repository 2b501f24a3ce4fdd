import type { TongGao_JSTGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { hurryPrice } from '../../../data/publicity/publicityRules';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { boardOf } from './boardOf';

const QUESTION = 131;
const OVER = 492;

/** Finishes a gig at once for diamonds. */
export class StarTellFasterPage extends Page<TongGao_JSTGUI> {
  protected override scene = 'TongGao_JSTGUI' as const;
  protected override _asset = [atlas('tonggao')];

  private slot = 0;
  private cost = 0;

  setData(slot: number): void {
    const { view } = this;
    this.slot = slot;
    this.cost = hurryPrice(this.left);
    view.lab_cost.text = `${this.cost}`;
    view.lab_cost.color = TeaStyle.price(this.cost <= this.player.GetDiamond());
  }

  override onOpen(): void {
    super.onOpen();
    this.view.lab_desc.text = Template.getPhb_goodTempById(QUESTION)?.word ?? '';
    this.scope.click(this.view.btn_speed, () => this.speedUp());
  }

  private get left(): number {
    return this.player.GetTongGaoTime(this.slot) - this._app.sync.serverTimeBys;
  }

  private speedUp(): void {
    const { scope, view, slot, cost, _app: app } = this;
    const { uiRoot, network } = app;
    const { player } = this;
    view.btn_speed.disabled = true;
    scope.after(100, () => this.close());
    if (this.left <= 0) return uiRoot.topUnder.showTip(L.GetLang(OVER));
    if (player.GetDiamond() < cost) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    if (!scope.pay(() => network.call_speed_tonggao(slot))) return;
    uiRoot.top.moneyCommonEffect([item.diamonds, cost], CommonShowEff.TYPE_USE_MONEY, view.btn_speed);
    boardOf(app)?.setType('change', slot);
  }
}
