import { browser } from './browser';
import { settings } from './settings';

/** How the game came to the front: the link that led there holds who has sent it, and what for. */
export interface ShowResult {
  query?: Record<string, string | undefined>;
  /** Stands for the place in the platform from which the player came. */
  scene?: number | string;
  /** Proof that a card was opened in a group. */
  shareTicket?: string;
}

/** What a call reports later. */
interface Outcome<Result = unknown> {
  success?(result: Result): void;
  fail?(error: unknown): void;
}

export interface ShareCard {
  title: string;
  /** Address of its picture. */
  imageUrl: string;
  /** What the link says to whoever opens it. */
  query: string;
}

export interface Modal extends Outcome<{ confirm: boolean }> {
  title: string;
  content: string;
  showCancel: boolean;
  confirmText: string;
  cancelText: string;
}

type Hears<Names extends string, Event = unknown> = { [Name in `on${Names}` | `off${Names}`]: (listener: (event: Event) => void) => void };

/** Something to watch for a reward. */
export interface RewardedVideo extends Hears<'Load' | 'Error'>, Hears<'Close', { isEnd?: boolean; isEnded?: boolean } | undefined> {
  load(): Promise<unknown> | void;
  show(): Promise<unknown> | void;
}

export interface Banner extends Hears<'Load'> {
  style: { left: number; top: number; realWidth?: number; realHeight?: number };
  show(): void;
  hide(): void;
  destroy(): void;
}

/** Who plays, as the platform knows them. */
export interface UserProfile {
  nickName?: string;
  avatarUrl?: string;
  city?: string;
  province?: string;
  country?: string;
  gender?: number;
}

export interface UserInfo {
  errMsg?: string;
  userInfo: UserProfile;
  encryptedData?: string;
  iv?: string;
}

interface UpdateManager {
  onCheckForUpdate(listener: (found: { hasUpdate: boolean }) => void): void;
  onUpdateReady(listener: () => void): void;
  onUpdateFailed(listener: () => void): void;
  applyUpdate(): void;
}

/**
 * What the surroundings of the page can do for the game: a platform that runs it, a shell around it, or else the browser alone.
 * All of it may be missing. Whoever asks for something that is not there gets nothing, and nothing happens.
 */
export interface Platform {
  // The game comes and goes
  onShow?(listener: (result: ShowResult) => void): void;
  onHide?(listener: () => void): void;
  onAudioInterruptionBegin?(listener: () => void): void;
  onAudioInterruptionEnd?(listener: () => void): void;
  setKeepScreenOn?(wish: { keepScreenOn: boolean }): void;
  getLaunchOptionsSync?(): ShowResult;
  getUpdateManager?(): UpdateManager;
  loadSubpackage?(order: { name: string } & Outcome): void;
  exitMiniProgram?(): void;

  // What it says, and to whom
  getSystemInfoSync?(): { brand: string; model: string; language: string };
  showModal?(modal: Modal): void;
  setClipboardData?(copy: { data: string }): void;
  openCustomerServiceConversation?(card: {
    sessionFrom: string;
    showMessageCard: boolean;
    sendMessageTitle: string;
    sendMessagePath: string;
    sendMessageImg: string;
  }): void;

  // Who plays, and their friends
  checkSession?(order: Outcome): void;
  login?(order: Outcome<{ code: string }>): void;
  getUserInfo?(order: { lang: string } & Outcome<UserInfo>): void;
  createUserInfoButton?(look: object): { onTap(listener: (info: UserInfo) => void): void; hide(): void };
  /** Friends' records are read, and drawn, only in a room of the platform's own. */
  getOpenDataContext?(): { canvas: HTMLCanvasElement; postMessage(message: object): void };

  // Sharing
  shareAppMessage?(card: ShareCard & Outcome): void;
  onShareAppMessage?(card: () => ShareCard): void;
  showShareMenu?(wish: { withShareTicket: boolean }): void;
  getShareInfo?(order: { shareTicket: string } & Outcome<{ errMsg: string; encryptedData: string; iv: string }>): void;

  // Advertising
  createRewardedVideoAd?(unit: { adUnitId: string }): RewardedVideo;
  createBannerAd?(unit: { adUnitId: string; style: { left: number; top: number; width: number } }): Banner;

  // Payments
  requestMidasPayment?(
    payment: {
      mode: string;
      env: number;
      zoneId: number;
      offerId: string;
      currencyType: string;
      platform: string;
      buyQuantity: number;
    } & Outcome,
  ): void;
  navigateToMiniProgram?(way: { appId: string; path: string; envVersion: string } & Outcome): void;
}

/** What the game runs on at present. */
export const platform = (): Platform => (globalThis as unknown as Record<string, Platform | undefined>)[settings.PLATFORM] ?? browser;
