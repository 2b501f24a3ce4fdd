import { Label, Picture } from '../../../engine';
import { EnumToString } from '../../data/EnumToString';
import { CoolGrid } from './CoolGrid';

const COLOR = '#ffffff';
const HEIGHT = 32;
const LETTERS = 26;
/** Letters of a count in a small cell. */
const SMALLEST = 20;
/** Cells from this width on have a count of full size. */
const LARGE = 96;
/** Room on both sides of a count. */
const ROOM = 8;
/** Room between the corner with the count and the edge of the cell. */
const EDGE = 3;

/** A cell that says how many, on a dark corner. */
export class StackGrid extends CoolGrid {
  private corner: Picture | undefined;
  private number: Label | undefined;

  /** Shows a count, shortened when it is large; 0 shows none. */
  setCount(count: number): void {
    if (count || this.number) this.setCountText(count ? EnumToString.sampleNum(count) : '');
  }

  override clear(): void {
    this.setCount(0);
    super.clear();
  }

  /** Shows a text in the place of the count. */
  protected setCountText(text: string, color = COLOR): void {
    this.corner ??= this.addChild(Object.assign(new Picture('ui/tongyong/kit_corner.png'), { anchorX: 1, anchorY: 1, height: HEIGHT, noInput: true }));
    this.number ??= this.corner.addChild(Object.assign(new Label(), { x: ROOM, height: HEIGHT, valign: 'middle', fontSize: LETTERS, bold: true }));
    this.number.color = color;
    this.number.text = text;
    this.corner.visible = !!text;
    this.corner.width = this.number.width + 2 * ROOM;
    this.sizeChanged();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    const { corner, width, height } = this;
    corner?.moveTo(width - EDGE, height - EDGE);
    // A long count stays in its cell as long as it can be read.
    corner?.setScale(Math.max(SMALLEST / LETTERS, Math.min(1, width / LARGE, (width - 2 * EDGE) / corner.width)));
  }
}
