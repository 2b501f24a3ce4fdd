import { EventDispatcher } from '../base/EventDispatcher';
import { PER_YUAN, pocketMoney } from '../game/data/offerRules';
import { Template } from '../game/data/Template';
import type { GameApp } from '../GameApp';
import { Operation_Fields } from '../hanlder/Operation_Fields';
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
  setClipboardData?(copy: { data: string }): void;
  requestMidasPayment?(payment: object): void;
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
/** Milliseconds after a payment in which there is no other. */
const PAYING = 5000;
/** The player's purse at the platform does not hold enough. */
const TOO_LITTLE = 90013;
const BUY = 430;

const {
  OPRATE_RECHARGE_FAIL, OPRATE_RECHARGE_HELP_FAIL, OPRATE_RECHARGE_HELP_SUCCESS, OPRATE_RECHARGE_NOT_TEMP, OPRATE_RECHARGE_ORDER_SUCCESS,
  OPRATE_RECHARGE_SAME_RECHARGE, OPRATE_RECHARGE_SUCCESS_MIDASHI,
} = Operation_Fields;

/** What a result of a purchase says besides its reason. */
interface Purchase {
  id: number;
  code?: number;
  /** Who was treated, URI-encoded. */
  name?: string;
  msg?: string;
  host?: string;
  port?: number | string;
}

/** Why a purchase failed, as texts by the platform's codes. */
const failures: { [code: number]: number | undefined } = {
  0: 644, [-1]: 645, 90000: 646, 90009: 647, 90010: 648, 90011: 649, 90012: 650, 90014: 651, 90015: 652, 90016: 653, 90017: 654, 90018: 57,
  1001: 655, 1002: 656, 1003: 657, 1004: 658, 1005: 659,
};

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

  /** The platform takes a payment at the moment. */
  private _rechargeCDing = false;

  constructor(private readonly _app: GameApp) {
    super();
  }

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

  /** The same where there may be no platform: then as a tip. */
  private say(text: string): void {
    if (wx()) this.showTips(text);
    else this._app.uiRoot.topUnder.showTip(text);
  }

  // ---- Purchases ----------------------------------------------------------------------------------------------------------

  /** Buys a product by its row: for the player, or whoever the guid, host and port name; perhaps for the sake of a star. */
  gotoRecharge(id: number, guid = '', host = '', port = '', star = 0): void {
    const buy = (): void => this._app.network.call_recharge(id, guid, host, port, star);
    if (this._rechargeCDing) this.say(L.GetLang(633));
    else if (wx() || externalInterfacePI.canRecharge) buy();
    else this.offer(id, buy);
  }

  /** Without a shop behind the game things cost pocket money, which comes by itself. */
  private offer(id: number, buy: () => void): void {
    const { player, sync, uiRoot, isDeveloper } = this._app;
    const row = Template.getRechargeTempById(id);
    if (!row || !player) return;
    const left = pocketMoney(player, sync.serverTimeBys);
    if (isDeveloper) uiRoot.alert(`${row.name}，${row.cost}元。用片场零花钱付，不花一分真钱！开发者的零花钱花不完`, buy, L.GetLang(BUY));
    else if (left >= row.cost) uiRoot.alert(`${row.name}，${row.cost}元。用片场零花钱付，不花一分真钱！零花钱还有${left}元`, buy, L.GetLang(BUY));
    else uiRoot.alert(`${row.name}要${row.cost}元，零花钱只剩${Math.max(0, left)}元啦。每天都会多出一些，过几天再来吧~`);
  }

  /** Pays for so much of the platform's currency. */
  callMidasPay(quantity: number, paid?: (result: unknown) => void, text = ''): void {
    const platform = wx();
    if (!platform?.requestMidasPayment) return this.say('零花钱每天都会自己多出来，不用充值~');
    if (this._rechargeCDing) return this.say(L.GetLang(633));
    this._rechargeCDing = true;
    platform.requestMidasPayment({
      mode: 'game', env: 0, zoneId: 1, offerId: settings.MERCHANT, currencyType: 'CNY', platform: 'android', buyQuantity: quantity,
      success: (result: unknown) => {
        if (text) this.say(text);
        this._app.clock.once(this, PAYING, () => {
          this._rechargeCDing = false;
          paid?.(result);
        });
      },
      fail: () => {
        this._rechargeCDing = false;
        this.say(L.GetLang(660));
      },
    });
  }

  /** Hears what became of a purchase. */
  onMidasOptHander(_kind: number, { reason, data }: { reason: number; data: string }): void {
    if (!data) return;
    const result = JSON.parse(data) as Purchase;
    const { id, name = '', msg = '' } = result;
    const product = Template.getRechargeTempById(id)?.name ?? '';
    const reactions: { [reason: number]: (() => void) | undefined } = {
      [OPRATE_RECHARGE_SUCCESS_MIDASHI]: () => {
        this._app.uiRoot.topUnder.showTip(L.GetLang(637, product));
        this.event(WXTool.EVENT_RECHARGE_SUCCESS, id);
      },
      [OPRATE_RECHARGE_HELP_SUCCESS]: () => this.say(L.GetLang(638, decodeURIComponent(name), product)),
      [OPRATE_RECHARGE_HELP_FAIL]: () => this.say(L.GetLang(639, decodeURIComponent(name), product, msg)),
      [OPRATE_RECHARGE_NOT_TEMP]: () => this.say(L.GetLang(640)),
      [OPRATE_RECHARGE_SAME_RECHARGE]: () => this.say(L.GetLang(641)),
      [OPRATE_RECHARGE_FAIL]: () => this.onRechargeFailed(result),
      [OPRATE_RECHARGE_ORDER_SUCCESS]: () => externalInterfacePI.recharge(this, result, () => {}),
    };
    reactions[reason]?.();
  }

  private onRechargeFailed({ id, code = NaN, host = '', port = '' }: Purchase): void {
    const text = failures[code];
    if (text) return this.say(L.GetLang(text));
    if (code !== TOO_LITTLE) return;
    const again = (): void => this.gotoRecharge(id, '', host, `${port}`);
    if (!wx()) return again();
    const paid = (): void => {
      this._app.uiRoot.topUnder.showTip(L.GetLang(642));
      again();
    };
    this.callMidasPay(PER_YUAN * (Template.getRechargeTempById(id)?.cost ?? 0), paid, L.GetLang(643));
  }

  setClipboardData(data = ''): void {
    const platform = wx();
    if (platform) platform.setClipboardData?.({ data });
    else void globalThis.navigator?.clipboard?.writeText(data).catch((error: unknown) => loge('clipboard', error));
  }

  // ---- The shell and the device --------------------------------------------------------------------------------------------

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
