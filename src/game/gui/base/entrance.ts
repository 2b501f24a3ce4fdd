import { Tween, type Node } from '../../../engine';

/** Milliseconds in which a dialog grows. */
const GROW = 240;
/** Milliseconds in which it shrinks. */
const SHRINK = 120;
/** Milliseconds in which the bars of a full page slide in. */
const SLIDE = 400;
/** Its size at first and at last. */
const SMALL = 0.7;

/** A view with bars at its upper and lower edge. */
interface Barred extends Node {
  box_top?: Node;
  box_bottom?: Node;
}

/** Lets a view that was laid out come in: as a whole, or bar by bar. bottom tells how far the screen reaches below the design. */
export function enter(view: Barred, whole: boolean, bottom: number): void {
  const { box_top, box_bottom } = view;
  if (whole) {
    Tween.from(view, { scaleX: SMALL * view.scaleX, scaleY: SMALL * view.scaleY }, GROW, { ease: 'backOut' });
    Tween.from(view, { alpha: 0 }, GROW / 2);
  } else {
    if (box_top) Tween.from(box_top, { y: box_top.y - 120 }, SLIDE, { ease: 'sineOut' });
    if (box_bottom) Tween.from(box_bottom, { y: 1300 + bottom }, SLIDE, { ease: 'sineOut' });
  }
}

/** Whether a view is still on its way in. */
export const comesIn = (view: Barred): boolean => [view, view.box_top].some((part) => part && Tween.isMoving(part));

/** Ends an entrance before the view is laid out anew: it would lead to where things belonged before. */
export function endEntrance(view: Barred): void {
  for (const part of [view, view.box_top, view.box_bottom]) if (part) Tween.finish(part);
}

/** Lets a dialog fade, and shrink if it had grown. */
export function fadeOut(view: Node, whole: boolean, end: () => void): void {
  const size = whole ? SMALL : 1;
  Tween.to(view, { scaleX: size * view.scaleX, scaleY: size * view.scaleY, alpha: 0 }, SHRINK, { ease: 'sineIn', end });
}
