import { Tween, type Node } from '../../../engine';
import type { PageScope } from '../base/PageScope';
import { TweenBtnEff } from './TweenBtnEff';

/** Milliseconds in which a bubble grows, and shrinks again. */
const GROW = 300;

export interface HelpBox {
  /** The question mark. */
  button: Node;
  /** What it explains. */
  box: Node;
  /** Lies over the page while the box shows: a tap on it closes. */
  catcher: Node;
  /** The box grows out of its anchor; otherwise it rises into its place. */
  grows?: boolean;
}

/** Lets a question mark open and close what explains a page. It starts closed. */
export function helpBox(scope: PageScope, { button, box, catcher, grows = false }: HelpBox): void {
  let isOpen = false;
  const show = (): void => void (box.visible = isOpen);
  const toggle = (): void => {
    isOpen = !isOpen;
    Tween.finish(box);
    if (isOpen) show();
    catcher.visible = isOpen;
    if (grows) scope.tween(box, { scaleX: Number(isOpen), scaleY: Number(isOpen) }, GROW, { ease: isOpen ? 'backOut' : 'backIn', end: show });
    else if (isOpen) TweenBtnEff.openBox(box);
    else show();
  };
  box.visible = catcher.visible = false;
  if (grows) box.setScale(0);
  scope.click(button, toggle);
  scope.pick(catcher, toggle);
}
