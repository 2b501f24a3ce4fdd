import { tell } from './ControlEvents';
import type { PointerHit } from './Input';
import { Node } from './Node';
import { Tween } from './Tween';

/** What a carousel turns; it uses of these whatever the cell has. */
export interface CarouselCell extends Node {
  /** The entry that it shows. */
  dataSource?: unknown;
  /** Hears whether it is the one in the middle. */
  isActive?(active: boolean): void;
  /** Runs when the cell in the middle is tapped. */
  onClick?(): void;
}

export interface CarouselOptions {
  makeCell: () => CarouselCell;
  /** Cells one below the other instead of side by side. */
  vertical?: boolean;
  /** Scale of the cell in the middle, and of the others. */
  activeScale?: number;
  otherScale?: number;
  /** Pixels between two cells; below 0 they overlap. */
  space?: number;
  /** After the last entry comes the first. */
  loop?: boolean;
}

/** Where a cell is: 1, 2 and 3 show, 0 and 4 lie just outside; -1 is nowhere. */
type Slot = -1 | 0 | 1 | 2 | 3 | 4;
const middle = 2;

/**
 * Shows an entry large in the middle and its neighbours beside it; a swipe or a tap on a neighbour moves on by one.
 * Tells "change" after each such move, but not when code sets the index.
 */
export class Carousel extends Node {
  /** Milliseconds that a move takes. */
  static readonly SCROLL_TIME = 200;
  /** Pixels that a finger moves before it is a swipe. */
  static readonly SWIPE = 5;

  private readonly options: Required<CarouselOptions>;
  private readonly cells: { cell: CarouselCell; slot: Slot }[];
  private readonly cellLength: number;
  private entries: readonly unknown[] = [];
  private selected = 0;
  private moving = false;
  private pressedAt: number | null = null;

  constructor(options: CarouselOptions) {
    super();
    this.options = { vertical: false, activeScale: 1, otherScale: 1, space: 0, loop: false, ...options };
    const { vertical, activeScale, space, makeCell } = this.options;
    this.cells = Array.from({ length: 4 }, () => ({ cell: makeCell(), slot: -1 }));
    for (const entry of this.cells) {
      entry.cell.anchorX = entry.cell.anchorY = 0.5;
      entry.cell.on('click', () => this.moveTowards(entry.slot));
    }
    const { width, height } = this.cells[0].cell;
    this.cellLength = vertical ? height : width;
    const length = 3 * this.cellLength + 2 * space;
    if (vertical) this.setSize(width * activeScale, length);
    else this.setSize(length, height * activeScale + 60);
    this.clipped = true;
    this.on('press', (hit) => (this.pressedAt = hit.stageX));
    this.on('release', (hit) => this.swipe(hit));
  }

  get array(): readonly unknown[] {
    return this.entries;
  }

  set array(value: readonly unknown[] | null) {
    this.entries = value ?? [];
    this.redraw();
  }

  /** Index of the entry in the middle. */
  get selectIndex(): number {
    return this.selected;
  }

  set selectIndex(value: number) {
    this.selected = value;
    this.redraw();
  }

  /** Moves on to the next entry, or back to the one before. Does nothing while it moves, or where there is none. */
  step(forward: boolean): void {
    const by = forward ? 1 : -1;
    const next = this.around(this.selected + by);
    if (this.moving || next === null) return;
    this.selected = next;
    this.moving = true;
    this.show(next + by, forward ? 4 : 0);
    const leaving = forward ? 0 : 4;
    for (const entry of this.cells) {
      if (entry.slot === -1) continue;
      entry.slot = (entry.slot - by) as Slot;
      const { cell, slot } = entry;
      const scale = slot === middle ? this.options.activeScale : this.options.otherScale;
      if (slot === middle) this.addChild(cell);
      Tween.to(cell, { [this.options.vertical ? 'y' : 'x']: this.placeOf(slot), scaleX: scale, scaleY: scale }, Carousel.SCROLL_TIME, {
        ease: 'sineOut',
        end: () => {
          cell.isActive?.(slot === middle);
          if (slot === leaving) this.takeOut(entry);
          // All cells arrive in the same frame; the one in the middle speaks for them.
          if (slot === middle) this.arrived();
        },
      });
    }
  }

  /** Moves by one towards a slot; a tap on the middle is the cell's own. */
  moveTowards(slot: number): void {
    if (slot === middle) this.cells.find((entry) => entry.slot === middle)?.cell.onClick?.();
    else if (slot >= 0) this.step(slot > middle);
  }

  override destroy(): void {
    for (const { cell } of this.cells) cell.destroy();
    super.destroy();
  }

  private arrived(): void {
    this.moving = false;
    tell(this, 'change');
  }

  private redraw(): void {
    this.moving = false;
    for (const entry of this.cells) this.takeOut(entry);
    for (const slot of [1, 3, 2] as const) this.show(this.selected + slot - middle, slot);
  }

  private takeOut(entry: { cell: CarouselCell; slot: Slot }): void {
    Tween.stop(entry.cell);
    entry.slot = -1;
    entry.cell.removeSelf();
  }

  /** Puts an entry into a slot, if there is one at that index. */
  private show(at: number, slot: Slot): void {
    const index = this.around(at);
    const entry = this.cells.find((free) => free.slot === -1);
    if (index === null || !entry) return;
    const { cell } = entry;
    const active = index === this.selected && slot > 0 && slot < 4;
    entry.slot = slot;
    cell.dataSource = this.entries[index];
    if (this.options.vertical) cell.moveTo(this.width / 2, this.placeOf(slot));
    else cell.moveTo(this.placeOf(slot), this.height / 2);
    cell.setScale(active ? this.options.activeScale : this.options.otherScale);
    if (active) this.addChild(cell);
    else this.addChildAt(cell, 0);
    cell.isActive?.(active);
  }

  /** An index within the entries, or null. */
  private around(index: number): number | null {
    const { length } = this.entries;
    if (this.options.loop && length) return (index + length) % length;
    return index >= 0 && index < length ? index : null;
  }

  private placeOf(slot: Slot): number {
    const { space } = this.options;
    return (slot - 0.5) * this.cellLength + (slot - 1) * space;
  }

  private swipe(hit: PointerHit): void {
    if (this.pressedAt === null) return;
    const distance = hit.stageX - this.pressedAt;
    this.pressedAt = null;
    if (Math.abs(distance) <= Carousel.SWIPE) return;
    hit.finger.spent = true;
    this.step(distance < 0);
  }
}
