import { Node } from '../../engine';
import type { Effect } from './Effect';

/** Holds effects until each is over. */
export class EffectLayer<Kind extends Effect = Effect> extends Node {
  /** How many effects it wants at once; -1 for any number. Whoever adds one asks `isFull` first. */
  maxCount = -1;

  constructor() {
    super();
    this.noInput = true;
  }

  get isFull(): boolean {
    return this.maxCount !== -1 && this.children.length >= this.maxCount;
  }

  add(effect: Kind): void {
    this.addChild(effect).once('end' as never, () => this.remove(effect));
  }

  remove(effect: Kind): void {
    effect.destroy();
  }
}
