import { loge } from '../utils/Log';
import { device } from './device';
import type { Platform } from './Platform';

/** Keeps a phone awake. The browser lets go of it whenever the page is hidden, so it is asked for again at each return. */
function keepAwake(): void {
  const { wakeLock } = globalThis.navigator ?? {};
  // Not every browser lets every page do so, and a tired battery forbids it too.
  if (wakeLock && !document.hidden) void wakeLock.request('screen').catch(() => {});
}

/** Copies as a person would. Pages from another machine get no clipboard. */
function copyByHand(text: string): void {
  const field = document.body.appendChild(Object.assign(document.createElement('textarea'), { value: text, readOnly: true }));
  field.style.cssText = 'position:fixed;opacity:0';
  field.select();
  // Older iPhones want it said once more.
  field.setSelectionRange(0, text.length);
  if (!document.execCommand('copy')) loge('clipboard');
  field.remove();
}

/** A page alone. Nobody else could open its address, so it has nothing to share; and it has nobody who would pay for a video. */
export const browser: Platform = {
  setKeepScreenOn({ keepScreenOn }) {
    if (!keepScreenOn || device.onPC || !globalThis.document) return;
    document.addEventListener('visibilitychange', keepAwake);
    keepAwake();
  },

  setClipboardData({ data }) {
    const { clipboard } = globalThis.navigator ?? {};
    if (clipboard) void clipboard.writeText(data).catch((error: unknown) => loge('clipboard', error));
    else if (globalThis.document) copyByHand(data);
  },
};
