import type { Node } from '../../../engine';
import type { PageScope } from './PageScope';

/** Puts a part of a page into its view, right over the ground or whatever else lies below all of them, and under the bars, until the scope ends. */
export function attach(scope: PageScope, view: Node & { image_back: Node }, part: Node, below: Node = view.image_back): void {
  view.addChildAt(part, view.getChildIndex(below) + 1);
  part.visible = true;
  scope.add(() => part.removeSelf());
}

/** Puts a part of a page into the box that holds the open tab, until the scope ends. */
export function hang(scope: PageScope, box: Node, part: Node): void {
  box.addChild(part);
  part.visible = true;
  scope.add(() => part.removeSelf());
}
