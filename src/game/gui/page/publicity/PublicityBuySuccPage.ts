/*
 * Shows how the purchase of a cinema chain, an investment or a negotiation came out. setData tells
 * the three outcomes apart by the keys they carry, fills in the title and the words, and keeps the
 * reward list. A chain that was won or fully paid for also gets its picture and a festive
 * animation. The kept list is read once more in close, which hands it to the effect for gained
 * items.
 */
import type { Skin } from '../../../../engine';
import type { PublicityBuySuccUI } from '../../../../ui';
import { StringU } from '../../../../utils/StringU';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { celebrate } from '../../component/LiHuaEffect';
import { RewardRow } from '../../component/rewards';

const BRIGHT = 'ui/tongyong/kuang7.png';
const DULL = 'ui/tongyong/kuang7_1.png';
/** How much lower the words stand without rewards. */
const ALONE = 60;

/** A chain is won, with its rewards; an investment is complete; or a negotiation has failed. */
type Outcome = { reward: readonly number[]; name: string } | { title: string } | { name: string };

/** What became of an investment or a negotiation. */
export class PublicityBuySuccPage extends Page<PublicityBuySuccUI> {
  protected override scene = 'PublicityBuySuccUI' as const;
  protected override _isClick_black = true;

  private reward: readonly number[] | undefined;

  setData(outcome: Outcome): void {
    const { view } = this;
    const show = (skin: Skin, title: string, text: string): void => {
      view.img_title.skin = skin;
      view.lab_title.text = title;
      view.lab_desc.text = text;
    };
    this.reward = 'reward' in outcome ? outcome.reward : undefined;
    if ('reward' in outcome) show(BRIGHT, '谈判成功', StringU.substitute('成功收购{0}', outcome.name));
    else if ('title' in outcome) show(BRIGHT, '投资完成', StringU.substitute('恭喜你，完成院线{0}的投资', outcome.title));
    else show(DULL, '谈判失败', '很遗憾，本次的谈判没有成功，请继续努力');
    view.box_reward.visible = !!this.reward;
    // An empty reward list still counts as a win and leaves the words in place; only outcomes
    // without a list move them.
    if (!this.reward) view.lab_desc.y += ALONE;
    new RewardRow(this._app, numbered(view, 'img_reward_')).show(this.reward);
    // A failed negotiation also carries a name, so the name counts only together with a reward
    // list.
    const chain = 'title' in outcome ? outcome.title : this.reward && outcome.name;
    view.box_joy.visible = !!chain;
    if (chain) this.celebrate(chain);
  }

  /** Shows the chain in all its glory. */
  private celebrate(name: string): void {
    const { view, _app: app } = this;
    // The row is found by its name, so the name must match a yx_name in the table exactly.
    view.img_chain.skin = `${Path.icon}${Template.data.tb_yxtz.find(({ yx_name }) => yx_name === name)!.yx_picture}.png`;
    view.enter.play();
    celebrate(app, view);
  }

  override close(): void {
    const { view, reward, isOpened } = this;
    if (isOpened && reward?.length) this._app.uiRoot.top.itemCommonEffect(reward, view);
    super.close();
  }
}
