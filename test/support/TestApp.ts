/*
 * Builds just enough of an application for the real layers to work on a stage: network and player
 * give fixed answers, and the clock is the stage's own. Sounds, root events and alerts end in one
 * `log`, so tests can check their order. Files other than grounds stay in `waiting` until a test
 * calls `arrive`. `RefAsset.host` is shared by the whole program, so the TestApp made last serves
 * it.
 */
import type { GameApp } from '../../src/GameApp';
import { Node, type Stage } from '../../src/engine';
import { EventDispatcher } from '../../src/base/EventDispatcher';
import { RefAsset } from '../../src/game/data/RefAsset';
import { GeneralUI } from '../../src/game/gui/GeneralUI';
import { HUD } from '../../src/game/gui/HUD';
import { TopUI } from '../../src/game/gui/TopUI';
import { Till } from '../../src/game/gui/Till';
import { TopunderUI } from '../../src/game/gui/TopunderUI';
import { hideCovered } from '../../src/game/gui/base/hideCovered';

/** Grounds are there at once, unless a test is about one that comes late. */
const ground = /^(?!late).*\.jpg$/;

/** An application without a game in it, whose layers hang on a stage. */
export class TestApp {
  /** What was played and what the UI root told, in this order. */
  readonly log: string[] = [];
  /** Systems that are locked. */
  locked: number[] = [];

  readonly clock: GameApp['clock'];
  readonly main = { loader: { whenIdle: (begin: () => void) => begin() } };
  readonly network = { addHanlder: () => {}, removeHanlder: () => {} };
  /**
   * `locked` is read at each question, so a test may replace the list at any time.
   */
  readonly guideMgr = Object.assign(new EventDispatcher(), { yindao_id: 1, isSysOpen: (system: number) => !this.locked.includes(system) });
  readonly player = { GetSex: () => 1, GetArea: () => 0, GetUInt32: () => 0, AddListen: () => {}, removeListene: () => {} };
  readonly uiRoot: Node & Pick<GameApp['uiRoot'], 'HUD' | 'general' | 'top' | 'topUnder' | 'till' | 'event'>;
  /** Somebody has heard the tap already. */
  answersTap = false;
  mutedSound = false;
  mutedMusic = false;
  passExamine = true;
  havaShareApi = false;
  top_offsetY = 0;
  bottom_offsetY = 0;

  private readonly waiting: [address: string, done: (file: unknown) => void][] = [];

  constructor(stage: Stage) {
    this.clock = stage.clock;
    // The promise settles only through `arrive`, and nothing rejects it.
    const load = (address: string) => new Promise((done) => this.waiting.push([address, done]));
    const loader = {
      formatURL: (address: string) => address,
      // A ground gives `true` in place of a file: `ui/a.jpg` is there, `late.jpg` and `ui/a.png`
      // are not.
      get: (address: string) => ground.test(address) || undefined,
      load,
      cancel: () => {},
      free: () => {},
      spare: () => 0,
    };
    RefAsset.host = { clock: stage.clock, loader, sound: { load: () => {}, play: () => {}, stop: () => {}, destroy: () => {} } };

    const app = this as unknown as GameApp;
    // `uiRoot` is still unset while the layers are made, so their constructors can't count on it.
    const layers = { HUD: new HUD(app), general: new GeneralUI(app), top: new TopUI(app), topUnder: new TopunderUI(app) };
    const event = (type: string, ...data: unknown[]): void => void this.log.push([type, ...data].join(' '));
    this.uiRoot = stage.addChild(Object.assign(new Node(), layers, { till: new Till(app), event, alert: (text: string) => event('alert', text) }));
    this.uiRoot.addChild(...Object.values(layers));
    this.uiRoot.onRender = () => hideCovered(this.uiRoot);
    this.resize(stage.width, stage.height);
  }

  playSound(address: string): void {
    this.log.push(address);
  }

  playTap(name: string): void {
    if (!this.answersTap) this.playSound(`sounds/${name}.wav`);
  }

  stopSound(address: string): void {
    this.log.push(`no ${address}`);
  }

  playMusic(address: string): void {
    this.log.push(address);
  }

  resize(width: number, height: number): void {
    // Height beyond 1280 is split evenly: 1480 gives 100 above and below, 1280 or less gives 0.
    this.top_offsetY = this.bottom_offsetY = Math.max(0, height - 1280) / 2;
    const { HUD, general, top, topUnder } = this.uiRoot;
    for (const layer of [HUD, general, top, topUnder]) layer.resize(width, height);
  }

  /** Lets the files arrive in whose address this stands. */
  async arrive(part: string, file: unknown = {}): Promise<void> {
    // `splice(0)` empties the list and the loop runs over what it held, so addresses put back
    // aren't visited again in this call.
    for (const [address, done] of this.waiting.splice(0)) {
      if (address.includes(part)) done(file);
      else this.waiting.push([address, done]);
    }
    // Gives what hangs directly on the load promises its turn before the caller goes on.
    await Promise.resolve();
  }
}
