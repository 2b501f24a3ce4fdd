import type { Node, ScrollPanel } from '../../../engine';
import { DisplayU } from './DisplayU';

/** Gives a list and the box that it fills another height. Its soft edges follow when it shows. */
export function stretchList(list: ScrollPanel, height: number): void {
  if (list.height === height) return;
  list.height = (list.parent as Node).height = height;
  if (!list.onStage) return;
  DisplayU.onScrollChange(list, DisplayU.MASK_TYPE_NULL);
  DisplayU.onScrollChange(list, DisplayU.MASK_TYPE_RESET);
}
