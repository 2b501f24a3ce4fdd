import type { GameApp } from '../../../GameApp';
import type { Picture } from '../../../engine';
import { pairsOf } from '../../data/pairs';
import { Template, type Row } from '../../data/Template';
import { showRow } from './showRow';
import { TemplateInfoGrid } from './TemplateInfoGrid';

/** An item and how many of it. */
export interface Reward {
  id: number;
  num: number;
}

/** Reads a list of pairs: item, count, item, count … */
export const rewardsOf = (pairs: readonly number[] | null | undefined): Reward[] => pairsOf(pairs ?? []).map(([id, num]) => ({ id, num }));

/** Cells for what is won, each in the place of a picture of the view. Those beyond the rewards are hidden, as `showRow` does it. */
export class RewardRow {
  readonly grids: TemplateInfoGrid<Row<'tb_item'>>[];

  constructor(app: GameApp, places: readonly Picture[]) {
    this.grids = places.map((place) => new TemplateInfoGrid<Row<'tb_item'>>(app).init(place));
  }

  /** Shows pairs of item and count, as many as there are cells. */
  show(pairs: readonly number[] | null | undefined): void {
    const rewards = rewardsOf(pairs).slice(0, this.grids.length);
    this.grids.forEach((grid, place) => {
      const reward = rewards[place];
      if (reward) grid.setData(Template.getItemTempById(reward.id), reward.num);
      else grid.clear();
    });
    showRow(this.grids, rewards.length);
  }

  /** For whoever makes a row at each opening of a view that stays. */
  destroy(): void {
    for (const grid of this.grids) grid.destroy();
  }
}
