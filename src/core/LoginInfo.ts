/** The game server that was chosen. */
export interface ServerInfo {
  /** Its number. */
  id: number;
  name: string;
  state: number;
  flag: number;
  /** Where it says that it is. */
  host?: string;
  port?: number;
}

/** What the way into the game has brought so far. The key and its sign are secrets: no log may hold them. */
export class LoginInfo {
  pid: number | undefined;
  /** The account, as the login service calls it. */
  openid: string | undefined;
  /** The account, as the mini-game platform calls it. */
  wxOpenid: string | undefined;
  /** Proves to the game server who connects, together with its sign. */
  key: string | undefined;
  sign: string | undefined;
  server: ServerInfo | undefined;
  /** Where the connection goes. */
  wss_host: string | undefined;
  wss_port = 0;

  clear(): void {
    Object.assign(this, new LoginInfo(), { wxOpenid: this.wxOpenid });
  }
}
