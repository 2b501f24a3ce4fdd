import type { Item } from '../../../object/Item';
import { Cell } from '../../base/Cell';
import { ItemGrid } from '../../component/ItemGrid';
import { TweenBtnEff } from '../../component/TweenBtnEff';

/** A place of the bag, with what lies there. */
export class BeiBaoRender extends Cell('component.BeiBao_TUI') {
  private readonly grid = new ItemGrid(this.app).init(this.view.grid);

  /** An empty place has no item. */
  override show({ item, chosen }: { item?: Item; chosen: boolean }): void {
    const { image_select, box_content } = this.view;
    this.grid.setData(item);
    if (chosen && !image_select.visible) TweenBtnEff.BtnTweenTwo(box_content);
    image_select.visible = chosen;
  }
}
