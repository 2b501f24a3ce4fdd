import { EventDispatcher } from '../../base/EventDispatcher';
import { easings } from '../easings';
import type { Node } from '../Node';
import { runtime } from '../runtime';
import type { AnimationData, KeyData } from './format';

interface Track {
  target: Record<string, unknown>;
  prop: string;
  keys: KeyData[];
}

export interface PlayOptions {
  /** Frame to start from; the first when absent. */
  from?: number;
  /** Frame to stop at; the last when absent. */
  to?: number;
  loop?: boolean;
}

/**
 * A named animation of a scene: it moves the scene's nodes frame by frame.
 * Tells "complete" when it ends by itself, and "event" with a name at the frames that carry one.
 */
export class Timeline extends EventDispatcher {
  private tracks: Track[];
  /** Present place in frames, between two of them as well. */
  private frame = 0;
  private playing = false;
  private loop = false;
  private last: number;

  constructor(
    private readonly data: AnimationData,
    nodes: Node[],
    private readonly view: Node,
  ) {
    super();
    this.tracks = data.tracks.map(({ node, prop, keys }) => ({ target: nodes[node] as never, prop, keys }));
    this.last = data.length;
  }

  get isPlaying(): boolean {
    return this.playing;
  }

  get currentFrame(): number {
    return Math.floor(this.frame);
  }

  /** Frames in all. */
  get length(): number {
    return this.data.length;
  }

  /** Plays from the start, or from a frame, once or again and again. */
  play({ from = 0, to = this.data.length, loop = false }: PlayOptions = {}): void {
    this.loop = loop;
    this.last = Math.min(to, this.data.length);
    this.playing = true;
    this.show(from);
    this.tell(from - 1, from);
    runtime.clock.frame(this, this.step);
  }

  /** Lets it play again and again, or rest at its start. One that goes on already is left alone. */
  repeat(on: boolean): void {
    if (!on) this.gotoAndStop(0);
    else if (!this.playing || !this.loop) this.play({ loop: true });
  }

  /** Goes on from where it was stopped. */
  resume(): void {
    if (this.playing) return;
    this.playing = true;
    runtime.clock.frame(this, this.step);
  }

  /** Stops where it is; nobody is told. */
  stop(): void {
    this.playing = false;
    runtime.clock.clear(this);
  }

  /** Shows one frame and stops there. */
  gotoAndStop(frame: number): void {
    this.stop();
    this.show(frame);
  }

  private readonly step = (elapsed: number) => {
    if (this.loop && !this.view.isShown) return;
    const before = this.frame;
    const after = before + (elapsed * this.data.fps) / 1000;
    if (after < this.last) {
      this.show(after);
      return this.tell(before, after);
    }
    if (this.loop && this.last > 0) {
      this.tell(before, this.last);
      if (!this.playing) return;
      const start = after % this.last;
      this.show(start);
      return this.tell(-1, start);
    }
    this.show(this.last);
    this.stop();
    this.tell(before, this.last);
    this.event('complete');
  };

  private show(frame: number): void {
    this.frame = frame;
    for (const { target, prop, keys } of this.tracks) target[prop] = valueAt(keys, frame);
  }

  /** Tells the names of the frames that were passed. */
  private tell(after: number, upTo: number): void {
    if (!this.data.events) return;
    for (const [frame, name] of Object.entries(this.data.events)) if (+frame > after && +frame <= upTo) this.event('event', name);
  }
}

function valueAt(keys: KeyData[], frame: number): KeyData[1] {
  let next = 0;
  while (next < keys.length && keys[next][0] <= frame) next++;
  if (next === 0) return keys[0][1];
  const [start, from] = keys[next - 1];
  if (next === keys.length) return from;
  const [end, to, ease] = keys[next];
  if (typeof from !== 'number' || typeof to !== 'number' || ease === 'step') return from;
  return from + (to - from) * easings[ease ?? 'linear']((frame - start) / (end - start));
}
