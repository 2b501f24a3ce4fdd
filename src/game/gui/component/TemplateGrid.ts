import { Label } from '../../../engine';
import { Path } from '../../PathConst';
import { StackGrid } from './StackGrid';

/** What a cell needs to know of a thing; rows of items have it. */
export interface GridRow {
  readonly id: number;
  readonly icon: string;
  readonly quality?: number;
}

/** A cell for a row of a table, as a rule an item, and how many of it. */
export class TemplateGrid<T extends GridRow = GridRow> extends StackGrid {
  protected row: T | null = null;
  private key: Label | undefined;

  /** Id of what it shows; 0 for nothing. */
  get entry(): number {
    return this.row?.id ?? 0;
  }

  /** Shows a row, or nothing. */
  setData(row: T | null | undefined, count = 1): void {
    this.clear();
    if (!row) return;
    this.row = row;
    this.setIcon(`${Path.icon}${row.icon}.png`);
    if (row.quality !== undefined) this.setQuality(row.quality);
    this.setCount(count);
  }

  /** Shows a letter in its corner: the key that uses it. @public */
  setKeyCode(text: string): void {
    this.key?.destroy();
    this.key = text
      ? this.addChild(
          Object.assign(new Label(text), {
            x: 12,
            y: 12,
            width: 15,
            height: 15,
            anchorX: 0.5,
            anchorY: 0.5,
            fontSize: 18,
            color: '#ffffff',
            bold: true,
            stroke: 2,
            strokeColor: '#000000',
            align: 'center',
            valign: 'middle',
          }),
        )
      : undefined;
  }

  override clear(): void {
    this.row = null;
    super.clear();
  }
}
