import { Tween, type Node } from '../../../engine';

/** Controls that pop at the moment. */
const popping = new WeakSet<Node>();

/** How controls answer a tap: they shrink at once and spring back. Anchor them in their middle. */
export class TweenBtnEff {
  /** The pop of nearly every button. A second tap meanwhile changes nothing. */
  static BtnTween(control: Node | null | undefined, scaleX = 1, scaleY = 1): void {
    popOnce(control, 0.75, 500, scaleX, scaleY);
  }

  /** Starts again with every tap, and ends at the given scale. */
  static BtnTweenTwo(control: Node | null | undefined, scaleX = 1, scaleY = 1): void {
    if (control) pop(control, 0.75, 500, scaleX, scaleY);
  }

  /** A gentle and longer one. */
  static BtnTweenThree(control: Node | null | undefined, scaleX = 1, scaleY = 1): void {
    popOnce(control, 0.9, 800, scaleX, scaleY);
  }

  /** Lets a hint rise into its place. Whoever puts it into another one stops it first: it may still be on its way to the last. */
  static openBox(box: Node): void {
    Tween.stop(box);
    Tween.from(box, { y: box.y + 70 }, 500, { ease: 'elasticOut', settles: true });
  }
}

function popOnce(control: Node | null | undefined, size: number, duration: number, scaleX: number, scaleY: number): void {
  if (!control || control.isStage || popping.has(control)) return;
  popping.add(control);
  // A control that was tapped on its way arrives first: it springs back to where it is now.
  Tween.finish(control);
  pop(control, size, duration, restScale(control.scaleX, scaleX), restScale(control.scaleY, scaleY), () => popping.delete(control));
}

/** A mirrored control stays mirrored. */
const restScale = (present: number, wanted: number) => (present < 0 && wanted === 1 ? -1 : present);

function pop(control: Node, size: number, duration: number, scaleX: number, scaleY: number, end?: () => void): void {
  Tween.stop(control);
  Object.assign(control, { scaleX: scaleX * size, scaleY: scaleY * size });
  Tween.to(control, { scaleX, scaleY }, duration, { ease: 'elasticOut', settles: true, end });
}
