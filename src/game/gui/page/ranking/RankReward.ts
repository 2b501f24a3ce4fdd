/*
 * Lists the prizes of one category and marks the row that covers the player's place. The page
 * calls show with a list, which is remembered so that fill can redraw the rows when the player's
 * award data changes. Half a second later the list scrolls to the player's own row.
 */
import { SERVER_RANK_PAID } from '../../../../hanlder/results';
import type { PaiHangBangUI } from '../../../../ui';
import type { SeasonRanking } from '../../../data/ranking/seasonRanking';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_CB_RANK_AWARD } from '../../../object/PlayerDataField';
import { TabBox } from '../../base/TabBox';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { ShowPHRewardRender, type SeasonPrize } from './ShowPHRewardRender';

/** Rows that stay above the player's own. */
const ABOVE = 2;

/** What the places of a list bring. */
export class RankReward extends TabBox<PaiHangBangUI> {
  /**
   * Undefined until the first list comes; fill does nothing before that.
   */
  private shown: { list: SeasonRanking; category: number } | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    view.box_reward.visible = true;
    scope.add(() => (view.box_reward.visible = false));
    view.list_reward.makeCell = () => new ShowPHRewardRender(app);
    softEdges(scope, view.list_reward);
    for (const slot of [PLAYERDATA_INT_CB_RANK_AWARD, PLAYERDATA_INT_CB_RANK_AWARD + 1]) scope.slot(app.player, slot, () => this.fill());
    scope.result(SERVER_RANK_PAID, (won) => app.uiRoot.topUnder.showReward(won));
  }

  show(list: SeasonRanking, category: number): void {
    const { scope, _view: view } = this;
    // The page gives every list to both tabs, so a closed one must not touch the view they share.
    if (!this.isTabOpen) return;
    this.shown = { list, category };
    view.box_none.visible = false;
    this.fill();
    view.list_reward.scrollTo(0);
    slideCells(scope, view.list_reward);
    // A scroll still waiting from the previous category is dropped, so only the latest one runs.
    scope.clear(this.showOwn);
    scope.after(500, this.showOwn);
  }

  /** The list moves on to what the player's place brings. */
  private readonly showOwn = (): void => {
    const { list_reward: list } = this._view;
    const own = (list.array as SeasonPrize[]).findIndex(({ isOwn }) => isOwn);
    // Without a row of the player's own the index is -1 and nothing moves; row 6 scrolls to 4,
    // which leaves two above it.
    if (own > ABOVE) list.scrollToIndex(own - ABOVE, 500);
  };

  private fill(): void {
    if (!this.shown) return;
    const { list, category } = this.shown;
    // Gears count from 1 and categories from 0. Both ends of an interval belong to it, so place 10
    // lies within 4 to 10.
    this._view.list_reward.array = Template.data.tb_billboard_award
      .filter(({ gear }) => gear === category + 1)
      .map((row): SeasonPrize => ({ row, isOwn: list.my_rank >= row.interval[0] && list.my_rank <= row.interval[1] }));
  }
}
