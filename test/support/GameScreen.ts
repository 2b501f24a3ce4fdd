import { afterAll, beforeAll, beforeEach } from 'vitest';
import type { Player } from '../../server/Player';
import { TestGame } from './TestGame';
import { World } from '../../server/World';
import { runtime, type Node, type Stage } from '../../src/engine';
import { openStage } from './screen';
import { parts } from '../../src/game/managers/parts';
import type { PageTypes } from '../../src/ui/names';
import { L } from '../../src/utils/L';
import { EngineOverwrite } from '../../src/game/data/EngineOverwrite';
import { Template } from '../../src/game/data/Template';
import { PageDef } from '../../src/game/gui/PageDef';
import { TestApp } from './TestApp';

/** A stage with the game's own scenes and tables, for tests of pages against the real rules; of texts only those that are given, as "id:text". */
export async function openGameStage(pages: Parameters<typeof PageDef.init>[0], texts: string[]): Promise<Stage> {
  const stage = await openStage();
  runtime.scenes = (await (await fetch('/ui.json')).json()) as typeof runtime.scenes;
  EngineOverwrite.do();
  Template.load(new Uint8Array(await (await fetch('/tw/data/template.bin')).arrayBuffer()));
  L.loadLangs(texts.join('\r\n'));
  PageDef.init(pages);
  return stage;
}

/** Gives a player without a screen one: pages open on it and reach the player's managers. */
export function screenOf(game: TestGame, stage: Stage): TestApp {
  stage.removeChildren();
  const screen = new TestApp(stage);
  for (const name of [...Object.keys(parts), 'player', 'network', 'preLoad', 'wxTool'] as const)
    Object.defineProperty(screen, name, { get: () => game.app[name as 'player'] });
  Object.assign(game.app, { uiRoot: screen.uiRoot });
  return screen;
}

/** Every page of the game, by the name of its class. */
const pages = import.meta.glob<object>(['../../src/game/gui/page/**/*.ts', '!../../src/game/gui/page/**/*.test.ts']);

/**
 * For tests of pages: `const screen = GameScreen.use()` at the top of a file, and each of its tests finds a new player who knows the game,
 * in a world of their own on the same clock. Nothing is drawn, which would take much longer.
 */
export class GameScreen {
  stage!: Stage;
  game!: TestGame;
  app!: TestApp;
  /** Tips that the player has read. */
  tips: string[] = [];

  /** What the player has besides is given by the rules of the server. */
  static use(prepare: (player: Player) => void = () => {}): GameScreen {
    const screen = new GameScreen();
    beforeAll(async () => {
      screen.stage = await openGameStage(Object.assign({}, ...(await Promise.all(Object.values(pages).map((load) => load())))), []);
      L.loadPack(new Uint8Array(await (await fetch('/tw/langpack_1000.bin')).arrayBuffer()));
    });
    beforeEach(() => screen.begin(prepare));
    afterAll(() => screen.stage.destroy());
    return screen;
  }

  /** The view of an open page. */
  view<Id extends keyof PageTypes>(id: Id): PageTypes[Id]['view'] {
    const { general, top, topUnder } = this.app.uiRoot;
    return (general.getPage(id) ?? topUnder.getPage(id) ?? top.getPage(id))!.view as never;
  }

  isOpen(id: number): boolean {
    const { general, top, topUnder } = this.app.uiRoot;
    return [general, top, topUnder].some((layer) => layer.isOpened(id));
  }

  /** Opens a page, with what its `setData` takes. */
  async open<Id extends keyof PageTypes>(id: Id, ...data: unknown[]): Promise<PageTypes[Id]['view']> {
    this.app.uiRoot.general.open(id as number, (page) => void (data.length && page.setData(...data)));
    await this.pass(1500);
    return this.view(id);
  }

  async tap(node: Node, time = 400): Promise<void> {
    node.emit('click' as never, { stop() {} } as never);
    await this.pass(time);
  }

  /** Lets time pass, and pictures arrive. */
  async pass(time: number): Promise<void> {
    for (let left = time; left > 0; left -= 20) {
      this.stage.clock.advance(20);
      if (left % 100 < 20) await this.app.arrive('.atlas');
    }
  }

  private begin(prepare: (player: Player) => void): void {
    // For developers every system is open.
    this.game = new TestGame(new World({ clock: this.stage.clock, developer: true }));
    this.app = Object.assign(screenOf(this.game, this.stage), { isH5Platform: true });
    this.tips = [];
    const { topUnder, top } = this.app.uiRoot;
    topUnder.showTip = (text) => void (text && this.tips.push(text));
    top.open(PageDef.COMMON_EFF_PAGE);
    // It listens to the pages, which are new.
    this.game.app.guideMgr.init();
    this.game.app.guideMgr.openSysGm();
    this.game.change(prepare);
  }
}
