/*
 * Builds an application object around a stage: the four interface layers are real, while network,
 * sound and file loading are small substitutes. Sounds, events and alerts end up as lines in
 * `log`, in the order in which they happen. Loads wait in a queue until the test calls `arrive`,
 * so the test decides when a file is there.
 */
import { Node, type Stage } from '../../../engine';
import { EventDispatcher } from '../../../base/EventDispatcher';
import { RefAsset } from '../../data/RefAsset';
import { GeneralUI } from '../GeneralUI';
import { HUD } from '../HUD';
import { TopUI } from '../TopUI';
import { TopunderUI } from '../TopunderUI';
import type { PageApp, PageRoot } from './PageApp';

type Writable<Type> = { -readonly [Key in keyof Type]: Type[Key] };
/** Systems are open unless the test says otherwise. */
class Guide extends EventDispatcher {
  yindao_id = 1;
  /**
   * Numbers added here make `isSysOpen` answer false for those systems.
   */
  locked: number[] = [];
  isSysOpen = (system: number): boolean => !this.locked.includes(system);
}

/** An application without a game in it, whose pages hang on a stage. */
export interface TestApp extends Writable<PageApp> {
  guideMgr: Guide;
  /** What was played, and what the UI root told. */
  log: string[];
  resize(): void;
}

/** Makes an application for pages of a test. Files load when `arrive` is called with a part of their address. */
export function openApp(stage: Stage): { app: TestApp; arrive(address: string): Promise<void> } {
  const waiting: [address: string, done: (file: unknown) => void][] = [];
  const loader = {
    formatURL: (address: string) => address,
    // Nothing is ever found as already loaded, so a file comes only by way of `load`.
    get: () => undefined,
    load: (address: string) => new Promise((done) => waiting.push([address, done])),
    cancel: () => {},
    free: () => {},
  };
  // The host is shared by all assets: a second `openApp` replaces it, and new loads then wait for
  // that call's `arrive`.
  RefAsset.host = { clock: stage.clock, loader, sound: { play: () => {}, stop: () => {}, destroy: () => {} }, buildArmature: () => ({}) };

  // The functions below write to this very array, so empty it in place; a new array put into
  // `app.log` would stay empty.
  const log: string[] = [];
  const root = new Node();
  const app = {
    clock: stage.clock,
    network: { addHanlder: () => {}, removeHanlder: () => {} },
    guideMgr: new Guide(),
    passExamine: true,
    havaShareApi: false,
    mutedMusic: false,
    mutedSound: false,
    log,
    playSound: (address: string) => log.push(address),
    playMusic: (address: string) => log.push(address),
    resize: () => {
      // Half of the height beyond 1280 goes to each end: 1600 gives 160, and 1280 or less gives 0.
      const margin = Math.max(0, (stage.height - 1280) / 2);
      Object.assign(app, { top_offsetY: margin, bottom_offsetY: margin });
      for (const layer of layers) layer.resize(stage.width, stage.height);
    },
  } as unknown as TestApp;
  // The layers are made before `app.uiRoot` is set, so their constructors can't rely on it.
  const { HUD: hud, general, top, topUnder } = { HUD: new HUD(app), general: new GeneralUI(app), top: new TopUI(app), topUnder: new TopunderUI(app) };
  const layers = [hud, general, top, topUnder];
  // An event becomes one line with its data after it: `event('a', 1, 2)` logs 'a 1 2'.
  app.uiRoot = Object.assign(root, { HUD: hud, general, top, topUnder, event: (type: string, ...data: unknown[]) => log.push([type, ...data].join(' ')), alert: () => log.push('alert') }) as unknown as PageRoot;
  root.addChild(...layers);
  stage.addChild(root);
  app.resize();

  const arrive = async (part: string) => {
    // `splice(0)` empties the queue and walks a copy, so loads that don't match can be put back
    // without being met again in this loop.
    for (const [address, done] of waiting.splice(0)) {
      if (address.includes(part)) done({});
      else waiting.push([address, done]);
    }
    // Gives code that waits directly on a load its turn before `arrive` returns.
    await Promise.resolve();
  };
  return { app, arrive };
}
