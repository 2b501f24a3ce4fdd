/*
 * Lists the council's seats with the reward of each, taken straight from the template table. The
 * page leaves out the table's last row and hands each remaining one to a cell, which writes the
 * job and fills its rewards.
 */
import type { QiYe_JLYLUI } from '../../../../ui';
import { Template, type Row } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { Cell } from '../../base/Cell';
import { atlas, Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';
import { slideCells } from '../../component/slideIn';

/** A seat of the council, and what it brings. */
class CouncilJlylRender extends Cell('component.QiYeT_JLYLUI') {
  /**
   * Bound once to the cell's own img_reward_ places; show only refills it, so a cell can take
   * another row.
   */
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_reward_'));

  override show({ job, award }: Row<'tb_qy_zhengjianhui'>): void {
    this.view.lab_job.text = job;
    this.rewards.show(award);
  }
}

/** What all seats of the council bring. */
export class EnterpriseCouncilJlylPage extends Page<QiYe_JLYLUI> {
  protected override scene = 'QiYe_JLYLUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.list_job.makeCell = () => new CouncilJlylRender(app);
    // The last row is for guests.
    view.list_job.array = Template.data.tb_qy_zhengjianhui.slice(0, -1);
    slideCells(scope, view.list_job, { delay: 150 });
  }
}
