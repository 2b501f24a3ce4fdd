import type { List, Node } from '../../../engine';

/** The place that a list has brought into sight last. */
const shown = new WeakMap<List, number>();

/**
 * The cell at a place of a list, for a hand. The list scrolls there once. Nothing while the cell doesn't show as a whole: beside it a tap would
 * open something else.
 */
export function cellInSight(list: List, place: number): Node | undefined {
  const whole = (): Node | undefined => {
    const cell = list.cell(place);
    const top = cell ? cell.y - cell.anchorY * cell.height - list.scrollBar.value : -1;
    return cell && top >= 0 && top + cell.height <= list.height + 1 ? cell : undefined;
  };
  if (shown.get(list) !== place && !whole()) list.scrollToIndex(place);
  shown.set(list, place);
  return whole();
}

/** Lets a list scroll once more for a hand: the player comes back to it. */
export const leadAnew = (list: List): void => void shown.delete(list);
