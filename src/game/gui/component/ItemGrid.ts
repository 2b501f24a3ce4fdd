import { Item } from '../../object/Item';
import { TemplateGrid } from './TemplateGrid';

/** A cell for a place of a bag. It changes with what lies there. */
export class ItemGrid extends TemplateGrid {
  private shown: Item | undefined;
  private still = false;

  /** The place that it shows. */
  get item(): Item | undefined {
    return this.shown;
  }

  /** Lets it show the next places as they are now, whatever happens to them. @public */
  setNeedEffectOpen(still: boolean): void {
    this.still = still;
  }

  /** Shows what lies in a place of a bag. */
  override setData(item: Item | TemplateGrid['row'] | undefined): void {
    if (!(item instanceof Item)) return this.clear2();
    if (item !== this.shown) {
      this.forget();
      if (!this.still) item.on(Item.CHANGED, this.refresh);
      this.shown = item;
    }
    super.setData(item.getT(), item.count);
  }

  /** Shows nothing any more. */
  clear2(): void {
    this.clear();
    this.forget();
  }

  override destroy(): void {
    this.forget();
    super.destroy();
  }

  private readonly refresh = (): void => this.setData(this.shown);

  private forget(): void {
    this.shown?.off(Item.CHANGED, this.refresh);
    this.shown = undefined;
  }
}
