import { Tween, type List, type Node } from '../../../engine';
import type { PageScope } from '../base/PageScope';

export interface SlideOptions {
  /** Where each comes from, and where it comes to rest. */
  from: number;
  to?: number;
  /** Milliseconds before the first sets out, from one to the next, and on the way. */
  delay?: number;
  step?: number;
  duration?: number;
}

/** Lets parts of a page slide in from the side, one after the other. */
export function slideIn(scope: PageScope, parts: readonly Node[], { from, to = 0, delay = 0, step = 150, duration = 250 }: SlideOptions): void {
  parts.forEach((part, place) => {
    Tween.stop(part);
    part.x = from;
    scope.tween(part, { x: to }, duration, { ease: 'sineOut', delay: delay + step * place });
  });
}

/** Lets the cells of a list slide in from the left, one after the other, each to its column. */
export function slideCells<Cell extends Node>(
  scope: PageScope,
  list: List,
  { delay = 0, step = 80, end }: { delay?: number; step?: number; end?: (cell: Cell) => void } = {},
): void {
  const columns = Math.max(1, list.columns);
  list.cells.forEach((cell, place) => {
    const rest = cell.anchorX * cell.width + (place % columns) * (cell.width + list.spaceX);
    Tween.stop(cell);
    cell.x = rest - list.width;
    scope.tween(cell, { x: rest }, 300, { ease: 'sineOut', delay: delay + step * place, end: () => end?.(cell as Cell) });
  });
}

/** Lets a cell leave its list to the left, or to the right for 1, and those below it move up. Then the list shows what it holds now. */
export function slideOut(scope: PageScope, list: List, place: number, refill: () => void, side: -1 | 1 = -1): void {
  const cell = list.cell(place);
  if (!cell) return refill();
  const rest = cell.anchorX * cell.width;
  const below = list.cells.slice(list.cells.indexOf(cell) + 1);
  const step = below.length ? below[0].y - cell.y : 0;
  scope.tween(cell, { x: rest + side * list.width }, 200, { ease: 'sineIn' });
  for (const next of below) scope.tween(next, { y: next.y - step }, 150, { ease: 'sineOut', delay: 180 });
  scope.after(350, () => {
    cell.x = rest;
    refill();
  });
}
