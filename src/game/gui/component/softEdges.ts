import type { ScrollPanel } from '../../../engine';
import type { PageScope } from '../base/PageScope';
import { DisplayU } from './DisplayU';

/** Fits the soft edges of a list, where it has some, to another size. */
export function fitEdges(panel: ScrollPanel): void {
  if (!DisplayU.isSoft(panel)) return;
  DisplayU.onScrollChange(panel, DisplayU.MASK_TYPE_NULL);
  DisplayU.onScrollChange(panel, DisplayU.MASK_TYPE_RESET);
}

/** Lets the edges of a list fade while there is more beyond them. Its parent holds nothing else. Call it when the list has its records. */
export function softEdges(scope: PageScope, panel: ScrollPanel): void {
  const change = panel.direction === 'across' ? DisplayU.onHScrollChange : DisplayU.onScrollChange;
  change(panel, DisplayU.MASK_TYPE_RESET);
  scope.on(panel.scrollBar, 'change', () => change(panel));
  scope.add(() => change(panel, DisplayU.MASK_TYPE_NULL));
}
