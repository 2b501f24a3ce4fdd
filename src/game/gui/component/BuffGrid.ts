import { Path } from '../../PathConst';
import { CoolGrid } from './CoolGrid';

/** A row of something that helps or hinders for a while. */
export interface BuffRow {
  readonly buff_id: number;
  readonly icon: string;
}

/** A cell for something that helps or hinders for a while. It has no ground. @public */
export class BuffGrid extends CoolGrid {
  /** What it shows. */
  row: BuffRow | null = null;

  /** Id of what it shows; 0 for nothing. */
  get id(): number {
    return this.row?.buff_id ?? 0;
  }

  setData(row: BuffRow | null | undefined): void {
    this.clear();
    if (this.ground) this.ground.visible = false;
    this.row = row ?? null;
    if (row) this.setIcon(`${Path.icon}${row.icon}.png`);
  }
}
