import type { GameApp } from '../../../GameApp';
import { Node, runtime } from '../../../engine';
import { createView } from '../base/createView';
import { isSeen } from '../base/isSeen';

/** Controls up to this height have their words in the middle. */
const WORDS = 150;
/** Where the hand touches these, and all others, from their upper edge. */
const FOOT = 0.9;
const MIDDLE = 0.5;
/** Below this line, which keeps to the lower edge of the screen, a hand has no room under a control: it comes from above. */
const LOW = 1190;
const ABOVE = { angle: 160, touch: 0.12 };

/** Sets a hand on a control, beside its words, in the coordinates of the hand's parent. */
export function touch({ bottom_offsetY }: GameApp, hand: Node, control: Node): void {
  const view = hand.parent as Node;
  const at = (share: number) => view.fromStage(control.toStage({ x: control.width / 2, y: share * control.height }));
  const [top, foot] = [at(0), at(1)];
  const low = foot.y > LOW + bottom_offsetY;
  const { x, y } = at(low ? ABOVE.touch : foot.y - top.y < WORDS ? FOOT : MIDDLE);
  Object.assign(hand, { x, y, angle: low ? ABOVE.angle : 0 });
}

/** A tapping hand on a control of a page. It stays with the control, also while that one slides in or is hidden. */
export class PointingHand extends Node {
  constructor(
    private readonly app: GameApp,
    view: Node,
    readonly control: Node,
  ) {
    super();
    this.noInput = true;
    const hand = createView('component.XinShouYinDao_ShouUI');
    this.addChild(hand);
    hand.ani1.play({ loop: true });
    view.addChild(this);
    this.place();
    runtime.clock.frame(this, this.place);
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private readonly place = (): void => {
    if (this.destroyed) return runtime.clock.clear(this);
    this.visible = isSeen(this.control);
    if (this.visible) touch(this.app, this, this.control);
  };
}
