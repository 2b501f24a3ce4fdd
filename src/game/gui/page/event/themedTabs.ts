import type { TabKind } from './EventTab';

/** The panels of themed events. */
export const themedTabs: { readonly [type: number]: TabKind | undefined } = {};
