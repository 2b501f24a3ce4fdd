import { EventDispatcher } from '../base/EventDispatcher';
import type { GameApp } from '../GameApp';
import { L } from '../utils/L';
import { logd, loge } from '../utils/Log';
import { StringU } from '../utils/StringU';
import { Vesion } from '../utils/Vesion';
import { platform, type ShowResult, type UserInfo, type UserProfile } from './Platform';

/** What a platform's dialog can say besides its text. */
interface ModalOptions {
  /** Offers a second button. */
  cancel?: boolean;
  onConfirm?: () => void;
  onCancel?: () => void;
  title?: string;
  confirmText?: string;
  cancelText?: string;
}

const LANGUAGE = 'zh_CN';
/** Texts for a platform that is too old, and for players who would rather not say who they are. */
const OLD = 625;
const PLEASE = 626;
const [UPDATE, RESTART] = [630, 631] as const;
const HELP = 994;
/** Milliseconds after which a part of the program is asked for again. */
const AGAIN = 3000;

/** What a platform simply does when it is asked. Where it can't, nothing happens. */
export abstract class PlatformServices extends EventDispatcher {
  /** Event: the part of the program that comes later is there. */
  static readonly EVENT_LOAD_SUBPACKGE_SUCCESS = 'EVENT_LOAD_SUBPACKGE_SUCCESS';

  constructor(protected readonly _app: GameApp) {
    super();
  }

  /** The values of a form or of an address, by their names in small letters. */
  parseUrlParameterToObj(text: string | null | undefined): Record<string, string> {
    return text ? StringU.parameterToObj(text) : {};
  }

  parseObjToUrlParameter(values: Record<string, unknown>): string {
    return Object.entries(values)
      .map(([name, value]) => `${name}=${value}`)
      .join('&');
  }

  /** Shows a dialog of the platform. */
  showTips(
    content: string,
    { cancel = false, onConfirm, onCancel, title = L.GetLang(627), confirmText = L.GetLang(404), cancelText = L.GetLang(628) }: ModalOptions = {},
  ): void {
    platform().showModal?.({
      title,
      content,
      showCancel: cancel,
      confirmText,
      cancelText,
      success: ({ confirm }) => (confirm ? onConfirm : onCancel)?.(),
      fail: (error) => loge('showModal', JSON.stringify(error)),
    });
  }

  /** The same where there may be no such dialog: then as a tip. */
  protected say(text: string): void {
    if (platform().showModal) this.showTips(text);
    else this._app.uiRoot.topUnder.showTip(text);
  }

  setClipboardData(data = ''): void {
    platform().setClipboardData?.({ data });
  }

  /** The device, as the platform describes it. */
  static getSystemInfo(): { brand: string; model: string; language: string } {
    const none = { brand: '', model: '', language: '' };
    try {
      const { brand, model, language } = platform().getSystemInfoSync?.() ?? none;
      return { brand, model, language };
    } catch {
      loge('get phone model error!');
      return none;
    }
  }

  /** Tells something to the room in which the platform draws what friends have reached. */
  static postDataOpen(message: object): void {
    platform().getOpenDataContext?.().postMessage(message);
  }

  /** How the platform started the game. */
  getLaunchOptionsSync(): ShowResult | undefined {
    return platform().getLaunchOptionsSync?.();
  }

  exitMiniProgram(): void {
    platform().exitMiniProgram?.();
  }

  openCustomerServiceConversation(): void {
    platform().openCustomerServiceConversation?.({
      sessionFrom: `${this._app.loginInfo.server?.id ?? ''}`,
      showMessageCard: true,
      sendMessageTitle: L.GetLang(HELP),
      sendMessagePath: '/page/index/index',
      sendMessageImg: Vesion.formatURL('share/share9.jpg'),
    });
  }

  /** Fetches the part of the program that comes later, until it is there. */
  loadFenbao(): void {
    platform().loadSubpackage?.({
      name: 'subPackge',
      success: () => void this.event(PlatformServices.EVENT_LOAD_SUBPACKGE_SUCCESS),
      fail: () => this._app.clock.once(this, AGAIN, () => this.loadFenbao()),
    });
  }

  /** Offers a new version of the game as soon as the platform has it. */
  checkUpdate(): void {
    const updates = platform().getUpdateManager?.();
    updates?.onCheckForUpdate(({ hasUpdate }) => logd('update', hasUpdate));
    updates?.onUpdateReady(() => this.showTips(L.GetLang(RESTART), { cancel: true, title: L.GetLang(UPDATE), onConfirm: () => updates.applyUpdate() }));
    updates?.onUpdateFailed(() => {});
  }

  // ---- Who plays ------------------------------------------------------------------------------------------------------------

  /** Asks the platform for a code that proves who plays. */
  login(done: (code: string) => void): void {
    platform().login?.({ success: ({ code }) => done(code), fail: (error) => loge('login', JSON.stringify(error)) });
  }

  getUserInfo(done?: (info: UserInfo) => void, failed?: (error: unknown) => void): void {
    const { clock, loginInfo } = this._app;
    platform().getUserInfo?.({
      lang: LANGUAGE,
      success: (info) => {
        PlatformServices.postDataOpen({ type: 'getselfclouddata', userinfo: info.userInfo, openid: loginInfo.wxOpenid, time: clock.now });
        done?.({ ...info, encryptedData: encodeURIComponent(info.encryptedData ?? ''), iv: encodeURIComponent(info.iv ?? '') });
        if (!platform().getOpenDataContext) this.showTips(L.GetLang(OLD));
      },
      fail: failed,
    });
  }

  /** Lays a button of the platform over the whole screen: only a tap on one tells the game who plays. */
  createUserInfoButton(done: (profile: UserProfile) => void): void {
    const { innerWidth: width, innerHeight: height } = globalThis;
    const button = platform().createUserInfoButton?.({
      type: 'text',
      text: '',
      lang: LANGUAGE,
      withCredentials: true,
      style: { left: 0, top: 0, width, height },
    });
    button?.onTap(({ errMsg, userInfo }) => {
      if (errMsg === 'getUserInfo:fail auth deny') this.showTips(L.GetLang(PLEASE));
      if (errMsg !== 'getUserInfo:ok') return;
      button.hide();
      done(userInfo);
    });
  }
}
