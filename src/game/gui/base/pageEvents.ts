/** Raised by the general layer on the UI root, with the number of a page and one of the following. */
export const PAGE_OPEN_CLOSE = 'page_open_close';
export const PAGE_OPENED = 1;
export const PAGE_CLOSED = 2;

/** Raised on the UI root when the connection is back: objects came anew, and none of their slots told of a change. */
export const RECONNECTED = 'reconnected';
