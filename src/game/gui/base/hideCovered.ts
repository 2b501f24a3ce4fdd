import type { Node } from '../../../engine';
import { Page } from './Page';

/**
 * Has nothing drawn that lies behind a page whose ground fills the screen, neither the pages and layers beneath it nor its veil;
 * and lets the veils of all others darken the screen no more than one would.
 * It looks anew before each frame, so no page has to tell when it comes and goes. They stay as they are in every other way.
 */
export function hideCovered(layers: Node): void {
  let covered = false;
  let light = 1;
  for (let at = layers.children.length - 1; at >= 0; at--) {
    const pages = layers.children[at].children;
    for (let place = pages.length - 1; place >= 0; place--) {
      const page = pages[place];
      page.renderable = !covered;
      if (covered || !(page instanceof Page)) continue;
      covered = page.covers;
      light = page.dim(light, !covered);
    }
  }
}
