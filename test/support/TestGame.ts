import { Network } from '../../src/core/Network';
import type { ByteArray } from '../../src/core/obj/ByteArray';
import { Template } from '../../src/game/data/Template';
import * as managers from '../../src/game/managers';
import type { GameApp } from '../../src/GameApp';
import { nameOfResult } from '../../src/hanlder/nameOfResult';
import { type Packet, Protocols } from '../../src/hanlder/Protocols';
import { FIRST, parts, THEN } from '../../src/game/managers/parts';
import { WXTool } from '../../src/platform/WXTool';
import { makeKey, openIdOf } from '../../server/Accounts';
import { MemorySocket } from '../../server/MemorySocket';
import type { Player } from '../../server/Player';
import type { World } from '../../server/World';

/** Milliseconds after which everybody has looked at the clock again. */
const NOTICED = 5000;

/** What a device remembers lasts longer than a test. So each world has one of its own. */
const devices = new WeakMap<World, number>();
let count = 0;
const deviceOf = (world: World): number => devices.get(world) ?? devices.set(world, ++count).get(world)!;

/** The game without its screen: a player in a world, with everything that the managers know. Pages are noted instead of opened. */
export class TestGame {
  readonly app: GameApp;
  readonly network: Network;
  /** The same player on the server. */
  readonly player: Player;
  /** Results as "type reason data". */
  readonly results: string[] = [];
  /** Pages as "layer number data", and tips. */
  readonly shown: string[] = [];
  /** What whoever opened a page wants to happen when it closes. */
  readonly closing: (() => void)[] = [];
  /** Managers that were made, by their property. */
  private readonly held = new Map<string, object>();

  constructor(
    readonly world: World,
    account = 'Ada',
    /** Gives the game a screen after all, before the player enters. */
    show?: (app: GameApp) => void,
  ) {
    if (!Template.data.tb_star) throw new Error('A game needs its tables: beforeAll(loadTables).');
    const { clock } = world;
    this.network = new Network('test', { open: () => new MemorySocket(world) });
    this.network.local = true;
    const { held } = this;
    this.app = { clock, network: this.network, preLoad: { load: (address: string) => this.shown.push(address) }, uiRoot: this.screen() } as never;
    Object.assign(this.app, { wxTool: new WXTool(this.app) });
    for (const [name, part] of Object.entries(parts)) {
      const get = () => held.get(name) ?? held.set(name, new (managers[part as keyof typeof managers] as new (app: GameApp) => object)(this.app)).get(name);
      Object.defineProperty(this.app, name, { get, configurable: true });
    }
    Object.defineProperty(this.app, 'player', { get: () => this.app.objectMgr.mainPlayerData });
    this.network.addHanlder(Protocols.SMSG_UD_OBJECT, this, this.hearUpdate);
    this.network.addHanlder(Protocols.SMSG_OPERATION_FAILED, this, this.hearResult);
    show?.(this.app);
    this.enter(account);
    this.player = world.player(this.app.player!.getGuid());
    this.results.length = 0;
  }

  /** Changes the world as the server does, and waits until the client knows. */
  change(run: (player: Player) => void): void {
    this.world.act(() => run(this.player));
    this.world.clock.advance(100);
  }

  /** Sends requests, and waits for what becomes of them: the results since then. */
  ask(send: (network: Network) => void): string[] {
    this.results.length = 0;
    send(this.network);
    this.world.clock.advance(100);
    return [...this.results];
  }

  /** Lets hours pass that the machine sleeps through, and some seconds in which the game notices. */
  sleep(hours: number): void {
    this.sleepUntil(this.world.clock.time + hours * 3_600_000);
  }

  /** The same until a time, in milliseconds since 1970. */
  sleepUntil(time: number): void {
    this.world.clock.advance(1, time);
    this.world.clock.advance(NOTICED);
  }

  /** Leaves the game; nothing of it stays on the clock. */
  leave(): void {
    this.network.close();
    for (const manager of this.held.values()) (manager as { dispose(): void }).dispose();
    this.world.clock.advance(100);
  }

  private hearUpdate(_kind: number, stream: ByteArray): void {
    this.app.objectMgr.ApplyBlock(stream);
  }

  private hearResult(_kind: number, { type, reason, data }: Packet<'s2c_operation_failed'>): void {
    // Without a reason there is nothing to tell apart.
    if (type) this.results.push(`${nameOfResult(type, reason)} ${data}`.trimEnd());
  }

  private enter(account: string): void {
    const { world, network, app } = this;
    let key = { sessionkey: '', sign: '' };
    world.act(() => (key = makeKey(world, openIdOf(account))));
    // As the game does it when its player arrives.
    app.objectMgr.onMPlayerDataFunc = () => {
      app.localStorageMgr.code = `${app.player!.guid} ${deviceOf(world)}`;
      for (const name of [...FIRST, ...THEN]) app[name].init();
    };
    network.setRemotePoint('here', 1, world.id);
    network.connect();
    world.clock.advance(100);
    this.ask(() => network.call_get_session(key.sessionkey, key.sign, ''));
    if (this.results[0] === 'LOGIN_ACCEPTED 0')
      network.call_create_char(account, 'ui/q_head/head_1.jpg', '', '', '', 2, 255, app.friendGuidByInvite ?? '', '', '', '', '', 0);
    else network.call_login(255, '', '', '', '');
    // The managers note on the server what they have announced.
    world.clock.advance(200);
  }

  private screen(): object {
    const layer = (name: string) => {
      const open = (id: number, opened?: (page: object) => void, { closed }: { closed?: () => void } = {}): void => {
        let given = '';
        opened?.({ setData: (...data: unknown[]) => (given = ` ${data.join(' ')}`) });
        this.shown.push(`${name} ${id}${given}`);
        if (closed) this.closing.push(closed);
      };
      return {
        isHavePage: false,
        isOpened: () => false,
        getPage: () => undefined,
        close: () => {},
        showTip: (text: string) => this.shown.push(`tip ${text}`),
        showTipById: (id: number) => this.shown.push(`tip ${id}`),
        open,
        offer: (id: number, opened?: (page: object) => void) => (open(id, opened), true),
      };
    };
    return {
      general: layer('general'),
      top: layer('top'),
      topUnder: layer('topUnder'),
      HUD: layer('HUD'),
      on: () => {},
      off: () => {},
      alert: (text: string, _confirm?: unknown, _button?: unknown, { closed }: { closed?: () => void } = {}) => {
        this.shown.push(`alert ${text}`);
        if (closed) this.closing.push(closed);
      },
      checkPvePop: () => this.app.dailyPages.checkPvePop(),
      checkTodayAim: () => this.app.dailyPages.checkTodayAim(),
      checkOpenPveOrAim: () => {},
    };
  }
}
