import { Node, Picture, runtime } from '../../../engine';
import type { LoadedPicture } from '../../../engine/assets/Pictures';
import { AssetsLoader } from '../../data/AssetsLoader';
import type { EffectConfig } from '../../managers/EffectMgr';
import { Path } from '../../PathConst';

/**
 * Shows an effect of numbered pictures, from its corner or around its middle. Time runs from `play` on, also while the pictures are still loading.
 * Tells "complete" when a run ends by itself. Who made it destroys it.
 */
export class AnimationFrame extends Node {
  private readonly picture = this.addChild(new Picture());
  private readonly files = new AssetsLoader();
  private readonly frameTime: number;
  private frames: (LoadedPicture | undefined)[] = [];
  private begin = 0;
  private loop = false;
  private playing = false;

  constructor(
    private readonly config: EffectConfig,
    centred = false,
  ) {
    super();
    this.noInput = true;
    this.frameTime = Math.floor(1000 / (config.fps ?? 12));
    if (centred) Object.assign(this.picture, { anchorX: 0.5, anchorY: 0.5 });
  }

  /** True from a `play` until its run ends or is cleared. */
  get isPlaying(): boolean {
    return this.playing;
  }

  /** Plays from the first picture, or backwards from the last. */
  play(loop = false, reverse = false): void {
    if (this.destroyed) return;
    const { source, frameCount, start = 10000 } = this.config;
    this.clear();
    this.loop = loop;
    this.playing = true;
    this.begin = runtime.clock.now;
    this.files.load([`${Path.atlas_ui_effect}${source}.atlas`], () => {
      this.frames = Path.getSeqFrames(`${Path.ui_effect}${source}/{0}.png`, frameCount, start, reverse).map((name) => runtime.pictures.find(name));
    });
    runtime.clock.frame(this, this.step);
  }

  /** Stops and shows nothing; nobody is told. */
  clear(): void {
    this.playing = false;
    this.picture.show(null);
    runtime.clock.clear(this);
  }

  override removeSelf(stop = true): this {
    if (stop) this.clear();
    return super.removeSelf();
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.clear();
    this.files.clear();
    super.destroy();
  }

  private readonly step = (): void => {
    if (!this.frames.length) return;
    const index = Math.floor((runtime.clock.now - this.begin) / this.frameTime);
    const over = !this.frames.some(Boolean) || (!this.loop && index >= this.frames.length);
    if (!over) return this.picture.show(this.frames[index % this.frames.length] ?? null);
    this.clear();
    this.emit('complete' as never);
  };
}
