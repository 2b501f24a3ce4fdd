import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import type { Reward } from '../../component/rewards';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

/** Milliseconds between two steps of a count that doubles. */
const STEP = 30;
const stepOf = (left: number): number => (left > 10 ? 10 : left > 5 ? 5 : 1);

/** One thing that was won, and its name. */
export class ItemRewardRender extends Cell('component.BeiBao_T1UI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_bg);

  show({ id, num }: Reward): void {
    const { grid, view } = this;
    const before = grid.getCurCount();
    // Where a reward was doubled, its count runs up.
    if (grid.entry === id && num === 2 * before) return this.roll(before, num);
    const row = Template.getItemTempById(id);
    grid.setData(row, num);
    view.lab_name.text = row?.name ?? '';
  }

  private roll(from: number, goal: number): void {
    const { grid, scope } = this;
    let count = from;
    const step = (): void => {
      count += stepOf(goal - count);
      grid.setCount(count);
      if (count < goal) return;
      scope.clear(step);
      grid.setData(grid.getTemplate(), goal);
    };
    scope.every(STEP, step);
  }
}
