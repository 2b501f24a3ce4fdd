import { keepWhole } from '../../engine';
import { device } from '../../platform/device';
import { externalInterfacePI, type ShellLogin } from '../../platform/externalInterfacePI';
import { WXTool } from '../../platform/WXTool';
import type { Bytes } from '../../core/obj/ByteArray';
import { L } from '../../utils/L';
import { loge, logl } from '../../utils/Log';
import { StringU } from '../../utils/StringU';
import { Template } from '../data/Template';
import { wholeWords } from '../data/wholeWords';
import { Path } from '../PathConst';
import { Container } from './base/Container';
import { PageDef } from './PageDef';
import type { TopUI } from './TopUI';
import type { TopunderUI } from './TopunderUI';
import type { TextId } from '../../ui/names';

/** What every answer of the login service may hold. */
interface Answer {
  success?: boolean;
  status?: number | string;
  msg?: string;
}

interface LoginAnswer extends Answer {
  /** A form in Base64, with the account's name at the service. */
  auth?: string;
  platdata?: string;
}

/** A game server, as the service describes it. */
export interface ServerRecord {
  sid: number | string;
  show_name: string;
  status: number | string;
  flag: number | string;
  /** 1 for those that players see. */
  type: number | string;
  host: string;
  port: number;
  /** Who gave it its name. */
  editor_name: string;
}

export interface ServerAnswer extends Answer {
  info: { pid?: number; server: ServerRecord[] | Record<string, ServerRecord> };
  recommend_sid?: number | string;
  /** Where the player has played before. */
  login_record?: { sid: number | string; last_login: number }[];
}

interface SessionAnswer extends Answer {
  wss_port: number | string;
  host: string;
  port: number;
  sessionkey: string;
  sign: string;
  developer?: boolean;
}

interface Request<Reply> {
  done: (reply: Reply) => void;
  /** Runs when the service answers that it does not work out. */
  refused: (reply: Reply) => void;
  /** Text for a service that does not answer, and what the player can have done again then. */
  lost: TextId;
  again: () => void;
}

/** Tries of each step before the player is asked. */
const TRIES = 3;
const RETRY = 564;

/** The way from the account to a session on a game server. Its last step raises SESSION. */
export abstract class LoginRoad extends Container {
  /** The player has an account, a server, and the key with which it lets them in. */
  static readonly SESSION = 'SESSION';

  /** Who plays, as the platform or the native shell says. */
  userInfo: Partial<ShellLogin> | undefined;
  abstract readonly top: TopUI;
  abstract readonly topUnder: TopunderUI;

  /** The player is on this way; its alerts have to show above its pages. */
  protected onRoad = true;
  private _retryLoginC = TRIES;
  private _iskvoLogin = false;
  /** Counts the requests. An answer to any but the last comes too late. */
  private turn = 0;
  /** What is being asked for; whoever taps twice needs to ask only once. */
  private asked = '';
  /** The account that was typed last. */
  private typed: string | undefined;

  abstract event(type: string, ...data: unknown[]): void;
  abstract alert(text: string, confirm?: () => void, button?: string, options?: { closable?: boolean }): void;
  abstract showLoadProgress(value?: number, speed?: number, options?: { max?: number; force?: boolean; opened?: () => void }): void;

  /** Starts the way, or starts it again. */
  onNeedAssetLoaded(): void {
    this.onRoad = true;
    this.turn++;
    this.asked = '';
    this._retryLoginC = TRIES;
    const begin = (): void => void (this._app.isDebug ? this.top.open(PageDef.LOGINC) : this.loadTemplate());
    // The pages on this way have no ground of their own.
    if (this.top.getPage(PageDef.LOADING)) begin();
    else this.showLoadProgress(0, 0.01, { opened: begin });
  }

  /** The player is in the game. */
  clearDenglu(): void {
    this.onRoad = false;
    this._retryLoginC = TRIES;
  }

  /** Loads all tables, then logs in. */
  loadTemplate(account?: string): void {
    if (this.asked && account === this.typed) return;
    this.typed = account;
    this.asked = 'tables';
    void this.readTemplate(account, ++this.turn);
  }

  private async readTemplate(account: string | undefined, turn: number): Promise<void> {
    let there = false;
    for (let tries = TRIES; tries > 0 && !there; tries--) there = await this.readTables();
    if (turn !== this.turn) return;
    this._retryLoginC = TRIES;
    this.asked = '';
    if (there && this._app.isDebug) this.toAdapterLogin(account);
    else if (there) this.apiLogin();
    // Whoever types an account still has the button for it.
    else if (this._app.isDebug) this.topUnder.showTip(L.GetLang(561));
    else this.alert(L.GetLang(561), () => this.loadTemplate(account), L.GetLang(RETRY), { closable: false });
  }

  private async readTables(): Promise<boolean> {
    const { loader } = this._app.main;
    const address = StringU.substitute(Path.template, this._app.templateFile);
    const file = await loader.load(address);
    loader.free(address);
    try {
      if (!file) return false;
      Template.load(file as Bytes);
      keepWhole(wholeWords());
      return true;
    } catch (error) {
      loge(`${address} could not be read:`, error);
      return false;
    }
  }

  // ---- The account ------------------------------------------------------------------------------------------------------

  /** Logs in with the account that the native shell knows. It may log another one in at any time. */
  apiLogin(): void {
    externalInterfacePI.logoutKVO(this, () => {
      if (!this._iskvoLogin) return;
      this._iskvoLogin = false;
      this._app.onBackToLogin();
    });
    externalInterfacePI.loginKVO(this, (_caller, login) => void (login && this.onShellLogin(login)));
  }

  private onShellLogin(login: ShellLogin): void {
    if (this._iskvoLogin && device.onIOS) {
      this._app.closeLayers();
      this._app.disposeAllData();
    }
    this._iskvoLogin = true;
    const fields = ['platform', 'account_status', 'username', 'signature', 'token', 'wallet', 'uuid', 'from'] as const;
    const body = fields.map((field) => `${field}=${login[field]}`).join('&');
    const turn = ++this.turn;
    this._app.wxTool.httpRequest<LoginAnswer>(
      `${this._app.getAdapterUrl()}login`,
      body,
      (reply) => {
        if (turn !== this.turn) return;
        this.userInfo = login;
        this.onAccount(reply);
      },
      (error) => this.topUnder.showTip(`适配服取不到${error}`),
    );
  }

  /** Logs in with a typed account. */
  toAdapterLogin(account?: string): void {
    this.onRoad = true;
    this.ask<LoginAnswer>('login', `code=${account ?? null}${this._app.isDebug ? '&debug=1' : ''}`, {
      done: (reply) => {
        this._app.loginInfo.wxOpenid = (JSON.parse(atob(reply.platdata ?? '') || '{}') as { openid?: string }).openid;
        this.onAccount(reply);
      },
      // A wrong account does not get better by repeating it.
      refused: () => this.alert(L.GetLang(562), () => this.onNeedAssetLoaded(), L.GetLang(RETRY), { closable: false }),
      lost: 563,
      again: () => this.toAdapterLogin(account),
    });
  }

  private onAccount({ auth = '' }: LoginAnswer): void {
    this._app.loginInfo.openid = this._app.wxTool.parseUrlParameterToObj(atob(auth)).open_id;
    this._retryLoginC = TRIES;
    this.getServerList();
  }

  // ---- The server -------------------------------------------------------------------------------------------------------

  getServerList(): void {
    this.ask<ServerAnswer>('get_server_info', `open_id=${this._app.loginInfo.openid}`, {
      done: (reply) => this.chooseServer(reply),
      refused: (reply) => this.retryLogin(() => this.getServerList(), reply, L.GetLang(565)),
      lost: 566,
      again: () => this.getServerList(),
    });
  }

  /** Players go back to where they played last, new ones to where they are wanted; the others choose. */
  private chooseServer(reply: ServerAnswer): void {
    const { top } = this;
    this._retryLoginC = TRIES;
    top.close(PageDef.LOGINC);
    this._app.loginInfo.pid = reply.info.pid;
    const [last] = (reply.login_record ?? []).sort((one, other) => other.last_login - one.last_login);
    const withId = (id: number | string | undefined) =>
      Object.values(reply.info.server).findLast((server) => server && id !== undefined && `${server.sid}` === `${id}`);
    const played = withId(last?.sid);
    const wanted = withId(reply.recommend_sid);
    const choose = () => void top.open(PageDef.LOGIN_SERVER_LIST, (page) => page.onGetServerList(reply));
    if (played) top.open(PageDef.LOGIN_PAGE, (page) => (page.dataSource = [reply, played]));
    else if (wanted) {
      this.takeServer(wanted);
      this.getSession(choose);
      this.showLoadProgress(0.4, 0.01, { force: true });
    } else choose();
  }

  /** Notes the server on which the player wants to play. */
  takeServer({ sid, show_name: name, status, flag }: ServerRecord): void {
    this._app.loginInfo.server = { id: Number(sid), name, state: Number(status), flag: Number(flag) };
  }

  /** Asks for a key to the chosen server. One that says why it refuses leaves the player on the page before, or needs another choice. */
  getSession(choose?: () => void): void {
    const { loginInfo } = this._app;
    this.ask<SessionAnswer>('get_session_key', `open_id=${loginInfo.openid}&toserver=&sid=${loginInfo.server?.id}`, {
      done: (reply) => this.onSessionKey(reply),
      refused: (reply) => {
        if (Number(reply.status) && reply.msg) {
          this.topUnder.showTip(reply.msg);
          choose?.();
        } else this.retryLogin(() => this.getSession(choose), reply, L.GetLang(567));
      },
      lost: 566,
      again: () => this.getSession(choose),
    });
  }

  private onSessionKey({ host, port, sessionkey, sign, wss_port, developer }: SessionAnswer): void {
    const { _app: app, top } = this;
    const asTold = app.isDebug && WXTool.TYPE_SERVER_LISET === WXTool.TYPE_SERVER_LISET_DEBUG;
    Object.assign(app.loginInfo, {
      wss_host: asTold ? host : new URL(app.adapterUrl).hostname,
      wss_port: Number(asTold ? port : wss_port),
      key: sessionkey,
      sign,
    });
    Object.assign(app.loginInfo.server!, { host, port });
    app.isDeveloper = !!developer;
    for (const page of [PageDef.LOGIN_SERVER_LIST, PageDef.LOGIN_PAGE]) top.close(page);
    this.showLoadProgress(0, 0.03);
    this.event(LoginRoad.SESSION);
  }

  // ---- What goes wrong --------------------------------------------------------------------------------------------------

  /** Asks the service. Only the answer to the last question counts. */
  private ask<Reply extends Answer>(step: string, body: string, { done, refused, lost, again }: Request<Reply>): void {
    if (this.asked === step + body) return;
    this.asked = step + body;
    const turn = ++this.turn;
    const inTime =
      <Heard>(run: (heard: Heard) => void) =>
      (heard: Heard): void => {
        if (turn !== this.turn) return;
        this.asked = '';
        run(heard);
      };
    this._app.wxTool.httpRequest<Reply>(
      this._app.getAdapterUrl() + step,
      body,
      inTime((reply) => (reply.success ? done : refused)(reply)),
      inTime(() => {
        if (!this._app.isReconnect) this.alert(L.GetLang(lost), again, L.GetLang(RETRY), { closable: false });
      }),
    );
  }

  /** Repeats a step that was refused, a few times by itself and then when the player wants it. */
  private retryLogin(step: () => void, { status, msg }: Answer, message: string): void {
    logl(message, status, msg);
    if (this._retryLoginC >= 0) {
      this._retryLoginC--;
      step();
    } else if (!this._app.isReconnect) {
      this.alert(
        message,
        () => {
          this._retryLoginC = TRIES;
          step();
        },
        L.GetLang(RETRY),
        { closable: false },
      );
    }
  }
}
