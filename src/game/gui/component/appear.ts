import { Tween, type EaseName, type Node } from '../../../engine';
import type { PageScope } from '../base/PageScope';

export interface AppearOptions {
  /** Its size at first, as a part of its own: 0 lets it grow, more than 1 lets it fall into its place. */
  from?: number;
  duration?: number;
  ease?: EaseName;
  /** Milliseconds before it shows at all. */
  delay?: number;
  end?: () => void;
}

/** The size that each part has in its scene; it may come again before it has reached it. */
const sizes = new WeakMap<Node, number>();

/** Shows a part of a page, which grows out of its anchor. */
export function appear(scope: PageScope, part: Node, { from = 0, duration = 300, ease = 'backOut', delay = 0, end }: AppearOptions = {}): void {
  Tween.stop(part);
  const size = sizes.get(part) ?? part.scaleX;
  sizes.set(part, size);
  part.visible = !delay;
  part.setScale(from * size);
  const show = (): void => {
    part.visible = true;
    scope.tween(part, { scaleX: size, scaleY: size }, duration, { ease, end });
  };
  if (delay) scope.after(delay, show);
  else show();
}
