/*
 * Fills one card with a stage's picture, stars, privileges and rewards, and marks it when the
 * player's company has passed it. The reward grids are made once with the card and refilled by
 * each show.
 */
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { Cell } from '../../base/Cell';
import { rewardsOf } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { TemplateGrid } from '../../component/TemplateGrid';
import { EnterpriseTool } from './EnterpriseTool';

/** The card of one stage of the stock market. */
export class EnterpriseGradeItem extends Cell('component.QiYeT_JJYLUI') {
  private readonly grids = numbered(this.view, 'img_reward_').map((place) => new TemplateGrid<Row<'tb_item'>>(this.app).init(place));

  override show(stage: Row<'tb_qy_jingjichang'>): void {
    const { view, app, grids } = this;
    view.img_stage.skin = `${Path.ui}qiye/${stage.photo}.png`;
    view.lab_name.text = `${stage.name}${stage.star}阶`;
    EnterpriseTool.showStar(view.box_star, stage.id);
    view.lab_desc.text = EnterpriseTool.getPrivileges(stage, this.player.GetVip());
    // Cut to the number of grids, so grids[place] exists for each reward; any beyond that aren't
    // shown.
    const rewards = rewardsOf(stage.reward).slice(0, grids.length);
    rewards.forEach(({ id, num }, place) => grids[place].setData(Template.getItemTempById(id), num));
    showRow(grids, rewards.length);
    // The present stage isn't marked: at tempID 5 the mark stands on 1 to 4.
    view.img_got.visible = stage.id < app.stockMgr.myStockInfo.tempID;
  }
}
