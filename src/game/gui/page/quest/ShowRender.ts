/*
 * Wraps the shared item grid as a list cell: the grid is bound to the view once, and show only
 * changes the item and its number.
 */
import type { GameApp } from '../../../../GameApp';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import type { Reward } from '../../component/rewards';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

/** One reward in a row of them. */
export class ShowRender extends Cell('component.BeiBao_TUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app);

  constructor(app: GameApp) {
    super(app);
    this.grid.init(this.view.grid);
    // These rewards are for looking at, so the mark of a selection stays hidden.
    this.view.image_select.visible = false;
  }

  show({ id, num }: Reward): void {
    this.grid.setData(Template.getItemTempById(id), num);
  }
}
