import type { PingJiang_Tips2UI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';

/** Where a single reward stands, and from where rewards fly. */
const ALONE = 232;
const START = { x: 419, y: 515 };
const SHOWN = 4;

/** What an award brings its winner. */
export class PJRewardPage extends Page<PingJiang_Tips2UI> {
  protected override scene = 'PingJiang_Tips2UI' as const;
  protected override _asset = [atlas('pingjiang')];
  protected override _needsData = true;

  private award = 0;

  setData(award: number): void {
    this.award = award;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const reward = Template.getJiequTempById(app.player!.GetCurJieQu())?.[`prize_reward${this.award}` as 'prize_reward1'] ?? [];
    view.txt_desc.text = Template.getPrizeTempById(this.award)?.name ?? '';
    new RewardRow(app, numbered(view, 'img_reward_')).show(reward.slice(0, SHOWN));
    if (reward.length < SHOWN) view.box_reward_0.x = ALONE;
    scope.click(view.btn_sure, () => {
      app.uiRoot.topUnder.showRewardEffect(reward, START);
      this.close();
    });
  }
}
