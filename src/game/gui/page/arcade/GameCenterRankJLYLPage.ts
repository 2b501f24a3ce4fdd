/*
 * Lists what the places of the ranking bring, one cell for each row of tb_jifen_rank. The page
 * hands the whole table to the list, and a cell turns its row into a place label and rewards.
 */
import type { YouXiZhongXin_JLYLUI } from '../../../../ui';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { atlas, Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';
import { showPlace } from '../../component/showPlace';
import { softEdges } from '../../component/softEdges';

/** What every place of the ranking brings. */
export class GameCenterRankJLYLPage extends Page<YouXiZhongXin_JLYLUI> {
  protected override scene = 'YouXiZhongXin_JLYLUI' as const;
  protected override _asset = [atlas('youxizhongxin')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.list_reward.makeCell = () => new JLYLRender(app);
    view.list_reward.array = Template.data.tb_jifen_rank;
    softEdges(scope, view.list_reward);
  }
}

/** Places that bring the same. */
class JLYLRender extends Cell('component.YouXiZhongXinT_JLYLUI') {
  /**
   * Built once for each cell around its two images; show only swaps the reward in it.
   */
  private readonly rewards = new RewardRow(this.app, [this.view.img_item0, this.view.img_item1]);

  show({ rank_min, rank_max, rank_reward }: Row<'tb_jifen_rank'>): void {
    const { view } = this;
    // A row with rank_min 4 and rank_max 10 passes the place 4 and the text "4-10名".
    showPlace(view.img_rank, view.lb_rank, rank_min, `${rank_min}-${rank_max}名`);
    this.rewards.show(rank_reward);
  }
}
