import { Tween, type Node } from '../../../engine';

/** Milliseconds in which a dialog grows, and in which the bars of a full page slide in. */
const ZOOM = 200;
const SLIDE = 400;

/** A view with bars at its upper and lower edge. */
interface Barred extends Node {
  box_top?: Node;
  box_bottom?: Node;
}

/** Lets a view that was laid out come in: as a whole, or bar by bar. bottom tells how far the screen reaches below the design. */
export function enter(view: Barred, whole: boolean, bottom: number): void {
  const { box_top, box_bottom } = view;
  if (whole) Tween.from(view, { scaleX: 0.1, scaleY: 0.1, alpha: 0 }, ZOOM, { ease: 'sineOut' });
  else {
    if (box_top) Tween.from(box_top, { y: box_top.y - 120 }, SLIDE, { ease: 'sineOut' });
    if (box_bottom) Tween.from(box_bottom, { y: 1300 + bottom }, SLIDE, { ease: 'sineOut' });
  }
}

/** Ends an entrance before the view is laid out anew: it would lead to where things belonged before. */
export function endEntrance(view: Barred): void {
  for (const part of [view, view.box_top, view.box_bottom]) if (part) Tween.finish(part);
}
