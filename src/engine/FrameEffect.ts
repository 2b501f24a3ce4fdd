import type { LoadedPicture } from './assets/Pictures';
import { Node } from './Node';
import { Picture } from './Picture';
import { runtime } from './runtime';

export interface FrameOptions {
  loop?: boolean;
  /** Milliseconds that each picture shows. */
  interval?: number;
}

/**
 * Shows pictures one after the other: a glow, a spark, fireworks. Tells "end" when a run that does not loop is over.
 * It lets touches through. Light is best added to what lies below: set its `blendMode` to "add".
 */
export class FrameEffect extends Node {
  /** The middle of the pictures lies on its place; else their upper left corner does. */
  centred = false;

  private readonly picture = this.addChild(new Picture());
  private frames: (LoadedPicture | null)[] = [];
  private shown: LoadedPicture | null = null;
  private interval = 83;
  private loop = false;
  private passed = 0;
  private playing = false;
  /** Counts the runs, so that pictures that arrive late don't start an old one. */
  private run = 0;

  constructor() {
    super();
    this.noInput = true;
  }

  get isPlaying(): boolean {
    return this.playing;
  }

  /** The picture that shows, counted from 0. */
  get currentFrame(): number {
    // Sums of short steps end a hair below round numbers.
    const at = Math.floor(this.passed / this.interval + 0.001);
    return this.loop ? at % Math.max(1, this.frames.length) : Math.min(at, this.frames.length - 1);
  }

  /**
   * Plays pictures from the first one, by their names or as they were loaded; a gap shows nothing for its time.
   * The time runs from now: pictures that are still to be loaded join in when they are there.
   */
  play(pictures: (string | LoadedPicture | null)[], { loop = false, interval = this.interval }: FrameOptions = {}): void {
    if (!(interval > 0)) throw new RangeError(`A picture of an effect shows for some milliseconds, not ${interval}.`);
    this.stop();
    const run = this.run;
    Object.assign(this, { loop, interval });
    this.passed = 0;
    this.playing = true;
    runtime.clock.frame(this, this.step);
    const frames = pictures.map((picture) => (typeof picture === 'string' ? runtime.pictures.get(picture) : picture));
    if (!frames.some((frame) => frame instanceof Promise)) this.take(frames as (LoadedPicture | null)[]);
    else void Promise.all(frames).then((loaded) => run === this.run && !this.destroyed && this.take(loaded));
  }

  /** Stops and shows nothing; nobody is told. */
  stop(): void {
    this.run++;
    this.playing = false;
    runtime.clock.clear(this);
    this.take([]);
  }

  override destroy(): void {
    this.stop();
    super.destroy();
  }

  private take(frames: (LoadedPicture | null)[]): void {
    for (const frame of frames) runtime.pictures.hold(frame);
    for (const frame of this.frames) runtime.pictures.release(frame);
    this.frames = frames;
    this.show();
  }

  private readonly step = (elapsed: number) => {
    if (this.loop && !this.isShown) return;
    this.passed += elapsed;
    // Without pictures it waits for them.
    if (!this.frames.length) return;
    if (!this.loop && (this.passed >= this.frames.length * this.interval || !this.frames.some((frame) => frame))) {
      this.stop();
      this.emit('end' as never);
    } else if (this.onStage) this.show();
  };

  private show(): void {
    const frame = this.frames[this.currentFrame] ?? null;
    if (frame === this.shown) return;
    this.shown = frame;
    this.picture.visible = !!frame;
    this.picture.show(frame);
    if (frame) this.picture.position.set(this.centred ? -frame.width / 2 : 0, this.centred ? -frame.height / 2 : 0);
  }
}
