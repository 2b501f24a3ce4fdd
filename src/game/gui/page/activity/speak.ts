import type { Node } from '../../../../engine';
import type { PageScope } from '../../base/PageScope';
import { appear, type AppearOptions } from '../../component/appear';

/** Milliseconds in which a bubble goes. */
const GO = 300;

/** What lets go each bubble that shows. */
const hushes = new WeakMap<Node, () => void>();

/** Lets a bubble go before its time. */
export const hush = (bubble: Node): void => hushes.get(bubble)?.();

/** Lets a bubble grow, stay for some milliseconds and go again. */
export function speak(scope: PageScope, bubble: Node, stay: number, options: AppearOptions): void {
  hush(bubble);
  const saying = scope.part();
  const go = (): void => {
    if (!saying.open) return;
    saying.end();
    scope.tween(bubble, { scaleX: 0, scaleY: 0 }, GO, { ease: 'sineOut', end: () => (bubble.visible = false) });
  };
  hushes.set(bubble, go);
  appear(saying, bubble, { ...options, end: () => saying.after(stay, go) });
}
