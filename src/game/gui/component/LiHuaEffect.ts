import { Node } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import { RefSound } from '../../data/RefSound';
import { EffectMgr } from '../../managers/EffectMgr';
import { AnimationFrame } from './AnimationFrame';

/** Fireworks over a success. A page adds it at 0, 0 of its view and plays it when the time has come. */
export class LiHuaEffect extends Node {
  private readonly rockets = new AnimationFrame(EffectMgr.EFFECT_LIHUA);

  constructor() {
    super();
    this.noInput = true;
    this.addChild(this.rockets);
  }

  /** Plays once and is spent after that, unless it is to be kept for the next time. */
  Play(autoRemove = true): void {
    if (this.destroyed) return;
    if (autoRemove) this.rockets.once('complete', () => this.clear());
    this.rockets.play();
    RefSound.Get('sounds/fireworks.wav')?.playSound();
  }

  clear(): void {
    this.destroy();
  }
}

/** Greets something great with fireworks and a fanfare. */
export function celebrate(app: GameApp, view: Node): void {
  view.addChild(new LiHuaEffect()).Play();
  app.playSound('sounds/fanfare.wav');
}
