import type { Clock } from './base/Clock';
import { EventDispatcher } from './base/EventDispatcher';
import { Network } from './core/Network';
import { RefSound } from './game/data/RefSound';
import type { UIRoot } from './game/gui/UIRoot';
import type { PlayerData } from './game/object/PlayerData';
import type { GameApp } from './GameApp';
import type { Launch } from './Launch';
import { LoginInfo } from './core/LoginInfo';
import { KEPT_PARTS, parts, type Parts } from './game/managers/parts';
import { platform } from './platform/Platform';
import { WXTool } from './platform/WXTool';

/** What the start page and a release build of the native shell may set. */
const host = globalThis as { appInBackground?: boolean };

/** Milliseconds within which a page that opens or closes counts as the answer to a tap. */
const ANSWER = 2000;

export interface AppBase extends Parts {}

/** The part of the application object that has nothing to do with the connection: what it holds, the screen, the sound. */
export abstract class AppBase {
  /** Design pixels that a notch takes at the top, and what goes with it at the bottom. */
  static readonly IPHONEX_TOP = 64;
  static readonly IPHONEX_BOTTOM = 34;

  /** A build in which accounts are typed. */
  readonly isDebug: boolean;
  /** The server runs for developers, who may type commands. */
  isDeveloper = false;
  /** The full game; without it recharge, advertising and some pictures are hidden. */
  passExamine = true;
  /** Whether the player may buy something. */
  isRecharge = true;
  /** Whether there is somebody to share with. */
  readonly havaShareApi = !!platform().shareAppMessage;
  /** There is nobody, and nothing to watch: rewards for it are given without. */
  readonly isH5Platform = !this.havaShareApi;
  readonly is_wx = this.havaShareApi;
  /** A word in front of the name of the file that holds all tables. */
  templateFile = '';
  /** Versions of the native shell that there are. */
  version_info = '';
  /** Address of the service that logs accounts in, and the folder of this channel below it. */
  adapterUrl = '';
  readonly cName: string;

  readonly clock: Clock;
  readonly dispatcher = new EventDispatcher();
  readonly wxTool = new WXTool(this as unknown as GameApp);
  readonly loginInfo = new LoginInfo();
  /** The connection to the game server. */
  readonly network: Network;
  uiRoot!: UIRoot;

  /** The main player has arrived once, and what the client noted on the server. */
  isPlayerInit = false;
  isRemoteDataInit = false;
  /** The notices were shown since the page was loaded. */
  is_showNotice = false;

  /** The visible area in design pixels, and device pixels of one design pixel. */
  clientWidth = 0;
  clientHeight = 0;
  clientScale = 1;
  /** How far the edges of the screen lie above and below the 1280 pixels of the design, without what a notch takes. */
  top_offsetY = 0;
  bottom_offsetY = 0;
  /** A notch lies above the game; beside it, in a phone that is held sideways, it takes nothing. */
  notched = false;

  /** When a tap was heard last; never, once a finger has gone down for the next one. */
  private heardTap = -Infinity;
  protected _isBlur = false;
  /** Managers that were made, by their property. */
  private readonly held = new Map<string, object>();
  private classes: Partial<Record<string, new (app: GameApp) => object>> = {};

  constructor(readonly main: Launch) {
    const { isDebug, clock } = main;
    this.isDebug = isDebug;
    this.cName = isDebug ? 'wx/' : 'tw/';
    this.clock = clock;
    // A server on this machine is reached as it stands; players elsewhere have an encrypted way.
    this.network = new Network('gameNetwork', { clock });
    this.network.local = isDebug;
  }

  getAdapterUrl(): string {
    return this.adapterUrl + this.cName;
  }

  /** The player of this device; there from entering the game on. */
  get player(): PlayerData | undefined {
    return (this.held.get('objectMgr') as Parts['objectMgr'] | undefined)?.mainPlayerData;
  }

  // ---- What it holds ----------------------------------------------------------------------------------------------------

  /** Takes in the classes of the managers, which come after the login screen. */
  protected take(classes: object): void {
    this.classes = classes as typeof this.classes;
  }

  /** @internal The object behind a property of `parts`. */
  part(name: keyof Parts): object {
    let part = this.held.get(name);
    if (!part) {
      const Part = this.classes[parts[name]];
      if (!Part) throw new Error(`${name} can't be had before the game was loaded.`);
      this.held.set(name, (part = new Part(this as unknown as GameApp)));
    }
    return part;
  }

  /** Ends everything that belongs to the player who was logged in. */
  disposeAllData(): void {
    for (const name of Object.keys(parts)) {
      const part = this.held.get(name) as { dispose(): void } | undefined;
      if (!part || KEPT_PARTS.includes(name)) continue;
      part.dispose();
      this.held.delete(name);
    }
    this.loginInfo.clear();
  }

  // ---- Frames and the screen --------------------------------------------------------------------------------------------

  onUpdate(elapsed: number): void {
    this._isBlur = host.appInBackground ?? false;
    for (const name of ['sync', 'redPoint'] as const) (this.held.get(name) as Parts[typeof name] | undefined)?.update(elapsed);
    this.uiRoot?.update(elapsed);
  }

  /** Takes the visible area in design pixels. */
  onResize(width: number, height: number, scale: number): void {
    Object.assign(this, { clientWidth: width, clientHeight: height, clientScale: scale });
    const margin = (height - 1280 * Math.min(width / 720, height / 1280)) / 2;
    this.notched = this.main.onIPhoneX && margin > AppBase.IPHONEX_TOP;
    this.top_offsetY = margin - (this.notched ? AppBase.IPHONEX_TOP : 0);
    this.bottom_offsetY = margin - (this.notched ? AppBase.IPHONEX_BOTTOM : 0);
    this.uiRoot?.resize(width, height);
  }

  onKeyDown(event: KeyboardEvent): void {
    this.uiRoot?.onKeyDown(event);
  }

  // ---- Sound ------------------------------------------------------------------------------------------------------------

  get mutedMusic(): boolean {
    return this.main.sound.mutedMusic;
  }

  set mutedMusic(value: boolean) {
    this.main.sound.mutedMusic = value;
  }

  get mutedSound(): boolean {
    return this.main.sound.mutedSound;
  }

  set mutedSound(value: boolean) {
    this.main.sound.mutedSound = value;
  }

  /** In the background there is silence. */
  set isBlur(value: boolean) {
    this._isBlur = value;
    this.main.sound.asleep = value;
    if (!value && this.isPlayerInit) this.playMusic('sounds/backMusic.wav');
  }

  /** Plays an effect, once or so many times; 0 is without end. */
  playSound(address: string, times = 1): void {
    if (!this._isBlur) RefSound.Get(address)?.playSound(times);
  }

  /** A finger goes down: nobody has heard yet what it does. */
  beginTap(): void {
    this.heardTap = -Infinity;
  }

  /** Plays what a tap sounds like. Each is heard once: what it chooses, opens and closes besides is silent, however long the server took for it. */
  playTap(name: 'btnClick' | 'close' | 'tick'): void {
    const { now } = this.clock;
    if (now - this.heardTap < ANSWER) return;
    this.heardTap = now;
    this.playSound(`sounds/${name}.wav`);
  }

  stopSound(address: string): void {
    RefSound.Get(address)?.stopSound();
  }

  playMusic(address: string): void {
    this.main.sound.playMusic(address);
  }

  stopMusic(): void {
    this.main.sound.stopMusic();
  }
}

for (const name of Object.keys(parts) as (keyof Parts)[]) {
  Object.defineProperty(AppBase.prototype, name, {
    get(this: AppBase) {
      return this.part(name);
    },
  });
}
