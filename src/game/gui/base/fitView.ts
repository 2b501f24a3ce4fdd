import type { Node } from '../../../engine';

/** The area that pages fill, in design pixels, and how far its top and bottom lie beyond the 1280 of the design. */
export interface Screen {
  width: number;
  height: number;
  top: number;
  bottom: number;
}

/** Height of a scene that fills the screen. */
const FULL = 1280;
/** Where the hint "tap outside to close" stands on every page. */
const CLOSE_HINT = 1177;

/** The controls that every page may have, and that a screen of another shape moves. */
interface Movable extends Node {
  box_top?: Node;
  box_bottom?: Node;
  txt_close?: Node;
  btn_close?: Node;
}

/** Where the bars of a view stand in its scene: their places before a screen moved them. */
export type Bars = [top: number, bottom: number];
export const barsOf = ({ box_top, box_bottom }: Movable): Bars => [box_top?.y ?? 0, box_bottom?.y ?? 0];

/** Puts a page's view in the middle of the screen, as large as it can be whole, and its bars at the screen's edges. */
export function fitView(view: Movable, { width, height, top, bottom }: Screen, [topY, bottomY]: Bars): void {
  const scale = Math.min(width / view.width, height / view.height);
  view.setScale(scale);
  view.moveTo((width - view.width * scale) / 2, (height - view.height * scale) / 2);
  if (view.box_top) view.box_top.y = topY - top;
  if (view.box_bottom) view.box_bottom.y = bottomY + bottom;
  if (view.txt_close) view.txt_close.y = CLOSE_HINT + bottom;
  if (view.btn_close?.height === FULL) view.btn_close.height = FULL + bottom;
}
