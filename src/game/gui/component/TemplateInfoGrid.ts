import type { GameApp } from '../../../GameApp';
import { runtime, Picture } from '../../../engine';
import { item } from '../../data/item';
import { blockDollars } from '../../data/shop/moneyRules';
import type { PageContainer } from '../base/PageContainer';
import { PageDef } from '../PageDef';
import { TemplateGrid, type GridRow } from './TemplateGrid';

/** Milliseconds from one step of the arrow to the next. */
const BOB = 200;

/** A cell that tells what its thing is and where to get it, when it is tapped. */
export class TemplateInfoGrid<T extends GridRow = GridRow> extends TemplateGrid<T> {
  private count = 0;
  private arrow: Picture | undefined;

  constructor(app: GameApp) {
    super(app);
    this.on('click', (hit) => {
      if (!this.row) return;
      // A list around it must not take the tap for one of its own.
      hit.stop();
      const { id } = this.row;
      this.layer.open(PageDef.ITEM_DETAILS_PAGE, (page) => page.setData(id, this));
    });
  }

  /** The layer that lies over this cell. Rewards show above all others, and what explains them must not open behind them. */
  private get layer(): PageContainer {
    const { top, topUnder } = this._app.uiRoot;
    let at = this.parent;
    while (at && at !== topUnder) at = at.parent;
    return at ? topUnder : top;
  }

  /** Shows a row; without one nothing changes. A mark above 0 adds an arrow: this one would be better. */
  override setData(row: T | null | undefined, count = 1, mark = 0): void {
    if (!row) return;
    // In each block the same money is worth something else.
    super.setData(row, row.id === item.dollarsByBlock ? blockDollars(count, this._app.player?.GetCurJieQu() ?? 1) : count);
    this.count = count;
    if (mark > 0) this.addArrow();
  }

  getTemplate(): T | null {
    return this.row;
  }

  getCurCount(): number {
    return this.count;
  }

  override clear(): void {
    runtime.clock.clear(this, this.bob);
    this.arrow?.destroy();
    this.arrow = undefined;
    super.clear();
  }

  private addArrow(): void {
    this.arrow = this.addChild(
      Object.assign(new Picture('ui/tongyong/image42.png'), { x: this.width - 5, y: this.height - 5, anchorX: 1, anchorY: 1, noInput: true }),
    );
    runtime.clock.loop(this, BOB, this.bob);
  }

  private readonly bob = (): void => {
    const low = this.height - 5;
    this.arrow!.y = this.arrow!.y === low ? low - 4 : low;
  };
}
