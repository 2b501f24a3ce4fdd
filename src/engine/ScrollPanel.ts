import type { PointerHit } from './Input';
import { Node } from './Node';
import { runtime } from './runtime';
import { ScrollBar, type BarMode } from './ScrollBar';
import type { Skin } from './skin';
import { ScrollMotion, type Scrolled } from './ScrollMotion';
import { Tween } from './Tween';

/** Scrolls whatever it holds, down or across, as far as its children reach. Its children keep their places. */
export class ScrollPanel extends Node implements Scrolled {
  /** Pixels that the content can be pulled beyond its ends. */
  elastic = 100;
  private readonly ownBar = new ScrollBar();
  private readonly motion = new ScrollMotion(this);

  constructor() {
    super();
    this.clipped = true;
    this.ownBar.taken = () => this.motion.halt();
    this.ownBar.on('change', () => this.scrolled());
    this.ownBar.on('loaded', this.contentChanged, this);
    this.on('press', (hit) => this.motion.press(hit));
    this.on('wheel', (hit) => this.turn(hit));
    this.on('childAdded', this.contentChanged, this);
    this.on('childRemoved', this.contentChanged, this);
  }

  /** Tells how far it has scrolled, and scrolls it. */
  get scrollBar(): ScrollBar {
    this.measure();
    return this.ownBar;
  }

  get direction(): 'down' | 'across' {
    return this.ownBar.vertical ? 'down' : 'across';
  }

  set direction(value: 'down' | 'across') {
    this.ownBar.vertical = value === 'down';
    this.contentChanged();
  }

  /** When its bar shows; without a picture there is none to show. */
  get bar(): BarMode {
    return this.ownBar.mode;
  }

  set bar(value: BarMode) {
    this.ownBar.mode = value;
    this.ownBar.alpha = value === 'auto' ? 0 : 1;
    this.contentChanged();
  }

  get barSkin(): Skin {
    return this.ownBar.skin;
  }

  set barSkin(value: Skin) {
    this.ownBar.skin = value;
    this.contentChanged();
  }

  /** Scrolls to a place, at once or in some milliseconds; as far as the content goes. */
  scrollTo(value: number, duration = 0, end?: () => void): void {
    const { scrollBar } = this;
    Tween.stop(scrollBar);
    if (duration > 0) {
      this.motion.halt();
      Tween.to(scrollBar, { value: Math.min(Math.max(value, 0), scrollBar.max) }, duration, { ease: 'sineOut', end });
    } else {
      scrollBar.value = value;
      end?.();
    }
  }

  /** @internal */
  placeOf(stageX: number, stageY: number): number {
    const { x, y } = this.fromStage({ x: stageX, y: stageY });
    return this.direction === 'down' ? y - this.shownArea.y : x - this.shownArea.x;
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.motion.drop();
    Tween.stop(this.ownBar);
    this.ownBar.destroy();
    super.destroy();
    // Its children told that they left.
    runtime.clock.clear(this);
  }

  /** Length of the part that shows, along its direction. */
  protected get room(): number {
    return this.direction === 'down' ? this.height : this.width;
  }

  /** How far the content reaches. */
  get reach(): number {
    let reach = 0;
    for (const child of this.children) {
      if (!(child instanceof Node) || !child.visible || child === this.ownBar) continue;
      const end =
        this.direction === 'down' ? child.y + (1 - child.anchorY) * child.height * child.scaleY : child.x + (1 - child.anchorX) * child.width * child.scaleX;
      reach = Math.max(reach, end);
    }
    return reach;
  }

  /** Runs whenever it has scrolled. */
  protected scrolled(): void {
    const { value } = this.ownBar;
    if (this.direction === 'down') this.showFrom(0, value);
    else this.showFrom(value, 0);
    this.ownBar.place(this.shownArea);
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.contentChanged();
  }

  protected contentChanged(): void {
    runtime.clock.later(this, this.measure);
  }

  /** Finds out how far it can scroll. */
  protected readonly measure = (): void => {
    const bar = this.ownBar;
    bar.max = this.reach - this.room;
    const drawn = bar.mode !== 'none' && !!bar.skin;
    if (drawn && this.children.at(-1) !== bar) this.addChild(bar);
    else if (!drawn && bar.parent) bar.removeSelf();
    if (drawn) bar.place(this.shownArea);
  };

  /** The wheel scrolls the innermost that can move its way; what lies across gives way to a panel around it that scrolls down. */
  private turn(hit: PointerHit): void {
    const { scrollBar } = this;
    const before = scrollBar.value;
    const aside = this.direction === 'across' && !this.liesInDownward();
    scrollBar.value += this.direction === 'down' ? hit.deltaY : hit.deltaX || (aside ? hit.deltaY : 0);
    if (scrollBar.value !== before) hit.stop();
  }

  private liesInDownward(): boolean {
    for (let at = this.parent as Node | null; at; at = at.parent as Node | null) {
      if (at instanceof ScrollPanel && at.direction === 'down' && at.scrollBar.max > 0) return true;
    }
    return false;
  }
}
