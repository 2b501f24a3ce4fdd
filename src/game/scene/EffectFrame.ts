import { FrameEffect, runtime } from '../../engine';
import { Path } from '../PathConst';
import { Effect } from './Effect';

export interface EffectFrameOptions {
  /** How many pictures it has. */
  count: number;
  /** Pictures a second. */
  fps?: number;
  /** Number of the first picture, and what stands before the numbers. */
  first?: number;
  prefix?: string;
  loop?: boolean;
  /** Milliseconds before it begins. */
  delay?: number;
}

/** An effect of numbered pictures around its place, "scene/sf/<name>/10000.png" and so on. @public */
export class EffectFrame extends Effect {
  private readonly frames = this.show(Object.assign(new FrameEffect(), { centred: true }));

  /** Plays the pictures of a name, from the first one. */
  setData(name: string, { count, fps = 12, first = 10000, prefix = '', loop = false, delay = 0 }: EffectFrameOptions): void {
    const pictures = Path.getSeqFrames(`${Path.scene_sf}${name}/${prefix}{0}.png`, count, first);
    const begin = (): void => this.frames.play(pictures, { loop, interval: Math.floor(1000 / fps) });
    this.frames.stop();
    runtime.clock.clear(this);
    if (delay) runtime.clock.once(this, delay, begin);
    else begin();
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }
}
