import { EventDispatcher } from '../base/EventDispatcher';
import { L } from '../utils/L';
import { logd, loge } from '../utils/Log';
import { device } from './device';
import { externalInterfacePI } from './externalInterfacePI';
import { settings } from './settings';

/** The part of the mini-game platform that is used. */
interface MiniGame {
  getSystemInfoSync(): { brand: string; model: string; language: string };
  getLaunchOptionsSync(): { scene?: number; query?: Record<string, string> };
  showModal(modal: object): void;
  exitMiniProgram?(): void;
  openCustomerServiceConversation?(card: object): void;
}
const wx = (): MiniGame | undefined => (globalThis as unknown as { wx?: MiniGame }).wx;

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

/** Milliseconds after which a silent service counts as gone. */
const PATIENCE = 10_000;

/** Services of the platform that the game runs on, and the way to the service that logs accounts in. Outside of the mini-game platform its own services do nothing. */
export class WXTool extends EventDispatcher {
  /** The client's version. */
  static readonly VERSION = 'kvo.1.0.0';
  static readonly ADAPTER_TW = settings.ADAPTER_TW;
  static readonly ADAPTER_TW_TEST = settings.ADAPTER_TW_TEST;
  static readonly ADAPTER_TW_TISHEN = settings.ADAPTER_TW_TISHEN;
  static readonly ADAPTER_TEST = settings.ADAPTER_TEST;
  static readonly ADAPTER_INNER = settings.ADAPTER_INNER;

  /** Kinds of server lists. With the first, servers are reached where they say that they are. */
  static readonly TYPE_SERVER_LISET_DEBUG = 'debug';
  static readonly TYPE_SERVER_LISET_DEVELOP = 'develop';
  static readonly TYPE_SERVER_LISET_RELEASE = 'release';
  static TYPE_SERVER_LISET: string = WXTool.TYPE_SERVER_LISET_RELEASE;

  /** Event: something was bought for real money; the number of its recharge comes along. */
  static readonly EVENT_RECHARGE_SUCCESS = 'EVENT_RECHARGE_SUCCESS';

  /** Messages for the native shell: a level was reached; the versions that there are. */
  static readonly Level = 1;
  static readonly CHECK_UPDATA = 101;

  /** Sends a form and hands on the answer. One that is no JSON, or makes no sense to who asked, counts as a failure. */
  httpRequest<Reply>(address: string, body: string, onReply: (reply: Reply) => void, onError?: (error: unknown) => void, method = 'post'): void {
    const answered = (reply: Reply): void => {
      if (!address.includes('get_server_info')) logd('[WXTool]->httpRequest:', method, address);
      onReply(reply);
    };
    void this.request<Reply>(address, body, method).then(answered).catch((error: unknown) => {
      loge('[WXTool]->httpRequest:http req error', method, address, error);
      onError?.(error);
      this.showTips(L.GetLang(661));
    });
  }

  private async request<Reply>(address: string, body: string, method: string): Promise<Reply> {
    const headers = { 'content-type': 'application/x-www-form-urlencoded' };
    const response = await fetch(address, { method, body, headers, signal: AbortSignal.timeout(PATIENCE) });
    if (!response.ok) throw new Error(`the service answered ${response.status}`);
    const reply = (await response.json()) as Reply | null;
    if (typeof reply !== 'object' || !reply) throw new Error('the service answered nothing');
    return reply;
  }

  /** The values of a form or of an address, by their names in small letters. */
  parseUrlParameterToObj(text: string | null | undefined): Record<string, string> {
    const values: Record<string, string> = {};
    if (!text) return values;
    for (const piece of text.slice(text.indexOf('?') + 1).split('&')) {
      const end = piece.indexOf('=');
      values[piece.slice(0, Math.max(0, end)).toLowerCase()] = piece.slice(end + 1);
    }
    return values;
  }

  parseObjToUrlParameter(values: Record<string, unknown>): string {
    return Object.entries(values).map(([name, value]) => `${name}=${value}`).join('&');
  }

  /** Shows a dialog of the platform. */
  showTips(content: string, { cancel = false, onConfirm, onCancel, title = L.GetLang(627), confirmText = L.GetLang(404), cancelText = L.GetLang(628) }: ModalOptions = {}): void {
    wx()?.showModal({
      title,
      content,
      showCancel: cancel,
      confirmText,
      cancelText,
      success: (choice: { confirm: boolean }) => (choice.confirm ? onConfirm : onCancel)?.(),
      fail: (error: unknown) => loge('showModal', JSON.stringify(error)),
    });
  }

  /** Tells the native shell something that only some of its kinds understand. */
  senMsgToPlatform(type: number, value: string | number): void {
    if (type === WXTool.Level) externalInterfacePI.sendMessageToPlatform({ type: `${type}`, level: `${value}` });
    if (type !== WXTool.CHECK_UPDATA) return;
    const versions = `${value}`.split('|');
    if (versions.length !== 2) return;
    const [name, version, ...more] = versions[device.onIOS ? 1 : 0].split('-');
    if (name !== (device.onIOS ? 'ios' : 'android') || !version || more.length) return;
    externalInterfacePI.sendMessageToPlatform({ type: `${type}`, version: device.onIOS ? version : parseInt(version) });
  }

  /** How the platform started the game. */
  getLaunchOptionsSync(): ReturnType<MiniGame['getLaunchOptionsSync']> | undefined {
    return wx()?.getLaunchOptionsSync();
  }

  exitMiniProgram(): void {
    wx()?.exitMiniProgram?.();
  }

  openCustomerServiceConversation(): void {
    wx()?.openCustomerServiceConversation?.({ showMessageCard: true, sendMessageTitle: L.GetLang(994), sendMessagePath: '/page/index/index' });
  }

  /** The device, as the platform describes it. */
  static getSystemInfo(): { brand: string; model: string; language: string } {
    const none = { brand: '', model: '', language: '' };
    try {
      const { brand, model, language } = wx()?.getSystemInfoSync() ?? none;
      return { brand, model, language };
    } catch {
      loge('get phone model error!');
      return none;
    }
  }
}
