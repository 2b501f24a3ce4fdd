import type { GeneralUI } from '../GeneralUI';
import type { HUD } from '../HUD';
import type { TopUI } from '../TopUI';
import type { TopunderUI } from '../TopunderUI';
import type { Node } from '../../../engine';

/** Raised by the general layer on the UI root: the number of a page, and PAGE_OPENED or PAGE_CLOSED. */
export const PAGE_OPEN_CLOSE = 'page_open_close';
export const PAGE_OPENED = 1;
export const PAGE_CLOSED = 2;

/** The root of all that pages are shown in. */
export interface PageRoot {
  readonly HUD: HUD;
  readonly general: GeneralUI;
  readonly top: TopUI;
  readonly topUnder: TopunderUI;
  event(type: string, ...data: unknown[]): void;
  /** Asks for a confirmation on the general layer. */
  alert(text: string, confirm?: (alert: Node) => void, button?: string, previous?: Node, closable?: boolean): void;
}
