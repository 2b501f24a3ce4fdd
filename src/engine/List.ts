import { tell } from './ControlEvents';
import type { PointerHit } from './Input';
import type { Node } from './Node';
import { ScrollPanel } from './ScrollPanel';

declare module './ControlEvents' {
  interface ControlEvents {
    /** A cell of a list was tapped. */
    cellClick: [index: number];
  }
}

/** A cell takes its record by this property, unless the list has a `render`. */
export type ListCell = Node & { dataSource?: unknown };

/**
 * Shows records in cells, in rows and columns, and scrolls. It has only the cells that can be seen, and hands them on while it scrolls.
 * Tells "cellClick" with the index of a cell that was clicked, and "select" when another one is selected.
 */
export class List extends ScrollPanel {
  /** What its cells are made of. */
  cellClass: (new () => Node) | null = null;
  /** Makes a cell, where a class alone doesn't do. */
  makeCell: () => Node = () => {
    if (!this.cellClass) throw new Error('A list needs its cellClass before its records.');
    return new this.cellClass();
  };
  /** Draws a record in a cell; without it the cell's `dataSource` takes the record. */
  render: ((cell: never, record: never, index: number) => void) | null = null;

  private records: readonly unknown[] = [];
  private readonly shown = new Map<number, Node>();
  /** Cells that nothing needs at the moment. */
  private spare: Node[] = [];
  private cellSize: { width: number; height: number } | null = null;
  private columnCount = 0;
  private rowCount = 0;
  private gapX = 0;
  private gapY = 0;
  private selected = -1;

  constructor() {
    super();
    this.on('click', (hit) => this.clicked(hit));
  }

  /** What it shows. Writing it hands every cell its record, and keeps the place to which it has scrolled. */
  get array(): readonly unknown[] {
    return this.records;
  }

  set array(records: readonly unknown[] | null) {
    this.records = records ?? [];
    if (this.selected >= this.records.length) this.selected = -1;
    this.layOut(true);
  }

  /** Hands every cell its record again. */
  refresh(): void {
    this.layOut(true);
  }

  /** Cells side by side in a list that scrolls down; 0 for as many as fit. */
  get columns(): number {
    return this.columnCount;
  }

  set columns(value: number) {
    this.columnCount = value;
    this.layOut();
  }

  /** Cells one below the other in a list that scrolls across; 0 for as many as fit. One row alone scrolls across. */
  get rows(): number {
    return this.rowCount;
  }

  set rows(value: number) {
    this.rowCount = value;
    if (value === 1 && this.columnCount !== 1) this.direction = 'across';
    this.layOut();
  }

  get spaceX(): number {
    return this.gapX;
  }

  set spaceX(value: number) {
    this.gapX = value;
    this.layOut();
  }

  get spaceY(): number {
    return this.gapY;
  }

  set spaceY(value: number) {
    this.gapY = value;
    this.layOut();
  }

  /** Index of the selected record, -1 for none. */
  get selectedIndex(): number {
    return this.selected;
  }

  set selectedIndex(value: number) {
    this.choose(value, false);
  }

  /** The cells that it has at the moment, in the order of their records. */
  get cells(): Node[] {
    return [...this.shown].sort(([a], [b]) => a - b).map(([, cell]) => cell);
  }

  /** Index of the record in the first cell that shows. @public */
  get startIndex(): number {
    if (!this.records.length) return 0;
    const { lanes, step } = this.grid();
    return Math.min(Math.max(Math.floor(this.scrollBar.value / step), 0) * lanes, this.records.length - 1);
  }

  /** The cell of a record, or null while it is out of sight. */
  cell(index: number): Node | null {
    return this.shown.get(index) ?? null;
  }

  /** Scrolls until a record comes first, as far as there are records behind it. */
  scrollToIndex(index: number, duration = 0, end?: () => void): void {
    const { lanes, step } = this.records.length ? this.grid() : { lanes: 1, step: 0 };
    this.scrollTo(Math.floor(index / lanes) * step, duration, end);
  }

  override destroy(): void {
    for (const cell of this.spare) cell.destroy();
    this.spare = [];
    super.destroy();
  }

  override get reach(): number {
    if (!this.records.length) return 0;
    const { lines, step, gap } = this.grid();
    return lines * step - gap;
  }

  protected override scrolled(): void {
    super.scrolled();
    this.layOut();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.layOut();
  }

  /** Cells lie in lanes beside each other, in lines one after the other; a step leads from one line to the next. */
  private grid(): { lanes: number; lines: number; step: number; gap: number; laneStep: number } {
    const { width, height } = this.sizeOfCell();
    const down = this.direction === 'down';
    const gap = down ? this.gapY : this.gapX;
    const laneGap = down ? this.gapX : this.gapY;
    const laneStep = (down ? width : height) + laneGap;
    const fitting = Math.floor(((down ? this.width : this.height) + laneGap) / laneStep);
    const lanes = (down ? this.columnCount : this.rowCount) || Math.max(fitting, 1);
    return { lanes, lines: Math.ceil(this.records.length / lanes), step: (down ? height : width) + gap, gap, laneStep };
  }

  /** All cells are as large as the first one. */
  private sizeOfCell(): { width: number; height: number } {
    if (!this.cellSize) {
      const cell = this.makeCell();
      const size = { width: cell.width * cell.scaleX, height: cell.height * cell.scaleY };
      if (!(size.width > 0 && size.height > 0)) throw new Error(`Cells of a list need a size; ${cell.constructor.name} has ${size.width} × ${size.height}.`);
      this.cellSize = size;
      this.spare.push(cell);
    }
    return this.cellSize;
  }

  /** Gives every record in sight a cell. */
  private layOut(fresh = false): void {
    // Its size and its properties come before its records.
    if (!this.records.length && !this.shown.size) return;
    const { lanes, lines, step } = this.grid();
    const { value } = this.scrollBar;
    const count = Math.ceil(this.room / step) + 1;
    const first = Math.min(Math.max(Math.floor(value / step), 0), Math.max(lines - count, 0));
    const start = first * lanes;
    const end = Math.min((first + count) * lanes, this.records.length);
    for (const [index, cell] of this.shown) {
      if (index >= start && index < end) continue;
      this.shown.delete(index);
      this.spare.push(cell);
    }
    for (let index = start; index < end; index++) {
      const present = this.shown.get(index);
      const cell = present ?? this.spare.pop() ?? this.makeCell();
      this.shown.set(index, cell);
      this.place(cell, index);
      if (!present || fresh) this.fill(cell, index);
    }
    for (const cell of this.spare) cell.removeSelf();
  }

  /** In a single row or column the other coordinate is the page's, once the cell is in: cells slide in from the side. */
  private place(cell: Node, index: number): void {
    const { lanes, step, laneStep } = this.grid();
    const { width, height } = this.sizeOfCell();
    const down = this.direction === 'down';
    const along = Math.floor(index / lanes) * step;
    const aside = (index % lanes) * laneStep;
    if (down || lanes > 1 || !cell.parent) cell.y = (down ? along : aside) + cell.anchorY * height;
    if (!down || lanes > 1 || !cell.parent) cell.x = (down ? aside : along) + cell.anchorX * width;
    if (!cell.parent) this.addChild(cell);
  }

  private fill(cell: Node, index: number): void {
    if (this.render) this.render(cell as never, this.records[index] as never, index);
    else (cell as ListCell).dataSource = this.records[index];
  }

  private clicked(hit: PointerHit): void {
    const point = hit.at(this);
    for (const [index, cell] of this.shown) {
      const inCell = cell.fromParent(point);
      if (!cell.visible || !cell.hits(inCell.x, inCell.y)) continue;
      tell(this, 'cellClick', index);
      this.choose(index, true);
      return;
    }
  }

  private choose(index: number, byFinger: boolean): void {
    if (index === this.selected) return;
    this.selected = index;
    tell(this, 'select', index, byFinger);
  }
}
