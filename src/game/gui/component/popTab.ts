import { Tween, type Node } from '../../../engine';
import type { PageScope } from '../base/PageScope';

/** Lets a tab answer a tap. It grows from the middle of its foot, where it stands on its bar. */
export function popTab(scope: PageScope, tab: Node): void {
  if (Tween.isMoving(tab)) return;
  const { x, y, width, height } = tab;
  Object.assign(tab, { scaleX: 0.85, scaleY: 0.85, x: x + 0.075 * width, y: y + 0.15 * height });
  scope.tween(tab, { scaleX: 1, scaleY: 1, x, y }, 400, { ease: 'backOut' });
}
