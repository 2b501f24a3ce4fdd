import type { GameApp } from '../../../../GameApp';
import { Node, runtime, type Label } from '../../../../engine';
import { EnumToString } from '../../../data/EnumToString';
import { Template, type Row } from '../../../data/Template';
import { createView } from '../../base/createView';
import type { Reward } from '../../component/rewards';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

/** Milliseconds between two steps of a count that doubles. */
const STEP = 30;
const stepOf = (left: number): number => (left > 10 ? 10 : left > 5 ? 5 : 1);

/** One thing that was won, and its name. */
export class ItemRewardRender extends Node {
  private readonly grid: TemplateInfoGrid<Row<'tb_item'>>;
  private readonly lab_name: Label;
  private curNum = 0;
  private goal = 0;

  constructor(app: GameApp) {
    super();
    const view = this.addChild(createView('component.BeiBao_T1UI'));
    this.lab_name = view.lab_name;
    this.grid = new TemplateInfoGrid(app);
    this.grid.init(view.img_bg);
    this.setSize(view.width, view.height);
  }

  set dataSource({ id, num }: Reward) {
    const { grid } = this;
    runtime.clock.clear(this, this.roll);
    // Where a reward was doubled, its count runs up.
    if (grid.entry === id && num === 2 * grid.getCurCount()) {
      this.curNum = grid.getCurCount();
      this.goal = num;
      runtime.clock.loop(this, STEP, this.roll);
      return;
    }
    const row = Template.getItemTempById(id);
    grid.setData(row, num);
    this.lab_name.text = EnumToString.getLimitStr(row?.name ?? '', 12);
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private readonly roll = (): void => {
    this.curNum += stepOf(this.goal - this.curNum);
    this.grid.setCount(this.curNum);
    if (this.curNum < this.goal) return;
    runtime.clock.clear(this, this.roll);
    this.grid.setData(this.grid.getTemplate(), this.goal);
  };
}
