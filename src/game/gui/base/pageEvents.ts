/** Raised by the general layer on the UI root: the number of a page, and whether it opened or closed. */
export const PAGE_OPEN_CLOSE = 'page_open_close';
export const PAGE_OPENED = 1;
export const PAGE_CLOSED = 2;

/** Raised on the UI root when the connection is back: objects came anew, and none of their slots told of a change. */
export const RECONNECTED = 'reconnected';
