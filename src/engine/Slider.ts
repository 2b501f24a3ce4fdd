/*
 * A draggable control that lays out a bar and a knob in one horizontal strip, and turns that strip
 * by 90 degrees when upright, so layout and dragging need only one axis. A press or drag is
 * converted to the strip's coordinates, rounded to a step and handed to the value setter. That
 * setter clamps, lays the parts out again and tells "change", in this order, so listeners find the
 * knob already moved.
 */
import type { Sides } from './assets/atlasFormat';
import { tell } from './ControlEvents';
import type { PointerHit } from './Input';
import { Node } from './Node';
import { Picture } from './Picture';
import { ProgressBar } from './ProgressBar';
import { SelfSized } from './SelfSized';
import type { Skin } from './skin';

/** How far beside it a finger may grasp it. */
const REACH = 12;

/** A knob on a bar, which a finger moves between two values. Tells "change" whenever its value does. */
export class Slider extends SelfSized {
  /** A finger moves it in steps of this size. */
  step = 1;

  /** Holds the parts as they lie from left to right; an upright slider turns it. */
  private readonly track = this.addChild(new Node());
  private readonly bar = this.track.addChild(new ProgressBar());
  private readonly handle = this.track.addChild(new Picture());
  private from = 0;
  private to = 100;
  private at = 0;

  constructor() {
    super();
    for (const part of [this.bar, this.handle]) part.on('loaded', () => this.contentChanged());
    this.on('press', this.grasp, this);
  }

  get min(): number {
    return this.from;
  }

  set min(value: number) {
    this.from = value;
    // Clamps the old value to the new range. The layout still has to follow, since an unchanged
    // value returns early though its share of the way is different.
    this.value = this.at;
    this.place();
  }

  get max(): number {
    return this.to;
  }

  set max(value: number) {
    this.to = value;
    this.value = this.at;
    this.place();
  }

  /** Never beyond min and max. */
  get value(): number {
    return this.at;
  }

  set value(value: number) {
    // NaN counts as 0 before clamping; if min exceeds max, min wins.
    const at = Math.max(this.from, Math.min(this.to, value || 0));
    if (at === this.at) return;
    this.at = at;
    this.place();
    tell(this, 'change');
  }

  /** Runs from above to below. */
  get vertical(): boolean {
    return this.track.angle !== 0;
  }

  set vertical(value: boolean) {
    this.track.angle = value ? 90 : 0;
    this.contentChanged();
  }

  /** The picture of the part before the knob. */
  get skin(): Skin {
    return this.bar.skin;
  }

  set skin(name: Skin) {
    this.bar.skin = name;
    this.contentChanged();
  }

  get sizeGrid(): Sides | null {
    return this.bar.sizeGrid;
  }

  set sizeGrid(value: Sides | null) {
    this.bar.sizeGrid = value;
  }

  /** The picture of the whole way. */
  get groove(): Skin {
    return this.bar.groove;
  }

  set groove(name: Skin) {
    this.bar.groove = name;
    this.contentChanged();
  }

  get knob(): Skin {
    return this.handle.skin;
  }

  set knob(name: Skin) {
    this.handle.skin = name;
    this.place();
  }

  override hits(x: number, y: number): boolean {
    const thick = this.vertical ? this.width : this.height;
    // A knob 30 high on a bar 10 thick gives 12 + 20 / 2 = 22 pixels on each side.
    const reach = REACH + Math.max(0, this.handle.height - thick) / 2;
    return x >= -reach && y >= -reach && x < this.width + reach && y < this.height + reach;
  }

  protected override contentSize(): { width: number; height: number } {
    // Drops the size that the layout gave the bar, or it would be measured instead of the
    // pictures.
    this.bar.setSize(NaN, NaN);
    const { width, height } = this.bar;
    return this.vertical ? { width: height, height: width } : { width, height };
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.place();
  }

  private get share(): number {
    return this.to > this.from ? (this.at - this.from) / (this.to - this.from) : 0;
  }

  private place(): void {
    const { track, bar, handle, vertical } = this;
    const [long, thick] = vertical ? [this.height, this.width] : [this.width, this.height];
    // Turning sends the strip's thickness to the left of its origin; this shift brings it back
    // inside.
    track.x = vertical ? thick : 0;
    bar.setSize(long, thick);
    handle.moveTo((long - handle.width) * this.share, (thick - handle.height) / 2);
    // The filling ends under the knob's middle: length 200, knob 20 and share 0.25 put the knob at
    // 45 and fill 55 / 200.
    bar.value = long ? (handle.x + handle.width / 2) / long : 0;
  }

  private grasp(hit: PointerHit): void {
    const follower = { move: (now: PointerHit) => this.drag(now), end: () => {} };
    hit.finger.follow(follower);
    hit.finger.claim(follower, hit);
    this.drag(hit);
  }

  private drag(hit: PointerHit): void {
    const long = (this.vertical ? this.height : this.width) - this.handle.width;
    // A knob as long as the bar leaves no way to divide by.
    if (!(long > 0)) return;
    const share = (hit.at(this.track).x - this.handle.width / 2) / long;
    // Steps count from min: with min 5 and step 10 it stops at 5, 15, 25.
    this.value = this.from + Math.round((share * (this.to - this.from)) / this.step) * this.step;
  }
}
