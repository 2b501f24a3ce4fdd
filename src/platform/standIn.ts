import type { Platform, RewardedVideo, ShowResult } from './Platform';
import { friendRoom } from './standInFriends';

/** Asks whoever tries the game out what becomes of something: each answer with what it does. */
export type Ask = (words: string, answers: Record<string, () => void>, picture?: string) => void;

/** Something that happens, for all who listen. */
function hearing<Event = void>() {
  const listeners = new Set<(event: Event) => void>();
  return {
    on: (listener: (event: Event) => void) => void listeners.add(listener),
    off: (listener: (event: Event) => void) => void listeners.delete(listener),
    tell: (event: Event) => [...listeners].forEach((hear) => hear(event)),
  };
}

/** Shows the question over the page. */
const panel: Ask = (words, answers, picture) => {
  const box = document.body.appendChild(document.createElement('div'));
  box.style.cssText =
    'position:fixed;inset:auto 0 0;padding:20px;background:#fffdf6;color:#3c2a66;font:18px system-ui;text-align:center;box-shadow:0 -8px 40px #0008';
  if (picture) box.appendChild(Object.assign(new Image(250, 200), { src: picture }));
  box.appendChild(document.createElement('p')).textContent = words;
  for (const [label, run] of Object.entries(answers)) {
    const button = box.appendChild(Object.assign(document.createElement('button'), { textContent: label, onclick: () => (box.remove(), run()) }));
    button.style.cssText = 'margin:0 8px;padding:10px 24px;font:inherit;border:0;border-radius:24px;background:#ffc83d';
  }
};

/** A platform to try out what a browser alone does not have: friends, videos, dialogs. A person, or a test, says what becomes of each. */
export function standIn(ask: Ask = panel): Platform & { show(result: ShowResult): void } {
  const shown = hearing<ShowResult>();
  const [loaded, failed, closed] = [hearing<unknown>(), hearing<unknown>(), hearing<{ isEnded: boolean } | undefined>()];
  const video: RewardedVideo = {
    load: () => ask('视频来了吗？', { 来了: () => loaded.tell(undefined), 没有视频: () => failed.tell({ errCode: 1004 }) }),
    show: () => ask('视频播放中……', { 看完了: () => closed.tell({ isEnded: true }), 提前关闭: () => closed.tell({ isEnded: false }) }),
    onLoad: loaded.on,
    offLoad: loaded.off,
    onError: failed.on,
    offError: failed.off,
    onClose: closed.on,
    offClose: closed.off,
  };
  let friends: ReturnType<typeof friendRoom> | undefined;
  return {
    /** Brings the game to the front, perhaps by a link. */
    show: shown.tell,
    onShow: shown.on,
    getLaunchOptionsSync: () => ({ query: {} }),
    getSystemInfoSync: () => ({ brand: 'stand-in', model: '', language: 'zh_CN' }),
    showModal: ({ title, content, showCancel, confirmText, cancelText, success }) =>
      ask(`${title}：${content}`, {
        [confirmText]: () => success?.({ confirm: true }),
        ...(showCancel && { [cancelText]: () => success?.({ confirm: false }) }),
      }),
    shareAppMessage: ({ title, imageUrl }) => ask(title, { 返回游戏: () => shown.tell({}) }, imageUrl),
    createRewardedVideoAd: () => video,
    getOpenDataContext: () => (friends ??= friendRoom()),
  };
}
