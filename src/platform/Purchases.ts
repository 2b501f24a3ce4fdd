import { PER_YUAN, POCKET_EMPTY, pocketMoney } from '../game/data/shop/offerRules';
import { Template } from '../game/data/Template';
import { BIT_IS_RECHARGE } from '../game/object/slots/playerdata';
import { Operation_Fields } from '../hanlder/Operation_Fields';
import { L } from '../utils/L';
import { StringU } from '../utils/StringU';
import { device } from './device';
import { externalInterfacePI } from './externalInterfacePI';
import { platform } from './Platform';
import { settings } from './settings';
import { SHARE_SUBTYPE_NORMAL, SHARE_TYPE_RECHARGE_HELP } from './shares';
import { Sharing } from './Sharing';
import type { TextId } from '../ui/names';

/** Milliseconds after a payment in which there is no other. */
const PAYING = 5000;
/** The player's purse at the platform does not hold enough. */
const TOO_LITTLE = 90013;
const BUY = 430;
/** Some phones can't pay; friends with others can. */
const [ASK_FRIEND, SEND, CANCEL] = [992, 635, 636] as const;
/** Hours between which a player of this level may pay only when they came on certain ways. */
const NIGHT = { from: 22, to: 4, level: 10 };

const {
  OPRATE_RECHARGE_FAIL,
  OPRATE_RECHARGE_HELP_FAIL,
  OPRATE_RECHARGE_HELP_SUCCESS,
  OPRATE_RECHARGE_NOT_TEMP,
  OPRATE_RECHARGE_ORDER_SUCCESS,
  OPRATE_RECHARGE_SAME_RECHARGE,
  OPRATE_RECHARGE_SUCCESS_MIDASHI,
} = Operation_Fields;

/** What a result of a purchase says besides its reason. */
interface Purchase {
  id: number;
  code?: number;
  /** Who was treated, URI-encoded. */
  name?: string;
  msg?: string;
  guid?: string;
  host?: string;
  port?: number | string;
}

/** Why a purchase failed, as texts by the platform's codes. */
// prettier-ignore
const failures: { [code: number]: TextId | undefined } = {
  0: 644, [-1]: 645, 90000: 646, 90009: 647, 90010: 648, 90011: 649, 90012: 650, 90014: 651, 90015: 652, 90016: 653, 90017: 654, 90018: 57,
  1001: 655, 1002: 656, 1003: 657, 1004: 658, 1005: 659,
};

/** What can be bought, and how it is paid. */
export abstract class Purchases extends Sharing {
  /** Event: something was bought for real money; the number of its recharge comes along. */
  static readonly EVENT_RECHARGE_SUCCESS = 'EVENT_RECHARGE_SUCCESS';

  /** The platform takes a payment at the moment. */
  private _rechargeCDing = false;
  /** What was paid at the platform, and not delivered yet. */
  private paidFor = 0;

  /** Which of its environments the payment program shall use. */
  protected abstract readonly environment: string;

  /** Buys a product by its row: for the player, or whoever the guid, host and port name; perhaps for the sake of a star. */
  gotoRecharge(id: number, guid = '', host = '', port = '', star = 0): void {
    const { network, player, uiRoot } = this._app;
    const { requestMidasPayment, navigateToMiniProgram } = platform();
    const order = (payer: string, ...server: [host: string, port: string]): void => {
      if (!uiRoot.till.pay(() => network.call_recharge(id, payer, ...server, star))) this.tellLost();
    };
    if (externalInterfacePI.canRecharge) order('', '', '');
    else if (this._rechargeCDing) this.say(L.GetLang(633));
    else if (!requestMidasPayment && !navigateToMiniProgram) this.offer(id, () => order(guid, host, port));
    else if (!device.onIOS) order(guid || (player?.getGuid() ?? ''), host, port);
    else this.payElsewhere(id, star);
  }

  /** Without a shop behind the game things cost pocket money, which comes by itself. */
  private offer(id: number, buy: () => void): void {
    const { player, uiRoot, isDeveloper } = this._app;
    const row = Template.getRechargeTempById(id);
    // The second of two quick taps on the last offer lands on whatever lay behind it.
    if (!row || !player || !uiRoot.till.isFree) return this.tellLost();
    const left = pocketMoney(player);
    if (isDeveloper) uiRoot.alert(`${row.name}，${row.cost}元。用片场零花钱付，不花一分真钱！开发者的零花钱花不完`, buy, L.GetLang(BUY));
    else if (left >= row.cost) uiRoot.alert(`${row.name}，${row.cost}元。用片场零花钱付，不花一分真钱！零花钱还有${left}元`, buy, L.GetLang(BUY));
    else this.showTooDear(id);
  }

  /** Says why nothing is bought, if the line is gone. */
  private tellLost(): void {
    const { till, topUnder } = this._app.uiRoot;
    if (till.isAway) topUnder.showTip('信号断了，接回来再买吧~');
  }

  private showTooDear(id: number): void {
    const { player, uiRoot } = this._app;
    const row = Template.getRechargeTempById(id);
    if (row && player) uiRoot.alert(`${row.name}要${row.cost}元，零花钱只剩${Math.max(0, pocketMoney(player))}元啦。每天都会多出一些，过几天再来吧~`);
  }

  // ---- Phones on which the platform may not sell ------------------------------------------------------------------------------

  private payElsewhere(id: number, star: number): void {
    const { player, sync, isRecharge } = this._app;
    if (!player) return;
    const { ios_lv, ios_scenes } = Template.getConfigTempById(1);
    const hour = new Date(sync.serverTimeBys * 1000).getHours();
    const askFriend = (): void => this.askFriend(id, star);
    if (isRecharge && (hour >= NIGHT.from || hour < NIGHT.to) && player.GetLevel() >= NIGHT.level) {
      if (ios_scenes.includes(Number(this.getLaunchOptionsSync()?.scene))) this.navigateToMiniProgram(id, askFriend);
    } else if (isRecharge && player.GetLevel() >= ios_lv && player.GetPlayerBit(BIT_IS_RECHARGE)) this.navigateToMiniProgram(id, askFriend);
    else askFriend();
  }

  private askFriend(id: number, star: number): void {
    const { host = '', port = '' } = this._app.loginInfo.server ?? {};
    const more = `&recharge_id=${id}&host=${host}&port=${port}&starID=${star}`;
    this.showTips(L.GetLang(ASK_FRIEND), {
      cancel: true,
      confirmText: L.GetLang(SEND),
      cancelText: L.GetLang(CANCEL),
      onConfirm: () => this.shareFriend(SHARE_TYPE_RECHARGE_HELP, SHARE_SUBTYPE_NORMAL, more),
    });
  }

  /** Opens the program of the platform in which the player can pay. */
  navigateToMiniProgram(id: number, failed?: () => void): void {
    const { player, loginInfo } = this._app;
    const row = Template.getRechargeTempById(id);
    if (!row || !player) return;
    const { host, port } = loginInfo.server ?? {};
    const order = { guid: player.getGuid(), nick_name: player.GetName(), goods_id: id, goods_name: row.name, goods_money: row.cost, host, port };
    platform().navigateToMiniProgram?.({
      appId: settings.PAYMENT_PROGRAM,
      path: `pages/index/index?${this.parseObjToUrlParameter(order)}`,
      envVersion: this.environment,
      fail: failed,
    });
  }

  /** The player comes back from that program. */
  protected onPaymentReturn(id: number, success: boolean): void {
    const product = Template.getRechargeTempById(id)?.name ?? '';
    this.showTips(StringU.substitute(L.GetLang(success ? 989 : 990), product));
  }

  // ---- The platform's own currency --------------------------------------------------------------------------------------------

  /** Pays for so much of the platform's currency. */
  callMidasPay(quantity: number, paid?: (result: unknown) => void, text = ''): void {
    const current = platform();
    if (!current.requestMidasPayment) return this.say('零花钱每天都会自己多出来，不用充值~');
    if (this._rechargeCDing) return this.say(L.GetLang(633));
    this._rechargeCDing = true;
    current.requestMidasPayment({
      mode: 'game',
      env: 0,
      zoneId: 1,
      offerId: settings.MERCHANT,
      currencyType: 'CNY',
      platform: 'android',
      buyQuantity: quantity,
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
    if (reason !== OPRATE_RECHARGE_FAIL) this.paidFor = 0;
    const reactions: { [reason: number]: (() => void) | undefined } = {
      [OPRATE_RECHARGE_SUCCESS_MIDASHI]: () => {
        this._app.uiRoot.topUnder.showTip(L.GetLang(637, product));
        this.event(Purchases.EVENT_RECHARGE_SUCCESS, id);
      },
      [OPRATE_RECHARGE_HELP_SUCCESS]: () => this.say(L.GetLang(638, StringU.decodeURIComponent(name), product)),
      [OPRATE_RECHARGE_HELP_FAIL]: () => this.say(L.GetLang(639, StringU.decodeURIComponent(name), product, msg)),
      [OPRATE_RECHARGE_NOT_TEMP]: () => this.say(L.GetLang(640)),
      [OPRATE_RECHARGE_SAME_RECHARGE]: () => this.say(L.GetLang(641)),
      [OPRATE_RECHARGE_FAIL]: () => this.onRechargeFailed(result),
      [OPRATE_RECHARGE_ORDER_SUCCESS]: () => externalInterfacePI.recharge(this, result, () => {}),
    };
    reactions[reason]?.();
  }

  private onRechargeFailed({ id, code = NaN, guid, host, port = '' }: Purchase): void {
    const text = failures[code];
    if (text) return this.say(L.GetLang(text));
    if (code === POCKET_EMPTY) return this.showTooDear(id);
    if (code !== TOO_LITTLE) return;
    const again = (): void => this.gotoRecharge(id, guid, host, `${port}`);
    if (!platform().requestMidasPayment) return again();
    // Whoever has paid doesn't pay again for the same thing.
    if (this.paidFor === id) {
      this.paidFor = 0;
      return this.say(L.GetLang(990, Template.getRechargeTempById(id)?.name));
    }
    const paid = (): void => {
      this.paidFor = id;
      this._app.uiRoot.topUnder.showTip(L.GetLang(642));
      again();
    };
    this.callMidasPay(PER_YUAN * (Template.getRechargeTempById(id)?.cost ?? 0), paid, L.GetLang(643));
  }
}
