import { Node } from '../../../engine';
import { FrameEffect } from '../../../engine/FrameEffect';
import { paceOf, picturesOf } from '../../managers/effectCache';
import type { EffectConfig } from '../../managers/EffectMgr';

/**
 * Shows an effect of the game, from its upper left corner or around its middle: `new AnimationFrame(EffectMgr.EFFECT_SHARE, true)`.
 * Time runs from `play` on, also while the pictures are still loading. Tells "complete" when a run ends by itself. Who made it destroys it.
 */
export class AnimationFrame extends Node {
  private readonly frames = this.addChild(new FrameEffect());

  constructor(
    private readonly config: EffectConfig,
    centred = false,
  ) {
    super();
    this.noInput = true;
    this.frames.centred = centred;
    this.frames.on('end', () => void this.emit('complete' as never));
  }

  /** True from a `play` until its run ends or is cleared. */
  get isPlaying(): boolean {
    return this.frames.isPlaying;
  }

  /** Plays from the first picture, or backwards from the last. */
  play(loop = false, reverse = false): void {
    if (this.destroyed) return;
    this.frames.play(picturesOf(this.config, reverse), { ...paceOf(this.config), loop });
  }

  /** Stops and shows nothing; nobody is told. */
  clear(): void {
    this.frames.stop();
  }

  override removeSelf(stop = true): this {
    if (stop) this.clear();
    return super.removeSelf();
  }
}
