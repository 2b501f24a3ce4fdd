/*
 * Draws the fund from the player's fund bits: bit 0 tells whether it was bought, and bits numbered
 * by the ids of tb_jijin tell which rewards were taken. A change of their slot makes onChange
 * compare the marks before and after a new drawing, to find the reward that was just taken.
 */
import type { activity } from '../../../../ui';
import { PER_YUAN } from '../../../data/shop/offerRules';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_JI_JIN_BIT } from '../../../object/PlayerDataField';
import { TabBox } from '../../base/TabBox';
import { appear } from '../../component/appear';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { RenderAward, type FundAward } from './RenderAward';
import type { StartJiJinPage } from './StartJiJinPage';

const PRODUCT = 19;

/** The investment fund: it is paid once, and every few levels bring some of it back. */
export class JiJinLiCai extends TabBox<activity.LiCaiJiJinUI, StartJiJinPage> {
  /** As of the last drawing: whether it was bought, and which rewards were taken. */
  private marks: boolean[] = [];

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    view.box_licai.visible = true;
    view.list_award.makeCell = () => new RenderAward(app);
    this.page.addEffectRecherge(view.btn_touzi);
    scope.click(view.btn_touzi, () => app.wxTool.gotoRecharge(PRODUCT));
    scope.slot(app.player, PLAYERDATA_INT_JI_JIN_BIT, () => this.onChange());
    this.draw();
    softEdges(scope, view.list_award);
    slideCells(scope, view.list_award, { delay: 80 });
    // Reads the marks that draw has filled, so it has to come after it.
    if (!this.marks[0]) appear(scope, view.btn_touzi, { delay: 500 });
  }

  override close(): void {
    this._view.box_licai.visible = false;
    super.close();
  }

  override onReconnect(): void {
    this.draw();
  }

  private draw(): void {
    const { btn_touzi, img_yitouzi, list_award } = this._view;
    const { player } = this._app;
    this.marks = [0, ...Template.data.tb_jijin.map(({ id }) => id)].map((bit) => player?.GetJiJinBit(bit) ?? false);
    btn_touzi.visible = !this.marks[0];
    img_yitouzi.visible = this.marks[0];
    list_award.array = this.setAwardData();
  }

  /** What each level brings, and from where on that is more than was paid. */
  private setAwardData(): FundAward[] {
    const price = PER_YUAN * (Template.getRechargeTempById(PRODUCT)?.cost ?? 0);
    let awardAddUp = 0;
    return Template.data.tb_jijin.map(({ id, level, reward }) => {
      const before = awardAddUp;
      awardAddUp += reward[1];
      // The state is true for the row whose reward lifts the running sum to the price. With a
      // price of 100 and rewards of 60 each, the gains are -40, 20 and 80, and the second row has
      // it.
      return { index: id, lv: level, award: reward, gain: awardAddUp - price, state: awardAddUp >= price && before < price };
    });
  }

  private onChange(): void {
    const before = this.marks;
    this.draw();
    // The place in marks is used as the template id below, which holds only while the ids run from
    // 1 in table order. Place 0 is left out because it stands for the purchase.
    const taken = this.marks.findIndex((mark, place) => place > 0 && mark && !before[place]);
    if (taken > 0) this._app.uiRoot.topUnder.showReward(Template.getJijinTempById(taken)?.reward);
  }
}
