import type { RenderGroup } from 'pixi.js';

/** Has a node that is drawn from a bitmap drawn anew when something in it changed; the library leaves that to whoever changes it. */
export function keepFresh(group: RenderGroup): void {
  let stale = true;
  Object.defineProperty(group, 'textureNeedsUpdate', {
    // Asked before a frame collects the changes, and again once they are collected: the first answer counts.
    get: () => (stale ||= hasChanged(group)),
    set: (value: boolean) => (stale = value),
    configurable: true,
    enumerable: true,
  });
}

function hasChanged(group: RenderGroup): boolean {
  return (
    group.structureDidChange ||
    group.childrenRenderablesToUpdate.index > 0 ||
    Object.values(group.childrenToUpdate).some((depth) => depth.index > 0) ||
    group.renderGroupChildren.some(hasChanged)
  );
}
