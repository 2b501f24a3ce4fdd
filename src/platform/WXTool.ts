import { SHARE_TYPE_ADD_FRIEND, SHARE_TYPE_FRIEND, SHARE_TYPE_KANJIA } from '../game/object/slots/playerdata';
import { L } from '../utils/L';
import { logd, loge } from '../utils/Log';
import { device } from './device';
import { externalInterfacePI } from './externalInterfacePI';
import { platform, type ShowResult } from './Platform';
import { Purchases } from './Purchases';
import { settings } from './settings';
import {
  SHARE_SUBTYPE_INVATE_RANK_FRIEND,
  SHARE_SUBTYPE_IVITE_GIFT,
  SHARE_SUBTYPE_KANJIA,
  SHARE_TYPE_FORCE,
  SHARE_TYPE_NORMAL,
  SHARE_TYPE_RECHARGE_HELP,
} from './shares';
import { welcomeGroup } from './welcomeGroup';

/** Milliseconds after which a silent service counts as gone. */
const PATIENCE = 10_000;
/** Milliseconds until the game asks whether to pay for a friend. */
const BREATH = 1500;
/** The place of the platform where players keep their own games. */
const OWN_LIST = 1104;
/** The note on the server that a player came from there. */
const COLLECT_REWARD = 7;

/** What a link asks for by the kind of its card, as the server knows it. */
const invitations: { [subType: number]: number | undefined } = {
  [SHARE_SUBTYPE_KANJIA]: SHARE_TYPE_KANJIA,
  [SHARE_SUBTYPE_IVITE_GIFT]: SHARE_TYPE_FRIEND,
  [SHARE_SUBTYPE_INVATE_RANK_FRIEND]: SHARE_TYPE_ADD_FRIEND,
};

/** Services of the platform that the game runs on, and the way to the service that logs accounts in. */
export class WXTool extends Purchases {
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

  /** The platform has taken the sound for something else, such as a call. */
  static is_onAudio = false;

  /** Messages for the native shell: a level was reached; the versions that there are. */
  static readonly Level = 1;
  static readonly CHECK_UPDATA = 101;

  protected get environment(): string {
    return WXTool.TYPE_SERVER_LISET;
  }

  // ---- The service that logs accounts in --------------------------------------------------------------------------------------

  /** Sends a form and hands on the answer. One that is no JSON, or makes no sense to who asked, counts as a failure. */
  httpRequest<Reply>(address: string, body: string, onReply: (reply: Reply) => void, onError?: (error: unknown) => void, method = 'post'): void {
    const answered = (reply: Reply): void => {
      if (!address.includes('get_server_info')) logd('[WXTool]->httpRequest:', method, address);
      onReply(reply);
    };
    void this.request<Reply>(address, body, method)
      .then(answered)
      .catch((error: unknown) => {
        loge('[WXTool]->httpRequest:http req error', method, address, error);
        onError?.(error);
        this.showTips(L.GetLang(661));
      });
  }

  private async request<Reply>(address: string, body: string, method: string): Promise<Reply> {
    const headers = { 'content-type': 'application/x-www-form-urlencoded' };
    const { clock } = this._app;
    const line = new AbortController();
    clock.once(line, PATIENCE, () => line.abort());
    try {
      const response = await fetch(address, { method, body, headers, signal: line.signal });
      if (!response.ok) throw new Error(`the service answered ${response.status}`);
      const reply = (await response.json()) as Reply | null;
      if (typeof reply !== 'object' || !reply) throw new Error('the service answered nothing');
      return reply;
    } finally {
      clock.clear(line);
    }
  }

  // ---- How players come to the game -------------------------------------------------------------------------------------------

  /** Makes itself known to the platform, and looks at what has led here. */
  initGame(): void {
    const { main } = this._app;
    main.onShowCallBack = (result) => this.onShow(result);
    if (main.res) this.onShow(main.res);
    main.res = undefined;
    const current = platform();
    current.onHide?.(() => logd('onHide'));
    current.setKeepScreenOn?.({ keepScreenOn: true });
    current.showShareMenu?.({ withShareTicket: true });
    current.onAudioInterruptionBegin?.(() => (WXTool.is_onAudio = true));
    current.onAudioInterruptionEnd?.(() => (WXTool.is_onAudio = false));
    this.checkUpdate();
  }

  /** The game comes to the front. What a link wants waits until its player is there. */
  onShow(result: ShowResult): void {
    const { _app: app } = this;
    const { query = {}, scene } = result;
    const { guid = '', type, wcid } = query;
    const player = this.present;
    if (wcid) app.cid = wcid;
    if (wcid === settings.PAYMENT_RETURN && Number(query.recharge_id) > 0) this.onPaymentReturn(Number(query.recharge_id), query.success === 'true');

    if (guid) Object.assign(app, { friendGuidByInvite: guid, friendTypeByInvite: 0 });
    if (Number(scene) === OWN_LIST) app.colloctReward = true;
    this.judgeShare(!!type);
    this.follow(result);
    this.catchUp();
    if (player && !app.mutedMusic) app.playMusic('sounds/backMusic.wav');
  }

  /** The player, while the server hears them. Who comes back after a while has lost the line. */
  private get present() {
    return this._app.network.connected ? this._app.player : undefined;
  }

  /** Notes what a link asks for by its kind. */
  private follow(result: ShowResult): void {
    const { _app: app } = this;
    const { type = '', sub_type, guid = '', host = '', port = '', recharge_id, starID } = result.query ?? {};
    const isOwn = !!guid && guid === app.player?.getGuid();
    const kind = parseInt(type);
    if (kind === SHARE_TYPE_NORMAL && [SHARE_SUBTYPE_KANJIA, SHARE_SUBTYPE_INVATE_RANK_FRIEND].includes(Number(sub_type))) {
      app.invitDoSomething = [this.mapShareType(result), guid, host, port];
    } else if (kind === SHARE_TYPE_FORCE && result.shareTicket && isOwn) welcomeGroup(app, result.shareTicket);
    else if (kind === SHARE_TYPE_RECHARGE_HELP && !isOwn && device.onAndroid)
      app.helpRechargeInfo = [Number(recharge_id), guid, host, port, Number(starID) || 0];
  }

  /** Does what links have asked for, once the player is there. An invitation by oneself stays. */
  catchUp(): void {
    const { _app: app } = this;
    const player = this.present;
    if (!player) return;
    const { friendGuidByInvite: friend, invitDoSomething: invitation, clientDataRemoteMgr: notes } = app;
    if (friend && friend !== player.getGuid()) app.network.call_add_friend(friend);
    app.friendGuidByInvite = '';
    if (invitation?.[1] && invitation[1] !== player.getGuid()) {
      app.network.call_invite(...invitation);
      app.invitDoSomething = undefined;
    }
    if (app.helpRechargeInfo) app.clock.once(this, BREATH, this.helpFriend);
    if (!app.colloctReward || !notes.arrived) return;
    notes.setCommonBit(COLLECT_REWARD);
    app.colloctReward = false;
  }

  private readonly helpFriend = (): void => {
    const { helpRechargeInfo: help } = this._app;
    this._app.helpRechargeInfo = undefined;
    if (help) this.gotoRecharge(...help);
  };

  /** What a link asks the server for, or -1. */
  mapShareType({ query }: ShowResult): number {
    return (parseInt(query?.type ?? '') === SHARE_TYPE_NORMAL && invitations[Number(query?.sub_type)]) || -1;
  }

  // ---- The native shell -------------------------------------------------------------------------------------------------------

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
}
