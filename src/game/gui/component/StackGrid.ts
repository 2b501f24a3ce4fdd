import { Label } from '../../../engine';
import { EnumToString } from '../../data/EnumToString';
import { CoolGrid } from './CoolGrid';

const COLOR = '#fbf7ee';

/** A cell that says how many. */
export class StackGrid extends CoolGrid {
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
    this.number ??= this.addChild(Object.assign(new Label(), { width: 85, anchorX: 1, anchorY: 1, align: 'right', fontSize: 20, bold: true, stroke: 2, strokeColor: '#000000', noInput: true }));
    this.number.color = color;
    this.number.text = text;
    this.sizeChanged();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.number?.moveTo(this.width - 7, this.height - 5);
  }
}
