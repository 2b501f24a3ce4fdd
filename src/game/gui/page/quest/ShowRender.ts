import type { GameApp } from '../../../../GameApp';
import { Node } from '../../../../engine';
import { Template, type Row } from '../../../data/Template';
import { createView } from '../../base/createView';
import type { Reward } from '../../component/rewards';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

/** One reward in a row of them. */
export class ShowRender extends Node {
  private readonly view = this.addChild(createView('component.BeiBao_TUI'));
  private grid: TemplateInfoGrid<Row<'tb_item'>> | undefined;

  constructor(private readonly app: GameApp) {
    super();
    this.setSize(this.view.width, this.view.height);
  }

  set dataSource(reward: Reward | undefined) {
    this.view.image_select.visible = false;
    if (!reward) {
      this.grid?.clear();
      return;
    }
    if (!this.grid) {
      this.grid = new TemplateInfoGrid(this.app);
      this.grid.init(this.view.grid);
    }
    this.grid.setData(Template.getItemTempById(reward.id), reward.num);
  }
}
