/** What a build says, or nothing. */
const given = (name: string) => (import.meta.env?.[name] as string | undefined) ?? '';
/** Address of the page's own server, as a build for somewhere else may replace it. */
const own = (name: string) => given(name) || `${globalThis.location?.origin ?? ''}/adapter/`;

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
  /** Name of the object that a platform, or a shell that does what one does, puts into the page. */
  PLATFORM: 'wx',
  /** Who gets what players pay on the platform. */
  MERCHANT: given('VITE_MERCHANT'),
  /** The program of the platform in which some players pay, and what it calls itself when it sends them back. */
  PAYMENT_PROGRAM: given('VITE_PAYMENT_PROGRAM'),
  PAYMENT_RETURN: given('VITE_PAYMENT_RETURN') || 'paid',
  /** Places for advertising: videos by what they are watched for, and the strip at the bottom. */
  VIDEO_IOS_ID: given('VITE_VIDEO_IOS'),
  VIDEO_EXPLORE_ID: given('VITE_VIDEO_EXPLORE'),
  VIDEO_ZUOPIN_ID: given('VITE_VIDEO_ZUOPIN'),
  VIDEO_COMMON_ID: given('VITE_VIDEO_COMMON'),
  BANNER: given('VITE_BANNER'),
};
