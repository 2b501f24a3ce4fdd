/*
 * Puts the real main screen on a stage and joins it to a world on the server's side through
 * `TestGame`. `open` loads the files and fills the tables and texts that the whole program shares;
 * only then does the constructor make the game and open the screen. Stage, world and `Sync` share
 * one clock, so `pass` moves screen and server together.
 */
import { MemoryStorage } from '../../server/Storage';
import { TestGame } from './TestGame';
import { World } from '../../server/World';
import { Clock } from '../../src/base/Clock';
import type { Bytes } from '../../src/core/obj/ByteArray';
import { Loader, loadFonts, Node, runtime, Sound, Stage } from '../../src/engine';
import type { GameApp } from '../../src/GameApp';
import { WXTool } from '../../src/platform/WXTool';
import { L } from '../../src/utils/L';
import { Sync } from '../../src/utils/Sync';
import { EngineOverwrite } from '../../src/game/data/EngineOverwrite';
import { RefAsset } from '../../src/game/data/RefAsset';
import { Template } from '../../src/game/data/Template';
import { hideCovered } from '../../src/game/gui/base/hideCovered';
import { Page } from '../../src/game/gui/base/Page';
import { GeneralUI } from '../../src/game/gui/GeneralUI';
import { HUD } from '../../src/game/gui/HUD';
import { PageDef } from '../../src/game/gui/PageDef';
import { Till } from '../../src/game/gui/Till';
import { TopUI } from '../../src/game/gui/TopUI';
import { TopunderUI } from '../../src/game/gui/TopunderUI';
import { HudMainPage } from '../../src/game/gui/page/hud/HudMainPage';

/** What the main screen shows. */
const PICTURES = ['res/atlas/ui/hud.atlas', 'res/atlas/ui/tongyong.atlas', 'ui/hud/hud1.jpg', 'ui/hud/hud2.jpg'];

/** Something that covers the main screen. */
class Cover extends Page<Node> {
  /**
   * An empty view of 720 by 1280 gives the page its size without a scene or pictures.
   */
  override init(): void {
    this.addChild(this.createView(Object.assign(new Node(), { width: 720, height: 1280 })));
  }

  setData(): void {}
}

/** The main screen of a player, with all pictures and texts, and the server in the same program. Its clock moves when somebody steps it. */
export class TestHud {
  readonly game: TestGame;
  /** Tips that players would read. */
  readonly tips: string[] = [];

  /** Loads what the game reads. The first day begins at an hour and a minute. */
  static async open(host: HTMLElement, [hour, minute] = [12, 0]): Promise<TestHud> {
    // Months count from 0, so this is the first of May, in the machine's own time zone. `now` is
    // taken over from the runtime's clock, so play time goes on from there instead of starting
    // anew.
    const clock = Object.assign(new Clock(new Date(2024, 4, 1, hour, minute).getTime()), { now: runtime.clock.now });
    const stage = await Stage.create({ host, clock, driven: false });
    const loader = new Loader();
    Sync.clock = clock;
    EngineOverwrite.do();
    // Has to be set before the first load. `data/template.bin` becomes `/tw/data/template.bin`,
    // and `ui/hud/hud1.jpg` becomes `/common/ui/hud/hud1.jpg`.
    loader.formatURL = (address) => (address === 'ui.json' ? '/ui.json' : `/${/\.bin$/.test(address) ? 'tw' : 'common'}/${address}`);
    const load = (address: string): Promise<unknown> => loader.load(address);
    // Results keep the order of the list, so the first three must stay in front. The pictures are
    // only waited for; one file that fails makes `open` fail.
    const [scenes, tables, texts] = await Promise.all(['ui.json', 'data/template.bin', 'langpack_1000.bin', ...PICTURES].map(load));
    await loadFonts(loader);
    L.loadPack(texts as Bytes);
    runtime.scenes = scenes as typeof runtime.scenes;
    // `TestGame` throws without its tables, so they must be in before the constructor runs.
    Template.load(tables as Bytes);
    RefAsset.host = { clock, loader, sound: new Sound() };
    return new TestHud(stage);
  }

  private constructor(readonly stage: Stage) {
    const { clock } = stage;
    // The later key wins: each page name gets a `Cover`, then the main screen gets its real class
    // back.
    PageDef.init({ ...Object.fromEntries(PageDef.all().map(([, name]) => [name, Cover])), HudMainPage });
    // `show` is called from inside the constructor of `TestGame`, before the player enters.
    // `this.game` is still unset then, so `show` may use only the app it is given, `stage` and
    // `tips`.
    this.game = new TestGame(new World({ clock, storage: new MemoryStorage() }), 'Ada', (app) => this.show(app));
    const { app } = this.game;
    app.guideMgr.init();
    app.pjPresentMgr.init();
    app.uiRoot.HUD.open(PageDef.HUD_PAGE);
    this.pass(200);
  }

  /** The main screen that is open now. */
  get hud(): HudMainPage {
    // Looked up each time, so a screen that was opened again is found. Nothing checks that one is
    // open.
    return this.game.app.uiRoot.HUD.getPage(PageDef.HUD_PAGE)!;
  }

  /** Lets time pass, without drawing anything. */
  pass(milliseconds: number): void {
    this.stage.clock.advance(milliseconds);
  }

  private show(app: GameApp): void {
    const { stage } = this;
    Object.assign(app, {
      passExamine: true,
      is_showNotice: true,
      top_offsetY: 0,
      bottom_offsetY: 0,
      wxTool: new WXTool(app),
      playSound: () => {},
      playTap: () => {},
      stopSound: () => {},
      stopMusic: () => {},
      playMusic: () => {},
    });
    const layers = { HUD: new HUD(app), general: new GeneralUI(app), top: new TopUI(app), topUnder: new TopunderUI(app) };
    // Tips are kept as text instead of being shown, and empty ones are dropped. This holds for
    // `topUnder` alone.
    layers.topUnder.showTip = (text) => void (text && this.tips.push(text));
    const root = Object.assign(new Node(), layers, {
      till: new Till(app),
      // Events go out on the root itself, so whoever listens there hears them.
      event: (type: string, ...data: unknown[]) => void root.emit(type as never, ...(data as never[])),
      alert: () => {},
      checkPvePop: () => false,
      checkTodayAim: () => false,
      checkTodayWin: () => false,
      checkOpenPveOrAim: () => {},
    });
    root.addChild(...Object.values(layers));
    root.onRender = () => hideCovered(root);
    for (const layer of Object.values(layers)) layer.resize(stage.width, stage.height);
    // Takes the place of the root on which `TestGame` only notes pages: from here on they really
    // open. The cast is there to let the property be set.
    (app as { uiRoot: unknown }).uiRoot = stage.addChild(root);
  }
}
