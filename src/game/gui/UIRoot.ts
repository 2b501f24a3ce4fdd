import type { Page, PageAt } from './base/Page';
import type { GameApp } from '../../GameApp';
import type { OperationResult } from '../../GameConnection';
import { Picture, runtime, type Node, type TabBar } from '../../engine';
import { BUILT, ITEM_USED, NO_SHARES_LEFT, NOT_DONE, NOT_PAID, QUEST_PAID, tells, TOO_FEW_SHARES } from '../../hanlder/results';
import { AssetsLoader } from '../data/AssetsLoader';
import { RefAsset } from '../data/RefAsset';
import { Template } from '../data/Template';
import { hideCovered } from './base/hideCovered';
import type { PageContainer } from './base/PageContainer';
import { RECONNECTED } from './base/pageEvents';
import { GeneralUI } from './GeneralUI';
import { HUD } from './HUD';
import { LoginRoad } from './LoginRoad';
import { LostLine } from './LostLine';
import { PageDef } from './PageDef';
import { Till } from './Till';
import { loginPages } from './page/login';
import { TopUI } from './TopUI';
import { TopunderUI } from './TopunderUI';

/** Chat lines that are remembered. */
const LINES = 5;

/** Asks again for pictures that could not be had while the server was away. */
function showMissing(node: Node): void {
  if (node instanceof Picture && node.skin && !node.sourceWidth) {
    const { skin } = node;
    node.skin = '';
    node.skin = skin;
  }
  for (const child of node.children) showMissing(child as Node);
}

/** Everything that the player sees: the four layers of pages, and the way into the game. */
export class UIRoot extends LoginRoad {
  readonly top: TopUI;
  readonly general: GeneralUI;
  readonly HUD: HUD;
  readonly topUnder: TopunderUI;
  readonly lostLine: LostLine;
  readonly till: Till;
  /** Keys do nothing. */
  isPauseKey = false;

  private readonly lines: string[] = [];
  private lineAt = -1;
  /** Holds the pictures that all pages share. */
  private readonly assets = new AssetsLoader();

  constructor(app: GameApp) {
    super(app);
    this.clickThrough = true;
    this.on('press', () => app.beginTap());
    this.onRender = () => hideCovered(this);
    PageDef.init(loginPages);
    this.top = new TopUI(app);
    this.general = new GeneralUI(app);
    this.HUD = new HUD(app);
    this.topUnder = new TopunderUI(app);
    this.lostLine = new LostLine(app);
    this.till = new Till(app);
    this.addChild(this.HUD, this.general, this.top, this.topUnder, this.lostLine);
    void app.main.loader.load('login.ui.json').then((scenes) => this.completeUI(scenes as typeof runtime.scenes));
  }

  private completeUI(scenes: typeof runtime.scenes): void {
    this._app.main.loader.free('login.ui.json');
    runtime.scenes = scenes;
    const opened = (): void => {
      this._app.main.onShown();
      this.onNeedAssetLoaded();
      // The game itself comes while somebody types. Whether it did is asked when it is needed.
      this.assets.load(['res/atlas/ui/tongyong.atlas'], () => {});
      this._app.loadFeatures().catch(() => {});
    };
    this.showLoadProgress(0, 0.01, { opened });
  }

  event(type: string, ...data: unknown[]): void {
    this.emit(type as never, ...(data as never[]));
  }

  update(elapsed: number): void {
    if (elapsed > 0) this.topUnder.checkQueue();
  }

  /** A day has begun. No slot tells of all that it brings, so whatever is open draws itself anew. */
  newDay(): void {
    for (const layer of [this.top, this.general, this.HUD]) layer.newDay();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    for (const layer of [this.top, this.general, this.HUD, this.topUnder, this.lostLine]) layer.resize(width, height);
  }

  override onReconnect(): void {
    // The server says again what the line has swallowed: before it is asked anything else, and before anybody pays.
    this.till.comeBack();
    RefAsset.loadMissing();
    showMissing(this);
    for (const layer of [this.top, this.general, this.HUD]) layer.onReconnect();
    this._app.itemMgr.comeBack();
    this._app.starMgr.comeBack();
    this.event(RECONNECTED);
  }

  onKeyDown(event: KeyboardEvent): void {
    if (!this.isPauseKey && event.key === 'F4') this.visible = !this.visible;
  }

  // ---- Loading and alerts -----------------------------------------------------------------------------------------------

  /** Lets the bar of the loading page run from a value, so much every 50 milliseconds. While it runs, only force changes it. */
  override showLoadProgress(value = -1, speed = 0, { max = -1, force = false, opened }: { max?: number; force?: boolean; opened?: () => void } = {}): void {
    const present = this.top.getPage(PageDef.LOADING);
    if (present) return present.setProgress(value, speed, max, force);
    this.top.open(PageDef.LOADING, (page) => {
      page.setProgress(value, speed, max, force);
      opened?.();
    });
  }

  closeLoadProgress(): void {
    this.top.close(PageDef.LOADING);
  }

  /**
   * Tells the player something that wants an answer. On the way into the game it shows above the pages of that way. One that comes while another
   * is open waits for its turn, so no answer is lost; until then there is no page to return.
   */
  override alert(
    text: string,
    confirm?: (alert: Node) => void,
    button?: string,
    { closable, ...opening }: { previous?: Node; closable?: boolean; closed?: () => void } = {},
  ): PageAt<typeof PageDef.ONEBUTTONEALERT> | undefined {
    const layer = this.onRoad ? this.top : this.general;
    return layer.open(PageDef.ONEBUTTONEALERT, (page) => page.setInfo(text, confirm, { button, closable }), { ...opening, inTurn: true });
  }

  // ---- Results that any page may cause ----------------------------------------------------------------------------------

  onOptHandler(result: OperationResult): void {
    const { data } = result;
    const { network } = this._app;
    for (const paid of [QUEST_PAID, ITEM_USED]) if (tells(result, paid)) this.topUnder.showReward(paid.read(data));
    if (tells(result, BUILT)) this.showBuilt(BUILT.read(data));
    if (tells(result, NO_SHARES_LEFT)) this.topUnder.showTip('市场上已无流通股数，无法购买！~');
    // What pages ask by themselves the player doesn't wait for.
    if (tells(result, NOT_DONE) && network.wasWish(NOT_DONE.read(data))) this.topUnder.showTip('没有成功，请稍后再试~');
    if (tells(result, NOT_PAID)) {
      const { request, item } = NOT_PAID.read(data);
      if (network.wasWish(request)) this.topUnder.showTip(`${Template.getItemTempById(item)?.name ?? ''}不够啦~`);
    }
    if (tells(result, TOO_FEW_SHARES)) this.topUnder.showTip('当前持有股数不足1%（限制卖出）！~');
  }

  /** A building of the company was built, or raised. */
  private showBuilt([building, level]: readonly number[]): void {
    this.general.open(PageDef.ENTERPRISE_BUILD_SUCC, (page) => page.setData(level === 1 ? 0 : 1, building, level), { inTurn: true });
  }

  // ---- Pages by their description ---------------------------------------------------------------------------------------

  /** Opens "page", "page_tab" or "page_tab_subtab", as tables name them. */
  openPageByConfig(text: string | null | undefined): void {
    if (!text) return;
    const [id, tab = -1, part = -1] = text.split('_').map(Number);
    const select = (page: Page & { onTabSelect?(...tabs: number[]): void }): void => {
      const { btn_tab: bar } = page.view as { btn_tab?: TabBar };
      if (page.onTabSelect) page.onTabSelect(...(part >= 0 ? [tab, part] : [tab]));
      else if (bar) bar.selectedIndex = tab;
    };
    const present = tab >= 0 ? this.general.getPage(id) : undefined;
    // A page that opens has its tabs once it is wired.
    if (!present?.view) return void this.general.open(id, tab >= 0 ? (page) => (page as Page).scope.after(0, () => select(page as Page)) : undefined);
    select(present);
    this.general.setPageIndex(present);
  }

  /** The layers by the numbers of whoever knows pages only by numbers. */
  private layerOf(layer: number): PageContainer {
    return layer === 1 ? this.top : layer === 2 ? this.HUD : this.general;
  }

  /** @public */
  onOpenPanel(id: number, layer: number, opened?: () => void): void {
    this.layerOf(layer).open(id, opened);
  }

  /** Closes a page; 0 stands for all of the layer. @public */
  onClosePanel(id: number, layer: number): void {
    if (id) this.layerOf(layer).close(id);
    else this.layerOf(layer).closeAll();
  }

  /** Calls a method of an open page by its name, with up to three values. @public */
  onUsePanelFunc(layer: PageContainer, id: number, method: string, values: unknown[] = []): void {
    const page = layer.getPage(id) as unknown as Record<string, unknown> | undefined;
    const run = page?.[method];
    if (typeof run === 'function') run.apply(page, values.length > 3 ? [] : values);
  }

  // ---- Pages that offer themselves, each at its own moment; all but the last two say whether they opened one ------------

  checkTodayAim = (): boolean => this._app.dailyPages.checkTodayAim();
  checkTodayWin = (): boolean => this._app.dailyPages.checkTodayWin();
  checkPvePop = (): boolean => this._app.dailyPages.checkPvePop();
  checkPopPveWin = (): boolean => this._app.dailyPages.checkPopPveWin();
  checkFirstRecharge = (): void => this._app.dailyPages.checkFirstRecharge();
  checkOpenPveOrAim = (): void => this._app.dailyPages.checkOpenPveOrAim();

  // ---- What was said ----------------------------------------------------------------------------------------------------

  /** Remembers a line that the player has sent. */
  saveChatSendRecord(line: string): void {
    const { lines } = this;
    const place = lines.indexOf(line);
    if (place >= 0) lines.splice(place, 1);
    else if (lines.length === LINES) lines.shift();
    lines.push(line);
    this.lineAt = lines.length;
  }

  /** Steps through the remembered lines, in a ring. */
  getChatRecord(backwards: boolean): string {
    const { lines } = this;
    if (!lines.length) return '';
    if (this.lineAt < 0) this.lineAt = lines.length;
    if (backwards) this.lineAt = this.lineAt > 0 ? this.lineAt - 1 : lines.length - 1;
    else this.lineAt = this.lineAt + 1 < lines.length ? this.lineAt + 1 : 0;
    return lines[this.lineAt];
  }
}
