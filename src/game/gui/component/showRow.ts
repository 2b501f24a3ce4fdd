import type { Node } from '../../../engine';

/**
 * Shows the first so many of a row of controls, and hides the others. Where the scene anchors the box of the row in its middle,
 * those that show stay in the middle of their place.
 */
export function showRow(row: readonly Node[], count: number): void {
  row.forEach((part, place) => (part.visible = place < count));
  const [first, second = first] = row;
  const box = first.parent as Node | null;
  if (box?.anchorX) box.width = Math.max(0, count - 1) * (second.x - first.x) + first.width + 2 * first.x;
}
