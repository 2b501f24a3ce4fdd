import type { Node } from '../../../engine';
import type { PageScope } from './PageScope';

/** Puts a part of a page into its view, right over the ground and under the bars, until the scope ends. */
export function attach(scope: PageScope, view: Node & { image_back: Node }, part: Node): void {
  view.addChildAt(part, view.getChildIndex(view.image_back) + 1);
  part.visible = true;
  scope.add(() => part.removeSelf());
}

/** Puts a part of a page into the box that holds the open tab, until the scope ends. */
export function hang(scope: PageScope, box: Node, part: Node): void {
  box.addChild(part);
  part.visible = true;
  scope.add(() => part.removeSelf());
}
