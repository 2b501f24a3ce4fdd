/** Address of the page's own server, as a build for somewhere else may replace it. */
const own = (name: string) => (import.meta.env?.[name] as string | undefined) ?? `${globalThis.location?.origin ?? ''}/adapter/`;

/** What whoever publishes the game decides. Addresses end in "/". */
export const settings = {
  /** Services that log accounts in and say which servers there are: for players, for a trial, for the review of a store, for development. */
  ADAPTER_TW: own('VITE_ADAPTER_TW'),
  ADAPTER_TW_TEST: own('VITE_ADAPTER_TW_TEST'),
  ADAPTER_TW_TISHEN: own('VITE_ADAPTER_TW_TISHEN'),
  ADAPTER_TEST: own('VITE_ADAPTER_TEST'),
  ADAPTER_INNER: own('VITE_ADAPTER_INNER'),
  /** Name of the object that the native shell puts into the page. */
  SHELL_MARKET: 'market',
  /** Who gets what players pay on the platform. */
  MERCHANT: (import.meta.env?.VITE_MERCHANT as string | undefined) ?? '',
};
