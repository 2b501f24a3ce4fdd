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

/** Where rows stand in their scenes. */
const rests = new WeakMap<Node, number>();

/** Keeps a row in the middle of its place while so much of its width is not used. */
export function centreRow(row: Node, unused: number): void {
  if (!rests.has(row)) rests.set(row, row.x);
  row.x = rests.get(row)! + unused / 2;
}

/** Cells for what is won, each in the place of a picture of the view. Those beyond the rewards are hidden. */
export class RewardRow {
  readonly grids: TemplateInfoGrid<Row<'tb_item'>>[];

  constructor(
    app: GameApp,
    places: readonly Picture[],
    /** The box that holds them, to be kept in the middle of its place. */
    private readonly box?: Node,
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
    const [first, second] = this.grids;
    if (this.box) centreRow(this.box, (this.grids.length - rewards.length) * (second.x - first.x) * this.box.scaleX);
  }
}
