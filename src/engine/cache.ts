import type { Renderer, RenderGroup } from 'pixi.js';

/** How often the graphics hardware has forgotten all bitmaps. */
let losses = 0;

/** Has the bitmaps of a renderer drawn anew after a phone has taken its memory away, as it does while the game is in the background. */
export function surviveLosses(renderer: Renderer): void {
  renderer.runners.contextChange.add({ contextChange: () => losses++ });
}

/** Has a node that is drawn from a bitmap drawn anew when something in it changed; the library leaves that to whoever changes it. */
export function keepFresh(group: RenderGroup): void {
  let stale = true;
  let drawnAfter = losses;
  Object.defineProperty(group, 'textureNeedsUpdate', {
    // Asked before a frame collects the changes, and again once they are collected: the first answer counts.
    get: () => (stale ||= losses > drawnAfter || hasChanged(group)),
    set(value: boolean) {
      stale = value;
      drawnAfter = losses;
    },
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
