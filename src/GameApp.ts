import { Button, runtime } from './engine';
import { AssetsLoader } from './game/data/AssetsLoader';
import { PreLoad } from './game/data/PreLoad';
import { RefSound } from './game/data/RefSound';
import { Template } from './game/data/Template';
import { EnumToString } from './game/data/EnumToString';
import { townHour } from './game/data/townHour';
import { PageContainer } from './game/gui/base/PageContainer';
import { PageDef } from './game/gui/PageDef';
import { UIRoot } from './game/gui/UIRoot';
import { Path } from './game/PathConst';
import { GameConnection, type OperationResult } from './GameConnection';
import type { Launch } from './Launch';
import { FIRST, THEN } from './game/managers/parts';
import { device } from './platform/device';
import type { ShareRecord } from './platform/shares';
import { WXTool } from './platform/WXTool';
import { L } from './utils/L';
import { loge } from './utils/Log';
import { LocalStorageMgr } from './utils/LocalStorageMgr';
import { MathU } from './utils/MathU';
import { StringU } from './utils/StringU';

/** What the service says about this version of the game. */
interface GameConfig {
  success?: boolean;
  server_info?: { server_id?: number | string; pass_examine?: number | string; template_file?: string; is_recharge?: number | string };
}

/** What stays from the main screen on: the numbers that fly on many pages, and, once there is time for it, the set. */
const NUMBERS = 'custom_atlas/scene/common.atlas';
const SET = 'res/atlas/ui/paishe.atlas';
/** Pictures that the main screen needs at once. */
const ENTRY_ASSETS = ['res/atlas/ui/hud.atlas', NUMBERS, 'res/atlas/ui/tongyong.atlas'];
/** What taps sound like. Whoever sat still for a while hears the next one at once too. */
const TAPS = ['btnClick', 'close', 'tick'];
/** Milliseconds after which the town stands still. */
const QUIET = 3000;
/** Heads that a new player may get. */
const HEADS = 112;

/** Where the service of a version lies, by the number that the configuration gives. */
const services: Record<string, [address: string, list: string]> = {
  0: [WXTool.ADAPTER_TW_TEST, WXTool.TYPE_SERVER_LISET_DEVELOP],
  1: [WXTool.ADAPTER_TW, WXTool.TYPE_SERVER_LISET_RELEASE],
  2: [WXTool.ADAPTER_TW_TISHEN, WXTool.TYPE_SERVER_LISET_DEVELOP],
};

/** The one application object: it builds the screen, leads the player into the game, and holds everything that pages and managers need of each other. */
export class GameApp extends GameConnection {
  preLoad!: PreLoad;
  /** Who asked this player into the game, and how. */
  friendGuidByInvite = '';
  friendTypeByInvite = -1;
  /** Where the player heard of the game. */
  cid = '';
  /** What links have asked for before the player was there: something of an invitation's kind for a friend; to pay for one; the gift for coming from one's own list. */
  invitDoSomething: [type: number, guid: string, host: string, port: string] | undefined;
  helpRechargeInfo: [recharge: number, guid: string, host: string, port: string, star: number] | undefined;
  colloctReward = false;
  /** The cards that friends see. */
  shareList: ShareRecord[] | undefined;

  private _getGameConfigCount = 3;
  private _preLoaded = false;
  private _needAssetLoaded = false;
  /** A new player has seen the comic. */
  private knowsStory = false;
  /** The word of the server on which the player was sent into the game; once is enough. */
  private entered: OperationResult | undefined;
  private readonly _assetsLoader = new AssetsLoader();
  private readonly _assetsLoader1 = new AssetsLoader();
  private features: Promise<void> | undefined;

  constructor(main: Launch) {
    super(main);
    this.adapterUrl = this.isDebug ? WXTool.ADAPTER_INNER : WXTool.ADAPTER_TW;
    this.wxTool.initGame();
    if (this.isDebug) this.init();
    else this.getGameConfig();
  }

  // ---- Building the screen ----------------------------------------------------------------------------------------------

  /** Asks what this version of the game may show. */
  getGameConfig(): void {
    const lost = (): void => {
      if (--this._getGameConfigCount >= 0) this.getGameConfig();
      else this.offerConfig();
    };
    this.wxTool.httpRequest<GameConfig>(
      `${WXTool.ADAPTER_TW}server/get_game_config`,
      `versions=${WXTool.VERSION}`,
      (config) => this.onGameConfig(config),
      lost,
    );
  }

  /** There is no screen yet that could say more. */
  private offerConfig(): void {
    this._getGameConfigCount = 3;
    void this.main.offerRetry(() => this.getGameConfig());
  }

  private onGameConfig({ success, server_info: info }: GameConfig): void {
    this._getGameConfigCount = 3;
    if (!success) {
      this.wxTool.showTips(L.GetLang(590));
      return this.offerConfig();
    }
    if (info?.server_id) {
      this.passExamine = Number(info.pass_examine) === 1;
      this.version_info = info.template_file ?? '';
      this.isRecharge = device.onAndroid || Number(info.is_recharge) === 1;
      [this.adapterUrl, WXTool.TYPE_SERVER_LISET] = services[info.server_id] ?? [this.adapterUrl, WXTool.TYPE_SERVER_LISET];
    } else {
      this.isRecharge = false;
      WXTool.TYPE_SERVER_LISET = WXTool.TYPE_SERVER_LISET_DEVELOP;
    }
    this.init();
  }

  init(): void {
    const { stage } = this.main;
    this.uiRoot = new UIRoot(this);
    stage.addChild(this.uiRoot);
    this.preLoad = new PreLoad();
    this.preLoad.on(PreLoad.CHANGE, () => this.onPreload());
    this.uiRoot.on(UIRoot.SESSION, () => void this.onSession());
    this.onResize(stage.width, stage.height, stage.density);
    for (const sound of TAPS) RefSound.Get(`sounds/${sound}.wav`)?.retain();
    if (this.havaShareApi) void this.loadShareList();
  }

  private async loadShareList(): Promise<void> {
    const { loader } = this.main;
    this.shareList = ((await loader.load(Path.sharelist)) as ShareRecord[] | null) ?? undefined;
    loader.free(Path.sharelist);
    this.wxTool.onShareAppMessage();
  }

  override alertTips(text: string, confirm?: () => void, closed?: () => void): void {
    let confirmed = false;
    const sure = (): void => {
      confirmed = true;
      confirm?.();
    };
    this.uiRoot.top.open(PageDef.ONEBUTTONEALERT, (page) => page.setInfo(text || L.GetLang(591), sure, { closable: !confirm || !!closed }), {
      closed: () => void (confirmed || closed?.()),
    });
  }

  // ---- Everything that waits for the account ----------------------------------------------------------------------------

  /** Loads the scenes, the managers and the first pages of the game. It begins while the player still logs in. */
  loadFeatures(): Promise<void> {
    return (this.features ??= this.readFeatures());
  }

  private async readFeatures(): Promise<void> {
    const { loader } = this.main;
    const [{ managers, pages, departments, ComingPage }, scenes] = await Promise.all([import('./game/features'), loader.load('ui.json')]);
    if (!scenes) throw new Error('There are no scenes.');
    loader.free('ui.json');
    runtime.scenes = scenes as typeof runtime.scenes;
    this.take(managers);
    PageDef.init(pages);
    PageDef.expect(departments, ComingPage);
    // While somebody types there is time for the town, too.
    loader.whenIdle(() => this.loginInfo.key || this.bringTown(() => {}));
  }

  /** A part of the program was not to be had, and browsers don't ask for it again. */
  offerReload(): void {
    this.alertTips(L.GetLang(566), () => location.reload());
  }

  /** Fetches the pages of all departments while the player looks around. */
  private readonly fetchAhead = (): void => {
    if (this.network.connected) void PageDef.bringAll().catch(() => {});
  };

  private async onSession(): Promise<void> {
    this.uiRoot.showLoadProgress(0, 0.02);
    try {
      await this.loadFeatures();
    } catch (error) {
      loge('The game could not be loaded:', error);
      return this.offerReload();
    }
    // The player may have left meanwhile.
    if (!this.loginInfo.key) return;
    this.initNetwork();
    this.loadNeedAsset();
  }

  private loadNeedAsset(): void {
    this._preLoaded = true;
    this._needAssetLoaded = this.knowsStory = false;
    this.bringTown(() => {
      this._needAssetLoaded = true;
      this.checkInGame();
    });
  }

  private bringTown(there: () => void): void {
    this._assetsLoader.load([...ENTRY_ASSETS, `ui/hud/hud${townHour(this.clock.time / 1000)}.jpg`], there);
  }

  private onPreload(): void {
    const { loadCount, totalCount } = this.preLoad;
    if (loadCount !== totalCount) return;
    this._preLoaded = true;
    this.checkInGame();
  }

  // ---- Into the game ----------------------------------------------------------------------------------------------------

  protected override checkInGame(): void {
    const { _getSessionMsg: session, isTownThere } = this;
    if (!session || session === this.entered) return;
    const isNew = session.data !== '1';
    // It shows nothing of the town, which comes meanwhile.
    if (isNew && this.passExamine && !this.knowsStory) return this.showComic();
    if (!isTownThere) return;
    this.entered = session;
    const { brand, model, language } = WXTool.getSystemInfo();
    if (isNew) this.createChar();
    else this.network.call_login(this.inviteType, this.friendGuidByInvite, brand, model, language);
  }

  private get isTownThere(): boolean {
    return this._needAssetLoaded && this._preLoaded;
  }

  private get inviteType(): number {
    return this.friendTypeByInvite || -1;
  }

  /** New players see how it all began. */
  private showComic(): void {
    this.uiRoot.top.open(PageDef.CARTOON_PAGE, (comic) => {
      this.uiRoot.closeLoadProgress();
      comic.dataSource = () => {
        this.knowsStory = true;
        if (!this.isTownThere) this.uiRoot.showLoadProgress(0, 0.02);
        this.checkInGame();
      };
    });
  }

  private createChar(): void {
    const { userInfo } = this.uiRoot;
    const name = userInfo?.nickName || userInfo?.username || LocalStorageMgr.getItem(LocalStorageMgr.ACCOUNT);
    const head = userInfo?.avatarUrl ? StringU.encodeURIComponent(userInfo.avatarUrl) : `ui/q_head/head_${MathU.randomRange(0, HEADS - 1)}.jpg`;
    const { brand, model, language } = WXTool.getSystemInfo();
    this.network.call_create_char(
      StringU.encodeURIComponent(name),
      head,
      userInfo?.city ?? '',
      userInfo?.province ?? '',
      userInfo?.country ?? '',
      userInfo?.gender ?? MathU.randomRange(1, 2),
      this.inviteType,
      this.friendGuidByInvite,
      this.cid,
      brand,
      model,
      language,
      this.mayRecharge() ? 1 : 0,
    );
  }

  /** Asks the platform who plays, which it tells after a tap; perhaps on a button that says what comes next. @public */
  createBtn(done: () => void, shown = false): void {
    const { uiRoot, wxTool, clientWidth, clientHeight } = this;
    const button =
      shown &&
      uiRoot.addChild(
        Object.assign(new Button(), {
          skin: 'ui/tongyong/btn_2.png',
          width: 300,
          height: 88,
          anchorX: 0.5,
          anchorY: 0.5,
          x: clientWidth / 2,
          y: clientHeight - 500,
          label: L.GetLang(617),
          labelSize: 36,
          labelColors: '#7a3f00',
        }),
      );
    wxTool.createUserInfoButton((profile) => {
      uiRoot.userInfo = profile;
      if (button) button.destroy();
      done();
    });
  }

  /** Some ways into the game allow purchases on every device. */
  private mayRecharge(): boolean {
    const scene = Number(this.wxTool.getLaunchOptionsSync()?.scene);
    return !!scene && !device.onAndroid && Template.getConfigTempById(1).ios_scenes.includes(scene);
  }

  protected override onMPlayerData(): void {
    const { uiRoot, localStorageMgr, player, main } = this;
    this._assetsLoader1.load([NUMBERS], () => {});
    main.loader.whenIdle(() => this._assetsLoader1.load([NUMBERS, SET], () => {}));
    this.isPlayerInit = true;
    localStorageMgr.code = player?.guid ?? '';
    const muted = (key: string): boolean => !['', '0'].includes(localStorageMgr.getItem(key));
    this.mutedMusic = muted(LocalStorageMgr.IS_MUTE_MUSIC);
    this.mutedSound = muted(LocalStorageMgr.IS_MUTE_SOUND);
    for (const name of FIRST) this[name].init();
    for (const page of [PageDef.LOGINC, PageDef.LOADING, PageDef.CARTOON_PAGE]) uiRoot.top.close(page);
    for (const page of [PageDef.ITEM_GET_EFFECT, PageDef.COMMON_EFF_PAGE, PageDef.COMMON_NENGLI_EFF]) uiRoot.top.open(page);
    uiRoot.HUD.open(PageDef.HUD_PAGE);
    // From now on it stays for as long as the town shows it.
    this._assetsLoader.clear();
    uiRoot.clearDenglu();
    for (const name of THEN) this[name].init();
    // The account has a player now, should the same session be asked again.
    if (this._getSessionMsg?.data === '0') this._getSessionMsg.data = '1';
    this.clock.once(this, QUIET, () => main.loader.whenIdle(this.fetchAhead));
    this.wxTool.catchUp();
    EnumToString.isMerge = this.globalMgr.globalConfigObj.GetMergeFinishTime() > 0;
  }

  protected override onRemoteData(): void {
    this.isRemoteDataInit = true;
    this.wxTool.catchUp();
  }

  // ---- Out of the game --------------------------------------------------------------------------------------------------

  override onBackToLogin(): void {
    this.closeLayers();
    this.disposeAllData();
    this.uiRoot.onNeedAssetLoaded();
  }

  protected override loginAgain(): void {
    this.closeLayers();
    this.forgetConnection();
    this.uiRoot.showLoadProgress(0, 0.01);
    this.uiRoot.toAdapterLogin(this.isDebug ? LocalStorageMgr.getItem(LocalStorageMgr.ACCOUNT) : undefined);
  }

  /** Closes every page, and gives none of them the time to open another. */
  closeLayers(): void {
    const { top, topUnder, HUD, general } = this.uiRoot;
    PageContainer.leave([top, topUnder, HUD, general]);
  }
}
