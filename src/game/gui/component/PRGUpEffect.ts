import { Node } from '../../../engine';
import { EffectMgr } from '../../managers/EffectMgr';
import { AnimationFrame } from './AnimationFrame';

/** A spark at the end of what fills a progress bar. The page keeps it there, and hides it while the bar is empty or full. */
export class PRGUpEffect extends Node {
  private readonly spark = Object.assign(new AnimationFrame(EffectMgr.EFFECT_PRG_UP), { x: -102, scaleX: 1.2, scaleY: 1.2, blendMode: 'add' });

  constructor() {
    super();
    this.noInput = true;
    this.addChild(this.spark);
  }

  Play(): void {
    this.spark.play(true);
  }

  clear(): void {
    this.destroy();
  }
}
