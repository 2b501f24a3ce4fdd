import type { Clock } from './base/Clock';
import { EngineOverwrite } from './game/data/EngineOverwrite';
import { RefAsset } from './game/data/RefAsset';
import { RetryMessage } from './game/gui/component/RetryMessage';
import { EffectMgr } from './game/managers/EffectMgr';
import { Loader, loadFonts, runtime, Sound, Stage } from './engine';
import { GameApp } from './GameApp';
import { device, hasNotch } from './platform/device';
import { platform, type ShowResult } from './platform/Platform';
import { WXTool } from './platform/WXTool';
import { StatPanel } from './dev/StatPanel';
import { logd, logging, logw } from './utils/Log';
import { ObjectPools } from './utils/ObjectPools';
import { StringU } from './utils/StringU';
import { Sync } from './utils/Sync';
import { Vesion } from './utils/Vesion';

export interface LaunchOptions {
  /** The element that the game fills. */
  host: HTMLElement;
  /** Accounts are typed, and the server is where the page comes from. A build for players of a platform has neither. */
  isDebug: boolean;
  /** Shows what only who builds the game wants to see: every log line, and how much is drawn. */
  developer: boolean;
}

const MAX_LOG_LEVEL = 4;
/** What has to be there before the player can do something. */
const FIRST = ['login.ui.json', 'res/atlas/ui/denglu.atlas', 'ui/backdrop/loading.jpg'];

/** The shape of a page: what is wider would draw sides that nobody sees. */
const WIDEST = 720 / 1280;

/** Milliseconds in which a phone gives back the graphics memory that it took while the game was away. Some never do. */
const DARK = 5000;
/** Milliseconds that a phone's keyboard takes to leave. */
const KEYBOARD = 1000;
/** Stands on the page itself when the browser can't draw. */
const BLIND = '浏览器没有打开图形加速（WebGL），片场亮不了灯。请打开它，或者换一个浏览器。';
/** The same when something else went wrong. */
const BROKEN = '片场的灯没能亮起来。请刷新页面，再试一次。';

/** Starts the game: the stage, the texts, then the one application object, which it drives from then on. */
export class Launch {
  readonly isDebug: boolean;
  readonly clock: Clock = runtime.clock;
  readonly loader = new Loader();
  readonly sound = new Sound();
  /** The screen has a notch that pages keep clear of. */
  readonly onIPhoneX = hasNotch(
    innerWidth,
    innerHeight,
    devicePixelRatio,
    parseFloat(getComputedStyle(document.documentElement).getPropertyValue('--gesture-bar')),
  );
  stage!: Stage;
  gameApp: GameApp | undefined;
  /** How the game came to the front before anybody could hear it, and who hears it from then on. */
  res: ShowResult | undefined;
  onShowCallBack: ((result: ShowResult) => void) | undefined;

  private readonly statPanel = new StatPanel(this);
  /** The width of the window that counts, in its own pixels. */
  private width = 0;

  constructor(private readonly options: LaunchOptions) {
    this.isDebug = options.isDebug;
    const parameter = (name: string): string => StringU.getParameter(location.href, name);
    const level = options.isDebug ? (options.developer ? MAX_LOG_LEVEL : 1) : Number(parameter('log') || 1);
    logging.level = Number.isNaN(level) ? MAX_LOG_LEVEL : level;
    this.showStat = options.isDebug ? options.developer : !!parameter('stat');
    if (options.developer) ObjectPools.mold = ObjectPools.MOLD_DEBUG_STRICT;
    logging.clock = Sync.clock = this.clock;
    runtime.log = logw;
    EngineOverwrite.do();
    if (options.isDebug) WXTool.TYPE_SERVER_LISET = WXTool.TYPE_SERVER_LISET_DEBUG;
    platform().onShow?.((result) => {
      if (this.onShowCallBack) this.onShowCallBack(result);
      else this.res = result;
    });
    void this.start();
  }

  /** The numbers of what is drawn, in a corner. */
  get showStat(): boolean {
    return this.statPanel.visible;
  }

  set showStat(value: boolean) {
    this.statPanel.visible = value;
  }

  private async start(): Promise<void> {
    const { loader, sound, clock, options } = this;
    Vesion.loader = loader;
    Vesion.postDataOpen = WXTool.postDataOpen;
    Vesion.defaultPath = 'common/';
    Vesion.assetUrl = '';
    Vesion.addSearchPath('tw/', 'langpack_1000.bin');
    RefAsset.host = { clock, loader, sound };
    const texts = new Promise<void>((resolve) => Vesion.once(Vesion.LOAD_VESION_COMPLETE, resolve));
    Vesion.on(Vesion.LOAD_VESION_ERROR, (retry: () => void) => void this.offerRetry(retry));
    this.checkClientSize();
    // Drawing takes time, and there is nothing to see yet.
    options.host.style.visibility = 'hidden';
    const stage = Stage.create({ host: options.host, clock }).then((created) => (this.stage = created));
    stage.catch(() => (document.getElementById('wait')!.textContent = document.createElement('canvas').getContext('webgl') ? BROKEN : BLIND));
    logd('game_start');
    await Vesion.loadVesionFile();
    sound.formatURL = Vesion.formatURL;
    sound.whenIdle = (begin) => loader.whenIdle(begin);
    // All that the first two pages need, at once: they would ask for it one after the other.
    await Promise.all([texts, stage, loadFonts(loader), ...FIRST.map((address) => loader.load(address))]);
    if (loader.get('login.ui.json')) this.init();
    else void this.offerRetry(() => location.reload());
  }

  /** Says that something is missing without which there is no screen, and tries again at a tap. */
  async offerRetry(retry: () => void): Promise<void> {
    this.onShown();
    while (!this.stage) await new Promise<void>((resolve) => this.clock.once(this, 100, resolve));
    this.stage.addChild(new RetryMessage(retry));
  }

  private init(): void {
    const { stage, clock } = this;
    this.gameApp = new GameApp(this);
    clock.frame(this, (elapsed) => this.onUpdate(elapsed));
    stage.on('resize', () => this.onResize());
    const onDark = (): void => clock.once(this, DARK, this.endDarkness);
    stage.canvas.addEventListener('webglcontextlost', onDark);
    // It may have happened while the first files came.
    if (stage.dark) onDark();
    addEventListener('resize', this.checkClientSize);
    // A field was left: it may have changed while somebody typed.
    addEventListener('blur', () => clock.once(this, KEYBOARD, this.checkClientSize), true);
    addEventListener('blur', () => (this.gameApp!.isBlur = true));
    addEventListener('focus', () => (this.gameApp!.isBlur = false));
    // Phones don't always tell of a lost focus.
    document.addEventListener('visibilitychange', () => (this.gameApp!.isBlur = document.hidden));
    // A browser may keep the page for its way back. Its line would stay open, and the account taken. After the return the game connects by itself.
    addEventListener('pagehide', () => this.gameApp!.network.lose());
    if (device.onPC) addEventListener('keydown', (event) => this.gameApp!.onKeyDown(event));
  }

  private readonly endDarkness = (): void => {
    if (this.stage.dark) location.reload();
  };

  private onUpdate(elapsed: number): void {
    if (!elapsed) return;
    this.gameApp!.onUpdate(elapsed);
    ObjectPools.update(elapsed);
    EffectMgr.update();
    RefAsset.update(elapsed);
  }

  /** Takes the height of the window, and as much of its width as the game fills. While somebody types on a phone its keyboard takes a part of the height; the game stays as it is then. */
  private readonly checkClientSize = (): void => {
    const { host } = this.options;
    const { innerWidth: width, innerHeight: height } = window;
    if (!device.onPC && width === this.width && host.querySelector('input, textarea')) return;
    this.width = width;
    Object.assign(host.style, { width: `${Math.min(width, Math.floor(height * WIDEST))}px`, height: `${height}px` });
  };

  /** The first screen is there; the page's own words may go. */
  onShown(): void {
    document.getElementById('wait')?.remove();
    this.options.host.style.visibility = '';
  }

  /** Tells the game how much it has to fill, in design pixels. */
  private onResize(): void {
    const { width, height, density } = this.stage;
    logd('Browser:', innerWidth, innerHeight, devicePixelRatio, 'onIPhoneX', this.onIPhoneX);
    this.gameApp?.onResize(width, height, density);
  }
}
