/*
 * Shows what a rise or a fall of the company's stage brings and lets the player take it. setData
 * puts the goods together for its kind, and take checks that they are still due, asks the server
 * and shows the same goods again.
 */
import type { QiYe_JJJLUI } from '../../../../ui';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';

const TYPE_JJ = 0;
const TYPE_DJ = 1;
const SETTLED = 294;
/** Where the things stand when nothing stands above them. */
const HIGH = 120;

/** What a rise of the company brings, or the settlement after a fall. */
export class EnterpriseJJAwardPage extends Page<QiYe_JJJLUI> {
  protected override scene = 'QiYe_JJJLUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _needsData = true;

  static readonly TYPE_JJ = TYPE_JJ;
  static readonly TYPE_DJ = TYPE_DJ;

  private kind = TYPE_JJ;
  private goods: number[] = [];

  setData(kind: number): void {
    const { view, _app: app } = this;
    const { stockMgr } = app;
    const { tempData } = stockMgr.myStockInfo;
    this.kind = kind;
    const sum = stockMgr.GetStockDiffMoney();
    // A fall gets the dollars even when the sum is 0; a rise gets them only when there is a sum.
    // The list is flat, id then amount: a rise with a sum of 500 gives [dollars, 500, ...reward].
    const settlement = sum || kind === TYPE_DJ ? [item.dollars, sum] : [];
    this.goods = [...settlement, ...(kind === TYPE_JJ ? (tempData?.reward ?? []) : [])];
    view.lab_title.text = kind === TYPE_JJ ? '进阶奖励' : '结算';
    const tip = settlement.length ? Template.getPhb_goodTempById(SETTLED)?.word : undefined;
    view.box_tips.visible = !!tip;
    view.lab_tips.text = tip ?? '';
    if (!tip) view.box_reward.y = HIGH;
    new RewardRow(app, numbered(view, 'img_reward_')).show(this.goods);
  }

  override onOpen(): void {
    super.onOpen();
    this.scope.click(this.view.btn_LQ, () => this.take());
  }

  private take(): void {
    const { kind, goods, _app: app } = this;
    const { stockMgr, uiRoot, network } = app;
    // Without a stage there is nothing to ask for, so the page just closes.
    if (!stockMgr.myStockInfo.tempID) return this.close();
    const isRise = kind === TYPE_JJ;
    // Asks the manager anew at each call, so it serves both as the test before the request and as
    // the one handed along with it.
    const isGiven = (): boolean => (isRise ? !stockMgr.checkGradeAward() : !stockMgr.GetStockDiffMoney());
    if (isGiven()) {
      uiRoot.topUnder.showTip('已经领取过奖励！~');
      return this.close();
    }
    // The request sends 1 for a rise and 0 for a fall, the reverse of TYPE_JJ and TYPE_DJ.
    this.scope.take(
      () => network.call_stock_reward(stockMgr.myStockInfo.tempID, Number(isRise)),
      isGiven,
      () => {
        uiRoot.topUnder.showTip('领取成功！~');
        uiRoot.topUnder.showReward(goods);
        this.close();
      },
    );
  }
}
