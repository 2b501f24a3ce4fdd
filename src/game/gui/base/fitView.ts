import { SceneView, ScrollPanel, Tween, type Node } from '../../../engine';
import type { Edge } from '../../../engine/scene/format';
import { fitEdges } from '../component/softEdges';

/** The area that pages fill, in design pixels, and how far its top and bottom lie beyond the 1280 of the design. */
export interface Screen {
  width: number;
  height: number;
  top: number;
  bottom: number;
}

/** By how much a node at an edge was moved and grew when its view was last fitted. Code may have moved it since. */
const fitted = new WeakMap<Node, { moved: number; grown: number }>();

/** Puts a page's view in the middle of the screen, as large as it can be whole, and what keeps to an edge at the screen's. */
export function fitView(view: Node, { width, height, top, bottom }: Screen): void {
  const scale = Math.min(width / view.width, height / view.height);
  view.setScale(scale);
  view.moveTo((width - view.width * scale) / 2, (height - view.height * scale) / 2);
  if (!(view instanceof SceneView)) return;
  const shift = (edge?: Edge): number => (edge === 'top' ? -top : edge === 'bottom' ? bottom : 0);
  for (const { node, edge, within } of view.edges) {
    const before = fitted.get(node) ?? { moved: 0, grown: 0 };
    const grown = edge === 'fill' ? bottom - shift(within) : 0;
    const moved = edge === 'fill' ? grown * node.anchorY : shift(edge) - shift(within);
    if (moved === before.moved && grown === before.grown) continue;
    // It would go on to where it belonged before.
    Tween.finish(node);
    node.y += moved - before.moved;
    fitted.set(node, { moved, grown });
    if (grown === before.grown) continue;
    node.height += grown - before.grown;
    if (node instanceof ScrollPanel) fitEdges(node);
  }
}
