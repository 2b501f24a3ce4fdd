import { easings } from '../../engine';
import type { LoadedPicture } from '../../engine/assets/Pictures';
import { ObjectPools, type IPoolsObject } from '../../utils/ObjectPools';
import { EaseObj } from './EaseObj';

/** How a kind of number flies: where it is at which moment, in frames, from its start to its goal. */
export interface Flight {
  /** Frames a second. */
  fps: number;
  /** Frames in which it leaps up and aside; 0 to set out for its goal at once. */
  leap: number;
  /** The frame in which it leaves for its goal, and the one in which it is there. */
  leave: number;
  land: number;
  /** The frame from which on only its mark flies. */
  alone?: number;
}

interface Point {
  x: number;
  y: number;
}

/** Pixels that a number leaps to the right and up. */
const LEAP = 50;
/** Digits overlap by so much; the mark before them stands clear. */
const OVERLAP = 8;
const CLEAR = 2;
/** Milliseconds that a place still glows after the mark has passed it. */
const GLOW = 320;
/** Pixels from one light of the trail to the next. */
const GAP = 9;
/** Size of the mark. */
const MARK = 44;

/** Puts a picture on the surface, in its own size unless told otherwise. */
type Put = (glyph: LoadedPicture, x: number, y: number, size?: number, alpha?: number) => void;

/** A number on its way to the label that it changes. */
export class Fightxt implements IPoolsObject {
  readonly poolName = 'Fightxt';

  /** What it tells when it lands. */
  type = 0;
  value = 0;
  private glyphs: readonly LoadedPicture[] = [];
  private width = 0;
  private start: Point = { x: 0, y: 0 };
  private offsetX = 0;
  private offsetY = 0;
  private passed = 0;
  private length = 0;
  private alone = Infinity;
  private moves: EaseObj[] = [];
  /** What its trail is made of, and where it has been lately. */
  private light: LoadedPicture | undefined;
  private trail: (Point & { time: number })[] = [];

  outPool(
    type: number,
    value: number,
    glyphs: readonly LoadedPicture[],
    { fps, leap, leave, land, alone = Infinity }: Flight,
    start: Point,
    goal: Point,
    light?: LoadedPicture,
  ): void {
    const frame = 1000 / fps;
    Object.assign(this, {
      type,
      value,
      glyphs,
      light,
      start: { x: start.x, y: start.y },
      offsetX: 0,
      offsetY: 0,
      passed: 0,
      length: land * frame,
      alone: alone * frame,
    });
    this.width = glyphs.reduce((sum, glyph) => sum + glyph.width, 0);
    const top = leap ? { x: LEAP, y: -LEAP } : { x: 0, y: 0 };
    const move = (from: number, to: number, [fromX, toX]: number[], [fromY, toY]: number[]): void => {
      const ease = easings.sineOut;
      this.moves.push(
        EaseObj.create(from * frame, (to - from) * frame, fromX, toX, ease, (x) => (this.offsetX = x)),
        EaseObj.create(from * frame, (to - from) * frame, fromY, toY, ease, (y) => (this.offsetY = y)),
      );
    };
    if (leap) move(0, leap, [0, top.x], [0, top.y]);
    move(leave, land, [top.x, goal.x - start.x], [top.y, goal.y - start.y]);
  }

  intoPool(): void {
    for (const move of this.moves) ObjectPools.free(move);
    this.moves = [];
    this.glyphs = [];
    this.trail = [];
  }

  get isEnd(): boolean {
    return this.passed > this.length;
  }

  /** Draws it where it is now and lets time pass. */
  draw(put: Put, elapsed: number): void {
    for (const move of this.moves) move.update(this.passed);
    let x = this.start.x + this.offsetX - this.width / 4;
    if (this.light) this.drawTrail(put, { x: x + MARK / 2, y: this.start.y + this.offsetY, time: this.passed });
    for (const glyph of this.passed >= this.alone ? this.glyphs.slice(0, 1) : this.glyphs) {
      put(glyph, x, this.start.y + this.offsetY - glyph.height / 2);
      x += glyph.width - (glyph === this.glyphs[0] ? CLEAR : OVERLAP);
    }
    this.passed += elapsed;
  }

  /** Its way glows behind the mark, thinner and weaker the longer ago it was there. */
  private drawTrail(put: Put, here: Point & { time: number }): void {
    this.trail = [...this.trail.filter(({ time }) => here.time - time < GLOW), here];
    for (const [place, to] of this.trail.slice(1).entries()) {
      const from = this.trail[place];
      const steps = Math.floor(Math.hypot(to.x - from.x, to.y - from.y) / GAP);
      for (let step = 0; step < steps; step++) {
        const share = step / steps;
        const rest = 1 - (here.time - from.time - (to.time - from.time) * share) / GLOW;
        const size = MARK * (0.25 + 0.75 * rest);
        put(this.light!, from.x + (to.x - from.x) * share - size / 2, from.y + (to.y - from.y) * share - size / 2, size, 0.7 * rest);
      }
    }
  }
}
