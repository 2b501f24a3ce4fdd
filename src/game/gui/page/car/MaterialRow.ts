import type { GameApp } from '../../../../GameApp';
import type { Picture } from '../../../../engine';
import { Template, type Row } from '../../../data/Template';
import { ItemMaterialGrid } from '../../component/ItemMaterialGrid';
import { rewardsOf } from '../../component/rewards';
import { showRow } from '../../component/showRow';

/** Cells for the materials that something costs: how many there are, and how many it takes. */
export class MaterialRow {
  private readonly grids: ItemMaterialGrid<Row<'tb_item'>>[];

  constructor(app: GameApp, places: readonly Picture[]) {
    this.grids = places.map((place) => new ItemMaterialGrid<Row<'tb_item'>>(app).init(place));
  }

  /** Shows pairs of item and count. */
  show(cost: readonly number[]): void {
    const needed = rewardsOf(cost);
    this.grids.forEach((grid, place) => grid.setData(needed[place] && Template.getItemTempById(needed[place].id), needed[place]?.num));
    showRow(this.grids, needed.length);
  }
}
