/*
 * Fills a list with item cells from a flat array of ids and counts. Each cell keeps one grid
 * around its image and gives it the item's template and count whenever it receives an entry.
 */
import type { Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { rewardsOf } from '../../component/rewards';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { Template } from '../../../data/Template';
import type { List } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';

/** A thing in a list of things. */
export class ShowGrid extends Cell('component.ShowGridUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_item);

  show({ id, num }: { id: number; num: number }): void {
    this.grid.setData(Template.getItemTempById(id), num);
  }
}

/** Shows pairs of item and count in a list. */
export function showThings(app: GameApp, list: List, pairs: readonly number[]): void {
  // The factory comes before the entries, so that cells for the new array are made by it.
  list.makeCell = () => new ShowGrid(app);
  list.array = rewardsOf(pairs);
}
