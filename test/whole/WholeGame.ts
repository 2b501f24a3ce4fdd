import './canvas';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { vi } from 'vitest';
import { makeKey, openIdOf } from '../../server/Accounts';
import { MemorySocket } from '../../server/MemorySocket';
import { loadTables } from '../../server/node/tables';
import type { Player } from '../../server/Player';
import { MemoryStorage } from '../../server/Storage';
import { World, type WorldOptions } from '../../server/World';
import { Clock } from '../../src/base/Clock';
import { Node, Picture, runtime } from '../../src/engine';
import { Input } from '../../src/engine/Input';
import { RefAsset } from '../../src/game/data/RefAsset';
import { PageDef } from '../../src/game/gui/PageDef';
import { GameApp } from '../../src/GameApp';
import type { Launch } from '../../src/Launch';
import { logging } from '../../src/utils/Log';
import { lot } from '../../src/utils/lot';
import { Sync } from '../../src/utils/Sync';
import { live } from '../life/live';

export const WIDTH = 720;
export const HEIGHT = 1280;

const built = fileURLToPath(new URL('../../build/content/', import.meta.url));
const read = (file: string): unknown => JSON.parse(readFileSync(join(built, file), 'utf8'));

/** Loads what all games share: tables, texts, scenes, and how large pictures are. */
export function loadContent(): void {
  loadTables(join(built, 'tw/data/template.bin'), false);
  const { source } = new Picture()['_texture'];
  for (const file of readdirSync(join(built, 'common'), { recursive: true }) as string[])
    if (file.endsWith('.atlas')) runtime.pictures.addAtlas(file, read(`common/${file}`) as never, Array(9).fill(source) as never);
}

/** Thirty days of somebody's life with the game, until an evening in June, with the same luck each time. Who is called "daily" can go on with them. */
export async function liveMonth(): Promise<MemoryStorage> {
  let draws = 0;
  const luck = vi.spyOn(Math, 'random').mockImplementation(() => lot('a month', draws++));
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 5, 10, 20, 30) });
  const storage = new MemoryStorage();
  await live('daily', 30, storage);
  vi.useRealTimers();
  luck.mockRestore();
  logging.level = 0;
  return storage;
}

/** The same records, for a life of their own. */
export function copyOf(storage: MemoryStorage): MemoryStorage {
  const copy = new MemoryStorage();
  for (const record of storage.load()) copy.append(record);
  return copy;
}

/** Everything is there at once, but for figures: their places stay empty. */
const asset = (address: string): unknown => (address.endsWith('ui.json') ? read(address) : address.endsWith('.sk') ? null : {});
const loader = {
  formatURL: (address: string) => address,
  get: asset,
  load: async (address: string) => asset(address),
  whenIdle: (run: () => void) => run(),
  cancel() {},
  free() {},
  spare: () => 0,
};
const sound = { load() {}, play() {}, stop() {}, destroy() {}, playMusic() {}, stopMusic() {} };

/** The root of everything that would be drawn. */
class Paper extends Node {
  density = 1;
  override get isStage() {
    return true;
  }
  override get onStage() {
    return true;
  }
}

/** The real game with all its pages, and the real server, on one clock that the test moves. Nothing is drawn, so a day takes no time. */
export class WholeGame {
  readonly clock: Clock;
  readonly world: World;
  readonly app: GameApp;
  readonly input: Input;
  player!: Player;
  /** Tips that the player has read. */
  tips: string[] = [];
  /** Opens a line to the server. */
  connect = (): MemorySocket => new MemorySocket(this.world);

  constructor(time: number, storage?: MemoryStorage, options: WorldOptions = {}) {
    this.clock = runtime.clock = Sync.clock = new Clock(time);
    const { clock } = this;
    this.world = new World({ ...options, clock, storage });
    RefAsset.host = { clock, loader, sound, buildArmature: () => ({}) } as never;
    const connect = (): MemorySocket => this.connect();
    Object.assign(globalThis, {
      WebSocket: function () {
        return connect();
      },
    });
    const stage = new Paper();
    stage.setSize(WIDTH, HEIGHT);
    this.input = new Input(stage as never, clock);
    this.app = new GameApp({ isDebug: true, onIPhoneX: false, clock, loader, sound, stage, onShown() {}, offerRetry() {} } as unknown as Launch);
    clock.frame(this, (elapsed) => this.app.onUpdate(elapsed));
  }

  /** Somebody logs in. */
  async enter(account: string): Promise<void> {
    const { app } = this;
    await this.pass(100);
    const { topUnder } = app.uiRoot;
    const showTip = topUnder.showTip.bind(topUnder);
    topUnder.showTip = (text, ...rest) => {
      if (text) this.tips.push(text);
      showTip(text, ...rest);
    };
    this.logIn(account);
    await app.loadFeatures();
    await PageDef.bringAll();
    await this.pass(300);
    // New players would see how it all began, and tap it away.
    if (!app.player) app['createChar']();
    await this.pass(300);
    this.player = this.world.player(app.player!.getGuid());
  }

  /** Takes an account to the server, as the login screen does. */
  logIn(account: string): void {
    const { app, world } = this;
    let key = { sessionkey: '', sign: '' };
    world.act(() => (key = makeKey(world, openIdOf(account))));
    Object.assign(app.loginInfo, { key: key.sessionkey, sign: key.sign, wss_host: 'here', wss_port: 1, server: { id: world.id } });
    app.uiRoot.event('SESSION');
  }

  /** Lets milliseconds pass, and whatever was loaded arrive. */
  async pass(time: number): Promise<void> {
    for (let left = time; left > 0; left -= 100) {
      this.clock.advance(Math.min(100, left));
      await new Promise(setImmediate);
    }
  }
}
