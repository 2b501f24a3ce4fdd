import type { Container, RenderGroup } from 'pixi.js';
import type { Node } from './Node';

/** The pens with which a node draws, and cuts holes, show where it does. */
const shows = (part: Container): boolean => (part as Node).isShown ?? (part.parent as Node | null)?.isShown ?? false;

/** Whether anything that shows has changed since it was last drawn. Each part that is drawn apart keeps lists of its own. */
export function differs(root: Node): boolean {
  const group: RenderGroup | undefined = root.renderGroup;
  if (!group || group.structureDidChange) return true;
  for (const { list, index } of [group.childrenRenderablesToUpdate, ...Object.values(group.childrenToUpdate)]) {
    for (let place = 0; place < index; place++) if (shows(list[place])) return true;
  }
  return group.renderGroupChildren.some(({ root }) => shows(root) && differs(root as Node));
}
