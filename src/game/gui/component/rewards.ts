import type { GameApp } from '../../../GameApp';
import type { Node, Picture } from '../../../engine';
import { Template, type Row } from '../../data/Template';
import { TemplateInfoGrid } from './TemplateInfoGrid';

/** An item and how many of it. */
export interface Reward {
  id: number;
  num: number;
}

/** Reads a list of pairs: item, count, item, count … */
export const rewardsOf = (pairs: readonly number[] | null | undefined): Reward[] =>
  Array.from({ length: Math.floor((pairs?.length ?? 0) / 2) }, (_, place) => ({ id: pairs![2 * place], num: pairs![2 * place + 1] }));

/** Where a row begins that is to stand in the middle of a place: so many things, each with its share of the way. */
export const rowStart = (count: number, step: number, width: number, left = 0): number => left + (width - count * step) / 2;

export interface RewardRowOptions {
  /** The box that holds the cells, to be kept in the middle of a place. */
  box: Node;
  /** From one cell to the next. */
  step: number;
  /** The place: its width, and where it begins. */
  width: number;
  left?: number;
}

/** Cells for what is won, each in the place of a picture of the view. Those beyond the rewards are hidden. */
export class RewardRow {
  readonly grids: TemplateInfoGrid<Row<'tb_item'>>[];

  constructor(
    app: GameApp,
    places: readonly Picture[],
    private readonly options?: RewardRowOptions,
  ) {
    this.grids = places.map((place) => {
      const grid = new TemplateInfoGrid<Row<'tb_item'>>(app);
      grid.init(place);
      return grid;
    });
  }

  /** Shows pairs of item and count, as many as there are cells. */
  show(pairs: readonly number[] | null | undefined): void {
    const rewards = rewardsOf(pairs).slice(0, this.grids.length);
    this.grids.forEach((grid, place) => {
      const reward = rewards[place];
      grid.visible = !!reward;
      if (reward) grid.setData(Template.getItemTempById(reward.id), reward.num);
      else grid.clear();
    });
    if (!this.options) return;
    const { box, step, width, left } = this.options;
    box.x = rowStart(rewards.length, step, width, left);
  }
}
