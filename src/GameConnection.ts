import { AppBase } from './AppBase';
import { EV_CLOSED, EV_CONNECT, EV_ERROR, Network } from './core/Network';
import type { ByteArray } from './core/obj/ByteArray';
import { SyncEvent } from './core/obj/SyncEvent';
import { EnumToString } from './game/data/EnumToString';
import { Operation_Fields } from './hanlder/Operation_Fields';
import { SMSG_OPERATION_FAILED, SMSG_UD_OBJECT } from './hanlder/messages';
import type { Packet } from './hanlder/Protocols';
import { sessionResults } from './core/sessionResults';
import { L } from './utils/L';
import { loge } from './utils/Log';

export type OperationResult = Packet<'s2c_operation_failed'>;

/** Milliseconds between two tries to reach the server again. */
const RETRY = 3000;
/** Milliseconds until the game connects after the server's word that it shall come back. */
const SOON = 1000;
/** Milliseconds until an alert opens anew. */
const AGAIN = 3333;
/** Milliseconds without a line that nobody has to know of. */
const UNNOTICED = 2000;
/** Milliseconds without an answer after which the server is asked whether it is there. */
const DOUBT = 3000;
/** Milliseconds without an answer after which the line counts as broken. */
const SILENCE = 8000;
/** The same on the way into the game: all that the player has comes in one packet, which takes its time on a slow line. */
const ENTRY = 20_000;

/** The life of the connection to the game server: how it opens, what the server says of it, how it comes back by itself. */
export abstract class GameConnection extends AppBase {
  /** A connection is being opened, or was closed on purpose. */
  static readonly NETWORK_STATE_INIT = 0;
  /** In the game. */
  static readonly NETWORK_STATE_LOGIN = 1;
  /** The line broke in the game. */
  static readonly NETWORK_STATE_DROP = 2;
  /** The account is online elsewhere. */
  static readonly NETWORK_STATE_FORCE = 3;
  static readonly NETWORK_STATE_MERGE = 4;
  /** The server wants the client to come back. */
  static readonly NETWORK_STATE_FORCERELOGIN = 5;
  static readonly NETWORK_STATE_ERROR_SERVER = 6;

  /** With which the server has let this connection in. */
  protected _getSessionMsg: OperationResult | undefined;

  private _networkState = -1;
  /** It may come back by itself, and is about to. */
  private _canReconnect = false;
  private _isReconnect = false;
  /** Milliseconds until the next try, and since the line broke. */
  private _reconnectTimer = 0;
  private lostFor = 0;
  /** How many packets had come when the server was last heard, and for how many milliseconds an answer has stayed away since. */
  private heard = 0;
  private silentFor = 0;
  /** Why the server is going to close the connection. */
  private _closeTips = '';
  /** The next close opens the connection anew at once: the player takes the account over. */
  private _force_login = false;

  get isReconnect(): boolean {
    return this._isReconnect;
  }

  initNetwork(host = this.loginInfo.wss_host ?? '', port = this.loginInfo.wss_port): void {
    const { network } = this;
    this._networkState = GameConnection.NETWORK_STATE_INIT;
    network.setRemotePoint(host, port, this.loginInfo.server?.id ?? 0);
    network.addHanlder(SMSG_OPERATION_FAILED, this, this.onOptHandler);
    network.addHanlder(SMSG_UD_OBJECT, this, this.onObjHandler);
    network.addHanlder(EV_CONNECT, this, this.onConnectHandler);
    network.addHanlder(EV_CLOSED, this, this.onCloseHandler);
    network.addHanlder(EV_ERROR, this, this.onErrorHandler);
    network.on(Network.SEND_MSG_NOT_CONNECTED, this.onNotConnectedBySendMsg);
    network.connect();
    SyncEvent.init();
    this.sync.init();
  }

  closeNetwork(): void {
    const { network } = this;
    network.removeHanlder(SMSG_OPERATION_FAILED, this, this.onOptHandler);
    network.removeHanlder(SMSG_UD_OBJECT, this, this.onObjHandler);
    network.removeHanlder(EV_CONNECT, this, this.onConnectHandler);
    network.removeHanlder(EV_CLOSED, this, this.onCloseHandler);
    network.removeHanlder(EV_ERROR, this, this.onErrorHandler);
    network.off(Network.SEND_MSG_NOT_CONNECTED, this.onNotConnectedBySendMsg);
    network.close();
  }

  /** Forgets the connection, so that the next one owes nothing to it. */
  forgetConnection(): void {
    this.clock.clear(this);
    this.closeNetwork();
    this.network.cleanSocket();
    this._networkState = GameConnection.NETWORK_STATE_INIT;
    this._getSessionMsg = undefined;
    this._canReconnect = this._isReconnect = this._force_login = false;
    this._closeTips = '';
  }

  override disposeAllData(): void {
    this.forgetConnection();
    super.disposeAllData();
  }

  override onUpdate(elapsed: number): void {
    const lost =
      this._canReconnect && (this._networkState === GameConnection.NETWORK_STATE_DROP || this._networkState === GameConnection.NETWORK_STATE_FORCERELOGIN);
    if (lost) this.updateReConnect(elapsed);
    this.lostFor = lost ? this.lostFor + elapsed : 0;
    this.uiRoot?.lostLine.show(this.lostFor > UNNOTICED);
    this.listen(elapsed);
    super.onUpdate(elapsed);
  }

  override set isBlur(value: boolean) {
    if (value) this._reconnectTimer = 0;
    // While the phone slept the line may have died without a word.
    else if (this._isBlur && this._networkState === GameConnection.NETWORK_STATE_LOGIN) this.network.call_ping_pong();
    super.isBlur = value;
  }

  /** Sends the player into the game, once everything for it is there. */
  protected abstract checkInGame(): void;
  protected abstract onMPlayerData(): void;
  protected abstract onRemoteData(): void;
  /** Shows an alert over everything. Without a way to close it, only its button ends it. */
  abstract alertTips(text: string, confirm?: () => void, closed?: () => void): void;
  /** Leaves for the login screen. */
  abstract onBackToLogin(): void;
  /** Logs the same account in again, without the login screen. */
  protected abstract loginAgain(): void;

  /** Notices a line that has died without a word, which happens on the way from one network to another. */
  private listen(elapsed: number): void {
    const { heard, connected, isAsked } = this.network;
    if (!connected || heard !== this.heard || !isAsked) {
      Object.assign(this, { heard, silentFor: 0 });
      return;
    }
    const patience = this._networkState === GameConnection.NETWORK_STATE_LOGIN ? SILENCE : ENTRY;
    const before = this.silentFor;
    this.silentFor += elapsed;
    if (this.silentFor > patience) this.network.lose();
    else if (before <= DOUBT && this.silentFor > DOUBT) this.network.call_ping_pong();
  }

  private updateReConnect(elapsed: number): void {
    this._reconnectTimer -= elapsed;
    if (this._reconnectTimer > 0) return;
    this._reconnectTimer = RETRY;
    if (this._isBlur) return;
    this._isReconnect = true;
    this.network.connect();
  }

  // ---- What the connection tells ----------------------------------------------------------------------------------------

  private onConnectHandler(): void {
    this._closeTips = '';
    this._getSessionMsg = undefined;
    this.awaitPlayer();
    this.objectMgr.onRemoteDataFunc = () => this.onRemoteData();
    const { network, loginInfo } = this;
    // Before anything is heard on the new line.
    if (this._isReconnect) network.call_heard(network.heard);
    else network.heard = 0;
    network.call_get_session(loginInfo.key ?? '', loginInfo.sign ?? '', '');
  }

  /** Enters the game as soon as the main player has arrived. */
  private awaitPlayer(): void {
    this.objectMgr.onMPlayerDataFunc = () => {
      this._networkState = GameConnection.NETWORK_STATE_LOGIN;
      this.onMPlayerData();
      this.uiRoot.lostLine.prepare();
      this._canReconnect = true;
      if (this._isReconnect) this.uiRoot.onReconnect();
      this._isReconnect = false;
    };
  }

  private onCloseHandler(): void {
    this.objectMgr.onMPlayerDataFunc = undefined;
    const { NETWORK_STATE_LOGIN, NETWORK_STATE_DROP, NETWORK_STATE_MERGE, NETWORK_STATE_FORCERELOGIN, NETWORK_STATE_ERROR_SERVER } = GameConnection;
    switch (this._networkState) {
      case NETWORK_STATE_LOGIN:
      case NETWORK_STATE_DROP:
      case NETWORK_STATE_MERGE:
        this._networkState = NETWORK_STATE_DROP;
        this.network.close();
        // The game would stand still without a word.
        if (!this._canReconnect && this._closeTips) this.refuse(this._closeTips);
        break;
      case NETWORK_STATE_FORCERELOGIN:
      case NETWORK_STATE_ERROR_SERVER:
        break;
      default:
        this.endEntry();
    }
  }

  /** The connection was closed before it led into the game. */
  private endEntry(): void {
    this._networkState = GameConnection.NETWORK_STATE_INIT;
    this.closeNetwork();
    this.sync.dispose();
    const again = this._force_login;
    this._force_login = false;
    if (again) this.initNetwork();
    else if (!this._canReconnect) this.refuse(this._closeTips || L.GetLang(613));
  }

  private onErrorHandler(_key: unknown, error: unknown): void {
    const text = String((error as ErrorEvent | undefined)?.message ?? error);
    const { wxTool, network } = this;
    if (text.includes('handshake failed'))
      wxTool.showTips(L.GetLang(615), { cancel: true, onConfirm: () => network.connect(), onCancel: () => wxTool.exitMiniProgram() });
    else if (text.includes('network is down')) wxTool.showTips(L.GetLang(616));
  }

  private readonly onNotConnectedBySendMsg = (): void => loge('Network:', this.network.url, ' sendMsg but conn state err');

  private onObjHandler(_kind: unknown, stream: ByteArray): void {
    this.objectMgr.ApplyBlock(stream);
  }

  // ---- What the server says ---------------------------------------------------------------------------------------------

  private onOptHandler(kind: number, result: OperationResult): void {
    const { type, reason } = result;
    if (type in sessionResults) return this.onSessionResult(result);
    // The platform sells; it hears of what becomes of it.
    if (type === Operation_Fields.OPRATE_RECHARGE) return this.wxTool.onMidasOptHander(kind, result);
    this.uiRoot.topUnder.showTip(EnumToString.getTipsMsg(type, reason));
    this.uiRoot.onOptHandler(result);
  }

  private onSessionResult(result: OperationResult): void {
    const { text = '', show, act } = sessionResults[result.type][result.reason] ?? {};
    const words = typeof text === 'number' ? L.GetLang(text) : text;
    if (!words && !act) return;
    if (act !== 'accept') this._canReconnect = false;
    if (act) return this[act](words, result);
    if (show === 'tip') return this.uiRoot.topUnder.showTip(words);
    this._closeTips = words;
    if (show === 'alert') this.refuse(words);
  }

  /** Says why the player can't go on here. The way on leads over the login screen. */
  private refuse(words: string): void {
    this.alertTips(words, () => this.onBackToLogin());
  }

  private accept(_words: string, result: OperationResult): void {
    this._getSessionMsg = result;
    this.checkInGame();
  }

  /** Nothing but a reload helps: two clients would take the account from each other without end. */
  private repeatAlert(words: string): void {
    this._networkState = GameConnection.NETWORK_STATE_FORCE;
    this.alertTips(words, () => this.clock.once(this, AGAIN, () => this.repeatAlert(words)));
  }

  private offerRestart(words: string): void {
    this.alertTips(words, () => this.loginAgain());
  }

  private offerTakeOver(words: string): void {
    const takeOver = (): void => {
      // The line may have gone while the player was thinking.
      if (!this.network.connected) return this.initNetwork();
      this._force_login = true;
      this.network.call_forced_into();
    };
    // Whoever comes back after a break has said so once already.
    if (this._isReconnect) {
      this._networkState = GameConnection.NETWORK_STATE_INIT;
      takeOver();
    } else {
      this._closeTips = words;
      this.alertTips(words, takeOver, () => this.onBackToLogin());
    }
  }

  private connectSoon(): void {
    this._canReconnect = true;
    this._reconnectTimer = SOON;
    this._networkState = GameConnection.NETWORK_STATE_FORCERELOGIN;
  }

  private connectAnew(words: string): void {
    this._closeTips = words;
    this._networkState = GameConnection.NETWORK_STATE_INIT;
    this.closeNetwork();
    this.network.cleanSocket();
    this.sync.dispose();
    this._force_login = false;
    this.clock.once(this, SOON, () => this.initNetwork());
  }

  private closeForUpdate(words: string): void {
    this.closeNetwork();
    this.wxTool.showTips(words, { onConfirm: () => this.wxTool.exitMiniProgram() });
    this.alertTips(words, () => this.loginAgain());
  }
}
